namespace Client;

// After each frame of a clip: the weapon lies in the hand again, and the free hand takes it too where the pose brings it near.
public sealed partial class QelCharacterAssembler
{
    const float ShieldGrip = 0.14f;   // how thick the bar behind a shield is

    void ApplyHandGripsAndPinSockets()
    {
        if (!_charRoot) return;
        CalmStaffRun();
        Pin(_rHandMid, _rHandMidBindLocalPos, _hasRHandMidBind, -11.5f, 4.5f);
        Pin(_lHandMid2, _lHandMid2BindLocalPos, _hasLHandMid2Bind, -6.5f, 6.5f);
        float radius = _held.Grip.Radius;
        bool holdsWithBoth = false;
        if (_mainWeaponGo && _held.Hand)
        {
            float slid = 0;
            _mainWeaponGo.LocalPosition = _held.Position;
            if (_held.IsPole && _rHandMid && !_mainWeaponIsLeft) slid = SlideAlongPole(out radius);
            _mainWeaponGo.LocalRotation = _held.Turn;
            holdsWithBoth = DrawString() || (slid >= -5 && JoinOtherHand());
        }
        if (_isSeenFromAfar) return;   // nobody sees fingers
        bool isLeft = _mainWeaponGo && _mainWeaponIsLeft;
        float right = isLeft ? (_hasRightWeapon ? _rWeaponRadius : radius) : _mainWeaponGo ? radius : _rWeaponRadius;
        float left = isLeft ? radius : _hasLeftWeapon ? _lWeaponRadius : _shieldGo ? ShieldGrip : radius;
        ApplyOpenHandGrip(_rightHand, !_freeHands.Right && (_hasRightWeapon || holdsWithBoth), right, isLeft: false, _isFemaleHand);
        ApplyOpenHandGrip(_leftHand, !_freeHands.Left && (_hasLeftWeapon || holdsWithBoth || _shieldGo), left, isLeft: true, _isFemaleHand);
    }

    /// <summary>The clip of a woman who runs with a great staff throws the left arm too far out.</summary>
    void CalmStaffRun()
    {
        if (!_isFemaleHand || !_hasLeftWeapon || !_lUpperArm || !_lForearm || !_lHand || Clock.Delta <= 0) return;
        if (!_legacyAnim || !_legacyAnim.IsPlaying) return;
        if (!_curLocomotionClipName.Is("europe_woman_fighter_tstaff_run")) return;
        _lUpperArm.LocalRotation *= Angles.Euler(-28, 0, 0);
        _lForearm.LocalRotation *= Angles.Euler(0, 16, 0);
        _lHand.LocalRotation = Quaternion.Slerp(_lHandBindLocalRot, _lHand.LocalRotation, 0.36f);
    }

    /// <summary>A clip may move a socket along the handle, but not out of the palm.</summary>
    static void Pin(Node? socket, Vector3 bind, bool hasBind, float low, float high)
    {
        if (!socket || !hasBind) return;
        float y = socket.LocalPosition.Y;
        socket.LocalPosition = bind with { Y = y >= low && y <= high ? y : bind.Y };
    }

    /// <summary>The hand moves down the pole instead of taking it along. Returns how far.</summary>
    float SlideAlongPole(out float radius)
    {
        float down = _hasRHandMidBind ? _rHandMid!.LocalPosition.Y - _rHandMidBindLocalPos.Y : 0;
        float rise = Vector3.TransformNormal(Vector3.Transform(Vector3.UnitZ, _held.Turn), _held.SocketToHand).Y;
        float along = MathF.Abs(rise) > 0.25f ? Math.Clamp(-down / rise, -11.5f, 5.5f) : 0, share = Math.Clamp(down / -9.13f, 0, 1);
        radius = Math.Clamp(_held.Grip.Radius + share * _held.Tweak.Radius, ThinnestGrip, ThickestGrip);
        _mainWeaponGo!.LocalPosition = PalmPlace(ref _held, new(_held.Grip.Centre + share * _held.Tweak.Slant, radius), along);
        return down;
    }

    /// <summary>Turns the weapon into the other palm when that is near its axis. True when the other hand holds it.</summary>
    bool JoinOtherHand()
    {
        if (!_held.AllowsBothHands || _offhandWeaponGo || _shieldGo || !_held.OtherHand) return false;
        if (_curActionStateName is "avatar_fly" or "zuzazo_run" or "zuzazo_idle") return false;
        var weapon = _mainWeaponGo!;
        Vector3 anchor = _held.Hand!.PointToWorld(_held.Anchor), way = _held.OtherHand.PointToWorld(_held.OtherPalm) - anchor;
        var knuckle = _mainWeaponIsLeft ? _leftHand.f1 : _rightHand.f1;
        float length = way.Length(), hand = knuckle ? Vector3.Distance(_held.Hand.Position, knuckle.Position) : 1;
        if (length <= 0.01f || length < MathF.Max(0.72f * hand, 0.4f)) return false;
        var axis = weapon.Forward;
        float reach = Vector3.Dot(axis, way), cos = reach / length, beside = (way - axis * reach).Length();
        if (MathF.Abs(cos) <= 0.966f || beside >= 1.35f) return false;
        float weight = Scalar.SmoothStep(0, 1, (MathF.Abs(cos) - 0.966f) / 0.02f) * (1 - Scalar.SmoothStep(0, 1, 2 * (beside - 0.85f)));
        if (weight <= 0.001f) return false;
        var turn = Quaternion.Slerp(Quaternion.Identity, Between(cos < 0 ? -axis : axis, way / length), weight);
        weapon.Position = anchor + Vector3.Transform(weapon.Position - anchor, turn);
        weapon.Rotation = turn * weapon.Rotation;
        return weight >= 0.55f;
    }

    /// <summary>The shortest turn from one direction to another that is not its opposite.</summary>
    static Quaternion Between(Vector3 from, Vector3 to) =>
        Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + Vector3.Dot(from, to)));
}
