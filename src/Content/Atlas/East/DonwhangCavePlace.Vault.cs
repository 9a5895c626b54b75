/*
 * Closes the cave once it is furnished. Shut collects the lamps of the things placed and makes
 * Tone from them and the Wells: it bakes light into the vertex colours of Walls, Ceilings and
 * Crown. Vault gives the height of the roof, and they all build on it, so that walls, ceiling,
 * flowers and sky fit together. Walls and Ceilings sort their pieces by hall through Of, and each
 * hall becomes a backdrop of its own. Days then hangs sky, shafts of light and dust in the Wells.
 */
using Studio;
using World;
using static World.Noise;

namespace Atlas;

// What shuts the halls: painted walls, domes over them, and the few holes through which day falls.
public sealed partial class DonwhangCavePlace
{
    /// <summary>So far over the floor the rock hangs at least: a camera that looks down on a rider from as high as it can stays below.</summary>
    public const float Headroom = 238;
    /// <summary>
    /// Must stay below the 14 at which the land in Wild begins to rise, or the slope would come
    /// through the paintings.
    /// </summary>
    const float Shell = 6;   // so deep in the rock stand the painted walls, before the land that rises behind them

    /// <summary>
    /// Centres and radii repeat those of Rock's halls; whoever moves or widens a hall there must do
    /// it here too. Rise is what the middle gains over Headroom.
    /// </summary>
    static readonly (Vector2 At, float R, float Rise)[] Domes =
    [
        (Mouth, 350, 50), (Monks, 470, 90), (Lamps, 440, 80), (Bats, 440, 80), (Saints, 560, 150), (Painters, 420, 80), (Books, 420, 80),
        (Great, 700, 260)
    ];

    /// <summary>Where the mountain is open to the sky, and how wide.</summary>
    static readonly (Vector2 At, float R)[] Wells = [(Monks + new Vector2(0, 60), 46), (Saints, 78), (Great + new Vector2(0, 566), 84)];

    /// <summary>
    /// Each dome is a bowl turned over, and the highest one counts; outside them all the rise stays
    /// 0, which leaves Headroom for the passages. In Saints, 280 from the middle, it is 150 * (1 -
    /// 0.25) = 112.5, so the roof hangs 350.5 over the floor.
    /// </summary>
    public static float Vault(float x, float z)
    {
        float rise = 0;
        foreach (var (at, r, high) in Domes) rise = MathF.Max(rise, high * (1 - MathF.Pow(To(x, z, at) / r, 2)));
        return Rock.Level(x, z) + Headroom + rise;
    }

    /// <summary>
    /// Must be the last step of Furnish: the lamps are read from Things here, and a candle placed
    /// later would throw no light on the paintings.
    /// </summary>
    void Shut()
    {
        var lamps = new LampLight(Things.SelectMany(t => t.Part.Lamps.Select(l => Vector3.Transform(l, t.Pose))), (_, _, _) => false, Candlelit);
        // Of these lamps the game knows nothing here: their light is painted
        Vector4 Tone(Vector3 at, Vector3 front, float shade)
        {
            // The cap of 0.5 keeps walls close to many candles from burning out: at shade 1 red
            // reaches at most 1 + 2.5 + 0.8 = 4.3.
            float light = MathF.Min(lamps.On(at, front, soft: true), 0.5f), day = 0;
            // Daylight counts by distance on the ground alone, not by height. Around Saints (78)
            // it is full within about 62 and gone at about 328.
            foreach (var (well, r) in Wells) day = MathF.Max(day, Step(r * 4.2f, r * 0.8f, To(at.X, at.Z, well)));
            return new(new Vector3(shade) * (Vector3.One + 5 * light * new Vector3(1, 0.66f, 0.32f) + 0.8f * day * new Vector3(1, 0.96f, 0.84f)), 1);
        }
        Look painted = new(0.1f, 0, 0.2f, 0);
        Bar("hewn_rock", Stuff.Rock, Colour.Of(0x9C7E62), 34, Rock.Level, Rock.Outline(Shell - 2, 24));
        foreach (var hall in Walls(Tone).Values) Backdrops.Add(new(hall, painted, Murals.Wall.Value));
        foreach (var hall in Ceilings(Tone).Values) Backdrops.Add(new(hall, painted, Murals.Ceiling.Value));
        // These are the five halls without a well; in the other three the sky is where the flower
        // would be.
        foreach (var (at, r) in new[] { (Mouth, 120f), (Lamps, 190), (Bats, 190), (Painters, 180), (Books, 180) })
            Backdrops.Add(new(Crown(at, r, Tone), painted, Murals.Crown.Value));
        Days();
    }

