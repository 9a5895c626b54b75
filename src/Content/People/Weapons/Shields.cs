using static Humans.Smithy;

namespace Humans;

/// <summary>Face to +y, top to +x; the arm runs along z behind them.</summary>
static class Shields
{
    /// <summary>The board of each degree, as its picture in the bag has it; the plainest are of bare or simply painted wood.</summary>
    static readonly Vector3[] East =
    [
        new(0.36f, 0.25f, 0.17f), new(0.36f, 0.25f, 0.17f), new(0.16f, 0.40f, 0.52f), new(0.20f, 0.50f, 0.30f), new(0.18f, 0.33f, 0.74f),
        new(0.48f, 0.22f, 0.72f), Crimson * 1.1f, Crimson * 1.25f
    ], West = [new(0.22f, 0.30f, 0.42f), new(0.22f, 0.30f, 0.42f), .. East[2..7], new(0.15f, 0.40f, 0.80f)];

    static int LookOf(int degree) => (degree - 1) / 3;

    public static Thing RoundShield(int degree)
    {
        int look = LookOf(degree);
        var t = new Thing { Name = "east shield", Side = 1, Strapped = true };
        float r = 2.05f + 0.1f * look;
        var rim = Enumerable.Range(0, 20).Select(i =>
        {
            float a = i * MathF.Tau / 20;
            return new Vector2(MathF.Cos(a), MathF.Sin(a)) * r;
        }).ToArray();
        t.Add(Of(c => Dish(c, rim, 0.55f, 0.10f, 1)), Stuff.Lacquer, PaintShield(true, degree))
            .Add(Of(c => Dish(c, rim, 0.55f, 0.10f, -1)), Plain, Forge.PaintWood(Oak * 1.1f));
        t.Add(Of(c => Rim(c, rim, 0.20f + 0.03f * look, 0.55f)), Rich, colour: look == 0 ? Dark * 1.2f : Metal(look));
        t.Add(Of(c =>
        {
            Boss(c, 0.52f + 0.05f * look, 0.62f);
            if (look > 0) for (int i = 0; i < 8; i++)
            {
                float a = (i + 0.5f) * MathF.Tau / 8;
                Forge.Gem(c, new(MathF.Cos(a) * r * 0.72f, 0.36f, MathF.Sin(a) * r * 0.72f), 0.13f, 0.6f);
            }
        }), Rich, colour: Metal(look));
        if (look > 1) t.Add(Of(c => Forge.Gem(c, new(0, 0.98f, 0), 0.26f, 0.8f)), Glow(Jade, 0.5f), colour: Jade);
        Strap(t);
        return t.Done();
    }

    public static Thing KiteShield(int degree)
    {
        int look = LookOf(degree);
        var t = new Thing { Name = "west shield", Side = 1, Strapped = true };
        float k = 1 + 0.05f * look;
        Vector2[] half =
        [
            new(2.0f, 0), new(1.95f + 0.15f * look, 0.7f), new(1.85f + 0.25f * look, 1.5f), new(1.0f, 1.62f), new(0, 1.52f), new(-1.0f, 1.22f),
            new(-1.9f, 0.72f), new(-2.7f, 0)
        ];
        var rim = half.Concat(half.Skip(1).SkipLast(1).Reverse().Select(p => new Vector2(p.X, -p.Y))).Select(p => p * k).ToArray();
        t.Add(Of(c => Dish(c, rim, 0.45f, 0.10f, 1)), new Look(0.5f, 0.3f, 0.15f, 0.06f, TwoSided: true), PaintShield(false, degree))
            .Add(Of(c => Dish(c, rim, 0.45f, 0.10f, -1)), Plain, Forge.PaintWood(Oak * 1.1f));
        t.Add(Of(c => Rim(c, rim, 0.20f + 0.03f * look, 0.45f)), Rich, colour: look == 0 ? White * 0.7f : Metal(look));
        if (look > 0)
            t.Add(Of(c =>
            {
                Boss(c, 0.36f, 0.52f);
                if (look > 1) foreach (var (x, z) in new[] { (1.0f, 0f), (-1.1f, 0f), (0f, 0.9f), (0f, -0.9f) })
                    Forge.Bar(c, [
                        new(x * 0.35f, 0.55f, z * 0.35f), new(x * 0.8f, 0.50f, z * 0.8f), new(x * 1.3f, 0.32f, z * 1.3f)
                    ], w => 0.34f - 0.3f * w, _ => 0.12f, Vector3.UnitY, 5);
            }), Rich, colour: Metal(look));
        if (look > 1) t.Add(Of(c => Forge.Gem(c, new(0, 0.76f, 0), 0.22f, 0.9f)), Glow(Sky, 0.6f), colour: Sky);
        Strap(t);
        return t.Done();
    }

    static float Bow(Vector2 p, float size, float bulge) => bulge * (1 - MathF.Min(1, p.LengthSquared() / (size * size)));

