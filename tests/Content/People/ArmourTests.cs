using Humans;
using SkiaSharp;

namespace Content.Tests;

public sealed class ArmourTests
{
    /// <summary>Light falls on the side that a plate turns to the world; one that is inside out looks like burnt leather.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void ShoulderPlatesFaceOutwards(bool east, bool female)
    {
        var worn = Armour.Set(east, Kind.Heavy, Heroes.Shape(east, female), 0).Parts.Where(part => part.Slot == Slot.Shoulder).ToList();
        Assert.NotEmpty(worn);
        Assert.All(worn, part => Assert.True(part.Points.Zip(part.Normals, (at, normal) => MathF.Sign(at.X) * normal.X).Sum() > 0, part.Name));
    }

    /// <summary>Silk is called jade, azure, violet, crimson and golden by its degree; steel too from the fifth on.</summary>
    [Theory]
    [InlineData(4, 155)]
    [InlineData(5, 215)]
    [InlineData(6, 280)]
    [InlineData(7, 355)]
    [InlineData(8, 37)]
    public void StuffsHaveTheColourOfTheirName(int degree, float hue)
    {
        const float Alike = 28;   // degrees
        foreach (bool east in new[] { true, false }) foreach (bool female in new[] { true, false })
            foreach (var kind in degree < 5 ? [Kind.Cloth] : Enum.GetValues<Kind>())
            {
                var dye = Dyes.For(east, kind, Rank.Of(degree), female).Main * 255;
                new SKColor((byte)dye.X, (byte)dye.Y, (byte)dye.Z).ToHsv(out float own, out _, out _);
                float away = MathF.Abs(own - hue);
                Assert.True(MathF.Min(away, 360 - away) < Alike, $"{(east ? "east" : "west")} {kind} {degree}: {own:0}");
            }
    }
}
