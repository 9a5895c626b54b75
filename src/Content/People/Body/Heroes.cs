/*
 * Holds the ready-made looks and turns a choice of east or west, sex and number into a BodyShape.
 * Shape finds the pair of haircut and face in All and lays it over the body that BodyShape.Of
 * gives. Looks names the same choices in the same order, so the number of a name there is the
 * number to pass to Shape. Hair.Tresses later goes by the Style and the hair colour that are set
 * here.
 */
namespace Humans;

/// <summary>The people that players begin with. Each look has a face, an age and a haircut that nobody takes for another's.</summary>
public static class Heroes
{
    /// <summary>By what the files of each look are called. Whoever chooses none is the first.</summary>
    public static string[] Looks(bool east) => east ? ["wanderer", "scholar", "fighter", "dreamer"] : ["adventurer", "scholar", "warrior", "dreamer"];

    /// <summary>
    /// look must be 0 to 3; any other number throws, since the arrays are read without a check. For
    /// example Shape(true, true, 1) is the eastern woman called scholar in Looks, with TwinBuns,
    /// black hair and pale skin. Left out, look is 0, the first of each list.
    /// </summary>
    public static BodyShape Shape(bool east, bool female, int look = 0)
    {
        // All four pairs of east and female have an entry, so the lookup cannot miss. A look added
        // to Looks needs one at the same place in all of the lists for its side, for men and for
        // women.
        var (style, face) = All[(east, female)][look];
        // Only Style and Face are replaced; everything else about the body stays as BodyShape.Of
        // made it for a man or a woman.
        return BodyShape.Of(female) with { Style = style, Face = face };
    }

    /// <summary>
    /// Colours as red, green and blue, with 1 as full. They must stay above All: static fields are
    /// filled from top to bottom, and All reads these while it is being built, so below it they
    /// would still be zero and hair and skin would turn black. Pale is used for women and HisPale,
    /// a little darker, for men.
    /// </summary>
    static readonly Vector3 Pale = new(0.86f, 0.68f, 0.59f), Tanned = new(0.72f, 0.52f, 0.40f), HisPale = new(0.82f, 0.63f, 0.53f),
        Black = new(0.12f, 0.09f, 0.08f), Brown = new(0.24f, 0.15f, 0.10f), DarkEye = new(0.22f, 0.14f, 0.09f);

