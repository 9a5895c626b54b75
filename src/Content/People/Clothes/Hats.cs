/*
 * Builds headgear as cages and hands them to Wear.Add with their look and picture. Cap and Brim
 * lay points over one half of the head and mirror them, Roll goes the whole way round, and Plume
 * bends bars along lines it is given. The first three get their places from Hair.S, out of
 * azimuth, height and distance from the head. Rims, heights and falls come in as functions of the
 * azimuth and are asked for one side only, so a piece is alike on the left and right. FurCap shows
 * how pieces combine: a cap, then a roll about its rim.
 */
namespace Humans;

/// <summary>Everything for the head, in the head's own measures: azimuth from the face (0) to the back (180), height from -90 to 90.</summary>
public static class Hats
{
    static readonly float[] Head = Rig.Only(Joint.Head);
    /// <summary>
    /// Half a head, from face to nape; Mirror supplies the rest. The ends must stay exactly 0 and
    /// 180, because Cap compares with them to lay those points on the middle plane.
    /// </summary>
    static readonly float[] Columns = [0, 12, 25, 38, 50, 61, 72, 86, 102, 120, 140, 160, 180];

    /// <summary>Skull cap with flaps: high over the face, low over ears and nape.</summary>
    public static Func<float, float> SkullCap(float front, float side, float back, float ear = 78) =>
        a => a < ear ? front + (side - front) * Soft.Step(ear * 0.45f, ear, a) : side + (back - side) * Soft.Step(ear, 135, a);

    /// <summary>Cloth, leather or metal over the skull down to a rim; beyond it the piece may fall to the neck.</summary>
    public static void Cap(this Wear w, string name, Func<float, float> rim, Func<float, float, float> push, Look look, SKBitmap map, int rows = 6,
        float hem = 0.07f, Func<float, Vector3[]>? fall = null, Vector3? trim = null)
    {
        var c = new Cage();
        int[]? before = null;
        int top = -1;
        // The fall at the nape sets how many points hang below the rim. At other azimuths fall
        // must return as many or none, since neighbouring columns are joined index by index.
        int falling = fall?.Invoke(180).Length ?? 0, n = rows + falling;
        for (int k = 0; k < Columns.Length; k++)
        {
            float a = Columns[k], low = rim(a);
            var line = Enumerable.Range(1, rows).Select(r =>
            {
                // The last row lands exactly on the rim (t = 1). The power below 1 draws the rows
                // a little towards it: of six rows, the first lies at 0.2 of the way instead of
                // 0.17.
                float t = r / (float)rows, h = 90 + (low - 90) * MathF.Pow(t, 0.9f);
                return Hair.S(a, h, push(a, h));
            }).ToList();
            if (fall != null)
            {
                var more = fall(a);
                // Where nothing falls, the rim point is repeated, so that each column keeps the
                // same length.
                line.AddRange(more.Length == 0 ? Enumerable.Repeat(line[^1], falling) : more);
            }
            // One crown point serves all columns; it lies on the middle plane, so both halves can
            // meet in it.
            if (top < 0) top = c.Add(Hair.S(0, 90, push(0, 90)) with { X = 0 }, Head);
            var ids = line.Select((p, i) =>
            {
                if (a is 0 or 180) p.X = 0;
                return c.Add(p, Carried(p));
            }).ToArray();
            if (before != null) for (int r = 0; r < ids.Length; r++)
            {
                // This half fills u from 0 to 0.5 by azimuth; v runs from 1 at the crown to 0 at
                // the last row, falling cloth included.
                float u0 = Columns[k - 1] / 360, u1 = a / 360, v1 = 1 - (r + 1f) / n, v0 = 1 - (float)r / n;
                // Repeated rim points in both columns would make a face without area. If only one
                // column repeats them, the face stays and closes the side of the fall. Places are
                // compared, as the indices differ even for equal points.
                if (r > 0 && c.Points[ids[r]] == c.Points[ids[r - 1]] && c.Points[before[r]] == c.Points[before[r - 1]]) continue;
                if (r == 0) c.Faces.Add(new([before[0], top, ids[0]], [new(u0, v1), new((u0 + u1) / 2, 1), new(u1, v1)], 0));
                else c.Faces.Add(new([before[r], before[r - 1], ids[r - 1], ids[r]], [new(u0, v1), new(u0, v0), new(u1, v0), new(u1, v1)], 0));
            }
            before = ids;
        }
        c.Mirror();
        if (hem > 0) c.Hem(w.Shape.Distant ? 0 : hem, 0, 0);
        w.Add(name, c, look, map);
        if (trim is not { } colour) return;
        var half = new List<Vector3>();
        foreach (float a in Columns)
        {
            var end = Hair.S(a, rim(a), push(a, rim(a)) + 0.02f);
            if (a == 0) end.X = 0;
            half.Add(end);
            // At the first azimuth with a fall the trim turns down along its front edge and ends
            // there; it does not follow the rim behind it.
            if (fall?.Invoke(a) is { Length: > 0 } more)
            {
                half.AddRange(more.Select(p => p + new Vector3(0.03f, 0, -0.05f)));
                break;
            }
        }
        c = new Cage();
        // The mirrored half runs backwards and lacks the point at the face, which would otherwise
        // stand twice in the line.
        Forge.Bar(c, half.Skip(1).Reverse().Select(p => p with
        {
            X = -p.X
        }).Concat(half).ToArray(), _ => 0.13f, _ => 0.09f, Vector3.UnitY, 35, false, new(0, 17, 0.5f), true);
        // The edging gets its weights by the same rule as the cloth, or the two would part when
        // the head turns.
        for (int i = 0; i < c.Points.Count; i++) c.Weights[i] = Carried(c.Points[i]);
        w.Add(name + " edge", c, Stuff.Silk, null, colour);

        // What falls to the shoulders lies still on them when the head turns
        static float[] Carried(Vector3 p) => p.Y > 16.2f ? Head : Rig.Mix(Joint.Chest, Joint.Head, Soft.Step(14.8f, 16.2f, p.Y));
    }

