/*
 * Builds the sounds of weapons landing on bodies, armour and shields. A blow is mixed from Body
 * for the weight, Cut or Crunch for what gives way, and Metal, Wood or Glass for the material. Add
 * works in place, so Warm and Low press or dull only the layers added before them, while later
 * ones stay clear. Place usually comes last, because a layer added after it gets no echoes. Heavy
 * gives many of the critical blows a common frame around the weapon's own sound.
 */
using static Music.Sounds.Matter;

namespace Music.Sounds;

/// <summary>Blows that land: the body first, then what was worn, then the weapon itself.</summary>
static class Hits
{
    /// <summary>Something sharp goes through: bright, then quickly dark.</summary>
    static Clay Cut(double from, double fall, int seed) =>
        Clay.Noise(fall * 1.4, seed).Band(t => Math.Max(300, from * (1 - t / fall * 0.8)), 1.4).Hit(0.002, fall);

    /// <summary>A recorded blow at the size that the pitch asks for; the deepest have a slammed door in them.</summary>
    static Clay Body(double from, double to, double fall)
    {
        // The recording is played at from / 190 of its speed, so 190 leaves it as recorded and 95
        // would sound an octave lower. Recorded brings it to a peak of 1, which gives the 0.75 the
        // same meaning at every speed. The curve has it near silence (about 0.011) after `fall`
        // seconds.
        var c = Thud(from, to, fall * 0.7).Scale(0.5).Add(Clay.Recorded(3, 126, from / 190, fall * 2).Shape(t => Math.Exp(-4.5 * t / fall)), 0, 0.75);
        // The test is strict: an end pitch of 60 gets no second recording, 59 does. Its speed
        // follows the end pitch too, so 45 plays it at exactly 1.
        return to < 60 ? c.Add(Clay.Recorded(3, 124, 0.7 + to / 150, fall * 2).Low(2500).Shape(t => Math.Exp(-4 * t / fall)), 0.003, 0.55) : c;
    }

    /// <summary>
    /// Only length, count and seed vary between weapons, which keeps the crunch in one range of
    /// pitch for them all.
    /// </summary>
    static Clay Crunch(double seconds, int count, int seed) => Grains(seconds, count, 500, 2600, 0.009, seed, x => 1 - x);

    /// <summary>
    /// Low follows Warm to take off the overtones that the pressing adds. The band falls from 1500
    /// to 660 Hz over the 0.06 s of noise; noise longer than about 0.107 s would take its centre
    /// below zero.
    /// </summary>
    public static Clay Fist() =>
        Body(210, 72, 0.15).Add(Clay.Noise(0.06, 31).Band(t => 1500 - 14000 * t, 1.2).Hit(0.001, 0.045), 0, 0.7).Warm(2).Low(1900).Place(0.05, 0.2);

    /// <summary>
    /// Metal joins after Warm and Low, so it rings clear over the dulled blow.
    /// </summary>
    public static Clay FistArmour() => Body(200, 80, 0.12).Add(Clay.Noise(0.05, 32).Band(_ => 1700, 1.2).Hit(0.001, 0.03), 0, 0.5).Warm(2).Low(3200)
        .Add(Metal(610, 0.2, 8), 0.002, 0.3).Place(0.06, 0.2);

    /// <summary>
    /// Warm brings the peak to 1, so the faint 0.05 of metal added afterwards is weighed against a
    /// known level.
    /// </summary>
    public static Clay Sword1() => Clay.Noise(0.12, 33).Band(t => 4200 - 26000 * t, 1.4).Hit(0.002, 0.085).Add(Body(190, 68, 0.17), 0.008, 0.9)
        .Warm(1.8).Add(Metal(2150, 0.28, 9), 0, 0.05).Place(0.06, 0.2);

