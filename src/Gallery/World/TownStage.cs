using Client;

namespace Gallery;

/// <summary>The towns with their people, at any hour and in any weather.</summary>
sealed class TownStage : WorldExhibit
{
    protected override void AddLines()
    {
        Step("turn the camera", () => World.WorldCam.YawDeg += 45);
        Step("look up", () => World.WorldCam.PitchDeg -= 24);
        Step("walk north", () => World.PlayerCtrl.SetMoveDestination(World.PlayerGo.Position + new Vector3(0, 0, 60)));
        Check("people stand in the streets", () => World.ActiveNpcs.Count > 5);
        Step("to the fountain", () =>
        {
            World.PlayerGo.Position = new(972, -36, 716);
            World.WorldCam.YawDeg = 180;
            World.WorldCam.PitchDeg = -8;
            World.WorldCam.TargetBoom = 90;
        });
        Step("visit the next person", Visit);
        Step("behind the next person", () =>
        {
            Visit();
            World.WorldCam.YawDeg += 155;
            World.WorldCam.SnapNow();
        });
        Step("to the next hunting ground", GoHunting);
        Step("behind a tree", () => HideBehind(SolidKinds.IsTreePropName));
        Step("behind a stall", () => HideBehind(name => name.Has("market_stall")));
        Step("behind a stone lamp", () => HideBehind(name => name.Has("jade_lamp")));
        Step("a step aside", () => World.PlayerGo.Position += new Vector3(4, 0, 0));
        Step("ride along the wall", RideAlongTheWall);
        Step("ride over a bridge", RideOverABridge);
        Step("close to the next wall", GoCloseToAWall);
        foreach (var (name, hour) in new[] { ("day", 12), ("dusk", 18), ("night", 23) }) Step(name, () => SetHourHere(hour));
        foreach (int step in new[] { 0, 2, 3 }) Step($"quality {step}", () => GraphicsQuality.Apply(step));
        Step("next weather", QelWeatherSystem.Instance.CycleWeatherForTest);
        foreach (var city in QelWorldDatabase.Instance.Cities)
            Step("go to " + city.id, () => Routines.Start(Page, World.EnterCityAsync(city.id, null, city.spawnYaw, null, 0, null, "")));
    }

    /// <summary>By the clock of the town where the hero is; press again after a journey.</summary>
    static void SetHourHere(int hour) =>
        SetHour(hour + WeatherRolls.GetCityUtcOffset(Towns.Jangan) - WeatherRolls.GetCityUtcOffset(World.CurrentCity.id));

    int _visited, _hunted, _walls;

    /// <summary>Each time another one round the same town, and the next side of the sky.</summary>
    void GoHunting()
    {
        var packs = QelWorldDatabase.Instance.GetCityMobSpawns(World.CurrentCity.id);
        var at = packs[_hunted++ * 3 % packs.Count].pos;
        World.PlayerGo.Position = new(at[0], at[1], at[2]);
        World.WorldCam.YawDeg = _hunted * 75;
        World.WorldCam.SnapNow();
    }

    /// <summary>From the front, as whoever wants to talk comes.</summary>
    void Visit()
    {
        var person = World.ActiveNpcs[_visited++ % World.ActiveNpcs.Count].Node;
        var me = World.PlayerGo;
        me.Position = person.Position + Vector3.Transform(-Vector3.UnitZ, person.Rotation) * 24;
        World.PlayerCtrl.FaceTowards(person.Position);
        World.WorldCam.YawDeg = me.WorldAngles.Y + 25;
        World.WorldCam.PitchDeg = 12;
        World.WorldCam.TargetBoom = 50;
        World.WorldCam.SnapNow();
    }

    /// <summary>In the western capital: a pillar's foot beside the eye, then a house, then the gate's tower.</summary>
    void GoCloseToAWall()
    {
        var (x, y, yaw) = new[] { (66.442f, 103.542f, 0), (66.66f, 103.646f, 270), (66.479f, 103.177f, 0) }[_walls++ % 3];
        var place = MapCoordinates.ToWorld(World.CurrentCity, new(x, y));
        World.PlayerGo.Position = place with { Y = Floors.SampleNpcFloorY(place, 0) };
        World.WorldCam.YawDeg = yaw;
        World.WorldCam.SnapNow();
    }

    /// <summary>Pressed against the railing of the bridge east of the first town.</summary>
    static void RideOverABridge()
    {
        World.Stats.CharData.activeMountItemId = QelWorldDatabase.Instance.Items.First(QelCompanionController.IsMountPetItem).id;
        World.PlayerGo.Position = new(1400, -16, 597);
        (World.WorldCam.YawDeg, World.WorldCam.PitchDeg) = (0, 30);
        World.WorldCam.SnapNow();
        World.PlayerCtrl.MobileMoveInput = new(-1, 0.8f);
    }

    /// <summary>Inside the first town's south wall, pressed against it, past the houses on the other side of the lane.</summary>
    static void RideAlongTheWall()
    {
        World.Stats.CharData.activeMountItemId = QelWorldDatabase.Instance.Items.First(QelCompanionController.IsMountPetItem).id;
        World.PlayerGo.Position = new(900, -36, 292);
        World.WorldCam.YawDeg = -15;
        World.WorldCam.SnapNow();
        World.PlayerCtrl.MobileMoveInput = Vector2.UnitX;
    }

    /// <summary>So that the nearest of a kind, or a tree's crown, hangs between the camera and the hero.</summary>
    static void HideBehind(Func<string, bool> isOne)
    {
        List<MeshRenderer> all = [];
        QelGameFlowManager.Instance!.ActiveMapRoot!.Collect(all);
        var me = World.PlayerGo;
        var thing = all.Where(part => isOne(part.Node.Name)).MinBy(part => Vector3.Distance(part.Node.Position, me.Position));
        if (!thing) return;
        me.Position = thing.Node.Position + new Vector3(0, 0, SolidKinds.IsTreePropName(thing.Node.Name) ? 45 : 24);
        World.WorldCam.YawDeg = 180;
        World.WorldCam.SnapNow();
    }
}
