namespace Client;

// What others ask of single windows.
public sealed partial class QelMenuFeatureWindowsUI
{
    public bool IsAlchemyWindowOpen => IsOpen("alchemy");
    internal bool HandleInventoryDropOnAlchemySlot(QelInvItemEntry entry) => Alchemy.HandleInventoryDropOnAlchemySlot(entry);

    public string PersonalStallTitle => Stall.PersonalStallTitle;
    public void RefreshStallBoothVisual() => Stall.RefreshStallBoothVisual();
    internal void HandleInventoryDropOnStallSlot(QelInvItemEntry entry, int targetSlot) => Stall.HandleInventoryDropOnStallSlot(entry, targetSlot);
    internal void SeedMarketOffers() => Market.SeedMarketOffers();

    public void OpenJobTab(int tab) => Jobs.OpenJobTab(tab);
    public void OpenRankingTab(int tab, int subTab) => Ranking.OpenRankingTab(tab, subTab);
    public static int GetUnreadLetterCount(QelSavedCharacter? ch) => Letters.Unread(ch);
}
