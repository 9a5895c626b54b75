/*
 * Draws the signs of the sheet: towns, peaks, hills, trees, dunes, a ship, a serpent, the dashed
 * road and the frame with its rose. Coordinates are those of the canvas, where y grows downwards,
 * so what stands up has a negative y from its foot. Later drawing covers earlier drawing, which is
 * why fills come before their outlines and far things before near ones. The paints _fill and _line
 * are shared, so a method sets colour and width before it draws with them directly. Lands keeps
 * clear of _towns, the rivers and the road, and needs their positions in place before it runs.
 */
using World;
using static World.Noise;

namespace Atlas;

// Small drawings on the sheet, and the road.
public sealed partial class Continent
{
    /// <summary>A wall with roofs of the country: curved in the east, domes in the west.</summary>
    void Towns()
    {
        foreach (var c in GameData.Cities.Towns)
        {
            var at = Place(c);
            var hue = c.race == 0 ? Colour.Of(0xB5553C) : Colour.Of(0x6F93A0);
            Vector2 P(float x, float y) => at + new Vector2(x, y);
            // The larger middle house comes last, so it stands before the inner edges of the two
            // beside it.
            foreach (var (x, y, s) in new[] { (-7f, -2f, 0.8f), (7, -2, 0.8f), (0, 1, 1.1f) })
            {
                Shape(Plans.Paper * 1.04f, 255, P(x - 5 * s, y), P(x - 5 * s, y - 8 * s), P(x + 5 * s, y - 8 * s), P(x + 5 * s, y));
                Stroke(1, 220, P(x - 5 * s, y), P(x - 5 * s, y), P(x - 5 * s, y - 8 * s), P(x - 5 * s, y - 8 * s));
                Stroke(1, 220, P(x + 5 * s, y), P(x + 5 * s, y - 8 * s));
                if (c.race == 0)
                {
                    Shape(hue, 240, P(x - 8 * s, y - 7 * s), P(x - 3 * s, y - 11 * s), P(x, y - 15 * s), P(x + 3 * s, y - 11 * s),
                        P(x + 8 * s, y - 7 * s));
                    Stroke(1, 230, P(x - 9 * s, y - 8 * s), P(x - 3 * s, y - 10 * s), P(x, y - 16 * s), P(x, y - 16 * s), P(x + 3 * s, y - 10 * s),
                        P(x + 9 * s, y - 8 * s));
                }
                else
                {
                    // The dome's centre lies just above the top of the walls, so its lower half
                    // overlaps the house.
                    _fill.Color = Plans.Tone(hue).WithAlpha(240);
                    _canvas.DrawCircle(at.X + x, at.Y + y - 9 * s, 5 * s, _fill);
                    _line.Color = _ink.WithAlpha(230);
                    _line.StrokeWidth = 1;
                    _canvas.DrawCircle(at.X + x, at.Y + y - 9 * s, 5 * s, _line);
                    Stroke(1, 230, P(x, y - 14 * s), P(x, y - 18 * s));
                }
            }
            // The town wall follows the houses and hides the foot of the middle one, which reaches
            // 1 below the wall's top.
            Shape(Plans.Paper * 0.96f, 255, P(-15, 7), P(-15, 0), P(15, 0), P(15, 7));
            Stroke(1.1f, 230, P(-15, 0), P(15, 0));
            Stroke(1.3f, 230, P(-15, 7), P(15, 7));
            Stroke(1.1f, 230, P(-15, 0), P(-15, 7));
            Stroke(1.1f, 230, P(15, 0), P(15, 7));
            Shape(Plans.Ink, 220, P(-2, 7), P(-2, 3), P(2, 3), P(2, 7));
            // Seven battlements, 2 wide with gaps of 2, from -14 to 12.
            for (int k = -14; k < 14; k += 4) Shape(Plans.Ink, 160, P(k, 0), P(k, -2), P(k + 2, -2), P(k + 2, 0));
        }
    }

