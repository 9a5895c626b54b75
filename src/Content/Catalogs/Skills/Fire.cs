/*
 * Builds the fire mastery's skills: seven fighting chains and five supporting ones. Make lists
 * them as Chain calls, and each lambda sends the starting skill s through an inherited helper,
 * then overrides single fields using with. Strengths come from two sources: numbers written in
 * place, often stepped by n, and calls to Lasting, Share and Curve that take l as well, so a
 * change to those shared helpers moves many skills at once. Rows heads the two groups that the
 * first Chain argument tells apart. No state is kept between calls.
 */
namespace GameData;

/// <summary>
/// Burning is what ties the fighting skills together: wherever statusEffect is "burn", the same
/// initialiser also sets a chance, a duration and dotDmgPerSec through Lasting. Keep the four
/// together when adding a skill, since the effect's name alone says nothing of how hard or how long
/// it burns. The last argument of Lasting runs from 8 on the weapon to 16 on FIRE_GREAT_A.
/// FIRE_GIGONGSUL_A is the one fighting chain that sets no status.
/// </summary>
sealed class Fire() : Mastery(275, 0, 1, "Hỏa Hệ", "china/mastery_fire", [2, 3, 4, 5, 6], "#FF8A3C")
{
    /// <summary>
    /// The first entry heads the chains that pass 0, the second those that pass 1, so swapping them
    /// would put the headings over the wrong skills. The pictures are those of the chains at place
    /// 1 in each row, fire_gigongsul_a and fire_shield_a, not of the first ones. Places need not be
    /// unbroken: row 0 has no 5 and row 1 no 4.
    /// </summary>
    protected override (string, string)[] Rows =>
    [
        ("Kỹ năng Chiến đấu", "skill/china/fire_gigongsul_a"), ("Kỹ năng Hỗ trợ", "skill/china/fire_shield_a")
    ];

