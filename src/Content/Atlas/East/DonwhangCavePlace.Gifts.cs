/*
 * Strews the cave's floors with what people brought, once statues, pillars and candles have their
 * ground. Gifts first lays the pieces with a fixed place, through Flower, Mats, Library and a ring
 * of stupas, and then lets Enliven scatter small groups over what is left. Stand is the careful
 * way to place a thing: it asks the rock and the ground already taken, and takes its own. Flower
 * and Mats put their pieces down unasked and mark the ground with Keep.
 */
using World;
using static World.Noise;

namespace Atlas;

// The floors: slabs, mats before each saint, tombs of wise men, the library in one hall and the painters' things in another.
public sealed partial class DonwhangCavePlace
{
    void Gifts()
    {
        // Loose slabs fade out towards the rim of a hall: where the noise is 0.4 they are full up
        // to 0.62 of its radius and gone at 0.88, so for Monks (470) at about 291 and 414. The
        // second factor keeps them off the rock in passages too.
        Loose(Cell, (x, z) =>
            Rock.Bowls.Max(b => Step(0.88f, 0.62f, To(x, z, b.At) / b.R + 0.5f * (Layers(x / 150 + 50, z / 150 + 50, 3, 0, 72) - 0.4f)))
            * Step(-30, -70, Rock.Into(x, z)));
        Flower(Saints, 92);
        Mats();
        Library();
        Part[] stupas = [Grotto.Stupa(0), Grotto.Stupa(1)];
        foreach (var (at, far, count) in new[] { (Monks, 190f, 6), (Great, 330, 8), (Saints, 505, 9) })
            for (int i = 0; i < count; i++)
            {
                // The half step turns the ring: six stupas stand at 30, 90, 150 degrees and so on.
                // One that Stand refuses is left out, not moved.
                float a = (i + 0.5f) * MathF.Tau / count;
                Stand(stupas[i % 2], at + new Vector2(MathF.Cos(a), MathF.Sin(a)) * far, 0, 1 + 0.5f * Hash(i, count, 9), 20);
            }
        Kind grit = new("fx_grit", Class.Soft, i => Desert.Gravel(i, Colour.Of(0xC8A884)), 3) { Seen = 700, Shade = 0 },
            stupa = new("white_stupa_statue", Class.Obstacle, Grotto.Stupa, 2) { Seen = 2200 },
            rock = new("fallen_rock", Class.Obstacle, i => Rocks.Hewn(i + 5, new(13, 10, 11), Colour.Of(0xA88A6C), 0, 9, 6, 9), 3) { Seen = 1500 },
            urn = new("bronze_cauldron_statue", Class.Obstacle, Tomb.Cauldron, 2) { Seen = 1800 };
        (Kind, float)[][] groups =
        [
            [(stupa, 1.3f), (stupa, 0.8f), (stupa, 0.7f)], [(rock, 1.6f), (rock, 0.9f), (grit, 1.4f)], [(urn, 1), (grit, 1)],
                [(stupa, 1), (urn, 0.8f)]
        ];
        // Comes last, so that the groups fill what the fixed pieces have left. Ground less than 60
        // inside the rock's edge gets 0.
        Enliven((x, z) => Rock.Into(x, z) < -60 ? 150 : 0, at => Gather(at, 30, Pick(at, groups)));
    }

    /// <summary>
    /// Into is negative inside a hall, so with a room of 20 the middle must lie at least 36 from
    /// the rock. Test, then Put, then Take: if it returns false, nothing was placed and no ground
    /// is used up.
    /// </summary>
    bool Stand(Part part, Vector2 at, float yaw, float size, float room)
    {
        if (Rock.Into(at.X, at.Y) > -room - 16 || !Free(at.X, at.Y, room, 16)) return false;
        Put(part, at.X, at.Y, yaw, size, 0);
        Take(at.X, at.Y, room);
        return true;
    }

    /// <summary>A flower of stone lies where day reaches the floor.</summary>
    void Flower(Vector2 at, float r)
    {
        // Each point follows the land and lies 0.45 above it, or the ground would cut through the
        // flower. The factor 0.495 keeps the picture's coordinates between 0.005 and 0.995, just
        // inside its edge.
        var sheet = Shapes.Sheet(40, 6, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(-u * MathF.Tau);
            float x = at.X + cos * r * v, z = at.Y + sin * r * v;
            return new(x, Land.On(x, z) + 0.45f, z);
        }, Vector3.One, (u, v) =>
        {
            var (sin, cos) = MathF.SinCos(-u * MathF.Tau);
            return new Vector2(0.5f) + 0.495f * v * new Vector2(cos, sin);
        });
        for (int i = 0; i < sheet.Vertices.Count; i++)
            sheet.Vertices[i] = sheet.Vertices[i] with { Normal = Vector3.UnitY, Colour = new(0.95f, 0.88f, 0.76f, 1) };
        Backdrops.Add(new(sheet, new(0.3f, 0, 0.1f, 0), Murals.Crown.Value));
        Keep(at.X, at.Y, r);
    }

    void Mats()
    {
        Part[] mats = [Grotto.Mats(0), Grotto.Mats(1), Grotto.Mats(2)];
        int k = 0;
        foreach (var (at, way) in new[] { (Lamps, -Vector2.UnitX), (Bats, Vector2.UnitX), (Painters, -Vector2.UnitX), (Books, Vector2.UnitX) })
        {
            // Seated sets the large statues at this same point of the wall, with the same four
            // directions; the mats lie 100 from it towards the middle of the hall. Change both
            // lists together.
            var front = Rock.Wall(at, way, -46) - way * 100;
            foreach (int side in new[] { -1, 1 }) Put(mats[k++ % 3], front.X, front.Y + side * 46, MathF.PI / 2, 1, 0);
            Keep(front.X, front.Y, 80);
        }
        foreach (int x in new[] { -1, 1 }) for (int i = 0; i < 3; i++) Put(mats[k++ % 3], Great.X + x * 64, Great.Y + 60 + 74 * i, 0, 1, 0);
    }

    /// <summary>Shelves in short rows, as far from the wet walls as the lamps allow.</summary>
    void Library()
    {
        Part[] shelves = [Grotto.Scrolls(1), Grotto.Scrolls(2), Grotto.Scrolls(3)];
        int k = 0;
        for (int row = -2; row <= 2; row++) for (int i = -3; i <= 3; i++)
        {
            // Of 35 places the middle column takes 5 and the four corners 4, so 26 are tried.
            if (i == 0 || Math.Abs(row) == 2 && Math.Abs(i) == 3) continue;   // an aisle
            Stand(shelves[k++ % 3], Books + new Vector2(i * 54, row * 88 + 30), row % 2 == 0 ? 0 : MathF.PI, 1.15f, 16);
        }
    }
}
