/*
 * Makes the monsters of a pack and finds the ground they stand on. EnsurePackInstantiated does so
 * once for a pack: it picks a place, PlaceMonster builds the node and enters it in
 * world.ActiveMobs, and Init starts it. A unique boss keeps to the middle or close by, while
 * others are spread in a spiral by FindSeparatedMobSpawnPos, which tests places with CanStandAt
 * and rates them with RoomAt. Places already given are handed on, so later monsters keep away from
 * earlier ones.
 */
namespace Client;

// Where each monster of a pack stands: on walkable ground and apart from the others.
sealed partial class MonsterPacks
{
    const int LargestPack = 5;
    const float GoldenAngle = 2.3999631f;

    void EnsurePackInstantiated(QelMobStreamPack pack, bool flushCollidersSync)
    {
        if (pack.instantiated || !world.EntitiesRoot) return;
        pack.instantiated = true;   // also without a model: it must not hold up those behind it
        var (spawn, mob) = (pack.spawn, pack.mobDef);
        // Comes before the search, since the places below are tested against solid obstacles.
        if (flushCollidersSync) world.Regions.FlushSolidCollidersAround(pack.centerPos, MathF.Max(spawn.radius + 75, 140));
        bool isUnique = pack.IsUnique;
        int count = isUnique ? 1 : Math.Clamp(spawn.count, 1, LargestPack);
        // A spawn radius of 40 gives 50, raised to 58; a radius of 80 gives 100. For a unique boss
        // the spread does not affect the place and only goes to Init.
        float spread = isUnique ? MathF.Max(spawn.radius, 24) : MathF.Max(1.25f * spawn.radius, 58), baseAngle = Rng.Range(0, MathF.Tau);
        List<Vector3> placed = [];
        for (int i = 0; i < count; i++)
        {
            var place = isUnique ? PlaceForUnique(pack.centerPos) : FindSeparatedMobSpawnPos(pack.centerPos, spread, i, count, baseAngle, placed);
            placed.Add(place);
            string name = isUnique ? mob.code : $"{mob.code}_{world.ActiveMobs.Count}";
            var monster = PlaceMonster(mob, name, place, isUnique ? 180 : Rng.Range(0, 360f));
            // The kind is the same for the whole pack, so the rest would fail too. The pack stays
            // marked as made, without instances, and counts as having nobody alive.
            if (!monster) return;
            monster.Init(mob, place, spread, world.WorldNameplateLayer, ResolveEffectiveMobGrade(mob, spawn.grade, false), spawn.respawnSec,
                spawn.zoneName, spawn.altPositions);
            pack.instances.Add(monster);
            // Wake makes a pack before marking it active, so its monsters start hidden and
            // SetPackActive shows them. If the pack was already marked active, SetPackActive would
            // change nothing, and they must show from here.
            monster.Node.SetActive(pack.active);
        }
        pack.active = pack.active && pack.instances.Count > 0;
    }

    /// <summary>Also one that belongs to no pack. The caller starts it. Null for a kind without a model.</summary>
    public QelMonsterAI? PlaceMonster(QelMobDef mob, string name, Vector3 place, float yaw)
    {
        var model = QelDatabase.Instance.Catalog.GetModelPrefab(mob.bsr);
        if (!model) return null;
        var node = model.Instantiate(world.EntitiesRoot);
        node.Name = name;
        node.SetLocalPose(place, Angles.Yaw(yaw));
        var monster = node.Add<QelMonsterAI>();
        AddRider(mob, monster);
        world.ActiveMobs.Add(monster);
        return monster;
    }

    static void AddRider(QelMobDef mob, QelMonsterAI monster)
    {
        var model = mob.riderBsr.Length > 0 ? QelDatabase.Instance.Catalog.GetModelPrefab(mob.riderBsr) : null;
        if (!model) return;
        string name = mob.riderBsr.ToLowerInvariant();
        // Riders with these names sit at the mount's origin. Others go on a node named saddle or,
        // without one, at a fixed height above the mount's origin.
        bool standsInside = name.Contains("tahomet_devil") || name.Contains("devilsaytan_devil");
        var saddle = standsInside ? null : monster.Node.FindDeep("saddle", StringComparison.OrdinalIgnoreCase);
        var rider = model.Instantiate(saddle ? saddle : monster.Node);
        rider.Name = mob.code + "_Rider";
        Vector3 seat = saddle || standsInside ? default : name.Contains("tigerwoman") ? new(0, 26.02f, 0.04f) : new(0, 54.75f, -8.58f);
        rider.SetLocalPose(seat, Quaternion.Identity, Vector3.One);
        monster.SetMountedRider(rider);
    }

