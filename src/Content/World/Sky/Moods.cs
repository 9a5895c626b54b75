/*
 * Holds ready-made values for sunlight, ambient light, fog and sky; the only calculation is the
 * scaling of sun directions to unit length. Most moods copy an earlier one and override part of
 * it, so a change to Afternoon or Evening reaches the moods built on them wherever these set no
 * value of their own. Static fields are filled from top to bottom, so a base such as Evening,
 * Side, Turn or Embers must stand above what copies it. An Hour is one shared object with writable
 * fields: vary it by a copy, since an assignment would change it for everyone who holds it.
 */
using Studio;

namespace World;

/// <summary>Times of day and weathers. Places vary them with `with`.</summary>
public static class Moods
{
    /// <summary>
    /// Points from the land towards the sun, with y up. Only the proportions of the arguments
    /// count: (2.5, 0.9, 1) has length 2.84 and ends with y = 0.32. Unit length matters because
    /// brightness is taken from the dot product with a normal, and Sky.Seen reads y as the sun's
    /// height.
    /// </summary>
    static Vector3 Sun(float x, float y, float z) => Vector3.Normalize(new(x, y, z));

    /// <summary>Warm afternoon over open land.</summary>
    public static readonly Air Afternoon = new()
    {
        SunDirection = Sun(-0.72f, 0.52f, -0.45f), SunColour = new(1, 0.85f, 0.62f), SunStrength = 2.9f, Wide = true,
        SkyLight = new(0.66f, 0.78f, 0.98f), SideLight = new(0.76f, 0.76f, 0.76f), GroundLight = new(0.66f, 0.62f, 0.48f), AmbientStrength = 1,
        Zenith = new(0.16f, 0.43f, 0.80f), Horizon = new(0.64f, 0.82f, 0.93f), FogColour = new(0.72f, 0.82f, 0.91f), FogStart = 450,
        FogEnd = 9000, Bloom = 0.10f,
        Contrast = 0.08f
    };

    /// <summary>Low gold sun between houses.</summary>
    public static readonly Air Evening = Afternoon with
    {
        SunDirection = Sun(-0.72f, 0.42f, -0.55f),
        SunColour = new(1, 0.81f, 0.54f),
        SunStrength = 3,
        SkyLight = new(0.68f, 0.78f, 0.96f),
        SideLight = new(0.80f, 0.75f, 0.74f),
        GroundLight = new(0.74f, 0.62f, 0.50f),
        AmbientStrength = 1.05f,
        FogColour = new(0.90f, 0.89f, 0.85f),
        FogStart = 500,
        FogEnd = 6800
    };

    /// <summary>Gold where the low sun falls, cool in the shade; stone keeps its own colour in both.</summary>
    public static readonly Hour Dusk = new(Afternoon with
    {
        SunDirection = Sun(-0.80f, 0.28f, 0.46f),
        SunColour = new(1, 0.70f, 0.40f),
        SunStrength = 2.5f,
        SkyLight = new(0.52f, 0.62f, 0.80f),
        SideLight = new(0.56f, 0.58f, 0.63f),
        GroundLight = new(0.52f, 0.46f, 0.41f),
        AmbientStrength = 0.95f,
        Zenith = new(0.22f, 0.42f, 0.70f),
        Horizon = new(1, 0.82f, 0.64f),
        FogColour = new(0.76f, 0.68f, 0.64f),
        FogStart = 200,
        FogEnd = 5200,
        Bloom = 0.20f
    })
    {
        // Night without Stars: Sky.Draw looks at Stars alone, so dusk gets clouds and haze but
        // neither stars nor moon. LampAmbient is far above the default because daylight still
        // fills the shade.
        Night = true, CloudTone = new(0.98f, 0.76f, 0.62f), LampAmbient = new(0.30f, 0.30f, 0.42f)
    };

    /// <summary>
    /// The light comes from SunDirection, while the moon's disc is placed by Hour.Moon, here left
    /// at its default. Moving one does not move the other.
    /// </summary>
    public static readonly Hour Night = new(Afternoon with
    {
        SunDirection = Sun(0.55f, 0.65f, -0.35f),
        SunColour = new(0.70f, 0.80f, 1),
        SunStrength = 0.44f,
        Disc = 0,
        SkyLight = new(0.46f, 0.53f, 0.72f),
        SideLight = new(0.42f, 0.46f, 0.60f),
        GroundLight = new(0.35f, 0.36f, 0.45f),
        AmbientStrength = 0.46f,   // the fields before the towns have no lamps
        Zenith = new(0.05f, 0.08f, 0.20f),
        Horizon = new(0.22f, 0.26f, 0.44f),
        FogColour = new(0.17f, 0.21f, 0.33f),
        FogStart = 300,
        FogEnd = 9000,
        Bloom = 0.22f,
        Contrast = 0.06f,
        Exposure = 0.5f
    })
    {
        // Stars brings both the stars and the moon in Sky.Draw; Night alone would bring neither.
        Night = true, Stars = true, CloudTone = new(0.55f, 0.6f, 0.8f)
    };

