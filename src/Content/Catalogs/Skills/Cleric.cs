namespace GameData;

sealed class Cleric() : Mastery(518, 1, 2, "Mục Sư", "europe/eu_cleric", [15], "#FFE9A8", "onehand_staff")
{
    protected override (string, string)[] Rows =>
    [
        ("Kỹ năng Chiến đấu", "skill/europe/cleric_light_a"), ("Kỹ năng Hỗ trợ", "skill/europe/cleric_heal_a")
    ];

    protected override float ManaPrice => 0.88f;

    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "CLERIC_LIGHT_A", "Thánh Quang", "cleric_light_a", Act.Steps, "Ánh sáng cũng biết đánh.",
            (s, l, n) => (Attack(s, n, 140 + 4 * n + n * n / 2, 2600) with
        {
            isMagic = true,
            castMs = 350,
            statusEffect = "myopia",
            statusChancePct = 15,
            statusDurationSec = 5,
            durMs = 400,
            range = 150,
            projEfp = "skill/own_bolt_holy.efp",
            hitEfp = "hiteffect/hit_4_holy_hit_a.efp",
            sfxHit = "batwandhit2.wav"
        }).In("holy_a", "holy")),
        .. Chain(0, 1, "CLERIC_BLESS_A", "Phúc Lành Thánh Thần", "cleric_bless_a", Act.Buff, "Lời chúc làm mọi đòn đánh mạnh hơn.",
            (s, l, n) => (Buff(s, 300, "bless") with
        {
            phyDmgBonusPct = 4 + 2 * n,
            magDmgBonusPct = 4 + 2 * n,
            hitEfp = "skill/own_heal_gold.efp",
            buffEfp = "skill/own_buff_gold.efp",
            sfxHit = "csk_heal_ready_a.wav"
        }).In("holy_a", "holy")),
        .. Chain(0, 2, "CLERIC_JUDGE_A", "Phán Quyết", "cleric_judge_a", Act.Steps, "Ánh sáng từ trời rơi xuống những kẻ có tội.",
            (s, l, n) => (Attack(s, n, 150 + 4 * n + n * n / 2, 9500) with
        {
            isMagic = true,
            aoeRadius = 40,
            maxTargets = 5,
            secondaryDmgPct = 15,
            castMs = 700,
            durMs = 400,
            range = 150,
            hitEfp = "skill/own_judgment.efp",
            damageEfp = "hiteffect/hit_4_holy_hit_a.efp",
            sfxHit = "batwandhit2.wav"
        }).In("holy_a", "holy")),
        .. Chain(0, 3, "CLERIC_CHAINS_A", "Xiềng Sáng", "cleric_chains_a", Act.Steps, "Xiềng bằng ánh sáng giữ chân kẻ địch tại chỗ.",
            (s, l, n) => (Attack(s, n, 145 + 3 * n + n * n / 2, 12000) with
        {
            isMagic = true,
            castMs = 500,
            durMs = 400,
            range = 150,
            statusEffect = "root",
            statusChancePct = 70,
            statusDurationSec = 4 + n / 3,
            projEfp = "skill/own_bolt_holy.efp",
            hitEfp = "hiteffect/hit_4_holy_hit_a.efp",
            sfxHit = "batwandhit2.wav"
        }).In("holy_a", "holy")),
        .. Chain(0, 5, "CLERIC_HALO_A", "Hào Quang", "cleric_halo_a", Act.Steps, "Ánh sáng tỏa ra từ bạn, và bóng tối phải lùi lại.",
            (s, l, n) => (Around(Attack(s, n, 150 + 4 * n + n * n / 2, 14000), 46, 6, 15) with
        {
            isMagic = true,
            castMs = 600,
            durMs = 400,
            knockbackDist = 12,
            statusEffect = "blind",
            statusChancePct = 50,
            statusDurationSec = 6,
            hitEfp = "skill/own_blaze_gold.efp",
            damageEfp = "hiteffect/hit_4_holy_hit_a.efp",
            sfxHit = "batwandhit2.wav"
        }).In("holy_a", "holy")),
        .. Chain(0, 7, "CLERIC_SERAPH_A", "Thiên Sứ Giáng Thế", "cleric_seraph_a", Act.Steps,
            "Sáu cánh mở ra trên đầu chúng, và không ai dám ngẩng lên.",
            (s, l, n) => (Attack(s, n, 300, 45000) with
        {
            isMagic = true,
            range = 150,
            aoeRadius = 48,
            maxTargets = 8,
            secondaryDmgPct = 10,
            statusEffect = "stun",
            statusChancePct = 60,
            statusDurationSec = 3,
            reqGroupId = 51802,
            reqGroupLevel = 3,
            castEfp = "skill/europe/skill_cast_foot_holy_a.efp",
            hitEfp = "hiteffect/hit_4_holy_hit_a.efp",
            damageEfp = "hiteffect/hit_4_holy_hit_a.efp",
            sfxCast = "csk_heal_ready_a.wav",
            sfxHit = "batwandhit2.wav"
        }).Great("skill/own_great_cleric.efp", before: 850)),
        .. Chain(1, 0, "CLERIC_HEAL_A", "Hồi Phục", "cleric_heal_a", Act.Heal, "Bàn tay ấm, vết thương khép lại.", (s, l, n) => (s with
        {
            skillType = "heal",
            healAmount = l == 1 ? 150 : 140 + (int)(0.07f * Curve.Health(l)),
            castMs = 700,
            cooldownMs = 6000,
            mpCost = s.mpCost * 2,
            targetRequired = false,
            targetScope = "self",
            hitEfp = "skill/own_heal_gold.efp",
            sfxCast = "csk_heal_ready_a.wav",
            sfxHit = "csk_heal_johwa_act.wav"
        }).In("holy_a", "holy")),
        .. Chain(1, 1, "CLERIC_CURE_A", "Thanh Tẩy", "cleric_cure_a", Act.Cure, "Rửa trôi dị trạng.", (s, l, n) => (s with
        {
            skillType = "heal",
            subKind = "cure",
            healAmount = 40 + 8 * l,
            castMs = 500,
            cooldownMs = 8000,
            targetRequired = false,
            targetScope = "self",
            hitEfp = "skill/china/water_cure_effect_a.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }).In("holy_a", "holy")),
        .. Chain(1, 2, "CLERIC_RECOVERYA_GROUP_A", "Hơi Ấm", "cleric_recoverya_group_a", Act.Heal,
            "Hơi ấm ở lại nửa phút, cứ vài giây lại hồi Sinh lực.", (s, l, n) => (s with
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
            targetScope = "self",
            hitEfp = "skill/own_heal_gold.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }).In("holy_a", "holy")),
        .. Chain(1, 3, "CLERIC_BLESSA_INT_A", "Thánh Thể", "cleric_blessa_int_a", Act.Buff, "Lời thánh giữ thân thể trong sạch và tâm trí đầy sức.",
            (s, l, n) => (Buff(s, 300, "holy_word") with
        {
            statusResistPct = 10 + 3 * n,
            mpPassiveBonus = Share(Curve.Mana(l, 3), n, 6, 1),
            magAtkBonus = Share(Curve.Attack(l), n, 4, 1),
            hitEfp = "skill/own_word_gold.efp",
            sfxHit = "csk_heal_ready_a.wav"
        }).In("holy_a", "holy")),
        .. Chain(1, 4, "CLERIC_RESURRECTION_A", "Phục Sinh", "cleric_resurrection_a", Act.Heal,
            "Gọi sức sống trở về khi bạn sắp ngã.", (s, l, n) => (s with
        {
            skillType = "heal",
            subKind = "resurrect",
            healAmount = 200 + (int)(0.3f * Curve.Health(l)),
            castMs = 900,
            cooldownMs = 90000 - 5000 * n,
            mpCost = s.mpCost * 2,
            targetRequired = false,
            targetScope = "self",
            effectEvents =
            [
                new() { phase = "ACT_S", actType = "AT_ONE_FOLLOW", efpPath = "skill/europe/cleric_resurrection_rebirth_a.efp", optLifeMs = 2600 }
            ],
            hitEfp = "skill/europe/cleric_resurrection_rebirth_a.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }).In("holy_a", "holy")),
        .. Chain(1, 6, "CLERIC_GUARDIAN_A", "Thiên Thần Hộ Mệnh", "cleric_guardian_a", Act.Buff,
            "Đôi cánh ở lại bên bạn: thêm Sinh lực, và vết thương tự khép.", (s, l, n) => (Buff(s, 60 + 4 * n, "guardian") with
        {
            hpPassiveBonus = Share(Curve.Health(l), n, 12, 1),
            healAmount = Share(Curve.Health(l), n, 3, 0.2f),
            dotIntervalMs = 6000,   // it heals sixteen times at most
            critResistPct = 5 + 2 * n,
            cooldownMs = 120000,
            targetScope = "self",
            hitEfp = "skill/own_word_gold.efp",
            buffEfp = "skill/own_wings_gold.efp",
            sfxHit = "csk_heal_ready_a.wav"
        }).In("holy_a", "holy")),
    ];
}
