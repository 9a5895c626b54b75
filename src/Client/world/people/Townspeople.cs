namespace Client;

/// <summary>The people of a city, and its gate. Who stands far from the arrival comes after it.</summary>
sealed class Townspeople(QelWorldManager world)
{
    const float PeopleAtOnce = 1200;
    const double EntryBudget = 0.047;

    readonly Queue<QelNpcSpawnDef> _deferredDistantNpcs = [];

    public void Clear() => _deferredDistantNpcs.Clear();

    /// <param name="city">Theirs.</param>
    /// <param name="focusPos">Where the hero arrives.</param>
    /// <param name="awaited">The code of whom he comes for, who is there at once.</param>
    public IEnumerator<Wait> SpawnCityNpcsAndGateAsync(QelCityDef city, Vector3 focusPos, string awaited)
    {
        double since = Clock.Live;
        SpawnGate(city);
        foreach (var npc in QelWorldDatabase.Instance.GetCityNpcs(city.id))
        {
            if (QelWorldDatabase.Position(npc.pos) is not { } place || !QelDatabase.Instance.Catalog.HasModelPrefab(npc.bsr)) continue;
            if ((QelWorldWindowsUI.OptPeopleComeLater || FlatWay.Distance(place, focusPos) > PeopleAtOnce) && !awaited.Is(npc.code))
            {
                _deferredDistantNpcs.Enqueue(npc);
                continue;
            }
            SpawnSingleCityNpc(city, npc);
            if (Clock.Live - since <= EntryBudget) continue;
            yield return Wait.Frame;
            since = Clock.Live;
        }
        if (city.id == Towns.Jangan && world.EntitiesRoot) DragonFountain.SpawnJanganDragonFountainVfx(world.EntitiesRoot);
    }

    void SpawnGate(QelCityDef city)
    {
        var place = QelWorldDatabase.GetGateInteractPosition(city);
        place.Y = Floors.SampleLowSurfaceY(place, city.gateInteractPos.Length >= 3 ? city.gateInteractPos[1] : place.Y);
        var model = QelDatabase.Instance.Catalog.GetModelPrefab(city.gateBsr);
        var node = model ? model.Instantiate(world.EntitiesRoot) : new Node("", world.EntitiesRoot);
        (node.Name, node.Position) = ("Gate_" + city.gateCode, place);
        var gate = node.Add<QelNpcInteractable>();
        gate.InitGate(city, world.WorldNameplateLayer);
        world.ActiveNpcs.Add(gate);
    }

    /// <summary>One of those who come later; false when all are there.</summary>
    public bool BringNext(QelCityDef city)
    {
        if (!_deferredDistantNpcs.TryDequeue(out var npc)) return false;
        SpawnSingleCityNpc(city, npc);
        return true;
    }

    void SpawnSingleCityNpc(QelCityDef city, QelNpcSpawnDef npc)
    {
        var model = QelDatabase.Instance.Catalog.GetModelPrefab(npc.bsr);
        if (!model || !world.EntitiesRoot || QelWorldDatabase.Position(npc.pos) is not { } place) return;
        var node = model.Instantiate(world.EntitiesRoot);
        node.Name = "NPC_" + npc.code;
        node.SetLocalPose(place with { Y = QelNpcInteractable.FloorFor(npc, place) },
            QelPlayerController.LookRotationVisual(FacingOf(npc, place, QelWorldDatabase.GetCityStarterSpawn(city))));
        var person = node.Add<QelNpcInteractable>();
        person.InitNpc(npc, world.WorldNameplateLayer);
        world.ActiveNpcs.Add(person);
    }

    /// <summary>Guards look out of their gate, everybody else to where newcomers arrive, unless the data turns them.</summary>
    static Vector3 FacingOf(QelNpcSpawnDef npc, Vector3 place, Vector3 arrival)
    {
        if (MathF.Abs(npc.yawDeg) > 0.5f)
        {
            var (sin, cos) = MathF.SinCos(npc.yawDeg * Angles.ToRadians);
            return new(sin, 0, cos);
        }
        string code = npc.code.ToUpperInvariant();
        if (code.Contains("_SOLDIER_EA")) return -Vector3.UnitX;
        if (code.Contains("_SOLDIER_WE")) return Vector3.UnitX;
        if (code.Contains("_SOLDIER_EM")) return -Vector3.UnitZ;
        if (code.Contains("_SOLDIER_SO")) return Vector3.UnitZ;
        var way = (arrival - place) with { Y = 0 };
        return way.LengthSquared() > 1200 ? Vector3.Normalize(way) : -Vector3.UnitZ;
    }
}
