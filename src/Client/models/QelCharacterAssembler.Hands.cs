/*
 * Poses the fingers of both hands after each frame of a clip. CacheFingerBones reads the bones and
 * their rest pose from _meta; ApplyHandGripsAndPinSockets then calls ApplyOpenHandGrip for each
 * hand with the radius of what it holds. The turns are set outright and not added to those of the
 * clip, so nothing builds up from frame to frame.
 */
namespace Client;

// Fingers: closed round what is held, else loose and never quite still.
public sealed partial class QelCharacterAssembler
{
    /// <summary>The thumb (0) and two groups of fingers (1, 2), each with its second joint.</summary>
    struct HandBones
    {
        public Node? f0, f01, f1, f11, f2, f21;
        public Quaternion f0BindLocalRot;

        /// <summary>
        /// A thumb alone is not enough to pose a hand. Other missing bones are passed over one by
        /// one in Turn.
        /// </summary>
        public readonly bool Valid => f1 || f2;
    }

    Node? _rHandMid, _lHandMid2, _lUpperArm, _lForearm, _lHand;
    Vector3 _rHandMidBindLocalPos, _lHandMid2BindLocalPos;
    bool _hasRHandMidBind, _hasLHandMid2Bind, _isFemaleHand;
    Quaternion _lHandBindLocalRot = Quaternion.Identity;
    HandBones _rightHand, _leftHand;

    void ForgetHands()
    {
        ForgetGrips();
        _rHandMid = _lHandMid2 = _lUpperArm = _lForearm = _lHand = null;
        _hasRHandMidBind = _hasLHandMid2Bind = _isFemaleHand = false;
        _lHandBindLocalRot = Quaternion.Identity;
        _rightHand = _leftHand = default;
    }

    void CacheFingerBones()
    {
        _hasRHandMidBind = _hasLHandMid2Bind = _isFemaleHand = false;
        if (!_meta) return;
        _rHandMid = _meta.FindBone(RightSocket);
        _rHandMidBindLocalPos = GetBindLocalPosition(_rHandMid, out _hasRHandMidBind);
        _lHandMid2 = _meta.FindBone(LeftSocket);
        _lHandMid2BindLocalPos = GetBindLocalPosition(_lHandMid2, out _hasLHandMid2Bind);
        const float smallHand = 0.88f;
        // Judged by where the sockets lie at rest, not by _gender: an X of 0.85 on either hand is
        // enough. A socket without a bind position has no say.
        _isFemaleHand = (_hasRHandMidBind && _rHandMidBindLocalPos.X < smallHand) || (_hasLHandMid2Bind && _lHandMid2BindLocalPos.X < smallHand);
        _lUpperArm = _meta.FindBone("Bip01 L UpperArm");
        _lForearm = _meta.FindBone("Bip01 L Forearm");
        _lHand = _meta.FindBone(LeftHand);
        _lHandBindLocalRot = RestTurnOf(_lHand);
        (_rightHand, _leftHand) = (HandOf("Bip01 R "), HandOf("Bip01 L "));
    }

    Quaternion RestTurnOf(Node? bone) => bone ? GetBindLocalRotation(bone, bone.LocalRotation) : Quaternion.Identity;

    HandBones HandOf(string side)
    {
        var thumb = _meta.FindBone(side + "Finger0");
        return new()
        {
            f0 = thumb, f01 = _meta.FindBone(side + "Finger01"), f1 = _meta.FindBone(side + "Finger1"), f11 = _meta.FindBone(side + "Finger11"),
            f2 = _meta.FindBone(side + "Finger2"), f21 = _meta.FindBone(side + "Finger21"), f0BindLocalRot = RestTurnOf(thumb),
        };
    }

    static void ApplyOpenHandGrip(in HandBones hb, bool holdingWeapon, float gripRadius, bool isLeft, bool isFemale)
    {
        if (!hb.Valid) return;
        float side = isLeft ? 1 : -1;
        if (holdingWeapon)
        {
            // 0 for the thinnest handle and 1 for the thickest, clamped so that a radius beyond
            // either end bends no further. A man's f1 goes from -78 degrees to -60.
            float t = (Math.Clamp(gripRadius, ThinnestGrip, ThickestGrip) - ThinnestGrip) / (ThickestGrip - ThinnestGrip);
            Bend(hb.f1, 18 * t - (isFemale ? 70 : 78));
            Bend(hb.f11, 20 * t - (isFemale ? 94 : 104));
            Bend(hb.f2, 18 * t - (isFemale ? 65 : 74.5f));
            Bend(hb.f21, 20 * t - (isFemale ? 88 : 97));
            Bend(hb.f01, -8 * t - (isFemale ? 42 : 46));
            var thumb = isFemale ? Angles.Euler(0, -(20 * t + 52), side * (38 - 10 * t)) : Angles.Euler(0, -(22 * t + 42), side * (44 - 12 * t));
            // Here the turn is made in the axes of the thumb's parent, in the loose hand below in
            // the thumb's own: the order of the two factors matters.
            Turn(hb.f0, thumb * hb.f0BindLocalRot);
            return;
        }
        // One wave takes about 4.3 s and goes 2.2 degrees each way. The remainder is taken in
        // double before the cast, so the sway stays smooth however long the clock has run; 0.6
        // keeps the hands out of step.
        float sway = 2.2f * MathF.Sin((float)(1.45 * Clock.Now % Math.Tau) + (isLeft ? 0.6f : 0)), closer = isFemale ? 1 : 0;
        Turn(hb.f0, hb.f0BindLocalRot * Angles.Euler(-6 * side, -10, -12 * side));
        Bend(hb.f01, -15, 7 * side);
        Bend(hb.f1, -21 + 5 * closer + 0.7f * sway, 3.5f * side);
        Bend(hb.f11, -29 + 6 * closer + sway);
        Bend(hb.f2, -33 + 5 * closer + 0.9f * sway, -3 * side);
        Bend(hb.f21, -45 + 6 * closer + 1.1f * sway);
    }

    static void Bend(Node? finger, float yaw, float roll = 0) => Turn(finger, Angles.Euler(0, yaw, roll));

    static void Turn(Node? bone, Quaternion to)
    {
        if (bone) bone.LocalRotation = to;
    }
}
