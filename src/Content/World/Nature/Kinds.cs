/*
 * Lists what grows, lies and stands about in the open land, each as a Kind that joins a builder to
 * a number of variants and, for trees and ledges, to a second builder for the far form. Making the
 * list builds no form: indexing a Kind makes the part on first use, keeps it, and later hands the
 * builder i + 1, so seeds count from 1. Sight and shade must be set before that first use, when
 * the part takes them over.
 */
using static World.Class;

namespace World;

/// <summary>What is set out many times in the open land.</summary>
public sealed class Kinds
{
    /// <summary>
    /// Near and far form share one seed. The far builder also makes Card true, so Site.Plant sets
    /// the tree deeper on a slope: at size 1 and slope 0.5 it sinks 0.5 + 6 * 0.5 = 3.5.
    /// </summary>
    static Kind Wooden(string name, World.Tree tree, int variants = 2) =>
        new(name, Class.Tree, i => tree.Build(i), variants, i => tree.Build(i, true));

    /// <summary>
    /// No far builder, so Card stays false. Shade stays at -1, and Place.Finish measures it from
    /// the bounds.
    /// </summary>
    static Kind Stony(string name, Func<int, Part> build, int variants, float seen = 12000) => new(name, Obstacle, build, variants) { Seen = seen };

    /// <summary>
    /// Added numbers keep seeds apart: Boulder builds from 1 to 4 and White from 6 to 8, Ledge from
    /// 1 to 5 and Cliff from 10 to 13. Braces are applied after Card was set from the far builder,
    /// so Ledge and Cliff switch it off though they have one, and Column and Broken switch it on
    /// without one.
    /// </summary>
    public readonly Kind Lone = Wooden("lone_tree", Trees.Lone, 3), Wood = Wooden("wood_tree", Trees.Wood, 3), Gold = Wooden("gold_tree", Trees.Gold),
        Cherry = Wooden("cherry_tree", World.Tree.Cherry), Willow = Wooden("willow", World.Tree.Willow), Pine = Wooden("pine", Trees.Pine, 3),
        Olive = Wooden("olive_tree", Trees.Olive, 3), Umbrella = Wooden("umbrella_pine", Trees.Umbrella),
        Cypress = new("cypress", Class.Tree, i => Spire.Cypress.Build(i), 3, i => Spire.Cypress.Build(i, true)),
        Oak = new("big_oak_tree", Class.Tree, i => Trees.Old(Trees.OldOak, i, 6, true), 3, i => Trees.OldOak.Build(i, true))
        { Shade = 80, Dark = 0.6f },
        Bamboo = new("bamboo", Class.Tree, i => Trees.Bamboo(i), 3, i => Trees.Bamboo(i, true)) { Near = 420 },
        Dead = new("dead_tree", Class.Tree, i => Trees.Dead(i), 3, i => Trees.Dead(i, beards: false)) { Shade = 34 },
        Grim = new("grim_tree", Class.Tree, i => Trees.Dead(i + 10, 112, 5, true, Colour.Of(0x6E6468)), 3,
            i => Trees.Dead(i + 10, 112, 5, false, Colour.Of(0x6E6468)))
        { Shade = 46, Dark = 0.5f },
        Bush = new("bush", Soft, i => Plants.Bush(i, Colour.Of(0xA8C466), Colour.Of(0x4F7C40), size: 10), 3) { Shade = 20, Seen = 900 },
        Bloom = new("flower_bush", Soft,
            i => Plants.Bush(i, i % 2 == 0 ? Colour.Of(0xFF9DB4) : Colour.Of(0xFFF0DC), Colour.Of(0x5C8848), 9, blossoms: true), 2)
        { Shade = 18, Seen = 900 }, Lily = new("lily_leaf", Soft, Floating.Lilies, 3) { Seen = 700, Baked = false, Shade = 0 },
        Vine = new("vine_row", Soft, Rural.VineRow, 3) { Near = 420, Seen = 1500 },
        Cocoon = new("fx_cocoon", Soft, Rural.Cocoon, 2) { Seen = 900, Shade = 0 },
        Boulder = Stony("boulder", i => Rocks.Boulder(i, Rocks.Warm), 4, 1500), Pebble = Stony("pebble", i => Rocks.Pebble(i, Rocks.Warm), 3, 420),
        White = Stony("white_rock", i => Rocks.Boulder(i + 5, Rocks.White * 0.9f), 3, 1300),
        Menhir = Stony("standing_rock", i => Rocks.Hewn(i + 30, new(12, 42, 8), Rocks.Grey, 0.6f, 10, 9, 9), 4),
        Ledge = new("rock_ledge", Obstacle, i => Rocks.Ledge(i, Rocks.Warm), 5, i => Rocks.Ledge(i, Rocks.Warm, true))
        { Shade = 60, Dark = 0.25f, Card = false, Near = 900 },
        Cliff = new("rock_cliff", Obstacle, i => Rocks.Ledge(i + 9, Colour.Of(0xD8C6A4)), 4, i => Rocks.Ledge(i + 9, Colour.Of(0xD8C6A4), true))
        { Shade = 50, Dark = 0.25f, Card = false, Near = 800 }, Column = new("ruin_column", Obstacle, i => Rural.Column(i), 2)
        { Card = true, Near = 900 }, Broken = new("broken_column", Obstacle, i => Rural.Column(i, 86, false), 4) { Card = true, Near = 900 },
        Drum = new("fallen_column", Obstacle, Rural.Drum, 2) { Shade = 16, Seen = 900 }, Crate = new("crate", Obstacle, _ => Western.Crate())
        { Shade = 9, Seen = 900 }, Barrel = new("barrel", Obstacle, _ => Western.Barrel()) { Shade = 8, Seen = 900 },
        Lamp = new("lamp_post", Obstacle, _ => Eastern.LampPost()) { Seen = 1300, Shade = 8 },
        Sign = new("sign_pillar", Obstacle, _ => Rural.Signpost()) { Seen = 800, Shade = 6 };
}
