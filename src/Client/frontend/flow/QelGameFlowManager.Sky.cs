/*
 * Sets fog, lights, camera background and sky for each screen, and keeps a rig of clouds, glow and
 * moon around the camera. BuildSkyRig makes the rig once; ApplyAtmosphere then lays a SkyMood over
 * everything and lets a map with light of its own override it. ShowMoon later turns glow and moon
 * to the light of the world's hour. Sizes and distances are shares of the camera's far clip, so
 * SyncSkyRigToFarClip has to run again whenever the clip or a direction changes.
 */
namespace Client;

// Fog, light and sky of each screen. Clouds, moon and glow go with the eye, just inside of what the camera sees.
public sealed partial class QelGameFlowManager
{
    static readonly Prop SkyColor = Prop.Named("_SkyColor"), SkyTint = Prop.Named("_SkyTint"), HorizonColor = Prop.Named("_HorizonColor"),
        GroundColor = Prop.Named("_GroundColor"), SkyFogColor = Prop.Named("_FogColor"), SkySunColor = Prop.Named("_SunColor"),
        SunSize = Prop.Named("_SunSize"), Exposure = Prop.Named("_Exposure");

    const float HighestMoon = 0.5f;   // slope of the view: higher up nobody would see it
    const float SunOfDay = 0.032f, SunOfNight = 0.012f;

    /// <summary>
    /// Unit directions from the eye; the distance is multiplied in by SyncSkyRigToFarClip. ShowMoon
    /// replaces both with one shared direction.
    /// </summary>
    Vector3 _glowWay = Vector3.Normalize(new(2.5f, 1.1f, 1)), _moonWay = Vector3.Normalize(new(1.2f, 0.6f, -1));
    Node? _skyRig;
    MeshRenderer? _cloudRend, _moonRend, _glowRend;

    void BuildSkyRig()
    {
        if (_skyRig) return;
        var catalog = QelDatabase.Instance.Catalog;
        var sky = catalog.skyboxMat;
        // SetEnvAtmosphere and ShowMoon write into this material, so it is a new one made from the
        // catalog's.
        if (sky) Atmosphere.Current.Sky = new Material(sky);
        _skyRig = new Node("QelSkyRig", Node);
        _cloudRend = AddToSky("SkyCloudLayer", Primitives.Sphere, catalog.skyCloudTex, 2850);
        _glowRend = AddToSky("SkyGlow", Primitives.Quad, catalog.skyGlowTex, 2860);
        _moonRend = AddToSky("SkyMoon", Primitives.Quad, catalog.skyMoonTex, 2870);
        if (_cloudRend) _cloudRend.Material!.TextureTransform = new(4, 2.4f, 0, 0);
        SyncSkyRigToFarClip(CameraCtrl.Cam.Far);
    }

    /// <summary>
    /// Without a picture there is no part: the field stays null, and whatever uses it checks for
    /// that, so the rest of the sky still works.
    /// </summary>
    MeshRenderer? AddToSky(string name, Mesh shape, Texture? picture, int order)
    {
        if (!picture) return null;
        var part = new Node(name, _skyRig).Add<MeshRenderer>();
        (part.Mesh, part.Material) = (shape, new Material("QEL/Sprite") { MainTexture = picture, Order = order });
        part.CastsShadow = false;
        return part;
    }

    /// <summary>Also for the world's options, which change how far one sees.</summary>
    public void SyncSkyRigToFarClip(float farClip)
    {
        // Below this the rig keeps its last size and places.
        if (farClip < 500) return;
        // The negative X mirrors the sphere, which turns its faces inwards. For a far clip of 1000
        // the scale is 1920, the glow stands 940 away and the moon 920, a little nearer than the
        // glow.
        if (_cloudRend) _cloudRend.Node.LocalScale = new Vector3(-1, 1, 1) * (1.92f * farClip);   // seen from inside
        Put(_glowRend, _glowWay * (0.94f * farClip), 0.34f * farClip);
        Put(_moonRend, _moonWay * (0.92f * farClip), 0.085f * farClip);
    }

    static void Put(MeshRenderer? part, Vector3 at, float size)
    {
        if (!part) return;
        // The pose is local to the rig, whose centre is the eye, so looking along its own offset
        // keeps the quad square to the line of sight.
        part.Node.SetLocalPose(at, Angles.LookRotation(at), new(size, size, 1));
    }

    void FollowWithSky()
    {
        if (!_skyRig) return;
        // Only the place is taken, not the rotation: the sky stays put when the player looks
        // around, and no part of it can be reached by walking.
        _skyRig.Position = CameraCtrl.Node.Position;
        // The wrap cannot be seen: after 10000 seconds the clouds have shifted by exactly 45 and
        // 18 pictures. It also keeps the number small enough for a float to stay fine.
        float t = (float)(Clock.Now % 10000);   // whole turns of the clouds both ways
        if (_cloudRend) _cloudRend.Material!.TextureTransform = new(4, 2.4f, t * 0.0045f, t * 0.0018f);
    }

    protected override void LateTick() => FollowWithSky();

