namespace Records;

public record QelTz4AlchemyMaterialsJson
{
    public QelTz4AlchemyMaterialEntry[] materials = [];
}

/// <summary>What a piece of remains holds.</summary>
public record QelTz4AlchemyMaterialEntry
{
    public string code = "";
    public int degree;
    public int earth, water, fire, wind;

    /// <summary>Rondos for one piece.</summary>
    public int voidRondo;
    public int ratePct;
}