    /// <summary>The hall to which a place belongs: what is out of sight isn't drawn.</summary>
    static Mesh Of(Dictionary<Vector2, Mesh> halls, Vector2 at)
    {
        // Distance less radius, so a large hall reaches further, and a piece of passage goes to
        // the hall whose edge is nearest. At (960, 150) Monks is 160 away and Saints 190, so Monks
        // gets it.
        var hall = Rock.Bowls.MinBy(b => Vector2.Distance(b.At, at) - b.R).At;
        return halls.TryGetValue(hall, out var mesh) ? mesh : halls[hall] = new();
    }

    static Dictionary<Vector2, Mesh> Walls(Func<Vector3, Vector3, float, Vector4> tone)
    {
        // Heights over the floor. The first lies below it, so that no gap shows at the foot; the
        // last is a mark that is replaced by the true top further down.
        float[] rows = [-4, 12, 30, 56, 90, 130, 180, Murals.High];
        var halls = new Dictionary<Vector2, Mesh>();
        foreach (var line in Rock.Outline(Shell, 24))
        {
            // A whole number of repeats lets the painting close where the line meets itself. The
            // length is taken from the first step alone, so the points must be evenly spaced.
            float apart = Vector2.Distance(line[0], line[1]), repeats = MathF.Max(1, MathF.Round(line.Length * apart / Murals.Wide));
            for (int i = 0; i < line.Length; i++)
            {
                var mesh = Of(halls, line[i]);
                int first = mesh.Vertices.Count;
                // Each stretch brings both of its columns of vertices, since its neighbour may
                // belong to another hall's mesh. For the painting k isn't wrapped: the last
                // stretch ends at the full number of repeats instead of running back to 0.
                foreach (int k in new[] { i, i + 1 })
                {
                    Vector2 at = line[k % line.Length],
                        along = Vector2.Normalize(line[(k + 1) % line.Length] - line[(k + line.Length - 1) % line.Length]);
                    Vector3 front = new(-along.Y, 0, along.X), foot = new(at.X, Rock.Level(at.X, at.Y), at.Y);
                    // Four above the vault, so that the wall's edge disappears behind the ceiling.
                    float top = MathF.Max(Vault(at.X, at.Y) - foot.Y + 4, Murals.High);
                    foreach (float row in rows)
                    {
                        float high = row == Murals.High ? top : row;   // cut by hand: no wall is even
                        var p = foot + new Vector3(0, high, 0) + front * 5 * (Layers(k * 0.4f + 20, row / 60 + 20, 2, 0, 97) - 0.5f);
                        // The shade grows from 0.74 at the foot to 1.04 at 60 and falls again
                        // above 130. Higher than Murals.High the picture's top edge is held.
                        mesh.Add(p, front, tone(p, front, 0.74f + 0.3f * Step(0, 60, row) - 0.34f * Step(130, 250, row)),
                            new(k * repeats / line.Length, 1 - MathF.Min(high, Murals.High) / Murals.High));
                    }
                }
                for (int row = 0; row + 1 < rows.Length; row++)
                    mesh.Quad(first + row, first + rows.Length + row, first + rows.Length + row + 1, first + row + 1);
            }
        }
        return halls;
    }

    /// <summary>
    /// Lays the roof as a grid of squares of 40. A square is left out when all its corners are more
    /// than 16 inside the rock; the rest reach past the walls at 6 and leave no slit.
    /// </summary>
    Dictionary<Vector2, Mesh> Ceilings(Func<Vector3, Vector3, float, Vector4> tone)
    {
        const float step = 40;
        var halls = new Dictionary<Vector2, Mesh>();
        for (float z = All.Z0; z < All.Z1; z += step) for (float x = All.X0; x < All.X1; x += step)
        {
            (float X, float Z)[] corners = [(x, z), (x + step, z), (x + step, z + step), (x, z + step)];
            if (corners.Min(c => Rock.Into(c.X, c.Z)) > Shell + 10) continue;
            var mesh = Of(halls, new(x, z));
            int first = mesh.Vertices.Count;
            foreach (var (cx, cz) in corners)
            {
                // Vault's slope, taken over 16 units each way, with -16 for the height gives the
                // normal that points down into the hall.
                Vector3 p = new(cx, Vault(cx, cz), cz),
                    down = Vector3.Normalize(new(Vault(cx + 8, cz) - Vault(cx - 8, cz), -16, Vault(cx, cz + 8) - Vault(cx, cz - 8)));
                mesh.Add(p, down, tone(p, down, 0.94f - 0.34f * Step(-70, 0, Rock.Into(cx, cz))), new Vector2(cx, cz) / Murals.Field);
            }
            mesh.Quad(first, first + 1, first + 2, first + 3);
        }
        return halls;
    }

