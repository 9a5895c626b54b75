/*
 * Works out, draws and enlivens the low plants around the player. In decides from hashes of a
 * square's indices what grows there, so plants need no storage and stay put between calls. Draw
 * asks it for the squares in reach, sorts the plants by mesh and hands over one batch per mesh,
 * which Clump makes once and keeps. Life stands apart: it builds a mesh of butterflies and birds
 * placed relative to the player.
 */
using System.Collections.Concurrent;
using Studio;

namespace World;

/// <summary>One small plant. Its colour multiplies that of the clump.</summary>
public readonly record struct Sprout(Leafage.Cell Cell, int Form, Vector3 At, float Size, float Turn, Vector3 Colour);

/// <summary>Small clumps around the player: a few crossed cards each, instanced, shrinking away towards the limit.</summary>
public static class Undergrowth
{
    /// <summary>At most one plant grows in each square of this side.</summary>
    public const float Step = 7.6f;

    const float Steep = 0.9f;   // cliffs are bare

    /// <summary>
    /// Kept meshes are shared between callers, so none may alter them. If two threads ask for a new
    /// key at once, Make may run twice, but one result is stored and returned to both.
    /// </summary>
    static readonly ConcurrentDictionary<(Leafage.Cell, int), Mesh> Clumps = [];

    /// <summary>One unit high. Normals point up, so grass is lit like the ground it stands on.</summary>
    public static Mesh Clump(Leafage.Cell cell, int form) => Clumps.GetOrAdd((cell, form), key => Make(key.Item1, key.Item2 + 1));

    static Mesh Make(Leafage.Cell cell, int seed)
    {
        var mesh = new Mesh();
        var random = new Random(seed);
        var (corner, extent) = Leafage.Where(cell);
        float foot = cell is Leafage.Cell.Wheat ? 0.58f : 0.88f;
        int cards = cell is Leafage.Cell.Turf or Leafage.Cell.Wheat ? 4 : 3;
        for (int i = 0; i < cards; i++)
        {
            // Cards are spread over half a turn, since a full turn would lay some in the same
            // plane.
            float a = i * MathF.PI / cards + random.Next(-0.3f, 0.3f), wide = cell is Leafage.Cell.Turf ? 0.95f : 0.62f;
            var side = new Vector3(MathF.Cos(a), 0, MathF.Sin(a)) * wide;
            // The foot sinks slightly below 0, so no gap shows above the ground.
            var at = new Vector3(random.Next(-0.5f, 0.5f), -0.04f, random.Next(-0.5f, 0.5f));
            var lean = new Vector3(random.Next(-0.2f, 0.2f), 1, random.Next(-0.2f, 0.2f));
            int first = mesh.Vertices.Count;
            // The corners go around the card from lower left, as Quad takes them in turn. The
            // picture is drawn in by 0.015 of its cell at each edge, to keep clear of its
            // neighbours.
            foreach (var (x, y) in new[] { (-1, 0), (-1, 1), (1, 1), (1, 0) })
                mesh.Add(at + side * x + lean * y, Vector3.Normalize(new Vector3(side.X * x * 0.3f, 1, side.Z * x * 0.3f)),
                    new(new Vector3(float.Lerp(foot, 1.08f, y)), 0.68f + 0.32f * y),
                    corner + new Vector2((x + 1) / 2f, y) * extent * 0.97f + new Vector2(0.015f * extent));
            mesh.Quad(first, first + 1, first + 2, first + 3);
        }
        return mesh;
    }

    /// <summary>What grows in a square, if anything.</summary>
    public static Sprout? In(Map map, int i, int j)
    {
        // Each property has its own last number in the hash, so place, chance, size, tone and turn
        // don't follow one another.
        float x = (i + Noise.Hash(i, j, 41)) * Step, z = (j + Noise.Hash(i, j, 42)) * Step, chance = Noise.Hash(i, j, 43);
        if (!map.Land.Area.Has(x, z, -20)) return null;
        // chance is spent drift by drift. With densities 0.3 and 0.2, a chance of 0.4 fails the
        // first, becomes 0.1 and picks the second; from 0.5 up the square stays bare. Order
        // matters once densities add up to more than 1.
        foreach (var drift in map.Drifts)
        {
            float here = drift.Density(x, z);
            if (chance >= here)
            {
                chance -= here;
                continue;
            }
            // Once a drift is picked, a failed test leaves the square empty; later drifts get no
            // turn.
            float away = map.Ways.Near(x, z).Away;
            if (away < 1 || drift.Cell != Leafage.Cell.Reeds && map.Wet(x, z)) return null;
            // Plants are smallest beside a way and reach full size 20 from it. Step with brackets
            // is the function, without them the constant above.
            float size = drift.Height * (0.75f + 0.5f * Noise.Hash(i, j, 45)) * (0.42f + 0.58f * Step(0, 20, away)),
                tone = 0.92f + 0.22f * Noise.Hash(i, j, 46);
            var at = new Vector3(x, map.Land.On(x, z), z);
            if (map.Land.Slope(x, z) > Steep || map.Around.Blocked(at, Vector3.UnitY, size)) return null;   // through no floor or stone
            return new(drift.Cell, (i + j) & 1, at, size, Noise.Hash(i, j, 47) * 6.28f,
                (drift.Tint ?? map.Ground.Colour(x, z) * 1.10f) * tone);
        }
        return null;
    }

