/*
 * Builds an icon's pixels in layers around the drawing that the Icon carries. Draw picks a way by
 * Back: Tile sets the drawing on a tinted ground, Painting clips it to a square or disc, and Bare
 * leaves it on transparency; the result is then shrunk to the size asked for. Layers that don't
 * depend on the drawing come from Part, which keeps them in the shared Parts. Drawings use a space
 * 100 units high, but finished layers are laid in pixels, so the matrix is reset before them.
 */
using System.Collections.Concurrent;
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Turns a drawing into a finished icon: ground, shadow, light along the rim, lip.</summary>
static class Finish
{
    const int Finer = 2;   // 3 and 4 look the same at 64 px and cost two and three times as much
    /// <summary>
    /// Nothing is removed from here. Whatever changes a layer's look must be in the name, tint or
    /// size, or the first one drawn is returned for all.
    /// </summary>
    static readonly ConcurrentDictionary<(string, uint, int), SKImage> Parts = new();

    /// <summary>
    /// Two threads that miss the same key at once may both draw, but both get the one image that
    /// was stored. Callers share it, so they must not dispose it.
    /// </summary>
    static SKImage Part(string name, uint tint, int px, Action<Art> draw) => Parts.GetOrAdd((name, tint, px), _ =>
    {
        using var a = new Art(100, 100, px / 100f) { Manner = Manner.Painted };
        draw(a);
        return SKImage.FromBitmap(a.Bitmap);
    });

    public static SKBitmap Draw(Icon icon)
    {
        // A 64 px icon is drawn at 128 and a 128 px one at 256, but one of 129 stays at 129.
        int px = icon.Size * (icon.Size > 128 ? 1 : Finer);   // large ones have pixels enough
        using var fine = icon.Back switch
        {
            Back.Tile => Tile(icon, px),
            Back.Square or Back.Round => Painting(icon, px),
            _ => Bare(icon, px),
        };
        return Pixels.Shrink(fine.Bitmap, icon.Wide == 0 ? icon.Size : icon.Wide, icon.Size, icon.Back == Back.Glyph ? 0 : 0.3f);
    }

    /// <summary>The thing alone, for measuring.</summary>
    public static SKBitmap Silhouette(Icon icon)
    {
        // Drawn straight at the final size, at the scale of an unchosen tile, with no ground,
        // shadow or rim light to widen the outline.
        var thing = new Art(100, 100, icon.Size / 100f) { Manner = Manner.Painted };
        thing.Placed(50, 50, 0, 0.95f, () => icon.Draw(thing));
        return thing.Bitmap;
    }

    static Art Tile(Icon icon, int px)
    {
        // The drawing gets a transparent canvas of its own, because shadow, glow and rim light are
        // made from its outline. A chosen one is smaller to leave room for the broad frame.
        using var thing = new Art(100, 100, px / 100f) { Manner = Manner.Painted };
        thing.Placed(50, 50, 0, icon.IsChosen ? 0.86f : 0.95f, () => icon.Draw(thing));
        var a = new Art(100, 100, px / 100f);
        a.Canvas.ResetMatrix();
        a.Canvas.DrawImage(Part("ground", icon.Ground, px, g => Ground(g, icon.Ground)), 0, 0, SKSamplingOptions.Default);
        a.Canvas.Save();
        // Keeps drawing and shadow inside the ground's inner box, 2.5 to 97.5 units: at 128 px
        // that is 3.2 to 124.8. The edge is laid after Restore, since it reaches beyond this clip.
        a.Canvas.ClipRoundRect(new SKRoundRect(new SKRect(px * 0.025f, px * 0.025f, px * 0.975f, px * 0.975f), px * 0.095f), antialias: true);
        // An aura replaces the shadow: it has no offset and is screened, so it brightens the
        // ground on all sides. Both filters give the shadow without the thing, which is therefore
        // laid again on top.
        if (icon.Aura != 0)
        {
            using var halo = new SKPaint
            {
                ImageFilter = SKImageFilter.CreateDropShadowOnly(0, 0, px * 0.045f, px * 0.045f, Art.Colour(icon.Aura)),
                BlendMode = SKBlendMode.Screen
            };
            a.Canvas.Lay(thing.Bitmap, 0, 0, halo);
        }
        else
        {
            using var dark = new SKPaint
            {
                ImageFilter = SKImageFilter.CreateDropShadowOnly(px * 0.024f, px * 0.032f, px * 0.022f, px * 0.022f, new SKColor(0, 0, 0, 190))
            };
            a.Canvas.Lay(thing.Bitmap, 0, 0, dark);
        }
        a.Canvas.Lay(thing.Bitmap, 0, 0);
        if (icon.Rim > 0) RimLight(a, thing.Bitmap, px, icon.Rim);
        a.Canvas.Restore();
        var edge = icon.IsChosen ? Part("frame", 0, px, g => g.Solid(Rim(1, 1, 98, 98, 12, 7), Mat.Gold, Edge.Round, 3.5f, 1.4f))
            : Part("lip", (uint)icon.Degree, px, g => Lip(g, icon.Degree));
        a.Canvas.DrawImage(edge, 0, 0, SKSamplingOptions.Default);
        return a;
    }

