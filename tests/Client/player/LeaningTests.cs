/*
 * Checks how the hero walks, rides and fights his way among solid things: rocks, fountains, gates,
 * cave walls, stalls and dunes. Each test builds its own Adventure and sets him down at a fixed
 * place by writing his position. He is then moved in one of two ways: by held input, which follows
 * the view of the camera, so yaw is set and the camera snapped first; or by an order, a
 * destination or an attack, for which a way is sought. Many tests look at him after every frame,
 * since a sudden jump, which means that the game has set him free, would not show in the final
 * position.
 */
namespace Client.Tests;

public sealed class LeaningTests
{
    /// <summary>Against a boulder before the desert town: pushed out of it and in again, he trembled, and the eye leapt to and fro.</summary>
    [Fact]
    public void WhoWalksAgainstARockComesToRestAndTheEyeWithHim()
    {
        using var adventure = new Adventure(QelRace.Europe, 20, Towns.Samarkand);
        var (me, eye) = (adventure.World.PlayerGo, adventure.World.WorldCam);
        var start = new Vector3(-1140, 0, 265);
        // The height comes from the bare terrain, so that he starts on the ground and not on top
        // of something that stands there.
        me.Position = start with { Y = QelWorldManager.SampleTerrainY(start, 0, terrainOnly: true) };
        eye.YawDeg = 180;
        adventure.Seconds(0.1);
        eye.SnapNow();
        adventure.World.PlayerCtrl.MobileMoveInput = Vector2.UnitY;
        adventure.Host.Seconds(5, 1 / 60.0);
        var (place, boom) = (me.Position, eye.CurrentBoom);
        // He must have covered some ground first; standing still from the start would pass the
        // checks below as well.
        Assert.True(FlatWay.Distance(place, start) > 40);
        for (int i = 0; i < 20; i++)
        {
            adventure.Host.Seconds(1 / 60.0, 1 / 60.0);
            // Measured from the place of rest and not from the frame before, so a slow creep adds
            // up and is caught, as is a trembling to and fro.
            Assert.True(FlatWay.Distance(place, me.Position) < 0.05f);
            Assert.Equal(boom, eye.CurrentBoom, 1f);
        }
    }

    /// <summary>He waded through the basin and the dragon in it, and stood in the wall of a pool.</summary>
    [Theory]
    [InlineData(QelRace.China, Towns.Jangan, 844, 70)]
    [InlineData(QelRace.Europe, Towns.Hotan, 780, 54)]
    public void NobodyWadesThroughAFountainAndAClickBehindItLeadsRoundIt(QelRace race, int town, float middle, float radius)
    {
        using var adventure = new Adventure(race, 20, town);
        var (me, eye, player) = (adventure.World.PlayerGo, adventure.World.WorldCam, adventure.World.PlayerCtrl);
        var fountain = new Vector3(960, -36, middle);
        // Start and goal lie 30 outside the radius on opposite sides, so the straight line between
        // them runs through the middle of the fountain.
        var start = fountain - new Vector3(0, 0, radius + 30);
        me.Position = start with { Y = QelWorldManager.SampleTerrainY(start, 0, terrainOnly: false) };
        eye.YawDeg = 180;   // it looks to where z rises
        adventure.Seconds(0.1);
        eye.SnapNow();
        player.MobileMoveInput = Vector2.UnitY;
        Walk(3);
        // He has come up to the rim, so the basin has really stopped him. Walk itself checks that
        // he never gets inside the radius.
        Assert.True(FlatWay.Distance(me.Position, fountain) < radius + 15, $"{me.Position}");
        // The input is let go, so that the destination alone moves him from here on.
        player.MobileMoveInput = default;
        var goal = fountain + new Vector3(0, 0, radius + 30);
        player.SetMoveDestination(goal);
        Walk(14);
        Assert.True(FlatWay.Distance(me.Position, goal) < 5, $"{me.Position}");

        void Walk(double seconds)
        {
            // Twenty frames of 0.05 make a second. Looking after each of them catches a passage
            // through the basin that the end points would hide.
            for (int i = 0; i < seconds * 20; i++)
            {
                adventure.Host.Frame(0.05);
                Assert.True(FlatWay.Distance(me.Position, fountain) > radius, $"{me.Position}");
            }
        }
    }

