using static Records.Towns;

namespace GameData;

/// <summary>
/// Six cities of the trade road, what lies round them, and the lands without a town. All towns share one plan: a square of walls from 260 to 1660
/// round a plaza.
/// </summary>
public static class Cities
{
    public const float Region = 1920, Middle = 960, Wall = 700, Plaza = -36, Ashore = 14;
    const float Low = Middle - Wall - HalfWall, High = Middle + Wall + HalfWall, HalfWall = 12;   // outer faces of the walls
    const float Pier = 20;   // the harbour before Constantinople's western wall belongs to the town

    static City Town(int id, string code, string name, int race, string cluster, int rx, int ry, string music, string field) => new()
    {
        id = id, code = code, name = name, race = race, cluster = cluster, originRx = rx, originRy = ry, minRx = rx - 1, maxRx = rx + 1,
        minRy = ry - 1, maxRy = ry + 1, gateId = id, gateCode = $"GATE_{code}",
        gatePos = [960, Plaza, 1180], gateInteractPos = [960, Plaza, 1120], gateBsr = $"res/bldg/teleport_{code.ToLowerInvariant()}.bsr",
        spawnPos = [960, Plaza, 560], spawnYaw = 180, bgm = music, fieldBgm = field, safeBounds = [Low, High, Low, High],
        mapTex = $"worldmap/map/town_{id}", mapDrawW = 512, mapDrawH = 512, mapUsedW = 512, mapUsedH = 512, mapTexW = 512, mapTexH = 512,
        mapMinRx = rx - 1, mapMaxRx = rx + 1, mapMinRy = ry - 1, mapMaxRy = ry + 1,
        // Three regions over the whole picture, its top is north
        mapFitAx = 512 / 3f, mapFitBx = -(rx - 1) * 512 / 3f, mapFitAy = -512 / 3f, mapFitBy = 512f * (ry + 2) / 3,
        cityMapTex = $"worldmap/map/town_{id}_plan", cityMapDrawW = 512, cityMapDrawH = 512, cityMapUsedW = 512, cityMapUsedH = 512,
        cityMapTexW = 512, cityMapTexH = 512,
        cityMapFitAx = 512, cityMapFitBx = -rx * 512f, cityMapFitAy = -512, cityMapFitBy = 512f * (ry + 1),
    };

    public static readonly City[] Towns =
    [
        Town(1, "JANGAN", "Trường An", 0, "jangan_world", 160, 94, "jangan_town", "field_east"),
        Town(20, "CONSTANTINOPLE", "Constantinople", 1, "constantinople_world", 66, 103, "easterneurope_town", "field_west") with
        {
            safeBounds = [Pier, High, Low, High]
        },
        Town(2, "DONWHANG", "Đôn Hoàng", 0, "donwhang_world", 140, 100, "jangan_town", "field_east"),
        Town(5, "HOTAN", "Hòa Điền", 0, "hotan_world", 117, 90, "jangan_town", "field_east"),
        Town(25, "SAMARKAND", "Samarkand", 1, "samarkand_world", 95, 99, "easterneurope_town", "field_west"),
        // With "THIEF" in its code the gate would also be the thieves' guild.
        Town(75, "THIEFDEN", "Làng Đạo Tặc", 0, "thiefden_world", 128, 82, "easterneurope_town", "field_east") with { gateCode = "GATE_DEN" },
    ];

    public static readonly City[] All = [.. Towns, .. Land.All.Select(land => land.City)];

    /// <summary>Where heroes begin.</summary>
    public static bool IsFirst(int id) => id is Jangan or Constantinople;

    public static City Get(int id) => All.First(c => c.id == id);

    /// <summary>The road: each town leads to its neighbours. A start town has no fee to fear: level 1 may go.</summary>
    static readonly int[] Road = [Jangan, Donwhang, Hotan, Samarkand, Constantinople];

