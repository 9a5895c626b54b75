/*
 * Passes questions about alchemy on to the classes that hold the rules, so callers can keep asking
 * QelWorldManager. Supplies in the bag go to AlchemySupplies, rates to ReinforceStep, previews to
 * AboutNextPlus, stones to StoneKinds and SocketStone, materials to AlchemyElements and
 * AlchemyItems, and the rest to Alchemist. Little is decided here beyond unpacking tuples into out
 * values and answering for missing arguments. The methods are static, so the character must be
 * handed in.
 */
namespace Client;

// What windows and others ask about things of the workshop, under the names that they know. The answers come from the classes beside this file.
public sealed partial class QelWorldManager
{
    public static int CountInventoryByCode(QelSavedCharacter? ch, string? code) => AlchemySupplies.Count(ch, code);
    public static bool ConsumeInventoryByCode(QelSavedCharacter? ch, string? code, int qty) => AlchemySupplies.Spend(ch, code, qty);

    public static int FindElixirInInventory(QelSavedCharacter? ch, QelWorldDatabase world, string slotKind, int equipDegree,
        out QelGameItemDef? foundDef, out int elixirGrade) => AlchemySupplies.FindElixir(ch, slotKind, equipDegree, out foundDef, out elixirGrade);

    public static bool FindLuckyPowderForDegree(QelSavedCharacter? ch, int equipDegree, out int invIdx, out int powderGrade,
        out QelGameItemDef? lpDef) => AlchemySupplies.FindPowder(ch, equipDegree, out invIdx, out powderGrade, out lpDef);

    public static bool FindRatio100Catalyst(QelSavedCharacter? ch, out int invIdx, out QelGameItemDef? catDef) =>
        AlchemySupplies.FindCatalyst(ch, out invIdx, out catDef);

    public static bool FindD12ProtectionCharm(QelSavedCharacter? ch, int equipDegree, int sealTier, out int invIdx, out QelGameItemDef? charmDef) =>
        AlchemySupplies.FindCharm(ch, equipDegree, sealTier, out invIdx, out charmDef);

    /// <summary>
    /// Without an elixir grade the answer is for grade 2, so a caller showing the odds of another
    /// elixir must pass its grade.
    /// </summary>
    public static void GetAuthenticAlchemyRates(int curOpt, int powderGrade, out int baseRatePct, out int powderBonusPct, int elixirGrade = 2) =>
        (baseRatePct, powderBonusPct) = ReinforceStep.Rates(curOpt, powderGrade, elixirGrade);

    public static string GetAlchemyGlowTierLabel(int optLevel) => AboutNextPlus.GlowOf(optLevel);
    /// <summary>
    /// A missing definition or entry gives an empty line here, so NumbersOf is reached only with
    /// both present.
    /// </summary>
    public static string BuildAlchemyStatPreviewLine(QelGameItemDef? def, QelInvItemEntry? ent) =>
        def == null || ent == null ? "" : AboutNextPlus.NumbersOf(def, ent);

    /// <summary>
    /// NotNullWhen tells the compiler that a true answer means def is not null, so callers may use
    /// it without another check; IsAwakening has to keep that promise.
    /// </summary>
    public static bool IsAwakenOrClassUpStone([NotNullWhen(true)] QelGameItemDef? def) => StoneKinds.IsAwakening(def);
    public static string ResolveMagicStoneStatKey(QelGameItemDef? stone) => StoneKinds.StatKeyOf(stone);
    /// <summary>
    /// Whether the stone has an attribute is read from the mask: an empty one makes the answer
    /// false, and whiteIdx should then not be relied on.
    /// </summary>
    public static bool ResolveAttributeStoneSpec(QelGameItemDef? stone, out int whiteIdx, out string allowedMask)
    {
        (whiteIdx, allowedMask) = StoneKinds.AttributeOf(stone);
        return allowedMask.Length > 0;
    }

    public static int GetRequiredDestroyerRondoCount(QelGameItemDef? def, QelInvItemEntry? entry) => Alchemist.DestroyerRondosFor(def, entry);
    public static int GetRequiredVoidRondoForMaterial(QelGameItemDef? def, int qty) => AlchemyElements.VoidRondosFor(def, qty);
    public static IReadOnlyDictionary<string, QelTz4AlchemyMaterialEntry> GetTz4AlchemyMaterials() => AlchemyElements.Remains;
    public static bool IsDisjointableMaterial([NotNullWhen(true)] QelGameItemDef? def) => AlchemyItems.IsRemains(def);
    public static bool IsManufactureTablet([NotNullWhen(true)] QelGameItemDef? def) => AlchemyItems.IsTablet(def);
    public static bool IsRecipeLearned(QelSavedCharacter? ch, QelCraftRecipeDef? recipe) => Alchemist.Knows(ch, recipe);

    public static bool CanEquipHaveSockets([NotNullWhen(true)] QelGameItemDef? def) => Alchemist.TakesHoles(def);
    public static bool IsSocketStoneItem([NotNullWhen(true)] QelGameItemDef? def) => StoneKinds.IsSocketStone(def);
    /// <summary>
    /// Takes a code that is really there; GetSocketStoneTargetSlotGroup checks for a missing stone
    /// or empty code before calling it and answers with an empty group.
    /// </summary>
    internal static SocketStone GetSocketStoneSpec(string stoneCode) => SocketStone.Of(stoneCode);
    public static int GetMakeSocketSuccessRatePct(int curSocketCount) => Alchemist.HolePct(curSocketCount);

    /// <summary>What it is made for: "weapon" or "armor".</summary>
    public static string GetSocketStoneTargetSlotGroup(QelGameItemDef? stone) =>
        stone is { code.Length: > 0 } ? GetSocketStoneSpec(stone.code).Group : "";
}
