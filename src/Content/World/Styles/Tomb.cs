/*
 * Builds the clay army and the larger bronze and stone pieces of an underground tomb. The public
 * methods return new Parts to be placed by the caller, while Soldier, Figure, Bowl and Small make
 * pieces for them. The soldiers are costly to carve, so Men holds one of each rank, carved when
 * first asked for and used again by Ranks, General and the fallen man. Variation comes from hashes
 * and remainders of the seed, not from a running Random, so leaving out one choice doesn't disturb
 * the others. Positions in Lamps and Lanterns are added beside the solid shapes and have to move
 * with them.
 */
using Bestiary;
using static Bestiary.Shorthand;

namespace World;

/// <summary>
/// What an emperor took along below the earth: an army of clay, lamps that never go out, and the empire itself, small enough to own.
/// </summary>
public static partial class Tomb
{
    public static readonly Vector3 Clay = Colour.Of(0xB98F6B), Bronze = Colour.Of(0x7C8A66), Patina = Colour.Of(0x6FA08C),
        Slab = Colour.Of(0xA79C8E);
    const float Size = 1.82f;   // from clay to the game: a soldier is a little taller than a man

    enum Rank { Armoured, Robed, General }
    /// <summary>
    /// Indexed by Rank, so the order of the enum matters: 0 and 1 are the common men, 2 the
    /// general. A man is shared by whatever uses him and should not be changed in place.
    /// </summary>
    static readonly Lazy<Part>[] Men = [.. Enum.GetValues<Rank>().Select(rank => new Lazy<Part>(() => Soldier(rank)))];

    /// <summary>
    /// Three by three of them, as they have stood for two thousand years. They look to -z; seen from afar they are only men of clay.
    /// </summary>
    public static Part Ranks(int seed, bool far = false)
    {
        // The far version is made by this same method when asked for. It gets no Far of its own,
        // which ends the chain.
        var m = new Part("clay_statue", Class.Obstacle) { Near = 430, Shade = 30, Dark = 0.35f, Far = far ? null : () => Ranks(seed, true) };
        for (int i = 0; i < 9; i++)
        {
            // A small chance for man i, from about -0.5 to 0.5. k names the use, so a new use
            // needs its own k or it will go in step with an old one.
            float Odd(int k) => Noise.Hash(i, seed, k) - 0.5f;
            // Near and far versions share these values, so men keep their places and tones when
            // one replaces the other. They stand 18 apart across and 21 in depth, give or take
            // about 1.
            Vector3 at = new((i % 3 - 1) * 18 + Odd(1) * 2, 0, (i / 3 - 1) * 21 + Odd(2) * 2), tone = new(0.9f + 0.24f * (Odd(3) + 0.5f));
            tone *= new Vector3(1, 1 + 0.05f * Odd(4), 1 + 0.10f * Odd(5));
            // The near men go into a fresh Part before they are tinted, so that the tint is asked
            // of that and not of the shared man. Roughly three in ten are robed.
            if (far) Figure(m, at, Clay * tone);
            else m.Place(new Part().Joined(Men[Odd(6) > 0.2f ? 1 : 0].Value).Tinted(tone), at, 0.2f * Odd(7), 0.97f + 0.07f * Odd(8));
        }
        return m;
    }

    /// <summary>
    /// Returns the Part it was called on, so that a join can stand within an expression.
    /// </summary>
    static Part Joined(this Part m, Part other)
    {
        m.Join(other, Matrix4x4.Identity);
        return m;
    }

    /// <summary>
    /// A five-sided turned shape of 21 units in height, about as tall as a carved soldier, so the
    /// change at a distance doesn't show as a jump.
    /// </summary>
    static void Figure(Part m, Vector3 at, Vector3 tone) => m.Lathe(Stuff.Adobe, at, tone, 5, 70, new(3.3f, -0.5f), new(2.8f, 6), new(2.2f, 10),
        new(3.0f, 14), new(1.2f, 15.6f), new(1.7f, 17.6f), new(0.3f, 21));