    /// <summary>
    /// The spreads are run through before Make returns, so the caller gets a finished list. In
    /// FIRE_GREAT_A the order counts: with changes Attack's result, After takes that, and Great
    /// comes last and works on what After returns. FIRE_RING_A gives 48 twice, to Around and as
    /// range, so change both to keep reach and circle equal. FIRE_HWABYEOK_A uses the same strength
    /// formula as Cold's wall but overlapSlot 4 instead of 3, and takes its drain from the mpCost
    /// of s, not of Buff's result. In FIRE_GONGUP_A physical damage stays at 1 while magic grows: 2
    /// + 2 * 3 = 8 at n = 3.
    /// </summary>
    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "FIRE_GIGONGTA_A", "Hỏa Khí", "fire_gigongta_a", Act.Imbue, "Lửa liếm quanh vũ khí và đốt cháy kẻ địch.",
            (s, l, n) => Imbue(s, l, n, "fire") with
        {
            statusEffect = "burn",
            statusChancePct = 20,
            statusDurationSec = 4,
            dotDmgPerSec = Lasting(l, n, 8),
            handEfp = "skill/own_hand_fire.efp",
            damageEfp = "hiteffect/hit_4_fire_hit_a.efp",
            castEfp = "skill/own_cast_fire.efp",
            sfxCast = "csk_fire_gigong_hand.wav",
            sfxHit = "usk_wizard_fire_hit_a.wav"
        }),
        .. Chain(0, 1, "FIRE_GIGONGSUL_A", "Hỏa Vũ", "fire_gigongsul_a", Act.FallingFire, "Mưa lửa rơi từ trên cao.",
            (s, l, n) => Attack(s, n, 85, 19000) with
        {
            isMagic = true,
            aoeRadius = 45,
            maxTargets = 4,
            range = 120,
            castMs = 600,
            durMs = 500,
            secondaryDmgPct = 50,
            castEfp = "skill/own_cast_fire.efp",
            hitEfp = "skill/own_ground_fire.efp",
            damageEfp = "hiteffect/hit_4_fire_hit_a.efp",
            projEfp = "skill/own_bolt_fire.efp",
            sfxHit = "usk_wizard_fire_hit_b.wav",
            shakeCam = 1,
            effectEvents = [new()
            {
                // One event does the whole rain: a single bolt starts 100 above and carries the
                // damage event, so the skill hits once, where Cold's rain spreads two hits over
                // nine bolts. The bolt repeats projEfp and the ground fire repeats hitEfp, so a
                // new effect has to be entered in both places. With no sideways offset set, the
                // bolt gets no slant from this event.
                phase = "SHOT", actType = "AT_TARGET", dmgEvent = true, offY = 100, efpPath = "skill/own_bolt_fire.efp",
                obj2Efp = "skill/own_ground_fire.efp", movSpeed = 225, sndBegin = "usk_wizard_fire_ball_b.wav"
            }],
        }),
        .. Chain(0, 2, "FIRE_PALM_A", "Hỏa Chưởng", "fire_palm_a", Act.Steps, "Một chưởng lửa: trúng rồi còn cháy mãi.",
            (s, l, n) => Attack(s, n, 88, 16000) with
        {
            isMagic = true,
            range = 120,
            castMs = 500,
            durMs = 500,
            statusEffect = "burn",
            statusChancePct = 50,
            statusDurationSec = 5,
            dotDmgPerSec = Lasting(l, n, 14),
            castEfp = "skill/own_cast_fire.efp",
            handEfp = "skill/own_hand_fire.efp",
            projEfp = "skill/own_bolt_fire.efp",
            hitEfp = "hiteffect/hit_4_fire_hit_a.efp",
            sfxCast = "csk_fire_gigong_hand.wav",
            sfxHit = "usk_wizard_fire_hit_a.wav"
        }),
        .. Chain(0, 3, "FIRE_RING_A", "Vòng Lửa", "fire_ring_a", Act.Steps, "Lửa bùng lên quanh bạn và lan ra mọi phía.",
            (s, l, n) => Around(Attack(s, n, 88, 28000), 48, 6, 50) with
        {
            isMagic = true,
            range = 48,
            castMs = 600,
            durMs = 500,
            statusEffect = "burn",
            statusChancePct = 35,
            statusDurationSec = 4,
            dotDmgPerSec = Lasting(l, n, 9),
            castEfp = "skill/own_cast_fire.efp",
            hitEfp = "skill/own_groundring_fire.efp",
            damageEfp = "hiteffect/hit_4_fire_hit_a.efp",
            sfxHit = "usk_wizard_fire_hit_b.wav",
            shakeCam = 1
        }),
        .. Chain(0, 4, "FIRE_GIGONGSUL_B", "Hỏa Long", "fire_gigongsul_b", Act.FallingFire, "Con rồng lửa lao xuyên qua cả hàng địch.",
            (s, l, n) => Attack(s, n, 140, 12000) with
        {
            isMagic = true,
            aoeShape = "line_pierce",
            aoeRadius = 130,
            aoeWidth = 20,
            maxTargets = 5,
            secondaryDmgPct = 25,
            range = 130,
            castMs = 500,
            durMs = 500,
            statusEffect = "burn",
            statusChancePct = 35,
            statusDurationSec = 4,
            dotDmgPerSec = Lasting(l, n, 10),
            castEfp = "skill/own_cast_fire.efp",
            handEfp = "skill/own_hand_fire.efp",
            projEfp = "skill/china/fire_gigongsul_fire_d.efp",
            hitEfp = "hiteffect/hit_4_fire_hit_a.efp",
            sfxCast = "csk_fire_gigong_hand.wav",
            sfxHit = "usk_wizard_fire_hit_a.wav",
            effectEvents = [new()
            {
                // The event flies at one target, yet the skill can strike five: who is hit comes
                // from the line_pierce fields above, 130 long and 20 wide, with 25 percent for
                // those after the first. Changing the flight here does not widen the line. The
                // dragon's file is the same as in projEfp and should stay so. At speed 170 it is
                // half as fast as Cold's single bolt at 340.
                phase = "SHOT", actType = "AT_MOV_1TAR", dmgEvent = true, efpPath = "skill/china/fire_gigongsul_fire_d.efp", offY = 9, offZ = -10,
                movSpeed = 170, sndBegin = "usk_wizard_fire_spray_a.wav"
            }],
        }),
        .. Chain(0, 6, "FIRE_PILLAR_A", "Hỏa Trụ", "fire_pillar_a", Act.Steps, "Mặt đất phun lửa dưới chân kẻ địch.",
            (s, l, n) => Attack(s, n, 150, 16000) with
        {
            isMagic = true,
            aoeRadius = 28,
            maxTargets = 4,
            secondaryDmgPct = 40,
            range = 120,
            castMs = 500,
            durMs = 500,
            statusEffect = "burn",
            statusChancePct = 60,
            statusDurationSec = 5,
            dotDmgPerSec = Lasting(l, n, 14),
            castEfp = "skill/own_cast_fire.efp",
            handEfp = "skill/own_focus_fire.efp",
            hitEfp = "hiteffect/hit_4_fire_hit_d.efp",
            damageEfp = "hiteffect/hit_4_fire_hit_a.efp",
            sfxCast = "csk_fire_gigong_hand.wav",
            sfxHit = "usk_wizard_fire_hit_b.wav",
            shakeCam = 1,
            shotSteps =
            [
                new() { dmgEvent = true, followEfp = "skill/own_pillar_fire.efp", actType = "AT_TARGET", swingSfx = "usk_wizard_fire_ball_b.wav" }
            ]
        }),
        .. Chain(0, 7, "FIRE_GREAT_A", "Phượng Hoàng Lửa", "fire_great_a", Act.Steps, "Chim lửa bay lên từ vòng cháy và sải cánh trên kẻ địch.",
            (s, l, n) => After(Attack(s, n, 250, 45000) with
        {
            isMagic = true,
            aoeRadius = 42,
            maxTargets = 8,
            secondaryDmgPct = 30,
            range = 120,
            statusEffect = "burn",
            statusChancePct = 70,
            statusDurationSec = 6,
            dotDmgPerSec = Lasting(l, n, 16),
            castEfp = "skill/own_cast_fire.efp",
            handEfp = "skill/own_focus_fire.efp",
            hitEfp = "hiteffect/hit_4_fire_hit_d.efp",
            damageEfp = "hiteffect/hit_4_fire_hit_a.efp",
            sfxCast = "usk_wizard_fire_ready_a.wav",
            sfxHit = "usk_wizard_fire_hit_a.wav"
        }, 0, 1).Great("skill/own_great_fire.efp", before: 320, blows: 3, apart: 500, sound: "usk_wizard_fire_hit_b.wav")),
        .. Chain(1, 0, "FIRE_GANGGI_A", "Hỏa Khí Hộ Thể", "fire_ganggi_a", Act.Buff,
            "Máu ấm lên: đòn nặng hơn một chút, da dày hơn một chút. Học tiếp thì nó mới sôi.",
            (s, l, n) => Buff(s, 300, "fire_protection") with
        {
            atkBonus = Share(Curve.Attack(l), n, 2, 0.6f),
            defBonus = Share(Curve.Defence(l), n, 4, 0.5f),
            castEfp = "skill/own_cast_fire.efp",
            hitEfp = "skill/own_blaze_fire.efp",
            buffEfp = "skill/china/fire_ganggi_keep_a.efp",
            sfxHit = "csk_fire_ready.wav"
        }),
        .. Chain(1, 1, "FIRE_SHIELD_A", "Hỏa Thuẫn", "fire_shield_a", Act.Buff, "Tấm màn lửa chặn phép thuật.",
            (s, l, n) => Buff(s, 300, "fire_shield") with
        {
            magDefBonus = Share(Curve.Defence(l), n, 12, 1),
            statusResistPct = 3 + n,
            overlapSlot = 16,   // a shield at the arm flares up with it
            castEfp = "skill/own_cast_fire.efp",
            hitEfp = "skill/own_curtain_fire.efp",
            buffEfp = "skill/own_buff_shieldfire.efp",
            defenseEfp = "skill/own_flare_fire.efp",
            sfxHit = "csk_fire_ready.wav"
        }),
        .. Chain(1, 2, "FIRE_GONGUP_A", "Hỏa Công", "fire_gongup_a", Act.Buff, "Gom lửa vào lòng bàn tay: đòn nào cũng nặng thêm.",
            (s, l, n) => Buff(s, 300, "fire_force") with
        {
            phyDmgBonusPct = 1,
            magDmgBonusPct = 2 + 2 * n,
            castMs = 750,
            castEfp = "skill/own_cast_fire.efp",
            hitEfp = "skill/own_blaze_fire.efp",
            sfxHit = "csk_fire_ready.wav"
        }),
        .. Chain(1, 3, "FIRE_HWABYEOK_A", "Tường Lửa", "fire_hwabyeok_a", Act.Wall, "Bức tường lửa nuốt phép thuật thay bạn và ăn dần Nội lực.",
            (s, l, n) => Buff(s, 120, "") with
        {
            subKind = "wall",
            overlapSlot = 4,
            wallShieldHp = 800 + (int)(0.25f * Curve.Health(l)),
            wallMpDrainPerTick = s.mpCost / 2,
            dotIntervalMs = 5000,
            castEfp = "skill/own_cast_fire.efp",
            buffEfp = "skill/china/fire_hwabyeok_keep_a.efp",
            defenseEfp = "skill/china/fire_ganggi_damage_a.efp",
            sfxCast = "csk_fire_ready.wav",
            sfxDefense = "usk_wizard_fire_hit_a.wav"
        }),
        .. Chain(1, 5, "FIRE_GANGGI_C", "Liệt Diễm Hộ Thể", "fire_ganggi_c", Act.Buff,
            "Ngọn lửa trong bạn bùng lên: đòn hiểm hơn, và không gì làm bạn chùn tay.", (s, l, n) => Buff(s, 300, "blazing_heart") with
        {
            critBonus = 2 + n,
            statusResistPct = 6 + 2 * n,
            castEfp = "skill/own_cast_fire.efp",
            hitEfp = "skill/own_pillar_fire.efp",
            buffEfp = "skill/china/fire_ganggi_keep_b.efp",
            sfxHit = "usk_wizard_fire_ready_a.wav"
        }),
    ];
}
