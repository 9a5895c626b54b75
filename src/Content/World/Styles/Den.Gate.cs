/*
 * Assembles the den's gatehouse as one solid part, symmetrical in plan about x = 0 with its outer
 * side to -z. For each side it sets a row of logs, then builds a watch tower around its own origin
 * and places it beside the way; beams, a shield and lanterns over the passage join the two. The
 * furnishings come from the other methods of Den. One random source with a fixed seed feeds both
 * sides, so they differ from each other, yet each build is the same.
 */
namespace World;

// The gate of the den.
public static partial class Den
{
    /// <summary>Sharpened logs between two watch towers, with a gate of beams hung open.</summary>
    public static Part Gate(float half = 86, float opening = 24)
    {
        var m = new Part("palisade_gatehouse", Class.Solid);
        var random = new Random(5);
        // With the defaults (86 - 24 - 12) / 5.2 gives 9.6, cut to 9 logs a side. If half is too
        // small for the opening, n is zero or less and no logs are set.
        int n = (int)((half - opening - 12) / 5.2f);
        foreach (int x in new[] { -1, 1 })
        {
            for (int i = 0; i < n; i++)
            {
                // The first log stands at opening + 26, where the tower's outer feet are. Logs are
                // 5.6 thick but 5.2 apart, so they overlap and leave no chink.
                float px = x * (opening + 26 + i * 5.2f), h = random.Next(50, 62f), r = 2.8f;
                m.Lathe(Stuff.Wood, new(px, -8, random.Next(-1, 1f)), Timber * random.Next(0.72f, 1.0f), 6, 60, new(r, 0), new(r, h),
                    new(r * 0.55f, h + 5), new(0.05f, h + 10));
            }
            m.Bar(Stuff.Wood, Timber * 0.9f, new(x * (opening + 20), 38, -3.6f), new(x * half, 38, -3.6f), 3, 3);
            var tower = new Part();
            foreach (int a in new[] { -1, 1 }) foreach (int b in new[] { -1, 1 })
                tower.Peg(Stuff.Wood, Timber * 0.9f, new(a * 13, -8, b * 13), new(a * 10, 92, b * 10), 2.2f, 6);
            foreach (float y in new[] { 0f, 34 }) foreach (int b in new[] { -1, 1 })
            {
                tower.Bar(Stuff.Wood, Timber * 0.8f, new(-12.5f, y + 2, b * 12.5f), new(12, y + 32, b * 12), 1.4f, 1.4f);
                tower.Bar(Stuff.Wood, Timber * 0.8f, new(12.5f, y + 2, b * 12.5f), new(-12, y + 32, b * 12), 1.4f, 1.4f);
            }
            Deck(tower, new(0, 68, 0), 30, 30, 3);
            // Each side is made anew along -z and then turned by quarter turns, so its boards have
            // their own uneven tops.
            for (int k = 0; k < 4; k++)
            {
                var rail = new Part();
                for (int i = 0; i < 6; i++)
                    rail.Bar(Stuff.Wood, Timber * random.Next(0.8f, 1.1f), new(-12.5f + i * 5, 68, -14.5f),
                        new(-12.5f + i * 5, 80 + random.Next(-1, 2f), -14.5f), 4.4f, 1);
                tower.Join(rail, Matrix4x4.CreateRotationY(-k * MathF.PI / 2));
            }
            new Roof(18, 18, 15)
            {
                Hip = 1, Lift = 2, Sag = 0.3f, Ends = false, Cover = Stuff.Wood, Tiles = Timber * 0.8f, Ridge = Timber, Wood = Timber * 0.7f,
                Columns = 5, Rows = 2, Finial = 0.5f
            }.Build(tower, new(0, 91, 0));
            tower.Place(Brazier(0.8f), new Vector3(0, 68, -8));
            tower.Place(Ladder(70), new(0, 0, -15));
            // The feet lie 13 either side of this middle, so opening is half the clear width
            // between the towers.
            m.Place(tower, new(x * (opening + 13), 0, 0));
            Banner(m, new(x * (opening + 13), 64, -17), 0, 17, 42, x + 7);
            m.Open(Opening.Shields, new(x * (opening + 40), 26, -5.4f), 15, 15);
            m.Open(Opening.Shields, new(x * (opening + 54), 22, -5.4f), 13, 13);
            for (int i = 0; i < 5; i++)
                m.Peg(Stuff.Wood, Timber * 0.8f, new(x * (opening + 30 + i * 10), 0, -14), new(x * (opening + 30 + i * 10), 15, -31), 1.5f);
        }
        m.Peg(Stuff.Wood, Timber, new(-opening - 14, 58, -2), new(opening + 14, 60, -2), 3.4f, 7);
        m.Peg(Stuff.Wood, Timber * 0.9f, new(-opening - 14, 50, 2), new(opening + 14, 49, 2), 2.6f, 6);
        m.Open(Opening.Shields, new(0, 46, -6), 27, 27);
        foreach (int x in new[] { -1, 1 }) m.Place(Lantern(), new(x * 16, 52, -5), 0, 1.6f);
        return m;
    }
}
