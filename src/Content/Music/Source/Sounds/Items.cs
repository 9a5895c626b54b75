/*
 * Mixes the sounds of things picked up, worn, dropped or drunk, and of levelling up and reviving,
 * from the materials in Matter. Each method builds its Clay anew and hands it back, so nothing is
 * kept between calls. A chain works left to right: Scale or Level touches what has been mixed so
 * far, and layers added later keep their own gain. In Add the second argument is the start in
 * seconds and the third the gain. Seeds are written out, so the random draws in Matter repeat from
 * call to call, and another seed gives another variant.
 */
using static Music.Sounds.Matter;

namespace Music.Sounds;

/// <summary>Things taken up, put on, dropped, drunk.</summary>
static class Items
{
    /// <summary>
    /// Scale(0.5) comes before the first Add and so halves the grains alone. The density 1 - x
    /// thins the rustle towards its end, where the thud and the wooden knock land 5 ms apart and
    /// are heard as one touch.
    /// </summary>
    public static Clay Take() =>
        Grains(0.16, 60, 900, 4500, 0.012, 11, x => 1 - x).Scale(0.5).Add(Thud(230, 120, 0.08), 0.05, 0.5).Add(Wood(480, 0.04), 0.055, 0.2);

    /// <summary>A pet is lighter: two paws, then the thing.</summary>
    public static Clay PetTake() => Thud(310, 180, 0.05).Scale(0.5).Add(Thud(340, 200, 0.05), 0.07, 0.5)
        .Add(Grains(0.12, 45, 1500, 5500, 0.008, 211, x => 1 - x), 0.1, 0.6).Add(Wood(760, 0.035, 2), 0.13, 0.3);

    public static Clay Gold()
    {
        // Add changes c in place, which is why the loop can drop its result. The 0.1 s given here
        // is just a start: the last coin begins at 0.36 s, so the code leans on Add to take sounds
        // beyond it.
        var c = new Clay(0.1);
        double[] at = [0, 0.045, 0.085, 0.15, 0.19, 0.27, 0.36];
        // Because 5 and 7 share no factor, i * 5 % 7 visits 0, 5, 3, 1, 6, 4, 2, so the seven
        // coins get seven pitches in leaps: 2900, 5000, 4160 Hz and so on. An eighth entry in at
        // would repeat the first pitch. The gain falls from 0.9 to 0.36 and stays above zero up to
        // i = 9.
        for (int i = 0; i < at.Length; i++)
            c.Add(Metal(2900 + 420 * (i * 5 % 7), 0.16 + 0.03 * (i % 3), i + 5), at[i], 0.9 - i * 0.09)
                .Add(Clay.Noise(0.01, i).High(4000).Hit(0.0005, 0.006), at[i], 0.25);
        return c.Place(0.06, 0.15);
    }

    public static Clay Drink()
    {
        // The opening pop: two short struck tones an octave apart with a puff of noise. It is over
        // before the first gulp at 0.14 s.
        var c = Clay.Struck(0.06, (620, 1, 0.03), (1240, 0.3, 0.02)).Add(Clay.Noise(0.03, 3).Band(_ => 1800, 1.5).Hit(0.001, 0.02), 0, 0.4);
        for (int i = 0; i < 4; i++)
        {
            // Gives 270, 319, 298 and 347 Hz for the four gulps, so they go up and down while
            // creeping higher as a whole. Within a gulp the pitch climbs by 330 Hz along a square
            // curve, slowly first, to reach 600 Hz in the first one.
            double low = 270 + 35 * (i % 2) + 14 * i;
            c.Add(Clay.Tone(0.11, t => low + 330 * Math.Pow(t / 0.11, 2)).Hump(0.35), 0.14 + i * 0.15, 0.8)
                .Add(Clay.Noise(0.09, i + 30).Band(t => 500 + 3000 * t, 2).Hump(0.3), 0.14 + i * 0.15, 0.12);
        }
        // Filtering the finished mix dulls pop, gulps and noise together; placed earlier in the
        // chain it would miss whatever is added afterwards.
        return c.Low(3200);
    }