    /// <summary>
    /// Body ends at 60, just outside the range that brings in its second recording; a lower value
    /// would change the character of the blow, not only its pitch.
    /// </summary>
    public static Clay Sword2() =>
        Cut(2900, 0.13, 501).Add(Body(165, 60, 0.19), 0.02, 1).Add(Crunch(0.1, 16, 502), 0.01, 0.5).Warm(1.8).Place(0.06, 0.2);

    public static Clay SwordArmour1() => Clay.Noise(0.05, 34).High(2500).Hit(0.0008, 0.03).Add(Body(170, 75, 0.12), 0.002, 0.7).Warm(1.6)
        .Add(Metal(1180, 0.42, 10), 0, 0.22).Add(Metal(1730, 0.3, 11), 0.004, 0.12).Place(0.08, 0.2);

    /// <summary>The blade slides off a plate.</summary>
    public static Clay SwordArmour2() =>
        Clay.Noise(0.05, 503).High(1800).Hit(0.0008, 0.035).Add(Body(185, 62, 0.2), 0.002, 1).Warm(1.8).Add(Metal(890, 0.5, 504), 0, 0.26)
        .Add(Clay.Noise(0.2, 505).Band(t => 3400 + 9000 * t, 5).Hump(0.3), 0.03, 0.22).Add(Metal(2420, 0.35, 506), 0.13, 0.08).Place(0.1, 0.22);

    /// <summary>
    /// The wood of the shaft is added after Warm and is not pressed together with the blow.
    /// </summary>
    public static Clay Spear1() =>
        Cut(1900, 0.07, 507).Add(Body(235, 82, 0.13), 0.004, 1).Warm(1.8).Add(Wood(172, 0.12, 23), 0.01, 0.2).Place(0.05, 0.2);

    public static Clay Spear2() => Cut(3300, 0.06, 508).Add(Body(205, 92, 0.1), 0.012, 0.9).Add(Crunch(0.12, 14, 509), 0.03, 0.7).Warm(1.6)
        .Add(Wood(205, 0.09, 24), 0.02, 0.22).Place(0.05, 0.2);

    public static Clay SpearArmour1() => Metal(1480, 0.26, 510).Scale(0.3).Add(Clay.Noise(0.03, 511).High(2600).Hit(0.0006, 0.02), 0, 0.7)
        .Add(Body(200, 90, 0.11), 0.003, 0.9).Add(Wood(180, 0.12, 25), 0.01, 0.25).Place(0.07, 0.2);

    /// <summary>
    /// Here the metal goes in before Warm, so it is pressed into one mass with the blow.
    /// </summary>
    public static Clay SpearArmour2() => Metal(980, 0.4, 512).Scale(0.7).Add(Cut(3800, 0.08, 513), 0, 0.6).Add(Body(190, 58, 0.22), 0.003, 1.1)
        .Add(Crunch(0.14, 16, 514), 0.04, 0.4).Warm(1.5).Place(0.1, 0.22);

    /// <summary>An arrow sticks and trembles.</summary>
    static Clay Shaft(double hz, double seconds, int seed) => Clay.Tone(seconds, _ => hz, t => 0.55 + 0.45 * Math.Sin(2 * Math.PI * 41 * t),
        [1, 0.5, 0.25]).Hit(0.002, seconds).Add(Clay.Noise(0.02, seed).Band(_ => hz * 5, 1.5).Hit(0.0008, 0.014), 0, 0.7);

    public static Clay Arrow1() => Shaft(245, 0.16, 515).Scale(0.6).Add(Body(230, 105, 0.08), 0, 0.9).Place(0.05, 0.18);

    public static Clay Arrow2() =>
        Shaft(310, 0.12, 516).Scale(0.5).Add(Body(265, 120, 0.07), 0, 0.8).Add(Crunch(0.06, 10, 517), 0, 0.6).Place(0.05, 0.18);

    /// <summary>
    /// There is no Body here: noise and metal carry the hit, which keeps it lighter than the second
    /// arrow on armour.
    /// </summary>
    public static Clay ArrowArmour1() => Metal(1900, 0.2, 518).Scale(0.35).Add(Clay.Noise(0.02, 519).High(2500).Hit(0.0006, 0.014), 0, 0.8)
        .Add(Shaft(285, 0.12, 520), 0.003, 0.4).Place(0.06, 0.2);

