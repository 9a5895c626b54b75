/*
 * Builds the model of a flat-roofed mud house from its size, storey count and seed. Build fixes
 * the heights and the inward lean, raises the walls from one profile and lays the roof; then it
 * fills a separate part for each side and turns it into place. Whatever stands on the roof is
 * measured from the same roof half-size. Seed drives both the random draws and the fixed choices,
 * so equal values give an equal house.
 */
namespace World;

/// <summary>House of sun-dried earth: soft leaning walls, beam ends, a parapet with horns; a smaller one may stand on its roof.</summary>
public sealed record EarthHouse(float Width, float Depth, int Floors)
{
    public float Storey = 29, Taper = 0.05f, Round = 5, Parapet = 6;
    public int Seed;
    public bool Shade, Dome;
    public EarthHouse? Upper;
    public Vector3 Walls = Colour.Of(0xEDBE8C);

    public Part Build()
    {
        var m = new Part("earth_house_bldg", Class.Solid);
        var random = new Random(Seed);
        Vector2 half = new(Width / 2, Depth / 2);
        // Two storeys of 29 give top 58, rim 64 and lean 3.2; a house 60 wide then has a roof
        // half-width of 30 - 5.8 = 24.2.
        float top = Floors * Storey, rim = top + Parapet, lean = rim * Taper;
        var profile = new List<Vector2> { new(-1.6f, -9), new(-1.2f, 1.5f), new(6 * Taper, 6) };   // its foot ends below the lowest windows
        // These points follow inset = height * Taper, the same slope that places the openings and
        // beam ends; change one alone and those would float or sink.
        for (int i = 1; i <= Floors * 2; i++) profile.Add(new(top * i / (Floors * 2) * Taper, top * i / (Floors * 2)));
        profile.AddRange([new(lean, rim), new(lean + 0.9f, rim + 1), new(lean + 2.6f, rim + 0.3f), new(lean + 3, top)]);
        m.Walls(Stuff.Adobe, Vector3.Zero, half, Round, 19, Walls * 0.86f, Walls * 1.06f, [.. profile]);
        var roof = half - new Vector2(lean + 2.6f);
        m.Floor(Stuff.Adobe, new(0, top + 0.4f, 0), roof, Walls * 1.04f, 22);
        Oasis.Horns(m, half - new Vector2(lean + 2.7f), rim, Walls * 1.08f, 0.78f);
        for (int side = 0; side < 4; side++)
        {
            // Each side is laid out as if it faced -z, with h half its length and out1 its
            // distance from the centre; Join then turns it by quarter turns.
            float h = side % 2 == 0 ? half.X : half.Y, out1 = side % 2 == 0 ? half.Y : half.X;
            var part = new Part();
            int bays = Math.Max(1, (int)(h * 2 / 21));
            bool rug = side == 0 && Seed % 3 == 1;   // in place of a window
            for (int floor = 0; floor < Floors; floor++) for (int i = 0; i < bays; i++)
            {
                float x = -h + (i + 0.5f) * h * 2 / bays, y = floor * Storey;
                bool door = side == 0 && floor == 0 && i == bays / 2;
                if (rug && i == 0 && floor == Floors - 1) continue;
                // The door makes no draw, so the entrance cannot be lost here; other bays stay
                // blank one time in six in front, one in three elsewhere.
                if (!door && random.Next(side == 0 ? 6 : 3) == 0) continue;
                float z = -out1 + (y + (door ? 0 : 9)) * Taper;
                if (door) part.Open(Opening.EarthDoor, new(x, 0, z - 0.6f), 17, 24);
                else if (floor == Floors - 1 && random.Next(4) == 0) part.Open(Opening.EarthSlots, new(x, y + 10, z), 10, 11);
                else part.Open(Opening.EarthWindow, new(x, y + 9, z), 9.5f, 13);
            }
            if (side % 2 == 0) for (float x = -h + 7; x < h - 4; x += 8.5f)
                part.Peg(Stuff.Wood, Colour.Of(0x9A6C44), new(x, top - 2.6f, -out1 + top * Taper + 1),
                    new(x, top - 2.6f, -out1 + top * Taper - 4.2f), 0.95f);
            if (rug) part.Open(Opening.Carpet, new(-h * 0.62f, top - 14, -out1 + top * Taper - 0.9f), 11, 17);
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
        // An odd seed moves the upper house to +x, an even one to -x, flush with the roof's back
        // edge; the shade takes the opposite side, towards the front.
        if (Upper != null) m.Place(Upper.Build(), new((roof.X - Upper.Width / 2) * (Seed % 2 * 2 - 1), top, roof.Y - Upper.Depth / 2));
        if (Dome)
            m.Lathe(Stuff.Adobe, new(0, top - 1, roof.Y * 0.15f), Colour.Of(0xFFF6E8), 14, 80,
                [.. new Vector2[] { new(1.06f, 0), new(1.04f, 0.12f), new(0.98f, 0.14f), new(0.95f, 0.36f), new(0.80f, 0.62f), new(0.54f, 0.84f),
                new(0.22f, 0.97f), new(0.06f, 1.02f), new(0.05f, 1.2f), new(0, 1.24f) }.Select(p => p * MathF.Min(roof.X, roof.Y) * 0.78f)]);
        if (Shade) Oasis.RoofShade(m, new(-roof.X * 0.4f * (Seed % 2 * 2 - 1), top, -roof.Y * 0.25f), roof.X * 0.5f, roof.Y * 0.6f, Seed);
        return m;
    }
}
