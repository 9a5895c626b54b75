using static Artwork.Icon;
using static Artwork.Shapes;
using static Artwork.Tones;

namespace Artwork;

/// <summary>What the player can do with a click.</summary>
static class Deeds
{
    const uint Ground = 0x304428;

    public static readonly Icon[] All =
    [
        Tile("icon/action/icon_cha_auto_attack", Ground, a => a.Put(Marks.Swords, Steel, 50, 50, 0.9f).Put(Marks.Back, Gold, 50, 52, 0.46f)),
        Tile("icon/action/icon_cha_autotarget", Ground, a => a.Solid(Ring(50, 50, 40, 30), Dye(0xf04030), Edge.Round, 4)
            .Put(Box(45, -2, 10, 30).And(Box(45, 72, 10, 30)).And(Box(-2, 45, 30, 10)).And(Box(72, 45, 30, 10)), White, 50, 50, 0.96f)
            .Solid(Disc(50, 50, 8), Dye(0xf04030), Edge.Round, 5)),
        Tile("icon/action/icon_cha_exchange", Ground, a => a.Put(Marks.Right, Gold, 56, 30, 0.62f).Put(Marks.Left, Dye(0x50b0f0), 44, 72, 0.62f)),
        Tile("icon/action/icon_cha_follow", Ground, a => a.Deed("walk", Energy.Steel, 30, 50, 0.76f).Deed("walk", Energy.Frost, 68, 54, 0.9f)),
        Tile("icon/action/icon_cha_fortreturn", Ground,
            a => a.Put(Marks.Gate, Mat.Dyed(0xc8a070, 0.3f), 46, 44, 0.84f).Put(Marks.Back, Dye(0x60e0ff), 74, 72, 0.5f)),
        Tile("icon/action/icon_cha_frpvp_on", Ground, a => a.Put(Marks.Mask, Dye(0xc02028), 50, 34, 0.92f).Put(Marks.Swords, Steel, 50, 70, 0.56f)),
        Tile("icon/action/icon_cha_helper", Ground,
            a => a.Put(Marks.Gear, Gold, 50, 50, 1).Solid(Disc(50, 50, 29), Mat.Night, Edge.Round, 4).Put(Marks.Swords, Steel, 50, 50, 0.52f)),
        Tile("icon/action/icon_cha_party", Ground, a => a.Put(Marks.Pair, Dye(0x48b0e8), 50, 50, 0.98f)),
        Tile("icon/action/icon_cha_quest", Ground, a => a.Put(Marks.Alert, Gold, 50, 50, 0.96f)),
        Tile("icon/action/icon_cha_run", Ground, a => a.Deed("run", Energy.Fire)),
        Tile("icon/action/icon_cha_sit", Ground, a => a.Deed("sit", Energy.Sea)),
        Tile("icon/action/icon_cha_stand", Ground, a => a.Deed("stand", Energy.Life)),
        Tile("icon/action/icon_cha_walk", Ground, a => a.Deed("walk", Energy.Holy)),
    ];
}
