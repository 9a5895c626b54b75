namespace Client;

/// <summary>From the picture of the whole land to its regions, and to the numbers that players tell one another.</summary>
static class MapCoordinates
{
    const int NumbersPerRegion = 192;

    /// <summary>What the land's picture shows, in regions, and the region from which players count.</summary>
    static readonly Vector2 FirstRegion = new(46, 70), Regions = new(132, 44), Origin = new(135, 92);

    /// <summary>The region under a point of the land's picture, with its fraction.</summary>
    public static Vector2 RegionAt(Vector2 continentUv) => FirstRegion + Regions * continentUv;

    /// <summary>Back from a region to the land's picture.</summary>
    public static Vector2 ToContinentUv(Vector2 region) => Vector2.Clamp((region - FirstRegion) / Regions, default, Vector2.One);

    public static (int X, int Y) GameNumbers(Vector2 region)
    {
        var numbers = (region - Origin) * NumbersPerRegion;
        return (Scalar.Round(numbers.X), Scalar.Round(numbers.Y));
    }

    public static Vector3 ToWorld(QelCityDef city, Vector2 region) =>
        new((region.X - city.originRx) * QelRegionStreamBucket.Size, 0, (region.Y - city.originRy) * QelRegionStreamBucket.Size);

    public static bool Owns(QelCityDef city, Vector2 region) =>
        region.X >= city.minRx && region.X <= city.maxRx + 1 && region.Y >= city.minRy && region.Y <= city.maxRy + 1;

    /// <summary>The present city goes before the others.</summary>
    public static QelCityDef? FindCityOwningRegion(Vector2 region, QelCityDef? here) => here != null && Owns(here, region) ? here
        : Array.Find(QelWorldDatabase.Instance.Cities, city => Owns(city, region));

    /// <summary>A place in words and numbers.</summary>
    public static string FormatQelCoords(QelCityDef? city, Vector3 place)
    {
        if (city == null) return "";
        var (x, y) = MapProjection.GameCoordinates(city, place);
        return $"{QelWorldDatabase.Instance.GetZoneNameAtWorldPos(city, place)} (X:{x}, Y:{y})";
    }
}
