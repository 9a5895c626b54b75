/*
 * Builds the items for weapons and shields once, when the class is first used, and keeps them in
 * All. Makes lists the variants of a degree, Make and Shield turn each into an Item with numbers
 * from Curve, and the boss weapons from Spoils go through the same Make before they get their own
 * name and story. Glows and Lights are then picked out of All. Static fields are filled from top
 * to bottom, so Kinds and Seals must stay above All, and All and Voices above the lists that read
 * them.
 */
namespace GameData;

/// <summary>Fourteen kinds of weapon and two shields, each in eight degrees, all from one line a kind.</summary>
public static class Weapons
{
    /// <summary>Type = the weapon type that skills ask for. Phys and Mag = its share of the curve's attack.</summary>
    public sealed record Kind(int Race, int Type, string Code, string Sub, string Name, float Phys, float Mag, float Range,
        int Critical, string File);

    /// <summary>
    /// Type goes into the id in thousands, so it must be unique within a race and stay below 20,
    /// where the shields begin. Code may repeat across races, as SWORD does, because Mark sets the
    /// two apart. Range also picks the name: above 50 the material comes from Woods, otherwise from
    /// Metals. File names the icon and the model, and is what Voices is compared with.
    /// </summary>
    public static readonly Kind[] Kinds =
    [
        new(0, 2, "SWORD", "sword", "Kiếm", 0.95f, 1, 20, 4, "sword"),
        new(0, 3, "BLADE", "blade", "Đao", 1, 0.95f, 20, 3, "blade"),
        new(0, 4, "SPEAR", "spear", "Thương", 1.1f, 1.15f, 26, 3, "spear"),
        new(0, 5, "TBLADE", "tblade", "Đại Đao", 1.15f, 1.1f, 26, 2, "tblade"),
        new(0, 6, "BOW", "bow", "Cung", 1, 0.8f, 180, 5, "bow"),
        new(1, 7, "SWORD", "sword", "Kiếm Một Tay", 0.95f, 0.5f, 20, 3, "sword"),
        new(1, 8, "TSWORD", "tsword", "Đại Kiếm", 1.2f, 0.5f, 26, 2, "tsword"),
        new(1, 9, "AXE", "axe", "Song Rìu", 1.1f, 0.5f, 20, 4, "axe"),
        new(1, 10, "DARKSTAFF", "w_rod", "Trượng Hắc Ám", 0.5f, 1.1f, 150, 2, "darkstaff"),
        new(1, 11, "TSTAFF", "tstaff", "Quyền Trượng", 0.5f, 1.25f, 150, 2, "tstaff"),
        new(1, 12, "CROSSBOW", "crossbow", "Nỏ", 1.05f, 0.5f, 180, 5, "crossbow"),
        new(1, 13, "DAGGER", "dagger", "Song Đoản Đao", 1.05f, 0.5f, 18, 8, "dagger"),
        new(1, 14, "HARP", "harp", "Đàn Hạc", 0.7f, 0.9f, 150, 2, "harp"),
        new(1, 15, "STAFF", "c_rod", "Trượng Mục Sư", 0.6f, 1, 150, 2, "staff"),
    ];

    /// <summary>
    /// Each varying stat is multiplied by both, giving a pair of fields: a value of 100 becomes 92
    /// in the plain field and 108 in the one ending in Max.
    /// </summary>
    internal const float Low = 0.92f, High = 1.08f;   // how far a piece may fall from its kind's value
    /// <summary>
    /// The index decides everything else: entry 0 becomes seal 1 at place 3, entry 2 becomes seal 3
    /// at place 5. A new order would therefore change ids, prices and glows.
    /// </summary>
    internal static readonly (string End, float Gain)[] Seals = [("_A_RARE", 1.15f), ("_B_RARE", 1.25f), ("_C_RARE", 1.35f)];

    /// <summary>Required level, place in the id, code ending and gain of everything made of one kind in one degree.</summary>
    internal static IEnumerable<(int Required, int Place, string End, int Seal, float Gain)> Makes(int degree, bool sealed_)
    {
        // The tier is at once the place in the id and the letter of the code, so tier 1 gives
        // place 1 and "_B". There are three letters, so a degree with more than three tiers would
        // fail here.
        for (int tier = 0; tier < Curve.Tiers(degree); tier++) yield return (Curve.Required(degree, tier), tier, "_" + "ABC"[tier], 0, 1);
        // Sealed pieces ask only for the degree's own required level and are stronger by their
        // gain alone. Their places start at 3, which keeps them clear of the up to three plain
        // tiers.
        if (sealed_) for (int s = 0; s < 3; s++) yield return (Curve.Required(degree), 3 + s, Seals[s].End, s + 1, Seals[s].Gain);
    }

