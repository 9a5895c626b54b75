using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Job suits and feast clothes.</summary>
static class Costumes
{
    static void Suit(Art a, string job, bool china, bool woman)
    {
        uint dye = job switch { "trader" => 0xc88820u, "thief" => 0x66648c, _ => 0x2c7850 };
        var cloth = Mat.Dyed(woman ? Mat.Hex(Vector3.Lerp(Rgb(dye), new(0.9f, 0.5f, 0.55f), 0.35f)) : dye, 0.15f) with
        {
            Grain = 5,
            Weave = Weave.Folds,
            GrainSize = new(5, 6)
        };
        var trim = job == "thief" ? Mat.Silver : Mat.Brass;
        a.Solid(Twin(china ? woman ? "M49.8 20 L60 16 L76 24 L104 70 L84 82 L70 50 L66 58 L94 101 L49.8 103 Z"
            : "M49.8 20 L60 16 L80 24 L102 62 L84 74 L76 54 L80 101 L49.8 103 Z"
            : woman ? "M49.8 22 L62 18 L74 26 L90 58 L78 66 L68 48 L64 60 L98 101 L49.8 103 Z"
            : "M49.8 22 L62 16 L82 24 L96 66 L82 70 L76 50 L78 84 L66 101 L49.8 103 Z"), cloth.Edged(trim, 3.4f), Edge.Puff, 10, 1.2f);
        a.Solid(china ? Svg("M38 18 L48 16 L66 52 L62 60 Z") : Svg("M40 18 L60 18 L56 60 L44 60 Z"), trim, Edge.Round, 2)
            .Solid(Svg("M27 58 C42 62 58 62 73 58 L74 67 C58 71 42 71 26 67 Z"), Mat.Leather, Edge.Round, 3);
        switch (job)
        {
            case "trader":
                a.Solid(china ? Svg("M18 20 L50 -6 L82 20 Z") : Svg("M24 18 C24 -8 76 -8 76 18 C60 10 40 10 24 18 Z"),
                    Mat.Dyed(china ? 0xe0c080u : 0xa02830u, 0.1f), Edge.Round, 5).Put(Marks.Coin, Mat.Brass, 50, 82, 0.32f);
                break;
            case "thief":
                a.Solid(Twin("M49.8 -4 C66 -2 72 8 70 22 L49.8 28 Z"), cloth, Edge.Puff, 8).Put(Marks.Mask, Mat.Cloth, 50, 13, 0.38f)
                    .Put(Marks.Dirk, Mat.Steel, 50, 82, 0.34f, 40);
                break;
            default:
                a.Solid(china ? Twin("M49.8 -2 C62 0 68 8 68 18 L49.8 22 Z")
                    : Svg("M18 18 C40 24 66 20 84 6 C78 22 70 -2 50 -4 C36 -2 32 10 32 16 Z"), Mat.Leather, Edge.Round, 5)
                    .Put(Marks.Bow, Mat.Brass, 50, 82, 0.38f);
                break;
        }
    }

    public static void Robe(Art a, uint dye, bool woman, bool wings)
    {
        if (wings) foreach (int s in new[] { -1, 1 })
            a.Solid(s > 0 ? Marks.Wing.At(80, 34, 0.62f, -8) : Marks.Wing.Flipped().At(20, 34, 0.62f, 8),
                new(0x8090b8, 0xf0f4ff, 0xffffff) { Gloss = 0.3f }, Edge.Round, 5, 1.1f);
        a.Solid(Twin(woman ? "M49.8 24 L58 14 L66 16 L68 46 C76 66 86 84 92 99 L49.8 103 Z"
            : "M49.8 20 L60 12 L76 18 L84 46 L74 52 L72 40 L76 100 L49.8 102 Z"), (Mat.Dyed(dye, 0.2f) with
            {
                Grain = 4,
                Weave = Weave.Folds,
                GrainSize = new(5, 6)
            }).Edged(Mat.Brass, 3), Edge.Puff, 10, 1.2f);
        a.Solid(Svg("M30 48 C42 52 58 52 70 48 L70 56 C58 60 42 60 30 56 Z"), Mat.Brass, Edge.Round, 3).Bead(50, 54, 5, 0x40b0f0, Mat.Gold);
    }

    public static IEnumerable<Icon> All()
    {
        foreach (string country in new[] { "ch", "eu" }) foreach (string job in new[] { "trader", "thief", "hunter" }) foreach (char who in "mw")
            yield return Icon.Tile($"item/etc/trade_{country}_{who}_{job}", who == 'm' ? 0x2c3844u : 0x48303c,
                a => Suit(a, job, country == "ch", who == 'w'));
    }
}
