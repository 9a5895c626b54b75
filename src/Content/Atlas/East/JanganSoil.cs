/*
 * Decides the colour and material of the ground at a point, and then what is planted and sown on
 * it. Lies answers for the soil: it takes or blends Trampled at and within the town walls and
 * Outside in the country. Sown and Woodland compute fields and woods from the position, and
 * Outside, Plant and Drift each ask them anew, so ground, trees and undergrowth agree without a
 * stored map. Moving a boundary in either one therefore moves all three layers. Plant sets trees,
 * hedges and stones, Drift the low growth.
 */
using World;
using static World.Noise;

namespace Atlas;

/// <summary>What lies on the ground, and what grows there.</summary>
public sealed partial class JanganPlace
{
    enum Crop { None, Wheat, Stubble, Green }

    /// <summary>What stands on a field of the grain country, and how far its hedge is.</summary>
    static (Crop Crop, float Hedge) Sown(float x, float z)
    {
        if (To(x, z, new(1700, -1780)) > 1050 || To(x, z, Mill) < 95 || MathF.Abs(x - River(z)) < 170 || z > -800) return (Crop.None, 0);
        // The factors 0.96 and 0.28 turn the axes without stretching them (0.9216 + 0.0784 = 1),
        // and the sines bend the hedges. The shift in v hangs on the whole part of u, so it is
        // constant within a column 330 wide and staggers the cross hedges from one column to the
        // next.
        float a = x * 0.96f + z * 0.28f + 30 * MathF.Sin(z / 260), b = z * 0.96f - x * 0.28f + 24 * MathF.Sin(x / 300), u = a / 330,
            v = b / 210 + 0.4f * Hash((int)MathF.Floor(u), 3, 9);
        int i = (int)MathF.Floor(u), j = (int)MathF.Floor(v);
        // One hash for each cell gives a whole field a single crop. The hedge distance goes to the
        // nearest of the cell's four sides: u - i = 0.1 and v - j = 0.5 give the smaller of 33 and
        // 105, so 33. It is measured along the bent axes and is thus only nearly a true distance.
        float h = Hash(i, j, 8);
        return (h < 0.62f ? Crop.Wheat : h < 0.8f ? Crop.Stubble : Crop.Green,
            MathF.Min(MathF.Min(u - i, i + 1 - u) * 330, MathF.Min(v - j, j + 1 - v) * 210));
    }

    /// <summary>
    /// Within each of the two products a single factor of 0 clears the wood, which is how walls,
    /// fields, swamp and camp stay open. The larger of the two is taken, not the sum, so that
    /// overlapping woods do not count double. Noise thins the lake wood to 0.45 at the least, while
    /// it can clear the wild wood altogether.
    /// </summary>
    float Woodland(float x, float z)
    {
        float lake = Step(1000, 700, To(x, z, Lake)) * Step(1.04f, 1.2f, LakeEdge(x, z))
            * (0.45f + 0.55f * Step(0.36f, 0.52f, Layers(x / 170 + 9, z / 170 + 9, 2, 0, 21)));
        float wild = Step(0.53f, 0.63f, Layers(x / 420 + 70, z / 420 + 70, 3, 0, 22)) * Step(150, 380, Walls.Away(x, z))
            * Step(620, 860, To(x, z, new(60, -1700))) * Step(980, 1150, To(x, z, new(1700, -1780))) * Step(700, 950, To(x, z, Swamp))
            * Step(300, 420, To(x, z, Camp)) * Step(400, 500, To(x, z, Terrace));
        return MathF.Max(lake, wild);
    }

    protected override Soil Lies(float x, float z, float y, float slope)
    {
        // Away is 0 or less within the walls. Outside, the soil is wholly trampled up to 20, half
        // and half at 90 and wholly country from 160; the two early returns spare the computation
        // whose share would be nothing.
        float town = Walls.Away(x, z);
        if (town <= 0) return Trampled(x, z, slope);
        var country = Outside(x, z, y, slope);
        if (town > 160) return country;
        return Trampled(x, z, slope).Into(country, Step(20, 160, town));   // worn earth at the foot of the walls
    }

