using static Music.Sounds.Voice;

namespace Music.Sounds;

/// <summary>What players call out: never words, short enough to be heard a thousand times.</summary>
static class People
{
    /// <summary>Begins with the vowel already open.</summary>
    static readonly Func<double, double> Struck = Line((0, 0.75), (0.25, 0.94), (1, 0.985));

    /// <summary>Pitch for a man; a woman's head is smaller, her voice higher and softer.</summary>
    static Clay Call(bool woman, int seed, Voice v)
    {
        double up = woman ? 1.75 : 1;
        return (v with
        {
            Pitch = x => v.Pitch(x) * up,
            Size = woman ? 1.17 : 1,
            Breath = v.Breath * (woman ? 1.3 : 1),
            Effort = v.Effort - (woman ? 2 : 0)
        }).Say(seed + (woman ? 500 : 0)).Place(0.07, 0.14);
    }

    /// <summary>With every other swing: a breath pushed out.</summary>
    public static Clay Effort(bool woman, int which) => which switch
    {
        0 => Call(woman, 11, new(0.21, Line((0, 150), (0.3, 190), (1, 128)), "hh-ah") { Huff = 0.6, Breath = 0.35, Effort = 10 }),
        1 => Call(woman, 12, new(0.17, Line((0, 185), (0.25, 200), (1, 150)), "hh-eh") { Huff = 0.5, Breath = 0.4, Effort = 9 }),
        2 => Call(woman, 13, new(0.26, Line((0, 135), (0.4, 210), (1, 160)), "hh-aa") { Huff = 0.6, Breath = 0.3, Effort = 11 }),
        3 => Call(woman, 14, new(0.15, Line((0, 165), (1, 130)), "hh-ih") { Huff = 0.5, Breath = 0.55, Effort = 8 }),
        _ => Call(woman, 15, new(0.24, Line((0, 160), (0.35, 178), (1, 140)), "hh-ao") { Huff = 0.6, Breath = 0.35, Effort = 10 }),
    };

    /// <summary>With skills: a real shout.</summary>
    public static Clay Shout(bool woman, int which) => which switch
    {
        0 => Call(woman, 21, new(0.42, Line((0, 170), (0.2, 255), (0.65, 240), (1, 165)), "hh-aa")
        {
            Huff = 0.6, Breath = 0.22, Effort = 13, Release = 0.4, Grit = 1.6, Rough = 0.02
        }),
        1 => Call(woman, 22, new(0.5, Line((0, 180), (0.35, 270), (0.7, 262), (1, 190)), "y-aa")
        {
            Breath = 0.2, Effort = 13, Release = 0.35, Grit = 1.6, Rough = 0.02
        }),
        _ => Call(woman, 23, new(0.36, Line((0, 215), (0.2, 250), (1, 150)), "hh-ao")
        {
            Huff = 0.6, Breath = 0.25, Effort = 12, Release = 0.5, Grit = 1.6, Rough = 0.022
        }),
    };

    /// <summary>Hurt.</summary>
    public static Clay Groan(bool woman, int which) => which switch
    {
        0 => Call(woman, 31, new(0.24, Line((0, 200), (0.15, 190), (1, 118)), "pau-ah")
        {
            Place = Struck, Breath = 0.3, Attack = 0.008, Release = 0.7, Rough = 0.03
        }),
        1 => Call(woman, 32, new(0.3, Line((0, 170), (0.2, 205), (1, 125)), "pau-ao")
        {
            Place = Struck, Breath = 0.35, Attack = 0.01, Release = 0.65, Rough = 0.03
        }),
        _ => Call(woman, 33, new(0.22, Line((0, 205), (1, 135)), "pau-er")
        {
            Place = Struck, Breath = 0.4, Attack = 0.008, Release = 0.7, Rough = 0.035
        }),
    };

