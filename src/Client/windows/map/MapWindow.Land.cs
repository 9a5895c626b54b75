/*
 * Fills the picture of the whole land with signs and answers presses on them. ShowLand calls
 * AddLandMarkers once RefreshMap has emptied the marker parent; each kind of map data then goes to
 * its own method, and Marker or MapName hangs the node at a fraction of the picture, so that it
 * follows the zoom. AddPlace, AddBoss and AddLabel also note what they made in _townSigns,
 * _bossSigns and _names. SetMapZoom later lets SpreadBossSigns read these lists to move the boss
 * signs clear of the rest.
 */
namespace Client;

// Signs on the map of the whole land: towns, places, great monsters.
sealed partial class MapWindow
{
    const float DrawnTown = 9;   // around its sign: a click on the drawing is meant for the town, not for a walk to its wall

    /// <summary>
    /// Least distance between the middles of two boss signs, in units of the map at its present
    /// zoom; towns and names are given half of it as a margin.
    /// </summary>
    const float BossRoom = 16;

    /// <summary>
    /// Both hold nodes under the marker parent, so RefreshMap must clear them whenever it clears
    /// that parent.
    /// </summary>
    readonly List<UiNode> _bossSigns = [], _townSigns = [];

    static Sprite? BossSign => QelUiFactory.GetMobGradeIcon("mob_icon_unique") ?? UiSp("interface/targetwindow/tw_icon_unique.png");

    UiNode Marker(string name, Vector2 uv, Vector2 size, Sprite? sprite, Color otherwise, bool takesHits = true)
    {
        var node = UiNode.Hang(_worldMapMarkersParent, name, uv, default, size, pivot: new(0.5f));
        FrontEnd.Show(node, sprite, otherwise, keepsAspect: true, takesHits);
        return node;
    }

    /// <summary>
    /// The ground names come last: AddGroundNames looks up the node "WMapLbl_" + city id, which
    /// AddLabel has to have made by then.
    /// </summary>
    void AddLandMarkers(QelCityDef here)
    {
        var map = QelWorldDatabase.Instance.AuthenticWorldMap;
        if (FindGuideMobById(_mapGuideSelectedMobId) is { } chosen) ShowHuntingGrounds(chosen);
        foreach (var icon in map.icons) AddPlace(icon, here);
        if (_mapShowNpcNames) foreach (var label in map.labels) AddLabel(label);
        if (_mapShowMonsters) foreach (var mob in map.guideMonsters) if (mob.isBoss) AddBoss(mob, here);
        if (_mapShowNpcNames) AddGroundNames(InspectedCity ?? here);
    }

    void ShowHuntingGrounds(QelWorldMapGuideMobDef mob)
    {
        // Four numbers make one box: left, bottom, right and top as fractions of the picture. An
        // incomplete group at the end is passed over.
        for (int i = 0; i + 3 < mob.boxes.Length; i += 4)
        {
            var area = new UiNode("HabBox_" + i, _worldMapMarkersParent);
            area.SetAnchors(new(mob.boxes[i], mob.boxes[i + 1]), new(mob.boxes[i + 2], mob.boxes[i + 3]));
            area.SetOffsets(Vector2.Zero, Vector2.Zero);
            var image = area.Add<RawImage>();
            image.Texture = QelVfxPlayer.GetShadeTexture();   // a wash of ink: the edges of a hunting ground are no walls
            (image.Color, image.TakesHits) = (mob.isBoss ? new(0.86f, 0.16f, 0.72f, 0.9f) : new(0.94f, 0.24f, 0.12f, 0.8f), false);
        }
        Marker("SelectedMobHuntPin", new(mob.u, mob.v), new(22), mob.isBoss ? BossSign : UiSp(WorldMap + "wmap_sign_huntingpoint.png"), Color.White,
            false);
    }