    static void Dish(Cage c, Vector2[] rim, float bulge, float thick, int side)
    {
        float size = rim.Max(p => p.Length()), wide = rim.Max(p => MathF.Abs(p.Y)), high = rim.Max(p => p.X), low = rim.Min(p => p.X);
        int n = rim.Length;
        {
            int[]? before = null;
            int Add(Vector2 p) => c.Add(new(p.X, Bow(p, size, bulge) + (side > 0 ? thick : 0), p.Y), Rig.Only(Joint.Root));
            Vector2 Uv(Vector2 p) => new(0.5f + 0.5f * p.Y / wide, (p.X - low) / (high - low));
            foreach (float s in new[] { 1f, 0.72f, 0.4f })
            {
                var ring = rim.Select(p => Add(p * s)).ToArray();
                if (before != null) for (int k = 0; k < n; k++) Face([before[k], ring[k], ring[(k + 1) % n], before[(k + 1) % n]]);
                before = ring;
            }
            int heart = Add(Vector2.Zero);
            for (int k = 0; k < n; k++) Face([before![k], heart, before[(k + 1) % n]]);
            void Face(int[] q)
            {
                if (Vector3.Cross(c.Points[q[1]] - c.Points[q[0]], c.Points[q[2]] - c.Points[q[0]]).Y * side < 0) Array.Reverse(q);
                c.Faces.Add(new(q, q.Select(i => Uv(new(c.Points[i].X, c.Points[i].Z))).ToArray(), 0));
            }
        }
    }

    static void Rim(Cage c, Vector2[] rim, float wide, float bulge)
    {
        float size = rim.Max(p => p.Length());
        Forge.Bar(c, rim.Append(rim[0]).Select(p => new Vector3(p.X, Bow(p, size, bulge) + 0.05f, p.Y) * new Vector3(0.985f, 1, 0.985f)).ToArray(),
            _ => wide, _ => 0.2f, Vector3.UnitY, rim.Length * 2 + 1, true);
    }

    static void Boss(Cage c, float r, float above)
    {
        int[]? before = null;
        foreach (var (s, y) in new[] { (1.15f, -0.10f), (1.0f, 0.02f), (0.8f, 0.22f), (0.45f, 0.36f), (0.01f, 0.40f) })
        {
            int[] ring = Enumerable.Range(0, 10).Select(k =>
            {
                float a = k * MathF.Tau / 10;
                return c.Add(new(MathF.Cos(a) * r * s, above + y * r * 2, MathF.Sin(a) * r * s), Rig.Only(Joint.Root));
            }).ToArray();
            if (before != null) c.Loft(before, ring, true);
            before = ring;
        }
        c.Outward(_ => new(0, above - 0.6f, 0));
    }

    /// <summary>Brings the board close to the forearm, whose middle runs 0.72 below the mount, with a pad between and two straps round it.</summary>
    static void Strap(Thing t)
    {
        const float nearer = 0.3f;
        foreach (var part in t.Parts) for (int i = 0; i < part.Points.Length; i++) part.Points[i].Y -= nearer;
        t.Add(Of(c => Forge.Bar(c, [new(0, -0.14f, 0.4f), new(0, -0.15f, -0.5f), new(0, -0.22f, -1.4f)], _ => 0.84f, _ => 0.5f, Vector3.UnitY, 5)),
            Plain, colour: Oak * 1.1f);
        t.Add(Of(c =>
        {
            foreach (float z in new[] { -1.2f, -0.3f })
                Forge.Bar(c, [
                    new(0.5f, -0.1f, z), new(0.5f, -0.7f, z), new(0, -1.14f, z), new(-0.5f, -0.7f, z), new(-0.5f, -0.1f, z)
                ], _ => 0.05f, _ => 0.26f, Vector3.UnitZ, 9);
        }), Plain, colour: Oak * 0.7f);
    }

    static SKBitmap PaintShield(bool east, int degree)
    {
        int look = LookOf(degree);
        Vector3 ground = (east ? East : West)[degree - 1], mark = east || look > 0 ? Gold : Ivory;
        using var f = new Fabric(512, 512);
        f.In(0, 0, 1, 1).Ground(ground * 1.2f, ground * 0.8f, 0.14f).Worn(ground, 260, 0.25f);
        if (east)
        {
            for (int i = 0; i < 8; i++)
            {
                float a = i * MathF.Tau / 8;
                f.Knot(0.5f + 0.27f * MathF.Cos(a), 0.5f + 0.27f * MathF.Sin(a), 0.055f, mark, 0.9f);
            }
            f.Ring(0.5f, 0.5f, 0.38f, mark, 0.012f).Ring(0.5f, 0.5f, 0.17f, mark, 0.012f);
        }
        else
        {
            f.Patch(0.44f, 0, 0.56f, 1, mark).Patch(0, 0.50f, 1, 0.60f, mark).Patch(0.47f, 0, 0.53f, 1, ground * 0.8f)
                .Patch(0, 0.525f, 1, 0.575f, ground * 0.8f);
            if (look > 0) foreach (var (u, v) in new[] { (0.25f, 0.8f), (0.75f, 0.8f), (0.27f, 0.32f), (0.73f, 0.32f) })
                f.Knot(u, v, 0.07f, mark, 0.9f);
        }
        return f.Map;
    }
}
