/*
 * Asks for another name when the online service objects to a hero's present one. AskForOtherName
 * finds the first such hero and opens the box; OnRenameClicked checks the new name, stores it and
 * sends it off, and a further objection opens the box again. _renamed holds the hero in question
 * from opening on, and CloseRenameModal relies on it.
 */
namespace Client;

// A hero made without the service may bear a name that somebody else has there: he gets another.
public sealed partial class Step2CharSelectUI
{
    UiNode _renameModal = null!;
    TextBlock _renameReason = null!;
    InputField _renameInput = null!;
    Button _renameYes = null!, _renameNo = null!;
    QelSavedCharacter? _renamed;
    int _renamedInFrame = -1;   // its Enter must not press anything behind the box

    /// <summary>
    /// Covers both boxes, so neither opens over the other through AskForOtherName and the buttons
    /// behind stay locked.
    /// </summary>
    bool IsAsking => _deleteModal.IsActiveSelf || _renameModal.IsActiveSelf;

    void BuildRenameModal()
    {
        _renameModal = QelScreenScaler.CreateCenteredPanel(_charSelectUi, "RenameModal", 344, 192);
        FrontEnd.Show(_renameModal, FrontEnd.Picture("interface/outer/warning_delete.ddj"), new(0.12f, 0.08f, 0.07f, 0.95f));
        QelScreenScaler.ScaleHudWidget(_renameModal, 1.42f);
        QelUiFactory.CreateCrispQelText3x(_renameModal, "Title", 10, 14, 324, 20, "Chọn tên khác", 13, TextAlign.MiddleCentre, new(1, 0.88f, 0.45f),
            effectDist: new(1.3f, -1.3f));
        _renameReason = QelUiFactory.CreateCrispQelText3x(_renameModal, "Reason", 18, 38, 308, 54, "", 11, TextAlign.MiddleCentre);
        _renameInput = QelUiFactory.CreateQelInput(_renameModal, "EditNewName", 92, 102, 160, 24, false, 12, "Tên nhân vật");
        // The button is created only below, which works because the handler reads the field when
        // Enter is pressed.
        _renameInput.Submitted += _ => _renameYes.Press();
        var look = FrontEnd.Picture("interface/outer/warning_button.ddj", FrontEnd.EuropeButton, FrontEnd.Button);
        _renameYes = QelUiFactory.CreateCrispQelButton3x(_renameModal, "BtnRename", 76, 144, 88, 32, look, "Đồng ý", OnRenameClicked, 11);
        _renameNo = QelUiFactory.CreateCrispQelButton3x(_renameModal, "BtnKeepName", 180, 144, 88, 32, look, "Hủy bỏ", CloseRenameModal, 11);
        _renameModal.SetActive(false);
    }

    void AskForOtherName()
    {
        // The service has taken him after all: under another name he would be there twice.
        if (_renameModal.IsActiveSelf && QelOnlineClient.Instance.ObjectionTo(_renamed!) == null) CloseRenameModal();
        // Waits for a quiet moment: no other box, no transition, no flight. A later call tries
        // again.
        if (IsAsking || _flow.IsTransitioning || _flow.CameraCtrl.IsCameraBusy || QelMessageBox.Instance.IsOpen || !QelOnlineClient.Exists) return;
        // One hero per call; the loop ends at the first with an objection, and others get their
        // turn once he is settled.
        foreach (var hero in QelSaveProfileStore.Store.characters)   // also one for whom the stage has no room
        {
            if (QelOnlineClient.Instance.ObjectionTo(hero) is not { } reason) continue;
            _renamed = hero;
            _renameReason.Text = reason;
            _renameInput.SetSilently(_renamed.characterName);
            _renameModal.SetActive(true);
            _renameModal.MoveToFront();
            _renameInput.FocusLine();
            RefreshButtons();
            QelAudioManager.Instance.PlayUiOpen();
            return;
        }
    }

    void OnRenameClicked()
    {
        if (_renamed == null || QelMessageBox.Instance.IsOpen) return;
        string name = _renameInput.Value.Trim();
        // An unchanged name counts as keeping it and closes the box like a cancel.
        if (name == _renamed.characterName)
        {
            CloseRenameModal();
            return;
        }
        if (CreateRules.ObjectionTo(name) is { } objection)
        {
            // The box stays open behind the alert, and the cursor returns to the line afterwards.
            QelMessageBox.Instance.ShowAlert("Tên không hợp lệ", objection, _renameInput.FocusLine);
            return;
        }
        QelSaveProfileStore.Rename(_renamed, name);
        RefreshPodiumLabels();
        // Closing comes before sending, since it takes away the old objection and must not take a
        // new one.
        CloseRenameModal();
        QelOnlineClient.Instance.SendPendingSyncs();   // taken, too? Then the question comes back at once
    }

    void CloseRenameModal()
    {
        _renamedInFrame = Clock.Frame;
        // Otherwise AskForOtherName would find the same objection and open the box again after a
        // cancel.
        QelOnlineClient.Instance.TakeObjectionTo(_renamed!);
        _renameModal.SetActive(false);
        RefreshButtons();
        QelAudioManager.Instance.PlayUiClose();
    }
}