    /// <summary>One who commands, as large as a house if wanted.</summary>
    public static Part General(float size = 1)
    {
        var m = new Part("clay_general_statue", Class.Obstacle) { Near = 900 };
        // Dividing by size cancels the factor outside: the foot goes 8 below the ground for a
        // general of any size.
        m.Block(Stuff.Stone, Vector3.Zero, Slab * 0.8f, 0.8f, new Vector3(6.4f, -8 / size, 6) * size, new Vector3(6.4f, 3, 6) * size,
            new Vector3(5.4f, 3.8f, 5) * size);
        m.Place(Men[(int)Rank.General].Value, new(0, 3.7f * size, 0), 0, size);
        // Braziers come with the large ones alone, from size 2 up.
        if (size < 2) return m;
        foreach (int x in new[] { -1, 1 }) m.Place(Den.Brazier(0.42f * size, x + 2), new Vector3(x * 8.2f, 0, -7.4f) * size);
        return m;
    }

    /// <summary>
    /// Models a man about 11 units tall, with his feet near 0, and brings him to game size at the
    /// end. Flesh gives the body, and the coat and armour are open sheets hung round it.
    /// </summary>
    static Part Soldier(Rank rank)
    {
        bool isGeneral = rank == Rank.General;
        // The arms differ from left to right, so the halves can't be mirrored. Legs and shoulders
        // are given for both sides by the loop.
        var f = new Flesh { Symmetric = false };
        foreach (int x in new[] { -1, 1 })
        {
            f.Limb(0, V(x * 0.72f, 0.5f, 0), V(x * 0.62f, 3.2f, 0), 0.66f, 0.74f, 0.25f);
            f.Limb(0, V(x * 0.78f, 0.34f, -0.3f), V(x * 0.9f, 0.3f, 1.0f), 0.46f, 0.4f, 0.15f);
            f.Ball(0, V(x * 1.5f, 7.5f, 0), 0.74f, 0.4f);
        }
        f.Limb(0, V(0, 4.7f, 0), V(0, 7.6f, 0), 1.16f, 1.5f, 0.4f, 0, 0.78f, Vector3.UnitZ);
        // The right hand held a spear once, the left one rests; a general has both on his sword.
        f.Limb(0, V(1.75f, 7.4f, 0), V(2.1f, 5.8f, 0.1f), 0.62f, 0.56f, 0.3f);
        // A general's hands meet in the middle at 5.4, just below the top of the sword that is
        // added for him.
        f.Limb(0, V(2.1f, 5.8f, 0.1f), isGeneral ? V(0.4f, 5.4f, 1.7f) : V(1.7f, 5.6f, 1.5f), 0.58f, 0.44f, 0.2f);
        f.Limb(0, V(-1.75f, 7.4f, 0), V(-2.1f, 5.6f, 0), 0.62f, 0.56f, 0.3f);
        f.Limb(0, V(-2.1f, 5.6f, 0), isGeneral ? V(-0.4f, 5.4f, 1.7f) : V(-2.0f, 4.1f, 0.5f), 0.58f, 0.42f, 0.2f);
        if (isGeneral) f.Limb(0, V(0, 5.6f, 1.9f), V(0, 0.7f, 2.1f), 0.26f, 0.2f, 0.06f);
        f.Ball(0, V(0, 8.35f, 0.05f), 0.86f, 0.3f, 0.7f, Vector3.UnitY);
        f.Limb(0, V(0, 9.25f, 0.16f), V(0, 9.95f, 0), 0.72f, 0.82f, 0.2f);
        f.Limb(0, V(0, 9.75f, 0.86f), V(0, 9.4f, 1.0f), 0.1f, 0.2f, 0.1f);   // nose, brow, moustache
        f.Limb(0, V(-0.45f, 9.9f, 0.66f), V(0.45f, 9.9f, 0.66f), 0.16f, 0.16f, 0.1f);
        f.Limb(0, V(-0.4f, 9.12f, 0.74f), V(0.4f, 9.12f, 0.74f), 0.13f, 0.13f, 0.1f);
        if (isGeneral)
        {
            f.Limb(0, V(0, 10.75f, 0.25f), V(0, 11.3f, -0.75f), 0.62f, 0.72f, 0.12f);   // a cap, and a ribbon below the chin
            f.Limb(0, V(0, 11.5f, -0.8f), V(0, 10.9f, -1.6f), 0.5f, 0.34f, 0.1f, 0, 0.6f);
            foreach (int x in new[] { -1, 1 }) f.Limb(0, V(x * 0.82f, 10.2f, 0.1f), V(x * 0.3f, 8.9f, 0.75f), 0.13f, 0.13f, 0.05f);
        }
        else f.Ball(0, V(0.34f, 10.95f, -0.15f), 0.46f, 0.12f);
        Vector3 robe = rank == Rank.Robed ? Colour.Of(0xA98A66) : Clay, hair = Colour.Of(0x6A5244), scarf = Colour.Of(0x9C9A7C),
            face = Colour.Of(0xC9A17C);
        // The first test that holds decides, from the top down: a point at 9 and well back is
        // face, at 8.3 scarf, at 5 robe.
        Vector3 Dye(Vector3 p) => p.Y > 10.35f || p.Y > 9.3f && p.Z > 0.35f ? hair : p.Y > 8.75f ? face : p.Y > 8.0f ? scarf : robe;
        var m = new Part();
        // The weight rises from 1 below 8.4 to 2.8 above 9.2, which sets the head apart from the
        // body. Hollows, where ridge is negative, are darkened by up to 0.42, and raised edges
        // lightened by up to 0.16, so that folds and features can be read in dim light.
        m.Add(Stuff.Adobe, f.Carve(0.15f, isGeneral ? 1300 : 222, p => 1 + 1.8f * Step(8.4f, 9.2f, p.Y), (p, ridge) =>
            Dye(p) * (1 - 0.42f * Step(-0.02f, -0.5f, ridge) + 0.16f * Step(0.4f, 1.4f, ridge)), new(60, Size)), 0, Matrix4x4.CreateScale(Size));
        // The coat flares below the belt, in folds; over it the plates of his armour.
        Shell(Stuff.Adobe, robe, isGeneral ? 18 : 10, 5.9f, isGeneral ? 1.3f : 2.7f, 1.5f, isGeneral ? 2.5f : 2.2f, isGeneral ? 0.1f : 0.07f);
        // Wide enough to lie over the coat: at the armour's hem, 4.6, a soldier's coat reaches
        // about 1.84 at its folds and the plates 2.02. The robed man goes without.
        if (rank != Rank.Robed) Shell(Stuff.Scales, Colour.Of(0x8E7460), isGeneral ? 14 : 8, 7.5f, isGeneral ? 3.9f : 4.6f, 1.68f, 2.02f, 0);
        return m;

        // A skirt open above and below: from is the radius at the top and to the one at the hem.
        // It multiplies by Size itself, as the matrix above is for the flesh alone.
        void Shell(Stuff stuff, Vector3 colour, int around, float top, float hem, float from, float to, float fold) =>
            m.Add(stuff, Shapes.Sheet(around, 2, (u, v) =>
            {
                var (side, ahead) = MathF.SinCos(u * MathF.Tau);
                // Neighbouring columns go out and in by turns, most at the hem and not at all at
                // the top. A fold of 0.07 on 2.2 gives 2.05 and 2.35. around must be even, or the
                // first and last columns, which meet, would differ.
                float wide = float.Lerp(to, from, v) * (1 + fold * (1 - v) * ((int)MathF.Round(u * around) % 2 * 2 - 1));
                return new Vector3(side * wide, float.Lerp(hem, top, v), -ahead * wide * 0.82f) * Size;
            }, colour, (u, v) => new(u * 36, v * 9), (_, v) => colour * (0.72f + 0.3f * v)), fold > 0 ? 30 : 80);
    }

