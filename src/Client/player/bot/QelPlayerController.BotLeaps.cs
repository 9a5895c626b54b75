namespace Client;

// When the bot leaps: a fighter up to a distant foe, a wounded shooter away from one who bites. Never past anybody.
public sealed partial class QelPlayerController
{
    const float ShooterReach = 100, WorthALeap = 60, WoundedBelow = 0.5f, TooNearToIgnore = 30, Stride = 5;
    static readonly float[] FlightTurns = [0, 35, -35, 70, -70];   // never past the foe

    double _nextFlightAt;

    bool IsAtItsThroat(QelMonsterAI monster) => monster.IsEngaged && HorizontalDist(monster.Node.Position, Node.Position) < TooNearToIgnore;

    static bool IsShooter(QelSavedCharacter character) =>
        QelCombatSystem.GetEffectiveWeaponRange(QelWorldDatabase.Instance.GetItem(character.weaponId)) >= ShooterReach;

    /// <summary>Only leaps that end before their target: a blink always goes its whole length.</summary>
    bool LeapsToward(QelSkillDef skill, QelMonsterAI? target) => IsAlive(target) && !IsShooter(CharData) && skill.masteryId != Mastery.Wizard
        && target.DistanceTo(Node.Position) is var away && away > WorthALeap && away <= skill.range;

    bool FleesFrom(QelSavedCharacter character, QelMonsterAI? target) => IsAlive(target) && IsShooter(character) && IsAtItsThroat(target)
        && character.hp < WoundedBelow * character.maxHp && Clock.Now >= _nextFlightAt;

    /// <summary>Straight away from the foe, or aside where that way is short. With a wall all around she had better fight on.</summary>
    bool TurnsToFlee(QelSkillDef skill, QelMonsterAI foe)
    {
        var here = Node.Position;
        var back = FlatWay.Of(here - foe.Node.Position, VisualForward);
        var (best, most) = (default(Vector3), WorthALeap);
        foreach (float degrees in FlightTurns)
        {
            var way = Vector3.Transform(back, Angles.Yaw(degrees));
            if (!World.ResolveSafeDashPath(here, way, skill.range, out var end, out float free, isMonster: false) || free < most + Stride
                || QelCombatSystem.Nearest(World, end, TooNearToIgnore, static monster => monster.IsEngaged)) continue;
            (best, most) = (way, free);
        }
        if (best == default) _nextFlightAt = Clock.Now + 1;
        else FaceTowards(here + best);
        return best != default;
    }
}
