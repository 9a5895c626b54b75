namespace Client;

// A monster that was just chosen or is fought, and that is not in the picture, is brought into it, by the smallest turn that does. One that only the
// hero or the HUD hides is worth no more than a small turn; one so large before him that it is see-through, a larger one. Not while the player leads
// the hero by hand, and not against his will: who turns the view himself keeps it for this monster, and for a while.
public sealed partial class QelWorldCamera
{
    const int TurnStep = 8, SmallTurn = 40, TurnPastGiant = 96;   // degrees
    const int LooksAtEye = 110, OverShoulder = 50;   // degrees between the view and the way the hero looks
    const float Edge = 0.1f;   // of the picture
    const float NearEnoughAside = 1.5f, LongestHaste = 35;   // degrees
    const float Waist = 10;   // of a person, over the feet
    const double HiddenSeconds = 0.25, HandsOff = 8, JustChosen = 2;

    QelMonsterAI? _leftAlone, _chosen;
    double _steeredAt = double.NegativeInfinity, _seenAt, _chosenAt;
    bool _turnsToVictim;
    float _yawToVictim;
    Component? _opponent;

    void LeaveVictimAlone(QelPlayerController walker) => (_steeredAt, _leftAlone, _turnsToVictim) = (Clock.Now, walker.SelectedMonster, false);

    /// <summary>Trees before whom he fights or talks with give way, and come back when it is over.</summary>
    void ShowOpponent(bool immediate)
    {
        const float Seconds = 0.4f;
        var opponent = Partner;
        bool isSame = opponent && opponent == _opponent;
        float weight = Scalar.MoveTowards(_cam.Opponent.Weight, isSame ? 1 : 0, immediate ? 1 : Clock.Delta / Seconds);
        if (weight == 0) _opponent = opponent;
        _cam.Opponent = !isSame ? _cam.Opponent with { Weight = weight }
            : opponent is QelMonsterAI monster ? new(Middle(monster), monster.Spread, weight)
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

    /// <summary>In degrees; 0 while all is well.</summary>
    float TurnToVictim(QelPlayerController walker)
    {
        var victim = walker.SelectedMonster;
        if (victim != _chosen) (_chosen, _chosenAt, _turnsToVictim) = (victim, Clock.Now, false);
        bool matters = walker.IsFighting || Clock.Now < _chosenAt + JustChosen || _turnsToVictim;
        bool isWanted = matters && QelCombatSystem.IsLiving(victim) && victim != _leftAlone && Clock.Now > _steeredAt + HandsOff
            && !walker.IsLedByHand;
        float behindBot = isWanted ? TurnBehindBot(walker) : 0;
        if (!isWanted || !_turnsToVictim && behindBot == 0 && IsSeen(victim!, walker, 0, 0)) _seenAt = Clock.Now;
        if (!isWanted) _turnsToVictim = false;
        else if (!_turnsToVictim && Clock.Now > _seenAt + HiddenSeconds)
        {
            (_yawToVictim, _seenAt, _turnsToVictim) = (YawDeg + (behindBot != 0 ? behindBot : LeastTurn(victim!, walker)), Clock.Now, true);
        }
        float turn = _turnsToVictim ? Angles.Difference(YawDeg, _yawToVictim) : 0;
        _turnsToVictim = MathF.Abs(turn) > NearEnoughAside;
        return _turnsToVictim ? Math.Clamp(turn, -LongestHaste, LongestHaste) : 0;
    }

    /// <summary>Whoever lets the bot fight only watches: over the hero's shoulder, as if he fought himself. 0 while he does.</summary>
    float TurnBehindBot(QelPlayerController walker)
    {
        float aside = walker.IsCombatAssistActive ? Angles.Difference(YawDeg, Target.WorldAngles.Y) : 0;
        return MathF.Abs(aside) < LooksAtEye ? 0 : aside - MathF.CopySign(OverShoulder, aside);
    }

    /// <summary>After a journey, when a jump disturbs nobody: the chosen monster is in sight from the first picture on.</summary>
    internal void ShowVictimAtOnce()
    {
        var walker = Walker;
        if (!walker || !QelCombatSystem.IsLiving(walker.SelectedMonster)) return;
        walker.SyncPlayerNameplate(_cam);   // what he hides on this picture
        if (IsSeen(walker.SelectedMonster, walker, 0, Edge)) return;
        YawDeg += LeastTurn(walker.SelectedMonster, walker);
        SnapNow();
    }

    /// <summary>Rather not to where a wall would push the eye into the hero's neck. 0 when no turn helps.</summary>
    float LeastTurn(QelMonsterAI victim, QelPlayerController walker)
    {
        int most = !IsInPicture(OnPicture(Middle(victim), 0), 0) ? 180 : IsGhost(victim, 0) ? TurnPastGiant : SmallTurn, tight = 0;
        for (int turn = TurnStep; turn <= most; turn += TurnStep)
            foreach (int way in (ReadOnlySpan<int>)[turn, -turn])
            {
                if (!IsSeen(victim, walker, way, Edge)) continue;
                if (Sweep(Pivot, Thickness, Back(YawDeg + way), TargetBoom, SolidKind.None) > MathF.Min(CurrentBoom, NearEnough)) return way;
                if (tight == 0) tight = way;
            }
        return most == 180 ? tight : 0;
    }

    Vector3 Pivot => Target.Position + new Vector3(0, PivotHeight, 0);

    static Vector3 Middle(QelMonsterAI victim) => (victim.Crown + victim.Node.Position) / 2;

    /// <summary>Where it would be after a turn of the view: as if it went round the hero the other way.</summary>
    Vector3 OnPicture(Vector3 place, float turn) => _cam.WorldToScreen(AfterTurn(place, turn));

    Vector3 AfterTurn(Vector3 place, float turn) => Pivot + Vector3.Transform(place - Pivot, Angles.Yaw(-turn));

    bool IsGhost(QelMonsterAI victim, float turn) =>
        victim.Spread > 0 && victim.HidingAt(AfterTurn(victim.Node.Position, turn), _cam.Node.Position, Pivot) > 0.5f;

    static bool IsInPicture(Vector3 at, float edge) => at.Z > 0
        && at.X >= Screen.Width * edge && at.X <= Screen.Width * (1 - edge) && at.Y >= Screen.Height * edge && at.Y <= Screen.Height * (1 - edge);

    /// <param name="edge">Of the picture, that does not count. Who asks for one wants to see the whole monster, not only its head or feet.</param>
    bool IsSeen(QelMonsterAI victim, QelPlayerController walker, float turn, float edge)
    {
        Vector3 top = OnPicture(victim.Crown, turn), middle = OnPicture(Middle(victim), turn);
        return IsInPicture(middle, edge) && !IsGhost(victim, turn)
            && !(edge > 0 ? IsBehindHero(middle) || IsBehindHero(top) : IsBehindHero(middle) && IsBehindHero(top))
            && !(QelWorldManager.Instance is var world && world && world.Hud && world.Hud.Covers(new(middle.X, middle.Y)));

        bool IsBehindHero(Vector3 at) => walker.Hides(new(new(at.X, at.Y), new(at.X + 1, at.Y + 1)), at.Z);
    }
}
