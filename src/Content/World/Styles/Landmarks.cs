/*
 * Builds single landmarks and beach props out of lathes, sweeps, blocks and sheets. Most methods
 * return a new Part modelled round its own origin, which the caller then places. Two differ:
 * Aqueduct appends to a Part it is given, between two points, and Island returns a bare Mesh whose
 * vertices already contain its position. The dome and the temple columns come from Western and
 * Rural.
 */
using Studio;

namespace World;

/// <summary>Things that give a western landscape its points: mill, lighthouse, aqueduct, ruin, island; and the small gear of a beach.</summary>
public static class Landmarks
{
    static readonly Vector3 Lime = Colour.Of(0xFBF4E6), Stone = Colour.Of(0xE0D0B2), Timber = Colour.Of(0x9A7050);

    /// <summary>
    /// high stretches the striped shaft alone; plinth, gallery and lantern keep their size. With
    /// 110 the shaft runs from 8 to 96 and the lamp hangs at 106.
    /// </summary>
    public static Part Lighthouse(float high = 110)
    {
        var m = new Part("beacon_tower_bldg", Class.Solid);
        float h = high;
        m.Block(Stuff.Stone, new(0, -20, 0), Stone, 3, new(26, 0, 26), new(24, 28, 24), new(22, 30, 22));
        for (int i = 0; i < 5; i++)
        {
            // A band ends at the radius where the next begins, 15 to 13.4, 13.4 to 11.8 and so on
            // down to 7, which is also the foot of the gallery. Change one 1.6 and the other must
            // follow.
            float a = 15 - i * 1.6f;
            m.Lathe(Stuff.Plaster, new(0, 8 + i * h * 0.16f, 0), i % 2 == 0 ? Lime : Colour.Of(0xD8694C), 16, 40, new(a, 0),
                new(a - 1.6f, h * 0.16f));
        }
        float top = 8 + h * 0.8f;
        m.Lathe(Stuff.Stone, new(0, top, 0), Stone, 16, 40, new(7, 0), new(11, 3), new(11, 5), new(6, 5.2f));
        m.Lathe(Stuff.Paper, new(0, top + 5, 0), Colour.Of(0xF6E7C4), 8, 20, new(5, 0), new(5, 10));
        Western.Dome(m, new(0, top + 15, 0), 6.4f, Colour.Of(0xC65A3E), Lime, false);
        m.Lamps.Add(new(0, top + 10, 0));
        return m;
    }

    /// <summary>Two rows of arches from one point to another, crown at a fixed height; the ground decides how much of it shows.</summary>
    public static void Aqueduct(Part m, Vector3 from, Vector3 to, float span = 44)
    {
        // Whole spans only: a distance of 200 with span 44 gives 4 arches, 176 long. Below one
        // span there are none.
        int n = (int)(Vector3.Distance(from, to) / span);
        var part = new Part();
        for (int i = 0; i < n; i++)
        {
            float x = (i + 0.5f) * span;
            // The work is built along +x with its crown near y 0, and Lay carries it to its place
            // at the end. The lower row fills -160 to -22 and the upper one -22 to 0, so the two
            // meet.
            part.ArchedWall(Stuff.Stone, new(x, -160, 0), Stone, span, 138, 13, span * 0.36f, 118, 6);
            part.ArchedWall(Stuff.Stone, new(x, -22, 0), Stone * 1.04f, span, 22, 10, span * 0.36f, 4, 6);
        }
        part.Bar(Stuff.Stone, Stone * 1.06f, new(0, -21, 0), new(n * span, -21, 0), 16, 2.4f);
        part.Bar(Stuff.Stone, Stone * 1.06f, new(0, 2, 0), new(n * span, 2, 0), 13, 6);
        foreach (float x in new[] { 0, n * span })   // the arches are hollow
            part.Block(Stuff.Stone, new(x, -160, 0), Stone, 0, new(1.6f, 0, 8.3f), new(1.6f, 165.3f, 8.3f));
        m.Lay(part, from, to);
    }

