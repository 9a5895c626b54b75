namespace GameData;

sealed class Spear() : Mastery(258, 0, 0, "Hắc Sát", "china/mastery_spear", [4, 5], "#FFD9A0", "spear")
{
    const int Thrust = 16;

    protected override (string, string)[] Rows => [("Kỹ năng Chiến đấu", "skill/china/spear_shoot_a"), ("Bị động", "skill/china/spear_passive_a")];

    /// <summary>The spear leaves the hand and flies through whoever stands in its way.</summary>
    /// <param name="less">Percent that everybody but the first is spared.</param>
    static Skill Thrown(Skill s, float reach, int most, float width, int less) => s with
    {
        range = reach,
        maxTargets = most,
        aoeShape = "line_pierce",
        aoeRadius = reach,
        aoeWidth = width,
        durMs = 700,
        secondaryDmgPct = less,
        projMesh = "WEAPON",
        projEfp = "skill/own_lance.efp",
        effectEvents = [new() { phase = "SHOT", actType = "AT_ONE_FOLLOW", efpPath = "skill/own_thrust.efp" }],
        hitEfp = "hiteffect/hit_3_critical.efp",
        sfxCast = "csk_spear_swing_a.wav",
        sfxHit = "batspearhit2n.wav",
        bloodSplash = true
    };

    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "SPEAR_SHOOT_A", "Xuyên Thương", "spear_shoot_a", Act.PiercingSpear, "Ngọn thương bay xuyên qua cả hàng.",
            "The spear flies through the whole line.", (s, l, n) => Thrown(Blow(s, n, 126, 4500, Thrust), 95, 4, 18, 20)),
        .. Chain(0, 1, "SPEAR_CHARGE_A", "Đột Kích", "spear_charge_a", Act.Charge, "Lao tới và đâm trước khi kẻ địch kịp quay đầu.",
            "Rush in and thrust before the enemy can turn.", (s, l, n) => Blow(s, n, 125, 8000, Thrust, contact: 300) with
        {
            subKind = "charge",
            range = 65,
            durMs = 600,
            knockbackDist = 14,
            statusChancePct = 30,
            castEfp = "skill/own_rush.efp",
            hitEfp = "hiteffect/hit_1_cut_smash.efp",
            sfxCast = "csk_spear_swing_b.wav",
            sfxHit = "batspearhit1n.wav",
            bloodSplash = true
        }),
        .. Chain(0, 2, "SPEAR_ROUNDAREA_A", "Vòng Thương", "spear_roundarea_a", Act.Steps, "Một vòng thương, không ai đứng vững quanh bạn.",
            "One turn of the spear, and nobody around you stands firm.", (s, l, n) => Around(Blow(s, n, 106, 9500, contact: 350), 42, 6, 15) with
        {
            durMs = 700,
            knockbackDist = 10,
            statusChancePct = 25,
            hitEfp = "skill/own_whirl_steel.efp",
            damageEfp = "hiteffect/hit_1_cut_smash.efp",
            sfxCast = "csk_spear_swing_b.wav",
            sfxHit = "batspearhit2n.wav",
            bloodSplash = true
        }),
        .. Chain(0, 3, "SPEAR_STUN_A", "Trấn Sơn", "spear_stun_a", Act.Steps, "Giáng xuống như núi đổ: kẻ địch choáng váng.",
            "Comes down like a falling mountain: the enemy reels.", (s, l, n) => Blow(s, n, 158, 9500, contact: 400) with
        {
            range = 28,
            durMs = 600,
            statusEffect = "stun",
            statusChancePct = 40,
            statusDurationSec = 3,
            hitEfp = "hiteffect/own_cut_earth.efp",
            sfxCast = "csk_spear_swing_b.wav",
            sfxHit = "batcrihit.wav",
            bloodSplash = true,
            shakeCam = 1
        }),
        .. Chain(0, 4, "SPEAR_CONE_A", "Phong Ba", "spear_cone_a", Act.Steps, "Ngọn thương quét rộng như sóng vỗ bờ.",
            "The spear sweeps wide like a wave on the shore.", (s, l, n) => Blow(s, n, 122, 11000, contact: 350) with
        {
            aoeShape = "front_cone",
            aoeRadius = 48,
            aoeWidth = 90,
            maxTargets = 6,
            secondaryDmgPct = 15,
            range = 28,
            durMs = 700,
            knockbackDist = 12,
            statusChancePct = 40,
            hitEfp = "skill/own_sweep_steel.efp",
            damageEfp = "hiteffect/hit_1_cut_smash.efp",
            sfxCast = "csk_spear_swing_b.wav",
            sfxHit = "batspearhit2n.wav",
            bloodSplash = true
        }),
        .. Chain(0, 5, "SPEAR_SHOOT_B", "Phi Long Thương", "spear_shoot_b", Act.PiercingSpear, "Ngọn thương hóa rồng và bay xa gấp rưỡi.",
            "The spear becomes a dragon and flies half as far again.", (s, l, n) => Thrown(Blow(s, n, 150, 14000, Thrust), 130, 6, 22, 10)),
        .. Chain(1, 0, "SPEAR_PASSIVE_A", "Thân Thép", "spear_passive_a", Act.Passive,
            "Thêm Sinh lực tối đa và Phòng thủ vật lý.", "More maximum HP and physical defense.", (s, l, n) => Passive(s) with
        {
            hpPassiveBonus = Share(Curve.Health(l), n, 12, 0.5f),
            phyDefPassiveBonus = Share(Curve.Defence(l), n, 11, 1),
            phyDmgBonusPct = 2 + 2 * n
        }),
        .. Chain(1, 1, "SPEAR_COURAGE_A", "Hùng Tâm", "spear_courage_a", Act.Buff, "Lòng can đảm là thứ giáp tốt nhất: thêm Sinh lực.",
            "Courage is the best armor: more HP.", (s, l, n) => Buff(s, 300, "courage") with
        {
            hpPassiveBonus = Share(Curve.Health(l), n, 8, 1),
            statusResistPct = 5 + 2 * n,
            phyAbsorbPct = 5 + n,
            castEfp = "skill/own_cast_steel.efp",
            hitEfp = "skill/own_blaze_gold.efp",
            sfxHit = "csk_defense_ready_a.wav"
        }),
    ];
}
