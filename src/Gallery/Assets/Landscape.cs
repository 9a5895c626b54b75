/*
 * Paints a picture pixel by pixel from a mood and a number. Paint works out six ridge heights for
 * each column, then colours each pixel as sky with glow and lays over it the hills that reach that
 * high, far to near. Ridge shapes the hills from the number, so the same number gives the same
 * picture.
 */
namespace Gallery;

/// <summary>Hills behind hills under a sky, in the light of an hour: something to load.</summary>
static class Landscape
{
    const int Width = 1024, Height = 604;

    // Sky above, sky at the horizon, the nearest hill, where the sun or moon stands and how bright it is.
    static readonly (int Top, int Horizon, int Near, float Sun, float SunHeight, float Glow)[] Moods =
    [
        (0x39457A, 0xF2B48C, 0x2A2F45, 0.25f, 0.42f, 0.9f), (0x6FA6D8, 0xF5E6C4, 0x3F5E3C, 0.3f, 0.66f, 0.8f),
        (0x3F86D0, 0xCFE6F2, 0x47702F, 0.5f, 0.88f, 0.7f), (0x4C87C2, 0xF0DCA8, 0x5A6B2C, 0.7f, 0.7f, 0.8f),
        (0x4A3A72, 0xF5843E, 0x2B1F2E, 0.72f, 0.44f, 1f), (0x1E2450, 0xA86A8E, 0x15182B, 0.8f, 0.36f, 0.35f),
        (0x070B1E, 0x1C2B4C, 0x060A12, 0.3f, 0.8f, 0.25f), (0x0B1430, 0x48607F, 0x0A121C, 0.62f, 0.5f, 0.6f),
        (0x2B3440, 0x6F7C84, 0x1D2622, 0.4f, 0.9f, 0.1f), (0x9FB2B8, 0xE6E0CF, 0x7C8672, 0.5f, 0.6f, 0.5f),
        (0x8FB4D6, 0xF2F6FA, 0xB9CBD8, 0.35f, 0.6f, 0.6f), (0x1A0D12, 0xD2451E, 0x160A08, 0.5f, 0.34f, 1f),
    ];

    public static Texture Paint(string name, int number)
    {
        // Moods repeat after twelve, but the number also shapes the hills: 12 has the colours of 0
        // with other ridges. It must not be negative.
        var mood = Moods[number % Moods.Length];
        var (top, horizon, near) = (Rgb(mood.Top), Rgb(mood.Horizon), Rgb(mood.Near));
        var picture = new Texture(name, Width, Height) { Wrap = TextureWrap.Clamp };
        var sun = new Vector2(mood.Sun * Width, mood.SunHeight * Height);
        float[] ridge = new float[6];
        for (int x = 0; x < Width; x++)
        {
            for (int i = 0; i < ridge.Length; i++) ridge[i] = Ridge(x / 300f, i, number) * Height;
            for (int y = 0; y < Height; y++)
            {
                float far = Vector2.Distance(new(x, y), sun) / Height;
                // A wide, soft halo plus a disc. The disc is even up to 0.05 of the height, about
                // 30 pixels, and fades fast outside; both branches give 0.9 at the edge, so no
                // ring shows.
                float glow = mood.Glow * (MathF.Exp(-far * far * 9) * 0.55f + (far < 0.05f ? 0.9f : 0.9f * MathF.Exp((0.05f - far) * 90)));
                // Stays at the horizon's colour up to 30 % of the height, then climbs to the
                // top's.
                float up = MathF.Pow(Math.Clamp((y / (float)Height - 0.3f) / 0.7f, 0, 1), 0.7f);
                var color = Color.Lerp(horizon, top, up) + new Color(1, 0.86f, 0.62f) * glow;
                for (int i = 0; i < ridge.Length; i++)
                {
                    if (y > ridge[i]) continue;
                    float mist = Math.Clamp((ridge[i] - y) / 90, 0, 1) * 0.2f;
                    // Nearer rows paint over farther ones, so the order counts. The farthest takes
                    // a sixth of the near colour, the nearest all of it; mist grows over 90 pixels
                    // below the ridge and is weakest on the near rows.
                    color = Color.Lerp(Color.Lerp(horizon, near, (i + 1f) / ridge.Length), horizon, mist * (1 - i / 6f));
                }
                picture[x, y] = color.WithAlpha(1);
            }
        }
        return picture;
    }

    /// <summary>Height of a chain of hills: the nearer, the lower and rounder.</summary>
    static float Ridge(float x, int row, int seed)
    {
        float height = 0, size = 0.11f - row * 0.008f, step = 1.1f + (5 - row) * 0.35f;
        for (int octave = 0; octave < 6; octave++, size *= 0.48f, step *= 2.1f)
        {
            float bend = 1.3f * MathF.Sin(x * step * 0.37f + seed);
            // One minus the absolute sine gives pointed crests and round valleys; the bend makes
            // their spacing uneven.
            height += size * (1 - MathF.Abs(MathF.Sin(x * step + row * 17.3f + seed * 5.1f + octave * 2.7f + bend)));
        }
        // The six octaves add at most about 1.9 times the first size, so row 0 lies between 0.36
        // and 0.57 of the height, row 5 between 0.035 and 0.17.
        return 0.36f - row * 0.065f + height;
    }

    static Color Rgb(int packed) => Color.FromBytes((byte)(packed >> 16), (byte)(packed >> 8), (byte)packed);
}