    /// <summary>A tree of bronze whose fruits are bowls of burning oil.</summary>
    public static Part LampTree(int seed = 0)
    {
        var m = new Part("bronze_lamp", Class.Obstacle) { Near = 700, Seen = 2600, Shade = 12 };
        m.Lathe(Stuff.Gold, Vector3.Zero, Bronze, 8, 40, new(7, -1), new(6.6f, 1.6f), new(2.2f, 4.6f), new(1.4f, 9), new(1.2f, 40));
        Bowl(m, new(0, 40, 0), 3.4f, seed);
        for (int i = 0; i < 4; i++)
        {
            // Arms start at 20 and 27 by turns, so that neighbours don't crowd each other; their
            // bowls sit 7 higher. The seed turns the whole tree.
            float a = i * MathF.PI / 2 + 0.6f + seed, low = 20 + i % 2 * 7;
            Vector3 way = new(MathF.Cos(a), 0, MathF.Sin(a)), from = new(0, low, 0), to = from + way * 11 + new Vector3(0, 7, 0);
            m.Sweep(Stuff.Gold, Bronze, 5, [from, from + way * 5 - new Vector3(0, 1, 0), from + way * 10 + new Vector3(0, 1.5f, 0), to],
                k => new(0.9f - 0.35f * k), 60);
            Bowl(m, to, 2.3f, seed + i);
        }
        // Two lamps stand for the light of five bowls; the bowls add themselves to Lanterns.
        m.Lamps.Add(new(0, 48, 0));
        m.Lamps.Add(new(0, 30, 0));
        return m;
    }

