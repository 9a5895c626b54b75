namespace Records;

/// <summary>Names and descriptions in one language. What it does not say is translated by the phrase map.</summary>
public record QelTz4EnStringsJson
{
    public QelLocIdNameDesc[] items = [];
    public QelLocIdNameDesc[] skills = [];
    public QelLocIdName[] mobs = [];
    public QelLocKeyName[] npcs = [];
    public QelLocIdName[] cities = [];
    public QelLocRegName[] zones = [];
}

public record QelLocIdNameDesc
{
    public int id;
    public string n = "", d = "";
}

public record QelLocIdName
{
    public int id;
    public string n = "";
}

public record QelLocKeyName
{
    public string k = "", n = "";
}

public record QelLocRegName
{
    public int reg;
    public string n = "";
}
