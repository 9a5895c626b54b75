/*
 * Builds one warning cry for each kind of monster from a voice without words, struck matter and
 * noise. Throat, Grind, Shriek, Flame, Wings and Step are the parts; Flutter makes a sound
 * tremble, and Row lines up several sounds by index. The public methods layer these, with Place as
 * the last step after the whole mix is done. Parts are mostly brought to a common level before
 * Add, so that gains can be compared. Pitch points given to Throat are pairs of progress from 0 to
 * 1 and Hz, and each sound has its own seeds, often counted on by i.
 */
using static Music.Sounds.Matter;
using static Music.Sounds.Voice;

namespace Music.Sounds;

/// <summary>What a monster lets be heard before it does its worst: who knows the cry steps aside in time.</summary>
static class Monsters
{
    /// <summary>A throat without words.</summary>
    static Clay Throat(double seconds, double size, double breath, double rough, int seed, params (double, double)[] pitch) =>
        new Voice(seconds, Line(pitch), "pau-ao")
        {
            Place = Line((0, 0.8), (1, 0.985)), Size = size, Breath = breath, Rough = rough, Effort = 4, Attack = seconds * 0.12, Release = 0.45,
            Grit = 2.2
        }.Say(seed);

    /// <summary>
    /// The gain swings between 1 - 2 * depth and 1, so a depth of 0.4 moves between 0.2 and 1;
    /// above 0.5 it would go negative and turn the wave over. The inner sine lets the rate drift by
    /// about 2.6 Hz either way, which keeps the tremble from sounding mechanical.
    /// </summary>
    static Clay Flutter(Clay clay, double times, double depth)
        => clay.Shape(t => 1 - depth + depth * Math.Sin(2 * Math.PI * times * t + 1.5 * Math.Sin(11 * t)));

    /// <summary>Stones, sherds or crystals that rub against each other.</summary>
    static Clay Grind(double seconds, double low, double high, int seed)
        => Grains(seconds, (int)(seconds * 330), low, high, 0.016, seed, x => 0.3 + 0.7 * Math.Sin(Math.PI * x))
        .Add(Clay.Noise(seconds, seed + 1).Band(t => low * (1.2 + 0.5 * Math.Sin(23 * t)), 2.5).Hump(0.4), 0, 0.5);

    /// <summary>A thin cry that falls; bats and birds differ in its height and rasp.</summary>
    static Clay Shriek(double seconds, double from, double to, double rasp, int seed) =>
        Clay.Tone(seconds, t => from * Math.Pow(to / from, t / seconds) * (1 + rasp * 0.06 * Math.Sin(2 * Math.PI * 61 * t)), t
            => 1 - 0.5 * rasp + 0.5 * rasp * Math.Sin(2 * Math.PI * 87 * t),
            [1, 0.45, 0.3, 0.12]).Add(Clay.Noise(seconds, seed).Band(t => from * Math.Pow(to / from, t / seconds), 4), 0, 0.9 * rasp).Hump(0.2);

    /// <summary>
    /// The band rises from 420 to 1320 Hz in the middle and comes back, whatever the length,
    /// because t is divided by seconds.
    /// </summary>
    static Clay Flame(double seconds, int seed) => Clay.Noise(seconds, seed).Band(t => 420 + 900 * Math.Sin(Math.PI * t / seconds), 0.8).Hump(0.35)
        .Add(Grains(seconds, (int)(seconds * 60), 900, 4200, 0.008, seed + 1), 0, 0.5);

    /// <summary>
    /// One downbeat, falling from 500 to about 266 Hz. The slope is tied to the 0.13 s: past 0.28 s
    /// the frequency would drop below zero.
    /// </summary>
    static Clay Wings(int seed) => Clay.Noise(0.13, seed).Band(t => 500 - 1800 * t, 1).Hump(0.3);

    /// <summary>
    /// The scuff has one fixed seed, so steps differ in pitch and fall but share the same grain of
    /// noise.
    /// </summary>
    static Clay Step(double from, double to, double fall) => Thud(from, to, fall).Add(Clay.Noise(fall, 5).Low(500).Hit(0.002, fall * 0.7), 0, 0.5);

