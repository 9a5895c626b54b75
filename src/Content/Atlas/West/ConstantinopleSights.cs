/*
 * Furnishes the country outside the walls. Country runs one method for each sight, and these put
 * up buildings, stones and trees and claim ground with Keep. Plant, Groups and Flowers then fill
 * the rest, guided by the masks that also colour the soil. Positions are offsets from the sights'
 * centres or plain coordinates, and many variations come from Hash over an index. Mill and Web are
 * helpers: Mill serves both Estate and Downs, Web only the spider wood.
 */
using World;
using static World.Noise;

namespace Atlas;

/// <summary>The eight lands around the town: each has something that is seen from afar, and a way that leads there.</summary>
public sealed partial class ConstantinoplePlace
{
    // tops that nobody may climb, and beasts that give way
    readonly Kind _drystone = new("drystone_fence", Class.Obstacle, i => Rural.DryWall(i), 3, i => Rural.DryWall(i, true))
    {
        Shade = 18, Dark = 0.35f, Seen = 2600, Card = false, Near = 420
    }, _sheep = new("sheep", Class.Soft, i => Herd.Sheep(i), 4, i => Herd.Sheep(i, true))
    {
        Shade = 9, Dark = 0.8f, Near = 240, Seen = 1400, Card = false, Legs = 6
    };

    /// <summary>
    /// The order counts: sights claim their ground before Plant, Groups and Flowers spread over the
    /// land, and the lamps along the roads come last. A new sight belongs above Plant.
    /// </summary>
    void Country()
    {
        Arenas.Build(this, 20);
        Uplands();
        OldWood();
        SpiderWood();
        Estate();
        Downs();
        Beach();
        OldCity();
        Plant();
        Groups();
        Flowers();
        Roadside(One("iron_lamp", Class.Obstacle, Western.StreetLamp)[0], 44);
    }

    /// <summary>A ring of stones on the rise, drystone walls that wander.</summary>
    void Uplands()
    {
        // Stone 9 is left out to open the ring. It would stand at about (-26, -69) from the
        // centre, on the side where the road ends at (10, -130).
        for (int i = 0; i < 13; i++)
            if (i != 9)
            {
                float a = i * MathF.Tau / 13;
                Put(Kinds.Menhir, Stones.X + MathF.Cos(a) * 74, Stones.Y + MathF.Sin(a) * 74, -a, 0.9f + 0.35f * Hash(i, 1, 152), lift: 18);
            }
        Put(Kinds.Menhir, Stones.X, Stones.Y, 0.4f, 1.7f, lift: 34);
        Keep(Stones.X, Stones.Y, 96);
        Vector2 P(float x, float z) => Stones + new Vector2(x, z);
        Along(_drystone, 44, 14, P(-330, -620), P(-250, -380), P(-290, -150), P(-180, 60), P(-260, 330));
        Along(_drystone, 44, 14, P(330, -560), P(250, -330), P(320, -120), P(230, 120), P(420, 420));
        // This wall and the next branch off the two long ones at (320, -120) and (-290, -150).
        // Those points are written twice and have to move together.
        Along(_drystone, 44, 14, P(320, -120), P(640, -60));
        Along(_drystone, 44, 14, P(-290, -150), P(-620, -90));
    }

    /// <summary>The father of oaks in a shaft of light.</summary>
    void OldWood()
    {
        var father = One("old_oak_tree", Class.Tree, () => Trees.Old(Trees.OldOak with
        {
            Height = 190,
            Trunk = 17,
            Clumps = 12,
            Cards = 16,
            CardSize = 1.15f,
            Spread = 0.52f
        }, 3, 9, true), 130, 1300, true);
        Put(father, Oak.X, Oak.Y, 0.6f);
        Keep(Oak.X, Oak.Y, 40);
        // The sparks float 12 to 62 above the ground at the oak itself, not above the ground
        // beneath each of them, so the swarm stays level on uneven land.
        for (int i = 0; i < 26; i++)
        {
            float a = i * 2.4f, r = 40 + 60 * Hash(i, 1, 153);
            Sparks.Add(new(new(Oak.X + MathF.Cos(a) * r, Land.On(Oak.X, Oak.Y) + 12 + 50 * Hash(i, 2, 153), Oak.Y + MathF.Sin(a) * r),
                2.6f + 2 * Hash(i, 3, 153), new(1, 0.86f, 0.45f)));
        }
        foreach (var (x, z) in new[] { (-70f, -115f), (50, -125), (-110, -190), (125, 42), (-230, -140) })   // beyond the roots
            Mists.Add(new(new(Oak.X + x, Land.On(Oak.X + x, Oak.Y + z) + 90, Oak.Y + z), 44, 105, new(1, 0.95f, 0.70f, 0.34f), Veils.Cell.Shaft));
        Fog(Oak, 820, 70, new(0.74f, 0.84f, 0.76f), 0.30f, 303);
    }