    /// <summary>
    /// Uses only Back and Draw of the icon; its ground, aura, rim and degree have no effect here.
    /// </summary>
    static Art Painting(Icon icon, int px)
    {
        bool round = icon.Back == Back.Round;
        var a = new Art(100, 100, px / 100f) { Manner = Manner.Painted };
        a.Canvas.Save();
        if (round) a.Canvas.ClipPath(Disc(50, 50, 47.5f), antialias: true);
        else a.Canvas.ClipPath(Box(2, 2, 96, 96, 10), antialias: true);
        icon.Draw(a);
        a.Canvas.Restore();
        a.Canvas.ResetMatrix();
        a.Canvas.DrawImage(Part(round ? "ring" : "lip and dusk", 0, px, g =>
        {
            g.Canvas.Save();
            g.Canvas.ClipPath(round ? Disc(50, 50, 48) : Box(2, 2, 96, 96, 10), antialias: true);
            // Black grows denser away from (48, 46), a little up and left of the middle. The
            // square's farthest corner is about 72 units off, hence the wider range to 74.
            g.Paint((x, y) => new(0, 0, 0, 0.5f * Step(36, round ? 56 : 74, MathF.Sqrt((x - 48) * (x - 48) + (y - 46) * (y - 46)))));
            g.Canvas.Restore();
            if (round) g.Stroke(Disc(50, 50, 45.6f), 0x000000, 2, 0.6f, 1).Solid(Ring(50, 50, 49, 45.6f), Mat.Bronze, Edge.Round, 1.7f, 0.8f);
            else Lip(g, 0);
        }), 0, 0, SKSamplingOptions.Default);
        return a;
    }

    static Art Bare(Icon icon, int px)
    {
        // The height stays 100 units and the width follows the pixels: Wide 96 at Size 64 gives
        // 150 units.
        float wide = icon.Wide == 0 ? 100 : icon.Wide * 100f / icon.Size;
        var a = new Art(wide, 100, px / 100f) { Manner = icon.Back == Back.Glyph ? Manner.Glyph : Manner.Painted };
        a.Placed(wide / 2, 50, 0, 0.94f, () => icon.Draw(a));
        // Glyphs are flat white, so they get no light. Others get a fixed 0.4, whatever the icon's
        // Rim says.
        if (!a.Glyph)
        {
            a.Canvas.ResetMatrix();
            using var copy = a.Bitmap.Copy();
            RimLight(a, copy, px, 0.4f);
        }
        return a;
    }

    /// <summary>Lightens what faces the upper left, wherever the silhouette ends.</summary>
    static void RimLight(Art target, SKBitmap thing, int px, float strength)
    {
        // A pale copy of the silhouette, minus the same silhouette moved right and down, leaves a
        // sliver along the upper left edges. At 128 px the move is about 1.8 by 2.3 pixels.
        using var layer = new SKBitmap(thing.Info);
        using (var canvas = new SKCanvas(layer))
        {
            canvas.Clear();
            // SrcIn swaps the colours for the pale one and keeps the thing's alpha. Strength must
            // stay within 0 to 1 to fit the byte: 0.55 gives 140.
            using var white =
                new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new SKColor(255, 246, 224, (byte)(255 * strength)), SKBlendMode.SrcIn) };
            canvas.Lay(thing, 0, 0, white);
            using var cut = new SKPaint { BlendMode = SKBlendMode.DstOut };
            canvas.Lay(thing, px * 0.014f, px * 0.018f, cut);
        }
        using var add = new SKPaint { BlendMode = SKBlendMode.Screen };
        target.Canvas.Lay(layer, 0, 0, add);
    }

    static void Ground(Art a, uint tint)
    {
        var c = Rgb(tint);
        a.Fill(Box(0, 0, 100, 100, 12), 0x07080b);
        a.Canvas.Save();
        a.Canvas.ClipPath(Box(2.5f, 2.5f, 95, 95, 10), antialias: true);
        a.Paint((x, y) =>
        {
            // The tint is multiplied by about 1.45 at (44, 40) and falls off over 80 units, with
            // clouds adding or taking some; 0.14 is the floor, so corners never go black.
            float r = MathF.Sqrt((x - 44) * (x - 44) + (y - 40) * (y - 40)) / 80;
            return new(c * MathF.Max(0.14f, 1.45f - 1.4f * Step(0, 1, r) + (Cloud(x * 0.05f, y * 0.05f) - 0.5f) * 0.6f), 1);
        });
        a.Canvas.Restore();
        a.Stroke(Box(3.6f, 3.6f, 92.8f, 92.8f, 9), 0x000000, 3, 0.55f, 1.5f);
    }

    /// <summary>A thin metal lip, light above, dark below; high degrees get stronger metal and corner pieces.</summary>
    static void Lip(Art a, int degree)
    {
        // Degree 0, which icons without a degree have, gets the dullest metal. From 7 on the lip
        // is also wider and the loop below adds a corner piece at each quarter turn.
        var (top, mid, low) = degree switch
        {
            < 3 => (0xb0a084u, 0x6a5c48u, 0x28201au),
            < 5 => (0xe0d8c8u, 0x84806eu, 0x2c2a28u),
            < 7 => (0xffe4a0u, 0xa87c34u, 0x3a2410u),
            _ => (0xfff4c0u, 0xe0a030u, 0x6a3a10u)
        };
        a.Fill(Rim(1, 1, 98, 98, 11.5f, degree > 6 ? 3.2f : 2.2f), SKShader.CreateLinearGradient(new(0, 0), new(30, 100),
            [Art.Colour(top), Art.Colour(mid), Art.Colour(low)], [0, 0.4f, 1], SKShaderTileMode.Clamp));
        const float s = 11;
        for (int i = 0; i < 4 && degree > 6; i++)
            a.Placed(50, 50, i * 90, 1,
                () => a.Solid(Poly(new(2, 2 + s), new(2, 7), new(7, 2), new(2 + s, 2), new(9, 9)), Mat.Dyed(0xc08428, 0.3f), Edge.Round, 2, 0.7f));
    }
}
