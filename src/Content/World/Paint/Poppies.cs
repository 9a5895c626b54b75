using SkiaSharp;

namespace World;

// Poppies stand on the tallest stalks, right before the eye: they are painted petal by petal.
public static partial class Leafage
{
    static void DrawPoppies(SKCanvas canvas, Random random)
    {
        for (int i = 0; i < 26; i++)
            Blade(canvas, random.Next(8, Each - 8f), random.Next(-24, 24f), Each * random.Next(0.22f, 0.5f), 4.4f, 0.7f + 0.3f * i / 26, Stem);
        const int flowers = 18;
        for (int i = 0; i < flowers; i++)   // the tallest first: no stalk crosses a flower
        {
            float x = 24 + (i * 0.618f % 1) * (Each - 48), lean = random.Next(-10, 10f), height = Each * (0.9f - 0.46f * i / flowers),
                light = 0.82f + 0.18f * i / flowers;
            Stalk(canvas, x, lean, height, 2, Mix(StemDark, Stem, light));
            canvas.Save();
            canvas.Translate(x + lean, height);
            canvas.RotateDegrees(random.Next(-20, 20f));
            float size = random.Next(12.5f, 15.5f);
            if (i % 4 == 1) Cup(canvas, size, light, random);
            else Open(canvas, size, light, random);
            canvas.Restore();
        }
    }

    /// <summary>Seen from the side: two petals before two others.</summary>
    static void Cup(SKCanvas canvas, float size, float light, Random random)
    {
        canvas.Translate(0, -size * 0.5f);
        foreach (var (turn, length, shade) in new[] { (112f, 1.3f, 0.72f), (68, 1.3f, 0.76f), (132, 1.16f, 0.94f), (54, 1.12f, 1) })
            Petal(canvas, turn, 40, size * length, light * shade, random, 0.12f);
        Dot(canvas, 0, 0, size * 0.14f, StemDark);
    }

    /// <summary>Seen from above at a slant: the petals behind stand up, the one in front lies over its neighbours.</summary>
    static void Open(SKCanvas canvas, float size, float light, Random random)
    {
        canvas.Scale(1, 0.8f);
        foreach (var (turn, length, shade) in new[] { (90f, 1.08f, 0.78f), (188, 1, 0.9f), (-8, 1, 0.94f), (270, 0.9f, 1) })
            Petal(canvas, turn + random.Next(-12, 12f), 68, size * length, light * shade, random, 0.28f);
        for (int i = 0; i < 11; i++)
        {
            float a = i * MathF.Tau / 11, r = size * random.Next(0.2f, 0.29f);
            Dot(canvas, MathF.Cos(a) * r, MathF.Sin(a) * r, size * 0.042f, new SKColor(226, 186, 116));
        }
        Dot(canvas, 0, 0, size * 0.13f, new SKColor(134, 150, 84));
    }

    /// <summary>A fan with a wavy rim: dark at its root, and light shines through where it is thinnest.</summary>
    /// <param name="root">How far the dark reaches, as a share of the length.</param>
    static void Petal(SKCanvas canvas, float turn, float spread, float length, float light, Random random, float root)
    {
        const int steps = 22;
        float wave = random.Next(0, 6f);
        using var builder = new SKPathBuilder();
        builder.MoveTo(0, 0);
        for (int i = 0; i <= steps; i++)
        {
            float across = i * 2f / steps - 1, a = (turn + across * spread) / 57.3f,
                r = length * (1 - 0.36f * MathF.Pow(MathF.Abs(across), 3) + 0.045f * MathF.Sin(across * 8 + wave) + random.Next(-0.02f, 0.02f));
            builder.LineTo(MathF.Cos(a) * r, MathF.Sin(a) * r);
        }
        builder.Close();
        using var path = builder.Detach();
        using var shade = new SKPaint   // falls on the petals below, not on the air around them
        {
            Color = new(60, 4, 10, 150), BlendMode = SKBlendMode.SrcATop, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 1)
        };
        canvas.DrawPath(path, shade);
        SKColor[] hues = [new(58, 12, 26), new(84, 12, 22), new(214, 38, 24), new(246, 66, 38), new(255, 128, 84)];
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new(0, 0), length, [.. hues.Select(h => Mix(SKColors.Black, h, light))],
                [0, root, root + 0.14f, 0.78f, 1], SKShaderTileMode.Clamp)
        };
        canvas.DrawPath(path, paint);
        for (int i = -2; i <= 2; i++)
        {
            var (sin, cos) = MathF.SinCos((turn + i * spread * 0.34f) / 57.3f);
            float from = length * 0.34f, to = length * random.Next(0.7f, 0.86f);
            Line(canvas, cos * from, sin * from, cos * to, sin * to, 0.5f, new(120, 10, 14, 70));
        }
    }
}
