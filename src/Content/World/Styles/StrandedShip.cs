/*
 * Builds a beached ship from one curved skin, with everything sized by Length or by the beam and
 * deck height taken from it. Skin gives the point at a share t of the way from stern to bow and v
 * from keel to rail, using Half for the width and Sheer for the height. Hull, Castle, Entrance and
 * the props ask it, or those two, where the planks are, so a change of shape carries most fittings
 * along. Rigging comes last and ties its ropes to heights that Castle and Sheer also use. Nothing
 * is drawn by chance: the seeds are fixed numbers.
 */
namespace World;

/// <summary>
/// A ship on props, broadside to -z, that thieves made their tavern: lit stern, door in its side, stairs, torn sail as a roof. Its bow lies at +x.
/// </summary>
public sealed record StrandedShip(float Length = 210)
{
    const float Keel = 8;
    static readonly Vector3 Planks = Colour.Of(0x9A6640), Trim = Colour.Of(0xB43C2C), Timber = Den.Timber;
    /// <summary>
    /// Worked out once when the ship is constructed; at length 210 both are 31.5. A copy made by
    /// with keeps the old values, so a ship of another length has to come from the constructor.
    /// </summary>
    readonly float _beam = Length * 0.15f, _deck = Length * 0.15f;

    public Part Build()
    {
        var m = new Part("tavern_bldg", Class.Solid);
        Hull(m);
        Castle(m);
        Entrance(m);
        for (int i = 0; i < 7; i++) foreach (int side in new[] { -1, 1 })
        {
            // Seven pairs from t 0.12 to 0.87, meeting the hull below half its height. The feet
            // stand 13 further out, and those near bow and stern also spread lengthwise, by up to
            // 4.5.
            var p = Skin(0.12f + i * 0.125f, 0.42f, side);
            m.Peg(Stuff.Wood, Timber * 0.85f, new(p.X + (i - 3) * 1.5f, -6, p.Z + side * 13), p, 2.2f, 6);
        }
        Rigging(m);
        return m;
    }

    /// <summary>Half the width, from stern (0) to bow (1). Rounding puts the tip of the bow a little below 0, which has no root.</summary>
    float Half(float t) => _beam * MathF.Pow(MathF.Max(0, MathF.Sin(MathF.PI * Math.Clamp(0.20f + t * 0.80f, 0, 1))), 0.55f);

    /// <summary>How high the rail runs.</summary>
    float Sheer(float t) => Keel + _deck * (1.25f + 1.5f * MathF.Pow(MathF.Abs(t * 2 - 0.92f), 2.5f));

    /// <param name="v">From the keel (0) to the rail (1).</param>
    Vector3 Skin(float t, float v, int side) => new((t - 0.5f) * Length + (v - 0.5f) * Length * 0.16f * Step(0.66f, 1, t),
        float.Lerp(Keel - _deck * 0.05f + 10 * Step(0.8f, 1, t), Sheer(t), v), side * Half(t) * MathF.Pow(v, 0.46f) * (1.06f - 0.10f * v));

    void Hull(Part m)
    {
        foreach (int side in new[] { -1, 1 })
        {
            // One side runs from stern to bow and the other back again, so that both face
            // outwards. With 8 rows v goes in steps of 0.125: 0.625 is the one row in the gold
            // band and 1 the one in the trim. With 4 rows the gold would be missed.
            m.Add(Stuff.Wood, Shapes.Sheet(26, 8, (u, v) => Skin(side < 0 ? u : 1 - u, v, side), Planks, (u, v) => new(v * _deck * 2.2f, u * Length),
                (u, v) => (v > 0.92f ? Trim : v is > 0.60f and < 0.68f ? Den.Gold * 0.8f : Planks * (0.66f + 0.46f * v))
                * (0.9f + 0.2f * Noise.Hash((int)(u * 26), (int)(v * 8), 3))), 50);
            foreach (float v in new[] { 1f, 0.70f, 0.46f })
                m.Sweep(Stuff.Wood, Planks * 1.25f, 4, [.. Enumerable.Range(0, 19).Select(i => Skin(i / 18f, v, side))], _ => new(1.5f, 1.3f), 60,
                    turn: MathF.PI / 4);
            // The inside of the rail, run the other way round to face the deck and drawn in by 5 %
            // to stay clear of the outer planks.
            m.Add(Stuff.Wood, Shapes.Sheet(18, 1, (u, v) =>
                Skin(side < 0 ? 1 - u : u, float.Lerp(1, 0.78f, v), side) * new Vector3(1, 1, 0.95f), Planks), 60);
        }
        // The deck spans from side to side at v 0.78, where the inside of the rail ends. Change
        // both together, and the cabin's height in Castle.
        m.Add(Stuff.Wood, Shapes.Sheet(16, 3, (u, v) =>
        {
            var p = Skin(u, 0.78f, 1);
            return p with { Z = p.Z * (v * 2 - 1) };
        }, Planks * 1.1f, (u, v) => new(v * _beam * 2, u * Length)), 60);
        // Closes the stern: the hull's outline at t 0, filled across, because the skin is still
        // wide there.
        m.Add(Stuff.Wood, Shapes.Sheet(5, 5, (u, v) =>
        {
            var p = Skin(0, v, 1);
            return p with { Z = p.Z * (1 - u * 2) };
        }, Planks), 40);
    }

