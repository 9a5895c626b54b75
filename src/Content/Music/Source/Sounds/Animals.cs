/*
 * Makes animal and bird sounds by layering short pieces of Clay. The wolf and bear join a recorded
 * bark or a noise to Growl, which shakes a synthetic voice; Ostrich joins two calls of Boom, and
 * three of the day birds hand a list of notes to Chirps. Add lays one piece over another from a
 * given second and at a given strength, so the order in a chain matters: a step after Add works on
 * the whole mix, a step inside its brackets only on the new layer.
 */
using static Music.Sounds.Matter;
using static Music.Sounds.Voice;

namespace Music.Sounds;

/// <summary>Companions and birds.</summary>
static class Animals
{
    /// <summary>A dog's bark at another size.</summary>
    static Clay Bark(double speed) => Clay.Recorded(1, 123, speed, 0.6);

    /// <summary>A throat that rattles some twenty times a second.</summary>
    static Clay Growl(double seconds, double hz, double size, double rattle, int seed, string sound = "pau-ao") =>
        new Voice(seconds, Line((0, hz * 0.85), (0.4, hz * 1.15), (1, hz * 0.8)), sound)
        {
            // The shaking applied after Say swings the level between 0.2 and 1, so the voice never
            // stops entirely. Its inner sine moves the rate by about 2.9 a second either way: a
            // rattle of 27 wanders between 24 and 30.
            Place = Line((0, 0.8), (1, 0.985)), Size = size, Breath = 0.5, Rough = 0.12, Effort = 5, Attack = seconds * 0.2, Release = 0.5, Grit = 2.5
        }.Say(seed).Shape(t => 0.6 + 0.4 * Math.Sin(2 * Math.PI * rattle * t + 2 * Math.Sin(9 * t)));

    /// <summary>
    /// The pitch climbs quickly from 260 to 480, creeps up to 510 and sinks to 350.
    /// </summary>
    public static Clay WolfHowl() => new Voice(1.2, Line((0, 260), (0.16, 480), (0.62, 510), (1, 350)), "pau-ow")
    {
        // Rough and Effort stay far below the 0.12 and 5 of Growl, and no rattle follows, which
        // keeps the tone steady.
        Place = Line((0, 0.75), (0.2, 0.8), (1, 0.9)), Size = 0.95, Breath = 0.06, Rough = 0.004, Effort = 0, Attack = 0.16, Release = 0.5,
        Fall = 0.2, Grit = 1
    }.Say(91).Low(1500).Place(0.35, 0.45);

    /// <summary>
    /// Two barks, the second slower and 0.27 seconds later, with a quiet growl beneath them from
    /// 0.02 seconds on.
    /// </summary>
    public static Clay WolfBite() => Bark(0.78).Add(Bark(0.72), 0.27, 0.9).Add(Growl(0.5, 85, 0.85, 27, 92), 0.02, 0.25).Place(0.1, 0.2);
    public static Clay WolfIdle() => Growl(0.8, 72, 0.82, 24, 94).Low(2600);

    /// <summary>
    /// Shape and Scale come before Add, so only the bark shakes, between 0.5 and 1 of its level;
    /// the growl brings its own rattle of 23.
    /// </summary>
    public static Clay BearRoar() => Bark(0.42).Shape(t => 0.75 + 0.25 * Math.Sin(2 * Math.PI * 31 * t)).Scale(0.8)
        .Add(Growl(0.85, 78, 0.62, 23, 95, "pau-aa").Level(1), 0.02, 0.8).Warm(1.6).Place(0.2, 0.25);

    /// <summary>
    /// The noise starts at 0.5 seconds, just before the 0.6 seconds of growl are over, and carries
    /// the sound on to 0.8.
    /// </summary>
    public static Clay BearIdle() =>
        Growl(0.6, 58, 0.6, 19, 96).Level(0.8).Add(Clay.Noise(0.3, 97).Band(t => 500 + 900 * t, 1.2).Hump(0.3), 0.5, 0.4).Low(2400);

    /// <summary>Lips flutter, a hoof is set down.</summary>
    public static Clay Horse() => Clay.Noise(0.55, 701).Band(t => 900 - 700 * t, 1).Add(Clay.Noise(0.55, 702).Band(_ => 2300, 1.4), 0, 0.35)
        .Shape(t => Math.Pow(0.5 + 0.5 * Math.Sin(2 * Math.PI * (27 - 14 * t) * t), 1.5)).Hump(0.25).Level(1)
        .Add(Wood(420, 0.06, 35).Add(Thud(190, 95, 0.09), 0, 0.9), 0.62, 0.5).Place(0.08, 0.18);

