/*
 * Builds the landmarks of the open country: a hut and planks in the swamp, a pier with its gate
 * and boats, a camp inside a palisade, terrace walls below a temple, and crags with a cave beside
 * the waterfall. Landmarks calls these methods after Flood has filled the waters. Positions are
 * offsets from fixed points such as Swamp or Camp, for which Wild shapes the ground, so a point
 * and its ground move together. Heights are counted from Tide where a piece belongs to the water,
 * and from Land or CliffZ where it follows a slope.
 */
using World;
using static World.Noise;

namespace Atlas;

// Swamp, ferry, bandits, terraces and the tiger's hill.
public sealed partial class JanganPlace
{
    /// <summary>Crooked planks to a hut that nobody built straight.</summary>
    void Marsh()
    {
        var hut = One("stilt_hut_bldg", Class.Solid, Rural.StiltHut, 50);
        hut.Near = 1200;
        // The height counts from Tide and not from the bed, which Wild sinks to about -14 with
        // noise on top, so the floor stays above the water wherever the bed dips.
        Put(hut, Swamp.X, Swamp.Y, 0.3f, 1.25f, y: Tide + 1);
        Keep(Swamp.X, Swamp.Y, 60);
        Vector2[] planks =
        [
            Swamp + new Vector2(330, 260), Swamp + new Vector2(250, 200), Swamp + new Vector2(170, 190), Swamp + new Vector2(90, 100),
            Swamp + new Vector2(30, 44)
        ];
        // Five points make four spans, hence the stop at i + 1. A deck is 6 longer than its span
        // so that neighbours overlap at the corners: the first step is (-80, -60), 100 long, and
        // gets a deck of 106.
        for (int i = 0; i + 1 < planks.Length; i++)
        {
            var d = planks[i + 1] - planks[i];
            // A for loop has one i for all its rounds, so a lambda that ran later would see its
            // last value. The copy gives this span a seed of its own.
            int seed = i;
            Put(One("plank_bridge", Class.Walkway, () => Rural.Dock(d.Length() + 6, 30, true, seed)), planks[i].X, planks[i].Y,
                MathF.Atan2(d.X, d.Y), y: Tide + 5.5f);
            Keep((planks[i].X + planks[i + 1].X) / 2, (planks[i].Y + planks[i + 1].Y) / 2, 50);
        }
        for (int i = 0; i < 70; i++)
        {
            // The offsets reach 500 to either side of the swamp's middle. Taking the higher of
            // ground and Tide keeps a spark from sinking below the water; it then floats 9 to 25
            // above that.
            float x = Swamp.X + (Hash(i, 1, 61) - 0.5f) * 1000, z = Swamp.Y + (Hash(i, 2, 61) - 0.5f) * 1000;
            Sparks.Add(new(new(x, MathF.Max(Land.On(x, z), Tide) + 9 + 16 * Hash(i, 3, 61), z), 6 + 7 * Hash(i, 4, 61),
                Hash(i, 5, 61) < 0.7f ? new(0.62f, 1, 0.70f) : new(0.62f, 0.88f, 1)));
        }
        Grow(Area.Round(Swamp, 700), 46, (x, z) => WaterOver(x, z) > 1.5f ? Patch(x, z, 99, 70, 0.45f, 0.6f) * 0.8f : 0,
            (_, _) => (Kinds.Lily, 1), wet: 40, seed: 12);
        // The height ignores the place, so leaves lie at -7.5, half a unit above the water,
        // however deep the bed is.
        Lift(Kinds.Lily, _ => Tide + 0.5f);
    }

