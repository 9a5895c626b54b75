namespace Artwork;

enum State { Normal, Focus, Press, Disable }

/// <summary>The colours and metals that make a family of windows belong together.</summary>
sealed record Dress(uint Top, uint Bottom, uint Band, uint Dye, uint Jewel, Material Edge, Material Ornament)
{
    public static readonly Dress Common = new(0x34485c, 0x0b1118, 0x16283a, 0x2b4a68, 0x2f9ad0, Mat.Bronze, Mat.Gold),
        East = new(0x4c1a1a, 0x120608, 0x4a1216, 0x74241c, 0x35b592, Mat.Gold, Mat.Gold),
        West = new(0x24365c, 0x070a16, 0x1a2750, 0x2a4272, 0xd83a30, Mat.Pale, Mat.Gold),
        Shared = new(0x37302c, 0x0c0a0a, 0x2a2420, 0x5a4630, 0x2f9ad0, Mat.Gold, Mat.Gold);   // on screens of both countries
}
