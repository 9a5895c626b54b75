/*
 * Holds the colours of the eastern style and its smaller furniture: railings, lanterns, lamp
 * posts, banners and flat boats. Railing adds to a part it is given, while the others return a
 * model of their own. Lantern is the shared piece: its origin is near its top, so a caller places
 * it at the point where it hangs and must leave 3.1 times its radius free below. Curved surfaces
 * come from small local functions of two parameters, reused for what lies on or inside them.
 */
namespace World;

/// <summary>Red posts, paper lanterns and grey brick of the eastern capital; its lanterns, railings and wares stand in other towns too.</summary>
public static partial class Eastern
{
    public static readonly Vector3 Red = Colour.Of(0xD4523A), Stone = Colour.Of(0xCFC8B8), Gold = Colour.Of(0xE0B155);

    /// <summary>Posts with a rail and a lower bar. No post stands out before the rail: who runs along it would be caught there.</summary>
    public static void Railing(this Part m, Vector3 from, Vector3 to, float height, Vector3 colour, int posts,
        Stuff stuff = Stuff.Wood, float thick = 0.7f, int first = 0)
    {
        // The number given is that of the gaps, so posts = 4 sets five posts when first is 0. It
        // must be at least 1, as it is the divisor.
        for (int i = first; i <= posts; i++)
        {
            var p = Vector3.Lerp(from, to, (float)i / posts);
            if (stuff == Stuff.Stone)
                m.Block(stuff, p, colour, 0, new(thick * 1.2f, 0, thick * 1.2f), new(thick * 1.2f, height, thick * 1.2f),
                    new(thick * 1.4f, height + 0.4f, thick * 1.4f), new(thick * 0.7f, height + 2.6f, thick * 0.7f));
            else m.Bar(stuff, colour, p, p + new Vector3(0, height, 0), thick, thick);
        }
        // In stone the posts are 2.4 times thick across and their caps 2.8, so a rail of 2.8 keeps
        // them from standing out.
        m.Bar(stuff, colour * 1.05f, from + new Vector3(0, height * 0.92f, 0), to + new Vector3(0, height * 0.92f, 0),
            thick * (stuff == Stuff.Stone ? 2.8f : 1.2f), thick);
        m.Bar(stuff, colour * 0.95f, from + new Vector3(0, height * 0.45f, 0), to + new Vector3(0, height * 0.45f, 0), thick * 0.8f,
            thick * (stuff == Stuff.Stone ? 4 : 0.8f));
    }

    /// <summary>Red paper over ribs of bamboo: lit from within, it is brightest at the belly and dark along the ribs.</summary>
    public static Part Lantern(float r = 3, int ribs = 7)
    {
        var m = new Part("paper_lantern", Class.Obstacle);
        Vector3 belly = Colour.Of(0xF0552C), ends = Colour.Of(0xA82818);
        Vector2[] rings = [new(0.55f, 0), new(0.88f, 0.32f), new(1, 0.87f), new(0.9f, 1.4f), new(0.5f, 1.8f)];
        m.Add(Stuff.Lamp, Shapes.Sheet(ribs, rings.Length - 1, (u, v) =>
        {
            // The sheet has one row for each step between rings, so rounding v * 4 picks a ring
            // exactly. Adding a ring needs no other change here.
            var ring = rings[(int)MathF.Round(v * (rings.Length - 1))] * r;
            var (z, x) = MathF.SinCos(u * MathF.Tau);
            return new(x * ring.X, ring.Y - r * 1.7f, z * ring.X);
        }, belly, (u, v) => new(u * ribs * Paintbox.Rib, v), (_, v) => Vector3.Lerp(ends, belly, MathF.Sin(v * MathF.PI))), 80);
        m.Lathe(Stuff.Gold, new(0, -r * 1.95f, 0), Gold, 5, 40, new(r * 0.56f, 0), new(r * 0.58f, r * 0.26f));   // the paper closes it
        m.Lathe(Stuff.Gold, new(0, r * 0.05f, 0), Gold, 5, 40, new(r * 0.56f, 0), new(r * 0.58f, r * 0.26f), new(0, r * 0.34f));
        // The tassel is the lowest point, at -3.1 r: a lantern of radius 3 reaches 9.3 below the
        // place where it is hung.
        m.Sweep(Stuff.Cloth, Gold, 3, [new(0, -r * 3.1f, 0), new(0, -r * 1.9f, 0)], _ => new(r * 0.08f), 70);
        m.Lamps.Add(new(0, -r, 0));
        m.Lanterns.Add(new(0, -r * 0.8f, 0));
        return m;
    }

