namespace GameData;

sealed class Cleric() : Mastery(518, 1, 2, "Mục Sư", "europe/eu_cleric", [15], "#FFE9A8", "onehand_staff")
{
    protected override (string, string)[] Rows =>
    [
        ("Kỹ năng Chiến đấu", "skill/europe/cleric_light_a"), ("Kỹ năng Hỗ trợ", "skill/europe/cleric_heal_a")
    ];

    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "CLERIC_LIGHT_A", "Thánh Quang", "cleric_light_a", Act.Steps, "Ánh sáng cũng biết đánh.", "Light can hit, too.",
            (s, l, n) => Attack(s, n, 155 + 9 * n, 4000) with
        {
            isMagic = true,
            castMs = 500,
            durMs = 400,
            range = 90,
            castEfp = "skill/own_cast_holy.efp",
            projEfp = "skill/own_bolt_holy.efp",
            hitEfp = "hiteffect/hit_4_holy_hit_a.efp",
            sfxHit = "batwandhit2.wav"
        }),
        .. Chain(0, 1, "CLERIC_BLESS_A", "Phúc Lành Thánh Thần", "cleric_bless_a", Act.Buff, "Lời chúc làm mọi đòn đánh mạnh hơn.",
            "A blessing that makes every blow stronger.", (s, l, n) => Buff(s, 300, "bless") with
        {
            phyDmgBonusPct = 4 + n,
            magDmgBonusPct = 4 + n,
            castEfp = "skill/own_cast_holy.efp",
            hitEfp = "skill/own_heal_gold.efp",
            buffEfp = "skill/own_buff_gold.efp",
            sfxHit = "csk_heal_ready_a.wav"
        }),
        .. Chain(1, 0, "CLERIC_HEAL_A", "Hồi Phục", "cleric_heal_a", Act.Heal, "Bàn tay ấm, vết thương khép lại.",
            "A warm hand, and the wound closes.", (s, l, n) => s with
        {
            skillType = "heal",
            healAmount = 140 + (int)(0.07f * Curve.Health(l)) * (l > 1 ? 1 : 0) + (l == 1 ? 10 : 0),
            castMs = 700,
            cooldownMs = 6000,
            mpCost = s.mpCost * 2,
            targetRequired = false,
            targetScope = "party",
            castEfp = "skill/own_cast_holy.efp",
            hitEfp = "skill/own_heal_gold.efp",
            sfxCast = "csk_heal_ready_a.wav",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
        .. Chain(1, 1, "CLERIC_CURE_A", "Thanh Tẩy", "cleric_cure_a", Act.Cure, "Rửa sạch mọi dị trạng.",
            "Washes every ailment away.", (s, l, n) => s with
        {
            skillType = "heal",
            subKind = "cure",
            healAmount = 40 + 8 * l,
            cureCount = 1 + n / 2,
            curePower = 20 + l,
            cureDegree = 1 + n,
            castMs = 500,
            cooldownMs = 8000,
            targetRequired = false,
            targetScope = "party",
            castEfp = "skill/own_cast_holy.efp",
            hitEfp = "skill/china/water_cure_effect_a.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
    ];
}