    public static readonly TeleportLink[] Links =
    [
        .. Both(1, 20, 4000, 1),
        .. Enumerable.Range(0, Road.Length - 1).SelectMany(i => Both(Road[i], Road[i + 1], 2000, 20)),
        .. Land.All.SelectMany(land => land.Gates.SelectMany(gate => Both(land.City.id, gate.Town, gate.Fee, gate.Level))),
    ];

    static IEnumerable<TeleportLink> Both(int a, int b, int fee, int level) =>
    [
        new() { srcGateId = a, dstGateId = b, fee = fee, minLevel = level }, new() { srcGateId = b, dstGateId = a, fee = fee, minLevel = level }
    ];

    /// <summary>Names of the nine regions, north row first, west to east. The town lies in the middle.</summary>
    static readonly Dictionary<int, string[]> LandNames = new()
    {
        [1] = [
            "Hổ Huyệt Sơn", "Bắc Mang Sơn", "Sơn Trại Sơn Tặc", "Rừng Hồ Trường An", "Vùng Ngoại Ô Trường An",
            "Bến Đò Trường An", "Đầm Lầy Trường An", "Thảo Nguyên Trường An", "Cánh Đồng Vàng"
        ],
        [20] = [
            "Di Tích Cổ", "Cao Nguyên Anatolia", "Rừng Nhện", "Bến Tàu Đông Âu", "Vùng Ngoại Ô Constantinople", "Rừng U Sầu", "Bờ Biển Troy",
            "Đồi Lữ Khách", "Vùng Đất Trù Phú"
        ],
        [2] = [
            "Sa Mạc Gobi", "Sa Mạc Gobi", "Sa Mạc Gobi", "Sa Mạc Gobi", "Vùng Ngoại Ô Đôn Hoàng", "Dãy Kỳ Liên Sơn", "Dãy Kỳ Liên Sơn",
            "Dãy Kỳ Liên Sơn", "Dãy Kỳ Liên Sơn"
        ],
        [5] = [
            "Tuyết Sơn Karakoram", "Bắc Hòa Điền", "Bắc Hòa Điền", "Sông Bạch Ngọc", "Vùng Ngoại Ô Hòa Điền", "Sông Hắc Ngọc", "Nam Hòa Điền",
            "Nam Hòa Điền", "Tháp Lý Mộc"
        ],
        [25] = [
            "Lạc Khắc Sơn", "Sa Mạc Sỏi Đỏ", "Sa Mạc Sỏi Đỏ", "Cao Nguyên Đá Đỏ", "Vùng Ngoại Ô Samarkand", "Cao Nguyên Đá Đỏ", "Sa Mạc Sỏi Đen",
            "Sa Mạc Sỏi Đen", "Sa Mạc Sỏi Đen"
        ],
    };

    public static readonly Zone[] Zones =
    [
        .. LandNames.SelectMany(town => Named(Get(town.Key), town.Value)), .. Land.All.SelectMany(land => Named(land.City, land.Names))
    ];

    /// <summary>Names go by rows, the north first.</summary>
    static IEnumerable<Zone> Named(City c, string[] names) => names.Index().Select(name => new Zone
    {
        rx = c.minRx + name.Index % (c.maxRx - c.minRx + 1), ry = c.maxRy - name.Index / (c.maxRx - c.minRx + 1), name = name.Item
    });

    public static string ZoneAt(int city, float x, float z)
    {
        var c = Get(city);
        return Zones.FirstOrDefault(o => o.rx == c.originRx + (int)MathF.Floor(x / Region) && o.ry == c.originRy + (int)MathF.Floor(z / Region))?.name
            ?? c.name;
    }

    /// <summary>A place on the continent: 46 to 178 regions wide, 70 to 114 high.</summary>
    public static (float U, float V) OnContinent(City c, float x, float z) =>
        ((c.originRx + x / Region - 46) / 132, (c.originRy + z / Region - 70) / 44);

    static (int X, int Y) Shown(City c, float x, float z) =>
        ((int)MathF.Round((c.originRx + x / Region - 135) * 192), (int)MathF.Round((c.originRy + z / Region - 92) * 192));

