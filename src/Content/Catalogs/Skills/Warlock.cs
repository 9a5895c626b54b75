/*
 * Defines the warlock's skills: lasting curses, an aura, passives and the eclipse in the first
 * row, blood, drains, an orb and two buffs in the second, four weakening curses in the third. Make
 * gives each Chain call a lambda that fills in a starting Skill. Apart from the passives and Nhật
 * Thực, every skill passes through Spells.In, directly or by way of Curse, and so gets its circle
 * and the gathering dark force. Nhật Thực goes through Great instead. Curse is the template of the
 * whole third row, whose skills differ in status, amount and hit effect.
 */
namespace GameData;

/// <summary>
/// Two names here differ by one letter: Curse, the helper after Make, returns a whole Skill, while
/// Curve returns a number for l. Curse puts its amount into debuffFlatValue, a flat number, whereas
/// Mục Giáp Chú in the first row does not use it and lowers both defences by percent, 12 + 2 * n. A
/// change inside Curse therefore reaches the four skills of the third row and leaves Mục Giáp Chú
/// as it was. The 51602 that Nhật Thực asks for is a literal and does not follow a change of the
/// 516 here.
/// </summary>
sealed class Warlock() : Mastery(516, 1, 1, "Thuật Sĩ", "europe/eu_warlock", [10], "#B070FF", "onehand_staff")
{
    /// <summary>
    /// The place in the list matches Chain's first number, 0 to 2. The first two titles are the
    /// same words, so a title cannot serve as a key; only the place and the path tell those rows
    /// apart. The third row takes its picture from Mục Giáp Chú, which itself stands in the first
    /// row, so changing that skill's picture touches this entry as well. The third row's own skills
    /// begin at column 2 and leave columns 0 and 1 empty.
    /// </summary>
    protected override (string, string)[] Rows =>
    [
        ("Kỹ năng Chiến đấu", "skill/europe/warlock_dota_a"), ("Kỹ năng Chiến đấu", "skill/europe/warlock_blood_a"),
        ("Lời Nguyền", "skill/europe/warlock_razea_a")
    ];

