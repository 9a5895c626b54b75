/*
 * Chooses a monster's attack and works out what it will do before it lands. Bite and
 * ExecuteDataDrivenSkillAttack both set the pause until the next attack, play the movement and
 * hand a filled Strike to Throw. For a skill, PickNextDataSkill goes round the list, then either
 * BuffItself works on the monster or Prepare rolls the damage and decides whether something flies.
 * Debuffs and buffs on its attack therefore count as they stand when the movement begins, not when
 * the blow lands.
 */
namespace Client;

// What it attacks with: a plain bite, or the skills of its kind in turn.
public sealed partial class QelMonsterAI
{
    /// <summary>
    /// When each skill may be used again, on the clock, by its index in Def.skills. It has to be as
    /// long as that array before a skill is picked.
    /// </summary>
    double[] _skillReadyAt = [];
    /// <summary>
    /// Where the next search begins, so that skills early in the list do not crowd out the later
    /// ones.
    /// </summary>
    int _skillCycleIdx;
    Node? _buffLight;

    /// <summary>
    /// Pieces of effect paths; an effect whose path contains one of them is laid on the ground
    /// instead of at the mouth.
    /// </summary>
    static readonly string[] GroundWords =
    [
        "howling", "sandstorm", "icearea", "wind_force", "fire_ready", "spell_ready", "dust_", "_dust", "stone_s_break", "attack02_hit", "area",
        "quake", "ground", "circle", "wave",
    ];

    /// <summary>How near it must be to attack.</summary>
    float _reach;

    /// <summary>As near as its farthest skill asks for.</summary>
    float GetPreferredEngageRange()
    {
        if (IsIsyutaruBoss) return 92;
        if (IsUruchiBoss) return MathF.Max(38, BiteLength + 2);
        float range = MathF.Max(IsUniqueBoss ? 34 : IsGiant ? 24 : 18, BiteLength + 2);
        // Skills with ranges of 60 and 200 give 130: the farthest counts, but no more than that.
        foreach (var skill in Def.skills) if (skill.range > range) range = MathF.Min(skill.range, 130);
        return range;
    }

    /// <summary>Its next skill in turn that is ready and reaches so far; when there is none, simply the next.</summary>
    QelMobSkillDef? PickNextDataSkill(float dist)
    {
        int count = Def.skills.Length;
        if (count == 0) return null;
        for (int i = 0; i < count; i++)
        {
            int at = (_skillCycleIdx + i) % count;
            var skill = Def.skills[at];
            // Range is taken loosely: a skill of range 5 is still used up to 24 away, one of 50 up
            // to 62.
            if (Clock.Now < _skillReadyAt[at] || MathF.Max(skill.range + 12, 24) < dist) continue;
            // The cooldown starts with the choice, even if the skill then misses. 60000 ms count
            // as 10 seconds, 500 ms as 1.8.
            _skillReadyAt[at] = Clock.Now + Math.Clamp(skill.cooldownMs / 1000f, 1.8f, 10);
            _skillCycleIdx = (at + 1) % count;
            return skill;
        }
        // Nothing was ready or near enough, so the next in turn is used regardless, and its ready
        // time stays as it was. Null therefore comes back only for a monster without skills.
        var next = Def.skills[_skillCycleIdx % count];
        _skillCycleIdx = (_skillCycleIdx + 1) % count;
        return next;
    }

    void Bite(Node target)
    {
        _atkCooldown = IsSlowed ? 2.8f : 2;
        PlayAnim("attack");
        // Shot and OtherStatus must not stay null, as Land and CauseStatuses read their length.
        Throw(new()
        {
            Target = target, Hits = 1, Effect = Blood, Misses = Rng.Hits(ExtraMissChance), Shot = "", OtherStatus = "",
            Damage = Roll(EffectiveMinAtk, EffectiveMaxAtk, 1),
        });
    }

    /// <summary>
    /// Bites and skills both pass here, so what weakens or strengthens its attack is counted once.
    /// Impotent at its usual 35 with shock makes 0.65 * 0.8 = 0.52, and a roll of 200 becomes 104.
    /// </summary>
    int Roll(int low, int high, float factor) => Scalar.Round(OutgoingDamageMult * factor * Rng.Range(low, high + 1));

