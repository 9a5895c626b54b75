/*
 * Makes the calls of players, from blows and pain to greetings, out of a few voices. Each call is
 * written once, with pitch in Hz, for the eastern man; Call copies that Voice, multiplies pitch
 * and breath, adds the effort, replaces the size and shifts the seed by who is calling, then says
 * it. A Size set in a call is therefore overwritten. Where a method takes which, values without a
 * case of their own get the last variant rather than an error. Line maps progress from 0 to 1 to a
 * value.
 */
using static Music.Sounds.Voice;

namespace Music.Sounds;

/// <summary>Who calls. A woman's head is smaller, her voice higher and softer; people of the west are larger.</summary>
sealed record Throat(int Seed, double Pitch, double Size, double Breath, double Effort)
{
    /// <summary>
    /// EasternMan changes nothing, and the others are relative to him. Effort is added while pitch
    /// and breath are multiplied: Scholar turns 150 Hz, breath 0.35 and effort 10 into 300 Hz,
    /// 0.595 and 7. Seeds lie 500 apart and the calls use 11 to 79, so no two callers share one; a
    /// new throat needs its own gap.
    /// </summary>
    public static readonly Throat
        EasternMan = new(0, 1, 1, 1, 0), EasternWoman = new(500, 1.75, 1.17, 1.3, -2),
        WesternMan = new(1000, 0.87, 0.93, 1.1, 0), WesternWoman = new(1500, 1.56, 1.1, 1.2, -1);

    /// <summary>Of those who look like it: pressed and rough, or soft and thoughtful; deep as a barrel, or clear and daring.</summary>
    public static readonly Throat
        Fighter = new(2000, 0.82, 0.91, 0.8, 2), Scholar = new(2500, 2, 1.25, 1.7, -3),
        Warrior = new(3000, 0.7, 0.85, 0.9, 1.5), Adventurer = new(3500, 1.35, 1.03, 0.9, 1);
}

/// <summary>What players call out: never words, short enough to be heard a thousand times.</summary>
static class People
{
    /// <summary>Begins with the vowel already open.</summary>
    static readonly Func<double, double> Struck = Line((0, 0.75), (0.25, 0.94), (1, 0.985));

    /// <summary>Written for the eastern man.</summary>
    static Clay Call(Throat who, int seed, Voice v) => (v with
    {
        Pitch = x => v.Pitch(x) * who.Pitch, Size = who.Size, Breath = v.Breath * who.Breath, Effort = v.Effort + who.Effort
    }).Say(seed + who.Seed).Place(0.07, 0.14);

    /// <summary>With every other swing: a breath pushed out.</summary>
    public static Clay Effort(Throat who, int which) => which switch
    {
        0 => Call(who, 11, new(0.21, Line((0, 150), (0.3, 190), (1, 128)), "hh-ah") { Huff = 0.6, Breath = 0.35, Effort = 10 }),
        1 => Call(who, 12, new(0.17, Line((0, 185), (0.25, 200), (1, 150)), "hh-eh") { Huff = 0.5, Breath = 0.4, Effort = 9 }),
        2 => Call(who, 13, new(0.26, Line((0, 135), (0.4, 210), (1, 160)), "hh-aa") { Huff = 0.6, Breath = 0.3, Effort = 11 }),
        3 => Call(who, 14, new(0.15, Line((0, 165), (1, 130)), "hh-ih") { Huff = 0.5, Breath = 0.55, Effort = 8 }),
        _ => Call(who, 15, new(0.24, Line((0, 160), (0.35, 178), (1, 140)), "hh-ao") { Huff = 0.6, Breath = 0.35, Effort = 10 }),
    };

    /// <summary>With skills: a real shout.</summary>
    public static Clay Shout(Throat who, int which) => which switch
    {
        0 => Call(who, 21, new(0.42, Line((0, 170), (0.2, 255), (0.65, 240), (1, 165)), "hh-aa")
        {
            // Effort 13 is the highest in these calls; the pitch leaps to 255 Hz in the first
            // fifth and holds, which makes it a shout rather than a grunt.
            Huff = 0.6, Breath = 0.22, Effort = 13, Release = 0.4, Grit = 1.6, Rough = 0.02
        }),
        1 => Call(who, 22, new(0.5, Line((0, 180), (0.35, 270), (0.7, 262), (1, 190)), "y-aa")
        {
            // Starts on a voiced sound, so no Huff is set here, unlike in the two shouts that
            // begin with a breath.
            Breath = 0.2, Effort = 13, Release = 0.35, Grit = 1.6, Rough = 0.02
        }),
        _ => Call(who, 23, new(0.36, Line((0, 215), (0.2, 250), (1, 150)), "hh-ao")
        {
            Huff = 0.6, Breath = 0.25, Effort = 12, Release = 0.5, Grit = 1.6, Rough = 0.022
        }),
    };

    /// <summary>Hurt.</summary>
    public static Clay Groan(Throat who, int which) => which switch
    {
        0 => Call(who, 31, new(0.24, Line((0, 200), (0.15, 190), (1, 118)), "pau-ah")
        {
            // Struck begins with the vowel already open, and an attack of 8 ms lets the groan
            // burst out at once. Effort is not set, so the caller's own is added to whatever Voice
            // starts with.
            Place = Struck, Breath = 0.3, Attack = 0.008, Release = 0.7, Rough = 0.03
        }),
        1 => Call(who, 32, new(0.3, Line((0, 170), (0.2, 205), (1, 125)), "pau-ao")
        {
            Place = Struck, Breath = 0.35, Attack = 0.01, Release = 0.65, Rough = 0.03
        }),
        _ => Call(who, 33, new(0.22, Line((0, 205), (1, 135)), "pau-er")
        {
            // The pitch just falls here, without the small rise of the second groan, and the
            // breath is the strongest of the three.
            Place = Struck, Breath = 0.4, Attack = 0.008, Release = 0.7, Rough = 0.035
        }),
    };

