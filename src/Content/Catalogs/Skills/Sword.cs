namespace GameData;

sealed class Sword() : Mastery(257, 0, 0, "Phi Thiên", "china/mastery_sword", [2, 3], "#CFE4FF", "sword")
{
    protected override (string, string)[] Rows =>
    [
        ("Kỹ năng Chiến đấu", "skill/china/sword_geomgi_a"), ("Kỹ năng Hỗ trợ", "skill/china/sword_shieldpd_a")
    ];

    protected override IEnumerable<Skill> Make() =>
    [
        .. Chain(0, 0, "SWORD_GEOMGI_A", "Kiếm Khí", "sword_geomgi_a", Act.SwordWaves, "Ba luồng kiếm khí bay thẳng tới kẻ địch.",
            "Three waves of sword force fly straight at the enemy.", (s, l, n) => Blow(s, n, 84, 5000, 28) with
        {
            hitCount = 3,
            range = 100,
            durMs = 900,
            projEfp = "skill/own_wave_sword.efp",
            hitEfp = "hiteffect/hit_1_cut_chain.efp",
            sfxCast = "swordswing5.wav",
            sfxHit = "batswordhit2n.wav"
        }),

        .. Chain(0, 1, "SWORD_CHAIN_A", "Liên Kiếm", "sword_chain_a", Act.Steps, "Ba nhát liền nhau; nhát cuối có thể quật ngã.",
            "Three cuts in a row; the last may knock down.", (s, l, n) => Blow(s, n, 70, 8000, 28) with
        {
            chainNextId = Linked(1, n),
            durMs = 450,
            range = 20,
            hitEfp = "hiteffect/hit_1_cut_chain.efp",
            sfxHit = "batswordhit1n.wav",
            bloodSplash = true,
            mirageTex = "vfx/etc_mirage_sword_normal",
            mirageHex = "#CFE4FF"
        }),
        .. Chain(0, 1, "SWORD_CHAIN_B", "Liên Kiếm", "sword_chain_b", Act.Steps, "", "", (s, l, n) => Attack(s, n, 74, 8000) with
        {
            chainNextId = Linked(2, n),
            durMs = 450,
            mpCost = 0,
            range = 20,
            hitEfp = "hiteffect/hit_1_cut_chain.efp",
            sfxHit = "batswordhit2n.wav",
            bloodSplash = true
        }, hidden: true),
        .. Chain(0, 2, "SWORD_CHAIN_C", "Liên Kiếm", "sword_chain_c", Act.Steps, "", "", (s, l, n) => Attack(s, n, 86, 8000) with
        {
            durMs = 600,
            mpCost = 0,
            range = 20,
            statusEffect = "knockdown",
            statusChancePct = 60,
            hitEfp = "hiteffect/hit_1_cut_smash.efp",
            sfxHit = "batcrihit.wav",
            bloodSplash = true
        }, hidden: true),

        .. Chain(0, 2, "SWORD_DOWNATTACK_A", "Đạp Kích", "sword_downattack_a", Act.DownAttack, "Bổ xuống kẻ đang ngã: mạnh gấp rưỡi.",
            "Strikes down on the fallen, half as hard again.", (s, l, n) => Blow(s, n, 135, 6000) with
        {
            reqKnockdown = true,
            downBonusPct = 150,
            range = 20,
            durMs = 600,
            hitEfp = "hiteffect/hit_1_cut_downattack.efp",
            sfxHit = "batcrihit.wav",
            bloodSplash = true
        }),

        .. Chain(0, 3, "SWORD_SPECIAL_A_B", "Phi Kiếm", "sword_special_a_b", Act.FlyingSwords, "Ba thanh kiếm bay, mỗi thanh tìm một kẻ địch.",
            "Three flying swords, each finds an enemy.", (s, l, n) => Blow(s, n, 108, 8000, 16) with
        {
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
            "One turn of the sword dance amid your enemies.", (s, l, n) => Around(Blow(s, n, 98, 10500, contact: 350), 42, 6, 15) with
        {
            durMs = 700,
            hitEfp = "skill/own_whirl_steel.efp",
            damageEfp = "hiteffect/hit_1_cut_chain.efp",
            sfxCast = "swordswing5.wav",
            sfxHit = "batswordhit2n.wav",
            bloodSplash = true
        }),
        .. Chain(0, 5, "SWORD_SPECIAL_A_D", "Tứ Phi Kiếm", "sword_special_a_d", Act.FlyingSwords,
            "Bốn thanh kiếm bay, không thanh nào trở về tay không.",
            "Four flying swords, and none comes back empty.", (s, l, n) => Blow(s, n, 122, 14000, 16) with
        {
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

        .. Chain(1, 0, "SWORD_PASSIVE_A", "Tâm Kiếm", "sword_passive_a", Act.Passive, "Tay vững hơn, đỡ đòn tốt hơn.",
            "A steadier hand, a better parry.", (s, l, n) => Passive(s) with
        {
            phyDmgBonusPct = 2 + 2 * n,
            blockBonus = 1 + n / 2,
            hitRateBonus = n
        }),
        .. Chain(1, 1, "SWORD_SHIELDPD_A", "Hộ Thuẫn", "sword_shieldpd_a", Act.ShieldGuard, "Nấp sau khiên và đứng vững. Cần Khiên.",
            "Stand firm behind your shield. Needs a Shield.", (s, l, n) => Buff(s, 300, "sword_guard") with
        {
            reqShield = true,
            readyAid = 22,
            shotAid = 22,
            defBonus = 20 + l,
            castEfp = "skill/china/sword_shield_motion_a.efp",
            hitEfp = "skill/china/sword_shield_motion_a.efp",
            buffEfp = "skill/own_buff_steel.efp",
            effectEvents = [Guard, Guard, Guard],   // before, during and after the shield goes up
            sfxCast = "csk_defense_ready_a.wav",
            sfxHit = "csk_sword_shield.wav"
        }),
        .. Chain(1, 2, "SWORD_SPIRIT_A", "Kiếm Ý", "sword_spirit_a", Act.Buff, "Thấy chỗ hở trước khi nó hiện ra: thêm Chí mạng.",
            "See the gap before it opens: more critical hits.", (s, l, n) => Buff(s, 300, "sword_spirit") with
        {
            critBonus = 4 + 2 * n,
            hitRateBonus = 2 + n,
            castEfp = "skill/own_cast_steel.efp",
            hitEfp = "skill/own_rise_steel.efp",
            sfxHit = "csk_defense_ready_a.wav"
        }),
    ];

    static string SwordOfLight(char kind) => $"res/fx_bms/sword_skill_{kind}.bsr";

    static EffectEvent Guard => new() { phase = "SHOT", efpPath = "skill/china/sword_shield_motion_a.efp" };

    int Linked(int column, int n) => Id * 1000 + 900 + column * 10 + n + 1;
}
