using static Artwork.Icon;
using static Artwork.Shapes;
using static Artwork.Tones;

namespace Artwork;

/// <summary>Orders for a companion.</summary>
static class Companions
{
    const uint Ground = 0x1e4844;

    public static readonly Icon[] All =
    [
        Tile("icon/action/cos_cmd_aggressive", Ground, a => a.Put(Marks.Claws, Dye(0xff4030), 50, 50, 0.96f)),
        Tile("icon/action/cos_cmd_ai_attack", Ground, a => a.Put(Marks.Paw, Dye(0xe8a050), 40, 58, 0.8f).Put(Marks.Sword, Steel, 66, 36, 0.62f)),
        Tile("icon/action/cos_cmd_ai_hold", Ground,
            a => a.Put(Marks.Paw, Dye(0xe8a050), 50, 42, 0.8f).Put(Box(8, 40, 84, 16, 4), Steel, 50, 88, 0.9f)),
        Tile("icon/action/cos_cmd_charm", Ground,
            a => a.Put(Marks.Heart, Dye(0xff5888), 50, 50, 0.96f, 0, Edge.Puff, 14).Put(Marks.Paw, White, 50, 48, 0.44f)),
        Tile("icon/action/cos_cmd_defensive", Ground,
            a => a.Put(Marks.Shield, Steel.Edged(Gold, 6), 50, 50, 0.96f, 0, Edge.Puff, 14).Put(Marks.Paw, Dye(0xe8a050), 50, 46, 0.46f)),
        Tile("icon/action/cos_cmd_follower", Ground, a => a.Put(Marks.Paw, Dye(0xe8a050), 24, 74, 0.44f).Put(Marks.Paw, Dye(0xe8a050), 46, 50, 0.44f)
            .Put(Marks.Right, Gold, 76, 24, 0.44f, -45)),
        Tile("icon/action/cos_cmd_inventory", Ground,
            a => a.Put(Marks.Bag, Mat.Dyed(0x9a7040, 0.3f), 50, 50, 0.96f, 0, Edge.Puff, 14).Put(Marks.Paw, White, 50, 62, 0.44f)),
        Tile("icon/action/cos_cmd_summon", Ground,
            a => a.Solid(Ring(50, 50, 46, 36), Dye(0x60e8ff), Edge.Round, 4).Put(Marks.Paw, Dye(0xe8a050), 50, 50, 0.6f).Glint(80, 18, 14)),
        Tile("icon/action/cos_cmd_unsummon", Ground,
            a => a.Put(Marks.Paw, Dye(0x8a8078, 0.2f), 42, 56, 0.76f).Put(Marks.Back, Dye(0x60e8ff), 70, 32, 0.54f)),
    ];
}
