/*
 * Shapes and furnishes the walled garden inside the otherwise flat town. PondDepth describes the
 * pond's outline, and Inside turns it into ground heights, which Wild returns for places within
 * the walls. PlantGarden runs later, when Land can be asked for heights: it fills the pond, sets
 * bridge and pavilion, and uses PondDepth again to keep reeds at the shore and flowers on dry
 * ground. Outline, bed and planting therefore change together.
 */
using World;
using static World.Leafage;
using static World.Noise;

namespace Atlas;

/// <summary>The garden beside the plaza.</summary>
public sealed partial class JanganPlace
{
    const float Pool = -5.5f;
    static Vector2 Pond => new((Garden.X0 + Garden.X1) / 2, (Garden.Z0 + Garden.Z1) / 2);

    /// <summary>
    /// Gives 1 in the middle of the pond and 0 outside, with the shore between 0.82 and 1.06 of the
    /// radius. The sines take whole multiples of the angle, so the wavy outline closes without a
    /// jump where Atan2 goes from pi to -pi.
    /// </summary>
    static float PondDepth(float x, float z)
    {
        var d = new Vector2((x - Pond.X) / 1.02f, (z - Pond.Y) / 1.25f);
        float a = MathF.Atan2(d.Y, d.X);
        return Step(1.06f, 0.82f, d.Length() / (86 + 12 * MathF.Sin(a * 3 + 1) + 7 * MathF.Sin(a * 5)));
    }

    /// <summary>The town is flat; only the garden rolls, down to its pond.</summary>
    static float Inside(float x, float z)
    {
        if (!Garden.Has(x, z)) return 0;
        // The distance to the nearest side fades the rolling in over 40 units, so the garden meets
        // the flat town at height 0. The pond takes off up to 15, which brings its bed below the
        // water at -5.5.
        float edge = MathF.Min(MathF.Min(x - Garden.X0, Garden.X1 - x), MathF.Min(z - Garden.Z0, Garden.Z1 - z));
        return Step(0, 40, edge) * 5 * Smooth(x / 50, z / 50) - 15 * PondDepth(x, z);
    }

    /// <summary>Pond, stepped bridge, pavilion, willows and blossom, behind a low wall.</summary>
    void PlantGarden()
    {
        Waters.Add(new Water("pond_water", Pool, new(Pond.X - 125, Pond.Y - 135, Pond.X + 125, Pond.Y + 135))
        {
            Cell = 10, Clear = 9, Cover = 0.45f, Foam = 0, Mirrors = true, Around = Garden, Deep = Colour.Of(0x3C8A8C),
            Shallow = Colour.Of(0x9CC7A8)
        }.Fill(Land));
        Set(Eastern.Bridge(214, 32, 26, 26), new(Pond.X, 0, Pond.Y));
        Put(new Hall(2, 2)
        {
            Bay = 23, Open = true, Hip = 1, Pitch = 0.75f, Lift = 9, Eaves = 13, Tiles = Colour.Of(0x86B09A)
        }.Build().Named("garden_pavilion", Class.Solid), Pond.X + 20, Pond.Y + 126);
        Part[] willows = [Tree.Willow.Build(1), Tree.Willow.Build(2)], cherries = [Tree.Cherry.Build(1), Tree.Cherry.Build(2), Tree.Cherry.Build(3)],
            rocks = [.. Enumerable.Range(0, 5).Select(i => Rocks.Hewn(i, new(9, 7, 7.5f), Rocks.Warm, 0.5f, 8, 5, 9))];
        // Picks come from the shared Random, so an added or moved call changes the choices that
        // follow it.
        void At(Part[] what, float x, float z, float size, float sink = 1) =>
            Put(what[Random.Next(what.Length)], Pond.X + x, Pond.Y + z, Turn, size, sink);
        foreach (var (x, z) in new[] { (-86f, 78f), (84, 74), (102, -72) }) At(willows, x, z, Random.Next(0.9f, 1.1f));
        foreach (var (x, z) in new[]
            { (-116f, 40f), (-120, -66), (-56, 136), (92, 132), (114, 24), (83, -134), (-110, 132), (-110, -136), (114, -130) })
            At(cherries, x, z, Random.Next(0.9f, 1.2f));
        // Each ray starts 60 from the middle and goes outward until the ground is above -5, or
        // stops at 130.
        for (int i = 0; i < 46; i++)   // stones on the shore
        {
            float a = i * MathF.Tau / 46, r = 60;
            var d = new Vector2(MathF.Cos(a), MathF.Sin(a));
            while (r < 130 && Land.On(Pond.X + d.X * r, Pond.Y + d.Y * r) < Pool + 0.5f) r += 2;
            // Keeps 24 to either side of the middle line free for the ends of the bridge, and
            // leaves out every fourth stone so that the ring looks natural.
            if (MathF.Abs(d.Y * r) > 24 && i % 4 != 0) At(rocks, d.X * r, d.Y * r, Random.Next(0.4f, 0.9f), 0);
        }
        var lily = new Kind("lily_leaf", Class.Soft, Floating.Lilies, 3) { Seen = 700, Baked = false, Shade = 0 };
        foreach (var (x, z) in new[] { (-40f, 52f), (44, 48), (-52, -44), (30, -60), (58, -36) })
            Put(lily, Pond.X + x, Pond.Y + z, Turn, y: Pool + 0.4f);
        Sow(Cell.Reeds, 15, (x, z) => Garden.Has(x, z) && PondDepth(x, z) is > 0.3f and < 0.8f && Smooth(x / 18, z / 18) > 0.5f
            && MathF.Abs(z - Pond.Y) > 24 ? 0.8f : 0, Colour.Of(0xA9BF62));
        Sow(Cell.Daisies, 6, (x, z) => Garden.Has(x, z) && PondDepth(x, z) < 0.05f ? Patch(x, z, 41, 40) * 0.5f : 0, Vector3.One);
        Sow(Cell.Turf, 5, (x, z) => Garden.Has(x, z) && PondDepth(x, z) < 0.05f ? 0.8f : 0);
        // The wall leaves z from -30 to 30 open for the street. With the garden at -350 to -40,
        // the first stretch runs over its whole length, 310 with its middle at -195; the second
        // would go from 30 to -40 and is dropped by b > a.
        foreach (var (a, b) in new[] { (Garden.Z0, MathF.Min(-30, Garden.Z1)), (30, Garden.Z1) })
            if (b > a)
                Build("garden_wall", Class.Solid, m =>
                {
                    var part = new Part();
                    float half = (b - a) / 2;
                    part.Block(Stuff.Plaster, Vector3.Zero, Colour.Of(0xF3EAD8), 0, new(half, -2, 1.6f), new(half, 17, 1.6f));
                    part.Block(Stuff.Stone, Vector3.Zero, Eastern.Stone, 0, new(half + 0.6f, -2, 2.4f), new(half + 0.6f, 3, 2.4f));
                    new Roof(half + 1, 5, 4) { Hip = 0, Lift = 0, Thick = 0.8f, Columns = 10, Rows = 2 }.Build(part, new(0, 16.5f, 0));
                    m.Place(part, new(Garden.X0, 0, (a + b) / 2), West);
                });
    }
}
