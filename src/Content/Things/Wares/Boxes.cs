/*
 * Builds two small things: the casket with its map and compass, and the parcel shown while a model
 * loads. Both are put together from simple shapes at a handy large scale or position, and only the
 * last lines bring them to their place: the casket is laid into a second part away from the origin
 * and shrunk by Size, the parcel becomes a swing above a still ring. Both set OnePicture, so
 * Thing.Export joins their pieces into at most three.
 */
namespace ThingArt;

using static Forms;

static class Boxes
{
    /// <summary>
    /// The traveller's casket between the idols: half open, with a map and a compass. It lies before its origin, which is where the lizard rests; the
    /// lizard runs off behind it.
    /// </summary>
    public static Thing Casket()
    {
        var m = new Part("casket");
        Vector3 wood = Colour.Of(0x9A5A34), brass = Gold * 0.9f;
        // The outline climbs the outer wall to 5, crosses the rim and goes down inside to 2.4,
        // which makes the box hollow.
        m.Block(Stuff.Wood, Vector3.Zero, wood, 0, new(7.4f, 0, 4.8f), new(7.6f, 5, 5), new(6.8f, 5, 4.2f), new(6.8f, 2.4f, 4.2f));
        foreach (int x in new[] { -1, 1 }) foreach (int z in new[] { -1, 1 })
            m.Block(Stuff.Gold, new(x * 6.9f, -0.1f, z * 4.3f), brass, 0.2f, new(0.9f, 0, 0.9f), new(0.9f, 5.3f, 0.9f));
        m.Bar(Stuff.Gold, brass, new(0, 2.2f, -5.1f), new(0, 5.1f, -5.2f), 1.8f, 0.5f);
        var lid = new Part();
        lid.Block(Stuff.Wood, new(0, 0, -4.9f), wood * 1.08f, 0, new(7.7f, 0, 5.1f), new(7.7f, 1.4f, 5.1f), new(6.6f, 2.4f, 4));
        lid.Flat(Stuff.Cloth, new(-7, -0.05f, -0.4f), new(14, 0, 0), new(0, 0, -9), Colour.Of(0x8E2A34));
        foreach (int x in new[] { -1, 1 }) lid.Bar(Stuff.Gold, brass, new(x * 4, 2.3f, -8.8f), new(x * 4, 2.3f, -1), 1.1f, 0.6f);
        // The lid is built with its hinge at the origin, so it must be turned before it is moved
        // to the back rim. 1.22 radians is about 70 degrees: the front edge, at z -10 in the lid,
        // ends up at about y 14.5 and z 1.6.
        m.Join(lid, Matrix4x4.CreateRotationX(1.22f) * Matrix4x4.CreateTranslation(0, 5.1f, 5));
        m.Sweep(Stuff.Plain, Paper, 9, [new(-6, 4.6f, 2.2f), new(7.6f, 6.2f, 1.4f)], _ => new(1.3f), 50);
        // The cord sits near the middle of the rolled paper, 0.05 wider than it, and its axis
        // follows the roll's slope of 1.6 in 13.6. Change the roll and this must follow.
        m.Hoop(Stuff.Cloth, Cord, new(0.6f, 5.4f, 1.8f), 1.35f, 0.25f, 10, 4, new(1, 0.12f, 0), 2);
        // a map that hangs over the edge, with a river
        m.Add(Stuff.Plain, Shapes.Sheet(4, 5, (u, v) => new(-5.6f + u * 7, 5.2f - 4.4f * (1 - v) * (1 - v), -7.2f + v * 7), Paper * 0.96f, null,
            (u, v) => MathF.Abs(u - 0.5f + 0.2f * MathF.Sin(v * 5)) < 0.13f ? Colour.Of(0x7FA8B8) : Paper), 70);
        m.Lathe(Stuff.Gold, new(3.6f, 4.4f, -1.8f), Gold, 12, 40, new(2.1f, 0), new(2.2f, 0.8f), new(1.8f, 0.9f), new(1.8f, 0.6f), new(0, 0.6f));
        m.Bar(Stuff.Plain, Colour.Of(0xD8402E), new(2.6f, 5.2f, -2.4f), new(4.6f, 5.2f, -1.2f), 0.4f, 0.16f);
        var aside = new Part();
        // Size shrinks this distance too: 13 and -42 become about 1.1 and -3.6 in the game.
        aside.Lay(m, new(13, 0, -42), turn: -4);
        return new("res/interface/box.bsr", aside) { Size = 0.085f, OnePicture = true };
    }

