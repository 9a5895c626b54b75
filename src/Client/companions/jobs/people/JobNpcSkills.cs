/*
 * Builds the pair of skills that JobNpcKind.Define puts into a monster definition.
 * BuildAuthenticJobNpcSkills reads weapon, status and flags from the catalog row, or falls back by
 * people, and lets one method per weapon family fill in ranges, effects and statuses. A last pass
 * over the pair then sets what all families share: damage, animation, cooldown and code. The
 * families therefore leave those fields alone, and must return the usual blow first and the
 * special one second.
 */
namespace Client;

/// <summary>The two skills with which the people of the trade jobs fight: they belong to the weapon and its element.</summary>
static class JobNpcSkills
{
    const string ColdHit = "hiteffect/hit_4_cold_hit_a.efp", FireHit = "hiteffect/hit_4_fire_hit_a.efp", Cut = "hiteffect/hit_1_cut_critical.efp",
        ColdCast = "skill/china/cold_gigongta_motion_a.efp", FireCast = "skill/china/fire_gigongta_motion_a.efp",
        BowCast = "skill/china/bow_range_motion_b.efp", SpearCast = "skill/china/spear_shield_motion_a.efp",
        SwordCast = "skill/china/sword_shield_motion_a.efp",
        ColdShot = "skill/china/cold_gigongjang_shot_b.efp", FireShot = "skill/china/fire_gigongsul_fire_d.efp",
        Arrow = "skill/china/mirage_bow_chain.efp",
        GreatArrow = "skill/china/mirage_bow_critical.efp", Punch = "batpunchhit1a.wav", Charge = "battle/deco_charge_light_a.efp";

    /// <summary>
    /// The row may be null. The damage bounds come from Define, already settled between row and
    /// level; level only goes into a made-up code, and variant matters only to western staffs.
    /// </summary>
    public static QelMobSkillDef[] BuildAuthenticJobNpcSkills(bool isEu, QelJobNpcTz4Entry? row, int variant, int level, int minAtk, int maxAtk)
    {
        // Lower case, because the switches below compare exact names. The fallbacks are the same
        // as in JobNpcKind.Weapon and must stay so, or he would hold one weapon and fight with
        // another.
        string weapon = row is { w.Length: > 0 } ? row.w.ToLowerInvariant() : isEu ? "twohand_sword" : "blade", status = row?.st ?? "";
        // The && binds tighter than the ||, so with a row its flag alone decides, whatever the
        // weapon; the next line works the same way.
        bool isMagic = row?.mg == 1 || row == null && weapon is "staff" or "darkstaff";
        bool isRanged = row?.rg == 1 || row == null && weapon is "bow" or "crossbow";
        // A magic row without the ranged flag gets only the short reach here; Spear and Blade
        // replace it with ranges of their own for magic, Bow uses it as it is. Western weapons
        // ignore it.
        float reach = isRanged || isMagic && row == null ? 128 : weapon is "spear" or "glavie" or "twohand_sword" ? 26 : 22;
        // A magic bow without a status becomes a frostbite bow, which also gives it the cold
        // effects. Eastern weapons not named here, the sword among them, fight as blades.
        var skills = isEu ? Western(weapon, status, variant) : weapon switch
        {
            "bow" => Bow(status.Length == 0 && isMagic ? "frostbite" : status, isMagic, reach),
            "spear" or "glavie" => Spear(status, isMagic, reach),
            _ => Blade(status, isMagic, reach),
        };
        // A row's cooldown below 800 ms is not taken. The special blow waits 1400 ms longer, but
        // at least 3600: a pause of 800 or 2200 gives 3600, one of 3000 gives 4400.
        int pause = row?.cd >= 800 ? row.cd : 2200;
        string code = row is { s1.Length: > 0 } ? row.s1 : $"JOB_TZ4_{weapon.ToUpperInvariant()}_{level}";
        for (int i = 0; i < skills.Length; i++)
        {
            // The minimum is at least 20 and the maximum at least 10 above it, so a range of 5 to
            // 29 becomes 20 to 30.
            var skill = skills[i];
            (skill.minAtk, skill.maxAtk) = (Math.Max(20, minAtk), Math.Max(Math.Max(20, minAtk) + 10, maxAtk));
            (skill.animHint, skill.cooldownMs) = i == 0 ? ("attack01", pause) : ("attack02", Math.Max(pause + 1400, 3600));
            // Each code falls back by itself: a row with only s1 gives its special blow s1 +
            // "_SP". With neither, a level 35 blade gets JOB_TZ4_BLADE_35 and JOB_TZ4_BLADE_35_SP.
            skill.code = i == 0 ? code : row is { s2.Length: > 0 } ? row.s2 : code + "_SP";
            // The families write a chance even when the status they were handed is empty, so it is
            // cleared here, after them.
            if (skill.statusEffect.Length == 0) skill.statusChancePct = 0;
        }
        return skills;
    }

