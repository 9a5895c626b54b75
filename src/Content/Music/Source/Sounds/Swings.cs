using static Music.Sounds.Matter;

namespace Music.Sounds;

/// <summary>
/// What a weapon does to the air. The second stroke of each weapon comes from another side: nearer earlier or later, lower or quicker.
/// </summary>
static class Swings
{
    /// <summary>Heavy things push air that is felt more than heard.</summary>
    static Clay Press(double seconds, int seed, double top) =>
        Clay.Noise(seconds, seed + 30).Band(t => 90 + 60 * Math.Sin(Math.PI * t / seconds), 1.2).Hump(top, 1.5).Level(1);

    public static Clay Fist() => Swing(0.2, 220, 850, 1.3, 21);
    public static Clay Sword1() => Swing(0.27, 450, 2300, 1.8, 22).Add(Metal(3300, 0.3, 6), 0.12, 0.012);
    public static Clay Sword2() => Swing(0.33, 320, 1650, 1.6, 23, 0.36).Add(Metal(2900, 0.3, 7), 0.1, 0.014);

    /// <summary>Heavy strokes: there and back, and one wide arc that leaves the blade ringing.</summary>
    public static Clay SwordHeavy1() => Swing(0.24, 380, 2100, 1.7, 401, 0.6).Add(Swing(0.32, 300, 2700, 1.7, 402, 0.5), 0.17, 1.1);

    public static Clay SwordHeavy2() =>
        Swing(0.46, 200, 1750, 1.5, 403, 0.68).Level(1).Add(Metal(2050, 0.6, 404), 0.26, 0.12).Add(Press(0.46, 403, 0.68), 0, 0.3);

    public static Clay ShortSword1() => Swing(0.22, 620, 3000, 2, 405, 0.6);
    public static Clay ShortSword2() => Swing(0.28, 480, 2150, 1.8, 406, 0.34);
    public static Clay GreatSword1() => Swing(0.4, 180, 1150, 1.5, 25).Level(1).Add(Press(0.4, 25, 0.5), 0, 0.35);
    public static Clay GreatSword2() => Swing(0.48, 145, 860, 1.3, 407, 0.7).Level(1).Add(Press(0.48, 407, 0.66), 0, 0.45);
    public static Clay Spear1() => Swing(0.34, 260, 1350, 1.6, 24);

    /// <summary>A thrust: all at the end, and the shaft shivers.</summary>
    public static Clay Spear2() => Swing(0.23, 400, 2500, 2.2, 408, 0.75).Level(1).Add(Wood(185, 0.12, 20), 0.16, 0.2);

    public static Clay SpearWhirl() =>
        Swing(0.17, 330, 1500, 1.8, 409).Add(Swing(0.17, 370, 1750, 1.8, 410), 0.12, 1.1).Add(Swing(0.22, 420, 2100, 1.8, 411), 0.235, 1.2);

    public static Clay SpearSweep() => Swing(0.56, 150, 1400, 1.4, 412, 0.72).Level(1).Add(Press(0.56, 412, 0.7), 0, 0.35);
    public static Clay Axes1() => Swing(0.2, 290, 1500, 1.6, 413, 0.5).Add(Swing(0.25, 240, 1200, 1.5, 414, 0.5), 0.13, 1);
    public static Clay Axes2() => Swing(0.32, 210, 980, 1.4, 415, 0.42).Add(Swing(0.3, 300, 1700, 2, 416, 0.62), 0.03, 0.7);
    public static Clay Dagger1() => Swing(0.16, 900, 3600, 1.8, 26);
    public static Clay Dagger2() => Swing(0.1, 1000, 3000, 1.8, 417, 0.5).Add(Swing(0.13, 1200, 4500, 2, 418, 0.5), 0.075, 1);

    /// <summary>Staffs leave a trace of glass in the air.</summary>
    public static Clay Staff1() =>
        Swing(0.3, 420, 1700, 1.8, 419).Level(1).Add(Glass(91, 0.4), 0.1, 0.09).Add(Glass(98, 0.3), 0.15, 0.06).Place(0.1, 0.2);

    public static Clay Staff2() =>
        Swing(0.25, 330, 1300, 1.8, 420, 0.62).Level(1).Add(Glass(86, 0.4), 0.1, 0.16).Add(Glass(93, 0.3), 0.14, 0.1).Place(0.1, 0.2);

    public static Clay Bow1() => Lute(45, 0.8, 0.03, 0.06).Add(Swing(0.2, 800, 3000, 2, 27), 0.03, 0.4).Add(Thud(240, 130, 0.07), 0.022, 0.4);
    public static Clay Bow2() => Lute(48, 0.7, 0.03, 0.09).Add(Swing(0.26, 600, 2200, 2, 421, 0.3), 0.03, 0.4).Add(Thud(270, 150, 0.06), 0.022, 0.3);

    public static Clay Bow3() => Lute(41, 0.95, 0.05, 0.14).Add(Lute(48, 0.6, 0.04, 0.08), 0.004, 0.4)
        .Add(Swing(0.34, 500, 3400, 2.2, 422, 0.28), 0.03, 0.55).Add(Thud(200, 95, 0.12), 0.022, 0.6);

    /// <summary>A latch, a steel spring, a short bolt.</summary>
    public static Clay Crossbow1() => Wood(880, 0.035, 21).Add(Thud(230, 110, 0.09), 0.012, 1).Add(Metal(720, 0.13, 423), 0.012, 0.22)
        .Add(Swing(0.16, 1000, 3600, 2, 424, 0.3), 0.02, 0.35);

    public static Clay Crossbow2() => Wood(690, 0.04, 22).Add(Thud(200, 95, 0.11), 0.018, 1).Add(Metal(590, 0.17, 425), 0.018, 0.26)
        .Add(Swing(0.2, 800, 2900, 2, 426, 0.3), 0.025, 0.35);

    public static Clay Harp1() => Harp(69, 0.6, 0.12, 0.35).Add(Harp(74, 0.65, 0.12, 0.35), 0.045).Add(Harp(81, 0.7, 0.15, 0.45), 0.09)
        .Add(Swing(0.22, 600, 2400, 2, 427), 0, 0.1);

    public static Clay Harp2() => Harp(83, 0.65, 0.12, 0.35).Add(Harp(78, 0.65, 0.12, 0.35), 0.045).Add(Harp(71, 0.7, 0.15, 0.45), 0.09)
        .Add(Swing(0.24, 500, 2000, 2, 428, 0.35), 0, 0.1);

    /// <summary>Berserk: the same stroke with a roar of air under it.</summary>
    public static Clay Wild(Clay stroke, int seed, double low = 110)
    {
        double length = Math.Max(0.3, stroke.Seconds * 1.1);
        return stroke.Level(0.8).Add(Swing(length, low, low * 6, 1, seed, 0.5).Level(1), 0, 0.9)
            .Add(Clay.Tone(length, t => low * (0.7 + 0.5 * t / length), null, [1, 0.6, 0.5, 0.3, 0.2]).Hump(0.5), 0, 0.07)
            .Warm(2.2).Place(0.12, 0.22);
    }
}
