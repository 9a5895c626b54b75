/*
 * Paints one picture of the trade road in a private instance that holds the bitmap, its canvas and
 * two shared paints. Draw runs the layers in order: Wash sets each pixel from the shape functions,
 * and the later steps put lines and figures over it through the canvas. Shore decides what is
 * water for Wash, Waves and Rivers alike, so a change to a coast moves all three. The shape
 * functions and the canvas count in points, the bitmap in pixels.
 */
using SkiaSharp;
using World;
using static World.Noise;

namespace Atlas;

/// <summary>
/// The old map of the whole trade road: 132 x 44 regions of 15 points, north up. Towns lie where the game data say; the lands between are drawn from
/// one rule.
/// </summary>
public sealed partial class Continent
{
    const int Wide = 1980, High = 660, Cell = 15, West = 46, South = 70;
    const int Fine = 2;   // pixels a point: players look closely
    readonly SKBitmap _sheet = new(Wide * Fine, High * Fine, SKColorType.Rgba8888, SKAlphaType.Opaque);
    readonly SKCanvas _canvas;

    readonly SKPaint _line = new()
    {
        IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round
    }, _fill = new() { IsAntialias = true };

    readonly SKColor _ink = Plans.Tone(Plans.Ink);
    readonly Vector2[] _towns, _road;

    Continent()
    {
        _canvas = new(_sheet);
        // From here on the canvas takes points and scales them to pixels; Wash goes round the
        // canvas and has to divide by Fine itself.
        _canvas.Scale(Fine);
        _towns = [.. GameData.Cities.Towns.Select(Place)];
        _road = [.. new[] { 1, 2, 5, 25, 20 }.Select(id => Place(GameData.Cities.Get(id)))];
    }

    /// <summary>
    /// Regions count northward and the canvas downward, so y is taken from High. The half puts the
    /// place in the middle of its region: origin (46, 70) gives (7.5, 652.5), in the lowest left
    /// cell.
    /// </summary>
    static Vector2 Place(Records.QelCityDef c) => new((c.originRx + 0.5f - West) * Cell, High - (c.originRy + 0.5f - South) * Cell);

    public static SKBitmap Draw()
    {
        var map = new Continent();
        // Has to come first: it replaces all pixels of the sheet, and with them anything drawn
        // before.
        map.Wash();
        map.Waves();
        map.Rivers();
        map.Lands();
        map.Road();
        map.Towns();
        map.Frame();
        return map._sheet;
    }

    // The shape of the world, in points: below 0 = water

    static float Coast(float x, float y) =>
        x - 236 - 60 * (Layers(y / 90 + 9, 3, 4, 0, 2) - 0.5f) * 2 - 46 * MathF.Sin(y / 120 + 1) + (y < 150 ? (150 - y) * -0.9f : 0) - Harbour(y);

    /// <summary>A bay that reaches the quays of Constantinople.</summary>
    static float Harbour(float y) => 44 * MathF.Exp(-(y - 167) * (y - 167) / 289);

    /// <summary>
    /// Positive to the west of the eastern shore. The slanting term moves that shore 33 points west
    /// at the top edge and 33 east at the bottom.
    /// </summary>
    static float East(float x, float y) => 1880 + 40 * (Layers(y / 70 + 4, 8, 4, 0, 5) - 0.5f) * 2 + 0.10f * (y - 330) - x;

    /// <summary>A sea without shores beyond.</summary>
    static float Inland(float x, float y)
    {
        // Dividing x by 1.9 stretches the circle: before the noise bends it, the water reaches 46
        // points north and south of (590, 92), but about 87 east and west.
        float d = new Vector2((x - 590) / 1.9f, y - 92).Length();
        return d - 46 - 26 * (Layers(x / 50 + 3, y / 50 + 3, 3, 0, 6) - 0.5f) * 2;
    }

    /// <summary>
    /// The lowest of the three wins, so a place is land only if no water claims it. Near a shore
    /// the value serves as a rough distance in points, which Wash and Waves rely on.
    /// </summary>
    static float Shore(float x, float y) => MathF.Min(MathF.Min(Coast(x, y), East(x, y)), Inland(x, y));

