/*
 * Holds the ferry catalog as loaded: docks, their landing places by city, and the links between
 * docks with fee and minimum level.
 */
namespace Records;

public record QelWorldFerriesJson
{
    public string source = "";
    public QelFerryDockDef[] docks = [];
    public QelFerryLinkDef[] links = [];
}

public record QelFerryDockDef
{
    public int tpId;
    public string code = "";
    public int npcObjId;   // the ferryman
    public string npcCode = "";
    public string name = "", kind = "";
    public int primaryCityId;
    public int rx, ry;
    public int qelX, qelY;

    /// <summary>Where travellers land.</summary>
    public float[] primaryPos = [];
    public QelFerryCityPosDef[] cityPositions = [];
}

public record QelFerryCityPosDef
{
    public int cityId;
    public float[] pos = [];
}

public record QelFerryLinkDef
{
    /// <summary>
    /// These refer to the tpId of docks, not to city ids.
    /// </summary>
    public int srcTpId, dstTpId;
    public int fee;
    public int minLevel;
    /// <summary>
    /// Stays true unless the file says otherwise.
    /// </summary>
    public bool allowTransport = true;
}
