/*
 * Places the buildings, fields and trees of the coast: cape, harbour, hilltop, then open country,
 * in the order Furnish calls them. Cape, Harbour, House and Rows note the ground they take in
 * _plots, and House refuses a plot that meets an earlier one, so whatever has a fixed place is
 * entered before random houses are tried. Country comes after the others because its trees keep
 * clear of the plots gathered by then.
 */
using World;
using static World.Leafage;
using static World.Noise;

namespace Atlas;

// The hilltop of character creation with its port, vineyards and villages.
public sealed partial class WestCoast
{
    readonly List<Area> _plots = [];
    static readonly Vector3[] Walls = [Colour.Of(0xFCF6EA), Colour.Of(0xFAEBD2), Colour.Of(0xF8DDBE), Colour.Of(0xF7F3EE)];

    /// <summary>
    /// Callers pick a form by its index: Harbour draws from a weighted list and Country uses only 1
    /// and 5, so new forms belong at the end.
    /// </summary>
    static readonly Villa[] Forms =
    [
        new(78, 52, 2) { Arcade = true, Seed = 2 }, new(62, 48, 2) { Seed = 3, Walls = Walls[1] },
        new(60, 50, 2) { Crown = Villa.Top.Terrace, Seed = 5 }, new(50, 50, 2) { Crown = Villa.Top.Dome, Seed = 6 },
        new(56, 46, 3) { Seed = 8, Walls = Walls[2] }, new(66, 46, 1) { Seed = 4 }
    ];

    readonly Part[] _villas = [.. Forms.Select(f => f.Build())];

    /// <summary>A house on a slope, if there is room; its front looks to the sea.</summary>
    bool House(int k, float x, float z, float yaw)
    {
        // The plot is 76 by 68 and does not turn with yaw.
        var plot = new Area(x - 38, z - 34, x + 38, z + 34);
        // Both tests come before the Add, so a refused house leaves no plot behind.
        if (_plots.Any(t => t.Meets(plot)) || Inland(x, z) < 34) return false;
        _plots.Add(plot);
        // Sunk 4 below the ground at its centre, so that the downhill side does not hang in the
        // air on a slope.
        Set(_villas[k], new(x, Land.On(x, z) - 4, z), yaw, 1, new Vector3(Random.Next(0.95f, 1.04f)));
        return true;
    }

    /// <summary>White houses and a lighthouse on the cliffs across the bay.</summary>
    void Cape()
    {
        Set(Landmarks.Lighthouse(), new(760, Land.On(760, 120) - 2, 120));
        _plots.Add(new(720, 80, 800, 160));
        // At most 17 houses in 500 tries; the limit on tries ends the loop even when the cape is
        // full.
        for (int i = 0, placed = 0; i < 500 && placed < 17; i++)
        {
            float x = Random.Next(560, 1000f), z = Random.Next(60, 520f);
            if (Inland(x, z) is > 50 and < 260 && House(Random.Next(6), x, z, Random.Next(0, 2) * 1.57f + 0.5f)) placed++;
        }
    }

    /// <summary>The port below the hill: quay, domed hall, bell tower, houses up the slope.</summary>
    void Harbour()
    {
        // The port is measured from here, 36 behind the waterline at Port.X, so it follows when
        // Coast changes.
        float z0 = Shore(Port.X) + 36;
        var hall = new Villa(112, 92, 2) { Crown = Villa.Top.Dome, Arcade = true, Storey = 36, Seed = 9 }.Build();
        float x0 = Port.X;
        Lay("quay_wall")
            .Block(Stuff.Stone, new(x0, -60, z0), Colour.Of(0xE0CBA6), 4, new(190, 0, 34), new(190, 38, 34), new(191, 39.5f, 35), new(191, 41, 35));
        _plots.Add(new(x0 - 200, z0 - 60, x0 + 200, z0 + 40));
        Set(hall, new(x0 + 20, Land.On(x0 + 20, z0 + 130) - 4, z0 + 130));
        _plots.Add(new(x0 - 50, z0 + 70, x0 + 90, z0 + 190));
        // Both turrets take their height from the same point, so they stand level although the
        // ground differs under them.
        foreach (int q in new[] { -1, 1 }) Set(Western.Turret(15, 84, Walls[0]), new(x0 + 20 + q * 70, Land.On(x0, z0 + 90) - 4, z0 + 100));
        Set(Western.BellTower(), new(x0 - 90, Land.On(x0 - 90, z0 + 150) - 4, z0 + 150));
        _plots.Add(new(x0 - 120, z0 + 120, x0 - 62, z0 + 180));
        for (int i = 0, placed = 0; i < 1600 && placed < 46; i++)
        {
            float x = x0 + Random.Next(-330, 330f), z = z0 + Random.Next(60, 420f);
            // Forms 1 and 5 are listed twice and come up a quarter of the time each, the others an
            // eighth.
            if (House(new[] { 0, 1, 2, 3, 4, 5, 1, 5 }[Random.Next(8)], x, z, Random.Next(-0.15f, 0.15f) + Random.Next(0, 2) * 0.5f)) placed++;
        }
        var pier = Rural.Dock(110, 15);
        // The piers have a fixed height, 12 above Tide, as they reach out over water where the
        // land gives no useful level.
        foreach (float x in new[] { -110f, 40, 150 }) Set(pier, new(x0 + x, -22, z0 - 32), North);
    }

