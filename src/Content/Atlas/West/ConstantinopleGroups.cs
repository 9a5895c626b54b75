/*
 * Scatters small clusters of trees, rocks, sheep, ruins and carts over the open country. Groups
 * holds three tables of clusters and hands Enliven two functions: one rates each place, the other
 * picks a cluster for it from the table that fits. Country calls it after Plant, when the sights
 * have claimed their ground.
 */
using World;
using static World.Noise;

namespace Atlas;

// What stands in the open between woods and landmarks.
public sealed partial class ConstantinoplePlace
{
    void Groups()
    {
        var k = Kinds;
        Kind cart = new("covered_cart", Class.Obstacle, i => World.Caravan.Cart(i, i == 1 ? Colour.Of(0xC24B36) : Colour.Of(0xD9A23E)), 2)
        {
            Shade = 24, Seen = 1600
        };
        (Kind, float)[][] hills =
        [
            [(k.Umbrella, 1.25f), (k.Cypress, 1), (k.White, 1.7f), (k.Umbrella, 0.85f), (k.Bloom, 1.2f), (k.Bush, 1.3f)],
            [(k.Olive, 1.4f), (k.Olive, 1.1f), (k.Bush, 1.1f), (k.Olive, 1.2f), (k.White, 1.3f), (k.Olive, 0.9f), (k.Bloom, 1)],
            [(k.Column, 0.75f), (k.Broken, 0.9f), (k.Cypress, 1.1f), (k.Drum, 1), (k.Bloom, 1.2f), (k.Broken, 0.7f), (k.Cypress, 0.8f)],
            [(k.Oak, 0.75f), (_sheep, 1), (_sheep, 0.9f), (k.White, 1.4f), (_sheep, 1.1f), (k.Bloom, 1.2f), (_sheep, 1)],
            [(k.Lone, 1.2f), (k.Wood, 1), (k.Bush, 1.4f), (k.White, 1.9f), (k.Lone, 0.8f), (k.Bloom, 1.1f)],
            [(k.White, 1.9f), (k.Umbrella, 0.9f), (k.White, 1.4f), (k.Bloom, 1.3f), (k.Bush, 1.2f), (k.White, 0.9f)],
        ], wayside =
        [
            [(k.Cypress, 1.25f), (k.Broken, 0.8f), (k.Cypress, 1), (k.Bloom, 1.2f), (k.Drum, 0.9f), (k.Cypress, 0.8f)],
            [(k.Umbrella, 1.2f), (cart, 1), (k.Barrel, 1.2f), (k.Crate, 1.3f), (k.Bush, 1.2f), (k.Bloom, 1)],
            [(k.Olive, 1.4f), (k.White, 1.5f), (k.Olive, 1), (k.Bloom, 1.2f), (k.Bush, 1.1f)],
        ], upland =
        [
            [(k.Menhir, 0.9f), (_sheep, 1), (k.White, 1.7f), (_sheep, 0.9f), (k.Menhir, 0.55f), (_sheep, 1.1f), (k.Bush, 1)],
            [(k.White, 1.9f), (k.White, 1.4f), (k.Bush, 1.2f), (k.Lone, 0.8f), (k.White, 1)],
        ];
        // True where no cluster belongs: in Heart with a margin of 70, less than 60 from the
        // water, in the two woods, on sown fields or in a glade.
        bool Kept(float x, float z) => Heart.Has(x, z, 70) || Inland(x, z) < 60 || OakWood(x, z) + WebWood(x, z) > 0.3f
            || Sown(x, z).Crop != Crop.None || Beyond(Glades, x, z) < 0.4f;
        // Upland is asked first, so a road through the high land still gets menhirs and sheep;
        // elsewhere a way nearer than 130 brings the wayside table.
        Enliven((x, z) => Kept(x, z) ? 0 : 110 + 110 * Smooth(x / 420 + 20, z / 420 + 20, 0, 85), at => Gather(at, 28, Pick(at,
            Upland(at.X, at.Y) > 0.5f ? upland : Ways.Near(at.X, at.Y).Away < 130 ? wayside : hills)));
    }
}
