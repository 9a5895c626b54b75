/*
 * Sets up a small scene without the game world: a sky, a camera, one shadowed sun, and simple
 * shapes whose materials differ in smoothness, metal and skin. Show builds it once; Thing places
 * each plain body and writes its surface numbers, while Beast paints its own scale texture for the
 * monster shader. The steps change the quality settings, or the sun and the night value together,
 * and leave the bodies as they are.
 */
namespace Gallery;

/// <summary>Plain bodies in sun and shade: what every surface number does.</summary>
sealed class LightStage : Exhibit
{
    Light _sun = null!;

    protected override void Show()
    {
        var air = Atmosphere.Current;
        air.Sky = new Material("QEL/SkyDome");
        air.Sky.Set(Prop.Named("_SkyColor"), new Color(0.42f, 0.66f, 0.9f));
        air.Sky.Set(Prop.Named("_HorizonColor"), new Color(0.8f, 0.9f, 0.96f));
        air.Sky.Set(Prop.Named("_FogColor"), air.FogColor);
        var camera = new Node("Eye") { Position = new(0, 9, -26) }.Add<Camera>();
        camera.Node.LookAt(new(0, 2, 0));
        camera.MakeMain();
        _sun = new Node("Sun") { Rotation = Angles.Euler(38, 40, 0) }.Add<Light>();
        _sun.Color = new(1, 0.9f, 0.74f);
        _sun.Intensity = 3;
        _sun.Shadow = ShadowKind.Soft;

        Thing("Floor", Primitives.Cube, new(0, -0.5f, 0), new(80, 1, 80), new(0.72f, 0.7f, 0.62f));
        // Two rows of five: plain balls in front, metal ones six units behind. Smoothness runs 0,
        // 0.25, 0.5, 0.75, 1 from left to right; the float divisor keeps it from being cut to
        // whole numbers.
        for (int i = 0; i < 5; i++)
        {
            Thing("Ball", Primitives.Sphere, new(-8 + i * 4, 2, 0), new(3.4f), new(0.85f, 0.35f, 0.25f), smoothness: i / 4f);
            Thing("Metal", Primitives.Sphere, new(-8 + i * 4, 2, 6), new(3.4f), new(0.95f, 0.78f, 0.4f), i / 4f, 1);
        }
        Thing("Pillar", Primitives.Cylinder, new(-11, 5, 8), new(2, 5, 2), new(0.8f, 0.2f, 0.15f));
        Thing("Man", Primitives.Capsule, new(11, 2, 2), new(2), new(0.9f, 0.7f, 0.55f), 0.2f, 0, 0.45f);
        Beast();
        // Ten houses a row in four rows, by whole-number division. House 23, for example, is
        // column 3 of row 2 and stands at x = -50, z = 180.
        for (int i = 0; i < 40; i++)
            Thing("House", Primitives.Cube, new(i % 10 * 30 - 140, 6, 60 + i / 10 * 60), new(14, 14, 14), new(0.7f, 0.72f, 0.8f));
        foreach (int level in new[] { 0, 2, 3, 5 }) Step($"quality {level}", () => SetQuality(level));
        Step("night", () => (_sun.Intensity, air.Night) = (0.26f, 1));
        Step("noon", () => (_sun.Intensity, air.Night) = (3, 0));
    }

    /// <summary>A body with scales: raised by one picture and painted by another.</summary>
    static void Beast()
    {
        var scales = new Texture("scales", 64, 64);
        for (int i = 0; i < 64 * 64; i++)
        {
            // Cells of 16 by 16 texels, every second row shifted by half a cell, as scales
            // overlap. Across a cell x runs from -1 to 0.875, and y climbs from 0 to 0.9375.
            float x = (i % 64 + i / 64 / 16 % 2 * 8) % 16 / 8f - 1, y = i / 64 % 16 / 16f;
            // Brightness is 70 along a cell's left and lower edge and peaks in the middle of its
            // top row: 70 + 110 * 0.9375 gives 173, well within a byte.
            byte high = (byte)(70 + 110 * y * (1 - x * x));
            scales[i % 64, i / 64] = Color.FromBytes(high, high, high);
        }
        scales.Apply();
        var beast = new Node("Beast") { Position = new(6, 2, -7), LocalScale = new(4) }.Add<MeshRenderer>();
        (beast.Mesh, beast.Material) = (Primitives.Sphere, new Material("QEL/MobRealism") { Color = new(0.35f, 0.6f, 0.3f) });
        beast.Material.Set(Prop.Named("_MobDetailMap"), scales);
        beast.Material.Set(Prop.Named("_HasMobDetail"), 1);
        beast.Material.Set(Prop.Named("_DetailParams"), new Vector4(3, 0.95f, 0.24f, 1));
        beast.Material.Set(Prop.Named("_Smoothness"), 0.38f);
    }

    /// <summary>
    /// Samples and cascades are set along with the level: 0 and 2 give one of each, 3 gives two
    /// cascades, and 5 gives two cascades and four samples.
    /// </summary>
    static void SetQuality(int level)
    {
        var quality = Quality.Current;
        quality.Level = level;
        quality.Samples = level >= 5 ? 4 : 1;
        quality.ShadowCascades = level >= 3 ? 2 : 1;
    }

    static void Thing(string name, Mesh mesh, Vector3 at, Vector3 size, Color color, float smoothness = 0.2f, float metallic = 0, float skin = 0)
    {
        var material = Blocks.Put(name, mesh, at, size, color).Material!;
        material.Set(Prop.Named("_Smoothness"), smoothness);
        material.Set(Prop.Named("_Metallic"), metallic);
        material.Set(Prop.Named("_SkinSubsurface"), skin);
    }
}