    public static Clay LevelUp()
    {
        // Notes and start times are paired by index, so both arrays must keep the same length; a
        // missing time would throw in the loop. Keys count semitones, as in Matter.Glass, where 69
        // is 440 Hz.
        double[] tune = [62, 69, 71, 69, 74, 78, 81, 86], at = [0, 0.11, 0.22, 0.33, 0.44, 0.52, 0.6, 0.68];
        var c = Swing(0.7, 400, 5000, 1, 15).Scale(0.1);
        // Each harp note is doubled by a bar twelve semitones, one octave, higher. Later notes are
        // plucked a little harder, from 0.6 up to 0.88.
        for (int i = 0; i < tune.Length; i++) c.Add(Harp(tune[i], 0.6 + 0.04 * i, 0.45, 0.8), at[i], 0.9).Add(Bar(tune[i] + 12, 0.5), at[i], 0.3);
        // These four keys are a D major chord (D, A, D, F sharp), which the tune fits. Change one
        // and the other must follow.
        foreach (int key in new[] { 62, 69, 74, 78 })
            c.Add(Choir(key, 0.7, 0.75, 0.7).Hump(0.55), 0.35, 0.28).Add(Clay.Note(0, 61, key, 0.6, 0.5, 0.5).Hump(0.3), 0.66, 0.14);
        // Full volume up to 1.13 s, half at 1.305 s, silence from 1.48 s on. It stands after Place
        // so that whatever Place adds is faded as well.
        return c.Place(0.16, 0.3).Shape(t => Math.Clamp((1.48 - t) / 0.35, 0, 1));
    }

    /// <summary>Life comes back: low, a breath, then the open fifth above.</summary>
    public static Clay Revive()
    {
        var c = Swing(0.8, 180, 1400, 1, 215).Scale(0.14);
        // The harp plays just roots and fifths (D and A); the major third comes from key 66 in the
        // choir below. As in LevelUp, both arrays must be equally long.
        double[] tune = [50, 57, 62, 69, 74], at = [0, 0.16, 0.32, 0.46, 0.58];
        for (int i = 0; i < tune.Length; i++) c.Add(Harp(tune[i], 0.55 + 0.05 * i, 0.5, 0.7), at[i], 0.9);
        foreach (int key in new[] { 50, 57, 62, 66 }) c.Add(Choir(key, 0.65, 1, 0.3).Hump(0.6), 0.1, 0.35);
        return c.Add(Bar(86, 0.5), 0.6, 0.3).Place(0.25, 0.3);
    }

    // Weapons into the hand.
    public static Clay Sword() => Clay.Noise(0.26, 8).Band(t => 2200 + 9000 * t, 3).Hump(0.7).Scale(0.35).Add(Metal(1750, 0.7, 3), 0.17, 0.35)
        .Add(Metal(2630, 0.5, 4), 0.175, 0.2);

    /// <summary>
    /// The band climbs with t in seconds, from 1300 Hz to about 2810 Hz over 0.36 s, so a longer
    /// noise also ends higher. Blade and thud enter at 0.25 s, when the hiss is at its height.
    /// </summary>
    public static Clay GreatSword() => Clay.Noise(0.36, 221).Band(t => 1300 + 4200 * t, 3).Hump(0.7).Scale(0.4).Add(Metal(1060, 0.95, 222), 0.25, 0.4)
        .Add(Metal(1590, 0.7, 223), 0.26, 0.2).Add(Thud(130, 80, 0.12), 0.25, 0.4);

    /// <summary>
    /// Shorter, higher and with a steeper climb than the swords: 3600 Hz to 5520 Hz within 0.12 s.
    /// </summary>
    public static Clay Knife() => Clay.Noise(0.12, 224).Band(t => 3600 + 16000 * t, 3).Hump(0.6).Scale(0.4).Add(Metal(3150, 0.4, 225), 0.08, 0.35);

