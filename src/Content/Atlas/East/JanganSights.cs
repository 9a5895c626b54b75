/*
 * Fills the waters and builds the sights that lie away from the town, together with the bridges
 * that lead to them. Flood runs first in Furnish and reads the finished ground and the brook.
 * Landmarks then calls one method for each sight, including those that build swamp, ferry, camp,
 * terraces and tiger's hill. Crossing serves both the ways and the footbridge, so they meet at the
 * same spot.
 */
using System.Runtime.InteropServices;
using World;

namespace Atlas;

/// <summary>What draws people out of the gates: each land has one thing that is seen from afar.</summary>
public sealed partial class JanganPlace
{
    void Landmarks()
    {
        Arenas.Build(this, 1, new(Jangan.Middle.X, Jangan.Middle.Z));
        Meadow();
        Fields();
        Footbridge();
        Pavilion();
        Marsh();
        Ferry();
        Stockade();
        Terraces();
        TigerHill();
    }

    void Flood()
    {
        var all = All;
        Waters.Add(new("lake_water", Tide, Area.Round(Lake, 560))
        {
            Deep = Colour.Of(0x3E7F86), Shallow = Colour.Of(0x8FBFAE), Cover = 0.66f
        });
        Waters.Add(new("river_water", Tide, new(1560, all.Z0 - 700, 2640, all.Z1 + 700))
        {
            Deep = Colour.Of(0x2F8494), Shallow = Colour.Of(0x93CDBB)
        });
        Waters.Add(new("swamp_water", Tide, Area.Round(Swamp, 990))
        {
            Deep = Colour.Of(0x2C4A46), Shallow = Colour.Of(0x5C7C62), Clear = 6, Foam = 0.1f, Cover = 0.9f
        });
        // The brook's first point lies in the basin of the fall, so the pool takes its level from
        // there, 3 lower.
        var brook = Brooks.All[0];
        float cliff = CliffZ(Fall.X);
        var pool = new Water("pool_water", brook.Heights[0] - 3, new(Fall.X - 110, cliff - 150, Fall.X + 110, cliff + 30))
        {
            Cell = 12, Deep = Colour.Of(0x4FA0A8), Shallow = Colour.Of(0xC4E8E0)
        };
        Waters.Add(pool);
        // Fills the waters added so far from the ground. Brook and fall join the list after this
        // loop, because they bring their own surface; a new level water belongs before it.
        foreach (var water in Waters) water.Fill(Land);
        Waters.Add(Water.Brook("brook_water", brook, Colour.Of(0x6FB4B4), Colour.Of(0xB4DCD0)));
        // the fall: two sheets that bend over the lip
        var fall = new Part();
        // 62 behind the cliff line the ground has reached its full height, since the slope in Wild
        // ends at 58. The 2 on top keeps the sheet above the rock.
        float z0 = cliff, top = Land.On(Fall.X, z0 + 62) + 2, low = pool.Level;
        foreach (var (wide, back) in new[] { (27f, 3f), (19, -3) })
            fall.Add(Stuff.Fall, Shapes.Sheet(6, 14, (u, v) =>
            {
                // t runs from 0 at the lip to 1 at the foot. Height falls with its square while z
                // moves forward quickly at first: at t = 0.25 the water has dropped 6 in a hundred
                // but gone 41 of 88 forward, which makes the bend. Min stops the factor 1.02 from
                // carrying it below the pool.
                float t = 1 - v;
                return new(Fall.X + (u - 0.5f) * 2 * wide * (0.85f + 0.4f * t) + 3 * MathF.Sin(v * 6),
                    float.Lerp(top, low, MathF.Min(1, t * t * 1.02f)), z0 + 62 - 88 * MathF.Pow(t, 0.55f) + back);
            }, Vector3.One, (u, v) => new(u * wide / 27, v * 2.4f)), 60);
        // The span gives references into the list itself, so the vertices change in place where a
        // plain foreach would give copies. Nothing may be added to the list during the loop.
        foreach (ref var v in CollectionsMarshal.AsSpan(fall[Stuff.Fall].Vertices)) v.Colour = v.Colour with { W = 0.92f };
        Waters.Add(new("fall_water", -999, default) { Surface = fall });
        for (int i = 0; i < 9; i++)
            Mists.Add(
                new(new(Fall.X + (i - 4) * 15, low + 10 + i % 3 * 7, z0 - 34 - i % 2 * 16), 34, 20, new(0.97f, 0.99f, 1, 0.5f), Veils.Cell.Mist));
    }

    /// <summary>
    /// One kind serves both the altar under the great tree and the wayside groups. The goods take
    /// the seeds 2, 3 and 4, so they come out the same in each build.
    /// </summary>
    readonly Kind _altar = One("statue_altar", Class.Obstacle, () =>
    {
        var m = new Part();
        m.Block(Stuff.Stone, new(0, -3, 0), Eastern.Stone, 1, new(11, 0, 7), new(11, 8, 7), new(9, 9, 5), new(9, 15, 5),
            new(11, 16, 7), new(11, 18, 7));
        foreach (int x in new[] { -1, 0, 1 }) Eastern.Goods(m, new(x * 6, 15, 0), new Random(x + 3), 0.8f);
        return m;
    }, 16);

