/*
 * Describes one mastery as data: two rows of skills, with heals and weakening spells in the first,
 * and passive bonuses and a revival in the second. Rows supplies the headings, and Make returns
 * the skills as one sequence built from Chain calls. Each Chain call gets a fixed position, names,
 * an action, a description and a lambda; the lambda turns a starting skill s into the finished
 * one, with numbers worked out from l and n. Drops supplies the water effects that two of the
 * chains share. The class keeps no state of its own, so changing a skill means changing its chain
 * here.
 */
namespace GameData;

/// <summary>
/// The constructor takes no arguments and hands fixed values to Mastery, so two instances start out
/// alike. Drops, further down, builds a new array with new events on each call, so two skills that
/// use it never share an event object and changing one cannot alter the other. Its two events
/// belong to the same SHOT phase and only the second uses speed. Nhược Thủy passes 200 and Thực
/// Giáp Thủy 320, so the two spells show the same effect files and differ in movSpeed alone. An
/// edit to Drops therefore changes the look of both.
/// </summary>
sealed class Water() : Mastery(276, 0, 1, "Nội Công", "china/mastery_water", [2, 3, 4, 5, 6], "#7FE0C8")
{
    /// <summary>
    /// Order matters here: the first argument of each Chain call in Make matches a position in this
    /// array, 0 for support and 1 for passives. Swapping the entries without renumbering the chains
    /// would put the heals under the passive heading. The second Chain argument is the place within
    /// the row. Row 0 fills 0 to 7, but row 1 fills 0, 1 and 3, so the next free place cannot be
    /// found by counting chains. The heading is not a strict rule either: Hoàn Hồn sits in row 1
    /// yet has a cast time and a cooldown and does not start from Passive.
    /// </summary>
    protected override (string, string)[] Rows => [("Kỹ năng Hỗ trợ", "skill/china/water_heal_a"), ("Bị động", "skill/china/water_passive_a")];

    /// <summary>Drops rise from the ground and fly at the target.</summary>
    static EffectEvent[] Drops(float speed) =>
    [
        new() { phase = "SHOT", actType = "AT_ONE_FOLLOW", efpPath = "skill/china/water_juhwa_motion_a.efp" },
        new()
        {
            phase = "SHOT", actType = "AT_MOV_1TAR", efpPath = "skill/china/water_juhwa_shot_a.efp", obj2Efp = "skill/china/water_juhwa_hit_a.efp",
            offY = 11, offZ = -6, tgtOffY = 9, movSpeed = speed, sndBegin = "csk_cold_binggong_fly.wav"
        }
    ];

