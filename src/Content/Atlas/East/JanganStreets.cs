/*
 * Builds the town's frame and records the ground it uses. Streets and TownWalls lay paving, walls,
 * gates and corner towers, and enter their footprints in Taken so that later placing can keep off
 * them. Form turns a hall into a finished house with lanterns and perhaps a shop sign; _forms
 * holds the five results, and Houses strings them along a row, tints their roofs and sets wares at
 * their fronts.
 */
using World;

namespace Atlas;

/// <summary>What frames the town: streets, walls with their gates, rows of timber halls.</summary>
public sealed partial class JanganPlace
{
    /// <summary>
    /// This is half the width: the paving runs from -45 to 45.
    /// </summary>
    const float Street = 45;
    static readonly Vector3 Slabs = Colour.Of(0xDCD3C4), Inlay = Colour.Of(0xAFA79C);

    /// <summary>How far streets lead out of the gates.</summary>
    const float Threshold = 48;

    void Pave(Area area)
    {
        Floor.Pave(area, Slabs);
        Paved(area, Slabs);
    }

    /// <summary>Streets from the plaza to the gates.</summary>
    void Streets(float side)
    {
        const float s = Street;
        var p = Plaza;
        var w = Walls;
        foreach (var a in new[] { p, new Area(-s, p.Z1, s, w.Z1 + Threshold), new(-s, w.Z0 - Threshold, s, p.Z0),
            new(w.X0 - Threshold, -side, p.X0, side), new(p.X1, -26, Garden.X0 + 10, 26) })
            Pave(a);
        // The claims are wider than the paving, by 6 round the plaza and 8 beside the streets, and
        // reach 90 past the walls where the paving stops at 48.
        Taken.AddRange([
            new(p.X0 - 6, p.Z0 - 6, p.X1 + 6, p.Z1 + 6), new(-s - 8, w.Z0 - 90, s + 8, w.Z1 + 90), new(w.X0 - 90, -side - 8, p.X0, side + 8), Garden
        ]);
    }

    void TownWalls()
    {
        var w = Walls;
        var wall = Lay("town_wall");
        // Each side is laid in two lengths that stop 70 short of its middle, where the gate tower
        // stands; the tower's own claim of 80 overlaps the wall ends.
        const float gap = 70;
        const float thick = 20;
        foreach (float z in new[] { w.Z0, w.Z1 })
        {
            Taken.Add(new(w.X0, z - thick, w.X1, z + thick));
            Eastern.CityWall(wall, new(w.X0, 0, z), new(-gap, 0, z));
            Eastern.CityWall(wall, new(gap, 0, z), new(w.X1, 0, z));
        }
        foreach (float x in new[] { w.X0, w.X1 })
        {
            Taken.Add(new(x - thick, w.Z0, x + thick, w.Z1));
            Eastern.CityWall(wall, new(x, 0, w.Z0), new(x, 0, -gap));
            Eastern.CityWall(wall, new(x, 0, gap), new(x, 0, w.Z1));
        }
        var gate = Eastern.GateTower();
        gate.Near = 1100;
        foreach (float z in new[] { w.Z0, w.Z1 }) Taken.Add(new(-80, z - 34, 80, z + 34));
        foreach (float x in new[] { w.X0, w.X1 }) Taken.Add(new(x - 34, -80, x + 34, 80));
        Set(gate, new(0, 0, w.Z1), South);
        Set(gate, new(0, 0, w.Z0), North);
        Set(gate, new(w.X0, 0, 0), East);
        Set(gate, new(w.X1, 0, 0), West);
        var corner = new Part("corner_tower_bldg");
        corner.Block(Stuff.Stone, Vector3.Zero, Colour.Of(0xBBB0A0), 3, new(40, -8, 40), new(33, 84, 33), new(35, 85, 35), new(35, 89, 35));
        // The hall stands at 89, the height of the last ring of the stone base, so the two numbers
        // must change together.
        corner.Place(new Hall(2, 2) { Bay = 22, Base = 0, Wall = 24, Hip = 1, Eaves = 14, Lift = 8 }.Build(), new(0, 89, 0));
        foreach (float x in new[] { w.X0, w.X1 }) foreach (float z in new[] { w.Z0, w.Z1 })
        {
            Set(corner, new(x, 0, z));
            Take(x, z, 40);
        }
    }

