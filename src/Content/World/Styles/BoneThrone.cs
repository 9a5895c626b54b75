/*
 * Makes the bone furnishings of a throne room: a free-standing rib, the throne itself and a
 * three-legged brazier, each returned as a new obstacle part. Two private helpers add to a part
 * that the caller owns: one sets a horned skull at a place, the other a blue fire together with
 * its lamp. Seat uses both, Fire only the second. Shapes depend on loop indices and fixed seeds
 * alone, not on a shared random source.
 */
namespace World;

/// <summary>What the lord of all bones has made of them.</summary>
public static class BoneThrone
{
    static readonly Vector3 Bone = Colour.Of(0xE2D2B2), Old = Colour.Of(0xA89880), Dark = Colour.Of(0x4A4248);

    /// <summary>One rib, 190 high, planted upright: it leans to -z.</summary>
    public static Part Rib()
    {
        var m = new Part("bone_pillar", Class.Obstacle) { Near = 1400, Shade = 26 };
        // The height follows a sine that is almost 1 at t = 1, so the tip ends upright at about
        // 190. In depth the sine first bows the rib to +z, then the square wins: about +8 halfway
        // and -73 at the tip.
        m.Sweep(Stuff.Plaster, Bone, 8, [.. Enumerable.Range(0, 11).Select(i =>
        {
            float t = i / 10f;
            return new Vector3(0, 190 * MathF.Sin(t * 1.62f), 34 * MathF.Sin(t * 2.4f) - 96 * t * t);
        })], k => new Vector2(11 - 8.6f * k, 14 - 11 * k), 60, Vector3.UnitX, (_, k) => Vector3.Lerp(Old, Bone, Step(0, 0.5f, k)));
        // Steps of 2.4 radians scatter the five stones around the foot without two of them coming
        // to lie in one direction.
        for (int i = 0; i < 5; i++)
            m.Place(Rocks.Stone(i, Dark * 1.5f, 0), new(MathF.Cos(i * 2.4f) * 17, -3, MathF.Sin(i * 2.4f) * 17), i, 1.2f + 0.3f * (i % 3));
        return m;
    }

    /// <summary>A seat of black stone between jaws; ribs stand behind it like rays. It looks to -z.</summary>
    public static Part Seat()
    {
        var m = new Part("bone_throne_statue", Class.Obstacle) { Near = 2200, Shade = 110 };
        // Each step is 14 higher and its front edge 16 further back: -52, -36, -20, -4. The lowest
        // alone reaches down to -24, into the ground. The topmost ends at 42 + 4 = 46, the height
        // on which the seat and its back are set.
        for (int i = 0; i < 4; i++)
            m.Block(Stuff.Stone, new(0, i * 14 - 10, i * 9), Dark * (0.9f + 0.08f * i), 2, new(74 - i * 11, i == 0 ? -14 : 0, 52 - i * 7),
                new(73 - i * 11, 14, 51 - i * 7));
        m.Block(Stuff.Stone, new(0, 46, 36), Dark * 1.2f, 2, new(26, 0, 19), new(25, 17, 18));
        m.Block(Stuff.Stone, new(0, 46, 56), Dark * 1.1f, 2, new(30, 0, 8), new(24, 74, 7), new(8, 96, 5));
        foreach (int x in new[] { -1, 1 })
        {
            for (int i = 0; i < 5; i++)   // rays
            {
                // The angle is counted from upright, 0.24 for the innermost ray to 1.32 for the
                // outermost, while the length falls from 150 to 94. The feet start at 44, two
                // below the top step, so that no gap shows.
                float a = 0.24f + i * 0.27f, length = 150 - i * 14;
                Vector3 foot = new(x * (8 + i * 7), 44, 66), way = new(x * MathF.Sin(a), MathF.Cos(a), 0.12f);
                m.Sweep(Stuff.Plaster, Bone, 6, [foot, foot + way * length * 0.4f + new Vector3(x * 5, 0, 9),
                    foot + way * length * 0.75f + new Vector3(x * 3, 0, 7),
                    foot + way * length], k => new Vector2(6.5f, 5) * (1.03f - k * 0.96f), 60);
            }
            // arms
            m.Sweep(Stuff.Plaster, Bone, 7, [new(x * 30, 60, 50), new(x * 36, 72, 26), new(x * 34, 70, 6), new(x * 30, 62, -6)],
                k => new(7 - 3.4f * k), 60);
            Skull(m, new(x * 60, 22, -30), 13, x * -0.3f);
            Skull(m, new(x * 46, 58, -8), 9, x * -0.2f);
        }
        Skull(m, new(0, 132, 50), 21, 0);
        for (int i = 0; i < 9; i++) Skull(m, new((i - 4) * 15.5f, 3 + i % 2 * 2, -50 - 5 * MathF.Cos(i)), 6.5f + i % 3, 0.4f * MathF.Sin(i * 2));
        Blue(m, new(-44, 46, 20), 9, 1);
        Blue(m, new(44, 46, 20), 9, 4);
        return m;
    }

