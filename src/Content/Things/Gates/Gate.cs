/*
 * Puts together a complete gate from a city's name. Of picks the city's builder and two colours,
 * adds the shared Threshold to the body it gets back, and hangs the turning Stone on it as a
 * separate moving part. The body is changed in place, so a builder has to return a fresh Part. The
 * builders call Cradle themselves and must set it to fit under the stone, whose height is fixed
 * here and does not follow the body.
 */
namespace ThingArt;

/// <summary>
/// The teleport gates: each is built as its city builds, but all are 92 high and share a threshold with inlaid rings, where the glowing disc lies,
/// and a blue stone that turns above the arch. The way through is at least 34 wide and 44 high.
/// </summary>
static class Gate
{
    public const float High = 92, Way = 18;   // Way: half the width of the opening
    /// <summary>
    /// Of uses this for its error message, while its switch decides what can be built. Both hold
    /// the same eleven names, so a new city needs an entry in each.
    /// </summary>
    public static readonly string[] Cities = ["jangan", "donwhang", "hotan", "samarkand", "constantinople", "thiefden", "jangantomb", "taklamakan",
        "hotangorge", "valley", "donwhangcave"];

    public static Thing Of(string city)
    {
        var (body, stone, inlay) = city switch
        {
            "jangan" => (ImperialGate.Build(), Colour.Of(0xDDD6C6), Colour.Of(0xB8453A)),
            "donwhang" => (JadeRing.Build(), Colour.Of(0xC4C8CC), Colour.Of(0x5FBF95)),
            "hotan" => (OasisGate.Build(), Colour.Of(0xE8C9A0), Colour.Of(0x2A8C90)),
            "samarkand" => (MosaicGate.Build(), Colour.Of(0xF2E2C4), Colour.Of(0x2C6FB0)),
            "constantinople" => (TriumphalArch.Build(), Colour.Of(0xF0E4CC), Colour.Of(0x9A4A44)),
            "thiefden" => (ShipRibs.Build(), Colour.Of(0x9C8A78), Colour.Of(0x5A4A44)),
            "taklamakan" => (RibArch.Build(), Colour.Of(0xE8CFA4), Colour.Of(0x2A8C90)),
            "donwhangcave" => (CaveGate.Build(), Colour.Of(0xD8BE9C), Colour.Of(0x4E9C94)),
            "valley" => (PillarGate.Build(), Colour.Of(0xE4D8BC), Colour.Of(0x6E9A5C)),
            "hotangorge" => (IceGate.Build(), Colour.Of(0xD4E4EE), Colour.Of(0x3E86BC)),
            "jangantomb" => (TombGate.Build(), Colour.Of(0xA79C8E), Colour.Of(0x6FA08C)),
            _ => throw new ArgumentException($"There is no city called {city}: take one of {string.Join(", ", Cities)}."),
        };
        Threshold(body, stone, inlay);
        // The stone reaches 5.6 above and below this point, from 80 to 91.2; lifted by the whole
        // Rise of 0.7 it still ends under High. It is built here and also turns about here: with
        // two different points it would circle instead of spin.
        Vector3 crest = new(0, High - 6.4f, 0);
        return new($"res/bldg/teleport_{city}.bsr", body)
        {
            Seconds = 8, Swings = [new("stone", Stone(crest), crest, Vector3.UnitY, 0) { Around = true, Rise = 0.7f }]
        };
    }

    /// <summary>Flush with the ground, as nothing of a gate can be walked on.</summary>
    static void Threshold(Part m, Vector3 stone, Vector3 inlay)
    {
        // The gap from 12.4 to 13.1 is left open for the glowing band that follows.
        foreach (var (near, far, tone, y) in new[] { (0f, 11f, stone * 0.94f, 0.28f), (11, 12.4f, inlay, 0.32f), (13.1f, 21, stone, 0.28f),
            (21, 22.6f, inlay, 0.32f), (22.6f, 31, stone * 0.97f, 0.26f) })
            m.Ring(0, 0, near, far, tone, y, 40);
        m.Add(Stuff.Pane, Shapes.Sheet(40, 1, (u, v) =>
        {
            float a = u * MathF.Tau, r = 13.1f - 0.7f * v;
            return new(MathF.Cos(a) * r, 0.32f, MathF.Sin(a) * r);
        }, Forms.Glow), 0);
        for (int i = 0; i < 8; i++)   // signs between the rings
        {
            float a = (i + 0.5f) * MathF.Tau / 8;
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            var s = new Vector3(-d.Z, 0, d.X);
            // Three bars across the spoke d, each 0.7 deep and all within the plain ring from 13.1
            // to 21. They lie 0.06 above it, so the two surfaces do not fight for the same pixels.
            foreach (var (along, wide) in new[] { (15.4f, 2.2f), (17.2f, 1.4f), (18.8f, 2.6f) })
                m.Flat(Stuff.Plain, d * (along + 0.35f) + s * wide + new Vector3(0, 0.34f, 0), -s * wide * 2, -d * 0.7f, inlay);
        }
        // A skirt from 4 below the ground up to 0.26, the height of the outermost ring, ending 0.2
        // inside its rim so that the edge stays closed.
        m.Lathe(Stuff.Stone, Vector3.Zero, stone * 0.9f, 40, 30, new(31.6f, -4), new(31.2f, 0.1f), new(30.8f, 0.26f));
    }

    static Part Stone(Vector3 at)
    {
        var m = new Part("turning_stone");
        m.Lathe(Stuff.Pane, at, Forms.Glow, 6, 10, new(0, -5.6f), new(2.9f, -1.2f), new(2.9f, 1.0f), new(0, 5.6f));
        m.Hoop(Stuff.Gold, Forms.Gold, at, 4.3f, 0.45f, 18, 4, new(0.25f, 1, 0));
        return m;
    }

    /// <summary>A claw of curved arms under the turning stone.</summary>
    public static void Cradle(Part m, Vector3 foot, Vector3 metal, Stuff stuff = Stuff.Gold, float reach = 5.4f)
    {
        // The dome ends 2.6 above foot: from 75.8 that is 78.4, which leaves 1.6 below the stone.
        // A higher foot uses up this gap.
        m.Lathe(stuff, foot, metal, 8, 50, new(3.6f, 0), new(2.4f, 1.4f), new(1.6f, 2.4f), new(0, 2.6f));
        for (int i = 0; i < 4; i++)
        {
            // The half step sets the arms on the diagonals, at 45, 135, 225 and 315 degrees, so
            // none stands straight before the stone.
            float a = (i + 0.5f) * MathF.PI / 2;
            var d = new Vector3(MathF.Cos(a), 0, MathF.Sin(a));
            // With a reach of 5.4 an arm swells to about 6 and closes to 4. Reach widens the claw
            // but leaves its height of 9.4 as it is.
            m.Sweep(stuff, metal, 5, [
                foot + d + new Vector3(0, 0.8f, 0), foot + d * reach + new Vector3(0, 2.6f, 0), foot + d * reach * 1.12f + new Vector3(0, 6.4f, 0),
                foot + d * reach * 0.74f + new Vector3(0, 9.4f, 0)
            ], k => new(1.0f - 0.75f * k), 60);
        }
    }
}
