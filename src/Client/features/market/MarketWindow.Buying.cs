/*
 * Takes the buyer from a chosen stall offer to a finished purchase, or to a message that names the
 * seller. A purchase runs in three steps: checks, a confirmation box, then the trade through the
 * offer's own Buy. A refusal at either check ends in Tell, and success is logged before the
 * windows that show gold and goods are redrawn.
 */
namespace Client;

// Buying from another player's stall, and asking its keeper.
sealed partial class MarketWindow
{
    /// <summary>
    /// The checks go from cheapest to most specific, and the first that fails ends the attempt. The
    /// confirmation holds on to this hero, offer and item, so a later change of selection cannot
    /// alter what is bought.
    /// </summary>
    void ExecutePurchaseSelected(MarketOffer? offer)
    {
        if (CharData is not { } ch) return;
        if (offer == null) Tell("Hãy chọn một vật phẩm trong danh sách để mua!");
        else if (offer.isPlayerStall) Tell("Đây là vật phẩm đang bày bán tại Gian hàng cá nhân của chính bạn!");
        else if (QelWorldDatabase.Instance.GetItem(offer.itemId) is not { } item) return;
        else if (offer.WhyNotBuy(ch, item) is { Length: > 0 } why) Tell(why);
        else QelMessageBox.Instance.ShowConfirm("Mua vật phẩm",   // what was chosen may stand on another page
            $"Mua [{NameOf(offer, item)}] từ [{PlayerText.Name(offer.seller)}] với giá {offer.goldPrice:N0} Vàng?", () => Buy(ch, offer, item));
    }

    static string NameOf(MarketOffer offer, QelGameItemDef item) => ItemTitles.Many(item.WithPlus(offer.optLevel), offer.count);

    void Buy(QelSavedCharacter ch, MarketOffer offer, QelGameItemDef item)
    {
        // A non-empty text is the reason for refusal; null or empty counts as a completed trade.
        if (offer.Buy(World, item) is { Length: > 0 } why) Tell(why);
        else ShowBought(ch, offer, item);
    }

    void ShowBought(QelSavedCharacter ch, MarketOffer offer, QelGameItemDef item)
    {
        // With the selection cleared, the refresh below picks the first offer of the page shown.
        _stallNetSelectedOfferId = Nothing;
        QelAudioManager.Instance.PlayUiOpen();
        string goods = NameOf(offer, item);
        _hud.AppendSystemLog($"[{PlayerText.Name(ch.characterName)}] đã mua [{goods}] từ [{PlayerText.Name(offer.seller)}] "
            + $"qua Tìm gian hàng với giá {offer.goldPrice:N0} Vàng.", "#ffe678");
        _hud.ShowToast($"Đã mua thành công [{goods}] (-{offer.goldPrice:N0} Vàng)!", logToChat: false);
        _owner.RefreshOpenWindows();
        _hud.RefreshQuickBar();
        RefreshStallNetwork();
    }

    void WhisperToSeller(MarketOffer? offer)
    {
        if (offer == null)
        {
            Tell("Hãy chọn một vật phẩm để nhắn riêng cho người bán!");
            return;
        }
        string name = QelWorldDatabase.Instance.GetItem(offer.itemId)?.name ?? "vật phẩm", seller = PlayerText.Name(offer.seller);
        _hud.AppendSystemLog($"[Mật → {seller}]: Chào bạn, món [{name}] giá {offer.goldPrice:N0} Vàng còn hàng không?", "#ff9ef5");
        _hud.ShowToast($"Đã gửi tin nhắn riêng tới [{seller}]!", logToChat: false);
    }
}
