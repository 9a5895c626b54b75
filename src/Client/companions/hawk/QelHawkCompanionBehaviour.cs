namespace Client;

/// <summary>
/// A hawk that circles above the player, dives at monsters and comes back. It leaves when its time or its buff ends, or the player dies. There
/// is one at a time. Whoever makes it fills the fields.
/// </summary>
public sealed partial class QelHawkCompanionBehaviour : Component
{
    const float FarthestFromOwner = 165, Radius = 7.4f, Height = 20;
    const float TurnRate = 1.45f;   // radians a second

    sealed class Live
    {
        public QelHawkCompanionBehaviour? Hawk;
    }

    public static QelHawkCompanionBehaviour? ActiveInstance
    {
        get => HostState<Live>.Value.Hawk is var hawk && hawk ? hawk : null;
        internal set => HostState<Live>.Value.Hawk = value;
    }

    public Node ownerRoot = null!;
    public ClipPlayer? hawkAnim;
    public string flyClipName = "", attackClipName = "";
    public float remainingSec = 30;
    [AllowNull] public QelWorldManager wm;

    /// <summary>Its buff keeps the hawk; below 1 none is needed.</summary>
    public int skillId;

    /// <summary>Below 1 it only circles.</summary>
    public int atkDmg;
    public float intervalSec = 3.5f;
    public bool isLightningHawk;
    public Color tint = new(0.32f, 0.88f, 1);

    enum Doing { Circling, Diving, Striking, Returning }

    Doing _diveState;
    float _ang, _atkCd = 1.8f;
    readonly SeenThrough _seenThrough = new();

    protected override void Tick()
    {
        remainingSec -= Clock.Delta;
        if (remainingSec <= 0 || !IsOwnerAlive || (skillId > 0 && !wm.Stats.HasBuff(skillId)))
        {
            Destroy(Node);
            return;
        }
        if (!ownerRoot) ownerRoot = wm.PlayerCtrl.Node;
        _ang += TurnRate * Clock.Delta;
        if (Vector3.Distance(Node.Position, ownerRoot.Position) > FarthestFromOwner)
        {
            (_diveState, _diveTarget) = (Doing.Circling, null);
            Node.Position = ComputeOrbitWorldPos();
            PlayClipSafe(flyClipName, 0.1f, 1);
        }
        else switch (_diveState)
        {
            case Doing.Circling: Circle(); break;
            case Doing.Diving: Dive(); break;
            case Doing.Striking: Strike(); break;
            default: Return(); break;
        }
    }

    protected override void LateTick() => _seenThrough.Update(Node, height: 6, radius: 9);

    bool IsOwnerAlive => wm && wm.Stats && !wm.Stats.IsDead;

    Vector3 ComputeOrbitWorldPos() =>
        ownerRoot.Position + FlatWay.At(_ang) * Radius + new Vector3(0, Height + MathF.Sin(2 * _ang) * 1.15f, 0);

    void Circle()
    {
        float dt = Clock.Delta;
        var (was, goal) = (Node.Position, ComputeOrbitWorldPos());
        bool isLate = Vector3.Distance(was, goal) > 18;
        Node.Position = Vector3.Lerp(was, goal, 1 - MathF.Exp(-(isLate ? 6.5f : 4.2f) * dt));
        var way = Node.Position - was;
        if (way.LengthSquared() > 0.0004f) way = Vectors.Normalize(way) is var w ? w with { Y = Math.Clamp(w.Y, -0.35f, 0.35f) } : way;
        else way = new(-MathF.Sin(_ang), 0, MathF.Cos(_ang));
        TurnTo(Angles.LookRotation(way) * Angles.Euler(0, 0, isLate ? 8 : 16), 1 - MathF.Exp(-7.5f * dt));
        if (hawkAnim && hawkAnim.State(flyClipName) is { } flight) flight.Speed = isLate ? 1.35f : 1;
        if (atkDmg < 1) return;
        _atkCd -= dt;
        if (_atkCd > 0) return;
        _atkCd = MathF.Max(1.5f, intervalSec);
        var target = FindTarget();
        if (target) BeginDive(target);
    }

    void TurnTo(Quaternion turn, float share) => Node.Rotation = Quaternion.Slerp(Node.Rotation, turn, Math.Clamp(share, 0, 1));

    void PlayClipSafe(string clipName, float fadeSec, float speed)
    {
        if (!hawkAnim || clipName.Length == 0 || hawkAnim.State(clipName) is not { } clip) return;
        clip.Speed = speed;
        hawkAnim.CrossFade(clipName, fadeSec);
    }

    protected override void Destroyed()
    {
        if (ReferenceEquals(HostState<Live>.Value.Hawk, this)) ActiveInstance = null;
    }
}
