namespace Humans;

/// <summary>
/// Steps made from numbers: a foot on the ground moves back exactly as fast as the ground does, everything else rides on that. Phases run from 0 to
/// 1; 0 is the left heel touching down, 0.5 the right one.
/// </summary>
public sealed record Gait
{
    public required float Cycle, Speed;
    public float OnGround = 0.58f, Front = 3.3f;   // share of the cycle, ankle ahead of the hips at touchdown
    public float Width = 0.8f, Toes = 8;   // feet from the middle line, turned out

    // Heel angles at touchdown, push and after; height of the swing
    public float Strike = -18, Off = 58, Fold = 64, FoldAt = 0.12f, Clear = 0.42f, ClearAt = 0.45f;
    public float Down = 0.55f, Bounce = 0.2f, HighAt = 0.30f, Sway = 0.35f, Surge = 0.12f;
    public float HipTurn = 7, HipDrop = 4, HipLean = 2, Lean = 4, ChestTurn = 7, ChestTilt = 1.5f, Nod = 1;
    public float Arm = 24, ArmAhead = 2, Elbow = 18, ElbowSwing = 16, ArmOut = 8, HandIn = 0.15f, Curl = 34, Late = 0.04f;
    public bool Armed = true;   // the right hand carries something: it swings less and lower
    public float Carry = 58;   // where a carried blade points: 0 = down, 90 = ahead

    public Take Take(string name, Prop right = Prop.Sword) =>
        new(name, Cycle, true) { Speed = Speed, Right = Armed ? right : Prop.None, Moving = t => At(t / Cycle), Overlap = 0.6f, Swing = 0 };

    /// <summary>With a thing in the left hand: the same steps in a mirror.</summary>
    public Take Left(string name, Prop left) =>
        new(name, Cycle, true) { Speed = Speed, Left = left, Moving = t => At(t / Cycle + 0.5f).Mirrored(), Overlap = 0.6f, Swing = 0 };

    /// <summary>With a thing in each hand.</summary>
    public Take Both(string name, Prop prop) => new(name, Cycle, true)
    {
        Speed = Speed, Right = prop, Left = prop, Moving = t => At(t / Cycle) with { LeftHand = Pendulum(t / Cycle, 0.7f, true) }, Overlap = 0.6f,
        Swing = 0
    };

    /// <summary>The right hand swings with nothing: it keeps its hold of a thing too long to hang down.</summary>
    public Take Carrying(string name, Prop right, Hand hold) =>
        new(name, Cycle, true) { Speed = Speed, Right = right, Moving = t => At(t / Cycle) with { RightHand = hold }, Overlap = 0.6f, Swing = 0 };

    /// <summary>The left arm keeps a shield beside the body, while the right one swings its sword.</summary>
    public Take Shielded(string name, Hand hold) => new(name, Cycle, true)
    {
        Speed = Speed, Right = Prop.Sword, Left = Prop.Shield, Moving = t => At(t / Cycle) with { LeftHand = hold }, Overlap = 0.6f, Swing = 0
    };

    static float Wave(float phase) => MathF.Cos(phase * MathF.Tau);

    public Stance At(float p)
    {
        float stance = Wave(p - OnGround / 2), strike = Wave(p), beat = Wave(2 * (p - HighAt));
        return new()
        {
            Weight = new(Sway * stance, -Down + Bounce * beat, -Surge * Wave(2 * (p - 0.08f))),
            Hips = new(HipLean, -HipTurn * strike, -HipDrop * Wave(p - 0.17f)),
            Chest = new(Lean - Nod * Wave(2 * (p - 0.06f)), ChestTurn * Wave(p - 0.02f), ChestTilt * stance),
            Head = new(Lean * 0.15f + Nod * 0.6f * Wave(2 * (p - 0.12f)), ChestTurn * 0.22f * Wave(p - 0.05f), ChestTilt * -0.5f * stance),
            LeftFoot = Step(p), RightFoot = Step(p + 0.5f), LeftHand = Pendulum(p, 1, false),
            RightHand = Pendulum(p + 0.5f, Armed ? 0.7f : 0.9f, Armed),
        };
    }