    /// <summary>
    /// Each face starts from FaceShape.Man or FaceShape.Woman and names only what differs, so a
    /// change to those two reaches every look that does not set the value itself. The first looks
    /// name the least and stay closest to them. Within one list no haircut comes twice; keep it so,
    /// as the style is the plainest difference between the looks. Skin may be scaled from a shared
    /// colour: Tanned * 1.04f gives about 0.75, 0.54, 0.42, slightly lighter in the same tone.
    /// </summary>
    static readonly Dictionary<(bool East, bool Female), (HairStyle, FaceShape)[]> All = new()
    {
        [(true, false)] = [
            (HairStyle.Tied, FaceShape.Man with { Hair = Black, Iris = DarkEye, EyeTilt = 0.014f, Beard = 0.3f }),
            (HairStyle.Topknot, FaceShape.Man with
            {
                Age = 0.5f, Hair = new(0.15f, 0.13f, 0.12f), Iris = DarkEye, Skin = HisPale, EyeTilt = 0.01f, EyeOpen = 0.70f, Width = 0.94f,
                Jaw = 0.90f, ChinWide = 0.95f, Chin = 0.08f, Nose = 1.08f, BrowWidth = 1.1f, BrowDrop = 0.05f, MouthWidth = 0.86f, Beard = 1.3f,
                BeardReach = 20
            }),
            (HairStyle.Cropped, FaceShape.Man with
            {
                Hair = Black, Iris = DarkEye, Skin = Tanned, EyeTilt = 0.026f, EyeOpen = 0.66f, Width = 1.04f, Jaw = 1.08f, ChinWide = 1.6f,
                Nose = 1.32f, Brow = 0.055f, BrowWidth = 2.3f, BrowDrop = 0.095f, MouthWidth = 1.04f, Smile = -0.016f, Beard = 1
            }),
            (HairStyle.Loose, FaceShape.Man with
            {
                Hair = Brown, Iris = new(0.30f, 0.19f, 0.10f), Skin = HisPale, EyeTilt = 0.012f, EyeOpen = 0.79f, EyeSize = 0.96f, Jaw = 0.96f,
                Chin = 0.03f, ChinWide = 1.35f, Nose = 1.06f, Brow = 0.025f, BrowWidth = 1.9f, BrowDrop = 0.07f, Lips = 0.78f, Smile = 0.004f,
                Beard = 0.9f
            })
        ],
        [(false, false)] = [
            (HairStyle.Short, FaceShape.Man with { Age = 0.25f, Hair = new(0.30f, 0.19f, 0.11f), Iris = new(0.22f, 0.30f, 0.34f), Beard = 1.4f }),
            (HairStyle.Swept, FaceShape.Man with
            {
                Age = 0.55f, Hair = new(0.30f, 0.28f, 0.27f), Iris = new(0.26f, 0.28f, 0.28f), Skin = HisPale, EyeOpen = 0.72f, Width = 0.94f,
                Jaw = 0.89f, ChinWide = 1, Chin = 0.09f, Nose = 1.34f, BrowWidth = 1.5f, BrowDrop = 0.055f, MouthWidth = 0.88f, Beard = 1.4f,
                BeardReach = 24
            }),
            (HairStyle.Cropped, FaceShape.Man with
            {
                Hair = new(0.46f, 0.33f, 0.18f), Iris = new(0.20f, 0.32f, 0.42f), Skin = new(0.76f, 0.55f, 0.44f), EyeOpen = 0.66f,
                EyeTilt = -0.008f, Width = 1.05f, Jaw = 1.09f, ChinWide = 1.65f, Nose = 1.24f, Brow = 0.06f, BrowWidth = 2, BrowDrop = 0.10f,
                MouthWidth = 1.05f, Smile = -0.014f, Beard = 0.8f
            }),
            (HairStyle.Loose, FaceShape.Man with
            {
                Hair = new(0.17f, 0.115f, 0.085f), Iris = new(0.22f, 0.32f, 0.18f), Skin = HisPale, EyeOpen = 0.79f, EyeSize = 0.96f, Jaw = 0.96f,
                Chin = 0.03f, ChinWide = 1.35f, Nose = 1.08f, Brow = 0.025f, BrowWidth = 1.9f, BrowDrop = 0.07f, Lips = 0.78f, Smile = 0.004f,
                Beard = 0.9f
            })
        ],
        [(true, true)] = [
            (HairStyle.Long, FaceShape.Woman with { Hair = new(0.13f, 0.09f, 0.08f), Iris = new(0.24f, 0.14f, 0.09f), EyeTilt = 0.034f }),
            (HairStyle.TwinBuns, FaceShape.Woman with
            {
                Hair = Black, Iris = new(0.28f, 0.17f, 0.10f), Skin = Pale, Width = 1.03f, Jaw = 0.95f, Chin = -0.08f, Nose = 0.78f,
                EyeOpen = 1.03f, EyeSize = 1.03f, EyeTilt = 0.016f, BrowWidth = 0.8f, BrowDrop = 0, MouthWidth = 0.82f, Smile = 0.022f, Blush = 1.4f
            }),
            (HairStyle.Tied, FaceShape.Woman with
            {
                Hair = new(0.17f, 0.11f, 0.09f), Iris = DarkEye, Skin = Tanned * 1.04f, Jaw = 1, ChinWide = 1.25f, Chin = -0.01f, Nose = 0.98f,
                EyeOpen = 0.82f, EyeTilt = 0.046f, BrowWidth = 1.45f, BrowDrop = 0.045f, MouthWidth = 0.97f, Smile = 0, Blush = 0.6f,
                Lip = new(0.66f, 0.36f, 0.31f)
            }),
            (HairStyle.Braid, FaceShape.Woman with
            {
                Hair = Brown, Iris = new(0.32f, 0.21f, 0.11f), Width = 0.94f, Jaw = 0.84f, Chin = 0, Nose = 0.88f, Lips = 1.06f, EyeOpen = 0.88f,
                EyeTilt = 0.008f, Lid = 0.045f, BrowDrop = 0.01f, MouthWidth = 0.84f, Lip = new(0.75f, 0.38f, 0.36f)
            })
        ],
        [(false, true)] = [
            (HairStyle.Tied, FaceShape.Woman with { Hair = new(0.36f, 0.19f, 0.10f), Iris = new(0.20f, 0.30f, 0.20f) }),
            (HairStyle.Loose, FaceShape.Woman with
            {
                Hair = new(0.52f, 0.38f, 0.20f), Iris = new(0.20f, 0.32f, 0.44f), Skin = Pale, Width = 1.02f, Jaw = 0.95f, Chin = -0.07f,
                Nose = 0.80f, EyeOpen = 1.03f, EyeSize = 1.02f, EyeTilt = 0.008f, BrowWidth = 0.85f, BrowDrop = 0, MouthWidth = 0.84f,
                Smile = 0.022f, Blush = 1.4f
            }),
            (HairStyle.Braid, FaceShape.Woman with
            {
                Hair = new(0.20f, 0.13f, 0.09f), Iris = new(0.30f, 0.20f, 0.11f), Skin = Tanned * 1.06f, Jaw = 1, ChinWide = 1.25f, Chin = -0.01f,
                Nose = 1, EyeOpen = 0.82f, EyeTilt = 0.03f, BrowWidth = 1.45f, BrowDrop = 0.045f, MouthWidth = 0.98f, Smile = 0, Blush = 0.6f,
                Lip = new(0.68f, 0.37f, 0.32f)
            }),
            (HairStyle.Long, FaceShape.Woman with
            {
                Hair = new(0.30f, 0.20f, 0.12f), Iris = new(0.24f, 0.36f, 0.26f), Skin = Pale, Width = 0.94f, Jaw = 0.84f, Chin = 0, Nose = 0.9f,
                Lips = 1.06f, EyeOpen = 0.88f, EyeTilt = 0.016f, Lid = 0.045f, BrowDrop = 0.01f, MouthWidth = 0.84f, Lip = new(0.76f, 0.40f, 0.37f)
            })
        ],
    };
}