    /// <summary>
    /// The flames and the lantern point are set from r, so a bowl of another size keeps them in
    /// proportion.
    /// </summary>
    static void Bowl(Part m, Vector3 at, float r, int seed)
    {
        m.Lathe(Stuff.Gold, at, Bronze * 1.1f, 6, 40, new(r * 0.3f, -0.6f), new(r, 1), new(0, 0.8f));
        Den.Flames(m, at + new Vector3(0, 0.8f, 0), r * 0.95f, seed);
        m.Lanterns.Add(at + new Vector3(0, r, 0));
    }

    /// <summary>A crane that fishes in quicksilver.</summary>
    public static Part Crane(int seed)
    {
        var m = new Part("bronze_crane_statue", Class.Obstacle) { Seen = 1500, Shade = 8 };
        // Even seeds bend the neck down to the water, odd ones hold it up. Both necks have five
        // points, and the beak starts from the last.
        bool fishes = seed % 2 == 0;
        m.Add(Stuff.Gold, Shapes.Lump(new(0, 14, 2), new(3.4f, 3.2f, 6.4f), 9, 6, 0.1f, seed, Patina), 70);
        m.Sweep(Stuff.Gold, Patina * 0.9f, 4, [new(0, 14.5f, 7), new(0, 12.6f, 12.5f)], k => new(2.8f - 2.3f * k, 1), 50);
        Vector3[] neck = fishes ? [new(0, 15, -3), new(0, 19, -8), new(0, 15, -13), new(0, 8, -14), new(0, 4.4f, -13.4f)]
            : [new(0, 15, -3), new(0, 19, -7), new(0, 25, -6), new(0, 29, -7), new(0, 29.4f, -10)];
        m.Sweep(Stuff.Gold, Patina, 6, neck, k => new(1.7f - 0.8f * k), 60);
        // With 1.02 in place of 1 the tip keeps a trace of width and doesn't shrink to nothing.
        m.Sweep(Stuff.Gold, Bronze * 1.3f, 4, [neck[^1], neck[^1] + (fishes ? new Vector3(0, -5, 0.6f) : new(0, -0.8f, -5))],
            k => new(0.8f * (1.02f - k)), 60);
        // The feet are 2 apart along z while the legs meet the body side by side, which gives a
        // stride.
        foreach (int x in new[] { -1, 1 }) m.Peg(Stuff.Gold, Bronze, new(x * 1.3f, -3, 1.5f + x), new(x * 1.2f, 12.4f, 1.5f), 0.55f, 4);
        return m;
    }