    void ExecuteDataDrivenSkillAttack(Node target, float dist)
    {
        if (PickNextDataSkill(dist) is not { } skill) return;
        // Three quarters of the cooldown, in seconds: 4000 ms give 3. The limits apply before the
        // slowdown, so a slowed monster may wait up to 5.46.
        float pause = skill.cooldownMs > 500 ? skill.cooldownMs * 0.00075f : 2.1f;
        _atkCooldown = Math.Clamp(pause, IsUniqueBoss ? 2.2f : 1.7f, 4.2f) * (IsSlowed ? 1.3f : 1);
        PlayAnim(skill.animHint.Length > 0 ? skill.animHint : "attack01");
        // A miss still costs the turn and the pause, but shows no cast and gives no buff.
        if (Rng.Hits(ExtraMissChance))
        {
            Throw(new() { Target = target, Misses = true });
            return;
        }
        ShowCast(skill, target);
        // Only a skill without attack values buffs; one that has both strikes and leaves its buff
        // out.
        if (skill.buffType.Length > 0 && skill is { minAtk: <= 0, maxAtk: <= 0 }) BuffItself(skill);
        else Throw(Prepare(skill, target, dist));
    }

    /// <summary>
    /// Fills in what a skill leaves open: blood or fire as the effect, 35 percent and 7 seconds for
    /// its status.
    /// </summary>
    Strike Prepare(QelMobSkillDef skill, Node target, float dist)
    {
        var (damage, isCrit) = RollSkill(skill, target);
        var strike = new Strike
        {
            Target = target, Skill = skill, Hits = Math.Clamp(skill.hitCount, 1, 5), IsMagic = skill.isMagic, IsCrit = isCrit, Shot = "",
            OtherStatus = "",
            Effect = skill.hitEfp.Length > 0 ? skill.hitEfp : skill.isMagic ? "hiteffect/hit_4_fire_hit_a.efp" : Blood,
            Pain = Math.Max(10, EffectiveMinAtk / 4), UsualChance = 35, StatusSeconds = 7, SecondStatusSeconds = 6.5f,
        };
        // The roll is for the whole skill and is shared among its hits: 100 over 3 hits is 33
        // each, the rest is dropped.
        strike.Damage = Math.Max(1, damage / strike.Hits);
        // From 16 or nearer it lands at once. From 110 away the shot flies half a second.
        if (dist > 16 && skill.projEfp.Length > 0)
        {
            (strike.Shot, strike.FlightSeconds) = (skill.projEfp, Math.Clamp(dist / 220, 0.16f, 0.75f));
            strike.ShotColor = skill.isMagic ? new(0.7f, 0.85f, 1) : new(1, 0.85f, 0.45f);
        }
        else if (dist > 26 && skill.range >= 70)
        {
            // A long-range skill without a shot of its own still needs time to get there. Shot
            // stays empty, which makes Shoot draw a plain projectile.
            strike.FlightSeconds = Math.Clamp(dist / 240, 0.14f, 0.65f);
            strike.ShotColor = skill.isMagic ? new(0.55f, 0.82f, 1) : new(1, 0.88f, 0.52f);
        }
        return strike;
    }

    (int Damage, bool IsCrit) RollSkill(QelMobSkillDef skill, Node target)
    {
        if (skill is { minAtk: <= 0, maxAtk: <= 0, statusEffect.Length: > 0 }) return (1, false);   // only there for its status
        float grade = GetGradeAtkMultiplier();
        int low = skill.minAtk > 0 ? Scaled(grade, skill.minAtk) : EffectiveMinAtk;
        // If the skill names no maximum above low, the monster's own serves, but at least low + 3.
        int high = skill.maxAtk > low ? Scaled(grade, skill.maxAtk) : Math.Max(EffectiveMaxAtk, low + 3);
        // No factor means 100 percent. One of 600 counts as 2.5, or as 4.8 for a unique boss.
        int damage = Roll(low, high, Math.Clamp((skill.dmgFactorPct > 0 ? skill.dmgFactorPct : 100) / 100f, 0.5f, IsUniqueBoss ? 4.8f : 2.5f));
        bool isCrit = RollCritical(target, 0.01f, 0.3f, 0.02f);
        return (isCrit ? 2 * damage : damage, isCrit);
    }

    /// <summary>The kind's own chance within bounds, or the usual one. Gear and skills of the player take their share of it.</summary>
    bool RollCritical(Node target, float least, float most, float usual)
    {
        // With bounds of 0.01 and 0.3, a ratio of 10 gives 0.1 and one of 50 gives 0.3. A target
        // without player stats gets the chance uncut.
        float chance = Def.critRatio >= 1 ? Math.Clamp(Def.critRatio / 100f, least, most) : usual;
        var stats = target.GetInParents<QelPlayerStats>();
        return Rng.Hits(stats ? chance * (1 - stats.CritResistPct / 100f) : chance);
    }

