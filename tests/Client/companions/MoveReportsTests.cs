namespace Client.Tests;

public class MoveReportsTests
{
    /// <summary>The first report is always told, at second 10 from the origin; then what comes when.</summary>
    [Theory]
    [InlineData(0.1, 5, 0, "idle", false)]    // too soon
    [InlineData(0.13, 5, 0, "idle", true)]
    [InlineData(0.2, 0.1, 0, "idle", false)]
    [InlineData(0.2, 0, 2, "idle", false)]
    [InlineData(0.2, 0, 357, "idle", true)]   // 3 degrees the short way
    [InlineData(0.2, 0, 0, "attack", true)]
    [InlineData(2.4, 0, 0, "idle", false)]
    [InlineData(2.5, 0, 0, "idle", true)]     // still there
    public void OnlyNewsIsTold(double later, float x, float yaw, string anim, bool isTold)
    {
        var reports = new MoveReports();
        Assert.True(reports.MustTell(10, default, 0, "idle"));
        Assert.Equal(isTold, reports.MustTell(10 + later, new(x, 0, 0), yaw, anim));
    }
}
