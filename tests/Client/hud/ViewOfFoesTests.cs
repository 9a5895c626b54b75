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
        Remove(foe);
        (camera.YawDeg, camera.TargetBoom) = (before, boom);
        camera.SnapNow();
        Assert.InRange(Angles.Difference(yaw, last), least - 0.01f, most + 0.01f);
        Assert.InRange(fastest, 0, 8);
    }

    [Fact]
    public void TheBotsFightIsSeenOverTheHerosShoulder()
    {
        var (camera, hero) = (World.WorldCam, World.PlayerCtrl);
        Seconds(8);   // since another test turned the view
        camera.ResetView();
        camera.SnapNow();
        float before = camera.YawDeg;
        var foe = PutMonster(QelWorldDatabase.Instance.GetMob(1101)!, hero.VisualForward * -30, QelMonsterGrade.Giant);
        hero.SelectMonster(foe);
        hero.SetCombatAssistActive(true);
        Seconds(3);
        float aside = Angles.Difference(camera.YawDeg, hero.Node.WorldAngles.Y);
        hero.SetCombatAssistActive(false);
        Remove(foe);
        camera.YawDeg = before;
        camera.SnapNow();
        Assert.InRange(MathF.Abs(aside), 0, 90);
    }

    /// <summary>Close to the eye the hero fills the picture: a foe behind his shoulder keeps its name there.</summary>
    [Fact]
    public void ANameStaysWithItsOwnerWhenTheEyeIsNear()
    {
        var (camera, hero) = (World.WorldCam, World.PlayerCtrl);
        float boom = camera.TargetBoom;
        camera.ResetView();
        camera.TargetBoom = 24;
        camera.SnapNow();
        var ahead = hero.VisualForward;
        var foe = PutMonster(QelWorldDatabase.Instance.GetMob(1101)!, ahead * 12 + new Vector3(ahead.Z, 0, -ahead.X) * 4);
        Seconds(0.3);
        var seen = QelGameFlowManager.GetCachedMainCamera()!.WorldToScreen(foe.Node.Position);
        var (name, body) = (foe.RoomOfName, hero.RoomOfBody);
        Remove(foe);
        camera.TargetBoom = boom;
        camera.SnapNow();
        Assert.True(name.CutBy(body).IsEmpty);
        Assert.InRange(name.Min.Y - seen.Y, 0, body.Height / 2);
    }

    /// <summary>Its arms and its club would cover the hero.</summary>
    [Fact]
    public void WhomNobodyFightsGivesWayMoreThanTheFoe()
    {
        var (camera, hero) = (World.WorldCam, World.PlayerCtrl);
        camera.ResetView();
        (float pitch, camera.PitchDeg) = (camera.PitchDeg, 10);
        camera.SnapNow();
        var toEye = FlatWay.Between(hero.Node.Position, QelGameFlowManager.GetCachedMainCamera()!.Node.Position);
        var soldier = PutMonster(QelWorldDatabase.Instance.GetMob(1210)!, toEye * 18 + new Vector3(toEye.Z, 0, -toEye.X) * 8);
        hero.ClearTarget();
        Seconds(0.6);
        float other = OpacityOf(soldier);
        hero.SelectMonster(soldier);
        Seconds(0.6);
        float foe = OpacityOf(soldier);
        hero.ClearTarget();
        Remove(soldier);
        camera.PitchDeg = pitch;
        camera.SnapNow();
        Assert.InRange(other, 0.35f, 0.6f);
        Assert.InRange(foe, other + 0.1f, 1);

        static float OpacityOf(QelMonsterAI monster) => monster.Node.GetInChildren<SkinnedRenderer>()!.Opacity!.Value;
    }
}
