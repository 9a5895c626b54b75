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

    /// <summary>Hangs an opening on a wall that looks towards -z; (x, y) is the middle of its foot.</summary>
    public static void Open(this Part m, Opening kind, Vector3 foot, float width, float height, Vector3? tint = null, Vector3? right = null)
    {
        var r = right ?? Vector3.UnitX;
        var out1 = Vector3.Cross(Vector3.UnitY, r);
        var corner = foot - r * width / 2;
        m.Add(Stuff.Openings, Shapes.Sheet(1, 1, (u, v) => corner + r * (u * width) + new Vector3(0, v * height, 0) + out1 * 0.35f,
            tint ?? Vector3.One, (u, v) => Fields.Uv((int)kind, u, v)), 30);
        if (!Glazed(kind)) return;
        m.Add(Stuff.Pane, Shapes.Sheet(1, 1, (u, v) =>
            corner + r * ((0.22f + u * 0.56f) * width) + new Vector3(0, (0.14f + v * 0.66f) * height, 0) + out1 * 0.15f, Colour.Of(0x2E343C)), 30);
        m.Lamps.Add(foot + new Vector3(0, height * 0.5f, 0) + out1 * 7);
    }

    public static SKBitmap Sheet() => Fields.Paint(16, 100, (canvas, kind) => new Brush(canvas).Draw((Opening)kind));
}
