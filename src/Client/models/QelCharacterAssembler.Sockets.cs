namespace Client;

// Hanging a thing on a bone so that its handle lies in the palm.
public sealed partial class QelCharacterAssembler
{
    const float ThinnestGrip = 0.12f, ThickestGrip = 0.26f;

    /// <summary>How the main weapon lies in its hand. The socket is the bone that it hangs on, which lies in the hand's middle.</summary>
    struct HeldWeapon
    {
        public Node? Hand, OtherHand;
        public bool AllowsBothHands, IsPole;
        public GripSpec Grip;
        public PoleTweak Tweak;

        /// <summary>The weapon's turn under its socket.</summary>
        public Quaternion Turn;
        public Matrix4x4 SocketToHand;
        public Vector3 Position;

        /// <summary>The handle in the hand's space, and where the other palm would take it in that hand's own.</summary>
        public Vector3 Anchor, OtherPalm;
    }

    HeldWeapon _held = new() { Grip = GripSpec.None };
    float _rWeaponRadius = GripSpec.None.Radius, _lWeaponRadius = GripSpec.None.Radius;

    void ForgetGrips()
    {
        _held = new() { Grip = GripSpec.None };
        _hasRightWeapon = _hasLeftWeapon = _mainWeaponIsLeft = false;
        _rWeaponRadius = _lWeaponRadius = GripSpec.None.Radius;
    }

    Node? AttachSocketPrefab(string bsrPath, string defaultBone, out bool isLeftSocket, bool isPrimaryWeapon, QelGender gender, bool isOffhandSlot)
    {
        isLeftSocket = defaultBone.Contains(" L ", StringComparison.Ordinal);
        var template = ResolveModelPrefabWithDegreeFallback(bsrPath, gender, isOffhandSlot);
        if (!template) return null;
        var thing = template.Instantiate(_charRoot);
        var notes = thing.Get<QelModelMetadata>();
        var socket = notes && notes.attachBone.Length > 0 ? _meta.FindBone(notes.attachBone) : null;
        if (!socket) socket = _meta.FindBone(defaultBone);
        if (!socket) socket = _charRoot;
        isLeftSocket = socket.Name.Contains(" L ", StringComparison.Ordinal);
        thing.SetParent(socket, keepWorldPose: false);
        thing.SetLayerDeep(_charRoot.Layer);

        var turn = notes ? notes.attachLocalRotation : Quaternion.Identity;
        int bone = BindIndexOf(socket);
        if (bone >= 0) turn = TurnOf(_meta.bindposes[bone]);
        bool isShield = QelAssetCatalog.NormalizeKey(bsrPath).Contains("/shield/", StringComparison.Ordinal);
        if (isShield) thing.SetLocalPose(Vector3.Transform(new(-0.45f, 0.72f, 0), turn), turn * Angles.Yaw(90), Vector3.One);
        else thing.SetLocalPose(Vector3.Zero, turn, Vector3.One);
        EnhanceAttachedEquipmentMaterials(thing, bsrPath);
        if (GripTable.TryGetWeaponGripSpec(bsrPath, out var grip)) PutInHand(thing, socket, grip, turn, bsrPath, isLeftSocket, isPrimaryWeapon);
        return thing;
    }

    void PutInHand(Node thing, Node socket, GripSpec grip, Quaternion turn, string path, bool isLeft, bool isPrimaryWeapon)
    {
        var hand = socket.Name.Contains("HandMid", StringComparison.Ordinal) && socket.Parent ? socket.Parent : socket;
        grip = grip with { Radius = Math.Clamp(grip.Radius, ThinnestGrip, ThickestGrip) };
        var held = new HeldWeapon
        {
            Hand = hand, Grip = grip, Turn = turn, SocketToHand = BindBetween(socket, hand), Tweak = GripTable.TweakOf(path),
            AllowsBothHands = !path.Has("bow_") && !path.Has("harp"),
            IsPole = path.Has("tblade_") || path.Has("spear_") || path.Has("tsword_") || path.Has("tstaff_"),
            OtherHand = _meta.FindBone(isLeft ? RightHand : LeftHand),
        };
        thing.LocalPosition = held.Position = PalmPlace(ref held, grip, 0);
        if (isLeft) _lWeaponRadius = grip.Radius;
        else _rWeaponRadius = grip.Radius;
        if (isPrimaryWeapon) _held = held;
    }

    /// <summary>
    /// Where the weapon must lie under its socket for the handle to rest in the palm. Its place along the fingers' roots stays as it is.
    /// </summary>
    /// <param name="along">The point of the handle that is held, from the weapon's own middle.</param>
    Vector3 PalmPlace(ref HeldWeapon held, GripSpec grip, float along)
    {
        var handle = Vector3.Transform(Vector3.Transform(new(grip.Centre, along), held.Turn), held.SocketToHand);
        var palm = _isFemaleHand
            ? new Vector2((grip.Radius - 0.18f) * 0.45f + 0.85f, grip.Radius * 0.96f + 0.045f)
            : new Vector2((grip.Radius - 0.18f) * 0.45f + 0.9f, grip.Radius * 0.96f + 0.025f);
        (held.Anchor, held.OtherPalm) = (new(palm.X, handle.Y, palm.Y), new(palm.X, 0, palm.Y));
        var way = new Vector3(palm.X - handle.X, 0, palm.Y - handle.Z);
        return Vector3.TransformNormal(way, Matrix4x4.Transpose(held.SocketToHand));   // without scale the way back is the transpose
    }
}
