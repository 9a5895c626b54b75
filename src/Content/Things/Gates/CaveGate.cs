/*
 * Builds the cave gate as one Part, from two mirrored piers of painted courses, a stepped vault
 * and a cradle, while Gate.Of, which calls Build, adds the threshold and the turning stone.
 */
namespace ThingArt;

/// <summary>The mouth of a painted cave, cut out of the mountain and carried up into the light.</summary>
static class CaveGate
{
    static readonly Vector3 Clay = Colour.Of(0xC4A07C), Teal = Colour.Of(0x4E9C94), Red = Colour.Of(0xB8583C), Cream = Colour.Of(0xF0DEB8);

    public static Part Build()
    {
        var m = new Part("cave_door");
        foreach (int x in new[] { -1, 1 })
        {
            // Courses start every 15 but their lips end at 15.4, so each reaches into what lies
            // above. The widest lip leaves 32 - 12.4 = 19.6 free beside the middle, more than
            // Gate.Way.
            foreach (var (i, hue) in new[] { Clay, Teal, Cream, Red }.Index())
                m.Block(Stuff.Plaster, new(x * 32, i * 15 - 5, 0), hue, 0.8f, new(11 - i, 0, 12 - i), new(11 - i, 14, 12 - i),
                    new(12.4f - i, 14.6f, 13.4f - i),
                    new(12.4f - i, 15.4f, 13.4f - i));
            m.Place(Grotto.Buddha(1.5f, 300), new(x * 54, 1, -2), x * -0.2f);
            m.Place(Grotto.Candles(x + 2), new(x * 30, 0, -24), 0, 0.8f);
        }
        for (int i = 0; i < 3; i++)   // a vault in three steps
            m.Block(Stuff.Plaster, new(0, 55 + i * 6, 0), i == 1 ? Teal : Clay * 1.06f, 0.8f, new(42 - i * 6, 0, 12 - i),
                new(42 - i * 6, 6.2f, 12 - i));
        foreach (int z in new[] { -1, 1 })
            for (int i = 0; i < 7; i++)
                m.Add(Stuff.Gold, Shapes.Lump(new((i - 3) * 10, 58, z * 12), new(2.6f, 2.6f, 1.2f), 7, 5, 0, 1, Forms.Gold), 70);
        Gate.Cradle(m, new(0, 75.8f, 0), Forms.Gold);
        return m;
    }
}
