namespace Client.Tests;

public class AreaTests
{
    /// <summary>The player looks north; x is to the right, z ahead.</summary>
    [Theory]
    [InlineData("front_cone", 0, 40, 17, 10, true)]    // within 60 degrees to either side
    [InlineData("front_cone", 0, 40, 19, 10, false)]
    [InlineData("front_cone", 0, 40, 0, -11, true)]    // so near that it is hit whatever the side
    [InlineData("front_cone", 0, 10, 0, 25, true)]     // never shorter than this
    [InlineData("line_pierce", 0, 100, 17, 100, true)]
    [InlineData("line_pierce", 0, 100, 19, 100, false)]
    [InlineData("line_pierce", 0, 100, 0, -5, true)]
    [InlineData("line_pierce", 0, 100, 0, -7, false)]
    [InlineData("circle", 0, 30, 0, -29, true)]
    [InlineData("", 0, 30, 22, 22, false)]
    public void ShapesReachWhoStandsInThem(string shape, float width, float radius, float x, float z, bool isHit) =>
        Assert.Equal(isHit, QelCombatSystem.Reaches(new() { aoeShape = shape, aoeWidth = width }, new(x, 0, z), Vector3.UnitZ, radius) != null);
}