    public static void Draw(Map map, Vector3 eye, Vector3 player, float reach, Func<Vector3, float, bool> seen, Func<Vector3, Vector3> glow,
        Action<Mesh, Copy[]> draw)
    {
        var copies = new Dictionary<(Leafage.Cell, int), List<Copy>>();
        // Walks a square of cells; the test against reach below trims it to a circle.
        int n = (int)(reach / Step) + 1, ci = (int)(player.X / Step), cj = (int)(player.Z / Step);
        for (int j = cj - n; j <= cj + n; j++) for (int i = ci - n; i <= ci + n; i++)
        {
            if (In(map, i, j) is not { } plant || !seen(plant.At, 16)) continue;
            float far = Vector2.Distance(new(plant.At.X, plant.At.Z), new(player.X, player.Z));
            // Past 0.55 of reach about a third of the plants are left out. A hash picks them, so
            // the same ones go in each frame and nothing flickers.
            if (far > reach || far > reach * 0.55f && Noise.Hash(i, j, 44) < 0.35f) continue;
            // Three fades multiply: towards the limit, close to the player and close to the eye.
            // With a reach of 200, shrinking starts at 144.
            float size = plant.Size * Step(reach, reach * 0.72f, far) * Step(2, 8, far) * Step(16, 52, Vector3.Distance(plant.At, eye));
            if (size < 0.5f) continue;
            if (!copies.TryGetValue((plant.Cell, plant.Form), out var list)) copies[(plant.Cell, plant.Form)] = list = [];
            // The order counts: scale and turn act about the plant's own foot, and only then is it
            // moved into place.
            list.Add(new(Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(plant.Turn) * Matrix4x4.CreateTranslation(plant.At),
                new(plant.Colour * glow(plant.At), 1)));
        }
        foreach (var ((cell, form), list) in copies) draw(Clump(cell, form), [.. list]);
    }

    /// <summary>Butterflies over the flowers and a few birds far up.</summary>
    public static Mesh Life(Map map, Vector3 player, Vector3 ahead)
    {
        var mesh = new Mesh();
        // The fixed seed repeats the same draws at each call, so the mesh can be built anew
        // without storing any creature.
        var random = new Random(6);
        Vector3[] hues = [Colour.Of(0xFFC23C), Colour.Of(0xF4F0FF), Colour.Of(0x7FB4FF), Colour.Of(0xFF8A4C)];
        void Wings(Vector3 at, float size, float turn, float lift, Vector3 colour, float tip1 = 0.48f)
        {
            Vector3 along = new(MathF.Sin(turn), 0.1f, MathF.Cos(turn)), out1 = new(along.Z, 0, -along.X);
            foreach (int side in new[] { -1, 1 })
            {
                var tip = out1 * side * size + new Vector3(0, lift * size, 0);
                // A tip1 under 0.1 marks a bird: a narrow root and pointed wings in place of broad
                // ones.
                int a = mesh.Add(at - along * size * (tip1 < 0.1f ? 0.16f : 0.35f), Vector3.UnitY, colour.Open()),
                    b = mesh.Add(at + along * size * (tip1 < 0.1f ? 0.16f : 0.35f), Vector3.UnitY, colour.Open()),
                    c = mesh.Add(at + tip + along * size * tip1, Vector3.UnitY, colour.Open()),
                    d = mesh.Add(at + tip - along * size * tip1, Vector3.UnitY, (colour * 0.7f).Open());
                mesh.Quad(a, b, c, d);
            }
        }
        for (int i = 0; i < 16; i++)
        {
            // ahead should be level and of length 1, so that these numbers are distances: 20
            // behind to 150 in front, 90 to either side.
            var at = player + ahead * random.Next(-20, 150f) + new Vector3(ahead.Z, 0, -ahead.X) * random.Next(-90, 90f);
            at.Y = map.Land.On(at.X, at.Z) + random.Next(9, 19f);
            if (map.Ground.At(at.X, at.Z).Grass > 0.5f) Wings(at, 1.15f, random.Next(0, 6.28f), random.Next(0.3f, 1.2f), hues[i % 4]);
        }
        // Nine birds fly 900 or more ahead and 250 to 340 above the player, staggered in depth by
        // i % 5 and in wing lift by i % 3.
        for (int i = 0; i < 9; i++)
            Wings(player + ahead * (900 + i % 5 * 46) + new Vector3(ahead.Z, 0, -ahead.X) * (i * 60 - 320 + random.Next(-20, 20f)) + new Vector3(0,
                250 + random.Next(0, 90f), 0), 12, MathF.Atan2(ahead.Z, -ahead.X) + 0.3f, 0.35f + i % 3 * 0.15f, Colour.Of(0x6C7480), 0.05f);
        return mesh;
    }
}
