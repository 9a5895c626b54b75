using static Artwork.Icon;
using static Artwork.Props;
using static Artwork.Shapes;
using static Artwork.Tones;

namespace Artwork;

/// <summary>What ails somebody: bright signs on red ground.</summary>
static class States
{
    static Icon Of(string name, Action<Art> draw) => Tile($"icon/stateodd/s_{name}_icon", 0x5c1010, draw) with { Size = 48 };

    public static readonly Icon[] All =
    [
        Of("bleeding", a =>
        {
            foreach (var (x, y, s) in new[] { (30f, 40f, 0.56f), (72, 34, 0.4f), (62, 72, 0.5f) })
                a.Put(Marks.Drop, Dye(0xff3048, 1), x, y, s, 0, Edge.Puff, 8).Fill(Oval(x - 8 * s, y + 12 * s, 5 * s, 10 * s), 0xffffff, 0.9f);
        }),
        Of("blunting", a => a.Placed(50, 50, 45, 1, () => a.Solid(Svg("M40 60 L38 26 L46 32 L52 22 L60 30 L60 60 Z"), Steel, Edge.Ridge, 4, 1.3f)
            .Solid(Svg("M42 12 L48 4 L58 -16 L64 6 L56 14 L50 10 Z"), Steel, Edge.Ridge, 4, 1.3f).Solid(Box(28, 59, 44, 11, 3), Gold, Edge.Round, 3)
            .Solid(Box(44, 70, 12, 28, 3), Mat.Leather, Edge.Round, 4))),
        Of("burn", a => a.Put(Marks.Flame, Dye(0xff7a18, 0.4f), 50, 48, 0.96f, 0, Edge.Puff, 10).Fill(Marks.Flame.At(51, 62, 0.5f), 0xfff08a)),
        Of("combustion", a => a.Put(Marks.Sun, Dye(0xff9020), 50, 50, 1, 11, Edge.Round, 5).Put(Marks.Skull, Bone, 50, 50, 0.44f)),
        Of("confusion", a => a.Put(Marks.Spiral, Dye(0xd080ff), 50, 50, 0.98f).Put(Marks.Ask, Gold, 50, 50, 0.6f)),
        Of("dark", a => a.Glow(50, 50, 56, 0xb080ff).Solid(Disc(50, 50, 40), Dye(0x1c1028, 0.5f), Edge.Round, 8, 2)
            .Fill(Marks.Moon.At(46, 50, 0.84f, 8), 0xe0c8ff)),
        Of("decay", a => a.Put(Marks.Leaf, Dye(0xb89030, 0.2f) with
        {
            Grain = 3
        }, 50, 48, 0.92f, 90, Edge.Puff, 9).Engrave(Svg("M20 20 C40 40 60 60 82 88"), 4).Fill(Disc(36, 52, 7), 0x2a0c08)
            .Fill(Disc(62, 40, 6), 0x2a0c08).Fill(Disc(56, 66, 5), 0x2a0c08)),
        Of("disease", a =>
        {
            a.Solid(Shapes.Star(50, 50, 10, 48, 32), Dye(0x70d030), Edge.Round, 5, 1.3f).Solid(Disc(50, 50, 32), Dye(0x88e840), Edge.Puff, 12, 0.6f);
            foreach (var (x, y, r) in new[] { (40f, 40f, 8f), (62, 50, 6), (46, 64, 6) }) a.Fill(Disc(x, y, r), 0x1c4a0c);
        }),
        Of("dissociation", a => a.Solid(Marks.Heart.Less(Svg("M50 0 L58 30 L44 48 L56 64 L46 100 L100 100 L100 0 Z")).Moved(-7, -2).Scaled(1.02f),
            Dye(0xff80a8), Edge.Puff, 9, 1.3f)
            .Solid(Marks.Heart.Within(Svg("M50 0 L58 30 L44 48 L56 64 L46 100 L100 100 L100 0 Z")).Moved(8, 4), Dye(0xd0c8e8), Edge.Puff, 9, 1.3f)),
        Of("electricshock", a => a.Put(Marks.Bolt, Dye(0xffe840), 50, 50, 1, 0, Edge.Ridge)),
        Of("fear", a => Moods.Mask(a, "fear", 0xc8d8f0)),
        Of("freeze", a => a.Solid(Box(8, 8, 84, 84, 12), Dye(0x58b8f0, 1), Edge.Round, 9, 1.3f).Mark(Marks.Snow, 50, 50, 0.7f)
            .Fill(Stroke(2, 7, 2, 18, 56, 17, 30, 34, 17), 0xffffff, 0.9f)),
        Of("frostbite", a => a.Put(Marks.Hand, Dye(0x78c8ff), 44, 50, 0.9f).Put(Marks.Snow, White, 74, 74, 0.5f)),
        Of("myopia", a => a.Put(Marks.Eye, White, 50, 50, 0.98f).Put(Box(4, 43, 92, 13, 3), Dye(0xffb020), 50, 50, 1, -45)),
        Of("panic", a => a.Deed("run", Energy.Holy, 42, 50, 0.92f).Put(Marks.Alert, Gold, 86, 28, 0.44f)),
        Of("poisoning", a => a.Put(Marks.Drop, Dye(0x60e020, 1), 50, 48, 1.02f, 0, Edge.Puff, 14).Put(Marks.Skull, Bone, 50, 62, 0.44f)),
        Of("powerless", a => Clench(a, 40, 46, 0.74f, 160, Dye(0xd8c0b0, 0.2f)).Put(Marks.Down, Dye(0x60b0ff), 76, 58, 0.5f)),
        Of("root", a =>
        {
            a.Put(Marks.Boots, Mat.Dyed(0xb07840, 0.5f), 50, 46, 0.86f, 0, Edge.Puff, 10);
            foreach (float y in new[] { 84f, 58 })
                a.Solid(Stroke(4, 10, 3, 8, y + 10, 34, y - 8, 60, y + 8, 94, y - 10), Dye(0x58d040, 0.4f), Edge.Round, 4, 1.3f);
            a.Put(Marks.Leaf, Dye(0x70e050, 0.3f), 84, 38, 0.28f);
        }),
        Of("sleep", a =>
        {
            a.Put(Marks.Moon, Gold, 38, 56, 0.8f);
            foreach (var (x, y, s) in new[] { (66f, 44f, 0.34f), (86, 18, 0.26f) })
                a.Put(Svg("M8 4 L92 4 L92 24 L44 76 L92 76 L92 96 L8 96 L8 76 L56 24 L8 24 Z"), White, x, y, s);
        }),
        Of("stonecurse", a => a.Solid(Twin("M49.8 4 C72 4 82 20 82 40 L78 70 L62 96 L49.8 98 Z"), Mat.Stone with
        {
            Body = 0xa0a4ac,
            Light = 0xffffff
        }, Edge.Puff, 12, 1.3f).Engrave(Svg("M26 44 L42 46 M58 46 L74 44 M50 46 L46 64 L54 64 M38 78 L62 78 M66 8 L58 24 L68 34"), 5, 0.9f)),
        Of("stun", a => a.Put(Marks.Spiral, Dye(0xb8a0ff), 50, 62, 0.7f).Put(Marks.Star, Gold, 22, 28, 0.42f, -14)
            .Put(Marks.Star, Gold, 78, 26, 0.42f, 14).Put(Marks.Star, Gold, 50, 14, 0.36f)),
        Of("weakness", a => a.Solid(Marks.Shield.Less(Svg("M48 0 L62 24 L44 44 L60 62 L48 100 L54 100 L68 62 L52 44 L70 24 L56 0 Z")), Steel,
            Edge.Round, 6, 1.3f).Put(Marks.Down, Dye(0xff9020), 76, 72, 0.48f)),
        Of("zombi", a =>
        {
            a.Put(Marks.Hand, Dye(0x90b860, 0.2f) with { Grain = 2 }, 50, 42, 0.9f, 8);
            a.Solid(Soft(0, 104, 4, 82, 30, 74, 50, 82, 72, 72, 96, 84, 100, 104), Mat.Dyed(0x7a5838) with { Grain = 3 }, Edge.Round, 6, 1.3f);
        }),
    ];
}
