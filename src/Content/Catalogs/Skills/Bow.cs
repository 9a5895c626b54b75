namespace GameData;

sealed class Bow() : Mastery(259, 0, 0, "Phá Thiên", "china/mastery_bow", [6], "#C8F2E0", "bow")
{
    protected override (string, string)[] Rows => [("Kỹ năng Chiến đấu", "skill/china/bow_chain_a"), ("Kỹ năng Hỗ trợ", "skill/china/bow_hawk_a")];
    const string Arrow = "res/item/china/weapon/cha_arrow_normal.bsr";

    /// <summary>An arrow of the rain; the first one hurts, the others fall round it. It is the slowest: when it lands, the rain has begun.</summary>
    static ShotStep Drop(int number)
    {
        var (sin, cos) = MathF.SinCos(number * 2.4f);
        float away = 15 * MathF.Sqrt(number);
        return new()
        {
            actType = "AT_TARGET", isArrow = true, dmgEvent = number == 0, movSpeed = number == 0 ? 120 : 0,
            offX = cos * away, offY = 70, offZ = sin * away,
            hitEfp2 = number % 3 == 0 ? "hiteffect/hit_3_bow.efp" : ""
        };
    }

    /// <summary>The string comes back slowly, and force gathers at the arrow's tip before it is let go.</summary>
    static Skill Drawn(Skill s) => s with { readyAid = 40, waitAid = 91, shotAid = 41, prepMs = 450, castMs = 250 };

