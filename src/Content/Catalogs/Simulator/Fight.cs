namespace GameData;

/// <summary>A hunt: one monster after the other, until enough is known about time, potions and danger.</summary>
public static class Fight
{
    public sealed record Result(float Seconds, float Potions, float Mana, float Deaths, float Casts);

    const float Reaction = 0.2f, Step = 0.05f;   // to press a key; of the simulation
    const int KillsToRage = 20;
    const float RageSeconds = 60;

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

    /// <summary>`crowd` = how many bite at the same time, on average.</summary>
    public static Result Hunt(Fighter f, Mob m, int fights = 60, float crowd = 1)
    {
        var dice = new Dice((uint)(f.Plan.Mastery * 131 + f.Level * 17 + m.level));
        float hp = f.MaxHp, mp = f.MaxMp, seconds = 0, regen = 0, drink = 0, sip = 0;
        int potions = 0, mana = 0, deaths = 0, casts = 0, calm = 0;
        float rage = 0;
        float healing = 0, refilling = 0;   // still to come from the last potions
        int size = Goods.Size(f.Level);
        var ready = new float[f.Attacks.Length];
        float clock = 0;

        for (int n = 0; n < fights; n++)
        {
            Array.Clear(ready);
            clock = 0;
            float life = m.maxHp, apart = f.Range > 50 ? f.Range : 55, busy = 0, swing = 0, bite = 0;
            bool far = f.Range > 50;
            var coming = new PriorityQueue<(float Share, bool Magic, float Bonus, bool Chain, bool Plain), float>();

            while (life > 0 && clock < 180)
            {
                clock += Step;
                Tick(Step);

                // The way to each other: the player runs 34 a second, a monster comes at half its speed once it is hurt
                if (!far && apart > f.Range) apart -= 34 * Step;
                if (clock > 0.8f && m.runSpeed > 1 && apart > 18) apart -= Math.Clamp(m.runSpeed * 0.52f, 16, 46) * Step;

                if (clock >= busy && apart <= f.Range + 4)
                {
                    int best = -1;
                    for (int s = 0; s < ready.Length; s++)
                        if (clock >= ready[s] && mp >= f.Attacks[s].mpCost && (best < 0 || f.Attacks[s].cooldownMs > f.Attacks[best].cooldownMs))
                            best = s;
                    if (best >= 0)
                    {
                        var s = f.Attacks[best];
                        busy = clock + Reaction + Cast(s, coming, clock + Reaction);
                        ready[best] = clock + Reaction + s.cooldownMs / 1000f;
                        mp -= s.mpCost;
                        casts++;
                    }
                    else if (clock >= swing)
                    {
                        float cycle = f.Basic.cooldownMs / 1000f * (rage > 0 ? 0.8f : 1), first = far ? 0.45f : f.Basic.hitCount > 1 ? 0.3f : 0.42f;
                        for (int h = 0; h < f.Basic.hitCount; h++)
                            coming.Enqueue((f.Basic.dmgFactorPct / 100f, f.Basic.isMagic, 0, false, true),
                                clock + first + h * 0.32f + (far ? apart / 300 : 0));
                        swing = clock + cycle;
                        busy = clock + first + (f.Basic.hitCount - 1) * 0.32f + 0.08f;
                    }
                }

                while (coming.TryPeek(out var blow, out float when) && when <= clock)
                {
                    coming.Dequeue();
                    life -= Hurt(blow);
                }

                bite -= Step;
                float reach = Math.Max(18, (m.skills ?? []).Select(s => Math.Clamp(s.range, 18, 130)).DefaultIfEmpty().Max());
                if (bite <= 0 && apart <= reach && clock > 0.8f)
                {
                    hp -= Bitten() * crowd;
                    bite = m.skills is { Length: > 0 } k ? Math.Clamp(k[0].cooldownMs * 0.00075f, 1.7f, 4.2f) : 2;
                }
                if (hp <= 0)
                {
                    deaths++;
                    hp = f.MaxHp;
                    mp = f.MaxMp;
                    healing = 0;
                    break;
                }
            }
            seconds += clock;
            if (rage <= 0 && ++calm == KillsToRage) (calm, rage) = (0, RageSeconds);
            for (float t = 0; t < Curve.Pause; t += Step) Tick(Step);
        }
        return new(seconds / fights, potions / (float)fights, mana / (float)fights, deaths / (float)fights, casts / (float)fights);

        void Tick(float dt)
        {
            regen += dt;
            rage -= dt;
            drink -= dt;
            sip -= dt;
            if (regen >= 1.25f)
            {
                regen = 0;
                hp = Math.Min(f.MaxHp, hp + Math.Max(4, 0.018f * f.MaxHp));
                mp = Math.Min(f.MaxMp, mp + Math.Max(8, 0.036f * f.MaxMp));
            }
            float give = Math.Min(healing, Goods.Heals[size] / 3f * dt);
            healing -= give;
            hp = Math.Min(f.MaxHp, hp + give);
            give = Math.Min(refilling, Goods.Heals[size] / 3f * dt);
            refilling -= give;
            mp = Math.Min(f.MaxMp, mp + give);
            float wait = f.Race == 1 ? 15 : 1;
            if (drink <= 0 && healing <= 0 && hp < 0.5f * f.MaxHp)
            {
                potions++;
                healing = Goods.Heals[size];
                drink = wait;
            }
            if (sip <= 0 && refilling <= 0 && mp < 0.3f * f.MaxMp)
            {
                mana++;
                refilling = Goods.Heals[size];
                sip = wait;
            }
        }

        // Lays down the blows of a skill and tells how long the caster is busy.
        float Cast(Skill s, PriorityQueue<(float, bool, float, bool, bool), float> coming, float now)
        {
            float cast = Math.Clamp((s.prepMs + s.castMs) / 1000f * (rage > 0 ? 0.85f : 1), s.prepMs + s.castMs == 0 ? 0.05f : 0.18f, 3),
                fly = s.projMesh + s.projEfp != "" ? 0.3f : 0, share = s.dmgFactorPct / 100f, bonus = (s.minBonusDmg + s.maxBonusDmg) / 2f;
            void Blow(float after, float factor, bool chain = false) => coming.Enqueue((factor, s.isMagic, bonus, chain, false), now + cast + after);
            float recovery = Math.Clamp(Math.Max(1, s.durMs / 1000f) * 0.42f, 0.28f, 0.48f);
            switch (s.Act)
            {
                case Act.SwordWaves:
                    for (int h = 0; h < s.hitCount; h++) Blow(fly + h * 0.42f, share, true);
                    return cast + (s.hitCount - 1) * 0.42f + recovery;
                case Act.ArrowCombo:
                    for (int h = 0; h < s.hitCount; h++) Blow(fly + h * 0.3f, share, true);
                    return cast + (s.hitCount - 1) * 0.3f + recovery;
                case Act.FireSpray:
                    for (int h = 0; h < s.hitCount; h++) Blow(h * 0.68f, share);
                    return cast + (s.hitCount - 1) * 0.68f + 0.3f;
                case Act.IceBolts:
                    for (int h = 0; h < 3; h++) Blow(fly + h * 0.32f, share);
                    return cast + 0.64f + recovery;
                case Act.IceRain:
                    Blow(fly, share);
                    Blow(fly + 0.55f, share);
                    return cast + recovery;
                case Act.LightArea:
                    for (int h = 0; h < 5; h++) Blow(h * 0.25f, share);
                    return cast + 1 + recovery;
                case Act.DarkDot:
                    Blow(0, share, true);
                    // Eleven more bites of the curse, one a second
                    for (int h = 1; h < 12; h++) Blow(h, share, true);
                    return cast + recovery;
                default:
                    float at = 0;
                    for (var link = s; link != null; link = SkillBook.Find(link.chainNextId))
                    {
                        Blow(fly + at, link.dmgFactorPct / 100f, s.chainNextId > 0);
                        if (link.chainNextId > 0) at += Math.Clamp(link.durMs / 1000f, 0.18f, 1.8f);
                    }
                    return cast + at + recovery;
            }
        }

        // What the player's blow does.
        float Hurt((float Share, bool Magic, float Bonus, bool Chain, bool Plain) b)
        {
            float guard = b.Magic ? m.magDef : m.phyDef,
                power = b.Magic ? dice.Between(f.MagMin, f.MagMax) : dice.Between(f.PhyMin, f.PhyMax) + f.Imbue;
            if (rage > 0) power *= 2;
            float boss = m.Boss ? 1 / (1 + guard / 380) : 1;
            if (b.Plain)
            {
                if (dice.Next() > Math.Clamp(0.88f + 0.008f * (f.HitRate - m.parryRate), 0.58f, 0.98f)) return 0;
                float critical = dice.Next() < Math.Clamp(0.04f + 0.01f * f.Critical, 0.04f, 0.85f) ? 1.65f : 1;
                return Math.Max(2, (b.Share * power * boss - 0.32f * guard) * critical);
            }
            float factor = Math.Max(b.Chain ? 0.25f : 0.8f, b.Share),
                more = dice.Next() < Math.Clamp(0.06f + 0.01f * f.Critical, 0.05f, 0.9f) ? 1.65f : 1;
            return Math.Max(4, more * factor * (b.Bonus * 0.45f + power) * boss - 0.3f * guard);
        }

        // What the monster's blow does.
        float Bitten()
        {
            if (dice.Next() < Math.Clamp((f.ParryRate - m.hitRate) * 0.008f, 0.03f, 0.35f)) return 0;
            if (f.BlockRatio > 0 && dice.Next() < Math.Clamp(f.BlockRatio / 100f, 0.04f, 0.75f)) return 0;
            float raw = dice.Between(m.minAtk, m.maxAtk);
            return Math.Max(1, f.Absorb * (raw - 0.32f * f.PhyDef) * (1 - f.PhyAbsorb / 100f));
        }
    }
}
