namespace Client;

/// <summary>What may lie in the workshop's slots, and what a piece of gear needs to grow.</summary>
static class AlchemyItems
{
    const string AccessoryElixir = AlchemySupplies.Archemy + "REINFORCE_RECIPE_ACCESSARY_B", SpiritGem = AlchemySupplies.SpiritGem;

    /// <summary>A degree as short as a slot needs it: one letter, in Vietnamese that of the word used here.</summary>
    public static string DegreeTag(char letter, int degree) =>
        $"{(QelLocalization.CurrentLanguageId == QelLocalization.SourceLanguage ? letter : 'D')}{Math.Max(1, degree)}";

    /// <summary>The degree of what looks like its brothers of other degrees; else empty.</summary>
    public static string DegreeTag(QelGameItemDef? item) => item is { slot: "alchemy", degree: > 0 } ? DegreeTag('B', item.degree) : "";

    public static bool IsEquippableForAlchemy([NotNullWhen(true)] QelGameItemDef? item) => item is { slot.Length: > 0 }
        && item.slot is not ("consumable" or "alchemy" or "talisman" or "pet" or "pet_equip" or "booth" or "job_suit" or "etc")
        && (!item.IsFashion() || IsSpirit(item));

    /// <summary>A spirit that is worn grows by gems of its own, and never breaks.</summary>
    public static bool IsSpirit([NotNullWhen(true)] QelGameItemDef? item) => item?.slot == "avatar_spirit";

    public static bool IsAlchemyCatalyst([NotNullWhen(true)] QelGameItemDef? item) => item != null
        && (StoneKinds.IsMagicStone(item) || StoneKinds.IsAttributeStone(item) || StoneKinds.IsAdvancedElixir(item)
        || QelWorldManager.IsAwakenOrClassUpStone(item));

    /// <summary>Of monsters: elements are in them.</summary>
    public static bool IsRemains([NotNullWhen(true)] QelGameItemDef? item) => IsCalled(item, "MATERIAL_")
        || item is { code.Length: > 0 } && item.subType.Begins("alchemy_material_");

    /// <summary>With elements it becomes a stone.</summary>
    public static bool IsTablet([NotNullWhen(true)] QelGameItemDef? item) =>
        IsCalled(item, "MAGICTABLET_") || IsCalled(item, "ATTRTABLET_") || IsCalled(item, "POTIONTABLET_");

    public static bool IsElement([NotNullWhen(true)] QelGameItemDef? item) => IsCalled(item, "ELEMENT_");

    static bool IsCalled([NotNullWhen(true)] QelGameItemDef? item, string kind) => item != null && item.code.Begins(AlchemySupplies.Archemy + kind);

    public static bool IsElixir(QelGameItemDef item) =>
        item.code.HasAny("REINFORCE_RECIPE_", "ARCHEMY_ENHANCER_", "SABAKUN", "ZUZAZO_ARCHEMY_UPGRADE");
    public static bool IsPowder(QelGameItemDef item) => item.code.Has("REINFORCE_PROB_UP");
    public static bool IsSureCatalyst(QelGameItemDef item) => item.code.Has("REINFORCE_RATIO_100");

    /// <summary>The elixir that fits; the one in the bag before any other.</summary>
    public static QelGameItemDef? GetElixirForEquip(QelGameItemDef? gear, QelSavedCharacter? ch)
    {
        var world = QelWorldDatabase.Instance;
        if (IsSpirit(gear))
        {
            var gem = world.GetItemByCode(SpiritGem);
            bool takesGem = AlchemySupplies.Count(ch, SpiritGem) > 0
                || gem != null && AlchemySupplies.Count(ch, AccessoryElixir) < 1;
            return takesGem ? gem : world.GetItemByCode(AccessoryElixir);
        }
        QelWorldManager.FindElixirInInventory(ch, world, gear?.slot ?? "weapon", Math.Max(1, gear?.degree ?? 1), out var elixir, out _);
        return elixir;
    }

    /// <summary>"C9" for one made for a degree, else its quality.</summary>
    public static string ElixirGrade(QelGameItemDef? elixir, int degree) => elixir == null ? ""
        : elixir.code.Has("ENHANCER_") || degree >= 8 && elixir.code.Has("LEVEL_REINFORCE_RECIPE_") ? $"C{degree}"
        : elixir.code.Ends("_A") ? "A" : "B";
}
