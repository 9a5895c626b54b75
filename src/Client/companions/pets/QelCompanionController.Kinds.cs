namespace Client;

// Which companion an item calls.
public sealed partial class QelCompanionController
{
    public static bool IsTransportPetItem([NotNullWhen(true)] QelGameItemDef? item) => item != null
        && (item.subType.Is("transport_pet") || item.code.Begins("ITEM_COS_T_") || item.code.Begins("COS_T_"));

    /// <summary>One to ride on; what carries goods is none.</summary>
    public static bool IsMountPetItem([NotNullWhen(true)] QelGameItemDef? item) => item != null && !IsTransportPetItem(item)
        && (item.subType.Is("mount_pet") || item.subType.Is("mount") || item.code.Begins("ITEM_COS_C_") || item.code.Begins("COS_C_"));

    internal static CompanionKind KindOf(QelGameItemDef item) => IsTransportPetItem(item) ? CompanionKind.Transport
        : IsMountPetItem(item) ? CompanionKind.Mount
        : item.subType == "attack_pet" ? CompanionKind.AttackPet : CompanionKind.GrabPet;
}