    /// <summary>A gate of honour, a pier and the boat.</summary>
    void Ferry()
    {
        var k = Kinds;
        Put(One("honour_lantern_roofs", Class.Obstacle, () => Rural.HonourRoofs(32), 30), Dock.X, Dock.Y, MathF.PI / 2, 1.1f);
        Kind inner = One("honour_pillar", Class.Obstacle, () => Rural.HonourPillar(6.6f, 68)),
            outer = One("honour_low_pillar", Class.Obstacle, () => Rural.HonourPillar(5.5f, 48));
        var shaded = new Vector3(0.6f);   // by the roofs
        // The road passes through along x, so the pillars are mirrored in z: the inner pair stands
        // at 95 and 165, the outer at 69.5 and 190.5.
        foreach (int side in new[] { -1, 1 })
        {
            Put(inner, Dock.X, Dock.Y + side * 35, tint: shaded);
            Put(outer, Dock.X, Dock.Y + side * 60.5f, tint: shaded);
        }
        Keep(Dock.X, Dock.Y, 60);
        float bank = River(Dock.Y) - 128;
        Put(One("ferry_dock", Class.Walkway, () => Rural.Dock(110, 44)), bank - 16, Dock.Y, MathF.PI / 2, y: Tide + 7);
        // Length, width, place, turn and height repeat those of the deck above; change both calls
        // together or the rails leave the planks.
        Put(One("river_railing", Class.Obstacle, () => Rural.DockRails(110, 44, 45)), bank - 16, Dock.Y, MathF.PI / 2, y: Tide + 7);
        Put(One("river_hull", Class.Obstacle, () => Western.Ship(118, 1, 1)), bank + 84, Dock.Y + 48, 0.03f, y: Tide);
        Put(One("small_hull", Class.Obstacle, () => Western.Ship(62, 1, 0)), bank + 120, Dock.Y - 210, 2.3f, y: Tide);
        Put(One("river_house_bldg", Class.Solid, () => new Hall(3, 2) { Hip = 0.5f, Seed = 2 }.Build(), 60), Dock.X - 20,
            Dock.Y + 121, MathF.PI / 2, 1);
        Keep(Dock.X - 20, Dock.Y + 121, 50);
        foreach (var (x, z) in new[] { (44f, 36f), (52, -38), (-60, 36), (-64, -38) }) Put(k.Lamp, Dock.X + x, Dock.Y + z, MathF.PI / 2);
        // Hash of the offset picks crate or barrel, so a pile looks the same in each build, and x
        // serves as the turn as well.
        foreach (var (x, z) in new[] { (64f, 44f), (79, 50), (72, -46), (58, -55), (34, 62), (46, 73) })
            Put(Hash((int)x, (int)z) < 0.5f ? k.Crate : k.Barrel, Dock.X + x, Dock.Y + z, x);
    }

    /// <summary>Logs in a ring, a gate to the south, tents around a fire, two lookouts.</summary>
    void Stockade()
    {
        var k = Kinds;
        const float ring = 196;
        var palisade = new Kind("palisade_fence", Class.Obstacle, Rural.Palisade, 3) { Shade = 22 };
        // The ring is about 1232 round, which gives 30 pieces after rounding down. They stand some
        // 41 apart instead of 40, and the size of 1.04 makes up for the difference.
        int logs = (int)(MathF.Tau * ring / 40);
        for (int i = 0; i < logs; i++)
        {
            float a = (i + 0.5f) * MathF.Tau / logs;
            // South is at 270 degrees. Pieces stand 12 degrees apart, starting at 6, so i = 22
            // falls right on it and is left out for the gatehouse. Its neighbours are 0.209 away,
            // just over the limit of 0.2; another ring size needs this checked again.
            if (MathF.Abs(a - MathF.PI * 1.5f) < 0.2f) continue;
            Put(palisade, Camp.X + MathF.Cos(a) * ring, Camp.Y + MathF.Sin(a) * ring, MathF.PI / 2 - a, 1.04f);
        }
        Put(One("camp_gatehouse", Class.Solid, Rural.Gateway, 36), Camp.X, Camp.Y - ring, 0, 1.1f);
        Keep(Camp.X, Camp.Y, ring + 26);
        var lookout = One("lookout_pillars", Class.Obstacle, () => Rural.Lookout(), 32);
        lookout.Near = 1500;
        lookout.Card = true;
        Put(lookout, Camp.X + 88, Camp.Y - 146, 0.3f, 1.1f);
        Put(lookout, Camp.X - 110, Camp.Y + 110, 2.3f);
        var tent = new Kind("hide_tent", Class.Obstacle, Rural.Tent, 3) { Shade = 34 };
        foreach (var (x, z) in new[] { (-78f, -60f), (-100f, 18f), (-30, 104), (52, 92), (104, 14), (94, -60) })
            Put(tent, Camp.X + x, Camp.Y + z, MathF.Atan2(x, z), 1.15f);   // open to the fire
        var fire = One("camp_fire_brazier", Class.Obstacle, Rural.Fire, 12);
        fire.Baked = false;
        Put(fire, Camp.X, Camp.Y, 0, 1.3f);
        Put(fire, Camp.X - 46, Camp.Y - ring - 30, 0, 0.8f);
        foreach (var (x, z) in new[] { (30f, -20f), (38, -30), (-34, 30), (60, 40), (-60, -100), (-70, -108) })
            Put(Hash((int)x, (int)z) < 0.5f ? k.Crate : k.Barrel, Camp.X + x, Camp.Y + z, x);
    }