    /// <summary>
    /// The spreads are run when Make is called, so each call builds the skills anew. Every with
    /// block copies its source and reads s as it came in, so mpCost = s.mpCost * 2 doubles the
    /// starting cost once. Thánh Thủy Liên Hoa copies the result of After, so readyAid, shotAid and
    /// castMs set in its block win over what After put there. Whole-number division makes steps:
    /// maxTargets = 4 + n / 4 stays 4 for n 0 to 3 and becomes 5 at n = 4. Chữa Trị heals a flat
    /// 300 at l = 1 and follows the health curve otherwise.
    /// </summary>
    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "WATER_HEAL_A", "Chữa Trị", "water_heal_a", Act.Heal, "Dòng nước ấm chảy qua vết thương.", (s, l, n) => s with
        {
            skillType = "heal",
            healAmount = l == 1 ? 300 : (int)(280 + 0.16f * Curve.Health(l)),
            castMs = 800,
            cooldownMs = 8000,
            mpCost = s.mpCost * 2,
            targetRequired = false,
            targetScope = "self",
            castEfp = "skill/own_cast_green.efp",
            hitEfp = "skill/china/water_hpheal_effect_a.efp",
            sfxCast = "csk_heal_ready_a.wav",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
        .. Chain(0, 1, "WATER_CANCEL_A", "Nhược Thủy", "water_cancel_a", Act.WaterCancel, "Giọt nước lấy đi sức đánh của kẻ địch.",
            (s, l, n) => s with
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
            projEfp = "skill/china/water_juhwa_shot_a.efp",
            hitEfp = "skill/china/water_juhwa_hit_a.efp",
            sfxHit = "csk_cold_binggong_fly.wav",
            effectEvents = Drops(200)
        }),
        .. Chain(0, 2, "WATER_HARMONY_A", "Vòng Hòa Hợp", "water_harmony_a", Act.Harmony, "Một vòng tròn yên bình: ai ngồi trong đó sẽ khỏe lại.",
            (s, l, n) => s with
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
            targetScope = "self",
            buffFamily = "harmony",
            castEfp = "skill/own_cast_green.efp",
            hitEfp = "skill/china/water_harmony_effect_a.efp",
            buffEfp = "skill/china/water_harmony_keep_a.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
        .. Chain(0, 3, "WATER_CURE_A", "Giải Ách", "water_cure_a", Act.Cure, "Nước cuốn đi mọi trạng thái xấu.", (s, l, n) => s with
        {
            skillType = "heal",
            subKind = "cure",
            cureCount = 1 + n / 2,
            curePower = 20 + l,
            cureDegree = 1 + n,
            castMs = 500,
            cooldownMs = 10000 - 600 * n,
            targetRequired = false,
            targetScope = "self",
            castEfp = "skill/own_cast_green.efp",
            hitEfp = "skill/china/water_cureall_effect_a.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
        .. Chain(0, 4, "WATER_FLOW_A", "Hồi Lưu", "water_flow_a", Act.Heal, "Suối nguồn chảy trong người, cứ vài giây lại hồi Sinh lực.",
            (s, l, n) => s with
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
            targetScope = "self",
            castEfp = "skill/own_cast_green.efp",
            hitEfp = "skill/own_heal_green.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
        .. Chain(0, 5, "WATER_HEAL_B", "Liên Hoàn Thủy", "water_heal_b", Act.Heal, "Một giọt nước lượn quanh bạn rồi trở về, và vết thương khép lại.",
            (s, l, n) => s with
        {
            skillType = "heal",
            healAmount = (int)(300 + 0.22f * Curve.Health(l)),
            aoeShape = "chain",
            aoeRadius = 120,
            maxTargets = 4 + n / 4,
            secondaryDmgPct = 80,
            range = 120,
            castMs = 500,
            cooldownMs = 14000,
            mpCost = s.mpCost * 3 / 2,
            targetRequired = false,
            targetScope = "self",
            castEfp = "skill/own_cast_green.efp",
            projEfp = "skill/china/water_hpheal_line_a.efp",
            hitEfp = "skill/china/water_hpheal_effect_b.efp",
            sfxCast = "csk_heal_ready_a.wav",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
        .. Chain(0, 6, "WATER_CANCEL_B", "Thực Giáp Thủy", "water_cancel_b", Act.WaterCancel, "Nước ngấm vào áo giáp: đòn nào cũng vào sâu hơn.",
            (s, l, n) => s with
        {
            skillType = "debuff",
            statusEffect = "division",
            debuffPhyDefPct = 14 + 2 * n,
            debuffMagDefPct = 14 + 2 * n,
            statusChancePct = 80,
            statusDurationSec = 12,
            range = 140,
            castMs = 300,
            cooldownMs = 15000,
            castEfp = "skill/own_cast_green.efp",
            projEfp = "skill/china/water_juhwa_shot_a.efp",
            hitEfp = "skill/china/water_juhwa_hit_a.efp",
            sfxHit = "csk_cold_binggong_fly.wav",
            effectEvents = Drops(320)
        }),
        .. Chain(0, 7, "WATER_GREAT_A", "Thánh Thủy Liên Hoa", "water_great_a", Act.Heal,
            "Đóa sen nước nở quanh bạn, và mưa của nó chữa lành mọi vết thương.", (s, l, n) => After(s, 0, 2) with
        {
            skillType = "heal",
            healAmount = (int)(0.07f * Curve.Health(l)),
            buffDurationSec = 20,
            dotIntervalMs = 2500,
            buffFamily = "water_lily",
            statusResistPct = 20 + 3 * n,
            castMs = 500,
            readyAid = 0,
            shotAid = GreatSpell,
            cooldownMs = 45000,
            mpCost = s.mpCost * 3 / 2,
            targetRequired = false,
            targetScope = "self",
            castEfp = "skill/own_cast_green.efp",
            hitEfp = "skill/own_great_water.efp",
            sfxCast = "csk_heal_ready_a.wav",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
        .. Chain(1, 0, "WATER_PASSIVE_A", "Tĩnh Tâm", "water_passive_a", Act.Passive, "Thêm Nội lực tối đa.", (s, l, n) => Passive(s) with
        {
            mpPassiveBonus = 15 + Share(Curve.Health(l), n, 1.5f, 0.3f),
            magDefBonus = Share(Curve.Defence(l), n, 3, 0.5f),
            phyDmgBonusPct = 1 + n / 3
        }),
        .. Chain(1, 1, "WATER_LIFE_A", "Trường Sinh", "water_life_a", Act.Passive, "Thêm Sinh lực tối đa.", (s, l, n) => Passive(s) with
        {
            hpPassiveBonus = Share(Curve.Health(l), n, 10, 0.5f),
            magDefBonus = Share(Curve.Defence(l), n, 3, 0.5f),
            statusResistPct = 2 + 2 * n
        }),
        .. Chain(1, 3, "WATER_RESURRECTION_A", "Hoàn Hồn", "water_resurrection_a", Act.Heal, "Dòng nước trả lại sức sống cho người sắp ngã.",
            (s, l, n) => s with
        {
            skillType = "heal",
            subKind = "resurrect",
            resTargetMaxLv = Math.Min(20 + 8 * n, Curve.MaxLevel),
            resHpMpPct = 10 + 5 * n,
            resExpRestorePct = 10 + 5 * n,
            range = 120,
            castMs = 1800,
            cooldownMs = 120000 - 9000 * n,
            mpCost = s.mpCost * 2,
            targetRequired = false,
            targetScope = "self",
            castEfp = "skill/own_cast_green.efp",
            hitEfp = "skill/china/water_resurrection_effect_a.efp",
            sfxCast = "csk_heal_ready_a.wav",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
    ];
}
