namespace Records;

public enum QelWeatherKind
{
    Clear = 0,
    Cloudy = 1,
    Rain = 2,
    Storm = 3,
    Snow = 4,
    Sandstorm = 5,
}

/// <summary>What the game's data says about light and weather.</summary>
public record QelWeatherEnvironmentCatalog
{
    public string source = "";
    public QelEnvProfileDef[] profiles = [];
    public QelCityClimateDef[] cities = [];
}

/// <summary>The colours of a day.</summary>
public record QelEnvProfileDef
{
    public int id;
    public string name = "";
    public QelEnvTimeSlot[] slots = [];
}

/// <summary>One moment of it, as a share of the day from midnight.</summary>
public record QelEnvTimeSlot
{
    public float t;
    public float[] sun = [], amb = [], fog = [], skyTop = [], skyHor = [], cloud = [];
}

/// <summary>How likely each weather is, and which colours a city has in its walls and outside.</summary>
public record QelCityClimateDef
{
    public int cityId;
    public string name = "";
    public int townEnvId, fieldEnvId;
    public string climate = "";
    public float rainChance, snowChance, sandChance, cloudChance;
}
