/*
 * Shapes the land around the city, lays its ways, paints its soil and starts the furnishing. Small
 * functions of x and z (Salt, Plateau, Black, Belt, Dune, Dunes) describe the regions as distances
 * or as shares from 0 to 1. Wild mixes them into a height, Lies into a soil, and the code that
 * places rocks and plants asks them again, so a change to one moves ground, colour and growth
 * together. Furnish builds the city first and the country last.
 */
using World;
using static World.Noise;

namespace Atlas;

/// <summary>
/// Three great portals around a still pool; outside a belt of fields, then red rock to the west and east, red gravel in the north, black in the
/// south.
/// </summary>
public sealed partial class SamarkandPlace() : TownPlace("samarkand", 25)
{
    static readonly Area Pool = new(919, 679, 1001, 841);   // its bed begins at corners of the land

    /// <summary>
    /// Wild shapes the ground at these points, Lead brings ways to them and the sights are placed
    /// from them, so moving one here moves all three.
    /// </summary>
    static readonly Vector2 Stars = new(960, 3000), Towers = new(-840, 2880), CampSite = new(-880, 960), Window = new(2700, 960),
        Hold = new(3120, 980), Columns = new(960, -1080), Tomb = new(2780, -960), _salt = new(-860, -900), Arch = new(2820, 2860);

    protected override Vector3 Slabs { get; } = Colour.Of(0xEAD9BC);
    protected override Hours Hours => new(Moods.Rose) { Night = Moods.Starlit };

    /// <summary>Distance to the middle of the salt lake, as if its shores were round.</summary>
    static float Salt(float x, float z)
    {
        // Whole multiples of the angle let the shore close without a seam at the jump of Atan2.
        // The divisor stays between 0.6 and 1.4; where it is 1.2, a place 600 away counts as 500.
        float a = MathF.Atan2(z - _salt.Y, x - _salt.X);
        return To(x, z, _salt) / (1 + 0.20f * MathF.Sin(a * 2 + 0.7f) + 0.13f * MathF.Sin(a * 3 + 2) + 0.07f * MathF.Sin(a * 7));
    }

    static float Plateau(float x) => Step(1350, 1800, MathF.Abs(x - Middle.X));

    /// <summary>Where the black gravel of the south begins.</summary>
    static float Black(float x, float z) => Step(60, -260, z + (Layers(x / 230 + 160, z / 230 + 160, 3, 0, 132) - 0.5f) * 300);

    /// <summary>As far as the water of the canals reaches; nothing of it comes to the black gravel.</summary>
    static float Belt(float x, float z)
    {
        float ragged = (Layers(x / 190 + 30, z / 190 + 30, 3, 0, 67) - 0.5f) * 260;
        return Step(560, 420, Outside(x, z) + ragged) * Step(-60, 40, z + ragged * 0.3f);
    }

    /// <summary>The place among the fields, a whole number for each. Nobody drew their borders with a ruler.</summary>
    static Vector2 Field(float x, float z) => new(
        (x - Middle.X + 90 * (Layers(x / 150 + 50, z / 150 + 50, 3, 0, 68) - 0.5f)) / 190,
        (z - Middle.Y + 80 * (Layers(x / 150 + 50, z / 150 + 50, 3, 0, 69) - 0.5f)) / 130);

    /// <summary>What a field bears: below 0.25 wheat, below 0.45 nothing this year.</summary>
    static float Crop(float x, float z)
    {
        var field = Field(x, z);
        // Floor is needed because a plain cast rounds toward zero: -0.4 must belong to field -1,
        // not to field 0.
        return Hash((int)MathF.Floor(field.X), (int)MathF.Floor(field.Y), 5);
    }

    /// <summary>Where a place lies on its dune, as <see cref="Wastes.Blown"/> counts.</summary>
    static float Dune(float x, float z)
    {
        float dune = (x * 0.4f + z * 0.92f) / 300 + Layers(x / 800 + 40, z / 800 + 40, 2) * 2;
        // Taking off the floor leaves 0 to 1 for negative values as well: -0.3 becomes 0.7.
        return dune - MathF.Floor(dune);
    }

    /// <summary>How high dunes stand: they fill the north and thin out on the rock beside it.</summary>
    static float Dunes(float x, float z) => Step(1900, 2400, z) * (1 - Plateau(x) * 0.7f);