    /// <summary>One great web between two dead trees, small ones everywhere, and what hangs in them.</summary>
    void SpiderWood()
    {
        Grow(Area.Round(Webs, 1060), 136, (x, z) => WebWood(x, z) * Glade(x, z), (_, _) => (Kinds.Grim, 1.25f), 14, 14, 0.9f, -4, 24);
        // The two trees stand 62 to either side and the great web is 66 to each side of its
        // middle, so its edges overlap the trunks. Change these numbers together.
        Put(Kinds.Grim, Webs.X - 62, Webs.Y + 10, 1, 1.7f, variant: 0);
        Put(Kinds.Grim, Webs.X + 62, Webs.Y - 6, 4, 1.7f, variant: 1);
        Web(new(Webs.X, Land.On(Webs.X, Webs.Y) + 74, Webs.Y), 66, 0, 0.95f);
        // Reads back every dead tree placed so far, so it has to follow the Grow and the two Puts
        // above. Starting j at i + 1 takes each pair once and never a tree with itself.
        var trees = Things.Where(t => Kinds.Grim.Has(t.Part)).Select(t => t.Pose.Translation).ToArray();
        for (int i = 0; i < trees.Length; i++) for (int j = i + 1; j < trees.Length; j++)
        {
            var d = trees[j] - trees[i];
            float length = new Vector2(d.X, d.Z).Length();
            // Only pairs up to 150 apart count, and the hash keeps fewer than half of those. It
            // depends on the trees' places in the list, so one more tree can change which webs
            // appear.
            if (length > 150 || Hash(i, j, 154) > 0.45f) continue;
            var mid = (trees[i] + trees[j]) / 2;
            // Near a road only the larger webs hang, those of pairs at least 60 apart.
            if (Ways.Near(mid.X, mid.Z).Away < 14 && length < 60) continue;
            Web(mid + new Vector3(0, 36 + 24 * Hash(i, j, 155), 0), length * 0.52f, MathF.Atan2(-d.Z, d.X), 0.75f);
            if (Hash(i, j, 156) < 0.3f) Put(Kinds.Cocoon, mid.X, mid.Z, i, 1, y: mid.Y + 34);
        }
        // Nine cocoons in a line from -44 to 44, well within the great web's 66, at 40 to 80 above
        // the ground.
        for (int i = 0; i < 9; i++)
            Put(Kinds.Cocoon, Webs.X - 44 + i * 11, Webs.Y - 2 + i % 3, i, 0.9f + 0.5f * Hash(i, 1, 157),
                y: Land.On(Webs.X, Webs.Y) + 40 + 40 * Hash(i, 2, 157));
        Fog(Webs, 820, 110, new(0.74f, 0.72f, 0.84f), 0.42f, 304);
    }

    /// <summary>
    /// Draws a square web of 2 * half to a side, hanging upright along yaw. sag is 0 along the rim
    /// and greatest in the middle: for half = 66 it bulges about 10.6 to one side and drops half as
    /// much, so the web looks slack while its edges stay in place.
    /// </summary>
    void Web(Vector3 at, float half, float yaw, float cover)
    {
        var side = new Vector3(MathF.Cos(yaw), 0, MathF.Sin(yaw));
        var (corner, extent) = Veils.Where(Veils.Cell.Web);
        var mesh = Shapes.Sheet(4, 4, (u, v) =>
        {
            float a = u * 2 - 1, b = v * 2 - 1, sag = (1 - a * a) * (1 - b * b) * half * 0.16f;
            return at + side * a * half + new Vector3(-side.Z * sag, b * half - sag * 0.5f, side.X * sag);
        }, Vector3.One, (u, v) => corner + new Vector2(u, v) * extent);
        // Sheet takes a colour without alpha, so cover is written into each vertex afterwards.
        // This has to happen before the mesh is appended to the shared layer.
        for (int i = 0; i < mesh.Vertices.Count; i++) mesh.Vertices[i] = mesh.Vertices[i] with { Colour = new(1, 1, 1, cover) };
        Lay("fx_web", Class.Soft)[Stuff.Veil].Append(mesh, Matrix4x4.Identity);
    }