    /// <summary>A wall of laid stone before every step of the terraces, and the temple on the summit.</summary>
    void Terraces()
    {
        var walls = Lay("terrace_parapet", Class.Obstacle);
        var stone = Colour.Of(0xC4B698);
        for (int level = 1; level < 22; level++)
        {
            var line = new List<Vector3[]>();
            // Turns the gathered run into two strips, the stone face between points 0 and 1 and
            // the paved top between 1 and 2, then empties it. Runs of fewer than three sections
            // are dropped. The lambda reads the copies l and q, so neither Clear nor the loop
            // variable can change what it sees.
            void Flush()
            {
                if (line.Count > 2) for (int part = 0; part < 2; part++)
                {
                    var l = line.ToArray();
                    int q = part;
                    walls.Add(q == 0 ? Stuff.Stone : Stuff.Paving, Shapes.Sheet(l.Length - 1, 1, (u, v) =>
                        Vector3.Lerp(l[(int)MathF.Round(u * (l.Length - 1))][q], l[(int)MathF.Round(u * (l.Length - 1))][q + 1], v), stone), 60);
                }
                line.Clear();
            }
            float before = 0;
            for (int i = 0; i <= 150; i++)
            {
                // Goes outward from the middle in steps of 2 until the slope has fallen to level -
                // 0.4. For level 5 that is a tier of 4.6, still on the flat share of the step
                // below, since its rise starts at 0.72. A level that is not reached at the start
                // stops at 20 and gives no wall.
                float a = i * MathF.Tau / 150, r = 20;
                var d = new Vector2(MathF.Cos(a), MathF.Sin(a));
                while (r < 470 && Tier(Terrace.X + d.X * r, Terrace.Y + d.Y * r) > level - 0.4f) r += 2;
                var p = Terrace + d * r;
                bool turnsAway = MathF.Abs(r - before) > 16;   // a wall along the slope would lie beside the next one like a pavement
                before = r;
                // A break ends the run, so the wall leaves a gap where a way passes within 12.
                // Beyond 430 Wild blends these steps into coarser ones, and Tier no longer tells
                // where the ground rises.
                if (turnsAway || r is <= 20 or >= 430 || Ways.Near(p.X, p.Y).Away < 12)
                {
                    Flush();
                    continue;
                }
                Vector2 behind = p - d * 12;
                // The top stands 1.6 above the ground 12 further uphill, while the foot goes 4
                // below the ground in front and the rear edge 0.5 into the soil, so no slit shows
                // on uneven land.
                float back = Land.On(behind.X, behind.Y), top = back + 1.6f, low = Land.On(p.X + d.X * 10, p.Y + d.Y * 10) - 4;
                line.Add([new(p.X + d.X * 3, low, p.Y + d.Y * 3), new(p.X, top, p.Y), new(behind.X, back - 0.5f, behind.Y)]);
            }
            // The last run has no break after it and would be lost without this call.
            Flush();
        }
        var temple = One("hill_temple_bldg", Class.Solid, () => new Hall(3, 3)
        {
            Floors = 3, Bay = 26, Hip = 1, Lift = 10, Pitch = 0.7f, Tiles = Colour.Of(0x5F9E8A)
        }.Build(), 70);
        temple.Near = 1800;
        temple.Card = true;
        Put(temple, Summit.X, Summit.Y, 0, 1.25f);
        // Wild levels the ground to 206 within 95 of the summit, so this circle of 90 lies on the
        // even part.
        Keep(Summit.X, Summit.Y, 90);
        foreach (int x in new[] { -1, 1 }) Put(Kinds.Lamp, Summit.X + x * 36, Summit.Y - 84);
    }

