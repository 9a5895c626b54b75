using SkiaSharp;
using static EffectArt.Painter;
using static System.MathF;

namespace EffectArt;

/// <summary>Small signs that tell what is happening to somebody.</summary>
static class StateSigns
{
    public static readonly Dictionary<string, EffectPictures.Maker> All = new()
    {
        ["star"] = Still(128, Star), ["cross"] = Still(128, Cross), ["bubble"] = Still(128, Bubble), ["heart"] = Still(128, Heart),
        ["spiral"] = Lines(128, 0.08f, Spiral), ["doze"] = Lines(128, 0.08f, Doze), ["skull"] = Lines(128, 0, Skull),
    };

    static (float, float) Star(float x, float y)
    {
        const float sector = Tau / 5;
        float a = Atan2(x, y), r = Length(x, y), off = Abs(a - Round(a / sector) * sector), d = 0.805f / (Cos(off) + 1.265f * Sin(off)) - r;
        return (Step(-0.02f, 0.06f, d) * (0.75f + 0.25f * Step(0.2f, 0, d))
            + Exp(-r * r * 5) * 0.2f * Step(1, 0.7f, r), Math.Clamp(0.75f + 0.3f * y + 0.2f * Step(0.12f, 0.02f, d), 0, 1));
    }

    static (float, float) Cross(float x, float y)
    {
        float d = Min(Box(0.17f, 0.58f), Box(0.58f, 0.17f));
        return (Step(0.03f, -0.03f, d) * 0.95f + Exp(-Max(d, 0) * 9) * 0.35f * Step(1, 0.7f, Length(x, y)), 1);

        float Box(float w, float h)
        {
            float dx = Abs(x) - w + 0.08f, dy = Abs(y) - h + 0.08f;
            return Length(Max(dx, 0), Max(dy, 0)) + Min(Max(dx, dy), 0) - 0.08f;
        }
    }

    static (float, float) Bubble(float x, float y)
    {
        float r = Length(x, y) / 0.9f, shine = Exp(-(Pow(x + 0.32f, 2) * 30 + Pow(y - 0.4f, 2) * 40));
        return ((Bell(r - 0.9f, 0.07f) * 0.85f + 0.22f * r * r + shine) * Step(1.05f, 0.97f, r), Math.Clamp(0.7f + 0.3f * y + shine, 0, 1));
    }

    static (float, float) Heart(float x, float y)
    {
        float px = x * 1.32f, py = y * 1.32f + 0.12f, d = Cbrt(px * px * py * py * py) - (px * px + py * py - 0.6f);
        return (Step(-0.01f, 0.06f, d), Math.Clamp(0.7f + 0.3f * y + Exp(-(Pow(x + 0.34f, 2) + Pow(y - 0.32f, 2)) * 30), 0, 1));
    }

    static void Spiral(SKCanvas canvas)
    {
        SKPoint last = default;
        for (int i = 0; i <= 90; i++)
        {
            float f = i / 90f, r = 0.06f + f * 0.72f;
            var (sin, cos) = SinCos(f * 14);
            SKPoint p = new(cos * r, sin * r);
            if (i > 0)
            {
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

    static void Skull(SKCanvas canvas)
    {
        using var bone = new SKPaint { IsAntialias = true, Color = new(225, 225, 225) };
        using var lit = new SKPaint { IsAntialias = true, Color = SKColors.White };
        using var hole = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Clear };
        using var gap = Pen(0.05f);
        gap.BlendMode = SKBlendMode.Clear;
        canvas.DrawOval(0, 0.18f, 0.62f, 0.58f, bone);
        canvas.DrawRoundRect(-0.34f, -0.72f, 0.68f, 0.5f, 0.12f, 0.12f, bone);
        canvas.DrawOval(-0.16f, 0.42f, 0.3f, 0.2f, lit);
        foreach (int side in new[] { -1, 1 })
        {
            canvas.DrawOval(side * 0.26f, 0.06f, 0.18f, 0.2f, hole);
            canvas.DrawOval(side * 0.05f, -0.2f, 0.045f, 0.09f, hole);
        }
        for (int i = -1; i <= 1; i++) canvas.DrawLine(i * 0.17f, -0.45f, i * 0.17f, -0.8f, gap);
    }
}
