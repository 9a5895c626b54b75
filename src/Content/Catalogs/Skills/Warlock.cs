namespace GameData;

sealed class Warlock() : Mastery(516, 1, 1, "Thuật Sĩ", "europe/eu_warlock", [10], "#B070FF", "onehand_staff")
{
    protected override (string, string)[] Rows =>
    [
        ("Kỹ năng Chiến đấu", "skill/europe/warlock_dota_a"), ("Kỹ năng Chiến đấu", "skill/europe/warlock_blood_a")
    ];

    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "WARLOCK_DOTA_A", "Độc Chú", "warlock_dota_a", Act.DarkDot, "Lời nguyền gặm nhấm trong mười hai giây.",
            "A curse that gnaws for twelve seconds.", (s, l, n) => Attack(s, n, 26 + n, 10000) with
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
            castEfp = "skill/own_cast_dark.efp",
            hitEfp = "hiteffect/hit_4_dark_hit_a.efp",
            damageEfp = "hiteffect/hit_4_dark_hit_a.efp",
            sfxHit = "csk_cold_hosin_hit.wav"
        }),
        .. Chain(0, 1, "WARLOCK_RAZEA_A", "Mục Giáp Chú", "warlock_razea_a", Act.Raze, "Giáp của chúng mục ra như lá cũ.",
            "Their armor rots like old leaves.", (s, l, n) => s with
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
            castEfp = "skill/own_cast_dark.efp",
            hitEfp = "hiteffect/hit_4_dark_hit_a.efp",
            sfxHit = "csk_cold_hosin_hit.wav"
        }),
        .. Chain(0, 2, "WARLOCK_SOULA_CHAOS_A", "Hỗn Độn", "warlock_soula_chaos_a", Act.Buff, "Ai đứng gần bạn sẽ héo dần.",
            "Whoever stands near you withers.", (s, l, n) => Buff(s, 60, "chaos") with
        {
            aoeRadius = 36,
            phyAbsorbPct = 20 + 2 * n,
            maxTargets = 4 + n / 3,
            dotDmgPerSec = 4 + (int)(0.12f * Curve.Attack(l)),
            dotIntervalMs = 2000,
            aggroModPct = 20,
            cooldownMs = 30000,
            castEfp = "skill/own_cast_dark.efp",
            hitEfp = "skill/own_groundring_dark.efp",
            buffEfp = "skill/own_buff_dark.efp",
            sfxHit = "batwandhit2.wav"
        }),
        .. Chain(0, 3, "WARLOCK_MINDP_DAMAGE_A", "Hắc Tâm", "warlock_mindp_damage_a", Act.Passive, "Lời nguyền của bạn cắn sâu hơn.",
            "Your curses bite deeper.", (s, l, n) => Passive(s) with
        {
            poisonDmgBonusPct = 6 + 3 * n
        }),
        .. Chain(0, 4, "WARLOCK_MINDP_MAINTAIN_A", "Trường Chú", "warlock_mindp_maintain_a", Act.Passive, "Lời nguyền của bạn bám dai hơn.",
            "Your curses hold longer.", (s, l, n) => Passive(s) with
        {
            curseDurBonusPct = 6 + 3 * n
        }),
        .. Chain(1, 0, "WARLOCK_BLOOD_A", "Huyết Tiễn", "warlock_blood_a", Act.Steps, "Một giọt máu hóa thành mũi tên.",
            "A drop of blood becomes an arrow.", (s, l, n) => Attack(s, n, 155 + 3 * n, 5000) with
        {
            isMagic = true,
            castMs = 600,
            durMs = 400,
            range = 150,
            castEfp = "skill/own_cast_dark.efp",
            handEfp = "skill/own_hand_blood.efp",
            projEfp = "skill/europe/warlock_blood_bolt_a.efp",
            hitEfp = "hiteffect/own_burst_blood.efp",
            sfxHit = "batwandhit2.wav"
        }),
        .. Chain(1, 1, "WARLOCK_DRAIN_A", "Hút Sinh lực", "warlock_drain_a", Act.Drain, "Sinh lực của họ, giờ là của bạn.", "Their HP, now yours.",
            (s, l, n) => Attack(s, n, 115 + 3 * n, 8000) with
        {
            isMagic = true,
            subKind = "hp_drain",
            castMs = 600,
            durMs = 400,
            range = 150,
            healAmount = 30 + (int)(0.14f * Curve.Health(l)),
            castEfp = "skill/own_cast_dark.efp",
            projEfp = "skill/own_bolt_dark.efp",
            hitEfp = "hiteffect/hit_4_dark_hit_a.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
        .. Chain(1, 2, "WARLOCK_MANA_A", "Hút Nội lực", "warlock_mana_a", Act.Steps, "Thứ phép chúng định dùng, giờ là của bạn.",
            "The magic that they meant to use is yours now.", (s, l, n) => Attack(s, n, 140 + 3 * n, 14000) with
        {
            isMagic = true,
            subKind = "mp_drain",
            castMs = 600,
            durMs = 400,
            range = 150,
            mpPassiveBonus = 20 + 2 * l,
            castEfp = "skill/own_cast_dark.efp",
            projEfp = "skill/own_bolt_water.efp",
            hitEfp = "hiteffect/own_mana.efp",
            sfxHit = "csk_heal_johwa_act.wav"
        }),
        .. Chain(1, 3, "WARLOCK_ORB_A", "Ám Cầu", "warlock_orb_a", Act.Steps, "Quả cầu bóng tối vỡ ra giữa đám đông.",
            "A ball of darkness bursts among the crowd.", (s, l, n) => Attack(s, n, 158 + 3 * n, 11000) with
        {
            isMagic = true,
            aoeRadius = 42,
            maxTargets = 5,
            secondaryDmgPct = 20,
            castMs = 700,
            durMs = 400,
            range = 150,
            castEfp = "skill/own_cast_dark.efp",
            handEfp = "skill/own_hand_dark.efp",
            projEfp = "skill/own_bolt_dark.efp",
            hitEfp = "skill/own_groundring_dark.efp",
            damageEfp = "hiteffect/hit_4_dark_hit_a.efp",
            sfxHit = "batwandhit2.wav"
        }),
    ];
}
