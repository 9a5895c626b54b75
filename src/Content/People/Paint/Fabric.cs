using System.Collections.Concurrent;

namespace Humans;

/// <summary>
/// Paints cloth, leather and metal into parts of a texture. Places are given as fractions of the painted rectangle; v grows upwards on the body.
/// </summary>
public sealed partial class Fabric : IDisposable
{
    const int Widest = 512;   // pixels: no model shows more of a cloth

    public readonly SKBitmap Map;
    readonly SKCanvas _canvas;
    readonly SKSize _size;
    readonly float _fine;   // pixels for each unit
    SKRect _area;
    readonly Random _random = new(11);
    static readonly int[] Laps = [-1, 0, 1];   // what reaches over one side goes on at the other, for cloth that is closed round the body

    /// <summary>Measured in units; a wide one has fewer pixels.</summary>
    public Fabric(int width, int height)
    {
        _fine = MathF.Min(1, (float)Widest / width);
        _size = new(width, height);
        Map = new((int)(width * _fine), (int)(height * _fine));
        _canvas = new(Map);
        _canvas.Scale(_fine);
        _area = new(0, 0, width, height);
    }

    public Fabric In(float u0, float v0, float u1, float v1)
    {
        _area = new(u0 * _size.Width, v0 * _size.Height, u1 * _size.Width, v1 * _size.Height);
        _canvas.Restore();
        _canvas.Save();
        _canvas.ClipRect(_area);
        return this;
    }

    /// <summary>
    /// Lays each end of the painted rectangle also beyond the other. Both meet on the body, where the picture's neighbours would shine in.
    /// </summary>
    public Fabric JoinEnds(float wide)
    {
        using var painted = SKImage.FromBitmap(Map);
        _canvas.Restore();
        _canvas.Save();
        float edge = wide * _size.Width;
        SKRect Strip(float left) => new(left, _area.Top, left + edge, _area.Bottom);
        SKRect Pixels(SKRect strip) => new(strip.Left * _fine, strip.Top * _fine, strip.Right * _fine, strip.Bottom * _fine);
        _canvas.DrawImage(painted, Pixels(Strip(_area.Left)), Strip(_area.Right), SKSamplingOptions.Default);
        _canvas.DrawImage(painted, Pixels(Strip(_area.Right - edge)), Strip(_area.Left - edge), SKSamplingOptions.Default);
        return this;
    }

    SKPoint P(float u, float v) => new(_area.Left + u * _area.Width, _area.Top + v * _area.Height);

