namespace Client.Tests;

/// <summary>Numbers and words over heads, in a world with names, messages and frames.</summary>
public sealed class NumbersInSightTests(Adventure adventure) : HudTest(adventure)
{
    /// <summary>Over or under a place, as far from the eye, at that height of the picture.</summary>
    static Vector3 SeenAt(float height, Vector3 place)
    {
        var camera = QelGameFlowManager.GetCachedMainCamera()!;
        var (eye, way) = camera.ScreenRay(new(camera.WorldToScreen(place).X, height));
        return eye + way * Vector3.Distance(eye, place);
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
        var head = SeenAt(lowest, foe.Node.Position);
        for (int i = 0; i < 3; i++) QelVfxPlayer.SpawnTz4HitCount(head, 2590, QelVfxPlayer.QelHitCountKind.PlayerToMobCrit);
        for (int frames = 0; frames < 12; frames++)
        {
            Seconds(0.03);
            var seen = Labels();
            Assert.Equal(3, seen.Count);
            AssertApart(seen);
            Assert.All(seen, label => Assert.True(label.Max.Y < lowest));
        }
        Remove(foe);
    }

    /// <summary>Both strike at once, the hero before his foe, and the foe's name is where its number rises.</summary>
    [Fact]
    public void WhatIsToldOfAFightLiesOnNothing()
    {
        var foe = PutMonster(QelWorldDatabase.Instance.GetMob(1302)!, World.PlayerCtrl.VisualForward * 20);
        World.PlayerCtrl.SelectMonster(foe);
        Seconds(0.3);
        for (int blow = 0; blow < 8; blow++)
        {
            QelVfxPlayer.SpawnTz4HitCount(World.PlayerGo.Position, 97, QelVfxPlayer.QelHitCountKind.MobToPlayerNormal);
            QelVfxPlayer.SpawnTz4HitCount(foe.Node.Position, 453, QelVfxPlayer.QelHitCountKind.PlayerToMobNormal);
            if (blow % 4 == 0) QelVfxPlayer.SpawnFloatingDamage(foe.Node.Position, "Sốc điện!", Color.White);
            for (int frames = 0; frames < 13; frames++)
            {
                Seconds(0.03);
                var seen = Labels();
                Assert.True(seen.Count > 1);
                AssertApart([.. seen, foe.RoomOfName, World.PlayerCtrl.RoomOfBody]);
            }
        }
        Remove(foe);
        Seconds(1.5);
    }

    /// <summary>Their names leave no room above them, and one number none for the next.</summary>
    [Fact]
    public void InADistantCrowdEachNumberStandsAtItsBody()
    {
        var (way, camera) = (World.PlayerCtrl.VisualForward, Camera.Main!);
        var crowd = Enumerable.Range(0, 4).Select(i => PutMonster(QelWorldDatabase.Instance.GetMob(1302)!,
            way * 130 + new Vector3(-way.Z, 0, way.X) * (10 * i - 15))).ToList();
        foreach (var foe in crowd) foe.ApplyStatusEffect("root", 10, World.PlayerGo);
        Seconds(1.5);
        foreach (var foe in crowd) QelVfxPlayer.SpawnTz4HitCount(foe.Node.Position, 825, QelVfxPlayer.QelHitCountKind.PlayerToMobNormal);
        Seconds(0.3);
        var seen = Labels();
        Assert.Equal(crowd.Count, seen.Count);
        AssertApart(seen);
        for (int i = 0; i < crowd.Count; i++)
        {
            Vector3 feet = camera.WorldToScreen(crowd[i].Node.Position), above = camera.WorldToScreen(crowd[i].Node.Position + new Vector3(0, 20, 0));
            Assert.InRange(Vector2.Distance(seen[i].Centre, new(above.X, above.Y)), 0, 1.6f * (above.Y - feet.Y));
        }
        foreach (var foe in crowd) Remove(foe);
        Seconds(1);
    }

    /// <summary>Where numbers and words are that have not begun to fade, a little smaller than they are.</summary>
    List<UiRect> Labels()
    {
        List<UiRect> rooms = [];
        var edge = new Vector2(3);
        foreach (var node in Hud.NameplateLayer.Children)
        {
            if (!node.IsActive || node.Get<RisingLabel>() is not { Elapsed: < 0.65f } label) continue;
            var at = ((UiNode)node).ScreenPosition;
            rooms.Add(new(at + label.Room.Min + edge, at + label.Room.Max - edge));
        }
        return rooms;
    }

    static void AssertApart(List<UiRect> rooms)
    {
        for (int i = 0; i < rooms.Count; i++)
            for (int j = 0; j < i; j++) Assert.True(rooms[i].CutBy(rooms[j]).IsEmpty, $"{rooms[j]} and {rooms[i]} of {string.Join(", ", rooms)}");
    }
}
