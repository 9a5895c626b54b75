/*
 * Solves one arm from shoulder to hand for a single moment. The constructor reads the channels,
 * moves the shoulder and fixes the wrist, which leaves one freedom: the elbow's angle about the
 * line from shoulder to wrist, called way. Follow carries the zero of that angle over from the
 * moment before, Drift measures how far it has turned, and Unwind corrects it and sets the wished
 * angle. Cost rates an angle and needs that wish; Write puts the chosen one into the pose.
 */
using static Humans.Channels;

namespace Humans;

/// <summary>One arm in one moment. Where the wrist goes is settled here; the angle of the elbow comes from outside.</summary>
sealed class Arm
{
    const float Upper = 2.7f, Lower = 2.6f, Whole = Upper + Lower;
    readonly int _index;
    /// <summary>
    /// _side is 1 for the left arm and -1 for the right. _far is the softened distance from
    /// shoulder to wrist, and _clear says from 0 to 1 how far the elbow's natural direction can be
    /// relied on.
    /// </summary>
    readonly float _side, _far, _elbow, _held, _curl, _bend, _twist, _lower, _clear;
    readonly bool _riding;
    readonly Vector3 _shoulder, _along, _natural, _slide;
    readonly Quaternion _chest, _hold;
    readonly Matrix4x4[] _body;

    // Where the elbow's angle counts from, and where the elbow would like to be
    Vector3 _zero;
    float _wish;

    public Arm(ReadOnlySpan<float> c, int index, Puppet.Trunk trunk, Pose pose, Puppet.Strain strain)
    {
        _index = index;
        _side = index == 0 ? 1 : -1;
        _riding = trunk.Riding;
        _chest = trunk.Chest;
        _body = trunk.Body;
        _held = Math.Clamp(c[OfHand.Held], 0, 1);
        _elbow = c[OfHand.Elbow];
        _curl = c[OfHand.Curl];
        _bend = c[OfHand.Bend];
        _twist = c[OfHand.Twist];
        _lower = c[OfHand.Lower];
        _hold = _chest * Quaternion.Normalize(new(c[OfHand.Hold], c[OfHand.Hold + 1], c[OfHand.Hold + 2], c[OfHand.Hold + 3]));
        var joint = Rig.Place[(int)Joint.ArmL + index * 9];
        var reach = new Vector3(_side * c[OfHand.Place], c[OfHand.Place + 1], -c[OfHand.Place + 2]);
        float joined = Math.Clamp(c[OfHand.Joined], 0, 1);
        if (joined > 0)
        {
            // The other hand must already be in the pose, because the shaft is found from its
            // matrix.
            var (at, turn) = OnShaft(pose, joint, c[OfHand.Along]);
            Matrix4x4.Invert(_body[(int)Joint.Chest], out var back);
            reach = Vector3.Lerp(reach, Vector3.Transform(at, back) - joint, joined);
            // Without a hold of its own the hand takes the turn on the shaft outright. The test
            // needs the old _held, so it has to come before the next line raises it.
            _hold = _held > 0 ? Quaternion.Slerp(_hold, turn, joined) : turn;
            _held = MathF.Max(_held, joined);
        }
        // The shoulder blade goes along when the arm reaches up, ahead or across.
        var way = Vector3.Normalize(reach);
        float stretch = Soft.Step(3.2f, 5.2f, reach.Length());
        // An arm that hangs straight down lowers the shoulder by 0.04; one straight up lifts it by
        // 0.42 · 1.15 - 0.04 = 0.443.
        _slide = new Vector3(-_side * 0.30f * MathF.Max(0, -_side * way.X) * stretch, 0.42f * MathF.Max(0, way.Y + 0.15f) - 0.04f,
            -0.42f * MathF.Max(-0.5f, -way.Z) * stretch);
        _shoulder = Vector3.Transform(joint + _slide, _body[(int)Joint.Chest]);

        // The target is measured from the joint without its slide, so moving the shoulder does not
        // move the hand. KeptOut reads _shoulder, _hold and _held, which must be set by now.
        var d = KeptOut(Vector3.Transform(joint + reach, _body[(int)Joint.Chest])) - _shoulder;
        float length = d.Length();
        _along = d / length;
        strain.Reach = MathF.Max(strain.Reach, length - Whole);
        // An arm never snaps straight
        const float soft = Whole * 0.93f, rest = Whole * 0.067f;
        // Up to 4.929 the distance is kept, but at least 1.1. Beyond that it nears 5.284 without
        // reaching it, so the elbow stays a little bent: 5.3 becomes about 5.16.
        _far = length < soft ? MathF.Max(length, 1.1f) : soft + rest * (1 - MathF.Exp((soft - length) / rest));

        // Elbows hang down, out and back; ahead of raised arms. The hint is weak where it lies along the arm.
        float raised = MathF.Max(0, Vector3.Transform(_along, Quaternion.Inverse(_chest)).Y);
        var hint =
            Turns.Across(Vector3.Normalize(Vector3.Transform(new(_side * (0.42f + 0.5f * raised), -0.72f, 0.62f - 1.2f * raised), _chest)), _along);
        // What remains of the hint across the arm is short when both point the same way; Cost then
        // lets the wished angle count for little.
        _clear = Soft.Step(0.08f, 0.5f, hint.Length());
        _zero = _natural = Vector3.Normalize(hint);
    }