    /// <summary>One huge blossoming tree with lanterns and a small altar.</summary>
    void Meadow()
    {
        var great = One("old_cherry_tree", Class.Tree, () =>
        {
            var m = World.Trees.Old(World.Trees.Great, 4, 9);
            var lantern = Eastern.Lantern(4.6f);
            for (int i = 0; i < 9; i++)
            {
                // A turn of 2.4 is about 137 degrees, which keeps lanterns from lining up, while
                // the radius goes through 34, 54 and 74. The cord below repeats the same place and
                // ends at 96, among the branches.
                float a = i * 2.4f, r = 34 + i % 3 * 20;
                m.Place(lantern, new(MathF.Cos(a) * r, 62 + i % 4 * 7, MathF.Sin(a) * r));
                m.Bar(Stuff.Cloth, Eastern.Gold, new(MathF.Cos(a) * r, 62 + i % 4 * 7, MathF.Sin(a) * r),
                    new(MathF.Cos(a) * r, 96, MathF.Sin(a) * r), 0.3f, 0.3f);
            }
            m.Lathe(Stuff.Cloth, new(0, 26, 0), Eastern.Red, 14, 60, new(15.6f, 0), new(16.4f, 3), new(15.4f, 6));
            return m;
        }, 120);
        great.Dark = 0.5f;
        great.Near = 1400;
        great.Card = true;
        Put(great, Knoll.X, Knoll.Y, 0.4f);
        Keep(Knoll.X, Knoll.Y, 90);
        Put(_altar, Knoll.X - 30, Knoll.Y - 40, 0.5f);
        Put(Kinds.Sign, 96, -1270, 0.4f);
    }

    /// <summary>The mill on its rise, and the long bridge to the fields beyond the river.</summary>
    void Fields()
    {
        var mill = One("wind_mill_bldg", Class.Solid, () => Rural.Mill(Colour.Of(0xFAEFDA), Colour.Of(0xD2533E), true), 60);
        mill.Near = 1500;
        mill.Card = true;
        Put(mill, Mill.X, Mill.Y, 0.25f, 1.15f);
        Keep(Mill.X, Mill.Y, 60);
        Put(One("barn_bldg", Class.Solid, () => new Hall(3, 2) { Hip = 0.3f, Seed = 4 }.Build(), 60), Mill.X - 86, Mill.Y + 58, 0.5f);
        Keep(Mill.X - 86, Mill.Y + 58, 60);
        var bridge = Eastern.Bridge(264, 46, 30, 28);
        bridge.Near = 1500;
        // The x comes from River and not from Span.X, 1812, so the bridge stays over the middle of
        // the stream, near 1827. The circle of 150 then covers its half length of 132.
        Set(bridge, new(River(Span.Y), 1.6f, Span.Y));
        Keep(River(Span.Y), Span.Y, 150);
        Put(Kinds.Sign, Mill.X + 40, Mill.Y - 96, 1);
    }

    /// <summary>Where the way to the western woods crosses the brook, and the direction over it, eastward.</summary>
    (Vector2 At, Vector2 Over) Crossing()
    {
        var brook = Brooks.All[0].Points;
        // The points run from the fall southward, so this finds the first one past Ford. The brook
        // needs such a point with another after it; without one the index would be -1 and the next
        // line would throw.
        int i = Array.FindIndex(brook, p => p.Y < Ford.Y);
        var d = Vector2.Normalize(brook[i + 1] - brook[i]);
        // Turns the direction of flow by a quarter: water running south, (0, -1), gives (1, 0),
        // which is east.
        return (brook[i], new(-d.Y, d.X));
    }

    void Footbridge()
    {
        var (at, over) = Crossing();
        Vector2 east = at + over * 42, west = at - over * 42;
        // The higher bank sets the height, so neither end of the bridge is buried.
        float y = MathF.Max(Land.On(east.X, east.Y), Land.On(west.X, west.Y));
        Set(Eastern.Bridge(88, 36, 9, 10), new(at.X, y - 1, at.Y), MathF.Atan2(-over.Y, over.X));
        Keep(at.X, at.Y, 70);
    }

    /// <summary>A pavilion on an isle and a bridge with corners.</summary>
    void Pavilion()
    {
        var pavilion = One("lake_pavilion", Class.Solid, () =>
        {
            var m = new Hall(2, 2)
            {
                Bay = 27, Wall = 36, Open = true, Hip = 1, Pitch = 0.85f, Lift = 11, Eaves = 18, Tiles = Colour.Of(0x5F9E8A), Base = 6
            }.Build();
            foreach (int x in new[] { -1, 1 }) foreach (int z in new[] { -1, 1 }) m.Place(Eastern.Lantern(4), new(x * 33, 38, z * 33));
            return m;
        }, 70);
        pavilion.Near = 1600;
        pavilion.Card = true;
        Put(pavilion, Isle.X, Isle.Y, 0.2f, 1, lift: -2);
        Keep(Isle.X, Isle.Y, 74);
        // Leads from the shore to the isle. The first corner then moves 4 at a time towards the
        // second until the ground is no higher than 0.6, just under the deck at 1; this relies on
        // the shore sinking that way.
        Vector2[] corners = [new(-1768, -182), new(-1782, -56), new(-1720, 40), new(-1782, 130), new(-1818, 266)];
        // starts where the bank is as high as the deck
        while (Land.On(corners[0].X, corners[0].Y) > Tide + 8.6f) corners[0] += Vector2.Normalize(corners[1] - corners[0]) * 4;
        // Comes after the loop, because the lamps stand beside the corner where it ended up.
        foreach (var (x, z) in new[] { (-27f, -62f), (25, -30) }) Put(Kinds.Lamp, corners[0].X + x, corners[0].Y + z);
        var middle = corners[2];
        // The corners become offsets from the third one, which is where deck and rails are then
        // set, so both parts share one origin.
        var bridge = new BentBridge([.. corners.Select(c => c - middle)], 34);
        foreach (var part in new[] { bridge.Deck(), bridge.Rails() }) Set(part, new(middle.X, Tide + 9, middle.Y));
        Put(Kinds.Sign, -1420, -220, 2);
    }
}