    /// <summary>
    /// The folder of icons and models. It must agree with the directories under res/item.
    /// </summary>
    internal static string Land(int race) => Races.IsEuropean(race) ? "europe" : "china";
    /// <summary>
    /// The race's part of the item code, without which both SWORD kinds would share their codes.
    /// </summary>
    internal static string Mark(int race) => Races.IsEuropean(race) ? "EU" : "CH";

    /// <summary>The best seal doubles it.</summary>
    internal static int Price(int required, int seal, float share) => (int)MathF.Round(Curve.GearPrice(required) * share * (1 + seal / 3f));

    /// <summary>What a shop gives for used gear: enough that a hunter carries it home.</summary>
    internal const int Used = 4;

    /// <summary>Gear as a smith sells it: one step of reinforcement makes it what the curve wants, each further one is worth its elixirs.</summary>
    internal const float Unworked = 0.92f;

    /// <summary>What one successful enhancement adds: nearly a tenth, but always something that one sees.</summary>
    internal static float EachPlus(float value) => MathF.Max(1, value * 0.09f);

    /// <summary>
    /// Halves go to the even neighbour, as MathF.Round does by default: 84.5 becomes 84 and 85.5
    /// becomes 86.
    /// </summary>
    static int Round(float x) => (int)MathF.Round(x);

    /// <summary>
    /// The id is built from digits: race 0, type 2, degree 3 and place 1 give 100000 + 2000 + 300 +
    /// 1 = 102301. Degree must stay below 10 and Place below 100, or one kind's ids would run into
    /// the next. Only types 9 and 13 have "_r" in the name of their model.
    /// </summary>
    static Item Make(Kind k, int degree, (int Required, int Place, string End, int Seal, float Gain) m)
    {
        // Attack starts from the lowered value, but its growth for each plus is taken from the
        // full one. With plain 100 and Phys 1, start is 92, the lower attack is 72 to 84, the
        // upper 97 to 114, and each plus adds 9. The reinforcement share gets the gain too, but is
        // neither lowered nor rounded.
        float plain = Curve.WeaponBase(m.Required) * m.Gain, share = Curve.WeaponShare(degree) * m.Gain, start = Unworked * plain;
        // Weapons pay the full gear price. If that is 900, a plain one costs 900 and one with seal
        // 3 costs 1800; the shop gives a quarter back, 225 and 450, with any fraction cut off.
        int price = Price(m.Required, m.Seal, 1);
        return new()
        {
            id = 100000 * (k.Race + 1) + k.Type * 1000 + 100 * degree + m.Place,
            code = $"ITEM_{Mark(k.Race)}_{k.Code}_{degree:00}{m.End}",
            name = Materials.Name(k.Name, k.Range > 50 ? Materials.Woods : Materials.Metals, degree, m.End),
            race = k.Race, typeId3 = 6, typeId4 = k.Type, slot = "weapon", subType = k.Sub, reqGender = -1, reqLevel = m.Required, price = price,
            sellPrice = price / Used, range = k.Range,
            phyAtkMin = Round(start * k.Phys * 0.85f * Low), phyAtkMinMax = Round(start * k.Phys * 0.85f * High),
            phyAtkMax = Round(start * k.Phys * 1.15f * Low), phyAtkMaxMax = Round(start * k.Phys * 1.15f * High),
            magAtkMin = Round(start * k.Mag * 0.85f * Low), magAtkMinMax = Round(start * k.Mag * 0.85f * High),
            magAtkMax = Round(start * k.Mag * 1.15f * Low), magAtkMaxMax = Round(start * k.Mag * 1.15f * High),
            phyReinfMin = share * k.Phys * 0.9f * Low, phyReinfMinMax = share * k.Phys * 0.9f * High, phyReinfMax = share * k.Phys * 1.1f * Low,
            phyReinfMaxMax = share * k.Phys * 1.1f * High,
            magReinfMin = share * k.Mag * 0.9f * Low, magReinfMinMax = share * k.Mag * 0.9f * High, magReinfMax = share * k.Mag * 1.1f * Low,
            magReinfMaxMax = share * k.Mag * 1.1f * High,
            phyAtkInc = EachPlus(plain * k.Phys), magAtkInc = EachPlus(plain * k.Mag),
            hitRate = Round(1 + 0.16f * m.Required), hitRateMax = Round(3 + 0.24f * m.Required), critRate = k.Critical, critMax = k.Critical + 3,
            durability = 50 + 10 * degree, durabilityMax = 70 + 12 * degree, degree = degree, sealTier = m.Seal, rarity = m.Seal,
            maxMagicOpt = 4 + degree / 2 + m.Seal,
            icon = $"item/{Land(k.Race)}/{k.File}_{degree:00}",
            bsr = $"res/item/{Land(k.Race)}/weapon/{k.File}_{degree:00}{(k.Type is 9 or 13 ? "_r" : "")}.bsr",
        };
    }

