namespace Client;

/// <summary>The weather of a city at a time. All players of a city have the same, without anybody telling them.</summary>
public static class WeatherRolls
{
    const int WindowSeconds = 240;

    /// <summary>Cities of one land share its climate.</summary>
    public static int ResolveClimateKey(int cityId) => cityId switch
    {
        Towns.Donwhang or Towns.Desert or Towns.DonwhangCave or Towns.ThiefDen => 2,
        Towns.Hotan or Towns.RocMountain or Towns.RocSummit or Towns.HotanGorge => 3,
        Towns.Constantinople or Towns.Valley => 4,
        Towns.Samarkand => 5,
        Towns.Alexandria or Towns.PharaohTomb => 6,
        _ => 1,
    };

    /// <summary>Hours ahead of UTC.</summary>
    public static int GetCityUtcOffset(int cityId) => cityId switch
    {
        Towns.Jangan or Towns.JanganTomb => 8,
        Towns.Donwhang or Towns.Desert or Towns.DonwhangCave or Towns.ThiefDen => 6,
        Towns.Hotan or Towns.Samarkand or Towns.RocMountain or Towns.RocSummit or Towns.HotanGorge => 5,
        Towns.Constantinople or Towns.Valley => 3,
        Towns.Alexandria or Towns.PharaohTomb => 2,
        _ => 7,
    };

    /// <summary>The city's time of day, 0..1 from midnight.</summary>
    public static float GetNormalizedRegionDayTime(int cityId, DateTime utc) =>
        (float)(utc.AddHours(GetCityUtcOffset(cityId)).TimeOfDay.TotalSeconds / 86400);

    /// <summary>A number from 0 to 1 that is the same for everybody during four minutes.</summary>
    public static float Chance(int cityId, DateTime utc)
    {
        uint window = (uint)(new DateTimeOffset(utc, TimeSpan.Zero).ToUnixTimeSeconds() / WindowSeconds);
        uint h = unchecked(((uint)cityId * 0x9E3779B1) ^ (window * 0x85EBCA77));
        h ^= h >> 13;
        h = unchecked(h * 0xC2B2AE3D);
        return ((h >> 16) ^ (h & 0xFFFF)) / 65535f;
    }

    public static QelWeatherKind Pick(float chance, QelCityClimateDef? climate)
    {
        if (climate == null) return QelWeatherKind.Clear;
        float rain = climate.rainChance, snow = rain + climate.snowChance, sand = snow + climate.sandChance;
        return chance < 0.35f * rain ? QelWeatherKind.Storm
            : chance < rain ? QelWeatherKind.Rain
            : chance < snow ? QelWeatherKind.Snow
            : chance < sand ? QelWeatherKind.Sandstorm
            : chance < sand + climate.cloudChance ? QelWeatherKind.Cloudy
            : QelWeatherKind.Clear;
    }
}
