/*
 * Maps names that the game asks for to makers. Some entries reuse a maker from another topic's
 * table, some freeze a moving fire picture at one time or draw lightning with a fixed seed, and
 * the rest use the functions below, which return coverage and brightness for x and y from -1 to 1.
 * Blaze builds on Wake.
 */
using static EffectArt.Painter;
using static System.MathF;

namespace EffectArt;

/// <summary>Single pictures that the game's own code asks for by name: orbs, discs, ribbons, weapon shimmer.</summary>
static class GamePictures
{
    /// <summary>
    /// The other tables are read while this one is built, so renaming a key such as glint there
    /// makes this initializer throw. Aliases share a maker but not a bitmap, because the cache goes
    /// by the name asked for.
    /// </summary>
    public static readonly Dictionary<string, EffectPictures.Maker> All = new()
    {
        ["twincle_01"] = LightPictures.All["glint"], ["eu_multi_shine"] = LightPictures.All["glint"], ["demage"] = LightPictures.All["rays"],
        ["oura_18"] = LightPictures.All["shock"],
        ["eu_circle"] = MagicSigns.All["seal"], ["portal_outsymbol"] = MagicSigns.All["seal"], ["portal_outcircle"] = MagicSigns.All["rune"],
        ["n-light-02red"] = LightPictures.All["ball"], ["n-light01-b"] = LightPictures.All["ball"], ["light-001_blue"] = LightPictures.All["ball"],
        ["exp-1"] = LightPictures.All["ball"], ["sp-1"] = LightPictures.All["ball"], ["exp"] = Still(256, Orb), ["sp"] = Still(256, Orb),
        ["circle_double"] = Still(256, Rings), ["01diamond"] = Still(256, Diamond), ["ouras_hue"] = Still(256, Aura),
        ["portal_twirl"] = Still(256, (x, y) => FirePictures.Wisp(x, y, 0.1f)),
        ["smoke3"] = Still(256, (x, y) => FirePictures.Smoke(x, y, 0.12f)),
        ["etc_mirage_fire"] = Still(256, (x, y) => FirePictures.Flame(x, y, 0.35f)),
        ["lightning"] = Lines(256, 0.05f, canvas => LightningPictures.Bolt(canvas, new Random(10))),
        ["lightning5"] = Lines(256, 0.05f, canvas => LightningPictures.Arcs(canvas, new Random(16))),
        ["gumsang-i-01"] = Still(256, (x, y) => Cut(x, y, 0.1f, 0.2f)),
        ["etc_mirage_sword_normal"] = Still(256, (x, y) => Wake(x, y, 2.6f)),
        ["etc_mirage_sword_smash"] = Still(256, (x, y) => Wake(x, y, 1.5f)), ["mirage_texture_hwan"] = Still(256, Blaze),
        ["option_texture"] = Shimmer(1), ["option_texture13"] = Shimmer(0.6f), ["option_texture14"] = Shimmer(1.5f),
        ["option_texture15"] = Shimmer(2.2f),
        ["option_texture20"] = Shimmer(3),
    };

    static (float, float) Orb(float x, float y)
    {
        float r = Length(x, y);
        // A core, a thin ring at 0.62 that is stronger at its top (factor 0.85) than at its bottom
        // (0.35), and a faint haze that ends at r = 1.
        return (Exp(-r * r * 14) + 0.5f * Bell(r - 0.62f, 0.05f) * (0.6f + 0.4f * y) + 0.2f * Max(1 - r, 0), 1);
    }

    static (float, float) Rings(float x, float y)
    {
        float r = Length(x, y);
        return (Bell(r - 0.9f, 0.02f) + 0.8f * Bell(r - 0.68f, 0.014f) + 0.22f * Pow(Min(r / 0.9f, 1), 5) * Step(0.95f, 0.9f, r), 1);
    }

    static (float, float) Diamond(float x, float y)
    {
        // Lines of equal d are rhombs; d = 0.92 is met at x = 0.54 and y = 0.92, so the gem is
        // taller than it is wide.
        float d = Abs(x) * 1.7f + Abs(y);
        return (Step(0.92f, 0.8f, d) * (0.45f + 0.55f * Step(0.1f, 0.85f, d))
            + Exp(-d * d * 9) * 0.5f, Math.Clamp(0.75f + 0.3f * y - 0.15f * x, 0, 1));
    }

    static (float, float) Aura(float x, float y)
    {
        float mist = Noise.Layers(x * 2.2f + 6, y * 2.2f + 6, 4, 4);
        return (Step(1, 0.3f, Length(x, y) + (mist - 0.5f) * 0.5f) * (0.25f + 0.75f * Step(0.35f, 0.7f, mist)), 1);
    }

    /// <summary>A standing crescent, sharp on the right.</summary>
    static (float, float) Cut(float x, float y, float bend, float wide)
    {
        // inside is 0 on the sharp edge and 1 where the fade to the left ends. taper is 0 at y =
        // -1 and y = 1, hence the lower bound on the divisor.
        float edge = 0.55f - bend * y * y * 1.3f, taper = Pow(Max(1 - y * y, 0), 0.8f), inside = (edge - x) / Max(wide * taper, 0.001f);
        float light = inside < 0 ? Bell(x - edge, 0.03f) : Max(Pow(Max(1 - inside, 0), 2.2f), Bell(x - edge, 0.05f));
        return (light * Step(0, 0.25f, taper), 1);
    }

    /// <summary>What a blade leaves behind it: bright where its point went, in streaks along its way.</summary>
    static (float, float) Wake(float x, float y, float thin)
    {
        float across = (y + 1) / 1.86f, streaks = 0.45f + 0.75f * Noise.Layers(y * 9 + 5, x * 0.7f + 5, 3, 4);
        // across is 0 at the bottom and 1 at the bright line, y = 0.86. A larger thin pulls the
        // light towards that line: half way up, 2.6 leaves 0.16 and 1.5 leaves 0.35.
        return (Bell(y - 0.86f, 0.05f) + (across < 1 ? 0.95f * Pow(across, thin) * streaks : 0), 1);
    }

    /// <summary>The same of a blade in rage: tongues of fire lick back from it.</summary>
    static (float, float) Blaze(float x, float y)
    {
        // Noise near 0.5 makes a tongue; the fifth power narrows it, so a value of 0.4 already
        // falls to 0.33.
        float bent = y + 0.5f * Noise.Layers(x * 2 + 9, y * 2 + 9, 2, 3), fire = Noise.Layers(x * 1.1f + 5, bent * 4.5f + 5, 4, 3),
            tongues = Pow(1 - Abs(2 * fire - 1), 5);
        return (0.6f * Wake(x, y, 1.5f).Item1 + tongues * (0.3f + 0.35f * (y + 1)) * Step(1, 0.8f, Abs(y)), 1);
    }

    /// <summary>Streaks that drift over a weapon. Opaque: the game adds the picture to the steel.</summary>
    static EffectPictures.Maker Shimmer(float fine) => Still(256, (x, y) =>
        (1, Pow(Step(0.3f, 0.85f, Noise.Tile((x + 1) / 2, (y + 1) / 2, (p, q) => Noise.Layers(p * 5 * fine + q * 3, q * 14 * fine, 3, 4))), 1.6f)));
}