    /// <summary>A stone or wooden post that carries lanterns.</summary>
    public static Part LampPost()
    {
        var m = new Part("lamp_post", Class.Obstacle);
        var lantern = Lantern(2.9f);
        m.Block(Stuff.Stone, Vector3.Zero, Stone, 0.8f, new(3, 0, 3), new(3, 2.5f, 3), new(2, 4, 2));
        m.Lathe(Stuff.Wood, new(0, 3.5f, 0), Red, 7, 70, new(1.1f, 0), new(0.9f, 30));
        m.Sweep(Stuff.Wood, Red, 4, [
            new(-9, 31.5f, 0), new(-7.5f, 30, 0), new(0, 29.5f, 0), new(7.5f, 30, 0), new(9, 31.5f, 0)
        ], k => new Vector2(0.7f, 0.9f), 50, Vector3.UnitZ);
        m.Lathe(Stuff.Ridge, new(0, 32, 0), Colour.Of(0x93A3AE), 6, 30, new(0.5f, 0), new(5, 0.4f), new(4.8f, 1), new(1.5f, 3),
            new(0, 5));
        // At this height the top cap reaches 30.1, just into the beam, which is at about 30 there,
        // so the lanterns do not float. One model serves for both.
        foreach (int x in new[] { -1, 1 }) m.Place(lantern, new(x * 7.2f, 29, 0));
        return m;
    }

    /// <summary>A tall festival banner on a pole.</summary>
    public static Part Banner(int hue)
    {
        var m = new Part("festival_banner", Class.Obstacle);
        // The hue must not be negative, or the remainder would index outside the array.
        var cloth = new[] { Colour.Of(0xC93F2C), Colour.Of(0x2E7A8A), Colour.Of(0x5A4A86) }[hue % 3];
        m.Block(Stuff.Stone, Vector3.Zero, Stone, 0.8f, new(3.4f, 0, 3.4f), new(3.2f, 3, 3.2f), new(2, 4, 2));
        m.Lathe(Stuff.Wood, new(0, 3, 0), Red, 6, 80, new(0.9f, 0), new(0.6f, 66));
        m.Lathe(Stuff.Gold, new(0, 68.5f, 0), Gold, 6, 60, new(0.6f, 0), new(1.4f, 1.4f), new(0, 4.4f));
        m.Bar(Stuff.Wood, Red, new(-0.5f, 65, 0), new(11.5f, 65, 0), 0.7f, 0.7f);
        // v is 1 at the bar and 0 at the lower hem, at heights 64.5 and 20.5. The factor 1 - v
        // stills the wave where the cloth is tied and lets it grow downwards.
        Vector3 At(float u, float v) => new(1 + u * 10 + MathF.Sin(v * 4) * 0.4f, 64.5f - (1 - v) * 44, MathF.Sin(v * 7 + u * 2) * 1.5f * (1 - v));
        float[] columns = [0, 0.09f, 0.12f, 0.88f, 0.91f, 1];   // a narrow step between border and field keeps the edge sharp
        m.Add(Stuff.Cloth, Shapes.Sheet(5, 9, (u, v) => At(columns[(int)MathF.Round(u * 5)], v), cloth, null,
            (u, v) => MathF.Abs(u - 0.5f) > 0.35f ? Gold : cloth * (0.9f + 0.15f * v)), 80);
        for (int i = 0; i < 3; i++)   // emblem: a ring, a disc, a ring
        {
            // The emblems sit at v 0.80, 0.56 and 0.32; the middle one has almost no hole, so it
            // reads as a disc.
            float v = 0.80f - i * 0.24f, near = i == 1 ? 0.02f : 0.17f, far = i == 1 ? 0.25f : 0.28f;
            m.Add(Stuff.Cloth, Shapes.Sheet(14, 1, (a, b) =>
            {
                float r = float.Lerp(far, near, b);
                // The cloth is 10 wide and 44 high, and 0.23 * 44 is about 10, so the circles stay
                // round; other proportions need another factor. Going through At makes the emblem
                // follow the folds, 0.3 in front of them.
                return At(0.5f + MathF.Cos(a * MathF.Tau) * r, v + MathF.Sin(a * MathF.Tau) * r * 0.23f) - new Vector3(0, 0, 0.3f);
            }, Gold * 1.1f), 80);
        }
        return m;
    }

