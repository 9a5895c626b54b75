namespace Client;

// What the player can do about a run that is stuck.
public sealed partial class QelPatchUpdater
{
    bool _retryClicked, _skipClicked;

    /// <summary>Where the first button leads instead of trying again.</summary>
    string _pendingDownloadUrl = "";

    void SetActionsVisible(bool showPrimary, bool showSecondary, bool showUrlBox, string primaryLabel, string secondaryLabel)
    {
        (_retryClicked, _skipClicked) = (false, false);
        _urlEditRow.SetActive(showUrlBox);
        _actionRow.SetActive(showPrimary || showSecondary);
        _cardRt.Size = new(CardWidth, showPrimary || showSecondary || showUrlBox ? CardWithActions : PlainCard);
        _primaryBtn.Node.SetActive(showPrimary);
        _secondaryBtn.Node.SetActive(showSecondary);
        (_primaryBtnTxt.Text, _secondaryBtnTxt.Text) = (primaryLabel, secondaryLabel);
        _primaryBtn.Rect.AnchoredPosition = new(showSecondary ? -ButtonBeside : 0, 0);

        // Three lines fit above the address box, and six of release notes where it is hidden. What is longer ends there.
        bool hasNotes = showPrimary && !showUrlBox;
        _detailTxt.Rect.HangAt(TopCentre, new(0, hasNotes ? -114 : showUrlBox ? -83 : -80), new(712, hasNotes ? 108 : 28), Middle);
        _detailTxt.RunsOver = !hasNotes;
    }

    IEnumerator<Wait> WaitForUserAction()
    {
        while (!_retryClicked && !_skipClicked) yield return Wait.Frame;
    }

    void OnPrimaryClicked()
    {
        if (_pendingDownloadUrl.Length > 0) SystemCalls.OpenAddress(_pendingDownloadUrl);
        else _retryClicked = true;
    }
}