    /// <summary>Peaks, woods and dunes, the farthest first. Towns, their names and the road stay free.</summary>
    void Lands()
    {
        var peaks = new List<Vector2>();
        // Rows run down the sheet, so nearer signs are painted over farther ones. The random shift
        // in y is at most 6 for a Hash up to 1, less than the 9 between rows, and keeps that
        // order.
        for (int j = 0; j < High / 9; j++) for (int i = 0; i < Wide / 13; i++)
        {
            // Odd rows are moved by 6 to break up the columns: cell 2 of row 3 starts at x 32, y
            // 27, before its random shift. The last number given to Hash separates the draws for
            // x, y and luck.
            float x = i * 13 + j % 2 * 6 + 7 * Hash(i, j, 21), y = j * 9 + 6 * Hash(i, j, 22), high = Heights(x, y), luck = Hash(i, j, 23);
            var p = new Vector2(x, y);
            // A town blocks a square of 27 to each side, and for its name a strip below it, 66 to
            // each side and from 20 to 58 down. Travelled is costly, so it comes after the cheap
            // tests and runs only if they let the place through.
            if (Shore(x, y) < 14 || x < 26 || x > Wide - 26 || y < 34 || y > High - 22
                || _towns.Any(t => MathF.Abs(t.X - x) < 27 && MathF.Abs(t.Y - y) < 27 || MathF.Abs(t.X - x) < 66 && y > t.Y + 20 && y < t.Y + 58)
                || Travelled(p) < 9 || RiverLines.SelectMany(r => r).Any(q => Vector2.Distance(p, q) < 8))
                continue;
            // A cell gets one sign at most. A peak refused because another is too near falls
            // through to the later cases, so high ground may still get a tree.
            if (high > 0.40f && luck < 0.34f && !peaks.Any(q => MathF.Abs(q.X - x) < 11 && MathF.Abs(q.Y - y) < 8))
            {
                peaks.Add(p);
                // At a height of 0.6 and a Hash of 0.5 the peak is 5 + 15 * 1 = 20 tall.
                Peak(p, 5 + 25 * high * (0.75f + 0.5f * Hash(i, j, 24)), i * 31 + j);
            }
            else if (high > 0.18f && high <= 0.40f && luck < 0.10f)
            {
                Stroke(1, 170, p + new Vector2(-10, 0), p + new Vector2(-5, -6), p + new Vector2(0, -7), p + new Vector2(6, -5),
                    p + new Vector2(11, 1));
                Stroke(0.6f, 110, p + new Vector2(3, -5), p + new Vector2(6, -1));
            }
            else if (Woods(x, y) > 0.5f && luck < 0.8f) Tree(p, 0.8f + 0.4f * luck);
            else if (Dry(x, y) > 0.5f && luck < 0.16f)
            {
                Stroke(1, 110, p + new Vector2(-9, 2), p + new Vector2(-3, -3), p, p + new Vector2(4, 1), p + new Vector2(10, 2));
                Stroke(0.6f, 70, p + new Vector2(-1, -1), p + new Vector2(1, 3));
            }
            else if (luck > 0.985f) Tree(p, 0.8f);
        }
    }

