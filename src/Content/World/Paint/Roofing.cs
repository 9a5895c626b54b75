using static World.Noise;

namespace World;

/// <summary>Tiles, slates and scales.</summary>
public static partial class Paintbox
{
    /// <summary>Rows of half-round cover tiles over darker hollow ones; v climbs the slope.</summary>
    public static Vector4 RoundTiles(float u, float v)
    {
        const int columns = 7, rows = 6;
        float x = u * columns, fx = x - MathF.Floor(x);
        int column = (int)x;
        bool cover = fx < 0.46f;
        float across = cover ? fx / 0.46f * 2 - 1 : (fx - 0.46f) / 0.54f * 2 - 1;
        float y = v * rows + (cover ? 0 : 0.5f) + (Hash(column, 3, 83) - 0.5f) * 0.1f;
        int row = ((int)MathF.Floor(y) + rows) % rows;
        float fy = y - MathF.Floor(y);
        float tone = Hash(column * 2 + (cover ? 1 : 0), row, 81), grain = Layers(u * 28, v * 28, 3, 28, 82),
            moss = Step(0.55f, 0.8f, Layers(u * 5, v * 5, 3, 5, 84));
        float round = cover ? MathF.Sqrt(MathF.Max(0, 1 - across * across)) : 0;
        float c = cover ? 0.34f + 0.50f * round + 0.14f * Step(0.75f, 0, MathF.Abs(across + 0.3f)) : 0.22f + 0.22f * across * across * 0.6f + 0.06f;
        c += (tone - 0.5f) * 0.14f + (grain - 0.5f) * 0.16f;
        c *= 0.80f + 0.26f * Step(1.0f, 0.1f, fy);   // each tile rises towards its lower lip
        c += (cover ? 0.16f : 0.08f) * Step(0.16f, 0.03f, fy);   // lit lip
        c *= 1 - 0.45f * Step(0.86f, 0.99f, fy);   // shade under the next one
        return Vector4.Lerp(Grey(c, (tone - 0.5f) * 0.06f), new Vector4(c * 0.86f, c * 0.98f, c * 0.72f, 1), moss * 0.5f);
    }

    /// <summary>The edge of a roof seen from the front: round end discs and drip tiles between; v 0 = bottom.</summary>
    public static Vector4 Ends(float u, float v)
    {
        float x = u * 7, fx = x - MathF.Floor(x);
        v = v * 7 % 1;
        float d = new Vector2((fx - 0.23f) / 0.25f, (v - 0.55f) / 0.42f).Length();
        if (d < 1) return Grey(d > 0.75f ? 0.92f : d > 0.6f ? 0.5f : 0.72f - 0.1f * MathF.Cos(d * 14));
        return Grey(v > 0.85f ? 0.75f : 0.25f + 0.25f * v);
    }

    /// <summary>Ridges are laid of thin tiles: lines along, a joint now and then.</summary>
    public static Vector4 Layered(float u, float v)
    {
        float y = u * 6, f = y - MathF.Floor(y), joint = (v * 2 + Hash((int)y, 0, 131)) % 1;
        return Grey(0.58f + 0.28f * Step(0.1f, 0.6f, f) - 0.2f * Step(0.85f, 1, f) - 0.25f * Step(0.05f, 0, joint)
            + (Layers(u * 16, v * 16, 3, 16, 132) - 0.5f) * 0.24f);
    }

    /// <summary>Thin split stones in uneven rows; each lies over the one below.</summary>
    public static Vector4 Slates(float u, float v)
    {
        const int rows = 9;
        float wob = (Layers(u * 14, v * 14, 2, 14, 241) - 0.5f) * 0.03f, y = (v + wob) * rows;
        int row = ((int)MathF.Floor(y) % rows + rows) % rows;
        float fy = y - MathF.Floor(y), x = u * 7 + row * 0.47f + Hash(row, 2, 242) * 0.5f;
        int cell = ((int)MathF.Floor(x) % 7 + 7) % 7;
        float fx = x - MathF.Floor(x);
        float tone = Hash(cell, row, 243), lip = 0.10f + 0.10f * Hash(cell, row, 244);
        float c = 0.60f + (tone - 0.5f) * 0.30f + (Layers(u * 30, v * 30, 3, 30, 245) - 0.5f) * 0.20f
            + 0.24f * Step(lip + 0.06f, lip, fy) * Step(0, lip, fy);
        c *= 1 - 0.5f * Step(0.84f, 1, fy) - 0.3f * Step(0.05f, 0, MathF.Min(fx, 1 - fx));
        return Grey(c, (tone - 0.5f) * 0.10f);
    }

    /// <summary>Overlapping round scales, light on the free edge.</summary>
    public static Vector4 Scaled(float u, float v)
    {
        const int n = 5;
        float best = 0, tone = 0, rim = 0;
        for (int j = 1; j >= -1; j--)   // the row further along lies below
        {
            float y = v * n;
            int row = (int)MathF.Floor(y) + j;
            float x = u * n + (row & 1) * 0.5f;
            int cell = (int)MathF.Floor(x);
            float d = new Vector2(x - cell - 0.5f, (y - row) - 0.35f).Length() / 0.86f;
            if (d < 1 && (best == 0 || j < 1))
            {
                best = 1;
                tone = Hash((cell % n + n) % n, (row % n + n) % n, 141);
                rim = d;
            }
        }
        float c = 0.52f + 0.36f * rim * rim + 0.10f * tone + 0.10f * Step(0.82f, 0.92f, rim) - 0.40f * Step(0.93f, 1.0f, rim);
        return Grey(c + (Layers(u * 20, v * 20, 3, 20, 142) - 0.5f) * 0.16f);
    }
}
