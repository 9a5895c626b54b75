namespace GameData;

/// <summary>A hunt: one monster after the other, until enough is known about time, potions and danger.</summary>
public sealed class Fight
{
    public sealed record Result(float Seconds, float Potions, float Mana, float Deaths, float Casts);

    /// <param name="Share">Of the power of whoever strikes.</param>
    /// <param name="Bonus">Of the skill, added to that power.</param>
    /// <param name="IsChain">One of several blows: each may be weaker.</param>
    readonly record struct Blow(float Share, bool IsMagic, float Bonus, bool IsChain, bool IsPlain);

    const float Step = 0.05f, Longest = 180;   // seconds: of the simulation; of a fight
    const float Reaction = 0.2f;   // seconds to press a key
    const float Waking = 0.8f;   // seconds until a monster that was hurt comes
    const float MeetAt = 55, RunSpeed = 34, Touching = 18;   // how far apart they begin at least; a second; nearer than this no monster comes
    const float BetweenHits = 0.32f;
    const int KillsToRage = 20;
    const float RageSeconds = 60;

    readonly Fighter _fighter;
    readonly Mob _mob;
    readonly float _crowd, _reach, _heals;
    readonly float[] _ready;   // when each skill is
    readonly PriorityQueue<Blow, float> _coming = new();   // by the time at which they land
    Dice _dice;

    // Over the whole hunt
    float _hp, _mp, _regen, _drink, _sip, _rage;
    float _healing, _refilling;   // still to come from the last potions
    int _potions, _mana, _deaths, _casts, _calm;

    // Of one fight
    float _clock, _life, _apart, _busy, _swing, _bite;

    Fight(Fighter fighter, Mob mob, float crowd)
    {
        (_fighter, _mob, _crowd) = (fighter, mob, crowd);
        _dice = new((uint)(fighter.Plan.Mastery * 131 + fighter.Level * 17 + mob.level));
        (_hp, _mp) = (fighter.MaxHp, fighter.MaxMp);
        _heals = Goods.Heals[Goods.Size(fighter.Level)];
        _ready = new float[fighter.Attacks.Length];
        _reach = Math.Max(Touching, mob.skills.Select(s => Math.Clamp(s.range, 18, 130)).DefaultIfEmpty().Max());
    }

    /// <param name="fighter">Who hunts.</param>
    /// <param name="mob">What is hunted.</param>
    /// <param name="fights">So many, one after the other.</param>
    /// <param name="crowd">How many bite at the same time, on average.</param>
    public static Result Hunt(Fighter fighter, Mob mob, int fights = 60, float crowd = 1) => new Fight(fighter, mob, crowd).Hunt(fights);

    bool IsArcher => _fighter.Range > 50;

    Result Hunt(int fights)
    {
        float seconds = 0;
        for (int n = 0; n < fights; n++)
        {
            seconds += FightOne();
            if (_rage <= 0 && ++_calm == KillsToRage) (_calm, _rage) = (0, RageSeconds);
            for (float t = 0; t < Curve.Pause; t += Step) Recover();
        }
        return new(seconds / fights, _potions / (float)fights, _mana / (float)fights, _deaths / (float)fights, _casts / (float)fights);
    }

    /// <summary>Until one of them is dead. Gives how long that took.</summary>
    float FightOne()
    {
        Array.Clear(_ready);
        _coming.Clear();
        (_clock, _life, _apart, _busy, _swing, _bite) = (0, _mob.maxHp, IsArcher ? _fighter.Range : MeetAt, 0, 0, 0);
        while (_life > 0 && _clock < Longest)
        {
            _clock += Step;
            Recover();
            Approach();
            if (_clock >= _busy && _apart <= _fighter.Range + 4) Strike();
            while (_coming.TryPeek(out var blow, out float when) && when <= _clock)
            {
                _coming.Dequeue();
                _life -= Harm(blow);
            }
            Bite();
            if (_hp > 0) continue;
            _deaths++;
            (_hp, _mp, _healing) = (_fighter.MaxHp, _fighter.MaxMp, 0);
            break;
        }
        return _clock;
    }

