using Humans;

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
}