    SKPaint Ink(Vector3 c, float alpha = 1, float blur = 0) => new()
    {
        IsAntialias = true, Color = Brush.Colour(c, alpha),
        MaskFilter = blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur * _area.Height) : null
    };

    /// <summary>Ground colour, darker to the bottom, with broad soft stains so that it never looks like plastic.</summary>
    public Fabric Ground(Vector3 top, Vector3 bottom, float stains = 0.10f)
    {
        using var p = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(P(0, 0), P(0, 1), [Brush.Colour(bottom), Brush.Colour(top)], SKShaderTileMode.Clamp)
        };
        _canvas.DrawRect(_area, p);
        foreach (var (colour, seed) in new[] { (top * 1.35f, 11), (bottom * 0.55f, 12) })
        {
            using var ink = new SKPaint { Color = Brush.Colour(colour) };
            var spots = Stains.GetOrAdd(((int)(_area.Width * _fine), (int)(_area.Height * _fine), stains, seed), PaintStains);
            _canvas.DrawImage(spots, _area, new SKSamplingOptions(SKFilterMode.Linear), ink);
        }
        return this;
    }

    /// <summary>Painted once for each size: every cloth has some, and sixty soft spots take longer than all else on it.</summary>
    static readonly ConcurrentDictionary<(int Wide, int High, float Strength, int Seed), SKImage> Stains = [];

    /// <summary>Spots without a colour of their own.</summary>
    static SKImage PaintStains((int Wide, int High, float Strength, int Seed) of)
    {
        using var map = new SKBitmap(new SKImageInfo(of.Wide, of.High, SKColorType.Alpha8, SKAlphaType.Premul));
        map.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(map);
        var random = new Random(of.Seed);
        for (int i = 0; i < 30; i++)
        {
            float u = random.NextSingle(), v = random.NextSingle(), r = (0.05f + random.NextSingle() * 0.12f) * of.High;
            foreach (int lap in Laps) canvas.Spot(new((u + lap) * of.Wide, v * of.High), r, r * 1.4f, Brush.Colour(Vector3.One, of.Strength));
        }
        return SKImage.FromBitmap(map);
    }

    /// <summary>Fine threads.</summary>
    public Fabric Weave(Vector3 colour, float alpha = 0.045f, float step = 3)
    {
        using var light = Ink(colour * 1.6f, alpha);
        using var dark = Ink(colour * 0.4f, alpha);
        for (float y = _area.Top; y < _area.Bottom; y += step) _canvas.DrawRect(_area.Left, y, _area.Width, step * 0.45f, dark);
        int threads = (int)MathF.Round(_area.Width / step);   // whole ones round the body
        float wide = _area.Width / threads;
        for (int i = 0; i < threads; i++) _canvas.DrawRect(_area.Left + i * wide, _area.Top, wide * 0.4f, _area.Height, light);
        return this;
    }

    /// <summary>Soft folds that run up and down between two heights: a dark valley beside a light ridge.</summary>
    public Fabric Folds(int count, float v0, float v1, Vector3 colour, float alpha = 0.35f, float wide = 0.012f, float lean = 0.03f)
    {
        for (int i = 0; i < count; i++)
        {
            float u = (i + _random.NextSingle() * 0.8f) / count, a = v0 + (v1 - v0) * _random.NextSingle() * 0.3f,
                b = v1 - (v1 - v0) * _random.NextSingle() * 0.4f, slope = (_random.NextSingle() - 0.5f) * lean * 2,
                w = wide * (0.6f + _random.NextSingle());
            using var dark = Ink(colour * 0.35f, alpha, w * 0.5f);
            using var light = Ink(colour * 1.7f, alpha * 0.55f, w * 0.4f);
            foreach (int lap in Laps)
            {
                Wedge(u + lap, a, u + lap + slope, b, w, dark);
                Wedge(u + lap + w * 1.1f, a, u + lap + slope + w * 1.2f, b, w * 0.7f, light);
            }
        }
        return this;
    }

    void Wedge(float u0, float v0, float u1, float v1, float w, SKPaint ink)
    {
        var b = new SKPathBuilder();
        b.MoveTo(P(u0, v0));
        b.QuadTo(P((u0 + u1) / 2 - w * 1.3f, v0 + (v1 - v0) * 0.4f), P(u1, v1));
        b.QuadTo(P((u0 + u1) / 2 + w * 1.3f, v0 + (v1 - v0) * 0.4f), P(u0, v0));
        b.Close();
        using var path = b.Detach();
        _canvas.DrawPath(path, ink);
    }

    void Box(float u0, float v0, float u1, float v1, SKPaint ink)
    {
        SKPoint a = P(u0, v0), b = P(u1, v1);
        _canvas.DrawRect(new SKRect(a.X, a.Y, b.X, b.Y), ink);
    }

    public Fabric Patch(float u0, float v0, float u1, float v1, Vector3 colour, float alpha = 1, float blur = 0)
    {
        using var ink = Ink(colour, alpha, blur);
        Box(u0, v0, u1, v1, ink);
        return this;
    }

    public Fabric Line(float u0, float v0, float u1, float v1, Vector3 colour, float alpha = 1, float width = 0.01f)
    {
        using var ink = Ink(colour, alpha);
        ink.Style = SKPaintStyle.Stroke;
        ink.StrokeCap = SKStrokeCap.Round;
        ink.StrokeWidth = width * _area.Height;
        SKPoint a = P(u0, v0), b = P(u1, v1);
        _canvas.DrawLine(a.X, a.Y, b.X, b.Y, ink);
        return this;
    }

    /// <summary>A seam: a dark groove with a light lip and stitches beside it.</summary>
    public Fabric Seam(float u0, float v0, float u1, float v1, Vector3 colour, float width = 0.006f, bool stitches = true)
    {
        SKPoint a = P(u0, v0), b = P(u1, v1);
        float w = width * _area.Height;
        var d = new Vector2(b.X - a.X, b.Y - a.Y);
        float length = d.Length();
        d /= length;
        var n = new Vector2(-d.Y, d.X);
        void Line(float off, Vector3 c, float alpha, float wide, bool dash)
        {
            using var ink = Ink(c, alpha);
            ink.Style = SKPaintStyle.Stroke;
            ink.StrokeWidth = wide;
            if (dash) ink.PathEffect = SKPathEffect.CreateDash([w * 2, w * 1.4f], 0);
            _canvas.DrawLine(a.X + n.X * off, a.Y + n.Y * off, b.X + n.X * off, b.Y + n.Y * off, ink);
        }
        Line(0, colour * 0.3f, 0.8f, w, false);
        Line(w, colour * 1.7f, 0.45f, w * 0.7f, false);
        if (stitches)
        {
            Line(w * 2.6f, Vector3.Lerp(colour, new(0.95f, 0.85f, 0.65f), 0.6f), 0.85f, w * 0.7f, true);
            Line(-w * 2.6f, Vector3.Lerp(colour, new(0.95f, 0.85f, 0.65f), 0.6f), 0.85f, w * 0.7f, true);
        }
        return this;
    }

    public Fabric Rivet(float u, float v, Vector3 colour, float size = 0.009f)
    {
        var p = P(u, v);
        float r = size * _area.Height;
        using var dark = Ink(Vector3.Zero, 0.55f);
        using var ink = Ink(colour);
        using var light = Ink(Vector3.Lerp(colour, Vector3.One, 0.6f));
        _canvas.DrawCircle(p.X, p.Y - r * 0.5f, r * 1.25f, dark);
        _canvas.DrawCircle(p, r, ink);
        _canvas.DrawCircle(p.X - r * 0.2f, p.Y + r * 0.3f, r * 0.4f, light);
        return this;
    }

    /// <summary>One small plate with rounded lower corners, light above and dark below. Cut by the right side, it goes on at the left.</summary>
    public Fabric Scale(float u, float v, float w, float h, Vector3 colour, Vector3 edge)
    {
        float tint = 0.86f + 0.28f * _random.NextSingle();
        if (u + w * 0.96f > 1) Scale(u - 1, v, w, h, colour, edge, tint);
        return Scale(u, v, w, h, colour, edge, tint);
    }

    Fabric Scale(float u, float v, float w, float h, Vector3 colour, Vector3 edge, float tint)
    {
        SKPoint a = P(u + w * 0.04f, v), b = P(u + w * 0.96f, v + h);
        float r = (b.X - a.X) * 0.4f;
        var rect = new SKRoundRect();
        rect.SetRectRadii(new SKRect(a.X, a.Y, b.X, b.Y), [new(r, r), new(r, r), new(0, 0), new(0, 0)]);
        using (var rim = Ink(edge)) _canvas.DrawRoundRect(rect, rim);
        rect.Deflate(MathF.Max(1, r * 0.2f), MathF.Max(1, r * 0.2f));
        using var p = new SKPaint
        {
            IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(0, a.Y), new(0, b.Y), [
                Brush.Colour(colour * 1.2f * tint), Brush.Colour(colour * tint), Brush.Colour(colour * 0.58f * tint)
            ], [0, 0.4f, 1], SKShaderTileMode.Clamp)
        };
        _canvas.DrawRoundRect(rect, p);
        return this;
    }

    /// <summary>The soft light of a padded cell.</summary>
    public Fabric Puff(float u, float v, float w, float h, Vector3 colour)
    {
        var p = P(u, v);
        _canvas.Spot(new(p.X, p.Y + h * _area.Height * 0.15f), w * _area.Width, h * _area.Height, Brush.Colour(colour * 1.55f, 0.55f));
        return this;
    }

    /// <summary>What polished metal mirrors along a bulge: a bright streak of sky with a dark one on either side.</summary>
    public Fabric Shine(float u, float v0, float v1, float wide, float strength = 0.75f) =>
        Patch(u - wide * 2.1f, v0, u - wide * 0.9f, v1, Vector3.Zero, 0.4f * strength, 0.035f)
            .Patch(u + wide * 0.9f, v0, u + wide * 2.1f, v1, Vector3.Zero, 0.4f * strength, 0.035f)
            .Patch(u - wide * 0.5f, v0 + 0.02f, u + wide * 0.5f, v1 - 0.02f, Vector3.One, 0.7f * strength, 0.02f)
            .Patch(u - wide * 0.15f, v0 + 0.05f, u + wide * 0.15f, v1 - 0.05f, Vector3.One, 0.8f * strength, 0.006f);

    /// <summary>The worn, bright edge of a plate over its own shadow.</summary>
    public Fabric Lip(float v, Vector3 metal) =>
        Patch(0, v - 0.016f, 1, v, metal * 0.22f, 0.85f).Patch(0, v, 1, v + 0.012f, Vector3.Lerp(metal, Vector3.One, 0.75f));

    /// <summary>Small scratches and worn spots.</summary>
    public Fabric Worn(Vector3 colour, int count = 160, float alpha = 0.22f)
    {
        for (int i = 0; i < count; i++)
        {
            using var ink = Ink(_random.Next(3) == 0 ? colour * 0.45f : colour * 1.8f, alpha * _random.NextSingle());
            ink.Style = SKPaintStyle.Stroke;
            ink.StrokeWidth = 0.7f + _random.NextSingle() * 1.6f;
            var a = P(_random.NextSingle(), _random.NextSingle());
            _canvas.DrawLine(a.X, a.Y, a.X + _random.NextSingle() * 16 - 8, a.Y + _random.NextSingle() * 10 - 5, ink);
        }
        return this;
    }

    public void Dispose() => _canvas.Dispose();
}