    /// <summary>Who arrives by ship stands beside its keeper, on the town's side.</summary>
    static Dock Harbour(int id, int city, string post, string name, string kind, Ground ground)
    {
        var c = Get(city);
        var keeper = People.All(ground).First(p => p.cityId == city && p.code.EndsWith($"_{post}", StringComparison.Ordinal));
        float x = keeper.pos[0] + (keeper.pos[0] < Middle ? Ashore : -Ashore), z = keeper.pos[2];
        var (sx, sy) = Shown(c, x, z);
        return new()
        {
            tpId = id, code = $"DOCK_{c.code}{(id == 900 + city ? "" : $"_{id}")}", npcObjId = keeper.objId, npcCode = keeper.code, name = name,
            kind = kind,
            primaryCityId = city, rx = c.originRx, ry = c.originRy, primaryPos = [x, ground.Height(city, x, z), z],
            qelX = sx, qelY = sy
        };
    }

    public static Dock[] Docks(Ground ground) =>
    [
        Harbour(901, 1, "WATERMAN", "Bến Đò Trường An", "harbor", ground), Harbour(920, 20, "WATERMAN", "Bến Tàu Đông Âu", "harbor", ground),
        Harbour(902, 2, "AIRMAN", "Bến Phi Thuyền Đôn Hoàng", "flyship", ground),
        Harbour(925, 25, "AIRMAN", "Bến Phi Thuyền Samarkand", "flyship", ground),
        Harbour(905, 5, "BOATMAN", "Bến Đò Hòa Điền", "river", ground), Harbour(906, 5, "BOATMAN_SO", "Bến Đò Nam Hòa Điền", "river", ground),
    ];

    public static readonly FerryLink[] FerryLinks = [.. Lines(901, 920, 2000, 1), .. Lines(902, 925, 5000, 40), .. Lines(905, 906, 2000, 20)];

    static IEnumerable<FerryLink> Lines(int a, int b, int fee, int level) =>
    [
        new() { srcTpId = a, dstTpId = b, fee = fee, minLevel = level }, new() { srcTpId = b, dstTpId = a, fee = fee, minLevel = level }
    ];

    /// <summary>A place to which a scroll leads back, with a pin on the map.</summary>
    public static ReturnPoint Back(int id, int city, float x, float z, int level, Ground ground)
    {
        var c = Get(city);
        var (u, v) = OnContinent(c, x, z);
        var (sx, sy) = Shown(c, x, z);
        return new()
        {
            id = id, zoneKey = $"BACK_{id}", name = ZoneAt(city, x, z), cityId = city, mapPoint = 1, minLevel = level, u = u, v = v, qelX = sx,
            qelY = sy, worldX = x, worldY = ground.Height(city, x, z), worldZ = z
        };
    }

    public static ReturnPoint[] ReturnPoints(Ground ground) =>
    [
        Back(1, 1, 960, -500, 1, ground), Back(2, 1, 2500, 2500, 10, ground), Back(3, 20, 960, -440, 1, ground),
        .. Wildlife.All.SelectMany(life => life.Returns(ground)),
    ];

    public static readonly MapIcon[] Icons =
    [
        .. Towns.Select(c => Sign(c, 40) with { cityId = c.id }), .. Land.All.Select(land => Sign(land.City, 30)),
    ];

    public static readonly MapLabel[] Labels =
    [
        .. Towns.Select(c => Label(c, -0.05f) with { r = 255, g = 235, b = 180, kind = "city" }),
        .. Land.All.Select(land => Label(land.City, land.NameAbove) with { r = 214, g = 226, b = 206, kind = "region" }),
    ];

    static (float U, float V) Sight(City c) => OnContinent(c, Middle, Middle);

    static MapIcon Sign(City c, int size) => new()
    {
        id = c.id, tex = "worldmap/map/xy_gate.png", name = c.name, u = Sight(c).U, v = Sight(c).V, w = size, h = size
    };

    static MapLabel Label(City c, float above) => new() { id = c.id, text = c.name, u = Sight(c).U, v = Sight(c).V + above, fontSize = 12 };
}
