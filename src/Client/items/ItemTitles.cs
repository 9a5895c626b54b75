namespace Client;

/// <summary>How an item is named in a line of text.</summary>
static class ItemTitles
{
    static readonly string[] Seals = ["", "Khuê Ấn", "Nguyệt Ấn", "Nhật Ấn"];

    /// <summary>Empty for a common item.</summary>
    public static string SealName(int tier) => Seals[Math.Clamp(tier, 0, 3)];

    /// <summary>"Sword (+3)", or the bare name of an item that was never strengthened.</summary>
    public static string WithPlus(this QelGameItemDef item, int optLevel) => optLevel > 0 ? $"{item.name} (+{optLevel})" : item.name;

    /// <summary>"Sword (+3) [Seal of Sun]"</summary>
    public static string WithPlusAndSeal(this QelGameItemDef item, int optLevel) =>
        item.WithPlus(optLevel) + (item.sealTier > 0 ? $" [{SealName(item.sealTier)}]" : "");

    /// <summary>"Sword (Seal of Sun)": all seals of a piece share its name.</summary>
    public static string WithSeal(this QelGameItemDef item) => item.sealTier > 0 ? $"{item.name} ({SealName(item.sealTier)})" : item.name;

    /// <summary>"Arrow x50", or the bare name of a single one.</summary>
    public static string Many(string name, int count) => count > 1 ? $"{name} x{count}" : name;
}
