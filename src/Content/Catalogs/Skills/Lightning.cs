/*
 * Builds the lightning mastery's skills, seven fighting chains and three supporting ones. Make
 * lists them as Chain calls whose lambdas shape the starting skill s, nine of them through
 * inherited helpers and the teleport directly from s. Fields set using with come after the helper
 * and so replace its values. Skills that time their own damage do it through an effect event or a
 * shot step marked dmgEvent; the ball and the field set neither here and rest on what the helpers
 * return. Nothing is stored in the class, so repeated calls do not affect one another.
 */
namespace GameData;

/// <summary>
/// Shock is the common status, set by each fighting chain but LIGHTNING_CHUNDUNG_A, with a chance
/// and a duration but no damage per second, unlike Fire's burn. Two skills jump between targets
/// through aoeShape "chain", where aoeRadius is 20 for the weapon and 30 for the ball.
/// </summary>
sealed class Lightning() : Mastery(274, 0, 1, "Lôi Hệ", "china/mastery_lightning", [2, 3, 4, 5, 6], "#FFE98A")
{
    /// <summary>
    /// Fighting skills first, supporting ones second, to agree with the 0 and 1 that open the Chain
    /// calls. The pictures belong to LIGHTNING_CHUNDUNG_A and LIGHTNING_GYEONGGONG_A. Row 0 leaves
    /// place 4 empty, so a chain's position in the list is not its place in the row.
    /// </summary>
    protected override (string, string)[] Rows =>
    [
        ("Kỹ năng Chiến đấu", "skill/china/lightning_chundung_a"), ("Kỹ năng Hỗ trợ", "skill/china/lightning_gyeonggong_a")
    ];

