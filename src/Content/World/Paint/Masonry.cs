/*
 * Works out the colour of paving, walls and tiles at a point (u, v), keeping no state between
 * calls. Slab and Brick find the stone a point falls in, its distance to the joint and a tone
 * shared by the whole stone; painters such as Slabs, Rubble and Bricks add noise and blend towards
 * the joint's colour. Others work out their own pattern. Each call to Layers passes its scale
 * twice, on the coordinates and as fourth argument, and the two must change together.
 */
using static World.Noise;

namespace World;

/// <summary>Paving and walls.</summary>
public static partial class Paintbox
{
    /// <summary>Flagstones in rows of uneven widths: distance to the nearest joint, a tone of its own, worn light edges.</summary>
    static (float Edge, float Tone, float Lit) Slab(float u, float v, int rows, int columns)
    {
        float wobble = (Layers(u * 12, v * 12, 2, 12, 5) - 0.5f) * 0.035f;
        float y = (v + wobble * 0.5f) * rows;
        // Wobble can push y below 0, where % gives negative results; adding rows and taking %
        // again keeps row in range.
        int row = ((int)MathF.Floor(y) % rows + rows) % rows;
        float fy = y - MathF.Floor(y);
        float x = (u + wobble * 0.5f + Hash(row, 1, 9)) * columns;
        int cell = (int)MathF.Floor(x);
        float fx = x - cell;
        // How far the joint at the left of column c is moved, up to a quarter of a column either
        // way. The column is wrapped so that joints meet where the pattern repeats.
        float Cut(int c) => (Hash((c % columns + columns) % columns, row, 4) - 0.5f) * 0.5f;
        float left = Cut(cell), right = 1 + Cut(cell + 1);
        // The moved joint may leave the point in a neighbouring stone. With fx 0.1 and left 0.2 it
        // belongs to the one before: fx becomes 1.1 and right 1.2. One step is enough, as a stone
        // is at least half a column wide.
        if (fx < left)
        {
            cell--;
            fx += 1;
            left = Cut(cell);
            right = 1 + Cut(cell + 1);
        }
        else if (fx > right)
        {
            cell++;
            fx -= 1;
            left = Cut(cell);
            right = 1 + Cut(cell + 1);
        }
        cell = (cell % columns + columns) % columns;
        float dx = MathF.Min(fx - left, right - fx) / columns, dy = MathF.Min(fy, 1 - fy) / rows;
        // Near a corner the distance is taken to a circle of radius 0.02, which rounds the stone.
        // With dx = dy = 0.005 edge is 0.02 - 0.0212, below 0, so that point counts as joint.
        float corner = 0.02f, ex = corner - dx, ey = corner - dy,
            edge = ex > 0 && ey > 0 ? corner - MathF.Sqrt(ex * ex + ey * ey) : MathF.Min(dx, dy);
        return (edge, Hash(cell, row, 7), fy);
    }

    public static Vector4 Slabs(float u, float v, int rows, int columns)
    {
        var (edge, tone, lit) = Slab(u, v, rows, columns);
        float grain = Layers(u * 24, v * 24, 4, 24, 11), wear = Layers(u * 6, v * 6, 3, 6, 12);
        float c = 0.70f + tone * 0.22f + (grain - 0.5f) * 0.20f + (wear - 0.5f) * 0.20f;
        c += 0.10f * Step(0.004f, 0.008f, edge) * Step(0.020f, 0.008f, edge) * (0.4f + lit);   // rubbed edge catches light
        // With the larger bound first, Step falls as its input grows: the joint is full below
        // 0.002 and gone from 0.0065. The grain added to edge frays it.
        float joint = Step(0.0065f, 0.002f, edge + (grain - 0.5f) * 0.004f);
        return Vector4.Lerp(Grey(c, 0.05f * (Hash((int)(tone * 999), 1, 8) - 0.4f) * 2), new(0.43f, 0.41f, 0.33f, 1), joint * 0.8f);
    }