    /// <summary>A flat boat with a woven roof and a lantern, bow towards +x, waterline at y 0.</summary>
    public static Part Sampan(float length = 46)
    {
        var m = new Part("flat_boat", Class.Walkway);
        var wood = Colour.Of(0x94684A);
        float beam = length * 0.11f;
        Vector3 Skin(float t, float v)
        {
            // The sine's angle runs from 0.12 to 0.90 of pi, where it stays positive; a negative
            // value raised to 0.6 would give NaN. The bottom is flat at -2, while the rim is at
            // 3.4 near the middle and climbs to about 7.4 at the stern and 10.8 at the bow.
            float half = beam * MathF.Pow(MathF.Sin(MathF.PI * (0.12f + 0.78f * t)), 0.6f),
                y = -2 + v * (5.4f + 9 * MathF.Pow(MathF.Abs(t - 0.45f) * 1.7f, 3));
            return new((t - 0.5f) * length, y, half * (0.55f + 0.45f * v));
        }
        foreach (int side in new[] { -1, 1 })
        {
            m.Add(Stuff.Wood, Shapes.Sheet(10, 2, (u, v) => Skin(side < 0 ? u : 1 - u, v) * new Vector3(1, 1, side), wood, null,
                (_, v) => wood * (0.8f + 0.35f * v)), 60);
            // The inner planking is the same skin drawn in to 0.96 of its width, with u reversed
            // against the outer side so that it faces inwards. It runs from the rim down to v =
            // 0.2.
            m.Add(Stuff.Wood,
                Shapes.Sheet(10, 1, (u, v) => Skin(side > 0 ? u : 1 - u, 1 - v * 0.8f) * new Vector3(1, 1, side * 0.96f), wood * 0.8f), 60);
        }
        m.Add(Stuff.Wood, Shapes.Sheet(10, 2, (u, v) =>
        {
            // The deck takes the hull's width at v = 0.3, above the lower edge of the inner
            // planking, so no gap opens between them.
            var p = Skin(u, 0.3f);
            return p with { Z = p.Z * (v * 2 - 1) };
        }, wood * 0.9f), 60);
        m.Add(Stuff.Cloth, Shapes.Sheet(6, 7, (u, v) =>
        {
            // Half a turn makes the arch of the roof. Its feet are at height 3 and 0.96 of the
            // beam, just inside the rim amidships.
            float a = v * MathF.PI;
            return new(length * (-0.20f + 0.36f * u), 3 + MathF.Sin(a) * 8, -MathF.Cos(a) * beam * 0.96f);
        }, Colour.Of(0xC7A873), null, (u, _) => Colour.Of(0xC7A873) * (MathF.Round(u * 6) % 2 == 0 ? 1 : 0.82f)), 60);
        m.Bar(Stuff.Wood, wood, new(length * 0.38f, 2, 0), new(length * 0.40f, 17, 0), 0.6f, 0.6f);
        m.Place(Lantern(2), new(length * 0.40f, 17, 0));
        return m;
    }
}