    /// <summary>Badly hurt.</summary>
    public static Clay Cry(bool woman, int which) =>
        which == 0 ? Call(woman, 41, new(0.42, Line((0, 205), (0.18, 262), (0.5, 225), (1, 130)), "pau-aa")
        {
            Place = Struck, Breath = 0.28, Attack = 0.01, Release = 0.6, Rough = 0.04, Effort = 12, Grit = 1.8
        }) : Call(woman, 42, new(0.36, Line((0, 240), (0.3, 235), (1, 140)), "pau-ae")
        {
            Place = Struck, Breath = 0.3, Attack = 0.01, Release = 0.6, Rough = 0.04, Effort = 11, Grit = 1.8
        });

    public static Clay Dodge(bool woman, int which) =>
        which == 0 ? Call(woman, 51, new(0.16, Line((0, 140), (1, 185)), "hh-ah") { Huff = 0.9, Breath = 0.7, Effort = 6 })
        : Call(woman, 52, new(0.18, Line((0, 175), (0.4, 190), (1, 165)), "hh-uh") { Huff = 0.9, Breath = 0.75, Effort = 6 });

    /// <summary>The last one sinks into breath.</summary>
    public static Clay Die(bool woman, int which) =>
        which == 0 ? Call(woman, 61, new(0.8, Line((0, 195), (0.12, 240), (0.45, 170), (1, 84)), "pau-aa")
        {
            Place = Struck, Breath = 0.4, Attack = 0.012, Release = 0.72, Rough = 0.035, Effort = 10, Grit = 1.5
        }) : Call(woman, 62, new(0.68, Line((0, 225), (0.3, 180), (1, 92)), "pau-ao")
        {
            Place = Struck, Breath = 0.45, Attack = 0.012, Release = 0.75, Rough = 0.035, Effort = 9, Grit = 1.5
        });

    static Clay Hum(bool woman, int seed, double seconds, Func<double, double> pitch) => Call(woman, seed, new(seconds, pitch, "pau-m")
    {
        Place = Struck, Breath = 0.04, Attack = 0.04, Release = 0.5, Effort = 3, Grit = 1
    });

    public static Clay Yes(bool woman) =>
        Hum(woman, 71, 0.15, Line((0, 118), (1, 112))).Add(Hum(woman, 72, 0.25, Line((0, 116), (0.6, 150), (1, 146))), 0.18);

    public static Clay No(bool woman) => Hum(woman, 73, 0.14, Line((0, 142), (1, 138))).Add(Hum(woman, 74, 0.24, Line((0, 124), (1, 98))), 0.18);

    public static Clay Hello(bool woman) => Call(woman, 75, new(0.32, Line((0, 135), (0.45, 195), (1, 170)), "hh-ey")
    {
        Huff = 0.5, Breath = 0.2, Attack = 0.03, Effort = 6, Grit = 1
    });

    public static Clay Agree(bool woman) => Call(woman, 76, new(0.27, Line((0, 160), (0.3, 175), (1, 120)), "pau-ah", "ah-m")
    {
        Place = Line((0, 0.75), (0.4, 1), (1, 1.7)), Breath = 0.1, Attack = 0.03, Effort = 5, Grit = 1
    });

    public static Clay Rise(bool woman) =>
        Call(woman, 77, new(0.24, Line((0, 130), (0.6, 178), (1, 165)), "hh-ah") { Huff = 0.5, Breath = 0.4, Attack = 0.03, Effort = 6 });

    public static Clay Sit(bool woman) => Call(woman, 78, new(0.5, Line((0, 142), (0.3, 138), (1, 92)), "hh-ah")
    {
        Huff = 0.9, Breath = 0.7, Attack = 0.08, Release = 0.75, Effort = 4, Grit = 1
    });

    public static Clay Charge(bool woman) => Call(woman, 79, new(0.75, Line((0, 165), (0.5, 285), (0.8, 290), (1, 210)), "y-ae")
    {
        Breath = 0.22, Effort = 7, Release = 0.3, Grit = 1.8, Rough = 0.022
    });
}
