using Humans;
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Job suits and feast clothes.</summary>
static class Costumes
{
    /// <summary>The suit as it is worn, and the sign of its trade.</summary>
    static void Suit(Art a, Job job, bool east, bool female)
    {
        Armour.DrawSuit(a, JobSuits.Make(job, east, Heroes.Shape(east, female)), hasHood: job == Job.Thief);
        var (sign, metal) = job switch { Job.Trader => (Marks.Coin, Mat.Brass), Job.Thief => (Marks.Mask, Mat.Silver), _ => (Marks.Bow, Mat.Brass) };
        a.Put(sign, metal, 82, 84, 0.32f);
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
        foreach (bool east in new[] { true, false }) foreach (var job in Enum.GetValues<Job>()) foreach (bool female in new[] { false, true })
            yield return Icon.Tile($"item/etc/trade_{(east ? "ch" : "eu")}_{"mw"[female ? 1 : 0]}_{job.ToString().ToLowerInvariant()}",
                female ? 0x48303cu : 0x2c3844u, a => Suit(a, job, east, female));
    }
}
