namespace Client;

// From a description to a person. A body that is already there is kept: changing clothes is cheap.
public sealed partial class QelCharacterAssembler
{
    /// <summary>A body in the starter armour of a kind: 1 heavy, 2 light, 3 clothes.</summary>
    public void ApplyCharacter(int charRefId, QelRace race, QelGender gender, int armorIndex, int weaponId, int shieldId, int heightIndex,
        int volumeIndex)
    {
        if (!Build(charRefId, race, gender)) return;
        ApplyBodyScale(heightIndex, volumeIndex);
        ApplyArmor(race, gender, armorIndex);
        ApplyWeaponAndShield(gender, weaponId, shieldId, 0, 0);
        PlayWeaponOrPoseIdle(weaponId);
    }

    /// <summary>A body in these items, 0 = nothing there. The starter armour is worn when none of them has a model.</summary>
    public void ApplyCharacterWithGear(int charRefId, QelRace race, QelGender gender, int headItemId, int shoulderItemId, int chestItemId,
        int legsItemId, int handsItemId, int feetItemId, int fallbackArmorIndex, int weaponId, int shieldId, int heightIndex, int volumeIndex,
        int weaponOptLevel, int shieldOptLevel)
    {
        if (!Build(charRefId, race, gender)) return;
        ApplyBodyScale(heightIndex, volumeIndex);
        ApplyEquippedArmor(race, gender, headItemId, shoulderItemId, chestItemId, legsItemId, handsItemId, feetItemId, fallbackArmorIndex);
        ApplyWeaponAndShield(gender, weaponId, shieldId, weaponOptLevel, shieldOptLevel);
        _curActionKey = default;
        PlayWeaponOrPoseIdle(weaponId);
    }

    /// <summary>An override of 0 or more takes the place of the saved weapon or shield.</summary>
    public void ApplyCharacterFromSaved(QelSavedCharacter? ch, int overrideWeaponId = -1, int overrideShieldId = -1, bool hideWeapons = false,
        bool zuzazoAwakened = false, bool previewStudio = false)
    {
        if (ch == null) return;
        int weapon = hideWeapons ? 0 : overrideWeaponId >= 0 ? overrideWeaponId : ch.weaponId;
        int shield = hideWeapons ? 0 : overrideShieldId >= 0 ? overrideShieldId : ch.shieldId;
        int weaponLevel = hideWeapons || overrideWeaponId >= 0 ? 0 : OptLevelOf(ch, "weapon");
        int shieldLevel = hideWeapons || overrideShieldId >= 0 ? 0 : OptLevelOf(ch, "shield");
        bool hasArmor = ch.headItemId > 0 || ch.shoulderItemId > 0 || ch.chestItemId > 0 || ch.legsItemId > 0 || ch.handsItemId > 0
            || ch.feetItemId > 0;
        ApplyCharacterWithGear(ch.charRefId, (QelRace)ch.race, (QelGender)ch.gender, ch.headItemId, ch.shoulderItemId, ch.chestItemId,
            ch.legsItemId, ch.handsItemId, ch.feetItemId, hasArmor ? 0 : ch.armorIndex, weapon, shield, ch.heightIndex, ch.volumeIndex,
            weaponLevel, shieldLevel);
        ApplyAvatarVisuals(ch.avatarHatId, ch.avatarDressId, ch.avatarAttachId, ch.avatarSpiritId, ch.avatarFlagId, zuzazoAwakened, previewStudio);
        ApplyJobSuitVisual(ch.jobSuitId, zuzazoAwakened);
    }

    static int OptLevelOf(QelSavedCharacter ch, string slot) => WornItems.MetaAt(ch, slot)?.optLevel ?? 0;

    /// <summary>False when there is no such body; then everything stays as it was.</summary>
    bool Build(int charRefId, QelRace race, QelGender gender)
    {
        (_race, _gender) = (race, gender);
        var database = QelDatabase.Instance;
        var body = database.GetCharById(charRefId) ?? database.GetCreateChars((int)race, (int)gender).FirstOrDefault();
        var template = body == null ? null : Catalog.GetModelPrefab(body.bsr);
        if (!template) return false;
        if (_charRoot && _meta && _meta.sourceBsr.Is(body!.bsr)) return true;
        ClearAll();
        _charRoot = template.Instantiate(Node);
        _charRoot.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        _charRoot.SetLayerDeep(Node.Layer);
        _meta = _charRoot.Get<QelModelMetadata>();
        CacheBaseRenderers();
        EnsureArmorSlotRenderers();
        CacheFingerBones();
        SetupCharacterMaterialsAndFace();
        return true;
    }

    /// <summary>Destroys the body and forgets everything built on it.</summary>
    public void ClearAll()
    {
        CleanupRuntimeAssets();
        _bodyRenderers.Clear();
        ForgetSlots();
        (_mainWeaponGo, _offhandWeaponGo, _shieldGo) = (null, null, null);
        ForgetHands();
        if (_charRoot)
        {
            _charRoot.SetActive(false);
            EngineObject.Destroy(_charRoot);
        }
        (_charRoot, _meta, _legacyAnim) = (null, null, null);
        ForgetFarForm();
        ForgetActions();
        ForgetStatus();
    }
}
