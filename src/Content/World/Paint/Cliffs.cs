using static World.Noise;

namespace World;

/// <summary>Natural rock, near and far.</summary>
public static partial class Paintbox
{
    /// <summary>Broad brush strokes along the layers of the stone over worn faces, a few cracks, no net of lines.</summary>
    public static Vector4 Boulder(float u, float v)
    {
        float warp = Layers(u * 4, v * 4, 3, 4, 41), layer = Smooth(u * 4, v * 18, 2, 44) * 0.6f + Smooth(u * 8, v * 32, 8, 45) * 0.4f,
            grain = Layers(u * 32, v * 32, 3, 32, 43), chip = Smooth(u * 12, v * 12, 12, 46);
        float crack = MathF.Abs(Layers(u * 4, v * 4, 3, 4, 42) - 0.5f) * 2, where = Step(0.55f, 0.7f, Layers(u * 3, v * 3, 2, 3, 47));
        float face = Faces(u, v).Y - 0.56f;
        return Grey(0.74f + (warp - 0.5f) * 0.20f + (layer - 0.5f) * 0.20f + (grain - 0.5f) * 0.12f + 0.05f * Step(0.7f, 0.8f, chip) + 0.5f * face
            - 0.20f * where * Step(0.06f, 0, crack), (warp - 0.5f) * 0.16f);
    }

    /// <summary>Beds of rock lying on each other, worn round by wind: no edge runs far and no joint stands upright, or it would be planks.</summary>
    public static Vector4 Beds(float u, float v)
    {
        float y = v + (Layers(u * 3, v * 3, 3, 3, 231) - 0.5f) * 0.13f + (Layers(u * 20, v * 20, 3, 20, 232) - 0.5f) * 0.022f,
            bed = y * 13 + 0.45f * MathF.Sin(y * 3 * MathF.Tau) + 0.08f * MathF.Sin(y * 7 * MathF.Tau + 1);   // thick ones and thin ones
        int here = (int)MathF.Floor(bed);
        float f = bed - here, tone = float.Lerp(Hash((here + 13) % 13, 1, 233), Hash((here + 14) % 13, 1, 233), Step(0.7f, 1, f)) - 0.5f,
            hollow = Step(0.30f, 0.60f, Layers(u * 7, v * 7, 2, 7, 234)), worn = Layers(u * 9, v * 9, 4, 9, 235) - 0.5f,
            grain = Layers(u * 56, v * 56, 3, 56, 236) - 0.5f;
        float c = 0.78f + 0.18f * tone + 0.26f * worn + 0.20f * grain + 0.08f * hollow * Step(0.5f, 0.85f, f)
            - 0.18f * hollow * Step(0.30f, 0.05f, f) * Step(0, 0.05f, f);
        return Grey(c, tone * 0.10f + worn * 0.08f);
    }

    /// <summary>
    /// Steep rock as a height picture lit from above: broken ribs, clefts between them, moss on what lies flat. Meshes stretch it upwards.
    /// </summary>
    public static Vector4 Crag(float u, float v)
    {
        static float High(float u, float v)
        {
            float wu = u + (Smooth(u * 4, v * 4, 4, 211) - 0.5f) * 0.16f, wv = v + (Smooth(u * 4, v * 4, 4, 212) - 0.5f) * 0.16f, sum = 0, amp = 1;
            int f = 5;
            for (int i = 0; i < 5; i++)
            {
                float n = MathF.Abs(Smooth(wu * f, wv * f, f, 213 + i) * 2 - 1);
                sum += amp * (i < 2 ? n : 1 - n);
                amp *= 0.5f;
                f *= 2;
            }
            return sum;
        }
        const float e = 0.004f;
        float h = High(u, v), dx = (High(u + e, v) - h) / e, dy = (High(u, v + e) - h) / e, grain = Layers(u * 64, v * 64, 2, 64, 216);
        float light = Math.Clamp(0.5f - dx * 0.022f - dy * 0.030f, 0, 1), hollow = Step(0.25f, 0.85f, h), flat = Step(0.62f, 0.9f, light);
        float c = (0.40f + 0.52f * light) * (0.62f + 0.38f * hollow) + (grain - 0.5f) * 0.12f;
        float moss = flat * Step(0.48f, 0.62f, Layers(u * 6, v * 6, 3, 6, 217));
        return Vector4.Lerp(Grey(c, (Smooth(u * 5, v * 5, 5, 218) - 0.5f) * 0.10f), new(c * 0.82f, c * 0.98f, c * 0.66f, 1), moss * 0.75f);
    }

    /// <summary>Rock as frost splits it: large faces, each turned another way and broken into smaller ones, dark where they part.</summary>
    public static Vector4 Faces(float u, float v)
    {
        float wu = u + (Layers(u * 6, v * 6, 2, 6, 251) - 0.5f) * 0.10f, wv = v + (Layers(u * 6, v * 6, 2, 6, 252) - 0.5f) * 0.10f,
            light = 0, joint = 0;
        foreach (var (n, seed, tilt, dark) in new[] { (4, 253, 0.34f, 0.07f), (9, 256, 0.20f, 0.04f), (21, 259, 0.09f, 0) })
        {
            float x = wu * n, y = wv * n, near = 9, next = 9, face = 0;
            int i0 = (int)MathF.Floor(x), j0 = (int)MathF.Floor(y);
            for (int j = j0 - 1; j <= j0 + 1; j++) for (int i = i0 - 1; i <= i0 + 1; i++)
            {
                int a = (i + n) % n, b = (j + n) % n;
                float dx = x - i - Hash(a, b, seed), dy = (y - j - Hash(a, b, seed + 1)) * 1.3f, d = dx * dx + dy * dy;
                if (d < near) (near, next, face) = (d, near, Hash(a, b, seed + 2) - 0.5f + 0.5f * dy);
                else next = MathF.Min(next, d);
            }
            light += tilt * face;
            joint = MathF.Max(joint, dark * Step(0.09f, 0.01f, MathF.Sqrt(next) - MathF.Sqrt(near)));
        }
        float rough = Crag(u, v).Y - 0.5f, stain = Layers(u * 3, v * 3, 3, 3, 263) - 0.5f;
        return Grey(Math.Clamp(0.56f + light + 0.10f * stain + 0.42f * rough - joint, 0.08f, 0.95f), stain * 0.12f);
    }

    public static Vector4 FarRock(float u, float v)
    {
        float a = Layers(u * 9, v * 9, 5, 9, 271), ridge = 1 - MathF.Abs(Layers(u * 14, v * 14, 4, 14, 272) * 2 - 1);
        return Grey(0.84f + (a - 0.5f) * 0.26f + (ridge - 0.6f) * 0.16f, 0.01f);
    }
}
