/*
 * Adds a link for each journey that starts from the person's dock or from the gate of the present
 * city, and a last one for the full board. Pressing a journey tries it at once and closes the talk
 * only if it succeeds. Routes whose destination is not found are left out.
 */
namespace Client;

// Journeys that can be begun at once, without the boards.
sealed partial class TalkWindow
{
    static readonly Color TravelText = new(0.74f, 0.96f, 1), BoardText = new(1, 0.93f, 0.62f);

    /// <summary>
    /// Level 20 gives " • Cấp 20+"; 0 or less adds nothing.
    /// </summary>
    internal static string FromLevel(int minLevel) => minLevel > 0 ? $" • Cấp {minLevel}+" : "";

    void AddFerryLinks(QelNpcSpawnDef npc)
    {
        var data = QelWorldDatabase.Instance;
        // Without a dock for this person there are no ferry links, not even the one to the board.
        if (data.GetFerryDockByNpcObjId(npc.objId) is not { } from) return;
        // The kind changes only the wording; any other kind is spoken of as a boat.
        var (verb, board) = from.kind switch
        {
            "flyship" => ("Đi phi thuyền tới", "Mở Bảng Vé Phi Thuyền (Xem tuyến & giá vé)"),
            "harbor" => ("Lên tàu biển tới", "Mở Bảng Vé Bến Cảng Viễn Dương"),
            _ => ("Đi đò / thuyền tới", "Mở Bảng Vé Bến Đò / Bến Thuyền"),
        };
        foreach (var route in data.GetFerryLinksFrom(from.tpId))
        {
            if (data.GetFerryDockByTpId(route.dstTpId) is not { } to) continue;
            AddTalkLink("#7ae8ff", "⛵", $"{verb} {to.name} ({route.fee:N0} Vàng{FromLevel(route.minLevel)})", TravelText, () =>
            {
                if (World.TravelByFerryDock(from, to, route.fee, route.minLevel)) Close();
            });
        }
        AddTalkLink("#ffe070", "◈", board, BoardText, () => _owner.OpenFerryBoard(from));
    }

    void AddGateLinks(QelSavedCharacter? ch)
    {
        // Outside a city there is no gate to start from.
        if (CityNow is not { } city) return;
        // Only home towns can be chosen as the place to return to.
        if (QelWorldManager.IsHomeTownCity(city))
        {
            string kept = ch?.resurrectCityId == city.id ? " <color=#88ffaa>(Đang lưu)</color>" : "";
            AddTalkLink("#7effa2", "✦", "Chỉ định làm điểm hồi thành / hồi sinh" + kept, new(0.78f, 1, 0.84f), () =>
            {
                World.DesignateResurrectCity(city);
                // Redrawn so that the mark for the kept city is up to date.
                Rebuild();
            });
        }
        foreach (var route in QelWorldDatabase.Instance.GetTeleportDestinations(city.gateId))
        {
            if (QelWorldDatabase.Instance.GetCityByGate(route.dstGateId) is not { } to) continue;
            AddTalkLink("#7ae8ff", "▸", $"Di chuyển tới khu vực {to.name} ({route.fee:N0} Vàng{FromLevel(route.minLevel)})", TravelText, () =>
            {
                if (World.TeleportToCity(to.id, route.fee, route.minLevel, takesGoods: true)) Close();
            });
        }
        AddTalkLink("#ffe070", "◈", "Mở Bảng Dịch Chuyển Đầy Đủ (Cánh Cổng Không Gian)", BoardText, () => _owner.OpenTeleportBoard(city));
    }
}
