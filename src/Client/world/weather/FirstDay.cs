namespace Client;

/// <summary>
/// A newcomer sees the sun first, whatever time it is: his day begins in the morning and goes by as he grows. On the last level of it his time turns
/// into that which everybody else has.
/// </summary>
static class FirstDay
{
    const int LastLevel = 5;
    const float Morning = 8.5f / 24, Afternoon = 16f / 24;

    /// <summary>No cloud hides it before he has seen the land.</summary>
    public static bool IsFair(QelSavedCharacter? hero) => hero is { level: 1 };

    /// <summary>The city's time of day as this hero sees it, 0..1 from midnight.</summary>
    public static float TimeFor(QelSavedCharacter? hero, int cityId, DateTime utc)
    {
        float time = WeatherRolls.GetNormalizedRegionDayTime(cityId, utc);
        if (hero == null || hero.level > LastLevel) return time;
        float share = hero.maxExp > 0 ? Math.Clamp((float)hero.exp / hero.maxExp, 0, 1) : 0;
        if (hero.level < LastLevel) return float.Lerp(Morning, Afternoon, (hero.level - 1 + share) / (LastLevel - 1));
        float way = time - Afternoon, seen = Afternoon + share * (way - MathF.Round(way));   // the shorter way round the clock
        return seen - MathF.Floor(seen);
    }
}
