namespace Client;

// Goods are worth something elsewhere because they were led or carried there: what costs nothing doesn't take them along.
public sealed partial class QelWorldManager
{
    internal const string NoTransportAlong = "Không thể dịch chuyển khi đang có thú vận chuyển!";
    const string NoFreeJourneyWithGoods = "Hàng buôn không đi cùng bạn như thế: hãy đi bộ, qua cổng dịch chuyển hoặc bằng tàu!";

    /// <summary>Also while the animal rests in its stable: the goods are still on the way.</summary>
    internal bool LeadsCaravan => QelJobTradeSystem.GetTotalCargoUnits(CharData) > 0;

    /// <summary>Who carries trade goods keeps the animals: else the goods would travel on by themselves.</summary>
    /// <param name="entry">Null for everything in the bag.</param>
    internal bool MayGiveAway(QelSavedCharacter character, QelInvItemEntry? entry)
    {
        var given = entry == null ? character.inventory : [entry];
        return QelJobTradeSystem.GetTotalCargoUnits(character) < 1
            || !given.Exists(one => QelCompanionController.IsTransportPetItem(QelWorldDatabase.Instance.GetItem(one.itemId)))
            || Decline("Hãy bán hết hàng buôn trước: thú thồ đang chở chúng!");
    }
}