    /// <summary>
    /// The grip comes first, then the shaft and the head 10 ms apart, and a second, higher ring
    /// once the head settles.
    /// </summary>
    public static Clay Axe() =>
        Leather(0.16, 226).Scale(0.5).Add(Wood(165, 0.13, 7), 0.09, 0.7).Add(Metal(830, 0.4, 227), 0.1, 0.3).Add(Metal(1010, 0.32, 228), 0.16, 0.2);

    /// <summary>
    /// The shaft carries this one: wood at 0.8 against metal at 0.16, both after the swish has
    /// passed its peak.
    /// </summary>
    public static Clay Spear() => Clay.Noise(0.2, 229).Band(t => 700 + 1500 * t, 2).Hump(0.6).Scale(0.4).Add(Wood(225, 0.14, 8), 0.16, 0.8)
        .Add(Metal(2150, 0.45, 230), 0.17, 0.16);

    /// <summary>
    /// Wood leads without a swish; the two faint glass tones lie seven semitones apart, a fifth.
    /// </summary>
    public static Clay Staff() =>
        Wood(265, 0.16, 9).Add(Leather(0.12, 231), 0, 0.35).Add(Glass(88, 0.5), 0.05, 0.1).Add(Glass(95, 0.4), 0.09, 0.07).Place(0.08, 0.2);

    /// <summary>
    /// The plucked note at 0.13 s is the string and the loudest part, so leather and knock are kept
    /// ahead of it.
    /// </summary>
    public static Clay Bow() => Leather(0.14, 232).Scale(0.4).Add(Wood(420, 0.06, 10), 0.05, 0.4).Add(Lute(50, 0.5, 0.05, 0.2), 0.13, 0.7);

    // Clothes and armour, by what they are made of.
    public static Clay Robe() => Grains(0.32, 130, 700, 3800, 0.02, 12, x => Math.Sin(Math.PI * x))
        .Add(Clay.Noise(0.3, 6).Band(t => 900 + 1500 * Math.Sin(10 * t), 1).Hump(0.4), 0, 0.25);

    /// <summary>
    /// Three plates of different pitch settle one after another; the last comes with the thud at
    /// 0.25 s, so the weight arrives at the end.
    /// </summary>
    public static Clay Plate() => Leather(0.3, 233).Scale(0.5).Add(Metal(430, 0.24, 234), 0.06, 0.45).Add(Metal(585, 0.18, 235), 0.15, 0.3)
        .Add(Metal(390, 0.26, 236), 0.25, 0.4).Add(Thud(140, 85, 0.12), 0.25, 0.5);

    public static Clay Mail() => Jingle(0.34, 22, 1700, 4600, 0.06, 237).Scale(0.5).Add(Leather(0.3, 238), 0, 0.5);
    public static Clay Cap() => Cloth(0.16, 239).Add(Thud(210, 140, 0.06), 0.1, 0.35);

    /// <summary>
    /// The metal is the base layer here and sounds from zero, so Scale(0.45) sets its loudness
    /// rather than an Add gain.
    /// </summary>
    public static Clay Helm() =>
        Metal(690, 0.3, 240).Scale(0.45).Add(Thud(180, 110, 0.1), 0, 0.5).Add(Leather(0.12, 241), 0.07, 0.4).Add(Metal(940, 0.12, 242), 0.15, 0.2);

    public static Clay Shoulder() => Metal(520, 0.2, 243).Scale(0.4).Add(Leather(0.2, 244), 0.02, 0.5).Add(Metal(660, 0.16, 245), 0.13, 0.35);
    public static Clay Glove() => Leather(0.2, 246).Add(Cloth(0.14, 247), 0.04, 0.4);
    public static Clay Gauntlet() => Leather(0.22, 248).Scale(0.5).Add(Jingle(0.2, 6, 850, 1700, 0.08, 249), 0.03, 0.45);

