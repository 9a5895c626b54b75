namespace Records;

// What the catalogs hold, in records whose fields are the keys of the files. They belong to the database and nobody else changes them.
// Places are x, y, z in the local coordinates of a city's map; fewer than three values are no place. Regions are 1920 units wide.

public record QelWorldCitiesJson
{
    public QelCityDef[] cities = [];
    public QelTeleportLinkDef[] links = [];
}

/// <summary>A city with the land around it.</summary>
public record QelCityDef
{
    public int id;
    public string code = "", name = "";
    public int race;

    /// <summary>Name of its map and its walking grid.</summary>
    public string cluster = "";

    /// <summary>The region at the local origin.</summary>
    public int originRx, originRy;

    /// <summary>Regions that the player may walk in, the last ones included.</summary>
    public int minRx, maxRx, minRy, maxRy;

    // The gate to other cities
    public int gateId;
    public string gateCode = "";
    public float[] gatePos = [];
    public float[] gateInteractPos = [];   // where one talks to it
    public string gateBsr = "";

    public float[] spawnPos = [];
    public float spawnYaw;   // degrees
    public string bgm = "", fieldBgm = "";

    // Its picture on the world map. The fit leads from regions to pixels: x = region x · ax + bx; without one the span of regions counts.
    public string mapTex = "";
    public int mapDrawW, mapDrawH;
    public float mapUsedW, mapUsedH, mapTexW, mapTexH;
    public float mapFitAx, mapFitBx, mapFitAy, mapFitBy;

    /// <summary>Lowest and highest x, lowest and highest z of the safe zone.</summary>
    public float[] safeBounds = [];
    public int mapMinRx, mapMaxRx, mapMinRy, mapMaxRy;
    public int mapOffX, mapOffY;

    // The plan of the town, with a fit of its own
    public string cityMapTex = "";
    public int cityMapDrawW, cityMapDrawH;
    public float cityMapUsedW, cityMapUsedH, cityMapTexW, cityMapTexH;
    public float cityMapFitAx, cityMapFitBx, cityMapFitAy, cityMapFitBy;
}

/// <summary>A way from gate to gate.</summary>
public record QelTeleportLinkDef
{
    public int srcGateId, dstGateId;
    public int fee;
    public int minLevel;
}

public record QelWorldZonesJson
{
    public QelZoneNameEntry[] zones = [];
}

/// <summary>What a region is called.</summary>
public record QelZoneNameEntry
{
    public int rx, ry;
    public string name = "";
}