    /// <summary>The place on the other hand's weapon, and a hand that lies round it as the arm comes to it.</summary>
    (Vector3 Wrist, Quaternion Turn) OnShaft(Pose pose, Vector3 joint, float ahead)
    {
        var weapon = Rig.Matrices(pose)[(int)(_side > 0 ? Joint.HandR : Joint.HandL)];
        var blade = Vector3.Normalize(Vector3.TransformNormal(-Vector3.UnitZ, weapon));
        var place = Vector3.Transform(Props.Grip(-_side), weapon) + blade * ahead;
        var turn = Turns.Basis(Vector3.Normalize(Turns.Across(place - Vector3.Transform(joint, _body[(int)Joint.Chest]), blade)) * _side, -blade);
        // Steps back by the palm's offset, so that the palm and not the wrist lies on the shaft.
        return (place - Vector3.Transform(Palm, turn), turn);
    }

    Vector3 Palm => Props.Grip(_side) - Rig.Place[(int)Joint.HandL + _index * 9];

    /// <summary>Neither wrist nor palm go into the body or the ground.</summary>
    Vector3 KeptOut(Vector3 wrist)
    {
        wrist = BodyVolume.PushedOut(_body, wrist, 0.34f);
        var fingers = _held > 0.5f ? Vector3.Transform(new(_side, 0, 0), _hold) : Vector3.Normalize(wrist - _shoulder);
        var palm = wrist + fingers * 0.8f;
        wrist += BodyVolume.PushedOut(_body, palm, 0.22f) - palm;
        // Fingers pointing down need more room: the wrist stays above 1.25 with a held thing and
        // 0.91 with a free hand. A rider's hands may go lower.
        return _riding ? wrist : wrist with { Y = MathF.Max(wrist.Y, 0.40f + 0.85f * MathF.Max(0, -fingers.Y) * (_held > 0.5f ? 1 : 0.6f)) };
    }

    /// <summary>The zero of the elbow's angle is carried along with the arm, so that it never jumps.</summary>
    public void Follow(Arm before) =>
        _zero = Vector3.Normalize(Turns.Across(Vector3.Transform(before._zero, Turns.Between(before._along, _along)), _along));

    public float Drift(Arm first) => Angle(first._zero, Vector3.Normalize(Turns.Across(_zero, first._along)), first._along);

    public void Unwind(float degrees)
    {
        _zero = Vector3.Transform(_zero, Turns.About(_along, degrees));
        // Converts the angle to the natural direction into the terms of way, whose sign Bent flips
        // by side, and adds the elbow channel. Needed even when there are 0 degrees to unwind.
        _wish = -Angle(_zero, _natural, _along) * _side + _elbow;
    }

    static float Angle(Vector3 from, Vector3 to, Vector3 axis) =>
        MathF.Atan2(Vector3.Dot(Vector3.Cross(from, to), axis), Vector3.Dot(from, to)) * 180 / MathF.PI;

    (Vector3 Elbow, Quaternion Arm, Quaternion Forearm) Bent(float way)
    {
        // The law of cosines gives the angle at the shoulder. With _far 4, cos is 0.765 and sin
        // 0.644, so the elbow lies 2.07 along the line and 1.74 off it.
        float cos = (Upper * Upper + _far * _far - Lower * Lower) / (2 * Upper * _far), sin = MathF.Sqrt(MathF.Max(0, 1 - cos * cos));
        var outward = Vector3.Transform(_zero, Turns.About(_along, -way * _side));
        var upper = _along * cos + outward * sin;
        var at = _shoulder + upper * Upper;
        // Along x, the elbow bends towards -z
        Quaternion Limb(Vector3 direction) => Turns.Basis(direction * _side, Vector3.Normalize(Turns.Across(outward, direction)));
        return (at, Limb(upper), Limb(Vector3.Normalize(_shoulder + _along * _far - at)));
    }

