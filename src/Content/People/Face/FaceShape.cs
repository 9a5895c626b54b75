/*
 * Holds the numbers that shape and colour one face, and draws new people from them. Of takes Woman
 * or Man as a base, varies a copy with random numbers seeded by the person's number, works in age
 * and colours, and passes eastern faces through Eastern at the end. FacePoints reads the lengths
 * and factors to move its points.
 */
namespace Humans;

/// <summary>What makes one face differ from another. 1 or 0 is neutral; all lengths in model units.</summary>
public sealed record FaceShape
{
    public float Jaw = 1, Chin = 0, ChinForward = 0, Brow = 0, Nose = 1, Lips = 1, EyeOpen = 1, EyeTilt = 0, Smile = 0.012f;
    public Vector3 Skin = new(0.82f, 0.635f, 0.54f), Lip = new(0.76f, 0.42f, 0.39f), Iris = new(0.30f, 0.18f, 0.11f),
        Hair = new(0.20f, 0.125f, 0.09f);

    /// <summary>
    /// MouthWidth and Lid, like Smile above, do not start at 1 or 0, so even a plain new FaceShape
    /// changes the tables in FacePoints a little.
    /// </summary>
    public float Lashes = 1, BrowWidth = 1, BrowDrop = 0, MouthWidth = 0.93f, Lid = 0.012f, Width = 1, ChinWide = 1, EyeSize = 1, Blush = 1,
        Beard = 0;

    public const float EarToEar = 84;
    public float BeardReach = EarToEar;   // degrees from the chin; 20 for the chin alone
    public float Age = 0;   // 0 young … 1 old: lines, heavier lids, thinner lips

    static readonly Vector3[] Skins =
        [new(0.85f, 0.67f, 0.57f), new(0.81f, 0.62f, 0.51f), new(0.78f, 0.58f, 0.45f), new(0.66f, 0.47f, 0.35f), new(0.52f, 0.36f, 0.27f)];

    /// <summary>
    /// Needs as many tones as Skins, because Of picks from either with the same index of up to 4.
    /// </summary>
    static readonly Vector3[] EasternSkins =
        [new(0.88f, 0.71f, 0.58f), new(0.84f, 0.66f, 0.52f), new(0.79f, 0.60f, 0.46f), new(0.72f, 0.53f, 0.40f), new(0.66f, 0.47f, 0.35f)];

    static readonly Vector3[] EasternHair = [new(0.11f, 0.08f, 0.075f), new(0.15f, 0.10f, 0.08f), new(0.20f, 0.13f, 0.09f)],
        WesternHair =
            [new(0.36f, 0.19f, 0.10f), new(0.24f, 0.15f, 0.09f), new(0.50f, 0.38f, 0.22f), new(0.38f, 0.18f, 0.09f), new(0.14f, 0.10f, 0.08f)];