    public static Clay ArrowArmour2() => Metal(1330, 0.3, 521).Scale(0.35).Add(Body(230, 72, 0.18), 0, 1.1).Add(Shaft(225, 0.2, 522), 0.003, 0.5)
        .Add(Cut(3600, 0.05, 523), 0, 0.6).Warm(1.5).Place(0.09, 0.22);

    public static Clay GreatSword1() => Cut(2400, 0.15, 524).Add(Body(165, 50, 0.26), 0.008, 1.2).Add(Crunch(0.14, 20, 525), 0.02, 0.4).Warm(2)
        .Add(Metal(1240, 0.3, 526), 0, 0.05).Place(0.09, 0.22);

    /// <summary>
    /// With an end pitch of 45, the second recording in Body runs at its own speed, while the first
    /// is slowed to about 0.74.
    /// </summary>
    public static Clay GreatSword2() =>
        Body(140, 45, 0.3).Add(Cut(1500, 0.12, 527), 0, 0.8).Add(Crunch(0.2, 32, 528), 0.01, 0.8).Warm(2).Place(0.09, 0.22);

    public static Clay GreatSwordCritical() => Heavy(Cut(3600, 0.16, 529), 210, 40, 720, 530);

    public static Clay Axes1() =>
        Wood(155, 0.11, 26).Scale(0.6).Add(Body(195, 64, 0.18), 0, 1).Add(Cut(1700, 0.06, 531), 0, 0.8).Warm(1.9).Place(0.06, 0.2);

    /// <summary>
    /// Two blows 0.07 s apart, each a cut with its body. Move the cut and body of a pair together,
    /// or the second blow falls apart.
    /// </summary>
    public static Clay Axes2() => Cut(2100, 0.05, 532).Add(Body(205, 70, 0.14), 0, 0.9).Add(Cut(1600, 0.06, 533), 0.07, 0.7)
        .Add(Body(175, 58, 0.17), 0.072, 1).Warm(1.8).Place(0.06, 0.2);

    /// <summary>
    /// Heavy levels its first argument as a whole, so the gains inside it only set the balance of
    /// wood against cut.
    /// </summary>
    public static Clay AxesCritical() => Heavy(Wood(140, 0.16, 27).Add(Cut(2300, 0.1, 534), 0, 1), 190, 42, 610, 535);

    /// <summary>Magic wood: a knock with a spark of its element.</summary>
    public static Clay Staff1() => Wood(238, 0.12, 28).Scale(0.7).Add(Body(190, 84, 0.13), 0, 0.8)
        .Add(Grains(0.12, 16, 2200, 6500, 0.006, 536, x => 1 - x), 0, 0.5).Add(Glass(88, 0.25), 0.004, 0.12).Place(0.09, 0.22);

    /// <summary>
    /// The band sinks from 2850 towards 250 Hz; the added 250 keeps it from dying away to nothing.
    /// </summary>
    public static Clay Staff2() => Clay.Noise(0.2, 537).Band(t => 2600 * Math.Exp(-9 * t) + 250, 1).Hit(0.003, 0.17).Add(Body(210, 75, 0.15), 0, 0.8)
        .Add(Glass(93, 0.25), 0.01, 0.14).Add(Glass(84, 0.25), 0.025, 0.1).Place(0.09, 0.22);

    /// <summary>
    /// A ring of 0 tells Heavy to leave out the metal. The glass is added after Heavy has placed
    /// its sound, so it stays without echoes.
    /// </summary>
    public static Clay StaffCritical() => Heavy(Wood(225, 0.16, 36).Add(Grains(0.3, 40, 1800, 6500, 0.008, 538, x => 1 - x), 0, 1.2), 215, 58, 0, 539)
        .Add(Glass(81, 0.6), 0.05, 0.2).Add(Glass(88, 0.5), 0.07, 0.16);