    /// <summary>Grass and bare earth in the town, and where the streets leave it.</summary>
    Soil Trampled(float x, float z, float slope)
    {
        // A point within the walls is put at -60 whatever its real distance, so inside is full
        // there and is gone 40 beyond the walls. The road takes only what inside leaves, and only
        // near x = 0.
        float away = Walls.Away(x, z), inside = Step(40, -30, away > 0 ? away : -60), n = Layers(x / 26 + 70, z / 26 + 70, 3),
            bare = Step(0.7f, 1.2f, slope), road = Step(66, 44, MathF.Abs(x)) * (1 - inside);
        // In the garden the pond's depth decides how bare the ground is; elsewhere it is noise
        // within the town and the road without.
        float dry = Garden.Has(x, z) ? Step(0.1f, 0.6f, PondDepth(x, z)) : Math.Clamp(inside * Step(0.42f, 0.62f, n) * 0.9f + road * 0.9f, 0, 1);
        var grass = Vector3.Lerp(Colour.Of(0x86AC58), Colour.Of(0xA9BA68), Layers(x / 140 + 30, z / 140 + 30, 3));
        return Painted(Vector3.Lerp(Vector3.Lerp(grass, Colour.Of(0xD8BE98), dry), Colour.Of(0x9C9C98), bare), earth: dry * (1 - bare), rock: bare);
    }

    Soil Outside(float x, float z, float y, float slope)
    {
        float n = Layers(x / 26 + 60, z / 26 + 60, 3, 0, 31), dry = Step(0.42f, 0.7f, Layers(x / 210 + 60, z / 210 + 60, 3, 0, 32)),
            wood = Woodland(x, z), swamp = Step(940, 640, To(x, z, Swamp));
        var tint = Vector3.Lerp(new(0.80f, 0.98f, 0.94f), new(1.26f, 1.08f, 0.86f), dry) * (0.92f + 0.16f * n);
        tint = Vector3.Lerp(Vector3.Lerp(tint, new(0.62f, 0.74f, 0.62f), wood * 0.7f), new(0.72f, 0.74f, 0.46f), swamp * 0.8f);
        // Fields and terraces assign Tint, while water and wet mud further down multiply it. An
        // assignment moved below those steps would wipe out their darkening.
        var soil = new Soil { Tint = tint };
        float drift = Layers(x / 44 + 60, z / 44 + 60, 3, 0, 34) - 0.5f,
            leaves = Woodland(x + 130 * drift, z + 110 * (n - 0.5f));   // they lie beyond the edge of a wood in tongues
        var (crop, hedge) = Sown(x, z);
        // Three bounds on the hedge distance belong together: the crop's colour starts beyond 5,
        // Plant sets hedge shrubs below 6, and Drift sows stalks beyond 7, so that none stand in
        // the hedge.
        if (crop != Crop.None && hedge > 5)
        {
            soil.Tint = (0.9f + 0.2f * n) * crop switch
            {
                Crop.Wheat => new Vector3(3.0f, 1.75f, 0.95f),
                Crop.Stubble => new(2.1f, 1.5f, 1.1f),
                _ => new(0.92f, 1.10f, 0.78f)
            };
            // The stripes repeat every 2π / 0.55, about 11.4 units, along the turned axis of the
            // fields, and the earth swings between 0.1 and 0.9.
            if (crop == Crop.Stubble) soil.Cover(SoilKind.Earth, 0.5f + 0.4f * MathF.Sin((x * 0.96f + z * 0.28f) * 0.55f));
        }
        if (To(x, z, Terrace) < 460)
        {
            float t = Tier(x, z);
            int i = (int)t;
            // The whole part of the tier numbers the terrace and the fraction tells the place on
            // it. Tier 4.3 gives i = 4 and 4 % 3 = 1, a green bed; tier 4.8 lies past 0.74 and
            // keeps the colour it had, as does all ground of tier 0.
            if (i > 0 && t - i < 0.74f)
            {
                soil.Tint = (i % 3 == 0 ? new Vector3(2.0f, 1.25f, 0.60f) : i % 3 == 1 ? new(0.82f, 1.10f, 0.80f) : new(1.35f, 1.20f, 0.70f))
                    * (0.9f + 0.2f * n);
                leaves = 0;
            }
        }
        soil.Cover(SoilKind.Litter, leaves * Step(0.30f, 0.62f, n + leaves * 0.25f) * 0.95f);
        soil.Cover(SoilKind.Earth, swamp * Step(0.52f, 0.7f, n) * 0.8f);
        // Beyond the land's own area a slope must be 0.45 steeper before rock shows: it starts at
        // 1.07 there instead of 0.62.
        float wild = Land.Area.Has(x, z) ? 0 : 0.45f;
        soil.Cover(SoilKind.Rock, Step(0.62f + wild, 0.95f + wild, slope + (n - 0.5f) * 0.5f) * Step(Tide + 11, Tide + 17, y));   // banks are soft
        soil.Cover(SoilKind.Rock, 0.5f * Step(0.60f, 0.75f, Layers(x / 60 + 20, z / 60 + 20, 3, 0, 33)) * Step(60, 160, y));
        // Low ground changes only beside water, so a dry hollow below Tide + 9 keeps its soil. The
        // noise shifts the height, which makes the shoreline ragged.
        if (y < Tide + 9 && (LakeEdge(x, z) < 1.3f || MathF.Abs(x - River(z)) < 260 || swamp > 0.1f))
        {
            soil.Cover(swamp > 0.3f ? SoilKind.Earth : SoilKind.Sand, Step(Tide + 7, Tide + 2.5f, y + (n - 0.5f) * 8) * (swamp > 0.3f ? 0.8f : 1));
            if (y < Tide) soil.Tint *= Vector3.Lerp(Vector3.One, new(0.22f, 0.42f, 0.44f), Step(0, 18, Tide - y));   // water swallows red first
        }
        Tread(ref soil, x, z, n);
        if (swamp > 0) soil.Tint *= Vector3.Lerp(Vector3.One, new(0.46f, 0.50f, 0.42f), swamp * Step(Tide + 12, Tide + 3, y));   // wet mud is dark
        // The noise moves the edge of the worn ground: n = 0.7 adds 26 to the distance.
        if (To(x, z, Camp) < 260) soil.Cover(SoilKind.Earth, Step(250, 150, To(x, z, Camp) + (n - 0.5f) * 130));
        return soil;
    }

