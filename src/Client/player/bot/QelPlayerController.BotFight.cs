namespace Client;

// How the bot fights: rage, then support, then skills in turn, then the weapon itself.
public sealed partial class QelPlayerController
{
    void FightTarget(QelWorldManager world, QelSavedCharacter character)
    {
        var target = _autoAttackTarget;
        if (!IsAlive(target)) _autoAttackTarget = null;
        else if (IsCombatAssistActive && LosesPatience(target) || !IsIdle) return;
        else if (!IsCombatAssistActive)
        {
            if (!_hasDestination) Combat.TryNormalAttack(target);
        }
        else if (!_hasDestination || _approachTargetMob == target) FightByItself(world, character, target);
    }

    void FightByItself(QelWorldManager world, QelSavedCharacter character, QelMonsterAI target)
    {
        // Great bosses and their seconds come back late, those whom they call never: he would wait there for nobody.
        if (!target.IsUniqueBoss && !target.IsSubBoss && !target.IsBossSummon) _autoHuntAnchorPos ??= target.Node.Position;
        RageByItself(world, character, target);
        if (Clock.Now < _autoSkillCastAt || TryCastAutoSupportSkill(character, target) || TryCastAutoCombatSkill(character, target)) return;
        if (_hasDestination) return;

        // Who has given the bot no skill, or only some for weapons that are gone, still wants it to fight.
        if (character.autoHuntBasicAttack || !HasAttackSkill(character))
        {
            int weapon = character.autoPrimaryWeaponItemId;
            if (weapon > 0 && weapon != character.weaponId) world.TryAutoSwapWeapon(weapon, silent: true);
            Combat.TryNormalAttack(target);
            return;
        }
        float range = GetAutoCombatApproachRange(character);
        if (target.DistanceTo(Node.Position) > range + 4) ApproachTarget(target, MathF.Max(range - 8, 12), null);
        else FaceTowards(target.Node.Position);
    }

    /// <summary>Where to stand when the skills alone decide.</summary>
    float GetAutoCombatApproachRange(QelSavedCharacter character)
    {
        float weapon = QelCombatSystem.GetEffectiveWeaponRange(QelWorldDatabase.Instance.GetItem(character.weaponId)), shortest = float.MaxValue;
        foreach (int id in character.autoAttackSkillIds)
            if (QelWorldDatabase.Instance.GetSkill(id) is { } skill && IsAttack(skill) && Combat.IsWeaponValidForSkill(skill))
                shortest = MathF.Min(shortest, MathF.Max(weapon, skill.range <= 3 ? 16 : skill.range));
        return shortest < float.MaxValue ? shortest : MathF.Max(weapon, 22);
    }

    void RageByItself(QelWorldManager world, QelSavedCharacter character, QelMonsterAI? target)
    {
        var stats = Stats;
        if (stats.BerserkOrbs >= 5 && !stats.IsBerserkActive && ShouldAutoActivateBerserk(character, target) && stats.TryActivateBerserk())
            Toast("[Auto] " + stats.GetBerserkActivateToast());
        if (character.autoHuntAutoZuzazo && character.avatarSpiritId > 0 && !stats.IsZuzazoAwakened && stats.ZuzazoCooldownSec <= 0.01f)
            world.TryToggleZuzazoAwakening();
    }

    static bool ShouldAutoActivateBerserk(QelSavedCharacter character, QelMonsterAI? target) => character.autoHuntAutoBerserk
        && character.autoHuntBerserkMode switch
        {
            1 => target && (target.IsChampion || target.IsPartyChampion || target.IsElite || target.IsSubBoss || IsGreat(target)),
            2 => target && IsGreat(target),
            3 => target && (target.IsAnyPartyGrade || target.IsUniqueBoss),
            4 => false,
            _ => true,
        };

    static bool IsGreat(QelMonsterAI monster) => monster.IsGiant || monster.IsPartyGiant || monster.IsUniqueBoss;
}
