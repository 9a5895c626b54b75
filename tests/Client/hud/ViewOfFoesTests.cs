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

    /// <summary>Over a giant they would begin behind the frame of the target.</summary>
    [Fact]
    public void BlowsAreCountedBelowTheFramesAbove()
    {
        var foe = PutMonster(QelWorldDatabase.Instance.GetMob(1101)!, World.PlayerCtrl.VisualForward * 40);
        World.PlayerCtrl.SelectMonster(foe);
        Seconds(0.3);
        var frame = Find("TargetWindow");
        float lowest = frame.LocalRect.Transformed(frame.ToScreenMatrix).Min.Y;
        var camera = QelGameFlowManager.GetCachedMainCamera()!;
        var head = foe.Node.Position;
        while (camera.WorldToScreen(head).Y < lowest) head.Y += 2;
        for (int i = 0; i < 3; i++) QelVfxPlayer.SpawnTz4HitCount(head, 2590, QelVfxPlayer.QelHitCountKind.PlayerToMobCrit);
        for (int frames = 0; frames < 12; frames++)
        {
            Seconds(0.03);
            List<float> rows = [];
            foreach (var node in Hud.NameplateLayer.Children)
                if (node.IsActive && node.Get<QelTz4HitCountBehaviour>()) rows.Add(((UiNode)node).ScreenPosition.Y);
            rows.Sort();
            Assert.True(rows is [var low, var middle, var high] && low + 15 < middle && middle + 15 < high && high + 15 < lowest,
                $"{string.Join(", ", rows)} below {lowest}");
        }
        EngineObject.Destroy(foe.Node);
        World.ActiveMobs.Remove(foe);
    }

    /// <summary>Both strike at once, and the foe's name is where its number rises.</summary>
    [Fact]
    public void BlowsAreCountedBesideTheNameOfATallFoe()
    {
        var foe = PutMonster(QelWorldDatabase.Instance.GetMob(1302)!, World.PlayerCtrl.VisualForward * 20);
        World.PlayerCtrl.SelectMonster(foe);
        Seconds(0.3);
        var half = new Vector2(10, 8) * Hud.NameplateLayer.ToScreenMatrix.M11;
        List<Vector2> onName = [];
        for (int blow = 0; blow < 8; blow++)
        {
            QelVfxPlayer.SpawnTz4HitCount(World.PlayerGo.Position, 97, QelVfxPlayer.QelHitCountKind.MobToPlayerNormal);
            QelVfxPlayer.SpawnTz4HitCount(foe.Node.Position, 95, QelVfxPlayer.QelHitCountKind.PlayerToMobNormal);
            for (int frames = 0; frames < 13; frames++)
            {
                Seconds(0.03);
                foreach (var node in Hud.NameplateLayer.Children)
                {
                    if (!node.IsActive || !node.Get<QelTz4HitCountBehaviour>() || node.Need<Group>().Alpha < 0.6f) continue;
                    var at = ((UiNode)node).ScreenPosition;
                    if (!new UiRect(at - half, at + half).CutBy(foe.RoomOfName).IsEmpty) onName.Add(at);
                }
            }
        }
        EngineObject.Destroy(foe.Node);
        World.ActiveMobs.Remove(foe);
        Seconds(1.5);
        Assert.Empty(onName);
    }

    /// <summary>The hero stands before his foe, so that both are hit in the same place of the picture.</summary>
    [Fact]
    public void NumbersOfBlowsDoNotLieOnEachOther()
    {
        var head = World.PlayerGo.Position + World.PlayerCtrl.VisualForward * 20;
        for (int blow = 0; blow < 6; blow++)
        {
            QelVfxPlayer.SpawnTz4HitCount(head, 453, QelVfxPlayer.QelHitCountKind.PlayerToMobNormal);
            QelVfxPlayer.SpawnTz4HitCount(head + new Vector3(0, 7, 0), 355, QelVfxPlayer.QelHitCountKind.MobToPlayerNormal);
            for (int frames = 0; frames < 13; frames++)
            {
                Seconds(0.03);
                var rows = new List<float>();
                foreach (var node in Hud.NameplateLayer.Children)
                    if (node.IsActive && node.Get<QelTz4HitCountBehaviour>() && node.Need<Group>().Alpha > 0.6f)
                        rows.Add(((UiNode)node).ScreenPosition.Y);
                rows.Sort();
                for (int i = 1; i < rows.Count; i++) Assert.True(rows[i] - rows[i - 1] > 12, string.Join(", ", rows));
            }
        }
        Seconds(1.5);
    }
}
