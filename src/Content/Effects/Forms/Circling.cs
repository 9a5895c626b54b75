using static EffectArt.Keys;
using static EffectArt.Kit;

namespace EffectArt;

/// <summary>Things that circle a body as long as a blessing lasts: each tells at a glance which one it is. All start on the ground.</summary>
static class Circling
{
    static Emitter Round(Emitter e, float turn, float height) =>
        e with { OrbitBan = Ways.RoundSlowly, RotY = turn, Pos = new(0, height + (e.Pos?.Y ?? 0), 0) };

    /// <summary>Signs that face the viewer, each in a glow of its own.</summary>
    static IEnumerable<Emitter> Signs(Palette p, string[] signs, Tone tone, float size, float height, float climb)
    {
        for (int k = 0; k < signs.Length; k++)
        {
            float turn = 360f * k / signs.Length, y = height + climb * (k % 2 == 0 ? 1 : -1);
            yield return Round(Flare("glow", 1.5f, Steady(p.Main, 0.3f), Breathe(size * 1.9f, size * 2.4f)), turn, y);
            yield return Round(Flare(signs[k], 3, Steady(tone, 1), Breathe(size, size * 1.08f)), turn, y).Painted();
        }
    }

    /// <summary>Skulls with burning eyes circle the body; ghostly flames stream from them.</summary>
    public static IEnumerable<Emitter> Skulls(Palette p)
    {
        const int count = 3;
        const float size = 3.7f;   // of a head: larger ones would hide the fight
        Tone bone = p.Hot.To(0xFFFFFF, 0.75f);
        yield return Floor("glow", 1.4f, Steady(p.Mist, 0.7f), Breathe(20, 22), 0.3f).Painted();
        yield return Floor("seal", 6, Steady(p.Main, 0.6f), Sizes((0, 17, 17)), 0.4f, 0, -40).Hot();
        for (int k = 0; k < count; k++)
        {
            Emitter Round(Emitter e) =>
                e with { OrbitBan = Ways.RoundSlowly, RotY = 360f * k / count, Pos = new(0, 7 + 3.6f * k + (e.Pos?.Y ?? 0), 0) };
            yield return Round(Flare("glow", 1.5f, Steady(p.Main, 0.3f), Breathe(size * 2.1f, size * 2.5f)));
            yield return Round(Throw("flame", 5, 0, 0, 0, 0.75f, Auras.Licking(p, 0.6f), Sizes((0, 3, 3), (0.4f, 3.3f, 5), (1, 1.8f, 5)),
                0.75f * size)).Film().Standing().Stream();
            yield return Round(Flare("skull", 3, Steady(bone, 1), Breathe(size, size * 1.06f))).Painted();
            yield return Round(Flare("gaze", 3, Steady(p.Hot, 1), Breathe(size, size * 1.06f))).Hot();
        }
    }

    /// <summary>A stave winds around the body, and notes ride on it.</summary>
    public static IEnumerable<Emitter> Song(Palette p)
    {
        yield return Floor("ring", 1.2f, Steady(p.Main, 0.6f), Breathe(16, 18), 0.4f, 0, 60).Hot();
        for (int line = 0; line < 3; line++)
            yield return Ribbon("ribbon", 6, Steady(p.Main.To(p.Hot, 0.3f), 0.9f), 0.55f, Ways.RoundSlowly).Hot() with
            {
                Pos = new(0, 7.6f + 1.5f * line, 0)
            };
        foreach (var e in Signs(p, ["note", "notes", "note"], p.Hot, 5.2f, 9.6f, 0.9f)) yield return e;
        yield return Throw("glint", 8, 2, 6, 40, 1.2f, Ember(p.Hot, p.Main, 1, 0.3f), Sizes((0, 0.5f, 0.5f), (0.3f, 2.6f, 2.6f), (1, 0.4f, 0.4f)), 7)
            .OnRing(5, 8, 5).Hot().Stream();
    }

    /// <summary>Shields of light.</summary>
    public static IEnumerable<Emitter> Shields(Palette p)
    {
        yield return Floor("ring", 1.2f, Steady(p.Main, 0.7f), Breathe(17, 18), 0.4f, 0, 60).Hot();
        foreach (var e in Signs(p, ["shield", "shield", "shield"], p.Main.To(0xFFFFFF, 0.5f), 6.4f, 9, 0)) yield return e;
    }
}
