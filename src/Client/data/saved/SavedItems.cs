namespace Client;

/// <summary>A stack in the bag, the storage or the pick-up pet's bag.</summary>
public sealed class QelInvItemEntry
{
    public int itemId;
    public int count = 1;

    /// <summary>Reinforcement: the +N of its name.</summary>
    public int optLevel;

    /// <summary>Quality of all its numbers together, percent.</summary>
    public int whitePct = 50;

    /// <summary>Quality of each number, 0 to 100; seven once rolled. None, or a negative one: not rolled.</summary>
    public List<int> whiteStats = [];
    public List<QelItemMagicOpt> magicOpts = [];
    public int socketSlotCount;
    public List<QelItemSocketOpt> socketStones = [];
}

/// <summary>The same about a worn piece: equipping moves these values here, taking it off moves them back.</summary>
public sealed class QelItemInstanceMeta
{
    /// <summary>One of <see cref="EquipSlot"/>, in any case.</summary>
    public string slotKey = "";
    public int optLevel;
    public int whitePct = 50;
    public List<int> whiteStats = [];
    public List<QelItemMagicOpt> magicOpts = [];
    public int socketSlotCount;
    public List<QelItemSocketOpt> socketStones = [];
}

public sealed class QelItemMagicOpt
{
    public string statKey = "";
    public string nameVi = "";
    public string fmtVi = "";
    public int value;
}

public sealed class QelItemSocketOpt
{
    public int slotIndex;
    public int stoneItemId;
    public string stoneCode = "";
    public int skillLevel = 1;
    public string statKey = "";
    public string nameVi = "";
    public string effectVi = "";
    public int value;
}

/// <summary>Keys of the places where something can be worn, as they stand in files and messages.</summary>
public static class EquipSlot
{
    public const string Weapon = "weapon", Shield = "shield", Head = "head", Shoulder = "shoulder", Chest = "chest", Legs = "legs",
        Hands = "hands", Feet = "feet", Earring = "earring", Necklace = "necklace", Ring1 = "ring1", Ring2 = "ring2",
        AvatarHat = "avatar_hat", AvatarDress = "avatar_dress", AvatarAttach = "avatar_attach", AvatarSpirit = "avatar_spirit",
        AvatarFlag = "avatar_flag", JobSuit = "job_suit";

    public static readonly string[] All =
    [
        Weapon, Shield, Head, Shoulder, Chest, Legs, Hands, Feet, Earring, Necklace, Ring1, Ring2,
        AvatarHat, AvatarDress, AvatarAttach, AvatarSpirit, AvatarFlag, JobSuit,
    ];
}
