/*
 * Builds the sounds of skills by element, along with guards, forced shots, the hawk and rage.
 * Small helpers hold what an element has in common: Flame and Burst for fire, Chimes for cold,
 * Buzz for lightning, Bloom for healing and Swell for strength. The public methods layer them with
 * materials from Matter and with finished sounds from Items, Swings and Forge. Within a chain,
 * Warm comes after the layers it should bind and Place comes last. Times are seconds from the
 * start of the Clay being added to, so nested sounds shift with their parent.
 */
using static Music.Sounds.Matter;

namespace Music.Sounds;

/// <summary>Skills by element, each with its own matter: flame, ice, spark, light, stone.</summary>
static class Skills
{
    // Fire: a breath of air that crackles.
    static Clay Flame(double seconds, double from, double to, double top, double crackle, int seed)
    {
        // Two sines of unrelated speed move the gain between about 0.57 and 1.43 without an
        // evident beat. The seed shifts the first, so flames that overlap do not flicker together.
        double Flicker(double t) => 1 + 0.25 * Math.Sin(41 * t + seed) + 0.18 * Math.Sin(67 * t);
        // Body and crackle are each levelled to 1, so crackle is a true ratio between them. The
        // band moves in a straight line from one frequency to the other, and the grains are
        // thickest around top, where the body peaks.
        return Clay.Noise(seconds, seed).Band(t => from + (to - from) * t / seconds, 0.9).Hump(top).Shape(Flicker).Level(1)
            .Add(Grains(seconds, (int)(seconds * 180), 1100, 6000, 0.006, seed + 1, x => 1 - Math.Abs(x - top)).Level(1), 0, crackle);
    }

    /// <summary>
    /// Low sets both the playing rate of the recording (46 / 40 = 1.15) and the depth where the
    /// thud ends, so a smaller value makes a bigger blast. The decay scales with seconds and has
    /// about 3 % left at the end, whatever the length.
    /// </summary>
    static Clay Burst(double seconds, double low, int seed) =>
        Clay.Recorded(3, 127, low / 40, seconds).Shape(t => Math.Exp(-3.5 * t / seconds)).Add(Thud(150, low, seconds * 0.4), 0, 0.5)
        .Add(Clay.Noise(seconds, seed).Band(t => 250 + 2200 * Math.Exp(-t * 5 / seconds), 0.8).Hit(0.006, seconds * 0.85), 0, 1.2)
        .Add(Grains(seconds * 0.85, (int)(seconds * 90), 900, 4500, 0.006, seed + 1, x => 1 - x), 0.05, 0.5).Warm(1.8);

    /// <summary>
    /// Gathers instead of bursting: the band climbs from 220 to about 1265 Hz, and the grains grow
    /// from one in five tries kept to all of them.
    /// </summary>
    public static Clay FireReady() => Clay.Noise(0.95, 71).Band(t => 220 + 1100 * t, 0.9).Hump(0.72).Scale(0.9)
        .Add(Grains(0.9, 170, 1100, 6000, 0.006, 72, x => 0.2 + 0.8 * x), 0, 1.9).Place(0.15, 0.25);

    public static Clay FireHand() => Flame(0.55, 900, 300, 0.22, 0.35, 601).Add(Thud(160, 70, 0.2), 0.04, 0.5).Place(0.1, 0.2);

    /// <summary>
    /// The flame rises from 260 to 1700 Hz, the reverse of the thrown fire below, because this is
    /// power being drawn in.
    /// </summary>
    public static Clay FireReadyWizard() => Thud(110, 55, 0.25).Scale(0.5).Add(Flame(1.05, 260, 1700, 0.62, 0.55, 603), 0.03, 1)
        .Add(Clay.Note(40, 49, 45, 0.8, 0.95, 0.05, t => 3 * t).Hump(0.7).Level(1), 0, 0.2).Place(0.18, 0.28);

    public static Clay FireBall1() => Flame(0.6, 1500, 380, 0.16, 0.3, 605).Add(Thud(190, 80, 0.16), 0, 0.6).Place(0.12, 0.22);

