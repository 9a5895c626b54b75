/*
 * Turns a build and a level into the fixed figures that a Fight reads. The constructor does all
 * the work in one pass: strength and mind first, then the skills, then the gear, and last the
 * figures that add these up, so its steps can't be freely reordered. Buffs are added in as if they
 * never ran out and cost nothing. The fields are not reassigned afterwards; life and mana lost in
 * a hunt are kept by Fight.
 */
namespace GameData;

/// <summary>A player as the game computes one: level, mastery, the best plain gear of the level and the skills that are due.</summary>
public sealed class Fighter
{
    /// <summary>How players build a mastery: weapon, armour, shield, and how many of three free points go into strength.</summary>
    public sealed record Build(int Mastery, int Weapon, int Style, bool Shield, int Strong, int Also = 0)
    {
        /// <summary>Eastern masteries have the lower numbers.</summary>
        public int Race => Mastery < 500 ? 0 : 1;
    }

    /// <summary>
    /// The tables of BalanceViews list the builds in this order. The optional last number is a
    /// second mastery whose skills are known too: 273 also draws on 257.
    /// </summary>
    public static readonly Build[] Builds =
    [
        new(257, 2, 1, true, 3), new(258, 4, 1, false, 3), new(259, 6, 2, false, 3), new(273, 2, 1, true, 3, 257), new(274, 2, 2, true, 3, 257),
        new(275, 2, 2, true, 3, 257), new(276, 2, 1, true, 3, 257),
        new(513, 8, 1, false, 3), new(514, 11, 3, false, 1), new(515, 13, 2, false, 3), new(516, 10, 3, true, 1), new(517, 14, 3, false, 1),
        new(518, 15, 3, true, 1),
    ];

    public readonly Build Plan;
    public readonly int Level, Race;
    /// <summary>
    /// Imbue stays apart from the attack range because Fight adds it to physical blows only, after
    /// the roll.
    /// </summary>
    public readonly int PhyMin, PhyMax, MagMin, MagMax, PhyDef, MagDef, HitRate, ParryRate, BlockRatio, Critical, Imbue, PhyAbsorb;
    /// <summary>
    /// Absorb is the factor left of a monster's blow, so lower is better and 1 means no protection.
    /// </summary>
    public readonly float MaxHp, MaxMp, Absorb, Range;
    public readonly Skill Basic;
    public readonly Skill[] Known, Attacks, Buffs;

    /// <summary>The weapon first; two rings of one kind.</summary>
    public readonly Item[] Worn;

    /// <summary>
    /// Halves go to the even neighbour: 2.5 gives 2, 3.5 gives 4.
    /// </summary>
    static int Round(float x) => (int)MathF.Round(x);

    /// <summary>The best plain piece that may be worn; the middle of its range.</summary>
    static Item Best(int race, int level, Func<Item, bool> kind) =>
        Items.All.Where(i => i.race == race && i.sealTier == 0 && i.reqLevel <= level && i.reqGender <= 0 && kind(i)).MaxBy(i => i.reqLevel)!;

    /// <summary>
    /// Gear figures are stored as ranges; their middle stands for an average piece.
    /// </summary>
    static float Mid(float a, float b) => (a + b) / 2;

