/*
 * Keeps the player's picks as indices and derives from them the body, weapon, armour tier and
 * shield that the model and the saved character use. A new sex reloads the bodies and then, like a
 * new weapon, runs ApplyWeaponSelectionRules, which works out the armour on offer and rebuilds the
 * model. The other handlers do less: height and volume rescale the model in place, armour only
 * dresses it anew.
 */
namespace Client;

// Body, size, armour and weapon, and the words about each.
public sealed partial class Step4CharCreateUI
{
    List<QelCharDef> _availChars = [];
    List<QelItemDef> _availWeapons = [];
    int[] _allowedArmors = [0];
    int _figIdx, _heightIdx = 2, _volumeIdx = 2, _armorSlotIdx, _weaponIdx;

    QelCharDef? Body => _availChars.Count > 0 ? _availChars[Math.Clamp(_figIdx, 0, _availChars.Count - 1)] : null;
    QelItemDef? Weapon => _availWeapons.Count > 0 ? _availWeapons[Math.Clamp(_weaponIdx, 0, _availWeapons.Count - 1)] : null;
    /// <summary>
    /// _armorSlotIdx is a place in the offer, not a tier: with a cleric's rod the offer is [0, 2,
    /// 3], so slot 1 means tier 2. Whoever replaces the offer must fit the slot to it, as nothing
    /// is clamped here.
    /// </summary>
    int ArmorTier => _allowedArmors[_armorSlotIdx];
    int ShieldId => Weapon is { } weapon && GearRules.IsOneHandWeaponType(weapon.TypeId4)
        ? QelDatabase.Instance.GetStarterShield((int)_race)?.id ?? 0 : 0;

    void SetGender(QelGender gender)
    {
        _gender = gender;
        ShowChosen(_maleBtn, "man", gender == QelGender.Male);
        ShowChosen(_femaleBtn, "woman", gender == QelGender.Female);
        _availChars = QelDatabase.Instance.GetCreateChars((int)_race, (int)gender);
        // The sexes may have lists of different length: index 6 in a list of 5 becomes 4. The
        // inner Max serves an empty list, where an upper bound of -1 would make Clamp throw.
        _figIdx = Math.Clamp(_figIdx, 0, Math.Max(0, _availChars.Count - 1));
        _figureSlider.SetRange(0, Math.Max(0, _availChars.Count - 1), _figIdx, false);
        _figureSlider.SetInteractable(_availChars.Count > 1);
        ApplyWeaponSelectionRules();
    }

    static void ShowChosen(Button button, string sex, bool isChosen) =>
        QelUiFactory.ApplyButtonSpriteState(button, $"interface/outer/{sex}_{(isChosen ? "on" : "off")}.ddj");

    void ApplyWeaponSelectionRules()
    {
        int kind = Weapon?.TypeId4 ?? 0;
        _allowedArmors = CreateRules.ArmorsFor(IsEurope, kind);
        // Europe jumps to the last offer on each pass, so a change of sex also drops an armour
        // picked by hand; a one-hand sword gives [0, 2, 1], slot 2, tier 1. Elsewhere the old slot
        // stays if it still fits.
        _armorSlotIdx = IsEurope ? _allowedArmors.Length - 1 : Math.Clamp(_armorSlotIdx, 0, _allowedArmors.Length - 1);
        _protectorSlider.SetRange(0, _allowedArmors.Length - 1, _armorSlotIdx, false);
        _protectorSlider.SetInteractable(_allowedArmors.Length > 1);
        if (Weapon is { } weapon)
        {
            QelAudioManager.Instance.PlayWeaponEquipSfx(kind);
            var (name, explanation) = CreateRules.WeaponTexts(kind);
            SetExplain(FrontEnd.Text("UIO_NEWCHAR_STT_" + name, weapon.code), FrontEnd.Text("UIO_NEWCHAR_EXPLANATION_" + explanation, ""));
        }
        RefreshCharacterModel();
    }

    void OnFigure(int value)
    {
        _figIdx = value;
        if (Body is { } body)
        {
            string key = CreateRules.BodyTextKey(body.code);
            SetExplain(FrontEnd.Text(key, body.code), FrontEnd.Text(key + "_EXPLANATION", ""));
        }
        RefreshCharacterModel();
    }

    void OnHeight(int value)
    {
        _heightIdx = value;
        Explain("HEIGHT", "HEIGHT", "Chiều cao", "Điều chỉnh chiều cao cho nhân vật.");
        if (_assembler) _assembler.ApplyBodyScale(_heightIdx, _volumeIdx);
        // Height moves the head and the top of the model, hence a new framing; OnVolume does
        // without.
        ReframeModel();
    }

    void OnVolume(int value)
    {
        _volumeIdx = value;
        Explain("VOLUME", "VOLUME", "Thể hình", "Điều chỉnh thể hình cho nhân vật.");
        if (_assembler) _assembler.ApplyBodyScale(_heightIdx, _volumeIdx);
    }

    void OnArmor(int value)
    {
        _armorSlotIdx = value;
        int tier = ArmorTier;
        QelAudioManager.Instance.PlayArmorEquipSfx(tier);
        string side = IsEurope ? "EU_" : "";
        if (tier == 0) SetExplain("Mặc định", "Trang phục vải cơ bản khởi đầu không có giáp bảo vệ.");
        else Explain(tier switch { 1 => side + "HEAVY_ARMOR", 2 => side + "LIGHT_ARMOR", _ => IsEurope ? "EU_ROBE" : "CLOTHES" }, "", "Giáp", "");
        RefreshArmorAndWeapons();
    }

    void OnWeapon(int value)
    {
        _weaponIdx = value;
        ApplyWeaponSelectionRules();
    }

    void Explain(string key, string explanationKey, string title, string body) => SetExplain(FrontEnd.Text("UIO_NEWCHAR_STT_" + key, title),
        FrontEnd.Text("UIO_NEWCHAR_EXPLANATION_" + (explanationKey.Length > 0 ? explanationKey : key), body));

    void SetExplain(string title, string body)
    {
        (_explainTitle.Text, _explainBody.Text) = (title, body);
        QelLocalization.MarkUiDirty();
    }
}