    /// <summary>
    /// The fog ends at 1900, well before the clouds at 3400, so Sky.Draw gives them the plain fog
    /// colour and an opacity of 1 - 0.8 = 0.2. The sun's direction and the ambient strength stay
    /// those of Afternoon.
    /// </summary>
    public static readonly Hour Rain = new(Afternoon with
    {
        SunColour = new(0.86f, 0.92f, 1),
        SunStrength = 0.7f,
        Disc = 0,
        SkyLight = new(0.64f, 0.70f, 0.78f),
        SideLight = new(0.58f, 0.64f, 0.70f),
        GroundLight = new(0.40f, 0.44f, 0.44f),
        Zenith = new(0.42f, 0.49f, 0.57f),
        Horizon = new(0.62f, 0.69f, 0.74f),
        FogColour = new(0.58f, 0.66f, 0.71f),
        FogStart = 80,
        FogEnd = 1900
    })
    { Rain = true, CloudTone = new(0.52f, 0.56f, 0.62f) };

    // airs of single places
    public static readonly Air Misty = Afternoon with
    {
        FogColour = new(0.72f, 0.83f, 0.89f),
        FogStart = 150,
        FogEnd = 4600,
        SunStrength = 2.6f,
        SunDirection = Sun(-0.8f, 0.42f, 0.30f)
    };

    /// <summary>
    /// Only an Air: clouds, lamps and haze come from the Hour it is put into. Fog is half thick at
    /// 795, midway between 90 and 1500.
    /// </summary>
    public static readonly Air Gloom = Afternoon with
    {
        SunColour = new(0.95f, 0.90f, 0.62f),
        SunStrength = 1.5f,
        SkyLight = new(0.56f, 0.68f, 0.66f),
        SideLight = new(0.60f, 0.66f, 0.58f),
        GroundLight = new(0.42f, 0.46f, 0.34f),
        Zenith = new(0.34f, 0.48f, 0.52f),
        Horizon = new(0.66f, 0.72f, 0.60f),
        FogColour = new(0.60f, 0.66f, 0.54f),
        FogStart = 90,
        FogEnd = 1500,
        Bloom = 0.16f
    };

    /// <summary>
    /// Takes its fog distances from Afternoon, so clouds at 3400 are sunk by (3400 - 450) / 8550 =
    /// 0.35. The positive x puts the sun on the other side from Afternoon's.
    /// </summary>
    public static readonly Air Coast =
        Afternoon with { SunDirection = Sun(0.55f, 0.52f, -0.62f), SunStrength = 2.8f, FogColour = new(0.74f, 0.86f, 0.93f) };

    /// <summary>
    /// Less sun and half as much ambient light again as Afternoon flatten the contrast between lit
    /// and shaded sides. SunColour, GroundLight and the sun's direction are inherited.
    /// </summary>
    public static readonly Air Wood = Afternoon with
    {
        SunStrength = 2.5f,
        SkyLight = new(0.56f, 0.70f, 0.72f),
        SideLight = new(0.60f, 0.68f, 0.60f),
        AmbientStrength = 1.5f,
        Exposure = 0.35f,
        Zenith = new(0.34f, 0.54f, 0.62f),
        Horizon = new(0.70f, 0.82f, 0.76f),
        FogColour = new(0.58f, 0.70f, 0.64f),
        FogStart = 120,
        FogEnd = 1900,
        Bloom = 0.16f
    };

    /// <summary>
    /// Fog closes at 1300, nearer than in any other mood here, so what lies farther away shows only
    /// FogColour; keep that close to Horizon or the land's edge will stand out against the sky.
    /// </summary>
    public static readonly Air Cursed = Afternoon with
    {
        SunColour = new(0.80f, 0.82f, 1),
        SunStrength = 1.5f,
        SkyLight = new(0.62f, 0.62f, 0.82f),
        SideLight = new(0.60f, 0.58f, 0.70f),
        GroundLight = new(0.42f, 0.38f, 0.46f),
        Zenith = new(0.36f, 0.36f, 0.54f),
        Horizon = new(0.66f, 0.64f, 0.76f),
        FogColour = new(0.58f, 0.56f, 0.68f),
        FogStart = 80,
        FogEnd = 1300,
        Bloom = 0.16f
    };