    /// <summary>
    /// Larger than FireBall1 through a lower end, a longer thud and a second flame that rises from
    /// 0.2 s on while the first sinks.
    /// </summary>
    public static Clay FireBall2() => Flame(0.85, 1100, 240, 0.2, 0.4, 607).Add(Thud(150, 52, 0.32), 0, 0.9)
        .Add(Flame(0.5, 500, 900, 0.5, 0.5, 609), 0.2, 0.4).Warm(1.5).Place(0.16, 0.26);

    public static Clay FireSeek() =>
        Flame(0.8, 400, 800, 0.4, 0.9, 611).Scale(0.5).Add(Glass(79, 0.6), 0.1, 0.2).Add(Glass(84, 0.6), 0.24, 0.2).Place(0.25, 0.35);

    public static Clay FireHit1() => Burst(0.7, 46, 73).Place(0.15, 0.25);
    /// <summary>
    /// Two blasts: a small, higher one follows the deep one by 0.12 s. Each is warmed inside Burst
    /// before they meet.
    /// </summary>
    public static Clay FireHit2() => Burst(1.05, 32, 613).Add(Burst(0.5, 58, 615), 0.12, 0.7).Place(0.2, 0.28);

    public static Clay FireSpray() => Flame(1.15, 700, 1000, 0.45, 0.45, 617).Add(Clay.Noise(1.1, 619).Band(_ => 2600, 1).Hump(0.4), 0, 0.25)
        .Add(Thud(130, 60, 0.2), 0, 0.5).Place(0.12, 0.2);

    // Cold: glass that grows, wind that bites, ice that breaks.
    static Clay Chimes(double level, double step, double fall, params double[] keys)
    {
        var c = new Clay(0.1);
        // The i % 3 term delays the second and third of each three, so a step of 0.06 gives 0,
        // 0.08, 0.16, 0.18 s. The delay stays below one step, which keeps the keys in order.
        for (int i = 0; i < keys.Length; i++) c.Add(Glass(keys[i], fall), step * i + step / 3 * (i % 3), level);
        return c;
    }

    public static Clay ColdReady() => Clay.Noise(0.9, 75).Band(t => 5200 - 1800 * t, 4).Hump(0.6).Scale(0.12)
        .Add(Chimes(0.25, 0.06, 0.55, 86, 93, 98, 91, 100, 95, 105)).Place(0.25, 0.35);

    public static Clay ColdFly() =>
        Air(0.55, 900, 3400, 3.5, 621, 0.35).Hump(0.35).Level(0.8).Add(Chimes(0.12, 0.05, 0.3, 98, 103, 95, 100), 0.03).Place(0.15, 0.25);

    /// <summary>
    /// With 1.1 - x the first tenth keeps every grain and the end still keeps a tenth, so the ice
    /// breaks at once and then trickles.
    /// </summary>
    public static Clay ColdGuard() => Grains(0.3, 46, 2200, 8500, 0.01, 76, x => 1.1 - x).Add(Metal(2450, 0.35, 15), 0, 0.25)
        .Add(Metal(3700, 0.3, 16), 0.02, 0.2).Add(Thud(220, 90, 0.14), 0, 0.8).Place(0.15, 0.3);

    public static Clay ColdHit1() => Forge.Shards(0.34, 24, 1900, 6800, 623).Add(Clay.Noise(0.05, 625).High(2200).Hit(0.0008, 0.04), 0, 0.8)
        .Add(Thud(240, 84, 0.16), 0, 1).Place(0.14, 0.28);

    /// <summary>
    /// The second shards enter at 0.28 s after Warm, so they stay thin and bright above the warmed
    /// break.
    /// </summary>
    public static Clay ColdHit2() => Forge.Shards(0.7, 44, 1200, 5600, 627).Add(Clay.Noise(0.14, 629).High(1200).Hit(0.0008, 0.11), 0, 0.9)
        .Add(Thud(200, 50, 0.34), 0, 1.1).Warm(1.4).Add(Forge.Shards(0.5, 18, 2600, 7200, 631), 0.28, 0.3).Place(0.2, 0.3);