    static float Heights(float x, float y)
    {
        float south = Step(130, 20, MathF.Abs(y - 560 + 50 * MathF.Sin(x / 210))) * Step(620, 820, x) * Step(1800, 1560, x),
            middle = Step(80, 15, MathF.Abs(x - 880 - 0.35f * (y - 330))) * Step(160, 240, y),
            north = Step(90, 20, MathF.Abs(y - 96 - 30 * MathF.Sin(x / 170))) * Step(860, 1000, x),
            west = Step(70, 10, MathF.Abs(y - 470 - 0.1f * x)) * Step(330, 400, x) * Step(680, 560, x);
        // The highest range counts, not the sum, so ranges that cross don't pile up. The factor
        // can pass 1, which is why Wash caps the result.
        return MathF.Max(MathF.Max(south, middle), MathF.Max(north, west)) * (0.55f + 0.6f * Layers(x / 60 + 7, y / 60 + 7, 3, 0, 11));
    }

    static float Dry(float x, float y) =>
        Step(230, 130, new Vector2((x - 1290) / 1.5f, y - 250).Length()) + Step(150, 90, new Vector2((x - 760) / 1.2f, y - 290).Length()) * 0.8f;

    /// <summary>
    /// Woods are gone wherever Dry reaches 0.5, and the last factor thins them out between the west
    /// and the east of the map.
    /// </summary>
    static float Woods(float x, float y) => Step(0.50f, 0.60f, Layers(x / 70 + 21, y / 70 + 21, 3, 0, 13)) * (1 - MathF.Min(1, Dry(x, y) * 2))
        * MathF.Max(Step(700, 480, x), Step(1420, 1560, x));

    void Wash()
    {
        var pixels = new SKColor[Wide * High * Fine * Fine];
        Vector3 sea = Colour.Of(0xA9C4B8), meadow = Colour.Of(0xD9D3A0), sand = Colour.Of(0xEFD49C), rock = Colour.Of(0xC9B79A),
            wood = Colour.Of(0xB9C08E);
        // Rows can run side by side because each writes only its own stretch of the array.
        Parallel.For(0, High * Fine, row =>
        {
            for (int column = 0; column < Wide * Fine; column++)
            {
                float i = (float)column / Fine, j = (float)row / Fine;
                float shore = Shore(i, j);
                var land = Vector3.Lerp(Vector3.Lerp(Vector3.Lerp(meadow, sand, MathF.Min(1, Dry(i, j))), wood, Woods(i, j) * 0.8f), rock,
                    MathF.Min(1, Heights(i, j)) * 0.8f);
                // Both sides are darkest at the shoreline and fade towards paper: water over 70
                // points, land over only 12.
                var colour = shore < 0 ? Vector3.Lerp(sea * 0.90f, Vector3.Lerp(Plans.Paper, sea, 0.7f), Step(0, -70, shore))
                    : Vector3.Lerp(land * 0.93f, Vector3.Lerp(Plans.Paper, land, 0.75f), Step(0, 12, shore));
                float edge = Step(1.7f, 0.4f, MathF.Abs(shore)) * 0.85f;
                // Fainter lines follow the coast out at sea, at 5.7, 12.8, 21.3 and 31.2 points,
                // with strengths from 0.33 down to 0.06. The gaps widen with k squared, and the
                // noise breaks each line into pieces.
                for (int k = 1; k < 5; k++)
                    if (shore < 0)
                        edge = MathF.Max(edge, Step(0.9f, 0.2f, MathF.Abs(shore + k * 5 + k * k * 0.7f)) * (0.42f - 0.09f * k)
                            * Step(0.30f, 0.5f, Smooth(i / 22, j / 22, 0, k)));
                pixels[row * Wide * Fine + column] = Plans.Tone(Vector3.Lerp(colour * Plans.Old(i, j, Wide, High), Plans.Ink, edge));
            }
        });
        _sheet.Pixels = pixels;
    }

    /// <summary>
    /// A soft curve that touches the middles between points; inner points only pull at it, while
    /// the first and last are met exactly. Needs at least one point. Colour and width stay on the
    /// shared paint, so whoever draws with it next must set both.
    /// </summary>
    void Stroke(float width, byte strength, params Vector2[] points)
    {
        using var pen = new SKPathBuilder();
        pen.MoveTo(points[0].X, points[0].Y);
        for (int i = 1; i < points.Length; i++)
        {
            var m = (points[i - 1] + points[i]) / 2;
            pen.QuadTo(points[i - 1].X, points[i - 1].Y, m.X, m.Y);
        }
        pen.LineTo(points[^1].X, points[^1].Y);
        using var path = pen.Detach();
        _line.Color = _ink.WithAlpha(strength);
        _line.StrokeWidth = width;
        _canvas.DrawPath(path, _line);
    }

