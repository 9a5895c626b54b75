namespace Client;

// What is held: a weapon, for some its twin in the other hand, a shield.
public sealed partial class QelCharacterAssembler
{
    const string RightSocket = "Bip01 R HandMid", LeftSocket = "Bip01 L HandMid2";

    Node? _mainWeaponGo, _offhandWeaponGo, _shieldGo;
    bool _hasRightWeapon, _hasLeftWeapon, _mainWeaponIsLeft, _weaponsHiddenForStall;
    (bool Left, bool Right) _freeHands;   // for a gesture

    /// <summary>The weapon that was asked for last, shown or not.</summary>
    public int EquippedWeaponId { get; set; }

    public bool HasOffhandWeapon => _offhandWeaponGo;

    /// <summary>Item ids, 0 = empty hands. The plus levels decide how much the things glow.</summary>
    public void ApplyWeaponAndShield(QelGender gender, int weaponId, int shieldId, int weaponOptLevel, int shieldOptLevel)
    {
        EquippedWeaponId = weaponId;
        LayDown(ref _mainWeaponGo);
        LayDown(ref _offhandWeaponGo);
        LayDown(ref _shieldGo);
        if (!_meta) return;
        ForgetGrips();
        (_nock, _arrow) = (null, null);
        if (!_rHandMid && !_lHandMid2) CacheFingerBones();
        HoldWeapon(gender, weaponId, weaponOptLevel);
        HoldShield(gender, shieldId, shieldOptLevel);
        ShowHeld();
        _statusMpbDirty = true;
    }

    void LayDown(ref Node? thing)
    {
        if (thing) foreach (var renderer in RenderersOf(thing)) DropMaterials(renderer);
        EngineObject.Destroy(thing);
        thing = null;
    }

    void HoldWeapon(QelGender gender, int weaponId, int optLevel)
    {
        var worldItem = QelWorldDatabase.Instance.GetItem(weaponId);
        var item = QelDatabase.Instance.GetItemById(weaponId);
        if (item == null && worldItem is { bsr.Length: > 0 }) item = AsCreationItem(worldItem);
        if (item == null) return;
        string path = gender == QelGender.Female && item.bsr_female.Length > 0 ? item.bsr_female : item.bsr;
        _mainWeaponGo = AttachSocketPrefab(path, RightSocket, out _mainWeaponIsLeft, isPrimaryWeapon: true, gender, isOffhandSlot: false);
        if (_mainWeaponGo)
        {
            NoteHand(_mainWeaponIsLeft);
            AttachSealAndEnchantVfx(_mainWeaponGo, worldItem, optLevel, isShield: false);
            StringBow(_mainWeaponGo);
        }
        _offhandWeaponGo = AttachSocketPrefab(TwinOf(item, path), LeftSocket, out bool isLeft, isPrimaryWeapon: false, gender, isOffhandSlot: true);
        if (!_offhandWeaponGo) return;
        NoteHand(isLeft);
        AttachSealAndEnchantVfx(_offhandWeaponGo, worldItem, optLevel, isShield: false);
    }

    void NoteHand(bool isLeft)
    {
        _hasLeftWeapon |= isLeft;
        _hasRightWeapon |= !isLeft;
    }

    static QelItemDef AsCreationItem(QelGameItemDef item) => new()
    {
        id = item.id, code = item.code, bsr = item.bsr, bsr_female = item.bsr, tid = [0, 0, item.typeId3, item.typeId4],
    };

    /// <summary>The model for the other hand; empty for a weapon without a twin.</summary>
    internal static string TwinOf(QelItemDef item, string path)
    {
        if (item.bsr_offhand.Length > 0) return item.bsr_offhand;
        if (path.Ends("_r.bsr")) return path[..^6] + "_l.bsr";
        if (path.Ends("_l.bsr")) return path[..^6] + "_r.bsr";
        bool isPair = path.Has("dagger_") || path.Has("/axe_");
        return isPair ? path : "";
    }

    void HoldShield(QelGender gender, int shieldId, int optLevel)
    {
        if (shieldId < 1) return;
        var worldItem = QelWorldDatabase.Instance.GetItem(shieldId);
        string path = QelDatabase.Instance.GetItemById(shieldId) is { bsr.Length: > 0 } item ? item.bsr : worldItem?.bsr ?? "";
        _shieldGo = AttachSocketPrefab(path, LeftHand, out _, isPrimaryWeapon: false, gender, isOffhandSlot: true);
        if (_shieldGo) AttachSealAndEnchantVfx(_shieldGo, worldItem, optLevel, isShield: true);
    }

    /// <summary>
    /// Hides what is held until told otherwise, also what is taken in hand meanwhile. In the saddle it stays hidden, whatever blow ends there.
    /// </summary>
    public void SetWeaponsTemporarilyHidden(bool hidden)
    {
        hidden |= _isMountedOffsetActive;
        _weaponsHiddenForStall = hidden;
        ShowHeld();
    }

    void ShowHeld()
    {
        Show(_mainWeaponGo, _mainWeaponIsLeft ? _freeHands.Left : _freeHands.Right);
        Show(_offhandWeaponGo, _freeHands.Left);
        Show(_shieldGo, _freeHands.Left);

        void Show(Node? thing, bool isAway)
        {
            if (thing) thing.SetActive(!isAway && !_weaponsHiddenForStall);
        }
    }

    /// <summary>Who waves has put away what that hand held: a bow would go through the face. To clap and to dance takes both.</summary>
    void FreeHandsFor(Clip clip)
    {
        bool both = clip.Name is "applaud" or "dance";
        var free = (both || clip.Name is "greeting" or "laugh" or "courtesy" or "sob" or "refuse", both);
        if (free == _freeHands) return;
        _freeHands = free;
        ShowHeld();
    }
}