    /// <summary>Frost runs over the ground, faster and faster.</summary>
    public static Clay ColdArea() =>
        Grains(1.15, 210, 1600, 7600, 0.007, 633, x => 0.12 + x * x).Level(0.8).Add(Air(1.2, 500, 2400, 3, 635, 0.8).Hump(0.75).Level(1), 0, 0.45)
        .Add(Chimes(0.1, 0.07, 0.35, 86, 88, 91, 93, 98, 100, 103), 0.5).Add(Thud(160, 62, 0.25), 1.0, 0.6).Place(0.2, 0.3);

    /// <summary>Strength is drawn away: the chime runs backwards.</summary>
    public static Clay ColdDrain()
    {
        // The keys are written falling because the whole piece is turned round afterwards: what is
        // heard climbs from 86 to 105, each tone swelling into its stroke.
        var c = Chimes(0.3, 0.07, 0.6, 105, 100, 98, 93, 91, 86).Add(Clay.Noise(0.9, 637).Band(t => 1100 + 2600 * t, 4).Hump(0.4), 0, 0.2);
        // Reverses the samples in place, so it must come after the last Add and before Place, or
        // Place's work would run backwards too.
        Array.Reverse(c.Data);
        // The turned piece begins where the ringing was cut off; rising from zero over the first
        // 0.1 s hides that edge.
        return c.Shape(t => Math.Min(1, t / 0.1)).Place(0.15, 0.25);
    }

    public static Clay ColdPoint() => Glass(105, 0.5).Scale(0.6).Add(Glass(108.3, 0.4), 0.01, 0.35)
        .Add(Air(0.3, 1600, 5200, 4, 639, 0.25).Hump(0.25).Level(1), 0, 0.3).Add(Thud(310, 160, 0.06), 0, 0.35).Place(0.18, 0.3);

    // Lightning: a jumping buzz, a crack, a far roll.
    static Clay Buzz(double seconds, double hz, int jumps, int seed)
    {
        var random = new Random(seed);
        // Kept between calls of the lambda, so a pitch holds until the next jump. It starts at the
        // plain hz.
        double jump = 1;
        return Clay.Tone(seconds, _ =>
        {
            // Each call jumps with a chance of 1 in jumps, so a larger number makes a calmer buzz.
            // The new factor lies between 0.6 and 1.8: LightBolt's 118 Hz wanders from about 71 to
            // 212.
            if (random.Next(jumps) == 0) jump = 0.6 + random.NextDouble() * 1.2;
            return hz * jump;
        }, null, [1, .9, .8, .8, .7, .7, .6, .6, .5, .5, .4, .4, .3, .3, .2, .2]).High(500);
    }

    /// <summary>
    /// Three stages: the buzz, a crack of noise at zero, and a roll whose band falls from about
    /// 1010 to 114 Hz and outlasts both.
    /// </summary>
    public static Clay LightBolt() => Buzz(0.32, 118, 160, 77).Hit(0.001, 0.28).Scale(0.18).Add(Clay.Noise(0.05, 78).Hit(0.0005, 0.035), 0, 0.9)
        .Add(Clay.Noise(0.9, 79).Band(t => 110 + 900 * Math.Exp(-t * 6), 0.8).Hit(0.01, 0.8), 0.02, 1.3).Warm(1.6).Place(0.25, 0.3);

    public static Clay LightHit() => Buzz(0.2, 165, 110, 641).Hit(0.001, 0.18).Level(0.6).Add(Clay.Noise(0.04, 643).High(900).Hit(0.0005, 0.03), 0,
        0.9).Add(Thud(230, 74, 0.18), 0, 0.9).Add(Grains(0.3, 26, 2400, 8000, 0.004, 645, x => 1 - x), 0.03, 0.6).Warm(1.5).Place(0.14, 0.26);

    /// <summary>
    /// Hangs rather than strikes: the tone climbs from 140 to about 285 Hz, pulsing 23 times a
    /// second, and the sparks thicken towards the end.
    /// </summary>
    public static Clay LightBall() => Buzz(0.85, 92, 420, 647).Hump(0.6).Level(0.5)
        .Add(Clay.Tone(0.85, t => 140 + 170 * t, t => 0.7 + 0.3 * Math.Sin(2 * Math.PI * 23 * t), [1, 0.5, 0.3]).Hump(0.7), 0, 0.45)
        .Add(Grains(0.85, 60, 2500, 8000, 0.004, 649, x => x), 0, 0.5).Place(0.15, 0.25);