    /// <summary>A town of the empire, a span high to its emperor: walls, gate towers, lit halls round a pagoda.</summary>
    public static Part ModelTown(int seed)
    {
        var m = new Part("model_town_statue", Class.Obstacle) { Near = 900, Shade = 70, Dark = 0.4f };
        const float wide = 62, deep = 50, plinth = 13;
        m.Block(Stuff.Stone, Vector3.Zero, Slab * 0.9f, 1.5f, new(wide + 4, -12, deep + 4), new(wide + 4, plinth - 1.5f, deep + 4),
            new(wide + 2, plinth, deep + 2));
        // Each side is made at the back edge, towards -z, and then turned by quarters.
        for (int side = 0; side < 4; side++)   // the wall, with a gate in the middle of each side
        {
            var part = new Part();
            // Length and distance swap on the turned sides, because the town is 62 by 50 in half
            // sizes.
            float half = side % 2 == 0 ? wide : deep, away = side % 2 == 0 ? deep : wide;
            part.Block(Stuff.Stone, new(0, plinth, -away), Slab, 0, new(half, 0, 2.4f), new(half, 9, 2), new(half, 9.8f, 2.6f));
            part.Place(Small(2, 1, 1, seed), new(0, plinth + 9, -away), 0, 0.2f);
            // One corner tower for each side is enough: the four turns bring it to the four
            // corners.
            part.Place(Small(1, 1, 1, seed), new(-half, plinth + 8, -away), 0, 0.24f);
            m.Join(part, Matrix4x4.CreateRotationY(-side * MathF.PI / 2));
        }
        for (int i = 0; i < 12; i++)
        {
            float x = (i % 4 - 1.5f) * 28, z = (i / 4 - 1) * 27;
            // The two middle places stay free for the pagoda, which leaves 10 of the 12 halls.
            if (i % 4 is 1 or 2 && i / 4 == 1) continue;
            // Two floors where i + seed leaves 2 when divided by 3, otherwise one. Every second
            // hall is turned by a quarter.
            m.Place(Small(2 + (i + seed) % 2, 2, 1 + (i + seed) % 3 / 2, i + seed), new(x, plinth, z), i % 2 * MathF.PI / 2, 0.27f);
        }
        // The pagoda is the same hall four times, 13.2 apart in height and shrinking from 0.42 to
        // 0.255.
        for (int floor = 0; floor < 4; floor++) m.Place(Small(2, 2, 1, seed), new(0, plinth + floor * 13.2f, 0), 0, 0.42f - 0.055f * floor);
        m.Lamps.Add(new(0, plinth + 34, -14));
        m.Lamps.Add(new(0, plinth + 34, 14));
        return m;
    }

    /// <summary>
    /// A hall in bronze colours at full size, to be scaled down by whoever places it. Far asks the
    /// hall for its distant form, as a town holds 22 of them.
    /// </summary>
    static Part Small(int bays, int deep, int floors, int seed)
    {
        var m = (new Hall(bays, deep)
        {
            Floors = floors, Seed = seed, Far = true, Tiles = Patina, Pillars = Bronze, Panels = Bronze * 1.1f, Wood = Bronze
        }).Build();
        // The halls' own lamps would be far too many in so small a space; the town sets two
        // instead.
        m.Lamps.Clear();
        return m;
    }