    /// <summary>
    /// Calls each with 0 up to count - 1 in order and mixes the results into one Clay. Callers give
    /// the start, the gain and the sound; a count of 0 gives back the bare 0.1 s.
    /// </summary>
    static Clay Row(int count, Func<int, (double At, double Gain, Clay What)> each)
    {
        var c = new Clay(0.1);
        for (int i = 0; i < count; i++)
        {
            var (at, gain, what) = each(i);
            // Levelling first makes the gain alone decide how loud an entry is, however loud it
            // was built.
            c.Add(what.Level(1), at, gain);
        }
        return c;
    }

    // The tomb
    public static Clay ClaySoldier() =>
        Grind(0.42, 260, 1100, 801).Level(0.8).Add(Step(150, 62, 0.2), 0.34, 1).Add(Metal(1250, 0.3, 802), 0.36, 0.12).Place(0.3, 0.4);

    /// <summary>
    /// Four cries 85 ms apart start lower each time, 6100 down to 5050 Hz, yet all sink to 3900, so
    /// the later ones fall less.
    /// </summary>
    public static Clay TombBat() =>
        Row(4, i => (i * 0.085, 1 - 0.12 * i, Shriek(0.075, 6100 - 350 * i, 3900, 0.35, 803 + i))).Add(Wings(807), 0.1, 0.5)
        .Add(Wings(808), 0.29, 0.4).Place(0.3, 0.45);

    /// <summary>
    /// The voice climbs from 78 to 104 Hz and sinks to 66. Level(0.9) stands before the step and
    /// the cloth, so it sets the throat alone.
    /// </summary>
    public static Clay StiffCorpse() =>
        Throat(0.85, 0.92, 0.7, 0.05, 809, (0, 78), (0.4, 104), (1, 66)).Level(0.9).Add(Step(120, 50, 0.16), 0.06, 0.9)
        .Add(Cloth(0.2, 810), 0.02, 0.3).Place(0.3, 0.35);

    public static Clay ClayGeneral() =>
        Throat(0.6, 0.72, 0.3, 0.03, 811, (0, 92), (0.25, 138), (1, 84)).Level(1).Add(Grind(0.6, 200, 800, 812).Level(1), 0, 0.35)
        .Add(Metal(640, 0.7, 813), 0.3, 0.3).Place(0.35, 0.4);

    // Round Constantinople
    public static Clay Satyr()
    {
        // These are Hz, not keys, and there must be one for each of the five notes in Row.
        double[] keys = [659, 784, 880, 784, 1047];
        // The last note is held back by 0.05 s, starting at 0.57 s, and lasts 0.42 s instead of
        // 0.15 s. The breath sits an octave above the note.
        return Row(5, i => (i * 0.13 + (i == 4 ? 0.05 : 0), 0.9,
            Clay.Tone(i == 4 ? 0.42 : 0.15, t => keys[i] * (1 + 0.01 * Math.Sin(2 * Math.PI * 5.5 * t)), null, [1, 0.1, 0.16, 0.03])
            .Add(Clay.Noise(0.14, 814 + i).Band(_ => keys[i] * 2, 5), 0, 0.4).Hump(0.15))).Place(0.25, 0.35);
    }

    /// <summary>
    /// Flutter wraps the throat alone; the grinding stone is added afterwards and stays steady.
    /// </summary>
    public static Clay StoneGargoyle() =>
        Flutter(Throat(0.6, 0.78, 0.4, 0.06, 820, (0, 150), (0.3, 205), (1, 96)), 33, 0.4).Level(0.9)
        .Add(Grind(0.55, 300, 1500, 821).Level(1), 0.05, 0.55).Place(0.2, 0.3);

    /// <summary>
    /// Size 0.5 and a pitch under 90 Hz make the throat huge. Warm comes after the step is mixed
    /// in, so it works on both.
    /// </summary>
    public static Clay Cyclops() =>
        Flutter(Throat(1.05, 0.5, 0.35, 0.05, 822, (0, 62), (0.3, 88), (1, 50)), 19, 0.25).Level(1).Add(Step(90, 38, 0.3), 0, 0.6).Warm(1.7)
        .Place(0.3, 0.35);

    // The desert
    public static Clay Hyena() =>
        Row(8, i => (i * 0.095 + 0.004 * i * i, 0.7 + 0.3 * Math.Sin(i * 0.5),
            Throat(0.11, 1.12, 0.2, 0.02, 823 + i, (0, 420 + 45 * i - 6 * i * i), (0.4, 640 + 55 * i - 8 * i * i), (1, 430))))
        .Place(0.15, 0.25);

