/*
 * Places small groups of rocks, thorns, trees and carts in the open land. The lists hold kinds
 * with their sizes; Enliven gets a function that gives a number for a place, zero where no group
 * belongs, and a callback that picks one list for a spot and gathers it there.
 */
using World;
using static World.Noise;

namespace Atlas;

// What stands in the open between fields and landmarks.
public sealed partial class SamarkandPlace
{
    void Groups()
    {
        var k = Kinds;
        Kind stone = new("basalt_boulder", Class.Obstacle, i => Rocks.Hewn(i + 5, new(13, 11, 10), _dark, 0), 3) { Seen = 1500 };
        Kind cart = new("covered_cart", Class.Obstacle, i => World.Caravan.Cart(i, Colour.Of(0x3C86C4)), 1) { Shade = 24, Seen = 1600 };
        (Kind, float)[][] red =
        [
            [(_block, 1.8f), (_snag, 0.9f), (_thorn, 1.6f), (_block, 1.2f), (_thorn, 1.1f)],
            [(_snag, 1.1f), (_thorn, 1.7f), (_block, 1.5f), (_thorn, 1.2f), (_snag, 0.7f)],
            [(_block, 1.9f), (_block, 2), (_thorn, 1.4f), (_block, 1), (_thorn, 1)],
        ], black =
        [
            [(stone, 1.9f), (_thorn, 1.6f), (stone, 1.4f), (_snag, 0.8f), (stone, 0.9f), (_thorn, 1.1f)],
            [(_snag, 1), (stone, 1.7f), (_thorn, 1.5f), (_thorn, 1)],
        ], farm =
        [
            [(k.Olive, 1.5f), (k.Olive, 1.2f), (k.Bush, 1.2f), (k.Bloom, 1), (k.Olive, 1)],
            [(k.Lone, 1), (k.Bush, 1.2f), (k.Lone, 0.75f), (k.Bloom, 1.1f)],
            [(cart, 1), (k.Olive, 1.3f), (k.Bush, 1.1f), (k.Bloom, 1)],
        ];
        // Keeps groups off the walls and out of the salt lake; from 430 inwards Wild has fully
        // drawn the ground to the lake bed.
        bool Kept(float x, float z) => Outside(x, z) < 60 || Salt(x, z) < 430;
        // Belt is asked before Black, so fields win where both overlap, and red is what remains.
        Enliven((x, z) => Kept(x, z) ? 0 : Heart.Has(x, z, 70) ? 170 : 120 + 100 * Smooth(x / 420 + 20, z / 420 + 20, 0, 85),
            at => Gather(at, 28, Pick(at, Belt(at.X, at.Y) > 0.5f ? farm : Black(at.X, at.Y) > 0.5f ? black : red)));
    }
}
