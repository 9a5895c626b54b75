namespace Client;

// When the bot leaps: a fighter up to a distant foe, a wounded shooter away from one who bites. Never past anybody.
public sealed partial class QelPlayerController
{
    const float ShooterReach = 100, WorthALeap = 60, WoundedBelow = 0.5f;

    static bool IsShooter(QelSavedCharacter character) =>
        QelCombatSystem.GetEffectiveWeaponRange(QelWorldDatabase.Instance.GetItem(character.weaponId)) >= ShooterReach;

    /// <summary>Only leaps that end before their target: a blink always goes its whole length.</summary>
    bool LeapsToward(QelSkillDef skill, QelMonsterAI? target) => IsAlive(target) && !IsShooter(CharData) && skill.masteryId != Mastery.Wizard
        && target.DistanceTo(Node.Position) is var away && away > WorthALeap && away <= skill.range;

    bool FleesFrom(QelSavedCharacter character, QelMonsterAI? target) => IsAlive(target) && IsShooter(character) && IsAtItsThroat(target)
        && character.hp < WoundedBelow * character.maxHp;

    /// <summary>Returns nobody: a leap with a target would lead to it.</summary>
    QelMonsterAI? TurnBackOn(QelMonsterAI? target)
    {
        if (target) FaceTowards(2 * Node.Position - target.Node.Position);
        return null;
    }
}
