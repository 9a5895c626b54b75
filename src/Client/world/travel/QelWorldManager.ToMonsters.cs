namespace Client;

// Straight to a monster: a boss anywhere in the world, or whatever stands nearest.
public sealed partial class QelWorldManager
{
    internal const string NobodyLivesHere = "Quanh đây không có quái vật nào sinh sống. Hãy tới một thành khác!";

    static readonly Dictionary<int, int> BossesByLevel = new() { [20] = 1954, [24] = 5871, [30] = 14936, [40] = 1982, [60] = 2002, [80] = 3810 };

    public bool TeleportToUniqueBoss(int targetLevel, bool showToast)
    {
        const int Highest = QelWorldDatabase.ActiveLevelCap;
        if (!_playerGo) return false;
        if (BossesByLevel.TryGetValue(targetLevel, out int known)) return TeleportToBossById(known, showToast);
        var lairs = PacksEverywhere((_, mob) => mob.rarity == QelMonsterGrade.UniqueBoss && mob.level == targetLevel);
        if (targetLevel <= Highest && lairs.FirstOrDefault() is { } lair) return TeleportToBossById(lair.mobDef.id, showToast);
        if (showToast)
            Toast(targetLevel > Highest ? $"Phiên bản hiện tại giới hạn tối đa Map {Highest} (chưa mở Boss Cấp {targetLevel})."
                : $"Không tìm thấy Boss Đặc biệt Cấp {targetLevel} trên bản đồ!");
        return false;
    }

    public bool TeleportToBossById(int monsterId, bool showToast)
    {
        if (QelWorldDatabase.Instance.GetMob(monsterId) is not { } mob || CurrentCity == null) return false;
        Packs.WakeDeferredPacksForMobId(monsterId);
        var aside = new Vector3(0, 0, -SafeGround.BeforeBoss);
        foreach (var monster in ActiveMobs)
            if (monster && monster.Def?.id == monsterId)
                return TeleportToPositionInCurrentCity(monster.Node.Position + aside, monsterId,
                    ToastFor(monster.SpawnZoneName.Length > 0 ? monster.SpawnZoneName : CurrentCity.name));
        if (PacksEverywhere((spawn, _) => spawn.mobId == monsterId).FirstOrDefault() is { } lair)
            return TeleportToCity(lair.spawn.cityId, landing: lair.centerPos + aside, focusMonsterId: monsterId,
                customToast: ToastFor(GroundOf(lair)));
        if (showToast) Toast($"Không tìm thấy vị trí xuất hiện của Boss [{mob.name}].");
        return false;

        string ToastFor(string zone) => showToast ? $"Đã dịch chuyển tới Boss [{mob.name}] (Cấp {mob.level}) tại {zone}!" : "";
    }

    /// <summary>Beside the nearest monster outside the town; false when there is none.</summary>
    public bool TeleportToNearestMobCluster(bool selectNearest, bool showToast, bool takesGoods = false)
    {
        if (!IsWorldActive || MustStay(takesGoods)) return false;
        if (NearestInTheField() is var monster && monster) return LandBeside(monster, selectNearest, showToast);
        if (showToast) Toast(NobodyLivesHere);
        return false;
    }

    bool LandBeside(QelMonsterAI monster, bool selectNearest, bool showToast)
    {
        Hud.MenuFeatures.SetOpen("stall", false);   // other windows stay: the map follows
        var city = CurrentCity;
        var target = monster.Node.Position;
        var away = (target - QelWorldDatabase.GetCityStarterSpawn(city)) with { Y = 0 };
        away = away.LengthSquared() < 0.01f ? -Vector3.UnitZ : Vector3.Normalize(away);
        var landing = target - away * 26;
        if (QelWorldDatabase.IsInsideSafeZone(city, landing)) landing = target + away * 26;
        Regions.UpdateRegionStreaming(landing, force: true, initialFastPass: false);
        Packs.UpdateMonsterPackStreaming(landing, force: true, int.MaxValue);   // so that nobody appears where he will stand
        landing = FindSafeFlatGroundNear(landing, 220, allowSafeZone: false, preferNearRefY: false);
        LandAt(SafeGround.PlaceToFight(monster, landing), int.MaxValue);
        PlayerCtrl.FaceTowards(target);
        if (selectNearest) PlayerCtrl.SelectMonster(monster);
        LookWhereThePlayerLooks();
        KeepLanding(showToast ? $"Đã dịch chuyển ra bãi quái: {monster.Def.name} [Cấp {monster.Def.level}] ({_currentSubZoneName})" : "");
        return true;
    }

    /// <summary>Where nobody is awake yet, the nearest pack is woken.</summary>
    QelMonsterAI? NearestInTheField()
    {
        var here = _playerGo.Position;
        var awake = ActiveMobs.Nearest(here, float.MaxValue,
            monster => QelCombatSystem.IsLiving(monster) && !monster.IsUniqueBoss && IsInTheField(monster.Node.Position));
        if (awake) return awake;
        var asleep = Packs.All.Where(pack => !pack.IsUnique && IsInTheField(pack.centerPos));
        if (asleep.MinBy(pack => Vector3.Distance(pack.centerPos, here)) is not { } nearest) return null;
        Regions.UpdateRegionStreaming(nearest.centerPos, force: true, initialFastPass: false);
        Packs.Wake(nearest);
        return nearest.instances.FirstOrDefault();
    }

    internal static bool IsThere(QelMonsterAI monster) => monster && !monster.IsDead && monster.Node.IsActive;

    bool IsInTheField(Vector3 place) => !QelWorldDatabase.IsInsideSafeZone(CurrentCity, place);
}