    /// <summary>
    /// The size of 1.3 goes the other way from the big monsters. A depth of 0.5 lets the rasp fall
    /// to silence 44 times a second, the furthest Flutter goes without turning the wave over.
    /// </summary>
    public static Clay Vulture() =>
        Flutter(Throat(0.42, 1.3, 0.9, 0.12, 832, (0, 235), (0.3, 290), (1, 170)), 44, 0.5).Level(1).Add(Wings(833), 0.08, 0.5)
        .Add(Wings(834), 0.36, 0.4).Place(0.15, 0.2);

    /// <summary>
    /// Air leads and the voice follows 0.05 s later with more breath (1.2) than tone, so it reads
    /// as a sigh.
    /// </summary>
    public static Clay Mummy() =>
        Air(0.9, 320, 1300, 2.2, 835, 0.4).Hump(0.4).Level(0.9)
        .Add(Throat(0.8, 0.85, 1.2, 0.08, 836, (0, 64), (0.5, 82), (1, 55)).Level(1), 0.05, 0.7).Add(Cloth(0.5, 837), 0.1, 0.3).Place(0.3, 0.4);

    /// <summary>
    /// The % 3 term makes the clicks stumble: they start at 0, 0.052, 0.104 and 0.126 s. Loud and
    /// soft alternate, and four pitches take turns, so the pattern does not settle into an even
    /// rattle. The humming tone underneath is chopped 70 times a second.
    /// </summary>
    public static Clay Scarab() =>
        Row(9, i => (i * 0.042 + i % 3 * 0.01, 0.6 + 0.4 * (i % 2), Wood(1500 + 190 * (i % 4), 0.03, 838 + i)))
        .Add(Clay.Tone(0.45, t => 165 + 30 * Math.Sin(9 * t), null, [1, 0.8, 0.6, 0.5, 0.4, 0.3])
            .Shape(t => 0.6 + 0.4 * Math.Sin(2 * Math.PI * 70 * t)).Hump(0.6), 0.05, 0.35)
        .Place(0.1, 0.2);

    /// <summary>
    /// Since 7 leaves 1 when divided by 6, i * 7 % 6 equals i % 6: the bones climb from 520 to 1170
    /// Hz and begin again at the seventh. The sines make spacing and loudness uneven without a
    /// random source.
    /// </summary>
    public static Clay BoneWarrior() =>
        Row(11, i => (i * 0.037 + 0.02 * Math.Sin(i * 3.1), 0.5 + 0.5 * Math.Abs(Math.Sin(i * 1.7)), Wood(520 + 130 * (i * 7 % 6), 0.05, 850 + i)))
        .Add(Metal(1900, 0.35, 862), 0.28, 0.15).Place(0.12, 0.25);

    /// <summary>A shout, and the flat of the blade on a tray.</summary>
    public static Clay DuneRobber() =>
        Throat(0.5, 0.96, 0.25, 0.03, 925, (0, 165), (0.3, 245), (1, 150)).Level(0.9)
        .Add(Row(2, i => (i * 0.16, 1 - 0.2 * i, Metal(820 + 40 * i, 0.45, 926 + i))), 0.14, 0.35).Place(0.15, 0.25);

    /// <summary>
    /// Two whistles that each rise by about 416 Hz, the second 500 Hz higher, over a hiss that
    /// climbs the whole time.
    /// </summary>
    public static Clay DuneArcher() =>
        Row(2, i => (i * 0.17, 1 - 0.1 * i, Clay.Tone(0.16, t => 1750 + 2600 * t + 500 * i, null, [1, 0.1, 0.05]).Hump(0.25)))
        .Add(Clay.Noise(0.34, 928).Band(t => 1900 + 2000 * t, 5), 0, 0.3).Place(0.2, 0.35);

    // The cave
    public static Clay ClayMonk() =>
        Clay.Struck(1.5, (196, 1, 1.5), (197.3, 0.8, 1.4), (531, 0.5, 1.0), (1015, 0.25, 0.6), (1630, 0.1, 0.3))
        .Add(Throat(1.0, 0.85, 0.1, 0.006, 863, (0, 98), (1, 98)).Low(1100).Level(1), 0.1, 0.45).Place(0.4, 0.45);

