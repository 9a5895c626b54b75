using static Artwork.Energy;
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Every skill is a little painting: a depth, an energy, one subject. Active ones are round, passive ones square.</summary>
static partial class Skills
{
    static Art Arrow(Art a, float x, float y, float turn, float size, Energy tail) => a.Placed(x, y, turn, size, () =>
    {
        a.Fill(Poly(new(40, 6), new(60, 6), new(52, 190), new(48, 190)), tail.Mid, 0.7f, 3, SKBlendMode.Screen);
        a.Solid(Box(46, 10, 8, 88, 1), Mat.Dyed(0xa06a34, 0.3f), Edge.Round, 3, 1)
            .Solid(Twin("M49.8 -20 L70 22 L58 16 L49.8 20 Z"), Mat.Steel, Edge.Ridge, 4, 1.4f);
        foreach (int s in new[] { -1, 1 })
            a.Solid(Poly(new(50, 70), new(50 + s * 12, 82), new(50 + s * 12, 110), new(50, 100)), Mat.Dyed(0xe04838, 0.1f), Edge.Round, 2, 1);
        a.Glow(50, -4, 26, tail.Bright, 0.7f);
    });

    static Art Punch(Art a, Energy e) => Props.Clench(a.Depth(e, 50, 52).Blaze(e, 50, 58, 54, 0.5f, 0.95f), 50, 54, 0.74f, 0, Mat.Skin);

    static Art Wings(Art a, Material m, float y = 44, float size = 0.56f, float out_ = 27)
    {
        a.Solid(Marks.Wing.At(50 + out_, y, size, -10), m, Edge.Round, 4, 1.2f);
        return a.Solid(Marks.Wing.Flipped().At(50 - out_, y, size, 10), m, Edge.Round, 4, 1.2f);
    }

    static Art Meteor(Art a, float x, float y, float size) => a.Placed(x, y, 0, size, () =>
    {
        a.Fill(Poly(new(34, 34), new(130, -80), new(66, 66)), 0xff5010, 0.75f, 5, SKBlendMode.Screen)
            .Fill(Poly(new(40, 40), new(112, -50), new(60, 60)), 0xffd060, 0.8f, 3, SKBlendMode.Screen);
        a.Solid(Soft(50, 26, 70, 34, 76, 54, 62, 74, 40, 76, 26, 60, 30, 38), new(0x3a0a02, 0xc04010, 0xfff090) { Grain = 4 }, Edge.Puff, 10, 1.2f);
    });

    /// <summary>A heart that beats for one element.</summary>
    static Art Heart(Art a, Energy e, uint tone, SKPath sign) => a.Depth(e, 50, 44).Rays(e, 50, 46)
        .Put(Marks.Heart, Mat.Dyed(tone, 0.8f).Edged(Mat.Brass, 5), 50, 52, 0.76f, 0, Edge.Puff, 14).Mark(sign, 50, 50, 0.4f, 0xfff8e0);

    static Art Stones(Art a, float y, float reach, int n, uint tone = 0x9a7040)
    {
        for (int i = 0; i < n; i++)
        {
            float t = MathF.PI * (i + 0.5f) / n, x = 50 - reach * MathF.Cos(t), v = y + reach * 0.3f * MathF.Sin(t);
            a.Gem(Corners(x, v, 6, 9, 12 + 4 * Hash(i, 2), i * 37), 0.5f, tone, 1);
        }
        return a;
    }

    static readonly Material PlainSteel = Mat.Steel with { Metal = 0.5f };

    public static readonly Dictionary<string, Action<Art>> Paintings = new(China.Concat(Europe).Concat(EuropeLater));

    /// <summary>Plain blows: one for the fist and one for every weapon.</summary>
    static readonly string[] Blows =
    [
        "china/sword", "china/spear", "china/bow", "europe/sword", "europe/tsword", "europe/axe", "europe/darkstaff", "europe/tstaff",
        "europe/crossbow", "europe/dagger", "europe/harp", "europe/staff"
    ];

