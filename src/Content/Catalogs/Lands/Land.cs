namespace GameData;

/// <summary>
/// A land without a town: where it lies, which gates lead there, and what its regions are called. What it looks like stands in Atlas, in a cluster
/// whose class has the same name; who lives there, in Wildlife.
/// </summary>
public abstract class Land
{
    /// <summary>Each by its name: the builder makes tables anew when code changes that it can see.</summary>
    public static readonly Land[] All = [new Taklamakan(), new Valley(), new JanganTomb(), new DonwhangCave(), new HotanGorge()];

    /// <summary>Made by <see cref="Wild"/>.</summary>
    public abstract City City { get; }

    /// <summary>One a region, the north row first, west to east.</summary>
    public abstract string[] Names { get; }

    /// <summary>Towns whose gates open to it, and back: the fee, and the level from which one is let through.</summary>
    public abstract (int Town, int Fee, int Level)[] Gates { get; }

    /// <summary>
    /// Where the map of the world writes its name: this far above its sign, below if less than 0. No boss of a neighbour stands there.
    /// </summary>
    public virtual float NameAbove => -0.03f;

    /// <summary>Who sells something at its gate, by the codes of the townspeople. The cluster tells where they stand.</summary>
    public virtual string[] Trades => [];

    /// <param name="rx">
    /// With <paramref name="ry"/> the region that begins at 0, 0: of three regions a side the middle one, of two the north-eastern.
    /// </param>
    /// <param name="size">Regions a side, one to three.</param>
    /// <param name="gate">Where the gate stands; travellers arrive before it, on its south side.</param>
    protected static City Wild(int id, string code, string name, int race, string cluster, int rx, int ry, int size,
        (float X, float Z) gate, string field)
    {
        const float yard = 230;   // round the gate, where nobody is attacked
        var (x, z) = gate;
        int west = rx - size / 2, south = ry - size / 2;
        float region = 512f / size;
        return new()
        {
            id = id, code = code, name = name, race = race, cluster = cluster, originRx = rx, originRy = ry, minRx = west, maxRx = west + size - 1,
            minRy = south, maxRy = south + size - 1, gateId = id, gateCode = $"GATE_{code}",
            gatePos = [x, Cities.Plaza, z], gateInteractPos = [x, Cities.Plaza, z - 60], gateBsr = $"res/bldg/teleport_{code.ToLowerInvariant()}.bsr",
            spawnPos = [x, Cities.Plaza, z - 110], spawnYaw = 180, bgm = field, fieldBgm = field,
            safeBounds = [x - yard, x + yard, z - yard, z + yard],
            mapTex = $"worldmap/map/town_{id}", mapDrawW = 512, mapDrawH = 512, mapUsedW = 512, mapUsedH = 512, mapTexW = 512, mapTexH = 512,
            mapMinRx = west, mapMaxRx = west + size - 1, mapMinRy = south, mapMaxRy = south + size - 1,
            mapFitAx = region, mapFitBx = -west * region, mapFitAy = -region, mapFitBy = region * (south + size),
        };
    }
}
