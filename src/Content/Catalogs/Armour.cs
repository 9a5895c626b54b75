/*
 * Generates every piece of armour and jewellery as an Item by crossing small tables with the makes
 * of each degree. Makes, Price, the Low and High factors and other helpers come in through the
 * using static, so a change to them in Weapons moves these items as well. Armour.Make turns one
 * combination of indices into an Item, and its local Guard works out the defence. Jewels does the
 * same within a single query, giving absorption instead of defence. Both All arrays are filled
 * once, by static initialisers, and the ids of the two classes share one numbering scheme.
 */
using static GameData.Weapons;

namespace GameData;

/// <summary>Three classes of armour in six pieces for two peoples and both genders.</summary>
public static class Armour
{
    /// <summary>China and Europe = class word of the game's equipment rules. Pieces = the names of its <see cref="Parts"/>.</summary>
    public sealed record Class(int Style, string Code, string Sub, string File, string Name, float Phys, float Mag, int China,
        int Europe, float Parry, string[] Of, string[] Pieces);

    /// <summary>
    /// The place in this array goes into the item ids, so reordering the rows would renumber
    /// armour. Pieces must follow the order of Parts, since one index reads both. Phys and Mag add
    /// up to 2 in each row: a class shifts defence between the two kinds and gains none overall.
    /// </summary>
    public static readonly Class[] Classes =
    [
        new(1, "HEAVY", "heavy", "heavy", "Giáp Nặng", 1.2f, 0.8f, 3, 11, 0.05f, Materials.Metals,
            ["Mũ Trụ", "Giáp Vai", "Giáp Ngực", "Găng Giáp", "Giáp Chân", "Ủng"]),
        new(2, "LIGHT", "light", "light", "Giáp Nhẹ", 1, 1, 2, 10, 0.12f, Materials.Leathers,
            ["Mũ Mềm", "Đệm Vai", "Áo Chẽn", "Găng Tay", "Quần Dài", "Ủng"]),
        new(3, "CLOTHES", "clothes", "clothes", "Đạo Bào", 0.8f, 1.2f, 1, 9, 0.08f, Materials.Cloths,
            ["Mũ Trùm", "Khăn Choàng", "Đạo Bào", "Găng Tay", "Tà Áo", "Hài"]),
    ];

    /// <summary>Share = its part of the set's defence in percent.</summary>
    public static readonly (string Slot, string Code, float Share)[] Parts =
    [
        ("head", "HA", 15), ("shoulder", "SA", 12), ("chest", "BA", 25), ("hands", "AA", 13), ("legs", "LA", 20), ("feet", "FA", 15),
    ];

    /// <summary>
    /// Runs parallel to Parts, and is not a plain count: hands get 5 and legs get 4.
    /// </summary>
    static readonly int[] TypeIds = [1, 2, 3, 5, 4, 6];

    /// <summary>
    /// Compared with Class.Style, which starts at 1, and not with the index in Classes, where light
    /// armour is 1.
    /// </summary>
    const int Light = 2;
    /// <summary>
    /// Indexed by the seal itself, so a seal above 3 would throw. Unsealed boots read the 0 in
    /// front.
    /// </summary>
    static readonly int[] Hurry = [0, 2, 3, 5];   // percent that sealed boots of leather make faster, by their seal

    /// <summary>
    /// Race, cls, gender and part are indices from 0; gender 0 is the man's piece. The tuple is one
    /// row of Makes for the same degree, which Guard relies on.
    /// </summary>
    static Item Make(int race, int cls, int gender, int part, int degree, (int Required, int Place, string End, int Seal, float Gain) m)
    {
        var (c, p) = (Classes[cls], Parts[part]);
        // The shares in Parts add up to 100, so a full set gets the whole value and a chest piece
        // a quarter. The first value leads to the gain for each plus, the second to the
        // reinforcement ranges.
        float plain = Curve.ArmourBase(m.Required) * m.Gain * p.Share / 100, share = Curve.ArmourShare(degree) * m.Gain * p.Share / 100;
        // Depends on level and seal only: a helmet costs as much as a chest piece of the same
        // make, though it guards less.
        int price = Price(m.Required, m.Seal, 0.6f);
        // Rounds to the nearest whole number, with halves going to the even one: 2.5 gives 2. The
        // cast alone would cut the fraction off.
        static int Round(float x) => (int)MathF.Round(x);
        // Race 0, light, woman, chest, degree 3 gives 100000 + (30 + 12 + 6 + 2) * 1000 + 300 =
        // 150300, plus Place. Ids stay apart only while 100 * degree + Place is below 1000.
        return new()
        {
            id = 100000 * (race + 1) + (30 + 12 * cls + 6 * gender + part) * 1000 + 100 * degree + m.Place,
            code = $"ITEM_{Mark(race)}_{"MW"[gender]}_{c.Code}_{degree:00}_{p.Code}{m.End}",
            name = Materials.Name(c.Pieces[part], c.Of, degree, m.End),
            race = race, typeId3 = Races.IsEuropean(race) ? c.Europe : c.China, typeId4 = TypeIds[part], slot = p.Slot, subType = c.Sub,
            armorStyle = c.Style,
            reqGender = gender, reqLevel = m.Required,
            price = price, sellPrice = price / Used,
            phyDef = Guard(c.Phys * Low), phyDefMax = Guard(c.Phys * High), magDef = Guard(c.Mag * Low), magDefMax = Guard(c.Mag * High),
            phyReinfMin = share * c.Phys * Low, phyReinfMax = share * c.Phys * High, magReinfMin = share * c.Mag * Low,
            magReinfMax = share * c.Mag * High,
            phyDefInc = EachPlus(plain * c.Phys), magDefInc = EachPlus(plain * c.Mag),
            parryRate = Round(m.Required * c.Parry * p.Share / 100), parryRateMax = Round((m.Required + 8) * c.Parry * 1.6f * p.Share / 100),
            durability = 50 + 8 * degree, durabilityMax = 70 + 10 * degree, degree = degree, sealTier = m.Seal, rarity = m.Seal,
            maxMagicOpt = 4 + degree / 2 + m.Seal, speedBonusPct = c.Style == Light && p.Slot == "feet" ? Hurry[m.Seal] : 0,
            icon = $"item/{Land(race)}/{(gender == 0 ? "" : "woman_")}{c.File}_{p.Code.ToLowerInvariant()}_{degree:00}",
            bsr = $"res/item/{Land(race)}/{(gender == 0 ? "man" : "woman")}_item/{c.File}_{degree:00}_{p.Code.ToLowerInvariant()}.bsr",
        };

        // What costs more guards better, by one at least: rounding would make some pieces of the first degrees equal.
        int Guard(float gain)
        {
            // Starting from 0 makes the first make guard at least 1, however small its rounded
            // value is.
            int guard = 0;
            // Replays the makes of this degree up to the wanted one, raising each above the last:
            // rounded values of 3, 3, 4 become 3, 4, 5. TakeWhile stops at the first higher Place,
            // so Makes must list them in rising order.
            foreach (var make in Makes(degree, true).TakeWhile(make => make.Place <= m.Place))
                guard = Math.Max(guard + 1, Round(Unworked * Curve.ArmourBase(make.Required) * make.Gain * p.Share / 100 * gain));
            // The wanted make is the last one replayed, so this is its own value and not a sum.
            return guard;
        }
    }

