/*
 * Holds the main table of western skill pictures, from weapon blows and spells to songs and
 * blessings, as actions that paint on the Art they are given. An entry is looked up by its key and
 * then called; until then nothing is drawn. Most begin with a backdrop from Depth, add rays,
 * streaks or swirls, and then set figures, marks or weapons on top, so the order of calls decides
 * what lies in front. Repeated motifs are placed by small loops whose numbers are fitted to one
 * another. Shared helpers such as Stones, Arrow, Wings and Heart draw the parts that several
 * pictures have in common.
 */
using static Artwork.Energy;
using static Artwork.Shapes;

namespace Artwork;

// What the western callings can do.
static partial class Skills
{
    /// <summary>
    /// A new dictionary is built at each read, so code that looks up many pictures does better to
    /// keep one result than to read this again for each key. Keys are compared exactly, including
    /// case, and asking the indexer for a key that is absent throws.
    /// </summary>
    static Dictionary<string, Action<Art>> Europe => new()
    {
        // Warrior
        ["europe/warrior_sweep_a"] = a => a.Depth(Fire, 50, 60).Arc(Fire, 50, 60, 1.05f, -50).Arc(Steel, 50, 52, 0.9f, -20)
            .Armed("europe/tsword", 4, 46, 60, 0.84f, 60),
        ["europe/warrior_slash_a"] = a => a.Depth(Steel).Arc(Steel, 50, 52, 1, -90).Armed("europe/tsword", 4, 52, 54, 0.86f),
        ["europe/warrior_taunt_a"] = a =>
        {
            a.Depth(Blood, 30, 50).Rays(Blood, 30, 50, 90, 1);
            // The three sound waves move right to x 62, 74 and 86, grow by 1, 1.2 and 1.4, and
            // fade from 1 to 0.6. The curve is centred on height 0, so it is first moved to its
            // place and then scaled about that same point. The two pairs of numbers must stay
            // equal, or the larger waves would drift away from their spots.
            for (int i = 0; i < 3; i++)
                a.Stroke(Svg("M0 -26 C14 -10 14 10 0 26").Moved(62 + i * 12, 50).Scaled(1 + i * 0.2f, 62 + i * 12, 50), 0xffd0a0, 6, 1 - i * 0.2f);
            Props.WarHorn(a, 32, 50, 0.6f, -10);
        },
        ["europe/warrior_guard_iron_a"] = a => a.Depth(Steel).Rays(Steel, 50, 46)
            .Put(Marks.Mail, PlainSteel.Edged(Mat.Brass, 5), 50, 52, 0.78f, 0, Edge.Puff, 15).Put(Marks.Fist, Mat.Brass, 50, 54, 0.34f),
        ["europe/warrior_frenzya_defense_a"] = a =>
        {
            a.Depth(Blood).Blaze(Blood, 50, 60, 58, 0.6f);
            Props.Clench(a, 29, 56, 0.5f, 14, PlainSteel);
            // The second fist repeats the first call inside Mirrored. The numbers in both calls
            // have to stay the same for the two fists to match.
            a.Mirrored(() => Props.Clench(a, 29, 56, 0.5f, 14, PlainSteel));
            a.Flash(Fire, 50, 46, 36);
        },
        ["europe/warrior_guarda_divide_a"] = a => a.Depth(Holy, 50, 50).Figure(Wind, "guard", 64, 52, 0.78f).Figure(Holy, "stand", 30, 54, 0.76f)
            .Put(Marks.Chain, Mat.Brass, 48, 80, 0.4f).Shell(Holy, 50, 50, 45),
        ["europe/warrior_crush_a"] = a => a.Depth(Fire, 60, 56).Put(Marks.Mail, PlainSteel.Edged(Mat.Bronze, 5), 56, 58, 0.66f, 6, Edge.Puff, 14)
            .Strike(Fire, 60, 30, 52, 92, 3.4f, 6, 3).Armed("europe/axe", 4, 34, 34, 0.6f),
        ["europe/warrior_whirl_a"] = a =>
        {
            a.Depth(Wind).Swirl(Wind, 50, 50, 62, 1, 3);
            // The three blades stand 120 degrees apart. Multiplying by 0.01745 turns degrees into
            // radians, and sine for x with minus cosine for y puts 0 at the top and counts
            // clockwise: 30 gives about 62, 29, then 150 gives 62, 71 and 270 gives 26, 50. The
            // same turn is passed on to the sword, so it rotates along with its place on the ring.
            foreach (float turn in new[] { 30f, 150, 270 })
                a.Armed("europe/tsword", 4, 50 + 24 * MathF.Sin(turn * 0.01745f), 50 - 24 * MathF.Cos(turn * 0.01745f), 0.46f, turn);
        },
        ["europe/warrior_charge_a"] = a => a.Depth(Blood, 74, 50).Streaks(Steel).Figure(Steel, "run", 48, 52, 0.86f)
            .Armed("europe/shield", 4, 74, 50, 0.4f),
        ["europe/warrior_quake_a"] = a =>
        {
            a.Depth(Earth, 50, 60);
            Stones(a, 40, 36, 5, 0x6a4a2c);
            // The hammer goes between two calls of Stones, so the dark stones lie behind it and
            // the light ones are thrown up in front.
            a.Put(Marks.Hammer, PlainSteel.Edged(Mat.Brass, 5), 50, 42, 0.66f, 0, Edge.Puff, 9).Flash(Fire, 50, 82, 30);
            Stones(a, 78, 40, 5, 0xb08850);
        },
        ["europe/warrior_passive_a"] = a => a.Depth(Earth, 50, 40).Put(Marks.Person, Mat.Bronze, 50, 54, 0.86f, 0, Edge.Puff, 12)
            .Put(Marks.Shield, Mat.Brass, 50, 62, 0.3f, 0, Edge.Puff, 6),
        ["europe/warrior_bash_a"] = a => a.Depth(Steel, 70, 40).Rays(Steel, 74, 34, 70, 1).Armed("europe/shield", 4, 44, 56, 0.78f, -14)
            .Flash(Holy, 80, 28, 26),
        ["europe/warrior_bulwark_a"] = a =>
        {
            a.Depth(Steel, 50, 50);
            // The flanking shields are drawn first and the larger middle one afterwards, so that
            // it overlaps their inner edges and the three read as a wall.
            foreach (float x in new[] { 20f, 80 }) a.Armed("europe/shield", 3, x, 56, 0.5f);
            a.Armed("europe/shield", 5, 50, 50, 0.74f).Shell(Steel, 50, 50, 46);
        },
        // Wizard
        ["europe/wizard_firea_point_a"] = a =>
        {
            a.Depth(Fire, 60, 40).Streaks(Fire, 0.7f, -45).Blaze(Fire, 46, 56, 50, 0.75f, 0.95f);
            // The meteor is drawn about 50, 50 as if it stood alone, and Placed then sets that
            // whole drawing at 44, 58 and 0.84 of its size. To shift it, change the numbers of
            // Placed and leave those inside.
            a.Placed(44, 58, 0, 0.84f, () => Meteor(a, 50, 50, 1));
            a.Embers(Fire, 10);
        },
        ["europe/wizard_firea_point_b"] = a => a.Depth(Fire, 50, 60).Blaze(Fire, 50, 64, 62, 0.62f, 1.1f).Rays(Fire, 50, 62, 70, 0.6f)
            .Glow(50, 64, 26, 0xfff0b0).Embers(Fire, 18),
        ["europe/wizard_firea_trap_a"] = a =>
        {
            a.Depth(Fire, 50, 74).Circle(Fire, 66, 1.08f);
            // The centre rises as the flame grows, so the big one gains its height upwards: y is
            // 50.44 for size 0.34 and 40.92 for 0.62. The pale core has half the size and sits
            // lower, at 57.88 and 52.84, to stay near the foot of its flame. The tall flame comes
            // last and stands in front.
            foreach (var (x, s) in new[] { (18f, 0.34f), (82, 0.34f), (50, 0.62f) })
                a.Put(Marks.Flame, Mat.Dyed(0xff6a18, 0.4f), x, 62 - s * 34, s, 0, Edge.Puff, 8)
                    .Fill(Marks.Flame.At(x, 64 - s * 18, s * 0.5f), 0xfff0a0);
        },
        ["europe/wizard_firea_spray_a"] = a =>
        {
            a.Depth(Fire, 20, 80, 110);
            // Five flames fan out on an arc of 34 around 26, 74. The place is measured from the
            // horizontal and the turn from the upright, which is why one uses t - 45 and the other
            // t + 45; the middle flame lands at about 50, 50 with a turn of 45. The u suffixes
            // make the chosen colour a uint, since an int picked at run time would not convert to
            // one by itself as a constant does.
            foreach (float t in new[] { -34f, -17, 0, 17, 34 })
                a.Put(Marks.Flame.Scaled(0.55f, 1.2f, 50, 98), Mat.Dyed(t == 0 ? 0xffc030u : 0xff5a10u, 0.4f),
                    26 + 34 * MathF.Cos((t - 45) * 0.01745f), 74 + 34 * MathF.Sin((t - 45) * 0.01745f), 0.62f, t + 45, Edge.Puff, 7);
            // The hand is painted last so that it covers the roots of the fan, and its turn of 45
            // follows the middle flame.
            a.Put(Marks.Hand, Mat.Skin, 25, 76, 0.42f, 45);
        },
        ["europe/wizard_psychica_light_a"] = a => a.Depth(Storm, 50, 14, 100).Strike(Storm, 50, 2, 16, 80, 3.4f, 3, 2)
            .Strike(Storm, 50, 2, 84, 80, 3.4f, 8, 2).Strike(Storm, 50, 2, 50, 92, 4, 21, 2).Glow(50, 8, 30, 0xffffff),
        ["europe/wizard_psychica_teleport_a"] = a => a.Depth(Shadow).Swirl(Shadow, 50, 50, 56, 1, 3).Figure(Shadow, "fly", 50, 50, 0.66f, -30),
        ["europe/wizard_psychica_area_a"] = a => a.Depth(Storm, 50, 14, 100).Ground(0x181a38, 0x8090ff).Strike(Storm, 20, 0, 30, 84, 3, 4, 2)
            .Strike(Storm, 82, 0, 70, 84, 3, 7, 2).Strike(Storm, 52, 0, 50, 88, 4.6f, 15, 3).Glow(50, 86, 40, 0xd0e0ff),
        ["europe/wizard_psychica_untouch_a"] = a =>
        {
            a.Depth(Storm, 50, 46).Rays(Storm, 50, 46, 70, 1);
            // Each eye is built from the back to the front: glow, pale almond, dark pupil. All
            // three take their x from the loop, and 29 and 71 lie equally far from 50.
            foreach (float x in new[] { 29f, 71 })
                a.Glow(x, 47, 30, 0xffe98a).Fill(Soft(x - 17, 48, x, 36, x + 17, 48, x, 58), 0xffffe0).Fill(Disc(x, 47, 6), 0x201850);
        },
        ["europe/wizard_colda_point_b"] = a =>
        {
            a.Depth(Frost, 74, 26).Streaks(Frost, 0.8f, -45);
            // Adding 44 to x and taking 44 from y keeps the shards parallel on the rising
            // diagonal, for example from 14, 58 to 58, 14. The widest is last and so lies over the
            // other two.
            foreach (var (x, y, w) in new[] { (14f, 58f, 6f), (30, 88, 6), (28, 72, 9) }) a.Crystal(x, y, x + 44, y - 44, w);
        },
        ["europe/wizard_colda_area_a"] = a => a.Depth(Frost, 50, 50).Swirl(Frost, 50, 50, 60, 1, 3).Mark(Marks.Snow, 50, 50, 0.72f)
            .Mark(Marks.Snow, 20, 24, 0.26f).Mark(Marks.Snow, 80, 76, 0.3f),
        ["europe/wizard_colda_manadry_a"] = a => a.Depth(Sea, 50, 50).Figure(Frost, "fall", 50, 60, 0.74f).Swirl(Sea, 50, 26, 30, 0.5f, 3)
            .Shine(Marks.Drop, Sea, 50, 20, 0.3f),
        ["europe/wizard_eartha_area_a"] = a =>
        {
            a.Depth(Earth).Rays(Earth);
            Stones(a, 44, 38, 5, 0x6a4a2c);
            a.Put(Marks.Shield, Mat.Dyed(0x8a5c30, 0.4f).Edged(Mat.Bronze, 7), 50, 46, 0.58f, 0, Edge.Puff, 14);
            Stones(a, 74, 36, 5, 0xb08850);
        },
        ["europe/wizard_spiritp_fire_a"] = a => Heart(a, Fire, 0xff6a18, Marks.Flame),
        ["europe/wizard_spiritp_psychic_a"] = a => Heart(a, Storm, 0x6a80ff, Marks.Bolt),
        ["europe/wizard_spiritp_cold_a"] = a => Heart(a, Frost, 0x58b0f0, Marks.Snow),
        ["europe/wizard_spiritp_earth_a"] = a => Heart(a, Earth, 0xa8703a, Marks.Leaf),
        ["europe/wizard_manap_range_a"] = a =>
        {
            a.Depth(Holy, 80, 20).Streaks(Holy, 0.8f, -45).Armed("europe/tstaff", 4, 40, 60, 0.74f);
            // The range rings share one centre and grow by 9, to 9, 18 and 27, while their
            // strength drops from 0.78 to 0.56 and 0.34. With this step a fifth ring would fall
            // below zero.
            for (int i = 1; i < 4; i++) a.Stroke(Oval(68, 32, 9 * i, 9 * i), 0xffe8a0, 3, 1 - i * 0.22f);
        },
        ["europe/wizard_manap_decrease_a"] = a => a.Depth(Sea, 50, 40)
            .Put(Marks.Drop, Mat.Dyed(0x3a80f0, 1) with { Sharp = 30 }, 42, 48, 0.7f, 0, Edge.Puff, 14)
            .Put(Marks.Down, Mat.Brass, 74, 66, 0.42f, 0, Edge.Ridge, 5),
        ["europe/wizard_eartha_point_a"] = a =>
        {
            a.Depth(Earth, 70, 30).Streaks(Earth, 0.9f, -45);
            a.Gem(Corners(56, 46, 8, 24, 30, 12), 0.5f, 0xa87848, 1.6f);
            Stones(a, 80, 26, 4);
        },
        ["europe/wizard_eartha_split_a"] = a =>
        {
            a.Depth(Fire, 50, 80).Ground(0x3a2414, 0xd09050);
            // Both cracks start at 50, 100 on the lower edge and part from there to the left and
            // right, so they read as one split. The stones follow to lie over them.
            a.Strike(Fire, 50, 100, 22, 60, 3.6f, 5, 2).Strike(Fire, 50, 100, 80, 58, 3.6f, 9, 2);
            Stones(a, 46, 34, 5);
        },
        ["europe/wizard_mentala_damageup_a"] = a => a.Depth(Blood, 36, 50).Put(Marks.Heart, Mat.Dyed(0xd82040, 0.9f), 34, 56, 0.5f, 0, Edge.Puff, 11)
            .Stroke(Svg("M48 50 C58 34 62 34 70 40"), 0xffa0b0, 4, 0.9f).Shine(Marks.Star, Storm, 74, 42, 0.46f),
        // Rogue
        ["europe/rog_stab_a"] = a =>
        {
            a.Depth(Blood, 60, 40).Rays(Blood, 70, 30, 60, 1);
            // The dagger is drawn by Weapons directly instead of through Armed, so its place, turn
            // and size have to come from Placed. The turn of 45 lays it towards the upper right,
            // where the rays start and the drops fly.
            a.Placed(45, 57, 45, 0.92f, () => Weapons.Dagger(a, Grade.Of(4)));
            foreach (var (x, y, s) in new[] { (82f, 40f, 0.2f), (62, 18, 0.17f), (84, 14, 0.26f) })
                a.Put(Marks.Drop, Mat.Dyed(0xe01828, 1), x, y, s, 215, Edge.Puff, 4);
        },
        ["europe/rog_stealth_a"] = a =>
        {
            a.Depth(Shadow, 54, 34);
            // The cloak's outline runs out to -8 and 108 at the sides and 110 below, so the
            // picture's edge cuts it off and no hem shows. The with expression makes a changed
            // copy of the dyed material, which leaves the cloth folds to this picture alone. The
            // nearly black hood opening is filled after the cloak because it has to lie on top of
            // it.
            a.Solid(Soft(48, 6, 70, 20, 80, 46, 84, 64, 108, 84, 108, 110, -8, 110, -8, 84, 18, 62, 22, 40, 30, 18), Mat.Dyed(0x4a3870, 0.25f) with
            {
                Grain = 5,
                Weave = Weave.Folds,
                GrainSize = new(7, 9)
            }, Edge.Puff, 14, 1.4f).Fill(Soft(49, 24, 66, 34, 70, 54, 60, 72, 50, 78, 38, 72, 30, 54, 33, 34), 0x050208, 1, 1.2f);
            // The eyes come after the dark opening, which would otherwise hide them. Each gets its
            // glow first and then the white slit, 14 wide, at 9 to either side of the middle.
            foreach (float x in new[] { 41f, 59 }) a.Glow(x, 50, 16, 0xe060ff).Fill(Soft(x - 7, 49, x, 46, x + 7, 49, x, 54), 0xffffff);
        },
        ["europe/rog_shot_a"] = a =>
        {
            // Two ways of counting angles meet here. Streaks at -45 are measured from the
            // horizontal, while the arrow's 45 is measured from the upright, and both mean the
            // rising diagonal. Copying one number into the other call would set them across each
            // other.
            a.Depth(Venom, 74, 26).Streaks(Venom, 0.8f, -45);
            a.Armed("europe/crossbow", 3, 38, 62, 0.8f, 90);
            Arrow(a, 76, 26, 45, 0.34f, Venom);
        },
        ["europe/rog_poison_a"] = a => a.Depth(Venom, 60, 40).Armed("europe/dagger", 5, 48, 50, 0.86f, 0, 0x60c020)
            .Put(Marks.Drop, Mat.Dyed(0x78d828, 1), 78, 34, 0.26f, 0, Edge.Puff, 5)
            .Put(Marks.Drop, Mat.Dyed(0x78d828, 1), 84, 66, 0.18f, 0, Edge.Puff, 4),
        ["europe/rog_dance_a"] = a => a.Depth(Blood).Arc(Blood, 50, 50, 0.98f, 30).Arc(Blood, 50, 50, 0.98f, 210)
            .Figure(Blood, "kick", 50, 52, 0.64f),
        ["europe/rog_passive_a"] = a =>
        {
            a.Depth(Shadow, 50, 50);
            // The two echoes trail to the left and are fainter the further back they are, 0.3 at x
            // 26 and 0.5 at x 38. The full figure at 56 is painted after them and so stays clear.
            foreach (var (x, light) in new[] { (26f, 0.3f), (38f, 0.5f) }) a.Figure(Shadow, "fly", x, 54, 0.72f, 0, false, light);
            a.Figure(Wind, "fly", 56, 50, 0.8f);
        },
        ["europe/rog_triple_a"] = a =>
        {
            a.Depth(Blood, 74, 26).Streaks(Blood, 0.8f, -45);
            // Each arrow stands 18 to the right of and 18 below the one before. That step runs
            // across the line of flight, so the three fly side by side and not one behind another.
            foreach (var (x, y) in new[] { (36f, 32f), (54, 50), (72, 68) }) Arrow(a, x, y, 45, 0.5f, Blood);
        },
        ["europe/rog_burst_a"] = a =>
        {
            a.Depth(Fire, 66, 36).Blaze(Fire, 66, 40, 46, 0.8f, 1);
            // The arrow lies between the blaze and the flash, so that the burst covers its head
            // while the shaft stays visible.
            Arrow(a, 42, 62, 45, 0.5f, Fire);
            a.Flash(Fire, 68, 36, 30).Embers(Fire, 14, 66, 40, 34);
        },
        // Warlock
        ["europe/warlock_dota_a"] = a =>
        {
            a.Depth(Venom, 50, 48).Blaze(Venom, 50, 66, 60, 0.5f, 0.85f);
            Props.Skull(a, 50, 48, 0.72f, new(0x2c3a10, 0xc0cc80, 0xfcffe0) { Gloss = 0.35f, Grain = 1 }, 0x90ff20);
            // The size is used both as the radius and as the depth of the edge, so the rounding
            // reaches the centre and each disc looks like a bubble instead of a flat coin.
            foreach (var (x, y, s) in new[] { (20f, 76f, 8f), (80, 78, 9), (34, 92, 6) })
                a.Solid(Disc(x, y, s), Mat.Dyed(0x60c020, 1), Edge.Round, s, 0.8f);
        },
        ["europe/warlock_blood_a"] = a =>
        {
            a.Depth(Blood, 66, 34).Streaks(Blood, 0.7f, -45);
            // The red wedge is the trail, narrow at 4, 96 and widening to the drop, which is
            // painted over its broad end. The turn of 225 lays the drop along that trail. The
            // white oval is the shine on the drop and has to come last.
            a.Fill(Poly(new(4, 96), new(54, 34), new(70, 50)), 0xff2040, 0.8f, 4, SKBlendMode.Screen).Put(Marks.Drop, Mat.Dyed(0xd81030, 1) with
            {
                Sharp = 28
            }, 58, 42, 0.72f, 225, Edge.Puff, 14).Fill(Oval(64, 24, 8, 4), 0xffffff, 0.8f, 1);
        },
        ["europe/warlock_drain_a"] = a =>
        {
            a.Depth(Shadow, 50, 60);
            a.Put(Marks.Heart, Mat.Dyed(0xe82848, 0.9f), 62, 34, 0.5f, 0, Edge.Puff, 12);
            // One curve shifted by -9, 0 and 9 makes three strands from the heart down to the
            // hand. They are drawn after the heart and before the hand, so their upper ends show
            // on the heart while the hand covers the lower ones.
            foreach (float k in new[] { -9f, 0, 9 }) a.Stroke(Svg("M60 46 C70 66 40 56 38 76").Moved(k, 0), 0xff5070, 4, 0.9f, 1);
            a.Put(Marks.Hand, Mat.Dyed(0x8a70b0, 0.3f), 34, 76, 0.52f, 18);
        },
        ["europe/warlock_razea_a"] = a => a.Depth(Venom, 50, 50).Put(Marks.Shield, Mat.Dyed(0x6a7040, 0.2f).Edged(Mat.Bronze, 7), 50, 50, 0.76f, 8,
            Edge.Puff, 14).Strike(Venom, 58, 10, 44, 92, 4, 9, 3),
        ["europe/warlock_soula_chaos_a"] = a =>
        {
            a.Depth(Shadow, 50, 50).Swirl(Shadow, 50, 50, 62, 1, 4);
            Props.Skull(a, 50, 50, 0.5f, new(0x2c1a40, 0xa890d0, 0xf4e8ff) { Gloss = 0.35f, Grain = 1 }, 0xe060ff);
        },
        ["europe/warlock_mindp_damage_a"] = a => a.Depth(Venom, 50, 44)
            .Put(Marks.Heart, Mat.Dyed(0x30203c, 0.9f).Edged(Mat.Dyed(0x78d828, 1), 5), 50, 52, 0.74f, 0,
            Edge.Puff, 14).Mark(Marks.Fang, 50, 50, 0.4f, 0xa0f040),
        ["europe/warlock_mindp_maintain_a"] = a => a.Depth(Shadow, 50, 44)
            .Put(Marks.Hourglass, Mat.Dyed(0x9058e0, 0.6f).Edged(Mat.Brass, 6), 50, 50, 0.8f, 0,
            Edge.Puff, 9).Embers(Shadow, 10),
        ["europe/warlock_mana_a"] = a =>
        {
            a.Depth(Sea, 50, 60);
            a.Put(Marks.Drop, Mat.Dyed(0x3a80f0, 1) with { Sharp = 30 }, 62, 32, 0.5f, 0, Edge.Puff, 11);
            // The strands follow the same curve and shifts as those in "warlock_drain_a", with a
            // drop in the heart's place and the hand unchanged. The curve is written out in both
            // entries, so a change to one has to be repeated in the other if the two pictures are
            // to stay alike.
            foreach (float k in new[] { -9f, 0, 9 }) a.Stroke(Svg("M60 46 C70 66 40 56 38 76").Moved(k, 0), 0x70b8ff, 4, 0.9f, 1);
            a.Put(Marks.Hand, Mat.Dyed(0x8a70b0, 0.3f), 34, 76, 0.52f, 18);
        },
        ["europe/warlock_orb_a"] = a => a.Depth(Shadow, 50, 50).Rays(Shadow, 50, 50, 80, 1)
            .Solid(Disc(50, 50, 27), Mat.Dyed(0x2a1044, 1) with { Sharp = 24 },
            Edge.Puff, 20, 1.2f).Shell(Shadow, 50, 50, 34).Glint(42, 40, 14),
        // Bard
        ["europe/bard_speedupa_move_a"] = a =>
        {
            a.Depth(Song, 60, 40).Streaks(Song);
            // The wing is flipped before At sets it down, so the flip changes only the shape and
            // 32, 36 still says where it goes.
            a.Put(Marks.Boots, Mat.Dyed(0xa8602c, 0.5f).Edged(Mat.Brass, 4), 56, 52, 0.8f, 0, Edge.Puff, 12)
                .Solid(Marks.Wing.Flipped().At(32, 36, 0.56f, -4), Mat.Porcelain, Edge.Round, 4, 1.3f).Shine(Marks.Note, Song, 80, 30, 0.36f);
        },
        ["europe/bard_tambour_a"] = a =>
        {
            a.Depth(Holy).Rays(Holy);
            // The skin is an oval reaching from x 15 to 85, a little wider than the drum's body
            // from 16 to 84, and is painted second to hide the body's straight upper edge.
            a.Solid(Svg("M16 44 L84 44 L78 82 C62 92 38 92 22 82 Z"), Mat.Dyed(0xb02830, 0.4f).Edged(Mat.Brass, 5), Edge.Puff, 12, 1.3f)
                .Solid(Oval(50, 44, 35, 13), Mat.Paper.Edged(Mat.Brass, 4), Edge.Round, 4, 1.3f);
            // The sign s mirrors one stick into two about x 50: -1 gives a stick from 44, 42 to
            // 18, 14, and 1 gives one from 56, 42 to 82, 14. The bone knob at 42 or 58 is painted
            // over the stick's lower end.
            foreach (int s in new[] { -1, 1 })
                a.Solid(Stroke(5, 5, 5, 50 + s * 6, 42, 50 + s * 32, 14), Mat.Wood, Edge.Round, 3)
                    .Solid(Disc(50 + s * 8, 40, 5.4f), Mat.Bone, Edge.Round, 4);
            a.Shell(Holy, 50, 50, 45);
        },
        ["europe/bard_note_a"] = a => a.Depth(Song).Rays(Song, 50, 50, 80, 1).Shine(Marks.Note, Song, 50, 50, 0.78f),
        ["europe/bard_danacep_defense_a"] = a => a.Depth(Song, 50, 50).Figure(Song, "cheer", 48, 54, 0.84f)
            .Put(Marks.Shield, Mat.Dyed(0x3878d0, 0.6f).Edged(Mat.Brass, 8), 74, 72, 0.36f, 0, Edge.Puff, 9),
        ["europe/bard_danacep_mana_a"] = a => a.Depth(Sea, 50, 50).Figure(Song, "kick", 48, 52, 0.86f).Shine(Marks.Drop, Sea, 76, 30, 0.4f)
            .Shine(Marks.Drop, Sea, 24, 72, 0.3f),
        ["europe/bard_speedupa_attspeed_a"] = a => a.Depth(Song).Arc(Song, 50, 50, 0.95f, -30).Put(Marks.Swords, PlainSteel, 50, 56, 0.66f)
            .Shine(Marks.Note, Holy, 50, 26, 0.4f),
        ["europe/bard_wave_a"] = a =>
        {
            a.Depth(Song, 30, 50).Armed("europe/harp", 4, 30, 52, 0.56f);
            // The waves leave the harp to the right at 58, 71 and 84 and grow by 1, 1.25 and 1.5.
            // At the last step the curve, 52 tall at first, is 78 tall and still fits between 11
            // and 89.
            for (int i = 0; i < 3; i++)
                a.Stroke(Svg("M0 -26 C14 -10 14 10 0 26").Moved(58 + i * 13, 50).Scaled(1 + i * 0.25f, 58 + i * 13, 50), 0xffc0e8, 6, 1 - i * 0.2f);
        },
        ["europe/bard_sleep_a"] = a => a.Depth(Shadow, 50, 40).Put(Marks.Moon, Mat.Brass, 44, 46, 0.66f, 0, Edge.Puff, 10)
            .Shine(Marks.Note, Song, 76, 66, 0.4f)
            .Embers(Holy, 8, 60, 40, 40),
        ["europe/bard_chord_a"] = a => a.Depth(Song).Rays(Holy, 50, 50, 80, 1).Shine(Marks.Note, Song, 24, 58, 0.46f)
            .Shine(Marks.Note, Holy, 50, 40, 0.56f)
            .Shine(Marks.Note, Wind, 76, 58, 0.46f),
        // Cleric
        ["europe/cleric_heal_a"] = a => a.Depth(Holy, 50, 40).Rays(Holy, 50, 34).Shine(Marks.Cross, Holy, 50, 34, 0.44f)
            .Put(Marks.Hand, Mat.Skin, 30, 74, 0.46f, -22).Put(Marks.Hand.Flipped(), Mat.Skin, 70, 74, 0.46f, 22),
        ["europe/cleric_cure_a"] = a => a.Depth(Life).Swirl(Life, 50, 50, 54, 1, 3).Put(Marks.Cross, Mat.Porcelain, 50, 50, 0.6f)
            .Mark(Marks.Leaf, 50, 50, 0.34f, 0x38b050),
        ["europe/cleric_bless_a"] = a =>
        {
            a.Depth(Holy, 50, 30).Rays(Holy, 50, 30, 90, 1);
            Wings(a, Mat.Porcelain, 54, 0.62f, 25);
            // The halo is a larger oval with a smaller one cut out, 6 wide at the sides and 3.4 at
            // front and back. Moving it means moving both ovals. The heart comes after the wings
            // and covers the place where they meet.
            a.Solid(Oval(50, 22, 20, 7).Less(Oval(50, 22, 14, 3.6f)), Mat.Brass, Edge.Round, 3)
                .Put(Marks.Heart, Mat.Dyed(0xffc030, 0.8f), 50, 56, 0.4f, 0, Edge.Puff, 9);
        },
        ["europe/cleric_light_a"] = a =>
        {
            a.Depth(Holy, 74, 26).Streaks(Holy, 0.9f, -45);
            // The blade is drawn upright, from -8 to 108, and Placed then turns the whole of it by
            // 45 degrees. At 0.92 its length of 116 becomes about 107, and it lies along the same
            // diagonal as the streaks.
            a.Placed(52, 50, 45, 0.92f, () => a.Shine(Twin("M49.8 -8 L64 34 L56 34 L56 108 L49.8 108 Z"), Holy, 50, 50, 1));
            a.Glint(82, 18, 26);
        },
        ["europe/cleric_blessa_int_a"] = a => a.Depth(Sea, 50, 30).Rays(Holy, 50, 30, 80, 1).Put(Marks.Book, Mat.Paper, 50, 62, 0.78f)
            .Engrave(Svg("M20 50 L42 54 M20 60 L42 64 M20 70 L42 74 M80 50 L58 54 M80 60 L58 64 M80 70 L58 74"), 2.4f).Flash(Sea, 50, 28, 30),
        ["europe/cleric_blessa_magical_a"] = a => a.Depth(Shadow).Rays(Shadow)
            .Put(Marks.Shield, Mat.Dyed(0x9058e0, 0.8f).Edged(Mat.Silver, 7), 50, 52, 0.7f, 0, Edge.Puff, 16)
            .Mark(Marks.Star, 50, 49, 0.42f, 0xfff0a0),
        ["europe/cleric_recoverya_group_a"] = a =>
        {
            a.Depth(Life, 50, 50).Circle(Life, 80, 0.95f);
            // The two smaller hearts are listed first so that the large one overlaps them, and the
            // cross is then set on the large one, close to its centre.
            foreach (var (x, y, s) in new[] { (26f, 50f, 0.38f), (74, 50, 0.38f), (50, 42, 0.54f) })
                a.Put(Marks.Heart, Mat.Dyed(0xf04068, 0.9f), x, y, s, 0, Edge.Puff, 9);
            a.Shine(Marks.Cross, Life, 50, 40, 0.2f);
        },
        ["europe/cleric_judge_a"] = a =>
        {
            a.Depth(Holy, 50, 10, 100).Ground(0x4a3c20, 0xffe0a0);
            // The shaft of light starts above the picture and widens from 20 to 44, ending at 86
            // near the flash at 84, where the blow lands. The hammer is painted after it, so the
            // Screen blend brightens the ground behind and not the brass.
            a.Fill(Poly(new(40, -4), new(60, -4), new(72, 86), new(28, 86)), 0xfff0b0, 0.7f, 4, SKBlendMode.Screen)
                .Put(Marks.Hammer, Mat.Brass, 50, 42, 0.56f, 0,
                Edge.Puff, 8).Flash(Holy, 50, 84, 30);
        },
        ["europe/cleric_chains_a"] = a => a.Depth(Holy, 50, 50).Figure(Shadow, "stand", 50, 52, 0.8f)
            .Put(Marks.Chain, Mat.Brass, 50, 46, 0.74f, 10, Edge.Round, 5)
            .Put(Marks.Chain, Mat.Brass, 50, 68, 0.74f, -10, Edge.Round, 5),
    };
}
