/*
 * Draws the two travel boards, one for a city's gate and one for a ferry dock. Each Open method
 * resets the page, remembers where the journey starts and switches the window's mode. The Render
 * methods turn the links of that place into Route records, and ShowRoutes lays them out five to a
 * page for both boards. A Route carries its own Travel call, so the rows need not know which kind
 * of journey they start.
 */
using static Client.QelWorldWindowsUI;

namespace Client;

// Boards with journeys: through the gate of a city, and from its docks.
sealed partial class NpcWindow
{
    /// <summary>
    /// RoutesPerPage sets both the paging and the number of rows drawn. RelayFee is the price of
    /// cities that the gate does not reach directly.
    /// </summary>
    const int RoutesPerPage = 5, RelayFee = 5000;

    static readonly Color Affordable = new(0.95f, 0.9f, 0.72f), OutOfReach = new(1, 0.48f, 0.44f);

    /// <summary>
    /// Shared by both boards, which is why each opening sets it back to 0.
    /// </summary>
    int _teleportPage;
    QelFerryDockDef? _activeFerryDock;
    /// <summary>
    /// May be null, in which case the board uses CityNow when it is drawn.
    /// </summary>
    QelCityDef? _boardCity;

    public void OpenTeleportBoard(QelCityDef? currentCity)
    {
        (_teleportPage, _boardCity) = (0, currentCity);
        OpenNpcWindow(NpcWinMode.Teleport);
    }

    public void OpenFerryBoard(QelFerryDockDef? srcDock)
    {
        // Without a dock the window is left as it was.
        if (srcDock == null) return;
        (_teleportPage, _activeFerryDock) = (0, srcDock);
        OpenNpcWindow(NpcWinMode.Ferry);
    }

    /// <summary>A line of a board. The journey itself checks level and gold again, and says what is missing.</summary>
    readonly record struct Route(Sprite? Picture, string Name, int Fee, int MinLevel, Func<bool> Travel, bool IsRelay = false);

    void RenderTeleportBoardContent(QelSavedCharacter? ch)
    {
        if ((_boardCity ?? CityNow) is not { } city) return;
        Title.Text = "Cánh Cổng Không Gian";
        var head = Inset("TpHdr", 6, 52);
        head.Add<Image>().Color = new(0.05f, 0.055f, 0.07f, 0.9f);
        AddGoldBorder(head, new(0.62f, 0.54f, 0.3f, 0.85f));
        Words(head, "TpTitle", new(8, -4), new(210, 18), city.name + " — Điểm Dịch Chuyển", new(1, 0.93f, 0.58f), 11, bold: true);
        // If no recall city is set, the city of this board is named.
        Words(head, "TpRecall", new(8, -26), new(210, 20), $"Điểm hồi thành: <b>{(World.GetResurrectCity() ?? city).name}</b>",
            new(0.76f, 0.94f, 1), 9);
        // Only home towns can be saved. With no character the comparison is false and the label
        // offers to save.
        if (QelWorldManager.IsHomeTownCity(city)) MakeTz4ComButton(head, "BtnSetRecall", new(214, -12), new(106, 26),
            ch?.resurrectCityId == city.id ? "Đã lưu hồi thành" : "Lưu điểm hồi thành", () =>
        {
            World.DesignateResurrectCity(city);
            Rebuild();
        }, 9);
        ShowRoutes(RoutesFrom(city), isFerry: false, ch);
    }

    /// <summary>What the gate reaches, then all other cities by way of others.</summary>
    static List<Route> RoutesFrom(QelCityDef city)
    {
        var data = QelWorldDatabase.Instance;
        var routes = new List<Route>();
        // Holding the city itself from the start keeps it off its own board. Add answers false for
        // a city already in the set, so a second link to the same place is passed over and the
        // first one's fee stands.
        var reached = new HashSet<int> { city.id };
        foreach (var link in data.GetTeleportDestinations(city.gateId))
            if (data.GetCityByGate(link.dstGateId) is { } to && reached.Add(to.id))
                routes.Add(new(GetTeleportCityPortrait(to), to.name, link.fee, link.minLevel,
                    () => World.TeleportToCity(to.id, link.fee, link.minLevel, takesGoods: true)));
        // The same set leaves only the cities without a direct link. If A links to B and C also
        // exists, B costs the link's fee and C costs 5,000, with no level asked.
        foreach (var to in data.Cities)
            if (reached.Add(to.id))
                routes.Add(new(GetTeleportCityPortrait(to), to.name + " (Liên tuyến)", RelayFee, 0,
                    () => World.TeleportToCity(to.id, RelayFee, takesGoods: true), IsRelay: true));
        return routes;
    }