    // front-end scenes: the sun of all three shines from one side, so that people are lit alike
    static readonly Vector3 Side = Sun(2.5f, 0.9f, 1);

    /// <summary>
    /// HighClouds is needed because this fog ends at 2500, before the clouds at 3400: without it
    /// they would be drawn in plain fog colour at opacity 0.2. The haze still uses the real fog, at
    /// strength 0.75.
    /// </summary>
    public static readonly Hour Turn = new(Evening with
    {
        SunDirection = Side,
        SunColour = new(1, 0.84f, 0.60f),
        SkyLight = new(0.70f, 0.79f, 0.95f),
        SideLight = new(0.82f, 0.77f, 0.75f),
        AmbientStrength = 1.08f,
        Zenith = new(0.18f, 0.44f, 0.78f),
        Horizon = new(0.72f, 0.84f, 0.90f),
        FogColour = new(0.82f, 0.86f, 0.87f),
        FogStart = 1200,
        FogEnd = 2500,
        Disc = 0.6f
    })
    { Haze = 0.75f, HighClouds = true };

    /// <summary>
    /// Copies only the Air of Turn, which brings along Side and Disc. Haze and HighClouds belong to
    /// the Hour and would fall back to their defaults if not set again. Another CloudSeed gives
    /// another arrangement of clouds.
    /// </summary>
    public static readonly Hour Beach = new(Turn.Air with
    {
        SunColour = new(1, 0.88f, 0.68f),
        SunStrength = 2.9f,
        SkyLight = new(0.68f, 0.80f, 0.97f),
        SideLight = new(0.82f, 0.79f, 0.77f),
        GroundLight = new(0.78f, 0.68f, 0.54f),
        AmbientStrength = 1.05f,
        Zenith = new(0.16f, 0.44f, 0.82f),
        Horizon = new(0.68f, 0.84f, 0.93f),
        FogColour = new(0.80f, 0.87f, 0.91f),
        FogStart = 3900,
        FogEnd = 6650
    })
    { Haze = 0.8f, CloudSeed = 9, HighClouds = true };

    /// <summary>
    /// Keeps the shared Side direction but turns the sun into weak blue light, with Disc at 0.
    /// GroundLight is the darkest of the three ambient colours, so undersides sink first.
    /// </summary>
    public static readonly Hour Moonlit = new(Evening with
    {
        SunDirection = Side,
        SunColour = new(0.62f, 0.76f, 1),
        SunStrength = 0.95f,
        Disc = 0,
        SkyLight = new(0.38f, 0.50f, 0.80f),
        SideLight = new(0.30f, 0.36f, 0.60f),
        GroundLight = new(0.18f, 0.20f, 0.32f),
        AmbientStrength = 0.46f,
        Zenith = new(0.05f, 0.085f, 0.21f),
        Horizon = new(0.27f, 0.36f, 0.56f),
        FogColour = new(0.20f, 0.27f, 0.44f),
        FogStart = 950,
        FogEnd = 2800,
        Bloom = 0.16f,
        Contrast = 0.06f,
        Exposure = 0.42f
    })
    {
        // With Haze and Clouds at 0 and Stars left false, Sky.Draw adds nothing for this hour.
        // Lamps are weaker and reach less far than the defaults of 1.5 and 130.
        Night = true, Haze = 0, Clouds = 0, Lamp = new(1.0f, 0.47f, 0.15f), LampAmbient = new(0.035f, 0.055f, 0.15f), LampStrength = 0.8f,
        LampReach = 110, Halo = 13
    };

    // the road cities: one hour for each, and one night for all
    /// <summary>Hot late afternoon: gold sun from the side, dust in the air.</summary>
    public static readonly Hour Dust = new(Evening with
    {
        SunDirection = Sun(-0.80f, 0.40f, -0.44f),
        SunColour = new(1, 0.79f, 0.50f),
        SkyLight = new(0.76f, 0.76f, 0.84f),
        GroundLight = new(0.84f, 0.62f, 0.44f),
        SideLight = new(0.84f, 0.72f, 0.66f),
        Zenith = new(0.16f, 0.50f, 0.78f),
        Horizon = new(0.72f, 0.84f, 0.86f),
        FogColour = new(0.97f, 0.84f, 0.66f),
        FogStart = 350,
        FogEnd = 5600
    })
    {
        // Nine clouds leave most of the sky open. Fog from 350 to 5600 sinks them by 0.58, which
        // leaves an opacity of 1 - 0.8 * 0.58 = 0.54.
        Clouds = 9, CloudSeed = 8, CloudTone = new(0.98f, 0.88f, 0.78f)
    };

