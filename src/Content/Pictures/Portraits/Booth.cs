using Studio;

namespace Artwork;

/// <summary>One thing to photograph.</summary>
sealed record Shape(Mesh Mesh, Look Look, SKBitmap? Texture = null);

/// <summary>Where things are photographed by themselves.</summary>
static class Booth
{
    static readonly Air Light = new()
    {
        SunDirection = Vector3.Normalize(new(-0.55f, 0.6f, -0.75f)), SunColour = new(1, 0.9f, 0.78f), SunStrength = 2, AmbientStrength = 0.85f,
        SkyLight = new(0.7f, 0.78f, 0.95f),
        SideLight = new(0.78f, 0.74f, 0.72f), GroundLight = new(0.6f, 0.5f, 0.42f),
        Zenith = new(0.3f, 0.34f, 0.4f), Horizon = new(0.3f, 0.34f, 0.4f), Disc = 0, Bloom = 0, FogStart = 9000, FogEnd = 9900, ShadowRadius = 14,
    };

    /// <summary>Alone on clear ground. The eye and the point it looks at are in the model's own units.</summary>
    /// <param name="fine">1 for what is shrunk later on.</param>
    /// <param name="grain">As wide as a picture of cloth or skin has to be: finer ones take the card long and show nothing.</param>
    public static SKBitmap Photograph(IReadOnlyList<Shape> shapes, int width, int height, Vector3 eye, Vector3 to, float view, int fine = 2,
        int grain = 512)
    {
        shapes = [.. shapes.Select(shape => shape with { Texture = Coarse(shape.Texture, grain) })];
        return Darkroom.Take(camera =>
        {
            foreach (var s in shapes) camera.Add(s.Mesh, Matrix4x4.Identity, s.Look, s.Texture);
            return camera.Shoot(width, height, eye, to, view, Light, near: Vector3.Distance(eye, to) / 4, fine: fine, isCut: true);
        });
    }

    static SKBitmap? Coarse(SKBitmap? texture, int wide) => texture == null || texture.Width <= wide ? texture
        : texture.Resize(new SKImageInfo(wide, texture.Height * wide / texture.Width),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest));
}