    /// <summary>What is left of an old temple: steps, columns whole and broken, a piece of roof beam. Faces -z.</summary>
    public static Part Ruin()
    {
        var m = new Part("ruin_pillar", Class.Obstacle);
        for (int i = 0; i < 3; i++)
            m.Block(Stuff.Stone, new(0, i * 3f, 0), Stone * (0.94f + 0.04f * i), 0.8f, new(68 - i * 5, i == 0 ? -9 : 0, 44 - i * 5),
                new(68 - i * 5, 3, 44 - i * 5));
        // Heights of the six columns in each row: 44 is whole, less is broken, 0 is gone.
        float[] front = [44, 44, 44, 44, 20, 31], back = [44, 44, 12, 27, 0, 16];
        // The factors 1.6 and 0.62 nearly cancel, so the table reads as heights in the ruin. The
        // comparison with 44 must change together with the table.
        for (int i = 0; i < 6; i++) foreach (var (high, z) in new[] { (front[i], -25f), (back[i], 25) })
            if (high > 0) m.Place(Rural.Column(i, high * 1.6f, high == 44), new(-47 + i * 19, 9, z), 0, 0.62f);
        // This beam spans x -52.5 to 15.5, over the four whole columns in front; the next covers
        // the two whole ones at the back. Breaking one of these in the table would leave its beam
        // hanging.
        m.Block(Stuff.Stone, new(-18.5f, 58, -25), Stone * 1.05f, 0, new(34, 0, 6), new(34, 5, 6), new(35, 6, 7), new(35, 8, 7));
        m.Block(Stuff.Stone, new(-37.5f, 58, 25), Stone * 1.05f, 0, new(15, 0, 6), new(15, 5, 6), new(16, 6, 7), new(16, 8, 7));
        m.Sweep(Stuff.Stone, Stone * 1.04f, 10, [new(18, 6, -52), new(44, 5, -60)], _ => new(4.2f), 60, cut: true);
        m.Sweep(Stuff.Stone, Stone * 1.04f, 10, [new(56, 8, -50), new(62, 5, -72)], _ => new(4.2f), 60, cut: true);
        return m;
    }

    /// <summary>A hump of land in the sea, sand and rock at its foot and green on top.</summary>
    public static Mesh Island(Vector3 at, float wide, float high, int seed)
    {
        var m = Shapes.Sheet(64, 16, (u, v) =>
        {
            // The remainder turns u = 1 into angle 0, so the last column of the sheet meets the
            // first exactly. The noise for the outline is read on a circle and closes as well. r
            // stops at 0.001 to keep the middle ring from shrinking to a point.
            float a = -u % 1 * MathF.Tau, reach = 0.7f + 0.6f * Noise.Layers(MathF.Cos(a) * 1.6f + 20, MathF.Sin(a) * 1.6f + 20 + seed, 4),
                r = 1 - v * 0.999f, x = MathF.Cos(a) * r * wide * reach * 1.5f, z = MathF.Sin(a) * r * wide * reach * 0.8f;
            // The rim lies at about 6 below the given height. The first Step lifts a beach over
            // the outer tenth, the second lets the ridges grow towards the middle.
            return at + new Vector3(x, -6 + high * (0.16f * Step(1, 0.9f, r)
                + Step(1.02f, 0.2f, r) * 1.5f * Noise.Ridged(x / wide * 1.1f + 30, z / wide * 1.1f + 30, 5, seed)), z);
        }, Vector3.One, null,
            (_, v) => v < 0.07f ? Colour.Of(0xE2CFA8) : v < 0.2f ? Colour.Of(0xB8AE92) : Vector3.Lerp(Colour.Of(0x9CAE6C), Colour.Of(0x7C9668), v));
        m.SmoothNormals(180);
        return m;
    }