    /// <summary>A round cap with a turned-up fur rim and flaps over the ears.</summary>
    public static void FurCap(this Wear w, SKBitmap cloth, Vector3 fur)
    {
        // The cloth stands 0.18 off the head up to a height of 60, then rises to 0.32 at the
        // crown, which gives a slight peak.
        w.On(Slot.Head).Cap("cap", SkullCap(26, -26, -40, 70), (a, h) => 0.18f + 0.14f * MathF.Pow(Math.Clamp((h - 60) / 30, 0, 1), 1.5f),
            Stuff.Linen, cloth);
        w.FallFromUnderHat();
        w.Roll("rim", a => 31 - 14 * Soft.Step(50, 130, a), 0.17f, 0.24f, Stuff.Fur, Paints.Fur(fur));
    }

    /// <summary>A soft roll round the head: fur, a turban, a wreath.</summary>
    public static void Roll(this Wear w, string name, Func<float, float> height, float thick, float above, Look look, SKBitmap map)
    {
        var c = new Cage();
        const int around = 20, section = 6;
        int[]? first = null, before = null;
        for (int k = 0; k < around; k++)
        {
            // The height is known for one side only, so 270 degrees asks for 90.
            float a = k * 360f / around, side = a > 180 ? 360 - a : a;
            Vector3 p = Hair.S(a, height(side), above), axis = Vector3.Normalize(p with { Y = 0 } - new Vector3(0, 0, 0.07f));
            // Every second ring is a tenth thicker, which makes the roll lumpy; an even number of
            // rings keeps this regular across the join.
            float r = thick * (1 + 0.10f * (k % 2));
            int[] ring = Enumerable.Range(0, section).Select(i =>
            {
                float b = i * MathF.Tau / section;
                return c.Add(p + axis * (MathF.Cos(b) * r) + Vector3.UnitY * (MathF.Sin(b) * r * 1.25f), Head);
            }).ToArray();
            if (before != null) c.Loft(ring, before, true, 0, k / (float)around, (k - 1f) / around);
            before = ring;
            first ??= ring;
        }
        // The first ring takes 1 here instead of its earlier 0, or the whole picture would run
        // backwards through the last segment.
        c.Loft(first!, before!, true, 0, 1, 1 - 1f / around);
        w.Add(name, c.Outward(p => Vector3.Normalize(p with { Y = 0 }) * 0.85f + new Vector3(0, p.Y, 0)), look, map);
    }

    /// <summary>A rim that stands off the head: from one azimuth round the back to the other, or all round.</summary>
    public static void Brim(this Wear w, string name, Func<float, float> height, Func<float, float> reach, Func<float, float> droop, float push,
        Look look, SKBitmap map, float from = 0, int rows = 3)
    {
        var c = new Cage();
        int[]? before = null;
        const int around = 13;
        // Droop counts per unit of reach: below -1 the brim rises more than it goes outwards. The
        // rings are then joined in the opposite order, which turns the faces round, while the
        // outer edge keeps v = 0.
        bool stands = droop(from) < -1;   // like a crown, which is seen from without instead of from above
        for (int r = 0; r <= rows; r++)
        {
            float t = r / (float)rows;
            int[] ring = Enumerable.Range(0, around).Select(k =>
            {
                float a = from + (180 - from) * k / (around - 1f);
                var p = Hair.S(a, height(a), push - 0.03f);
                var away = Vector3.Normalize(p with { Y = 0 } - new Vector3(0, 0, 0.07f));
                p += (away * t + new Vector3(0, -droop(a) * MathF.Pow(t, 1.3f), 0)) * reach(a);
                if (a is 0 or 180) p.X = 0;
                return c.Add(p, Head);
            }).ToArray();
            if (before != null && stands) c.Loft(before, ring, false, 0, 1 - t + 1f / rows, 1 - t, from / 360, 0.5f);
            else if (before != null) c.Loft(ring, before, false, 0, 1 - t, 1 - t + 1f / rows, from / 360, 0.5f);
            before = ring;
        }
        c.Mirror();
        c.Hem(w.Shape.Distant ? 0 : 0.05f, 0, 0);
        w.Add(name, c, look, map);
    }

    /// <summary>Feathers, plumes, horns and pins: curved tapering pieces on the head.</summary>
    public static void Plume(this Wear w, string name, IEnumerable<Vector3[]> lines, float width, float thick, Look look, Vector3 colour,
        Vector3? normal = null, float belly = 1, Vector3? centre = null, Joint joint = Joint.Head, SKBitmap? map = null)
    {
        var c = new Cage();
        // From afar every second line is left out and the bars have four sides instead of six.
        // With belly 1 the width is a quarter at the root, about 0.92 halfway and an eighth at the
        // tip.
        foreach (var line in w.Shape.Distant ? lines.Where((_, i) => i % 2 == 0) : lines)
            Forge.Bar(c, line, t => width * (0.25f + belly * MathF.Sin(MathF.PI * MathF.Pow(t, 0.8f))) * (1 - 0.5f * t), t => thick * (1 - 0.6f * t),
                normal ?? Vector3.UnitX, w.Shape.Distant ? 4 : 6, false, centre, true);
        w.Rigid(name, c, look, colour, joint, map);
    }
}