    Foot Step(float p)
    {
        p -= MathF.Floor(p);
        float far = Speed * Cycle, back = Front - far * OnGround;
        if (p < OnGround)
        {
            float u = p / OnGround;
            return new(Width, Front - far * p, Toes, Ease.Through(u, (0, Strike), (0.17f, 0), (0.55f, 0), (0.8f, Off * 0.38f), (1, Off)));
        }
        float w = (p - OnGround) / (1 - OnGround), drag = -far * (1 - OnGround);
        return new(Width - 0.12f * MathF.Sin(w * MathF.PI), Ease.Between(back, Front, drag, drag, w), Toes,
            Ease.Through(w, (0, Off), (FoldAt, Fold), (0.62f, Fold * 0.2f), (0.86f, Strike), (1, Strike)),
            Ease.Through(w, (0, 0), (0.07f, 0.12f + Clear * 0.12f), (ClearAt, Clear), (0.9f, 0.10f + Clear * 0.1f), (1, 0)));
    }

    /// <summary>An arm that swings against its leg; the elbow closes on the way forward.</summary>
    Hand Pendulum(float p, float share, bool armed)
    {
        const float r = MathF.PI / 180;
        float swing = -Wave(p - Late), a = (ArmAhead + Arm * share * swing) * r,
            e = ((armed ? MathF.Min(Elbow, 18 + Elbow * 0.35f) : Elbow) + ElbowSwing * share * -Wave(p - Late - 0.05f)) * r,
            o = (armed ? ArmOut + 6 : ArmOut) * r;
        var upper = 2.7f * new Vector3(MathF.Sin(o), -MathF.Cos(a) * MathF.Cos(o), MathF.Sin(a) * MathF.Cos(o));
        float inward = armed ? -0.05f : HandIn + HandIn * 0.8f * swing;
        var lower = 2.6f * Vector3.Normalize(new Vector3(-inward, -MathF.Cos(a + e), MathF.Sin(a + e)));
        var w = upper + lower;
        var hand = new Hand(w.X, w.Y, w.Z);
        return armed ? hand.Armed with
        {
            Lower = Math.Clamp((a + e) / r + 90 - Carry - 9 * swing, -20, 66)
        } : hand with
        {
            Curl = Curl,
            Bend = 8 + 5 * Wave(p - Late - 0.12f),
            Twist = 22
        };
    }

    public static readonly Gait Walk = new()
    {
        Cycle = 1, Speed = 17, Width = 0.98f, Toes = 11, HandIn = 0.02f, ArmOut = 12, ChestTurn = 9, ChestTilt = 2.2f, Sway = 0.42f, HipDrop = 3.5f
    };

    public static readonly Gait WomanWalk = Walk with
    {
        Width = 0.40f,
        Toes = 4,
        Sway = 0.58f,
        HipTurn = 11,
        HipDrop = 8.5f,
        HipLean = -2,
        Lean = 0,
        ChestTurn = 6,
        ChestTilt = 3.6f,
        Arm = 20,
        ArmOut = 13,
        Elbow = 14,
        ElbowSwing = 18,
        HandIn = 0.02f,
        Curl = 22,
        Down = 0.52f,
        Bounce = 0.16f
    };

    public static readonly Gait Run = new()
    {
        Cycle = 0.62f, Speed = 33.3f, OnGround = 0.36f, Front = 2.2f, Width = 0.55f, Toes = 5, Strike = -8, Off = 56, Fold = 98, FoldAt = 0.30f,
        Clear = 2.4f, ClearAt = 0.42f,
        Down = 0.66f, Bounce = 0.36f, HighAt = 0.43f, Sway = 0.16f, Surge = 0.1f, HipTurn = 10, HipDrop = 6, HipLean = 5, Lean = 17, ChestTurn = 16,
        ChestTilt = 4, Nod = 2, Carry = 78,
        Arm = 42, ArmAhead = -6, Elbow = 100, ElbowSwing = 10, ArmOut = 19, HandIn = 0.14f, Curl = 74, Late = 0.03f,
    };

    public static readonly Gait WomanRun = Run with
    {
        Width = 0.3f,
        Toes = 2,
        HipTurn = 13,
        HipDrop = 8,
        Lean = 14,
        HipLean = 3,
        ChestTurn = 15,
        Arm = 33,
        Elbow = 108,
        ElbowSwing = 6,
        ArmOut = 25,
        HandIn = 0.40f,
        Curl = 58,
        Bounce = 0.30f,
        Fold = 104,
        Clear = 2.1f
    };
}