    public static Clay Bolt1() => Body(250, 100, 0.09).Add(Wood(395, 0.08, 29), 0, 0.9).Add(Cut(2700, 0.03, 540), 0, 0.5).Warm(1.7).Place(0.05, 0.18);

    public static Clay Bolt2() => Body(215, 78, 0.08).Scale(0.7).Add(Wood(300, 0.11, 37), 0, 0.9).Add(Crunch(0.08, 16, 541), 0.003, 0.9)
        .Add(Metal(1020, 0.14, 542), 0, 0.2).Warm(1.5).Place(0.05, 0.18);

    public static Clay BoltCritical() => Heavy(Cut(3200, 0.05, 543).Add(Wood(300, 0.07, 30), 0, 0.7), 245, 50, 1120, 544);

    public static Clay Dagger1() => Cut(4800, 0.05, 545).Add(Body(255, 105, 0.08), 0.004, 0.7).Place(0.04, 0.18);

    /// <summary>
    /// A second, weaker stab follows after 0.055 s, its body again 3 ms behind the cut.
    /// </summary>
    public static Clay Dagger2() => Cut(5200, 0.04, 546).Add(Body(265, 115, 0.07), 0.003, 0.6).Add(Cut(4100, 0.045, 547), 0.055, 0.9)
        .Add(Body(235, 100, 0.08), 0.058, 0.7).Place(0.04, 0.18);

    /// <summary>
    /// The second cut lies 0.06 s into the weapon's sound, which Heavy starts at 0.05, so the cuts
    /// are heard at 0.05 and 0.11 s.
    /// </summary>
    public static Clay DaggerCritical() => Heavy(Cut(5600, 0.07, 548).Add(Cut(4800, 0.06, 549), 0.06, 1), 265, 75, 2300, 550);

    /// <summary>A chord struck hard enough to hurt.</summary>
    public static Clay Harp1() => Chord(0.75, 57, 62, 69).Add(Body(180, 84, 0.11), 0, 0.5).Place(0.08, 0.2);
    public static Clay Harp2() => Chord(0.75, 59, 66, 71).Add(Body(195, 92, 0.1), 0, 0.5).Add(Cut(2600, 0.05, 551), 0, 0.25).Place(0.08, 0.2);

    public static Clay HarpCritical1() =>
        Chord(0.95, 45, 57, 62, 69, 74).Add(Body(200, 48, 0.34), 0, 0.9).Add(Cut(3200, 0.12, 552), 0, 0.4).Warm(1.5).Place(0.16, 0.28);

    /// <summary>
    /// The body waits 0.03 s, so four of the five strings have already begun when it lands.
    /// </summary>
    public static Clay HarpCritical2() => Chord(0.95, 47, 59, 66, 71, 78).Add(Body(180, 52, 0.3), 0.03, 0.9)
        .Add(Air(0.3, 500, 3200, 2, 553).Hump(0.3), 0, 0.2).Warm(1.5).Place(0.16, 0.28);

    /// <summary>
    /// Strings start 9 ms apart, as in a strum. The 0.1 s Clay is only a beginning that Add
    /// lengthens. Level makes chords of three or five keys peak alike, so callers can weigh other
    /// layers against them.
    /// </summary>
    static Clay Chord(double loud, params int[] keys)
    {
        var c = new Clay(0.1);
        for (int i = 0; i < keys.Length; i++) c.Add(Harp(keys[i], loud, 0.12, 0.3), 0.009 * i, 0.8);
        return c.Level(1);
    }

    /// <summary>
    /// The swing leads by 0.06 s; body and noise then start together and are pressed with it.
    /// </summary>
    public static Clay Critical() => Swing(0.09, 800, 4000, 1.2, 35).Scale(0.3).Add(Body(230, 46, 0.42), 0.06, 1.1).Add(Clay.Noise(0.18, 36)
        .Band(t => 3500 - 15000 * t, 1).Hit(0.001, 0.13), 0.06, 0.7).Warm(2.2).Add(Metal(940, 0.6, 12), 0.062, 0.14).Place(0.14, 0.3);

