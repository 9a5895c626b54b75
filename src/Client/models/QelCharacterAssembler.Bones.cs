namespace Client;

// Places on the body that others ask for: name plates, blade trails, effects of skills.
public sealed partial class QelCharacterAssembler
{
    internal const string RightHand = "Bip01 R Hand", LeftHand = "Bip01 L Hand";

    Node? FindBone(string name) => _meta ? _meta.FindBone(name) : null;

    public Vector3? GetHeadWorldPosition()
    {
        var head = FindBone("Bip01 Head");
        if (!head) head = FindBone("Bip01 Neck1");
        return head ? head.Position : null;
    }

    /// <summary>Where the name of somebody who falls or lies belongs: close above the middle of the body.</summary>
    public Vector3? AboveLying()
    {
        const float Clear = 3;
        if (GetHeadWorldPosition() is not { } head) return null;
        var middle = Vector3.Lerp(Node.Position, head, 0.5f);
        return middle with { Y = head.Y + Clear };
    }

    public Node GetHandTransform(bool left)
    {
        var hand = FindBone(left ? LeftHand : RightHand);
        return hand ? hand : _charRoot ? _charRoot : Node;
    }

    /// <summary>What that hand holds, else the hand.</summary>
    public Node GetWeaponOrHandTransform(bool left)
    {
        var held = !left ? _mainWeaponGo : _offhandWeaponGo ? _offhandWeaponGo : _shieldGo;
        return held ? held : GetHandTransform(left);
    }

    /// <summary>The blade from hilt to tip in the weapon's own space; without a weapon a line from the hand.</summary>
    public bool TryGetWeaponBladeSegment(bool left, [NotNullWhen(true)] out Node? weaponTf, out Vector3 localHilt, out Vector3 localTip)
    {
        weaponTf = left ? _offhandWeaponGo : _mainWeaponGo;
        if (!weaponTf)
        {
            (weaponTf, localHilt, localTip) = (FindBone(left ? LeftHand : RightHand), default, new(0, 0, -6.5f));
            return weaponTf;
        }
        var middle = Vector2.Zero;
        float end = float.PositiveInfinity;
        MeasureBlade(weaponTf, ref middle, ref end);
        if (end == float.PositiveInfinity) end = -7.5f;
        float hilt = MathF.Min(0.16f * end, -0.85f);
        (localHilt, localTip) = (new(middle, hilt), new(middle, MathF.Min(hilt - 2, 0.98f * end)));
        return true;
    }

    /// <summary>Both ends of a bow, in the world. It is the one weapon that the left hand holds.</summary>
    public bool TryGetBowLimbs(out Vector3 from, out Vector3 to)
    {
        bool isBow = _mainWeaponGo && _mainWeaponIsLeft;
        (from, to) = isBow ? SealLights.LimbsOf(_mainWeaponGo!) : default;
        return isBow;
    }

    /// <summary>The middle of the first mesh, and how far the farthest one reaches.</summary>
    static void MeasureBlade(Node node, ref Vector2 middle, ref float end)
    {
        var part = node.Get<MeshRenderer>();
        if (part && part.Mesh)
        {
            var room = part.Mesh.Bounds;
            if (end == float.PositiveInfinity) middle = new(room.Centre.X, room.Centre.Y);
            end = MathF.Min(end, room.Min.Z);
        }
        foreach (var child in node.Children) MeasureBlade(child, ref middle, ref end);
    }

    /// <summary>Where an effect begins that the game's data ties to a bone. It rides on that node or only starts there.</summary>
    public Node GetSkillBoneTransform(string? boneName, out Vector3 fallbackLocalOffset, out bool attachToBoneLocal)
    {
        (fallbackLocalOffset, attachToBoneLocal) = (default, false);
        string name = boneName?.Trim() ?? "";
        if (name.Length == 0 || name.Is("none")) return Node;
        if (name == "*")
        {
            fallbackLocalOffset = new(0, 0.55f * GetPelvisLocalY(), 0);
            return Node;
        }
        if (name.Is("Bip01") || name.Is("Bip01 Pelvis"))
        {
            fallbackLocalOffset = GetPelvisLocalPosition();
            return Node;
        }
        attachToBoneLocal = true;
        if (name.Is("ai_end"))
            return TryGetWeaponBladeSegment(false, out var weapon, out _, out fallbackLocalOffset) ? weapon : GetWeaponOrHandTransform(false);
        if (name.Has("R Hand")) return GetHandTransform(false);
        if (name.Has("L Hand")) return GetHandTransform(true);
        var bone = FindBone(name);
        if (!bone && name.Has("R Finger"))
        {
            bone = FindBone("Bip01 R Finger2");
            return bone ? bone : GetWeaponOrHandTransform(false);
        }
        attachToBoneLocal = bone;
        return bone ? bone : Node;
    }

    /// <summary>In the owner's space, kept near the middle of the body: some clips carry the pelvis far away.</summary>
    public Vector3 GetPelvisLocalPosition()
    {
        var scale = _charRoot ? _charRoot.LocalScale : Vector3.One;
        var pelvis = FindBone("Bip01");
        if (!pelvis) pelvis = FindBone("Bip01 Pelvis");
        if (!pelvis) return new(0, 9.87f * scale.Y, 0);
        return Vector3.Clamp(Node.PointToLocal(pelvis.Position), scale * new Vector3(-6, 9, -6), scale * new Vector3(6, 11.4f, 6));
    }

    public float GetPelvisLocalY() => GetPelvisLocalPosition().Y;
}
