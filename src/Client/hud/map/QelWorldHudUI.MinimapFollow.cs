/*
 * Scrolls the map under the player and places the markers for monsters, pets and party members.
 * UpdateMinimap sets the scroll, the arrow and the place text on each call, then lets the marker
 * steps run only when the poll is due. OnMap gives offsets from the middle of the map; adding the
 * map's own position gives offsets from the middle of the ring, which decide what is seen. Each
 * poll shows the markers in use first and then calls HideRest, so that those left over from the
 * last round go away.
 */
namespace Client;

// The map moves under the player, who stays in the middle until the map ends. The dots follow ten times a second.
public sealed partial class QelWorldHudUI
{
    const double RadarSeconds = 0.1;
    const float WorthScrolling = 0.25f, WorthTurning = 1, SleepersBeyond = 820;

    MapMarkers _mmMobDots = null!, _mmUniqueDots = null!, _mmPetDots = null!, _mmPartyDots = null!, _mmPartyArrows = null!;
    readonly List<Vector3> _mmUnawakenedRadarScratch = new(64);
    (int X, int Y, int City) _lastMmPlace;
    double _mmRadarPollAt;

    /// <summary>From 0.55 to 2.2.</summary>
    float _mmZoomScale = 1;

    float MapRadius => _mmMaskRt.ExtraSize.X / 2;

    void UpdateMinimap()
    {
        if (World.CurrentCity is not { } city || !Controller) return;
        var player = Controller.Node;
        var place = player.Position;
        TellPlace(city, place);

        var (size, uv) = (_mmMapImgRt.ExtraSize, WorldToCityMapUv(city, place, false));
        // The map may scroll until its edge meets the ring; what is cut off moves the arrow
        // instead. With a size of 404 and a radius of 47.25, most is 154.75. At u = 0.9 wanted is
        // -161.6, so the map stops at -154.75 and the arrow stands 6.85 right of the middle. A map
        // smaller than the ring gives 0 and stays centred.
        Vector2 wanted = (new Vector2(0.5f) - uv) * size, most = Vector2.Max(size / 2 - new Vector2(MapRadius), default);
        var scrolled = Vector2.Clamp(wanted, -most, most);
        if (Vector2.Distance(_mmMapImgRt.AnchoredPosition, scrolled) > WorthScrolling) _mmMapImgRt.AnchoredPosition = scrolled;
        if (Vector2.Distance(_mmPlayerDot.AnchoredPosition, scrolled - wanted) > WorthScrolling) _mmPlayerDot.AnchoredPosition = scrolled - wanted;
        float turn = ComputeMapArrowAngleDeg(player);
        if (MathF.Abs(Angles.Difference(_mmPlayerDot.Turn, turn)) > WorthTurning) _mmPlayerDot.Turn = turn;

        if (!IsDue(ref _mmRadarPollAt, RadarSeconds)) return;
        UpdateMinimapEntityMarkers(city, place);
        UpdateMinimapPartyMarkers(city);
    }

    void TellPlace(QelCityDef city, Vector3 place)
    {
        var (x, y) = GameCoordinates(city, place);
        // The city's id is part of the comparison because two cities can give the same
        // coordinates.
        if (_lastMmPlace == (x, y, city.id)) return;
        _lastMmPlace = (x, y, city.id);
        _mmZoneText.Text = QelWorldDatabase.Instance.GetZoneNameAtWorldPos(city, place);
        _mmCoordText.Text = $"X:{x}  Y:{y}";
    }

    /// <summary>
    /// The offset grows with the picture: at a width of 404, u = 0.75 lies 101 right of the middle.
    /// After a change of size the markers must be placed again.
    /// </summary>
    Vector2 OnMap(QelCityDef city, Vector3 place) => (WorldToCityMapUv(city, place, false) - new Vector2(0.5f)) * _mmMapImgRt.ExtraSize;

    internal void UpdateMinimapEntityMarkers(QelCityDef city, Vector3 playerPos)
    {
        float radius = MapRadius + 2;
        foreach (var monster in World.ActiveMobs)
        {
            if (!monster || monster.IsDead || !monster.Node.IsActive) continue;
            var at = OnMap(city, monster.Node.Position);
            if (!IsInRing(at)) continue;
            if (monster.IsUniqueBoss) _mmUniqueDots.Show(at);
            else _mmMobDots.Show(at, DotSize(monster.SpawnGrade));
        }
        // Turns the ring's radius into a world distance, with 90 to spare. Zooming out lengthens
        // it, and the floor of 40 keeps the divisor from becoming tiny. Only a reach beyond
        // SleepersBeyond asks for monsters not yet awakened, and they get the dots that the awake
        // ones have left.
        float reach = radius / MathF.Max(_mmZoomScale * PixelsPerRegion, 40) * RegionSize + 90;
        if (reach > SleepersBeyond && _mmMobDots.Left > 0)
        {
            _mmUnawakenedRadarScratch.Clear();
            World.FillUnawakenedMobRadarPositions(playerPos, reach, _mmUnawakenedRadarScratch, _mmMobDots.Left);
            foreach (var sleeper in _mmUnawakenedRadarScratch) if (OnMap(city, sleeper) is var at && IsInRing(at)) _mmMobDots.Show(at, 8.2f);
        }
        if (World.CompanionCtrl)
        {
            ShowPet(World.CompanionCtrl.AttackPetTransform);
            ShowPet(World.CompanionCtrl.GrabPetTransform);
        }
        _mmMobDots.HideRest();
        _mmUniqueDots.HideRest();
        _mmPetDots.HideRest();

        void ShowPet(Node? pet)
        {
            if (pet && OnMap(city, pet.Position) is var at && IsInRing(at)) _mmPetDots.Show(at);
        }

        // With the map scrolled to -100, a marker at 120 lies 20 from the middle of the ring and
        // is shown.
        bool IsInRing(Vector2 at) => (at + _mmMapImgRt.AnchoredPosition).LengthSquared() <= radius * radius;
    }

    static float DotSize(int grade) => grade switch
    {
        QelMonsterGrade.Champion or QelMonsterGrade.PartyChampion => 9.2f,
        QelMonsterGrade.Giant or QelMonsterGrade.PartyGiant => 10.2f,
        _ => 8.2f,
    };

    /// <summary>Those who are too far away are arrows at the rim.</summary>
    void UpdateMinimapPartyMarkers(QelCityDef city)
    {
        float radius = MapRadius - 8;
        var members = MenuFeatures.ActivePartyMembers;
        for (int i = 0; i < members.Count; i++)
        {
            var member = members[i];
            bool isHere = member.hasWorldPos && member.city == city;
            if (!isHere || member.name == CharData?.characterName) continue;
            Vector2 at = OnMap(city, member.worldPos), seen = at + _mmMapImgRt.AnchoredPosition;
            // An arrow at turn 0 points up, hence the 90 taken off: a member straight above gives
            // 90 - 90 = 0, one to the right 0 - 90 = -90. Here seen is longer than the radius, so
            // it has a direction to normalize.
            if (seen.Length() <= radius) _mmPartyDots.Show(at);
            else _mmPartyArrows.Show(Vector2.Normalize(seen) * (radius - 2), turn: MathF.Atan2(seen.Y, seen.X) * Angles.ToDegrees - 90);
        }
        _mmPartyDots.HideRest();
        _mmPartyArrows.HideRest();
    }
}