    /// <summary>Life and mana come back by themselves and by potions, which are drunk when they are due.</summary>
    void Recover()
    {
        _regen += Step;
        _rage -= Step;
        _drink -= Step;
        _sip -= Step;
        if (_regen >= 1.25f)
        {
            _regen = 0;
            _hp = Math.Min(_fighter.MaxHp, _hp + Math.Max(4, 0.018f * _fighter.MaxHp));
            _mp = Math.Min(_fighter.MaxMp, _mp + Math.Max(8, 0.036f * _fighter.MaxMp));
        }
        Refill(ref _hp, _fighter.MaxHp, ref _healing);
        Refill(ref _mp, _fighter.MaxMp, ref _refilling);
        if (Drinks(_hp < 0.5f * _fighter.MaxHp, ref _drink, ref _healing)) _potions++;
        if (Drinks(_mp < 0.3f * _fighter.MaxMp, ref _sip, ref _refilling)) _mana++;
    }

    /// <summary>A potion works for three seconds.</summary>
    void Refill(ref float value, float most, ref float toCome)
    {
        float now = Math.Min(toCome, _heals / 3f * Step);
        toCome -= now;
        value = Math.Min(most, value + now);
    }

    bool Drinks(bool isLow, ref float wait, ref float toCome)
    {
        if (!isLow || wait > 0 || toCome > 0) return false;
        toCome = _heals;
        wait = _fighter.Race == 1 ? 15 : 1;
        return true;
    }

    /// <summary>The player runs up; a monster comes at half its speed once it is hurt.</summary>
    void Approach()
    {
        if (!IsArcher && _apart > _fighter.Range) _apart -= RunSpeed * Step;
        if (_clock > Waking && _mob.runSpeed > 1 && _apart > Touching) _apart -= Math.Clamp(_mob.runSpeed * 0.52f, 16, 46) * Step;
    }

    /// <summary>The skill that is ready most seldom, or the plain blow.</summary>
    void Strike()
    {
        int best = -1;
        var skills = _fighter.Attacks;
        for (int i = 0; i < skills.Length; i++)
            if (_clock >= _ready[i] && _mp >= skills[i].mpCost && (best < 0 || skills[i].cooldownMs > skills[best].cooldownMs)) best = i;
        if (best >= 0)
        {
            var skill = skills[best];
            _busy = _clock + Reaction + Cast(skill, _clock + Reaction);
            _ready[best] = _clock + Reaction + skill.cooldownMs / 1000f;
            _mp -= skill.mpCost;
            _casts++;
        }
        else if (_clock >= _swing) Swing(_fighter.Basic);
    }

    void Swing(Skill basic)
    {
        float first = IsArcher ? 0.45f : basic.hitCount > 1 ? 0.3f : 0.42f;
        for (int hit = 0; hit < basic.hitCount; hit++)
            _coming.Enqueue(new(basic.dmgFactorPct / 100f, basic.isMagic, 0, IsChain: false, IsPlain: true),
                _clock + first + hit * BetweenHits + (IsArcher ? _apart / 300 : 0));
        _swing = _clock + basic.cooldownMs / 1000f * (_rage > 0 ? 0.8f : 1);
        _busy = _clock + first + (basic.hitCount - 1) * BetweenHits + 0.08f;
    }