    /// <summary>Every critical blow: a short breath in, the weapon's own voice, a deep fall.</summary>
    static Clay Heavy(Clay own, double from, double to, double ring, int seed)
    {
        // The weapon is raised to 1.3, above the body and far above the swing, so it leads when
        // Warm presses them together.
        var c = Swing(0.08, 700, 3600, 1.2, seed).Level(0.22).Add(own.Level(1.3), 0.05).Add(Body(from, to, 0.4), 0.052, 0.8).Warm(2);
        // The metal comes after Warm to stay clear, but before Place so that it echoes too.
        return (ring > 0 ? c.Add(Metal(ring, 0.5, seed + 40), 0.053, 0.12) : c).Place(0.14, 0.28);
    }

    // Shields.
    public static Clay Block1() => Metal(530, 0.42, 13).Scale(0.32).Add(Body(160, 95, 0.12), 0, 0.7)
        .Add(Clay.Noise(0.03, 37).High(2000).Hit(0.0006, 0.02), 0, 0.4).Place(0.08, 0.2);

    public static Clay Block2() => Wood(260, 0.14, 4).Add(Body(150, 85, 0.12), 0, 0.8).Add(Metal(880, 0.2, 14), 0, 0.1).Place(0.08, 0.2);

    public static Clay BlockArrow1() => Wood(350, 0.09, 31).Add(Metal(1280, 0.16, 554), 0, 0.16)
        .Add(Clay.Noise(0.15, 555).Band(t => 2600 + 8000 * t, 5).Hump(0.15), 0.01, 0.2).Place(0.06, 0.2);

    /// <summary>
    /// A small knock at 0.09 s follows the main one, as a rebound would.
    /// </summary>
    public static Clay BlockArrow2() => Wood(285, 0.13, 32).Add(Body(210, 105, 0.1), 0, 0.9).Add(Metal(960, 0.34, 556), 0, 0.26)
        .Add(Wood(520, 0.04, 33), 0.09, 0.25).Place(0.08, 0.22);

    // Berserk, whatever the weapon.
    public static Clay Wild() => Body(190, 44, 0.32).Add(Cut(3000, 0.12, 557), 0, 0.8)
        .Add(Clay.Noise(0.3, 558).Band(t => 260 + 1500 * Math.Exp(-t * 14), 0.9).Hit(0.003, 0.26), 0, 0.8).Warm(2.4).Place(0.12, 0.26);

    /// <summary>
    /// The extra low body comes after the echoes of Heavy, so the last Warm presses those echoes as
    /// well and brings them forward.
    /// </summary>
    public static Clay WildCritical() =>
        Heavy(Cut(4200, 0.16, 559).Add(Clay.Noise(0.5, 560).Band(t => 180 + 1900 * Math.Exp(-t * 9), 0.8).Hit(0.003, 0.45), 0, 1.1), 250, 36, 700,
        561).Add(Body(90, 38, 0.5), 0.1, 0.5).Warm(1.5);

    // The fallen reach the ground: the heavier one with armour and limbs.
    public static Clay FallHeavy() => Body(120, 48, 0.24).Add(Leather(0.18, 562), 0, 0.35).Add(Body(140, 66, 0.14), 0.13, 0.6)
        .Add(Jingle(0.2, 5, 700, 1600, 0.07, 563), 0.03, 0.12).Place(0.08, 0.2);

    /// <summary>
    /// Two impacts 0.1 s apart, the second higher, shorter and softer.
    /// </summary>
    public static Clay FallLight() => Body(150, 64, 0.17).Add(Cloth(0.2, 564), 0.01, 0.4).Add(Body(175, 85, 0.1), 0.1, 0.5).Place(0.07, 0.2);
}
