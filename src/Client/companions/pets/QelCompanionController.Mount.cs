namespace Client;

// The animal that the player rides. It stands where the player stands and carries the body.
public sealed partial class QelCompanionController
{
    const float HopSeconds = 0.24f;
    internal const float RunsFrom = 3.5f;   // units a second: slower than that it stands

    readonly CompanionBody _mount = new();
    Node? _saddle;
    Vector3 _saddlePad;
    float _hopElapsed = HopSeconds;

    public bool IsMounted => _mount.IsOut;

    void SyncMount(int itemId, bool force, bool playSummonFx)
    {
        if (!force && itemId == _mount.spawnedItemId) return;
        bool isNew = itemId >= 1 && itemId != _mount.spawnedItemId, wasRidden = _mount.go;
        _mount.Leave();
        (_mount.spawnedItemId, _saddle) = (itemId, null);
        if (itemId < 1 || QelWorldDatabase.Instance.GetItem(itemId) is not { } item || !_mount.TakeModel(item, 1, "LiveMount_", Node))
        {
            GetOff(wasRidden);
            return;
        }
        Saddle(item.code.Has("OSTRICH"));
        _hopElapsed = isNew ? 0 : HopSeconds;
        _mount.PlayCosClip("stand");
        _mount.PoseNow();
        _stats.IsSitting = false;   // or he would rest in the saddle
        _playerAsm.SetWeaponsTemporarilyHidden(true);
        SyncRiderToSaddleBone();
        _playerAsm.PlayActionState("ride_idle", 0, true, 0.08f);
        if (isNew && playSummonFx) ShowSummoned(Node, new(1, 0.88f, 0.45f), 1.15f, 8, 7.5f);
    }

    void GetOff(bool wasRidden)
    {
        _hopElapsed = HopSeconds;
        _playerAsm.SetMountedVisualOffset(default);
        if (!_player.IsInPersonalStall) _playerAsm.SetWeaponsTemporarilyHidden(false);
        if (wasRidden) _playerAsm.PlayActionState("idle", Owner?.weaponId ?? 0, true, 0.12f);
    }

    void Saddle(bool isOstrich)
    {
        _mount.go.SetLocalPose(default, Angles.Yaw(isOstrich ? 180 : 0), new(isOstrich ? 0.9f : 0.98f));
        _saddle = _mount.FindBone("saddle");
        _saddlePad = isOstrich ? new(0, 0.35f, -0.2f) : new(0, 0.25f, -0.1f);
        if (_saddle) return;
        _saddle = _mount.FindBone(isOstrich ? "Bip01" : "Bip01 Spine1");
        if (!_saddle && !isOstrich) _saddle = _mount.FindBone("Bip01 Spine");
        _saddlePad = isOstrich ? new(0, 5.4f, -0.55f) : new(0, 3.85f, 0.25f);
    }

    void UpdateMount(float playerSpeed)
    {
        if (!_mount.go) return;
        if (playerSpeed <= RunsFrom) _mount.PlayCosClip("stand");
        else if (Strolls) _mount.PlayCosClip("walk", speed: 1.05f);
        else _mount.PlayCosClip("run", speed: Math.Clamp(playerSpeed / 78, 0.95f, 1.5f));
    }

    /// <summary>The seat moves with the animal's back. Who has just mounted hops up from behind.</summary>
    void SyncRiderToSaddleBone()
    {
        if (!_mount.go) return;
        var seat = _saddle ? Node.PointToLocal(_saddle.Position) + _saddlePad : new(0, 17.3f, 0.25f);
        if (_hopElapsed < HopSeconds)
        {
            _hopElapsed += Clock.Delta;
            float a = Math.Clamp(_hopElapsed / HopSeconds, 0, 1), b = Scalar.SmoothStep(0, 1, a);
            seat = new(seat.X, 4.5f + (seat.Y - 4.5f) * b + MathF.Sin(a * MathF.PI) * 3.8f, seat.Z - 2 + 2 * b);
        }
        _playerAsm.SetMountedVisualOffset(seat);
    }
}