    /// <summary>A manor with a bell tower among vines, wheat and lavender; a mill turns over the fields.</summary>
    void Estate()
    {
        Put(One("villa_bldg", Class.Solid, () => new Villa(92, 60, 2) { Arcade = true, Seed = 2 }.Build(), 90, 1400, true), Manor.X, Manor.Y, North);
        Put(One("bell_tower_bldg", Class.Solid, () => Western.BellTower(13, 92), 40, 1600, true), Manor.X + 72, Manor.Y - 6, North);
        Put(One("barn_bldg", Class.Solid, () => new Villa(60, 46, 1) { Seed = 4, Walls = Colour.Of(0xFAE6C8) }.Build(), 60, 900, true), Manor.X - 118,
            Manor.Y - 36, North * 0.75f);
        Keep(Manor.X, Manor.Y, 130);
        Mill(2420, -420, 3.4f);
        Mill(3240, -1330, 2.2f);
        for (int i = -75; i < 75; i++) for (int j = -75; j < 75; j++)   // vines in rows, each leaning with the slope
        {
            // Walks the fields in Sown's turned axes and turns each point back into the world.
            // Only even i plant, so rows lie 48 apart with 40 between vines. Sown is then asked
            // about the final place, which keeps vines 16 inside their own field. The direction
            // (0.34, 0.94) handed to Lean runs along the row.
            float a = 2270 + i * 24 + 12, b = 40 * j, x = a * 0.94f + b * 0.34f + 300, z = b * 0.94f - a * 0.34f;
            var p = Sown(x, z);
            if (p.Crop == Crop.Vines && p.Edge > 16 && MathF.Abs(p.Row - 0.5f) < 0.5f && (i & 1) == 0 && Free(x, z, 0, 14))
                Lean(Kinds.Vine, new(x, z), new(0.34f, 0.94f), 40);
        }
    }

    /// <summary>
    /// Empty until the first call of Mill, then shared by the mills that Estate and Downs put up,
    /// so the model is built once.
    /// </summary>
    Kind? _mill;

    void Mill(float x, float z, float yaw)
    {
        Put(_mill ??= One("wind_mill_bldg", Class.Solid, () => Rural.Mill(Byzantine.Lime, Colour.Of(0xF4E6C8), false), 60, 1700, true), x, z, yaw,
            0.9f);
        Keep(x, z, 60);
    }

    /// <summary>Rounded hills with mills on their backs; where the roads part stands an inn with tents before it.</summary>
    void Downs()
    {
        Put(Wayside.Inn(), Inn.X, Inn.Y, West, 1, 0);
        Keep(Inn.X + 10, Inn.Y, 110);
        foreach (var (x, z, yaw) in new[] { (560f, -640f, 3.7f), (1500, -1150, 2.6f), (690, -1270, 3.5f) }) Mill(x, z, yaw);
        Vector3[] hues = [Colour.Of(0xC24B36), Colour.Of(0x2F7F8C), Colour.Of(0xD9A23E)];
        foreach (var (i, x, z) in new[] { (0, -150f, 120f), (1, -190, 60), (2, -112, 176), (3, 40, 130), (4, -210, -70) })
        {
            var p = Inn + new Vector2(x, z);
            // Leaves out a tent or cart, together with its wares, if it would stand in the road.
            if (Ways.Near(p.X, p.Y).Away < 22) continue;
            Put(i % 2 == 0 ? World.Caravan.Tent(hues[i % 3]) : World.Caravan.Cart(i, hues[(i + 1) % 3]), p.X, p.Y, i * 1.3f, 1, 0.3f);
            Keep(p.X, p.Y, 30);
            for (int k = 0; k < 3; k++) Put(Ware(Random), p.X + Random.Next(-38, -30f), p.Y + (k - 1) * 15 + Random.Next(-2, 2f), k, 1.6f, 0);
        }
        Put(Rural.Fire(), Inn.X - 140, Inn.Y + 92, 0, 0.8f, 0);
        var stone = Wayside.Milestone();
        var sign = Kinds.Sign[0];
        // Milestones stand only on roads at least 14 wide, 40 points apart and clear of both ends;
        // stopping 6 before the end also keeps i + 1 in range. The offset (d.Y, -d.X) is the
        // right-hand side as the points run: on a road going north the stone stands to the east.
        foreach (var way in Ways.All.Where(w => w.Width >= 14)) for (int i = 26; i < way.Points.Length - 6; i += 40)
        {
            var d = Vector2.Normalize(way.Points[i + 1] - way.Points[i]);
            var p = way.Points[i] + new Vector2(d.Y, -d.X) * (way.Width + 7);
            if (!Free(p.X, p.Y, 6, 3)) continue;
            Put(stone, p.X, p.Y, i, 1, 0);
            Keep(p.X, p.Y, 4);
        }
        foreach (var (x, z) in new[] { (1000f, -235f), (2120, 655), (1048, 2850) }) Put(sign, x, z, 0.4f, 1.1f, 0);
    }

