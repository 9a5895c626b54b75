/*
 * Tells the online service where the own hero stands, what he does and how much life he has. Tick
 * calls TellOthers only while the connection stands; ResolveLocalAnimState sums up his state in
 * one word, and the MoveReports kept between calls decides whether it is time for a message.
 */
namespace Client;

// What the others see of the own player.
public sealed partial class QelRemotePlayerManager
{
    MoveReports _reports = new();

    void TellOthers(QelSavedCharacter hero, double now)
    {
        if (_world.IsTeleporting) return;   // on a journey he stands at the old place, but in the new city
        var player = _world.PlayerCtrl.Node;
        var (place, yaw) = (player.Position, player.WorldAngles.Y);
        if (!_reports.MustTell(now, place, yaw, ResolveLocalAnimState(place))) return;
        // maxHp goes out as at least 1, since RemoteAvatar.Move takes hp 0 for death only when
        // maxHp is above 0.
        QelOnlineClient.Instance.SendMoveUpdate(_world.CurrentCity?.id ?? hero.cityId, place, yaw, _reports.Anim, hero.level,
            Scalar.Round(hero.hp), Math.Max(Scalar.Round(hero.maxHp), 1));
    }

    string ResolveLocalAnimState(Vector3 place)
    {
        // The order is the priority: death hides all else, and walking hides sitting and gestures.
        if (_world.Stats.IsDead) return "die";
        if (_world.PlayerCtrl.IsInPersonalStall) return "vendor";
        if (_world.Combat.IsInCombatStance && _world.SecondsSinceLastCombat < 0.7f) return "attack";
        if (_reports.HasWalked(place)) return "run";
        if (_world.Stats.IsSitting) return "sit";
        var figure = _world.PlayerCtrl.Assembler;
        if (!figure || !figure.IsPlayingOneShotClip) return "idle";
        string action = figure.CurrentAction;
        return action is "skill" or "attack" || QelCharacterAssembler.IsGesture(action) ? action : "idle";
    }
}