    /// <summary>A holy mountain of green bronze, with gold where the sun would touch it first.</summary>
    public static Part Peak(int seed, float high = 120)
    {
        var m = new Part("bronze_peak_rock", Class.Obstacle) { Near = 1100, Shade = 60 };
        for (int i = 0; i < 6; i++)
        {
            // The first rock is the summit, in the middle at full height. The others stand 26 to
            // 50 away and are lower the further out they are: the second has 0.68 to 0.82 of the
            // height, the last 0.28 to 0.42.
            float a = i * 2.4f + seed, r = i == 0 ? 0 : 20 + 6 * i, tall = high * (i == 0 ? 1 : 0.78f - 0.1f * i + 0.14f * Noise.Hash(i, seed, 5));
            var stone = Rocks.Hewn(seed * 17 + i, new Vector3(21 - i, tall * 0.62f, 19 - i), Patina * (1.02f - 0.05f * i), 0, 12, 9, 10, 0, 3);
            // Painted before the rock is placed, while heights still count from its own middle.
            // Patina turns to gold between 0.36 and 0.6 of tall, close below the top at about
            // 0.62. The span writes straight into the list, so nothing may be added to it
            // meanwhile.
            foreach (ref var v in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(stone[Stuff.Rock].Vertices))
                v.Colour = new(Vector3.Lerp(new(v.Colour.X, v.Colour.Y, v.Colour.Z), Eastern.Gold * 1.15f, Step(0.36f, 0.6f, v.Position.Y / tall)),
                    1);
            m.Place(stone, new(MathF.Cos(a) * r, tall * 0.34f, MathF.Sin(a) * r), a);
        }
        return m;
    }

    /// <summary>Two leaves of jade in a frame of stone. Whoever broke the seal left them ajar. The way leads along z.</summary>
    public static Part Doorway(float half = 92)
    {
        var m = new Part("sealed_doorway_bldg") { Near = 1600, Shade = 0 };
        const float opening = 40, high = 150, thick = 34;
        // opening is half the width of the way, as the leaves below show: two of 38.4 for a gap of
        // 80.
        m.ArchedWall(Stuff.Stone, new(0, -8, 0), Slab, half * 2 + 90, high + 60, thick, opening, 74, 14, 1, Slab * 1.15f, rows: 4);
        foreach (int z in new[] { -1, 1 })
        {
            m.Block(Stuff.Stone, new(0, high * 0.86f, z * (thick / 2 + 2)), Slab * 1.05f, 0.8f, new(70, 0, 3), new(70, 14, 3), new(74, 16, 5),
                new(74, 20, 5));
            foreach (int x in new[] { -1, 1 })
            {
                m.Block(Stuff.Stone, new(x * 58, -8, z * (thick / 2 + 3)), Slab * 0.96f, 0.8f, new(8, 0, 4), new(8, 26, 4), new(6, 28, 3),
                    new(6, high * 0.86f + 8, 3));
                m.Lathe(Stuff.Gold, new(x * 58, 62, z * (thick / 2 + 8)), Bronze * 1.2f, 12, 40, new(0, -7), new(5, -3), new(7, 2), new(6, 2.6f),
                    new(0, 1));
                // The four fires get the seeds 0, 2, 2 and 4, and so don't all flicker alike.
                Den.Flames(m, new(x * 58, 64, z * (thick / 2 + 8)), 4.6f, x + z + 2);
                // Set 6 further out from the wall than the fire, so that the light falls back on
                // the stone.
                m.Lamps.Add(new(x * 58, 74, z * (thick / 2 + 14)));
                m.Lanterns.Add(new(x * 58, 68, z * (thick / 2 + 8)));
            }
        }
        foreach (int x in new[] { -1, 1 })
        {
            var leaf = new Part();
            leaf.Block(Stuff.Jade, Vector3.Zero, Colour.Of(0x86BFA2), 0.6f, new(opening * 0.48f, -4, 2.4f), new(opening * 0.48f, 104, 2.4f));
            // Three across and four up, from 16 to 82, on both faces of the leaf.
            foreach (int z in new[] { -1, 1 }) for (int i = 0; i < 12; i++)   // rows of bosses
                leaf.Add(Stuff.Gold, Shapes.Lump(new((i % 3 - 1) * 11, 16 + i / 3 * 22, z * 2.6f), new(2.2f, 2.2f, 1.4f), 6, 4, 0, 1, Eastern.Gold),
                    80);
            // First the hinged edge is brought to the origin, then the leaf turns by 1.28, about
            // 73 degrees, then it goes to its side of the opening. In another order it would swing
            // about the wrong line. Both open towards +z and leave about 56 free between them.
            m.Join(leaf, Matrix4x4.CreateTranslation(-x * opening * 0.48f, 0, 0) * Matrix4x4.CreateRotationY(x * 1.28f)
                * Matrix4x4.CreateTranslation(x * (opening - 1), 0, -8));
        }
        return m;
    }