    /// <summary>Badly hurt.</summary>
    public static Clay Cry(Throat who, int which) =>
        which == 0 ? Call(who, 41, new(0.42, Line((0, 205), (0.18, 262), (0.5, 225), (1, 130)), "pau-aa")
        {
            // Sets effort and grit on top of what a groan has and peaks at 262 Hz, so serious pain
            // stands out from an ordinary hit.
            Place = Struck, Breath = 0.28, Attack = 0.01, Release = 0.6, Rough = 0.04, Effort = 12, Grit = 1.8
        }) : Call(who, 42, new(0.36, Line((0, 240), (0.3, 235), (1, 140)), "pau-ae")
        {
            Place = Struck, Breath = 0.3, Attack = 0.01, Release = 0.6, Rough = 0.04, Effort = 11, Grit = 1.8
        });

    /// <summary>
    /// Mostly air: Huff 0.9 and breath of 0.7 or more. The first variant rises and the second stays
    /// nearly level, and both are over in under 0.2 s.
    /// </summary>
    public static Clay Dodge(Throat who, int which) =>
        which == 0 ? Call(who, 51, new(0.16, Line((0, 140), (1, 185)), "hh-ah") { Huff = 0.9, Breath = 0.7, Effort = 6 })
        : Call(who, 52, new(0.18, Line((0, 175), (0.4, 190), (1, 165)), "hh-uh") { Huff = 0.9, Breath = 0.75, Effort = 6 });

    /// <summary>The last one sinks into breath.</summary>
    public static Clay Die(Throat who, int which) =>
        which == 0 ? Call(who, 61, new(0.8, Line((0, 195), (0.12, 240), (0.45, 170), (1, 84)), "pau-aa")
        {
            // The pitch sinks from 240 to 84 Hz, and the long release of 0.72 lets the voice run
            // out. EasternWoman ends the same curve at 147 Hz.
            Place = Struck, Breath = 0.4, Attack = 0.012, Release = 0.72, Rough = 0.035, Effort = 10, Grit = 1.5
        }) : Call(who, 62, new(0.68, Line((0, 225), (0.3, 180), (1, 92)), "pau-ao")
        {
            Place = Struck, Breath = 0.45, Attack = 0.012, Release = 0.75, Rough = 0.035, Effort = 9, Grit = 1.5
        });

    /// <summary>
    /// Shared by Yes and No, which differ just in seeds, lengths and pitch. Soft effort and hardly
    /// any breath keep the closed mouth believable.
    /// </summary>
    static Clay Hum(Throat who, int seed, double seconds, Func<double, double> pitch) => Call(who, seed, new(seconds, pitch, "pau-m")
    {
        Place = Struck, Breath = 0.04, Attack = 0.04, Release = 0.5, Effort = 3, Grit = 1
    });

    /// <summary>
    /// Two hums, the second rising, which is what says yes. It starts at 0.18 s, 0.03 s after the
    /// 0.15 s of the first. Both have already gone through Place inside Call, so it must not be
    /// applied again here.
    /// </summary>
    public static Clay Yes(Throat who) =>
        Hum(who, 71, 0.15, Line((0, 118), (1, 112))).Add(Hum(who, 72, 0.25, Line((0, 116), (0.6, 150), (1, 146))), 0.18);

    /// <summary>
    /// The same build as Yes with the second hum falling from 124 to 98 Hz. Direction alone tells
    /// the two apart, so keep the slopes opposite.
    /// </summary>
    public static Clay No(Throat who) => Hum(who, 73, 0.14, Line((0, 142), (1, 138))).Add(Hum(who, 74, 0.24, Line((0, 124), (1, 98))), 0.18);

    public static Clay Hello(Throat who) => Call(who, 75, new(0.32, Line((0, 135), (0.45, 195), (1, 170)), "hh-ey")
    {
        Huff = 0.5, Breath = 0.2, Attack = 0.03, Effort = 6, Grit = 1
    });

    public static Clay Agree(Throat who) => Call(who, 76, new(0.27, Line((0, 160), (0.3, 175), (1, 120)), "pau-ah", "ah-m")
    {
        // Two sounds are named here, and Place runs on past 1 to 1.7, while calls with one sound
        // stop at 0.985. Names and curve belong together.
        Place = Line((0, 0.75), (0.4, 1), (1, 1.7)), Breath = 0.1, Attack = 0.03, Effort = 5, Grit = 1
    });

    /// <summary>
    /// Pitch goes up with the body, 130 to 178 Hz; Sit does the reverse.
    /// </summary>
    public static Clay Rise(Throat who) =>
        Call(who, 77, new(0.24, Line((0, 130), (0.6, 178), (1, 165)), "hh-ah") { Huff = 0.5, Breath = 0.4, Attack = 0.03, Effort = 6 });

    public static Clay Sit(Throat who) => Call(who, 78, new(0.5, Line((0, 142), (0.3, 138), (1, 92)), "hh-ah")
    {
        // Slow attack, long release and strong breath turn the falling pitch into a sigh.
        Huff = 0.9, Breath = 0.7, Attack = 0.08, Release = 0.75, Effort = 4, Grit = 1
    });

    /// <summary>
    /// Climbs for half its length and holds near 290 Hz until 0.8 of the way, so the call stays up
    /// while the charge begins.
    /// </summary>
    public static Clay Charge(Throat who) => Call(who, 79, new(0.75, Line((0, 165), (0.5, 285), (0.8, 290), (1, 210)), "y-ae")
    {
        Breath = 0.22, Effort = 7, Release = 0.3, Grit = 1.8, Rough = 0.022
    });
}