    static bool IsCold(string status) => status is "freeze" or "frostbite";

    /// <summary>
    /// The status colours only the first shot's cast and hit effects; the second looks the same for
    /// all but carries the same status with a higher chance.
    /// </summary>
    static QelMobSkillDef[] Bow(string status, bool isMagic, float reach) =>
    [
        new()
        {
            isMagic = isMagic, range = reach, castEfp = status == "frostbite" ? ColdCast : isMagic ? FireCast : BowCast, projEfp = Arrow,
            hitEfp = status switch { "frostbite" => ColdHit, "burn" => FireHit, _ => "hiteffect/hit_3_bow.efp" }, sfxCast = "csk_bow_forceswing1.wav",
            statusEffect = status, statusChancePct = 32, statusDurationSec = 6,
        },
        new()
        {
            isMagic = isMagic, range = reach, dmgFactorPct = 122, hitCount = 2, castEfp = BowCast, projEfp = GreatArrow,
            hitEfp = "hiteffect/hit_3_critical.efp",
            sfxCast = "csk_bow_forceswing2.wav", statusEffect = status, statusChancePct = 38, statusDurationSec = 6, knockbackDist = 10,
        },
    ];

    static QelMobSkillDef[] Spear(string status, bool isMagic, float reach)
    {
        // Shared by both blows, so the sweep also shows the element of the status.
        string hit = IsCold(status) ? ColdHit : status == "burn" ? FireHit : Cut;
        return
        [
            new()
            {
                // Magic turns the first blow into a bolt from 110 units; otherwise it is a thrust
                // within reach, without a projectile. The second stays a close sweep with an area
                // in both cases.
                isMagic = isMagic, range = isMagic ? 110 : reach, hitEfp = hit,
                castEfp = IsCold(status) ? ColdCast : status == "burn" ? FireCast : SpearCast,
                projEfp = !isMagic ? "" : IsCold(status) ? ColdShot : FireShot,
                sfxCast = !isMagic ? "csk_spear_swing_a.wav" : IsCold(status) ? "csk_cold_binggong_fly.wav" : "csk_fire_ready.wav",
                statusEffect = status, statusChancePct = 32, statusDurationSec = status == "freeze" ? 3.5f : 6,
            },
            new()
            {
                isMagic = isMagic, range = 30, aoeRadius = 22, dmgFactorPct = 124, hitCount = 2, castEfp = SpearCast, hitEfp = hit,
                sfxCast = "csk_spear_swing_b.wav", statusEffect = status, statusChancePct = 35, statusDurationSec = 5.5f, knockbackDist = 11,
            },
        ];
    }

    /// <summary>
    /// The row's status reaches only the first blow. The second always tries to knock down and is
    /// not marked as magic, even for a magic blade.
    /// </summary>
    static QelMobSkillDef[] Blade(string status, bool isMagic, float reach) =>
    [
        new()
        {
            // Magic without a cold status looks like fire, even when the status is empty.
            isMagic = isMagic, range = isMagic ? 96 : reach, hitCount = 2, projEfp = !isMagic ? "" : IsCold(status) ? ColdShot : FireShot,
            castEfp = IsCold(status) ? ColdCast : isMagic || status == "burn" ? FireCast : SwordCast,
            hitEfp = IsCold(status) ? ColdHit : isMagic || status == "burn" ? FireHit : "hiteffect/hit_1_cut_chain.efp",
            sfxCast = isMagic ? "csk_fire_gigong_hand.wav" : "csk_defense_ready_a.wav", sfxHit = Punch,
            statusEffect = status, statusChancePct = 30, statusDurationSec = 6,
        },
        new()
        {
            dmgFactorPct = 122, range = 25, castEfp = SwordCast, hitEfp = "hiteffect/hit_1_cut_downattack.efp", sfxCast = "csk_spear_swing_b.wav",
            statusEffect = "knockdown", statusChancePct = 24, statusDurationSec = 2.5f, knockbackDist = 10,
        },
    ];