    void RenderFerryBoardContent(QelSavedCharacter? ch)
    {
        if (_activeFerryDock is not { } dock) return;
        var data = QelWorldDatabase.Instance;
        Title.Text = dock.kind == "flyship" ? "Bến Khinh Khí Cầu" : "Dịch chuyển";
        var head = Inset("GDR_TB_TITLE_BG", 6, 34);
        head.Add<Image>().Color = new(0.055f, 0.058f, 0.068f, 0.94f);
        AddEdgeFrame(head, InnerFrame, 5);
        Words(head, "GDR_TB_STATIC_TARGET", new(8, -4), new(310, 26), "Chọn khu vực muốn di chuyển",
            new(1, 0.95f, 0.72f), 11, TextAlign.MiddleCentre, bold: true);
        var routes = new List<Route>();
        // Only direct links are listed here, and one whose far dock is unknown is skipped.
        foreach (var link in data.GetFerryLinksFrom(dock.tpId))
            if (data.GetFerryDockByTpId(link.dstTpId) is { } to)
                routes.Add(new(GetFerryScenePortrait(to, data.GetCity(to.primaryCityId)), to.name, link.fee, link.minLevel,
                    () => World.TravelByFerryDock(dock, to, link.fee, link.minLevel)));
        int shown = ShowRoutes(routes, isFerry: true, ch);
        // A full page leaves no room: after five rows the note would start at 414, below the spin
        // control at 394 and nearly on the buttons at 418. After four it runs from 342 to 378.
        if (shown == RoutesPerPage) return;
        // With no routes the note stands where it would after one row, at 126.
        var note = Inset("OriginDockNote", 54 + 72 * Math.Max(1, shown), 36);
        note.Add<Image>().Color = new(0.045f, 0.052f, 0.062f, 0.8f);
        AddGoldBorder(note, new(0.45f, 0.4f, 0.24f, 0.55f));
        Words(note, "T", new(8, -4), new(310, 28), $"Vị trí hiện tại: {dock.name} (X:{dock.qelX}, Y:{dock.qelY})",
            new(0.78f, 0.84f, 0.9f, 0.95f), 9, TextAlign.MiddleCentre);
    }

    /// <summary>
    /// Spans the content's width less 8 on either side. Offsets count upwards from the top edge,
    /// hence the minus signs: top 6 and height 52 give -58 to -6.
    /// </summary>
    UiNode Inset(string name, float top, float height)
    {
        var node = new UiNode(name, Content);
        node.SetAnchors(new(0, 1), Vector2.One);
        node.SetOffsets(new(8, -top - height), new(-8, -top));
        return node;
    }

    int ShowRoutes(List<Route> routes, bool isFerry, QelSavedCharacter? ch)
    {
        // Rounds up: 5 routes make one page, 6 make two, and none still makes one, so that the
        // clamp below has a valid range.
        int pages = Math.Max(1, (routes.Count + RoutesPerPage - 1) / RoutesPerPage);
        _teleportPage = Math.Clamp(_teleportPage, 0, pages - 1);
        // With 7 routes the second page starts at 5 and shows 2.
        int first = _teleportPage * RoutesPerPage, shown = Math.Min(RoutesPerPage, routes.Count - first);
        // The gate's board draws all five frames, even empty ones, while the ferry's stops after
        // the last route and leaves space for the note.
        for (int r = 0; r < (isFerry ? shown : RoutesPerPage); r++)
        {
            var row = Inset("GDR_TB_TASLOT" + (r + 1), isFerry ? 48 + 72 * r : 66 + 64 * r, isFerry ? 66 : 58);
            row.Add<Image>().Color = new(0.06f, 0.065f, 0.08f, 0.88f);
            AddEdgeFrame(row, InnerFrame, 5);
            if (r < shown) ShowRoute(row, routes[first + r], isFerry, ch);
        }
        if (!isFerry || pages > 1) BuildTz4SpinControl(Content, new(138, -394), Native, _teleportPage, pages, page =>
        {
            _teleportPage = page;
            Rebuild();
        });
        string board = isFerry ? "BtnFerry" : "BtnTp";
        if (Person is { } npc)
            MakeTz4ComButton(Content, board + "BackTalk", new(8, -418), new(102, 26), "Đối thoại", () => _owner.OpenNpcDialogue(npc), 10);
        MakeTz4ComButton(Content, board + "Close", new(246, -418), new(88, 26), "Đóng", () => Window.SetActive(false), 10);
        // RenderFerryBoardContent places its note by this number.
        return shown;
    }

