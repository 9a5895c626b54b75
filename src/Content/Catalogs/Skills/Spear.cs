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

    /// <summary>A thrust whose light comes out behind the enemy.</summary>
    static ShotStep Through(string kind) =>
        new() { dmgEvent = true, slashEfp = $"hiteffect/hit_1_pierce_{kind}.efp", swingSfx = "batspearswing1.wav" };

    static ShotStep Bird(string kind) => Through(kind) with { followEfp = "skill/own_flock.efp" };

    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "SPEAR_SHOOT_A", "Xuyên Thương", "spear_shoot_a", Act.PiercingSpear, "Ngọn thương bay xuyên qua cả hàng.",
            (s, l, n) => Thrown(Blow(s, n, 126, 4500, Thrust), 95, 4, 18, 20) with
        {
            minBonusDmg = Share(Curve.Attack(l), n, 8, 0),
            maxBonusDmg = Share(Curve.Attack(l), n, 12, 0)
        }),
        .. Chain(0, 1, "SPEAR_CHARGE_A", "Đột Kích", "spear_charge_a", Act.Charge, "Lao tới và đâm trước khi kẻ địch kịp quay đầu.",
            (s, l, n) => Blow(s, n, 125, 8000, Thrust, contact: 300) with
        {
            subKind = "charge",
            range = 65,
            durMs = 600,
            knockbackDist = 14,
            statusChancePct = 30,
            castEfp = "skill/own_rush.efp",
            hitEfp = "hiteffect/hit_3_critical.efp",
            sfxCast = "csk_spear_swing_b.wav",
            sfxHit = "batspearhit1n.wav",
            bloodSplash = true,
            shotSteps = [Through("smash")]
        }),
        .. Chain(0, 2, "SPEAR_ROUNDAREA_A", "Vòng Thương", "spear_roundarea_a", Act.Steps, "Một vòng thương, không ai đứng vững quanh bạn.",
            (s, l, n) => Around(Blow(s, n, 106, 9500, contact: 350), 42, 6, 15) with
        {
            durMs = 700,
            knockbackDist = 10,
            statusChancePct = 25,
            hitEfp = "skill/own_whirl_steel.efp",
            damageEfp = "hiteffect/hit_1_cut_smash.efp",
            sfxHit = "batspearhit2n.wav",
            bloodSplash = true,
            mirageTex = "vfx/etc_mirage_sword_normal",
            mirageHex = "#FFE2B0",
            mirageLen = 200,
            mirageAlpha = 0.5f,
            shotSteps = [new() { dmgEvent = true, followEfp = "skill/china/spear_roundarea_shoot_a.efp", swingSfx = "csk_spear_swing_b.wav" }]
        }),
        .. Chain(0, 3, "SPEAR_STUN_A", "Trấn Sơn", "spear_stun_a", Act.Steps, "Giáng xuống như núi đổ: kẻ địch choáng váng.",
            (s, l, n) => Blow(s, n, 158, 9500, contact: 400) with
        {
            range = 28,
            durMs = 600,
            statusEffect = "stun",
            statusChancePct = 40,
            statusDurationSec = 3,
            hitEfp = "hiteffect/own_cut_earth.efp",
            sfxHit = "batcrihit.wav",
            bloodSplash = true,
            shakeCam = 1,
            shotSteps =
            [
                new() { followEfp = "skill/own_focus_earth.efp", bone = "ai_end" },
                new() { dmgEvent = true, followEfp = "hiteffect/hit_4_dust_a.efp", actType = "AT_TARGET", swingSfx = "csk_spear_swing_b.wav" }
            ]
        }),
        .. Chain(0, 4, "SPEAR_CONE_A", "Phong Ba", "spear_cone_a", Act.Steps, "Ngọn thương quét rộng như sóng vỗ bờ.",
            (s, l, n) => Blow(s, n, 122, 11000, contact: 350) with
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
            (s, l, n) =>
            After(Thrown(Blow(s, n, 150, 14000, Thrust), 130, 6, 22, 10), 0, 1)),
        .. Chain(0, 6, "SPEAR_FLURRY_A", "Bách Điểu Thương", "spear_flurry_a", Act.Steps,
            "Năm nhát đâm như đàn chim lao tới; vết thương còn chảy máu.", (s, l, n) => Blow(s, n, 225, 13000, action: 28) with
        {
            hitCount = 5,
            range = 28,
            durMs = 200,
            statusEffect = "bleed",
            statusChancePct = 45,
            statusDurationSec = 5,
            dotDmgPerSec = Lasting(l, n, 12),
            hitEfp = "hiteffect/hit_3_normal.efp",
            sfxHit = "batspearhit2n.wav",
            bloodSplash = true,
            shotSteps = [Bird("chain"), Bird("chain"), Bird("chain"), Bird("chain"), Bird("critical")]
        }),
        .. Chain(0, 7, "SPEAR_GREAT_A", "Thiên Trụ Thương", "spear_great_a", Act.Steps,
            "Ngọn thương cao như tháp giáng xuống, và cả rừng thương trồi lên quanh nó.", (s, l, n) => After(Attack(s, n, 265, 45000) with
        {
            aoeRadius = 36,
            maxTargets = 6,
            secondaryDmgPct = 25,
            range = 60,
            statusEffect = "stun",
            statusChancePct = 40,
            statusDurationSec = 4,
            castEfp = "skill/own_cast_steel.efp",
            hitEfp = "hiteffect/hit_1_cut_smash.efp",
            damageEfp = "hiteffect/hit_1_cut_smash.efp",
            sfxCast = "csk_spear_swing_a.wav",
            sfxHit = "batcrihit.wav",
            bloodSplash = true
        }, 0, 3).Great("skill/own_great_spear.efp", before: 430, GreatBlow, blows: 2, apart: 320, sound: "batspearhit2n.wav")),
        .. Chain(1, 0, "SPEAR_PASSIVE_A", "Thân Thép", "spear_passive_a", Act.Passive,
            "Thêm Sinh lực tối đa và Phòng thủ vật lý.", (s, l, n) => Passive(s) with
        {
            hpPassiveBonus = Share(Curve.Health(l), n, 12, 0.5f),
            phyDefPassiveBonus = Share(Curve.Defence(l), n, 11, 1),
            phyDmgBonusPct = 2 + 2 * n
        }),
        .. Chain(1, 1, "SPEAR_COURAGE_A", "Hùng Tâm", "spear_courage_a", Act.Buff, "Lòng can đảm là thứ giáp tốt nhất: thêm Sinh lực.",
            (s, l, n) => Buff(s, 300, "courage") with
        {
            hpPassiveBonus = Share(Curve.Health(l), n, 8, 1),
            statusResistPct = 5 + 2 * n,
            phyAbsorbPct = 5 + n,
            castEfp = "skill/own_cast_steel.efp",
            hitEfp = "skill/own_blaze_gold.efp",
            sfxHit = "csk_defense_ready_a.wav"
        }),
        .. Chain(1, 2, "SPEAR_SPIN_A", "Xoay Thương", "spear_spin_a", Act.Buff, "Ngọn thương xoay tít gạt đòn, chẳng cần đến khiên.",
            (s, l, n) => Buff(s, 30, "SKILL_CH_SPEAR_SPIN") with
        {
            overlapSlot = 82,
            blockBonus = 8 + 3 * n / 2,
            cooldownMs = 50000 - 2500 * n,
            castEfp = "skill/own_cast_steel.efp",
            hitEfp = "skill/own_ward_steel.efp",
            buffEfp = "skill/china/spear_shield_keep_a.efp",
            sfxCast = "csk_spear_swing_a.wav",
            sfxHit = "csk_spear_shield.wav"
        }),
    ];
}