    void Shape(Vector3 colour, byte cover, params Vector2[] points)
    {
        using var pen = new SKPathBuilder();
        pen.AddPoly([.. points.Select(p => new SKPoint(p.X, p.Y))], true);
        using var path = pen.Detach();
        _fill.Color = Plans.Tone(colour).WithAlpha(cover);
        _canvas.DrawPath(path, _fill);
    }

    void Waves()
    {
        for (int j = 0; j < High / 26; j++) for (int i = 0; i < Wide / 44; i++)
        {
            float x = i * 44 + 30 * Hash(i, j, 1), y = j * 26 + 16 * Hash(i, j, 2);
            // Both ends are tested, since a wave is 16 points long and could run ashore. The first
            // limit, 34, also keeps its start beyond the outermost coast line of Wash.
            if (Shore(x, y) > -34 || Shore(x + 18, y) > -30 || Hash(i, j, 3) < 0.45f) continue;
            Stroke(0.9f, 90, new(x, y), new(x + 4, y - 3), new(x + 8, y), new(x + 12, y - 3), new(x + 16, y));
        }
        Ship(new(96, 420), 1);
        Ship(new(1938, 250), 0.8f);
        Serpent(new(70, 560));
    }

    /// <summary>Streams that come down from the ranges; the last passes east of the first town.</summary>
    static readonly Vector2[][] RiverLines = [.. new Vector2[][] { [
        new(1712, 120), new(1726, 180), new(1729, 240), new(1738, 300), new(1770, 380), new(1820, 440), new(1900, 474), new(1970, 490)
    ], [new(860, 330), new(800, 270), new(700, 210), new(640, 150), new(610, 110)],
        [new(470, 470), new(420, 430), new(330, 420), new(260, 380), new(170, 360)],
        [new(1060, 500), new(1080, 430), new(1150, 380), new(1180, 330)] }.Select(Soften)];

    /// <summary>
    /// Cuts each corner at a quarter and three quarters of its sides. A round turns n points into
    /// 2n, so 8 become 64 after three; the sines then add small bends, which shift the ends a
    /// little too.
    /// </summary>
    static Vector2[] Soften(Vector2[] line)
    {
        for (int round = 0; round < 3; round++)
            line = [
                line[0], .. Enumerable.Range(0, line.Length - 1)
                    .SelectMany(i => new[] { Vector2.Lerp(line[i], line[i + 1], 0.25f), Vector2.Lerp(line[i], line[i + 1], 0.75f) }), line[^1]
            ];
        return [.. line.Select((p, i) => p + new Vector2(4 * MathF.Sin(i * 0.9f), 3 * MathF.Cos(i * 0.7f)))];
    }

    void Rivers()
    {
        // Dark, wider strokes for all rivers come first, and the narrower water colour covers
        // their middle, leaving two banks. In a single pass the round cap of each dark piece would
        // blot the water just drawn before it.
        foreach (var r in RiverLines) for (int i = 0; i + 1 < r.Length; i++)
        {
            // Lines run from source to mouth and may end out at sea; drawing stops at the first
            // point that lies in water.
            if (Shore(r[i].X, r[i].Y) < 0) break;
            _line.StrokeWidth = 1.6f + 3.4f * i / r.Length;
            _line.Color = _ink.WithAlpha(150);
            _canvas.DrawLine(r[i].X, r[i].Y, r[i + 1].X, r[i + 1].Y, _line);
        }
        foreach (var r in RiverLines) for (int i = 0; i + 1 < r.Length; i++)
        {
            if (Shore(r[i].X, r[i].Y) < 0) break;
            _line.StrokeWidth = 0.5f + 3 * i / r.Length;
            _line.Color = Plans.Tone(Colour.Of(0x93B5AE));
            _canvas.DrawLine(r[i].X, r[i].Y, r[i + 1].X, r[i + 1].Y, _line);
        }
    }
}
