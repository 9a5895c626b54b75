namespace Client;

// The strongest blow of a great boss: it draws back and waits, while the ground shows where it will strike.
public sealed partial class QelMonsterAI
{
    const float NextAfter = 0.9f;   // the second and third fall after this part of the first one's time
    const float Aside = 46, AsideTurn = 20;   // degrees
    const float Rain = 0.5f;   // seconds from the first rock to the last

    sealed record GreatBlow(BossMove Move, BossWarning Warning, QelMobSkillDef? Skill, Node Target, Vector3 Middle, Vector3 Ahead, double At,
        int Left, DangerSign Sign)
    {
        public bool IsSeen, IsThrown;
    }

    GreatBlow? _greatBlow;

    /// <summary>It has drawn back and will strike in a moment.</summary>
    public bool IsThreatening => _greatBlow != null;

    /// <summary>A blow that the ground foretells will fall there.</summary>
    public bool IsMenaced(Vector3 place) => _greatBlow is { } blow ? blow.Warning.Covers(blow.Middle, blow.Ahead, place)
        : _strikesAt != null && _strike.IsGreat && FlatWay.Distance(place, Node.Position) <= SafeFrom;

    /// <summary>The nearest place that the blow will spare, not under the boss itself, and if there is one with nothing in the way.</summary>
    public Vector3 SafeNear(Vector3 place)
    {
        const float Step = 8, Farthest = 240, Detour = 48, Room = 2.25f;
        const int Ways = 16;
        var world = World;
        Vector3? nearest = null;
        for (float away = Step, end = Farthest; away < end; away += Step)
            for (int i = 0; i < Ways; i++)
            {
                var there = place + FlatWay.At(i * MathF.Tau / Ways) * away;
                if (IsMenaced(there) || FlatWay.Distance(there, Node.Position) < ToeToToe) continue;
                if (!world || Obstacles.HasClearPhysicsLine(place, there, Room, world.ActiveNavGrid, false)) return there;
                if (nearest == null) (nearest, end) = (there, away + Detour);
            }
        return nearest ?? place;
    }

    void AnnounceGreatBlow(BossMove move, BossWarning warning, QelMobSkillDef? skill, Node target)
    {
        var (here, there) = (Node.Position, target.Position);
        var ahead = FlatWay.Between(here, there);
        var middle = warning.Around switch
        {
            Warned.Target => there,
            Warned.Aside => BesideTarget(there, ahead),
            _ => here,
        };
        PlayAnim(move.Clip);
        int left = (_greatBlow?.Left ?? warning.Times) - 1;
        _greatBlow = new(move, warning, skill, target, middle, ahead, Clock.Now + warning.Seconds, left,
            DangerSign.Lay(Node.Parent, warning, middle, ahead));
        _atkCooldown = warning.Seconds + move.Pause;
    }

    /// <summary>To the left or right of whom it looks at: not under its own body, and homewards, so that the fight stays on open ground.</summary>
    Vector3 BesideTarget(Vector3 target, Vector3 ahead)
    {
        var side = Vector3.Cross(ahead, Vector3.UnitY);
        if (Vector3.Dot(side, _homePos - target) < 0) side = -side;
        return target + Vector3.Transform(side, Angles.Yaw(Rng.Range(-AsideTurn, AsideTurn))) * Aside;
    }

    /// <summary>True while it waits with its arms drawn back, and when it strikes.</summary>
    bool CarriesOutGreatBlow()
    {
        if (_greatBlow is not { } blow) return false;
        if (!blow.Target || IsBeaten(blow.Target) || blow.Target == Player && World.Stats.IsDead)
        {
            ForgetGreatBlow();
            return false;
        }
        float left = (float)(blow.At - Clock.Now);
        _animLockUntil = blow.At + 0.5;
        HoldBack(blow, left);
        ShowGreatBlow(blow, left);
        if (left <= 0) LetFall(blow);
        return true;
    }

    /// <summary>The movement stands still at its highest until the rest of it takes as long as the time that is left.</summary>
    void HoldBack(GreatBlow blow, float left)
    {
        if (_clips?.For(blow.Move.Clip, out _) is not { } clip) return;
        bool waits = clip.Time >= blow.Warning.Ready * clip.Length && left > (blow.Warning.Hits - blow.Warning.Ready) * clip.Length;
        clip.Speed = waits ? 0 : 1;
        if (_riderClips?.For(blow.Move.Clip, out _) is { } riders) riders.Speed = clip.Speed;
    }

    /// <summary>What grows, flies or falls sets out so that it arrives with the blow.</summary>
    void ShowGreatBlow(GreatBlow blow, float left)
    {
        var move = blow.Move;
        if (!blow.IsSeen && left <= blow.Warning.Lead)
        {
            blow.IsSeen = true;
            foreach (var effect in move.Effects) if (effect.At != BossSpot.Target) Show(effect, blow.Target.Position);
            Routines.Start(this, CoFill(blow));
        }
        float flight = move.Shot.Length > 0 ? FlightTo(blow.Middle, move) : 0;
        if (blow.IsThrown || flight == 0 || left > flight) return;
        blow.IsThrown = true;
        var shot = new QelSkillDef { projMesh = ProjectileLook.BodyOf(move.Shot), projEfp = move.Shot, isMagic = move.IsMagic };
        QelEfpRuntime.SpawnProjectileWithEfp(shot, MouthTowards(blow.Middle), OnGround(blow.Middle, 3), move.ShotColor, flight);
    }

    IEnumerator<Wait> CoFill(GreatBlow blow)
    {
        var (move, warning) = (blow.Move, blow.Warning);
        for (int i = 0; i < warning.Pieces; i++)
        {
            var place = warning.PlaceOf(i, blow.Middle, blow.Ahead);
            if (move.Scatter is { } scatter) Drop(scatter, place);
            else foreach (var effect in move.Effects) if (effect.At == BossSpot.Target) Show(effect, place);
            yield return Wait.Seconds(Rain / warning.Pieces);
        }
    }

    void LetFall(GreatBlow blow)
    {
        var (move, warning) = (blow.Move, blow.Warning);
        Destroy(blow.Sign.Node);
        if (move.Shake.Strength > 0) Shake(move.Shake.Strength, move.Shake.Seconds);
        if (move.Dust is { } dust) Show(dust, blow.Middle);
        var victim = Player is var hero && hero && !blow.Target.Get<QelMonsterAI>() ? hero : blow.Target;   // his friends always step aside
        if (warning.Covers(blow.Middle, blow.Ahead, victim.Position)) Land(Prepare(move, blow.Skill, victim) with { Dust = null, IsGreat = true });
        if (blow.Left > 0 && !IsDead)
        {
            AnnounceGreatBlow(move, warning with { Seconds = NextAfter * warning.Seconds }, blow.Skill, blow.Target);
            return;
        }
        _greatBlow = null;
    }

    void ForgetGreatBlow()
    {
        if (_greatBlow is not { } blow) return;
        _greatBlow = null;
        if (blow.Sign) Destroy(blow.Sign.Node);
        if (_clips?.For(blow.Move.Clip, out _) is { } clip) clip.Speed = 1;
    }
}
