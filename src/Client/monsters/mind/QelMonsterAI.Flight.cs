namespace Client;

// Monsters that a boss has called run away when it has fallen.
public sealed partial class QelMonsterAI
{
    const float FlightSpeed = 38;

    double? _goneInFlightAt;

    /// <summary>It drops its quarrel and runs, and after a while nobody sees it any more.</summary>
    public void RunAway()
    {
        if (IsDead || _goneInFlightAt != null) return;
        (_chaseTarget, _strikesAt, IsReturning, _goneInFlightAt) = (null, null, true, Clock.Now + Rng.Range(2, 3.2f));
        ForgetGreatBlow();
    }

    bool IsRunningAway()
    {
        if (_goneInFlightAt is not { } until) return false;
        if (Clock.Now >= until)
        {
            DespawnJobNpcInSmoke();
            return true;
        }
        AiState = QelMonsterState.Returning;
        var from = Player is var player && player ? player.Position : _homePos;
        if (!IsActing && (IsStationary || !TryGo(FlatWay.Between(from, Node.Position), FlightSpeed, "run", out _))) Stand();
        return true;
    }
}