    /// <summary>The horse looks at the sea; behind it, on its mound, what is left of the city.</summary>
    void Beach()
    {
        Put(Wayside.Horse(), Horse.X, Horse.Y, 0.35f, 1.25f, 2);
        Keep(Horse.X, Horse.Y, 90);
        Part[] walls = [Wayside.BurntWall(1), Wayside.BurntWall(2), Wayside.BurntWall(3)];
        // The ring's radius stays between 172 and 186, inside the 190 to which Wild raises Troy's
        // mound in full, so the walls stand on top and not on its slope. Three gaps are fixed, and
        // a near road opens more.
        for (int i = 0; i < 17; i++)
        {
            float a = i * MathF.Tau / 17, r = 172 + 14 * Hash(i, 1, 171), x = Troy.X + MathF.Cos(a) * r, z = Troy.Y + MathF.Sin(a) * r;
            if (i is 2 or 8 or 13 || Ways.Near(x, z).Away < 24) continue;
            Put(walls[i % 3], x, z, -a + MathF.PI / 2, 0.85f, 3);
            Keep(x, z, 40);
        }
        foreach (var (x, z) in new[] { (-40f, 30f), (10, 46), (54, 20), (-62, -24), (20, -50) })
        {
            Put(Kinds.Broken, Troy.X + x, Troy.Y + z, x, 0.9f);
            Keep(Troy.X + x, Troy.Y + z, 12);
        }
        Put(Kinds.Drum, Troy.X + 34, Troy.Y - 12, 1, 1, lift: 3.5f);
        Put(Western.Ship(150, 2, 0), -930, -1010, 0.3f, 1, 3);   // whole on the sand
        Keep(-930, -1010, 90);
        // As in the harbour, x doubles as the angle of each boat, and of the tents below.
        foreach (var (x, z, hue) in new[] { (-880f, -840f, 0x3F8CA0), (-905, -780, 0xC8583E), (-840, -600, 0xE0B04A) })
        {
            Put(Landmarks.Rowboat(Colour.Of(hue)), x, z, x);
            Keep(x, z, 24);
        }
        var tent = World.Caravan.Tent(Colour.Of(0xB8553C));
        foreach (var (x, z) in new[] { (-560f, -620f), (-620, -840), (-580, -560) })
        {
            Put(tent, x, z, x, 1.1f, 0);
            Keep(x, z, 30);
        }
    }

    /// <summary>A temple front above a road of columns, a round stage cut into the slope.</summary>
    void OldCity()
    {
        Put(One("temple_ruin_bldg", Class.Solid, Rural.TempleFront, 130, 1800, true), Ruin.X, Ruin.Y, 0, 1, lift: -2.2f);
        // Columns take their height from the ground at the temple's centre with the same -2.2 as
        // the building. Using the ground under each column would pull them off its floor.
        foreach (var (i, (at, isWhole)) in Rural.TempleColumns().Index())
            Put(isWhole ? Kinds.Column : Kinds.Broken, Ruin.X + at.X, Ruin.Y + at.Z, i * West, 1.19f, y: Land.On(Ruin.X, Ruin.Y) - 2.2f + at.Y);
        Keep(Ruin.X, Ruin.Y, 130);
        for (int i = 0; i < 8; i++) foreach (int s in new[] { -1, 1 })
        {
            // Eight pairs line the road, from 118 to 482 south of the temple. The hash leaves some
            // out and breaks most of the others; a fallen drum lies only beside a broken one.
            float x = Ruin.X + s * 46, z = Ruin.Y - 118 - i * 52;
            bool whole = Hash(i, s, 158) < 0.4f;
            if (Hash(i, s, 159) < 0.15f || Ways.Near(x, z).Away < 9) continue;
            Put(whole ? Kinds.Column : Kinds.Broken, x, z, i);
            Keep(x, z, 12);
            if (!whole && Hash(i, s, 160) < 0.6f) Put(Kinds.Drum, x + s * 24, z + 8, i * 1.7f, 1, lift: 3.5f);
        }
        Put(Landmarks.Ruin(), Ruin.X + 330, Ruin.Y + 170, 0.9f, 1, 3);
        Put(Landmarks.Ruin(), Ruin.X - 260, Ruin.Y - 260, 2.4f, 0.9f, 3);
        Keep(Ruin.X + 330, Ruin.Y + 170, 90);
        Keep(Ruin.X - 260, Ruin.Y - 260, 90);
    }

