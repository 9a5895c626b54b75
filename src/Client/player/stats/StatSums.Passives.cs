/*
 * Adds the passive skills that the character has learned. HighestPassives keeps one skill for each
 * family, AddPassives drops those whose condition is not met, and Add spreads the rest over the
 * totals. AddBuffs must have run before: it sets IsStealthed, which decides on the stealth
 * passives, and _buffStatusResist, against which the passives' resistance is measured.
 */
namespace Client;

// What was learned for good.
sealed partial class StatSums
{
    public float StealthSeconds;
    public int PoisonPct, CursePct, BlessPct, WarlockDotPct, WarlockDotDurPct;
    public int EarthPct, ColdPct, FirePct, LightPct, WizardManaReduce, WizardRange;
    /// <summary>
    /// Handed over from AddBuffs, which does not add it to StatusResist itself.
    /// </summary>
    int _buffStatusResist;

    void AddPassives(QelSavedCharacter character)
    {
        // Starting from the buffs' value makes buffs and passives compete instead of adding up: 20
        // from a buff and 15 from a passive give 20.
        int statusResist = _buffStatusResist;
        foreach (var skill in HighestPassives(character).Values)
        {
            // Shield passives need a worn shield, stealth passives a running stealth buff.
            if (skill.reqShield && character.shieldId < 1 || skill.IsStealth && !IsStealthed) continue;
            Add(skill);
            statusResist = Math.Max(statusResist, skill.statusResistPct);
        }
        StatusResist += statusResist;
    }

    /// <summary>
    /// Lower levels of a family stay in the learned list, so without this choice levels 1, 2 and 3
    /// would all count.
    /// </summary>
    static Dictionary<string, QelSkillDef> HighestPassives(QelSavedCharacter character)
    {
        var world = QelWorldDatabase.Instance;
        Dictionary<string, QelSkillDef> passives = new(StringComparer.OrdinalIgnoreCase);
        foreach (int id in character.learnedSkillIds)
        {
            if (world.GetSkill(id) is not { skillType: "passive" } skill) continue;
            // A skill without a base code forms a family of its own under its full code.
            string key = skill.baseCode.Length > 0 ? skill.baseCode : skill.code;
            // Replaced only by a higher level; at equal levels the one learned first stays.
            if (!passives.TryGetValue(key, out var known) || known.skillLevel < skill.skillLevel) passives[key] = skill;
        }
        return passives;
    }

    void Add(QelSkillDef skill)
    {
        int level = skill.skillLevel;
        // The skill's own number wins; the level formula stands in only where it is below 1. A
        // spear passive of level 3 without a number gives 120.
        Hp += skill.hpPassiveBonus >= 1 ? skill.hpPassiveBonus : skill.code.Has("SPEAR_PASSIVE") ? 40 * level : 0;
        Mp += skill.mpPassiveBonus >= 1 ? skill.mpPassiveBonus : skill.code.Has("WATER_PASSIVE") || skill.code.Has("CLERIC") ? 40 * level : 0;
        // Plain armour at level 5 without a number gives 30.
        PhyDef += skill.phyDefPassiveBonus >= 1 ? skill.phyDefPassiveBonus : IsPlainArmour(skill) ? 6 * level : 0;
        MagDef += skill.magDefBonus;
        Atk += skill.atkBonus;
        PhyDmgPct += skill.phyDmgBonusPct;
        Block += skill.blockBonus;
        Crit += skill.critBonus;
        Hit += skill.hitRateBonus;
        Parry += skill.evadeBonus;
        Reflect += skill.reflectDmgPct;
        CritResist += skill.critResistPct;
        SpeedPct += skill.speedBonusPct;
        StealthSeconds += skill.stealthDurBonusSec;
        BlessPct += skill.blessBonusPct;

        string code = skill.baseCode;
        // Each conditional ref below picks the field that receives the bonus, so it lands either
        // in the Wizard's or Warlock's own total or in the general one, never in both.
        bool isWizard = skill.masteryId == Mastery.Wizard, isWarlock = skill.masteryId == Mastery.Warlock;
        (isWizard && code.Has("MANAP_DECREASE") ? ref WizardManaReduce : ref ManaReduce) += skill.manaReducePct;
        (isWizard && code.Has("MANAP_RANGE") ? ref WizardRange : ref Range) += skill.rangeBonus;
        (isWarlock && code.Has("MINDP_DAMAGE") ? ref WarlockDotPct : ref PoisonPct) += skill.poisonDmgBonusPct;
        (isWarlock && code.Has("MINDP_MAINTAIN") ? ref WarlockDotDurPct : ref CursePct) += skill.curseDurBonusPct;
        // The first matching element takes the magic damage; a passive that matches none of them,
        // or is not a Wizard's, raises MagDmgPct.
        if (isWizard && code.Has("SPIRITP_EARTH")) EarthPct += skill.magDmgBonusPct;
        else if (isWizard && code.Has("SPIRITP_COLD")) ColdPct += skill.magDmgBonusPct;
        else if (isWizard && code.Has("SPIRITP_FIRE")) FirePct += skill.magDmgBonusPct;
        else if (isWizard && code.Has("SPIRITP_PSYCHIC")) LightPct += skill.magDmgBonusPct;
        else MagDmgPct += skill.magDmgBonusPct;
    }

    /// <summary>Old passives of the first race that tell no number harden the body.</summary>
    static bool IsPlainArmour(QelSkillDef skill) => skill.code.Begins("SKILL_CH_")
        && skill.code.Has("PASSIVE") && !skill.code.Has("SWORD_PASSIVE") && !skill.code.Has("SPEAR_PASSIVE")
        && skill is { magDefBonus: 0, hpPassiveBonus: 0, mpPassiveBonus: 0 };
}
