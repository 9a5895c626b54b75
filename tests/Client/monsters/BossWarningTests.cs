/*
 * Checks that a blow hits just the ground its warning marks, for a circle, a ring and a lane, by
 * asking Covers about single points.
 */
namespace Client.Tests;

/// <summary>The boss stands at 0, 0 and looks to +z.</summary>
public sealed class BossWarningTests
{
    static readonly BossWarning Round = new(2, Warned.Target, 30), Hollow = new(3, Warned.Boss, 150, Spared: 36),
        Lane = new(2, Warned.Boss, 150, Wide: 40);

    /// <summary>
    /// The point (22, 22) is 31.1 away and so outside the radius of 30, and (120, 120) is 169.7
    /// away, beyond 150. The ring spares whoever is nearer than 36. A lane 40 wide reaches 20 to
    /// either side, so 19 is hit and -21 is not, nor is a point behind the boss.
    /// </summary>
    [Theory]
    [InlineData("round", 0, 29, true)]
    [InlineData("round", 22, 22, false)]
    [InlineData("hollow", 0, 20, false)]
    [InlineData("hollow", -60, 0, true)]
    [InlineData("hollow", 120, 120, false)]
    [InlineData("lane", 19, 140, true)]
    [InlineData("lane", -21, 60, false)]
    [InlineData("lane", 0, -20, false)]
    [InlineData("lane", 0, 151, false)]
    public void ABlowFallsWhereTheGroundShowedIt(string shape, float x, float z, bool falls)
    {
        var warning = shape switch { "round" => Round, "hollow" => Hollow, _ => Lane };
        Assert.Equal(falls, warning.Covers(default, Vector3.UnitZ, new(x, 3, z)));
    }
}
