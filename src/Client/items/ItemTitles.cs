namespace Client;

/// <summary>How an item is named in a line of text.</summary>
static class ItemTitles
{
    /// <summary>"Sword (+3)", or the bare name of an item that was never strengthened.</summary>
    public static string WithPlus(this QelGameItemDef item, int optLevel) => optLevel > 0 ? $"{item.name} (+{optLevel})" : item.name;

    /// <summary>"Arrow x50", or the bare name of a single one.</summary>
    public static string Many(string name, int count) => count > 1 ? $"{name} x{count}" : name;
}
