/*
 * Derives the light of the day and the chances of weather from two small tables. Profile tints the
 * moments of Day through Colour, once for the fallback and twice for each land, as town and as
 * field. Climates then points to those profiles by the same ids, 100 and 200 plus the land's key,
 * so both sums must change together. Day and Lands must stay above the arrays that read them,
 * because static fields are filled in order.
 */
namespace GameData;

/// <summary>The colours of a day and the weather of each land.</summary>
public static class Weather
{
    /// <summary>Eight moments; the last equals the first, since nothing blends across midnight.</summary>
    static readonly (float T, int Sun, int Air, int Fog, int Top, int Low)[] Day =
    [
        (0, 0x5A6E9E, 0x59617E, 0x3A4664, 0x1A2444, 0x3E4C72), (0.22f, 0xF0A890, 0x7E7488, 0xB89AA0, 0x54648E, 0xF0B4A0),
        (0.3f, 0xFFE0B8, 0x9C98A0, 0xC8C4C0, 0x6A94CC, 0xF0DCC4),
        (0.5f, 0xFFF4DE, 0xA4A8AE, 0xB8CCD8, 0x5C96D8, 0xC4DCEA), (0.7f, 0xFFE4B4, 0xA09A98, 0xD0C4B0, 0x6088C0, 0xF0D8B0),
        (0.78f, 0xFFA060, 0x887478, 0xC88C70, 0x4C5688, 0xF89C68),
        (0.88f, 0x8A86B4, 0x646684, 0x5E5E80, 0x283258, 0x806A88), (1, 0x5A6E9E, 0x59617E, 0x3A4664, 0x1A2444, 0x3E4C72),
    ];

    /// <summary>
    /// A negative warm cools the colour. A haze of 0 keeps it as it is, and 1 would make it wholly
    /// grey.
    /// </summary>
    static float[] Colour(int c, float warm, float haze)
    {
        // Red is scaled up and blue down while green stays: 0xFFA060 with warm 0.1 gives about
        // 1.1, 0.63 and 0.34.
        float[] rgb = [(c >> 16 & 255) / 255f * (1 + warm), (c >> 8 & 255) / 255f, (c & 255) / 255f * (1 - warm)];
        // Taken after warming and before the clamp, so the grey keeps part of the tint's
        // brightness.
        float grey = (rgb[0] + rgb[1] + rgb[2]) / 3;
        // Each channel moves towards the grey: 0.9, 0.6, 0.3 with haze 0.1 become 0.87, 0.6, 0.33.
        // The clamp comes last because warming can push red above 1.
        return [.. rgb.Select(v => Math.Clamp(v + (grey - v) * haze, 0, 1))];
    }

    /// <summary>
    /// Ambient light and the top of the sky take half the warmth. Clouds reuse the horizon colour
    /// with no warmth and a fixed haze, so they look alike in all lands.
    /// </summary>
    static Daylight Profile(int id, string name, float warm, float haze) => new()
    {
        id = id, name = name,
        slots = [.. Day.Select(d => new Hour
        {
            t = d.T, sun = Colour(d.Sun, warm, haze), amb = Colour(d.Air, warm / 2, haze), fog = Colour(d.Fog, warm, haze),
            skyTop = Colour(d.Top, warm / 2, haze), skyHor = Colour(d.Low, warm, haze), cloud = Colour(d.Low, 0, 0.4f)
        })],
    };

    /// <summary>
    /// Key is the city id and must stay below 100, or town and field ids would overlap. The four
    /// chances of a row add up to less than 1, as 0.52 for the steppe.
    /// </summary>
    static readonly (int Key, string Name, float Warm, float Haze, float Rain, float Snow, float Sand, float Cloud)[] Lands =
    [
        (1, "river", 0.02f, 0, 0.12f, 0.02f, 0, 0.3f), (2, "desert", 0.07f, 0.1f, 0, 0, 0.22f, 0.12f),
        (3, "steppe", 0.05f, 0.08f, 0.12f, 0, 0.1f, 0.3f), (4, "coast", 0.04f, 0, 0.12f, 0, 0, 0.3f),
        (5, "oasis", 0.06f, 0.08f, 0.05f, 0, 0.16f, 0.2f), (6, "mountain", -0.03f, 0.12f, 0.12f, 0.05f, 0, 0.3f)
    ];

    /// <summary>Profile 15 is the one that everything falls back to.</summary>
    public static readonly Daylight[] Profiles =
    [
        Profile(15, "plain", 0.02f, 0), .. Lands.SelectMany(l =>
            new[]
            {
                Profile(100 + l.Key, l.Name + " town", l.Warm + 0.05f, l.Haze), Profile(200 + l.Key, l.Name + " field", l.Warm - 0.03f, l.Haze + 0.1f)
            })
    ];

    /// <summary>
    /// The desert, key 2, gets town profile 102 with warmth 0.12 and field profile 202 with warmth
    /// 0.04 and more haze.
    /// </summary>
    public static readonly Climate[] Climates = [.. Lands.Select(l => new Climate
    {
        cityId = l.Key, name = l.Name, townEnvId = 100 + l.Key, fieldEnvId = 200 + l.Key, climate = l.Name, rainChance = l.Rain, snowChance = l.Snow,
        sandChance = l.Sand, cloudChance = l.Cloud
    })];
}
