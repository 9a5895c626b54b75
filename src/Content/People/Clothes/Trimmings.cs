namespace Humans;

/// <summary>Small things on clothes: straps, collars, purses, badges.</summary>
public static class Trimmings
{
    static float[] Trunk(Vector3 p) => BodyShape.TrunkWeights(p.Y);

    /// <summary>A strap from one shoulder over breast and back to the other hip; side 1 is the left shoulder, -1 the right one.</summary>
    public static void Strap(this Wear w, Vector3 hide, Vector3 metal, int side, float width = 0.27f)
    {
        const int steps = 25;
        var c = new Cage();
        var line = Enumerable.Range(0, steps).Select(i =>
        {
            float degrees = i * 360f / (steps - 1) - 180;
            return w.Shape.TrunkPoint(degrees, 13.1f + 2 * side * MathF.Sin(degrees * MathF.PI / 180), 0.34f, 1);
        }).ToArray();
        Tailor.Band(c, line, (_, p) => p with
        {
            Y = 1.5f * Soft.Step(14.2f, 15, p.Y)
        }, _ => width, 0.05f, Trunk, steps, 8, closed: true);
        w.Add("strap", c, Stuff.Hide, Paints.Strap(hide, metal, 1));
    }

    /// <summary>What shows in an open neckline.</summary>
    public static void Bib(this Wear w, Vector3 cloth)
    {
        var c = new Cage();
        int At(float x, float y)
        {
            var p = Tailor.OnTrunk(w.Shape, x, y, 0.11f);
            return c.Add(p, Trunk(p));
        }
        int[] high = [At(0.57f, 14.92f), At(0, 14.5f), At(-0.57f, 14.92f)], low = [At(0.53f, 13.85f), At(0, 13.1f), At(-0.53f, 13.85f)];
        c.Loft(high, low, false);
        w.Add("bib", c, Stuff.Linen, null, cloth);
    }

    /// <summary>From the nape, where two bands overlap, along the edge of the coat, which they cover.</summary>
    static readonly (int Degrees, float Y)[] RoundNeck = [(190, 15.34f), (150, 15.34f), (112, 15.22f), (66, 15.16f)];

    /// <summary>Bands round the neck that cross over the breast, left over right.</summary>
    public static void Lapels(this Wear w, string name, SKBitmap map, float width = 0.44f, float end = 11.7f)
    {
        var c = new Cage();
        foreach (int s in new[] { -1, 1 })
        {
            Vector3 On(float x, float y) => Tailor.OnTrunk(w.Shape, s * x, y, s > 0 ? 0.30f : 0.235f);
            List<Vector3> line =
            [
                .. RoundNeck.Select(at => w.Shape.TrunkPoint(at.Degrees * s, at.Y, s > 0 ? 0.24f : 0.22f)),
                On(0.50f, 14.8f), On(0.32f, 14.2f), On(0.04f, 13.5f)
            ];
            if (s > 0) line.AddRange([On(-0.28f, 0.15f + (13.5f + end) / 2), On(-0.58f, end)]);
            Tailor.Band(c, line, (_, p) => new(p.X * (p.Y > 14.6f ? 1.2f : 0.7f), p.Y > 14.6f ? 0.35f : 0.05f, p.Z),
                t => width * (1.25f - 0.25f * Soft.Step(0.45f, 0.65f, t)), 0.05f, Trunk, 20, 6);
        }
        w.Add(name, c, Stuff.Silk, map);
    }

    /// <summary>The ends of a sash, which hang over a skirt. Degrees from the front to the left.</summary>
    public static void Ribbons(this Wear w, SkirtCut skirt, Vector3 colour, params (float Degrees, float Length, float Lean)[] ends)
    {
        var c = new Cage();
        foreach (var (degrees, length, lean) in ends)
            Tailor.Band(c, Enumerable.Range(0, 6).Select(i =>
            {
                float t = i / 5f;
                return Tailor.SkirtPoint(w.Shape, skirt, degrees + lean * t, skirt.Top - 0.3f - length * t, 0.9f, 0.32f + 0.06f * MathF.Sin(t * 5));
            }).ToList(), (_, p) => new(p.X * 0.5f, 0, p.Z), t => 0.22f + 0.2f * t, 0.03f,
                p => p.Y > 10.9f ? BodyShape.TrunkWeights(p.Y) : Tailor.SkirtWeights(p, skirt.Falls), 8);
        w.Add("ribbons", c, Stuff.Silk, null, colour);
    }

    /// <summary>A round badge on the breast.</summary>
    public static void Badge(this Wear w, Vector3 metal, Vector2 place, float size, float above = 0.30f)
    {
        var at = Tailor.OnTrunk(w.Shape, place.X, place.Y, above);
        var c = new Cage();
        Forge.Plate(c, Enumerable.Range(0, 12).Select(i => new Vector2(MathF.Cos(i * MathF.Tau / 12), MathF.Sin(i * MathF.Tau / 12)) * size)
            .ToArray(), (p, d) => at + new Vector3(p.X, p.Y, -d), 0.11f, 0.74f);
        w.Rigid("badge", c, Stuff.Gold, metal, Joint.Chest, Paints.Medal(metal));
    }

    /// <summary>A full purse that hangs from the belt; degrees from the front to the left.</summary>
    public static void Purse(this Wear w, float degrees, Vector3 hide)
    {
        var at = w.Shape.TrunkPoint(degrees, 10.6f, 0.5f, 1);
        var c = new Cage();
        int[]? before = null;
        foreach (var (y, r) in new[] { (0.32f, 0.20f), (0.20f, 0.09f), (0.05f, 0.22f), (-0.25f, 0.33f), (-0.52f, 0.24f), (-0.60f, 0.01f) })
        {
            int[] ring = Enumerable.Range(0, 8).Select(k =>
            {
                float a = k * MathF.Tau / 8;
                return c.Add(at + new Vector3(MathF.Cos(a) * r, y, MathF.Sin(a) * r), Rig.Only(Joint.Pelvis));
            }).ToArray();
            if (before != null) c.Loft(before, ring, true);
            before = ring;
        }
        w.Add("purse", c.Outward(_ => at), Stuff.Hide, null, hide);
    }

    /// <summary>A stone on the front of a hat.</summary>
    public static void Jewel(this Wear w, Vector3 colour, float height, float above)
    {
        var c = new Cage();
        Forge.Gem(c, Hair.S(0, height, above), 0.17f, 1.0f);
        w.Rigid("jewel", c, Stuff.Gold, colour, Joint.Head);
    }
}
