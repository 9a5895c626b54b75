using SkiaSharp;

namespace World;

/// <summary>
/// Painted doors, windows and niches for all road cities: sixteen fields on one sheet. Clear glass shows a pane behind that can be lit.
/// </summary>
public enum Opening
{
    EarthWindow, EarthSlots, EarthDoor, Carpet, TimberWindow, TimberDoor, Slit, Shields, Niche, NicheDoor, Grille, Medallion,
    Porthole, PlankDoor, PlankWindow, TempleDoor
}

public static partial class Apertures
{
    static readonly Fields Fields = new(4, 384);

    static bool Glazed(Opening o) =>
        o is Opening.TimberWindow or Opening.Niche or Opening.Grille or Opening.Porthole or Opening.PlankWindow or Opening.EarthWindow;

    /// <summary>
    /// Where glass lies behind a painted frame, in hundredths from its upper left corner: left, top, right, foot, and where a round head begins.
    /// </summary>
    static (float Left, float Top, float Right, float Foot, float Spring) Glass(Opening o) => o switch
    {
        Opening.EarthWindow => (19, 11, 81, 90, 42),
        Opening.Porthole => (23.5f, 23.5f, 76.5f, 76.5f, 0),
        Opening.PlankWindow => (22, 16, 78, 84, 0),
        _ => (22, 20, 78, 86, 0)
    };

    /// <summary>Hangs an opening on a wall that looks towards -z; it may lean back with the wall. (x, y) is the middle of its foot.</summary>
    public static void Open(this Part m, Opening kind, Vector3 foot, float width, float height, Vector3? tint = null, Vector3? right = null,
        float lean = 0)
    {
        var r = right ?? Vector3.UnitX;
        var out1 = Vector3.Cross(Vector3.UnitY, r);
        Vector3 corner = foot - r * width / 2, up = (Vector3.UnitY - out1 * lean) * height;
        m.Add(Stuff.Openings, Shapes.Sheet(1, 1, (u, v) => corner + r * (u * width) + up * v + out1 * 0.35f,
            tint ?? Vector3.One, (u, v) => Fields.Uv((int)kind, u, v)), 30);
        if (!Glazed(kind)) return;
        var g = Glass(kind);
        m.Add(Stuff.Pane, Shapes.Sheet(g.Spring > 0 ? 4 : 1, 1, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * u);
            float x = (g.Left + g.Right - (g.Right - g.Left) * cos) / 2, head = g.Top + (1 - sin) * MathF.Max(0, g.Spring - g.Top);
            return corner + r * (x * width / 100) + up * (1 - float.Lerp(g.Foot, head, v) / 100) + out1 * 0.15f;
        }, Colour.Of(0x2E343C)), 30);
        m.Lamps.Add(foot + new Vector3(0, height * 0.5f, 0) + out1 * 7);
    }

    public static SKBitmap Sheet() => Fields.Paint(16, 100, (canvas, kind) => new Brush(canvas).Draw((Opening)kind));
}