    void Plant()
    {
        var k = Kinds;
        bool Dry(float x, float z) => Outside(x, z) > 60;
        // The second function gets the density at the place as here and a draw as chance. Low
        // density means the edge of a copse, so bushes and olives grow there and taller trees
        // within.
        Grow(All, 96, (x, z) => Copse(x, z), (here, chance) => here < 0.5f ? (chance < 0.5f ? k.Bush : k.Olive, 1.2f)
            : (chance < 0.3f ? k.Umbrella : chance < 0.45f ? k.Cypress : k.Wood, 1), 14, 14, 0.85f, -4, 21);
        // A belt along the coast: it sets in between 40 and 80 from the water, thins out from 280
        // to 430, and noise breaks it into clumps.
        Grow(All, 92, (x, z) =>
        {
            float i = Inland(x, z);
            return Dry(x, z)
                ? Step(40, 80, i) * Step(430, 280, i) * Step(0.46f, 0.56f, Layers(x / 110 + 5, z / 110 + 5, 2, 0, 141)) * Glade(x, z) * 0.8f : 0;
        }, (_, chance) => (chance < 0.55f ? k.Cypress : chance < 0.86f ? k.Umbrella : k.Bush, 1), 12, 14, 0.7f, -6, 22);
        Grow(Area.Round(Oak, 1100), 104, (x, z) => OakWood(x, z) * Glade(x, z) * 0.92f,
            (here, chance) => (here < 0.5f && chance < 0.5f ? k.Bush : k.Oak, here < 0.5f && chance < 0.5f ? 1.5f : 1), 26, 44, 0.9f, -4, 23);
        Grow(Area.Round(Ruin, 620), 130, (_, _) => 0.45f, (_, chance) => (chance < 0.6f ? k.Olive : chance < 0.8f ? k.Cypress : k.Umbrella, 1.2f),
            40, 16, 0.7f, -4, 25);
        // Hedges along the borders of fields. Edge has to be above 0 because Sown gives 0 outside
        // the fields, and without that test the hedges would fill all the land around them.
        Grow(Area.Round(Manor, 1000), 34, (x, z) => Sown(x, z) is (_, > 0 and < 5, _) ? 0.2f : 0,
            (_, chance) => (chance < 0.6f ? k.Bush : chance < 0.85f ? k.Cypress : k.Olive, chance < 0.6f ? 1 : 0.8f), 4, 12, 0.8f, -3, 26);
        Grow(Area.Round(new(980, -1040), 900), 150, (x, z) => Dry(x, z) ? 0.35f * Glade(x, z) : 0,
            (_, chance) => (chance < 0.5f ? k.Umbrella : chance < 0.8f ? k.Olive : k.Bush, 1.1f), 30, 18, 0.7f, -4, 27);
        Grow(new(680, Land.Region, 1240, Land.Region + 320), 104, (_, _) => 0.5f,   // shade before the northern gate
            (_, chance) => (chance < 0.4f ? k.Olive : chance < 0.75f ? k.Cypress : k.Umbrella, 1.1f), 24, 20, 0.7f, -4, 31);
        Grow(All, 170, (x, z) => Dry(x, z) ? 0.12f * (1 - OakWood(x, z)) * (1 - WebWood(x, z)) + 0.4f * Upland(x, z) : 0,
            (_, chance) => (chance < 0.7f ? k.White : k.Bush, 1.2f), 8, 8, 1.6f, 3, 28);
        Grow(Area.Round(Stones, 900), 62, (x, z) => Step(0.60f, 0.66f, Layers(x / 120 + 7, z / 120 + 7, 2, 0, 142)) * 0.3f, (_, _) => (_sheep, 1),
            6, 10, 0.6f, -4, 29);
        // rock where the land breaks off, and in the surf below
        Grow(new(-1500, -1900, 200, 3820), 56, (x, z) => Inland(x, z) is > -40 and < 90 && Land.Slope(x, z) > 0.9f && Outside(x, z) > 160 ? 0.9f : 0,
            (_, chance) => (k.Cliff, 0.7f + 0.4f * chance), -99, 6, 99, 60, 30);
        // Sinks each cliff rock by 34 times its upright scale, M22, below its height, M42. Sizes
        // from 0.7 to 1.1 thus go down by about 24 to 37, so small rocks are not buried deeper
        // than large ones. It has to follow the Grow that places them.
        Lift(k.Cliff, pose => pose.M42 - 34 * pose.M22);
    }

