/*
 * Scatters small groups of trees, rocks and wayside things over the country. Enliven gets two
 * functions: one gives a number for a place, 0 where nothing may stand, and the other gathers a
 * group at a chosen spot. Furnish calls this after Landmarks and Plant.
 */
using World;
using static World.Noise;

namespace Atlas;

// What stands in the open between woods and landmarks.
public sealed partial class JanganPlace
{
    void Groups()
    {
        var k = Kinds;
        Kind cart = new("covered_cart", Class.Obstacle, i => World.Caravan.Cart(i, i == 1 ? Colour.Of(0xB5402E) : Colour.Of(0x2F7F6C)), 2)
        {
            Shade = 24, Seen = 1600
        };
        (Kind, float)[][] meadow =
        [
            [(k.Cherry, 1.2f), (k.Cherry, 0.85f), (k.Bloom, 1.3f), (k.White, 1.6f), (k.Bloom, 1), (k.Bush, 1.2f)],
            [(k.Pine, 1.1f), (k.Boulder, 1.8f), (k.Pine, 0.75f), (k.Bush, 1.2f), (k.Boulder, 1.2f), (k.Bloom, 1)],
            [(k.Lone, 1.25f), (k.Gold, 0.9f), (k.Bush, 1.4f), (k.Lone, 0.8f), (k.White, 1.6f), (k.Bloom, 1.1f)],
            [(k.Wood, 1.1f), (k.Gold, 1), (k.Boulder, 1.7f), (k.Wood, 0.85f), (k.Bush, 1.4f), (k.Cherry, 0.8f), (k.Bush, 1)],
            [(k.Boulder, 1.9f), (k.White, 1.5f), (k.Pine, 0.9f), (k.Bloom, 1.3f), (k.Boulder, 1.2f), (k.Bush, 1.1f)],
        ], wayside =
        [
            [(_altar, 1.1f), (k.Cherry, 1.1f), (k.Bloom, 1.1f), (k.White, 1.2f), (k.Bloom, 0.9f), (k.Cherry, 0.7f)],
            [(k.Lone, 1.2f), (cart, 1), (k.Barrel, 1.2f), (k.Crate, 1.3f), (k.Bush, 1.2f), (k.Bloom, 1)],
            [(k.Cherry, 1.2f), (k.Boulder, 1.8f), (k.Lone, 0.9f), (k.Bloom, 1.2f), (k.Bush, 1.2f)],
        ], bank =
        [
            [(k.Willow, 1.15f), (k.White, 1.6f), (k.Willow, 0.8f), (k.Bush, 1.2f), (k.Bloom, 1)],
            [(k.Bamboo, 1.1f), (k.Boulder, 1.9f), (k.Bamboo, 0.85f), (k.Bush, 1.1f), (k.Willow, 0.9f)],
        ];
        // Keeps groups out of the town with a margin of 70, sown fields, the swamp within 900, and
        // places where Glade is below 0.5.
        bool Kept(float x, float z) => Heart.Has(x, z, 70) || Sown(x, z).Crop != Crop.None || To(x, z, Swamp) < 900 || Glade(x, z) < 0.5f;
        bool Wooded(float x, float z) => x < Heart.X0 && z > Heart.Z0;   // the lake's shores and the tiger's hill bear all they can
        Enliven((x, z) => Kept(x, z) ? 0 : Wooded(x, z) ? 215 : 110 + 110 * Smooth(x / 420 + 20, z / 420 + 20, 0, 85),
            at =>
            {
                bool road = Ways.Near(at.X, at.Y).Away < 130 && To(at.X, at.Y, Terrace) > 470;   // no cart among the walls of the terraces
                // The river goes first: a spot 300 from its middle and 50 from a road takes a bank
                // group. The number 28 is the same for the three sets, while the factor beside
                // each kind differs within a group.
                Gather(at, 28, Pick(at, MathF.Abs(at.X - River(at.Y)) < 330 ? bank : road ? wayside : meadow));
            });
    }
}