    /// <summary>House forms are the same hall with other numbers; lanterns and a sign hang at the door. Only the roof takes a tint.</summary>
    static Plot Form(Hall hall, int sign)
    {
        var m = hall.Build();
        m.Dyed = [Stuff.Tile, Stuff.TileEnds];
        m.Near = 640;
        float half = hall.Bays * hall.Bay / 2, front = -hall.DeepBays * hall.Bay / 2;
        var lantern = Eastern.Lantern(2.7f);
        foreach (int x in new[] { -1, 1 }) m.Place(lantern, new(x * 13, 33, front - 4.5f));
        if (sign > 0)
        {
            var hue = new[] { Colour.Of(0xC23E2C), Colour.Of(0x2B6C86), Colour.Of(0xD9962F) }[sign - 1];
            float x = half * 0.66f;
            m.Bar(Stuff.Wood, Colour.Of(0x7A5238), new(x - 4, 30, front - 6), new(x + 4, 30, front - 6), 0.5f, 0.5f);
            // Maps the cloth's u and v to space: v = 1 hangs at the bar's height of 30, v = 0 at
            // 13. The picture is painted through the same function, so it follows the folds.
            Vector3 At(float u, float v) => new(x - 3.2f + u * 6.4f, 30 - (1 - v) * 17, front - 6 - 0.9f * MathF.Sin(v * 5 + u));
            m.Add(Stuff.Cloth, Shapes.Sheet(2, 6, At, hue), 80);
            ShopSign.Paint(m, new[] { ShopSign.Tea, ShopSign.Cloth, ShopSign.Rice }[sign - 1], (a, b) => At(0.5f + a * 0.44f, 0.6f + b * 0.166f),
                -Vector3.UnitZ);
        }
        return new(m, half * 2 + 34, hall.DeepBays * hall.Bay + 20);
    }

    /// <summary>
    /// The first two must stay the grand ones with two floors, because Houses cuts its grand rows
    /// from the front of this array.
    /// </summary>
    readonly Plot[] _forms =
    [
        Form(new(3, 2) { Bay = 24, Floors = 2, Hip = 0.5f, Seed = 1 }, 1),
        Form(new(5, 3) { Bay = 21, Floors = 2, Wall = 36, Hip = 0.45f, Seed = 4 }, 0),
        Form(new(4, 2) { Bay = 22, Hip = 0.5f, Seed = 2 }, 2),
        Form(new(3, 2) { Bay = 25, Wall = 36, Hip = 0, Lift = 3, Eaves = 12, Seed = 3 }, 0), Form(new(3, 2) { Bay = 22, Hip = 0.6f, Seed = 5 }, 3)
    ];

    /// <summary>Grand rows have two floors and more green roofs.</summary>
    void Houses(float x0, float z0, float x1, float z1, float yaw, bool grand = false) =>
        Row(new(x0, z0), new(x1, z1), yaw, grand ? _forms[..2] : _forms, 5, 10, dress: (at, form) =>
    {
        // Yaw 0 gives (0, -1), the side on which Form puts door and sign. A plot 68 deep puts the
        // wares 41 from its centre.
        var front = new Vector2(-MathF.Sin(yaw), -MathF.Cos(yaw)) * (form.Depth / 2 + 7);   // before the plinth
        var side = new Vector2(front.Y, -front.X) / front.Length();
        int wares = Cheb(at.X, at.Y) < 420 ? 1 + Random.Next(3) : 0;
        for (int i = 0; i < wares; i++)
        {
            // The front is cut into as many slots as there are wares, one in each, so they cannot
            // bunch up: the first of two, at 0.5 in its slot, lands 0.2 of the width from the
            // middle.
            var p = at + front + side * ((i + Random.Next(0.25f, 0.75f)) / wares - 0.5f) * 0.8f * form.Width;
            Ware(new(p.X, 0, p.Y), Random.Next(1.2f, 1.7f));
        }
    }, tone: () => new Vector3(Random.Next(0.88f, 1.06f)) * (Random.Next(grand ? 2 : 5) == 0 ? new Vector3(0.80f, 1.04f, 0.88f) : Vector3.One));
}
