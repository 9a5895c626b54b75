using static Artwork.Energy;
using static Artwork.Noise;
using static Artwork.Shapes;

namespace Artwork;

/// <summary>Every skill is a little painting: a depth, an energy, one subject. Active ones are round, passive ones square.</summary>
static class Skills
{
    static Art Arrow(Art a, float x, float y, float turn, float size, Energy tail) => a.Placed(x, y, turn, size, () =>
    {
        a.Fill(Poly(new(40, 6), new(60, 6), new(52, 190), new(48, 190)), tail.Mid, 0.7f, 3, SKBlendMode.Screen);
        a.Solid(Box(46, 10, 8, 88, 1), Mat.Dyed(0xa06a34, 0.3f), Edge.Round, 3, 1)
            .Solid(Twin("M49.8 -20 L70 22 L58 16 L49.8 20 Z"), Mat.Steel, Edge.Ridge, 4, 1.4f);
        foreach (int s in new[] { -1, 1 })
            a.Solid(Poly(new(50, 70), new(50 + s * 12, 82), new(50 + s * 12, 110), new(50, 100)), Mat.Dyed(0xe04838, 0.1f), Edge.Round, 2, 1);
        a.Glow(50, -4, 26, tail.Bright, 0.7f);
    });

    static Art Punch(Art a, Energy e) => Props.Clench(a.Depth(e, 50, 52).Blaze(e, 50, 58, 54, 0.5f, 0.95f), 50, 54, 0.74f, 0, Mat.Skin);

    static Art Wings(Art a, Material m, float y = 44, float size = 0.56f, float out_ = 27)
    {
        a.Solid(Marks.Wing.At(50 + out_, y, size, -10), m, Edge.Round, 4, 1.2f);
        return a.Solid(Marks.Wing.Flipped().At(50 - out_, y, size, 10), m, Edge.Round, 4, 1.2f);
    }

    static Art Meteor(Art a, float x, float y, float size) => a.Placed(x, y, 0, size, () =>
    {
        a.Fill(Poly(new(34, 34), new(130, -80), new(66, 66)), 0xff5010, 0.75f, 5, SKBlendMode.Screen)
            .Fill(Poly(new(40, 40), new(112, -50), new(60, 60)), 0xffd060, 0.8f, 3, SKBlendMode.Screen);
        a.Solid(Soft(50, 26, 70, 34, 76, 54, 62, 74, 40, 76, 26, 60, 30, 38), new(0x3a0a02, 0xc04010, 0xfff090) { Grain = 4 }, Edge.Puff, 10, 1.2f);
    });

    static Art Stones(Art a, float y, float reach, int n, uint tone = 0x9a7040)
    {
        for (int i = 0; i < n; i++)
        {
            float t = MathF.PI * (i + 0.5f) / n, x = 50 - reach * MathF.Cos(t), v = y + reach * 0.3f * MathF.Sin(t);
            a.Gem(Corners(x, v, 6, 9, 12 + 4 * Hash(i, 2), i * 37), 0.5f, tone, 1);
        }
        return a;
    }

    static readonly Material PlainSteel = Mat.Steel with { Metal = 0.5f };

