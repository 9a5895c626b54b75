/*
 * Assembles a house from its measurements and options, which the caller sets before calling Build.
 * Build makes each of the four sides facing -z, with wall sheets, windows and string courses, and
 * turns it into place; then it adds the arcade if asked for, the cornice and the chosen crown. One
 * Random made from Seed serves windows and flowers in turn, so a new draw changes the choices
 * after it. Seed also decides between a hipped and a gabled tile roof.
 */
namespace World;

/// <summary>Plastered house of a western port: storeys with painted windows, mouldings, and a tiled, terraced or domed top.</summary>
public sealed record Villa(float Width, float Depth, int Floors)
{
    public enum Top { Tiles, Terrace, Dome }
    public Top Crown = Top.Tiles;
    public bool Arcade;
    public float Storey = 30;
    public int Seed;
    public (int Low, int High) Hidden;   // floors behind the neighbours at -x and at +x: no windows there
    public Vector3 Walls = Colour.Of(0xFBF4E6), Stone = Colour.Of(0xE4D2B2), Tiles = Colour.Of(0xE58A5C), Cupola = Colour.Of(0x7DB4BC);

    public Part Build()
    {
        var m = new Part("villa_bldg", Class.Solid);
        float w = Width / 2, d = Depth / 2, top = Floors * Storey;
        var random = new Random(Seed);
        float low = Arcade ? Storey : 0;
        for (int side = 0; side < 4; side++)
        {
            // half is half the length of this side and out1 the distance of its wall from the
            // centre; odd sides swap width and depth.
            float half = side % 2 == 0 ? w : d, out1 = side % 2 == 0 ? d : w;
            var part = new Part();
            int bays = Math.Max(1, (int)(half * 2 / 24));
            float bay = half * 2 / bays;
            bool open = Arcade && side == 0;
            // After the turn side 1 faces +x and side 3 faces -x. With Hidden (1, 2) the ground
            // floor at -x is blank, and the two lowest floors at +x.
            int hidden = side switch { 1 => Hidden.High, 3 => Hidden.Low, _ => 0 };
            for (int floor = 0; floor < Floors; floor++)
            {
                float y = floor * Storey;
                // The arcade takes the place of this piece of wall.
                if (open && floor == 0) continue;
                // The ground floor starts 6 lower and is 6 taller, so it reaches into uneven
                // ground and still ends at the storey line.
                part.Flat(Stuff.Plaster, new(-half, y - (floor == 0 ? 6 : 0), -out1), new(half * 2, 0, 0), new(0, Storey + (floor == 0 ? 6 : 0), 0),
                    Walls * 0.97f, bays, 2, top: Walls);
                for (int i = 0; i < bays; i++)
                {
                    float x = -half + (i + 0.5f) * bay;
                    bool door = floor == 0 && side == 0 && i == bays / 2;
                    // Square windows mark the top storey, but a house of one floor keeps arched
                    // ones.
                    var kind = door ? Casement.Door : floor == Floors - 1 && Floors > 1 ? Casement.Square : Casement.Arched;
                    // Leaves out about one window in seven, but not the door. The draw comes
                    // before the hidden test, so blank floors use up this number too.
                    if (!door && random.Next(7) == 0 || floor < hidden) continue;
                    float size = door ? 25 : 23;
                    part.Hang(kind, new(x, door ? 0 : y + 4.5f, -out1 - 0.3f), size);
                    if (!door) part.Bar(Stuff.Stone, Stone, new(x - 6.5f, y + 5.5f, -out1 - 0.6f), new(x + 6.5f, y + 5.5f, -out1 - 0.6f), 1.8f, 1.1f);
                    // Only the first upper floor has flower boxes, at about one window in three.
                    // Flowers takes a further number from the same Random.
                    if (floor == 1 && random.Next(3) == 0) Flowers(part, new(x, y + 7, -out1 - 1.6f), random);
                }
                if (floor > 0) Course(part, half, y, -out1);
            }
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
        if (Arcade)
        {
            // At least two arches, stretched to fill the front exactly: a width of 100 gives 4
            // arches of 25.
            int arches = Math.Max(2, (int)(Width / 24));
            float span = Width / arches;
            for (int i = 0; i < arches; i++)
                m.ArchedWall(Stuff.Plaster, new(-w + (i + 0.5f) * span, 0, -d + 1.5f), Walls, span, Storey, 3, span * 0.36f,
                    Storey * 0.44f, 6, 1, Stone);
            // The real front wall of the ground floor, 16 behind the facade. Its openings stand
            // just before it, at the height of the paving.
            m.Flat(Stuff.Plaster, new(-w, 0, -d + 16), new(Width, 0, 0), new(0, Storey, 0), Walls * 0.85f, arches);
            for (int i = 0; i < arches; i++)
                m.Hang(i == arches / 2 ? Casement.Door : Casement.Arched, new(-w + (i + 0.5f) * span, 1, -d + 15.6f), 22);
            foreach (int x in new[] { -1, 1 })   // its ends, seen from inside
                m.Flat(Stuff.Plaster, new(x * (w - 0.6f), 0, x < 0 ? -d + 1 : -d + 16), new(0, 0, x * -15), new(0, Storey, 0), Walls * 0.85f);
            // Reaches from 1 in front of the facade back to the inner wall, and its top at 1 is
            // where the door stands.
            m.Block(Stuff.Paving, new(0, 0, -d + 7.5f), Stone, 0, new(w - 0.3f, -6, 8.5f), new(w - 0.3f, 1, 8.5f));   // within the side walls
            m.Add(Stuff.Rafters, Shapes.Sheet(2, 1, (u, v) => new(-w + u * Width, Storey - 0.3f, -d + 16 - v * 15), Colour.Of(0xB5855C)), 30);
        }
        Cornice(m, w, d, top);
        switch (Crown)
        {
            case Top.Tiles:
                // The eaves stand 5 beyond the walls on every side, and the rise follows the
                // depth: a house 50 deep gives 30 * 0.42 = 12.6.
                new Roof(w + 5, d + 5, (d + 5) * 0.42f)
                {
                    Hip = Seed % 2 == 0 ? 1 : 0,
                    Lift = 0,
                    Sag = 0.12f,
                    Ends = false,
                    Columns = 4,
                    Rows = 2,
                    Thick = 1.3f,
                    Under = 6 / (d + 5),
                    Tiles = Tiles,
                    Ridge = Tiles * 1.05f,
                    Gable = Walls,
                    Wood = Colour.Of(0xA8744E)
                }.Build(m, new(0, top + 1, 0));
                // Odd seeds have Hip 0 and so a gable, whose overhang is open from below at both
                // ends.
                if (Seed % 2 != 0) foreach (int x in new[] { -1, 1 })   // no sky between wall and gable
                    m.Bar(Stuff.Wood, Colour.Of(0xA8744E), new(x * (w + 2.5f), top + 0.8f, -d - 4), new(x * (w + 2.5f), top + 0.8f, d + 4), 4.6f, 1);
                break;
            case Top.Terrace:
                // The profile goes up the outside, over a rim 2 thick and down inside to 1.4,
                // which is above the cornice's top at 0.8.
                m.Block(Stuff.Plaster, new(0, top, 0), Walls, 0, new(w + 0.6f, 0, d + 0.6f), new(w + 0.6f, 6, d + 0.6f), new(w - 1.4f, 6, d - 1.4f),
                    new(w - 1.4f, 1.4f, d - 1.4f));
                break;
            case Top.Dome:
                m.Block(Stuff.Plaster, new(0, top, 0), Walls, 0, new(w + 0.6f, 0, d + 0.6f), new(w + 0.6f, 4, d + 0.6f),
                    new(w - 1.4f, 4.2f, d - 1.4f));
                // The radius follows the shorter side, so the dome stays on its base: half sizes
                // 40 and 30 give 24.
                Western.Dome(m, new(0, top + 4, 0), MathF.Min(w, d) * 0.80f, Cupola, Walls);
                break;
        }
        return m;
    }

    /// <summary>A line of stones between two storeys. It slopes below, where a dark edge would break up into dashes from afar.</summary>
    void Course(Part m, float half, float y, float z)
    {
        Vector2[] profile = [new(0.1f, -1.1f), new(1.1f, -0.3f), new(1.1f, 0.8f), new(0, 1)];   // out of the wall and up
        m.Add(Stuff.Stone, Shapes.Sheet(1, 3, (u, v) =>
        {
            var p = profile[(int)MathF.Round(v * 3)];
            // p.X pushes the stones out of the wall and lengthens the row by the same amount, so
            // at the corners it meets the row of the next side without a notch.
            return new((u * 2 - 1) * (half + p.X), y + p.Y, z - p.X);
        }, Stone, (u, v) => new(u * half * 2, 1.8f + v * 2.2f)), 30);
    }

    void Cornice(Part m, float w, float d, float y) =>
        m.Block(Stuff.Plaster, new(0, y - 2.2f, 0), Stone, 0, new(w + 0.4f, 0, d + 0.4f), new(w + 2, 1.6f, d + 2), new(w + 2, 3, d + 2));

    static void Flowers(Part m, Vector3 at, Random random)
    {
        m.Bar(Stuff.Wood, Colour.Of(0xB07048), at - new Vector3(4.5f, 0, 0), at + new Vector3(4.5f, 0, 0), 2, 2);
        var hue = random.Next(2) == 0 ? Colour.Of(0xF0708A) : Colour.Of(0xE85C5C);
        // Three plants 3 apart, with the blossom in the middle and green leaves on either side.
        for (int i = 0; i < 3; i++)
            m.Card(i == 1 ? Leafage.Cell.Blossom : Leafage.Cell.Broad, at + new Vector3(i * 3 - 3, 1.6f, -0.8f), new(3, 0, 0), new(0, 2.4f, -0.5f),
                i == 1 ? hue : Colour.Of(0x86A850), at + new Vector3(0, -6, 6));
    }
}
