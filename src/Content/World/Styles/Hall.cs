/*
 * Builds a timber hall as one Part, from the ground up. Build lays the plinth, then for each floor
 * puts up walls and a roof, carrying the half width, half depth and foot height on to the next.
 * Near halls get their walls from Storey, which hands each bay to Fill, and Fill calls Leaves for
 * a door; far ones get the simple sheets of Plain. Both make a side as if it faced -z and turn it
 * into place by quarter turns.
 */
namespace World;

/// <summary>A timber hall: pillars on a stone base, bays filled by rule, curved roof; a second floor gets a skirt roof below it.</summary>
public sealed record Hall(int Bays, int DeepBays)
{
    /// <summary>
    /// Bay is the width of one bay and Base the height of the plinth, where 0 means none. Eaves is
    /// how far the roof reaches out beyond the walls.
    /// </summary>
    public float Bay = 24, Wall = 34, Base = 5, Eaves = 15;
    public int Floors = 1, Seed;
    public float Hip = 0.55f, Pitch = 0.62f, Lift = 6.5f;
    public bool Open;   // open: no walls (pavilion)
    public bool Aloft;   // on a wall: no steps, and nothing of the plinth reaches down
    public bool Far;

    public Vector3 Pillars = Colour.Of(0xD4523A), Tiles = Colour.Of(0x93A3AE), Plaster = Colour.Of(0xF3E8D2), Wood = Colour.Of(0xA56248),
        Panels = Colour.Of(0x9C6248), Plinth = Colour.Of(0xC9C3B4);

    static readonly Vector3 Gold = Colour.Of(0xE0B155);

    public Part Build()
    {
        // The far version is a copy of this record, made only when asked for, so it sees the
        // fields as they are then. Its own Far is null, which ends the chain.
        var m = new Part("hall_bldg", Class.Solid) { Far = Far ? null : () => (this with { Far = true }).Build() };
        // One generator serves all floors, and only the flank bays draw from it. An extra draw or
        // another order of sides would change the windows of every hall.
        var random = new Random(Seed);
        float w = Bays * Bay / 2, d = DeepBays * Bay / 2;
        if (Base > 0)
        {
            float foot = Aloft ? 0 : -10;   // deep enough for a slope
            m.Block(Stuff.Stone, Vector3.Zero, Plinth, 1, new(w + 7, foot, d + 7), new(w + 7, Base - 0.8f, d + 7), new(w + 6.2f, Base, d + 6.2f));
            // A single step of half the plinth's height, sunk 1 into its front edge.
            if (!Aloft) m.Block(Stuff.Stone, new(0, 0, -d - 9), Plinth * 1.03f, 0, new(Bay * 0.55f, -10, 3), new(Bay * 0.55f, Base / 2, 3));
        }
        float y = Base;
        for (int floor = 0; floor < Floors; floor++)
        {
            float wall = floor == 0 ? Wall : Wall * 0.72f;
            if (Far) Plain(m, w, d, y, wall);
            else Storey(m, random, w, d, y, wall, floor);
            y += wall;
            bool last = floor == Floors - 1;
            float eaves = last ? Eaves : Eaves * 0.85f;
            // Sizes are half sizes, and Cut and Under are shares of the way in from the eaves. A
            // lower roof is cut off 5 inside its own wall, just short of the next storey, which
            // stands 6 further in. With d 24 and Eaves 15 the overhang is 12.75, so Cut is 17.75 /
            // 36.75, about 0.48.
            var roof = new Roof(w + eaves, d + eaves, (d + eaves) * Pitch)
            {
                Tiles = Tiles, Wood = Wood, Gable = Colour.Of(0xC4563E), Lift = Lift, Hip = last ? MathF.Min(Hip, 1) : 1, Cut = last ? 1
                    : (eaves + 5) / (d + eaves), Under = eaves / (d + eaves), Columns = Far ? 3 : last ? 8 : 6, Rows = Far ? 2 : 4, Ends = !Far
            };
            // Lowered by its own height above the wall line, so the curve passes 1.2 over the wall
            // top whatever the pitch or overhang.
            roof.Build(m, new(0, y - roof.HeightAt(eaves) + 1.2f, 0));
            if (!last)
            {
                // Only after the roof is built, since that still needs the size of the floor below
                // it.
                y += 4;
                w -= 6;
                d -= 6;
            }
        }
        return m;
    }

