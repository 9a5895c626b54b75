/*
 * Gathers parts on one camera and offers what the pictures share: light, ground, placing, tiling
 * and saving. Parts pile up on the camera until it is cleared, so callers place everything, shoot,
 * and then either Save, which clears, or clear it themselves before the next scene. Disposing the
 * stage disposes the camera.
 */
namespace Humans;

/// <summary>The camera with warm light, a ground, and people who hold things.</summary>
public sealed class Stage(string folder) : IDisposable
{
    public readonly Camera Camera = new();

    /// <summary>
    /// One shared value; pictures change it through with, which leaves this one as it is. Horizon
    /// and fog have the same colour, so the far ground fades into the sky without an edge.
    /// </summary>
    public static readonly Air Warm = new()
    {
        SunDirection = Vector3.Normalize(new(-0.55f, 0.60f, -0.75f)), SunColour = new(1, 0.90f, 0.77f), SunStrength = 1.75f, AmbientStrength = 0.78f,
        SkyLight = new(0.72f, 0.78f, 0.92f), SideLight = new(0.80f, 0.74f, 0.70f), GroundLight = new(0.62f, 0.50f, 0.40f),
        Zenith = new(0.50f, 0.58f, 0.66f), Horizon = new(0.86f, 0.80f, 0.70f), FogColour = new(0.86f, 0.80f, 0.70f), FogStart = 60, FogEnd = 260,
        ShadowRadius = 16,
    };

    public void Place(Thing thing, Matrix4x4 at)
    {
        foreach (var part in thing.Parts) Camera.Add(part.Rigid(), at, part.Look, part.Texture);
    }

    public void Place(Person person, Pose pose, Matrix4x4 at, params Thing?[] held)
    {
        // Hands must close before the matrices are read, or the body would be drawn with the
        // fingers of the old pose. The grip goes into the caller's pose; empty places in held are
        // skipped.
        foreach (var thing in held) if (thing != null) pose.Grip(thing.Side, thing.Radius, person.Shape.Female);
        var body = Rig.Matrices(pose);
        foreach (var part in person.Parts) Camera.Add(part.InPose(body), at, part.Look, part.Texture);
        // Read from left to right: from the thing to its hand, from the hand to the posed body,
        // from there to the scene. Carried sets hand before body is indexed with it.
        foreach (var thing in held)
            if (thing != null) Place(thing, Grips.Carried(thing, pose, person.Shape.Female, out var hand) * body[(int)hand] * at);
    }

    public void Ground(Vector4? colour = null, float high = 0)
    {
        const float r = 1400;
        Sheet(new(-r, high, -r), new(r, high, r), colour ?? new(0.60f, 0.55f, 0.44f, 1));
    }

    /// <summary>A level rectangle.</summary>
    public void Sheet(Vector3 low, Vector3 high, Vector4 colour)
    {
        // Only the far corner takes its height from high, so the sheet is level only when both
        // corners have the same Y, as Ground gives them.
        var m = new Mesh();
        m.Quad(m.Add(low, Vector3.UnitY, colour), m.Add(low with
        {
            Z = high.Z
        }, Vector3.UnitY, colour), m.Add(high, Vector3.UnitY, colour), m.Add(low with
        {
            X = high.X
        }, Vector3.UnitY, colour));
        Camera.Add(m, Matrix4x4.Identity, new Look(0.05f, 0, 0, 0));
    }

    /// <summary>
    /// Turns first and moves after, so a person turns on the spot instead of swinging round the
    /// middle of the scene.
    /// </summary>
    public static Matrix4x4 Turned(float degrees, float x = 0, float z = 0) =>
        Matrix4x4.CreateRotationY(degrees * MathF.PI / 180) * Matrix4x4.CreateTranslation(x, 0, z);

    public void Save(SKBitmap picture, string name)
    {
        picture.Save(PathOf(name + ".png"));
        Camera.Clear();
    }

    public string PathOf(string file) => Path.Combine(folder, file);

    /// <summary>Pictures of one size on one sheet.</summary>
    public static SKBitmap Tiles(IReadOnlyList<SKBitmap> pictures, int across)
    {
        int wide = pictures[0].Width, tall = pictures[0].Height;
        // Rounds the rows up: five pictures, two across, make three rows with the last place left
        // empty. The first picture sets the cell size, so the list must not be empty.
        var sheet = new SKBitmap(wide * across, tall * ((pictures.Count + across - 1) / across));
        using var canvas = new SKCanvas(sheet);
        for (int i = 0; i < pictures.Count; i++) canvas.DrawBitmap(pictures[i], i % across * wide, i / across * tall, SKSamplingOptions.Default);
        return sheet;
    }

    public void Dispose() => Camera.Dispose();
}