    /// <summary>
    /// Built around the origin looking to -z, so that yaw turns it about its own middle before it
    /// is moved to its place. All offsets and thicknesses are multiples of r; a new detail must be
    /// scaled likewise.
    /// </summary>
    static void Skull(Part m, Vector3 at, float r, float yaw)
    {
        var s = new Part();
        s.Add(Stuff.Plaster, Shapes.Lump(Vector3.Zero, new Vector3(0.82f, 0.86f, 1) * r, 10, 7, 0.06f, 3, Bone), 70);
        s.Add(Stuff.Plaster, Shapes.Lump(new Vector3(0, -0.62f, -0.56f) * r, new Vector3(0.52f, 0.46f, 0.5f) * r, 8, 5, 0.05f, 4, Bone * 0.96f), 60);
        foreach (int x in new[] { -1, 1 })
        {
            s.Add(Stuff.Plain, Shapes.Lump(new Vector3(x * 0.34f, -0.10f, -0.84f) * r, new Vector3(0.25f, 0.25f, 0.2f) * r, 7, 5, 0, 1,
                Dark * 0.4f), 80);
            s.Sweep(Stuff.Plaster, Old, 6, [new Vector3(x * 0.6f, 0.4f, 0) * r, new Vector3(x * 1.2f, 0.72f, 0.1f) * r,
                new Vector3(x * 1.36f, 1.3f, -0.2f) * r],
                k => new(0.22f * r * (1.04f - k)), 60);
        }
        s.Add(Stuff.Plain, Shapes.Lump(new Vector3(0, -0.44f, -1.0f) * r, new Vector3(0.1f, 0.16f, 0.1f) * r, 5, 4, 0, 1, Dark * 0.4f), 80);
        m.Place(s, at, yaw);
    }

    /// <summary>A bowl of bone in which something burns that is not wood.</summary>
    public static Part Fire()
    {
        var m = new Part("bone_brazier", Class.Obstacle) { Shade = 10 };
        for (int i = 0; i < 3; i++)
        {
            var (z, x) = MathF.SinCos(i * MathF.Tau / 3);
            m.Sweep(Stuff.Plaster, Bone, 5, [new(x * 9, -1, z * 9), new(x * 4, 11, z * 4), new(x * 8, 23, z * 8)], k => new(1.9f - 0.8f * k), 60);
        }
        m.Lathe(Stuff.Plaster, new(0, 15, 0), Old, 9, 50, new(2, 0), new(7, 4), new(6.4f, 4.4f), new(0, 2.6f));
        Blue(m, new(0, 18, 0), 7, 2);
        return m;
    }

    static void Blue(Part m, Vector3 foot, float size, int seed)
    {
        // The flames get a part of their own because the tint colours a whole part; tinting m
        // would turn the bone blue as well. Flames adds no lamp, so it is added here, at 1.6 of
        // the 4 sizes that the fire is high.
        var fire = new Part();
        Den.Flames(fire, foot, size, seed);
        m.Join(fire.Tinted(new(0.34f, 0.8f, 1.5f)), Matrix4x4.Identity);
        m.Lamps.Add(foot + new Vector3(0, size * 1.6f, 0));
    }
}
