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

    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "BOW_CHAIN_A", "Liên Tiễn", "bow_chain_a", Act.ArrowCombo, "Ba mũi tên, một hơi thở: kẻ trúng tên chậm lại.",
            "Three arrows in one breath: whoever is hit slows down.", (s, l, n) => Blow(s, n, 76, 5000, action: 28, contact: 600) with
        {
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
            "Four arrows spread like a fan.", (s, l, n) => Blow(s, n, 138, 8000, contact: 600) with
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
            bloodSplash = true
        }),
        .. Chain(0, 2, "BOW_AREA_A", "Mưa Tên", "bow_area_a", Act.Steps, "Bắn lên trời, rồi chờ.", "Shoot at the sky, then wait.",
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
            "One arrow goes through the whole row.", (s, l, n) => Blow(s, n, 145, 9000, contact: 600) with
        {
            aoeShape = "line_pierce",
            aoeRadius = 130,
            aoeWidth = 18,
            maxTargets = 5,
            range = 180,
            durMs = 700,
            secondaryDmgPct = 25,
            projMesh = Arrow,
            projForceEfp = "skill/own_arrow_wind.efp",
            hitEfp = "hiteffect/hit_3_bowcritical.efp",
            sfxCast = "csk_bow_forceswing1.wav",
            sfxHit = "batbowhit2n.wav",
            bloodSplash = true
        }),
        .. Chain(0, 4, "BOW_POWER_A", "Phá Sơn Tiễn", "bow_power_a", Act.Steps, "Kéo hết dây cung rồi mới buông: kẻ địch văng đi.",
            "Draw the bow to its end, then let go: the enemy is thrown back.", (s, l, n) => Blow(s, n, 185, 12000, contact: 600) with
        {
            range = 180,
            durMs = 700,
            critBonus = 10,
            knockbackDist = 16,
            statusEffect = "knockback",
            statusChancePct = 60,
            projMesh = Arrow,
            projForceEfp = "skill/own_lance.efp",
            hitEfp = "hiteffect/own_cut_earth.efp",
            sfxCast = "csk_bow_forceswing2.wav",
            sfxHit = "batcrihit.wav",
            bloodSplash = true
        }),
        .. Chain(1, 0, "BOW_CALL_A", "Triệu hồi Ưng", "bow_hawk_a", Act.Hawk, "Một con ưng bay theo và bổ xuống mục tiêu.",
            "A hawk flies with you and dives on your target.", (s, l, n) => Buff(s, 180, "hawk") with
        {
            subKind = "summon_hawk",
            atkBonus = Share(Curve.Attack(l), n, 14, 1),
            dotIntervalMs = 5000,
            castEfp = "skill/china/bow_bird_a.efp",
            sfxCast = "csk_bow_hawk_attack.wav"
        }),
        .. Chain(1, 1, "BOW_PASSIVE_A", "Ưng Nhãn", "bow_passive_a", Act.Passive, "Mắt tinh như ưng: bắn xa hơn, trúng hiểm hơn.",
            "The eyes of a hawk: shoot farther, hit harder.", (s, l, n) => Passive(s) with
        {
            rangeBonus = 10 + 5 * n,
            critBonus = 2 + 2 * n,
            hitRateBonus = n
        }),
        .. Chain(1, 2, "BOW_WIND_A", "Thuận Gió", "bow_wind_a", Act.Buff, "Gió ở phía bạn: khó bị đánh trúng hơn.",
            "The wind is with you: harder to hit.", (s, l, n) => Buff(s, 300, "tailwind") with
        {
            evadeBonus = 10 + 6 * n,
            phyAbsorbPct = 15 + 2 * n,
            hitRateBonus = 2 + n,
            castEfp = "skill/own_cast_wind.efp",
            hitEfp = "skill/own_rise_wind.efp",
            sfxHit = "csk_bow_forceswing1.wav"
        }),
    ];
}