    /// <summary>
    /// The same cry as the bat's, but lower and with a rasp of 0.8 instead of 0.35. Scale(0.7)
    /// comes before the flame is added and leaves it whole.
    /// </summary>
    public static Clay FireBat() =>
        Row(3, i => (i * 0.1, 1 - 0.15 * i, Shriek(0.1, 4600 - 300 * i, 2800, 0.8, 864 + i))).Scale(0.7).Add(Flame(0.5, 867).Level(1), 0.02, 0.8)
        .Place(0.2, 0.3);

    /// <summary>
    /// Five short laughs, each starting, peaking and ending lower than the one before: 560, 700,
    /// 430 Hz first and 400, 520, 310 last.
    /// </summary>
    public static Clay LampDemon() =>
        Row(5, i => (i * 0.1, 0.9 - 0.08 * i, Throat(0.1, 1.28, 0.15, 0.02, 870 + i, (0, 560 - 40 * i), (0.3, 700 - 45 * i), (1, 430 - 30 * i))))
        .Add(Flame(0.55, 876).Level(1), 0, 0.4).Place(0.25, 0.35);

    /// <summary>
    /// Builds its Voice directly because Throat fixes an effort of 4 and a grit of 2.2, too harsh
    /// for this clear, soft call. The second glass tone is nested, so its 0.12 counts from the
    /// first and sounds at 0.22 s.
    /// </summary>
    public static Clay FallenDancer() =>
        new Voice(1.15, Line((0, 440), (0.3, 660), (0.7, 653), (1, 415)), "pau-aa")
        {
            Place = Line((0, 0.85), (1, 0.985)), Size = 1.2, Breath = 0.25, Rough = 0.004, Effort = 0, Attack = 0.2, Release = 0.5, Grit = 1
        }.Say(877).Level(0.8).Add(Glass(88, 0.9).Add(Glass(94.3, 0.7), 0.12, 0.7), 0.1, 0.22).Place(0.45, 0.6);

    // The valley
    public static Clay Harpy() =>
        Flutter(Throat(0.7, 1.22, 0.4, 0.05, 878, (0, 620), (0.25, 1080), (0.6, 960), (1, 560)), 52, 0.3).Level(1).Add(Wings(879), 0.1, 0.4)
        .Add(Wings(880), 0.4, 0.4).Place(0.25, 0.35);

    /// <summary>
    /// The 13 Hz shake, between 0.1 and 1, makes the voice a neigh and must come before the hooves
    /// are added, or they would shake too. The hooves fall at 0.5, 0.61 and 0.72 s.
    /// </summary>
    public static Clay Centaur() =>
        Throat(0.85, 0.95, 0.3, 0.03, 881, (0, 560), (0.15, 840), (0.5, 600), (1, 280)).Shape(t => 0.55 + 0.45 * Math.Sin(2 * Math.PI * 13 * t))
        .Level(0.8).Add(Row(3, i => (i * 0.11, 1 - 0.1 * i, Wood(300 - 25 * i, 0.07, 882 + i).Add(Thud(170, 80, 0.1), 0, 0.9))), 0.5, 0.6)
        .Place(0.2, 0.25);

    /// <summary>
    /// The snort falls from 900 to about 416 Hz; stretched beyond 0.4 s its band would go below
    /// zero.
    /// </summary>
    public static Clay Minotaur() =>
        Throat(0.95, 0.58, 0.35, 0.025, 886, (0, 84), (0.35, 146), (0.7, 138), (1, 74)).Level(1)
        .Add(Clay.Noise(0.22, 887).Band(t => 900 - 2200 * t, 0.9).Hump(0.2), 0, 0.5).Warm(1.8).Place(0.25, 0.3);

    /// <summary>
    /// Two steps, the second deeper and longer, with the stone grinding through both.
    /// </summary>
    public static Clay ColumnGolem() =>
        Grind(0.75, 120, 620, 888).Level(1).Add(Step(105, 42, 0.35), 0.1, 1).Add(Step(85, 36, 0.4), 0.55, 1).Warm(1.5).Place(0.35, 0.35);