    /// <summary>An open rowing boat, bow towards +x, keel at y 0.</summary>
    public static Part Rowboat(Vector3 hue, float length = 30)
    {
        var m = new Part("rowing_boat", Class.Walkway);
        float beam = length * 0.17f;
        // One half of the hull, on the +z side: t goes from stern to bow, v from keel to gunwale.
        // The breadth is 69% of beam at the stern, which leaves a flat end, and 0 at the bow. Max
        // is needed there: the sine of pi comes out slightly negative in floats, and a fractional
        // power of that is NaN.
        Vector3 Skin(float t, float v)
        {
            float half = beam * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * (0.20f + 0.80f * t))), 0.7f);
            return new((t - 0.5f) * length + v * v * 2.4f * t, v * (4.8f + 3.2f * MathF.Pow(MathF.Abs(t * 2 - 0.8f), 2.4f)),
                half * MathF.Pow(v, 0.5f) * (0.9f + 0.1f * v));
        }
        foreach (int side in new[] { -1, 1 })
        {
            // A mirrored sheet would turn its faces inside out, so u runs backwards on one side.
            m.Add(Stuff.Wood, Shapes.Sheet(14, 6, (u, v) => Skin(side < 0 ? u : 1 - u, v) * new Vector3(1, 1, side), hue,
                (u, v) => new(v * 14, u * length), (_, v) => v > 0.8f ? Lime : v < 0.4f ? hue * 0.75f : hue), 70);
            // The lining covers the upper half of the hull. Its v runs downwards, which turns the
            // faces inwards, and it is drawn in a little to stay clear of the outer skin.
            m.Add(Stuff.Wood, Shapes.Sheet(14, 3, (u, v) => Skin(side < 0 ? u : 1 - u, 1 - v * 0.5f) * new Vector3(0.985f, 1, side * 0.95f)
                + new Vector3(0, 0.1f, 0), Timber, (u, v) => new(v * 14, u * length)), 70);
            m.Sweep(Stuff.Wood, Timber * 1.15f, 4, Enumerable.Range(0, 13).Select(i => Skin(i / 12f, 1) * new Vector3(1, 1, side)).ToArray(),
                _ => new(0.5f, 0.5f), 60, turn: MathF.PI / 4);
            m.Sweep(Stuff.Wood, Timber * 1.2f, 5, [new(-length * 0.3f, 5.6f, side * 1.6f), new(length * 0.34f, 6.6f, side * 2.2f)],
                _ => new(0.3f), 60);
            m.Flat(Stuff.Wood, new(length * 0.30f, 6.2f, side * 2.2f - 0.8f), new(6, 0.6f, 0), new(0, 0.3f, 1.6f), Timber * 1.2f);
        }
        // The floor lies above the water line
        m.Add(Stuff.Wood, Shapes.Sheet(14, 2, (u, v) => Skin(u, 0.52f) * new Vector3(0.985f, 1, 2 * v - 1) + new Vector3(0, 0.1f, 0), Timber * 0.9f,
            (u, v) => new(v * 8, u * length)), 70);
        // x is a share of the length from the middle, so adding 0.5 gives Skin its t. The thwarts
        // take their width from the hull and follow its shape.
        foreach (float x in new[] { -0.2f, 0.1f, 0.3f })
        {
            float w = Skin(x + 0.5f, 0.7f).Z;
            m.Bar(Stuff.Wood, Timber * 1.1f, new(x * length, 4.4f, -w), new(x * length, 4.4f, w), 2.6f, 0.5f);
        }
        // Closes the stern, where Skin leaves the hull open: the factor goes from 1 to -1 and
        // carries each point across to the other side.
        m.Add(Stuff.Wood, Shapes.Sheet(3, 3, (u, v) =>
        {
            var p = Skin(0, v);
            return p with { Z = p.Z * (1 - 2 * u) };
        }, hue), 30);
        return m;
    }

    public static Part Starfish(Vector3 hue)
    {
        var m = new Part("starfish", Class.Soft);
        for (int i = 0; i < 5; i++)
        {
            float a = i * MathF.Tau / 5;
            m.Sweep(Stuff.Plain, hue, 5, [
                new(0, 0.1f, 0), new(MathF.Cos(a) * 0.7f, 0.15f, MathF.Sin(a) * 0.7f), new(MathF.Cos(a) * 1.5f, 0, MathF.Sin(a) * 1.5f)
            ], k => new Vector2(0.42f * (1.05f - k), 0.3f * (1.05f - k)), 80);
        }
        return m;
    }

    public static Part Anchor()
    {
        var m = new Part("anchor");
        var iron = Colour.Of(0x6A6864);
        m.Sweep(Stuff.Plain, iron, 6, [new(0, 0, 0), new(0, 15, 0)], _ => new(0.8f), 60);
        m.Bar(Stuff.Wood, Timber, new(0, 12.4f, -5), new(0, 12.4f, 5), 1.2f, 1.2f);
        // The arms follow a circle of radius 7.4 from 1.08 to 1.92 pi. Point 5 falls on 1.5 pi,
        // which is y 0, the foot of the shank.
        m.Sweep(Stuff.Plain, iron, 6, Enumerable.Range(0, 11).Select(i =>
        {
            float a = MathF.PI * (1.08f + i * 0.084f);
            return new Vector3(MathF.Cos(a) * 7.4f, 7.4f + MathF.Sin(a) * 7.4f, 0);
        }).ToArray(), k => new Vector2(1.0f - MathF.Abs(k - 0.5f) * 0.9f), 60);
        m.Sweep(Stuff.Plain, iron, 5, Enumerable.Range(0, 9).Select(i =>
        {
            float a = i * MathF.Tau / 8;
            return new Vector3(MathF.Cos(a) * 1.8f, 16.6f + MathF.Sin(a) * 1.8f, 0);
        }).ToArray(), _ => new(0.35f), 80);
        return m;
    }

    /// <summary>The stand for the idols: an old capstan with a cloth on its head; its top is at y 0.</summary>
    public static Part IdolStand(float high = 7.6f)
    {
        var m = new Part("idol_pillar", Class.Obstacle);
        var wood = Colour.Of(0xA06E48);
        var dark = Colour.Of(0x7A5236);
        var gold = Colour.Of(0xE0B155);
        const int sides = 32;
        // high stretches the post below; the drum above keeps its size.
        m.Lathe(Stuff.Wood, new(0, -high - 1, 0), wood, 12, 50, new(2.9f, 0), new(2.7f, 1.4f), new(1.7f, 2.2f), new(1.45f, high * 0.45f),
            new(1.6f, high * 0.68f), new(2.4f, high * 0.78f), new(3.0f, high * 0.84f));
        for (int i = 0; i < 6; i++)
        {
            float a = i * MathF.Tau / 6;
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            m.Sweep(Stuff.Wood, dark, 4, [
                d * 2.5f + new Vector3(0, -high - 0.6f, 0), d * 1.95f + new Vector3(0, -high * 0.55f, 0), d * 2.5f + new Vector3(0, -1.9f, 0)
            ], _ => new(0.34f, 0.5f), 40, new Vector3(-d.Z, 0, d.X), turn: MathF.PI / 4);
        }
        m.Lathe(Stuff.Wood, new(0, -2.0f, 0), wood * 1.1f, sides, 40, new(2.9f, 0), new(3.25f, 0.25f), new(3.35f, 0.5f), new(3.35f, 1.55f),
            new(3.2f, 1.85f), new(3.0f, 1.95f));
        for (int i = 0; i < 8; i++)
        {
            float a = i * MathF.Tau / 8;
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            var s = new Vector3(-d.Z, 0, d.X);
            // The dark sockets stand 0.02 outside the drum's radius of 3.35, so that the wall does
            // not swallow them.
            m.Flat(Stuff.Plain, d * 3.37f + s * 0.36f - new Vector3(0, 1.3f, 0), -s * 0.72f, new(0, 0.62f, 0), Colour.Of(0x3A2618));
        }
        foreach (float y in new[] { -1.5f, -0.72f })
            m.Lathe(Stuff.Gold, new(0, y, 0), gold * 0.85f, sides, 50, new(3.36f, 0), new(3.42f, 0.04f), new(3.42f, 0.16f), new(3.36f, 0.2f));
        // A flat ring, or a disc when near is 0. v = 0 is the outer edge, the one that scallop
        // waves by 2%; 64 segments give each of the 16 waves four points.
        void Ring(Stuff stuff, float near, float far, float y, Vector3 c, bool scallop = false) => m.Add(stuff, Shapes.Sheet(sides * 2, 1, (u, v) =>
        {
            float a = u * MathF.Tau, r = float.Lerp(far, near, v) * (scallop && v < 0.5f ? 1 + 0.02f * MathF.Cos(a * 16) : 1);
            return new(MathF.Cos(a) * r, y, MathF.Sin(a) * r);
        }, c, (u, v) => new(u * 20, v * 2)), 0);
        // The layers lie at -0.05, 0 and 0.02: surfaces at one height would flicker through each
        // other. The wooden disc also closes the drum, whose profile stops at radius 3.
        Ring(Stuff.Wood, 0, 3.02f, -0.05f, wood * 1.12f);
        Ring(Stuff.Cloth, 0, 2.62f, 0, Colour.Of(0xA8352E), true);
        Ring(Stuff.Cloth, 2.2f, 2.36f, 0.02f, gold);
        Ring(Stuff.Cloth, 1.98f, 2.04f, 0.02f, gold);
        return m;
    }
}