    /// <summary>A great flower where a dome is highest.</summary>
    static Mesh Crown(Vector2 at, float r, Func<Vector3, Vector3, float, Vector4> tone)
    {
        var mesh = Shapes.Sheet(32, 5, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            float x = at.X + cos * r * v, z = at.Y + sin * r * v;
            return new(x, Vault(x, z) - 3.5f, z);
        }, Vector3.One, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(u * MathF.Tau);
            return new Vector2(0.5f) + 0.495f * v * new Vector2(cos, sin);
        });
        // Tone needs the finished positions, so the colours can be set only after the sheet is
        // built.
        for (int i = 0; i < mesh.Vertices.Count; i++)
            mesh.Vertices[i] = mesh.Vertices[i] with { Normal = -Vector3.UnitY, Colour = tone(mesh.Vertices[i].Position, -Vector3.UnitY, 1) };
        return mesh;
    }

    /// <summary>Sky in the roof, light that one could climb, and dust that dances in it.</summary>
    void Days()
    {
        foreach (var (at, r) in Wells)
        {
            // The noise is read along a circle, so the ragged rim meets itself where u goes from 1
            // back to 0. The radius serves as seed and gives each well another shape.
            Vector2 Rim(float u, float v) => at + new Vector2(MathF.Cos(-u * MathF.Tau), MathF.Sin(-u * MathF.Tau))
                * (r * v * (0.86f + 0.3f * Smooth(MathF.Cos(u * MathF.Tau) * 2 + 9, MathF.Sin(u * MathF.Tau) * 2 + 9, 0, (int)r)));
            var sky = Shapes.Sheet(36, 4, (u, v) => new(Rim(u, v).X, Vault(Rim(u, v).X, Rim(u, v).Y) - 5, Rim(u, v).Y), Vector3.One);
            for (int i = 0; i < sky.Vertices.Count; i++)
            {
                // The sheet has 36 sides, thus 37 vertices a ring. The first division is of whole
                // numbers and gives the ring: 80 / 37 is 2, so away is 0.5. The last ring, at 1,
                // gets alpha 0 and lets the sky fade into the roof. Change 37 and 4 together with
                // the sheet.
                float away = i / 37 / 4f;   // from the middle
                sky.Vertices[i] = sky.Vertices[i] with
                {
                    Colour = new(Vector3.Lerp(new(0.90f, 0.97f, 1), new(1, 0.82f, 0.56f), away * away), away > 0.9f ? 0 : 1)
                };
            }
            Backdrops.Add(new(sky, Sky.Painted with { Bare = 1.3f }));
            float low = Land.On(at.X, at.Y), high = Vault(at.X, at.Y) - low;
            for (int i = 0; i < 5; i++)
            {
                // One broad shaft in the middle, four thinner ones half a radius out.
                float a = i * 2.4f, away = i == 0 ? 0 : r * 0.5f;
                Mists.Add(new(new(at.X + MathF.Cos(a) * away, low + high * 0.42f, at.Y + MathF.Sin(a) * away),
                    r * (i == 0 ? 1.25f : 0.5f), high * 0.6f,
                    new(1, 0.94f, 0.78f, i == 0 ? 0.13f : 0.09f), Veils.Cell.Shaft, 1));
            }
            for (int i = 0; i < 60; i++)
            {
                // The root spreads the dust evenly over the disc; without it the motes would crowd
                // in the middle.
                float a = i * 2.4f, away = r * 0.9f * MathF.Sqrt(Hash(i, 1, 98));
                Sparks.Add(new(new(at.X + MathF.Cos(a) * away, low + 8 + 170 * Hash(i, 2, 98), at.Y + MathF.Sin(a) * away), 0.9f,
                    new(0.8f, 0.66f, 0.4f)));
            }
        }
    }
}