    /// <summary>
    /// The fixed 20000 stands where a weapon has its type times 1000, so race 0, degree 1, place 0
    /// is 120100. Physical and magical defence are equal. A seal raises only the upper end of the
    /// block ratio: degree 4 with seal 2 blocks from 10 to 16.
    /// </summary>
    static Item Shield(int race, int degree, (int Required, int Place, string End, int Seal, float Gain) m)
    {
        // A shield is worth a fifth of the armour base. With guard 50, start is 46, the defence
        // runs from 42 to 50 and each plus adds 4.5; with guard 10 the least step of 1 applies
        // instead of 0.9.
        float guard = Curve.ArmourBase(m.Required) * 0.2f * m.Gain, start = Unworked * guard;
        // Shields cost 0.6 of the gear price before the seal is added.
        int price = Price(m.Required, m.Seal, 0.6f);
        return new()
        {
            id = 100000 * (race + 1) + 20000 + 100 * degree + m.Place, code = $"ITEM_{Mark(race)}_SHIELD_{degree:00}{m.End}",
            name = Materials.Name("Khiên", Materials.Metals, degree, m.End),
            race = race, typeId3 = 4, typeId4 = 1, slot = "shield", subType = "shield", reqGender = -1, reqLevel = m.Required, price = price,
            sellPrice = price / Used,
            phyDef = Round(start * Low), phyDefMax = Round(start * High), magDef = Round(start * Low), magDefMax = Round(start * High),
            phyDefInc = EachPlus(guard), magDefInc = EachPlus(guard),
            blockRatio = 6 + degree, blockRatioMax = 10 + degree + m.Seal, durability = 60 + 10 * degree, durabilityMax = 80 + 12 * degree,
            degree = degree, sealTier = m.Seal, rarity = m.Seal,
            maxMagicOpt = 4 + degree / 2 + m.Seal, icon = $"item/{Land(race)}/shield_{degree:00}",
            bsr = $"res/item/{Land(race)}/shield/shield_{degree:00}.bsr",
        };
    }

    /// <summary>
    /// Boss weapons come in every kind of both races, but there are no boss shields. Make takes
    /// their id and code from boss.Make, so its Place and End must differ from those that Makes
    /// gives for the same degree. Name and desc are replaced afterwards, which leaves the stats
    /// untouched.
    /// </summary>
    public static readonly Item[] All =
    [
        .. from k in Kinds from d in Enumerable.Range(1, Curve.Degrees) from m in Makes(d, true) select Make(k, d, m),
        .. from race in new[] { 0, 1 } from d in Enumerable.Range(1, Curve.Degrees) from m in Makes(d, true) select Shield(race, d, m),
        .. from boss in Spoils.All from k in Kinds
            select Make(k, boss.Degree, boss.Make) with { name = $"{k.Name} {boss.Made}", desc = boss.Story },
    ];

    /// <summary>The light on sealed blades: one step for each seal.</summary>
    public static readonly RareGlow[] Glows = [.. All.Where(i => i.sealTier > 0 && i.slot == "weapon").Select(i => new RareGlow
    {
        code = i.code, effects = [new() { efp = $"system/system_raretype_a_step{i.sealTier}.efp", scale = 100, bone = "ai_start" }],
    })];

    /// <summary>What rises from a weapon of a high level, if not the same light as from any blade.</summary>
    static readonly string[] Voices = ["bow", "crossbow", "harp", "tstaff", "darkstaff", "staff"];

    /// <summary>
    /// Items are matched by race and weapon type, since subType differs from File for some kinds:
    /// "w_rod" belongs to "darkstaff". Each weapon of these kinds gets an entry whatever its
    /// degree, boss weapons included.
    /// </summary>
    public static readonly EnchantGlow[] Lights = [.. from kind in Kinds where Voices.Contains(kind.File) from item in All
        where item.slot == "weapon" && item.race == kind.Race && item.typeId4 == kind.Type
        select new EnchantGlow { code = item.code, efp = $"system/system_enchant_{kind.File}.efp", scale = 165, bone = "ai_end" }];
}

