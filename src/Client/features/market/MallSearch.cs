namespace Client;

/// <summary>Which goods of the mall are listed.</summary>
sealed class MallSearch
{
    public const int Anybody = -1;

    public string Tab = "hot", Text = "";
    public int Gender = Anybody;   // whose clothes: 0 a man's, 1 a woman's

    /// <summary>What nobody wears.</summary>
    public static bool IsForEverybody(string tab) => tab is "pet" or "alchemy" or "support";

    public bool Finds(QelItemMallEntryDef entry, QelGameItemDef item)
    {
        bool isInTab = Tab == "all" || (Tab != "hot" ? entry.tab.Is(Tab)
            : Text.Length > 0 || Gender != Anybody || MallGoods.IsCuratedHotMallItem(item) || entry.tab.Is("hot"));
        if (!isInTab) return false;
        if (Gender != Anybody && (!item.IsFashion() || MallGoods.GenderOf(item) is { } gender && gender != Gender)) return false;
        return Text.Length == 0 || Says(item.name) || Says(item.desc)
            || Says(QelLocalization.TranslateUiText(MallGoods.GetMallItemBonusSummary(item)));

        bool Says(string text) => text.IsFoundBy(Text);
    }
}