    /// <summary>
    /// Builds the height in layers, and later ones override earlier ones: rough ground, benches,
    /// dunes, the ground of the sites, the lake, then the approach to the walls.
    /// </summary>
    protected override float Wild(float x, float z)
    {
        float outside = Outside(x, z);
        // Comes before the test for the city, which would otherwise return Square for the pool
        // too.
        if (Pool.Has(x, z)) return Square - 16;
        if (outside < 40) return Square;
        float broad = Layers(x / 760 + 60, z / 760 + 60, 3, 0, 63) - 0.45f, small = Layers(x / 210 + 60, z / 210 + 60, 3, 0, 64) - 0.5f,
            y = Square + 14 + broad * 80 + small * 22;
        float bench = Layers(x / 520 + 90, z / 520 + 90, 2, 0, 65);
        // Rock rises in two steps: with Plateau at 1 and bench at 0.55 it adds 16 + 44 = 60, from
        // 0.67 on it adds 100.
        y += Plateau(x) * (16 + 44 * Step(0.42f, 0.50f, bench) + 40 * Step(0.60f, 0.67f, bench));
        float t = Dune(x, z);
        // A long rise up to t = 0.7 and a short fall to t = 1. Both ends are 0, so the wrap in
        // Dune leaves no cliff.
        y += Dunes(x, z) * 42 * Step(0, 0.7f, t) * Step(1, 0.7f, t);
        foreach (var (at, r, high) in new[] { (Stars, 420f, 26f), (Towers, 430, 20), (CampSite, 480, 16), (Window, 330, 24), (Hold, 420, 26),
            (Columns, 380, -14), (Tomb, 360, 10), (Arch, 380, 24) })
        {
            // A site has its own height within 0.45 of its radius and fades into the wild ground
            // at the rim: Stars holds up to 189 and ends at 420.
            float d = To(x, z, at);
            if (d < r) y = float.Lerp(y, high + small * 8, Step(r, r * 0.45f, d));
        }
        float lake = Salt(x, z);
        // The bed lies at -64 within 240 and rises to -38 at 460. The salt water stands at -50, so
        // its shore falls near 355; change the two together.
        if (lake < 620) y = float.Lerp(y, -64 + 26 * Step(240, 460, lake), Step(600, 430, lake));
        // From 420 down to 60 outside the walls the ground is drawn to Square, and at 60 the bumps
        // are gone too, so it meets the flat city without a step.
        return float.Lerp(y, Square + small * 4 * Step(60, 160, outside), Step(420, 60, outside)) + Ranges(x, z, 1250);
    }

    protected override void Lead()
    {
        Vector2 south = new(960, Low - 40), north = new(960, High + 40), west = new(Low - 40, 960), east = new(High + 40, 960);
        Ways.Join(south, Columns + new Vector2(0, 240), 18);
        Ways.Lay([Columns + new Vector2(0, 240), Columns + new Vector2(-6, 60), Columns + new Vector2(4, -140), new(930, -1860)], 17);
        Ways.Join(Columns + new Vector2(0, 240), Tomb + new Vector2(-40, 110), 13);
        Ways.Join(Columns + new Vector2(0, 240), _salt + new Vector2(540, 80), 12);
        Ways.Join(east, Window + new Vector2(-160, 0), 17);
        Ways.Lay([Window + new Vector2(-160, 0), Window, Window + new Vector2(170, 4), Hold + new Vector2(-100, 0)], 17);
        Ways.Join(west, CampSite + new Vector2(130, 0), 16);
        Ways.Join(north, Stars + new Vector2(0, -190), 16);
        Ways.Join(Stars + new Vector2(0, -190), Towers + new Vector2(40, -32), 12);
        Ways.Join(Stars + new Vector2(0, -190), Arch + new Vector2(-40, -140), 12);
        Ways.Lay([Arch + new Vector2(-40, -140), Arch, Arch + new Vector2(44, 150)], 12);
    }

