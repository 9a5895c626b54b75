using System.Text;

namespace Client;

/// <summary>The tooltip of an offer.</summary>
static class AboutOffer
{
    public static string BuildStallNetTooltipBody(MarketOffer offer, QelGameItemDef item, QelSavedCharacter? reader)
    {
        var text = new StringBuilder();
        if (offer.PieceOf(item) is { } piece)
            text.Append(QelWorldWindowsUI.BuildItemTooltipBody(reader, item, false, ItemPiece.Of(piece))).Append("\n\n");
        else TellKind(text, offer, item);
        text.Append($"<color=#efdaa4>Người bán:</color> <b>{PlayerText.Name(offer.seller)}</b> ({offer.city})\n");
        text.Append(offer.count > 1
            ? $"<color=#efdaa4>Giá lô ({offer.count} cái):</color> <color=#ffd866><b>{offer.goldPrice:N0} Vàng</b></color> "
                + $"({offer.goldPrice / offer.count:N0}/cái)\n"
            : $"<color=#efdaa4>Giá bán:</color> <color=#ffd866><b>{offer.goldPrice:N0} Vàng</b></color>\n");
        return text.Append("<color=#88ff99>Nhấp chọn dòng rồi bấm [Mua] hoặc [Nhắn riêng]</color>").ToString();
    }

    static void TellKind(StringBuilder text, MarketOffer offer, QelGameItemDef item)
    {
        string gender = item.reqGender switch { 0 => " • Nam", 1 => " • Nữ", _ => "" };
        text.Append($"<color=#d0d8e4>Bậc {Math.Max(1, offer.degree > 0 ? offer.degree : item.degree)} • Yêu cầu Cấp {Math.Max(1, item.reqLevel)} "
            + $"• {Races.NameOf(item.race)}{gender}</color>\n");
        if (item.desc.Length > 0) text.Append($"<color=#b8c4d4>{item.desc}</color>\n");
    }
}