    /// <summary>Slopes of a rock stopped nobody, and its inner sides held him: he shuffled about in it, whatever key he pressed.</summary>
    [Fact]
    public void NobodyRunsIntoABoulderAndWhoeverIsInOneWalksOut()
    {
        using var adventure = new Adventure(QelRace.Europe, 42, Towns.Hotan);
        var (me, eye) = (adventure.World.PlayerGo, adventure.World.WorldCam);
        var boulder = new Vector3(-523, 0, -1440);
        for (int yaw = 0; yaw < 210; yaw += 15)
        {
            // He stands 45 from the middle and faces it: at yaw 0 he is on the side where z is
            // higher and looks to where z falls. The loop goes round in steps of 15 degrees up to
            // 195, which makes 14 directions.
            Stand(boulder + Vector3.Transform(Vector3.UnitZ, Angles.Yaw(yaw)) * 45, yaw);
            for (int i = 0; i < 50; i++)
            {
                Hold(Key.W, 0.05);
                Assert.False(GameSurroundings.Walking.IsInRock(me.Position, 5.5f), $"from {yaw}° at {me.Position}");
            }
        }
        foreach (var key in new[] { Key.W, Key.A, Key.S, Key.D })
        {
            Stand(boulder, 90);
            // Being inside is the condition for the second half; without it, walking out would
            // prove nothing.
            Assert.True(GameSurroundings.Walking.IsInRock(me.Position));
            Hold(key, 1.5);
            Assert.False(GameSurroundings.Walking.IsInRock(me.Position), $"{key}: {me.Position}");
        }

        void Stand(Vector3 place, float yaw)
        {
            me.Position = place with { Y = QelWorldManager.SampleTerrainY(place, 0, terrainOnly: true) };
            eye.YawDeg = yaw;
            adventure.Seconds(0.03);
            // The keys move him by the camera's view, so it is brought to its place at once and
            // does not turn while he is already walking.
            eye.SnapNow();
        }

        void Hold(Key key, double seconds)
        {
            Input.Report(new(InputKind.KeyDown, key));
            adventure.Host.Seconds(seconds, Clock.LongestFrame);
            // The key counts as held until its release is reported, so without this line it would
            // still steer him in the next round.
            Input.Report(new(InputKind.KeyUp, key));
        }
    }

    /// <summary>Between the pillars of a teleport gate he was set elsewhere, as if he had been caught there.</summary>
    [Fact]
    public void WhoRidesIntoANicheStandsThereAndCanTurnBack()
    {
        using var adventure = new Adventure(QelRace.Europe, 20, Towns.Constantinople);
        var (world, me) = (adventure.World, adventure.World.PlayerGo);
        // Any mount will do; the item on the hero is what puts him in the saddle, and the short
        // time after it lets this happen.
        adventure.Hero.activeMountItemId = QelWorldDatabase.Instance.Items.First(QelCompanionController.IsMountPetItem).id;
        adventure.Seconds(0.1);
        var gate = world.ActiveNpcs.First(person => person.IsTeleportGate).Node.Position;
        me.Position = gate + new Vector3(60, 0, 0);
        world.WorldCam.YawDeg = 90;   // it looks to where x falls
        adventure.Seconds(0.1);
        world.WorldCam.SnapNow();
        world.PlayerCtrl.MobileMoveInput = Vector2.UnitY;
        adventure.Seconds(5);
        Assert.InRange(FlatWay.Distance(me.Position, gate), 15, 30);
        // The input is still held, yet the horse stands and does not gallop on the spot.
        Assert.Equal("ride_idle", world.PlayerCtrl.Assembler.CurrentAction);
        world.PlayerCtrl.MobileMoveInput = -Vector2.UnitY;
        adventure.Seconds(1);
        // From at most 30 to more than 50 within a second: he got out by riding, in the direction
        // he was told.
        Assert.True(FlatWay.Distance(me.Position, gate) > 50);
    }

