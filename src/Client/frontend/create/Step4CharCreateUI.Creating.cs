/*
 * Leads from the typed name to a saved character. The confirm button checks the name and opens a
 * question window; its create button checks again, describes the character from the current
 * choices and, when the player is signed in, sends it to the online service. Keep runs at once
 * when offline, otherwise after the service agrees, and then goes to the character selection.
 * While an answer is awaited, _isWaiting and the disabled controls hold off a second request.
 */
namespace Client;

// From the name to a character that is kept.
public sealed partial class Step4CharCreateUI
{
    UiNode _wCreateModal = null!;
    TextBlock _wCreateNameText = null!, _wCreateMsg = null!;
    Button _wCreateBtn = null!, _wCancelBtn = null!;
    bool _isWaiting;   // for the service's word about the name

    void BuildCreateModal(UiNode root)
    {
        _wCreateModal = QelScreenScaler.CreateCenteredPanel(root, "WCreateModal", 248, 128);
        FrontEnd.Show(_wCreateModal, FrontEnd.Picture("interface/outer/warning_create.ddj"), new(0.12f, 0.08f, 0.07f, 0.95f));
        QelScreenScaler.ScaleHudWidget(_wCreateModal, 1.42f);
        _wCreateNameText = QelUiFactory.CreateCrispQelText3x(_wCreateModal, "WName", 4, 22, 240, 18, "", 13, TextAlign.MiddleCentre,
            new(1, 0.88f, 0.45f), bold: true);
        _wCreateNameText.Node.Add<QelSkipLocalizationTag>();
        _wCreateMsg = QelUiFactory.CreateCrispQelText3x(_wCreateModal, "WMsg", 8, 46, 232, 20, CreateQuestion, 12, TextAlign.MiddleCentre,
            Color.White);
        var look = FrontEnd.Picture("interface/outer/warning_button.ddj", FrontEnd.Button);
        _wCreateBtn = QelUiFactory.CreateCrispQelButton3x(_wCreateModal, "BtnWCreate", 42, 76, 76, 32, look,
            FrontEnd.Text("UIO_COMMON_CTL_CREATE", "Tạo mới"), OnExecuteCreateCharacter, 12, bold: true);
        _wCancelBtn = QelUiFactory.CreateCrispQelButton3x(_wCreateModal, "BtnWCancel", 130, 76, 76, 32, look,
            FrontEnd.Text("UIO_COMMON_CTL_CANCEL", "Hủy"), CloseCreateModal, 12, bold: true);
    }

    static string CreateQuestion => FrontEnd.Text("UIO_NEWCHAR_MSG_CREATE", "Tạo nhân vật này?");

    void CloseCreateModal()
    {
        QelAudioManager.Instance.PlayUiClose();
        _wCreateModal.SetActive(false);
    }

    /// <summary>Nobody leaves while the service decides: its answer must find the screen as it was.</summary>
    void SetWaiting(bool waiting)
    {
        _isWaiting = waiting;
        _wCreateMsg.Text = waiting ? "Đang kết nối..." : CreateQuestion;
        foreach (var button in new[] { _wCreateBtn, _wCancelBtn, _confirmBtn, _backBtn }) button.IsInteractive = !waiting;
        _nameInput.IsInteractive = !waiting;
    }

    (string Name, string? Objection) ValidateName()
    {
        string name = _nameInput.Value.Trim();
        return (name, CreateRules.ObjectionTo(name));
    }

    /// <summary>
    /// Reports what CreateRules.ObjectionTo says; the request to the online service is made only in
    /// OnExecuteCreateCharacter.
    /// </summary>
    void OnCheckOverlap()
    {
        var (name, objection) = ValidateName();
        QelMessageBox.Instance.ShowAlert("Kiểm tra tên", objection ?? $"Tên '{PlayerText.Name(name)}' có thể sử dụng!",
            objection != null ? _nameInput.FocusLine : null);
    }

    void OnConfirmCreateClicked()
    {
        // The name is dropped here because the window already shows it: the field's ValueChanged
        // copies each edit into _wCreateNameText.
        if (!CheckName(out _)) return;
        _wCreateModal.SetActive(true);
        QelAudioManager.Instance.PlayUiOpen();
    }

    /// <summary>
    /// Hands out the trimmed name even when it returns false; only a true result makes it fit for
    /// use.
    /// </summary>
    bool CheckName(out string name)
    {
        (name, string? objection) = ValidateName();
        if (objection != null) QelMessageBox.Instance.ShowAlert("Tên không hợp lệ", objection, _nameInput.FocusLine);
        return objection == null;
    }

    void OnExecuteCreateCharacter()
    {
        if (_isWaiting || _flow.IsTransitioning) return;
        // Checked again, since the field can still be edited while the question stands open.
        if (!CheckName(out string name))
        {
            _wCreateModal.SetActive(false);
            return;
        }
        if (Body is not { } body)
        {
            _wCreateModal.SetActive(false);
            QelMessageBox.Instance.ShowAlert("Lỗi tạo nhân vật", "Không tìm thấy dữ liệu mẫu nhân vật.");
            return;
        }
        // The choices are read here, once: what the sliders do while the service decides no longer
        // changes the character.
        var character = Describe(name, body);
        if (!QelOnlineClient.Exists || !QelOnlineClient.Instance.IsAuthenticated)
        {
            Keep(character);
            return;
        }
        // Must precede the request: if the answer came within the call, waiting would be switched
        // on after it and the buttons would stay locked.
        SetWaiting(true);
        QelWorldDatabase.Instance.EnsureCharacterWorldInitialized(character);
        QelOnlineClient.Instance.SyncCharacterImmediate(character, (ok, message) =>
        {
            // Done for both outcomes: after a refusal the question stays open, nothing is saved,
            // and the player needs the field and buttons back to try another name.
            SetWaiting(false);
            if (ok) Keep(character);
            else QelMessageBox.Instance.ShowAlert("Tạo nhân vật",
                message.Length > 0 ? message : "Tên nhân vật đã có người sử dụng trên máy chủ Orvane!", _nameInput.FocusLine);
        });
    }

    /// <summary>
    /// bodyIndex is the slider's place in the list of bodies and charRefId the id of the body found
    /// there; armorIndex takes the tier, not the slot. A missing weapon or shield is stored as 0.
    /// </summary>
    QelSavedCharacter Describe(string name, QelCharDef body) => new()
    {
        characterName = name, serverName = QelSaveProfileStore.Store.selectedServer, race = (int)_race, gender = (int)_gender,
        charRefId = body.id, bodyIndex = _figIdx, heightIndex = _heightIdx, volumeIndex = _volumeIdx, armorIndex = ArmorTier,
        weaponId = Weapon?.id ?? 0, shieldId = ShieldId, cityId = Towns.StartOf((int)_race), maxExp = QelWorldDatabase.Instance.GetExpForLevel(1),
        orimBalance = QelOnlineClient.Exists && QelOnlineClient.Instance.IsAuthenticated ? QelOnlineClient.Instance.OrimBalance : 0,
    };

    /// <summary>Bag, skills and place come with the repair that every kept character goes through.</summary>
    void Keep(QelSavedCharacter character)
    {
        // Saved before the look at the screen, so a character the service has accepted is kept
        // even when the player has gone.
        QelSaveProfileStore.AddCharacter(character);
        if (!Node.IsActive) return;   // the answer came after the player had left
        _wCreateModal.SetActive(false);
        QelAudioManager.Instance.PlayBiff();
        _flow.GoToCharSelect(playIntroSpline: false);
    }
}