    /// <summary>The same slabs without their joints. Alpha tells how soon each is missing where paving ends; they break before they go.</summary>
    public static Vector4 Loose(float u, float v)
    {
        // Rows and columns must be the same here and in the call to Slabs, or the alpha would not
        // follow the painted stones.
        var (edge, tone, _) = Slab(u, v, 7, 5);
        // Hashing the tone gives one value for the whole slab, so firm lies between exp(-1.2) =
        // 0.30 and 1 and only chips vary it within.
        float chips = Layers(u * 20, v * 20, 3, 20, 21) - 0.5f, firm = MathF.Exp(-1.2f * Hash((int)(tone * 9973), 5, 22));
        return Slabs(u, v, 7, 5) with { W = firm * (1 + chips * 0.6f) * Step(0.001f, 0.006f, edge + chips * 0.006f) };
    }

    public static Vector4 Courses(float u, float v)
    {
        const int rows = 6;
        float wob = (Layers(u * 10, v * 10, 2, 10, 31) - 0.5f) * 0.012f, y = (v + wob) * rows;
        int row = ((int)MathF.Floor(y) % rows + rows) % rows;
        float fy = y - MathF.Floor(y);
        // Odd rows move by half a stone. The number of rows has to stay even, or two unmoved rows
        // would meet where the pattern repeats.
        float x = (u + wob) * 3 + (row % 2) * 0.5f;
        int cell = ((int)MathF.Floor(x) % 3 + 3) % 3;
        float fx = x - MathF.Floor(x);
        float edge = MathF.Min(MathF.Min(fx, 1 - fx) / 3, MathF.Min(fy, 1 - fy) / rows), tone = Hash(cell, row, 33),
            grain = Layers(u * 20, v * 20, 4, 20, 34), stain = Layers(u * 4, v * 4, 3, 4, 35);
        float c = 0.74f + tone * 0.13f + (grain - 0.5f) * 0.22f + (stain - 0.5f) * 0.2f + 0.09f * Step(0.72f, 0.93f, fy) - 0.08f * Step(0.3f, 0, fy);
        return Vector4.Lerp(Grey(c, (tone - 0.5f) * 0.08f), new(0.47f, 0.44f, 0.40f, 1), Step(0.011f, 0.003f, edge) * 0.9f);
    }

    public static Vector4 Rubble(float u, float v)
    {
        var (edge, tone, lit) = Slab(u, v, 10, 5);
        float grain = Layers(u * 28, v * 28, 3, 28, 251);
        // Lit is the height within the row, 0 to 1, so one side of a stone is lightened and the
        // other darkened; the factor with edge keeps the light out of the joint.
        float c = 0.62f + tone * 0.32f + (grain - 0.5f) * 0.26f + 0.12f * Step(0.6f, 0.95f, lit) * Step(0.003f, 0.012f, edge)
            - 0.10f * Step(0.3f, 0, lit);
        return Vector4.Lerp(Grey(c, (Hash((int)(tone * 977), 3, 252) - 0.5f) * 0.12f), new(0.27f, 0.26f, 0.27f, 1),
            Step(0.011f, 0.003f, edge + (grain - 0.5f) * 0.008f) * 0.85f);
    }

    /// <summary>
    /// Regular bond, odd rows moved by half a brick. Needs u and v of 0 or more, as negative cells
    /// are not wrapped, and an even number of rows. In row 1 of 5 columns, u = 0.95 gives x = 5.25,
    /// and cell 5 wraps to 0.
    /// </summary>
    static (float Edge, float Tone) Brick(float u, float v, int rows, int columns)
    {
        float y = v * rows;
        int row = (int)MathF.Floor(y);
        float fy = y - row, x = u * columns + (row & 1) * 0.5f;
        int cell = (int)MathF.Floor(x);
        float fx = x - cell;
        return (MathF.Min(MathF.Min(fx, 1 - fx) / columns, MathF.Min(fy, 1 - fy) / rows), Hash(cell % columns, row % rows, 281));
    }

    public static Vector4 Bricks(float u, float v)
    {
        var (edge, tone) = Brick(u, v, 14, 5);
        float grain = Layers(u * 32, v * 32, 2, 32, 282), stain = Layers(u * 3, v * 3, 3, 3, 283);
        float c = 0.80f + (tone - 0.5f) * 0.26f + (grain - 0.5f) * 0.16f + (stain - 0.5f) * 0.16f;
        return Vector4.Lerp(Grey(c, (tone - 0.5f) * 0.14f), Grey(0.66f, 0.04f), Step(0.006f, 0.002f, edge));
    }

