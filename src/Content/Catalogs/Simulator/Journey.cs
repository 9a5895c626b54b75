namespace GameData;

/// <summary>From level 1 to 80: how long a level takes, what it earns, and what must be paid.</summary>
public static class Journey
{
    /// <summary>Packs stand close: half of the time two monsters bite.</summary>
    const float Crowd = 1.5f;

    public sealed record Row(int Level, float Seconds, float Potions, float Mana, float Deaths, float Minutes, float Gold, float Drunk);

    public static Row Level(Fighter.Build build, int level, int fights = 60)
    {
        var f = new Fighter(build, level);
        var m = Monsters.Plain(level);
        var r = Fight.Hunt(f, m, fights, Crowd);
        return new(level, r.Seconds, r.Potions, r.Mana, r.Deaths, Curve.Kills(level) * (r.Seconds + Curve.Pause) / 60,
            Income(m, level), Spent(r, level));
    }

    /// <summary>Seconds a fight against the curve and against the middle of all masteries, at every level; and against each real monster.</summary>
    public static IEnumerable<(int Mastery, float Least, float Most, float Mean, float Slowest, string Monster, float Worst)> Compare()
    {
        int[] levels = [.. Enumerable.Range(1, Curve.MaxLevel)];
        var times = Fighter.Builds.AsParallel().AsOrdered().WithDegreeOfParallelism(3)
            .Select(b => levels.Select(l => Fight.Hunt(new(b, l), Monsters.Plain(l), 60).Seconds).ToArray()).ToArray();
        var median = levels.Select(l => times.Select(t => t[l - 1]).Order().ElementAt(times.Length / 2)).ToArray();
        foreach (var (n, build) in Fighter.Builds.Index())
        {
            var ratio = levels.Select(l => times[n][l - 1] / Curve.FightSeconds(l)).ToArray();
            var worst = Monsters.All.Where(m => !m.Boss)
                .Select(m => (m.code, Ratio: Fight.Hunt(new(build, m.level), m, 60).Seconds / Curve.FightSeconds(m.level))).MaxBy(m => m.Ratio);
            yield return (
                build.Mastery, ratio.Min(), ratio.Max(), ratio.Average(), levels.Max(l => times[n][l - 1] / median[l - 1]), worst.code, worst.Ratio);
        }
    }

    /// <summary>
    /// Hunting so many levels above one's own: experience a minute against the own level, what potions cost of the gold found, and deaths.
    /// </summary>
    public static (float Gain, float Drunk, float Deaths) Above(Fighter.Build build, int level, int gap)
    {
        (float Exp, float Drunk, float Deaths) At(int gap)
        {
            var m = Monsters.Plain(level + gap);
            var r = Fight.Hunt(new(build, level), m, 60, Crowd);
            return (m.exp * (1 + 0.1f * gap) / (r.Seconds + Curve.Pause), Spent(r, level) / Income(m, level), r.Deaths);
        }
        var (own, high) = (At(0), At(gap));
        return (high.Exp / own.Exp, high.Drunk, high.Deaths);
    }

    /// <summary>Gold a kill: a quarter of the monsters leaves some; old gear found comes to a little more.</summary>
    static float Income(Mob m, int level) =>
        Curve.GoldChance * Curve.GoldRate * 1.01f * m.goldDrop + 0.025f * 0.45f * Curve.GearPrice(Curve.Gear(level)) / Weapons.Used;

    static float Spent(Fight.Result r, int level)
    {
        const float found = 0.12f * 1.05f;
        int size = Goods.Size(level);
        return Math.Max(0, (r.Potions - found) * Goods.Prices[size] + r.Mana * Goods.PricesOfMana[size]);
    }

    /// <summary>The kind that a player of a level would hunt in earnest, and minutes to the next level with it.</summary>
    public static (Mob Mob, float Minutes) Prey(Fighter.Build build, int level)
    {
        var f = new Fighter(build, level);
        return Monsters.All.Where(m => m.Roams && (m.level > 20 || m.City == Towns.StartOf(build.Race))
            && Math.Abs(m.level - level) < 10).Select(m =>
        {
            var r = Fight.Hunt(f, m, 40, Crowd);
            int gap = m.level - level;
            double gain = m.exp * (1 + .1 * gap) * (r.Deaths > 0.03f ? 0.2f : 1);
            return (m, (float)(Curve.ExpToNext(level) / gain * (r.Seconds + Curve.Pause) / 60));
        }).MinBy(p => p.Item2);
    }

    /// <summary>Walks the whole way with one build and tells when something due could not be paid.</summary>
    public static IEnumerable<string> Purse(Fighter.Build build)
    {
        double gold = 0, points = 0;
        int lean = 0;
        string purse = "";
        int race = build.Race;
        var wished = new List<(int Level, int Price, string What)>();
        for (int level = 1; level <= Curve.MaxLevel; level++)
        {
            // New gear: weapon first, then armour and jewels of the same tier
            int gear = Curve.Gear(level);
            if (level > 1 && Curve.Gear(level - 1) != gear)
            {
                var due =
                    Items.All.Where(i => i.race == race && i.sealTier == 0 && i.reqLevel == gear && i.reqGender <= 0 && (i.typeId4 == build.Weapon
                    && i.slot == "weapon" || i.armorStyle == build.Style || build.Shield && i.slot == "shield" || i.typeId3 == 5)).ToArray();
                // What is left of the last wishes is out of date
                wished.RemoveAll(w => w.What != "weapon");
                wished.Add((level, due.Where(i => i.slot == "weapon").Sum(i => i.price), "weapon"));
                wished.Add((level, due.Where(i => i.slot != "weapon").Sum(i => i.slot == "ring" ? 2 * i.price : i.price), "armour"));
            }
            var row = Level(build, level, 12);
            gold += Curve.Kills(level) * (row.Gold - row.Drunk) + Quests.All.Where(q => (q.race == race || q.race < 0) && q.minLevel == level)
                .Sum(q => q.goldReward);
            if (gold < 0)
            {
                yield return $"{build.Mastery} level {level}: potions cost more than the hunt brings";
                gold = 0;
            }
            foreach (var w in wished.ToArray())
                if (gold >= w.Price)
                {
                    gold -= w.Price;
                    wished.Remove(w);
                }
                else if (level - w.Level >= (w.What == "weapon" ? 1 : 4))
                {
                    yield return $"{build.Mastery} level {level}: {w.What} of level {w.Level} still costs {w.Price}, purse {gold:0}";
                    wished.Remove(w);
                }

            points += Curve.SkillPoints(level) + Quests.All.Where(q => (q.race == race || q.race < 0) && q.minLevel == level)
                .Sum(q => q.spReward) / 400.0;
            int masteries = build.Also > 0 ? 2 : 1;
            points -= masteries * Curve.MasteryCost(level)
                + SkillBook.All.Where(s => (s.masteryId == build.Mastery || s.masteryId == build.Also) && s.reqMasteryLevel == level)
                .Sum(s => s.spCost);
            // Skills may wait three levels
            if ((lean = points < -.5 ? lean + 1 : 0) > 3)
            {
                yield return $"{build.Mastery} level {level}: {-points:0} skill points short";
                points = 0;
            }
            if (level % 10 == 0) purse += $"  {level}: {gold:0} ({points:0} sp)";
        }
        yield return $"{build.Mastery} purse{purse}";
    }
}