    /// <summary>He circled around his goal until the game set him free, and then again.</summary>
    [Fact]
    public void WhoRidesToAPlaceWithoutRoomForHisHorseHaltsBesideIt()
    {
        using var adventure = new Adventure(QelRace.Europe, 20, Towns.Constantinople);
        var (me, player) = (adventure.World.PlayerGo, adventure.World.PlayerCtrl);
        adventure.Hero.activeMountItemId = QelWorldDatabase.Instance.Items.First(QelCompanionController.IsMountPetItem).id;
        adventure.Seconds(0.1);
        var goal = new Vector3(176.3f, -35.85f, 946.3f);   // on the pier
        // A longer frame means a longer step, and with it a different chance of overshooting the
        // goal and circling. So the ride is repeated with three frame lengths, each time from 60
        // away.
        foreach (double frame in new[] { 0.03, 0.04, 0.05 })
        {
            me.Position = goal + new Vector3(60, 0, 0);
            player.SetMoveDestination(goal);
            adventure.Host.Seconds(3, frame);
            // The order must end by itself within the 3 seconds, and near the goal, since there is
            // no room for the horse on it.
            Assert.False(player.HasActiveDestination);
            Assert.True(FlatWay.Distance(me.Position, goal) < 15);
        }
    }

    /// <summary>He was set free onto the mountain's roof, under a black sky, or again and again.</summary>
    [Fact]
    public void WhoIsSentIntoTheRockIsToldThatNoWayLeadsThere()
    {
        using var adventure = new Adventure(QelRace.China, 62, Towns.DonwhangCave);
        var (me, player) = (adventure.World.PlayerGo, adventure.World.PlayerCtrl);
        adventure.World.TeleportToPositionInCurrentCity(new(-415, -112, 2040), 0, "");
        adventure.Seconds(0.1);
        adventure.HideMonsters();
        player.SetMoveDestination(new(-960, -36, 2880));
        var last = me.Position;
        // At most 2000 frames of 0.04, which is 80 seconds. The assertion after the loop tells
        // giving up from merely running out of frames.
        for (int i = 0; i < 2000 && player.HasActiveDestination; i++, last = me.Position)
        {
            adventure.Host.Frame(0.04);
            // Walking changes the height little by little, whereas being set onto the roof would
            // show as a great leap within one frame.
            Assert.InRange(me.Position.Y - last.Y, -24, 24);
        }
        Assert.False(player.HasActiveDestination);
        Assert.True(adventure.Robot.Sees("Không tìm được đường tới đó!"));
    }

    /// <summary>Before walls that led up to the mountain's roof.</summary>
    [Theory]
    [InlineData(Towns.DonwhangCave, 2435, -70, 50, 1)]
    [InlineData(Towns.JanganTomb, 818, -276, -1733, -1)]
    public void NobodyClimbsOutOfACave(int town, float x, float y, float z, float way)
    {
        using var adventure = new Adventure(QelRace.China, 62, town);
        var place = new Vector3(x, y, z);
        adventure.World.TeleportToPositionInCurrentCity(place, 0, "");
        // The walking rule is asked directly, without running frames: steps of 0.57 straight along
        // z, each from where the last one ended, until one is refused or about 740 are covered.
        // All the while the height must stay between 20 below and 70 above the start.
        for (int i = 0; i < 1300 && Walker.Hero.TryGo(place, way * Vector3.UnitZ, 0.57f, out place); i++) Assert.InRange(place.Y, y - 20, y + 70);
    }

    /// <summary>He leant on the post of a market stall until the game set him free.</summary>
    [Fact]
    public void WhoIsSentToSomebodyBehindAStallGoesRoundItsPosts()
    {
        using var adventure = new Adventure(QelRace.China, 20, Towns.Donwhang);
        var (me, player) = (adventure.World.PlayerGo, adventure.World.PlayerCtrl);
        foreach (var (start, goal) in new (Vector3, Vector3)[]
        {
            (new(843, -35.7f, 1123.9f), new(1032, -36, 1284)), (new(1082.6f, -35.7f, 1133.8f), new(1036, -36, 1072)),
        })
        {
            me.Position = start;
            player.SetMoveDestination(goal);
            // The loop has no other end than that of the order, so reaching the goal or giving it
            // up must clear the destination.
            for (var last = start; player.HasActiveDestination; last = me.Position)
            {
                adventure.Host.Frame(0.04);
                // A frame of 0.04 allows less than 3, which is 75 a second. More than that is no
                // walking but a jump made by the game.
                Assert.True(FlatWay.Distance(last, me.Position) < 3, $"set free at {last}");
            }
            Assert.True(FlatWay.Distance(me.Position, goal) < 5);
        }
    }

