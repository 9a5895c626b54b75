namespace Records;

public record QelWorldNpcsJson
{
    public QelNpcSpawnDef[] npcs = [];
}

/// <summary>Someone who stands in a city.</summary>
public record QelNpcSpawnDef
{
    public int objId;
    public string code = "", name = "";
    public int cityId;
    public string bsr = "";
    public float[] pos = [];
    public float yawDeg;

    /// <summary>What he is there for; "ferry" and "flyship" stand on docks.</summary>
    public string role = "";
    public string shopGroup = "";
    public string mapIcon = "";
    public string greeting = "";
}

public record QelJobNpcTz4Json
{
    public string source = "";
    public QelJobNpcTz4Entry[] entries = [];
}

/// <summary>How strong a hunter, thief or hired guard of a level is, in ten variants.</summary>
public record QelJobNpcTz4Entry
{
    public string g = "";   // "CH_HUNTER", "CH_THIEF" or "CH_ESCORT", in the west "EU_…"
    public int lv, v;
    public int hp;
    public int pd, md;   // physical and magical defence
    public int hit, blk, pry;
    public int exp;
    public int ws, rs;   // walking and running speed
    public int sc;   // size in percent
    public int mn, mx;   // least and most attack
    public int cm;
    public int cd;   // milliseconds between two skills
    public int rg, mg, sh;   // 1 for a ranged weapon, for magic, for a shield
    public string w = "";   // kind of weapon
    public string a = "";   // part of the codes of its armour
    public string st = "";   // status that its skills cause
    public string s1 = "", s2 = "";   // codes of its skills
}