    void Peak(Vector2 foot, float high, int seed)
    {
        float w = high * 0.62f;
        // The top leans by up to a quarter of w to either side for a Hash from 0 to 1; the seed
        // keeps the lean the same for the same cell.
        Vector2 top = foot + new Vector2((Hash(seed, 1) - 0.5f) * w * 0.5f, -high), left = foot + new Vector2(-w, 0),
            right = foot + new Vector2(w, 1), mid = Vector2.Lerp(top, foot, 0.55f) + new Vector2(w * 0.10f, 0);
        Shape(Plans.Paper * 0.99f, 235, left, top, right);
        // The shaded right flank lies over the pale triangle, with mid as the bend in the ridge
        // between light and shade.
        Shape(Colour.Of(0xA58C6E), 120, top, right, foot + new Vector2(w * 0.15f, 1), mid);
        Stroke(1.3f, 215, left, Vector2.Lerp(left, top, 0.55f) + new Vector2(-1, 1), top);
        Stroke(1.5f, 230, top, Vector2.Lerp(top, right, 0.5f) + new Vector2(1.6f, -0.6f), right);
        Stroke(0.8f, 150, top, mid, foot + new Vector2(w * 0.15f, -1));
        // Three strokes start at 0.24, 0.48 and 0.72 of the right edge and reach farther left the
        // lower they are.
        for (int k = 1; k < 4; k++)
        {
            var a = Vector2.Lerp(top, right, k * 0.24f);
            Stroke(0.6f, 120, a, a + new Vector2(-w * 0.10f * k, high * 0.16f));
        }
    }

    void Tree(Vector2 foot, float size)
    {
        Vector2 At(float x, float y) => foot + new Vector2(x, y) * size;
        Stroke(1.1f, 190, At(0, 0), At(0, -4));
        _fill.Color = Plans.Tone(Colour.Of(0x9FA873)).WithAlpha(235);
        // The circle is not drawn through At, so its height and radius must be multiplied by size
        // here, or the crown would leave its outline.
        _canvas.DrawCircle(foot.X, foot.Y - 7 * size, 4.2f * size, _fill);
        Stroke(0.9f, 200, At(-3.8f, -5), At(-4.6f, -9), At(0, -12), At(4.6f, -9), At(3.8f, -5), At(0, -3.4f), At(-3.8f, -5));
        Stroke(0.7f, 120, At(1, -4.6f), At(3, -6.5f), At(2.6f, -9));
    }

    void Ship(Vector2 at, float size)
    {
        Vector2 P(float x, float y) => at + new Vector2(x, y) * size;
        Shape(Colour.Of(0xB98F62), 230, P(-15, 0), P(16, -2), P(10, 6), P(-10, 6));
        Stroke(1.3f, 220, P(-17, -3), P(-10, 6), P(10, 6), P(18, -5));
        Stroke(1.2f, 220, P(-15, 0), P(16, -1));
        Stroke(1.1f, 220, P(0, 0), P(0, -27));
        // The sail is filled after the mast and covers most of it; the mast shows above -23 and
        // below the sail.
        Shape(Plans.Paper * 1.03f, 240, P(-10, -23), P(10, -23), P(12, -6), P(-8, -6));
        Stroke(1, 210, P(-10, -23), P(10, -23), P(13, -14), P(12, -6), P(-8, -6), P(-6, -14), P(-10, -23));
        Stroke(0.9f, 200, P(0, -27), P(8, -29), P(0, -31));
    }

    void Serpent(Vector2 at)
    {
        // Three arches of falling radius, at 0, 21 and 39. They span -9 to 9, 14 to 28 and 34 to
        // 44, so gaps of water stay between them.
        foreach (var (x, r) in new[] { (0f, 9f), (21, 7), (39, 5) })
        {
            Stroke(3.4f, 150, [.. Enumerable.Range(0, 9)
                .Select(k => at + new Vector2(x - MathF.Cos(k * MathF.PI / 8) * r, -MathF.Sin(k * MathF.PI / 8) * r * 1.2f))]);
        }
        // The neck rises from the left end of the first arch; the tail stands 4 beyond the last.
        Stroke(3, 150, at + new Vector2(-9, 0), at + new Vector2(-13, -10), at + new Vector2(-12, -19), at + new Vector2(-20, -20));
        Stroke(1.2f, 190, at + new Vector2(48, -1), at + new Vector2(53, -9), at + new Vector2(58, -5));
    }

