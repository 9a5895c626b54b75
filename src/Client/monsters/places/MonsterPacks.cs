/*
 * Holds the packs of a town and decides which are made, shown or hidden as the focus moves.
 * SpawnCityMonstersAsync fills the list and wakes the unique bosses near the arrival; those far
 * off wait in a second list for WakeNextBoss. The ordinary packs are woken by
 * UpdateMonsterPackStreamingAsync at first, and by UpdateMonsterPackStreaming from then on.
 * Filling only adds to the lists, so Clear has to come before another town is loaded.
 */
namespace Client;

/// <summary>The monsters around a town, by packs. They stand where the hero is; unique bosses are there from the beginning.</summary>
sealed partial class MonsterPacks(QelWorldManager world)
{
    /// <summary>
    /// The gap between 920 and 1220 keeps a pack from flickering when the hero walks to and fro at
    /// the edge: once shown, it stays until 1220.
    /// </summary>
    const float ShownWithin = 920, HiddenFrom = 1220, PreparedWithin = 1420, FirstShownWithin = 1050, BossesAtOnce = 1600;
    /// <summary>
    /// Compared after a pack is done, so a single slow pack can exceed it; the rest then waits for
    /// the next frame.
    /// </summary>
    const double PackBudget = 0.021;

    readonly List<QelMobStreamPack> _mobStreamPacks = [], _deferredUniqueBosses = [];

    public IReadOnlyList<QelMobStreamPack> All => _mobStreamPacks;

    public void Clear()
    {
        // Only forgets the packs; the nodes of their monsters are not destroyed here.
        _mobStreamPacks.Clear();
        _deferredUniqueBosses.Clear();
    }

    public IEnumerator<Wait> SpawnCityMonstersAsync(QelCityDef city, Vector3 focusPos)
    {
        var data = QelWorldDatabase.Instance;
        double since = Clock.Live;
        foreach (var spawn in data.GetCityMobSpawns(city.id))
        {
            if (QelWorldDatabase.Position(spawn.pos) is not { } place || data.GetMob(spawn.mobId) is not { bsr.Length: > 0 } mob
                || !QelDatabase.Instance.Catalog.HasModelPrefab(mob.bsr)) continue;
            var pack = new QelMobStreamPack(spawn, mob, place);
            _mobStreamPacks.Add(pack);
            if (!pack.IsUnique) continue;
            if (pack.DistanceTo(focusPos) > BossesAtOnce)
            {
                _deferredUniqueBosses.Add(pack);
                continue;
            }
            Wake(pack);
            if (Clock.Live - since <= PackBudget) continue;
            yield return Wait.Frame;
            since = Clock.Live;
        }
    }

    public IEnumerator<Wait> UpdateMonsterPackStreamingAsync(Vector3 focusPos, int maxInitialPacks)
    {
        double since = Clock.Live;
        for (int i = 0, shown = 0; i < _mobStreamPacks.Count && shown < maxInitialPacks; i++)
        {
            var pack = _mobStreamPacks[i];
            if (pack.IsUnique || pack.DistanceTo(focusPos) > FirstShownWithin) continue;
            Wake(pack);
            shown++;
            if (Clock.Live - since <= PackBudget) continue;
            yield return Wait.Frame;
            since = Clock.Live;
        }
    }

    /// <param name="focusPos">Where the hero stands, or will.</param>
    /// <param name="force">Also packs whose models must be read first, which holds up the picture.</param>
    /// <param name="maxNewPacks">So many come into being at most.</param>
    public void UpdateMonsterPackStreaming(Vector3 focusPos, bool force, int maxNewPacks)
    {
        int made = 0;
        foreach (var pack in _mobStreamPacks)
        {
            if (pack.IsUnique) continue;
            float d = pack.DistanceTo(focusPos);
            if (d > ShownWithin)
            {
                // Asks for the models 500 before the pack is due, so that they can be ready when
                // the hero gets there.
                if (!force && d <= PreparedWithin && !pack.instantiated) pack.PrepareModels();
                if (d >= HiddenFrom && pack.active) SetPackActive(pack, false);
                continue;
            }
            if (!pack.instantiated)
            {
                // The limit is tested first, so a pack beyond it does not ask for its models in
                // this round. One whose models are not ready is tried again at the next call.
                if (made >= maxNewPacks || !force && !pack.PrepareModels()) continue;
                EnsurePackInstantiated(pack, force);
                made++;
            }
            SetPackActive(pack, true);
        }
    }

    /// <summary>Now, wherever the hero is.</summary>
    public void Wake(QelMobStreamPack pack)
    {
        // The pack must be made first, as SetPackActive only reaches monsters already in
        // instances. For a pack made earlier this step does nothing, so waking twice does no harm.
        EnsurePackInstantiated(pack, flushCollidersSync: true);
        SetPackActive(pack, true);
    }

    static void SetPackActive(QelMobStreamPack pack, bool active)
    {
        if (pack.active == active) return;
        pack.active = active;
        // Showing reaches all that still exist; hiding spares those in a fight, the dead and
        // unique bosses.
        foreach (var monster in pack.instances)
            if (monster && (active || !monster.IsEngaged && !monster.IsDead && !monster.IsUniqueBoss)) monster.Node.SetActive(active);
    }

    public void WakeDeferredPacksForMobId(int targetMobId)
    {
        // Taken off the waiting list first, or WakeNextBoss would hand out the same boss again
        // later.
        _deferredUniqueBosses.RemoveAll(pack => pack.mobDef.id == targetMobId);
        foreach (var pack in _mobStreamPacks) if (pack.mobDef.id == targetMobId) Wake(pack);
    }

    /// <summary>Bosses far from the arrival come one by one after it. Null when all are there.</summary>
    public QelMobStreamPack? WakeNextBoss()
    {
        if (_deferredUniqueBosses.Count == 0) return null;
        var boss = _deferredUniqueBosses[0];
        _deferredUniqueBosses.RemoveAt(0);
        Wake(boss);
        return boss;
    }

    bool CanSpawnPartyGradeMobs(QelMobDef mob, out int partySize, out bool sharesExp)
    {
        (partySize, sharesExp) = (world.Hud.MenuFeatures.ActivePartyMembers.Count, world.Hud.MenuFeatures.ActivePartyExpShare);
        // Level 11 and four members are the least that pass. The out values are set even when the
        // answer is false.
        return mob.level > 10 && partySize > 3;
    }

    public int ResolveEffectiveMobGrade(QelMobDef mob, int requestedGrade, bool isDynamicRespawn)
    {
        bool hasParty = CanSpawnPartyGradeMobs(mob, out int size, out bool shares);
        // A party that does not qualify is passed on as size 0, while the sharing of experience
        // goes through unchanged.
        return QelMonsterGrade.Effective(mob, requestedGrade, !isDynamicRespawn, hasParty ? size : 0, shares);
    }
}
