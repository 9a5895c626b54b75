namespace GameData;

sealed class Lightning() : Mastery(274, 0, 1, "Lôi Hệ", "china/mastery_lightning", [2, 3, 4, 5, 6], "#FFE98A")
{
    protected override (string, string)[] Rows =>
    [
        ("Kỹ năng Chiến đấu", "skill/china/lightning_chundung_a"), ("Kỹ năng Hỗ trợ", "skill/china/lightning_gyeonggong_a")
    ];

    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "LIGHTNING_GIGONGTA_A", "Lôi Khí", "lightning_gigongta_a", Act.Imbue, "Sét chạy dọc lưỡi vũ khí và nhảy sang kẻ đứng gần.",
            "Lightning runs along your blade and jumps to whoever stands near.", (s, l, n) => Imbue(s, l, n, "lightning") with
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
            "A bolt out of a clear sky.", (s, l, n) => Attack(s, n, 85, 11500) with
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
                phase = "SHOT", actType = "AT_TARGET", dmgEvent = true, efpPath = "skill/europe/wizard_light_lighting_b.efp",
                sndBegin = "usk_wizard_light_area_a.wav"
            }],
        }),
        .. Chain(0, 2, "LIGHTNING_BALL_A", "Lôi Cầu", "lightning_ball_a", Act.Steps, "Quả cầu sét nhảy từ kẻ này sang kẻ khác.",
            "A ball of lightning leaps from one to the next.", (s, l, n) => Attack(s, n, 102, 13000) with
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
            "Lightning spreads from where you stand.", (s, l, n) => Around(Attack(s, n, 88, 25000), 48, 6, 50) with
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
        .. Chain(1, 0, "LIGHTNING_GYEONGGONG_A", "Thảo Thượng Phi", "lightning_gyeonggong_a", Act.Buff, "Chạy trên ngọn cỏ.",
            "Run on the tips of the grass.", (s, l, n) => Buff(s, 300, "grass_walk") with
        {
            subKind = "speed",
            actionOverlap = true,
            speedBonusPct = 20 + 2 * n,
            castEfp = "skill/own_cast_lightning.efp",
            buffEfp = "skill/china/lightning_gyeonggong_keep_a.efp",
            sfxHit = "csk_fire_ready.wav"
        }),
        .. Chain(1, 1, "LIGHTNING_TELEPORT_A", "Ảnh Bộ", "lightning_teleport_a", Act.Dash, "Một bước, và bạn đã ở phía bên kia.",
            "One step, and you are on the other side.", (s, l, n) => s with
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
            "A mind as bright as lightning: stronger and cheaper magic.", (s, l, n) => Buff(s, 300, "lightning_heart") with
        {
            magDmgBonusPct = 3 + 2 * n,
            manaReducePct = 3 + n,
            castEfp = "skill/own_cast_lightning.efp",
            hitEfp = "skill/own_rise_lightning.efp",
            sfxHit = "csk_fire_ready.wav"
        }),
    ];
}
