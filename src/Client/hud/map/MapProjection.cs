namespace Client;

/// <summary>
/// Places of the world on the pictures of maps, and back. A place on a picture is a pair of shares from its lower left corner.
/// </summary>
static class MapProjection
{
    public const float PixelsPerRegion = 136;
    const float NoFit = 0.01f;
    public const int RegionSize = QelRegionStreamBucket.Size;

    static Vector2 RegionAt(QelCityDef city, Vector3 place) => new(place.X / RegionSize + city.originRx, place.Z / RegionSize + city.originRy);

    /// <summary>A town plan, besides the map of the land around.</summary>
    public static bool HasCityBlueprint([NotNullWhen(true)] QelCityDef? city) =>
        city is { cityMapTex.Length: > 0, cityMapDrawW: >= 1, cityMapDrawH: >= 1 };

    /// <summary>The part of the texture that holds the map, as a raw image takes it.</summary>
    public static Vector4 GetCityMapUvRect(QelCityDef? city, bool useBlueprint)
    {
        if (city == null) return new(0, 0, 1, 1);
        bool hasPlan = useBlueprint && HasCityBlueprint(city)
            && MathF.Min(MathF.Min(city.cityMapTexW, city.cityMapTexH), MathF.Min(city.cityMapUsedW, city.cityMapUsedH)) > 0;
        var (used, whole) = hasPlan
            ? (new Vector2(city.cityMapUsedW, city.cityMapUsedH), new Vector2(city.cityMapTexW, city.cityMapTexH))
            : (new Vector2(city.mapUsedW, city.mapUsedH), new Vector2(city.mapTexW, city.mapTexH));
        if (MathF.Min(MathF.Min(used.X, used.Y), MathF.Min(whole.X, whole.Y)) <= 0) return new(0, 0, 1, 1);
        var share = Vector2.Clamp(used / whole, default, Vector2.One);
        return new(0, 1 - share.Y, share.X, share.Y);
    }

    public static Vector2 WorldToCityMapUv(QelCityDef? city, Vector3 worldPos, bool useBlueprint)
    {
        if (city == null) return new(0.5f);
        var region = RegionAt(city, worldPos);
        Vector2 place;
        if (useBlueprint && HasCityBlueprint(city) && MathF.Abs(city.cityMapFitAx) > NoFit)
            place = new((region.X * city.cityMapFitAx + city.cityMapFitBx) / city.cityMapDrawW,
                1 - (region.Y * city.cityMapFitAy + city.cityMapFitBy) / city.cityMapDrawH);
        else if (city.mapDrawW >= 1 && city.mapDrawH >= 1 && MathF.Abs(city.mapFitAx) > NoFit)
            place = new((region.X * city.mapFitAx + city.mapFitBx) / city.mapDrawW, 1 - (region.Y * city.mapFitAy + city.mapFitBy) / city.mapDrawH);
        else place = (region - new Vector2(city.mapMinRx, city.mapMinRy)) / RegionsOf(city);
        return Vector2.Clamp(place, default, Vector2.One);
    }

    /// <summary>On the map of the whole land.</summary>
    public static Vector2 WorldToContinentMapUv(QelCityDef? city, Vector3 worldPos) =>
        city == null ? new(0.5f) : MapCoordinates.ToContinentUv(RegionAt(city, worldPos));

    /// <summary>The place on the ground under a point of the land's map; its height is 0.</summary>
    public static Vector3 CityMapUvToWorld(QelCityDef city, Vector2 uv)
    {
        bool hasFit = city.mapDrawW > 0 && city.mapDrawH > 0 && MathF.Abs(city.mapFitAx) > NoFit && MathF.Abs(city.mapFitAy) > NoFit;
        var region = hasFit
            ? new Vector2((uv.X * city.mapDrawW - city.mapFitBx) / city.mapFitAx, ((1 - uv.Y) * city.mapDrawH - city.mapFitBy) / city.mapFitAy)
            : uv * RegionsOf(city) + new Vector2(city.mapMinRx, city.mapMinRy);
        return new((region.X - city.originRx) * RegionSize, 0, (region.Y - city.originRy) * RegionSize);
    }

    static Vector2 RegionsOf(QelCityDef city) =>
        new(Math.Max(city.mapMaxRx - city.mapMinRx + 1, 1), Math.Max(city.mapMaxRy - city.mapMinRy + 1, 1));

    /// <summary>The picture of a city's land on the small map, in units.</summary>
    public static Vector2 ComputeMinimapImageSize(QelCityDef? city, float zoom) =>
        city != null && city.mapMaxRx >= city.mapMinRx && city.mapMaxRy >= city.mapMinRy ? RegionsOf(city) * (zoom * PixelsPerRegion)
            : new(zoom * 404);

    /// <summary>Where somebody looks, in degrees: 0 = east, 90 = north.</summary>
    public static float ComputeMapArrowAngleDeg(Node? player)
    {
        if (!player) return 90;
        var back = player.Forward;   // models look the other way
        return back.X * back.X + back.Z * back.Z < 1e-6f ? 90 : MathF.Atan2(-back.Z, -back.X) * Angles.ToDegrees;
    }

    /// <summary>Where a place lies, as players tell one another.</summary>
    public static (int X, int Y) GameCoordinates(QelCityDef city, Vector3 place) => MapCoordinates.GameNumbers(RegionAt(city, place));
}
