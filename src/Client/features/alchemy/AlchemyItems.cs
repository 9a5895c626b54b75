namespace Client;

/// <summary>What may lie in the workshop's slots, and what a piece of gear needs to grow.</summary>
static class AlchemyItems
{
    const string AccessoryElixir = "ITEM_ETC_ARCHEMY_REINFORCE_RECIPE_ACCESSARY_B",
        SpiritGem = "ITEM_ETC_ZUZAZO_ARCHEMY_UPGRADE_STONE";

    public const int HighDegree = QelWorldManager.HighDegree;

    /// <summary>A degree as short as a slot needs it: one letter, in Vietnamese that of the word used here.</summary>
    public static string DegreeTag(char letter, int degree) =>
        $"{(QelLocalization.CurrentLanguageId == QelLocalization.SourceLanguage ? letter : 'D')}{Math.Max(1, degree)}";

    public static bool IsEquippableForAlchemy([NotNullWhen(true)] QelGameItemDef? item) => item is { slot.Length: > 0 }
        && item.slot is not ("consumable" or "alchemy" or "talisman" or "pet" or "pet_equip" or "booth" or "job_suit" or "etc")
        && (!item.IsFashion() || IsSpirit(item));

    /// <summary>A spirit that is worn grows by gems of its own, and never breaks.</summary>
    public static bool IsSpirit([NotNullWhen(true)] QelGameItemDef? item) => item?.slot == "avatar_spirit";

    public static bool IsAlchemyCatalyst([NotNullWhen(true)] QelGameItemDef? item) => item != null
        && (StoneKinds.IsMagicStone(item) || StoneKinds.IsAttributeStone(item) || StoneKinds.IsAdvancedElixir(item)
        || QelWorldManager.IsAwakenOrClassUpStone(item));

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
            bool takesGem = QelMenuFeatureWindowsUI.CountItemByCode(ch, SpiritGem) > 0
                || gem != null && QelMenuFeatureWindowsUI.CountItemByCode(ch, AccessoryElixir) < 1;
            return takesGem ? gem : world.GetItemByCode(AccessoryElixir);
        }
        QelWorldManager.FindElixirInInventory(ch, world, gear?.slot ?? "weapon", Math.Max(1, gear?.degree ?? 1), out var elixir, out _);
        return elixir;
    }

    /// <summary>"C9" for one made for a degree, else its quality.</summary>
    public static string ElixirGrade(QelGameItemDef? elixir, int degree) => elixir == null || elixir.code.Has("ZUZAZO") ? ""
        : elixir.code.Has("ENHANCER_") || degree >= 8 && elixir.code.Has("LEVEL_REINFORCE_RECIPE_") ? $"C{degree}"
        : elixir.code.Ends("_A") ? "A" : "B";
}

/// <summary>What keeps a piece of gear when its strengthening fails.</summary>
readonly record struct GearGuard(int Degree, int Immortal, int Astral, int Luck, int Solid, QelGameItemDef? Charm, int Charms)
{
    public static GearGuard Of(QelSavedCharacter ch, QelGameItemDef? gear, QelInvItemEntry? entry)
    {
        int degree = gear == null ? 9 : Math.Clamp(gear.degree, 1, 15);
        QelGameItemDef? charm = null;
        if (degree >= AlchemyItems.HighDegree && !AlchemyItems.IsSpirit(gear))
            QelWorldManager.FindD12ProtectionCharm(ch, degree, gear!.sealTier, out _, out charm);
        return new(degree, Sum("immortal"), Sum("astral"), Sum("luck"), Sum("solid"), charm,
            QelMenuFeatureWindowsUI.CountItemByCode(ch, charm?.code ?? ""));

        int Sum(string key) => entry?.magicOpts?.Where(option => option.statKey == key).Sum(option => option.value) ?? 0;
    }

    public bool Protects => (Degree < AlchemyItems.HighDegree ? Immortal : Charms) > 0;

    public override string ToString()
    {
        var parts = new List<string>();
        if (Degree >= AlchemyItems.HighDegree)
            parts.Add(Charms < 1 ? $"<color=#ff7b73>Thiếu Đá Bảo Hộ Cấp {Degree}</color>"
                : $"<color=#78ff98>Đá Bảo Hộ Cấp {Degree} (x{Charms})</color>");
        if (Immortal > 0) parts.Add($"<color=#78ff98>Bất Diệt x{Immortal}</color>");
        if (Astral > 0) parts.Add($"<color=#88e8ff>Tinh Thạch x{Astral}</color>");
        if (Luck > 0) parts.Add($"<color=#ffe678>May Mắn +{Luck}%</color>");
        if (Solid > 0) parts.Add($"<color=#c8d4ff>Kiên Cố x{Solid}</color>");
        return parts.Count == 0 ? "<color=#b8b6ae>Chưa khảm Đá Bảo Hộ</color>" : string.Join(" • ", parts);
    }
}
