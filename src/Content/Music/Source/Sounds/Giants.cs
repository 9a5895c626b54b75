using static Music.Sounds.Matter;
using static Music.Sounds.Voice;

namespace Music.Sounds;

/// <summary>The great bosses, each with a voice that is known from afar: it is heard when they draw back for their strongest blow.</summary>
static class Giants
{
    /// <summary>Dogs, slower than any dog: great jaws.</summary>
    static Clay Jaws(double speed, double rattle) =>
        Clay.Recorded(1, 123, speed, 1.2).Shape(t => 0.7 + 0.3 * Math.Sin(2 * Math.PI * rattle * t));

    static Clay Throat(double seconds, double size, double rattle, int seed, string sound, params (double, double)[] pitch)
        => new Voice(seconds, Line(pitch), sound)
    {
        Place = Line((0, 0.78), (1, 0.985)), Size = size, Breath = 0.35, Rough = 0.06, Effort = 9, Attack = 0.06, Release = 0.45, Grit = 2.6
    }.Say(seed).Shape(t => 0.75 + 0.25 * Math.Sin(2 * Math.PI * rattle * t));

    /// <summary>The cat begins, his lady ends it.</summary>
    public static Clay Tiger() => Jaws(0.5, 29).Scale(0.7).Add(Throat(1.1, 0.66, 26, 801, "pau-ao", (0, 92), (0.3, 150), (1, 74)).Level(1), 0.02)
        .Add(new Voice(0.55, Line((0, 330), (0.3, 520), (1, 410)), "y-aa") { Size = 1.17, Breath = 0.2, Effort = 12, Grit = 1.6 }.Say(802).Level(1),
            0.62, 0.6)
        .Place(0.3, 0.35);

    /// <summary>Three throats, none of which waits for the others.</summary>
    public static Clay Hound() => Jaws(0.36, 21).Add(Jaws(0.45, 27), 0.17, 0.9).Add(Jaws(0.31, 18), 0.36, 1)
        .Add(Throat(1.2, 0.55, 19, 803, "pau-aa", (0, 62), (0.4, 84), (1, 48)).Level(1), 0.1, 0.8).Warm(1.8).Place(0.35, 0.4);

    /// <summary>A horn in the fog, timbers that give, and a breath that takes the leaves along.</summary>
    public static Clay Ship()
        => Clay.Tone(1.5, t => 87 + 3 * Math.Sin(2 * t), null, [1, 0.8, 0.65, 0.5, 0.3, 0.25, 0.12]).Hump(0.35).Low(900).Level(0.8)
        .Add(Grains(1.1, 60, 180, 700, 0.03, 805, x => Math.Sin(Math.PI * x)).Level(1), 0.1, 0.5)
        .Add(Air(1.5, 300, 2600, 2, 806, 0.85).Hump(0.8).Level(1), 0.1, 0.6).Place(0.5, 0.5);

    /// <summary>A blade leaves its sheath, and the master counts aloud.</summary>
    public static Clay Swords()
        => Metal(1370, 1.3, 807).Level(0.5).Add(Metal(1840, 0.9, 808).Level(0.4), 0.08).Add(Air(0.4, 900, 5200, 4, 809, 0.8).Level(0.6))
        .Add(Throat(0.7, 0.8, 9, 810, "hh-aa", (0, 120), (0.25, 190), (1, 105)).Level(1),
            0.3).Add(Clay.Noise(0.9, 811).Band(_ => 1800, 0.8).Hump(0.5).Level(0.3), 0.4)
        .Place(0.3, 0.35);

    /// <summary>Bones fall in line, and something laughs that has no lips.</summary>
    public static Clay Bones()
    {
        var c = new Clay(0.1);
        for (int i = 0; i < 9; i++) c.Add(Wood(520 + 170 * (i * 5 % 7), 0.07, 812 + i), 0.055 * i, 0.5);
        for (int i = 0; i < 4; i++)
            c.Add(Throat(0.3, 0.7, 33, 822 + i, "hh-ah", (0, 98 - 7 * i), (1, 74 - 7 * i)).Level(0.9 - 0.08 * i), 0.42 + 0.21 * i);
        return c.Add(Clay.Noise(1.2, 826).Band(t => 300 + 500 * t, 1).Hump(0.5).Level(0.3), 0.2).Place(0.45, 0.5);
    }

    /// <summary>One cold note, and the air freezes around it.</summary>
    public static Clay Ice()
    {
        var c = new Voice(1.5, Line((0, 587), (0.2, 660), (0.8, 655), (1, 622)), "pau-ow")
        {
            Size = 1.17, Breath = 0.12, Rough = 0.004, Effort = 2, Attack = 0.2, Release = 0.4, Grit = 1
        }.Say(827).Level(0.8);
        int i = 0;
        foreach (double key in new double[] { 88, 95, 100, 93, 107, 98, 104 }) c.Add(Glass(key, 0.8), 0.25 + 0.11 * i++, 0.13);
        return c.Add(Grains(1.2, 90, 2500, 8000, 0.006, 828, x => x * x).Level(0.5), 0.2).Place(0.55, 0.5);
    }

    /// <summary>A general who has become his horse.</summary>
    public static Clay Demon() => Throat(1.5, 0.52, 14, 829, "pau-aa", (0, 56), (0.25, 88), (1, 44)).Level(1)
        .Add(Throat(1.1, 0.72, 31, 830, "pau-ae", (0, 190), (0.2, 330), (0.6, 290), (1, 120)).Level(1), 0.2, 0.45)
        .Add(Thud(110, 38, 0.5), 0, 0.7).Add(Grains(1.3, 160, 900, 5000, 0.006, 831, x => 1 - x).Level(0.6), 0.1).Warm(1.7).Place(0.4, 0.4);
}
