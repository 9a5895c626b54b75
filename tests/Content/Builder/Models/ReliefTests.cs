namespace Content.Tests;

public sealed class ReliefTests
{
    [Fact]
    public void LightAndShadeAreSlopesButPaintAndEdgesAreNot()
    {
        Assert.InRange(Lean(x => Grey(0.2f + 0.04f * x)), -1, -0.2f);   // what grows lighter to the right rises, so it looks left
        Assert.InRange(Lean(x => Grey(0.8f - 0.04f * x)), 0.2f, 1);
        Assert.Equal(0, Lean(x => new(0.2f + 0.04f * x, 0.3f, 0.3f)), 0.02f);
        Assert.Equal(0, Lean(x => Grey(x <= 8 ? 0.2f : 0.8f)), 0.02f);   // another patch of skin begins
    }

    static Color Grey(float light) => new(light, light, light);

    /// <summary>How far the middle of such a picture looks to the right.</summary>
    static float Lean(Func<int, Color> painted)
    {
        var picture = new Texture("skin", 16, 16);
        for (int y = 0; y < 16; y++) for (int x = 0; x < 16; x++) picture[x, y] = painted(x);
        return PictureFile.Read("", Relief.Of(picture).Bytes.Span)[4, 4].R * 2 - 1;
    }
}
