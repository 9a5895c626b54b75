/*
 * Makes small status icons in two ways: brushes that work out alpha and shade from a distance to
 * an outline, and strokes drawn on a Skia canvas. In most brushes d is positive inside the shape,
 * and bands of d near zero give rims and soft edges; Cross has it the other way round. Painter
 * turns both kinds into makers, and some are wrapped in Edged for a dark border. The drawing
 * methods work in the cell's unit scale, with y upwards.
 */
using SkiaSharp;
using static EffectArt.Painter;
using static System.MathF;

namespace EffectArt;

/// <summary>Small signs that tell what is happening to somebody.</summary>
static class StateSigns
{
    /// <summary>
    /// The notes ask for no halo, since Edged gives them their border.
    /// </summary>
    public static readonly Dictionary<string, EffectPictures.Maker> All = new()
    {
        ["star"] = Still(128, Star), ["cross"] = Still(128, Cross), ["bubble"] = Still(128, Bubble), ["heart"] = Still(128, Heart),
        ["spiral"] = Lines(128, 0.08f, Spiral), ["doze"] = Lines(128, 0.08f, Doze),
        ["note"] = Edged(Lines(128, 0, canvas => Notes(canvas, 0))), ["notes"] = Edged(Lines(128, 0, canvas => Notes(canvas, 0.62f))),
        ["shield"] = Edged(Still(128, Shield)), ["coin"] = Edged(Still(128, Coin)), ["mask"] = Edged(Still(128, Mask)),
    };

    static (float, float) Star(float x, float y)
    {
        const float sector = Tau / 5;
        // Atan2 gets x first, so angle 0 points up and a tip stands at the top. off folds the turn
        // onto the nearest tip: the outline is at 0.805 there and at about 0.52 in the notches, 36
        // degrees away.
        float a = Atan2(x, y), r = Length(x, y), off = Abs(a - Round(a / sector) * sector), d = 0.805f / (Cos(off) + 1.265f * Sin(off)) - r;
        return (Step(-0.02f, 0.06f, d) * (0.75f + 0.25f * Step(0.2f, 0, d))
            + Exp(-r * r * 5) * 0.2f * Step(1, 0.7f, r), Math.Clamp(0.75f + 0.3f * y + 0.2f * Step(0.12f, 0.02f, d), 0, 1));
    }

    static (float, float) Cross(float x, float y)
    {
        // The smaller of two distances joins the bars into one shape, so the glow runs evenly
        // around both.
        float d = Min(Box(0.17f, 0.58f), Box(0.58f, 0.17f));
        return (Step(0.03f, -0.03f, d) * 0.95f + Exp(-Max(d, 0) * 9) * 0.35f * Step(1, 0.7f, Length(x, y)), 1);

        // Distance to a rectangle with corners rounded by 0.08, negative inside: it is measured to
        // a box smaller by that much, which is then taken off. For w = 0.17 the point (0.27, 0)
        // gives 0.18 - 0.08 = 0.1.
        float Box(float w, float h)
        {
            float dx = Abs(x) - w + 0.08f, dy = Abs(y) - h + 0.08f;
            return Length(Max(dx, 0), Max(dy, 0)) + Min(Max(dx, dy), 0) - 0.08f;
        }
    }

    static (float, float) Bubble(float x, float y)
    {
        // The shine is an oval spot up and to the left, narrower in height than in width.
        float r = Length(x, y) / 0.9f, shine = Exp(-(Pow(x + 0.32f, 2) * 30 + Pow(y - 0.4f, 2) * 40));
        return ((Bell(r - 0.9f, 0.07f) * 0.85f + 0.22f * r * r + shine) * Step(1.05f, 0.97f, r), Math.Clamp(0.7f + 0.3f * y + shine, 0, 1));
    }

    static (float, float) Heart(float x, float y)
    {
        // The outline is the curve (x² + y² - 0.6)³ = x²y³ with the cube root taken on both sides.
        // Cbrt accepts the negative values below the middle, where Pow would give NaN.
        float px = x * 1.32f, py = y * 1.32f + 0.12f, d = Cbrt(px * px * py * py * py) - (px * px + py * py - 0.6f);
        return (Step(-0.01f, 0.06f, d), Math.Clamp(0.7f + 0.3f * y + Exp(-(Pow(x + 0.34f, 2) + Pow(y - 0.32f, 2)) * 30), 0, 1));
    }

    static void Spiral(SKCanvas canvas)
    {
        SKPoint last = default;
        for (int i = 0; i <= 90; i++)
        {
            // f * 14 radians make a little over two turns, while the radius grows from 0.06 to
            // 0.78.
            float f = i / 90f, r = 0.06f + f * 0.72f;
            var (sin, cos) = SinCos(f * 14);
            SKPoint p = new(cos * r, sin * r);
            if (i > 0)
            {
                // Each piece has its own pen, because the width changes: 0.05 at the start, nearly
                // 0.08 past the middle, 0.064 at the end. Round caps hide the joints.
                using var pen = Pen(0.05f + 0.09f * f * (1.15f - f));
                canvas.DrawLine(last, p, pen);
            }
            last = p;
        }
    }