    void Flowers()
    {
        // The crop starts 8 inside the border, a little further in than the 6 at which Lies
        // colours the soil, so no plants stand on unpainted ground.
        bool Field(float x, float z, Crop crop) => Sown(x, z) is var p && p.Crop == crop && p.Edge > 8 && Ways.Near(x, z).Away > 6;
        float Out(float x, float z) => Outside(x, z) > 0 ? Grassy(x, z) : 0;
        float Open(float x, float z) => Out(x, z) * (1 - OakWood(x, z)) * (1 - WebWood(x, z));
        Sow(Leafage.Cell.Wheat, 13, (x, z) => Field(x, z, Crop.Wheat) ? 1.2f : 0, Leafage.Ripe);
        // The limit of 0.3 around the row's middle matches the planted strip in Lies, which fades
        // between 0.28 and 0.42. If one changes, the flowers leave their coloured rows.
        Sow(Leafage.Cell.Bells, 13, (x, z) => Field(x, z, Crop.Lavender) && MathF.Abs(Sown(x, z).Row - 0.5f) < 0.3f ? 1.2f : 0, new(0.94f, 0.84f, 1));
        Sow(Leafage.Cell.Turf, 4, (x, z) => Field(x, z, Crop.Vines) ? 0.35f : 0);
        Sow(Leafage.Cell.Fern, 9, (x, z) => OakWood(x, z) * Patch(x, z, 192, 60, 0.42f, 0.56f) * 0.6f, Colour.Of(0x7FA85C));
        Sow(Leafage.Cell.Bells, 8, (x, z) => OakWood(x, z) * Patch(x, z, 193, 70, 0.52f, 0.62f) * 0.7f, new(0.9f, 0.9f, 1));
        Sow(Leafage.Cell.Turf, 5, (x, z) => OakWood(x, z) * 0.5f, Colour.Of(0x6C9048));
        Sow(Leafage.Cell.Twigs, 10, (x, z) => WebWood(x, z) * 0.16f, Colour.Of(0x8C8088));
        Sow(Leafage.Cell.Sedge, 8, (x, z) => WebWood(x, z) * 0.3f, Colour.Of(0x8C9084));
        Sow(Leafage.Cell.Heather, 9, (x, z) => Upland(x, z) * Out(x, z) * Patch(x, z, 194, 80, 0.50f, 0.62f) * 0.7f, new(1, 0.95f, 1));
        Sow(Leafage.Cell.Sedge, 8.5f, (x, z) => Upland(x, z) * Out(x, z) * 0.25f);
        // The larger of the values wins: full near Ruin, 0.8 around Manor, and at least 0.25 in
        // the rest of the open land.
        Sow(Leafage.Cell.Poppies, 10, (x, z) => Open(x, z) * MathF.Max(Step(700, 420, To(x, z, Ruin)),
            MathF.Max(0.8f * Step(1300, 1000, To(x, z, Manor)), 0.25f)) * Patch(x, z, 195, 90, 0.54f, 0.68f) * 0.5f, new(0.98f));
        Sow(Leafage.Cell.Daisies, 7, (x, z) => Open(x, z) * (1 - Upland(x, z) * 0.7f) * Patch(x, z, 196, 100, 0.50f, 0.64f) * 0.3f, new(1));
        Sow(Leafage.Cell.Sedge, 10, (x, z) => Open(x, z) * Patch(x, z, 197, 70, 0.5f, 0.62f) * 0.6f);
        Sow(Leafage.Cell.Turf, 5.5f, Open);
        Sow(Leafage.Cell.Sedge, 10, (x, z) => Inland(x, z) is > 50 and < 260 && Outside(x, z) > 60 && Layers(x / 34 + 5, z / 34 + 5, 2) > 0.56f ? 0.4f
            : 0, Colour.Of(0xCBC67A));
    }
}
