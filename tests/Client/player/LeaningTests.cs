namespace Client.Tests;

public sealed class LeaningTests
{
    /// <summary>Against a boulder before the desert town: pushed out of it and in again, he trembled, and the eye leapt to and fro.</summary>
    [Fact]
    public void WhoWalksAgainstARockComesToRestAndTheEyeWithHim()
    {
        using var adventure = new Adventure(QelRace.Europe, 20, Towns.Samarkand);
        var (me, eye) = (adventure.World.PlayerGo, adventure.World.WorldCam);
        var start = new Vector3(-1091, 0, 162);
        me.Position = start with { Y = QelWorldManager.SampleTerrainY(start, 0, terrainOnly: true) };
        eye.YawDeg = 180;
        adventure.Seconds(0.1);
        eye.SnapNow();
        adventure.World.PlayerCtrl.MobileMoveInput = Vector2.UnitY;
        adventure.Host.Seconds(5, 1 / 60.0);
        var (place, boom) = (me.Position, eye.CurrentBoom);
        Assert.True(FlatWay.Distance(place, start) > 40);
        for (int i = 0; i < 20; i++)
        {
            adventure.Host.Seconds(1 / 60.0, 1 / 60.0);
            Assert.True(FlatWay.Distance(place, me.Position) < 0.05f);
            Assert.Equal(boom, eye.CurrentBoom, 1f);
        }
    }
}