    /// <summary>Lays down the blows of a skill and tells how long the caster is busy.</summary>
    float Cast(Skill skill, float now)
    {
        float cast = Math.Clamp((skill.prepMs + skill.castMs) / 1000f * (_rage > 0 ? 0.85f : 1), skill.prepMs + skill.castMs == 0 ? 0.05f : 0.18f, 3);
        float fly = skill.projMesh + skill.projEfp != "" ? 0.3f : 0, share = skill.dmgFactorPct / 100f;
        float bonus = (skill.minBonusDmg + skill.maxBonusDmg) / 2f;
        float recovery = Math.Clamp(Math.Max(1, skill.durMs / 1000f) * 0.42f, 0.28f, 0.48f);
        switch (skill.Act)
        {
            case Act.SwordWaves:
                Blows(skill.hitCount, fly, 0.42f, isChain: true);
                return cast + (skill.hitCount - 1) * 0.42f + recovery;
            case Act.ArrowCombo:
                Blows(skill.hitCount, fly, 0.3f, isChain: true);
                return cast + (skill.hitCount - 1) * 0.3f + recovery;
            case Act.FireSpray:
                Blows(skill.hitCount, 0, 0.68f);
                return cast + (skill.hitCount - 1) * 0.68f + 0.3f;
            case Act.IceBolts:
                Blows(3, fly, 0.32f);
                return cast + 0.64f + recovery;
            case Act.IceRain:
                Blows(Math.Max(1, skill.effectEvents.Count(drop => drop.dmgEvent)), fly, 0.55f);
                return cast + recovery;
            case Act.LightArea:
                Blows(5, 0, 0.25f);
                return cast + 1 + recovery;
            case Act.DarkDot:
                Blows(12, 0, 1, isChain: true);   // the curse bites once a second
                return cast + recovery;
            case Act.Steps when skill is { hitCount: > 1, chainNextId: 0 }:   // together they weigh a quarter more than one
                float pause = skill.durMs / 1000f;
                share *= 1.25f / skill.hitCount;
                Blows(skill.hitCount, fly, pause, isChain: true);
                return cast + (skill.hitCount - 1) * pause + recovery;
            default:
                float at = 0;
                for (var link = skill; link != null; link = SkillBook.Find(link.chainNextId))
                {
                    Lay(fly + at, link.dmgFactorPct / 100f, skill.chainNextId > 0);
                    if (link.chainNextId > 0) at += Math.Clamp(link.durMs / 1000f, 0.18f, 1.8f);
                }
                return cast + at + recovery;
        }

        void Blows(int count, float first, float apart, bool isChain = false)
        {
            for (int i = 0; i < count; i++) Lay(first + i * apart, share, isChain);
        }

        void Lay(float after, float factor, bool isChain) =>
            _coming.Enqueue(new(factor, skill.isMagic, bonus, isChain, IsPlain: false), now + cast + after);
    }

    /// <summary>What the player's blow does.</summary>
    float Harm(in Blow blow)
    {
        float guard = blow.IsMagic ? _mob.magDef : _mob.phyDef;
        float power = blow.IsMagic ? _dice.Between(_fighter.MagMin, _fighter.MagMax)
            : _dice.Between(_fighter.PhyMin, _fighter.PhyMax) + _fighter.Imbue;
        if (_rage > 0) power *= 2;
        float boss = _mob.Boss ? 1 / (1 + guard / 380) : 1;
        if (blow.IsPlain)
        {
            if (_dice.Next() > Math.Clamp(0.88f + 0.008f * (_fighter.HitRate - _mob.parryRate), 0.58f, 0.98f)) return 0;
            float critical = _dice.Next() < Math.Clamp(0.04f + 0.01f * _fighter.Critical, 0.04f, 0.85f) ? 1.65f : 1;
            return Math.Max(2, (blow.Share * power * boss - 0.32f * guard) * critical);
        }
        float factor = Math.Max(blow.IsChain ? 0.25f : 0.8f, blow.Share);
        float more = _dice.Next() < Math.Clamp(0.06f + 0.01f * _fighter.Critical, 0.05f, 0.9f) ? 1.65f : 1;
        return Math.Max(4, more * factor * (blow.Bonus * 0.45f + power) * boss - 0.3f * guard);
    }

    void Bite()
    {
        _bite -= Step;
        if (_bite > 0 || _apart > _reach || _clock <= Waking) return;
        _hp -= Bitten() * _crowd;
        _bite = _mob.skills is [var first, ..] ? Math.Clamp(first.cooldownMs * 0.00075f, 1.7f, 4.2f) : 2;
    }

    /// <summary>What the monster's blow does.</summary>
    float Bitten()
    {
        if (_dice.Next() < Math.Clamp((_fighter.ParryRate - _mob.hitRate) * 0.008f, 0.03f, 0.35f)) return 0;
        if (_fighter.BlockRatio > 0 && _dice.Next() < Math.Clamp(_fighter.BlockRatio / 100f, 0.04f, 0.75f)) return 0;
        float raw = _dice.Between(_mob.minAtk, _mob.maxAtk);
        return Math.Max(1, _fighter.Absorb * (raw - 0.32f * _fighter.PhyDef) * (1 - _fighter.PhyAbsorb / 100f));
    }

    /// <summary>Small and repeatable.</summary>
    struct Dice(uint seed)
    {
        uint _state = seed * 2654435761 + 1;

        public float Next()
        {
            _state ^= _state << 13;
            _state ^= _state >> 17;
            _state ^= _state << 5;
            return (_state >> 8) / 16777216f;
        }

        public int Between(int low, int high) => low + (int)(Next() * (high - low + 1));
    }
}
