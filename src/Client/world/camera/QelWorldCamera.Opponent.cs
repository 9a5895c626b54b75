namespace Client;

// Trees before whom he fights or talks with give way, and come back when it is over.
public sealed partial class QelWorldCamera
{
    const float Waist = 10;   // of a person, over the feet

    Component? _opponent;

    void ShowOpponent(bool immediate)
    {
        const float Seconds = 0.4f;
        var opponent = Partner;
        bool isSame = opponent && opponent == _opponent;
        float weight = Scalar.MoveTowards(_cam.Opponent.Weight, isSame ? 1 : 0, immediate ? 1 : Clock.Delta / Seconds);
        if (weight == 0) _opponent = opponent;
        _cam.Opponent = !isSame ? _cam.Opponent with { Weight = weight }
            : opponent is QelMonsterAI monster ? new((monster.Crown + monster.Node.Position) / 2, monster.Spread, weight)
            : new(opponent!.Node.Position + new Vector3(0, Waist, 0), 0, weight);
    }

    /// <summary>Whom he fights, or the person within whose hearing he has come to talk.</summary>
    Component? Partner
    {
        get
        {
            var walker = Walker;
            if (!walker) return null;
            if (walker.SelectedMonster is var monster && QelCombatSystem.IsLiving(monster))
                return walker.IsFighting || monster.IsEngaged ? monster : null;
            return walker.SelectedNpc is var person && person && !person.IsTeleportGate && walker.IsInReachOf(person) ? person : null;
        }
    }
}
