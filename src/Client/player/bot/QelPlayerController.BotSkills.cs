namespace Client;

// Which skills the bot uses, with which weapon.
public sealed partial class QelPlayerController
{
    double _autoSkillCastAt;
    int _autoAtkSkillCursor;

    static bool IsAttack(QelSkillDef skill) => skill is { isBasic: false, skillType: "attack" or "debuff" };

    bool CanAutoCastSkill(QelSavedCharacter character, QelSkillDef skill, QelMonsterAI? target, int weaponId)
    {
        if (skill.skillType == "passive" || skill.isBasic) return false;
        if (Combat.TryGetSkillCooldown(skill, out float remaining, out _) && remaining > 0.05f) return false;
        if (!Combat.IsWeaponValidForSkillWithWeapon(skill, weaponId)) return false;
        if (character.mp < QelCombatSystem.MpCost(Stats, skill) || character.hp <= QelCombatSystem.LeastHp(character, skill)) return false;
        return !skill.reqKnockdown || target && target.ActiveStatusEffect.Is("knockdown");
    }

    static bool HasInventoryOrEquippedWeapon(QelSavedCharacter character, int weaponId) =>
        weaponId > 0 && (weaponId == character.weaponId || Supplies.Count(character.inventory, weaponId) > 0);

    /// <summary>The weapon the player wants for this list, and the one for the other.</summary>
    static (int Preferred, int Other) WeaponsOf(QelSavedCharacter character, bool isSupport) => isSupport
        ? (character.autoSecondaryWeaponItemId, character.autoPrimaryWeaponItemId)
        : (character.autoPrimaryWeaponItemId, character.autoSecondaryWeaponItemId);

    bool CanAutoCastWithConfiguredWeapons(QelSavedCharacter character, QelSkillDef skill, QelMonsterAI? target, bool isSupport)
    {
        var (preferred, other) = WeaponsOf(character, isSupport);
        return HasInventoryOrEquippedWeapon(character, preferred) && CanAutoCastSkill(character, skill, target, preferred)
            || CanAutoCastSkill(character, skill, target, 0)
            || HasInventoryOrEquippedWeapon(character, other) && CanAutoCastSkill(character, skill, target, other);
    }

    bool PrepareAutoWeaponForSkill(QelSavedCharacter character, QelSkillDef skill, bool isSupport, QelWorldManager world)
    {
        int wanted = WeaponFor(character, skill, isSupport);
        if (wanted < 0) return false;
        if (wanted == 0 || wanted == character.weaponId) return true;
        world.TryAutoSwapWeapon(wanted, silent: true);
        return Combat.IsWeaponValidForSkill(skill);
    }

    /// <summary>0 = the one in the hand; negative: there is none for that skill.</summary>
    int WeaponFor(QelSavedCharacter character, QelSkillDef skill, bool isSupport)
    {
        var (preferred, other) = WeaponsOf(character, isSupport);
        return Suits(preferred) ? preferred : Combat.IsWeaponValidForSkill(skill) ? 0 : Suits(other) ? other : -1;

        bool Suits(int weapon) => HasInventoryOrEquippedWeapon(character, weapon) && Combat.IsWeaponValidForSkillWithWeapon(skill, weapon);
    }

    /// <summary>The player has given the bot an attack for which there is a weapon, ready or not.</summary>
    internal bool HasAttackSkill(QelSavedCharacter character)
    {
        if (!character.autoHuntUseSkills) return false;
        foreach (int id in character.autoAttackSkillIds)
            if (QelWorldDatabase.Instance.GetSkill(id) is { } skill && IsAttack(skill) && WeaponFor(character, skill, isSupport: false) >= 0)
                return true;
        return false;
    }

    /// <summary>The next attack in turn that can be used now.</summary>
    bool TryCastAutoCombatSkill(QelSavedCharacter character, QelMonsterAI target)
    {
        if (!character.autoHuntUseSkills || !IsAlive(target) || Clock.Now < _autoSkillCastAt) return false;
        var skills = BotSlots.Attacks(character);
        if (_autoAtkSkillCursor >= skills.Count) _autoAtkSkillCursor = 0;
        float away = _hasDestination && _approachTargetMob == target ? target.DistanceTo(Node.Position) : 0;
        for (int i = 0, first = _autoAtkSkillCursor; i < skills.Count; i++)
        {
            int index = (first + i) % skills.Count;
            if (QelWorldDatabase.Instance.GetSkill(skills[index]) is not { } skill || !IsAttack(skill)) continue;
            if (!CanAutoCastWithConfiguredWeapons(character, skill, target, isSupport: false)) continue;
            if (away > 0 && QelCombatSystem.GetEffectiveSkillRange(skill) + 4 < away) continue;
            if (!PrepareAutoWeaponForSkill(character, skill, isSupport: false, World)
                || !Combat.TryCastSkill(skill.id, target, silent: true)) continue;
            _autoAtkSkillCursor = (index + 1) % skills.Count;
            _autoSkillCastAt = Clock.Now + 0.22;
            return true;
        }
        return false;
    }
}
