namespace GameData;

sealed class Cleric() : Mastery(518, 1, 2, "Mục Sư", "europe/eu_cleric", [15], "#FFE9A8", "onehand_staff")
{
    protected override (string, string)[] Rows =>
    [
        ("Kỹ năng Chiến đấu", "skill/europe/cleric_light_a"), ("Kỹ năng Hỗ trợ", "skill/europe/cleric_heal_a")
    ];

    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "CLERIC_LIGHT_A", "Thánh Quang", "cleric_light_a", Act.Steps, "Ánh sáng cũng biết đánh.", "Light can strike, too.",
            (s, l, n) => Attack(s, n, 155 + 13 * n, 4000) with
        {
            isMagic = true,
            castMs = 500,
            durMs = 400,
            range = 150,
            castEfp = "skill/own_cast_holy.efp",
            projEfp = "skill/own_bolt_holy.efp",
            hitEfp = "hiteffect/hit_4_holy_hit_a.efp",
            sfxHit = "batwandhit2.wav"
        }),
        .. Chain(0, 1, "CLERIC_BLESS_A", "Phúc Lành Thánh Thần", "cleric_bless_a", Act.Buff, "Lời chúc làm mọi đòn đánh mạnh hơn.",
            "A blessing that makes every blow stronger.", (s, l, n) => Buff(s, 300, "bless") with
        {
            phyDmgBonusPct = 4 + 2 * n,
            magDmgBonusPct = 4 + 2 * n,
            castEfp = "skill/own_cast_holy.efp",
            hitEfp = "skill/own_heal_gold.efp",
            buffEfp = "skill/own_buff_gold.efp",
            sfxHit = "csk_heal_ready_a.wav"
        }),
        .. Chain(0, 2, "CLERIC_JUDGE_A", "Phán Quyết", "cleric_judge_a", Act.Steps, "Ánh sáng từ trời rơi xuống những kẻ có tội.",
            "Light falls from heaven on those who deserve it.", (s, l, n) => Attack(s, n, 168 + 3 * n, 9500) with
        {
            isMagic = true,
            aoeRadius = 40,
            maxTargets = 5,
            secondaryDmgPct = 15,
            castMs = 700,
            durMs = 400,
            range = 150,
            castEfp = "skill/own_cast_holy.efp",
            hitEfp = "skill/own_judgment.efp",
            damageEfp = "hiteffect/hit_4_holy_hit_a.efp",
            sfxHit = "batwandhit2.wav"
        }),
        .. Chain(0, 3, "CLERIC_CHAINS_A", "Xiềng Sáng", "cleric_chains_a", Act.Steps, "Xiềng bằng ánh sáng giữ chân kẻ địch tại chỗ.",
            "Chains of light hold the enemy where he stands.", (s, l, n) => Attack(s, n, 165, 12000) with
        {
            isMagic = true,
            castMs = 500,
            durMs = 400,
            range = 150,
            statusEffect = "root",
            statusChancePct = 70,
            statusDurationSec = 4 + n / 3,
            castEfp = "skill/own_cast_holy.efp",
            projEfp = "skill/own_bolt_holy.efp",
            hitEfp = "hiteffect/hit_4_holy_hit_a.efp",
            sfxHit = "batwandhit2.wav"
        }),
        .. Chain(1, 0, "CLERIC_HEAL_A", "Hồi Phục", "cleric_heal_a", Act.Heal, "Bàn tay ấm, vết thương khép lại.",
            "A warm hand, and the wound closes.", (s, l, n) => s with
        {
            skillType = "heal",
            healAmount = l == 1 ? 150 : 140 + (int)(0.07f * Curve.Health(l)),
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
        .. Chain(1, 1, "CLERIC_CURE_A", "Thanh Tẩy", "cleric_cure_a", Act.Cure, "Rửa trôi dị trạng.",
            "Washes ailments away.", (s, l, n) => s with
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
        .. Chain(1, 2, "CLERIC_RECOVERYA_GROUP_A", "Hơi Ấm", "cleric_recoverya_group_a", Act.Heal,
            "Hơi ấm ở lại nửa phút, cứ vài giây lại hồi Sinh lực.", "The warmth stays for half a minute and heals you every few seconds.",
            (s, l, n) => s with
        {
            skillType = "heal",
            healAmount = 20 + (int)(0.02f * Curve.Health(l)),
            buffDurationSec = 30,
            dotIntervalMs = 2500,
            buffFamily = "recovery_circle",
            castMs = 700,
            cooldownMs = 35000,
            mpCost = s.mpCost * 2,
            targetRequired = false,
            targetScope = "party",
            castEfp = "skill/own_cast_holy.efp",
            hitEfp = "skill/own_heal_gold.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
        .. Chain(1, 3, "CLERIC_BLESSA_INT_A", "Thánh Thể", "cleric_blessa_int_a", Act.Buff, "Lời thánh giữ thân thể trong sạch.",
            "A holy word keeps the body clean.", (s, l, n) => Buff(s, 300, "holy_word") with
        {
            statusResistPct = 10 + 3 * n,
            magAtkBonus = Share(Curve.Attack(l), n, 4, 1),
            castEfp = "skill/own_cast_holy.efp",
            hitEfp = "skill/own_word_gold.efp",
            sfxHit = "csk_heal_ready_a.wav"
        }),
    ];
}