    static readonly (string Name, Energy Light, Action<Art> Draw)[] Masteries =
    [
        ("china/mastery_sword", Steel, a => a.Armed("china/sword", 4, 46, 50, 0.72f).Armed("china/shield", 4, 64, 62, 0.4f)),
        ("china/mastery_spear", Earth, a =>
        {
            a.Armed("china/tblade", 4, 50, 50, 0.74f);
            a.Mirrored(() => a.Armed("china/spear", 4, 50, 50, 0.74f));
        }),
        ("china/mastery_bow", Wind, a => a.Armed("china/bow", 4, 50, 50, 0.74f)),
        ("china/mastery_cold", Frost, a => a.Shine(Marks.Snow, Frost, 50, 50, 0.62f)),
        ("china/mastery_lightning", Storm, a => a.Shine(Marks.Bolt, Storm, 50, 50, 0.7f)),
        ("china/mastery_fire", Fire, a => a.Shine(Marks.Flame, Fire, 50, 48, 0.66f)),
        ("china/mastery_water", Sea, a => a.Shine(Marks.Drop, Sea, 50, 47, 0.62f)),
        ("europe/eu_warrior", Steel, a => a.Armed("europe/axe", 4, 50, 50, 0.76f)),
        ("europe/eu_wizard", Fire, a => a.Armed("europe/tstaff", 4, 50, 50, 0.78f)),
        ("europe/eu_rog", Venom, a => a.Armed("europe/dagger", 4, 50, 50, 0.78f)),
        ("europe/eu_warlock", Shadow, a => a.Armed("europe/darkstaff", 4, 50, 50, 0.78f)),
        ("europe/eu_bard", Song, a => a.Armed("europe/harp", 4, 50, 50, 0.66f)),
        ("europe/eu_cleric", Holy, a => a.Armed("europe/staff", 4, 50, 50, 0.78f)),
    ];

    /// <summary>A school's badge: its sign on a disc of its light, in a wreath of metal; the focused one shines.</summary>
    static void School(Art a, Energy light, Action<Art> sign, bool focus)
    {
        if (focus) a.Glow(50, 50, 54, light.Bright, 1);
        for (int i = 0; i < 12; i++)
            a.Solid(Twin("M49.8 -4 L56 6 L54 14 L49.8 14 Z").Turned(i * 30), focus ? Mat.Brass : Mat.Bronze, Edge.Ridge, 3, 0.9f);
        a.Solid(Disc(50, 50, 43), focus ? Mat.Brass : Mat.Bronze, Edge.Round, 5, 1.2f);
        a.Canvas.Save();
        a.Canvas.ClipPath(Disc(50, 50, 37), antialias: true);
        a.Depth(light, 50, 46, focus ? 90 : 66, focus ? 1.1f : 0.7f);
        if (focus) a.Rays(light, 50, 50, 60, 1);
        a.Canvas.Restore();
        sign(a);
    }

    static readonly string[] Passive =
    [
        "china/sword_passive_a", "china/spear_passive_a", "china/bow_passive_a", "china/cold_passive_a", "china/water_passive_a",
        "china/water_life_a",
        "europe/warrior_passive_a", "europe/rog_passive_a", "europe/warlock_mindp_damage_a", "europe/warlock_mindp_maintain_a",
        "europe/wizard_spiritp_fire_a", "europe/wizard_spiritp_psychic_a", "europe/wizard_spiritp_cold_a", "europe/wizard_spiritp_earth_a",
        "europe/wizard_manap_range_a", "europe/wizard_manap_decrease_a",
        "europe/warrior_shieldarm_a", "europe/rog_shadow_a", "europe/warlock_mindp_bless_a"
    ];

    static readonly string[] Buffs =
    [
        "china/sword_shieldpd_a", "china/cold_bingbyeok_a", "china/cold_shield_a", "china/fire_shield_a", "china/fire_ganggi_a",
        "china/lightning_gyeonggong_a", "europe/warrior_guard_iron_a", "europe/wizard_eartha_area_a", "europe/rog_stealth_a",
        "europe/bard_speedupa_move_a", "europe/bard_tambour_a", "europe/cleric_bless_a"
    ];

    public static IEnumerable<Icon> All()
    {
        const string at = "icon/skill/";
        foreach (var (name, draw) in Paintings) yield return new(at + name, Passive.Contains(name) ? Back.Square : Back.Round, 0, draw);
        foreach (string name in Buffs)
            yield return new($"{at}{name}_off", Back.Round, 0, a =>
            {
                Paintings[name](a);
                a.Ash();
            })
            { Like = at + name };
        yield return new(at + "base_punch", Back.Round, 0, a => a.Depth(Steel, 50, 50, 70, 0.5f).Rays(Steel, 50, 50, 60, 1).Clenched(50, 54, 0.74f));
        foreach (string weapon in Blows)
            yield return new($"{at}base_{weapon.Replace('/', '_')}", Back.Round, 0, a =>
            {
                a.Depth(Steel, 56, 40, 90, 0.9f);
                if (weapon.Contains("bow") || weapon.Contains("staff") || weapon.Contains("harp")) a.Streaks(Steel, 0.9f, -45);
                else a.Arc(Steel, 50, 50, 0.96f, weapon.StartsWith("china") ? 0 : -90);
                a.Armed(weapon, 3, 50, 52, weapon == "europe/tsword" ? 1 : weapon == "europe/sword" ? 0.66f : 0.8f);
            });
        foreach (var (name, light, sign) in Masteries) foreach (bool focus in new[] { false, true })
            yield return new("icon/skillmastery/" + name + (focus ? "_focus" : ""), Back.Bare, 0, a => School(a, light, sign, focus))
            { Like = focus ? "icon/skillmastery/" + name : "" };
    }
}
