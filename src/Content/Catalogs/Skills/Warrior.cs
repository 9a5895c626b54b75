namespace GameData;

sealed class Warrior() : Mastery(513, 1, 0, "Chiến Binh", "europe/eu_warrior", [7, 8, 9], "#FFD9A0")
{
    protected override (string, string)[] Rows =>
    [
        ("Kỹ năng Chiến đấu", "skill/europe/warrior_slash_a"), ("Kỹ năng Hỗ trợ", "skill/europe/warrior_guard_iron_a"),
        ("Khiên", "skill/europe/warrior_bash_a")
    ];

    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "WARRIOR_SLASH_A", "Trảm Kích", "warrior_slash_a", Act.Steps, "Một nhát chém rộng, không hoa mỹ.",
            "One wide cut, nothing fancy.", (s, l, n) => Blow(s, n, 150, 4500, contact: 450) with
        {
            range = 24,
            durMs = 600,
            aniGroup = "",
            hitEfp = "hiteffect/own_cut_steel.efp",
            sfxCast = "battswordswing1.wav",
            sfxHit = "battswordhit2.wav",
            bloodSplash = true,
            mirageTex = "vfx/etc_mirage_sword_smash",
            mirageHex = "#FFD9A0"
        }),
        .. Chain(0, 1, "WARRIOR_TAUNT_A", "Khiêu khích", "warrior_taunt_a", Act.Taunt, "Tiếng thét kéo mọi kẻ địch về phía bạn.",
            "A shout that draws every enemy to you.", (s, l, n) => s with
        {
            skillType = "debuff",
            subKind = "taunt",
            aoeRadius = 60,
            maxTargets = 5 + n,
            aggroModPct = 100,
            range = 60,
            cooldownMs = 8000,
            castEfp = "system/system_tount_mark_a.efp",
            hitEfp = "system/system_tount_mark_a.efp",
            sfxCast = "hyanget.wav",
            effectEvents = [new() { phase = "ACT_S", actType = "AT_TARGET", efpPath = "skill/own_anger.efp" }]
        }),
        .. Chain(0, 2, "WARRIOR_SWEEP_A", "Quét Ngang", "warrior_sweep_a", Act.Steps, "Một nhát quét sạch trước mặt.",
            "One sweep clears the way ahead.", (s, l, n) => Blow(s, n, 116, 8000, action: 5, contact: 450) with
        {
            aoeShape = "front_cone",
            aoeRadius = 38,
            aoeWidth = 70,
            maxTargets = 5,
            secondaryDmgPct = 15,
            range = 24,
            durMs = 700,
            aniGroup = "",
            hitEfp = "skill/own_sweep_steel.efp",
            damageEfp = "hiteffect/hit_1_cut_critical.efp",
            sfxCast = "battswordswing1.wav",
            sfxHit = "battswordhit2.wav",
            bloodSplash = true,
            mirageTex = "vfx/etc_mirage_sword_smash",
            mirageHex = "#FFD9A0"
        }),
        .. Chain(0, 3, "WARRIOR_CRUSH_A", "Phá Giáp Kích", "warrior_crush_a", Act.Steps, "Bổ thẳng vào chỗ giáp mỏng nhất: giáp nứt ra.",
            "A blow where the armor is thinnest: it splits.", (s, l, n) => Blow(s, n, 136, 11000, contact: 450) with
        {
            range = 24,
            durMs = 600,
            aniGroup = "",
            statusEffect = "division",
            statusChancePct = 60,
            statusDurationSec = 8 + n,
            hitEfp = "hiteffect/own_break_steel.efp",
            sfxCast = "battswordswing1.wav",
            sfxHit = "batcrihit.wav",
            bloodSplash = true,
            mirageTex = "vfx/etc_mirage_sword_smash",
            mirageHex = "#FFD9A0"
        }),
        .. Chain(0, 4, "WARRIOR_WHIRL_A", "Lốc Thép", "warrior_whirl_a", Act.Steps, "Xoay một vòng, ai đứng quanh đều trúng đòn.",
            "One turn, and everyone around you is hit.", (s, l, n) => Around(Blow(s, n, 104, 13000, action: 5, contact: 450), 42, 6, 15) with
        {
            durMs = 700,
            aniGroup = "",
            hitEfp = "skill/own_whirl_steel.efp",
            damageEfp = "hiteffect/hit_1_cut_smash.efp",
            sfxCast = "battswordswing1.wav",
            sfxHit = "battswordhit2.wav",
            bloodSplash = true
        }),
        .. Chain(0, 5, "WARRIOR_CHARGE_A", "Xung Phong", "warrior_charge_a", Act.Charge, "Lao thẳng vào kẻ địch và hất nó lùi lại.",
            "Rush at the enemy and throw him back.", (s, l, n) => Blow(s, n, 125, 13000, contact: 300) with
        {
            subKind = "charge",
            range = 65,
            durMs = 600,
            aniGroup = "",
            knockbackDist = 16,
            statusEffect = "stun",
            statusChancePct = 35,
            statusDurationSec = 2,
            castEfp = "skill/own_rush.efp",
            hitEfp = "hiteffect/hit_1_cut_smash.efp",
            sfxCast = "battswordswing1.wav",
            sfxHit = "batcrihit.wav",
            bloodSplash = true
        }),
        .. Chain(0, 6, "WARRIOR_QUAKE_A", "Địa Chấn", "warrior_quake_a", Act.Steps, "Đất rung dưới chân chúng, và chúng ngã.",
            "The ground shakes under their feet, and they fall.", (s, l, n) => Around(Blow(s, n, 120, 18000, action: 5, contact: 450), 50, 6, 10) with
        {
            durMs = 800,
            aniGroup = "",
            shakeCam = 2,
            statusEffect = "knockdown",
            statusChancePct = 45,
            hitEfp = "skill/own_groundring_earth.efp",
            damageEfp = "hiteffect/hit_4_earth_hit_a.efp",
            sfxCast = "battswordswing1.wav",
            sfxHit = "cm_gyo_thud.wav"
        }),
        .. Chain(1, 0, "WARRIOR_GUARD_IRON_A", "Da Sắt", "warrior_guard_iron_a", Act.Buff, "Da cứng như sắt trong năm phút.",
            "Skin as hard as iron for five minutes.", (s, l, n) => Buff(s, 300, "iron_skin") with
        {
            defBonus = Share(Curve.Defence(l), n, 12, 1),
            phyAbsorbPct = 12 + 2 * n,
            castEfp = "skill/own_cast_earth.efp",
            hitEfp = "skill/own_groundring_steel.efp",
            buffEfp = "skill/own_buff_steel.efp",
            sfxHit = "csk_defense_ready_a.wav"
        }),
        .. Chain(1, 1, "WARRIOR_FRENZYA_A", "Cuồng Nộ", "warrior_frenzya_defense_a", Act.Buff, "Đánh mạnh hơn, đỡ kém đi: một phút liều lĩnh.",
            "Stronger blows, a weaker guard: one reckless minute.", (s, l, n) => Buff(s, 60, "frenzy") with
        {
            phyDmgBonusPct = 6 + 2 * n,
            critBonus = 2 + n,
            defBonus = -15,   // percent, since it is a loss
            cooldownMs = 45000,
            targetScope = "self",
            castEfp = "skill/own_cast_fire.efp",
            hitEfp = "skill/own_anger.efp",
            buffEfp = "skill/own_buff_fire.efp",
            sfxHit = "hyanget.wav"
        }),
        .. Chain(1, 2, "WARRIOR_PASSIVE_A", "Thân Đồng", "warrior_passive_a", Act.Passive, "Thêm Sinh lực tối đa và Phòng thủ vật lý.",
            "More maximum HP and physical defense.", (s, l, n) => Passive(s) with
        {
            hpPassiveBonus = Share(Curve.Health(l), n, 12, 0.5f),
            phyDefPassiveBonus = Share(Curve.Defence(l), n, 8, 1),
            critResistPct = 2 + 2 * n
        }),
        .. Chain(2, 0, "WARRIOR_BASH_A", "Khiên Kích", "warrior_bash_a", Act.Steps, "Dùng khiên mà đánh, nó sẽ choáng. Cần Khiên.",
            "Hit him with the shield and he reels. Needs a shield.", (s, l, n) => Blow(s, n, 104, 8000, action: 5, contact: 350) with
        {
            reqShield = true,
            range = 20,
            durMs = 500,
            aniGroup = "",
            statusEffect = "stun",
            statusChancePct = 30,
            statusDurationSec = 2,
            hitEfp = "hiteffect/hit_3_critical.efp",
            sfxCast = "battswordswing1.wav",
            sfxHit = "csk_sword_shield.wav"
        }),
        .. Chain(2, 1, "WARRIOR_BULWARK_A", "Thành Lũy", "warrior_bulwark_a", Act.Buff, "Đứng sau khiên như đứng sau tường thành. Cần Khiên.",
            "Stand behind your shield as behind a city wall. Needs a shield.", (s, l, n) => Buff(s, 300, "bulwark") with
        {
            reqShield = true,
            blockBonus = 4 + 2 * n,
            critResistPct = 5 + 2 * n,
            castEfp = "skill/own_cast_earth.efp",
            hitEfp = "skill/own_ward_steel.efp",
            sfxHit = "csk_defense_ready_a.wav"
        }),
    ];
}