    /// <param name="percent">Of a plain blow, each time it dives.</param>
    static Skill Hawk(Skill s, int level, int n, float percent, int pause) => Buff(s, 180, "hawk") with
    {
        subKind = "summon_hawk",
        targetScope = "self",
        atkBonus = Share(Curve.Attack(level), n, percent, 1),
        dotIntervalMs = pause,
        castEfp = "skill/china/bow_bird_a.efp",
        sfxCast = "csk_bow_hawk_attack.wav"
    };

    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "BOW_CHAIN_A", "Liên Tiễn", "bow_chain_a", Act.ArrowCombo, "Ba mũi tên, một hơi thở: kẻ trúng tên chậm lại.",
            (s, l, n) => Blow(s, n, 76, 5000, action: 28, contact: 600) with
        {
            minBonusDmg = Share(Curve.Attack(l), n, 8, 0),
            maxBonusDmg = Share(Curve.Attack(l), n, 12, 0),
            hitCount = 3,
            statusEffect = "slow",
            statusChancePct = 80,
            statusDurationSec = 8,
            durMs = 1080,   // 0.36 s for each: as the hand draws
            range = 180,
            projMesh = Arrow,
            projForceEfp = "skill/own_arrow_wind.efp",
            hitEfp = "hiteffect/hit_3_bow.efp",
            sfxCast = "csk_bow_forceswing1.wav",
            sfxHit = "batbowhit1n.wav",
            bloodSplash = true
        }),
        .. Chain(0, 1, "BOW_SPECIAL_A", "Tán Tiễn", "bow_special_a", Act.ArrowFan, "Bốn mũi tên tỏa ra như nan quạt.",
            (s, l, n) => Blow(s, n, 138, 8000, contact: 600) with
        {
            maxTargets = 4,
            aoeRadius = 45,
            range = 180,
            durMs = 700,
            secondaryDmgPct = 30,
            projMesh = Arrow,
            projForceEfp = "skill/own_arrow_wind.efp",
            hitEfp = "hiteffect/hit_3_bow.efp",
            sfxCast = "csk_bow_forceswing2.wav",
            sfxHit = "batbowhit2n.wav",
            bloodSplash = true,
            effectEvents = [new() { phase = "SHOT", createCnt = 4 }]
        }),
        .. Chain(0, 2, "BOW_AREA_A", "Mưa Tên", "bow_area_a", Act.Steps, "Bắn lên trời, rồi chờ.",
            (s, l, n) => Blow(s, n, 128, 10000, contact: 600) with
        {
            aoeRadius = 42,
            maxTargets = 5,
            range = 180,
            durMs = 700,
            secondaryDmgPct = 20,
            projMesh = Arrow,
            projEfp = "skill/own_bolt_wind.efp",
            hitEfp = "hiteffect/hit_3_bow.efp",
            sfxCast = "csk_bow_forceswing2.wav",
            sfxHit = "batbowhit2n.wav",
            bloodSplash = true,
            shotSteps = [.. Enumerable.Range(0, 12).Select(Drop)]
        }),
        .. Chain(0, 3, "BOW_PIERCE_A", "Xuyên Vân Tiễn", "bow_pierce_a", Act.ArrowThrough, "Một mũi tên xuyên qua cả hàng.",
            (s, l, n) => Drawn(Blow(s, n, 145, 9000)) with
        {
            aoeShape = "line_pierce",
            aoeRadius = 130,
            aoeWidth = 18,
            maxTargets = 5,
            range = 180,
            durMs = 700,
            secondaryDmgPct = 25,
            projMesh = Arrow,
            projEfp = "skill/own_arrow_wind.efp",
            projForceEfp = "skill/china/force_bow_critical_a.efp",
            hitEfp = "hiteffect/hit_3_bowcritical.efp",
            sfxCast = "csk_bow_forceswing1.wav",
            sfxHit = "batbowhit2n.wav",
            bloodSplash = true
        }),
        .. Chain(0, 4, "BOW_POWER_A", "Phá Sơn Tiễn", "bow_power_a", Act.Steps, "Kéo hết dây cung rồi mới buông: kẻ địch văng đi.",
            (s, l, n) => Drawn(Blow(s, n, 185, 12000)) with
        {
            range = 180,
            durMs = 700,
            critBonus = 10,
            knockbackDist = 16,
            statusEffect = "knockback",
            statusChancePct = 60,
            projMesh = Arrow,
            projEfp = "skill/own_lance.efp",
            projForceEfp = "skill/china/force_bow_smash_a.efp",
            hitEfp = "hiteffect/own_cut_earth.efp",
            sfxCast = "csk_bow_forceswing2.wav",
            sfxHit = "batcrihit.wav",
            bloodSplash = true
        }),
        .. Chain(0, 5, "BOW_AREA_D", "Dạ Vũ Tiễn", "bow_area_d", Act.Steps, "Mưa tên đen: ai trúng tên, mắt cũng tối sầm.",
            (s, l, n) => Blow(s, n, 150, 15000, contact: 600) with
        {
            aoeRadius = 45,
            maxTargets = 6,
            range = 180,
            durMs = 700,
            secondaryDmgPct = 20,
            projMesh = Arrow,
            projEfp = "skill/own_bolt_dark.efp",
            hitEfp = "hiteffect/hit_4_dark_hit_a.efp",
            sfxCast = "csk_bow_forceswing2.wav",
            sfxHit = "batbowhit2n.wav",
            bloodSplash = true,
            shotSteps = [.. Enumerable.Range(0, 14).Select(number => Drop(number) with
            {
                hitEfp2 = number % 3 == 0 ? "hiteffect/hit_4_dark_hit_a.efp" : ""
            })]
        }),
        .. Chain(0, 7, "BOW_GREAT_A", "Thiên Môn Tiễn", "bow_great_a", Act.Steps, "Bắn một mũi tên lên trời, và trời trả lại cả ngàn mũi.",
            (s, l, n) => After(Attack(s, n, 280, 45000) with
        {
            aoeRadius = 45,
            maxTargets = 8,
            secondaryDmgPct = 30,
            range = 180,
            castEfp = "skill/own_cast_wind.efp",
            hitEfp = "hiteffect/hit_3_bowcritical.efp",
            damageEfp = "hiteffect/hit_3_bowcritical.efp",
            sfxCast = "csk_bow_forceswing2.wav",
            sfxHit = "batbowhit1n.wav",
            bloodSplash = true
        }, 0, 2).Great("skill/own_great_bow.efp", before: 600, GreatBlow, blows: 4, apart: 330, sound: "batbowhit2n.wav")),
        .. Chain(1, 0, "BOW_CALL_A", "Triệu hồi Ưng", "bow_hawk_a", Act.Hawk, "Một con ưng bay theo và bổ xuống mục tiêu.",
            (s, l, n) => Hawk(s, l, n, 14, 5000)),
        .. Chain(1, 3, "BOW_CALL_B", "Hắc Ưng", "bow_hawk_b", Act.Hawk, "Ưng đen chỉ chỗ hiểm: thêm Chí mạng khi nó ở bên.",
            (s, l, n) => Hawk(s, l, n, 16, 5000) with
        {
            critBonus = 3 + 2 * n
        }),
        .. Chain(1, 4, "BOW_DETECT_A", "Thiên Nhãn", "bow_detect_a", Act.Detect, "Không ai ẩn mình được trước đôi mắt này, và mũi tên khó trượt.",
            (s, l, n) => Buff(s, 120, "hawks_eye") with
        {
            subKind = "detect",
            actionOverlap = true,
            cureDegree = 1 + n,
            aoeRadius = 60 + 10 * n,
            hitRateBonus = 6 + 2 * n,
            rangeBonus = 10 + 5 * n,
            effectEvents = [new() { phase = "ACT_S", actType = "AT_ONE_FOLLOW", efpPath = "skill/own_eye_wind.efp", optLifeMs = 1250 }],
            sfxCast = "csk_bow_hawk_attack.wav"
        }),
        .. Chain(1, 5, "BOW_CALL_C", "Thanh Ưng", "bow_hawk_c", Act.Hawk, "Ưng xanh mang gió theo: bạn nhanh hơn và khó bị đánh trúng.",
            (s, l, n) => Hawk(s, l, n, 18, 4500) with
        {
            speedBonusPct = 4 + n,
            evadeBonus = 4 + 2 * n
        }),
        .. Chain(1, 6, "BOW_CALL_D", "Lôi Ưng", "bow_hawk_d", Act.Hawk, "Ưng sấm: mỗi lần bổ xuống là một tia sét.",
            (s, l, n) => Hawk(s, l, n, 34, 4000)),
        .. Chain(1, 1, "BOW_PASSIVE_A", "Ưng Nhãn", "bow_passive_a", Act.Passive, "Mắt tinh như ưng: bắn xa hơn, trúng hiểm hơn.",
            (s, l, n) => Passive(s) with
        {
            rangeBonus = 10 + 5 * n,
            critBonus = 2 + 2 * n,
            hitRateBonus = n
        }),
        .. Chain(1, 2, "BOW_WIND_A", "Thuận Gió", "bow_wind_a", Act.Buff, "Gió ở phía bạn: khó bị đánh trúng hơn.",
            (s, l, n) => Buff(s, 300, "tailwind") with
        {
            evadeBonus = 10 + 6 * n,
            phyAbsorbPct = 15 + 2 * n,
            hitRateBonus = 2 + n,
            rangeBonus = 5 + 2 * n,
            castEfp = "skill/own_cast_wind.efp",
            hitEfp = "skill/own_rise_wind.efp",
            sfxHit = "csk_bow_forceswing1.wav"
        }),
    ];
}