    /// <summary>Somebody new: every number gives another face that still belongs to its country, sex and age.</summary>
    public static FaceShape Of(int number, bool female, bool east, float age = 0.1f)
    {
        // The same number with the same other arguments gives the same face again. The draws below
        // come from one sequence, so adding, removing or moving one changes the traits drawn after
        // it.
        var r = new Random(number * 7919 + 13);
        // The sum of two draws favours the middle: results lie between -range and range, and small
        // deviations are the most frequent.
        float N(float range) => (r.NextSingle() + r.NextSingle() - 1) * range;
        var f = female ? Woman : Man;
        var hairs = east ? EasternHair : WesternHair;
        var hair = hairs[r.Next(hairs.Length)];
        float grey = Soft.Step(0.45f, 0.85f, age);
        // The first draw gives 0 to 2 and the other two may each add 1. The darkest tone needs all
        // three to agree, a chance of 1/3 · 1/4 · 1/7 = 1/84.
        var skin = (east ? EasternSkins : Skins)[Math.Min(4, r.Next(3) + (r.Next(4) == 0 ? 1 : 0) + (r.Next(7) == 0 ? 1 : 0))] * (female ? 1 : 0.96f);
        // The copy leaves the shared base untouched. Brow, EyeSize and BeardReach are not varied
        // here and come straight from the base.
        var own = f with
        {
            Jaw = f.Jaw + N(0.10f),
            Chin = f.Chin + N(0.06f),
            ChinForward = f.ChinForward + N(0.03f),
            ChinWide = f.ChinWide * (1 + N(0.2f)),
            Nose = f.Nose * (1 + N(0.2f) + 0.08f * age),
            Lips = f.Lips * (1 + N(0.22f) - 0.2f * age),
            EyeOpen = f.EyeOpen * (1 + N(0.14f) - 0.12f * age),
            EyeTilt = f.EyeTilt + N(0.03f) + (east ? 0.012f : -0.004f) - 0.03f * age,
            BrowDrop = f.BrowDrop + N(0.03f),
            BrowWidth = f.BrowWidth * (1 + N(0.35f)),
            MouthWidth = f.MouthWidth * (1 + N(0.10f)),
            Width = f.Width * (1 + N(0.05f)),
            Smile = f.Smile + N(female ? 0.02f : 0.01f),
            Lid = f.Lid + 0.025f * age,
            Age = age,
            Skin = skin,
            Lip = female ? Vector3.Lerp(skin * new Vector3(0.90f, 0.62f, 0.58f), f.Lip, 0.5f) : skin * new Vector3(0.86f, 0.73f, 0.67f),
            Hair = Vector3.Lerp(hair, new(0.74f, 0.72f, 0.69f), grey),
            Iris = east ? new Vector3(0.24f, 0.14f, 0.09f) * (1 + N(0.4f))
                : new[] { new Vector3(0.22f, 0.32f, 0.40f), new(0.24f, 0.32f, 0.20f), new(0.30f, 0.19f, 0.11f) }[r.Next(3)],
            Lashes = female ? 1 - 0.7f * age : 0.2f,
            Blush = f.Blush * (1 - 0.5f * age),
            Beard = female ? 0 : r.Next(3) == 0 ? 1.4f : 0.3f + 0.6f * r.NextSingle(),
        };
        // Comes last, so its factors act on values already varied: a beard of 1.4 becomes 0.7, and
        // the tilt of 0.012 given above grows by another 0.012.
        return east ? Eastern(own) : own;
    }

    /// <summary>Wider cheeks over a finer jaw, a smaller nose, lids that hang lower, and beards at the chin only.</summary>
    static FaceShape Eastern(FaceShape f) => f with
    {
        Width = f.Width * 1.03f, Jaw = f.Jaw * 0.96f, Nose = f.Nose * 0.9f, Brow = f.Brow * 0.8f, EyeOpen = f.EyeOpen * 0.92f,
        EyeTilt = f.EyeTilt + 0.012f, Lid = f.Lid + 0.012f, BrowDrop = f.BrowDrop - 0.01f, Beard = f.Beard * 0.5f, BeardReach = 20
    };

    /// <summary>
    /// Shared by everybody made from it, and its fields can be written to; derive from it using
    /// with, or later faces change too.
    /// </summary>
    public static readonly FaceShape Woman = new()
    {
        Jaw = 0.90f, Chin = -0.05f, ChinForward = 0.01f, Nose = 0.86f, Lips = 0.94f, EyeOpen = 0.95f, EyeSize = 0.97f, EyeTilt = 0.024f, Lid = 0.024f,
        Width = 0.965f, BrowDrop = 0.02f, MouthWidth = 0.88f, Smile = 0.012f
    };

    public static readonly FaceShape Man = new()
    {
        Jaw = 0.99f, Chin = 0.05f, ChinForward = 0.03f, ChinWide = 1.35f, Brow = 0.035f, Nose = 1.16f, Lips = 0.80f, EyeOpen = 0.76f, EyeSize = 0.92f,
        EyeTilt = 0.004f, BrowDrop = 0.075f, MouthWidth = 0.94f, Smile = -0.009f, Lashes = 0.2f, BrowWidth = 1.75f, Blush = 0.4f, Beard = 0.7f,
        Skin = new(0.79f, 0.59f, 0.49f), Lip = new(0.68f, 0.475f, 0.39f), Iris = new(0.24f, 0.20f, 0.13f), Hair = new(0.20f, 0.12f, 0.08f),
    };
}
