/*
 * Fills a city with its gate and people, spread over frames so that the game doesn't halt.
 * SpawnCityNpcsAndGateAsync makes the gate and those near the arrival, and puts the others into
 * _deferredDistantNpcs. FinishDeferredCityEntitiesAsync works that list off afterwards with a
 * smaller budget, then wakes the bosses one by one. Both add people through SpawnSingleCityNpc,
 * which enters them in ActiveNpcs, where clicks, names and journeys look for them.
 */
namespace Client;

// The people of a city and its gate. Who stands far from the arrival comes afterwards.
public sealed partial class QelWorldManager
{
    const float PeopleAtOnce = 1200;
    /// <summary>
    /// How much Clock.Live may advance before the work pauses for a frame; less once the player is
    /// already in the city.
    /// </summary>
    const double EntryBudget = 0.047, FollowUpBudget = 0.008;

    readonly List<QelNpcSpawnDef> _deferredDistantNpcs = [];
    /// <summary>What names over heads and numbers hang on; null without a HUD.</summary>
    public UiNode WorldNameplateLayer => Hud.NameplateLayer;

    IEnumerator<Wait> SpawnCityNpcsAndGateAsync(QelCityDef city, Vector3 focusPos)
    {
        double since = Clock.Live;
        SpawnGate(city);
        foreach (var npc in QelWorldDatabase.Instance.GetCityNpcs(city.id))
        {
            // Who has no usable position or no model is left out altogether, not deferred.
            if (QelWorldDatabase.Position(npc.pos) is not { } place || !QelDatabase.Instance.Catalog.HasModelPrefab(npc.bsr)) continue;
            // Whom the journey leads to is made at once, however far away or whatever the option
            // says, because TakeAwaited looks for them among ActiveNpcs.
            if ((QelWorldWindowsUI.OptPeopleComeLater || FlatWay.Distance(place, focusPos) > PeopleAtOnce) && !_awaited.Is(npc.code))
            {
                _deferredDistantNpcs.Add(npc);
                continue;
            }
            SpawnSingleCityNpc(city, npc);
            // Checked after the spawn, so each frame brings at least one person, even if a single
            // model uses up the whole budget.
            if (Clock.Live - since <= EntryBudget) continue;
            yield return Wait.Frame;
            since = Clock.Live;
        }
        if (city.id == Towns.Jangan && _worldEntitiesRoot) DragonFountain.SpawnJanganDragonFountainVfx(_worldEntitiesRoot);
    }

    void SpawnGate(QelCityDef city)
    {
        var place = QelWorldDatabase.GetGateInteractPosition(city);
        // The height in the data, if there is one, tells the search where to start; otherwise the
        // height of the position does.
        place.Y = SampleLowSurfaceY(place, city.gateInteractPos.Length >= 3 ? city.gateInteractPos[1] : place.Y);
        var model = QelDatabase.Instance.Catalog.GetModelPrefab(city.gateBsr);
        // Without a model the gate is an empty node, which still gets its collider, rings and name
        // and so can be used.
        var node = model ? model.Instantiate(_worldEntitiesRoot) : new Node("", _worldEntitiesRoot);
        (node.Name, node.Position) = ("Gate_" + city.gateCode, place);
        var gate = node.Add<QelNpcInteractable>();
        gate.InitGate(city, WorldNameplateLayer);
        ActiveNpcs.Add(gate);
    }

    void SpawnSingleCityNpc(QelCityDef city, QelNpcSpawnDef npc)
    {
        var model = QelDatabase.Instance.Catalog.GetModelPrefab(npc.bsr);
        // The root is checked again here because the city may have been cleared since the person
        // was put on the list.
        if (!model || !_worldEntitiesRoot || QelWorldDatabase.Position(npc.pos) is not { } place) return;
        var node = model.Instantiate(_worldEntitiesRoot);
        node.Name = "NPC_" + npc.code;
        node.SetLocalPose(place with { Y = QelNpcInteractable.FloorFor(npc, place) },
            QelPlayerController.LookRotationVisual(FacingOf(npc, place, QelWorldDatabase.GetCityStarterSpawn(city))));
        var person = node.Add<QelNpcInteractable>();
        person.InitNpc(npc, WorldNameplateLayer);
        ActiveNpcs.Add(person);
    }

    /// <summary>Guards look out of their gate, everybody else to where newcomers arrive, unless the data turns them.</summary>
    internal static Vector3 FacingOf(QelNpcSpawnDef npc, Vector3 place, Vector3 arrival)
    {
        // Comes first, so a yaw in the data also overrules the guards' directions. Half a degree
        // or less counts as not given. A yaw of 90 gives (1, 0, 0), along +X.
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
        // Nearer than about 34.6 units, the root of 1200, the way to the arrival says little, so a
        // fixed direction is used.
        return way.LengthSquared() > 1200 ? Vector3.Normalize(way) : -Vector3.UnitZ;
    }

    IEnumerator<Wait> FinishDeferredCityEntitiesAsync(QelCityDef city)
    {
        yield return Wait.Frame;
        double since = Clock.Live;
        // Goes over a copy, since the list may change while this waits between frames.
        foreach (var npc in _deferredDistantNpcs.ToArray())
        {
            // Asked anew after each pause: the player may have left, and these people must not
            // appear in the next city.
            if (CurrentCity != city || !_worldEntitiesRoot) yield break;
            SpawnSingleCityNpc(city, npc);
            if (Clock.Live - since < FollowUpBudget) continue;
            yield return Wait.Frame;
            since = Clock.Live;
        }
        _deferredDistantNpcs.Clear();
        // Only now is everybody there who should have a pin.
        Hud.RebuildMinimapPins();
        for (bool isAnnounced = false; ;)
        {
            if (CurrentCity != city || !_worldEntitiesRoot) yield break;
            if (Packs.WakeNextBoss() is not { } boss) break;
            // One banner at most for a visit, for the first boss whose return time has run out;
            // the others wake without one.
            if (!isAnnounced && BossReturns.Remaining(boss.mobDef.id) <= 0)
            {
                Banner(FormatUniqueAppearNotice(boss.mobDef), "unique");
                isAnnounced = true;
            }
            yield return Wait.Frame;
        }
        Hud.TeachKeys();
        // Reached only when all is done, not when the city was left on the way.
        _deferredEntityCo = null;
    }
}