    /// <summary>Thin cold air of a bright morning: white sun, blue shade, nothing hidden by haze.</summary>
    public static readonly Hour Crisp = new(Evening with
    {
        SunDirection = Sun(-0.62f, 0.50f, -0.60f),
        SunColour = new(1, 0.93f, 0.80f),
        SunStrength = 2.9f,
        SkyLight = new(0.62f, 0.76f, 1),
        SideLight = new(0.72f, 0.78f, 0.90f),
        GroundLight = new(0.62f, 0.66f, 0.70f),
        Zenith = new(0.08f, 0.30f, 0.70f),
        Horizon = new(0.56f, 0.78f, 0.96f),
        FogColour = new(0.78f, 0.87f, 0.98f),
        FogStart = 900,
        FogEnd = 11000
    })
    {
        // The late fog start keeps the clouds firm: they are sunk by only 2500 / 10100 = 0.25 and
        // stay 0.80 opaque.
        Clouds = 30, CloudSeed = 5, CloudTone = new(0.95f, 0.96f, 1)
    };

    /// <summary>Rose hour before sunset.</summary>
    public static readonly Hour Rose = new(Evening with
    {
        SunDirection = Sun(-0.66f, 0.40f, -0.64f),
        SunColour = new(1, 0.78f, 0.58f),
        SunStrength = 2.9f,
        SkyLight = new(0.72f, 0.74f, 0.96f),
        SideLight = new(0.86f, 0.74f, 0.78f),
        GroundLight = new(0.80f, 0.64f, 0.56f),
        AmbientStrength = 1.2f,
        Zenith = new(0.10f, 0.38f, 0.74f),
        Horizon = new(0.70f, 0.80f, 0.92f),
        FogColour = new(0.95f, 0.80f, 0.78f),
        FogStart = 700,
        FogEnd = 7600
    })
    {
        // Count and seed are the same as in Embers, so the clouds of both hours stand in the same
        // places and differ only in colour and opacity. Change them together to keep that.
        Clouds = 26, CloudSeed = 12, CloudTone = new(1.0f, 0.82f, 0.80f)
    };

    /// <summary>Last light in a ravine: the sky still green-blue, fires already lit.</summary>
    public static readonly Hour Embers = new(Evening with
    {
        SunDirection = Sun(-0.45f, 0.50f, -0.62f),
        SunColour = new(0.90f, 0.70f, 0.72f),
        SunStrength = 0.36f,
        Disc = 0,
        SkyLight = new(0.46f, 0.60f, 0.82f),
        SideLight = new(0.46f, 0.48f, 0.66f),
        GroundLight = new(0.40f, 0.34f, 0.42f),
        AmbientStrength = 0.62f,
        Zenith = new(0.04f, 0.17f, 0.38f),
        Horizon = new(0.34f, 0.50f, 0.64f),
        FogColour = new(0.68f, 0.47f, 0.42f),
        FogStart = 600,
        FogEnd = 5600,
        Bloom = 0.20f,
        Contrast = 0.07f,
        Exposure = 0.2f
    })
    {
        // Lamps are stronger, wider and larger in halo than the defaults, to carry a scene whose
        // sun has only 0.36 of strength. Starlit inherits these lamp values.
        Night = true, Clouds = 26, CloudSeed = 12, CloudTone = new(0.62f, 0.50f, 0.62f), LampAmbient = new(0.13f, 0.16f, 0.26f),
        Lamp = new(1.0f, 0.46f, 0.14f), LampStrength = 2.2f, LampReach = 150, Halo = 17
    };

    /// <summary>
    /// Copies the whole Hour, unlike the moods above, so Night, the lamps and the cloud count and
    /// seed come from Embers. Air needs its own nested copy to keep values such as Disc, Exposure
    /// and AmbientStrength. The moon stands at about 22 degrees, against 16 by default.
    /// </summary>
    public static readonly Hour Starlit = Embers with
    {
        Stars = true,
        Moon = new(0.06f, 0.40f, 1),
        CloudTone = new(0.42f, 0.46f, 0.62f),
        Air = Embers.Air with
        {
            SunDirection = Sun(0.30f, 0.80f, -0.35f),
            SunColour = new(0.70f, 0.80f, 1),
            SunStrength = 0.5f,
            SkyLight = new(0.48f, 0.56f, 0.74f),
            SideLight = new(0.44f, 0.48f, 0.62f),
            GroundLight = new(0.40f, 0.38f, 0.46f),
            Zenith = new(0.04f, 0.08f, 0.20f),
            Horizon = new(0.18f, 0.26f, 0.44f),
            FogColour = new(0.15f, 0.20f, 0.31f),
            FogStart = 400,
            FogEnd = 12000
        }
    };
}