    /// <summary>
    /// Two cracks 0.11 s apart suggest several strokes, with the recording rolling beneath. Its
    /// lowest part is cut before the thud brings its own.
    /// </summary>
    public static Clay LightArea() => Buzz(0.4, 104, 120, 651).Hit(0.001, 0.34).Level(0.5).Add(Clay.Noise(0.07, 653).Hit(0.0005, 0.05), 0, 1)
        .Add(Clay.Noise(0.06, 655).Hit(0.0005, 0.04), 0.11, 0.7).Add(Clay.Recorded(2, 122, 1.25, 1.3).High(80).Shape(t => Math.Exp(-2.2 * t)), 0.02,
        1.5).Add(Thud(150, 60, 0.2), 0, 0.5).Warm(1.6).Place(0.2, 0.25);

    public static Clay LightShield() => Buzz(0.55, 220, 700, 657).Hump(0.3).Level(0.3).Add(Glass(81, 0.6), 0, 0.35).Add(Glass(88, 0.5), 0.05, 0.3)
        .Add(Grains(0.4, 26, 3000, 8500, 0.004, 659, x => 1 - x), 0, 0.5).Place(0.18, 0.28);

    // Healing: harp, glass and a few far voices.
    static Clay Bloom(double step, double voices, params int[] keys)
    {
        var c = new Clay(0.2);
        // Each bar rings an octave above its harp note and 0.03 s later, so it shimmers after the
        // pluck.
        for (int i = 0; i < keys.Length; i++) c.Add(Harp(keys[i], 0.55, 0.4, 0.6), step * i, 0.8).Add(Bar(keys[i] + 12, 0.4), step * i + 0.03, 0.2);
        // The choir sings the same three keys, D, A and E, whatever the caller passes, so new keys
        // have to suit them.
        foreach (int key in new[] { 62, 69, 76 }) c.Add(Choir(key, 0.6, voices, 0.4).Hump(0.6), 0.05, 0.3);
        return c;
    }

    public static Clay HealReady() => Bloom(0.085, 0.9, 69, 74, 76, 81, 86, 88).Place(0.25, 0.35);
    /// <summary>
    /// Three quick notes and a shorter choir than HealReady, 0.45 s against 0.9 s, because this
    /// marks the act itself.
    /// </summary>
    public static Clay HealAct() => Bloom(0.04, 0.45, 74, 81, 86).Add(Air(0.6, 1200, 4200, 3, 661, 0.3).Hump(0.3), 0, 0.12).Place(0.22, 0.32);

    // Guard and weapons filled with strength: low strings and voices swell under the metal.
    static Clay Swell(int key, double seconds, double top = 0.6) =>
        Clay.Note(40, 49, key, 0.8, seconds, 0.1).Add(Clay.Note(0, 53, key + 12, 0.7, seconds, 0.1), 0, 0.6).Hump(top).Level(1);

    /// <summary>
    /// Metal and thud strike together at 0.55 s, just after the swell peaks at about 0.52 s; a new
    /// length or top means moving them too.
    /// </summary>
    public static Clay GuardReady() => Swell(43, 0.8, 0.65).Scale(0.6).Add(Grains(0.5, 30, 250, 1100, 0.02, 81, x => x), 0.1, 0.6)
        .Add(Metal(390, 0.7, 17), 0.55, 0.3).Add(Thud(130, 70, 0.18), 0.55, 0.7).Place(0.2, 0.3);

    /// <summary>
    /// Items.Sword builds a new Clay, so levelling it here leaves the plain sword as it was.
    /// </summary>
    public static Clay SwordGuard() =>
        Items.Sword().Level(0.5).Add(Swell(50, 0.75, 0.4), 0.1, 0.3).Add(Metal(740, 0.8, 663), 0.2, 0.2).Place(0.2, 0.3);