    void AddPlace(QelWorldMapIconDef icon, QelCityDef here)
    {
        if (UiSp(icon.tex) is not { } sprite) return;
        bool isCity = icon.cityId > 0;
        // A town's icon of 32 by 32 would shrink to 18.56 and is raised to 26; one of 64 becomes
        // 37.12 and stays so.
        var size = new Vector2(icon.w, icon.h) * (isCity ? 0.58f : 0.72f);
        var sign = Marker("WMapIc_" + icon.id, new(icon.u, icon.v),
            isCity ? Vector2.Clamp(size, new(26), new(42)) : Vector2.Clamp(size, new(14), new(28)),
            sprite, Color.White, isCity || icon.name.Length > 0);
        if (!isCity)
        {
            if (icon.name.Length > 0) sign.Add<QelHudSimpleTooltip>().Configure(_hud, () => icon.name, () => "Địa danh trên Con Đường Lam Vũ.");
            return;
        }
        var city = QelWorldDatabase.Instance.GetCity(icon.cityId);
        _townSigns.Add(sign);
        // Reaches 9 units beyond the sign on each side, so a sign 26 wide takes clicks over 44.
        // The image has no colour of its own and is there for the hits.
        UiNode.Fill(sign, "Town", -DrawnTown, -DrawnTown, -DrawnTown, -DrawnTown).Add<Image>().Color = default;
        Press(sign, () =>
        {
            Inspect(icon.cityId);
            if (QelWorldHudUI.HasCityBlueprint(city)) OpenTownPlan();
            else ShowMap(false);
        });
        string prefix = QelLocalization.CurrentLanguageId == QelLocalization.SourceLanguage ? "Thành " : "";
        sign.Add<QelHudSimpleTooltip>().Configure(_hud, () => prefix + (city?.name ?? icon.name), () =>
            (icon.cityId == here.id ? "Vị trí hiện tại của bạn.\n" : "") + "Nhấn để mở Bản đồ Nội thành chi tiết (NPC & Cửa hàng).");
    }

    void AddLabel(QelWorldMapLabelDef label)
    {
        if (label.text.Length == 0) return;
        var text = MapName(_worldMapMarkersParent, "WMapLbl_" + label.id, new(label.u, label.v), new(0, label.kind == "city" ? -18 : 0),
            Math.Clamp(label.fontSize, 8, 12), Color.FromBytes((byte)label.r, (byte)label.g, (byte)label.b, 250));
        text.IsBold = label.kind is "city" or "region";
        text.Text = label.text;
        // A label's id may also be that of a town. One without a town stays mere text: it isn't
        // entered in _names, so a click on it means the region under the pointer.
        if (QelWorldDatabase.Instance.GetCity(label.id) is not { } land) return;
        bool hasLevel = label.kind == "region";
        if (hasLevel) text.Text = WithLevel(label.text, QelWorldDatabase.Instance.LevelOfGround(land, ""));
        // The region is worked out when RegionMeantAt asks, not here, because the nearest monsters
        // depend on where the player stands by then.
        _names.Add((text, () => hasLevel ? NearestOfLevel(land, "") : RegionOf(land, PlaceOf(land.spawnPos))));
    }

    static string WithLevel(string ground, int? level) =>
        level == null ? ground : $"{QelLocalization.TranslateUiText(ground)} ({QelLocalization.LevelMark}{level}+)";

    static TextBlock MapName(UiNode parent, string name, Vector2 uv, Vector2 aside, float size, Color color, TextAlign align = TextAlign.MiddleCentre)
    {
        // The pivot puts the aligned edge of the 180 wide box on the given point: text aligned
        // left starts there, text aligned right ends there.
        float pivot = align switch { TextAlign.MiddleLeft => 0, TextAlign.MiddleRight => 1, _ => 0.5f };
        return Label.Put(UiNode.Hang(parent, name, uv, aside, new(180, 18), pivot: new(pivot, 0.5f)), "", new(size, color, align)
        {
            RunsOver = true, Outline = (new(0.06f, 0.04f, 0.02f, 0.94f), new(1, -1)), Shadow = Black(0.85f, 1.2f, 1.4f),
        });
    }

