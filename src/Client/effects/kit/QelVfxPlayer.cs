namespace Client;

/// <summary>Flashes, rings and numbers that need no effect definition. Each ends by itself; nobody keeps it.</summary>
public static partial class QelVfxPlayer
{
    /// <summary>The colour of an HTML text such as "#ffcc00"; the fallback when it is none.</summary>
    public static Color ParseHexColor(string? hex, Color fallback) =>
        !string.IsNullOrEmpty(hex) && Color.TryParse(hex, out var color) ? color : fallback;

    public static Material MakeVfxMaterial(Texture? tex, Color tint, bool additive) =>
        QelEfpRuntime.MakeEfpMaterial(tex ? tex : GetSoftGlowTexture(), tint, additive);

    /// <summary>Where the player sends the hero.</summary>
    public static void SpawnMoveIndicator(Vector3 pos)
    {
        var marker = new Node("Vfx_ClickMove") { Position = pos + new Vector3(0, 0.35f, 0) };
        var shared = QelDatabase.Instance.Catalog.selectionRingMat;
        var light = shared ? new Material(shared) : MakeVfxMaterial(GetRingTexture(), new(0.45f, 0.92f, 1, 0.85f), additive: true);
        LightQuad.Make("Ring", marker, new(9, 9, 1), light).LocalRotation = LightQuad.LyingAt(marker.Position);
        marker.Add<QelTimedExpandFade>().Init(0.55f, 1.25f, 0.2f);
    }

    /// <param name="height">Of the flash over its ring.</param>
    public static void SpawnHitBurst(Vector3 pos, Color col, float scale, float height = 8.5f)
    {
        SpawnBillboardBurst(pos + new Vector3(0, height, 0), col, scale * 1.45f, 0.3f, ResolveVfxTex("vfx/demage"), 0.6f, 1.85f);
        SpawnGroundRing(pos + new Vector3(0, 0.45f, 0), col, scale * 1.15f, 0.34f, ResolveVfxTex("vfx/circle_double"), 110);
    }

    /// <summary>Faces the camera and grows from s0 to s1 times its size.</summary>
    public static void SpawnBillboardBurst(Vector3 pos, Color col, float scale, float dur, Texture? tex, float s0, float s1)
    {
        var spares = HostState<SpareLights>.Value.Bursts;
        var fade = TakeSpare(spares, new(scale), tex ? tex : GetSoftGlowTexture(), col);
        if (!fade)
        {
            var burst = LightQuad.Make("Vfx_Burst", null, new(scale), MakeVfxMaterial(tex, col, additive: true));
            burst.Add<QelBillboardFaceCamera>();
            fade = burst.Add<QelTimedExpandFade>();
            fade.Spares = spares;
        }
        fade.Node.Position = pos;
        fade.Init(dur, s0, s1);
    }

    /// <param name="follow">The ring moves with it and is scaled by it.</param>
    public static void SpawnGroundRing(Vector3 pos, Color col, float scale, float dur, Texture? tex, float spinDegPerSec, Node? follow = null)
    {
        var (spares, texture) = (HostState<SpareLights>.Value.Rings, tex ? tex : GetRingTexture());
        var fade = follow ? null : TakeSpare(spares, new(scale), texture, col) as QelSpinExpandFade;
        if (!fade)
        {
            fade = LightQuad.Make("Vfx_Ring", follow, new(scale), MakeVfxMaterial(texture, col, additive: true)).Add<QelSpinExpandFade>();
            if (!follow) fade.Spares = spares;
        }
        (fade.Node.Position, fade.Node.Rotation) = (pos, LightQuad.LyingAt(pos));
        fade.Init(dur, 0.45f, 1.35f, spinDegPerSec);
    }

    sealed class SpareLights
    {
        public readonly Spares<QelTimedExpandFade> Bursts = new(), Rings = new();
    }

    static QelTimedExpandFade? TakeSpare(Spares<QelTimedExpandFade> spares, Vector3 size, Texture texture, Color color)
    {
        var fade = spares.Take();
        if (!fade) return null;
        var light = fade.Node.Need<MeshRenderer>().Material!;
        (light.MainTexture, light.Color, fade.Node.LocalScale) = (texture, color, size);
        return fade;
    }
}