    /// <summary>The trade road winds from town to town.</summary>
    IEnumerable<Vector2> Line(int leg)
    {
        // The unit vector across the leg. Its two ends must differ, since normalizing a zero
        // vector gives NaN for the points.
        Vector2 a = _road[leg], b = _road[leg + 1], side = Vector2.Normalize(new(a.Y - b.Y, b.X - a.X));
        for (int k = 0; k <= 40; k++)
        {
            float t = k / 40f;
            // Both swings are multiplied by a sine that is zero at the ends, so the road meets its
            // towns. Even legs bow to one side and odd ones to the other: halfway along leg 0 the
            // offset is -26 - 6.8, about -32.8.
            yield return Vector2.Lerp(a, b, t)
                + side * (MathF.Sin(t * MathF.PI) * 26 * (leg % 2 * 2 - 1) + MathF.Sin(t * 9) * 7 * MathF.Sin(t * MathF.PI));
        }
    }

    /// <summary>
    /// Measures to the 41 points of each leg, not to the lines between them, and works them all out
    /// again at each call. The road needs at least two towns, or there is no smallest distance to
    /// take.
    /// </summary>
    float Travelled(Vector2 p) => Enumerable.Range(0, _road.Length - 1).SelectMany(Line).Min(q => Vector2.Distance(p, q));

    void Road()
    {
        for (int leg = 0; leg + 1 < _road.Length; leg++)
        {
            var points = Line(leg).ToArray();
            // Each dash joins an even point to the next and leaves the following stretch open. Of
            // points 0 to 40 the dashes use 2 to 39, so the road stops short of both towns.
            for (int k = 2; k + 1 < points.Length - 1; k += 2)
            {
                _line.StrokeWidth = 2.4f;
                _line.Color = Plans.Tone(Colour.Of(0x9A3B2A)).WithAlpha(215);
                _canvas.DrawLine(points[k].X, points[k].Y, points[k + 1].X, points[k + 1].Y, _line);
            }
        }
    }

    /// <summary>A double rule with a mark for every tenth region, and a rose of winds.</summary>
    void Frame()
    {
        _line.Color = _ink.WithAlpha(220);
        foreach (var (inset, width) in new[] { (6f, 2.4f), (11, 0.9f), (17, 1.2f) })
        {
            _line.StrokeWidth = width;
            _canvas.DrawRect(inset, inset, Wide - 2 * inset, High - 2 * inset, _line);
        }
        _fill.Color = _ink.WithAlpha(190);
        // Every second cell is filled, in a band 6 wide that just fits between the rules at 11 and
        // 17.
        for (int k = 0; k < 132; k += 2) foreach (float y in new[] { 11f, High - 17 }) _canvas.DrawRect(k * Cell, y, Cell, 6, _fill);
        for (int k = 0; k < 44; k += 2) foreach (float x in new[] { 11f, Wide - 17 }) _canvas.DrawRect(x, k * Cell, 6, Cell, _fill);
        var c = new Vector2(112, 152);
        _line.StrokeWidth = 0.9f;
        foreach (float r in new[] { 30f, 33, 14 }) _canvas.DrawCircle(c.X, c.Y, r, _line);
        // The four short diagonal points come first, so that the long ones lie over them.
        for (int pass = 0; pass < 2; pass++) for (int k = 0; k < 4; k++)
        {
            // With k at 3 in the second pass the angle points up the sheet; that point is the
            // longest, at 50.
            float a = k * MathF.PI / 2 + (pass == 0 ? MathF.PI / 4 : 0), l = pass == 0 ? 27 : k == 3 ? 50 : 42;
            var d = new Vector2(MathF.Cos(a), MathF.Sin(a));
            var s = new Vector2(-d.Y, d.X) * 6.5f;
            // Each point is split along its axis into a dark half and a light or red one, both
            // widest 9 from the centre.
            Shape(Plans.Ink, 220, c, c + d * 9 + s, c + d * l);
            Shape(pass == 0 ? Plans.Paper : Colour.Of(0xB5553C), 240, c, c + d * 9 - s, c + d * l);
            Stroke(0.9f, 220, c + d * 9 - s, c + d * l, c + d * l, c + d * 9 + s);
        }
    }
}
