/*
 * Describes a mage's mastery as data: four rows of skills for fire, lightning, earth and ice,
 * mixing attacks, curses, buffs and passives. Make lists them as Chain calls, and each lambda
 * works in stages. It starts from s, often passed through Attack, Buff or Passive, then overrides
 * fields in a with block. Many skills finish with In, which receives two element strings, while
 * Vẫn Tinh finishes with Great. Rows names the rows that the chains are numbered against, and
 * Quake picks the effect file for Địa Liệt. No state is kept between calls, so the numbers come
 * from l, n, the constants and the helpers.
 */
namespace GameData;

/// <summary>
/// The constructor hands fixed values to Mastery, including a final "twohand_staff" that Water does
/// not pass. Quake, at the end of the class, returns the 'a' file while n is below 5 and the 'b'
/// file from 5 on, so n = 4 gives 'a' and n = 5 gives 'b'. Địa Liệt calls it twice, for hitEfp and
/// for the followEfp of its shot step, which keeps both on the same variant. Hỏa Diệm, Lôi Bão, Uy
/// Hiếp and Thuẫn Địa write the same n &lt; 5 test inline, so moving the switch for the whole
/// mastery means editing those four as well.
/// </summary>
sealed class Wizard() : Mastery(514, 1, 1, "Pháp Sư", "europe/eu_wizard", [11], "#FFB070", "twohand_staff")
{
    /// <summary>He has four elements to learn.</summary>
    protected override float Price => 0.7f;

    /// <summary>
    /// The position of each entry matches the first argument of the Chain calls in Make: 0 fire, 1
    /// lightning, 2 earth, 3 ice. Reordering the entries without renumbering the chains would put
    /// skills under the wrong heading. The row does not set a skill's element; the strings given to
    /// In do. Pháp Thuẫn stands in row 2 but is passed "water_a" and "ice", and Khống Sinh in the
    /// same row is passed "mental_a" and "dark", so moving a chain to another row leaves its
    /// element as it was. Row 1 starts at place 1, while the other three start at 0.
    /// </summary>
    protected override (string, string)[] Rows =>
    [
        ("Lửa", "skill/europe/wizard_firea_point_a"), ("Lôi", "skill/europe/wizard_psychica_light_a"), ("Đất", "skill/europe/wizard_eartha_area_a"),
        ("Băng", "skill/europe/wizard_colda_area_a")
    ];