    /// <summary>Brick wall with glazed bricks set in lozenges.</summary>
    public static Vector4 GlazedBricks(float u, float v)
    {
        const int n = 32;
        int x = (int)(u * n), y = (int)(v * n);
        float fx = u * n % 1, fy = v * n % 1, edge = MathF.Min(MathF.Min(fx, 1 - fx), MathF.Min(fy, 1 - fy));
        // a and b count along the two diagonals and repeat after 16 bricks; 64 keeps b from going
        // negative. The first match below wins: at x = 3, y = 13 has a = 0 and is cobalt, y = 14
        // has a = 1 and is turquoise, y = 15 is plain brick.
        int a = (x + y) % 16, b = (x - y + 64) % 16, d = Math.Abs((x % 16) - 8) + Math.Abs((y % 16) - 8);
        float tone = Hash(x, y, 291);
        var brick = new Vector4(0.86f, 0.70f, 0.50f, 1);
        var turquoise = new Vector4(0.12f, 0.62f, 0.66f, 1);
        var cobalt = new Vector4(0.10f, 0.24f, 0.56f, 1);
        var c = a == 0 || b == 0 ? cobalt : d is 2 or 3 ? turquoise : d == 0 ? new(0.95f, 0.94f, 0.86f, 1) : a is 1 or 15
            || b is 1 or 15 ? turquoise : brick;
        c *= 0.88f + 0.2f * tone + (Layers(u * 20, v * 20, 2, 20, 292) - 0.5f) * 0.12f;
        c *= 1 - 0.22f * Step(0.14f, 0.04f, edge);
        c.W = 1;
        return c;
    }

    public static Vector4 SmallTiles(float u, float v)
    {
        var (edge, tone) = Brick(u, v, 8, 8);
        float c = 0.84f + (tone - 0.5f) * 0.22f + (Layers(u * 6, v * 6, 2, 6, 321) - 0.5f) * 0.14f;
        return Grey(c * (1 - 0.28f * Step(0.010f, 0.002f, edge)), -0.02f);
    }

    /// <summary>Eight-pointed stars and crosses in cobalt, turquoise, white and gold.</summary>
    public static Vector4 Stars(float u, float v)
    {
        Vector4 cobalt = new(0.09f, 0.25f, 0.60f, 1), turquoise = new(0.13f, 0.66f, 0.70f, 1), white = new(0.96f, 0.96f, 0.90f, 1),
            gold = new(0.95f, 0.74f, 0.30f, 1), deep = new(0.06f, 0.42f, 0.52f, 1);
        // x and y run from 0 in the middle of each half tile to 1 at its border. The smaller of an
        // upright and a slanted square's distance outlines both together, an eight-pointed star:
        // (0.5, 0.5) gives 0.5, turquoise, and (0.5, 0) gives 0.35, cobalt.
        float x = MathF.Abs(u * 2 % 1 * 2 - 1), y = MathF.Abs(v * 2 % 1 * 2 - 1), star = MathF.Min(MathF.Max(x, y), (x + y) * 0.7071f);
        float qx = 1 - x, qy = 1 - y, corner = MathF.Min(MathF.Max(qx, qy), (qx + qy) * 0.7071f);
        var c = star < 0.13f ? gold : star < 0.20f ? white : star < 0.40f ? cobalt : star < 0.45f ? gold : star < 0.62f ? turquoise
            : star < 0.68f ? white : corner < 0.12f ? white : corner < 0.24f ? gold : corner < 0.30f ? white : deep;
        float tone = 0.90f + 0.16f * Hash((int)(u * 40), (int)(v * 40), 301) + (Layers(u * 4, v * 4, 2, 4, 302) - 0.5f) * 0.14f;
        c *= tone;
        c.W = 1;
        return c;
    }