    /// <summary>Four sheets: panels below, lattice over paper above.</summary>
    void Plain(Part m, float w, float d, float y, float wall)
    {
        if (Open) return;
        for (int side = 0; side < 4; side++)
        {
            var part = new Part();
            float half = side % 2 == 0 ? w : d, depth = side % 2 == 0 ? d : w, low = wall * 0.36f;
            // One window picture for about 12 of width, and at least one: a half width of 36 gives
            // 6.
            int bays = Math.Max(1, (int)(half / 6));
            part.Flat(Stuff.Wood, new(-half, y, -depth), new(half * 2, 0, 0), new(0, wall, 0), Panels);
            part.Add(Stuff.Window, Shapes.Sheet(1, 1, (u, v) => new(half * (u * 2 - 1), y + low + v * wall * 0.44f, -depth - 0.4f), Vector3.One,
                (u, v) => new(u * bays, v)), 30);
            part.Flat(Stuff.Frieze, new(-half, y + wall - 5.5f, -depth - 0.6f), new(half * 2, 0, 0), new(0, 5.5f, 0), Vector3.One);
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
    }

    enum Filling { Plaster, Window, Door }

    void Storey(Part m, Random random, float w, float d, float y, float wall, int floor)
    {
        const float band = 5.5f;
        float top = y + wall;
        // Front, +x, back and -x. For the flanks, half and depth change places.
        foreach (var (side, half, depth, bays) in new[] { (0, w, d, Bays), (1, d, w, DeepBays), (2, w, d, Bays), (3, d, w, DeepBays) })
        {
            // each side is built as seen from its front, then turned into place
            var part = new Part();
            float bay = half * 2 / bays;
            part.Flat(Stuff.Frieze, new(-half, top - band, -depth - 0.9f), new(half * 2, 0, 0), new(0, band, 0), new(1.05f), (bays + 1) / 2);
            part.Flat(Stuff.Wood, new(-half, top - band - 1.1f, -depth - 0.8f), new(half * 2, 0, 0), new(0, 1.2f, 0), Wood * 1.1f);
            // Each side sets only the pillar at the left of each bay; its last corner is the first
            // pillar of the next side. That is why the front needs side 1 to give its right corner
            // a base stone.
            for (int i = 0; i < bays; i++)
            {
                float x = -half + i * bay;
                // upstairs a strip will do
                if (floor > 0 && i > 0) part.Flat(Stuff.Wood, new(x - 1.1f, y, -depth - 0.7f), new(2.2f, 0, 0), new(0, wall - band, 0), Pillars);
                else part.Lathe(Stuff.Wood, new(x, y, -depth), Pillars, floor == 0 ? 5 : 4, 90, new(1.7f, 0), new(1.55f, wall));
                if (floor == 0 && (Open || side == 0 || side == 1 && i == 0))   // in front and at its corners; with the pillar's edges
                    part.Lathe(Stuff.Stone, new(x, y, -depth), Plinth, 5, 40, new(3, -0.2f), new(1.5f, 2));
                if (Open) continue;
                // The door takes the middle bay of the ground floor: bay 1 of 3, or bay 2 of 4,
                // right of the middle. The back is all plaster, and a flank bay has one chance in
                // three of a window.
                var filling = side switch
                {
                    0 => floor == 0 && i == bays / 2 ? Filling.Door : Filling.Window,
                    2 => Filling.Plaster,
                    _ => random.Next(3) == 0 ? Filling.Window : Filling.Plaster
                };
                Fill(part, x, bay, y, top - band - 0.4f, -depth + 0.4f, filling);
            }
            if (floor > 0 && side != 2)
            {
                // a fretwork balustrade: one picture, repeated, under a rail
                Vector3 a = new(-half - 4.5f, y + 0.5f, -depth - 4.5f), b = new(half + 4.5f, y + 0.5f, -depth - 4.5f);
                // Rounded to whole pictures, so the fretwork is never cut at a corner: 69 wide
                // gives 8.
                float panels = MathF.Round((b.X - a.X) / 9);
                part.Add(Stuff.Lattice, Shapes.Sheet(1, 1, (u, v) => Vector3.Lerp(a, b, u) + new Vector3(0, 6.6f * v, 0), new(1.25f, 1.05f, 1),
                    (u, v) => new(u * panels, v)), 30);
                part.Bar(Stuff.Wood, Pillars, a + new Vector3(0, 7, 0), b + new Vector3(0, 7, 0), 1, 0.9f);
            }
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
    }

    void Fill(Part m, float x, float bay, float y, float top, float z, Filling filling)
    {
        bool door = filling == Filling.Door;
        Vector3 right = new(bay, 0, 0);
        // With the default sizes the ground floor leaves 28.1 between foot and frieze, so a door's
        // panels end at about 8.4 and a window's at 10.7.
        float height = top - y, sill = height * (door ? 0.30f : 0.38f);
        if (filling == Filling.Plaster)
        {
            m.Flat(Stuff.Wood, new(x, y, z), right, new(0, height * 0.26f, 0), Panels * 0.85f);
            m.Flat(Stuff.Plaster, new(x, y + height * 0.26f, z), right, new(0, height * 0.74f, 0), Plaster * 0.96f, 1, 2, top: Plaster);
            // These rails stand 0.35 in front of the wall; the lower one covers the seam between
            // wood and plaster.
            foreach (float h in new[] { 0.26f, 0.72f })
                m.Flat(Stuff.Wood, new(x, y + height * h - 0.6f, z - 0.35f), right, new(0, 1.2f, 0), Wood * 1.05f);
            m.Flat(Stuff.Wood, new(x + bay / 2 - 0.6f, y + height * 0.26f, z - 0.3f), new(1.2f, 0, 0), new(0, height * 0.74f, 0), Wood);
            return;
        }
        m.Flat(Stuff.Wood, new(x, y, z), right, new(0, sill, 0), Panels, top: Panels * 1.1f);
        m.Flat(Stuff.Wood, new(x, y + sill - 0.6f, z - 0.6f), right, new(0, 1.3f, 0), Wood * 1.25f);
        // Plaster bays have returned by now, so only windows and doors get a lamp, 7 in front of
        // the wall.
        m.Lamps.Add(new(x + bay / 2, y + height * 0.7f, z - 7));
        for (int leaf = 0; leaf < 2; leaf++)
            m.Flat(Stuff.Window, new(x + leaf * bay / 2, y + sill, z), right / 2, new(0, height - sill, 0),
                door ? new(1.1f, 0.95f, 0.9f) : Vector3.One, 1, 1, true);
        if (door) Leaves(m, new(x + bay / 2, y, z), sill);
    }

    /// <summary>What makes a door of a bay: the gap between its leaves, and a boss on each to pull it.</summary>
    static void Leaves(Part m, Vector3 foot, float sill)
    {
        m.Flat(Stuff.Plain, foot + new Vector3(-0.25f, 0, -0.15f), new(0.5f, 0, 0), new(0, sill, 0), Colour.Of(0x3A1E16));
        foreach (int side in new[] { -1, 1 })
            m.Add(Stuff.Gold, Shapes.Sheet(6, 1, (u, v) =>
            {
                // Each boss is a cone: a ring of radius 1 at v 0 that narrows to a point 0.7
                // further out at v 1.
                var (sin, cos) = MathF.SinCos(u * MathF.Tau);
                return foot + new Vector3(side * 2.2f + cos * (1 - v), sill * 0.72f + sin * (1 - v), -0.3f - 0.7f * v);
            }, Gold), 80);
    }
}