    /// <summary>
    /// The brackets around each with expression are required, because In and Great must be called
    /// on the finished copy. Attack chains leave cooldownMs out of their blocks and set isMagic
    /// themselves; a new spell that forgets it keeps whatever Attack left. Evaluation order counts:
    /// mpShieldPct = 15 + 5 * n / 2 multiplies first, so n = 3 gives 22, where halving n first
    /// would give 20. Fear lasts 5 + n * 0.5f seconds, which keeps the half: 5.5 at n = 1. Some
    /// values shrink as n grows: the hpPctPenalty of Khống Sinh is 20 at n = 0, 10 at n = 5 and
    /// would reach zero at n = 10.
    /// </summary>
    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "WIZARD_FIREA_POINT_A", "Hỏa Cầu", "wizard_firea_point_a", Act.FireBolt, "Quả cầu lửa đơn giản mà mọi pháp sư bắt đầu từ đó.",
            (s, l, n) => (Attack(s, n, 225, 6500) with
        {
            isMagic = true,
            castMs = 900,
            range = 150,
            projEfp = "skill/own_bolt_fire.efp",
            hitEfp = "hiteffect/hit_4_fire_hit_a.efp",
            damageEfp = "hiteffect/hit_4_fire_hit_a.efp",
            sfxCast = "usk_wizard_fire_ready_a.wav"
        }).In("fire_a", "fire")),
        .. Chain(0, 1, "WIZARD_FIREA_POINT_B", "Thiên Thạch", "wizard_firea_point_b", Act.Meteor, "Một ngôi sao rơi đúng chỗ bạn chỉ.",
            (s, l, n) => (Attack(s, n, 110, 12000) with
        {
            isMagic = true,
            prepMs = 500,
            castMs = 500,
            waitAid = Holding,
            range = 150,
            aoeRadius = 30,
            maxTargets = 3,
            secondaryDmgPct = 15,
            shakeCam = 1,
            vfxKind = "meteor",
            projEfp = "skill/europe/wizard_fire_bolt_b.efp",
            hitEfp = "skill/europe/wizard_fire_bolt_hit_b.efp",
            damageEfp = "hiteffect/hit_4_fire_hit_d.efp",
            sfxCast = "usk_wizard_fire_ready_a.wav"
        }).In("fire_a", "fire")),
        .. Chain(0, 2, "WIZARD_FIREA_TRAP_A", "Bẫy Lửa", "wizard_firea_trap_a", Act.FireTrap, "Đặt xuống, đi chỗ khác, nghe tiếng nổ.",
            (s, l, n) => (Attack(s, n, 180, 12000) with
        {
            isMagic = true,
            subKind = "trap",
            castMs = 700,
            aoeRadius = 70,
            aoeWidth = 50,
            maxTargets = 5,
            buffDurationSec = 120,
            targetRequired = false,
            secondaryDmgPct = 15,
            buffEfp = "skill/europe/wizard_fire_trap_a.efp",
            hitEfp = "skill/europe/wizard_fire_trap_hit_a.efp",
            damageEfp = "hiteffect/hit_4_fire_hit_d.efp",
            sfxCast = "usk_wizard_fire_ready_a.wav"
        }).In("fire_a", "fire")),
        .. Chain(0, 3, "WIZARD_FIREA_SPRAY_A", "Hỏa Diệm", "wizard_firea_spray_a", Act.FireSpray, "Ngọn lửa dài quét ngang trước mặt.",
            (s, l, n) => (Attack(s, n, 85, 24000) with
        {
            isMagic = true,
            castMs = 400,
            aoeShape = "front_cone",
            aoeRadius = 90,
            aoeWidth = 50,
            maxTargets = 4,
            hitCount = 5,
            range = 90,
            secondaryDmgPct = 15,
            waitAid = 27,
            statusEffect = "combust",
            statusChancePct = 25,
            statusDurationSec = 6 + n,
            dotDmgPerSec = Lasting(l, n, 8),
            hitEfp = $"skill/europe/wizard_fire_blow_{(n < 5 ? 'a' : 'b')}.efp",
            damageEfp = "hiteffect/hit_4_fire_hit_a.efp"
        }).In("fire_a", "fire")),
        .. Chain(0, 4, "WIZARD_SPIRITP_FIRE_A", "Hỏa Tâm", "wizard_spiritp_fire_a", Act.Passive, "Phép Lửa của bạn mạnh hơn.",
            (s, l, n) => Passive(s) with { magDmgBonusPct = 4 + 2 * n }),
        .. Chain(0, 5, "WIZARD_MANAP_RANGE_A", "Viễn Pháp", "wizard_manap_range_a", Act.Passive, "Phép của bạn bay xa hơn.",
            (s, l, n) => Passive(s) with { rangeBonus = 10 + 5 * n }),
        .. Chain(0, 6, "WIZARD_FIREA_DETECT_A", "Hỏa Nhãn", "wizard_firea_detect_a", Act.FireSight,
            "Vòng lửa soi rõ kẻ ẩn nấp và chỗ hiểm của mọi kẻ địch.", (s, l, n) => (Buff(s, 60 + 8 * n, "fire_eye") with
        {
            subKind = "detect",
            cureDegree = 1 + n / 2,
            aoeRadius = 100 + 10 * n,
            critBonus = 6 + 2 * n,
            targetScope = "self",
            cooldownMs = 45000,
            hitEfp = "skill/europe/wizard_fire_detect_a.efp",
            buffEfp = "skill/own_hoop_fire.efp"
        }).In("fire_a", "fire")),
        .. Chain(0, 7, "WIZARD_FIREA_STAR_A", "Vẫn Tinh", "wizard_firea_star_a", Act.Steps, "Bạn gọi một ngôi sao, và nó đến thật.",
            (s, l, n) => (Attack(s, n, 330, 45000) with
        {
            isMagic = true,
            range = 150,
            aoeRadius = 50,
            maxTargets = 8,
            secondaryDmgPct = 10,
            statusEffect = "burn",
            statusChancePct = 60,
            statusDurationSec = 6,
            dotDmgPerSec = Lasting(l, n, 12),
            reqGroupId = 51402,
            reqGroupLevel = 3,
            castEfp = "skill/europe/skill_cast_foot_fire_a.efp",
            hitEfp = "hiteffect/hit_4_fire_hit_d.efp",
            damageEfp = "hiteffect/hit_4_fire_hit_d.efp",
            sfxCast = "usk_wizard_fire_ready_a.wav",
            sfxHit = "usk_wizard_fire_hit_b.wav"
        }).Great("skill/own_great_wizard.efp", before: 900)),

        .. Chain(1, 1, "WIZARD_PSYCHICA_LIGHT_A", "Liên Lôi", "wizard_psychica_light_a", Act.ChainLightning, "Tia sét nhảy qua ba kẻ địch.",
            (s, l, n) => (Attack(s, n, 112, 10000) with
        {
            isMagic = true,
            castMs = 700,
            range = 150,
            maxTargets = 3,
            aoeRadius = 45,
            aoeShape = "chain",
            secondaryDmgPct = 15,
            castColorHex = "#FFE98A",
            hitColorHex = "#FFE98A",
            projEfp = "skill/europe/wizard_light_lighting_c.efp",
            hitEfp = "hiteffect/hit_4_lightning_hit_a.efp",
            damageEfp = "hiteffect/hit_4_spirit_a.efp",
            sfxHit = "usk_wizard_light_hit_a.wav"
        }).In("lighting_a", "lightning")),
        .. Chain(1, 2, "WIZARD_PSYCHICA_TELEPORT_A", "Dịch Ảnh", "wizard_psychica_teleport_a", Act.Blink, "Chớp mắt, và bạn đứng xa hơn một chút.",
            (s, l, n) => s with
        {
            skillType = "buff",
            subKind = "teleport",
            actionOverlap = true,
            range = 150 + 8 * n,
            cooldownMs = 14000 - 800 * n,
            targetRequired = false,
            targetScope = "self",
            castColorHex = "#FFE98A",
            castEfp = "skill/europe/wizard_light_teleport_a.efp",
            sfxHit = "usk_wizard_light_untouch_a.wav"
        }),

        .. Chain(1, 3, "WIZARD_PSYCHICA_AREA_A", "Lôi Bão", "wizard_psychica_area_a", Act.LightArea, "Sét đánh mãi vào một chỗ.",
            (s, l, n) => (Attack(s, n, 85, 45000) with
        {
            isMagic = true,
            castMs = 900,
            range = 150,
            aoeRadius = 45,
            maxTargets = 5,
            secondaryDmgPct = 15,
            knockbackDist = 20,
            shakeCam = 1,
            castColorHex = "#FFE98A",
            hitColorHex = "#FFE98A",
            hitEfp = $"skill/europe/wizard_light_charged_{(n < 5 ? 'a' : 'b')}.efp",
            damageEfp = "hiteffect/hit_4_lightning_hit_a.efp"
        }).In("lighting_a", "lightning")),
        .. Chain(1, 4, "WIZARD_PSYCHICA_UNTOUCH_A", "Uy Hiếp", "wizard_psychica_untouch_a", Act.Fear, "Mắt bạn lóe sáng, và chúng bỏ chạy.",
            (s, l, n) => (s with
        {
            skillType = "debuff",
            castMs = 500,
            aoeShape = "self_circle",
            aoeRadius = 60,
            maxTargets = 3 + n / 2,
            targetRequired = false,
            statusEffect = "fear",
            statusDurationSec = 5 + n * 0.5f,
            cooldownMs = 25000,
            castColorHex = "#FFE98A",
            hitColorHex = "#FFE98A",
            hitEfp = $"skill/europe/wizard_light_shock_{(n < 5 ? 'a' : 'b')}.efp",
            damageEfp = "hiteffect/hit_4_dark_hit_a.efp"
        }).In("lighting_a", "lightning")),
        .. Chain(1, 5, "WIZARD_SPIRITP_PSYCHIC_A", "Lôi Tâm Pháp", "wizard_spiritp_psychic_a", Act.Passive, "Phép Lôi của bạn mạnh hơn.",
            (s, l, n) => Passive(s) with { magDmgBonusPct = 4 + 2 * n }),
        .. Chain(1, 6, "WIZARD_PSYCHICA_LIGHT_B", "Lôi Long", "wizard_psychica_light_b", Act.ChainLightning,
            "Con rồng sét lượn qua bốn kẻ địch, và kẻ nào cũng nhớ nó.", (s, l, n) => (Attack(s, n, 165, 16000) with
        {
            isMagic = true,
            castMs = 900,
            range = 150,
            maxTargets = 4,
            aoeRadius = 60,
            aoeShape = "chain",
            secondaryDmgPct = 15,
            statusEffect = "shock",
            statusChancePct = 40,
            statusDurationSec = 6,
            castColorHex = "#FFE98A",
            hitColorHex = "#FFE98A",
            projEfp = "skill/europe/wizard_light_lighting_c.efp",
            hitEfp = "hiteffect/hit_4_break_a.efp",
            damageEfp = "hiteffect/hit_4_break_a.efp",
            sfxHit = "csk_light_bolt_hit.wav"
        }).In("lighting_a", "lightning")),

        .. Chain(2, 0, "WIZARD_EARTHA_BARRIER_A", "Thuẫn Địa", "wizard_eartha_area_a", Act.Buff,
            "Đất đá bay quanh và hứng bớt đòn đánh.", (s, l, n) => (Buff(s, 300, "earth_barrier") with
        {
            phyAbsorbPct = 50 + 2 * n,
            magDefBonus = Share(Curve.Defence(l), n, 10, 1),
            castColorHex = "#D8A25A",
            effectEvents =
            [
                new() { phase = "ACT_S", actType = "AT_ONE_FOLLOW", efpPath = "skill/europe/wizard_earth_barrier_a.efp" },
                new() { phase = "ACT_L", actType = "AT_LOOP", efpPath = $"skill/europe/wizard_earth_barrier_keep_{(n < 5 ? 'a' : 'b')}.efp" }
            ],
            sfxHit = "csk_defense_ready_a.wav"
        }).In("earth_a", "earth")),
        .. Chain(2, 1, "WIZARD_EARTHA_POINT_A", "Thạch Trùy", "wizard_eartha_point_a", Act.Steps, "Một tảng đá bay đi và không hề xin lỗi.",
            (s, l, n) => (Attack(s, n, 132, 12000) with
        {
            isMagic = true,
            castMs = 800,
            durMs = 400,
            range = 150,
            knockbackDist = 12,
            statusChancePct = 35,
            castColorHex = "#D8A25A",
            hitColorHex = "#D8A25A",
            projEfp = "skill/own_boulder.efp",
            hitEfp = "hiteffect/hit_4_earth_hit_a.efp",
            sfxHit = "cm_gyo_thud.wav",
            shotSteps = [new() { dmgEvent = true, followEfp = "skill/europe/wizard_earth_ground_a.efp" }]
        }).In("earth_a", "earth")),
        .. Chain(2, 2, "WIZARD_EARTHA_SPLIT_A", "Địa Liệt", "wizard_eartha_split_a", Act.Steps, "Đất nứt ra dưới chân chúng.",
            (s, l, n) => (Attack(s, n, 108, 18000) with
        {
            isMagic = true,
            castMs = 900,
            durMs = 400,
            range = 150,
            aoeRadius = 45,
            maxTargets = 5,
            secondaryDmgPct = 15,
            statusEffect = "stone",
            statusChancePct = 25,
            statusDurationSec = 4,
            shakeCam = 2,
            castColorHex = "#D8A25A",
            hitColorHex = "#D8A25A",
            hitEfp = Quake(n),
            shotSteps = [new() { dmgEvent = true, followEfp = Quake(n), actType = "AT_TARGET" }],
            damageEfp = "hiteffect/hit_4_earth_hit_a.efp",
            sfxHit = "cm_beye_thud.wav"
        }).In("earth_a", "earth")),
        .. Chain(2, 3, "WIZARD_MENTALA_DAMAGEUP_A", "Khống Sinh", "wizard_mentala_damageup_a", Act.Buff,
            "Đổi một phần Sinh lực lấy phép mạnh hơn.", (s, l, n) => (Buff(s, 300, "life_control") with
        {
            magDmgBonusPct = 5 + n / 2,
            magAtkBonus = 1 + l / 4,
            hpPctPenalty = 20 - 2 * n,
            targetScope = "self",
            reqWeaponStay = true,
            effectEvents =
            [
                new() { phase = "ACT_S", actType = "AT_ONE_FOLLOW", efpPath = "skill/europe/wizard_light_control_apply_a.efp" },
                new() { phase = "ACT_L", actType = "AT_LOOP", efpPath = "skill/europe/wizard_light_control_loop_a.efp" }
            ],
            sfxHit = "csk_fire_ready.wav"
        }).In("mental_a", "dark")),
        .. Chain(2, 4, "WIZARD_SPIRITP_EARTH_A", "Thổ Tâm", "wizard_spiritp_earth_a", Act.Passive, "Phép Đất của bạn mạnh hơn.",
            (s, l, n) => Passive(s) with { magDmgBonusPct = 4 + 2 * n }),
        .. Chain(2, 5, "WIZARD_MANAA_SHIELD_A", "Pháp Thuẫn", "wizard_manaa_shield_a", Act.Buff,
            "Nội lực hứng thay một phần sát thương, chừng nào còn Nội lực.", (s, l, n) => (Buff(s, 300, "mana_shield") with
        {
            subKind = "mp_shield",
            mpShieldPct = 15 + 5 * n / 2,
            targetScope = "self",
            castColorHex = "#6FB8FF",
            hitColorHex = "#6FB8FF",
            hitEfp = "skill/own_ward_mana.efp",
            buffEfp = "skill/own_buff_mana.efp",
            sfxHit = "csk_defense_ready_a.wav"
        }).In("water_a", "ice")),
        .. Chain(2, 6, "WIZARD_EARTHA_ABNORMAL_A", "Rễ Đất", "wizard_eartha_abnormal_a", Act.Curse,
            "Rễ cây trồi lên giữ chân cả bầy, dù chúng còn ở xa.", (s, l, n) => (s with
        {
            skillType = "debuff",
            subKind = "debuff",
            castMs = 700,
            range = 170,
            aoeRadius = 50,
            maxTargets = 4 + n / 2,
            cureDegree = 1 + n / 2,
            statusEffect = "root",
            statusChancePct = 85,
            statusDurationSec = 7 + n * 0.6f,
            cooldownMs = 25000,
            castColorHex = "#D8A25A",
            hitColorHex = "#D8A25A",
            hitEfp = "skill/own_groundring_earth.efp",
            sfxHit = "cm_beye_thud.wav"
        }).In("earth_a", "earth")),

        .. Chain(3, 0, "WIZARD_COLDA_POINT_A", "Băng Châm", "wizard_colda_point_a", Act.IceBolts, "Một mũi băng mỏng, bay rất thẳng.",
            (s, l, n) => (Attack(s, n, 125, 5000) with
        {
            isMagic = true,
            castMs = 600,
            range = 150,
            statusEffect = "frostbite",
            statusChancePct = 60,
            statusDurationSec = 6,
            castColorHex = "#8FDCFF",
            hitColorHex = "#8FDCFF",
            projEfp = "skill/europe/wizard_cold_bolt_a.efp",
            damageEfp = "hiteffect/hit_4_cold_hit_a.efp",
            sfxCast = "usk_wizard_cold_ready_a.wav"
        }).In("water_a", "ice")),
        .. Chain(3, 1, "WIZARD_COLDA_POINT_B", "Băng Tiễn", "wizard_colda_point_b", Act.IceBolts, "Ba mũi băng, mũi đầu làm cóng.",
            (s, l, n) => (Attack(s, n, 85, 15000) with
        {
            isMagic = true,
            castMs = 700,
            range = 150,
            statusEffect = "frostbite",
            statusChancePct = 80,
            statusDurationSec = 8,
            castColorHex = "#8FDCFF",
            hitColorHex = "#8FDCFF",
            projEfp = "skill/own_bolt_ice.efp",
            damageEfp = "hiteffect/hit_4_cold_hit_a.efp",
            sfxCast = "usk_wizard_cold_ready_a.wav"
        }).In("water_a", "ice")),
        .. Chain(3, 2, "WIZARD_COLDA_AREA_A", "Bão Tuyết", "wizard_colda_area_a", Act.IceField, "Tuyết và băng phủ kín cả bãi.",
            (s, l, n) => (Attack(s, n, 100, 34000) with
        {
            isMagic = true,
            castMs = 1000,
            range = 150,
            aoeRadius = 50,
            maxTargets = 6,
            secondaryDmgPct = 15,
            freezeChancePct = 15,
            shakeCam = 1,
            castColorHex = "#8FDCFF",
            hitColorHex = "#8FDCFF",
            hitEfp = "skill/europe/wizard_cold_snow_b.efp",
            damageEfp = "hiteffect/hit_4_cold_hit_a.efp",
            sfxCast = "usk_wizard_cold_ready_a.wav"
        }).In("water_a", "ice")),
        .. Chain(3, 3, "WIZARD_COLDA_MANADRY_A", "Rối Trí", "wizard_colda_manadry_a", Act.Panic,
            "Lạnh chạy dọc sống lưng: chúng rối trí và lao vào bạn.", (s, l, n) => (s with
        {
            skillType = "debuff",
            castMs = 500,
            range = 150,
            aoeRadius = 40,
            maxTargets = 4,
            statusEffect = "panic",
            statusChancePct = 80,
            statusDurationSec = 12 + n,
            cooldownMs = 20000,
            castColorHex = "#8FDCFF",
            hitColorHex = "#8FDCFF",
            sfxCast = "usk_wizard_cold_ready_a.wav"
        }).In("water_a", "ice")),
        .. Chain(3, 4, "WIZARD_SPIRITP_COLD_A", "Băng Tâm", "wizard_spiritp_cold_a", Act.Passive, "Phép Băng của bạn mạnh hơn.",
            (s, l, n) => Passive(s) with { magDmgBonusPct = 4 + 2 * n }),
        .. Chain(3, 5, "WIZARD_MANAP_DECREASE_A", "Tiết Pháp", "wizard_manap_decrease_a", Act.Passive, "Phép của bạn tốn ít Nội lực hơn.",
            (s, l, n) => Passive(s) with { manaReducePct = 4 + 2 * n }),
        .. Chain(3, 6, "WIZARD_COLDA_INVISIBLE_A", "Ẩn Băng", "wizard_colda_invisible_a", Act.Stealth,
            "Băng khép lại quanh bạn, và khi nó vỡ thì chẳng còn ai ở đó.", (s, l, n) => (Buff(s, 15 + 2 * n, "stealth") with
        {
            subKind = "stealth",
            cureDegree = 1 + n / 2,
            speedBonusPct = -30 + 2 * n,
            reqWeaponStay = true,
            targetScope = "self",
            cooldownMs = 60000,
            castColorHex = "#8FDCFF",
            hitColorHex = "#8FDCFF",
            hitEfp = "skill/europe/wizard_cold_invisible_a.efp",
            sfxHit = "usk_wizard_cold_area_a.wav"
        }).In("water_a", "ice")),
    ];

    /// <summary>From the sixth level on crags break out of the ground.</summary>
    static string Quake(int n) => $"skill/europe/wizard_earth_shock_{(n < 5 ? 'a' : 'b')}.efp";
}