    /// <summary>The bird keeps its beak shut and booms.</summary>
    public static Clay Ostrich() => Boom(0.26, Line((0, 112), (0.5, 136), (1, 118)), 97)
        .Add(Boom(0.55, Line((0, 122), (0.25, 138), (1, 96)), 98), 0.3, 1.1).Low(1500).Place(0.15, 0.25);

    /// <summary>
    /// The pitch curve comes from the caller, so the short and the long call share one throat and
    /// differ in length, melody and seed.
    /// </summary>
    static Clay Boom(double seconds, Func<double, double> hz, int seed) => new Voice(seconds, hz, "pau-m")
    {
        Place = Line((0, 0.8), (1, 0.985)), Size = 0.72, Breath = 0.12, Effort = 0, Attack = 0.07, Release = 0.55, Grit = 1
    }.Say(seed);

    /// <summary>
    /// Short notes slide up and long ones slide down. A row holds start, length, first and last
    /// pitch.
    /// </summary>
    public static Clay DayBird2() => Chirps([
        (0, 0.07, 4300, 5600), (0.12, 0.07, 4300, 5600), (0.26, 0.16, 5400, 3500), (0.62, 0.07, 4300, 5600), (0.74, 0.18, 5300, 3300)
    ]);

    /// <summary>
    /// The extra 0.04 from the seventh note on splits the run into six and three: the sixth starts
    /// at 0.375, the seventh at 0.49.
    /// </summary>
    public static Clay DayBird3() => Chirps([
        .. Enumerable.Range(0, 9).Select(i => (i * 0.075 + (i > 5 ? 0.04 : 0), 0.05, 2900.0 + 130 * i, 3900.0 + 90 * i)), (0.86, 0.22, 3000, 4400)
    ]);

    /// <summary>Two calls of a cuckoo's cousin, then a soft trill.</summary>
    public static Clay DayBird4() => Chirps([
        (0, 0.15, 2250, 2150), (0.24, 0.22, 1800, 1720),
        .. Enumerable.Range(0, 7).Select(i => (0.72 + i * 0.045, 0.035, 3700.0 - 60 * i, 4200.0 - 80 * i))
    ]);

    /// <summary>
    /// Two hoots, each sinking slightly: 385 to about 375 Hz, then 400 to 379.
    /// </summary>
    public static Clay NightBird3() => Clay.Tone(0.16, t => 385 - 60 * t, null, [1, 0.12, 0.05]).Hump(0.4)
        .Add(Clay.Tone(0.42, t => 400 - 50 * t, null, [1, 0.12, 0.05]).Hump(0.3), 0.3)
        .Add(Clay.Noise(0.7, 95).Band(_ => 800, 2).Hump(0.6), 0, 0.02).Place(0.4, 0.5);

    /// <summary>A small owl: one shaken note that falls.</summary>
    public static Clay NightBird4() =>
        Clay.Tone(0.75, t => 760 - 190 * t + 14 * Math.Sin(2 * Math.PI * 13 * t), t => 0.6 + 0.4 * Math.Sin(2 * Math.PI * 13 * t), [1, 0.1, 0.04])
        .Hump(0.3).Add(Clay.Noise(0.7, 704).Band(_ => 1400, 2).Hump(0.4), 0, 0.015).Place(0.4, 0.45);

    /// <summary>
    /// The pitch glides by equal ratios, not equal steps: from 4300 to 5600 it passes 4907 halfway,
    /// so both ends must be above zero. A flutter of 1.2 percent lies on top. Strength depends on
    /// the start time and stays between 0.6 and 1, which makes the notes uneven but the same on
    /// each run.
    /// </summary>
    static Clay Chirps((double At, double Length, double From, double To)[] notes)
    {
        // The loop drops what Add returns, so the notes have to gather in this one object.
        var c = new Clay(0.1);
        foreach (var (at, length, from, to) in notes)
            c.Add(Clay.Tone(length, t => from * Math.Pow(to / from, t / length) * (1 + 0.012 * Math.Sin(t * 260)), null, [1, 0.08]).Hump(0.35), at,
                0.8 + 0.2 * Math.Sin(at * 40));
        // Placed once after the last note, so that the whole call shares one space.
        return c.Place(0.22, 0.35);
    }
}
