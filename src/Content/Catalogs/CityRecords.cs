namespace GameData;

// What the game reads about towns, lands and the map; field names are the keys of the files.
public record City
{
    public int id;
    public string code = "", name = "";
    public int race;
    public string cluster = "";
    public int originRx, originRy, minRx, maxRx, minRy, maxRy, gateId;
    public string gateCode = "";
    public float[]? gatePos, gateInteractPos;
    public string gateBsr = "";
    public float[]? spawnPos;
    public float spawnYaw;
    public string bgm = "", fieldBgm = "", mapTex = "";
    public int mapDrawW, mapDrawH;
    public float mapUsedW, mapUsedH, mapTexW, mapTexH, mapFitAx, mapFitBx, mapFitAy, mapFitBy;
    public float[]? safeBounds;
    public int mapMinRx, mapMaxRx, mapMinRy, mapMaxRy, mapOffX, mapOffY;
    public string cityMapTex = "";
    public int cityMapDrawW, cityMapDrawH;
    public float cityMapUsedW, cityMapUsedH, cityMapTexW, cityMapTexH, cityMapFitAx, cityMapFitBx, cityMapFitAy, cityMapFitBy;
}

public record TeleportLink { public int srcGateId, dstGateId, fee, minLevel; }

public record Zone
{
    public int rx, ry;
    public string name = "";
}

public record Dock
{
    public int tpId;
    public string code = "";
    public int npcObjId;
    public string npcCode = "", name = "", kind = "";
    public int primaryCityId, rx, ry, qelX, qelY;
    public float[]? primaryPos;
}

public record FerryLink
{
    public int srcTpId, dstTpId, fee, minLevel;
    public bool allowTransport = true;
}

public record ReturnPoint
{
    public int id;
    public string zoneKey = "", name = "";
    public int cityId, regionId, regionGroup, mapPoint, minLevel;
    public float u, v;
    public int qelX, qelY;
    public float worldX, worldY, worldZ;
}

public record MapIcon
{
    public int id;
    public string tex = "", name = "";
    public int cityId;
    public float u, v;
    public int w, h;
}

public record MapLabel
{
    public int id;
    public string text = "";
    public float u, v;
    public int r, g, b, fontSize;
    public string kind = "";
}

public record GuideMob
{
    public int mobId;
    public string code = "", name = "";
    public int level, maxHp, cityId;
    public string group = "", zone = "";
    public float u, v;
    public float[]? worldPos;
    public bool isBoss;
    public int respawnSec;
    public float[]? boxes;
}