    protected override Soil Lies(float x, float z, float y, float slope)
    {
        float outside = Outside(x, z), n = Layers(x / 26 + 160, z / 26 + 160, 3, 0, 131), broad = Layers(x / 230 + 160, z / 230 + 160, 3, 0, 132),
            belt = outside < 0 ? 0 : Belt(x, z),
            blown = Dunes(x, z) * Step(3300, 3100, To(x, z, Middle)), bare = Step(0.45f, 0.8f, slope) * (1 - blown);
        // Returns early, so neither fields nor Tread touch the ground inside the walls.
        if (outside < 0)
        {
            float green = Step(0.5f, 0.62f, Layers(x / 60 + 70, z / 60 + 70, 3));
            return Painted(Vector3.Lerp(Colour.Of(0xE2CBA0), Colour.Of(0xA4B062), green * 0.8f), earth: 0.85f - 0.75f * green);
        }
        // fields in strips between canals
        var (u, v) = (Field(x, z).X, Field(x, z).Y);
        int i = (int)MathF.Floor(u), j = (int)MathF.Floor(v);
        // Edge is the distance to the nearest border, scaled back to the land by the field size of
        // 190 by 130: u = 3.1 gives 19 from the border across x.
        float crop = Crop(x, z), edge = MathF.Min(MathF.Min(u - i, i + 1 - u) * 190, MathF.Min(v - j, j + 1 - v) * 130);
        var field = crop < 0.25f ? Colour.Of(0xE2C468) : crop < 0.45f ? Colour.Of(0xBC9670) : crop < 0.75f ? Colour.Of(0xA6AA5E)
            : Colour.Of(0xC2C66C);
        // crop * 16 % 2 picks the direction: a crop of 0.3 gives 0.8 and waves along x, 0.35 gives
        // 1.6 and waves along z.
        field *= 1 + 0.1f * MathF.Sin((crop * 16 % 2 < 1 ? x + 0.2f * z : z - 0.2f * x) * 0.3f);   // furrows, across in every other field
        field = Vector3.Lerp(Colour.Of(0x84904E), field, Step(5, 13, edge));
        float stony = Step(0.5f, 0.66f, Layers(x / 120 + 160, z / 120 + 160, 3, 0, 133) + (n - 0.5f) * 0.2f);
        Vector3 red = Vector3.Lerp(Vector3.Lerp(Colour.Of(0xD88E64), Colour.Of(0xE8AE80), broad), Colour.Of(0xC89070), stony * 0.7f),
            rock = Vector3.Lerp(Colour.Of(0xC87850), Colour.Of(0xDC9A6C), n),
            black = Vector3.Lerp(Colour.Of(0x968E82), Colour.Of(0xB0A590), Step(0.35f, 0.7f, broad * 0.6f + n * 0.4f));
        red = Wastes.Blown(red, Dune(x, z), blown);
        float south = Black(x, z), high = Plateau(x) * (1 - south);
        var c = Vector3.Lerp(Vector3.Lerp(red, rock, high), black, south);
        float lake = Salt(x, z);
        c = Vector3.Lerp(c, Colour.Of(0xDDD6CA), Step(470, 330, lake + (n - 0.5f) * 120));
        float grass = belt * Step(80, 130, outside + (n - 0.5f) * 60), tilled = crop is >= 0.25f and < 0.45f && edge > 6 ? 0.95f : 0.25f;
        var steep = Vector3.Lerp(rock, Colour.Of(0x8E8070), south * 0.85f);
        float open = (1 - grass) * (1 - bare), ledge = 0.25f * south * Step(0.5f, 0.7f, n), gravel = south * Step(330, 470, lake);
        // Flat open red ground gets 0.96 sand, or 0.96 earth where stony is 1; in the fields the
        // tilled share replaces both.
        var soil = Painted(Vector3.Lerp(Vector3.Lerp(c, steep, bare), field, grass), rock: MathF.Max(bare, ledge) * (1 - grass),
            sand: 0.96f * open * (1 - gravel) * (1 - stony),
            earth: tilled * grass + open * (0.95f * gravel * (1 - ledge) + 0.96f * (1 - gravel) * stony));
        // Changes the finished soil in place, so it has to come last.
        Tread(ref soil, x, z, n);
        return soil;
    }

    protected override void Furnish()
    {
        Set(Airship.Moored(Colour.Of(0x2C6FB0), Colour.Of(0xF6EBD4)), new(1040, Square, 990));   // seen from the gate
        Take(1056, 990, 9);
        Court();
        Portals();
        Walls();
        Homes();
        Trade();
        Trees();
        Country();
    }
}
