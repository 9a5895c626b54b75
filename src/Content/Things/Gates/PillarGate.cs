/*
 * Stacks the gate from the ground up: plinths at x = -30 and 30, a column on each, then the beam
 * and the cradle above it. The same mirrored loop sets out the lower columns, braziers and stones,
 * and x also feeds their variant numbers, so the two sides differ.
 */
namespace ThingArt;

/// <summary>Two columns that still carry their beam, and a vine that believes it holds them up.</summary>
static class PillarGate
{
    static readonly Vector3 Stone = Rocks.White;

    public static Part Build()
    {
        var m = new Part("pillar_door");
        foreach (int x in new[] { -1, 1 })
        {
            // The plinth ends at -5 + 11 = 6 and the column starts at 5, one unit inside it, which
            // hides the joint.
            m.Block(Stuff.Stone, new(x * 30, -5, 0), Stone * 0.92f, 0.6f, new(12, 0, 12), new(12, 8, 12), new(10.6f, 9, 10.6f),
                new(10.6f, 11, 10.6f));
            m.Place(Rural.Column(x + 2, 62), new(x * 30, 5, 0), x);
            m.Place(Rural.Column(x + 5, 40, false), new(x * 54, -2, 10), x, 0.9f);
            m.Place(Den.Brazier(0.9f, x + 2), new(x * 25, 0, -21));
            for (int i = 0; i < 4; i++) m.Place(Rocks.Stone(i + x + 2, Stone * 0.94f, 0.6f), new(x * (46 + 5 * i), -1, -12 + 8 * i), i,
                0.5f + 0.2f * (i % 3));
        }
        m.Block(Stuff.Stone, new(0, 62, 0), Stone, 0.8f, new(44, 0, 9), new(44, 6, 9), new(46, 7, 11), new(46, 10, 11));
        foreach (int z in new[] { -1, 1 })
            for (int i = 0; i < 9; i++)
                m.Block(Stuff.Stone, new((i - 4) * 9.4f, 63, z * 9.4f), Stone * 1.08f, 0.3f, new(2.6f, 0, 0.8f), new(2.6f, 4.4f, 0.8f));
        Gate.Cradle(m, new(0, 75.8f, 0), Forms.Gold);
        return m;
    }
}
