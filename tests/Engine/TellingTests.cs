namespace Engine.Tests;

public class TellingTests
{
    /// <summary>Fails where .ci/run asks how a fault is told.</summary>
    [Fact]
    public void AFaultIsTold() => Assert.Null(Environment.GetEnvironmentVariable("TELL_A_FAULT"));
}
