/*
 * Sets out columns, braziers and a fountain along the road, nests on columns, and the cut stone of
 * the quarry. Furnish runs the three methods after the buildings and before the rocks and plants.
 * Typically a spot comes from a loop index, is skipped if a way or something else is there, gets
 * its part, and is then marked with Take or Keep for whatever is placed later.
 */
using World;
using static World.Noise;

namespace Atlas;

// What stands along the valley's ways.
public sealed partial class ValleyPlace
{
    /// <summary>Columns in pairs lead from the gate to the temple; where the ways cross, a fountain still has its water.</summary>
    void Procession()
    {
        var brazier = Den.Brazier(1.2f);
        for (int i = 0; i < 14; i++)
        {
            // Rows run from -1120 to 2130. Row 3 (z -370) falls to the arches and row 8 (z 880) to
            // the crossing, which leaves twelve.
            float z = -1120 + i * 250;
            if (MathF.Abs(z - Arches) < 110 || To(960, z, Cross) < 130 || z > 2200) continue;
            // The road need not run straight, so its middle is searched for: 33 points from 720 to
            // 1200, and the one nearest a way wins.
            float road = Enumerable.Range(-16, 33).Select(n => 960 + n * 15f).MinBy(x => Ways.Near(x, z).Away);
            foreach (int side in new[] { -1, 1 })
            {
                float x = road + side * 52;
                if (Ways.Near(x, z).Away < 12) continue;
                // Broken where i * 3 + side divides by 5: west in rows 2, 7 and 12, east in row
                // 13, as rows 3 and 8 were skipped.
                Put((i * 3 + side) % 5 == 0 ? Kinds.Broken : _column, x, z, i, 0.9f);
                Take(x, z, 14);
                if (i % 2 == 0) continue;
                Put(brazier, x, z - 24, 0, 1, 0);
                Take(x, z - 24, 8);
            }
        }
        float px = Cross.X + 96, pz = Cross.Y + 100;
        Set(Byzantine.Fountain(), new(px, Lowest(px, pz, 52), pz));
        Take(px, pz, 60);
        Put(Kinds.Sign, Cross.X - 44, Cross.Y - 44, 0.6f);
    }

    /// <summary>Harpies build like storks, on what others have put up; between the nests hangs what they took from clothes lines.</summary>
    void Eyries()
    {
        var nest = new Part("nest_pillar", Class.Obstacle);
        for (int i = 0; i < 30; i++)
        {
            // Five layers by i % 5, with heights 1 to 9.8 and radii 12 to 16.8, so the nest widens
            // upwards.
            float a = i * 2.4f, high = 1 + i % 5 * 2.2f, r = 12 + i % 5 * 1.2f;
            Vector3 at = new(MathF.Cos(a) * r, high, MathF.Sin(a) * r),
                along = new(-MathF.Sin(a + 0.4f) * 11, 1.5f * MathF.Sin(i), MathF.Cos(a + 0.4f) * 11);
            nest.Peg(Stuff.Wood, Colour.Of(i % 3 == 0 ? 0x8A6A48 : 0x6E5238), at - along, at + along, 1.1f);
        }
        for (int i = 0; i < 3; i++)
            nest.Lathe(Stuff.Plaster, new(5 * MathF.Cos(i * 2.1f), 3, 5 * MathF.Sin(i * 2.1f)), Colour.Of(0xE8E4CC), 8, 70,
                new(0, 0), new(2.6f, 1.4f), new(3, 4), new(1.8f, 7), new(0, 8));
        var cloth = Lay("fx_cloth", Class.Soft);
        Vector3? last = null;
        for (int i = 0; i < 9; i++)
        {
            float a = i * 0.72f + 0.3f, far = 210 + 60 * Hash(i, 1, 51), x = Nests.X + MathF.Cos(a) * far, z = Nests.Y + MathF.Sin(a) * far,
                size = 0.8f + 0.4f * Hash(i, 2, 51), y = Land.On(x, z);
            if (!Free(x, z, 14, 14)) continue;
            Put(_column, x, z, i, size);
            // The plain column ends at 99 - 4 = 95, so 96 times its size sets the nest on its
            // head; the nest itself is not scaled.
            Set(nest, new(x, y + 96 * size, z), i);
            Take(x, z, 16);
            Vector3 tie = new(x, y + 44, z);
            if (last is { } from && Vector3.Distance(from, tie) < 260)
                cloth.FlagLine(from, tie, 12, [Colour.Of(0xF4EEE0), Colour.Of(0xC85A48), Colour.Of(0x4E7AA8), Colour.Of(0xE8C46A)], 9, 6, i);
            // Moves on even when the span was too long for a line, while a spot that was not free
            // leaves it alone.
            last = tie;
        }
    }

    /// <summary>Where the temple's stone was cut: steps for giants, and columns that nobody came to fetch.</summary>
    void Cuttings()
    {
        Part[] steps = [.. Enumerable.Range(1, 3).Select(high =>
        {
            var block = new Part("cut_pillar", Class.Obstacle);
            for (int i = 0; i < high; i++)
                block.Block(Stuff.Stone, new(i % 2 * 1.5f, i * 27 - 6, 0), Crest * (0.94f + 0.05f * i), 0.5f,
                    new(26, 0, 17), new(26, 26, 17), new(25, 27, 16));
            return block;
        })];
        for (int row = 0; row < 3; row++) for (int i = 0; i < 9; i++)
        {
            float a = 0.15f + i * 0.19f, far = 290 + row * 36, x = Quarry.X + MathF.Cos(a) * far, z = Quarry.Y + MathF.Sin(a) * far;
            if (Hash(i, row, 52) < 0.16f || !Free(x, z, 8, 12)) continue;
            // Row 0 gets one block and row 2 three, so the steps climb away from the middle of the
            // quarry.
            Put(steps[row], x, z, -a + MathF.PI / 2, 1, 2);
            Keep(x, z, 20);
        }
        for (int i = 0; i < 5; i++)
        {
            float x = Quarry.X - 190 + 74 * i, z = Quarry.Y + 150 - 46 * (i % 2), turn = 0.5f + 0.3f * i;
            if (!Free(x, z, 20, 12)) continue;
            // Order matters: laid flat about its foot, then turned, then moved. Moved first, the
            // turns would swing it round the origin of the land.
            Pose(_column[i % 2], Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateRotationY(turn)
                * Matrix4x4.CreateTranslation(x, Land.On(x, z) + 7, z));
            Take(x, z, 44);
        }
        Part[] left = [World.Caravan.Cart(6, Colour.Of(0xD8CCB0)), Den.Crates(3)];
        foreach (var (i, x, z) in new[] { (0, 60f, -120f), (1, 96, -150), (1, -60, 210) })
        {
            if (!Free(Quarry.X + x, Quarry.Y + z, 10)) continue;
            Put(left[i], Quarry.X + x, Quarry.Y + z, 0.7f * z);
            Take(Quarry.X + x, Quarry.Y + z, 24);
        }
    }
}
