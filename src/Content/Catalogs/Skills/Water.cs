namespace GameData;

sealed class Water() : Mastery(276, 0, 1, "Nội Công", "china/mastery_water", [2, 3, 4, 5, 6], "#7FE0C8")
{
    protected override (string, string)[] Rows => [("Kỹ năng Hỗ trợ", "skill/china/water_heal_a"), ("Bị động", "skill/china/water_passive_a")];

    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "WATER_HEAL_A", "Chữa Trị", "water_heal_a", Act.Heal, "Dòng nước ấm chảy qua vết thương.",
            "Warm water runs over the wounds.", (s, l, n) => s with
        {
            skillType = "heal",
            healAmount = l == 1 ? 300 : (int)(280 + 0.16f * Curve.Health(l)),
            castMs = 800,
            cooldownMs = 8000,
            mpCost = s.mpCost * 2,
            targetRequired = false,
            targetScope = "party",
            castEfp = "skill/own_cast_green.efp",
            hitEfp = "skill/own_heal_green.efp",
            sfxCast = "csk_heal_ready_a.wav",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
        .. Chain(0, 1, "WATER_CANCEL_A", "Nhược Thủy", "water_cancel_a", Act.WaterCancel, "Giọt nước lấy đi sức đánh của kẻ địch.",
            "Drops of water that take an enemy's strength.", (s, l, n) => s with
        {
            skillType = "debuff",
            statusEffect = "impotent",
            debuffAtkPct = 20 + 2 * n,
            statusChancePct = 80,
            statusDurationSec = 12,
            range = 120,
            castMs = 300,
            cooldownMs = 8000,
            castEfp = "skill/own_cast_green.efp",
            projEfp = "skill/own_bolt_water.efp",
            hitEfp = "hiteffect/hit_2_ice.efp",
            sfxHit = "csk_cold_binggong_fly.wav"
        }),
        .. Chain(0, 2, "WATER_HARMONY_A", "Vòng Hòa Hợp", "water_harmony_a", Act.Harmony, "Một vòng tròn yên bình: ai ngồi trong đó sẽ khỏe lại.",
            "A circle of peace: whoever sits in it recovers.", (s, l, n) => s with
        {
            skillType = "heal",
            healAmount = 40 + 5 * n,
            aoeRadius = 60,
            buffDurationSec = 60,
            dotIntervalMs = 2500,
            resTargetMaxLv = 20 + 7 * n,
            noiseProtectTier = 1 + n / 4,
            castMs = 1000,
            cooldownMs = 30000,
            mpCost = s.mpCost * 3,
            targetRequired = false,
            targetScope = "party",
            buffFamily = "harmony",
            castEfp = "skill/own_cast_green.efp",
            hitEfp = "skill/own_heal_green.efp",
            buffEfp = "skill/china/water_harmony_keep_a.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
        .. Chain(0, 3, "WATER_CURE_A", "Giải Ách", "water_cure_a", Act.Cure, "Nước cuốn đi mọi trạng thái xấu.",
            "Water carries the ailments away.", (s, l, n) => s with
        {
            skillType = "heal",
            subKind = "cure",
            cureCount = 1 + n / 2,
            curePower = 20 + l,
            cureDegree = 1 + n,
            castMs = 500,
            cooldownMs = 10000 - 600 * n,
            targetRequired = false,
            targetScope = "party",
            castEfp = "skill/own_cast_green.efp",
            hitEfp = "skill/china/water_cure_effect_a.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
        .. Chain(0, 4, "WATER_FLOW_A", "Hồi Lưu", "water_flow_a", Act.Heal, "Suối nguồn chảy trong người, cứ vài giây lại hồi Sinh lực.",
            "A spring runs through you and heals you every few seconds.", (s, l, n) => s with
        {
            skillType = "heal",
            healAmount = 20 + (int)(0.025f * Curve.Health(l)),
            buffDurationSec = 20,
            dotIntervalMs = 2500,
            buffFamily = "spring",
            castMs = 600,
            cooldownMs = 25000,
            mpCost = s.mpCost * 2,
            targetRequired = false,
            targetScope = "party",
            castEfp = "skill/own_cast_green.efp",
            hitEfp = "skill/own_heal_green.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
        .. Chain(1, 0, "WATER_PASSIVE_A", "Tĩnh Tâm", "water_passive_a", Act.Passive, "Thêm Nội lực tối đa.", "More maximum MP.",
            (s, l, n) => Passive(s) with
        {
            mpPassiveBonus = 30 + Share(Curve.Health(l), n, 3, 0.5f),
            phyDmgBonusPct = 1 + n / 3
        }),
        .. Chain(1, 1, "WATER_LIFE_A", "Trường Sinh", "water_life_a", Act.Passive, "Thêm Sinh lực tối đa.", "More maximum HP.",
            (s, l, n) => Passive(s) with
        {
            hpPassiveBonus = Share(Curve.Health(l), n, 10, 0.5f),
            statusResistPct = 2 + 2 * n
        }),
    ];
}
