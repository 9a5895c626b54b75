/*
 * Builds the ice mastery's skills, eight fighting chains and four supporting ones. Make strings
 * the chains together; each Chain call gives a row, a place in it, a code, texts, an Act and a
 * lambda that turns the starting skill s into a finished one. Ten of the lambdas pass s through an
 * inherited helper such as Imbue, Attack, Buff or Passive and then override fields using with,
 * while the two ice trails work on s directly. Drop supplies the nine falling bolts of one rain
 * skill. The class adds no fields of its own, so nothing is carried from one call to the next.
 */
namespace GameData;

// The forces go with any weapon: each has one for the blade and its own tricks.
sealed class Cold() : Mastery(273, 0, 1, "Băng Hệ", "china/mastery_cold", [2, 3, 4, 5, 6], "#8FDCFF")
{
    /// <summary>
    /// Order matters here: the chains in Make pass 0 as first argument for the fighting skills and
    /// 1 for the supporting ones, matching these two entries. Each picture path reuses the key of a
    /// chain, cold_gigongta_a and cold_bingbyeok_a, so a renamed picture has to be changed in both
    /// places. The array is built anew at each read.
    /// </summary>
    protected override (string, string)[] Rows =>
    [
        ("Kỹ năng Chiến đấu", "skill/china/cold_gigongta_a"), ("Kỹ năng Hỗ trợ", "skill/china/cold_bingbyeok_a")
    ];

    /// <summary>
    /// Makes one bolt of the ice rain from its number; COLD_GIGONGSUL_A calls it with 0 to 8. Start
    /// and target share the same spiral offset, except that the start lies 22 further back on X and
    /// 75 up, so the bolts fall along parallel slanted lines. Number 0 starts at X -22 and lands on
    /// the centre; number 1 starts near X -30, Z 7 and lands near X -8, Z 7.
    /// </summary>
    static EffectEvent Drop(int number)
    {
        // The angle is in radians: 2.4 is about 137.5 degrees, close to the golden angle, so
        // successive bolts land well apart in direction and the nine do not line up in spokes.
        var (sin, cos) = MathF.SinCos(number * 2.4f);
        // The square root keeps the spread even, since the circle's area then grows in proportion
        // to the number. Bolt 1 lands 11 from the centre, bolt 4 lands 22 and bolt 8 about 31,
        // which stays inside the skill's aoeRadius of 45. More bolts or a larger factor could pass
        // that edge.
        float away = 11 * MathF.Sqrt(number);
        // Two of the nine bolts carry a damage event, as the skill's text promises two hits; the
        // other seven are for show. If fewer than six bolts were made, number 5 would drop out and
        // one hit with it.
        bool hurts = number is 0 or 5;
        // The delay grows by 110 ms a bolt, from 0 to 880, so the two damaging bolts set off at 0
        // and 550 ms and shake the camera as they do their work. Bolts 0, 3 and 6 name a landing
        // sound, which keeps nine close impacts from piling up nine sounds.
        return new()
        {
            phase = "SHOT", actType = "AT_TARGET", dmgEvent = hurts, shakeCam = hurts ? 1 : 0,
            movDelayMs = 110 * number, efpPath = "skill/own_bolt_ice.efp",
            obj2Efp = "hiteffect/hit_4_cold_hit_a.efp", offX = cos * away - 22, offY = 75, offZ = sin * away, tgtOffX = cos * away,
            tgtOffZ = sin * away, movSpeed = 160, movSpeedEnd = 260, sndEnd = number % 3 == 0 ? "usk_wizard_cold_hit_a.wav" : ""
        };
    }