    /// <summary>
    /// Stands last because Make reads the tables above, which must be filled first. The ranges 3
    /// and 6 are the lengths of Classes and Parts written out: a row added there yields no items
    /// until its range grows. Each make of a degree gives 2 * 3 * 2 * 6 = 72 pieces.
    /// </summary>
    public static readonly Item[] All =
    [
        .. from race in new[] { 0, 1 } from cls in Enumerable.Range(0, 3) from gender in new[] { 0, 1 } from part in Enumerable.Range(0, 6)
            from d in Enumerable.Range(1, Curve.Degrees) from m in Makes(d, true) select Make(race, cls, gender, part, d, m),
    ];
}

/// <summary>Rings, earrings and necklaces: they swallow a share of every blow.</summary>
public static class Jewels
{
    /// <summary>
    /// Kind serves twice: as the thousands of the id, and less 20 as typeId4, so earrings are 1,
    /// necklaces 2 and rings 3.
    /// </summary>
    static readonly (int Kind, string Code, string Sub, string Name, float Share)[] Shapes =
    [
        (21, "EARRING", "earring", "Khuyên Tai", 1), (22, "NECKLACE", "necklace", "Dây Chuyền", 1.4f), (23, "RING", "ring", "Nhẫn", 0.8f)
    ];

    /// <summary>
    /// Absorption grows with the degree, and a little with Place, in steps that start over after
    /// three. A ring of degree 2 at Place 4 with a gain of 1 gets (0.4 + 1.6 + 0.1) * 0.8 = 1.68
    /// before Low and High spread it.
    /// </summary>
    public static readonly Item[] All =
    [
        .. from race in new[] { 0, 1 } from k in Shapes from d in Enumerable.Range(1, Curve.Degrees) from m in Makes(d, true)
            let absorb = (0.4f + 0.8f * d + m.Place % 3 * 0.1f) * k.Share * m.Gain let price = Price(m.Required, m.Seal, 0.4f) select new Item
        {
            // That ring for race 0 is 100000 + 23000 + 200 + 4 = 123204. Kinds 21 to 23 keep clear
            // of armour, whose thousands start at 30. The -1 stands where armour puts gender 0 or
            // 1, as jewels have no separate pieces for men and women.
            id = 100000 * (race + 1) + k.Kind * 1000 + 100 * d + m.Place, code = $"ITEM_{Mark(race)}_{k.Code}_{d:00}{m.End}",
            name = Materials.Name(k.Name, Materials.Precious, d, m.End),
            race = race, typeId3 = 5, typeId4 = k.Kind - 20, slot = k.Sub, subType = k.Sub, reqGender = -1, reqLevel = m.Required, price = price,
            sellPrice = price / Used,
            phyAbsorb = absorb * Low, phyAbsorbMax = absorb * High, magAbsorb = absorb * Low, magAbsorbMax = absorb * High,
            absorbInc = absorb * 0.09f,
            degree = d, sealTier = m.Seal, rarity = m.Seal, maxMagicOpt = 4 + d / 2 + m.Seal, icon = $"item/{Land(race)}/{k.Sub}_{d:00}",
            bsr = $"res/item/etc/drop_{(Races.IsEuropean(race) ? "eu" : "ch")}_acc{(m.Seal > 0 ? "_rare" : "")}.bsr",
        },
    ];
}
