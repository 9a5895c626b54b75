namespace Records;

// Places on the world map are u and v from 0 to 1.

public record QelAuthenticWorldMapJson
{
    public QelWorldMapIconDef[] icons = [];
    public QelWorldMapLabelDef[] labels = [];
    public QelWorldMapGuideMobDef[] guideMonsters = [];
}

public record QelWorldMapIconDef
{
    public int id;
    public string tex = "", name = "";
    public int cityId;   // 0 for none
    public float u, v;
    public int w, h;   // pixels
}

public record QelWorldMapLabelDef
{
    public int id;
    public string text = "";
    public float u, v;
    public int r, g, b;   // 0 to 255
    public int fontSize;
    public string kind = "";
}

/// <summary>An entry of the guide to the monsters.</summary>
public record QelWorldMapGuideMobDef
{
    public int mobId;
    public string code = "", name = "";
    public int level, maxHp;
    public int cityId;
    public string group = "", zone = "";
    public float u, v;

    /// <summary>Where to go to meet it.</summary>
    public float[] worldPos = [];
    public bool isBoss;
    public int respawnSec;

    /// <summary>Its hunting grounds: lowest u, lowest v, highest u, highest v of each.</summary>
    public float[] boxes = [];
}

public record QelReverseReturnPointsJson
{
    public QelReverseReturnPointDef[] points = [];
}

/// <summary>Where a scroll of reverse return can lead.</summary>
public record QelReverseReturnPointDef
{
    public int id;
    public string zoneKey = "", name = "";
    public int cityId;
    public int regionId, regionGroup;
    public int mapPoint;   // its number on the map
    public int minLevel;
    public float u, v;
    public int qelX, qelY;   // the coordinates that the map tells
    public float worldX, worldY, worldZ;
}