    void ShowRoute(UiNode row, Route route, bool isFerry, QelSavedCharacter? ch)
    {
        var picture = UiNode.Hang(row, "GDR_TAS_STATIC_ICON", new(0, 0.5f), new(6, 0), isFerry ? new(56, 54) : new(46));
        picture.Add<Image>().Color = new(0.03f, 0.035f, 0.045f, 0.96f);
        AddGoldBorder(picture, new(0.68f, 0.58f, 0.3f, 0.9f));
        AddQelSprite(UiNode.Fill(picture, "Img", 2, 2, 2, 2), route.Picture, Color.White, raycast: false);
        float x = isFerry ? 66 : 58, width = isFerry ? 166 : 174;
        var align = isFerry ? TextAlign.MiddleCentre : TextAlign.MiddleLeft;
        Words(row, "GDR_TAS_STATIC_PLACE", new(x, isFerry ? -9 : -7), new(width, 20), route.Name,
            route.IsRelay ? new(0.84f, 0.92f, 1) : new(1, 0.94f, 0.64f), 11, align, bold: true);
        // Affects only the colour of the price; the button can still be pressed and the journey
        // then answers. && binds before ||, so without a character everything counts as
        // affordable.
        bool canPay = ch == null || ch.gold >= route.Fee && ch.level >= route.MinLevel;
        string level = route.MinLevel < 1 ? "" : isFerry ? $" (Lv.{route.MinLevel}+)" : $"  •  Cấp {route.MinLevel}+";
        Words(row, "GDR_TAS_STATIC_PRICE", new(x, isFerry ? -35 : -31), new(width, 18),
            isFerry ? $"{route.Fee:N0} Vàng{level}" : $"Phí: {route.Fee:N0} Vàng{level}", canPay ? Affordable : OutOfReach, 10, align);
        MakeTz4ComButton(row, "GDR_TAS_BTN_MOVE", isFerry ? new(236, -19) : new(236, -15), new(isFerry ? 82 : 84, 28), "Di chuyển", () =>
        {
            // A refused journey leaves the board open for another choice.
            if (route.Travel()) Window.SetActive(false);
        }, 10);
    }

    /// <summary>
    /// The gate picture at the end stands in both for an unknown city and for a city whose own
    /// picture is not found.
    /// </summary>
    static Sprite? GetTeleportCityPortrait(QelCityDef? city) => city?.code.ToUpperInvariant() switch
    {
        null => null,
        "JANGAN" => UiSp("interface/teleport/tpt_window_zangan.png"),
        "DONWHANG" => UiSp("interface/teleport/tpt_window_donhwang.png"),
        _ => UiSp(city.mapTex + ".png"),
    } ?? UiSp(MapWindow.WorldMapPictures + "xy_gate.ddj");

    /// <summary>
    /// The checks run in order, so a dock that fits both Jangan and Donwhang gets the Jangan scene.
    /// Docks that fit neither take the portrait of their city, and a null city is allowed there.
    /// </summary>
    static Sprite? GetFerryScenePortrait(QelFerryDockDef to, QelCityDef? city)
    {
        string code = to.code.ToUpperInvariant();
        if (code.Contains("JANGAN") || code.Contains("_CH_") || to.primaryCityId == Towns.Jangan)
            return AuthUiSp("tpt_scene_jangan") ?? UiSp("interface/teleport/tpt_window_zangan.png");
        if (code.Contains("DONWHANG") || code.Contains("_WH_") || to.primaryCityId == Towns.Donwhang)
            return AuthUiSp("tpt_scene_donwhang") ?? UiSp("interface/teleport/tpt_window_donhwang.png");
        return GetTeleportCityPortrait(city);
    }
}
