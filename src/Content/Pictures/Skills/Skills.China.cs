using static Artwork.Energy;
using static Artwork.Shapes;

namespace Artwork;

// What the eastern schools can do.
static partial class Skills
{
    static Dictionary<string, Action<Art>> China => new()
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
        ["china/sword_round_a"] = a => a.Depth(Steel, 50, 50).Arc(Wind, 50, 50, 1, 0).Arc(Wind, 50, 50, 0.84f, 180)
            .Figure(Steel, "kick", 50, 54, 0.6f)
            .Armed("china/sword", 4, 74, 30, 0.44f, 20),
        ["china/sword_special_a_d"] = a =>
        {
            a.Depth(Holy, 50, 60).Circle(Storm, 84, 0.9f);
            foreach (var (x, y, t) in new[] { (18f, 48f, 95f), (39, 30, 122), (61, 30, 148), (82, 48, 175) })
                a.Armed("china/sword", 6, x, y, 0.56f, t, 0xffb040);
            a.Flash(Holy, 50, 78, 24);
        },
        ["china/sword_spirit_a"] = a => a.Depth(Storm, 50, 40).Rays(Storm, 50, 34, 70, 1).Armed("china/sword", 5, 50, 60, 0.76f, -45)
            .Shine(Marks.Eye, Storm, 50, 26, 0.5f),
        ["china/sword_special_a_c"] = a =>
        {
            a.Depth(Storm, 60, 40);
            foreach (var (x, y, turn) in new[] { (22f, 72f, 20f), (50, 66, 200), (76, 56, 30) }) a.Arc(Storm, x, y - 8, 0.42f, turn - 45);
            a.Armed("china/sword", 6, 68, 34, 0.66f, 0, 0x8060ff).Flash(Storm, 24, 76, 20).Flash(Storm, 52, 72, 16);
        },
        ["china/sword_great_a"] = a =>
        {
            a.Depth(Sea, 50, 40).Rays(Holy, 50, 44, 80, 1).Circle(Sea, 84, 1);
            for (int i = 0; i < 8; i++)
            {
                float t = i * MathF.Tau / 8, x = 50 + 36 * MathF.Cos(t), y = 42 + 30 * MathF.Sin(t);
                a.Armed("china/sword", 4, x, y, 0.3f, 135, 0x60a0ff);
            }
            a.Armed("china/sword", 8, 50, 44, 0.86f, 135, 0xffc040).Flash(Holy, 50, 84, 26);
        },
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
        ["china/spear_stun_a"] = a => a.Depth(Earth, 50, 80).Ground(0x4a2c1c, 0xffb060).Armed("china/spear", 5, 52, 44, 0.94f, 135)
            .Flash(Fire, 50, 82, 34).Embers(Earth, 12, 50, 76, 34),
        ["china/spear_cone_a"] = a => a.Depth(Sea, 60, 50).Arc(Sea, 52, 50, 1.05f, -45).Arc(Wind, 44, 50, 0.86f, -45)
            .Armed("china/tblade", 4, 44, 56, 0.84f, 10),
        ["china/spear_shoot_b"] = a =>
        {
            a.Depth(Fire, 74, 26).Streaks(Fire, 0.9f, -45);
            foreach (var (x, y, s) in new[] { (26f, 74f, 1.2f), (46, 54, 0.95f), (64, 36, 0.7f) })
                a.Stroke(Oval(x, y, 26 * s, 10 * s).Turned(45, x, y), 0xffd070, 4.4f * s, 0.9f);
            a.Armed("china/spear", 7, 50, 50, 1.02f, 0, 0xff8030).Glint(86, 14, 22);
        },
        ["china/spear_courage_a"] = a => a.Depth(Holy, 50, 46).Rays(Holy, 50, 46, 80, 1)
            .Put(Marks.Heart, Mat.Dyed(0xd82838, 0.9f).Edged(Mat.Brass, 7), 50, 52, 0.72f, 0, Edge.Puff, 14)
            .Mark(Marks.Fist, 50, 50, 0.34f, 0xfff0c0),
        ["china/spear_spin_a"] = a => a.Depth(Steel, 50, 50).Arc(Steel, 50, 50, 1, 10).Arc(Steel, 50, 50, 0.98f, 190)
            .Arc(Wind, 50, 50, 0.74f, 100).Arc(Wind, 50, 50, 0.74f, 280).Armed("china/spear", 5, 50, 50, 0.9f, 20).Shell(Steel, 50, 50, 45),
        ["china/spear_flurry_a"] = a =>
        {
            a.Depth(Blood, 70, 40).Streaks(Blood, 0.8f, -45);
            foreach (var (x, y, s) in new[] { (26f, 50f, 0.62f), (50, 74, 0.62f), (36, 40, 0.7f), (60, 64, 0.7f), (50, 50, 0.9f) })
                a.Armed("china/spear", 5, x, y, s, 0, 0xff5030);
            a.Flash(Blood, 84, 16, 24);
        },
        ["china/spear_great_a"] = a =>
        {
            a.Depth(Holy, 50, 20, 100).Ground(0x4a2c1c, 0xffd060);
            foreach (var (x, t) in new[] { (14f, -64f), (86, -26), (28, -56), (72, -34) }) a.Armed("china/spear", 4, x, 70, 0.42f, t, 0xffa030);
            a.Armed("china/spear", 8, 50, 42, 1.06f, 135, 0xffc040).Flash(Holy, 50, 84, 34).Embers(Holy, 12, 50, 74, 38);
        },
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
            Creatures.Hawk(a, 0xe6e2da);
        },
        ["china/bow_pierce_a"] = a =>
        {
            a.Depth(Storm, 74, 26).Streaks(Storm, 0.8f, -45);
            foreach (var (x, y, s) in new[] { (32f, 68f, 0.8f), (52, 48, 0.8f), (72, 28, 0.8f) })
                a.Stroke(Oval(x, y, 22 * s, 9 * s).Turned(45, x, y), 0xd0e0ff, 4 * s, 0.9f);
            Arrow(a, 62, 38, 45, 0.72f, Storm);
        },
        ["china/bow_power_a"] = a =>
        {
            a.Depth(Fire, 70, 50).Rays(Fire, 84, 50, 60, 1).Armed("china/bow", 5, 40, 50, 0.9f);
            Arrow(a, 72, 50, 90, 0.5f, Fire);
            a.Flash(Fire, 88, 50, 22);
        },
        ["china/bow_passive_a"] = a => a.Depth(Wind, 50, 50).Shine(Marks.Eye, Wind, 50, 50, 0.86f).Glint(56, 44, 14),
        ["china/bow_wind_a"] = a => a.Depth(Wind, 50, 50).Swirl(Wind, 50, 56, 52, 1, 3).Figure(Wind, "run", 50, 50, 0.72f),
        ["china/bow_area_d"] = a =>
        {
            a.Depth(Shadow, 50, 10, 100).Ground(0x1c1028, 0xa060d0);
            foreach (var (x, y, s) in new[] { (20f, 34f, 0.36f), (82, 28, 0.36f), (38, 60, 0.44f), (66, 52, 0.48f), (52, 22, 0.34f) })
                Arrow(a, x, y, 188, s, Shadow);
            a.Embers(Shadow, 12, 50, 70, 36);
        },
        ["china/bow_great_a"] = a =>
        {
            a.Depth(Wind, 50, 10, 110).Circle(Wind, 20, 1.02f).Rays(Wind, 50, 20, 70, 1);
            foreach (var (x, y, s) in new[] { (14f, 52f, 0.3f), (86, 52, 0.3f), (30, 66, 0.38f), (70, 66, 0.38f), (50, 54, 0.5f) })
                Arrow(a, x, y, 180, s, Wind);
            a.Flash(Holy, 50, 90, 24);
        },
        ["china/bow_hawk_b"] = a =>
        {
            a.Depth(Shadow, 30, 30);
            Creatures.Hawk(a, 0x3a3844);
            a.Shine(Marks.Eye, Blood, 82, 20, 0.26f);
        },
        ["china/bow_hawk_c"] = a =>
        {
            a.Depth(Wind, 30, 30).Swirl(Wind, 50, 50, 56, 1, 3);
            Creatures.Hawk(a, 0x4a90d8);
        },
        ["china/bow_hawk_d"] = a =>
        {
            a.Depth(Storm, 30, 30).Strike(Storm, 12, 0, 24, 60, 2.6f, 5, 2).Strike(Storm, 92, 4, 84, 70, 2.6f, 9, 2);
            Creatures.Hawk(a, 0xc8c0ff);
            a.Strike(Storm, 88, 0, 66, 34, 2, 14, 1);
        },
        ["china/bow_detect_a"] = a => a.Depth(Sea, 50, 40).Rays(Holy, 50, 46, 80, 1).Shell(Wind, 50, 50, 46).Shine(Marks.Eye, Holy, 50, 48, 0.7f)
            .Glint(56, 42, 16),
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
        ["china/cold_gigongjang_a"] = a =>
        {
            a.Depth(Frost, 66, 46).Streaks(Frost, 0.8f);
            a.Put(Marks.Hand, Mat.Dyed(0x8fd8ff, 0.6f), 36, 54, 0.66f, 24);
            foreach (var (y, t) in new[] { (26f, 14f), (50, 50), (74, 84) }) a.Crystal(58, y, 94, t, 7);
        },
        ["china/cold_passive_a"] = a => a.Depth(Frost, 50, 40).Put(Marks.Heart, Mat.Dyed(0x58b0f0, 0.9f) with
        {
            Sharp = 30
        }, 50, 52, 0.74f, 0, Edge.Puff, 14).Mark(Marks.Snow, 50, 49, 0.42f),
        ["china/cold_gigongsul_b"] = a => a.Depth(Frost, 72, 28).Streaks(Frost, 0.9f, -45).Crystal(22, 78, 90, 10, 11)
            .Flash(Frost, 88, 12, 24),
        ["china/cold_bingpan_c"] = a =>
        {
            a.Depth(Frost, 50, 20).Ground(0x1c4a78, 0xc0f0ff);
            foreach (var (x, far) in new[] { (12f, 34f), (88, 66), (50, 50) })
                for (int i = 4; i >= 0; i--)
                {
                    float t = i / 4f, at = x + (far - x) * t;
                    a.Crystal(at, 88 - 52 * t, at + (x - 50) * 0.06f, 66 - 44 * t, 6.5f - 4 * t);
                }
            a.Glow(50, 34, 22, 0xe0f8ff, 0.9f);
        },
        ["china/cold_ganggi_c"] = a => a.Depth(Frost).Rays(Frost, 50, 50, 80, 1)
            .Put(Marks.Shield, Mat.Dyed(0x18305c, 0.9f).Edged(Mat.Steel, 7), 50, 50, 0.8f, 0, Edge.Puff, 16)
            .Crystal(50, 80, 50, 16, 9).Crystal(34, 66, 28, 28, 6).Crystal(66, 66, 72, 28, 6),
        ["china/cold_pillar_a"] = a => a.Depth(Frost, 50, 70).Ground(0x1c4a78, 0xc0f0ff).Crystal(26, 88, 12, 46, 7).Crystal(74, 88, 88, 46, 7)
            .Crystal(38, 88, 32, 26, 8).Crystal(62, 88, 68, 26, 8).Crystal(50, 92, 50, 2, 14).Glint(44, 20, 16),
        ["china/cold_great_a"] = a =>
        {
            a.Depth(Frost, 50, 50).Rays(Frost, 50, 50, 90, 1);
            for (int ring = 2; ring > 0; ring--)
                for (int i = 0; i < 8; i++)
                {
                    float t = (i + 0.5f * ring) * MathF.Tau / 8;
                    float x = MathF.Cos(t), y = MathF.Sin(t);
                    a.Crystal(50 + 8 * x, 50 + 8 * y, 50 + 25 * ring * x, 50 + 25 * ring * y, 3 + 2 * ring);
                }
            a.Shine(Marks.Snow, Frost, 50, 50, 0.44f);
        },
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
        ["china/lightning_ball_a"] = a => a.Depth(Storm, 50, 50).Shell(Storm, 50, 50, 30).Glow(50, 50, 34, 0xa0b8ff).Glow(50, 50, 16, 0xffffff)
            .Strike(Storm, 50, 50, 8, 18, 2.6f, 3, 2).Strike(Storm, 50, 50, 94, 30, 2.6f, 9, 2).Strike(Storm, 50, 50, 60, 96, 2.6f, 14, 2),
        ["china/lightning_field_a"] = a =>
        {
            a.Depth(Storm, 50, 70).Circle(Storm, 76, 1.08f);
            foreach (var (x, seed) in new[] { (14f, 4), (86, 8), (32, 12), (68, 16) }) a.Strike(Storm, x, 76, x + (x - 50) * 0.3f, 8, 2.6f, seed, 1);
            a.Figure(Storm, "stand", 50, 44, 0.6f);
        },
        ["china/lightning_gwantong_a"] = a => a.Depth(Storm, 50, 30).Figure(Storm, "sit", 50, 62, 0.74f).Shine(Marks.Bolt, Storm, 50, 24, 0.4f)
            .Strike(Storm, 50, 0, 50, 34, 2, 7, 1),
        ["china/lightning_rush_a"] = a => a.Depth(Storm, 70, 44).Streaks(Storm).Figure(Storm, "lunge", 42, 56, 0.8f).Arc(Storm, 64, 46, 0.8f, -10)
            .Strike(Storm, 96, 6, 78, 78, 2.4f, 6, 2),
        ["china/lightning_pillar_a"] = a =>
        {
            a.Depth(Storm, 50, 60).Ground(0x181a38, 0x8090ff).Circle(Storm, 84, 0.8f).Glow(50, 50, 30, 0xa0b0ff, 0.9f);
            foreach (var (x, seed) in new[] { (42f, 4), (58, 8), (50, 12) }) a.Strike(Storm, x, 0, 100 - x, 88, 3.6f, seed, 1);
            a.Glow(50, 86, 20, 0xffffff);
        },
        ["china/lightning_great_a"] = a =>
        {
            a.Depth(Shadow, 50, 10, 70).Circle(Storm, 86, 1.05f).Rays(Storm, 50, 80, 90, 1);
            foreach (var (x, y, seed) in new[] { (10f, 70f, 4), (90, 70, 8), (28, 80, 12), (72, 80, 16) })
                a.Strike(Storm, 50, 6, x, y, 2.4f, seed, 1);
            a.Strike(Storm, 50, 0, 50, 88, 7, 21, 3).Glow(50, 86, 30, 0xe0e0ff).Glow(50, 86, 14, 0xffffff);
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
        ["china/fire_palm_a"] = a => a.Depth(Fire, 60, 40).Streaks(Fire, 0.7f).Blaze(Fire, 58, 52, 50, 0.75f, 0.95f)
            .Put(Marks.Hand, Mat.Dyed(0xffb060, 0.6f), 42, 56, 0.66f, 24).Embers(Fire, 12),
        ["china/fire_ring_a"] = a =>
        {
            a.Depth(Fire, 50, 74).Circle(Fire, 76, 1.08f);
            foreach (var (x, y, s) in new[] { (14f, 66f, 0.34f), (86, 66, 0.34f), (30, 76, 0.42f), (70, 76, 0.42f) })
                a.Put(Marks.Flame, Mat.Dyed(0xff6a18, 0.4f), x, y - 10, s, 0, Edge.Puff, 7);
            a.Figure(Fire, "stand", 50, 44, 0.6f);
        },
        ["china/fire_gongup_a"] = a =>
        {
            a.Depth(Fire).Blaze(Fire, 50, 60, 56, 0.5f, 1).Put(Marks.Up, Mat.Brass, 50, 34, 0.5f, 0, Edge.Ridge, 6);
            Props.Clench(a, 50, 68, 0.5f, 0, Mat.Skin);
        },
        ["china/fire_gigongsul_b"] = a =>
        {
            a.Depth(Fire, 72, 28).Streaks(Fire, 0.9f, -45);
            foreach (var (x, y, s) in new[] { (20f, 80f, 0.4f), (36, 64, 0.54f), (56, 44, 0.74f) })
                a.Put(Marks.Flame, Mat.Dyed(0xff6a18, 0.5f), x, y, s, 45, Edge.Puff, 8)
                    .Put(Marks.Flame, Mat.Dyed(0xffd860, 0.4f), x - 7 * s, y + 7 * s, s * 0.5f, 45, Edge.Puff, 5);
            a.Flash(Fire, 82, 18, 28).Embers(Fire, 12);
        },
        ["china/fire_hwabyeok_a"] = a =>
        {
            a.Depth(Fire, 50, 70);
            foreach (var (x, s) in new[] { (12f, 0.62f), (88, 0.62f), (30, 0.76f), (70, 0.76f), (50, 0.9f) })
                a.Put(Marks.Flame, Mat.Dyed(0xff6a18, 0.4f), x, 64, s, 0, Edge.Puff, 10)
                    .Put(Marks.Flame, Mat.Dyed(0xffc850, 0.3f), x, 72, s * 0.5f, 0, Edge.Puff, 6);
            a.Shell(Fire, 50, 50, 46);
        },
        ["china/fire_ganggi_c"] = a => a.Depth(Fire).Rays(Fire, 50, 50, 80, 1).Blaze(Fire, 50, 56, 58, 0.5f, 1)
            .Put(Marks.Heart, Mat.Dyed(0xc01808, 0.9f).Edged(Mat.Brass, 6), 50, 56, 0.6f, 0, Edge.Puff, 14).Shine(Marks.Flame, Fire, 50, 54, 0.34f),
        ["china/fire_pillar_a"] = a =>
        {
            a.Depth(Fire, 50, 80).Ground(0x2c0e08, 0xff7a30).Circle(Fire, 84, 0.8f);
            foreach (var (x, y, s) in new[] { (26f, 66f, 0.44f), (74, 66, 0.44f), (50, 44, 0.94f) })
                a.Put(Marks.Flame, Mat.Dyed(0xff6a18, 0.4f), x, y, s, 0, Edge.Puff, 10)
                    .Put(Marks.Flame, Mat.Dyed(0xffd050, 0.3f), x, y + 17 * s, s * 0.56f, 0, Edge.Puff, 6);
            a.Glow(50, 80, 20, 0xfff0b0).Embers(Fire, 14, 50, 40, 46);
        },
        ["china/fire_great_a"] = a =>
        {
            a.Depth(Fire, 50, 50, 90).Blaze(Fire, 50, 60, 66, 0.6f, 0.9f).Rays(Holy, 50, 40, 80, 1);
            Creatures.Hawk(a, 0xff8a1c);
            a.Embers(Fire, 16);
        },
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
        ["china/water_cure_a"] = a => a.Depth(Sea, 50, 50).Swirl(Sea, 50, 50, 54, 1, 3).Shine(Marks.Cross, Life, 50, 50, 0.56f),
        ["china/water_flow_a"] = a =>
        {
            a.Depth(Life, 50, 70).Circle(Sea, 82, 0.9f);
            foreach (var (x, y, s) in new[] { (26f, 58f, 0.3f), (74, 58, 0.3f), (50, 40, 0.52f) })
                a.Put(Marks.Drop, Mat.Dyed(0x48d0c0, 1) with { Sharp = 30 }, x, y, s, 0, Edge.Puff, 9);
            a.Embers(Life, 12, 50, 50, 40);
        },
        ["china/water_resurrection_a"] = a => a.Depth(Sea, 50, 60).Rays(Holy, 50, 40, 80, 1).Circle(Sea, 84, 0.9f)
            .Put(Marks.Lotus, Mat.Dyed(0x58b8ff, 0.6f), 50, 74, 0.74f, 0, Edge.Round, 6).Figure(Holy, "stand", 50, 42, 0.62f),
        ["china/water_heal_b"] = a =>
        {
            a.Depth(Sea, 50, 50).Arc(Sea, 50, 50, 0.98f, 0).Arc(Sea, 50, 50, 0.98f, 180);
            foreach (var (x, y, s) in new[] { (24f, 66f, 0.34f), (76, 34, 0.34f), (50, 48, 0.56f) })
                a.Put(Marks.Drop, Mat.Dyed(0x38a8f0, 1) with { Sharp = 30 }, x, y, s, 0, Edge.Puff, 10);
            a.Shine(Marks.Cross, Life, 50, 54, 0.26f);
        },
        ["china/water_cancel_b"] = a => a.Depth(Sea, 50, 50).Swirl(Sea, 50, 50, 54).Armed("china/shield", 3, 50, 50, 0.78f)
            .Strike(Sea, 40, 10, 60, 92, 2.2f, 5, 1).Shine(Marks.Drop, Sea, 66, 66, 0.4f),
        ["china/water_great_a"] = a =>
        {
            a.Depth(Sea, 50, 60).Rays(Holy, 50, 40, 84, 1).Circle(Sea, 82, 1.06f)
                .Put(Marks.Lotus, Mat.Dyed(0x60c8ff, 0.7f), 50, 66, 1, 0, Edge.Round, 7)
                .Put(Marks.Lotus, Mat.Dyed(0xc8f4ff, 0.6f), 50, 58, 0.62f, 0, Edge.Round, 5);
            a.Put(Marks.Drop, Mat.Dyed(0x38a8f0, 1) with { Sharp = 30 }, 50, 24, 0.36f, 0, Edge.Puff, 8).Embers(Sea, 16, 50, 40, 46);
        },
        ["china/water_life_a"] = a => a.Depth(Life, 50, 40).Rays(Life, 50, 46)
            .Put(Marks.Heart, Mat.Dyed(0x40c870, 0.9f), 50, 54, 0.7f, 0, Edge.Puff, 14)
            .Put(Marks.Leaf, Mat.Dyed(0xb0f070, 0.5f), 50, 50, 0.34f, 0, Edge.Ridge, 4),
    };
}