    public static Clay SpearGuard() => Swings.SpearWhirl().Level(0.6).Add(Swell(45, 0.7, 0.5), 0.12, 0.3).Add(Wood(175, 0.2, 34), 0.42, 0.7)
        .Add(Metal(1320, 0.5, 665), 0.43, 0.12).Place(0.18, 0.28);

    /// <summary>A hawk: one cry that sinks, and wings.</summary>
    public static Clay Hawk() => Clay.Tone(0.5, t => 2950 - 900 * Math.Pow(t / 0.5, 1.5) + 60 * Math.Sin(190 * t), null, [1, 0.45, 0.2]).Hump(0.16)
        .Scale(0.5).Add(Clay.Noise(0.5, 667).Band(t => 2950 - 900 * Math.Pow(t / 0.5, 1.5), 14).Hump(0.2).Level(1), 0, 0.35)
        .Add(Swing(0.12, 250, 800, 1.2, 669), 0.2, 0.5).Add(Swing(0.12, 250, 900, 1.2, 671), 0.34, 0.5).Place(0.22, 0.32);

    public static Clay ForceShot1() =>
        Swings.Bow3().Level(0.9).Add(Air(0.55, 1200, 3800, 5, 673, 0.2).Hump(0.2).Level(1), 0.02, 0.4).Place(0.15, 0.25);

    /// <summary>
    /// Shares the bow with ForceShot1; the thud and the lower, slower air make it the heavier one.
    /// </summary>
    public static Clay ForceShot2() => Swings.Bow3().Level(0.8).Add(Thud(170, 60, 0.3), 0, 0.9)
        .Add(Air(0.7, 500, 2200, 2.5, 675, 0.2).Hump(0.2).Level(1), 0.02, 0.7).Add(Glass(86, 0.5), 0.03, 0.08).Place(0.18, 0.28);

    // Rage: ready, entered, left.
    public static Clay RageReady() => Gong(45, 0.65, 0.6, 0.6).Level(0.7).Add(Thud(110, 50, 0.4), 0, 0.7)
        .Add(Air(0.9, 200, 1500, 1.5, 677, 0.8).Hump(0.75).Level(1), 0, 0.3).Add(Lute(57, 0.7, 0.3, 0.4), 0.1, 0.3).Place(0.25, 0.3);

    /// <summary>
    /// The air peaks at about 0.46 s, and the blow, the burst and both notes land between 0.44 and
    /// 0.46 s. They are one impact and must move together. High(60) takes the lowest part out of
    /// the two heaviest layers before levelling.
    /// </summary>
    public static Clay RageEnter() =>
        Air(0.5, 150, 2600, 1.2, 679, 0.95).Hump(0.92).Level(0.5).Add(Clay.Note(0, 116, 48, 0.95, 0.6, 0.4).High(60).Level(1), 0.44, 0.8)
        .Add(Burst(0.8, 44, 681).High(60).Level(1), 0.44, 0.8).Add(Clay.Note(0, 61, 50, 0.8, 0.5, 0.5).Level(1), 0.46, 0.35)
        .Add(Clay.Note(0, 61, 57, 0.8, 0.5, 0.5).Level(1), 0.46, 0.3).Warm(1.6).Place(0.25, 0.3);

    /// <summary>
    /// The mirror of RageEnter: the air is nearest at 0.12 of its way and then sinks, with the note
    /// bending down.
    /// </summary>
    public static Clay RageLeave() =>
        Air(0.95, 160, 1500, 1.3, 683, 0.12).Hump(0.12).Level(0.7).Add(Clay.Note(40, 49, 45, 0.8, 0.8, 0.1, t => -5 * t).Hump(0.2).Level(1), 0, 0.4)
        .Add(Gong(38, 0.4, 0.4, 0.5).Level(1), 0.05, 0.3).Place(0.22, 0.3);

    /// <summary>
    /// Two glass tones falling seven semitones over air that peaks early, so it sounds like an
    /// ending.
    /// </summary>
    public static Clay SpellFades() => Glass(88, 0.35).Scale(0.4).Add(Glass(81, 0.45), 0.09, 0.45)
        .Add(Air(0.45, 900, 2600, 2.5, 685, 0.15).Hump(0.2).Level(1), 0, 0.3).Place(0.15, 0.25);
}
