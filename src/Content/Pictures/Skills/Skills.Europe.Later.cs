/*
 * Holds a second table of western skill pictures, which ties a text key such as
 * "europe/bard_choir_a" to an action that paints that picture on the Art handed to it. Reading the
 * table paints nothing; the drawing happens when an action taken from it is called. Inside an
 * action the calls run in paint order, backdrop first, so a later shape covers an earlier one and
 * moving a call changes what is hidden. Bare names such as Fire, Box or Oval come in through the
 * static usings. Positions are worked out around a middle of 50, 50, with y growing downwards.
 */
using static Artwork.Energy;
using static Artwork.Shapes;

namespace Artwork;

// What the western callings learn later on their way, up to the greatest of each.
static partial class Skills
{
    /// <summary>
    /// The arrow makes this a getter, not a stored field, so each read builds a new dictionary with
    /// new entries, and a change made to one result is not seen by the next read. Entries are set
    /// through the indexer, so a key written twice raises no error: the later picture silently
    /// replaces the earlier. The letter at the end of a key does not tell which table holds it:
    /// "warlock_dota_b" is here and "warlock_dota_a" is in Europe, while "wizard_colda_point_a" is
    /// here and its b is there.
    /// </summary>
    static Dictionary<string, Action<Art>> EuropeLater => new()
    {
        // Warrior
        ["europe/warrior_rift_a"] = a =>
        {
            a.Depth(Fire, 50, 84, 110).Ground(0x3a2414, 0xffa050);
            a.Fill(Svg("M46 104 L38 78 L48 66 L42 50 L56 62 L52 74 L64 86 L58 104 Z"), 0xffe070, 1, 1.5f).Blaze(Fire, 50, 78, 40, 0.4f, 0.8f);
            Stones(a, 60, 42, 6, 0xb08850);
            a.Armed("europe/tsword", 6, 50, 40, 0.78f, 135, 0xff7020).Flash(Fire, 50, 72, 30);
        },
        ["europe/warrior_thorns_a"] = a =>
        {
            a.Depth(Life, 50, 50).Rays(Life, 50, 50);
            // Ten thorns at 36 degrees apart, from 0 to 324, close the ring without one landing on
            // another. Changing the count means changing the step too, as 360 divided by the
            // count.
            for (int i = 0; i < 10; i++)
                a.Solid(Twin("M49.8 -6 L57 18 L49.8 22 Z").Turned(36 * i), Mat.Dyed(0x5a8a30, 0.3f), Edge.Ridge, 4, 1.1f);
            // The mail is painted after the thorns so that it hides their inner ends and they seem
            // to grow from behind it.
            a.Put(Marks.Mail, Mat.Bronze.Edged(Mat.Dyed(0x4a7a28, 0.4f), 6), 50, 51, 0.6f, 0, Edge.Puff, 13);
        },
        ["europe/warrior_shieldarm_a"] = a => a.Depth(Steel, 50, 40).Put(Marks.Person, Mat.Bronze, 40, 54, 0.8f, 0, Edge.Puff, 12)
            .Armed("europe/shield", 5, 66, 56, 0.56f),
        ["europe/warrior_shieldblade_a"] = a => a.Depth(Blood, 66, 34).Rays(Blood, 66, 34, 70, 1).Armed("europe/sword", 5, 60, 40, 0.78f)
            .Armed("europe/shield", 4, 40, 62, 0.6f, -12).Strike(Blood, 34, 40, 46, 84, 2.4f, 6, 2),
        // Wizard
        ["europe/wizard_firea_detect_a"] = a => a.Depth(Fire, 50, 50).Circle(Fire, 74, 1.05f).Blaze(Fire, 50, 50, 50, 0.9f, 0.8f)
            .Shine(Marks.Eye, Holy, 50, 46, 0.8f),
        ["europe/wizard_firea_star_a"] = a =>
        {
            a.Depth(Fire, 34, 78, 110).Ground(0x3a1a10, 0xffb050).Streaks(Fire, 0.8f, -45);
            Meteor(a, 44, 54, 1.15f);
            a.Shine(Marks.Star, Holy, 45, 55, 0.34f).Flash(Fire, 30, 84, 34);
        },
        ["europe/wizard_psychica_light_b"] = a => a.Depth(Storm, 50, 50).Swirl(Storm, 50, 50, 60, 1, 2).Strike(Storm, 8, 20, 92, 40, 4, 5, 3)
            .Strike(Storm, 92, 40, 16, 66, 4, 9, 3).Strike(Storm, 16, 66, 84, 92, 4.6f, 14, 3).Glow(92, 40, 22, 0xffffff).Glow(16, 66, 22, 0xffffff),
        ["europe/wizard_manaa_shield_a"] = a => a.Depth(Sea, 50, 46).Rays(Sea, 50, 46)
            .Put(Marks.Shield, Mat.Dyed(0x2a70e0, 1).Edged(Mat.Silver, 6) with { Sharp = 26 }, 50, 50, 0.7f, 0, Edge.Puff, 15)
            .Shine(Marks.Drop, Sea, 50, 46, 0.36f).Shell(Sea, 50, 50, 45),
        ["europe/wizard_eartha_abnormal_a"] = a =>
        {
            a.Depth(Earth, 50, 84).Figure(Earth, "stand", 50, 44, 0.76f).Ground(0x3a2414, 0xc08a50);
            // Each root starts at the bottom and bends towards the middle, the outer ones more
            // strongly. With x 26 and lean 12 it runs through 26, 28.4 and 44; with x 42 and lean
            // 6 it ends at 51, where the root from 60 ends too. The sign of lean has to point
            // inwards, plus on the left and minus on the right. Stroke without "a." builds a shape
            // for Solid to paint, while a.Stroke draws a line at once.
            foreach (var (x, lean) in new[] { (26f, 12f), (42, 6), (60, -6), (76, -12) })
                a.Solid(Stroke(10, 6, 2, x, 100, x + lean * 0.2f, 74, x + lean * 1.5f, 46), Mat.Wood, Edge.Round, 4, 1.2f);
        },
        ["europe/wizard_colda_point_a"] = a =>
        {
            a.Depth(Frost, 74, 26).Streaks(Frost, 0.8f, -45);
            // The crystal runs from 18, 82 to 82, 18, which is the same rising diagonal as the
            // streaks at -45, and the glint then sits near its upper end. Turning one of the three
            // calls for turning the others.
            a.Crystal(18, 82, 82, 18, 13);
            a.Glint(80, 20, 20);
        },
        ["europe/wizard_colda_invisible_a"] = a =>
        {
            a.Depth(Frost, 50, 50).Figure(Frost, "stand", 50, 52, 0.74f, 0, false, 0.5f);
            // The feet are at 102 so that the crystals seem to rise from below the picture. The
            // middle one is the tallest and widest, and comes last so that it stands in front of
            // the two at its sides.
            foreach (var (x, tip, high, w) in new[] { (30f, 24f, 18f, 11f), (70, 78, 22, 11), (50, 50, 6, 15) }) a.Crystal(x, 102, tip, high, w);
        },
        // Rogue
        ["europe/rog_forget_a"] = a =>
        {
            a.Depth(Shadow, 50, 50).Swirl(Shadow, 50, 46, 60, 1.2f, 3);
            a.Figure(Shadow, "run", 68, 58, 0.6f, 0, false, 0.6f).Mark(Marks.Ask, 30, 36, 0.46f, 0xffe0a0);
        },
        ["europe/rog_disguise_a"] = a =>
        {
            a.Depth(Life, 50, 50).Put(Marks.Mask, Mat.Wood.Edged(Mat.Dyed(0x4a8a30, 0.4f), 5), 50, 52, 0.74f, 0, Edge.Puff, 13);
            // The leaves come in pairs mirrored about x 50, such as 22 turned by -40 and 78 turned
            // by 40, with a single upright one on top. A pair stays even only when x and turn are
            // both changed on both sides.
            foreach (var (x, y, t) in new[] { (22f, 24f, -40f), (78, 24, 40), (50, 14, 0), (14, 56, -80), (86, 56, 80) })
                a.Put(Marks.Leaf, Mat.Dyed(0x58a838, 0.3f), x, y, 0.3f, t, Edge.Ridge, 4);
        },
        ["europe/rog_night_a"] = a =>
        {
            a.Depth(Shadow, 50, 50, 60).Put(Marks.Moon, Mat.Silver, 72, 26, 0.34f, 0, Edge.Puff, 6);
            foreach (var (t, s) in new[] { (20f, 0.94f), (75, 0.8f), (130, 0.94f), (195, 0.84f), (255, 0.9f) }) a.Arc(Shadow, 50, 50, s, t);
            a.Figure(Shadow, "lunge", 48, 54, 0.6f).Flash(Holy, 64, 46, 20);
        },
        ["europe/rog_trap_a"] = a =>
        {
            a.Depth(Venom, 50, 74).Circle(Venom, 70, 1.05f);
            // Seven teeth stand from x 20 to 80 along a shallow bow. The factor 0.52 is about a
            // sixth of pi, so the sine goes from 0 through 1 at the fourth tooth and back to
            // almost 0 at the last, giving y 58, 65 and 58. The turn runs from -27 to 27 degrees
            // with the upright tooth in the middle.
            for (int i = 0; i < 7; i++)
                a.Solid(Twin("M49.8 20 L58 52 L49.8 54 Z").At(20 + 10 * i, 58 + 7 * MathF.Sin(i * 0.52f), 0.62f, (i - 3) * 9), PlainSteel, Edge.Ridge,
                    4, 1.1f);
            a.Put(Marks.Drop, Mat.Dyed(0x78d828, 1), 50, 32, 0.36f, 0, Edge.Puff, 7);
        },
        ["europe/rog_keg_a"] = a =>
        {
            a.Depth(Fire, 62, 30).Rays(Fire, 70, 20, 60, 1);
            a.Solid(Soft(30, 34, 70, 34, 80, 62, 70, 92, 30, 92, 20, 62), Mat.Wood, Edge.Puff, 14, 1.3f);
            // The two hoops are 54 wide from x 23, so they end at 77 and stay centred on 50 like
            // the keg under them.
            foreach (float y in new[] { 44f, 80 }) a.Solid(Box(23, y, 54, 6, 2), PlainSteel, Edge.Round, 3);
            // The fuse leaves the keg's top edge at y 34 and ends at 70, 16, and the flash and
            // embers are set beside that end. If the curve is changed, they have to follow it.
            a.Put(Marks.Skull, Mat.Bone, 50, 64, 0.3f, 0, Edge.Puff, 5).Stroke(Svg("M52 34 C54 22 64 26 70 16"), 0xd8b070, 4)
                .Flash(Fire, 71, 15, 22).Embers(Fire, 8, 72, 16, 20);
        },
        ["europe/rog_shadow_a"] = a =>
            a.Depth(Shadow, 40, 50).Streaks(Shadow, 0.7f).Put(Marks.Boots, Mat.Dyed(0x3a2c58, 0.5f).Edged(Mat.Silver, 4), 52,
            54, 0.8f, 0, Edge.Puff, 12).Put(Marks.Moon, Mat.Silver, 76, 24, 0.28f, 0, Edge.Puff, 5),
        // Warlock
        ["europe/warlock_mindp_bless_a"] = a => a.Depth(Shadow, 50, 44).Rays(Shadow, 50, 46)
            .Put(Marks.Heart, Mat.Dyed(0x4a2080, 0.9f).Edged(Mat.Brass, 5), 50, 52, 0.76f, 0, Edge.Puff, 14).Shine(Marks.Star, Shadow, 50, 50, 0.42f),
        ["europe/warlock_dota_b"] = a =>
        {
            a.Depth(Venom, 50, 60).Circle(Venom, 82, 1.05f);
            // The larger skull in the middle is last in the list so that it overlaps the two
            // behind it.
            foreach (var (x, y, s) in new[] { (26f, 58f, 0.4f), (74, 58, 0.4f), (50, 38, 0.56f) })
                Props.Skull(a, x, y, s, new(0x2c3a10, 0xc0cc80, 0xfcffe0) { Gloss = 0.35f, Grain = 1 }, 0x90ff20);
            a.Embers(Venom, 12, 50, 70, 40);
        },
        ["europe/warlock_eclipse_a"] = a =>
        {
            a.Depth(Shadow, 50, 42, 90, 1).Rays(Shadow, 50, 42, 96, 1);
            // The dark disc of 27 over the pale one of 30 leaves a bright rim 3 wide. In the other
            // order the pale disc would cover the dark one completely.
            a.Glow(50, 42, 44, 0xd8a8ff).Fill(Disc(50, 42, 30), 0xfff0ff).Fill(Disc(50, 42, 27), 0x0a0414);
            a.Ground(0x140a24, 0xa070e0).Glint(70, 24, 18);
        },
        ["europe/warlock_leech_a"] = a => a.Depth(Sea, 50, 50).Swirl(Sea, 50, 50, 58, 1, 2)
            .Put(Marks.Fang, Mat.Bone, 36, 46, 0.5f, 0, Edge.Puff, 8).Put(Marks.Fang.Flipped(), Mat.Bone, 64, 46, 0.5f, 0, Edge.Puff, 8)
            .Put(Marks.Drop, Mat.Dyed(0x3a80f0, 1) with { Sharp = 30 }, 50, 78, 0.32f, 0, Edge.Puff, 7),
        ["europe/warlock_linkstun_a"] = a =>
        {
            a.Depth(Shadow, 50, 50).Put(Marks.Hand, Mat.Dyed(0x8a70b0, 0.3f), 44, 58, 0.72f, 0, Edge.Puff, 11);
            foreach (var (x, y, s) in new[] { (70f, 20f, 0.26f), (86, 40, 0.2f), (50, 12, 0.2f) }) a.Put(Marks.Star, Mat.Brass, x, y, s,
                12, Edge.Ridge, 4);
            a.Strike(Shadow, 88, 84, 60, 54, 3, 7, 2);
        },
        ["europe/warlock_razea_b"] = a =>
            a.Depth(Sea, 50, 50).Put(Marks.Gown, Mat.Dyed(0x4060b0, 0.3f).Edged(Mat.Silver, 4), 50, 52, 0.78f, 0, Edge.Puff,
            13).Mark(Marks.Claws, 50, 50, 0.5f, 0xe8d0ff),
        ["europe/warlock_razea_c"] = a => a.Depth(Shadow, 50, 48).Shine(Marks.Eye, Shadow, 50, 48, 0.84f).Strike(Shadow, 14, 84, 86, 14, 5, 8, 2),
        ["europe/warlock_razea_d"] = a =>
            a.Depth(Venom, 50, 50).Put(Marks.Mail, Mat.Bronze.Edged(Mat.Dyed(0x6a8a20, 0.3f), 6), 50, 52, 0.76f, 4, Edge.Puff,
            13).Put(Marks.Drop, Mat.Dyed(0x90e030, 1), 34, 28, 0.28f, 0, Edge.Puff, 6)
                .Put(Marks.Drop, Mat.Dyed(0x90e030, 1), 64, 40, 0.22f, 0, Edge.Puff, 5),
        ["europe/warlock_razea_e"] = a =>
            a.Depth(Blood, 50, 50).Figure(Blood, "fall", 50, 50, 0.8f).Put(Marks.Down, Mat.Dyed(0xe03040, 0.8f), 74, 30, 0.4f, 0,
            Edge.Ridge, 5),
        // Bard
        ["europe/bard_noise_a"] = a =>
        {
            a.Depth(Life, 50, 60).Rays(Holy, 50, 30, 70, 0.7f);
            // The ripples widen as they fade: 14 by 5 at 0.8, 28 by 10 at 0.6, then 42 by 15 at
            // 0.4. They are drawn before the harp, which therefore stands in front of them.
            for (int i = 1; i < 4; i++) a.Stroke(Oval(50, 74, 14 * i, 5 * i), 0xe8ffc0, 3.4f, 1 - i * 0.2f);
            a.Armed("europe/harp", 4, 50, 44, 0.6f).Put(Marks.Leaf, Mat.Dyed(0x58a838, 0.3f), 82, 28, 0.26f, 30, Edge.Ridge, 4);
        },
        ["europe/bard_charm_a"] = a => a.Depth(Song, 50, 46).Rays(Song, 50, 46, 80, 1)
            .Put(Marks.Heart, Mat.Dyed(0xff5898, 0.9f).Edged(Mat.Brass, 5), 50, 52, 0.78f, 0, Edge.Puff, 14)
                .Mark(Marks.Note, 50, 50, 0.42f, 0xfff8e0),
        ["europe/bard_echo_a"] = a =>
        {
            a.Depth(Wind, 20, 80, 110);
            // Ring and note share x, y and s, so they shrink together towards the upper right. The
            // rings measure 25, 22 and 19, and k thins their lines from 4 to 3 to 2; a further
            // step with k at 4 would leave no width.
            foreach (var (x, y, s, k) in new[] { (26f, 74f, 0.5f, 0f), (52, 50, 0.4f, 1), (74, 28, 0.3f, 2) })
                a.Stroke(Oval(x, y, 30 * s + 10, 30 * s + 10), 0xd8fff8, 4 - k, 0.8f).Shine(Marks.Note, Wind, x, y, s);
        },
        ["europe/bard_choir_a"] = a =>
        {
            a.Depth(Song, 50, 70, 100).Rays(Holy, 50, 80, 100, 1);
            // One pipe is drawn for each entry, but the spacing and the arch below are fitted to
            // six. A seventh would stand at x 99 and be only about 43 tall.
            Energy[] voices = [Wind, Sea, Song, Holy, Blood, Life];
            for (int i = 0; i < voices.Length; i++)
            {
                // The half step keeps the arch even on both sides: the heights are about 57, 68,
                // 75, 75, 68 and 57, while x goes from 15 to 85.
                float x = 15 + 14 * i, tall = 50 + 26 * MathF.Sin((i + 0.5f) * MathF.PI / 6);
                // Taking tall away from 92 gives the top, so the pipes differ in height yet share
                // a foot at 92. The white core starts 2 lower and is 4 shorter, which leaves 2 of
                // colour at both ends.
                a.Fill(Box(x - 5, 92 - tall, 10, tall, 5), voices[i].Mid, 0.95f).Fill(Box(x - 2, 94 - tall, 4, tall - 4, 2), 0xffffff, 0.85f, 0.6f);
            }
            a.Shine(Marks.Note, Holy, 50, 56, 0.44f);
        },
        ["europe/bard_spring_a"] = a =>
            a.Depth(Sea, 50, 70).Circle(Sea, 80, 1).Put(Marks.Drop, Mat.Dyed(0x3a90f0, 1) with { Sharp = 30 }, 50, 46, 0.72f, 0,
            Edge.Puff, 14).Mark(Marks.Note, 50, 52, 0.36f, 0xffffff),
        ["europe/bard_dew_a"] = a =>
            a.Depth(Sea, 50, 60).Rays(Sea, 50, 56, 90, 1).Put(Marks.Drop, Mat.Dyed(0x9fe4ff, 1) with { Sharp = 30 }, 44, 58, 0.5f, 0,
            Edge.Puff, 14).Mark(Marks.Note, 70, 32, 0.34f, 0xffffff),
        // Cleric
        ["europe/cleric_halo_a"] = a =>
        {
            a.Depth(Holy, 50, 60).Rays(Holy, 50, 56, 90, 1).Figure(Holy, "cheer", 50, 54, 0.7f);
            // The second ring lies inside the first, 32 by 11 within 42 by 15, and its line is 3
            // instead of 5. The width falls by 2 on each pass, so a fourth pass would go below
            // zero.
            for (int i = 0; i < 2; i++) a.Stroke(Oval(50, 68, 42 - 10 * i, 15 - 4 * i), 0xfff4c0, 5 - 2 * i, 0.95f, 0.8f);
        },
        ["europe/cleric_guardian_a"] = a =>
        {
            a.Depth(Holy, 50, 40).Rays(Holy, 50, 40, 80, 1);
            Wings(a, Mat.Porcelain, 44, 0.7f, 28);
            a.Put(Marks.Person, Mat.Dyed(0xffc860, 0.6f), 50, 58, 0.6f, 0, Edge.Puff, 9).Shell(Holy, 50, 52, 45);
        },
        ["europe/cleric_seraph_a"] = a =>
        {
            a.Depth(Holy, 50, 44, 100, 1).Rays(Holy, 50, 44, 100, 1);
            // The lower and upper wings come first, and the widest pair at 48 is painted last to
            // cover their roots.
            foreach (var (y, size, far) in new[] { (70f, 0.46f, 22f), (26, 0.5f, 22), (48, 0.72f, 29) }) Wings(a, Mat.Porcelain, y, size, far);
            // Cutting the smaller oval out of the larger leaves a ring, 5.5 wide at the sides but
            // 2.8 at front and back, so it looks tilted. Both ovals need the same centre.
            a.Solid(Oval(50, 14, 18, 6).Less(Oval(50, 14, 12.5f, 3.2f)), Mat.Brass, Edge.Round, 3).Shine(Marks.Star, Holy, 50, 48, 0.4f)
                .Flash(Holy, 50, 48, 26);
        },
        ["europe/cleric_resurrection_a"] = a =>
        {
            a.Depth(Holy, 50, 20, 100).Ground(0x4a3c20, 0xffe0a0);
            // The beam begins at -4, above the picture, so that no top edge shows, and widens from
            // 28 to 48 on its way down. Screen blending only lightens what is already there, so
            // the figure and feather come afterwards to keep their own colours.
            a.Fill(Poly(new(36, -4), new(64, -4), new(74, 88), new(26, 88)), 0xfff0b0, 0.7f, 4, SKBlendMode.Screen)
                .Figure(Holy, "cheer", 50, 48, 0.74f)
                .Put(Marks.Feather, Mat.Porcelain, 80, 40, 0.3f, 20, Edge.Ridge, 4);
        },
    };
}
