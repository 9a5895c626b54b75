/*
 * Draws clothing icons by handing worn pieces to Armour and adding extras around them. All yields
 * the job suits, one for each mix of region, job, sex and quality, while Dress, Hat and
 * WingedDress are helpers that the table in Goods calls for its avatar items.
 */
using Humans;

namespace Artwork;

/// <summary>Job suits and feast clothes.</summary>
static class Costumes
{
    /// <summary>The suit as it is worn, and the sign of its trade.</summary>
    static void Suit(Art a, Job job, bool east, bool female, bool isFiner)
    {
        Armour.DrawSuit(a, JobSuits.Make(job, east, Heroes.Shape(east, female), isFiner), hasHood: job == Job.Thief);
        // A job other than Trader or Thief gets the bow in brass, so a new one needs its own arm
        // here.
        var (sign, metal) = job switch { Job.Trader => (Marks.Coin, Mat.Brass), Job.Thief => (Marks.Mask, Mat.Silver), _ => (Marks.Bow, Mat.Brass) };
        a.Put(sign, metal, 82, 84, 0.32f);
    }

    public static void Dress(Art a, Func<BodyShape, Wear> dress, bool female) => Armour.DrawWhole(a, dress(BodyShape.Of(female)), Slot.Chest);

    public static void Hat(Art a, Func<BodyShape, Wear> hat, bool female) => Armour.DrawWhole(a, hat(BodyShape.Of(female)), Slot.Head);

    public static void WingedDress(Art a, Func<BodyShape, Wear> dress, bool female, Material feathers)
    {
        // The wings come before the dress, which then covers their roots.
        foreach (int s in new[] { -1, 1 })
            a.Solid(s > 0 ? Marks.Wing.At(80, 34, 0.62f, -8) : Marks.Wing.Flipped().At(20, 34, 0.62f, 8), feathers, Edge.Round, 5, 1.1f);
        Dress(a, dress, female);
    }

    public static readonly Material Angel = new(0x70788c, 0xb8c0d0, 0xe8ecf4) { Gloss = 0.1f },
        Devil = new(0x2a0810, 0x6a1420, 0xa83028) { Gloss = 0.2f };

    public static IEnumerable<Icon> All()
    {
        // Eight suits per job, named like item/etc/trade_ch_w_thief_fine. The finer ground colour
        // wins over the one chosen by sex.
        foreach (bool east in new[] { true, false }) foreach (var job in Enum.GetValues<Job>()) foreach (bool female in new[] { false, true })
            foreach (bool isFiner in new[] { false, true })
                yield return Icon.Tile($"item/etc/trade_{(east ? "ch" : "eu")}_{"mw"[female ? 1 : 0]}_{job.ToString().ToLowerInvariant()}"
                    + (isFiner ? "_fine" : ""), isFiner ? 0x5a4418u : female ? 0x48303cu : 0x2c3844u, a => Suit(a, job, east, female, isFiner));
    }
}