    public Fighter(Build plan, int level)
    {
        (Plan, Level, Race) = (plan, level, plan.Race);
        // Five points a level in all. At level 10, Strong 3 gives strength 56 and mind 29; Strong
        // 1 gives 38 and 47.
        float str = 20 + (1 + plan.Strong) * (level - 1), mind = 20 + (4 - plan.Strong) * (level - 1);

        // The highest level of every chain that the masteries allow
        Known = [.. SkillBook.All.Where(s => (s.masteryId == plan.Mastery || s.masteryId == plan.Also) && s.reqMasteryLevel <= level && s.uiRow >= 0)
            .GroupBy(s => s.baseCode).Select(g => g.MaxBy(s => s.skillLevel)!)
            .Where(s => (s.reqWeapon1 == 255 || s.reqWeapon1 == plan.Weapon || s.reqWeapon2 == plan.Weapon) && (!s.reqShield || plan.Shield))];
        // Traps and blows that need a fallen target are left out, since Fight knows neither.
        Attacks = [.. Known.Where(s => s.skillType == "attack" && s.subKind != "trap" && !s.reqKnockdown)];
        Buffs = [.. Known.Where(s => s.skillType == "imbue"
            || s.skillType == "buff" && s.subKind is not ("wall" or "teleport" or "stealth" or "summon_hawk"))];
        var passive = Known.Where(s => s.skillType == "passive").ToArray();
        // For bonuses that buffs and passives both give. Figures that sum Buffs alone take nothing
        // from passives.
        int Sum(Func<Skill, int> of) => Buffs.Concat(passive).Sum(of);
        Basic = SkillBook.Basics.First(s => s.reqWeapon1 == plan.Weapon || s.reqWeapon2 == plan.Weapon);

        // A new character wears three pieces; the rest comes with the first gold
        string[] armour = level < 3 ? ["chest", "legs", "feet"] : ["head", "shoulder", "chest", "hands", "legs", "feet"],
            jewels = level < 8 ? [] : ["earring", "necklace", "ring", "ring"];
        // Needs a weapon of the build's type for this race and level; without one the constructor
        // fails. The same holds for each slot opened below.
        var w = Best(Race, level, i => i.typeId4 == plan.Weapon && i.slot == "weapon");
        Worn =
        [
            w, .. armour.Select(slot => Best(Race, level, i => i.slot == slot && i.armorStyle == plan.Style)),
            .. plan.Shield && level >= 3 ? [Best(Race, level, i => i.slot == "shield")] : Array.Empty<Item>(),
            .. jewels.Select(slot => Best(Race, level, i => i.slot == slot)),
        ];
        // Reinforcement is a percentage of strength: 50 at strength 56 adds 28.
        float phyLow = Mid(w.phyAtkMin, w.phyAtkMinMax) + Mid(w.phyReinfMin, w.phyReinfMinMax) / 100 * str,
            phyHigh = Mid(w.phyAtkMax, w.phyAtkMaxMax) + Mid(w.phyReinfMax, w.phyReinfMaxMax) / 100 * str;
        float magLow = Mid(w.magAtkMin, w.magAtkMinMax) + Mid(w.magReinfMin, w.magReinfMinMax) / 100 * mind,
            magHigh = Mid(w.magAtkMax, w.magAtkMaxMax) + Mid(w.magReinfMax, w.magReinfMaxMax) / 100 * mind;

        float phyGuard = 0, magGuard = 0, parry = 0, block = 0, absorb = 0;
        // Skips the weapon, which must therefore stay first in Worn; its reinforcement already
        // counts as attack. Both rings are the same piece and count twice.
        foreach (var i in Worn.Skip(1))
        {
            phyGuard += Mid(i.phyDef, i.phyDefMax) + Mid(i.phyReinfMin, i.phyReinfMax) / 100 * str;
            magGuard += Mid(i.magDef, i.magDefMax) + Mid(i.magReinfMin, i.magReinfMax) / 100 * mind;
            parry += Mid(i.parryRate, i.parryRateMax);
            block += Mid(i.blockRatio, i.blockRatioMax);
            absorb += Mid(i.phyAbsorb, i.phyAbsorbMax);
        }

        // Percentages are added before they multiply: 10 and 20 give 1.3.
        float growth = MathF.Pow(1.02f, level - 1), phyMore = 1 + Sum(s => s.phyDmgBonusPct) / 100f,
            magMore = 1 + Buffs.Sum(s => s.magDmgBonusPct) / 100f;
        int plain = Buffs.Where(s => s.skillType == "buff").Sum(s => s.atkBonus);
        Imbue = Buffs.Where(s => s.skillType == "imbue").Sum(s => s.atkBonus);
        // At level 10 with strength 56: 1.195 * 56 * 10, about 669 before passives.
        MaxHp = MathF.Max(200, Round(growth * str * 10 + passive.Sum(s => s.hpPassiveBonus)));
        MaxMp = MathF.Max(200, Round(growth * mind * 10 + passive.Sum(s => s.mpPassiveBonus)));
        PhyMin = Round((0.45f * str + 6 + phyLow + plain) * phyMore);
        PhyMax = Round((0.65f * str + 10 + phyHigh + plain) * phyMore);
        MagMin = Round((0.45f * mind + 6 + magLow + plain) * magMore);
        MagMax = Round((0.65f * mind + 10 + magHigh + plain) * magMore);
        PhyDef = Round(0.4f * str + phyGuard + Sum(s => s.defBonus));
        MagDef = Round(0.4f * mind + magGuard + Sum(s => s.magDefBonus));
        HitRate = Round(Mid(w.hitRate, w.hitRateMax) + Sum(s => s.hitRateBonus) + level + 10);
        ParryRate = Round(parry + level + 10);
        BlockRatio = Math.Clamp(Round(block) + Sum(s => s.blockBonus), 0, 75);
        Critical = Round(Mid(w.critRate, w.critMax)) + Sum(s => s.critBonus);
        // Only the strongest buff counts here, and 0 if there is none.
        PhyAbsorb = Buffs.Select(s => s.phyAbsorbPct).DefaultIfEmpty().Max();
        // Gains shrink as absorption grows: a total of 100 gives 100 / 165, about 0.61.
        Absorb = 100 / (0.65f * absorb + 100);
        // The weapon's own range counts if it is longer. Above 50, Fight lets the player shoot
        // from a distance instead of running up.
        Range = MathF.Max(w.range, plan.Weapon switch { 4 or 5 or 8 => 26, 6 or 12 => 180, 10 or 11 or 14 or 15 => 150, 13 => 16, _ => 20 });
    }
}
