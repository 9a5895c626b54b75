/*
 * Holds the light, fog and sky values of a screen in one unchanging record. Of chooses among three
 * fixed moods by the flow's state, and QelGameFlowManager writes the chosen one into the air, the
 * sky material, the camera and the sun.
 */
namespace Client;

/// <summary>Light and air of a screen. Only a night has a moon.</summary>
sealed record SkyMood(Color SkyTint, Color HorizonTint, Color GroundTint, Color FogColor, float FogStart, float FogEnd, Color AmbientSky,
    Color AmbientSide, Color AmbientGround, Color SunColor, float SunIntensity, bool ShowMoon, float Exposure)
{
    /// <summary>Where the sun, or the moon in its place, shines to; the same for all.</summary>
    public static readonly Vector3 SunForward = Vector3.Normalize(new(-2.5f, -0.9f, -1));

    /// <summary>
    /// Fog runs from 950 to 2800 here, against 3900 to 6650 by day, so the night closes in much
    /// nearer.
    /// </summary>
    static readonly SkyMood Night = new(new(0.08f, 0.11f, 0.22f), new(0.16f, 0.2f, 0.34f), new(0.1f, 0.11f, 0.17f), new(0.14f, 0.17f, 0.29f),
        950, 2800, new(0.38f, 0.43f, 0.56f), new(0.28f, 0.31f, 0.42f), new(0.15f, 0.16f, 0.22f), new(0.72f, 0.78f, 0.94f), 0.92f, true, 1.05f);

    static readonly SkyMood ChinaCreation = new(new(0.5f, 0.66f, 0.84f), new(0.8f, 0.84f, 0.84f), new(0.36f, 0.34f, 0.31f),
        new(0.76f, 0.8f, 0.81f), 1200, 2500, new(0.7f, 0.74f, 0.78f), new(0.62f, 0.6f, 0.57f), new(0.44f, 0.41f, 0.37f), new(1, 0.95f, 0.86f),
        1.48f, false, 1.08f);

    static readonly SkyMood Day = new(new(0.54f, 0.7f, 0.86f), new(0.84f, 0.87f, 0.89f), new(0.34f, 0.38f, 0.42f), new(0.78f, 0.83f, 0.87f),
        3900, 6650, new(0.74f, 0.78f, 0.83f), new(0.64f, 0.64f, 0.62f), new(0.5f, 0.48f, 0.45f), new(1, 0.96f, 0.88f), 1.55f, false, 1.1f);

    /// <summary>
    /// The first arm relies on the order of the enum: states before CharSelect are night. What is
    /// not named falls to Day, such as CharSelect, CreateEurope and InWorld, so a new state gets
    /// daylight unless its place in the enum or an arm says otherwise.
    /// </summary>
    public static SkyMood Of(QelFlowState state) => state switch
    {
        < QelFlowState.CharSelect => Night,
        QelFlowState.CreateChina => ChinaCreation,
        _ => Day,
    };
}
