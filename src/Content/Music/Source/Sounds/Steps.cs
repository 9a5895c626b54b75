/*
 * Builds footsteps as Clay: a public method makes the grains or wood of one ground, and Step lays
 * that over a short thud and a recorded layer, both tuned from the heel frequency. Running swaps
 * in other numbers, and grass, gravel and earth also get shorter grains through Quick and another
 * seed through Seed.
 */
using static Music.Sounds.Matter;

namespace Music.Sounds;

/// <summary>Heel first, then what lies under it. Running is quicker and lands harder.</summary>
static class Steps
{
    /// <summary>
    /// Here level weighs the heel layers alone; the ground comes in with the strength its caller
    /// gave it, delayed by at.
    /// </summary>
    static Clay Step(double heel, double level, Clay ground, double at = 0.012) => Thud(heel * 1.9, heel, 0.08).Low(400).Scale(level * 0.5)
        .Add(Clay.Recorded(5, 126, heel / 85, 0.3).Low(700).Shape(t => Math.Exp(-t / 0.035)), 0, level * 0.7).Add(ground, at).Place(0.07, 0.25);

    static double Quick(bool run) => run ? 0.8 : 1;
    static int Seed(bool run) => run ? 60 : 40;

    public static Clay Stone(bool run) => run ? Step(104, 0.9, Grains(0.08, 36, 900, 3800, 0.007, 60, x => 1 - x).Scale(0.75)
        .Add(Wood(450, 0.025), 0, 0.4).Add(Grains(0.05, 10, 1500, 4000, 0.006, 61), 0.045, 0.4), 0.008)
        : Step(92, 0.9, Grains(0.09, 26, 700, 3200, 0.008, 40, x => 1 - x).Scale(0.6).Add(Wood(390, 0.03), 0, 0.3));

    public static Clay Grass(bool run) =>
        Step(75, 0.45, Grains(0.17 * Quick(run), 110, 1600, 7500, 0.012, Seed(run) + 1, x => Math.Sin(Math.PI * Math.Pow(x, 0.7))).Scale(0.6));

    public static Clay Gravel(bool run) => Step(85, 0.5, Grains(0.16 * Quick(run), 60, 1300, 6500, 0.005, Seed(run) + 2, x => 1.1 - x).Scale(0.9));
    /// <summary>
    /// Band's curve runs in seconds, so the centre slides from 2600 down to 1580 by the end at
    /// 0.17.
    /// </summary>
    public static Clay Sand() => Step(70, 0.5, Clay.Noise(0.17, 44).Band(t => 2600 - 6000 * t, 0.8).Hump(0.25).Scale(0.5));

    /// <summary>Trodden earth: duller than stone, with a few crumbs.</summary>
    public static Clay Earth(bool run) => Step(78, 1, Grains(0.12 * Quick(run), 34, 380, 1700, 0.011, Seed(run) + 5, x => 1 - x).Scale(0.8)
        .Add(Grains(0.08, 7, 1800, 4200, 0.005, Seed(run) + 6), 0.02, 0.35));

    /// <summary>Boards differ in pitch; the third one also creaks a little.</summary>
    public static Clay Board(int which, bool run = false)
    {
        double hz = run ? 262 : which switch { 0 => 205, 1 => 178, _ => 232 };
        var board = Wood(hz, which == 1 ? 0.15 : 0.12, which + 1).Add(Wood(hz * 1.66, 0.07, which + 3), 0.004, 0.5);
        // The return value is dropped, so the creak relies on Add changing board itself.
        if (which == 2) board.Add(Grains(0.1, 8, 600, 1100, 0.014, 71), 0.03, 0.5);
        // Who runs slaps the board with the whole sole.
        return run ? Step(124, 0.8, board.Scale(0.6).Add(Grains(0.05, 20, 1100, 3600, 0.006, 72, x => 1 - x), 0, 0.7), 0.002)
            : Step(110, 0.7, board.Scale(0.7), 0.002);
    }
}
