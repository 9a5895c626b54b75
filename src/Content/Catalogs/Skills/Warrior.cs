namespace GameData;

sealed class Warrior() : Mastery(513, 1, 0, "Chiến Binh", "europe/eu_warrior", [7, 8, 9], "#FFD9A0")
{
    protected override (string, string)[] Rows =>
    [
        ("Kỹ năng Chiến đấu", "skill/europe/warrior_slash_a"), ("Kỹ năng Hỗ trợ", "skill/europe/warrior_guard_iron_a")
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
            maxTargets = 5 + n / 2,
            aggroModPct = 100,
            range = 60,
            cooldownMs = 8000,
            castEfp = "system/system_tount_mark_a.efp",
            hitEfp = "system/system_tount_mark_a.efp",
            sfxCast = "hyanget.wav",
            effectEvents = [new() { phase = "ACT_S", actType = "AT_TARGET", efpPath = "skill/own_anger.efp" }]
        }),
        .. Chain(0, 2, "WARRIOR_SWEEP_A", "Quét Ngang", "warrior_sweep_a", Act.Steps, "Một nhát quét sạch trước mặt.",
            "One sweep clears what stands before you.", (s, l, n) => Blow(s, n, 116, 8000, action: 5, contact: 450) with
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
        .. Chain(1, 0, "WARRIOR_GUARD_IRON_A", "Khiên Sắt (Iron Skin)", "warrior_guard_iron_a", Act.Buff, "Da cứng như sắt trong năm phút.",
            "Skin as hard as iron for five minutes.", (s, l, n) => Buff(s, 300, "iron_skin") with
        {
            defBonus = (int)(0.1f * Curve.Defence(l)) + 2,
            phyAbsorbPct = 12 + 2 * n,
            castEfp = "skill/own_cast_earth.efp",
            hitEfp = "skill/own_ring_steel.efp",
            buffEfp = "skill/own_buff_steel.efp",
            sfxHit = "csk_defense_ready_a.wav"
        }),
    ];
}