    void Hilltop()
    {
        // Bearings count from +z towards +x: 0 is north of the hill, 90 is east, and 268 at 250
        // lands about 250 to the west.
        void At(Part what, float degrees, float far, float yaw, float size = 1, float sink = 2)
        {
            float a = degrees * MathF.PI / 180;
            Put(what, Hill.X + MathF.Sin(a) * far, Hill.Y + MathF.Cos(a) * far, yaw, size, sink);
        }
        At(Landmarks.Ruin(), 268, 250, 1.2f, 1, 4);
        var mill = Rural.Mill(Colour.Of(0xFBF4E6), Colour.Of(0xF4E6C8), false);
        foreach (var (a, r, yaw) in new[] { (318f, 300f, 5.25f), (336, 420, 5.6f), (306, 470, 5.1f) }) At(mill, a, r, yaw, 0.56f);
        Landmarks.Aqueduct(Lay("aqueduct_wall"), new(Hill.X - 260, 96, Hill.Y + 980), new(Hill.X + 1150, 96, Hill.Y + 620));
        Part[] cypress = [Spire.Cypress.Build(1), Spire.Cypress.Build(2)], trees = [Tree.Round.Build(1), Tree.Round.Build(2), Tree.Pine.Build(1)],
            rocks = [.. Enumerable.Range(0, 4).Select(i => Rocks.Stone(i, Colour.Of(0xD2C6AE)))];
        // The distance is passed as the yaw too, which turns each tree differently without another
        // random draw.
        foreach (var (a, r, s) in new[] { (50f, 128f, 0.9f), (55, 146, 1.05f), (60, 132, 0.8f), (176, 170, 0.9f), (181, 190, 1), (292, 200, 1) })
            At(cypress[Random.Next(2)], a, r, r, s * 0.68f);
        foreach (var (a, r, s) in new[] { (8f, 190f, 0.9f), (108, 160, 0.75f), (228, 170, 0.85f) }) At(trees[Random.Next(3)], a, r, r, s);
        for (int i = 0; i < 26; i++) At(rocks[i % 4], Random.Next(0, 360f), Random.Next(46, 150f), i, Random.Next(0.2f, 0.6f), 1);
        Part[] bushes =
        [
            Plants.Bush(1, Colour.Of(0xC4CB70), Colour.Of(0x6C8C4A)), Plants.Bush(3, Colour.Of(0xB4C26A), Colour.Of(0x648648)),
            Plants.Bush(4, Colour.Of(0xFFE2B0), Colour.Of(0x7C9850), blossoms: true)
        ];
        // The root moves bushes outward: half of them lie beyond 90 + 370 * 0.71, about 352, where
        // a plain draw would put half beyond 275 and crowd the top.
        for (int i = 0; i < 90; i++)
            At(bushes[i % 3], Random.Next(0, 360f), 90 + 370 * MathF.Sqrt(Random.NextSingle()), i, Random.Next(0.6f, 1.1f), 1);
        // Flowers and grass stay within 700 of the hill and off the ways; Away is zero at a way's
        // edge and negative on it.
        bool Top(float x, float z) => Vector2.Distance(new(x, z), Hill) < 700 && Ways.Near(x, z).Away > 0;
        Sow(Cell.Poppies, 8, (x, z) => Top(x, z) ? Patch(x, z, 52, 60) * 0.4f : 0, Vector3.One);
        Sow(Cell.Daisies, 7, (x, z) => Top(x, z) ? Patch(x, z, 51, 50) * 0.5f : 0, Vector3.One);
        Sow(Cell.Sedge, 9, (x, z) => Top(x, z) ? Patch(x, z, 53, 60, 0.5f, 0.62f) * 0.5f : 0);
        Sow(Cell.Turf, 6, (x, z) => Top(x, z) ? 0.9f : 0);
    }