    /// <summary>
    /// Ranges are fixed for each weapon, and all but the staff bring their own statuses and ignore
    /// the row's. The last case takes "staff" and also any name not listed, so a misspelt weapon in
    /// a row makes a wizard.
    /// </summary>
    static QelMobSkillDef[] Western(string weapon, string status, int variant) => weapon switch
    {
        "twohand_sword" =>
        [
            new() { range = 26, hitEfp = "battle/deco_force_twohand_cut.efp", sfxHit = Punch },
            new()
            {
                range = 28, dmgFactorPct = 128, castEfp = Charge, hitEfp = "hiteffect/hit_1_cut_downattack.efp", shakeCam = 1,
                statusEffect = "knockdown", statusChancePct = 28, statusDurationSec = 2.6f, knockbackDist = 12,
            },
        ],
        "onehand_sword" =>
        [
            new() { range = 22, hitCount = 2, hitEfp = "battle/deco_force_onehand_cut.efp", sfxHit = Punch },
            new()
            {
                range = 24, dmgFactorPct = 124, hitEfp = "hiteffect/hit_1_cut_smash.efp", statusEffect = "stun", statusChancePct = 22,
                statusDurationSec = 2, knockbackDist = 10,
            },
        ],
        "dual_axe" =>
        [
            new() { range = 23, hitCount = 2, hitEfp = "battle/deco_force_twohand_cut.efp", sfxHit = Punch },
            new()
            {
                range = 25, dmgFactorPct = 128, hitCount = 2, castEfp = Charge, hitEfp = Cut, statusEffect = "bleed", statusChancePct = 36,
                statusDurationSec = 6,
            },
        ],
        "dagger" =>
        [
            new()
            {
                range = 20, hitCount = 2, hitEfp = "battle/deco_force_dagger_cut.efp", statusEffect = "poison", statusChancePct = 34,
                statusDurationSec = 6,
            },
            new() { range = 22, dmgFactorPct = 126, hitCount = 2, hitEfp = Cut, statusEffect = "bleed", statusChancePct = 38, statusDurationSec = 6 },
        ],
        "crossbow" =>
        [
            new()
            {
                // Neither shot has a status, so the shared pass leaves their chance at 0.
                range = 128, castEfp = "skill/europe/rog_crossbow_powerup.efp", projEfp = Arrow, hitEfp = "hiteffect/hit_3_bow.efp",
                sfxCast = "csk_bow_forceswing1.wav",
            },
            new()
            {
                range = 128, dmgFactorPct = 126, castEfp = "skill/europe/rog_crossbow_power_motion_ready.efp", projEfp = GreatArrow,
                hitEfp = "skill/europe/rog_crossbow_power_motion_shoot.efp", sfxCast = "csk_bow_forceswing2.wav", knockbackDist = 11,
            },
        ],
        "darkstaff" =>
        [
            new()
            {
                // Only this first spell flies as a bolt; the second has no projectile.
                range = 132, isMagic = true, castEfp = "skill/europe/skill_cast_foot_dark_a.efp", projEfp = "skill/europe/warlock_blood_bolt_a.efp",
                hitEfp = "hiteffect/hit_4_dark_hit_a.efp", statusEffect = "bleed", statusChancePct = 36, statusDurationSec = 6,
            },
            new()
            {
                range = 132, isMagic = true, dmgFactorPct = 125, castEfp = "skill/europe/skill_cast_foot_dark_a.efp",
                hitEfp = "hiteffect/hit_4_dark_hit_a.efp", statusEffect = "weaken", statusChancePct = 38, statusDurationSec = 7,
            },
        ],
        _ => Staff(status, variant),
    };

    static QelMobSkillDef[] Staff(string status, int variant)
    {
        // The order settles conflicts: cold is tested first, so variant 7 with frostbite casts
        // cold, and variant 8 with burn casts fire. Whatever matches nothing casts earth, without
        // a status.
        var (foot, bolt, brings) = variant == 6 || IsCold(status) ? ("water", "cold", "freeze")
            : variant == 7 || status == "burn" ? ("fire", "fire", "burn")
            : variant == 8 ? ("light", "light", "shock") : ("earth", "earth", "");
        // Only variant 5 gives the second spell an area, whatever its element turns out to be.
        return [Spell(100, 0, 35, 3.5f), Spell(128, variant == 5 ? 24 : 0, 42, 4)];

        // The element's name is built into the effect paths, so it must match the files; the hit
        // effect of "light" is the one named "lightning". frozenFor counts only for freeze, other
        // statuses last 6 seconds.
        QelMobSkillDef Spell(int damage, float area, int chance, float frozenFor) => new()
        {
            range = 138, isMagic = true, dmgFactorPct = damage, aoeRadius = area, castEfp = $"skill/europe/skill_cast_foot_{foot}_a.efp",
            projEfp = $"skill/europe/wizard_{bolt}_bolt_a.efp", hitEfp = $"hiteffect/hit_4_{(bolt == "light" ? "lightning" : bolt)}_hit_a.efp",
            sfxCast = bolt == "cold" ? "usk_wizard_cold_ready_a.wav" : "usk_wizard_fire_ready_a.wav",
            statusEffect = brings, statusChancePct = chance, statusDurationSec = brings == "freeze" ? frozenFor : 6,
        };
    }
}
