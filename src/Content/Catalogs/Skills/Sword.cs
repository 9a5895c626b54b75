/*
 * Builds the skills of the sword mastery as data: waves, a linked combo and flying swords in the
 * first row, a passive, a shield guard and a buff in the second. Make is the one producer; it
 * hands each Chain call a lambda that turns a starting Skill into a finished one, and the lambdas
 * share no mutable state. The small members after Make supply shot steps, mesh paths and the ids
 * that tie the three parts of Liên Kiếm together. Nothing strikes or moves here: phases, effects
 * and timings are only described.
 */
namespace GameData;

/// <summary>
/// Rows and Make are protected in a sealed class and nothing here calls them, so they are reached
/// through Mastery, which also supplies the Id that Linked builds on. A change of 257 may therefore
/// move the linked ids too. The weapon word at the end is optional: Warlock gives another, and
/// Warrior leaves it out.
/// </summary>
sealed class Sword() : Mastery(257, 0, 0, "Phi Thiên", "china/mastery_sword", [2, 3], "#CFE4FF", "sword")
{
    /// <summary>
    /// An entry's place matches the first number given to Chain: 0 for the fighting skills, 1 for
    /// the supporting ones. Swapping the two would set each title over the other's skills, and the
    /// compiler would not notice. Each path ends in the key of a skill from its own row.
    /// </summary>
    protected override (string, string)[] Rows =>
    [
        ("Kỹ năng Chiến đấu", "skill/china/sword_geomgi_a"), ("Kỹ năng Hỗ trợ", "skill/china/sword_shieldpd_a")
    ];

