namespace Client;

/// <summary>Flies its node to a point or after a target. Its arrival counts once, whatever happens there; then light and trail fade out.</summary>
public sealed class QelEfpProjectileMover : Component
{
    const float TakenAway = 150;   // who is so far off all at once did not run there
    const float AimHeight = 8.5f, FadeSeconds = 0.24f, RollSpeed = 1080;   // degrees per second

    Flight _flight;
    QelSkillDef? _sk;
    Color _col;
    Vector3 _from, _to, _aim, _rightAxis;   // aim: from the target's feet
    float _t, _dur, _arcHeight;
    Node? _rollMeshTf;
    bool _hasArrived;

    /// <param name="rollMeshTf">Spins about its own way.</param>
    internal void Begin(Vector3 from, Vector3 to, QelSkillDef? sk, Color col, in Flight flight, Node? rollMeshTf)
    {
        (_from, _to, _sk, _col, _flight, _rollMeshTf) = (from, to, sk, col, flight, rollMeshTf);
        _dur = MathF.Max(flight.Seconds, 0.05f);
        var monster = flight.Target ? flight.Target.Get<QelMonsterAI>() : null;
        _aim = monster ? monster.MetFrom(from) - monster.Node.Position : new(0, AimHeight, 0);   // rabbits are low
        bool isSword = sk != null && sk.projMesh.Contains("sword_skill_", StringComparison.Ordinal);
        _arcHeight = flight.ArcHeight < 0 && isSword ? Math.Clamp(0.12f * Vector3.Distance(from, to), 6.5f, 14) : MathF.Max(flight.ArcHeight, 0);
        var flat = (to - from) with { Y = 0 };
        _rightAxis = Vectors.Normalize(Vector3.Cross(Vector3.UnitY, flat.LengthSquared() < 0.001f ? Vector3.UnitZ : flat));
    }

    protected override void Tick()
    {
        if (_hasArrived) return;
        _t += Clock.Delta;
        float share = Math.Clamp(_t / _dur, 0, 1), bow = MathF.Sin(share * MathF.PI);
        if (_flight.Target && _flight.Target.Position + _aim is var aim && Vector3.Distance(_to, aim) < TakenAway) _to = aim;
        var next = Vector3.Lerp(_from, _to, _flight.WayAt(share)) + new Vector3(0, bow * _arcHeight, 0) + _rightAxis * (bow * _flight.LateralArc);
        var step = next - Node.Position;
        if (step.LengthSquared() > 0.0001f)
        {
            var turn = QelEfpRuntime.SafeLookAlong(step);
            if (_flight.WobbleDeg != 0) turn *= Angles.Euler(0, 0, _flight.WobbleDeg * MathF.Sin(_t * 18 + _flight.WobblePhase));
            Node.Rotation = turn;
        }
        if (_rollMeshTf) _rollMeshTf.LocalRotation *= Angles.Euler(0, 0, RollSpeed * Clock.Delta);
        Node.Position = next;
        if (share < 1) return;
        _hasArrived = true;   // before anything else: a callback that fails must not hurt again
        LetGo();
        if (_flight.OnArrive != null) _flight.OnArrive();
        else if (_sk != null) PlayImpact(_sk);
    }

    void PlayImpact(QelSkillDef sk)
    {
        var place = _to - new Vector3(0, _aim.Y - 1, 0);
        if (!QelEfpRuntime.SpawnPhaseEfp(sk.hitEfp, place, Quaternion.Identity, _col, 0.9f))
            QelVfxPlayer.SpawnSkillImpactVfx(sk, place, sk.aoeRadius > 1);
    }

    /// <summary>Effect and trail stay behind until they have faded; the rest goes.</summary>
    void LetGo()
    {
        string effect = _sk?.projEfp ?? "";
        bool isGoneAtOnce = effect.Has("cold_gigongsul_ice_b");
        for (int i = Node.ChildCount - 1; i >= 0 && !isGoneAtOnce; i--)
        {
            var part = Node.Children[i];
            if (part.Name is not ("ProjEfp" or "CoreTrail")) continue;
            part.SetParent(null);
            var playing = part.Get<QelEfpGraphInstance>();
            if (!playing) Destroy(part, FadeSeconds);
            else if (effect.Has("wizard_fire_bolt_b")) playing.DetachForTrailFade(0.68f);
            else if (effect.Has("wizard_fire_bolt_a")) playing.DetachForTrailFade(0.45f);
            else playing.BeginFadeOut(FadeSeconds);
        }
        Destroy(Node);
    }
}
