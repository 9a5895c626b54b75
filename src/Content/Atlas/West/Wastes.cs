using World;

namespace Atlas;

/// <summary>What stands between the landmarks of a desert, so that no view across the sand is empty.</summary>
public static class Wastes
{
    /// <summary>Blades of rock that break through the sand, all tilted the same way, and what fell off them.</summary>
    public static Part Fin(int seed, Vector3 colour)
    {
        var m = new Part("rock_fin", Class.Obstacle);
        for (int i = 0; i < 4; i++)
        {
            float size = 1 - 0.2f * i, high = 34 + 18 * Noise.Hash(seed, i, 21), side = i % 2 * 2 - 1;
            m.Join(Rocks.Hewn(seed * 13 + i, new Vector3(26, high, 13 + 5 * Noise.Hash(seed, i, 22)) * size,
                colour * (1.04f - 0.05f * i), 0, 20, 10, 11, 0, 5),   // not of bedded stuff: tilted, its bands are the rings of a log
                Matrix4x4.CreateRotationZ(-0.34f - 0.16f * Noise.Hash(seed, i, 23))
                * Matrix4x4.CreateTranslation(i * 27 - 38, high * size * 0.42f, side * 7 * i));
        }
        for (int i = 0; i < 6; i++)
        {
            float size = 4 + 7 * MathF.Pow(Noise.Hash(seed, i, 24), 2);
            m.Join(Rocks.Hewn(seed * 29 + i, new Vector3(size, size * 0.7f, size * 0.8f), colour * 0.96f, 0, 7, 4, 6),
                Matrix4x4.CreateTranslation(-48 + i * 19, size * 0.3f, (i % 2 == 0 ? -1 : 1) * (26 + 14 * Noise.Hash(seed, i, 25))));
        }
        return m;
    }

    /// <summary>A rock that the wind has worn round: soft beds stand back, the foot is undercut, and sand lies against it.</summary>
    public static Part Blasted(int seed, Vector3 size, Vector3 colour, Vector3 sand)
    {
        const float deep = 8;   // how far it goes into the ground
        float drift = (deep + 13) / (size.Y + deep);   // the share of its height that is sand
        var m = new Part("wind_rock", Class.Obstacle);
        // whole pictures, or a seam would show
        float repeat = Material.Of(Stuff.Strata).Repeat, around = repeat * MathF.Max(1, MathF.Round((size.X + size.Z) * 3 / repeat));
        float Bed(float v) => Noise.Smooth(v * size.Y / 9 + 20, 3, 0, seed) - 0.5f;
        m.Add(Stuff.Strata, Shapes.Sheet(22, 18, (u, v) =>
        {
            float a = u % 1 * MathF.Tau, x = MathF.Cos(a), z = MathF.Sin(a), t = MathF.Max(0, (v - drift) / (1 - drift)),
                lobes = Noise.Layers(x * 1.3f + 20 + seed, z * 1.3f + v * 0.7f + 20, 3, 0, seed) - 0.5f,
                wide = MathF.Pow(MathF.Max(0, 1 - MathF.Pow(t, 2.8f)), 0.5f) * (0.90f + 0.16f * Step(0, 0.3f, t) - 0.22f * t);
            wide *= 1 + 0.7f * lobes + 0.22f * Bed(v) * Step(0, 0.1f, t);
            wide += 0.5f * Step(drift, 0, v);
            return new(x * size.X * wide + 0.16f * size.X * t * t, v * (size.Y + deep) - deep, z * size.Z * wide);
        }, colour, (u, v) => new(u * around, v * size.Y), (_, v) =>
            Vector3.Lerp(sand, colour * (0.94f + 0.22f * Bed(v) + 0.08f * v), Step(drift * 0.8f, drift * 1.6f, v))), 70);
        return m;
    }

    public static Kind Fins(Vector3 colour) => new("rock_fin", Class.Obstacle, i => Fin(i, colour), 4) { Shade = 50, Near = 700 };

    public static Kind Thorns(Vector3 light, Vector3 dark) =>
        new("thorn_bush", Class.Soft, i => Plants.Bush(i, light, dark, size: 7), 3) { Shade = 14, Seen = 900 };

    /// <summary>Dead trees without the moss that hangs from those in wet places.</summary>
    public static Kind Snags() => new("dead_tree", Class.Tree, Bare, 3, Bare) { Shade = 34 };
    static Part Bare(int seed) => Trees.Dead(seed, beards: false);

    /// <summary>Bones of a beast that did not reach the wells; they are giant ones, so set them out small.</summary>
    public static Kind Ribs() => new("old_rib_pillar", Class.Obstacle, _ => Desert.Bones()) { Seen = 900, Shade = 0 };

    /// <summary>How the wind colours a dune: pale along its crest, deep on the steep side behind it.</summary>
    /// <param name="along">0 at the foot to windward, 0.7 on the crest, 1 at the foot of the steep side.</param>
    public static Vector3 Blown(Vector3 sand, float along, float share)
    {
        float crest = Step(0.44f, 0.68f, along) * Step(0.74f, 0.69f, along), steep = Step(0.68f, 0.74f, along) * Step(1, 0.84f, along);
        return sand * (Vector3.One + share * (crest * new Vector3(0.07f, 0.09f, 0.12f) - steep * new Vector3(0.12f, 0.18f, 0.20f)));
    }

    /// <summary>Tufts stand in the hollows between dunes, where some water is left.</summary>
    public static float Hollow(float along) => MathF.Max(Step(0.22f, 0.06f, along), Step(0.88f, 0.96f, along));
}