    void AddBoss(QelWorldMapGuideMobDef mob, QelCityDef here)
    {
        bool isHere = mob.cityId == here.id;
        // Living monsters are searched for in the hero's own land alone; elsewhere the sign stands
        // at the mob's listed place and its state comes from the respawn times kept by id.
        var boss = isHere ? World.ActiveMobs.Find(m => m && m.Def?.id == mob.mobId && m.IsUniqueBoss) : null;
        var sign = Marker("WorldBoss_" + mob.code, boss ? QelWorldHudUI.WorldToContinentMapUv(here, boss.Node.Position) : new(mob.u, mob.v),
            new(18), BossSign, new(0.86f, 0.16f, 0.72f));
        _bossSigns.Add(sign);
        // The grey is settled when the map is drawn, whereas the tooltip's lambda works out the
        // state anew each time it runs.
        if (ReturnOf(boss, mob.mobId) > 0) sign.Need<Image>().Color = new(0.55f, 0.55f, 0.62f, 0.85f);
        string hint = isHere ? "Nhấn để nhân vật tự đi tới săn Boss (qua cầu & đường bộ)!"
            : "Nhấn để xem vùng xuất hiện; Dịch chuyển sang bản đồ này để săn Boss.";
        sign.Add<QelHudSimpleTooltip>().Configure(_hud, () => $"★ Boss Đặc Biệt: {mob.name} (Cấp {mob.level})", () =>
            $"Khu vực: {mob.zone}\nHP: {mob.maxHp:N0}  •  Chu kỳ: {mob.respawnSec / 60}p{mob.respawnSec % 60:00}s\n"
            + $"Trạng thái: {StateOf(boss, mob.mobId)}\n{hint}");
        Press(sign, () =>
        {
            (_mapGuideSelectedMobId, _mapInspectCityId) = (mob.mobId, mob.cityId);
            ShowMap(false);
            // The boss found while drawing may be gone by the time of the press, so it is tested
            // again. Without it a full worldPos is needed, as PlaceOf would otherwise give the
            // zero point as goal.
            if (isHere && (boss || mob.worldPos.Length >= 3))
            {
                if (!World.PlayerCtrl.CanSetOut) return;
                World.PlayerCtrl.SetMoveDestination(boss ? boss.Node.Position : PlaceOf(mob.worldPos));
                Tell($"Đang tự đi tới Boss [{mob.name}] ({mob.zone})!");
            }
            else Tell($"Boss [{mob.name}] ở {mob.zone} — nhấn 'Dịch chuyển' để sang bản đồ này!");
        });
    }

    /// <summary>
    /// From afar lairs are neighbours of one another and of towns: a sign that would cover anything stands beside it, as near as it can.
    /// </summary>
    void SpreadBossSigns()
    {
        // Hidden names take no room, so ShowGroundNames has to run before this.
        var names = _names.FindAll(name => name.Letters.Node.IsActive).ConvertAll(name => LettersOf(name.Letters));
        for (int i = 0; i < _bossSigns.Count; i++)
        {
            var sign = _bossSigns[i];
            sign.AnchoredPosition = default;
            // Tries eight directions on a ring, then the next ring: step 0 is 16 units to the
            // right, step 1 as far up and right, step 8 is 32 to the right. Nothing limits the
            // steps; the loop ends because the rings grow beyond all that is in the way.
            for (int step = 0; !IsFree(Place(sign), i); step++)
            {
                var (up, right) = MathF.SinCos(step * MathF.PI / 4);
                sign.AnchoredPosition = (1 + step / 8) * BossRoom * new Vector2(right, up);
            }
        }

        // Compares with the signs before this one only, so an earlier sign keeps its place and a
        // later one gives way. From a town sign 26 wide the distance must be at least 13 + 9 + 8 =
        // 30.
        bool IsFree(Vector2 at, int signs) => _bossSigns.FindIndex(0, signs, other => Vector2.Distance(Place(other), at) < BossRoom) < 0
            && !_townSigns.Exists(town => Vector2.Distance(Place(town), at) < town.Width / 2 + DrawnTown + BossRoom / 2)
            && !names.Exists(name => new UiRect(name.Min - new Vector2(BossRoom / 2), name.Max + new Vector2(BossRoom / 2)).Contains(at));

        Vector2 Place(UiNode sign) => sign.AnchorMin * _worldMapImgRt.Size + sign.AnchoredPosition;
    }

    static string StateOf(QelMonsterAI? boss, int id) => ReturnOf(boss, id) is > 0 and var wait ? ReturnsIn(wait) : "Đang xuất hiện";

    /// <summary>Seconds until it is there again, also in a land where the hero isn't; 0 for one that lives.</summary>
    static float ReturnOf(QelMonsterAI? boss, int id) => boss ? boss.RemainingRespawnSec : QelWorldManager.GetBossRespawnRemaining(id);

    /// <summary>What the player reads about somebody who was killed.</summary>
    static string ReturnsIn(float seconds)
    {
        // Total minutes, so that hours aren't lost: 3725 seconds read 62:05.
        var wait = TimeSpan.FromSeconds(seconds);
        return $"Hồi sinh sau {(int)wait.TotalMinutes:00}:{wait.Seconds:00}";
    }
}
