/*
 * Derives two tables from the monster list: the remains as items, and what each yields when broken
 * down into elements. Kinds pairs every monster that is no boss with its part once, and All and
 * Yields both walk those pairs, so they agree row by row and share codes through CodeOf. Static
 * fields are set from top to bottom: Parts must stay above Kinds, and Kinds and Most above the
 * tables that read them, or they would still be null.
 */
namespace GameData;

/// <summary>
/// What each kind of monster leaves of itself: a fox its tail, a scorpion its sting. It follows from the monster's code, else from its skin. Each
/// part leans to an element.
/// </summary>
public static class Leavings
{
    /// <summary>
    /// The order is that of the sentences in Most, which are picked by the element's number.
    /// </summary>
    enum Element { Earth, Water, Fire, Wind }

    /// <summary>
    /// Of holds pieces of monster codes, matched with case; an underscore in front, as in "_BAT",
    /// keeps the word from matching inside a longer one.
    /// </summary>
    sealed record Part(string Word, string Icon, Element Element, params string[] Of);

    /// <summary>The first row with a word of the code counts.</summary>
    static readonly Part[] Parts =
    [
        new("Cánh", "wing", Element.Wind, "_BAT", "HARPY", "VULTURE", "EAGLE"),
        new("Khăn", "scarf", Element.Wind, "BANDIT", "DANCER"),
        new("Tơ", "silk", Element.Wind, "SPIDER"),
        new("Phấn", "pollen", Element.Water, "BLOOM", "IVY"),
        new("Mắt", "eye", Element.Water, "_EYE", "CYCLOPS"),
        new("Vảy", "scale", Element.Water, "WATER"),
        new("Nọc", "sting", Element.Fire, "SCORPION", "HIVEBUG"),
        new("Vỏ", "shell", Element.Earth, "SANDBUG", "SCARAB"),
        new("Ngà", "tusk", Element.Earth, "BOAR", "ELEPHANT"),
        new("Bờm", "mane", Element.Fire, "HORSE", "CENTAUR", "LION"),
        new("Sừng", "horn", Element.Fire, "GOAT", "SATYR", "MINOTAUR", "YAK", "_IMP_"),
        new("Xương", "bone", Element.Earth, "BONE", "CORPSE", "MUMMY"),
        new("Mảnh", "shard", Element.Earth, "STONE", "CLAY", "GOLEM"),
        new("Tro", "ash", Element.Fire, "GHOST", "MAGE", "DJINN", "DEMON", "SPIRIT"),
        new("Vòng", "bracelet", Element.Wind, "TRIBE", "GUARD"),
        new("Lông", "fur", Element.Water, "APE"),
        new("Đuôi", "tail", Element.Wind, "FOX", "RABBIT", "WOLF", "HYENA", "TIGER"),
    ];

    /// <summary>
    /// Rows are tried from the top, so a code with both BONE and GUARD leaves a bone. When no word
    /// fits, the skin picks an icon and the row with that icon is taken; First throws if "fur",
    /// "shell" or "ash" is gone from Parts.
    /// </summary>
    static Part PartOf(Mob mob) => Array.Find(Parts, part => part.Of.Any(mob.code.Contains))
        ?? Parts.First(part => part.Icon == mob.Skin switch { Skin.Fur => "fur", Skin.Hard => "shell", _ => "ash" });

    /// <summary>
    /// Indexed by Element, so both must be reordered together.
    /// </summary>
    static readonly string[] Most =
    [
        "Di vật của quái vật, giàu Đất nhất.", "Di vật của quái vật, giàu Nước nhất.",
        "Di vật của quái vật, giàu Lửa nhất.", "Di vật của quái vật, giàu Gió nhất.",
    ];

    /// <summary>Bosses leave what their whole degree does.</summary>
    static readonly (Mob Mob, Part Part)[] Kinds = [.. Monsters.All.Where(mob => !mob.Boss).Select(mob => (mob, PartOf(mob)))];

    /// <summary>
    /// Cuts the first four characters without looking at them, so codes must begin with MOB_:
    /// MOB_FOX would give ITEM_ETC_ARCHEMY_MATERIAL_FOX1.
    /// </summary>
    static string CodeOf(Mob mob) => $"ITEM_ETC_ARCHEMY_MATERIAL_{mob.code["MOB_".Length..]}1";

    /// <summary>The monster's id fixes that of its remains.</summary>
    public static readonly Item[] All = [.. Kinds.Select(kind =>
    {
        var (mob, part) = kind;
        int degree = Curve.Degree(mob.level);
        // Monster 1320 leaves item 10120. A new monster id must not bring this sum onto an item id
        // already in use.
        return Item.Thing(8800 + mob.id, CodeOf(mob), $"{part.Word} {mob.name}", "alchemy", "etc", 400 * degree, "item/etc/remains_" + part.Icon,
            Item.Heap) with
        {
            degree = degree, desc = Most[(int)part.Element]
        };
    })];

    public static readonly ByProduct[] Yields = [.. Kinds.Select(kind =>
    {
        // The part's own element counts 4 and the other three 1 each: a tail, leaning to wind,
        // gives earth 1, water 1, fire 1, wind 4.
        int Of(Element element) => kind.Part.Element == element ? 4 : 1;
        return new ByProduct
        {
            code = CodeOf(kind.Mob), degree = Curve.Degree(kind.Mob.level), earth = Of(Element.Earth), water = Of(Element.Water),
            fire = Of(Element.Fire), wind = Of(Element.Wind), voidRondo = 1, ratePct = 100,
        };
    })];
}