    /// <summary>The commander's chariot: bronze horses below a parasol of bronze. It looks to -z.</summary>
    public static Part Chariot()
    {
        var m = new Part("bronze_chariot_statue", Class.Obstacle) { Near = 800, Shade = 50 };
        foreach (int x in new[] { -1, 1 })
        {
            var horse = new Part();
            // Whatever stuffs the living horse is made of are gathered into one, so that hide and
            // mane take the same tint and look cast. The second argument differs for the two, so
            // they are not twins.
            foreach (var mesh in Herd.Horse(Vector3.One, 0.3f + 0.1f * x).Meshes.Values) horse[Stuff.Adobe].Append(mesh, Matrix4x4.Identity);
            m.Place(horse.Tinted(Patina * 0.95f), new(x * 9.5f, 0, -27), 0, 1.05f);
            const int around = 18;
            // One point more than the steps, so that the last falls on the first and closes the
            // rim. The radius equals the height of the hub, 9.5, which sets the wheel on the
            // ground.
            m.Sweep(Stuff.Gold, Bronze, 4, [.. Enumerable.Range(0, around + 1).Select(i =>
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / around);
                return new Vector3(x * 13, 9.5f + sin * 9.5f, 4 + cos * 9.5f);
            })], _ => new(0.9f), 60, Vector3.UnitX);
            // Bars go right across the hub, so six of them over half a turn make twelve spokes.
            for (int i = 0; i < 6; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 6);
                var d = new Vector3(0, sin, cos) * 9;
                m.Bar(Stuff.Gold, Bronze, new Vector3(x * 13, 9.5f, 4) - d, new Vector3(x * 13, 9.5f, 4) + d, 0.7f, 0.7f);
            }
        }
        m.Bar(Stuff.Gold, Bronze, new(-14.5f, 9.5f, 4), new(14.5f, 9.5f, 4), 1.5f, 1.5f);
        // Up the outside, in over the edge and down again inside to 1, which leaves a box open at
        // the top.
        m.Block(Stuff.Gold, new(0, 10, 5), Bronze, 0.6f, new(10.5f, 0, 9), new(10.5f, 9, 9), new(9.4f, 9, 8), new(9.4f, 1, 8));
        m.Bar(Stuff.Gold, Bronze, new(0, 10, -2), new(0, 13, -30), 1.2f, 1.2f);
        m.Bar(Stuff.Gold, Bronze, new(-14, 14.5f, -25), new(14, 14.5f, -25), 1, 1);
        // The pole ends at 38, where the underside of the parasol has its middle: 34 + 4.
        m.Peg(Stuff.Gold, Bronze, new(0, 10, 6), new(0, 38, 6), 0.8f, 6);
        m.Lathe(Stuff.Gold, new(0, 34, 6), Patina, 18, 50, new(17, 0), new(16, 1.6f), new(9, 4), new(0, 5.4f));
        // The underside is a shape of its own, darker and traced from the middle to the rim,
        // against the direction of the upper one, so that it faces down.
        m.Lathe(Stuff.Gold, new(0, 34, 6), Patina * 0.6f, 18, 50, new(0, 4), new(17, 0));
        return m;
    }
}
