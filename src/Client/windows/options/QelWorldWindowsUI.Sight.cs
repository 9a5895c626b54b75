namespace Client;

// How far one sees in the world.
public sealed partial class QelWorldWindowsUI
{
    const string SightKey = "qel_opt_sight";
    const int SmallPlants = 8, SmallThings = 9;   // layers of what streaming found to be small

    static readonly (float Far, float FogStart, float FogEnd)[] Sights =
        [(3200, 1600, 2950), (4500, 2350, 4150), (6000, 3250, 5550), (7800, 4400, 7200)];

    /// <param name="cam">The player's camera.</param>
    /// <param name="sightRangeOverride">0..3, or below 0 for what the player chose.</param>
    public static void ApplyInWorldSightAndFog(Camera? cam, int sightRangeOverride)
    {
        int sight = Math.Clamp(sightRangeOverride >= 0 ? sightRangeOverride : Preferences.Get(SightKey, 2), 0, 3);
        var (far, fogStart, fogEnd) = Sights[sight];
        if (cam)
        {
            cam.Far = far;
            Array.Clear(cam.LayerDistances);
            cam.LayerDistances[SmallPlants] = Math.Clamp(OptBgSightMultiplier * 480, 320, 620);
            cam.LayerDistances[SmallThings] = Math.Clamp(OptBgSightMultiplier * 1050, 750, 1350);
            var flow = QelGameFlowManager.Instance;
            if (flow) flow.SyncSkyRigToFarClip(far);
        }
        var air = Atmosphere.Current;
        air.HasFog = true;
        air.FogStart = fogStart;
        air.FogEnd = fogEnd;
        var world = QelWorldManager.Instance;
        if (world) world.RefreshRegionStreamingForSightChange();
    }
}
