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
            "Three arrows in one breath: whoever is hit slows down.", (s, l, n) => Blow(s, n, 76, 5000, contact: 600) with
        {
            hitCount = 3,
            statusEffect = "slow",
            statusChancePct = 80,
            statusDurationSec = 8,
            durMs = 900,
            range = 130,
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
            range = 130,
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
            range = 130,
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
        .. Chain(1, 0, "BOW_CALL_A", "Triệu hồi Ưng", "bow_hawk_a", Act.Hawk, "Một con ưng bay theo và bổ xuống mục tiêu.",
            "A hawk follows you and dives at your target.", (s, l, n) => Buff(s, 180, "hawk") with
        {
            subKind = "summon_hawk",
            atkBonus = (int)(0.16f * Curve.Attack(l)),
            dotIntervalMs = 5000,
            castEfp = "skill/china/bow_bird_a.efp",
            sfxCast = "csk_bow_hawk_attack.wav"
        }),
    ];
}
