/*
 * Lets the player ask for a character's deletion, shows how long he still stays and lets the
 * player call him back. Deletion and restoring share one modal: OpenModal stores which of the two
 * is asked, and OnConfirmDeleteOrRestore reads that to change the store and then the figure on the
 * stage. ShowRemainingTime refreshes the countdown and sets the stage anew once the time is up.
 * Opening or closing the modal changes IsAsking, so both end in RefreshButtons.
 */
namespace Client;

// A character leaves seven days after the player asked for it, and until then can be called back.
public sealed partial class Step2CharSelectUI
{
    /// <summary>
    /// The seven days are written into the text, while the countdown takes its length from
    /// QelSaveProfileStore.DeleteDelayMinutes; a change to one needs a change to the other.
    /// </summary>
    const string DeleteQuestion = "Nhân vật sẽ bị xóa.\nNếu chọn xóa, nhân vật sẽ được giữ lại trong 7 ngày.\n"
        + "Bạn có thể khôi phục nhân vật trong thời gian này.\nSau 7 ngày, nhân vật sẽ bị xóa vĩnh viễn.\n\nBạn có muốn xóa nhân vật này không?";

    const string RestoreQuestion = "Nhân vật sẽ được khôi phục.\nNếu bạn khôi phục nhân vật, việc giữ lại sẽ tự hủy\n"
        + "nên bạn có thể sử dụng nhân vật như bình thường.\nNếu bạn hủy bỏ khôi phục thì nhân vật sẽ được giữ lại.\n\n"
        + "Bạn muốn khôi phục nhân vật không?";

    /// <summary>
    /// The places are days, hours and minutes in that order, and the tags need a text block with
    /// HasTags set. A translation has to keep both.
    /// </summary>
    const string TimeLeft = "Nhân vật sẽ bị xóa hoàn toàn trong <color=#FFD051><b>{0}</b></color> ngày <color=#FFD051><b>{1}</b></color> giờ "
        + "<color=#FFD051><b>{2}</b></color> phút.";

    UiNode _remainWindow = null!, _deleteModal = null!;
    TextBlock _remainTimeText = null!, _deleteModalName = null!, _deleteModalBody = null!, _deleteModalConfirmLbl = null!;
    Image _remainGaugeFill = null!;
    Button _deleteModalYes = null!, _deleteModalNo = null!;
    /// <summary>
    /// Set by OpenModal and read on confirmation; it has no meaning while the modal is closed.
    /// </summary>
    bool _deleteModalIsRestore;

    void BuildRemainWindow()
    {
        // This position holds only until FitRemainWindow places and scales the window.
        _remainWindow = UiNode.Hang(_charSelectUi, "RemainWindow", new(0.5f, 1), new(0, -196), new(328, 92));
        FrontEnd.Show(_remainWindow, FrontEnd.Picture("interface/outer/delete_time_window.ddj"), new(0.12f, 0.08f, 0.08f, 0.9f));
        QelUiFactory.CreateCrispQelText3x(_remainWindow, "RemTitle", 8, 10, 312, 18,
            FrontEnd.Text("UIO_STT_CHAR_DEL_WAITING", "Việc xóa nhân vật đang được xử lý"), 12, TextAlign.MiddleCentre, new(1, 0.8f, 0.42f));
        _remainTimeText = QelUiFactory.CreateCrispQelText3x(_remainWindow, "RemClock", 8, 32, 312, 22, "", 11, TextAlign.MiddleCentre);
        _remainTimeText.HasTags = true;
        // ShowRemainingTime translates the pattern before it fills in the numbers, so the finished
        // text must not go through translation again.
        _remainTimeText.Node.Add<QelSkipLocalizationTag>();
        var ground = QelScreenScaler.CreatePanel(_remainWindow, "RemBg", 24, 63, 280, 8);
        FrontEnd.Show(ground, FrontEnd.Picture("interface/outer/delete_time_gauge_up.ddj"), new(0, 0, 0, 0.6f));
        // Same place and width as the ground below it, so the fill covers exactly the share that
        // is left.
        _remainGaugeFill = Gauge(_remainWindow, "RemGauge", 24, 63, 280, "interface/outer/delete_time_gauge.ddj", new(0.85f, 0.45f, 0.2f));
        _remainWindow.SetActive(false);
    }

    /// <summary>It ends above the head of who kneels: in a small window it is smaller, and nearer to the bar.</summary>
    void FitRemainWindow()
    {
        const float usualScale = 1.38f, aboveHead = 151;   // units from the bar down to the hair
        // The window is 92 high. With EdgeBars.Room at 1 the room is 151 and 151 / 92 = 1.64, so
        // the usual 1.38 holds; at 0.6 the room is 90.6 and the scale falls to about 0.98.
        float room = aboveHead * EdgeBars.Room, scale = MathF.Min(usualScale, room / _remainWindow.Size.Y);
        QelScreenScaler.ScaleHudWidget(_remainWindow, scale);
        // Puts the lower edge at the end of the room. At scale 1.38 the window is about 127 high,
        // which leaves 24 of 151 units free under the bar; once the scale is cut to fit, nothing
        // is left and the window touches the bar.
        _remainWindow.AnchoredPosition = new(0, scale * _remainWindow.Size.Y - room - EdgeBars.BarHeight);
    }

