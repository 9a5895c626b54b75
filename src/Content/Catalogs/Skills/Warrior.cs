/*
 * Lists the warrior's skills in three rows: heavy blows and a taunt, then strengthening buffs with
 * one passive, then skills that need a shield. Make gives each Chain call a lambda that starts
 * from Blow, Buff or Passive and sets the rest in braces; the taunt alone fills the bare Skill
 * itself. Around widens two of the blows into a circle before the braces are applied. Numbers grow
 * with n directly or through Share over a Curve value, and no skill reads another's result. The
 * outcome is plain data: sounds, effects, chances and times.
 */
namespace GameData;

/// <summary>
/// The class adds no members of its own beyond the two overrides: Blow, Around, DrawnBack and
/// GreatBlow are all defined elsewhere, so changing one of them can alter the sword skills as well.
/// The weapon word that Sword and Warlock pass last is left out, which means Mastery's default
/// applies. Liệt Địa Trảm names the skill group it requires with the literal 51302, so a change of
/// the 513 here does not carry over to it.
/// </summary>
sealed class Warrior() : Mastery(513, 1, 0, "Chiến Binh", "europe/eu_warrior", [7, 8, 9], "#FFD9A0")
{
    /// <summary>
    /// Order is meaning here: the entry at place 0, 1 or 2 goes with the Chain calls that pass that
    /// number first. Each path ends in the key of the skill at column 0 of its row, so a new first
    /// skill usually means a new picture here. The last row is the shield's: its four skills all
    /// set reqShield, the passive Tay Khiên included, and no skill in the other two rows does. A
    /// skill moved between rows needs that flag looked at again.
    /// </summary>
    protected override (string, string)[] Rows =>
    [
        ("Kỹ năng Chiến đấu", "skill/europe/warrior_slash_a"), ("Kỹ năng Hỗ trợ", "skill/europe/warrior_guard_iron_a"),
        ("Khiên", "skill/europe/warrior_bash_a")
    ];

