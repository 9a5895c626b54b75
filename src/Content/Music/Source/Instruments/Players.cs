namespace Music;

/// <summary>The orchestra: where everybody sits, how loud and how far away.</summary>
static class Players
{
    // Blown and bowed singers. Gain is the wanted loudness of the part.
    public static readonly Player Xiao = new("xiao", 0, 75, Touch.Blow)
    {
        Gain = -19.5, Pan = -0.08, Width = 0.3, Room = -7, LowCut = 150, Layer = (0, 77, -8), Vibrato = 0.9
    }, Dizi = new("dizi", 0, 73, Touch.Blow)
    {
        Gain = -18, Pan = -0.12, Width = 0.3, Room = -9, LowCut = 250, Bite = 0.06, Stroke = 1, Vibrato = 0.5, Bright = 2, BrightFrom = 3000
    }, Recorder = new("recorder", 0, 74, Touch.Blow)
    {
        Gain = -19, Pan = 0.16, Width = 0.3, Room = -9, LowCut = 250, Vibrato = 0.5, Stroke = 1.5
    }, Oboe = new("oboe", 0, 68, Touch.Blow)
    {
        Gain = -19.5, Pan = 0.14, Width = 0.3, Room = -7, LowCut = 200, Vibrato = 0.5, Bite = 0.08, SlurSkip = 0.25, Bright = -2
    }, Clarinet = new("clarinet", 0, 71, Touch.Blow)
    {
        Gain = -24, Pan = 0.25, Width = 0.3, Room = -7, LowCut = 120, Vibrato = 0.2
    }, Horn = new("horn", 0, 60, Touch.Blow)
    {
        Gain = -25, Pan = 0.3, Width = 0.4, Room = -5, LowCut = 90, Vibrato = 0.15
    }, Erhu = new("erhu", 8, 40, Touch.Bow)
    {
        Gain = -19.5, Pan = 0.14, Width = 0.3, Room = -7, LowCut = 180, Bite = 0.1, SlurSkip = 0.28, Bright = -4, BrightFrom = 3500
    }, Fiddle = new("fiddle", 0, 110, Touch.Bow)
    {
        Gain = -19, Pan = 0.2, Width = 0.3, Room = -9, LowCut = 180, Bite = 0.18, SlurSkip = 0.25, Stroke = 1.5, Bright = -3,
        BrightFrom = 4000, Vibrato = 0.6
    }, Cello = new("cello", 0, 42, Touch.Bow)
    {
        Gain = -23, Pan = 0.22, Width = 0.4, Room = -7, LowCut = 60, Bite = 0.08, SlurSkip = 0.25, Vibrato = 0.4
    }, Violins = new("violins", 20, 49, Touch.Bow)
    {
        Gain = -18.5, Pan = -0.2, Width = 0.9, Room = -6, LowCut = 180, Bite = 0.12, SlurSkip = 0.3, Vibrato = 0.15, Bright = -2
    };

    // Plucked and struck.
    public static readonly Player Zheng = new("zheng", 0, 107, Touch.Pluck)
    {
        Gain = -22, Pan = -0.28, Width = 0.6, Room = -10, LowCut = 70, Fade = 1.2
    }, Pipa = new("pipa", 0, 106, Touch.Pluck)
    {
        Gain = -20, Pan = 0.26, Width = 0.4, Room = -11, LowCut = 110, Fade = 0.4
    }, Yangqin = new("yangqin", 0, 15, Touch.Pluck)
    {
        Gain = -26, Pan = 0.38, Width = 0.5, Room = -10, LowCut = 130, Fade = 0.9, Bright = -2
    }, Harp = new("harp", 0, 46, Touch.Pluck)
    {
        Gain = -24, Pan = -0.32, Width = 0.7, Room = -8, LowCut = 60, Fade = 1.6
    }, Lute = new("lute", 0, 24, Touch.Pluck)
    {
        Gain = -19, Pan = -0.14, Width = 0.5, Room = -10, LowCut = 75, Fade = 0.5, Bright = 2, BrightFrom = 2500
    }, Cittern = new("cittern", 16, 25, Touch.Pluck)
    {
        Gain = -21, Pan = 0.34, Width = 0.5, Room = -10, LowCut = 150, Fade = 0.4
    }, Celesta = new("celesta", 0, 8, Touch.Pluck)
    {
        Gain = -29, Pan = 0.4, Width = 0.6, Room = -5, LowCut = 300, Fade = 1.5
    }, Pizzicato = new("pizzicato", 0, 45, Touch.Pluck)
    {
        Gain = -25, Pan = 0.1, Width = 0.9, Room = -8, LowCut = 50, Fade = 0.5
    }, Bass = new("bass", 0, 32, Touch.Pluck)
    {
        Gain = -24, Pan = 0, Width = 0.2, Room = -15, LowCut = 36, Fade = 0.15
    }, Bell = new("bell", 0, 14, Touch.Strike)
    {
        Gain = -31, Pan = -0.45, Width = 0.5, Room = -2, LowCut = 120
    };

    // Beds.
    public static readonly Player Strings = new("strings", 0, 49, Touch.Pad)
    {
        Gain = -25, Width = 1.15, Room = -6, LowCut = 120, Bright = -3, BrightFrom = 3000
    }, Choir = new("choir", 0, 52, Touch.Pad)
    {
        Gain = -27, Width = 1.1, Room = -3, LowCut = 160, Bright = -3, BrightFrom = 3000, Fade = 0.2
    }, Celli = new("low strings", 40, 49, Touch.Bow)
    {
        Gain = -23, Pan = 0.12, Width = 0.7, Room = -8, LowCut = 45, Bite = 0.05, Vibrato = 0.1
    }, Drone = new("drone", 0, 41, Touch.Pad)
    {
        Gain = -27, Pan = 0.1, Width = 0.9, Room = -8, LowCut = 80, Bright = -5, BrightFrom = 2000, Fade = 0.1
    };

    // Drums and small things.
    public static readonly Player Rise = new("cymbal swell", 0, 119, Touch.Strike)
    {
        Gain = -34, Width = 1, Room = -6, LowCut = 400, Bright = -5, BrightFrom = 6000
    }, Crash = new("cymbal", 128, 48, Touch.Strike)
    {
        Gain = -35, Width = 1, Room = -6, LowCut = 400, Bright = -5, BrightFrom = 6000
    }, Chimes = new("wind chimes", 128, 0, Touch.Strike)
    {
        Gain = -38, Pan = 0.3, Width = 1, Room = -3, LowCut = 800, Bright = -4, BrightFrom = 7000
    }, Taiko = new("taiko", 0, 116, Touch.Strike)
    {
        Gain = -25, Pan = 0.04, Width = 0.7, Room = -7, LowCut = 34
    }, BigDrum = new("big drum", 8, 116, Touch.Strike) { Gain = -26, Width = 0.7, Room = -7, LowCut = 32 },
        Blocks = new("wood block", 0, 115, Touch.Strike)
        {
            Gain = -32, Pan = -0.36, Width = 0.4, Room = -8, LowCut = 250, Bright = -3
        }, Hand = new("hand drum", 128, 0, Touch.Strike)
        {
            Gain = -25, Pan = -0.06, Width = 0.4, Room = -10, LowCut = 50, Looseness = 0.8
        }, Small = new("small percussion", 128, 0, Touch.Strike)
        {
            Gain = -32, Pan = 0.3, Width = 0.6, Room = -8, LowCut = 300, Looseness = 0.8
        };
}
