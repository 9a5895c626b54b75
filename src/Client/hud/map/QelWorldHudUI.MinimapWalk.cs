namespace Client;

// A click on the map sends the player there; the two buttons bring map and camera nearer or farther.
public sealed partial class QelWorldHudUI
{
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
        if (!Controller || World.CurrentCity is not { } city || !Controller.CanTakeOrders) return;
        var (x, y) = GameCoordinates(city, MapWalk.Begin(Controller, CityMapUvToWorld(city, uv), cells: 18, reach: 120));
        ShowToast($"Đang tự chạy tới (X:{x}, Y:{y})!", logToChat: true);
    }
}
