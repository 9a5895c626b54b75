namespace Client;

/// <summary>Lies on the ground until a monster steps on it, its owner goes too far away, or its time is over.</summary>
public sealed class QelGroundTrapBehaviour : Component
{
    const float SpinSpeed = 65;   // degrees a second
    const float UnleashedReach = 8;   // more than its radius

    QelSkillDef? _sk;
    Action<QelSkillDef, Vector3, QelMonsterAI>? _onTrigger;
    float _radius, _life = 12, _armTimer = 0.45f, _leashDist;
    bool _triggered;
    GroundCloth? _ring;

    /// <param name="cb">Told once: the skill, where the trap lay, and who stepped on it.</param>
    /// <param name="leashDist">How far its owner may go; up to 1: anywhere.</param>
    /// <param name="ring">Around it, turning. A trap without one lies still.</param>
    internal void Init(QelSkillDef sk, float r, Action<QelSkillDef, Vector3, QelMonsterAI>? cb, float lifeSec = 12, float leashDist = 0,
        GroundCloth? ring = null) =>
        (_sk, _radius, _onTrigger, _life, _leashDist, _ring) = (sk, MathF.Max(r, 14), cb, MathF.Max(lifeSec, 4), leashDist, ring);

    bool IsLeashed => _leashDist > 1;

    protected override void Tick()
    {
        if (_triggered) return;
        _life -= Clock.Delta;
        if (_ring != null)
        {
            Node.Rotation = Angles.Yaw(SpinSpeed * Clock.Delta) * Node.Rotation;
            _ring.Lay(Node.Position, Quaternion.Identity, new(_radius), -SpinSpeed * _life);
        }
        var world = QelWorldManager.Instance;
        if (IsLeashed && world && IsLeftBehind(world)) return;
        if (_armTimer > 0)
        {
            _armTimer -= Clock.Delta;
            return;
        }
        var victim = world ? QelCombatSystem.Nearest(world, Node.Position, IsLeashed ? _radius : _radius + UnleashedReach, static _ => true) : null;
        if (victim)
        {
            _triggered = true;
            if (_sk != null) _onTrigger?.Invoke(_sk, Node.Position, victim);
            Destroy(Node);
        }
        else if (_life <= 0) Destroy(Node);
    }

    bool IsLeftBehind(QelWorldManager world)
    {
        var player = world.PlayerGo;
        if (!player || Vector3.Distance(player.Position, Node.Position) <= _leashDist) return false;
        QelCombatSystem.Tell(world, $"{_sk?.name ?? "Bẫy"}: Biến mất vì rời xa quá {_leashDist.InMetres()}!");
        Destroy(Node);
        return true;
    }
}