    /// <summary>At the stern, with a gallery of lit windows; a cabin amidships.</summary>
    void Castle(Part m)
    {
        // About 57 high at length 210. The walls reach y + 20, the roof slab fills the next 3, and
        // the rail stands on it at y + 23.
        float x = -Length * 0.36f, y = Sheer(0.14f) * 0.90f;
        m.Block(Stuff.Wood, new(x, y - 6, 0), Planks * 1.08f, 1, new(Length * 0.13f, 0, _beam * 0.78f), new(Length * 0.135f, 26, _beam * 0.82f));
        m.Block(Stuff.Wood, new(x, y + 20, 0), Trim, 1, new(Length * 0.145f, 0, _beam * 0.88f), new(Length * 0.145f, 3, _beam * 0.88f));
        for (int i = 0; i < 4; i++)
            m.Open(Opening.PlankWindow, new(x - Length * 0.10f + i * Length * 0.066f, y + 3, -_beam * 0.81f - 0.6f), 11, 13);
        Den.RopeRail(m, new(x - Length * 0.14f, y + 23, -_beam * 0.84f), new(x + Length * 0.14f, y + 23, -_beam * 0.84f), 6, new(3));
        m.Place(Den.Shack(34, 26, 20, 11), new(Length * 0.10f, Skin(0.6f, 0.78f, 1).Y, 0));
        m.Place(Den.Lantern(), new(x - Length * 0.15f, y + 40, 0), 0, 2);
        foreach (float at in new[] { -0.42f, -0.2f, 0.22f, 0.4f }) m.Lamps.Add(new(at * Length, 40, -_beam - 26));
    }

    /// <summary>A door cut into the planks between portholes, a landing with stairs, a cloth above.</summary>
    void Entrance(Part m)
    {
        // The fourth place is left out for the door: 0.18 + 3 * 0.095 is 0.465, the t used for it
        // below.
        for (int i = 0; i < 7; i++)
            if (i != 3) m.Open(Opening.Porthole, Skin(0.18f + i * 0.095f, 0.56f, -1) - new Vector3(0, 6, 1.8f), 12, 12);
        float x = Skin(0.465f, 0.30f, -1).X;
        m.Open(Opening.PlankDoor, new(x, 16, -Half(0.465f) * 0.80f - 3), 20, 28);
        Den.Deck(m, new(x, 15.5f, -_beam - 4), 44, 22, 4);
        // Begins at -_beam - 39 and runs 24, so it ends at -_beam - 15, the landing's front edge,
        // at the landing's height of 15.5.
        m.Stair(Stuff.Wood, new(x, 0, -_beam - 39), 11, 24, 15.5f, Timber, 0);
        foreach (int side in new[] { -1, 1 })
        {
            m.Place(Den.Lantern(), new(x + side * 15, 46, -_beam * 0.9f - 4), 0, 1.5f);
            // The posts end where the cloth passes: it falls from 56 at the hull to 45 at its
            // front edge, and is near 48 at this z.
            m.Peg(Stuff.Wood, Timber, new(x + side * 21, -4, -_beam - 14), new(x + side * 21, 48, -_beam - 14), 1.5f);
        }
        m.Cloth(new(x - 26, 56, -_beam * 0.9f), new(x + 26, 56, -_beam * 0.9f), new(x - 23, 45, -_beam - 20), new(x + 23, 45, -_beam - 20), 3, Trim,
            Den.Dyes[4], 7, 0.15f, 3);
    }

    /// <summary>One mast is whole, with a torn sail; the other broke.</summary>
    void Rigging(Part m)
    {
        var sail = Colour.Of(0xEBDDC0);
        float mast = Length * 0.62f, x = -Length * 0.06f;
        m.Sweep(Stuff.Wood, Timber, 7, [new(x, _deck, 0), new(x + 3, mast, 0)], k => new(2.9f - k * 1.5f), 80);
        m.Sweep(Stuff.Wood, Timber, 7, [
            new(Length * 0.26f, _deck, 0), new(Length * 0.30f, mast * 0.56f, 2), new(Length * 0.31f, mast * 0.60f, 2)
        ], k => new(2.5f - k * 1.6f), 80, cut: true);
        m.Peg(Stuff.Wood, Timber, new(x - _beam * 1.35f, mast * 0.86f, -2), new(x + _beam * 1.35f, mast * 0.90f, -2), 1.3f);
        // Hung from the yard, with the same slant of 0.86 to 0.90 of the mast, a little before it
        // and short of its ends.
        m.Cloth(new(x - _beam * 1.25f, mast * 0.86f, -2.6f), new(x + _beam * 1.25f, mast * 0.90f, -2.6f), new(x - _beam * 1.1f, mast * 0.52f, -9),
            new(x + _beam * 1.1f, mast * 0.56f, -9), -4, sail, sail * 0.94f, 9, 0.42f, 5);
        m.Sweep(Stuff.Wood, Timber, 6, [new(Length * 0.47f, Sheer(0.95f) - 4, 0), new(Length * 0.72f, Sheer(1) + 16, 0)],
            k => new(2.4f - k * 1.5f), 80, cut: true);
        // Tied just short of the bowsprit's tip, which is at 0.72 of the length and 2 higher.
        m.Rope(new(x, mast * 0.95f, 0), new(Length * 0.70f, Sheer(1) + 14, 0), 3, 0.5f);
        // Ends at the height of the castle's roof; the expression repeats Castle's y and must
        // change with it.
        m.Rope(new(x, mast * 0.95f, 0), new(-Length * 0.47f, Sheer(0.14f) * 0.90f + 20, 0), 3, 0.5f);
        m.Rope(new(x, mast * 0.8f, 0), new(x - 16, Sheer(0.4f), -_beam), 3, 0.5f);
        m.Rope(new(x, mast * 0.8f, 0), new(x + 18, Sheer(0.5f), -_beam), 3, 0.5f);
    }
}