    /// <summary>
    /// The terrain used as a fallback knows nothing of stepUp and drop, so CanStandAt and the ring
    /// in PlaceForUnique compare the height again.
    /// </summary>
    static float GroundAt(Vector3 place, float refY, float stepUp, float drop) =>
        QelWorldManager.TrySampleEntityWalkableGroundY(place, refY, out float y, stepUp, drop) ? y
            : QelWorldManager.SampleTerrainY(place, refY, terrainOnly: true);

    Vector3 PlaceForUnique(Vector3 centre)
    {
        centre.Y = GroundAt(centre, centre.Y, 36, 60);
        if (SafeGround.IsSpawnClearOfSolidObstacles(centre, 5.2f)) return centre;
        // Twelve places, 30 degrees apart on a ring of 14. If none will do, the boss stands in the
        // centre all the same.
        for (int i = 0; i < 12; i++)
        {
            var place = centre + FlatWay.At(i * MathF.PI / 6) * 14;
            if (QelWorldDatabase.IsInsideSafeZone(world.CurrentCity, place)) continue;
            place.Y = GroundAt(place, centre.Y, 24, 36);
            if (MathF.Abs(place.Y - centre.Y) <= 12 && SafeGround.IsSpawnClearOfSolidObstacles(place, 5)) return place;
        }
        return centre;
    }

    /// <summary>Around the middle in a spiral, at first well apart, then at least a little.</summary>
    public Vector3 FindSeparatedMobSpawnPos(Vector3 centre, float spread, int index, int total, float baseAngle, List<Vector3> placed)
    {
        float inner = total < 2 ? 0 : MathF.Max(0.38f * spread, 22), outer = MathF.Max(spread, inner + 18);
        // Later monsters start further out: of five, the first has a bias of 0.065 and the last
        // 0.585. The golden angle turns each well away from the one before.
        float start = baseAngle + index * GoldenAngle, bias = total < 2 ? 0.1625f : (index + 0.5f) / total * 0.65f;
        var best = centre with { Y = GroundAt(centre, centre.Y, 32, 55) };
        float bestScore = -1;
        // The best place of the first round stays a candidate in the second, which asks for less
        // room. The score starts at -1, so any place that passes CanStandAt beats the bare centre.
        foreach (var (apart, clearance) in new[] { (32f, 3.8f), (18f, 2.6f) })
        {
            for (int j = 0; j < 16; j++)
            {
                float r = j < 4 ? inner + (outer - inner) * Math.Clamp(bias + Rng.Range(0.1f, 0.45f), 0, 1) : Rng.Range(0.75f * inner, 1.15f * outer);
                var place = centre + FlatWay.At(start + j * MathF.PI / 8 + Rng.Range(-0.18f, 0.18f)) * r;
                if (!CanStandAt(ref place, centre.Y, clearance)) continue;
                float score = RoomAt(place, placed, apart);
                if (score >= apart * apart) return place;
                if (score > bestScore) (best, bestScore) = (place, score);
            }
        }
        return best;
    }

    bool CanStandAt(ref Vector3 place, float refY, float clearance)
    {
        if (QelWorldDatabase.IsInsideSafeZone(world.CurrentCity, place)) return false;
        if (world.ActiveNavGrid is { } grid && grid.GetCellFlag(place.X, place.Z) == 0) return false;
        // Must come before the height and water tests, which compare this Y.
        place.Y = GroundAt(place, refY, 32, 55);
        if (MathF.Abs(place.Y - refY) > 55) return false;
        if (world.ActiveNavGrid is { } water && water.TryGetWaterLevel(place.X, place.Z, out float level) && level > place.Y + 4.2f) return false;
        return SafeGround.IsSpawnClearOfSolidObstacles(place, clearance) && !world.Regions.IsInBush(place);
    }

    /// <summary>The squared distance to whoever stands nearest.</summary>
    float RoomAt(Vector3 place, List<Vector3> placed, float apart)
    {
        float room = float.MaxValue;
        // The pack's own places come from the list, because its monsters may still be hidden and
        // the loop below passes over inactive ones.
        foreach (var other in placed) room = MathF.Min(room, Squared(other - place));
        if (room < apart * apart) return room;
        foreach (var monster in world.ActiveMobs)
        {
            if (!monster || monster.IsDead || !monster.Node.IsActive) continue;
            var way = monster.Node.Position - place;
            // Whoever is outside this square is further than apart, and so cannot make the place
            // fail.
            if (MathF.Abs(way.X) <= apart && MathF.Abs(way.Z) <= apart) room = MathF.Min(room, Squared(way));
        }
        return room;

        static float Squared(Vector3 way) => way.X * way.X + way.Z * way.Z;
    }
}