    public static readonly Dictionary<string, Action<Art>> Paintings = new()
    {
        // Sword
        ["china/sword_geomgi_a"] = a => a.Depth(Wind, 60, 36).Arc(Wind, 66, 36, 0.5f).Arc(Wind, 54, 48, 0.7f).Arc(Wind, 42, 60, 0.9f)
            .Armed("china/sword", 4, 32, 70, 0.62f),
        ["china/sword_chain_a"] = a => a.Depth(Blood).Arc(Blood, 46, 56, 0.95f, 8).Armed("china/sword", 4, 40, 60, 0.76f),
        ["china/sword_chain_b"] = a => a.Depth(Blood).Arc(Blood, 46, 56, 0.95f, 8).Arc(Fire, 54, 44, 0.95f, 186)
            .Armed("china/sword", 4, 50, 50, 0.8f, 40),
        ["china/sword_chain_c"] = a => a.Depth(Fire).Rays(Fire, 50, 50, 60, 1).Arc(Blood, 48, 54, 0.95f, -20).Arc(Fire, 56, 50, 0.95f, 100)
            .Arc(Blood, 48, 46, 0.95f, 220).Flash(Holy, 50, 50, 50, 20),
        ["china/sword_downattack_a"] = a => a.Depth(Earth, 50, 70).Ground(0x4a2c1c, 0xffb060).Figure(Steel, "fall", 50, 54, 0.8f)
            .Figure(Fire, "kick", 46, 34, 0.66f, 30).Flash(Holy, 62, 66, 24),
        ["china/sword_shieldpd_a"] = a => a.Depth(Steel).Rays(Steel).Armed("china/shield", 4, 50, 50, 0.8f).Shell(Wind, 50, 50, 45),
        ["china/sword_special_a_b"] = a =>
        {
            a.Depth(Storm, 40, 70).Circle(Storm, 84, 0.8f);
            foreach (var (x, y, s, t) in new[] { (22f, 34f, 0.5f, 88f), (78, 34, 0.5f, 182), (50, 40, 0.72f, 135) })
                a.Armed("china/sword", 5, x, y, s, t, 0x4060ff);
            a.Embers(Storm, 10, 50, 80, 30);
        },
        ["china/sword_passive_a"] = a => a.Depth(Steel, 50, 40).Shine(Marks.Lotus, Wind, 50, 66, 0.74f).Armed("china/sword", 3, 50, 50, 0.84f, -45),
        // Spear
        ["china/spear_shoot_a"] = a =>
        {
            a.Depth(Wind, 70, 30);
            foreach (var (x, y, s) in new[] { (36f, 64f, 1f), (54, 46, 0.8f), (70, 30, 0.6f) })
                a.Stroke(Oval(x, y, 26 * s, 10 * s).Turned(45, x, y), 0xd8fff8, 4 * s, 0.9f);
            a.Armed("china/spear", 4, 50, 50, 0.98f).Glint(84, 16, 18);
        },
        ["china/spear_charge_a"] = a => a.Depth(Fire, 70, 50).Streaks(Fire).Figure(Fire, "lunge", 44, 54, 0.84f)
            .Armed("china/spear", 4, 62, 42, 0.8f, 40),
        ["china/spear_passive_a"] = a => a.Depth(Earth, 50, 40).Armed("china/spear", 3, 40, 52, 0.8f, -50)
            .Armed("china/tblade", 3, 62, 52, 0.8f, -26),
        ["china/spear_roundarea_a"] = a => a.Depth(Wind, 50, 50).Arc(Wind, 50, 50, 1, 20).Arc(Wind, 50, 50, 0.9f, 200)
            .Armed("china/spear", 4, 50, 50, 0.96f, -70).Glint(84, 34, 16),
        // Bow
        ["china/bow_chain_a"] = a =>
        {
            a.Depth(Wind, 74, 28);
            foreach (var (x, y) in new[] { (40f, 30f), (74f, 62f), (62f, 36f) }) Arrow(a, x, y, 45, 0.48f, Wind);
        },
        ["china/bow_special_a"] = a =>
        {
            a.Depth(Holy, 50, 90, 100);
            foreach (float t in new[] { -52f, 52, -26, 26, 0 })
            {
                float r = t * MathF.PI / 180;
                Arrow(a, 50 + 44 * MathF.Sin(r), 88 - 44 * MathF.Cos(r), t, 0.44f, Fire);
            }
            a.Glow(50, 92, 28, 0xfff0a0);
        },
        ["china/bow_area_a"] = a =>
        {
            a.Depth(Wind, 50, 10, 100).Ground(0x24402c, 0xa0e8b0);
            foreach (var (x, y, s) in new[] { (22f, 30f, 0.34f), (80, 24, 0.34f), (36, 62, 0.42f), (68, 56, 0.46f) }) Arrow(a, x, y, 188, s, Wind);
        },
        ["china/bow_hawk_a"] = a =>
        {
            a.Depth(Sea, 30, 30);
            Creatures.Hawk(a, 0x8a5a30);
        },
        // Cold
        ["china/cold_gigongta_a"] = a =>
        {
            Punch(a, Frost);
            a.Crystal(30, 40, 18, 8, 6).Crystal(50, 34, 50, 2, 7).Crystal(70, 40, 84, 8, 6);
        },
        ["china/cold_bingpan_a"] = a =>
        {
            a.Depth(Frost, 50, 60).Circle(Frost, 74, 1.02f);
            foreach (var (x, t, h) in new[] { (28f, 14f, 38f), (72, 86, 38), (40, 34, 22), (62, 68, 20), (50, 50, 8) }) a.Crystal(x, 82, t, h, 8);
            a.Glow(50, 84, 36, 0xa0e8ff, 0.9f);
        },
        ["china/cold_gigongsul_a"] = a =>
        {
            a.Depth(Frost, 50, 12, 100).Streaks(Frost, 0.8f, 20);
            foreach (var (x, y, w) in new[] { (30f, 20f, 6f), (76, 14, 6), (54, 34, 9) }) a.Crystal(x, y, x - 12, y + 44, w);
            a.Glow(42, 84, 34, 0xa0e8ff, 0.9f);
        },
        ["china/cold_bingbyeok_a"] = a =>
        {
            a.Depth(Frost, 50, 30);
            foreach (float x in new[] { 16f, 84, 33, 67, 50 }) a.Crystal(x, 92, x, 20 - MathF.Abs(x - 50) * -0.25f, 11.5f);
            a.Shell(Frost, 50, 50, 46).Glint(40, 24, 16);
        },
        ["china/cold_shield_a"] = a => a.Depth(Frost).Rays(Frost)
            .Put(Marks.Shield, Mat.Dyed(0x58b0f0, 0.9f).Edged(Mat.Silver, 7), 50, 50, 0.74f, 0, Edge.Puff, 16).Mark(Marks.Snow, 50, 48, 0.42f),
        // Lightning
        ["china/lightning_gigongta_a"] = a =>
        {
            Punch(a, Storm);
            a.Strike(Storm, 20, 6, 36, 60, 2.6f, 5, 2).Strike(Storm, 84, 8, 64, 62, 2.6f, 9, 2);
        },
        ["china/lightning_chundung_a"] = a => a.Depth(Storm, 54, 16, 90).Ground(0x181a38, 0x8090ff).Strike(Storm, 60, 0, 46, 86, 4.6f)
            .Glow(46, 86, 32, 0xd0e0ff).Glow(46, 86, 14, 0xffffff),
        ["china/lightning_teleport_a"] = a =>
        {
            a.Depth(Shadow, 70, 44).Streaks(Storm);
            foreach (var (x, light) in new[] { (26f, 0.3f), (40f, 0.55f) }) a.Figure(Shadow, "run", x, 54, 0.78f, 0, false, light);
            a.Figure(Storm, "run", 58, 54, 0.86f);
        },
        ["china/lightning_gyeonggong_a"] = a =>
        {
            a.Depth(Life, 50, 30);
            foreach (var (x, t) in new[] { (12f, -18f), (28, 8), (44, -8), (60, 14), (76, -6), (90, 16) })
                a.Solid(Twin("M49.8 40 C56 60 56 80 54 110 L49.8 110 Z").Moved(x - 50, 0).Turned(t, x, 100),
                    Mat.Dyed(0x48c048, 0.3f), Edge.Ridge, 3, 1);
            a.Streaks(Wind, 0.8f).Figure(Life, "fly", 52, 42, 0.86f, -8);
        },
        // Fire
        ["china/fire_gigongta_a"] = a =>
        {
            Punch(a, Fire);
            a.Embers(Fire, 16);
        },
        ["china/fire_gigongsul_a"] = a =>
        {
            a.Depth(Fire, 50, 92).Ground(0x2c0e08, 0xff7a30);
            Meteor(a, 78, 22, 0.44f);
            Meteor(a, 26, 34, 0.5f);
            Meteor(a, 56, 56, 0.78f);
            a.Embers(Fire, 14, 50, 80, 40);
        },
        ["china/fire_shield_a"] = a => a.Depth(Fire).Blaze(Fire, 50, 58, 60, 0.55f, 0.95f)
            .Put(Marks.Shield, Mat.Dyed(0x9a2010, 0.6f).Edged(Mat.Brass, 7), 50, 54, 0.64f, 0, Edge.Puff, 16)
            .Mark(Marks.Flame, 50, 51, 0.36f, 0xffe080),
        ["china/fire_ganggi_a"] = a => a.Depth(Fire).Blaze(Fire, 50, 66, 62, 0.42f, 1.05f).Figure(Fire, "sit", 50, 54, 0.86f),
        // Water
        ["china/water_heal_a"] = a => a.Depth(Life).Rays(Life, 50, 56).Put(Marks.Lotus, Mat.Dyed(0xff9cc4, 0.5f) with
        {
            Fall = -0.3f
        }, 50, 58, 0.82f, 0, Edge.Round, 6).Shine(Marks.Cross, Life, 50, 28, 0.32f).Embers(Life, 12),
        ["china/water_harmony_a"] = a => a.Depth(Sea, 50, 60).Circle(Sea, 66, 1.05f).Circle(Life, 66, 0.6f).Shine(Marks.Drop, Sea, 50, 42, 0.62f)
            .Embers(Sea, 12, 50, 50, 40),
        ["china/water_cancel_a"] = a => a.Depth(Sea, 50, 50).Swirl(Sea, 50, 50, 54).Armed("china/sword", 2, 50, 50, 0.78f)
            .Shine(Marks.Times, Blood, 64, 66, 0.4f),
        ["china/water_passive_a"] = a =>
        {
            a.Depth(Sea, 50, 30);
            for (int i = 3; i > 0; i--) a.Stroke(Oval(50, 78, 14 * i, 5 * i), 0xb0f0ff, 3, 1 - i * 0.2f);
            a.Put(Marks.Drop, Mat.Dyed(0x38a8f0, 1) with { Sharp = 30 }, 50, 42, 0.62f, 0, Edge.Puff, 14).Fill(Oval(42, 50, 4, 8), 0xffffff, 0.9f, 1);
        },
        // Warrior
        ["europe/warrior_sweep_a"] = a => a.Depth(Fire, 50, 60).Arc(Fire, 50, 60, 1.05f, -50).Arc(Steel, 50, 52, 0.9f, -20)
            .Armed("europe/tsword", 4, 46, 60, 0.84f, 60),
        ["europe/warrior_slash_a"] = a => a.Depth(Steel).Arc(Steel, 50, 52, 1, -90).Armed("europe/tsword", 4, 52, 54, 0.86f),
        ["europe/warrior_taunt_a"] = a =>
        {
            a.Depth(Blood, 30, 50).Rays(Blood, 30, 50, 90, 1);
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
            a.Mirrored(() => Props.Clench(a, 29, 56, 0.5f, 14, PlainSteel));
            a.Flash(Fire, 50, 46, 36);
        },
        ["europe/warrior_guarda_divide_a"] = a => a.Depth(Holy, 50, 50).Figure(Wind, "guard", 64, 52, 0.78f).Figure(Holy, "stand", 30, 54, 0.76f)
            .Put(Marks.Chain, Mat.Brass, 48, 80, 0.4f).Shell(Holy, 50, 50, 45),
        // Wizard
        ["europe/wizard_firea_point_a"] = a =>
        {
            a.Depth(Fire, 60, 40).Streaks(Fire, 0.7f, -45).Blaze(Fire, 46, 56, 50, 0.75f, 0.95f);
            a.Placed(44, 58, 0, 0.84f, () => Meteor(a, 50, 50, 1));
            a.Embers(Fire, 10);
        },
        ["europe/wizard_firea_point_b"] = a => a.Depth(Fire, 50, 60).Blaze(Fire, 50, 64, 62, 0.62f, 1.1f).Rays(Fire, 50, 62, 70, 0.6f)
            .Glow(50, 64, 26, 0xfff0b0).Embers(Fire, 18),
        ["europe/wizard_firea_trap_a"] = a =>
        {
            a.Depth(Fire, 50, 74).Circle(Fire, 66, 1.08f);
            foreach (var (x, s) in new[] { (18f, 0.34f), (82, 0.34f), (50, 0.62f) })
                a.Put(Marks.Flame, Mat.Dyed(0xff6a18, 0.4f), x, 62 - s * 34, s, 0, Edge.Puff, 8)
                    .Fill(Marks.Flame.At(x, 64 - s * 18, s * 0.5f), 0xfff0a0);
        },
        ["europe/wizard_firea_spray_a"] = a =>
        {
            a.Depth(Fire, 20, 80, 110);
            foreach (float t in new[] { -34f, -17, 0, 17, 34 })
                a.Put(Marks.Flame.Scaled(0.55f, 1.2f, 50, 98), Mat.Dyed(t == 0 ? 0xffc030u : 0xff5a10u, 0.4f),
                    26 + 34 * MathF.Cos((t - 45) * 0.01745f), 74 + 34 * MathF.Sin((t - 45) * 0.01745f), 0.62f, t + 45, Edge.Puff, 7);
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
            foreach (float x in new[] { 29f, 71 })
                a.Glow(x, 47, 30, 0xffe98a).Fill(Soft(x - 17, 48, x, 36, x + 17, 48, x, 58), 0xffffe0).Fill(Disc(x, 47, 6), 0x201850);
        },
        ["europe/wizard_colda_point_b"] = a =>
        {
            a.Depth(Frost, 74, 26).Streaks(Frost, 0.8f, -45);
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
        // Rogue
        ["europe/rog_stab_a"] = a =>
        {
            a.Depth(Blood, 60, 40).Rays(Blood, 70, 30, 60, 1);
            a.Placed(45, 57, 45, 0.92f, () => Weapons.Dagger(a, Grade.Of(4)));
            foreach (var (x, y, s) in new[] { (82f, 40f, 0.2f), (62, 18, 0.17f), (84, 14, 0.26f) })
                a.Put(Marks.Drop, Mat.Dyed(0xe01828, 1), x, y, s, 215, Edge.Puff, 4);
        },
        ["europe/rog_stealth_a"] = a =>
        {
            a.Depth(Shadow, 54, 34);
            a.Solid(Soft(48, 6, 70, 20, 80, 46, 84, 64, 108, 84, 108, 110, -8, 110, -8, 84, 18, 62, 22, 40, 30, 18), Mat.Dyed(0x4a3870, 0.25f) with
            {
                Grain = 5,
                Weave = Weave.Folds,
                GrainSize = new(7, 9)
            }, Edge.Puff, 14, 1.4f).Fill(Soft(49, 24, 66, 34, 70, 54, 60, 72, 50, 78, 38, 72, 30, 54, 33, 34), 0x050208, 1, 1.2f);
            foreach (float x in new[] { 41f, 59 }) a.Glow(x, 50, 16, 0xe060ff).Fill(Soft(x - 7, 49, x, 46, x + 7, 49, x, 54), 0xffffff);
        },
        ["europe/rog_shot_a"] = a =>
        {
            a.Depth(Venom, 74, 26).Streaks(Venom, 0.8f, -45);
            a.Armed("europe/crossbow", 3, 38, 62, 0.8f, 90);
            Arrow(a, 76, 26, 45, 0.34f, Venom);
        },
        // Warlock
        ["europe/warlock_dota_a"] = a =>
        {
            a.Depth(Venom, 50, 48).Blaze(Venom, 50, 66, 60, 0.5f, 0.85f);
            Props.Skull(a, 50, 48, 0.72f, new(0x2c3a10, 0xc0cc80, 0xfcffe0) { Gloss = 0.35f, Grain = 1 }, 0x90ff20);
            foreach (var (x, y, s) in new[] { (20f, 76f, 8f), (80, 78, 9), (34, 92, 6) })
                a.Solid(Disc(x, y, s), Mat.Dyed(0x60c020, 1), Edge.Round, s, 0.8f);
        },
        ["europe/warlock_blood_a"] = a =>
        {
            a.Depth(Blood, 66, 34).Streaks(Blood, 0.7f, -45);
            a.Fill(Poly(new(4, 96), new(54, 34), new(70, 50)), 0xff2040, 0.8f, 4, SKBlendMode.Screen).Put(Marks.Drop, Mat.Dyed(0xd81030, 1) with
            {
                Sharp = 28
            }, 58, 42, 0.72f, 225, Edge.Puff, 14).Fill(Oval(64, 24, 8, 4), 0xffffff, 0.8f, 1);
        },
        ["europe/warlock_drain_a"] = a =>
        {
            a.Depth(Shadow, 50, 60);
            a.Put(Marks.Heart, Mat.Dyed(0xe82848, 0.9f), 62, 34, 0.5f, 0, Edge.Puff, 12);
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
        // Bard
        ["europe/bard_speedupa_move_a"] = a =>
        {
            a.Depth(Song, 60, 40).Streaks(Song);
            a.Put(Marks.Boots, Mat.Dyed(0xa8602c, 0.5f).Edged(Mat.Brass, 4), 56, 52, 0.8f, 0, Edge.Puff, 12)
                .Solid(Marks.Wing.Flipped().At(32, 36, 0.56f, -4), Mat.Porcelain, Edge.Round, 4, 1.3f).Shine(Marks.Note, Song, 80, 30, 0.36f);
        },
        ["europe/bard_tambour_a"] = a =>
        {
            a.Depth(Holy).Rays(Holy);
            a.Solid(Svg("M16 44 L84 44 L78 82 C62 92 38 92 22 82 Z"), Mat.Dyed(0xb02830, 0.4f).Edged(Mat.Brass, 5), Edge.Puff, 12, 1.3f)
                .Solid(Oval(50, 44, 35, 13), Mat.Paper.Edged(Mat.Brass, 4), Edge.Round, 4, 1.3f);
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
        // Cleric
        ["europe/cleric_heal_a"] = a => a.Depth(Holy, 50, 40).Rays(Holy, 50, 34).Shine(Marks.Cross, Holy, 50, 34, 0.44f)
            .Put(Marks.Hand, Mat.Skin, 30, 74, 0.46f, -22).Put(Marks.Hand.Flipped(), Mat.Skin, 70, 74, 0.46f, 22),
        ["europe/cleric_cure_a"] = a => a.Depth(Life).Swirl(Life, 50, 50, 54, 1, 3).Put(Marks.Cross, Mat.Porcelain, 50, 50, 0.6f)
            .Mark(Marks.Leaf, 50, 50, 0.34f, 0x38b050),
        ["europe/cleric_bless_a"] = a =>
        {
            a.Depth(Holy, 50, 30).Rays(Holy, 50, 30, 90, 1);
            Wings(a, Mat.Porcelain, 54, 0.62f, 25);
            a.Solid(Oval(50, 22, 20, 7).Less(Oval(50, 22, 14, 3.6f)), Mat.Brass, Edge.Round, 3)
                .Put(Marks.Heart, Mat.Dyed(0xffc030, 0.8f), 50, 56, 0.4f, 0, Edge.Puff, 9);
        },
        ["europe/cleric_light_a"] = a =>
        {
            a.Depth(Holy, 74, 26).Streaks(Holy, 0.9f, -45);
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
            foreach (var (x, y, s) in new[] { (26f, 50f, 0.38f), (74, 50, 0.38f), (50, 42, 0.54f) })
                a.Put(Marks.Heart, Mat.Dyed(0xf04068, 0.9f), x, y, s, 0, Edge.Puff, 9);
            a.Shine(Marks.Cross, Life, 50, 40, 0.2f);
        },
    };

    /// <summary>Plain blows: one for the fist and one for every weapon.</summary>
    static readonly string[] Blows =
    [
        "china/sword", "china/spear", "china/bow", "europe/sword", "europe/tsword", "europe/axe", "europe/darkstaff", "europe/tstaff",
        "europe/crossbow", "europe/dagger", "europe/harp", "europe/staff"
    ];

    static readonly (string Name, Energy Light, Action<Art> Draw)[] Masteries =
    [
        ("china/mastery_sword", Steel, a => a.Armed("china/sword", 4, 46, 50, 0.72f).Armed("china/shield", 4, 64, 62, 0.4f)),
        ("china/mastery_spear", Earth, a =>
        {
            a.Armed("china/tblade", 4, 50, 50, 0.74f);
            a.Mirrored(() => a.Armed("china/spear", 4, 50, 50, 0.74f));
        }),
        ("china/mastery_bow", Wind, a => a.Armed("china/bow", 4, 50, 50, 0.74f)),
        ("china/mastery_cold", Frost, a => a.Shine(Marks.Snow, Frost, 50, 50, 0.62f)),
        ("china/mastery_lightning", Storm, a => a.Shine(Marks.Bolt, Storm, 50, 50, 0.7f)),
        ("china/mastery_fire", Fire, a => a.Shine(Marks.Flame, Fire, 50, 48, 0.66f)),
        ("china/mastery_water", Sea, a => a.Shine(Marks.Drop, Sea, 50, 47, 0.62f)),
        ("europe/eu_warrior", Steel, a => a.Armed("europe/axe", 4, 50, 50, 0.76f)),
        ("europe/eu_wizard", Fire, a => a.Armed("europe/tstaff", 4, 50, 50, 0.78f)),
        ("europe/eu_rog", Venom, a => a.Armed("europe/dagger", 4, 50, 50, 0.78f)),
        ("europe/eu_warlock", Shadow, a => a.Armed("europe/darkstaff", 4, 50, 50, 0.78f)),
        ("europe/eu_bard", Song, a => a.Armed("europe/harp", 4, 50, 50, 0.66f)),
        ("europe/eu_cleric", Holy, a => a.Armed("europe/staff", 4, 50, 50, 0.78f)),
    ];

    /// <summary>A school's badge: its sign on a disc of its light, in a wreath of metal; the focused one shines.</summary>
    static void School(Art a, Energy light, Action<Art> sign, bool focus)
    {
        if (focus) a.Glow(50, 50, 54, light.Bright, 1);
        for (int i = 0; i < 12; i++)
            a.Solid(Twin("M49.8 -4 L56 6 L54 14 L49.8 14 Z").Turned(i * 30), focus ? Mat.Brass : Mat.Bronze, Edge.Ridge, 3, 0.9f);
        a.Solid(Disc(50, 50, 43), focus ? Mat.Brass : Mat.Bronze, Edge.Round, 5, 1.2f);
        a.Canvas.Save();
        a.Canvas.ClipPath(Disc(50, 50, 37), antialias: true);
        a.Depth(light, 50, 46, focus ? 90 : 66, focus ? 1.1f : 0.7f);
        if (focus) a.Rays(light, 50, 50, 60, 1);
        a.Canvas.Restore();
        sign(a);
    }

    static readonly string[] Passive = ["china/sword_passive_a", "china/spear_passive_a", "china/water_passive_a"];

    static readonly string[] Buffs =
    [
        "china/sword_shieldpd_a", "china/cold_bingbyeok_a", "china/cold_shield_a", "china/fire_shield_a", "china/fire_ganggi_a",
        "china/lightning_gyeonggong_a", "europe/warrior_guard_iron_a", "europe/wizard_eartha_area_a", "europe/rog_stealth_a",
        "europe/bard_speedupa_move_a", "europe/bard_tambour_a", "europe/cleric_bless_a"
    ];

    public static IEnumerable<Icon> All()
    {
        const string at = "icon/skill/";
        foreach (var (name, draw) in Paintings) yield return new(at + name, Passive.Contains(name) ? Back.Square : Back.Round, 0, draw);
        foreach (string name in Buffs)
            yield return new($"{at}{name}_off", Back.Round, 0, a =>
            {
                Paintings[name](a);
                a.Ash();
            })
            { Like = at + name };
        yield return new(at + "base_punch", Back.Round, 0, a => a.Depth(Steel, 50, 50, 70, 0.5f).Rays(Steel, 50, 50, 60, 1).Clenched(50, 54, 0.74f));
        foreach (string weapon in Blows)
            yield return new($"{at}base_{weapon.Replace('/', '_')}", Back.Round, 0, a =>
            {
                a.Depth(Steel, 56, 40, 90, 0.9f);
                if (weapon.Contains("bow") || weapon.Contains("staff") || weapon.Contains("harp")) a.Streaks(Steel, 0.9f, -45);
                else a.Arc(Steel, 50, 50, 0.96f, weapon.StartsWith("china") ? 0 : -90);
                a.Armed(weapon, 3, 50, 52, weapon == "europe/tsword" ? 1 : weapon == "europe/sword" ? 0.66f : 0.8f);
            });
        foreach (var (name, light, sign) in Masteries) foreach (bool focus in new[] { false, true })
            yield return new("icon/skillmastery/" + name + (focus ? "_focus" : ""), Back.Bare, 0, a => School(a, light, sign, focus))
            { Like = focus ? "icon/skillmastery/" + name : "" };
    }
}