    /// <summary>
    /// The order matters: the mood writes all values first, the map's own hour then replaces the
    /// light where it has one, and the world's sight and fog come last, over the fog of the mood.
    /// </summary>
    void ApplyAtmosphere(QelFlowState state)
    {
        SetEnvAtmosphere(SkyMood.Of(state));
        // EnsureSceneSystems leaves the camera switched off; this is where it begins to show
        // something.
        CameraCtrl.Cam.IsEnabled = true;
        ShowHourOfMap(isNight: state < QelFlowState.CharSelect, isWorld: state == QelFlowState.InWorld);
        if (state == QelFlowState.InWorld) QelWorldWindowsUI.ApplyInWorldSightAndFog(CameraCtrl.Cam, -1);
    }

    /// <summary>Maps that were painted under a sky and a light of their own are shown so.</summary>
    void ShowHourOfMap(bool isNight, bool isWorld)
    {
        var scenery = Scenery.Of(_activeMapGo);
        // A sun strength of zero means that the map brings no light, and the mood's stays in
        // force.
        bool hasOwn = scenery && scenery.Data.Day.SunStrength > 0;
        // The rig is hidden for maps with their own light, except in the world when their sky is
        // not painted. So a painted map hides it everywhere, and an unpainted one with its own
        // light hides it only outside the world.
        if (_skyRig) _skyRig.SetActive(!hasOwn || isWorld && !scenery!.HasPaintedSky);
        if (hasOwn) HourLights.Show(isNight ? scenery!.Data.Night : scenery!.Data.Day, SunLight);
    }

    /// <summary>The nights of the world have a moon where their light comes from. Clouds and the sun belong to the land's own sky.</summary>
    /// <param name="hour">Of the world.</param>
    /// <param name="veil">How thick the weather is before it, 0 to 1.</param>
    /// <param name="isBelowEarth">There are neither moon nor stars.</param>
    public void ShowMoon(in HourLight hour, float veil, bool isBelowEarth)
    {
        if (Atmosphere.Current.Sky is var sky && sky) sky.Set(SunSize, isBelowEarth ? 0 : SunOfDay);
        var way = hour.SunDirection with { Y = 0 };
        // Keeps the horizontal heading but caps the height at half the horizontal length, about 27
        // degrees. A direction with horizontal length 1 and height 0.9 is lowered to 0.5 before it
        // is normalized.
        _glowWay = _moonWay = Vector3.Normalize(way with { Y = MathF.Min(hour.SunDirection.Y, HighestMoon * way.Length()) });
        // Squared, so the moon comes late in the dusk: half a night under a clear sky gives 0.25,
        // and a night below 0.1 falls under the 0.01 at which both parts are hidden.
        float seen = isBelowEarth ? 0 : hour.Night * hour.Night * (1 - veil);
        Show(_cloudRend, false, default);
        Show(_glowRend, seen > 0.01f, new(0.45f, 0.52f, 0.78f, 0.22f * seen));
        Show(_moonRend, seen > 0.01f, new(0.92f, 0.95f, 1, 0.88f * seen));
        // The directions have changed, and only this call moves the parts to them.
        SyncSkyRigToFarClip(CameraCtrl.Cam.Far);
    }

    void SetEnvAtmosphere(SkyMood mood)
    {
        var air = Atmosphere.Current;
        air.HasFog = true;
        air.FogColor = mood.FogColor;
        air.FogStart = mood.FogStart;
        air.FogEnd = mood.FogEnd;
        air.SkyLight = mood.AmbientSky;
        air.SideLight = mood.AmbientSide;
        air.GroundLight = mood.AmbientGround;
        air.Night = mood.ShowMoon ? 1 : 0;
        var sky = air.Sky;
        if (sky)
        {
            sky.Set(SkyColor, mood.SkyTint);
            sky.Set(SkyTint, mood.SkyTint);
            sky.Set(HorizonColor, mood.HorizonTint);
            sky.Set(GroundColor, mood.GroundTint);
            sky.Set(SkyFogColor, mood.FogColor);
            sky.Set(SkySunColor, mood.SunColor);
            sky.Set(SunSize, mood.ShowMoon ? SunOfNight : SunOfDay);
            sky.Set(Exposure, mood.Exposure);
        }
        // Without a sky material the background takes the fog's colour, so that far scenery fades
        // into it without an edge.
        var cam = CameraCtrl.Cam;
        (cam.Clear, cam.Background) = (sky ? CameraClear.Sky : CameraClear.Color, mood.FogColor);
        SyncSkyRigToFarClip(cam.Far);
        (SunLight.Color, SunLight.Intensity) = (mood.SunColor, mood.SunIntensity);
        SunLight.Node.Rotation = Angles.LookRotation(SkyMood.SunForward);
        Show(_cloudRend, true, mood.ShowMoon ? new(0.55f, 0.62f, 0.8f, 0.14f) : new(0.95f, 0.97f, 1, 0.24f));
        Show(_glowRend, true, mood.ShowMoon ? new(0.45f, 0.52f, 0.78f, 0.22f) : new(1, 0.92f, 0.78f, 0.3f));
        Show(_moonRend, mood.ShowMoon, new(0.92f, 0.95f, 1, 0.88f));
    }

    static void Show(MeshRenderer? part, bool isShown, Color color)
    {
        if (!part) return;
        part.IsShown = isShown;
        part.Material!.Color = color;
    }
}