    /// <summary>Places kept free of trees, so that the landmark shows from the way.</summary>
    static readonly (Vector2 At, float R)[] Glades =
    [
        (new(-1750, -280), 150), (new(-1775, -190), 130), (new(1560, -180), 170), (new(-1720, 1690), 190), (new(-1770, 1920), 170),
        (new(1400, 1760), 190), (Isle, 60), (new(0, 1330), 200), (new(-60, 1600), 190), (Span, 200), (Swamp + new Vector2(330, 260), 150)
    ];

    /// <summary>
    /// Plant multiplies densities by this, so another view is opened by adding a centre and radius
    /// to Glades.
    /// </summary>
    static float Glade(float x, float z) => Beyond(Glades, x, z);

    /// <summary>
    /// Each Grow pairs a density, where 0 lets nothing grow, with a function that turns a chance
    /// into a kind and its size. The closing numbers run from 1 to 11 without a repeat.
    /// </summary>
    void Plant()
    {
        var k = Kinds;
        var all = All;
        bool Lakeside(float x, float z) => To(x, z, Lake) < 1000;
        float Out(float x, float z) => Step(60, 130, Walls.Away(x, z)) * Glade(x, z);
        float Hollow(float x, float z) => Layers(x / 150 + 33, z / 150 + 33, 2, 0, 51);
        // woods: tall trees in the heart, small ones and bushes at the edge; round the lake pines on the heights and bamboo in the hollows
        Grow(all, 84, (x, z) => Lakeside(x, z) ? 0 : Woodland(x, z) * Out(x, z),
            (here, chance) => here < 0.5f ? (chance < 0.45f ? k.Bush : chance < 0.75f ? k.Lone : k.Gold, chance < 0.45f ? 1.3f : 0.75f)
            : (chance < 0.10f ? k.Gold : chance < 0.3f ? k.Pine : k.Wood, 1), 14, 16, 0.85f, -3, 1);
        Grow(Area.Round(Lake, 1000), 76, (x, z) => Woodland(x, z) * Out(x, z) * Step(0.50f, 0.56f, Hollow(x, z)), (_, _) => (k.Bamboo, 1.25f),
            8, 16, 0.8f, -3, 2);
        // Bamboo sets in as Hollow rises from 0.50 to 0.56 and pines give out from 0.48 to 0.54,
        // so the two mix only between 0.50 and 0.54.
        Grow(Area.Round(Lake, 1000), 98, (x, z) => Woodland(x, z) * Out(x, z) * Step(0.54f, 0.48f, Hollow(x, z)),
            (here, chance) => (here < 0.4f && chance < 0.4f ? k.Bush : k.Pine, 1.15f), 12, 16, 0.8f, -3, 3);
        Grow(Area.Round(Lake, 560), 96, (x, z) => Step(1.16f, 1.10f, LakeEdge(x, z)) * 0.55f * Glade(x, z),
            (_, chance) => (chance < 0.6f ? k.Willow : k.Cherry, 0.95f), 16, 12, 0.8f, -2, 4);
        Grow(Area.Round(new(60, -1650), 950), 300, (x, z) => 0.55f * Out(x, z), (_, chance) => (chance < 0.7f ? k.Lone : k.Cherry, 1),
            60, 30, 0.6f, -6, 5);
        // Ground without a field reports a hedge distance of 0, which alone would pass the test
        // below 6; ruling out None keeps shrubs to real hedges.
        Grow(Area.Round(new(1700, -1780), 1050), 26, (x, z) => Sown(x, z) is (not Crop.None, < 6) ? 0.34f : 0,
            (_, chance) => (chance < 0.74f ? k.Bush : chance < 0.85f ? k.Bloom : k.Lone, chance < 0.85f ? 1.05f : 0.7f), 4, 12, 0.8f, -3, 6);
        Grow(Area.Round(Swamp, 940), 118, (x, z) => 0.75f * Step(930, 700, To(x, z, Swamp)) * Glade(x, z),
            (_, chance) => (chance < 0.72f ? k.Dead : k.Willow, 1), 26, 16, 0.9f, 7, 7);
        Grow(new(1500, all.Z0, 2600, all.Z1), 128, (x, z) => Step(230, 190, MathF.Abs(x - River(z))) * 0.5f * Glade(x, z),
            (_, chance) => (chance < 0.7f ? k.Willow : k.Lone, 1), 20, 12, 0.8f, -2, 8);
        // an avenue leads to each gate
        foreach (var way in Ways.All.Where(w => w.Width >= 16)) for (int i = 4; i < way.Points.Length - 2; i += 7)
        {
            var d = Vector2.Normalize(way.Points[i + 1] - way.Points[i]);
            if (Walls.Away(way.Points[i].X, way.Points[i].Y) is < 40 or > 620) continue;
            foreach (int q in new[] { -1, 1 })
            {
                // A quarter turn of d points across the way, so a way of width 16 has its trees 38
                // to either side of its line.
                var p = way.Points[i] + new Vector2(-d.Y, d.X) * q * (way.Width + 22);
                if (Free(p.X, p.Y, 14, 12)) Put(k.Cherry, p.X, p.Y, i, 0.95f);
            }
        }
        // stones on heights, at the brook and beside ways; bushes here and there
        Grow(all, 230, (x, z) => Out(x, z) * (0.5f * Step(55, 150, Land.On(x, z)) + 0.10f), (_, _) => (k.Boulder, 1.5f), 8, 8, 1.6f, 3, 9);
        Grow(all, 60, (x, z) =>
        {
            float a = MathF.Min(Ways.Near(x, z).Away, Brooks.Near(x, z).Away);
            return a is > 1 and < 15 && Walls.Away(x, z) > 40 ? 0.3f : 0;
        }, (_, chance) => (chance < 0.75f ? k.Pebble : k.Boulder, chance < 0.75f ? 0.9f : 0.5f), 2, 1, 1, 2, 10);
        Grow(all, 130, (x, z) => 0.22f * Out(x, z), (_, chance) => (chance < 0.6f ? k.Bush : k.Bloom, 1), 12, 8, 0.8f, -4, 11);
    }

