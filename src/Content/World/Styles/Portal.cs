/*
 * Builds a gateway centred on x 0 and z 0 whose front faces -z, with optional wings and a domed
 * hall behind. Build derives the arch and frame measures from Width and Height, lays the arched
 * wall and its outer faces, then calls Frame for the decorated front. A gate open at both ends
 * gets a second Frame turned by half a circle; otherwise the back of the vault is closed and
 * furnished. WingWall and the hall come last and are added to the same Part. The public fields are
 * read during Build, so set them before calling it.
 */
namespace World;

/// <summary>A tall gateway: a frame of mosaic around a pointed vault. With wings it becomes a college, with a dome behind it a hall.</summary>
public sealed record Portal(float Width, float Height)
{
    /// <summary>
    /// Opening is half the arch's width as a share of Width, so 0.30 leaves 60 percent open. It
    /// hides the type of the same name, hence World.Opening below. Dome and Wing at 0 leave out the
    /// hall and the wings.
    /// </summary>
    public float Deep = 26, Opening = 0.30f, Dome, Wing;
    public int Floors = 2;
    public bool Through;   // a gate: open at both ends
    static readonly Vector3 White = Vector3.One, Brick = Colour.Of(0xE8C698), Blue = Colour.Of(0x2C6FB0);

    public Part Build()
    {
        var m = new Part("great_door_bldg", Class.Solid);
        float w = Width / 2, o = Width * Opening, spring = Height * 0.44f, z = -Deep / 2, frame = Width * 0.075f;
        // Rise per unit of half opening, set so that the arch peaks 70 percent of the way from
        // spring to Height. For 80 by 100: o = 24, spring = 44, rise = 1.63, and the peak is at
        // 83.2. The split into 0.78 and 0.22 is repeated in Frame, so change both together.
        float rise = (Height - spring) * 0.70f / o;
        m.ArchedWall(Stuff.Mosaic, Vector3.Zero, White, Width, Height, Deep, o, spring, 12, rise * 0.78f, null, rise * 0.22f, Stuff.Mosaic, 5);
        // Side 0 is the front, which the arched wall already makes.
        for (int side = 1; side < 4; side++)
        {
            var part = new Part();
            float h = side == 2 ? w : Deep / 2, d = side == 2 ? Deep / 2 + 0.2f : w;
            // A brick face here would close the passage.
            if (side == 2 && Through) continue;
            part.Flat(Stuff.Brick, new(-h, -6, -d), new(h * 2, 0, 0), new(0, Height + 6, 0), Brick * 0.92f, Math.Max(1, (int)(h / 12)), 5,
                top: Brick * 1.04f);
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
        Frame(m, w, o, spring, rise, frame, z);
        if (Through)
        {
            var back = new Part();
            Frame(back, w, o, spring, rise, frame, z);
            m.Join(back, Matrix4x4.CreateRotationY(MathF.PI));
        }
        else
        {
            // the back of the vault: mosaic, a lit door, a row of small niches over it
            m.Flat(Stuff.Mosaic, new(-o, 0, Deep / 2 - 1), new(o * 2, 0, 0), new(0, spring, 0), White * 0.92f, 4, 4);
            m.Flat(Stuff.Brick, new(-o, spring, Deep / 2 - 1), new(o * 2, 0, 0), new(0, Height - spring - 4, 0), Brick, 4, 3);
            // Rows of 5, 3 and 1 narrow upward as the vault does.
            for (int row = 0; row < 3; row++) for (int i = 0, n = 5 - row * 2; i < n; i++)
                m.Open(World.Opening.Niche, new((i - (n - 1) / 2f) * o * 0.40f, spring + 7 + row * o * 0.44f, Deep / 2 - 1.6f), o * 0.36f, o * 0.42f);
            // Bound by both the spring and the opening, so that the door stays under the band at
            // the spring: for 80 by 100 it is 35.2 high and ends at 39.2, below 41.
            float door = MathF.Min(spring * 0.80f, o * 1.5f);
            m.Open(World.Opening.NicheDoor, new(0, 4, Deep / 2 - 1.6f), door * 0.74f, door);
            foreach (int x in new[] { -1, 1 }) m.Open(World.Opening.Grille, new(x * o * 0.72f, 6, Deep / 2 - 1.6f), o * 0.42f, o * 0.62f);
            Turquoise.Band(m, new(-o, spring - 3, Deep / 2 - 1.8f), new(o * 2, 0, 0), 8);
        }
        // In a gate this block would lie across the passage as a sill 4 high.
        if (!Through) m.Block(Stuff.Stone, Vector3.Zero, Colour.Of(0xF2E2C4), 0, new(w + 3, -6, Deep / 2 + 3), new(w + 3, 4, Deep / 2 + 3));
        m.Block(Stuff.Glaze, new(0, Height, 0), Blue, 0, new(w + 1.5f, 0, Deep / 2 + 1.5f), new(w + 1.5f, 3, Deep / 2 + 1.5f),
            new(w - 1, 4, Deep / 2 - 1));
        for (int i = 0, n = (int)(Width / 9); i < n; i++)
            m.Block(Stuff.Brick, new(-w + (i + 0.5f) * Width / n, Height + 3, z + 1.5f), Brick * 1.06f, 0, new(3.2f, 0, 1.4f),
                new(3.2f, 4, 1.4f), new(1, 7, 0.8f));
        if (Wing > 0) foreach (int side in new[] { -1, 1 }) WingWall(m, side, w);
        if (Dome > 0)
        {
            // The hall is a little lower than the portal, so the front hides its edge. Its centre
            // is Dome * 1.22 behind the back wall and its half size Dome * 1.2, which leaves a
            // slight gap: 0.6 for a Dome of 30.
            float y = Height * 0.94f;
            m.Walls(Stuff.Chequer, new(0, 0, Deep / 2 + Dome * 1.22f), new(Dome * 1.2f), 4, 22, White * 0.92f, White, new(0, -6), new(0, y * 0.33f),
                new(0, y * 0.66f), new(0, y), new(-1, y + 1), new(-1, y + 4), new(Dome * 0.25f, y + 4));
            m.Place(Turquoise.Dome(Dome, Dome * 0.62f), new(0, y + 3, Deep / 2 + Dome * 1.22f));
        }
        return m;
    }

    /// <summary>
    /// Decorates the face at z, the front of the portal. Layers differ slightly in their distance
    /// from it, so that overlapping pieces do not flicker.
    /// </summary>
    void Frame(Part m, float w, float o, float spring, float rise, float frame, float z)
    {
        // running vines up both sides and over the top, blue ribs between, twisted columns at the corners
        foreach (int x in new[] { -1, 1 })
        {
            Turquoise.Band(m, new(x * (w - frame) + (x < 0 ? -frame / 2 : frame / 2), 2, z - 0.5f), new(0, Height - frame - 3, 0),
                frame, new(-1, 0, 0));
            m.Bar(Stuff.Glaze, Blue, new(x * (w - frame * 1.7f), 0, z - 0.4f),
                new(x * (w - frame * 1.7f), Height - frame * 1.5f, z - 0.4f), 1.6f, 1.4f);
            m.Bar(Stuff.Glaze, Blue, new(x * (o + 2.2f), 0, z - 0.4f), new(x * (o + 2.2f), spring, z - 0.4f), 1.8f, 1.6f);
            m.Lathe(Stuff.Chequer, new(x * w, 0, z), Vector3.One, 8, 70, new(3.6f, 0), new(3.6f, 3), new(2.6f, 5), new(2.6f, Height - 5),
                new(4, Height - 2), new(4, Height + 2), new(2.4f, Height + 6), new(0, Height + 11));
        }
        // Lies 0.05 in front of the upright bands, whose upper ends it overlaps.
        Turquoise.Band(m, new(-w + frame * 0.5f, Height - frame - 1.5f, z - 0.55f), new(Width - frame, 0, 0), frame);
        m.Bar(Stuff.Glaze, Blue, new(-w + frame * 1.7f, Height - frame * 1.6f, z - 0.4f),
            new(w - frame * 1.7f, Height - frame * 1.6f, z - 0.4f), 1.6f, 1.4f);
        // Follows the arch 2.2 outside its edge, from the left foot to the right in 16 steps. The
        // sine gives the round part; 1 - |c| has a kink at the middle and makes the point.
        m.Sweep(Stuff.Glaze, Blue, 4, [.. Enumerable.Range(0, 17).Select(i =>
        {
            float a = MathF.PI * (1 - i / 16f), c = MathF.Cos(a);
            return new Vector3(c * (o + 2.2f), spring + (MathF.Sin(a) * rise * 0.78f + rise * 0.22f * (1 - MathF.Abs(c))) * (o + 2.2f), z - 0.4f);
        })], _ => new(1.2f, 1.2f), 60, Vector3.UnitZ);
        foreach (int x in new[] { -1, 1 })
            m.Open(World.Opening.Medallion, new(x * (w - frame * 2.6f - o * 0.16f), Height - frame * 2.1f - o * 0.42f, z - 0.5f),
                o * 0.40f, o * 0.40f);
    }

    /// <summary>
    /// Adds one wing, from the portal's edge outward to the given side. Floors must be at least 1.
    /// </summary>
    void WingWall(Part m, int side, float w)
    {
        // Floors share a fixed 0.64 of Height, so more of them makes each lower and the bays
        // narrower, not the wing taller.
        float storey = Height * 0.64f / Floors, top = storey * Floors, from = side < 0 ? -w - Wing : w;
        // Bays aim at 0.8 of a storey and are then stretched to fit: storeys of 32 and a Wing of
        // 100 give 4 bays of 25.
        int bays = Math.Max(1, (int)MathF.Round(Wing / (storey * 0.80f)));
        const float z = -4;   // of its face
        float bay = Wing / bays;
        // Centre and half depth both contain Deep / 2, so the front stays at z -4 for any Deep.
        m.Block(Stuff.Brick, new(from + Wing / 2, 0, Deep / 2 + 4), Brick, 0, new(Wing / 2, -6, Deep / 2 + 8),
            new(Wing / 2, top * 0.5f, Deep / 2 + 8), new(Wing / 2, top, Deep / 2 + 8));
        m.Flat(Stuff.Brick, new(from, 0, z - 0.3f), new(Wing, 0, 0), new(0, top, 0), Brick * 0.94f, bays * 2, 4, top: Brick * 1.04f);
        for (int f = 0; f < Floors; f++)
        {
            // Bays count from the left on both wings; on the ground floor the even ones are doors.
            for (int i = 0; i < bays; i++)
                m.Open(f == 0 ? (i % 2 == 0 ? World.Opening.NicheDoor : World.Opening.Niche) : World.Opening.Grille,
                    new(from + (i + 0.5f) * bay, f * storey + 2, z - 0.6f), bay * 0.84f, storey * 0.84f);
            // Covers the top 4.5 of the storey and stands in front of the openings, whose upper
            // edge may reach behind it.
            Turquoise.Band(m, new(from, (f + 1) * storey - 4.5f, z - 0.9f), new(Wing, 0, 0), 4.5f);
        }
        m.Block(Stuff.Glaze, new(from + Wing / 2, top, Deep / 2 + 4), Blue, 0, new(Wing / 2 + 0.5f, 0, Deep / 2 + 9),
            new(Wing / 2 + 0.5f, 2.5f, Deep / 2 + 9), new(Wing / 2 - 1, 3, Deep / 2 + 7));
        for (int i = 0, n = (int)(Wing / 10); i < n; i++)
            m.Block(Stuff.Brick, new(from + (i + 0.5f) * Wing / n, top + 2, z + 0.5f), Brick * 1.06f, 0, new(3.4f, 0, 1.4f),
                new(3.4f, 3.4f, 1.4f), new(1, 6, 0.8f));
    }
}