    /// <summary>
    /// Each with copies the helper's result and overrides it, so a field written here wins over
    /// what Attack or Buff set. COLD_BINGPAN_A and COLD_BINGPAN_C start from s itself and must
    /// therefore give skillType and cooldownMs themselves. In COLD_GIGONGJANG_A, n / 3 drops the
    /// remainder for an int n: the freeze lasts 3 seconds at n = 2 and 4 at n = 3. The wall's
    /// strength truncates too: a Curve.Health of 1003 gives 800 + 250 = 1050. COLD_GANGGI_A goes
    /// with the key cold_shield_a, so never derive one name from the other.
    /// </summary>
    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "COLD_GIGONGTA_A", "Hàn Khí", "cold_gigongta_a", Act.Imbue, "Phủ hơi lạnh lên vũ khí: kẻ địch chậm lại, đôi khi đóng băng.",
            (s, l, n) => Imbue(s, l, n, "ice") with
        {
            statusEffect = "frostbite",
            statusChancePct = 25,
            statusDurationSec = 8,
            handEfp = "skill/own_hand_ice.efp",
            damageEfp = "hiteffect/hit_4_cold_hit_a.efp",
            castEfp = "skill/own_cast_ice.efp",
            sfxCast = "usk_wizard_cold_ready_a.wav",
            sfxHit = "csk_cold_hosin_hit.wav"
        }),
        .. Chain(0, 1, "COLD_BINGPAN_A", "Băng Địa", "cold_bingpan_a", Act.IceTrail, "Băng lan ra quanh bạn và giữ chân kẻ địch.", (s, l, n) => s with
        {
            skillType = "debuff",
            aoeShape = "self_circle",
            aoeRadius = 50,
            maxTargets = 6,
            range = 50,
            cooldownMs = 8000,
            castMs = 400,
            targetRequired = false,
            statusEffect = "freeze",
            statusChancePct = 60,
            statusDurationSec = 6 + n,
            castEfp = "skill/own_cast_ice.efp",
            hitEfp = "skill/own_groundring_ice.efp",
            sfxHit = "csk_cold_binggong_fly.wav"
        }),
        .. Chain(0, 2, "COLD_GIGONGSUL_A", "Mưa Băng", "cold_gigongsul_a", Act.IceRain, "Băng rơi như mưa, hai lần trúng đích.",
            (s, l, n) => Attack(s, n, 85, 15000) with
        {
            isMagic = true,
            aoeRadius = 45,
            maxTargets = 4,
            range = 120,
            castMs = 600,
            durMs = 500,
            secondaryDmgPct = 50,
            statusEffect = "frostbite",
            statusChancePct = 25,
            statusDurationSec = 6,
            castEfp = "skill/own_cast_ice.efp",
            projEfp = "skill/china/cold_gigongsul_ice_a.efp",
            damageEfp = "hiteffect/hit_4_cold_hit_a.efp",
            sfxCast = "usk_wizard_cold_ready_a.wav",
            effectEvents = [.. Enumerable.Range(0, 9).Select(Drop)]
        }),
        .. Chain(0, 3, "COLD_GIGONGJANG_A", "Băng Chưởng", "cold_gigongjang_a", Act.ColdWave, "Một chưởng lạnh bay thẳng và đóng băng kẻ địch.",
            (s, l, n) => Attack(s, n, 128, 10000) with
        {
            isMagic = true,
            range = 120,
            castMs = 400,
            durMs = 500,
            statusEffect = "freeze",
            statusChancePct = 30,
            statusDurationSec = 3 + n / 3,
            castEfp = "skill/own_cast_ice.efp",
            handEfp = "skill/own_hand_ice.efp",
            projEfp = "skill/china/cold_gigongjang_shot_b.efp",
            hitEfp = "hiteffect/cold_gigongjang_hit_a.efp",
            sfxCast = "usk_wizard_cold_ready_a.wav",
            sfxHit = "usk_wizard_cold_hit_a.wav",
            shotSteps = [new()
            {
                // This single step carries the skill's damage event; without it the palm would
                // have no step here that marks a hit. It names no effect file, so the flying palm
                // is given by projEfp above, while the step sets its straight path, speed and
                // sound.
                dmgEvent = true, actType = "AT_MOV_1TAR", movType = "MOV_STRAIGHT", movSpeed = 300, swingSfx = "csk_cold_binggong_fly.wav"
            }],
        }),
        .. Chain(0, 4, "COLD_GIGONGSUL_B", "Băng Thích", "cold_gigongsul_b", Act.IceRain, "Một mũi băng, một mục tiêu, không sai một ly.",
            (s, l, n) => Attack(s, n, 160, 9000) with
        {
            isMagic = true,
            range = 140,
            castMs = 450,
            durMs = 500,
            critBonus = 15,
            statusEffect = "frostbite",
            statusChancePct = 50,
            statusDurationSec = 6,
            castEfp = "skill/own_cast_ice.efp",
            handEfp = "skill/own_hand_ice.efp",
            projEfp = "skill/china/cold_gigongsul_ice_b.efp",
            hitEfp = "hiteffect/hit_4_cold_hit_a.efp",
            sfxCast = "usk_wizard_cold_point_a.wav",
            sfxHit = "usk_wizard_cold_hit_b.wav",
            effectEvents = [new()
            {
                // The bolt's file is written twice, here and in projEfp, so change both together.
                // It starts at height 11 and aims at height 9, a nearly level flight, unlike the
                // rain above, which shares its Act but drops from 75. One event with dmgEvent
                // means one hit.
                phase = "SHOT", actType = "AT_MOV_1TAR", dmgEvent = true, efpPath = "skill/china/cold_gigongsul_ice_b.efp", offY = 11, offZ = -8,
                tgtOffY = 9, movSpeed = 340, sndBegin = "csk_cold_binggong_fly.wav"
            }],
        }),
        .. Chain(0, 5, "COLD_BINGPAN_C", "Băng Lộ", "cold_bingpan_c", Act.IceTrail, "Ba dải băng chạy tới kẻ địch và giữ chân ai đứng trên đường.",
            (s, l, n) => s with
        {
            skillType = "debuff",
            aoeShape = "line_pierce",
            aoeRadius = 100,
            aoeWidth = 26,
            maxTargets = 6,
            range = 95,
            cooldownMs = 14000,
            castMs = 400,
            statusEffect = "freeze",
            statusChancePct = 75,
            statusDurationSec = 7 + n,
            castEfp = "skill/own_cast_ice.efp",
            hitEfp = "hiteffect/hit_4_cold_hit_a.efp",
            sfxCast = "usk_wizard_cold_ready_a.wav",
            sfxHit = "usk_wizard_cold_area_a.wav",
            effectEvents = [.. new[] { -13, 0, 13 }.Select(angle => new EffectEvent
            {
                phase = "SHOT", actType = "AT_MOV_OPTION", efpPath = "skill/china/cold_bingpan_ice_b.efp", optAngleDeg = angle, optRadius = 100,
                optStep = 10, optLifeMs = 2600, movSpeed = 170, fadeInMs = 120, fadeOutMs = 500
            })]
        }),
        .. Chain(0, 6, "COLD_PILLAR_A", "Hàn Băng Trụ", "cold_pillar_a", Act.Steps, "Một khối băng lớn vọt lên dưới chân kẻ địch.",
            (s, l, n) => Attack(s, n, 165, 16000) with
        {
            isMagic = true,
            aoeRadius = 26,
            maxTargets = 3,
            secondaryDmgPct = 40,
            range = 120,
            castMs = 550,
            durMs = 500,
            statusEffect = "freeze",
            statusChancePct = 35,
            statusDurationSec = 5,
            castEfp = "skill/own_cast_ice.efp",
            handEfp = "skill/own_focus_ice.efp",
            hitEfp = "hiteffect/hit_4_cold_hit_a.efp",
            damageEfp = "hiteffect/hit_4_cold_hit_a.efp",
            sfxCast = "usk_wizard_cold_ready_a.wav",
            sfxHit = "usk_wizard_cold_hit_b.wav",
            shakeCam = 1,
            shotSteps =
            [
                new() { dmgEvent = true, followEfp = "skill/own_pillar_ice.efp", actType = "AT_TARGET", swingSfx = "usk_wizard_cold_hit_a.wav" }
            ]
        }),
        .. Chain(0, 7, "COLD_GREAT_A", "Vạn Lý Băng Phong", "cold_great_a", Act.Steps,
            "Băng mọc hết vòng này đến vòng khác, cho tới khi mùa đông vỡ tan.", (s, l, n) => After(Attack(s, n, 250, 45000) with
        {
            isMagic = true,
            aoeRadius = 45,
            maxTargets = 8,
            secondaryDmgPct = 30,
            range = 120,
            statusEffect = "freeze",
            statusChancePct = 70,
            statusDurationSec = 5,
            castEfp = "skill/own_cast_ice.efp",
            handEfp = "skill/own_focus_ice.efp",
            hitEfp = "hiteffect/hit_4_cold_hit_a.efp",
            damageEfp = "hiteffect/hit_4_cold_hit_a.efp",
            sfxCast = "usk_wizard_cold_area_a.wav",
            sfxHit = "usk_wizard_cold_hit_a.wav"
        }, 0, 1).Great("skill/own_great_cold.efp", before: 300, blows: 2, apart: 1800, sound: "usk_wizard_cold_hit_b.wav")),
        .. Chain(1, 0, "COLD_GANGGI_A", "Hộ Thể Băng", "cold_shield_a", Act.Buff, "Một lớp băng mỏng: thêm Phòng thủ vật lý.",
            (s, l, n) => Buff(s, 300, "snow_shield") with
        {
            defBonus = Share(Curve.Defence(l), n, 11, 1),
            castEfp = "skill/own_cast_ice.efp",
            hitEfp = "skill/own_groundring_ice.efp",
            buffEfp = "skill/china/cold_ganggi_keep_a.efp",
            sfxHit = "csk_defense_ready_a.wav"
        }),
        .. Chain(1, 1, "COLD_BINGBYEOK_A", "Tường Băng", "cold_bingbyeok_a", Act.Wall, "Bức tường băng hứng đòn thay bạn và ăn dần Nội lực.",
            (s, l, n) => Buff(s, 120, "") with
        {
            subKind = "wall",
            overlapSlot = 3,
            wallShieldHp = 800 + (int)(0.25f * Curve.Health(l)),
            wallMpDrainPerTick = s.mpCost / 2,
            dotIntervalMs = 5000,
            castEfp = "skill/own_cast_ice.efp",
            buffEfp = "skill/china/cold_bingbyeok_keep_a.efp",
            defenseEfp = "skill/china/cold_ganggi_damage_a.efp",
            sfxDefense = "csk_cold_hosin_hit.wav"
        }),
        .. Chain(1, 2, "COLD_PASSIVE_A", "Hàn Tâm", "cold_passive_a", Act.Passive, "Đầu lạnh, tay vững: chống chịu trạng thái xấu.",
            (s, l, n) => Passive(s) with
        {
            statusResistPct = 4 + 2 * n,
            phyDefPassiveBonus = Share(Curve.Defence(l), n, 4, 0.5f)
        }),
        .. Chain(1, 5, "COLD_GANGGI_C", "Huyền Băng Giáp", "cold_ganggi_c", Act.Buff, "Lớp băng đen nuốt bớt mọi nhát chém.",
            (s, l, n) => Buff(s, 300, "black_ice") with
        {
            phyAbsorbPct = 8 + 2 * n,
            critResistPct = 4 + 2 * n,
            castEfp = "skill/own_cast_ice.efp",
            hitEfp = "skill/own_pillar_ice.efp",
            buffEfp = "skill/china/cold_ganggi_keep_b.efp",
            sfxHit = "csk_cold_hosin_hit.wav"
        }),
    ];
}