    /// <summary>The bank between a high dune and the lake was too steep: he slid down into the water, and from there no way led on.</summary>
    [Fact]
    public void WhoIsSentAcrossTheDunesFromTheInnOfTheDesertGetsPastItsLake()
    {
        using var adventure = new Adventure(QelRace.Europe, 62, 30);
        var (me, player) = (adventure.World.PlayerGo, adventure.World.PlayerCtrl);
        var goal = new Vector3(1000, -49, -380);
        me.Position = new(500, -36, 1190);
        // As the loop below waits for this order to end, it has to finish even when a monster
        // occupies the goal.
        player.SetMoveDestination(goal);
        while (player.HasActiveDestination) adventure.Host.Frame(0.04);
        Assert.True(FlatWay.Distance(me.Position, goal) < 100, $"{me.Position}");   // a monster may stand there
    }

    /// <summary>He leant on what hid the monster until the game set him free.</summary>
    [Fact]
    public void WhoAttacksAMonsterBehindARockOrAPoleGoesRoundIt()
    {
        using var adventure = new Adventure(QelRace.China, 20, Towns.Donwhang);
        var (world, me) = (adventure.World, adventure.World.PlayerGo);
        foreach (var (start, foe) in new (Vector3, Vector3)[]
        {
            (new(1480.7f, 2.5f, -1387.9f), new(1456, 0.5f, -1395)), (new(991.4f, -24.5f, -1283.5f), new(1077, -26, -1272)),
        })
        {
            me.Position = start;
            adventure.Seconds(1);
            // After a second at the start the solid bodies within 200 are brought in, so that the
            // rock or pole is really in the way when he sets out.
            world.Regions.FlushSolidCollidersAround(start, 200);
            adventure.HideMonsters();
            // Set once more, since he may have shifted during that second and the offset for the
            // monster is reckoned from the start.
            me.Position = start;
            var yeti = adventure.PutMonster(1106, foe - start);
            // Rooted, the yeti cannot come round the obstacle to him, so he has to find the way
            // himself.
            yeti.ApplyStatusEffect("root", 60, null);
            world.PlayerCtrl.SelectMonster(yeti);
            world.PlayerCtrl.TargetNearestAndAttack(200, null);
            var last = start;
            // He has 200 frames, or 8 seconds. The normal attack begins once he has got round, so
            // it serves as the sign of arrival.
            for (int i = 0; i < 200 && !world.Combat.IsNormalAttacking; i++, last = me.Position)
            {
                adventure.Host.Frame(0.04);
                Assert.True(FlatWay.Distance(last, me.Position) < 3, $"set free at {last}");
            }
            Assert.True(world.Combat.IsNormalAttacking);
        }
    }

    /// <summary>Hand and weapon came out of the other side of a gate's corner.</summary>
    [Fact]
    public void ArmsStayOutOfAWallThatTheFeetTouch()
    {
        using var adventure = new Adventure();
        var me = adventure.World.PlayerGo;
        // Climbs from the bone to the node right below the hero. That one can be shifted aside
        // while the hero's own position, where his feet are, stays as it is.
        var figure = me.FindDeep("Bip01")!;
        while (figure.Parent != me) figure = figure.Parent!;
        float beside = Aside();
        var wall = new Node("wall_stone") { Position = me.Position + new Vector3(4.5f, 0, 0) };
        wall.Add<Collider>().Size = new(2, 40, 40);   // 2.5 from the middle of the body
        // The wall stands where x is higher, so the body moves 2 to 2.5 the other way.
        Assert.InRange(Aside(), beside - 2.5f, beside - 2);
        EngineObject.DestroyNow(wall);
        // With the wall gone the body comes back over its feet, so the shift does not stick.
        Assert.Equal(beside, Aside(), 0.1f);

        float Aside()
        {
            // A small step along the wall, which is 40 long in this direction, so he is still
            // beside it; the second that follows lets the shift settle.
            me.Position += new Vector3(0, 0, 0.5f);
            adventure.Seconds(1);
            return figure.Position.X - me.Position.X;
        }
    }
}