    void BuffItself(QelMobSkillDef skill)
    {
        int percent = skill.buffPct <= 0 ? 20 : Math.Clamp(skill.buffPct, 5, 150);
        // A duration of 1 second or less counts as not given and becomes 10.
        var buff = new TimedFactor(1 + percent / 100f, Clock.Now + (skill.buffDurationSec > 1 ? skill.buffDurationSec : 10));
        switch (skill.buffType)
        {
            case "heal":
                // Half a percent of the kind's health for each percent, and at least 50: 20
                // percent of 10000 heals 1000.
                int health = Math.Max(50, (int)Math.Round(percent * 0.005 * Def.maxHp));   // a giant would heal faster than he is hurt
                // Added as long, so that huge health cannot overflow before the cap is applied.
                CurrentHp = (int)Math.Min((long)CurrentHp + health, EffectiveMaxHp);
                Say($"+{health} HP", new(0.45f, 1, 0.55f));
                break;
            case "atk_up":
                _atkBuff = buff;
                Say($"Tăng công +{percent}%", new(1, 0.58f, 0.28f));
                break;
            case "def_up":
                _defBuff = buff;
                Say($"Tăng thủ +{percent}%", new(0.45f, 0.85f, 1));
                break;
            case "spd_up":
                _speedBuff = buff;
                break;
        }
        ShowBuff(skill.buffType, (float)(buff.Until - Clock.Now));

        void Say(string text, Color color) => QelVfxPlayer.SpawnFloatingDamage(Above(0.85f * _headLift), text, color);
    }

    /// <summary>Rage and shields are seen as long as they last: who waits for their end has to know it.</summary>
    void ShowBuff(string buff, float seconds)
    {
        string? light = buff switch { "atk_up" => "skill/own_buff_fire.efp", "def_up" => "skill/own_buff_steel.efp", _ => null };
        if (light == null) return;
        // The old light goes before its handle is overwritten; afterwards nothing here could reach
        // it.
        Destroy(_buffLight);
        _buffLight = QelEfpRuntime.SpawnPhaseEfpHandle(light, Node.Position, Node.Rotation, Color.White, seconds, Node, Stature,
            loopUntilExpiry: true);
    }

    /// <summary>
    /// The height follows the head within limits: a lift of 40 gives 16.8, one of 10 gives 7.5.
    /// </summary>
    Vector3 MouthTowards(Vector3 target) => Above(Math.Clamp(0.42f * _headLift, 7.5f, 22))
        + FlatWay.Between(Node.Position, target) * (IsUniqueBoss ? 9 : 3.5f);

    void ShowCast(QelMobSkillDef skill, Node target)
    {
        if (skill.castEfp.Length > 0)
        {
            bool isOnGround = IsGroundAnchoredMobEfp(skill.castEfp);
            var here = Node.Position;
            QelEfpRuntime.SpawnPhaseEfp(skill.castEfp,
                isOnGround ? here with { Y = SampleMobVfxGroundY(here, here.Y) + 1.5f } : MouthTowards(target.Position),
                isOnGround ? Node.Rotation : Angles.LookRotation(FlatWay.Between(here, target.Position)), Color.White, 1.15f, Node,
                IsUniqueBoss ? 1.2f : IsGiant ? 1.1f : 0.95f);
        }
        QelAudioManager.Instance.PlaySfxPitch(skill.sfxCast, 0.72f, 0.94f, 1.06f);
        // A skill that asks for it shakes the camera for any monster; a unique boss also does so
        // with a radius above 20.
        if (skill.shakeCam > 0 || IsUniqueBoss && skill.aoeRadius > 20) Shake(IsUniqueBoss ? 0.45f : 0.25f, IsUniqueBoss ? 0.3f : 0.16f);
    }

    static void Shake(float strength, float seconds)
    {
        var world = World;
        if (world && world.WorldCam) world.WorldCam.TriggerShake(strength, seconds);
    }

    static bool IsGroundAnchoredMobEfp(string path) => path.HasAny(GroundWords);

    /// <summary>
    /// Walkable ground comes first, and the bare terrain height only when none is found.
    /// </summary>
    static float SampleMobVfxGroundY(Vector3 place, float fallbackY) =>
        QelWorldManager.TrySampleEntityWalkableGroundY(place, fallbackY, out float y, 36, 60) ? y
        : QelWorldManager.SampleTerrainY(place, fallbackY, terrainOnly: true);
}
