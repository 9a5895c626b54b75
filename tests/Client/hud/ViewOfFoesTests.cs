namespace Client.Tests;

public sealed class ViewOfFoesTests(Adventure adventure) : HudTest(adventure)
{
    /// <summary>The monster stands 60 from the hero, so many degrees aside from where the view goes.</summary>
    [Theory]
    [InlineData(30, 0, 0)]         // in sight: the view stays
    [InlineData(-30, 0, 0)]
    [InlineData(110, 30, 100)]     // beside the picture: as far as needed, and no farther
    [InlineData(-110, -100, -30)]
    public void TheViewTurnsOnlyToAFoeOutsideThePicture(float aside, float least, float most)
    {
        var (camera, hero) = (World.WorldCam, World.PlayerCtrl);
        float before = camera.YawDeg, boom = camera.TargetBoom;
        camera.ResetView();
        camera.TargetBoom = 40;
        camera.SnapNow();
        float yaw = camera.YawDeg;
        var ahead = Vector3.Transform(hero.VisualForward, Angles.Yaw(aside));
        var foe = PutMonster(QelWorldDatabase.Instance.GetMob(1101)!, ahead * 60);
        hero.SelectMonster(foe);
        float fastest = 0, last = yaw;
        for (int i = 0; i < 60; i++)
        {
            Seconds(0.05);
            fastest = MathF.Max(fastest, MathF.Abs(Angles.Difference(last, camera.YawDeg)));
            last = camera.YawDeg;
        }
        EngineObject.Destroy(foe.Node);
        World.ActiveMobs.Remove(foe);
        (camera.YawDeg, camera.TargetBoom) = (before, boom);
        camera.SnapNow();
        Assert.InRange(Angles.Difference(yaw, last), least - 0.01f, most + 0.01f);
        Assert.InRange(fastest, 0, 8);
    }
}
