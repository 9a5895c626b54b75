namespace Client;

// Which companion an item calls.
public sealed partial class QelCompanionController
{
    public static bool IsTransportPetItem(QelGameItemDef? item) => item != null
        && (Is(item.subType, "transport_pet") || StartsWith(item.code, "ITEM_COS_T_") || StartsWith(item.code, "COS_T_"));

    /// <summary>One to ride on; what carries goods is none.</summary>
    public static bool IsMountPetItem(QelGameItemDef? item) => item != null && !IsTransportPetItem(item)
        && (Is(item.subType, "mount_pet") || Is(item.subType, "mount") || StartsWith(item.code, "ITEM_COS_C_") || StartsWith(item.code, "COS_C_"));

    static bool Is(string text, string other) => text.Equals(other, StringComparison.OrdinalIgnoreCase);
    static bool StartsWith(string text, string start) => text.StartsWith(start, StringComparison.OrdinalIgnoreCase);
}
