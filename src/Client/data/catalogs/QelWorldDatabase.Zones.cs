namespace Client;

public sealed partial class QelWorldDatabase
{
    const float RegionSize = QelRegionStreamBucket.Size;
    const float SafeRadius = 650;

    readonly Dictionary<int, string> _zoneNameByReg = [];

    void LoadZones()
    {
        var zones = Keep(LoadJson<QelWorldZonesJson>("QEL/Data/world_zones")?.zones, zone => zone.name.Length > 0);
        foreach (var zone in zones) _zoneNameByReg[RegionKey(zone.rx, zone.ry)] = zone.name;
    }

    static int RegionKey(int rx, int ry) => (ry & 0xFF) << 8 | rx & 0xFF;

    public string GetZoneName(int rx, int ry) => World._zoneNameByReg.GetValueOrDefault(RegionKey(rx, ry), "");

    /// <summary>What the player would call this place: the city, the region, or the nearest named region around.</summary>
    public string GetZoneNameAtWorldPos(QelCityDef? city, Vector3 pos)
    {
        if (city == null) return "";
        if (IsInsideSafeZone(city, pos)) return city.name;
        int rx = city.originRx + (int)MathF.Floor(pos.X / RegionSize);
        int ry = city.originRy + (int)MathF.Floor(pos.Z / RegionSize);
        for (int reach = 0; reach <= 2; reach++)
            for (int dx = -reach; dx <= reach; dx++)
                for (int dy = -reach; dy <= reach; dy++)
                    if (GetZoneName(rx + dx, ry + dy) is { Length: > 0 } name) return name;
        return "Ngoại thành " + city.name;
    }

    /// <summary>Who lives on a ground of this land, bosses aside; on all of them for an empty name.</summary>
    IEnumerable<(int Level, Vector3 Place)> PacksOn(QelCityDef city, string zone) =>
        from spawn in GetCityMobSpawns(city.id)
        let place = Position(spawn.pos)
        where spawn.grade != QelMonsterGrade.UniqueBoss && place != null
        where zone.Length == 0 || GetZoneNameAtWorldPos(city, place.Value) == zone
        let mob = GetMob(spawn.mobId)
        where mob is { rarity: not QelMonsterGrade.UniqueBoss }
        select (mob.level, place.Value);

    /// <summary>The level that a ground of this land asks for: that of its weakest monsters. Null where none live.</summary>
    public int? LevelOfGround(QelCityDef city, string zone) => PacksOn(city, zone).Min(pack => (int?)pack.Level);

    /// <summary>Where those monsters live; the nearest of them. Null where none do.</summary>
    public Vector3? NearestOfLevel(QelCityDef city, string zone, Vector3 here) => PacksOn(city, zone)
        .OrderBy(pack => pack.Level).ThenBy(pack => Vector3.DistanceSquared(pack.Place, here)).Select(pack => (Vector3?)pack.Place).FirstOrDefault();

    /// <summary>Where monsters live in a land: the name, the middle in regions, and the level that it asks for.</summary>
    public (string Name, Vector2 Middle, int Level)[] GroundsOf(QelCityDef city) =>
    [
        .. from rx in Enumerable.Range(city.minRx, city.maxRx - city.minRx + 1)
           from ry in Enumerable.Range(city.minRy, city.maxRy - city.minRy + 1)
           group new Vector2(rx + 0.5f, ry + 0.5f) by GetZoneName(rx, ry) into ground
           let level = LevelOfGround(city, ground.Key)
           where ground.Key.Length > 0 && level != null
           select (ground.Key, MiddleOf([.. ground]), level.Value)
    ];

    /// <summary>In one of the regions, also where they lie around another ground.</summary>
    static Vector2 MiddleOf(Vector2[] regions)
    {
        var middle = regions.Aggregate((a, b) => a + b) / regions.Length;
        var nearest = regions.MinBy(region => Vector2.DistanceSquared(region, middle));
        return Vector2.Clamp(middle, nearest - new Vector2(0.4f), nearest + new Vector2(0.4f));
    }

    public static bool IsInsideSafeZone(QelCityDef? city, Vector3 pos)
    {
        if (city == null) return false;
        if (city.safeBounds is [var minX, var maxX, var minZ, var maxZ, ..])
            return minX <= pos.X && pos.X <= maxX && minZ <= pos.Z && pos.Z <= maxZ;
        var centre = GetCityStarterSpawn(city);
        return FlatWay.Distance(pos, centre) <= SafeRadius;
    }

    public static Vector3 GetCityStarterSpawn(QelCityDef? city) => Position(city?.spawnPos) ?? Vector3.Zero;

    public static Vector3 GetGateInteractPosition(QelCityDef? city) =>
        Position(city?.gateInteractPos) ?? Position(city?.gatePos) ?? GetCityStarterSpawn(city);

    /// <summary>A place out of a record, or null when it has fewer than three values.</summary>
    public static Vector3? Position(float[]? values) => values is [var x, var y, var z, ..] ? new(x, y, z) : null;
}
