namespace GameData;

sealed class Wizard() : Mastery(514, 1, 1, "Pháp Sư", "europe/eu_wizard", [11], "#FFB070", "twohand_staff")
{
    protected override (string, string)[] Rows =>
    [
        ("Lửa", "skill/europe/wizard_firea_point_a"), ("Lôi", "skill/europe/wizard_psychica_light_a"), ("Đất", "skill/europe/wizard_eartha_area_a"),
        ("Băng", "skill/europe/wizard_colda_area_a")
    ];

    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "WIZARD_FIREA_POINT_A", "Hỏa Cầu", "wizard_firea_point_a", Act.FireBolt, "Quả cầu lửa đơn giản mà mọi pháp sư bắt đầu từ đó.",
            "The simple ball of fire that every wizard begins with.", (s, l, n) => Attack(s, n, 140, 4000) with
        {
            isMagic = true,
            castMs = 900,
            range = 150,
            castEfp = "skill/own_cast_fire.efp",
            handEfp = "skill/own_hand_fire.efp",
            projEfp = "skill/own_bolt_fire.efp",
            hitEfp = "hiteffect/hit_4_fire_hit_a.efp",
            damageEfp = "hiteffect/hit_4_fire_hit_a.efp",
            sfxCast = "usk_wizard_fire_ready_a.wav"
        }),
        .. Chain(0, 1, "WIZARD_FIREA_POINT_B", "Thiên Thạch", "wizard_firea_point_b", Act.Meteor, "Một ngôi sao rơi đúng chỗ bạn chỉ.",
            "A star falls right where you point.", (s, l, n) => Attack(s, n, 110, 12000) with
        {
            isMagic = true,
            castMs = 900,
            range = 150,
            aoeRadius = 30,
            maxTargets = 3,
            secondaryDmgPct = 15,
            shakeCam = 1,
            vfxKind = "meteor",
            castEfp = "skill/own_cast_fire.efp",
            projEfp = "skill/own_bolt_fire.efp",
            hitEfp = "skill/own_ground_fire.efp",
            damageEfp = "hiteffect/hit_4_fire_hit_d.efp",
            sfxCast = "usk_wizard_fire_ready_a.wav"
        }),
        .. Chain(0, 2, "WIZARD_FIREA_TRAP_A", "Bẫy Lửa", "wizard_firea_trap_a", Act.FireTrap, "Đặt xuống, đi chỗ khác, nghe tiếng nổ.",
            "Put it down, walk away, listen to the bang.", (s, l, n) => Attack(s, n, 180, 12000) with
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
            castEfp = "skill/own_cast_fire.efp",
            buffEfp = "skill/own_cast_fire.efp",
            hitEfp = "skill/own_outburst_fire.efp",
            damageEfp = "hiteffect/hit_4_fire_hit_d.efp",
            sfxCast = "usk_wizard_fire_ready_a.wav"
        }),
        .. Chain(0, 3, "WIZARD_FIREA_SPRAY_A", "Hỏa Diệm", "wizard_firea_spray_a", Act.FireSpray, "Ngọn lửa dài quét ngang trước mặt.",
            "A long flame sweeps across the front.", (s, l, n) => Attack(s, n, 85, 24000) with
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
            castEfp = "skill/own_cast_fire.efp",
            hitEfp = "skill/own_stream_fire.efp",
            damageEfp = "hiteffect/hit_4_fire_hit_a.efp"
        }),
        .. Chain(0, 4, "WIZARD_SPIRITP_FIRE_A", "Hỏa Tâm", "wizard_spiritp_fire_a", Act.Passive, "Phép Lửa của bạn mạnh hơn.",
            "Your fire burns hotter.", (s, l, n) => Passive(s) with { magDmgBonusPct = 4 + 2 * n }),
        .. Chain(0, 5, "WIZARD_MANAP_RANGE_A", "Viễn Pháp", "wizard_manap_range_a", Act.Passive, "Phép của bạn bay xa hơn.",
            "Your magic reaches farther.", (s, l, n) => Passive(s) with { rangeBonus = 10 + 5 * n }),

        .. Chain(1, 1, "WIZARD_PSYCHICA_LIGHT_A", "Liên Lôi", "wizard_psychica_light_a", Act.ChainLightning, "Tia sét nhảy qua ba kẻ địch.",
            "The bolt jumps through three enemies.", (s, l, n) => Attack(s, n, 112, 10000) with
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
            castEfp = "skill/own_cast_lightning.efp",
            handEfp = "skill/own_hand_lightning.efp",
            projEfp = "skill/own_bolt_lightning.efp",
            hitEfp = "hiteffect/hit_4_lightning_hit_a.efp",
            damageEfp = "hiteffect/hit_4_lightning_hit_a.efp",
            sfxHit = "usk_wizard_light_hit_a.wav"
        }),
        .. Chain(1, 2, "WIZARD_PSYCHICA_TELEPORT_A", "Dịch Ảnh", "wizard_psychica_teleport_a", Act.Blink, "Chớp mắt, và bạn đứng xa hơn một chút.",
            "Blink, and you stand a little farther away.", (s, l, n) => s with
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
            "Lightning strikes one place again and again.", (s, l, n) => Attack(s, n, 85, 45000) with
        {
            isMagic = true,
            castMs = 900,
            range = 150,
            aoeRadius = 45,
            maxTargets = 5,
            secondaryDmgPct = 15,
            shakeCam = 1,
            castColorHex = "#FFE98A",
            hitColorHex = "#FFE98A",
            castEfp = "skill/own_cast_lightning.efp",
            handEfp = "skill/own_hand_lightning.efp",
            hitEfp = "hiteffect/hit_4_lightning_attack_a.efp",
            damageEfp = "hiteffect/hit_4_lightning_hit_a.efp"
        }),
        .. Chain(1, 4, "WIZARD_PSYCHICA_UNTOUCH_A", "Uy Hiếp", "wizard_psychica_untouch_a", Act.Fear, "Mắt bạn lóe sáng, và chúng bỏ chạy.",
            "Your eyes flash, and they run.", (s, l, n) => s with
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
            castEfp = "skill/own_cast_lightning.efp",
            hitEfp = "skill/own_groundring_lightning.efp",
            damageEfp = "hiteffect/hit_4_dark_hit_a.efp"
        }),
        .. Chain(1, 5, "WIZARD_SPIRITP_PSYCHIC_A", "Lôi Tâm Pháp", "wizard_spiritp_psychic_a", Act.Passive, "Phép Lôi của bạn mạnh hơn.",
            "Your lightning strikes harder.", (s, l, n) => Passive(s) with { magDmgBonusPct = 4 + 2 * n }),

        .. Chain(2, 0, "WIZARD_EARTHA_BARRIER_A", "Thuẫn Địa", "wizard_eartha_area_a", Act.Buff,
            "Đất đá bay quanh và hứng bớt đòn đánh.", "Earth and stones fly around you and soften the blows.",
            (s, l, n) => Buff(s, 300, "earth_barrier") with
        {
            phyAbsorbPct = 50 + 2 * n,
            castColorHex = "#D8A25A",
            castEfp = "skill/own_cast_earth.efp",
            hitEfp = "skill/own_groundring_earth.efp",
            buffEfp = "skill/own_buff_earth.efp",
            sfxHit = "csk_defense_ready_a.wav"
        }),
        .. Chain(2, 1, "WIZARD_EARTHA_POINT_A", "Thạch Trùy", "wizard_eartha_point_a", Act.Steps, "Một tảng đá bay đi và không hề xin lỗi.",
            "A rock flies off and doesn't apologize.", (s, l, n) => Attack(s, n, 132, 12000) with
        {
            isMagic = true,
            castMs = 800,
            durMs = 400,
            range = 150,
            knockbackDist = 12,
            statusChancePct = 35,
            castColorHex = "#D8A25A",
            hitColorHex = "#D8A25A",
            castEfp = "skill/own_cast_earth.efp",
            projEfp = "skill/own_boulder.efp",
            hitEfp = "hiteffect/hit_4_earth_hit_a.efp",
            sfxHit = "cm_gyo_thud.wav"
        }),
        .. Chain(2, 2, "WIZARD_EARTHA_SPLIT_A", "Địa Liệt", "wizard_eartha_split_a", Act.Steps, "Đất nứt ra dưới chân chúng.",
            "The earth splits under their feet.", (s, l, n) => Attack(s, n, 108, 18000) with
        {
            isMagic = true,
            castMs = 900,
            durMs = 400,
            range = 150,
            aoeRadius = 45,
            maxTargets = 5,
            secondaryDmgPct = 15,
            statusEffect = "knockdown",
            statusChancePct = 30,
            shakeCam = 2,
            castColorHex = "#D8A25A",
            hitColorHex = "#D8A25A",
            castEfp = "skill/own_cast_earth.efp",
            hitEfp = "skill/own_groundring_earth.efp",
            damageEfp = "hiteffect/hit_4_earth_hit_a.efp",
            sfxHit = "cm_beye_thud.wav"
        }),
        .. Chain(2, 3, "WIZARD_MENTALA_DAMAGEUP_A", "Khống Sinh", "wizard_mentala_damageup_a", Act.Buff,
            "Đổi một phần Sinh lực lấy phép mạnh hơn.", "Trade some of your HP for stronger magic.", (s, l, n) => Buff(s, 300, "life_control") with
        {
            magDmgBonusPct = 5 + n / 2,
            magAtkBonus = 1 + l / 4,
            hpPctPenalty = 20 - 2 * n,
            targetScope = "self",
            castEfp = "skill/own_cast_dark.efp",
            hitEfp = "skill/own_rise_blood.efp",
            sfxHit = "csk_fire_ready.wav"
        }),
        .. Chain(2, 4, "WIZARD_SPIRITP_EARTH_A", "Thổ Tâm", "wizard_spiritp_earth_a", Act.Passive, "Phép Đất của bạn mạnh hơn.",
            "Your stones hit harder.", (s, l, n) => Passive(s) with { magDmgBonusPct = 4 + 2 * n }),

        .. Chain(3, 1, "WIZARD_COLDA_POINT_B", "Băng Tiễn", "wizard_colda_point_b", Act.IceBolts, "Ba mũi băng, mũi đầu làm cóng.",
            "Three darts of ice, the first one chills.", (s, l, n) => Attack(s, n, 85, 15000) with
        {
            isMagic = true,
            castMs = 700,
            range = 150,
            statusEffect = "frostbite",
            statusChancePct = 80,
            statusDurationSec = 8,
            castColorHex = "#8FDCFF",
            hitColorHex = "#8FDCFF",
            castEfp = "skill/own_cast_ice.efp",
            handEfp = "skill/own_hand_ice.efp",
            projEfp = "skill/own_bolt_ice.efp",
            damageEfp = "hiteffect/hit_4_cold_hit_a.efp",
            sfxCast = "usk_wizard_cold_ready_a.wav"
        }),
        .. Chain(3, 2, "WIZARD_COLDA_AREA_A", "Bão Tuyết", "wizard_colda_area_a", Act.IceField, "Tuyết và băng phủ kín cả bãi.",
            "Snow and ice cover the whole field.", (s, l, n) => Attack(s, n, 100, 34000) with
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
            castEfp = "skill/own_cast_ice.efp",
            hitEfp = "skill/own_ground_ice.efp",
            damageEfp = "hiteffect/hit_4_cold_hit_a.efp",
            sfxCast = "usk_wizard_cold_ready_a.wav"
        }),
        .. Chain(3, 3, "WIZARD_COLDA_MANADRY_A", "Rối Trí", "wizard_colda_manadry_a", Act.Panic,
            "Lạnh chạy dọc sống lưng: chúng rối trí và hay đánh trượt.",
            "A shiver down the spine: dazed, they often miss.", (s, l, n) => s with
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
            castEfp = "skill/own_cast_ice.efp",
            sfxCast = "usk_wizard_cold_ready_a.wav"
        }),
        .. Chain(3, 4, "WIZARD_SPIRITP_COLD_A", "Băng Tâm", "wizard_spiritp_cold_a", Act.Passive, "Phép Băng của bạn mạnh hơn.",
            "Your ice bites deeper.", (s, l, n) => Passive(s) with { magDmgBonusPct = 4 + 2 * n }),
        .. Chain(3, 5, "WIZARD_MANAP_DECREASE_A", "Tiết Pháp", "wizard_manap_decrease_a", Act.Passive, "Phép của bạn tốn ít Nội lực hơn.",
            "Your magic costs less MP.", (s, l, n) => Passive(s) with { manaReducePct = 4 + 2 * n }),
    ];
}
