namespace Client.Tests;

public sealed class ViewOfFoesTests(Adventure adventure) : HudTest(adventure)
{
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