    /// <summary>Stands in for a model that is still on its way: a parcel that bobs up and down.</summary>
    public static Thing Parcel()
    {
        // The ring is the body and stays on the root bone; what is added to m below moves with the
        // swing.
        var ground = new Part("parcel_floor");
        ground.Hoop(Stuff.Plain, Glow, new(0, 0.4f, 0), 6.4f, 0.25f, 24, 4, null, 0.6f);
        var m = new Part("parcel");
        var board = Colour.Of(0xC08A52);
        const float s = 4.2f, y = 2.4f;
        m.Block(Stuff.Wood, new(0, y, 0), board, 0, new(s, 0, s), new(s, s * 2, s));
        // u runs from +x to -x, the reverse of the booth's carpet, so this floor faces down, where
        // it shows as the parcel rises.
        m.Add(Stuff.Wood, Shapes.Sheet(1, 1, (u, v) => new((1 - u * 2) * s, y, (v * 2 - 1) * s), board * 0.7f), 0);
        foreach (int a in new[] { -1, 1 }) foreach (int b in new[] { -1, 1 })
        {
            // Uprights are 1 thick and the rails 0.95, which keeps their faces out of one plane.
            m.Bar(Stuff.Wood, board * 0.8f, new(a * s, y - 0.3f, b * s), new(a * s, y + 2 * s + 0.3f, b * s), 1, 1);
            foreach (float h in new[] { 0, 2 * s })
            {
                m.Bar(Stuff.Wood, board * 0.86f, new(-s, y + h, b * s), new(s, y + h, b * s), 0.95f, 0.95f);
                m.Bar(Stuff.Wood, board * 0.86f, new(a * s, y + h, -s), new(a * s, y + h, s), 0.95f, 0.95f);
            }
        }
        foreach (var d in new[] { Vector3.UnitX, Vector3.UnitZ })   // a cord round it both ways, with a bow
        {
            // x and h count in half edges, with 0.25 added so that the cord lies outside the
            // boards: P(1, 1) is 4.45 out and 11.05 high. The path begins and ends under the
            // parcel, where its seam is hidden.
            Vector3 P(float x, float h) => d * (x * (s + 0.25f)) + new Vector3(0, y + s + h * (s + 0.25f), 0);
            m.Sweep(Stuff.Cloth, Cord, 4, [P(0, -1), P(-1, -1), P(-1, 1), P(1, 1), P(1, -1), P(0, -1)], _ => new(0.42f, 0.42f), 30,
                Vector3.Cross(d, Vector3.UnitY));
        }
        foreach (int x in new[] { -1, 1 })
            m.Hoop(Stuff.Cloth, Cord * 1.1f, new(x * 1.5f, y + 2 * s + 1.5f, 0), 1.25f, 0.34f, 12, 4, new(0, 0.25f, 1), 1.6f);
        m.Add(Stuff.Cloth, Shapes.Lump(new(0, y + 2 * s + 0.7f, 0), new(0.8f, 0.7f, 0.8f), 7, 4, 0, 1, Cord), 80);
        // The pivot is the middle of the parcel, 6.6 high. Turning and rising share one phase, and
        // the underside of the boards moves between 1.5 and 3.3, clear of the ring.
        return new("res/interface/loading_box.bsr", ground)
        {
            OnePicture = true, Seconds = 2.4f, Swings = [new("parcel", m, new(0, y + s, 0), Vector3.UnitY, 14) { Rise = 0.9f }]
        };
    }
}
