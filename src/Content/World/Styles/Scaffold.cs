/*
 * Builds a platform of storeys as one Part: posts and braces first, then level by level a deck,
 * rail, ladder, huts or awnings, and a lantern. One Random made from Seed is drawn on throughout,
 * so a draw added, dropped or moved shifts the chances after it. Level l has its deck at l times
 * Storey, above ground at y 0.
 */
namespace World;

/// <summary>
/// Floors of rough poles and planks against a rock wall, with ladders, rails, patched cloths and huts. Its back is at z 0, its front towards -z.
/// </summary>
public sealed record Scaffold(float Length, int Levels)
{
    public float Storey = 36, Depth = 30, Bay = 27;
    public int Seed;
    public bool Huts = true;

    public Part Build()
    {
        var m = new Part("scaffold_bldg", Class.Solid);
        var random = new Random(Seed);
        int bays = Math.Max(1, (int)(Length / Bay));
        // Bays are stretched to fill the length: 100 with a Bay of 27 gives 3 bays of 33.3. A
        // length below Bay still gets one.
        float bay = Length / bays;
        var wood = Den.Timber;
        float top = Levels * Storey;
        for (int i = 0; i <= bays; i++) foreach (float z in new[] { -Depth + 2, -2f })
        {
            float x = i * bay - Length / 2 + random.Next(-1.5f, 1.5f);
            m.Peg(Stuff.Wood, wood * random.Next(0.8f, 1.1f), new(x, -8, z),
                new(x + random.Next(-2, 2f), top + (z < -5 ? random.Next(4, 13f) : 2), z + random.Next(-1, 1f)), 1.3f);
            // Braces belong to the front row, which is told apart by z below -5, so Depth has to
            // be more than 7.
            if (i < bays && z < -5) for (int l = 0; l < Levels; l++)
                if (random.Next(3) > 0)
                {
                    bool up = random.Next(2) == 0;
                    m.Bar(Stuff.Wood, wood * 0.85f, new(x, l * Storey + (up ? 3 : Storey - 4), z - 0.8f),
                        new(x + bay, l * Storey + (up ? Storey - 4 : 3), z - 0.8f), 1.0f, 1.0f);
                }
        }
        for (int l = 1; l <= Levels; l++)
        {
            float y = l * Storey;
            Den.Deck(m, new(0, y, -Depth / 2), Length + 6, Depth + 3, Seed + l);
            Den.RopeRail(m, new(-Length / 2, y, -Depth + 1), new(Length / 2, y, -Depth + 1), bays, random);
            int door = random.Next(bays);
            // Starts from the level below, with 7 more than a storey to reach past the deck.
            m.Place(Den.Ladder(Storey + 7), new(-Length / 2 + (door + 0.5f) * bay, y - Storey, -Depth - 2));
            if (Huts) for (int i = 0; i < bays; i++)
            {
                float x = -Length / 2 + (i + 0.5f) * bay;
                // Kinds 0 and 1 make a hut, 2 makes crates under an awning, and 3 leaves the bay
                // free.
                int kind = random.Next(4);
                if (kind < 2) m.Place(Den.Shack(bay * 0.9f, Depth * 0.58f, Storey * 0.66f, Seed * 7 + i + l), new(x, y + 0.6f, -Depth * 0.29f - 1));
                else if (kind == 2)
                {
                    m.Place(Den.Crates(Seed + i), new(x, y + 0.6f, -Depth * 0.4f), random.Next(0, 3f));
                    m.Cloth(new(x - bay / 2, y + Storey * 0.8f, -1), new(x + bay / 2, y + Storey * 0.8f, -1),
                        new(x - bay / 2, y + Storey * 0.58f, -Depth - 5), new(x + bay / 2, y + Storey * 0.58f, -Depth - 5), 3,
                        Den.Dyes[random.Next(6)] * 0.92f, Den.Dyes[random.Next(6)], 4, 0.25f, i);
                }
            }
            m.Place(Den.Lantern(), new(-Length / 2 + random.Next(0, bays) * bay + 3, y + 18, -Depth - 1));
        }
        return m;
    }
}
