/*
 * Builds the waterfront and what lies off it. Harbour sets the quay wall, piers, ships, cargo and
 * stalls, then calls Mole and Lights for the breakwater and the lighthouse on its island. Things
 * afloat take their height from Tide, things ashore from Square, Top or Land.On. The wall,
 * bollards and piers take their x from Quay and follow it, while the ships and the mole have
 * theirs written out.
 */
using World;

namespace Atlas;

/// <summary>Quay, piers and ships; an arm of stone and a lighthouse keep the bay.</summary>
public sealed partial class ConstantinoplePlace
{
    void Harbour()
    {
        var stone = Colour.Of(0xD8C6A6);
        var quay = Lay("quay_wall");
        // The wall runs from z 1455 down to 1455 - 990 = 465, the same ends as the bar on its
        // edge, so change both together. It reaches from 40 below the tide to 12 above it.
        quay.Add(Stuff.Stone, Shapes.Sheet(40, 2, (u, v) => new(Quay - 3, Tide - 40 + v * 52, 1455 - u * 990), stone), 30);
        quay.Bar(Stuff.Stone, Colour.Of(0xEFE0C4), new(Quay + 1, Square + 0.4f, 465), new(Quay + 1, Square + 0.4f, 1455), 10, 2.2f);
        var bollards = Lay("mooring_pillar", Class.Obstacle);
        // Steps of 62 from 500 hit 686 and 934, only 14 and 26 from the piers at 700 and 960;
        // those two are left out to keep the piers' landward ends open.
        for (float z = 500; z < 1440; z += 62)
            if (MathF.Abs(z - 960) > 30 && MathF.Abs(z - 700) > 30)
                bollards.Lathe(Stuff.Stone, new(Quay + 3, Square + 1, z), Colour.Of(0x8B7B6C), 8, 50, new(2, 0), new(1.5f, 3),
                    new(2.3f, 4.2f), new(0, 5));
        Part pier = Rural.Dock(200, 36), rails = Rural.DockRails(200, 36, 7);
        foreach (float z in new[] { 960f, 700 }) foreach (var part in new[] { pier, rails }) Set(part, new(Quay + 4, Square - 0.5f, z), East);

        Part great = Western.Ship(170, 2, 0), other = Western.Ship(130, 2, 1), small = Western.Ship(90, 1, 2);
        foreach (var s in new[] { great, other, small }) s.SimpleFrom(700);
        foreach (var (ship, x, z, yaw) in new[]
            { (great, 56f, 1022f, MathF.PI + 0.02f), (other, 160, 652, MathF.PI), (small, 176, 746, 0.05f), (great, 206, 1180, MathF.PI / 2),
            (other, 208, 560, -MathF.PI / 2), (small, 205, 1350, MathF.PI / 2 + 0.05f), (small, -60, 1250, 2.4f), (other, -260, 560, 0.5f),
            (great, -760, 1240, 2.7f), (small, -900, 620, 0.3f), (great, -1500, 900, 0.5f), (other, -1650, -300, 2.2f), (small, -1560, 2100, 1.2f) })
            Set(ship, new(x, Tide, z), yaw);
        // The boat's x doubles as its angle, so moving a boat also turns it.
        foreach (var (x, z, hue) in new[] { (70f, 880f, 0x3F8CA0), (96, 842, 0xC8583E), (228, 850, 0xE0B04A), (60, 600, 0x3F8CA0) })
            Set(Landmarks.Rowboat(Colour.Of(hue)), new(x, Tide - 1.5f, z), x);

        Part lamp = Western.StreetLamp();
        Part[] palms = [Plants.Palm(1), Plants.Palm(2)], cargo = [Byzantine.Cargo(2), Byzantine.Cargo(3)];
        foreach (float z in new[] { 520f, 640, 812, 1066, 1190, 1306, 1410 }) Set(cargo[Random.Next(2)], new(Random.Next(288, 298f), Top, z), Turn);
        foreach (float z in new[] { 560f, 760, 1110, 1250, 1380 }) Set(lamp, new(Quay + 18, Top, z));
        foreach (float z in new[] { 600f, 720, 870, 1050, 1150, 1280 })
            Set(palms[Random.Next(2)], new(346, Top - 0.5f, z), Turn, Random.Next(0.9f, 1.15f));
        Stall(1, new(338, Top, 812), West);
        Stall(3, new(338, Top, 1100), West);
        Mole();
        Lights();
    }

    /// <summary>An arm of rough stone that keeps the swell out.</summary>
    void Mole()
    {
        Vector3[] line = [new(236, Tide, 1500), new(140, Tide, 1490), new(30, Tide, 1440), new(-70, Tide, 1360), new(-130, Tide, 1280)];
        Lay("mole_wall").Sweep(Stuff.Drystone, Colour.Of(0xD8CDB8), 6, line, _ => new(30, 13), 40, turn: MathF.PI / 6);
        Set(Rural.CoastTower().Named("coast_pillar_bldg", Class.Obstacle), new(-132, Tide + 8, 1276), 0.9f, 0.5f);
        var rubble = Lay("mole_rock", Class.Obstacle);
        Part[] stones = [.. Enumerable.Range(0, 4).Select(i => Rocks.Stone(i, Colour.Of(0xCFC4AE)))];
        for (int i = 0; i < 44; i++)
        {
            // Over the 44 stones t runs from 0 to 4; k is the stretch of the line and t - k the
            // share along it. The last stone has t = 4, and Min holds k at 3 so that line[k + 1]
            // still exists.
            float t = i / 43f * (line.Length - 1);
            int k = Math.Min((int)t, line.Length - 2);
            var p = Vector3.Lerp(line[k], line[k + 1], t - k);
            rubble.Place(stones[i % 4], p + new Vector3(Random.Next(-8, 8f), -5, (i % 2 == 0 ? -1 : 1) * Random.Next(18, 30f)), Turn,
                Random.Next(1.3f, 2.6f));
        }
    }

    /// <summary>The lighthouse that closes the view down the street to the quay.</summary>
    void Lights()
    {
        Set(Landmarks.Lighthouse(150), new(Beacon.X, Land.On(Beacon.X, Beacon.Y) - 2, Beacon.Y), 0, 1.15f);
        // Turning by 2.4 radians each time keeps the rocks from forming spokes. In Wild the island
        // dips under the tide about 84 from Beacon, so radii of 52 to 92 put rocks on both sides
        // of the waterline.
        for (int i = 0; i < 22; i++)
        {
            float a = i * 2.4f, r = Random.Next(52, 92f);
            Put(Kinds.White, Beacon.X + MathF.Cos(a) * r, Beacon.Y + MathF.Sin(a) * r, Turn, Random.Next(0.9f, 2.2f), lift: -5);
        }
    }
}