    void BuildDeleteModal()
    {
        _deleteModal = QelScreenScaler.CreateCenteredPanel(_charSelectUi, "DeleteModal", 344, 192);
        FrontEnd.Show(_deleteModal, FrontEnd.Picture("interface/outer/warning_delete.ddj"), new(0.12f, 0.08f, 0.07f, 0.95f));
        QelScreenScaler.ScaleHudWidget(_deleteModal, 1.42f);
        _deleteModalName = QelUiFactory.CreateCrispQelText3x(_deleteModal, "DelCharName", 10, 14, 324, 20, "", 13, TextAlign.MiddleCentre,
            new(1, 0.88f, 0.45f), effectDist: new(1.3f, -1.3f));
        _deleteModalBody = QelUiFactory.CreateCrispQelText3x(_deleteModal, "DelBody", 18, 38, 308, 98, "", 10, TextAlign.MiddleCentre);
        _deleteModalBody.LineSpacing = 1.15f;
        var look = FrontEnd.Picture("interface/outer/warning_button.ddj", FrontEnd.EuropeButton, FrontEnd.Button);
        _deleteModalYes = QelUiFactory.CreateCrispQelButton3x(_deleteModal, "BtnWAccept", 76, 144, 88, 32, look, "Xóa", OnConfirmDeleteOrRestore, 11);
        // Kept because OpenModal changes the word on this button between delete and restore.
        _deleteModalConfirmLbl = (TextBlock)_deleteModalYes.Label!;
        _deleteModalNo = QelUiFactory.CreateCrispQelButton3x(_deleteModal, "BtnWCancel", 180, 144, 88, 32, look, "Hủy bỏ", CloseModal, 11);
        // The name is the player's own and the other two texts are translated in OpenModal.
        foreach (var text in new[] { _deleteModalName, _deleteModalBody, _deleteModalConfirmLbl }) text.Node.Add<QelSkipLocalizationTag>();
        _deleteModal.SetActive(false);
    }

    void OpenModal(string question, string answer, bool isRestore)
    {
        if (Selected is not { } podium) return;
        _deleteModalIsRestore = isRestore;
        _deleteModalName.Text = PlayerText.Clean(podium.Character.characterName);
        _deleteModalBody.Text = QelLocalization.TranslateUiText(question);
        _deleteModalConfirmLbl.Text = QelLocalization.TranslateUiText(answer);
        _deleteModal.SetActive(true);
        _deleteModal.MoveToFront();
        // Has to follow SetActive, since IsAsking looks at whether the modal is active; only then
        // are the buttons behind it locked.
        RefreshButtons();
        QelAudioManager.Instance.PlayUiOpen();
    }

    void CloseModal()
    {
        _deleteModal.SetActive(false);
        RefreshButtons();
        QelAudioManager.Instance.PlayUiClose();
    }

    /// <summary>
    /// The guild is checked before the academy, so a character with both hears only of the guild.
    /// The question opens only when both names are empty.
    /// </summary>
    void OnDeleteClicked()
    {
        if (Selected is not { Character: var character }) return;
        const string Refused = "Không thể xóa nhân vật";
        if (character.guildName.Length > 0)
            QelMessageBox.Instance.ShowAlert(Refused, "Nếu bạn là người đứng đầu một hội, hãy giải tán hội trước khi xóa nhân vật.");
        else if (character.academyName.Length > 0)
            QelMessageBox.Instance.ShowAlert(Refused, "Để xóa nhân vật, bạn phải giải tán học viện.");
        else
            OpenModal(DeleteQuestion, "Xóa", isRestore: false);
    }

    void OnRestoreClicked() => OpenModal(RestoreQuestion, "Khôi phục", isRestore: true);

    void OnConfirmDeleteOrRestore()
    {
        if (Selected is not { } podium) return;
        // The store changes first, because the labels and buttons refreshed below depend on
        // whether the character is pending.
        if (_deleteModalIsRestore) QelSaveProfileStore.RestoreCharacter(podium.Character);
        else QelSaveProfileStore.RequestDelete(podium.Character);
        podium.Assembler.SetDeletePendingPose(!_deleteModalIsRestore, true, podium.Character.weaponId);
        // The pose has just changed, so the collider is fitted to the body again.
        FitCollider(podium);
        ZoomTo(podium, 0.85f);
        CloseModal();
        RefreshPodiumLabels();
        RefreshButtons();
    }

    /// <summary>True when the time was up and the stage has been set anew without the character.</summary>
    bool ShowRemainingTime()
    {
        if (Selected is not { Character: { IsPendingDelete: true } character }) return false;
        var left = QelSaveProfileStore.GetRemainingDeleteTime(character);
        if (left <= TimeSpan.Zero)
        {
            // Sets the stage anew without the arrival flight. The podium held until now is out of
            // date, which the caller learns from the true returned.
            EnterCharSelect(playArrival: false);
            return true;
        }
        FitRemainWindow();
        // These are parts, not totals: 6 days, 23 hours and 59 minutes fill in 6, 23 and 59.
        // Seconds are dropped, so the last minute reads 0, 0, 0.
        string clock = string.Format(QelLocalization.TranslateUiText(TimeLeft), left.Days, left.Hours, left.Minutes);
        if (_remainTimeText.Text != clock) _remainTimeText.Text = clock;
        // The share of the whole delay still left: 1 right after the request, 0.5 at half time.
        _remainGaugeFill.Fill = (float)Math.Clamp(left.TotalMinutes / QelSaveProfileStore.DeleteDelayMinutes, 0, 1);
        return false;
    }
}
