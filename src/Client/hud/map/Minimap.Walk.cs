namespace Client;

// A click on the map sends the player there; the two buttons bring map and camera nearer or farther.
sealed partial class Minimap
{
    void AdjustMinimapAndCamZoom(float nearer, float camera)
    {
        _zoom = Math.Clamp(_zoom + nearer, 0.55f, 2.2f);
        _map.Size = MapProjection.ComputeMinimapImageSize(World.CurrentCity, _zoom);
        _dotsAt = 0;
        if (World.WorldCam) World.WorldCam.AdjustZoom(camera);
    }

    void OnMinimapClickUv(Vector2 uv)
    {
        if (World.CurrentCity is not { } city || !Player.CanSetOut) return;
        var (x, y) = MapProjection.GameCoordinates(city, MapWalk.Begin(Player, MapProjection.CityMapUvToWorld(city, uv), cells: 18, reach: 120));
        _hud.ShowToast($"Đang tự chạy tới (X:{x}, Y:{y})!", logToChat: true);
    }
}