    /// <summary>
    /// In must come after the braces. It overwrites castEfp but puts its three events before those
    /// already there, so the blaze of Hỗn Độn survives; braces applied after In that set
    /// effectEvents would wipe out the circle. Nhật Thực sets its own castEfp, since Great gives
    /// none, and gets castMs 1176 from before: 1000. Whole-number division runs left to right: at n
    /// = 4 Huyết Tiễn has 170 + 24 + 16 / 3 = 199, and at n = 3 Oán Báo has 5 + 15 / 4 = 8. Hỗn Độn
    /// cuts its fraction: an attack of 105 gives 4 + 12 = 16.
    /// </summary>
    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "WARLOCK_DOTA_A", "Độc Chú", "warlock_dota_a", Act.DarkDot, "Lời nguyền gặm nhấm trong mười hai giây.",
            (s, l, n) => (Attack(s, n, 26 + n, 10000) with
        {
            subKind = "dot_curse",
            isMagic = true,
            castMs = 500,
            range = 150,
            buffDurationSec = 12,
            dotIntervalMs = 1000,
            statusEffect = "poison",
            statusChancePct = 40,
            statusDurationSec = 10,
            dotDmgPerSec = Lasting(l, n, 11),
            hitEfp = "hiteffect/hit_4_dark_hit_a.efp",
            damageEfp = "hiteffect/hit_4_dark_hit_a.efp",
            sfxHit = "csk_cold_hosin_hit.wav"
        }).In("dark_a", "dark")),
        .. Chain(0, 1, "WARLOCK_RAZEA_A", "Mục Giáp Chú", "warlock_razea_a", Act.Raze, "Giáp của chúng mục ra như lá cũ.", (s, l, n) => (s with
        {
            skillType = "debuff",
            castMs = 500,
            range = 150,
            aoeRadius = 40,
            maxTargets = 3 + n / 3,
            statusEffect = "division",
            statusChancePct = 85,
            statusDurationSec = 20,
            debuffPhyDefPct = 12 + 2 * n,
            debuffMagDefPct = 12 + 2 * n,
            cooldownMs = 12000,
            hitEfp = "skill/europe/warlock_raze_a.efp",
            sfxHit = "csk_cold_hosin_hit.wav"
        }).In("debuff_01a", "dark")),
        .. Chain(0, 2, "WARLOCK_SOULA_CHAOS_A", "Hỗn Độn", "warlock_soula_chaos_a", Act.Buff, "Ai đứng gần bạn sẽ héo dần.",
            (s, l, n) => (Buff(s, 60, "chaos") with
        {
            aoeRadius = 36,
            phyAbsorbPct = 20 + 2 * n,
            maxTargets = 4 + n / 3,
            dotDmgPerSec = 4 + (int)(0.12f * Curve.Attack(l)),
            dotIntervalMs = 2000,
            cooldownMs = 30000,
            hitEfp = "skill/own_groundring_dark.efp",
            effectEvents = [new() { phase = "ACT_S", actType = "AT_ONE_FOLLOW", efpPath = "skill/europe/warlock_dark_blaze_b.efp", offY = 5 }],
            buffEfp = "skill/own_buff_dark.efp",
            sfxHit = "batwandhit2.wav"
        }).In("dark_a", "dark")),
        .. Chain(0, 3, "WARLOCK_MINDP_DAMAGE_A", "Hắc Tâm", "warlock_mindp_damage_a", Act.Passive, "Lời nguyền của bạn cắn sâu hơn.",
            (s, l, n) => Passive(s) with
        {
            poisonDmgBonusPct = 6 + 3 * n
        }),
        .. Chain(0, 4, "WARLOCK_MINDP_MAINTAIN_A", "Trường Chú", "warlock_mindp_maintain_a", Act.Passive, "Lời nguyền của bạn bám dai hơn.",
            (s, l, n) => Passive(s) with
        {
            curseDurBonusPct = 6 + 3 * n
        }),
        .. Chain(0, 5, "WARLOCK_MINDP_BLESS_A", "Thâm Chú", "warlock_mindp_bless_a", Act.Passive, "Những gì bạn tự chú lên mình đều mạnh hơn.",
            (s, l, n) => Passive(s) with
        {
            blessBonusPct = 6 + 3 * n
        }),
        .. Chain(0, 6, "WARLOCK_DOTA_B", "Ôn Dịch", "warlock_dota_b", Act.DarkDot, "Một kẻ ho, và cả bầy cùng đổ bệnh.",
            (s, l, n) => (Attack(s, n, 26 + n, 28000) with
        {
            subKind = "dot_curse",
            isMagic = true,
            castMs = 700,
            range = 150,
            aoeRadius = 38,
            maxTargets = 5,
            buffDurationSec = 12,
            dotIntervalMs = 1000,
            statusEffect = "disease",
            statusChancePct = 40,
            statusDurationSec = 10,
            dotDmgPerSec = Lasting(l, n, 8),
            hitEfp = "skill/europe/warlock_dark_toxin_b.efp",
            damageEfp = "hiteffect/hit_4_dark_hit_a.efp",
            sfxHit = "csk_cold_hosin_hit.wav"
        }).In("debuff_02b", "dark")),
        .. Chain(0, 7, "WARLOCK_ECLIPSE_A", "Nhật Thực", "warlock_eclipse_a", Act.Steps, "Mặt trời đen mọc lên và đòi lại ánh sáng của chúng.",
            (s, l, n) => (Attack(s, n, 300, 45000) with
        {
            isMagic = true,
            range = 150,
            aoeRadius = 48,
            maxTargets = 8,
            secondaryDmgPct = 10,
            statusEffect = "darkness",
            statusChancePct = 80,
            statusDurationSec = 10,
            reqGroupId = 51602,
            reqGroupLevel = 3,
            castEfp = "skill/europe/skill_cast_foot_dark_a.efp",
            hitEfp = "hiteffect/hit_4_dark_hit_a.efp",
            damageEfp = "hiteffect/hit_4_dark_hit_a.efp",
            sfxCast = "csk_fire_ready.wav",
            sfxHit = "batwandhit2.wav"
        }).Great("skill/own_great_warlock.efp", before: 1000)),
        .. Chain(1, 0, "WARLOCK_BLOOD_A", "Huyết Tiễn", "warlock_blood_a", Act.Steps, "Một giọt máu hóa thành mũi tên.",
            (s, l, n) => (Attack(s, n, 170 + 6 * n + n * n / 3, 5000) with
        {
            isMagic = true,
            hpCostPct = 3,
            castMs = 600,
            durMs = 400,
            range = 150,
            projEfp = "skill/europe/warlock_blood_bolt_a.efp",
            hitEfp = "hiteffect/own_burst_blood.efp",
            sfxHit = "batwandhit2.wav"
        }).In("dark_a", "dark")),
        .. Chain(1, 1, "WARLOCK_DRAIN_A", "Hút Sinh lực", "warlock_drain_a", Act.Drain, "Sinh lực của họ, giờ là của bạn.",
            (s, l, n) => (Attack(s, n, 115 + 6 * n, 8000) with
        {
            isMagic = true,
            subKind = "hp_drain",
            castMs = 600,
            durMs = 400,
            range = 150,
            statusEffect = "zombie",
            statusChancePct = 20,
            statusDurationSec = 6,
            healAmount = 30 + (int)(0.14f * Curve.Health(l)),
            projEfp = "skill/own_bolt_dark.efp",
            hitEfp = "hiteffect/hit_4_dark_hit_a.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }).In("dark_a", "dark")),
        .. Chain(1, 2, "WARLOCK_MANA_A", "Hút Nội lực", "warlock_mana_a", Act.Steps, "Thứ phép chúng định dùng, giờ là của bạn.",
            (s, l, n) => (Attack(s, n, 140 + 6 * n, 14000) with
        {
            isMagic = true,
            subKind = "mp_drain",
            castMs = 600,
            durMs = 400,
            range = 150,
            mpPassiveBonus = 20 + 2 * l,
            projEfp = "skill/own_bolt_water.efp",
            hitEfp = "hiteffect/own_mana.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }).In("dark_a", "dark")),
        .. Chain(1, 3, "WARLOCK_ORB_A", "Ám Cầu", "warlock_orb_a", Act.Steps, "Quả cầu bóng tối vỡ ra giữa đám đông và cháy mãi dưới chân chúng.",
            (s, l, n) => (Attack(s, n, 135 + 6 * n + n * n / 3, 13000) with
        {
            isMagic = true,
            subKind = "dot_field",
            statusEffect = "combust",
            statusChancePct = 30,
            statusDurationSec = 6,
            dotDmgPerSec = Lasting(l, n, 9),
            aoeRadius = 42,
            maxTargets = 5,
            secondaryDmgPct = 20,
            castMs = 700,
            durMs = 400,
            range = 150,
            projEfp = "skill/own_bolt_dark.efp",
            hitEfp = "skill/own_groundring_dark.efp",
            shotSteps = [new() { dmgEvent = true, followEfp = "skill/own_field_dark.efp", actType = "AT_TARGET" }],
            damageEfp = "hiteffect/hit_4_dark_hit_a.efp",
            sfxHit = "batwandhit2.wav"
        }).In("dark_a", "dark")),
        .. Chain(1, 4, "WARLOCK_SOULA_LEECH_A", "Khát Pháp", "warlock_leech_a", Act.Buff, "Đòn nào của bạn cũng uống một ngụm Nội lực.",
            (s, l, n) => (Buff(s, 180, "leech") with
        {
            mpStealPct = 4 + 2 * n,
            magAtkBonus = Share(Curve.Attack(l), n, 2, 0.5f),
            targetScope = "self",
            castColorHex = "#8F70FF",
            hitEfp = "hiteffect/own_mana.efp",
            buffEfp = "skill/own_buff_drain.efp",
            sfxHit = "batwandhit2.wav"
        }).In("dark_a", "dark")),
        .. Chain(1, 5, "WARLOCK_SOULA_LINKSTUN_A", "Oán Báo", "warlock_linkstun_a", Act.Buff, "Ai đánh bạn, có khi chính kẻ ấy choáng váng.",
            (s, l, n) => (Buff(s, 300, "link_stun") with
        {
            retaliateStunChance = 5 + 5 * n / 4,
            defBonus = Share(Curve.Defence(l), n, 6, 1),
            magDefBonus = Share(Curve.Defence(l), n, 6, 1),
            targetScope = "self",
            effectEvents = [new() { phase = "ACT_S", actType = "AT_ONE_FOLLOW", efpPath = "skill/europe/warlock_dark_decadent_b.efp", offY = 5 }],
            sfxHit = "batwandhit2.wav"
        }).In("dark_a", "dark")),
        .. Chain(2, 2, "WARLOCK_RAZEA_C", "Mờ Mắt Chú", "warlock_razea_c", Act.Raze, "Chúng vung đòn vào chỗ bạn vừa đứng.",
            (s, l, n) => Curse(s, n, "blind", 48 + 5 * n) with
        {
            hitEfp = "skill/europe/warlock_raze_c.efp"
        }),
        .. Chain(2, 3, "WARLOCK_RAZEA_D", "Rữa Giáp Chú", "warlock_razea_d", Act.Raze, "Giáp nặng bao nhiêu cũng mềm như bùn.",
            (s, l, n) => Curse(s, n, "decay", Share(Curve.MobDefence(l), n, 15, 2)) with
        {
            hitEfp = "skill/europe/warlock_raze_d.efp"
        }),
        .. Chain(2, 4, "WARLOCK_RAZEA_B", "Tán Pháp Chú", "warlock_razea_b", Act.Raze, "Chẳng còn gì che chúng khỏi phép thuật.",
            (s, l, n) => Curse(s, n, "weaken", Share(Curve.MobDefence(l), n, 15, 2)) with
        {
            hitEfp = "skill/europe/warlock_raze_b.efp"
        }),
        .. Chain(2, 5, "WARLOCK_RAZEA_E", "Nặng Chân Chú", "warlock_razea_e", Act.Raze, "Chân chúng nặng như chì: đòn nào cũng trúng chỗ đau.",
            (s, l, n) => Curse(s, n, "parry_down", 30 + 8 * n) with
        {
            hitEfp = "skill/europe/warlock_raze_e.efp"
        }),
    ];

    /// <summary>Takes a number from several monsters.</summary>
    static Skill Curse(Skill s, int n, string status, int takes) => (s with
    {
        skillType = "debuff",
        castMs = 400,
        range = 150,
        aoeRadius = 40,
        maxTargets = 3 + n / 3,
        statusEffect = status,
        statusChancePct = 85,
        statusDurationSec = 20,
        debuffFlatValue = takes,
        cooldownMs = 14000,
        sfxHit = "csk_cold_hosin_hit.wav"
    }).In("debuff_01a", "dark");
}
