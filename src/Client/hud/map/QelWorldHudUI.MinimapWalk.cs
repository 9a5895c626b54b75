namespace Client;

// A click on the map sends the player there; the two buttons bring map and camera nearer or farther.
public sealed partial class QelWorldHudUI
{
    const float WalkedAtOnce = 1850;   // farther away the ground may not be there yet

    void AdjustMinimapAndCamZoom(float mmDelta, float camDeltaBoom)
    {
        _mmZoomScale = Math.Clamp(_mmZoomScale + mmDelta, 0.55f, 2.2f);
        if (!World) return;
        _mmMapImgRt.Size = ComputeMinimapImageSize(World.CurrentCity);
        _mmRadarPollAt = 0;
        if (World.WorldCam) World.WorldCam.AdjustZoom(camDeltaBoom);
    }

    void OnMinimapClickUv(Vector2 uv)
    {
        if (!Controller || World.CurrentCity is not { } city) return;
        var player = Controller;
        var from = player.Node.Position;
        var goal = CityMapUvToWorld(city, uv) with { Y = from.Y };
        if (World.ActiveNavGrid is { } grid && grid.GetCellFlag(goal.X, goal.Z) == 0
            && grid.TryFindNearestWalkableWorldPos(goal, out var walkable, 18))
            goal = walkable;
        if (FlatWay.Distance(from, goal) <= WalkedAtOnce)
        {
            goal.Y = QelWorldManager.SampleTerrainY(goal, from.Y, terrainOnly: true);
            goal = World.FindSafeFlatGroundNear(goal, 120, allowSafeZone: true, preferNearRefY: false);
        }
        player.SetMoveDestination(goal);
        player.TurnsView = true;
        var (x, y) = GameCoordinates(city, goal);
        ShowToast($"Đang tự chạy tới (X:{x}, Y:{y})!", logToChat: true);
    }
}
