/*
 * Scrolls the map against the player's place, turns the arrow and shows dots for monsters, pets
 * and party members. UpdateMinimap does the scrolling on every call and goes on to the dots only
 * when they are due. Dots are placed from the middle of the map picture, so adding the map's own
 * position gives their place in the ring. Every set of marks is filled with Show and must then be
 * closed with HideRest, which hides leftovers and starts the next round.
 */
namespace Client;

// The map moves under the player, who stays in the middle until the map ends. The dots follow ten times a second.
sealed partial class Minimap
{
    const double RadarSeconds = 0.1;
    const float WorthScrolling = 0.05f, WorthTurning = 0.15f, SleepersBeyond = 820;

    MapMarkers _monsters = null!, _bosses = null!, _pets = null!, _friends = null!, _friendsBeyond = null!;
    readonly List<Vector3> _sleepers = new(64);
    (int X, int Y, int City) _told;
    double _dotsAt;

    /// <summary>From 0.55 to 2.2.</summary>
    float _zoom = 1;

    float MapRadius => _ring.ExtraSize.X / 2;

    public void UpdateMinimap()
    {
        if (World.CurrentCity is not { } city) return;
        var player = Player.Node;
        var place = player.Position;
        TellPlace(city, place);

        var (size, uv) = (_map.ExtraSize, MapProjection.WorldToCityMapUv(city, place, false));
        // The map may move only until its edge meets the ring. With a size of 400, a radius of 70
        // and the player at 0.9, wanted is -160 but most is 130, so the map stops at -130 and the
        // arrow moves 30 to the right. A map smaller than the ring stays still.
        Vector2 wanted = (new Vector2(0.5f) - uv) * size, most = Vector2.Max(size / 2 - new Vector2(MapRadius), default);
        var scrolled = Vector2.Clamp(wanted, -most, most);
        if (Vector2.Distance(_map.AnchoredPosition, scrolled) > WorthScrolling) _map.AnchoredPosition = scrolled;
        if (Vector2.Distance(_arrow.AnchoredPosition, scrolled - wanted) > WorthScrolling) _arrow.AnchoredPosition = scrolled - wanted;
        float turn = MapProjection.ComputeMapArrowAngleDeg(player);
        if (MathF.Abs(Angles.Difference(_arrow.Turn, turn)) > WorthTurning) _arrow.Turn = turn;

        if (!IsDue(ref _dotsAt, RadarSeconds)) return;
        UpdateMinimapEntityMarkers(city, place);
        UpdateMinimapPartyMarkers(city);
    }

    void TellPlace(QelCityDef city, Vector3 place)
    {
        var (x, y) = MapProjection.GameCoordinates(city, place);
        // The city's id is compared too, so equal numbers in another city still renew the name.
        // Otherwise the lookup and texts wait until the coordinates change.
        if (_told == (x, y, city.id)) return;
        _told = (x, y, city.id);
        _zone.Text = QelWorldDatabase.Instance.GetZoneNameAtWorldPos(city, place);
        _coordinates.Text = $"X:{x}  Y:{y}";
    }

    /// <summary>
    /// The share is clamped to the picture, so a place outside the map lands on its border.
    /// </summary>
    Vector2 OnMap(QelCityDef city, Vector3 place) => (MapProjection.WorldToCityMapUv(city, place, false) - new Vector2(0.5f)) * _map.ExtraSize;

    public void UpdateMinimapEntityMarkers(QelCityDef city, Vector3 playerPos)
    {
        float radius = MapRadius + 2;
        foreach (var monster in World.ActiveMobs)
        {
            if (!monster || monster.IsDead || !monster.Node.IsActive) continue;
            var at = OnMap(city, monster.Node.Position);
            if (!IsInRing(at)) continue;
            if (monster.IsUniqueBoss) _bosses.Show(at);
            else _monsters.Show(at, DotSize(monster.SpawnGrade));
        }
        // Turns the ring's radius into world units, plus 90 to spare. At zoom 1 a radius of 72
        // gives 72 / 136 = 0.53 of a region.
        float reach = radius / MathF.Max(_zoom * MapProjection.PixelsPerRegion, 40) * MapProjection.RegionSize + 90;
        if (reach > SleepersBeyond && _monsters.Left > 0)
        {
            _sleepers.Clear();
            // Sleepers get only the marks that the monsters above have left over.
            World.FillUnawakenedMobRadarPositions(playerPos, reach, _sleepers, _monsters.Left);
            foreach (var sleeper in _sleepers) if (OnMap(city, sleeper) is var at && IsInRing(at)) _monsters.Show(at, 8.2f);
        }
        ShowPet(World.CompanionCtrl.AttackPetTransform);
        ShowPet(World.CompanionCtrl.GrabPetTransform);
        // Only now, since awake and sleeping monsters share these marks; an earlier call would let
        // the sleepers take over marks already shown.
        _monsters.HideRest();
        _bosses.HideRest();
        _pets.HideRest();

        void ShowPet(Node? pet)
        {
            if (pet && OnMap(city, pet.Position) is var at && IsInRing(at)) _pets.Show(at);
        }

        bool IsInRing(Vector2 at) => (at + _map.AnchoredPosition).LengthSquared() <= radius * radius;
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
        // Friends turn into arrows 8 before the rim.
        float radius = MapRadius - 8;
        var members = _hud.MenuFeatures.ActivePartyMembers;
        for (int i = 0; i < members.Count; i++)
        {
            var member = members[i];
            bool isHere = member.hasWorldPos && member.city == city;
            // The player is left out, as the arrow already shows them.
            if (!isHere || member.name == _hud.CharData?.characterName) continue;
            Vector2 at = OnMap(city, member.worldPos), seen = at + _map.AnchoredPosition;
            // The arrow is placed from the ring's middle, not the map's. Less 90 degrees, a friend
            // due north gives a turn of 0 and one due east -90.
            if (seen.Length() <= radius) _friends.Show(at);
            else _friendsBeyond.Show(Vector2.Normalize(seen) * (radius - 2), turn: MathF.Atan2(seen.Y, seen.X) * Angles.ToDegrees - 90);
        }
        _friends.HideRest();
        _friendsBeyond.HideRest();
    }
}