    public float Cost(float way)
    {
        var (at, _, forearm) = Bent(way);
        // Takes the short way round: 350 degrees apart counts as -10. Being 55 degrees off costs 1
        // when _clear is 1 and 0.05 when it is 0.
        float off = (((way - _wish) % 360 + 540) % 360 - 180) / 55, cost = off * off * (0.05f + 0.95f * _clear);
        float room = BodyVolume.Distance(_body, at, out _, false) - 0.35f;
        if (room < 0) cost += 12 * room * room;
        if (!_riding && at.Y < 0.4f) cost += 9 * (0.4f - at.Y) * (0.4f - at.Y);
        if (_held > 0.5f)
        {
            // Each angle is set against its own limit. Right at it the cost is 1.6, at twice the
            // limit 18.4, so the elbow gives way before the wrist is overbent.
            var (t, flex, sideways) = Wrist(Quaternion.Inverse(forearm) * _hold);
            cost += Power(t / 85) + Power(flex / 60) + Power(sideways / (sideways > 0 ? 32 : 52));
        }
        return cost;
        static float Power(float x) => x * x * (0.6f + x * x);
    }

    /// <summary>Turn about the forearm, bend towards the palm and towards the thumb, in degrees.</summary>
    (float Twist, float Flex, float Side) Wrist(Quaternion q)
    {
        // The wrapping gives q and -q, which are the same turn, the same angle between -180 and
        // 180.
        float t = (2 * MathF.Atan2(q.X, q.W) * 180 / MathF.PI + 540) % 360 - 180;
        var fingers = Vector3.Transform(Vector3.Transform(new(_side, 0, 0), q), Turns.About(Vector3.UnitX, -t));
        return (t, MathF.Atan2(-fingers.Y, fingers.X * _side) * 180 / MathF.PI, MathF.Asin(Math.Clamp(-fingers.Z, -1, 1)) * 180 / MathF.PI);
    }

    public void Write(Pose pose, float way, float tip, Puppet.Strain strain)
    {
        var (_, arm, forearm) = Bent(way);
        var hand = Turns.About(Vector3.UnitX, -_twist) * Turns.About(Vector3.UnitZ, -_side * _bend) * Turns.About(Vector3.UnitY, -_side * _lower);
        if (_held > 0) hand = Quaternion.Slerp(hand, Possible(Quaternion.Inverse(forearm) * _hold, strain), _held);
        // Comes after the hold is blended in, so that the ground has the last word on the blade.
        // AboveGround works in model space, hence the forearm on the way in and out.
        if (tip > 0 && !_riding) hand = Quaternion.Inverse(forearm) * AboveGround(forearm * hand, tip);

        // Half of the turn of the hand happens in the forearm.
        var turned = Turns.About(Vector3.UnitX, Wrist(hand).Twist * 0.5f);
        int b = _index * 9;
        pose.Slides[(int)Joint.ArmL + b] = _slide;
        pose.Turns[(int)Joint.ArmL + b] = Quaternion.Inverse(_chest) * arm;
        pose.Turns[(int)Joint.ForearmL + b] = Quaternion.Inverse(arm) * forearm * turned;
        // Takes back the half turn given to the forearm, so the hand as a whole still ends at
        // forearm · hand.
        pose.Turns[(int)Joint.HandL + b] = Quaternion.Inverse(turned) * hand;
        pose.Fingers(_side > 0 ? 1 : -1, _curl);
    }

    /// <summary>The nearest turn that a wrist can make.</summary>
    Quaternion Possible(Quaternion q, Puppet.Strain strain)
    {
        var (t, flex, sideways) = Wrist(q);
        // Flex and sideways bend share one ellipse: each may reach its limit alone, but both at
        // once give 1.41 and are too much.
        float most = sideways > 0 ? 34 : 74, over = MathF.Sqrt(flex * flex / (70 * 70) + sideways * sideways / (most * most)),
            spin = Math.Clamp(t, -98, 98);
        strain.Wrist = MathF.Max(strain.Wrist, MathF.Max(over - 1, 0) * 60 + MathF.Abs(t - spin));
        var swing = Quaternion.Inverse(Turns.About(Vector3.UnitX, t)) * q;
        // Shrinks the bend to the edge of the ellipse and keeps its direction. q and -q are the
        // same turn, and the sign with positive W is the short way from no bend.
        if (over > 1) swing = Quaternion.Slerp(Quaternion.Identity, swing.W < 0 ? -swing : swing, 1 / over);
        return Turns.About(Vector3.UnitX, spin) * swing;
    }

    /// <summary>A blade that would go into the ground is raised.</summary>
    Quaternion AboveGround(Quaternion hand, float tip)
    {
        var blade = Vector3.Transform(-Vector3.UnitZ, hand);
        // lowest is the steepest fall that keeps the tip 0.15 above the ground. With the palm at 2
        // and a tip of 4 it is -0.4625; a palm below 0.15 gives 0, a level blade.
        float high = (_shoulder + _along * _far).Y + Vector3.Transform(Palm, hand).Y, lowest = MathF.Min(0, (0.15f - high) / tip);
        if (blade.Y >= lowest) return hand;
        var raised = Vector3.Normalize(blade with { Y = 0 }) * MathF.Sqrt(1 - lowest * lowest);
        return Turns.Between(blade, raised with { Y = lowest }) * hand;
    }
}
