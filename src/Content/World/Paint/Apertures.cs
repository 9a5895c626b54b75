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
    const int Each = 384, Size = Each * 4;

    static bool Glazed(Opening o) =>
        o is Opening.TimberWindow or Opening.Niche or Opening.Grille or Opening.Porthole or Opening.PlankWindow or Opening.EarthWindow;

    /// <summary>Hangs an opening on a wall that looks towards -z; (x, y) is the middle of its foot.</summary>
    public static void Open(this Part m, Opening kind, Vector3 foot, float width, float height, Vector3? tint = null, Vector3? right = null)
    {
        var r = right ?? Vector3.UnitX;
        var out1 = Vector3.Cross(Vector3.UnitY, r);
        var corner = foot - r * width / 2;
        m.Add(Stuff.Openings, Shapes.Sheet(1, 1, (u, v) => corner + r * (u * width) + new Vector3(0, v * height, 0) + out1 * 0.35f,
            tint ?? Vector3.One, (u, v) => new Vector2((int)kind % 4 + 0.004f + u * 0.992f, (int)kind / 4 + 0.004f + v * 0.992f) / 4), 30);
        if (!Glazed(kind)) return;
        m.Add(Stuff.Pane, Shapes.Sheet(1, 1, (u, v) =>
            corner + r * ((0.22f + u * 0.56f) * width) + new Vector3(0, (0.14f + v * 0.66f) * height, 0) + out1 * 0.15f, Colour.Of(0x2E343C)), 30);
        m.Lamps.Add(foot + new Vector3(0, height * 0.5f, 0) + out1 * 7);
    }

    public static SKBitmap Sheet()
    {
        using var bitmap = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        foreach (var kind in Enum.GetValues<Opening>())
        {
            canvas.Save();
            canvas.Translate((int)kind % 4 * Each, (int)kind / 4 * Each + Each);
            canvas.Scale(Each / 100f, -Each / 100f);
            canvas.ClipRect(new(0.3f, 0.3f, 99.7f, 99.7f));
            new Brush(canvas).Draw(kind);
            canvas.Restore();
        }
        return Leafage.Bleed(bitmap);
    }
}
