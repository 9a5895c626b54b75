namespace Client;

// A monster that was just chosen or is fought, and that the hero or the HUD hides or that is not in the picture at all, is brought into its free
// part. Not while the player leads the hero by hand, and not against his will: who turns the view himself keeps it for this monster, and for a
// while.
public sealed partial class QelWorldCamera
{
    const float Close = 14, Far = 60;   // units
    const float BesideHero = 38, MostAside = 45, AheadOfHero = 8;   // degrees: small ones right before the hero are behind his back
    const float NearEnoughAside = 1.5f;
    const double HiddenSeconds = 0.25, HandsOff = 8, JustChosen = 2;

    QelMonsterAI? _leftAlone, _chosen;
    double _steeredAt = double.NegativeInfinity, _seenAt, _chosenAt;
    bool _turnsToVictim;

    void LeaveVictimAlone(QelPlayerController walker) => (_steeredAt, _leftAlone, _turnsToVictim) = (Clock.Now, walker.SelectedMonster, false);

    /// <summary>In degrees; 0 while all is well.</summary>
    float TurnToVictim(QelPlayerController walker)
    {
        var victim = walker.SelectedMonster;
        if (victim != _chosen) (_chosen, _chosenAt) = (victim, Clock.Now);
        bool matters = walker.IsFighting || Clock.Now < _chosenAt + JustChosen || _turnsToVictim;
        bool isWanted = matters && QelCombatSystem.IsLiving(victim) && victim != _leftAlone && Clock.Now > _steeredAt + HandsOff
            && !walker.IsLedByHand;
        if (!isWanted || !_turnsToVictim && !IsHidden(victim!, walker)) _seenAt = Clock.Now;
        _turnsToVictim = isWanted && (_turnsToVictim || Clock.Now > _seenAt + HiddenSeconds);
        if (!_turnsToVictim) return 0;

        var way = victim!.Node.Position - Target.Position;
        float aside = Angles.Difference(YawDeg, MathF.Atan2(-way.X, -way.Z) * Angles.ToDegrees);
        float least = float.Lerp(BesideHero, AheadOfHero, Math.Clamp((FlatWay.Distance(way, default) - Close) / (Far - Close), 0, 1));
        float turn = aside - MathF.CopySign(Math.Clamp(MathF.Abs(aside), least, MostAside), aside);
        _turnsToVictim = MathF.Abs(turn) > NearEnoughAside;
        return turn;
    }

    bool IsHidden(QelMonsterAI victim, QelPlayerController walker)
    {
        Vector3 top = _cam.WorldToScreen(victim.Crown), middle = _cam.WorldToScreen((victim.Crown + victim.Node.Position) / 2);
        var at = new Vector2(middle.X, middle.Y);
        return middle.Z <= 0 || at.X < 0 || at.X > Screen.Width || at.Y < 0 || at.Y > Screen.Height
            || walker.Hides(new(at, at + Vector2.One), middle.Z) && walker.Hides(new(new(top.X, top.Y), new(top.X + 1, top.Y + 1)), top.Z)
            || QelWorldManager.Instance is var world && world && world.Hud && world.Hud.Covers(at);
    }
}
