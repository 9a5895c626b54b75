namespace Client;

/// <summary>
/// The blows of one attack skill: the skills that it links to, one after the other, or itself several times. A bow's combo shoots each of its skills
/// as often as that hits.
/// </summary>
sealed class AttackSteps
{
    const int Most = 6;

    readonly QelSkillDef _skill;
    readonly List<QelSkillDef> _chain;
    readonly List<float>? _arrowDelays;
    readonly int[] _damageShots;

    public readonly int Count;
    readonly bool _isSwordWaves;

    /// <summary>Every blow has its full strength; else they share that of a little more than one.</summary>
    public readonly bool IsExact;
    public float Scale => IsExact || Count < 2 ? 1 : 1.25f / Count;

    public AttackSteps(QelSkillDef sk, List<QelSkillDef> chain)
    {
        (_skill, _chain) = (sk, chain);
        bool isBowCombo = sk.Is(Act.ArrowCombo);
        if (isBowCombo) (_chain, _arrowDelays) = Arrows(chain);
        Count = _chain.Count < 2 ? Math.Clamp(sk.hitCount, 1, Most) : _chain.Count;
        _isSwordWaves = _chain.Count == 1 && Count > 1 && sk.Is(Act.SwordWaves);
        IsExact = _chain.Count > 1 || isBowCombo || _isSwordWaves;
        int[] shots = [.. Enumerable.Range(0, sk.shotSteps.Length).Where(i => sk.shotSteps[i].dmgEvent)];
        _damageShots = shots.Length == Count ? shots : [];
    }

    static (List<QelSkillDef>, List<float>) Arrows(List<QelSkillDef> chain)
    {
        List<QelSkillDef> arrows = [];
        List<float> delays = [];
        foreach (var step in chain)
        {
            int hits = Math.Clamp(step.hitCount, 1, Most);
            float delay = step.durMs <= 60 ? 0.28f : Math.Clamp(step.durMs / 1000f / hits, 0.18f, 0.36f);
            for (int i = 0; i < hits && arrows.Count < Most; i++)
            {
                arrows.Add(step);
                delays.Add(delay);
            }
        }
        return (arrows, delays);
    }

    public QelSkillDef Skill(int step) => step < _chain.Count ? _chain[step] : _skill;
    QelSkillDef Before(int step) => _chain[Math.Min(step - 1, _chain.Count - 1)];

    /// <summary>How far a new target may be when the old one died: null when only that one was meant.</summary>
    public float? SearchRadius(int step)
    {
        float reach = MathF.Max(_skill.aoeRadius, Skill(step).aoeRadius);
        for (int i = step; i < _chain.Count; i++) reach = MathF.Max(reach, _chain[i].aoeRadius);
        return reach > 1 ? MathF.Max(34, reach + 12) : null;
    }

    /// <summary>Seconds from the blow before.</summary>
    public float Delay(int step, bool isContinuous, float preSwing)
    {
        float before = Before(step).durMs / 1000f, own = Skill(step).durMs / 1000f;
        if (_arrowDelays != null) return _arrowDelays[step - 1];
        float delay = _isSwordWaves ? Math.Clamp(before * 0.48f, 0.24f, 0.42f)
            : isContinuous ? before <= 0.06f ? 0.3f : Math.Clamp(before, 0.18f, 1.8f)
            : own <= 0.08f ? 0.16f : Math.Clamp(own * 0.36f, 0.12f, 0.24f);
        return step == 1 && preSwing > 0 ? MathF.Max(0.14f, delay - preSwing) : delay;
    }

    public QelSkillShotFx? Shot(int step) => _skill.shotSteps.ElementAtOrDefault(
        _damageShots.Length > 0 ? _damageShots[step] : HasShotToSpare(step) ? _skill.shotSteps.Length - 1 : step);

    /// <summary>What is only shown between two blows, and after which share of the delay.</summary>
    public (QelSkillShotFx Shot, float Share)? Interim(int step)
    {
        int shot = _damageShots.Length > 0 ? _damageShots[step] > _damageShots[step - 1] + 1 ? _damageShots[step] - 1 : -1
            : HasShotToSpare(step) ? step : -1;
        return shot >= 0 && shot < _skill.shotSteps.Length ? (_skill.shotSteps[shot], _isSwordWaves ? 0.38f : 0.585f) : null;
    }

    bool HasShotToSpare(int step) => step == Count - 1 && Count < _skill.shotSteps.Length;

    /// <summary>The blow moves the body anew.</summary>
    public bool HasOwnMove(int step) => Skill(step).shotAid > 0 && (Skill(step).shotAid != Before(step).shotAid || _skill.masteryId == Mastery.Bow);

    /// <summary>How long the last movement goes on; null when nobody knows.</summary>
    public float? LastSeconds()
    {
        var last = Skill(Count - 1);
        if (last.durMs <= 120) return null;
        return _arrowDelays == null ? last.durMs / 1000f : Math.Clamp(last.durMs / 1000f / Math.Max(1, last.hitCount), 0.22f, 0.45f);
    }
}
