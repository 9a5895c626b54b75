/*
 * Prints console tables about game balance, one for each view name. Run looks the name up and
 * passes the levels on, which only the balance and prices tables read; the others walk levels of
 * their own. The figures come from Journey, Curve, Fighter and the item and skill catalogs, so the
 * methods here mainly choose, lay out and divide. No table leaves anything behind for another, so
 * they can be run in any order.
 */
namespace GameData;

/// <summary>Tables of the simulator: how long fights last, what a level costs, what there is to hunt.</summary>
static class BalanceViews
{
    /// <summary>
    /// A new entry is at once listed by Names and accepted by Run. The lambdas that drop their
    /// argument fit methods without levels to the common signature.
    /// </summary>
    static readonly Dictionary<string, Action<int[]>> Views = new()
    {
        ["balance"] = Balance,
        ["compare"] = _ => Compare(),
        ["levels"] = _ => Levels(),
        ["above"] = _ => Above(),
        ["prey"] = _ => Prey(),
        ["purse"] = _ => Purse(),
        ["prices"] = Prices,
        ["stats"] = _ => Stats(),
    };

    public static IEnumerable<string> Names => Views.Keys;

    /// <summary>
    /// An unknown name gives false and prints nothing, so the caller can answer it. An empty array
    /// is fine and brings the default levels, but null would fail in the tables that read its
    /// length.
    /// </summary>
    public static bool Run(string name, int[] levels)
    {
        if (!Views.TryGetValue(name, out var view)) return false;
        view(levels);
        return true;
    }

    /// <summary>Seconds a fight by mastery and level, against the curve.</summary>
    static void Balance(int[] levels)
    {
        if (levels.Length == 0) levels = [1, 5, 10, 20, 40, 80];
        Console.WriteLine("mastery  " + string.Concat(levels.Select(l => $"{l,26}")));
        Console.WriteLine("curve    " + string.Concat(levels.Select(l => $"{Curve.FightSeconds(l),7:0.0} s{"",17}")));
        foreach (var build in Fighter.Builds)
        {
            var cells = levels.Select(l => Journey.Level(build, l, 200))
                .Select(r => $"{r.Seconds,7:0.0} s {r.Potions,4:0.0}hp {r.Mana,3:0.0}mp {r.Deaths * 100,3:0}%");
            Console.WriteLine($"{build.Mastery,-9}" + string.Concat(cells));
        }
    }

    /// <summary>A blade fighter without passives should stand on the curve.</summary>
    static void Stats()
    {
        foreach (int l in new[] { 1, 5, 10, 20, 40, 80 })
        {
            // Mastery 0, weapon 3, style 2, no shield, all three free points into strength. At
            // level 10 that makes strength 20 + 4 * 9 = 56.
            var f = new Fighter(new(0, 3, 2, false, 3), l);
            Console.WriteLine($"level {l,2}: HP {f.MaxHp} (curve {Curve.Health(l):0}), attack {(f.PhyMin + f.PhyMax) / 2} ({Curve.Attack(l):0}), "
                + $"defence {f.PhyDef} ({Curve.Defence(l):0})");
        }
    }

    /// <summary>Every level, every monster.</summary>
    static void Compare()
    {
        Console.WriteLine("mastery   of the curve: least  mean  most   of the median: most   slowest monster");
        foreach (var c in Journey.Compare())
            Console.WriteLine($"{c.Mastery,-22} {c.Least,6:0.00} {c.Mean,5:0.00} {c.Most,5:0.00} {c.Slowest,22:0.00}   {c.Worst:0.00} {c.Monster}");
    }

    /// <summary>Minutes and money by level, with the middle mastery.</summary>
    static void Levels()
    {
        float hours = 0;
        for (int l = 1; l < Curve.MaxLevel; l++)
        {
            // Sorted anew at each level, so the middle build may be another one from row to row.
            // With 13 builds it is index 6, the seventh fastest.
            var rows = Fighter.Builds.Select(b => Journey.Level(b, l)).OrderBy(r => r.Minutes).ToArray();
            var middle = rows[rows.Length / 2];
            if (l is 1 or 2 or 3 or 5 or 8 || l % 10 == 0 || l == Curve.MaxLevel - 1)
                Console.WriteLine($"level {l,2} after {hours,5:0.0} h: {middle.Minutes,5:0.0} min, {Curve.Kills(l),4:0} kills, "
                    + $"{middle.Gold,4:0} gold a kill; potions {middle.Drunk / middle.Gold:p0} of it, at worst {rows.Max(x => x.Drunk / x.Gold):p0}; "
                    + $"deaths at worst {rows.Max(x => x.Deaths):p0}");
            // Added after the row is printed, so a row shows the hours needed to reach its level,
            // without the level itself.
            hours += middle.Minutes / 60;
        }
        // A float, so that the shares below keep their fractions. A mastery's share is the cost of
        // raising it through all levels plus all its skills; over 100% means the levels don't
        // yield enough points for it.
        float points = Curve.Levels.Sum(l => Curve.SkillPoints(l.level));
        foreach (var m in SkillBook.Masteries)
            Console.Write($"{m.Id} {(Curve.Levels.Sum(l => l.expMastery) + m.Skills.Sum(s => s.spCost)) / points:p0}  ");
        Console.WriteLine("of all skill points");
    }

