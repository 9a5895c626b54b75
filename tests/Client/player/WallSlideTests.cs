namespace Client.Tests;

public sealed class WallSlideTests : IDisposable
{
    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    static void Box(string name, Vector3 middle, Vector3 half, float roll = 0) =>
        new Node(name) { Position = middle, Rotation = Angles.Euler(0, 0, roll) }.Add<Collider>().Size = half;

    /// <summary>It rises to the east, and something stands on it at 20. The ground behind a thin wall is not the top of a step.</summary>
    [Theory]
    [InlineData(20, 0.3f, false)]
    [InlineData(9, 0.3f, false)]
    [InlineData(14, 30, false)]   // too high to be a step
    [InlineData(7, 30, true)]
    public void OnlyStepsAreClimbedOnRisingGround(float height, float thick, bool isClimbed)
    {
        const float Slope = 10;
        float rise = MathF.Tan(Slope * Angles.ToRadians);
        Box("Region_1", new(0, -1, 0), new(200, 1, 200), Slope);
        Box("House", new(20 + thick / 2, 20 * rise + height / 2 - 10, 0), new(thick / 2, height / 2 + 10, 100));
        foreach (bool isMounted in new[] { false, true })
        {
            var place = new Vector3(5, 5 * rise, 0);
            for (int i = 0; i < 60; i++)
            {
                place = GameSurroundings.Walking.ApplyWallSlide(place, Vector3.UnitX, 0.5f, isMounted);
                place.Y = place.X * rise;
            }
            Assert.Equal(isClimbed, place.X > 20);
        }
    }
}
