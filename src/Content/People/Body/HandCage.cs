namespace Humans;

/// <summary>
/// Palm, four fingers and a thumb from the ring of the wrist. The flesh lies on the back side of the bones, so that a closed hand leaves room for a
/// handle.
/// </summary>
public static class HandCage
{
    /// <summary>Push > 0 makes a glove.</summary>
    public static void Add(Cage cage, int[] wrist, float size, float push = 0, int tag = (int)Area.Hand, int around = 5)
    {
        float[] hand = Rig.Only(Joint.HandL);
        // Joints lie on the bones whatever the size
        int P(float x, float y, float z, float[] w) =>
            cage.Add(BodyCage.Pose(new(7.3f + (x < 1.48f ? x : 1.48f + (x - 1.48f) * MathF.Min(1, size + 0.08f)), 14.4f + y * size, z * size), w), w);
        // Five points on the back of the hand and five in the palm; the first lies in the middle of the back.
        int[] Palm(float x, float width, float back, float palm, float bow)
        {
            int At(int i, float side)
            {
                float t = i / 2f - 1, off = push * (x < 0.5f ? 2.6f : i == 0 ? 3.8f : 1);
                return P(x + bow * (1 - (t + 0.2f) * (t + 0.2f)),
                    side > 0 ? back * (1 - 0.22f * t * t) + off : palm + 0.05f * t * t - off * (i < 2 ? 1.3f : 0.5f),
                    t * (width + off), hand);
            }
            return [At(2, 1), At(1, 1), At(0, 1), At(0, -1), At(1, -1), At(2, -1), At(3, -1), At(4, -1), At(4, 1), At(3, 1)];
        }
        int[] low = Palm(0.30f, 0.33f, 0.23f, -0.10f, 0), high = Palm(0.96f, 0.43f, 0.22f, -0.035f, 0.05f);
        cage.Bridge(wrist, low, tag);
        // Where the thumb grows a glove is closed, too: a thumb that folds in would bare the skin beside it
        for (int k = 0; k < 10; k++) if (k != 2 || push > 0) cage.Add(tag, low[k], high[k], high[(k + 1) % 10], low[(k + 1) % 10]);

        int[] back = [high[2], high[1], high[0], high[9], high[8]], inside = [high[3], high[4], high[5], high[6], high[7]];
        float[] length = [0.93f, 1.0f, 0.95f, 0.78f], spread = [0.02f, 0.01f, -0.01f, -0.03f];
        for (int f = 0; f < 4; f++)
        {
            float z = -0.325f + f * 0.217f;
            var (near, far) = f == 0 ? (Joint.IndexL, Joint.Index1L) : (Joint.FingersL, Joint.Fingers1L);
            float thin = (f == 3 ? 0.88f : 1) * size / 0.92f;
            int[] Ring(float x, float r, Joint bone)
            {
                var w = Rig.Only(bone);
                float t = x - 1;
                return Enumerable.Range(0, around).Select(k =>
                {
                    float a = k * MathF.Tau / around + (around == 4 ? MathF.PI / 4 : 0);
                    return P(1 + t * length[f], 0.055f + MathF.Cos(a) * (r + push) * thin,
                        z + spread[f] * t - MathF.Sin(a) * (r * 1.04f + push) * thin, w);
                }).ToArray();
            }
            int[] before = [back[f + 1], back[f], inside[f], inside[f + 1]];
            (float X, float R, Joint Joint)[] rings =
                [(1.14f, 0.116f, near), (1.40f, 0.112f, near), (1.57f, 0.110f, far), (1.82f, 0.100f, far), (1.95f + push, 0.058f, far)];
            for (int i = 0; i < 5; i++)
            {
                int[] next = Ring(rings[i].X, rings[i].R, rings[i].Joint);
                if (i == 0)
                {
                    if (around == 4) cage.Loft([before[1], before[2], before[3], before[0]], next, true, tag);
                    else cage.Bridge([before[1], before[2], before[3], before[0]], [next[1], next[2], next[3], next[4], next[0]], tag);
                }
                else cage.Loft(before, next, true, tag);
                before = next;
            }
            cage.Add(tag, before.Reverse().ToArray());
        }

        int[] thumb = [high[2], low[2], low[3], high[3]];
        Vector3 along = Vector3.Normalize(new(0.78f, -0.16f, -0.60f)), side = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, along)),
            up = Vector3.Cross(along, side);
        (float X, float Y, float Z, float R, Joint Joint)[] pieces =
        [
            (0.62f, 0.02f, -0.50f, 0.15f, Joint.ThumbL), (0.80f, -0.01f, -0.64f, 0.125f, Joint.ThumbL),
            (0.98f, -0.04f, -0.77f, 0.118f, Joint.Thumb1L), (1.18f, -0.075f, -0.90f, 0.095f, Joint.Thumb1L),
            (1.27f, -0.09f, -0.96f, 0.045f, Joint.Thumb1L)
        ];
        for (int i = 0; i < 5; i++)
        {
            var (x, y, z, r, bone) = pieces[i];
            if (i == 4) (x, z) = (x + push, z - push);
            var w = i == 0 ? Rig.Mix(Joint.HandL, Joint.ThumbL, 0.25f) : Rig.Only(bone);
            int[] next = new[] { (-1, 1), (1, 1), (1, -1), (-1, -1) }.Select(c =>
            {
                var p = new Vector3(x, y, z) + (side * c.Item1 + up * c.Item2) * ((r + push * (i == 0 ? 4.4f : 2.2f)) * 0.82f);
                return P(p.X, p.Y, p.Z, w);
            }).ToArray();
            cage.Loft(thumb, next, true, tag);
            thumb = next;
        }
        cage.Add(tag, thumb.Reverse().ToArray());
    }

    /// <summary>A plate on the back of a gloved hand, from the wrist to the knuckles: without one a glove of leather looks like dark skin.</summary>
    public static void Guard(Cage cage, float size)
    {
        const int across = 5;
        float[] hand = Rig.Only(Joint.HandL);
        (float X, float Half, float High)[] rows = [(0.02f, 0.36f, 0.36f), (0.42f, 0.42f, 0.41f), (0.84f, 0.48f, 0.41f), (1.16f, 0.44f, 0.30f)];
        int[]? before = null;
        for (int r = 0; r < rows.Length; r++)
        {
            var (x, half, high) = rows[r];
            int[] row = Enumerable.Range(0, across).Select(k =>
            {
                float t = 2f * k / (across - 1) - 1;
                return cage.Add(BodyCage.Pose(new(7.3f + x, 14.4f + (high - 0.14f * t * t) * size, t * half * size), hand), hand);
            }).ToArray();
            if (before != null) cage.Loft(row, before, false, 0, 1 - r / 3f, 1 - (r - 1) / 3f);
            before = row;
        }
    }
}