    /// <summary>
    /// A negative defBonus is a percentage, a positive one an amount. Khiên Hóa Gươm counts on
    /// that: -40 + 2 * n is -30 at n = 5 and would reach 0 at n = 20, where it stops being a loss.
    /// Stun and division state how long they last, while both knockdown skills give only a chance.
    /// Skills whose opening sound sits in effectEvents, such as Trảm Kích, leave sfxCast unset; the
    /// other blows use sfxCast. In Thân Đồng, 1 + n / 2 drops the half, so reflectDmgPct is 1 at n
    /// = 0 and n = 1, and 2 at n = 2.
    /// </summary>
    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "WARRIOR_SLASH_A", "Trảm Kích", "warrior_slash_a", Act.Steps, "Một nhát chém rộng, không hoa mỹ.",
            (s, l, n) => Blow(s, n, 150, 4500, contact: 450) with
        {
            range = 24,
            durMs = 600,
            aniGroup = "",
            minBonusDmg = Share(Curve.Attack(l), n, 8, 0.5f),
            maxBonusDmg = Share(Curve.Attack(l), n, 12, 0.5f),
            shotSteps = [new() { dmgEvent = true, slashEfp = "hiteffect/own_slash_steel.efp", slashRotDeg = 35, swingSfx = "battswordhit2.wav" }],
            hitEfp = "hiteffect/hit_3_critical.efp",
            effectEvents = [DrawnBack("battswordswing1.wav")],
            sfxHit = "battswordhit2.wav",
            bloodSplash = true,
            mirageTex = "vfx/etc_mirage_sword_smash",
            mirageHex = "#FFD9A0",
            mirageLen = 190,
            mirageAlpha = 0.8f
        }),
        .. Chain(0, 1, "WARRIOR_TAUNT_A", "Khiêu khích", "warrior_taunt_a", Act.Taunt, "Tiếng thét kéo mọi kẻ địch về phía bạn.", (s, l, n) => s with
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
            (s, l, n) => Blow(s, n, 116, 8000, action: 5, contact: 450) with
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
            mirageHex = "#FFD9A0",
            mirageLen = 210,
            mirageAlpha = 0.85f
        }),
        .. Chain(0, 3, "WARRIOR_CRUSH_A", "Phá Giáp Kích", "warrior_crush_a", Act.Steps, "Bổ thẳng vào chỗ giáp mỏng nhất: giáp nứt ra.",
            (s, l, n) => Blow(s, n, 136, 11000, contact: 450) with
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
            mirageHex = "#FFD9A0",
            mirageLen = 170,
            mirageAlpha = 0.8f
        }),
        .. Chain(0, 4, "WARRIOR_WHIRL_A", "Lốc Thép", "warrior_whirl_a", Act.Steps, "Xoay một vòng, ai đứng quanh đều trúng đòn.",
            (s, l, n) => Around(Blow(s, n, 104, 13000, action: 5, contact: 450), 42, 6, 15) with
        {
            durMs = 700,
            aniGroup = "",
            hitEfp = "skill/own_whirl_steel.efp",
            damageEfp = "hiteffect/hit_1_cut_smash.efp",
            sfxCast = "battswordswing1.wav",
            sfxHit = "battswordhit2.wav",
            bloodSplash = true,
            mirageTex = "vfx/etc_mirage_sword_smash",
            mirageHex = "#FFD9A0",
            mirageLen = 210,
            mirageAlpha = 0.85f
        }),
        .. Chain(0, 5, "WARRIOR_CHARGE_A", "Xung Phong", "warrior_charge_a", Act.Charge, "Lao thẳng vào kẻ địch và hất nó lùi lại.",
            (s, l, n) => Blow(s, n, 125, 13000, contact: 300) with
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
            (s, l, n) => Around(Blow(s, n, 120, 18000, action: 5, contact: 450), 50, 6, 10) with
        {
            durMs = 800,
            aniGroup = "",
            shakeCam = 2,
            statusEffect = "knockdown",
            statusChancePct = 45,
            hitEfp = "skill/own_groundring_earth.efp",
            shotSteps =
            [
                new()
                {
                    // One step carries both the damage and the wave of earth. The wave's reach
                    // comes from speed and life together: taken per second, 42 over 1100 ms is
                    // about 46, a little short of the 50 passed to Around. Whoever changes that 50
                    // should change one of these two as well, or the wave will no longer fit the
                    // ground it stands for. The thud belongs to this step and the drawn-back swing
                    // to the effect event, so each sound keeps its own moment.
                    dmgEvent = true, followEfp = "skill/own_wave_earth.efp", actType = "AT_MOV_OPTION", movSpeed = 42, optLifeMs = 1100,
                    swingSfx = "cm_beye_thud.wav"
                }
            ],
            damageEfp = "hiteffect/hit_4_earth_hit_a.efp",
            effectEvents = [DrawnBack("battswordswing1.wav")],
            sfxHit = "cm_gyo_thud.wav"
        }),
        .. Chain(0, 7, "WARRIOR_RIFT_A", "Liệt Địa Trảm", "warrior_rift_a", Act.Steps, "Một nhát bổ, và mặt đất mở miệng.",
            (s, l, n) => Blow(s, n, 300, 40000, GreatBlow, contact: 900) with
        {
            range = 24,
            durMs = 900,
            aniGroup = "",
            aoeRadius = 50,
            maxTargets = 8,
            secondaryDmgPct = 10,
            shakeCam = 3,
            statusEffect = "knockdown",
            statusChancePct = 70,
            reqGroupId = 51302,
            reqGroupLevel = 3,
            hitEfp = "skill/own_great_warrior.efp",
            shotSteps =
            [
                new() { dmgEvent = true, followEfp = "skill/own_great_warrior.efp", actType = "AT_TARGET", swingSfx = "cm_beye_thud.wav" }
            ],
            damageEfp = "hiteffect/hit_4_fire_hit_d.efp",
            effectEvents =
            [
                new()
                {
                    // Fills the long wind-up, for which Blow is given contact: 900. Liệt Địa Trảm
                    // does not pass through Great, whose effect has a step of its own before the
                    // blows; here the great effect and the damage share a single step, so until
                    // then this gathering fire is what the skill's own events show. The swing
                    // sound rides on it through sndBegin, in place of sfxCast. Since Great is not
                    // used, shakeCam = 3 and durMs = 900 are written out by hand, and a change to
                    // Great does not reach this skill.
                    phase = "READY", actType = "AT_ONE_FOLLOW", efpPath = "skill/own_gather_fire.efp", sndBegin = "battswordswing2.wav"
                }
            ],
            sfxHit = "cm_gyo_thud.wav",
            bloodSplash = true,
            mirageTex = "vfx/etc_mirage_sword_smash",
            mirageHex = "#FF9A50",
            mirageLen = 210,
            mirageAlpha = 1
        }),
        .. Chain(1, 0, "WARRIOR_GUARD_IRON_A", "Da Sắt", "warrior_guard_iron_a", Act.Buff, "Da cứng như sắt trong năm phút.",
            (s, l, n) => Buff(s, 300, "iron_skin") with
        {
            defBonus = Share(Curve.Defence(l), n, 12, 1),
            magDefBonus = Share(Curve.Defence(l), n, 12, 1),
            phyAbsorbPct = 12 + 2 * n,
            castEfp = "skill/own_cast_earth.efp",
            hitEfp = "skill/own_groundring_steel.efp",
            buffEfp = "skill/own_buff_steel.efp",
            sfxHit = "csk_defense_ready_a.wav"
        }),
        .. Chain(1, 1, "WARRIOR_FRENZYA_A", "Cuồng Nộ", "warrior_frenzya_defense_a", Act.Buff, "Đánh mạnh hơn, đỡ kém đi: một phút liều lĩnh.",
            (s, l, n) => Buff(s, 60, "frenzy") with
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
            (s, l, n) => Passive(s) with
        {
            hpPassiveBonus = Share(Curve.Health(l), n, 12, 0.5f),
            phyDefPassiveBonus = Share(Curve.Defence(l), n, 8, 1),
            critResistPct = 2 + 2 * n,
            reflectDmgPct = 1 + n / 2
        }),
        .. Chain(1, 3, "WARRIOR_THORNS_A", "Giáp Gai", "warrior_thorns_a", Act.Buff, "Ai đánh bạn cũng tự làm đau mình.",
            (s, l, n) => Buff(s, 300, "thorns") with
        {
            reflectDmgPct = 5 + 2 * n,
            castColorHex = "#9BD060",
            castEfp = "skill/own_cast_earth.efp",
            buffEfp = "skill/own_buff_thorns.efp",
            effectEvents =
            [
                new() { phase = "ACT_S", actType = "AT_ONE_FOLLOW", efpPath = "skill/own_rise_wind.efp" },
                new() { phase = "S_RETURN", actType = "AT_TARGET", efpPath = "hiteffect/own_thorns.efp" }
            ],
            sfxHit = "csk_defense_ready_a.wav"
        }),
        .. Chain(2, 0, "WARRIOR_BASH_A", "Khiên Kích", "warrior_bash_a", Act.Steps, "Dùng khiên mà đánh, nó sẽ choáng. Cần Khiên.",
            (s, l, n) => Blow(s, n, 104, 8000, action: 5, contact: 350) with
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
            (s, l, n) => Buff(s, 300, "bulwark") with
        {
            reqShield = true,
            blockBonus = 4 + 2 * n,
            critResistPct = 5 + 2 * n,
            castEfp = "skill/own_cast_earth.efp",
            hitEfp = "skill/own_ward_steel.efp",
            sfxHit = "csk_defense_ready_a.wav"
        }),
        .. Chain(2, 2, "WARRIOR_SHIELDARM_A", "Tay Khiên", "warrior_shieldarm_a", Act.Passive,
            "Có khiên trên tay, bạn đỡ được nhiều đòn hơn và chịu phép tốt hơn.", (s, l, n) => Passive(s) with
        {
            reqShield = true,
            blockBonus = 2 + n / 2,
            magDefBonus = Share(Curve.Defence(l), n, 8, 1)
        }),
        .. Chain(2, 3, "WARRIOR_SHIELDBLADE_A", "Khiên Hóa Gươm", "warrior_shieldblade_a", Act.Buff,
            "Khiên bớt che thân để thêm sức cho tay gươm. Cần Khiên.", (s, l, n) => Buff(s, 300, "shield_blade") with
        {
            reqShield = true,
            defBonus = -40 + 2 * n,   // percent of what the shield itself guards
            atkBonus = Share(Curve.Attack(l), n, 6, 0.5f),
            targetScope = "self",
            castEfp = "skill/own_cast_steel.efp",
            hitEfp = "skill/own_rise_steel.efp",
            buffEfp = "skill/own_buff_steel.efp",
            sfxHit = "csk_sword_shield.wav"
        }),
    ];
}