    void Drift()
    {
        float Meadow(float x, float z) => Step(1050, 760, To(x, z, new(60, -1650))) * Step(60, 200, Walls.Away(x, z));
        // Unlike the Out in Plant, which fades in from 60 to 130, this is a plain yes or no at the
        // wall.
        bool Out(float x, float z) => Walls.Away(x, z) > 0;
        // The var pattern matches every result and only names it, so that Sown runs once for both
        // tests.
        bool Field(float x, float z, Crop crop) => Sown(x, z) is var p && p.Crop == crop && p.Hedge > 7 && Ways.Near(x, z).Away > 6;
        Sow(Leafage.Cell.Wheat, 18, (x, z) => Field(x, z, Crop.Wheat) ? 1.2f : 0, Leafage.Ripe);
        Sow(Leafage.Cell.Turf, 9, (x, z) => Field(x, z, Crop.Green) ? 1.2f : 0);
        var landing = new Vector2(River(Dock.Y) - 110, Dock.Y);   // no reeds between the boards of the pier
        Sow(Leafage.Cell.Reeds, 24, (x, z) => Out(x, z) && To(x, z, landing) > 36
            ? Wet(x, z) * Patch(x, z, 91, 60, 0.47f, 0.58f) * 0.7f : 0, Colour.Of(0xB4BC72));
        Sow(Leafage.Cell.Fern, 8, (x, z) => Woodland(x, z) * Patch(x, z, 92, 60, 0.45f, 0.6f) * 0.5f, Colour.Of(0x8DB45C));
        Sow(Leafage.Cell.Sedge, 8, (x, z) => Woodland(x, z) * 0.14f, Colour.Of(0x8CA058));
        Sow(Leafage.Cell.Turf, 4.5f, (x, z) => Woodland(x, z) * Patch(x, z, 98, 46, 0.42f, 0.52f) * 0.6f, Colour.Of(0x84A050));
        // Poppies and bells need no test for Out, as Meadow is already 0 up to 60 from the walls.
        Sow(Leafage.Cell.Poppies, 10, (x, z) => Grassy(x, z) * Meadow(x, z) * Patch(x, z, 93) * 0.55f, new(0.98f));
        Sow(Leafage.Cell.Bells, 10.5f, (x, z) => Grassy(x, z) * Meadow(x, z) * Patch(x, z, 94) * 0.6f, new(1, 0.97f, 1));
        // A full patch reaches 0.02 + 0.4 = 0.42 in the meadow but only 0.02 + 0.06 = 0.08 away
        // from it.
        Sow(Leafage.Cell.Daisies, 7.5f,
            (x, z) => Out(x, z) ? Grassy(x, z) * (0.02f + (0.15f + 0.85f * Meadow(x, z)) * Patch(x, z, 95, 120, 0.47f, 0.62f) * 0.4f) : 0, new(1));
        Sow(Leafage.Cell.Sedge, 11, (x, z) => Out(x, z) ? Grassy(x, z) * Patch(x, z, 97, 70, 0.5f, 0.62f) * 0.7f : 0);
        Sow(Leafage.Cell.Turf, 6, (x, z) => Out(x, z) ? Grassy(x, z) : 0);
        // lawns between the houses
        Sow(Leafage.Cell.Daisies, 6, (x, z) => !Out(x, z) && Free(x, z, 2) ? Grassy(x, z) * Patch(x, z, 99, 70) * 0.3f : 0, new(1));
        Sow(Leafage.Cell.Turf, 4.6f, (x, z) => !Out(x, z) && Free(x, z, 1) ? Grassy(x, z) * 0.85f : 0);
    }
}
