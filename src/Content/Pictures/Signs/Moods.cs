using static Artwork.Icon;
using static Artwork.Shapes;
using static Artwork.Tones;

namespace Artwork;

/// <summary>Feelings to show.</summary>
static class Moods
{
    const uint Ground = 0x4a3048;

    public static readonly Icon[] All =
    [
        Tile("icon/action/emot_act_angry", Ground, a => Mask(a, "angry", 0xd02818)),
        Tile("icon/action/emot_act_cry", Ground, a => Mask(a, "cry", 0x4070d0)),
        Tile("icon/action/emot_act_joy", Ground, a => Mask(a, "joy", 0xe8a020)),
        Tile("icon/action/emot_act_laugh", Ground, a => Mask(a, "laugh", 0xf07820)),
        Tile("icon/action/emot_act_no", Ground, a => Mask(a, "no", 0x8848b8)),
        Tile("icon/action/emot_act_yes", Ground, a => Mask(a, "yes", 0x30a070)),
        Tile("icon/action/emot_act_cheer", Ground, a => a.Deed("cheer", Energy.Holy)),
        Tile("icon/action/emot_act_courtesy", Ground, a => a.Deed("bow", Energy.Frost)),
        Tile("icon/action/emot_act_greeting", Ground, a => a.Deed("wave", Energy.Life)),
        Tile("icon/action/emot_act_pokun", Ground, a => a.Deed("salute", Energy.Blood)),
        Tile("icon/action/emot_act_rush", Ground, a => a.Deed("point", Energy.Storm)),
        Tile("icon/action/emot_act_praise", Ground, a =>
        {
            a.Put(Marks.Hand, Mat.Skin, 34, 58, 0.7f, 14).Put(Marks.Hand.Flipped(), Mat.Skin, 66, 58, 0.7f, -14);
            foreach (var (x, y) in new[] { (50f, 8f), (18, 14), (82, 14) }) a.Put(Marks.Spark, Gold, x, y, 0.26f);
        }),
    ];

    static readonly SKPath MaskOutline = Twin("M49.8 3 C74 1 92 14 92 38 C92 64 74 95 49.8 97 Z");

    /// <summary>A theatre mask: lacquer with a gold rim, and a face cut into it.</summary>
    public static Art Mask(Art a, string mood, uint dye)
    {
        a.Solid(MaskOutline, Dye(dye, 0.6f).Edged(Gold, 4), Edge.Puff, 17, 1.4f);
        a.Solid(Twin("M49.8 12 L56 20 L49.8 34 Z"), Gold, Edge.Ridge, 3, 0.9f);
        void Twice(string left, Action<SKPath> draw)
        {
            draw(Svg(left));
            draw(Svg(left).Flipped());
        }
        void Brows(string left) => Twice(left, p => a.Stroke(p, 0x1c0806, 9).Stroke(p, 0xffe8a0, 5));
        void Holes(string left) => Twice(left, p => a.Stroke(p, 0xffffff, 3, 0.35f).Fill(p, 0x140406));
        void Slits(string left) => Twice(left, p => a.Stroke(p, 0x140406, 8));
        void Mouth(string shape) => a.Stroke(Svg(shape), 0xffffff, 3, 0.35f).Fill(Svg(shape), 0x140406);
        switch (mood)
        {
            case "angry":
                Brows("M16 30 L42 42");
                Holes("M18 44 L42 52 L36 60 L22 56 Z");
                Mouth("M28 84 C36 66 64 66 72 84 C60 78 40 78 28 84 Z");
                break;
            case "cry":
                Brows("M18 42 L40 30");
                Slits("M18 50 C26 58 34 58 40 50");
                Mouth("M34 84 C42 70 58 70 66 84 C56 80 44 80 34 84 Z");
                foreach (float x in new[] { 27f, 73 }) a.Put(Marks.Drop, Dye(0x58c0ff, 1), x, 72, 0.3f);
                break;
            case "joy":
                Brows("M18 34 C26 26 34 28 40 34");
                Slits("M18 52 C24 42 34 42 40 52");
                Mouth("M26 64 C40 72 60 72 74 64 C68 86 32 86 26 64 Z");
                break;
            case "laugh":
                Slits("M20 34 L38 43 L20 52");
                Mouth("M20 58 C40 64 60 64 80 58 C76 96 24 96 20 58 Z");
                a.Fill(Svg("M27 62 C42 66 58 66 73 62 L71 70 C58 73 42 73 29 70 Z"), 0xffffff).Fill(Oval(50, 83, 12, 5), 0xf06060);
                break;
            case "yes":
                Holes("M18 46 C24 38 36 38 42 46 C36 54 24 54 18 46 Z");
                Mouth("M32 64 C42 70 58 70 68 64 C62 80 38 80 32 64 Z");
                a.Put(Marks.Check, Dye(0x48e048), 77, 78, 0.44f);
                break;
            case "no":
                Brows("M18 36 L42 38");
                Holes("M18 46 L42 46 L40 54 L20 54 Z");
                Mouth("M32 70 L68 70 L68 78 L32 78 Z");
                a.Put(Marks.Times, Dye(0xf83420), 78, 78, 0.42f);
                break;
            case "fear":
                Brows("M16 32 C22 20 34 20 40 26");
                foreach (float x in new[] { 31f, 69 }) a.Fill(Disc(x, 47, 12), 0x140406).Fill(Disc(x, 47, 4), 0xffffff);
                Mouth("M50 66 C60 66 62 76 60 84 C58 92 42 92 40 84 C38 76 40 66 50 66 Z");
                break;
        }
        return a;
    }
}
