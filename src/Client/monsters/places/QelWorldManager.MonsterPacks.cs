/*
 * Streams the monsters of a town by distance from a focus point. SpawnCityMonstersAsync starts the
 * pack list afresh from the town's spawns and makes the unique bosses within reach, putting the
 * others on a waiting list. UpdateMonsterPackStreamingAsync then makes a first set of ordinary
 * packs over several frames, and UpdateMonsterPackStreaming keeps them in step with the focus
 * afterwards. In all of them a pack is first made, then switched on through SetPackActive, whose
 * flag must match what is shown.
 */
namespace Client;

// Monsters stand where the player is. Bosses are there from the beginning.
public sealed partial class QelWorldManager
{
    const float ShownWithin = 920, HiddenFrom = 1220, PreparedWithin = 1420, FirstShownWithin = 1050, BossesAtOnce = 1600;
    const double PackBudget = 0.021;

    readonly List<QelMobStreamPack> _mobStreamPacks = [], _deferredUniqueBosses = [];

    IEnumerator<Wait> SpawnCityMonstersAsync(QelCityDef city, Vector3 focusPos)
    {
        var world = QelWorldDatabase.Instance;
        _mobStreamPacks.Clear();
        double since = Clock.Live;
        foreach (var spawn in world.GetCityMobSpawns(city.id))
        {
            // Left out are spawns without a position, of an unknown kind, or whose model has no
            // name or is not in the catalog.
            if (QelWorldDatabase.Position(spawn.pos) is not { } place || world.GetMob(spawn.mobId) is not { bsr.Length: > 0 } mob
                || !QelDatabase.Instance.Catalog.HasModelPrefab(mob.bsr)) continue;
            var pack = new QelMobStreamPack(spawn, mob, place);
            _mobStreamPacks.Add(pack);
            if (!pack.IsUnique) continue;
            if (pack.DistanceTo(focusPos) > BossesAtOnce)
            {
                _deferredUniqueBosses.Add(pack);
                continue;
            }
            EnsurePackInstantiated(pack, flushCollidersSync: true);
            SetPackActive(pack, true);
            // The clock is read only after a boss was made; ordinary packs are merely listed here
            // and cost little.
            if (Clock.Live - since <= PackBudget) continue;
            yield return Wait.Frame;
            since = Clock.Live;
        }
    }

    IEnumerator<Wait> UpdateMonsterPackStreamingAsync(Vector3 focusPos, int maxInitialPacks)
    {
        double since = Clock.Live;
        // Only packs within reach count towards the limit, in the order of the list and not by
        // nearness.
        for (int i = 0, shown = 0; i < _mobStreamPacks.Count && shown < maxInitialPacks; i++)
        {
            var pack = _mobStreamPacks[i];
            if (pack.IsUnique || pack.DistanceTo(focusPos) > FirstShownWithin) continue;
            EnsurePackInstantiated(pack, flushCollidersSync: true);
            SetPackActive(pack, true);
            shown++;
            if (Clock.Live - since <= PackBudget) continue;
            yield return Wait.Frame;
            since = Clock.Live;
        }
    }

    internal void UpdateMonsterPackStreaming(Vector3 focusPos, bool force, int maxNewPacks)
    {
        int made = 0;
        foreach (var pack in _mobStreamPacks)
        {
            if (pack.IsUnique) continue;
            float d = pack.DistanceTo(focusPos);
            if (d > ShownWithin)
            {
                // A forced call skips this, since it makes packs without waiting for their models.
                if (!force && d <= PreparedWithin && !pack.instantiated) IsModelReady(pack);
                // Between 920 and 1220 nothing changes: a pack at 1000 stays shown if it was, and
                // hidden if it was not.
                if (d >= HiddenFrom && pack.active) SetPackActive(pack, false);
                continue;
            }
            if (!pack.instantiated)
            {
                // With force, packs are made even if their models must be read now, but
                // maxNewPacks still holds.
                if (made >= maxNewPacks || !force && !IsModelReady(pack)) continue;
                EnsurePackInstantiated(pack, force);
                made++;
            }
            SetPackActive(pack, true);
        }
    }

    /// <summary>Whether they can be made without holding up the picture; if not, their models are on their way now.</summary>
    static bool IsModelReady(QelMobStreamPack pack)
    {
        // Kept in a variable so that the rider's model is asked for even when the body is not
        // ready; both can then load at the same time.
        bool isReady = QelMobGraphicsEnhancer.Prepare(pack.mobDef.bsr);
        return (pack.mobDef.riderBsr.Length == 0 || QelMobGraphicsEnhancer.Prepare(pack.mobDef.riderBsr)) && isReady;
    }

    internal static void SetPackActive(QelMobStreamPack pack, bool active)
    {
        // Makes repeated calls cheap: the streaming calls this for packs in range whether or not
        // anything changed.
        if (pack.active == active) return;
        pack.active = active;
        // A monster that is fighting or dead does not vanish when its pack is switched off, and
        // neither does a unique boss.
        foreach (var monster in pack.instances)
            if (monster && (active || !monster.IsEngaged && !monster.IsDead && !monster.IsUniqueBoss)) monster.Node.SetActive(active);
    }

    internal void WakeDeferredPacksForMobId(int targetMobId)
    {
        // Off the waiting list, because the loop below wakes every pack of this kind, however far
        // away.
        _deferredUniqueBosses.RemoveAll(pack => pack.mobDef.id == targetMobId);
        foreach (var pack in _mobStreamPacks)
        {
            if (pack.mobDef.id != targetMobId) continue;
            EnsurePackInstantiated(pack, flushCollidersSync: true);
            SetPackActive(pack, true);
        }
    }

    bool CanSpawnPartyGradeMobs(QelMobDef mob, out int partySize, out bool sharesExp)
    {
        (partySize, sharesExp) = (0, false);
        // Without a Hud the party counts as empty, so no party grades come from it.
        if (Hud) (partySize, sharesExp) = (Hud.MenuFeatures.ActivePartyMembers.Count, Hud.MenuFeatures.ActivePartyExpShare);
        return mob.level > 10 && partySize > 3;
    }

    public int ResolveEffectiveMobGrade(QelMobDef mob, int requestedGrade, bool isDynamicRespawn)
    {
        bool hasParty = CanSpawnPartyGradeMobs(mob, out int size, out bool shares);
        // A party of three gives 0 here, a party of four gives 4 if the kind is above level 10.
        return QelMonsterGrade.Effective(mob, requestedGrade, !isDynamicRespawn, hasParty ? size : 0, shares);
    }
}
