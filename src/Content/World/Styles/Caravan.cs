/*
 * Builds the carts and tents of travellers and sets them out on a site. Cart and Tent each return
 * a fresh part around their own origin, with the front to -z; Rest and Wait choose between them by
 * index, put them down and scatter wares close by. Rest lines both sides of a road and places all
 * it is asked for, whereas Wait groups five places before a gate and leaves out those that are not
 * free. The random source belongs to the caller, so the order of draws decides the layout.
 */
namespace World;

/// <summary>What travels on the road and rests before every gate: carts, tents, bales.</summary>
public static class Caravan
{
    static readonly Vector3 Wood = Colour.Of(0xA87850);

    public static Part Cart(int seed, Vector3 cover)
    {
        var m = new Part("covered_cart", Class.Obstacle);
        var random = new Random(seed);
        m.Block(Stuff.Wood, new(0, 6.5f, 0), Wood, 0, new(7.5f, 0, 13), new(8.2f, 5.5f, 14), new(7.4f, 5.5f, 13.2f), new(7.2f, 1, 13));
        foreach (int x in new[] { -1, 1 })
        {
            // The hub lies as high as the wheel's radius, so the rim just touches the ground at y
            // = 0.
            Wheel(m, new(x * 9.6f, 6.4f, 1), 6.4f);
            m.Bar(Stuff.Wood, Wood * 0.9f, new(x * 5, 7, -13), new(x * 4, 3, -30), 1.1f, 1.1f);
        }
        m.Bar(Stuff.Wood, Wood * 0.8f, new(-9.5f, 6.4f, 1), new(9.5f, 6.4f, 1), 1.3f, 1.3f);
        // a cloth over three hoops, outside of the boards
        Vector3 Hoop(float u, float z)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (1 - u));
            // The squared sine is 0 at z = -13.5, 0 and 13.5, where the hoops are, and 1 halfway
            // between them, where the cloth hangs 0.7 lower. The factor sin in the next line fades
            // the sag out towards the sides.
            float sag = 0.7f * MathF.Pow(MathF.Sin(z / 13.5f * MathF.PI), 2);
            return new(cos * 8.6f, 11 + sin * (11 - sag), z);
        }
        m.Add(Stuff.Cloth, Shapes.Sheet(8, 6, (u, v) => Hoop(u, (v * 2 - 1) * 13.5f), cover, null,
            (u, v) => cover * (v is < 0.1f or > 0.9f ? 0.8f : 1)), 80);
        // drawn shut behind the goods and at the back: nobody walks into a cart that lies on its side
        foreach (float z in new[] { -6.5f, 12.5f })
            m.Add(Stuff.Cloth, Shapes.Sheet(8, 1, (u, v) =>
            {
                // Taken from the same hoop curve as the cover, but slightly smaller, so the
                // curtain stays inside it. The folds fade with 1 - v and are flat at the upper
                // edge.
                var top = Hoop(u, z);
                return new(top.X * 0.94f, float.Lerp(7, top.Y - 0.4f, v), z + 0.5f * MathF.Sin(u * 25) * (1 - v));
            }, cover * 0.8f), 80);
        // At z = -11, -9 and -7 the goods stay in front of the forward curtain at -6.5, and 7.5 is
        // the height of the cart's floor.
        for (int i = 0; i < 3; i++) Eastern.Goods(m, new(random.Next(-4, 4f), 7.5f, -11 + i * 2), random, 0.9f);
        return m;
    }

    static void Wheel(Part m, Vector3 hub, float r)
    {
        foreach (int f in new[] { -1, 1 })
            m.Add(Stuff.Wood, Shapes.Sheet(14, 1, (u, v) =>
            {
                // The factor f also reverses the way round, so that the two side faces look away
                // from each other.
                float a = u * MathF.Tau * f, q = float.Lerp(r, r * 0.82f, v);
                return hub + new Vector3(f * 0.8f, MathF.Cos(a) * q, MathF.Sin(a) * q);
            }, Wood * 0.85f), 40);
        m.Add(Stuff.Wood, Shapes.Sheet(14, 1, (u, v) =>
        {
            float a = u * MathF.Tau;
            return hub + new Vector3(0.8f - v * 1.6f, MathF.Cos(a) * r, MathF.Sin(a) * r);
        }, Wood * 0.7f), 60);
        // Four bars through the hub make eight spokes. They end at 0.9 r, hidden in a rim that
        // reaches from 0.82 r to r.
        for (int i = 0; i < 4; i++)
        {
            float a = i * MathF.PI / 4;
            var d = new Vector3(0, MathF.Cos(a), MathF.Sin(a)) * r * 0.9f;
            m.Bar(Stuff.Wood, Wood, hub - d, hub + d, 0.8f, 0.8f);
        }
        m.Add(Stuff.Wood, Shapes.Lump(hub, new(1.6f, 1.3f, 1.3f), 7, 4, 0, 1, Wood), 80);
    }

    /// <summary>Round felt tent with a painted band, or an open one of two poles.</summary>
    public static Part Tent(Vector3 hue)
    {
        var m = new Part("felt_tent", Class.Obstacle);
        var pale = Colour.Of(0xF8EBD0);
        const int sides = 14;
        float r = 19;
        m.Add(Stuff.Cloth, Shapes.Sheet(sides, 1, (u, v) =>   // down into a slope
        {
            float a = u * MathF.Tau + 0.2f;
            return new(MathF.Cos(a) * r, (v - 1) * 9, MathF.Sin(a) * r);
        }, pale * 0.85f), 70);
        foreach (var (from, to, c) in new[] { (-7f, 5f, pale), (5, 15, hue) })   // reaches the ground on a slope, too
            m.Add(Stuff.Cloth, Shapes.Sheet(sides, 1, (u, v) =>
            {
                float a = u * MathF.Tau + 0.2f, y = float.Lerp(from, to, v), q = r * (1 - 0.04f * MathF.Max(0, y / 15));
                return new(MathF.Cos(a) * q, y, MathF.Sin(a) * q);
            }, c, null, (_, v) => c * (0.85f + 0.15f * v)), 70);
        for (int i = 0; i < sides; i++)   // each strip by itself: its seams are sharp
        {
            var c = i % 2 == 0 ? pale : hue;
            m.Add(Stuff.Cloth, Shapes.Sheet(1, 4, (u, v) =>
            {
                // The offset of 0.2 is that of the walls, so the corners of roof and wall line up.
                // The roof starts 1.5 outside the wall and a little below its top, which hides the
                // joint.
                float a = (i + u) / sides * MathF.Tau + 0.2f, q = (r + 1.5f) * (1 - v) + 1.5f * v;
                return new(MathF.Cos(a) * q, 14.6f + 14 * MathF.Pow(v, 0.86f), MathF.Sin(a) * q);
            }, c, null, (_, v) => c * (0.9f + 0.12f * v)), 70);
        }
        m.Open(Opening.Carpet, new(0, 0, -r - 0.6f), 13, 14.5f);
        m.Peg(Stuff.Wood, Wood, new(0, 26, 0), new(0, 36, 0), 0.7f);
        m.Add(Stuff.Cloth, Shapes.Sheet(4, 1, (u, v) => new(u * 9, 35.4f + v * (1 - u) * 4 - 4, MathF.Sin(u * 5) * 1.2f), hue), 80);
        return m;
    }

    /// <summary>A resting caravan left and right of a road.</summary>
    public static void Rest(Site site, Random random, float road, float z, int count, Vector3[] hues)
    {
        for (int i = 0; i < count; i++)
        {
            // Sides alternate with i, and every second pair moves 52 further out: 0 and 1 are
            // near, 2 and 3 far, 4 and 5 near again. The nearest stands at road + 34, and its
            // wares come at most 32 back, so they keep 2 off the road.
            float side = i % 2 * 2 - 1, x = side * (road + 34 + random.Next(0, 30f) + i / 2 % 2 * 52), at = z - i * 26 + random.Next(-8, 8f);
            site.Put(i % 3 == 0 ? Tent(hues[i % hues.Length]) : Cart(i, hues[(i + 1) % hues.Length]), x, at,
                side * MathF.PI / 2 + random.Next(-0.5f, 0.5f), 1, 0.3f);
            site.Keep(x, at, 20);
            for (int k = 0; k < 2; k++)
                site.Put(site.Ware(random), x - side * random.Next(24, 32f), at + random.Next(-14, 14f), i, random.Next(1.4f, 2), 0);
        }
    }

    /// <summary>A few travellers who wait before a gate, beside the way that leads ahead of it.</summary>
    public static void Wait(Site site, Random random, Vector2 gate, Vector2 ahead, Vector3[] hues)
    {
        // A quarter turn of ahead. Both serve as units of length, so ahead must be normalised or
        // all distances below stretch with it.
        var aside = new Vector2(-ahead.Y, ahead.X);
        for (int i = 0; i < 5; i++)
        {
            var p = gate + ahead * (96 + i * 40) + aside * ((i % 2 * 2 - 1) * random.Next(58, 92f));
            // A taken place is dropped, not moved, so fewer than five may stand here. Its sideways
            // draw is already spent by then.
            if (!site.Free(p.X, p.Y, 16)) continue;
            site.Put(i == 2 ? Tent(hues[0]) : Cart(i, hues[i % hues.Length]), p.X, p.Y, random.Next(0, 6.28f), 1, 0.3f);
            for (int k = 0; k < 2; k++)
            {
                var ware = p + ahead * random.Next(28, 36f) * (k * 2 - 1);
                site.Put(site.Ware(random), ware.X, ware.Y, i, random.Next(1.4f, 2), 0);
            }
            site.Keep(p.X, p.Y, 30);
        }
    }
}