    /// <summary>What there is to hunt at each level, and how long the level takes with it.</summary>
    static void Prey()
    {
        for (int l = 2; l < Curve.MaxLevel; l += 3)
        {
            var cells = Fighter.Builds.Where(b => b.Mastery is 257 or 513 or 514).Select(b =>
            {
                var (m, minutes) = Journey.Prey(b, l);
                // The first seven characters of the code are cut off, so a shorter code would
                // throw. The number in brackets is measured against the curve: 1.00 is on it, 1.50
                // takes half as long again.
                return $"{b.Mastery} {m.code[7..],-14} {m.level,2} {minutes,5:0.0} min ({minutes / Curve.Minutes(l):0.00})";
            });
            Console.WriteLine($"level {l,2}: {string.Join("   ", cells)}");
        }
    }

    /// <summary>What hunting 3, 5 and 8 levels higher brings: experience a minute, potions of the gold, deaths.</summary>
    static void Above()
    {
        foreach (var build in Fighter.Builds)
        {
            // Four cells for each of five levels. Gap 0 comes first and alone carries the level's
            // label, so it must stay at the front of the list.
            var cells = from l in new[] { 10, 20, 35, 50, 70 }
                        from gap in new[] { 0, 3, 5, 8 }
                        let r = Journey.Above(build, l, gap)
                        select $"{(gap == 0 ? $"level {l}: " : "")}x{r.Gain:0.0} {r.Drunk:0%} {r.Deaths:0%}";
            Console.WriteLine($"{build.Mastery}  {string.Join("   ", cells)}");
        }
    }

    /// <summary>For what a hero works: minutes of hunting that things cost at a level.</summary>
    static void Prices(int[] levels)
    {
        if (levels.Length == 0) levels = [5, 10, 20, 30, 40, 50, 60, 70, 80];
        Console.WriteLine("level  gold an hour  weapon  armour  jewels  to +3  five stones  horse");
        foreach (int level in levels)
        {
            int degree = Curve.Degree(level);
            float minute = Curve.GoldAnHour(level) / 60;
            // Leaves one piece of each kind: the one with the highest required level that can be
            // worn now, within the degree of that level. Pieces without a price are left out.
            var gear = Items.All.Where(i => i is { race: 0, sealTier: 0 } && i.degree == degree && i.reqLevel <= level && i.price > 0)
                .GroupBy(i => (i.slot, i.subType, i.armorStyle, i.reqGender)).Select(kind => kind.MaxBy(i => i.reqLevel)!).ToArray();
            // Adds up the highest price in each slot; "ring" is passed twice to pay for two. A
            // slot with no piece at this level makes Max throw.
            int Dearest(params string[] slots) => slots.Sum(slot => gear.Where(i => i.slot == slot).Max(i => i.price));
            int elixir = Items.Get("ITEM_ETC_ARCHEMY_REINFORCE_RECIPE_WEAPON_B").price,
                stone = Items.Get($"ITEM_ETC_ARCHEMY_MAGICSTONE_STR_{degree:00}").price;
            // The order must match the columns of the header above.
            int[] costs =
            [
                Dearest("weapon"), Dearest("head", "shoulder", "chest", "hands", "legs", "feet"), Dearest("earring", "necklace", "ring", "ring"),
                8 * elixir, 5 * stone, Companions.All.First(i => i.subType == "mount_pet").price
            ];
            // Gold becomes minutes of hunting: at 60,000 gold an hour a minute brings 1,000, so a
            // piece for 8,000 shows as 8.
            Console.WriteLine($"{level,5}{60 * minute,14:N0}{string.Concat(costs.Select(cost => $"{cost / minute,8:0}"))}");
        }
    }

    static void Purse()
    {
        foreach (var line in Fighter.Builds.SelectMany(Journey.Purse)) Console.WriteLine(line);
    }
}
