namespace Artwork;

/// <summary>The few materials that all signs share: they must read at 24 px.</summary>
static class Tones
{
    public static readonly Material Gold = Mat.Brass, Steel = Mat.Steel with { Metal = 0.45f }, White = Mat.Porcelain, Bone = Mat.Bone;
    public static Material Dye(uint colour, float gloss = 0.7f) => Mat.Dyed(colour, gloss);
}