    static void Doze(SKCanvas canvas)
    {
        const float a = 0.45f, b = 0.55f;
        using var pen = Pen(0.19f);
        canvas.DrawLine(-a, b, a, b, pen);
        canvas.DrawLine(a, b, -a, -b, pen);
        canvas.DrawLine(-a, -b, a, -b, pen);
    }

    /// <summary>One note with a flag, or two that a beam joins.</summary>
    static void Notes(SKCanvas canvas, float apart)
    {
        using var pen = Pen(0.085f);
        using var ink = new SKPaint { IsAntialias = true, Color = SKColors.White };
        float left = apart > 0 ? -0.36f : -0.08f;
        for (float x = left; x <= left + apart; x += MathF.Max(apart, 1))
        {
            // The tilt must apply to the head alone, so the canvas is restored before the upright
            // stem is drawn.
            canvas.Save();
            canvas.Translate(x - 0.17f, -0.56f);
            canvas.RotateDegrees(22);
            canvas.DrawOval(0, 0, 0.23f, 0.17f, ink);
            canvas.Restore();
            canvas.DrawLine(x, -0.5f, x, 0.66f, pen);
        }
        using var flag = new SKPathBuilder();
        flag.MoveTo(left, 0.7f);
        if (apart > 0) flag.AddPoly([new(left, 0.7f), new(left + apart, 0.78f), new(left + apart, 0.54f), new(left, 0.46f)]);
        else
        {
            // The first curve runs down to the flag's tip and the second back to the stem; filling
            // closes the gap between their ends.
            flag.CubicTo(left + 0.06f, 0.36f, left + 0.56f, 0.3f, left + 0.4f, -0.2f);
            flag.CubicTo(left + 0.42f, 0.12f, left + 0.16f, 0.2f, left, 0.24f);
        }
        using var shape = flag.Detach();
        canvas.DrawPath(shape, ink);
    }

    /// <summary>Domed, with a rim and a boss.</summary>
    static (float, float) Shield(float x, float y)
    {
        // down is 0 above y = 0.25 and 1 at y = -0.87, so the sides follow an ellipse to the foot.
        // Max keeps Sqrt from a negative number below it. The top edge dips to 0.66 in the middle
        // and rises at the sides.
        float down = Max(0.25f - y, 0) / 1.12f, half = 0.64f * Sqrt(Max(1 - down * down, 0)), side = half - Abs(x),
            top = 0.78f - 0.12f * Cos(x * 4.5f) - y, d = Min(side, top), boss = 0.2f - Length(x, y - 0.16f);
        float dome = 0.62f + 0.25f * y - 0.28f * x, rim = Step(0.16f, 0.12f, d) * (0.2f - 0.35f * Step(0.13f, 0.16f, d)),
            ridge = 0.22f * Bell(x, 0.035f) * Step(0.12f, 0.16f, d), knob = boss > 0 ? 0.22f + 0.9f * (y - 0.16f - x) : -0.3f * Bell(boss, 0.04f);
        return (Step(0, 0.035f, d), Math.Clamp(dome + rim + ridge + knob, 0.1f, 1));
    }

    /// <summary>Of a trader: a coin with a square hole.</summary>
    static (float, float) Coin(float x, float y)
    {
        // The larger of the two coordinates makes the hole square. Taking the nearer edge for d
        // gives the outer rim and the hole the same raised border.
        float rim = 0.82f - Length(x, y), hole = Max(Abs(x), Abs(y)) - 0.2f, d = Min(rim, hole);
        return (Step(0, 0.05f, d), Math.Clamp(0.62f + 0.18f * (y - x) + 0.35f * Step(0.17f, 0.13f, d) - 0.3f * Bell(d - 0.19f, 0.03f), 0.1f, 1));
    }

    /// <summary>Of a thief: it covers the eyes and leaves two slits.</summary>
    static (float, float) Mask(float x, float y)
    {
        // The Exp term narrows the mask over the nose: half is 0.26 at the middle and about 0.37
        // at side 0.4. slit is below 0 inside a tilted oval, which clears the eyes from the alpha.
        float side = Abs(x), lift = 0.22f * side * side, half = 0.42f - 0.3f * side * side - 0.16f * Exp(-side * side * 30),
            d = Min(half - Abs(y - lift), 0.9f - side), slit = Length((side - 0.4f) / 0.22f, (y - 0.06f - 0.3f * (side - 0.4f)) / 0.12f) - 1;
        return (Step(0, 0.05f, d) * Step(0, 0.2f, slit), Math.Clamp(0.7f + 0.6f * (y - lift) + 0.25f * Step(0.12f, 0.06f, d), 0.1f, 1));
    }
}