    /// <summary>Plants in rows: vines, lavender.</summary>
    void Rows(float x, float z, float yaw, int rows, int plants, Cell cell, float size, Vector3 tone)
    {
        var along = new Vector2(MathF.Cos(yaw), MathF.Sin(yaw));
        var across = new Vector2(-along.Y, along.X);
        // Plants stand 1.25 sizes apart in a row and rows 2.1 sizes apart: 14 vines of size 9 make
        // a row of about 157, and 9 rows reach about 170 across.
        for (int i = 0; i < rows; i++) for (int k = 0; k < plants; k++)
        {
            var p = new Vector2(x, z) + along * ((k - plants / 2f) * size * 1.25f + Random.Next(-0.8f, 0.8f))
                + across * ((i - rows / 2f) * size * 2.1f);
            float s = size * Random.Next(0.85f, 1.15f);
            Lay("vine_row", Class.Soft).Card(cell, new(p.X, Land.On(p.X, p.Y) + s * 0.4f, p.Y), new Vector3(along.X, 0, along.Y) * s * 0.75f,
                new Vector3(across.X * 0.25f, 0.5f, across.Y * 0.25f) * s, tone * Random.Next(0.88f, 1.08f), new(p.X, Land.On(p.X, p.Y) - s, p.Y));
        }
        // This square is fixed at 180 and follows neither the counts nor the size, so a larger
        // field needs a larger plot. It is added without a test against earlier ones.
        _plots.Add(new(x - 90, z - 90, x + 90, z + 90));
    }

    /// <summary>Trees and farmsteads between the hill and the mountains.</summary>
    void Country()
    {
        Vector2 At(float degrees, float far)
        {
            float a = degrees * MathF.PI / 180;
            return Hill + new Vector2(MathF.Sin(a), MathF.Cos(a)) * far;
        }
        // Fields go before the farmsteads, whose House test then keeps them off the rows.
        foreach (var (a, r, yaw) in new[] { (84f, 440f, 0.5f), (38f, 420f, 2.2f), (344f, 660f, 0.2f) })
        {
            var p = At(a, r);
            Rows(p.X, p.Y, yaw, 9, 14, Cell.Broad, 9, Colour.Of(0x8CAE54));
        }
        foreach (var (a, r, yaw) in new[] { (62f, 560f, 0.9f), (12f, 420f, 0.3f), (286f, 470f, 1.2f) })
        {
            var p = At(a, r);
            Rows(p.X, p.Y, yaw, 10, 16, Cell.Blossom, 8, Colour.Of(0xB49AE0));
        }
        for (int i = 0, placed = 0; i < 400 && placed < 16; i++)
        {
            float a = Random.Next(0, 6.28f), r = Random.Next(560, 1500f), x = Hill.X + MathF.Cos(a) * r, z = Hill.Y + MathF.Sin(a) * r;
            if (Inland(x, z) > 240 && House(Random.Next(2) * 4 + 1, x, z, a)) placed++;
        }
        for (int i = 0, placed = 0; i < 9000 && placed < 2300; i++)
        {
            // One candidate in seven goes to the strip behind the eastern beach; the rest scatter
            // round the hill, and the power of 1.3 draws them inward, with the median at about
            // 1144 instead of 1360.
            bool east = i % 7 == 0;
            float a = Random.Next(0, 6.28f), r = 210 + 2300 * MathF.Pow(Random.NextSingle(), 1.3f), x = east ? Random.Next(-1300, 1400f)
                : Hill.X + MathF.Cos(a) * r, z = east ? Shore(x) + Random.Next(150, 700f) : Hill.Y + MathF.Sin(a) * r;
            // Left open are the shore, the ground close to the hill, the backdrop of the character
            // beach and a margin of 8 round each plot.
            if (Inland(x, z) < 120 || !east && r < 470 || east && x is > -60 and < 760 && z < 1040 || _plots.Any(t => t.Has(x, z, 8))) continue;
            // Trees grow where the noise is high, which makes groves; every sixth candidate has a
            // lower bar, so some stand loose between them.
            float grove = Noise.Layers(x / 240 + 11, z / 240 + 11, 4);
            if (grove < (i % 6 == 0 ? 0.3f : 0.52f)) continue;
            if (Math.Abs(x - Hill.X) < 200 && Math.Abs(z - Hill.Y) < 200) continue;
            float y = Land.On(x, z), size = Random.Next(40, 72f) * (r > 1400 ? 1.5f : 1);
            // A tree whose top would rise into the view from the hill is dropped: at 1000 away
            // nothing may reach above 22.
            if (!east && y + size > Sight(x, z)) continue;
            placed++;
            float turn = Random.Next(0, 3f);
            // The hash is taken per cell of 60, so neighbouring trees are of one kind.
            bool slim = Noise.Hash((int)x / 60, (int)z / 60) > 0.72f;
            var tone = slim ? Colour.Of(0x7C9C58) : Vector3.Lerp(Colour.Of(0x92AE5C), Colour.Of(0xBCC67C), Random.NextSingle());
            // Two cards crossed at a right angle, as a single one would vanish when seen edge-on.
            for (int k = 0; k < 2; k++, turn += 1.57f)
                Lay("far_tree", Class.Tree).Card(slim ? Cell.Fir : Cell.Grove, new(x, y + size * 0.46f, z), new Vector3(MathF.Cos(turn), 0,
                    MathF.Sin(turn)) * size * (slim ? 0.3f : 0.5f), new(0, size / 2, 0), tone, new(x, y - size * 0.3f, z));
        }
    }
}