    /// <summary>A running vine between lines; v goes once over the height of the band.</summary>
    public static Vector4 Tendril(float u, float v)
    {
        Vector4 cobalt = new(0.08f, 0.22f, 0.55f, 1), turquoise = new(0.15f, 0.68f, 0.72f, 1), white = new(0.97f, 0.97f, 0.91f, 1),
            gold = new(0.95f, 0.75f, 0.32f, 1);
        float edge = MathF.Min(v, 1 - v);
        // Tests run from the rim inwards, then from front to back: blossom, stem, leaves, ground.
        // Each relies on those above having returned.
        if (edge < 0.045f) return turquoise;
        if (edge < 0.075f) return white;
        if (edge < 0.12f) return (turquoise * 0.8f) with { W = 1 };
        if (edge < 0.14f) return gold;
        // Four blossoms share two waves of the stem, each in the hollow of a bend: at u = 0.125
        // the stem is at 0.70 and the blossom's middle at 0.41.
        float stem = 0.5f + 0.20f * MathF.Sin(u * MathF.Tau * 2), x = u * 4 % 1 - 0.5f, side = (int)(u * 4) % 2 == 0 ? 1 : -1;
        Vector2 d = new(x * 0.6f, v - (0.5f - 0.09f * side));
        float r = d.Length(), a = MathF.Atan2(d.Y, d.X), petals = 0.115f + 0.028f * MathF.Cos(a * 6);
        if (r < 0.035f) return gold;
        if (r < petals) return white;
        if (r < petals + 0.022f) return turquoise;
        if (MathF.Abs(v - stem) < 0.024f) return white;
        float leaf = MathF.Abs(v - stem - 0.09f * MathF.Sin(u * MathF.Tau * 16));
        if (leaf < 0.022f) return turquoise;
        return (cobalt * (0.92f + 0.16f * Hash((int)(u * 60), (int)(v * 30), 311))) with { W = 1 };
    }

    /// <summary>Hand-smoothed mud: soft smears, straw, here and there a patch washed bare.</summary>
    public static Vector4 Mud(float u, float v)
    {
        // Unequal scales stretch the noise: 8 by 32 makes smears long in u, 90 by 24 below makes
        // straws long in v.
        float smear = Smooth(u * 8, v * 32, 8, 201);
        float broad = Layers(u * 4, v * 4, 4, 4, 202), grain = Layers(u * 48, v * 48, 2, 48, 203);
        float straw = Step(0.80f, 0.92f, Smooth(u * 90, v * 24, 0, 204)), bare = Step(0.60f, 0.70f, Layers(u * 5, v * 5, 3, 5, 205));
        return Grey(0.86f + (broad - 0.5f) * 0.22f + (smear - 0.5f) * 0.09f + (grain - 0.5f) * 0.10f + straw * 0.05f - bare * 0.09f,
            (broad - 0.5f) * 0.08f);
    }

    public static Vector4 Limewash(float u, float v)
    {
        float clouds = Layers(u * 4, v * 4, 4, 4, 51), grain = Layers(u * 40, v * 40, 2, 40, 53);
        return Grey(0.93f + (clouds - 0.5f) * 0.2f + (grain - 0.5f) * 0.05f, 0.02f + (0.5f - clouds) * 0.07f);
    }

    public static Vector4 Veins(float u, float v)
    {
        // Noise crosses 0.5 along winding lines, so the distance from 0.5 draws a thread there
        // that fades out at wide.
        float Thread(int times, int seed, float wide) => Step(wide, 0, MathF.Abs(Layers(u * times, v * times, 4, times, seed) - 0.5f));
        float c = 0.62f + (Layers(u * 4, v * 4, 4, 4, 261) - 0.5f) * 0.9f + (Layers(u * 24, v * 24, 3, 24, 263) - 0.5f) * 0.3f;
        var stone = Vector4.Lerp(new(c * 0.86f, c, c * 0.91f, 1), new(0.20f, 0.30f, 0.26f, 1), 0.45f * Thread(7, 264, 0.02f));
        return Vector4.Lerp(stone, new(0.92f, 0.96f, 0.84f, 1), 0.55f * Thread(5, 262, 0.025f));
    }
}
