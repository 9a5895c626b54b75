namespace Humans;

/// <summary>
/// A foot, by where its ankle would be if it stood flat: out from the middle line and ahead of the hips' resting place. Heel lifts the heel over the
/// toes (negative: toes up), Lift takes the whole foot off the ground, Knee turns the knee outwards.
/// </summary>
public readonly record struct Foot(float Out, float Ahead, float Turn = 14, float Heel = 0, float Lift = 0, float Knee = 0);

/// <summary>
/// A hand, by where its wrist is seen from its own shoulder, in the frame of the chest. Out is always away from the body. A hand that holds
/// something has a direction for the thing (Blade) and one for its edge, both as (out, up, ahead) in the room.
/// </summary>
public readonly record struct Hand(float Out, float Up, float Ahead)
{
    public float Elbow { get; init; }   // lifts the elbow outwards, degrees
    public float Curl { get; init; } = 26;   // fingers, 0 = flat, 80 = fist
    public float Bend { get; init; } = 6;   // loose wrist towards the palm
    public float Twist { get; init; } = 18;   // loose wrist, thumb turned in
    public float Lower { get; init; }   // loose wrist dropped, so that a weapon points along the arm
    public bool Upright { get; init; }   // the place is meant against the room, not against a leaning chest
    public float Joined { get; init; }   // 1 = this hand follows the thing in the right one …
    public float Along { get; init; }   // … and holds it this far ahead of it
    public Vector3 Blade { get; init; }
    public Vector3 Edge { get; init; }

    public Hand Holds(float out1, float up1, float ahead1, float out2, float up2, float ahead2) =>
        this with { Blade = new(out1, up1, ahead1), Edge = new(out2, up2, ahead2), Curl = 80 };

    public static Hand On(float along, float elbow = 0) => new(0, -3, 3) { Joined = 1, Along = along, Curl = 80, Elbow = elbow };
    public Hand Armed => this with { Lower = 50, Curl = 80, Twist = -14, Bend = 0 };   // carries a weapon without using it
    public Hand InRoom => this with { Upright = true };
    public Hand Fist => this with { Curl = 78 };
}

/// <summary>
/// Turns of a body part against the upright: forward lean, turn to the left, tilt to the left and last a twist about its own length, in degrees.
/// </summary>
public readonly record struct Lean(float Forward, float Left = 0, float Tilt = 0, float Twist = 0)
{
    public Quaternion Turn
    {
        get
        {
            const float r = -MathF.PI / 180;
            return Quaternion.CreateFromAxisAngle(Vector3.UnitY, Left * r) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, Forward * r)
                * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Tilt * r) * Quaternion.CreateFromAxisAngle(Vector3.UnitY, Twist * r);
        }
    }

    public Lean Plus(float forward, float left = 0, float tilt = 0, float twist = 0) =>
        new(Forward + forward, Left + left, Tilt + tilt, Twist + twist);
}

/// <summary>A key pose as one would describe it: where the weight is, how hips, chest and head are turned, where feet and hands are.</summary>
public sealed record Stance
{
    public Vector3 Weight { get; init; }   // hips: left, up, ahead of standing upright
    public Lean Hips { get; init; }
    public Lean Chest { get; init; }
    public Lean Head { get; init; }
    public Foot LeftFoot { get; init; } = new(1.05f, 0);
    public Foot RightFoot { get; init; } = new(1.05f, 0);
    public Hand LeftHand { get; init; } = Loose;
    public Hand RightHand { get; init; } = Loose;

    public static readonly Hand Loose = new(0.75f, -5.05f, 0.35f);

    public Stance Moved(float left, float up, float ahead) => this with { Weight = Weight + new Vector3(left, up, ahead) };

    /// <summary>The same pose seen in a mirror.</summary>
    public Stance Mirrored() => this with
    {
        Weight = Weight with { X = -Weight.X },
        Hips = Flip(Hips),
        Chest = Flip(Chest),
        Head = Flip(Head),
        LeftFoot = RightFoot,
        RightFoot = LeftFoot,
        LeftHand = RightHand,
        RightHand = LeftHand,
    };

    static Lean Flip(Lean l) => new(l.Forward, -l.Left, -l.Tilt, -l.Twist);

    /// <summary>Puts the hips where the body balances: share is the part of the weight on the left foot.</summary>
    public Stance Balanced(float share, float up)
    {
        Vector3 left = new(LeftFoot.Out, 0, LeftFoot.Ahead + 0.45f), right = new(-RightFoot.Out, 0, RightFoot.Ahead + 0.45f),
            over = Vector3.Lerp(right, left, share);
        Vector3 chest = Vector3.Transform(new(0, 3.1f, 0), Chest.Turn), head = chest + Vector3.Transform(new(0, 3.6f, 0), Head.Turn),
            middle = chest * 0.56f + head * 0.08f;
        float x = (over.X - middle.X - 0.09f * (left.X + right.X)) / 0.82f, ahead = (over.Z + middle.Z - 0.09f * (left.Z + right.Z)) / 0.82f;
        return this with { Weight = new(x, up, ahead) };
    }
}