    /// <summary>
    /// The braces after "with" win over what Blow, Attack, Around or Buff has set; After, Great and
    /// ComingBack wrap the braces and act later still. Vạn Kiếm Quy Tông needs that order: Great
    /// writes new shotSteps, one for the effect and two that strike, and only then can ComingBack
    /// change the last. The other way round, Great would throw the returning sword away. Great also
    /// sets hitCount 2, durMs 320 and castMs: 1180 * 20 / 17 is 1388, below 1180 + 220, so 1388
    /// stands.
    /// </summary>
    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "SWORD_GEOMGI_A", "Kiếm Khí", "sword_geomgi_a", Act.SwordWaves, "Ba luồng kiếm khí bay thẳng tới kẻ địch.",
            (s, l, n) => Blow(s, n, 84, 5000, 28) with
        {
            minBonusDmg = Share(Curve.Attack(l), n, 8, 0),
            maxBonusDmg = Share(Curve.Attack(l), n, 12, 0),
            hitCount = 3,
            range = 100,
            durMs = 900,
            projEfp = $"skill/china/geomgi_shoot_{(n < 6 ? 'a' : 'd')}.efp",
            hitEfp = "hiteffect/geomgi_hit_a.efp",
            sfxHit = "batswordhit2n.wav",
            shotSteps = [new() { followEfp = "skill/own_gather_sword.efp" }, Wave, Turn, Wave, Turn, Wave]
        }),

        .. Chain(0, 1, "SWORD_CHAIN_A", "Liên Kiếm", "sword_chain_a", Act.Steps, "Ba nhát liền nhau; nhát cuối có thể quật ngã.",
            (s, l, n) => Blow(s, n, 70, 8000, 28) with
        {
            chainNextId = Linked(1, n),
            durMs = 450,
            range = 20,
            hitEfp = "hiteffect/hit_3_normal.efp",
            sfxHit = "batswordhit1n.wav",
            bloodSplash = true,
            mirageTex = "vfx/etc_mirage_sword_normal",
            mirageHex = "#CFE4FF",
            mirageLen = 160,
            shotSteps = [Cut(-35, 5), Cut(175, 8), Cut(60, 5)]
        }),
        .. Chain(0, 1, "SWORD_CHAIN_B", "Liên Kiếm", "sword_chain_b", Act.Steps, "", (s, l, n) => Attack(s, n, 74, 8000) with
        {
            chainNextId = Linked(2, n),
            durMs = 450,
            mpCost = 0,
            range = 20,
            hitEfp = "hiteffect/hit_3_normal.efp",
            sfxHit = "batswordhit2n.wav",
            bloodSplash = true
        }, hidden: true),
        .. Chain(0, 2, "SWORD_CHAIN_C", "Liên Kiếm", "sword_chain_c", Act.Steps, "", (s, l, n) => Attack(s, n, 86, 8000) with
        {
            durMs = 600,
            mpCost = 0,
            range = 20,
            statusEffect = "knockdown",
            statusChancePct = 60,
            hitEfp = "hiteffect/hit_3_critical.efp",
            sfxHit = "batcrihit.wav",
            bloodSplash = true
        }, hidden: true),

        .. Chain(0, 2, "SWORD_DOWNATTACK_A", "Đạp Kích", "sword_downattack_a", Act.DownAttack, "Bổ xuống kẻ đang ngã: mạnh gấp rưỡi.",
            (s, l, n) => Blow(s, n, 135, 6000) with
        {
            reqKnockdown = true,
            downBonusPct = 150,
            range = 20,
            durMs = 600,
            hitEfp = "hiteffect/hit_1_cut_downattack.efp",
            sfxHit = "batcrihit.wav",
            bloodSplash = true,
            shotSteps =
            [
                new() { followEfp = "skill/china/sword_knockdown_wait_a.efp", bone = "ai_end" },
                new() { dmgEvent = true, followEfp = "hiteffect/hit_1_cut_split.efp", actType = "AT_TARGET", offY = 9, swingSfx = "swordswing8.wav" }
            ]
        }),

        .. Chain(0, 3, "SWORD_SPECIAL_A_B", "Phi Kiếm", "sword_special_a_b", Act.FlyingSwords, "Ba thanh kiếm bay, mỗi thanh tìm một kẻ địch.",
            (s, l, n) => Blow(s, n, 118, 8000, 16) with
        {
            hideWeapon = true,
            aoeRadius = 60,
            maxTargets = 3,
            range = 100,
            durMs = 700,
            secondaryDmgPct = 45,
            hitEfp = "hiteffect/hit_1_cut_critical.efp",
            projMesh = SwordOfLight('a'),
            sfxHit = "batswordhit2n.wav",
            shotSteps = [new() { dmgEvent = true, swingSfx = "swordswing8.wav", movSpeed = 400, actType = "AT_MOV_SPLASH" }],
        }),
        .. Chain(0, 4, "SWORD_ROUND_A", "Kiếm Vũ", "sword_round_a", Act.Steps, "Một vòng múa kiếm giữa bầy địch.",
            (s, l, n) => Around(Blow(s, n, 98, 10500, contact: 350), 42, 6, 15) with
        {
            durMs = 700,
            hitEfp = "skill/own_whirl_steel.efp",
            damageEfp = "hiteffect/hit_1_cut_chain.efp",
            sfxCast = "swordswing5.wav",
            sfxHit = "batswordhit2n.wav",
            bloodSplash = true
        }),
        .. Chain(0, 5, "SWORD_SPECIAL_A_D", "Tứ Phi Kiếm", "sword_special_a_d", Act.FlyingSwords,
            "Bốn thanh kiếm bay, không thanh nào trở về tay không.", (s, l, n) => After(Blow(s, n, 122, 14000, 16), 0, 3) with
        {
            hideWeapon = true,
            aoeRadius = 70,
            maxTargets = 4,
            range = 110,
            durMs = 700,
            secondaryDmgPct = 25,
            hitEfp = "hiteffect/hit_1_cut_critical.efp",
            projMesh = SwordOfLight(n < 4 ? 'b' : 'c'),
            sfxHit = "batswordhit2n.wav",
            shotSteps = [new() { dmgEvent = true, swingSfx = "swordswing8.wav", movSpeed = 420, actType = "AT_MOV_SPLASH" }],
        }),
        .. Chain(0, 6, "SWORD_SPECIAL_A_C", "Hồi Kiếm", "sword_special_a_c", Act.FlyingSwords,
            "Thanh kiếm bật từ kẻ này sang kẻ khác rồi mới chịu nghỉ.", (s, l, n) => Blow(s, n, 165, 16000, 16) with
        {
            hideWeapon = true,
            aoeRadius = 65,
            maxTargets = 5,
            range = 110,
            durMs = 700,
            secondaryDmgPct = 12,
            hitEfp = "hiteffect/hit_1_cut_critical.efp",
            projMesh = SwordOfLight('c'),
            sfxHit = "batswordhit2n.wav",
            shotSteps = [new() { dmgEvent = true, swingSfx = "swordswing8.wav", movSpeed = 360, actType = "AT_MOV_SPLASH" }],
        }),
        .. Chain(0, 7, "SWORD_GREAT_A", "Vạn Kiếm Quy Tông", "sword_great_a", Act.Steps,
            "Tám thanh kiếm múa trên đầu kẻ địch rồi trút xuống; thanh thứ chín kết thúc tất cả.",
            (s, l, n) => ComingBack(After(Attack(s, n, 270, 45000) with
        {
            aoeRadius = 38,
            maxTargets = 6,
            secondaryDmgPct = 30,
            range = 100,
            critBonus = 10,
            castEfp = "skill/own_cast_steel.efp",
            hitEfp = "hiteffect/hit_1_cut_critical.efp",
            damageEfp = "hiteffect/hit_1_cut_critical.efp",
            sfxCast = "csk_sword_shield.wav",
            sfxHit = "batcrihit.wav",
            bloodSplash = true
        }, 0, 5).Great("skill/own_great_sword.efp", before: 1180, GreatBlow, blows: 2, apart: 320, sound: "batswordhit2n.wav"))),

        .. Chain(1, 0, "SWORD_PASSIVE_A", "Tâm Kiếm", "sword_passive_a", Act.Passive, "Tay vững hơn, đỡ đòn tốt hơn.", (s, l, n) => Passive(s) with
        {
            atkBonus = Share(Curve.Attack(l), n, 1, 0.25f),
            phyDmgBonusPct = 1 + 2 * n,
            blockBonus = 1 + n / 2,
            hitRateBonus = 1 + n
        }),
        .. Chain(1, 1, "SWORD_SHIELDPD_A", "Hộ Thuẫn", "sword_shieldpd_a", Act.ShieldGuard, "Nấp sau khiên và đứng vững. Cần Khiên.",
            (s, l, n) => Buff(s, 300, "sword_guard") with
        {
            reqShield = true,
            overlapSlot = 79,
            readyAid = 22,
            waitAid = 0,
            shotAid = 22,
            prepMs = 0,
            castMs = 600,
            defBonus = 20 + l,
            castEfp = "skill/china/sword_shield_motion_a.efp",
            hitEfp = "skill/china/sword_shield_motion_a.efp",
            buffEfp = "skill/china/sword_shield_keep_a.efp",
            effectEvents = [Guard, Guard, Guard],   // before, during and after the shield goes up
            sfxCast = "csk_defense_ready_a.wav",
            sfxHit = "csk_sword_shield.wav"
        }),
        .. Chain(1, 2, "SWORD_SPIRIT_A", "Kiếm Ý", "sword_spirit_a", Act.Buff, "Thấy chỗ hở trước khi nó hiện ra: thêm Chí mạng.",
            (s, l, n) => Buff(s, 300, "sword_spirit") with
        {
            critBonus = 4 + 2 * n,
            hitRateBonus = 2 + n,
            castEfp = "skill/own_cast_steel.efp",
            hitEfp = "skill/own_rise_steel.efp",
            sfxHit = "csk_defense_ready_a.wav"
        }),
    ];

    /// <summary>A cut that stays in the air for a moment, turned as the blade went.</summary>
    static ShotStep Cut(float turn, int sound) =>
        new() { dmgEvent = true, slashEfp = "hiteffect/own_slash_steel.efp", slashRotDeg = turn, swingSfx = $"swordswing{sound}.wav" };

    /// <summary>
    /// Used three times by Kiếm Khí, with Turn between. Its hitCount of 3 equals the number of
    /// these striking steps, so a wave added to the list or taken from it needs the same change
    /// there. The step names no effect of its own; the skill's projEfp does, variant a while n is
    /// below 6 and d from 6 on.
    /// </summary>
    static ShotStep Wave => new() { dmgEvent = true, actType = "AT_MOV_1TAR", movSpeed = 300, swingSfx = "swordswing5.wav" };

    /// <summary>Light runs up the blade while he turns it for the next wave.</summary>
    static ShotStep Turn => new() { followEfp = "skill/china/sword_knockdown_wait_b.efp", bone = "ai_end" };

    /// <summary>The last sword that strikes flies into his hand.</summary>
    static Skill ComingBack(Skill s) => s with
    {
        shotSteps = [.. s.shotSteps[..^1], s.shotSteps[^1] with { followEfp = "skill/own_return_sword.efp", movType = "MOV_HWAN" }]
    };

    /// <summary>
    /// Gives the mesh for projMesh: 'b' becomes res/fx_bms/sword_skill_b.bsr. The letter goes in as
    /// it is, so a new one needs a mesh of that name. Tứ Phi Kiếm changes its letter as it grows: b
    /// up to n = 3, c from n = 4.
    /// </summary>
    static string SwordOfLight(char kind) => $"res/fx_bms/sword_skill_{kind}.bsr";

    /// <summary>
    /// Hộ Thuẫn lists this three times, and the three events are equal in phase and path. The same
    /// path stands in that skill's castEfp and hitEfp, so a new look for the shield has to be set
    /// in all three places. Without an effId, the event cannot be ended by a killId as the circle
    /// in Spells.In is.
    /// </summary>
    static EffectEvent Guard => new() { phase = "SHOT", efpPath = "skill/china/sword_shield_motion_a.efp" };

    /// <summary>
    /// Id of the next part of Liên Kiếm at the same n. Column 1 leads to the hidden SWORD_CHAIN_B
    /// and column 2 to SWORD_CHAIN_C, the columns those two pass to Chain; the third part links no
    /// further. With an Id of 257, column 1 and n = 0 give 257911. A column has room for n from 0
    /// to 9: n = 10 in column 1 would give 257921, which already belongs to column 2.
    /// </summary>
    int Linked(int column, int n) => Id * 1000 + 900 + column * 10 + n + 1;
}