    /// <summary>
    /// LIGHTNING_TELEPORT_A uses no helper, so its type, scope and cooldown are all written out.
    /// Its range grows as its cooldown falls: at n = 3 they are 144 and 9750 ms. The cooldown would
    /// reach 0 at n = 16, so longer chains need a floor. LIGHTNING_RUSH_A goes through Blow and
    /// leaves isMagic unset, while the attacks built by Attack all set it. LIGHTNING_FIELD_A
    /// repeats 48 in Around and range, and the two belong together. LIGHTNING_GREAT_A leaves castMs
    /// and durMs to the helpers, which the other Attack skills set themselves.
    /// </summary>
    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "LIGHTNING_GIGONGTA_A", "Lôi Khí", "lightning_gigongta_a", Act.Imbue, "Sét chạy dọc lưỡi vũ khí và nhảy sang kẻ đứng gần.",
            (s, l, n) => Imbue(s, l, n, "lightning") with
        {
            aoeShape = "chain",
            aoeRadius = 20,
            statusEffect = "shock",
            statusChancePct = 15,
            statusDurationSec = 4,
            handEfp = "skill/own_hand_lightning.efp",
            damageEfp = "hiteffect/hit_4_lightning_hit_a.efp",
            castEfp = "skill/own_cast_lightning.efp",
            sfxCast = "usk_wizard_light_ball_a.wav",
            sfxHit = "csk_light_bolt_hit.wav"
        }),
        .. Chain(0, 1, "LIGHTNING_CHUNDUNG_A", "Lôi Chấn", "lightning_chundung_a", Act.LightningStrike, "Trời quang bỗng đánh sét.",
            (s, l, n) => Attack(s, n, 85, 11500) with
        {
            isMagic = true,
            aoeRadius = 40,
            maxTargets = 4,
            range = 120,
            castMs = 500,
            durMs = 500,
            secondaryDmgPct = 50,
            castEfp = "skill/own_cast_lightning.efp",
            hitEfp = "hiteffect/hit_4_lightning_attack_a.efp",
            damageEfp = "hiteffect/hit_4_lightning_hit_a.efp",
            sfxHit = "usk_wizard_light_hit_a.wav",
            effectEvents = [new()
            {
                // The bolt is placed at the target with no offset, speed or delay set, so there is
                // no flight to tune, and the skill names no projEfp. This one event carries the
                // hit; its thunder plays from sndBegin, apart from the sfxHit above.
                phase = "SHOT", actType = "AT_TARGET", dmgEvent = true, efpPath = "skill/europe/wizard_light_lighting_b.efp",
                sndBegin = "usk_wizard_light_area_a.wav"
            }],
        }),
        .. Chain(0, 2, "LIGHTNING_BALL_A", "Lôi Cầu", "lightning_ball_a", Act.Steps, "Quả cầu sét nhảy từ kẻ này sang kẻ khác.",
            (s, l, n) => Attack(s, n, 102, 13000) with
        {
            isMagic = true,
            aoeShape = "chain",
            aoeRadius = 30,
            maxTargets = 4,
            secondaryDmgPct = 45,
            range = 120,
            castMs = 500,
            durMs = 500,
            statusEffect = "shock",
            statusChancePct = 25,
            statusDurationSec = 4,
            castEfp = "skill/own_cast_lightning.efp",
            handEfp = "skill/own_hand_lightning.efp",
            projEfp = "skill/own_bolt_lightning.efp",
            hitEfp = "hiteffect/hit_4_lightning_hit_a.efp",
            sfxCast = "usk_wizard_light_ball_a.wav",
            sfxHit = "csk_light_bolt_hit.wav"
        }),
        .. Chain(0, 3, "LIGHTNING_FIELD_A", "Lôi Trận", "lightning_field_a", Act.Steps, "Sét tỏa ra từ nơi bạn đứng.",
            (s, l, n) => Around(Attack(s, n, 88, 25000), 48, 6, 50) with
        {
            isMagic = true,
            range = 48,
            castMs = 600,
            durMs = 500,
            statusEffect = "shock",
            statusChancePct = 35,
            statusDurationSec = 5,
            castEfp = "skill/own_cast_lightning.efp",
            hitEfp = "skill/own_groundring_lightning.efp",
            damageEfp = "hiteffect/hit_4_lightning_hit_a.efp",
            sfxHit = "usk_wizard_light_area_a.wav"
        }),
        .. Chain(0, 5, "LIGHTNING_RUSH_A", "Lôi Bộ Trảm", "lightning_rush_a", Act.Charge, "Chớp vừa lóe, bạn đã ở trước mặt và đã chém xong.",
            (s, l, n) => Blow(s, n, 150, 12000, contact: 300) with
        {
            subKind = "charge",
            range = 110,
            durMs = 600,
            statusEffect = "shock",
            statusChancePct = 50,
            statusDurationSec = 5,
            castEfp = "skill/own_wake_lightning.efp",
            hitEfp = "hiteffect/hit_4_lightning_hit_a.efp",
            sfxCast = "usk_wizard_light_untouch_a.wav",
            sfxHit = "csk_light_bolt_hit.wav",
            shotSteps = [new() { dmgEvent = true, slashEfp = "hiteffect/own_slash_lightning.efp", slashRotDeg = -35, swingSfx = "swordswing8.wav" }]
        }),
        .. Chain(0, 6, "LIGHTNING_PILLAR_A", "Lôi Trụ", "lightning_pillar_a", Act.Steps, "Một cột sét dựng lên giữa bầy địch.",
            (s, l, n) => Attack(s, n, 160, 16000) with
        {
            isMagic = true,
            aoeRadius = 32,
            maxTargets = 4,
            secondaryDmgPct = 40,
            range = 120,
            castMs = 500,
            durMs = 500,
            statusEffect = "shock",
            statusChancePct = 60,
            statusDurationSec = 6,
            castEfp = "skill/own_cast_lightning.efp",
            handEfp = "skill/own_focus_lightning.efp",
            hitEfp = "hiteffect/hit_4_lightning_attack_b.efp",
            damageEfp = "hiteffect/hit_4_lightning_hit_a.efp",
            sfxCast = "usk_wizard_light_ball_a.wav",
            sfxHit = "csk_light_bolt_hit.wav",
            shakeCam = 1,
            shotSteps =
            [
                new()
                {
                    // The column is drawn by followEfp on the same step that deals the damage, so
                    // moving or removing the step takes both away. Cold's and Fire's pillars use
                    // the same four fields; keep the three alike if the way pillars strike is
                    // changed.
                    dmgEvent = true, followEfp = "skill/own_pillar_lightning.efp", actType = "AT_TARGET", swingSfx = "usk_wizard_light_area_a.wav"
                }
            ]
        }),
        .. Chain(0, 7, "LIGHTNING_GREAT_A", "Cửu Thiên Thần Lôi", "lightning_great_a", Act.Steps, "Mây kéo tới, và trời đứng trên một cột sét.",
            (s, l, n) => After(Attack(s, n, 250, 45000) with
        {
            isMagic = true,
            aoeRadius = 42,
            maxTargets = 8,
            secondaryDmgPct = 30,
            range = 120,
            statusEffect = "shock",
            statusChancePct = 50,
            statusDurationSec = 6,
            castEfp = "skill/own_cast_lightning.efp",
            handEfp = "skill/own_focus_lightning.efp",
            hitEfp = "hiteffect/hit_4_lightning_hit_a.efp",
            damageEfp = "hiteffect/hit_4_lightning_hit_a.efp",
            sfxCast = "usk_wizard_light_ball_a.wav",
            sfxHit = "csk_light_bolt_hit.wav"
        }, 0, 1).Great("skill/own_great_lightning.efp", before: 420, blows: 4, apart: 330, sound: "usk_wizard_light_area_a.wav")),
        .. Chain(1, 0, "LIGHTNING_GYEONGGONG_A", "Thảo Thượng Phi", "lightning_gyeonggong_a", Act.Buff, "Chạy trên ngọn cỏ.",
            (s, l, n) => Buff(s, 300, "grass_walk") with
        {
            subKind = "speed",
            actionOverlap = true,
            speedBonusPct = 20 + 2 * n,
            castEfp = "skill/own_cast_lightning.efp",
            buffEfp = "skill/china/lightning_gyeonggong_keep_a.efp",
            sfxHit = "csk_fire_ready.wav"
        }),
        .. Chain(1, 1, "LIGHTNING_TELEPORT_A", "Ảnh Bộ", "lightning_teleport_a", Act.Dash, "Một bước, và bạn đã ở phía bên kia.", (s, l, n) => s with
        {
            skillType = "buff",
            subKind = "teleport",
            actionOverlap = true,
            waitAid = 7,   // he runs
            range = 120 + 8 * n,
            cooldownMs = 12000 - 750 * n,
            targetRequired = false,
            targetScope = "self",
            castEfp = "skill/own_wake_lightning.efp",
            hitEfp = "hiteffect/hit_4_lightning_hit_a.efp",
            sfxHit = "csk_light_bolt_hit.wav"
        }),
        .. Chain(1, 2, "LIGHTNING_GWANTONG_A", "Lôi Tâm", "lightning_gwantong_a", Act.Buff, "Đầu óc sáng như chớp: phép mạnh hơn và rẻ hơn.",
            (s, l, n) => Buff(s, 300, "lightning_heart") with
        {
            magDmgBonusPct = 3 + 2 * n,
            manaReducePct = 3 + n,
            prepMs = 500,
            castMs = 700,
            castEfp = "skill/china/lightning_assist_motion_wait_a.efp",
            hitEfp = "skill/china/lightning_gwantong_effect_a.efp",
            sfxHit = "csk_fire_ready.wav"
        }),
    ];
}
