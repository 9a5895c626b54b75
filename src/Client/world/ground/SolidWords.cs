namespace Client;

/// <summary>
/// Words in the names of map objects that decide what can be done with them: in any case and anywhere in the name. Whoever makes the maps holds
/// every name against the same lists.
/// </summary>
static class SolidWords
{
    /// <summary>Climbed step by step.</summary>
    public static readonly string[] Stair = ["stair", "step"];

    /// <summary>Can be walked on.</summary>
    public static readonly string[] Walkway =
        ["bridge", "brdg", "brig", "brg", "brid", "pier", "dock", "ferry", "naru", "wharf", "ship", "boat", "arch", .. Stair];

    /// <summary>With one of these a walkway is none.</summary>
    public static readonly string[] NotAWalkway = ["wall", "bottle", "wagon", "private", "support", "portal", "transport", "trunkcollider"];

    public static readonly string[] Tree =
        ["tree", "pine", "palm", "willow", "bamboo", "stump", "trunk", "cypress", "poplar", "cedar", "cactus"];

    public static readonly string[] NotATree = ["bridgetree", "street"];

    /// <summary>The whole name of what one runs into under the leaves of a tree.</summary>
    public const string TrunkCollider = "QelTrunkCollider";

    /// <summary>Its top is never walked on.</summary>
    public static readonly string[] Obstacle =
    [
        "rock", "boulder", "pebble", "statue", "tomb", "grave", "lantern", "lamp", "streetlight", "stall", "tent", "cart", "wagon", "barrel", "crate",
        "fence", "railing", "parapet", "pillar", "column", "roof", "banner", "brazier", "hull",
    ];

    /// <summary>Neither stepped over nor waded through, however low.</summary>
    public static readonly string[] Massive = ["rock", "boulder", "statue", "fountain", "pool", "crate", "barrel", "brazier", "hull"];

    /// <summary>What ferrymen stand on.</summary>
    public static readonly string[] Dock = ["ferry", "dock", "pier", "naru", "port", "bridge", "brg"];

    /// <summary>Lies flat: it casts no shadow.</summary>
    public static readonly string[] Floor = ["floor", "ground", "plaza", "road", "tile", "deck"];

    /// <summary>Animals that stand about: walked through like plants, but they throw a shadow.</summary>
    public static readonly string[] Animal = ["sheep"];

    /// <summary>Walked through.</summary>
    public static readonly string[] Soft =
    [
        "grass", "weed", "bush", "flower", "leaf", "shrub", "reed", "clover", "fern", "moss", "vine", "ivy", "shadow", "decal", "fog", "cloud",
        "light", "glow", "smoke", "fx_", "butterfly", "bird", "fish", .. Animal,
    ];
}