    /// <summary>Crags beside the waterfall, and the cave where the tiger lives.</summary>
    void TigerHill()
    {
        var k = Kinds;
        for (int layer = 0; layer < 4; layer++) for (int i = -8; i <= 8; i++)
        {
            // With fewer than eight layers, this number is different for each pair of i and layer,
            // so no two crags share their hashes.
            int h = i * 8 + layer;
            // Sign mirrors the shifts, so crags move away from the fall on both sides. For i = 3
            // in layer 1 that is 210 + 22 + 34, give or take 12. The z leans back by 88 over a
            // height of 180, as the cliff in Wild does.
            float x = Fall.X + i * 70 + MathF.Sign(i) * 22 + (layer % 2 * 34 + 24 * (Hash(h, 1, 71) - 0.5f)) * MathF.Sign(i),
                size = 1.0f + 0.5f * Hash(h, 3, 71), y = 54 + layer * 46 + 18 * Hash(h, 6, 71),
                z = CliffZ(x) - 26 + 88 * (y - 46) / 180 + 24 - 20 * Hash(h, 2, 71);
            // Leaves the fall free, a gap beside it that the two ledges further down fill, the
            // ends where the cliff fades out, places where the crag would rise above the ground
            // behind, and about 15 in a hundred for irregularity.
            if (i == 0 || i == 2 && layer < 2 || MathF.Abs(x - Fall.X) > 540 || Land.On(x, CliffZ(x) + 66) < y + 8 || Hash(h, 9, 71) < 0.15f)
                continue;
            // 168 is the cave's offset from the fall, used again for cx below; the two must agree.
            // A crag of size 1 stays 88 away from it.
            if (layer < 2 && MathF.Abs(x - Fall.X - 168) < 34 + 54 * size) continue;   // the cave
            Put(k.Ledge, x, z, (Hash(h, 4, 71) - 0.5f) * 0.5f, size, new(0.92f + 0.04f * layer), y: y);
            float top = y + 29 * size;
            // One hash decides between three cases: below 0.4 a bush or bloom, above 0.8 a pine,
            // and between them bare rock.
            if (Hash(h, 7, 71) < 0.4f) Put(Hash(h, 8, 71) < 0.6f ? k.Bush : k.Bloom, x + 14, z - 22, i, 0.9f, y: top - 4.5f * size);
            else if (Hash(h, 7, 71) > 0.8f) Put(k.Pine, x - 8, z - 14, i, 0.5f, y: top - 2);
        }
        foreach (var (x, y, size) in new[] { (92f, 58f, 0.8f), (84, 104, 0.95f) })   // between fall and cave
            Put(k.Ledge, Fall.X + x, CliffZ(Fall.X + x) + 88 * (y - 46) / 180 - 0.24f * y + 5, 0.1f, size, y: y);
        // The angle grows by 0.62, so 22 boulders go a little more than twice round the pool, and
        // the changing radius keeps the second round from covering the first.
        for (int i = 0; i < 22; i++)
        {
            float a = i * 0.62f, r = 52 + 30 * Hash(i, 5, 71);
            Put(k.Boulder, Fall.X + MathF.Cos(a) * r, CliffZ(Fall.X) - 66 + MathF.Sin(a) * r * 0.8f, i, 0.6f + Hash(i, 6, 71), lift: 2);
        }
        float cx = Fall.X + 168, cz = CliffZ(cx) - 44;
        Put(One("rock_cave", Class.Obstacle, () => Den.CaveMouth(56, 54, 4, Rocks.Warm * 0.9f, Stuff.Rock)), cx, cz, 0.1f, 1.2f, lift: -1);
        Keep(cx, cz, 70);
    }
}