    // The gorge
    public static Clay IceWolf() =>
        Throat(1.15, 1.02, 0.12, 0.006, 889, (0, 330), (0.2, 610), (0.65, 640), (1, 430)).Level(0.9)
        .Add(Row(5, i => (i * 0.13, 0.6, Glass(92 + i * 7 % 12, 0.4))), 0.25, 0.16).Place(0.5, 0.6);

    /// <summary>
    /// The two breaths use seeds 895 and 896 and their noises 897 and 898, so a third breath would
    /// need the noise seeds moved.
    /// </summary>
    public static Clay IceBuffalo() =>
        Row(2, i => (i * 0.42, 1 - 0.2 * i, Throat(0.36, 0.62, 0.6, 0.04, 895 + i, (0, 72), (0.4, 98), (1, 64)).Level(1)
            .Add(Clay.Noise(0.3, 897 + i).Band(_ => 1100, 0.8).Hump(0.7), 0.15, 0.35)))
        .Place(0.3, 0.3);

    /// <summary>
    /// i * 5 % 14 scatters the glass over 86, 91, 96, 87, 92 and 97 rather than running up a scale,
    /// while the tone glides from 520 to 850 Hz and back.
    /// </summary>
    public static Clay IceSpirit() =>
        Clay.Tone(0.95, t => 520 + 330 * Math.Sin(Math.PI * t / 0.95), null, [1, 0.35, 0.2, 0.08]).Hump(0.35).Scale(0.7)
        .Add(Row(6, i => (i * 0.09, 0.7, Glass(86 + i * 5 % 14, 0.6))), 0.1, 0.3).Place(0.5, 0.6);

    /// <summary>
    /// The ice keys leap as 80, 87, 94, 81, 88, 95, 82, with every other one at half gain, like a
    /// plate cracking.
    /// </summary>
    public static Clay FrostGuard() =>
        Throat(0.5, 0.76, 0.4, 0.05, 905, (0, 105), (0.25, 160), (1, 90)).Level(1)
        .Add(Row(7, i => (i * 0.03, 0.5 + 0.5 * (i % 2), Glass(80 + i * 7 % 20, 0.12))), 0.18, 0.3)
        .Add(Grind(0.3, 1500, 5200, 913).Level(1), 0.15, 0.4).Place(0.3, 0.35);

    // Round Samarkand
    public static Clay StoneEagle() =>
        Row(2, i => (i * 0.34, 1 - 0.15 * i, Shriek(0.3, 2900 - 200 * i, 1750, 0.7, 914 + i))).Add(Grind(0.3, 400, 1600, 916).Level(1), 0.25, 0.35)
        .Add(Wings(918), 0.1, 0.5).Place(0.4, 0.45);

    public static Clay SaltGolem() =>
        Grind(0.6, 900, 5200, 919).Level(1).Add(Step(110, 46, 0.3), 0.12, 0.9).Add(Step(95, 40, 0.3), 0.46, 0.9).Place(0.25, 0.3);

    /// <summary>
    /// Line expects progress, so t is divided by the 0.95 s length; changing the length means
    /// changing it in all three places. The 27 Hz shake of 1.2 % roughens the trumpet. Low follows
    /// Warm and so filters its result too.
    /// </summary>
    public static Clay WarElephant() =>
        Clay.Tone(0.95, t => Line((0, 290), (0.12, 470), (0.45, 545), (0.7, 500), (1, 330))(t / 0.95) * (1 + 0.012 * Math.Sin(2 * Math.PI * 27 * t)),
            null, [1, 0.9, 0.85, 0.7, 0.5, 0.4, 0.3, 0.2, 0.12])
        .Add(Clay.Noise(0.95, 920).Band(t => 1500 + 400 * Math.Sin(5 * t), 1.5), 0, 0.8).Hump(0.2, 0.6).Warm(2.4).Low(4200).Place(0.35, 0.4);

    /// <summary>
    /// The air is nearest at 0.8 of its way, after the voice has peaked, so the cry ends in a rush
    /// of wind.
    /// </summary>
    public static Clay AshDjinn() =>
        Throat(0.95, 0.66, 1.1, 0.06, 921, (0, 70), (0.45, 120), (1, 58)).Level(1).Add(Flame(0.9, 922).Level(1), 0.05, 0.7)
        .Add(Air(0.8, 200, 2400, 2, 924, 0.8).Hump(0.8).Level(1), 0, 0.4).Place(0.4, 0.45);
}