    public static Clay Thigh() =>
        Leather(0.28, 250).Scale(0.6).Add(Metal(365, 0.2, 251), 0.05, 0.4).Add(Jingle(0.1, 3, 1300, 2100, 0.05, 252), 0.19, 0.25);

    public static Clay Shoes() => Leather(0.2, 253).Scale(0.6).Add(Thud(150, 85, 0.08), 0.05, 0.5).Add(Thud(165, 90, 0.08), 0.2, 0.6);

    /// <summary>
    /// The thud and the second plate share the start 0.17 s and have to be moved together, or the
    /// footfall splits in two.
    /// </summary>
    public static Clay Greave() => Leather(0.18, 254).Scale(0.5).Add(Metal(470, 0.15, 255), 0.03, 0.35).Add(Thud(145, 80, 0.1), 0.17, 0.7)
        .Add(Metal(540, 0.18, 256), 0.17, 0.35);

    public static Clay Shield() =>
        Wood(150, 0.2, 11).Add(Thud(120, 75, 0.15), 0, 0.6).Add(Metal(610, 0.38, 257), 0.005, 0.2).Add(Leather(0.14, 258), 0.09, 0.4);

    public static Clay Ring() => Metal(4300, 0.24, 259).Scale(0.5).Add(Metal(5200, 0.16, 260), 0.07, 0.3).Add(Glass(98, 0.35), 0.07, 0.25);

    // Falling to the ground: a short flight, then what it is.
    static Clay Drop(int seed, Clay landing) => Swing(0.22, 350, 1300, 1.2, seed).Level(0.35).Add(landing.Level(1), 0.19);

    /// <summary>
    /// Does not go through Drop: the flight is scaled by 0.7 instead of levelled, and the landing
    /// comes at 0.2 s without being levelled first.
    /// </summary>
    public static Clay DropBag() =>
        Swing(0.24, 350, 1300, 1.2, 13).Scale(0.7).Add(Thud(170, 95, 0.1), 0.2, 0.6).Add(Grains(0.1, 40, 600, 2500, 0.012, 14), 0.2, 0.3);

    /// <summary>
    /// Times inside the landing count from the impact. Drop sets it at 0.19 s, so the second knock
    /// at 0.075 is heard at 0.265 s. Drop also levels the landing to 1, so the gains in here matter
    /// just relative to each other.
    /// </summary>
    public static Clay DropBox() =>
        Drop(261, Wood(205, 0.11, 12).Add(Thud(150, 90, 0.12), 0, 0.8).Add(Wood(290, 0.06, 13), 0.075, 0.35)).Place(0.05, 0.15);

    /// <summary>
    /// Keys may be fractions: 94.3 is about 1897 Hz over the 1480 Hz of key 90, a gap that fits no
    /// scale and so rings like a bottle, not like a tune.
    /// </summary>
    public static Clay DropPotion() => Drop(262,
        Glass(90, 0.26).Add(Glass(94.3, 0.2), 0.004, 0.6).Add(Thud(220, 140, 0.05), 0, 0.4).Add(Glass(90.4, 0.14), 0.085, 0.4)).Place(0.05, 0.15);

    /// <summary>
    /// The bars and the jingle are added after Drop returns, so their times count from the start of
    /// the flight: 0.22 s is 0.03 s after the impact. They also escape the levelling of the
    /// landing.
    /// </summary>
    public static Clay DropTreasure() => Drop(263, Wood(190, 0.13, 14).Add(Thud(140, 80, 0.14), 0, 0.8)).Add(Bar(81, 0.55, 0.5), 0.22, 0.5)
        .Add(Bar(86, 0.6, 0.6), 0.3, 0.55).Add(Bar(93, 0.6, 0.7), 0.38, 0.5).Add(Jingle(0.4, 9, 3500, 7000, 0.12, 264), 0.3, 0.08).Place(0.15, 0.25);
}
