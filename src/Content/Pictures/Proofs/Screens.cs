/*
 * Each entry of All pairs a name with an action that draws one proof picture and saves it to the
 * path it is given. A screen such as Login makes a Stage, paints a scene over it with World, then
 * lays pictures and text on top, so whatever is drawn later covers what came before. Stage.At
 * moves and scales the origin, so numbers inside its block are local to that block.
 */
namespace Artwork;

/// <summary>Whole screens at 1280 x 720, every piece at the size and place that the game gives it.</summary>
static partial class Screens
{
    const int W = 1280, H = 720;
    const uint Cream = 0xffefc8, Gold = 0xffdf80, Pale = 0xe8ecf0, Dim = 0xa4acb6;
    const string Common = "interface/ifcommon/", Out = "interface/outer/", Pmi = "QEL/PmiOrig/", Pad = "MobileHud/";

    public static readonly (string Name, Action<string> Draw)[] All =
    [
        ("login", Login), ("create", f => Create(f, false)), ("create-west", f => Create(f, true)), ("travel", f => Travel(f, Scenes.At("desert"))),
        ("hud", Hud), ("inventory", Inventory),
        ("option", Option), ("skills", Skills), ("boxes", Boxes),
    ];

    /// <summary>The world behind a screen, as the game would show it.</summary>
    static void World(Stage s, Scene scene, Eye eye, float dim = 0)
    {
        using var picture = Scenes.Draw(scene with { Eye = eye }, W, H, 1.4f, 1);
        s.Put(picture, 0, 0, s.Width, s.Height);
        if (dim > 0) s.Box(0, 0, s.Width, s.Height, 0x080a12, dim);
    }

    static void Button(Stage s, string picture, string text, float x, float y, float w, float h, float size, uint colour = Cream)
    {
        s.Draw(picture, x, y, w, h);
        s.Text(text, x, y, w, h, size, colour, 0.5f, true);
    }

    /// <summary>The window box: ground, heading, close button, frame; the body is clipped and scrolls.</summary>
    static void Window(Stage s, string title, float w, float h, Action body)
    {
        using (var shadow = new SKPaint { Color = new SKColor(0, 0, 0, 150), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 8) })
            s.Canvas.DrawRect(1, 5, w - 2, h, shadow);
        s.Ground("d", 0, 0, w, h);
        s.Canvas.Save();
        // The clip serves the body alone: Restore has to come before the frame and heading, which
        // lie partly outside this rectangle and would be cut.
        s.Canvas.ClipRect(new SKRect(12, 33, w - 12, h - 12));
        s.At(12, 33, 1, body);
        s.Canvas.Restore();
        s.Box(w - 10, 35, 6, h - 49, 0x14141a, 0.72f);
        s.Box(w - 10, 35, 6, (h - 49) * 0.62f, 0xe0bd57, 0.9f, 2);
        s.Edge("interface/equipment/equip_window_", 0, 0, w, h, 11);
        s.Draw("interface/quest/qst_detailwindo", 10, 3, w - 20, 26);
        s.Text(title, 18, 5, w - 52, 22, 13, 0xffeda3, 0.5f, true);
        s.Draw(Common + "com_windowclose", w - 38, 3, 26, 26);
    }

    /// <summary>
    /// 0.61 is half of 1.22, so a box 400 wide shows as 488 and starts 244 left of the middle.
    /// </summary>
    static void Centred(Stage s, float w, float h, Action draw) => s.At(s.Width / 2 - w * 0.61f, s.Height / 2 - h * 0.61f, 1.22f, draw);
}
