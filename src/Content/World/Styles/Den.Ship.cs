/*
 * Builds the two big set pieces of the den, a tavern in a stranded hull and a gatehouse with its
 * palisade, and returns each as a Part. The ship rests on local functions that turn a place along
 * the hull, a height in it and a side into a point; planks, rails, deck, portholes and props take
 * their positions from them, so a change of shape moves these together. Both builders draw on the
 * colours and helpers in the other half of the class, such as Deck, RopeRail, Shack and Ladder.
 * The random numbers drawn here come from fixed seeds, so a rebuild repeats the same layout.
 */
namespace World;

// The thieves' tavern in a stranded ship, and the gate of the den.
public static partial class Den
{
    /// <summary>
    /// The hull of a stranded ship on props, broadside to -z, turned into a tavern: lit stern, door in its side, stairs, torn sail as a roof.
    /// </summary>
    public static Part ShipTavern(float length = 210)
    {
        var m = new Part("tavern_bldg", Class.Solid);
        // beam is the greatest half width, and deck is a measure of height, not the level of the
        // planks. At length 210 both are 31.5; the main mast starts at that height while the
        // planks around it lie near 38, which hides its foot.
        float beam = length * 0.15f, deck = length * 0.15f, keel = 8;
        var hull = Colour.Of(0x9A6640);
        var trim = Colour.Of(0xB43C2C);
        // rounding puts the tip of the bow a little below 0, which has no root
        float Half(float t) => beam * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * Math.Clamp(0.20f + t * 0.80f, 0, 1))), 0.55f);
        // Top edge of the hull, with t running from 0 at the stern to 1 at the bow. It is lowest
        // at t 0.46 and climbs to both ends: at length 210 it stands about 86 high at the stern,
        // 47 amidships and 105 at the bow.
        float Sheer(float t) => keel + deck * (1.25f + 1.5f * MathF.Pow(MathF.Abs(t * 2 - 0.92f), 2.5f));
        // Point on the hull, v going from 0 at the keel to 1 at the top edge. The power 0.46 lets
        // the side swell fast and then stand almost upright. The x offset fades in past t 0.66 and
        // makes the stem lean: at the bow the top edge lies 0.08 of the length ahead and the keel
        // as much behind.
        Vector3 Skin(float t, float v, int side) => new((t - 0.5f) * length + (v - 0.5f) * length * 0.16f * Step(0.66f, 1, t),
            float.Lerp(keel - deck * 0.05f + 10 * Step(0.8f, 1, t), Sheer(t), v), side * Half(t) * MathF.Pow(v, 0.46f) * (1.06f - 0.10f * v));
        foreach (int side in new[] { -1, 1 })
        {
            // Mirroring a sheet in z turns its face round, so u runs the other way on the +z side
            // to keep both skins facing outwards.
            m.Add(Stuff.Wood, Shapes.Sheet(26, 8, (u, v) => Skin(side < 0 ? u : 1 - u, v, side), hull, (u, v) => new(v * deck * 2.2f, u * length),
                (u, v) => (v > 0.92f ? trim : v is > 0.60f and < 0.68f ? Gold * 0.8f : hull * (0.66f + 0.46f * v))
                * (0.9f + 0.2f * Noise.Hash((int)(u * 26), (int)(v * 8), 3))), 50);
            foreach (float v in new[] { 1f, 0.70f, 0.46f })
                m.Sweep(Stuff.Wood, hull * 1.25f, 4, [.. Enumerable.Range(0, 19).Select(i => Skin(i / 18f, v, side))], _ => new(1.5f, 1.3f), 60,
                    turn: MathF.PI / 4);
            // Inner face of the bulwark. Its u runs against that of the outer skin so that it
            // faces inboard, and it ends at v 0.78, the height at which the deck sheet below is
            // laid; the two numbers belong together.
            m.Add(Stuff.Wood, Shapes.Sheet(18, 1, (u, v) =>
            {
                float t = side < 0 ? 1 - u : u;
                return Skin(t, float.Lerp(1, 0.78f, v), side) * new Vector3(1, 1, 0.95f);
            }, hull), 60);
        }
        m.Add(Stuff.Wood, Shapes.Sheet(16, 3, (u, v) =>
        {
            var p = Skin(u, 0.78f, 1);
            return p with { Z = p.Z * (v * 2 - 1) };
        }, hull * 1.1f, (u, v) => new(v * beam * 2, u * length)), 60);
        // Closes the stern, which does not taper to a point: at t 0 the hull still has about three
        // quarters of its full half width.
        m.Add(Stuff.Wood, Shapes.Sheet(5, 5, (u, v) =>
        {
            var p = Skin(0, v, 1);
            return p with { Z = p.Z * (1 - u * 2) };
        }, hull), 40);
        // stern castle with a gallery of lit windows, and a cabin amidships
        float sx = -length * 0.36f, sy = Sheer(0.14f) * 0.90f;
        // The walls start at sy - 6 and rise 26, so they end at sy + 20, where the trim slab of
        // the next line begins.
        m.Block(Stuff.Wood, new(sx, sy - 6, 0), hull * 1.08f, 1, new(length * 0.13f, 0, beam * 0.78f), new(length * 0.135f, 26, beam * 0.82f));
        m.Block(Stuff.Wood, new(sx, sy + 20, 0), trim, 1, new(length * 0.145f, 0, beam * 0.88f), new(length * 0.145f, 3, beam * 0.88f));
        for (int i = 0; i < 4; i++) m.Open(Opening.PlankWindow, new(sx - length * 0.10f + i * length * 0.066f, sy + 3, -beam * 0.81f - 0.6f), 11, 13);
        RopeRail(m, new(sx - length * 0.14f, sy + 23, -beam * 0.84f), new(sx + length * 0.14f, sy + 23, -beam * 0.84f), 6, new(3));
        m.Place(Shack(34, 26, 20, 11), new(length * 0.10f, Skin(0.6f, 0.78f, 1).Y, 0));
        m.Place(Lantern(), new(sx - length * 0.15f, sy + 40, 0), 0, 2);
        foreach (float x in new[] { -0.42f, -0.2f, 0.22f, 0.4f }) m.Lamps.Add(new(x * length, 40, -beam - 26));
        for (int i = 0; i < 7; i++)
        {
            float t = 0.18f + i * 0.095f;
            // Leaves out the porthole at t 0.18 + 3 * 0.095 = 0.465, because the door goes there.
            if (i == 3) continue;
            var p = Skin(t, 0.56f, -1);
            m.Open(Opening.Porthole, p - new Vector3(0, 6, 1.8f), 12, 12);
        }
        // the way in: a door cut into the planks, stairs and a landing
        var door = Skin(0.465f, 0.30f, -1);
        // The point from Skin lends just its x. The planks flare from 0.59 of the half width at v
        // 0.30 to 0.96 at the top edge, so the door gets a single depth of its own in between.
        m.Open(Opening.PlankDoor, new(door.X, 16, -Half(0.465f) * 0.80f - 3), 20, 28);
        Deck(m, new(door.X, 15.5f, -beam - 4), 44, 22, 4);
        // The numbers tie stairs, landing and door together: 24 of run from -beam - 39 ends at
        // -beam - 15, the front edge of the landing, and the rise of 15.5 is the landing's height.
        m.Stair(Stuff.Wood, new(door.X, 0, -beam - 39), 11, 24, 15.5f, Timber, 0);
        foreach (int x in new[] { -1, 1 })
        {
            m.Place(Lantern(), new(door.X + x * 15, 46, -beam * 0.9f - 4), 0, 1.5f);
            m.Peg(Stuff.Wood, Timber, new(door.X + x * 21, -4, -beam - 14), new(door.X + x * 21, 48, -beam - 14), 1.5f);
        }
        m.Cloth(new(door.X - 26, 56, -beam * 0.9f), new(door.X + 26, 56, -beam * 0.9f), new(door.X - 23, 45, -beam - 20),
            new(door.X + 23, 45, -beam - 20), 3, trim, Dyes[4], 7, 0.15f, 3);
        // Props lean from the ground against the hull at v 0.42. Their feet stand 13 further out,
        // sunk 6 deep, and fan out along x by up to 4.5 at the outermost pairs.
        for (int i = 0; i < 7; i++) foreach (int side in new[] { -1, 1 })
        {
            float t = 0.12f + i * 0.125f;
            var p = Skin(t, 0.42f, side);
            m.Peg(Stuff.Wood, Timber * 0.85f, new(p.X + (i - 3) * 1.5f, -6, p.Z + side * 13), p, 2.2f, 6);
        }
        // masts: one whole with a torn sail, one broken
        var sail = Colour.Of(0xEBDDC0);
        float mast = length * 0.62f, mx = -length * 0.06f;
        m.Sweep(Stuff.Wood, Timber, 7, [new(mx, deck, 0), new(mx + 3, mast, 0)], k => new(2.9f - k * 1.5f), 80);
        m.Sweep(Stuff.Wood, Timber, 7, [
            new(length * 0.26f, deck, 0), new(length * 0.30f, mast * 0.56f, 2), new(length * 0.31f, mast * 0.60f, 2)
        ], k => new(2.5f - k * 1.6f), 80);
        m.Peg(Stuff.Wood, Timber, new(mx - beam * 1.35f, mast * 0.86f, -2), new(mx + beam * 1.35f, mast * 0.90f, -2), 1.3f);
        // The upper corners follow the yard, which slopes from 0.86 to 0.90 of the mast height,
        // and hang 0.6 in front of it. A change to the yard's slope has to be repeated here.
        m.Cloth(new(mx - beam * 1.25f, mast * 0.86f, -2.6f), new(mx + beam * 1.25f, mast * 0.90f, -2.6f), new(mx - beam * 1.1f, mast * 0.52f, -9),
            new(mx + beam * 1.1f, mast * 0.56f, -9), -4, sail, sail * 0.94f, 9, 0.42f, 5);
        m.Sweep(Stuff.Wood, Timber, 6, [new(length * 0.47f, Sheer(0.95f) - 4, 0), new(length * 0.72f, Sheer(1) + 16, 0)],
            k => new(2.4f - k * 1.5f), 80);
        foreach (var (a, b) in new (Vector3, Vector3)[]
            { (new(mx, mast * 0.95f, 0), new(length * 0.70f, Sheer(1) + 14, 0)), (new(mx, mast * 0.95f, 0), new(-length * 0.47f, sy + 20, 0)),
            (new(mx, mast * 0.8f, 0), new(mx - 16, Sheer(0.4f), -beam)), (new(mx, mast * 0.8f, 0), new(mx + 18, Sheer(0.5f), -beam)) })
            m.Rope(a, b, 3, 0.5f);
        return m;
    }

    /// <summary>Sharpened logs between two watch towers, with a gate of beams hung open.</summary>
    public static Part Gate(float half = 86, float opening = 24)
    {
        var m = new Part("palisade_gatehouse", Class.Solid);
        // One generator serves the whole gate, so an added or removed draw changes each log and
        // rail board that comes after it.
        var random = new Random(5);
        // half and opening are both measured from the middle of the gate. With the defaults, 50 /
        // 5.2 is cut to 9 logs per side, the first at x 50, level with the outer feet of the
        // tower.
        int n = (int)((half - opening - 12) / 5.2f);
        foreach (int x in new[] { -1, 1 })
        {
            for (int i = 0; i < n; i++)
            {
                float px = x * (opening + 26 + i * 5.2f), h = random.Next(50, 62f), r = 2.8f;
                m.Lathe(Stuff.Wood, new(px, -8, random.Next(-1, 1f)), Timber * random.Next(0.72f, 1.0f), 6, 60, new(r, 0), new(r, h),
                    new(r * 0.55f, h + 5), new(0.05f, h + 10));
            }
            m.Bar(Stuff.Wood, Timber * 0.9f, new(x * (opening + 20), 38, -3.6f), new(x * half, 38, -3.6f), 3, 3);
            // The tower is built around its own origin and then set at opening + 13, so its feet
            // at 13 to either side reach from the edge of the opening to the first log.
            var tower = new Part();
            foreach (int a in new[] { -1, 1 }) foreach (int b in new[] { -1, 1 })
                tower.Peg(Stuff.Wood, Timber * 0.9f, new(a * 13, -8, b * 13), new(a * 10, 92, b * 10), 2.2f, 6);
            foreach (float y in new[] { 0f, 34 }) foreach (int b in new[] { -1, 1 })
            {
                tower.Bar(Stuff.Wood, Timber * 0.8f, new(-12.5f, y + 2, b * 12.5f), new(12, y + 32, b * 12), 1.4f, 1.4f);
                tower.Bar(Stuff.Wood, Timber * 0.8f, new(12.5f, y + 2, b * 12.5f), new(-12, y + 32, b * 12), 1.4f, 1.4f);
            }
            Deck(tower, new(0, 68, 0), 30, 30, 3);
            // Each railing is built at the front edge and turned by a quarter for the next side.
            // The boards draw new random numbers per turn, so the four sides differ.
            for (int k = 0; k < 4; k++)
            {
                var rail = new Part();
                for (int i = 0; i < 6; i++)
                    rail.Bar(Stuff.Wood, Timber * random.Next(0.8f, 1.1f), new(-12.5f + i * 5, 68, -14.5f),
                        new(-12.5f + i * 5, 80 + random.Next(-1, 2f), -14.5f), 4.4f, 1);
                tower.Join(rail, Matrix4x4.CreateRotationY(-k * MathF.PI / 2));
            }
            new Roof(18, 18, 15)
            {
                Hip = 1, Lift = 2, Sag = 0.3f, Ends = false, Cover = Stuff.Wood, Tiles = Timber * 0.8f, Ridge = Timber, Wood = Timber * 0.7f,
                Columns = 5, Rows = 2, Finial = 0.5f
            }.Build(tower, new(0, 91, 0));
            tower.Place(Brazier(0.8f), new Vector3(0, 68, -8));
            tower.Place(Ladder(70), new(0, 0, -15));
            m.Place(tower, new(x * (opening + 13), 0, 0));
            // x + 7 gives 6 on the left and 8 on the right, so the two banners are not built from
            // the same number.
            Banner(m, new(x * (opening + 13), 64, -17), 0, 17, 42, x + 7);
            m.Open(Opening.Shields, new(x * (opening + 40), 26, -5.4f), 15, 15);
            m.Open(Opening.Shields, new(x * (opening + 54), 22, -5.4f), 13, 13);
            for (int i = 0; i < 5; i++)
                m.Peg(Stuff.Wood, Timber * 0.8f, new(x * (opening + 30 + i * 10), 0, -14), new(x * (opening + 30 + i * 10), 15, -31), 1.5f);
        }
        // The ends lie 14 past the opening, close to the middle of each tower, so the beams appear
        // to rest in the frames.
        m.Peg(Stuff.Wood, Timber, new(-opening - 14, 58, -2), new(opening + 14, 60, -2), 3.4f, 7);
        m.Peg(Stuff.Wood, Timber * 0.9f, new(-opening - 14, 50, 2), new(opening + 14, 49, 2), 2.6f, 6);
        m.Open(Opening.Shields, new(0, 46, -6), 27, 27);
        foreach (int x in new[] { -1, 1 }) m.Place(Lantern(), new(x * 16, 52, -5), 0, 1.6f);
        return m;
    }
}
