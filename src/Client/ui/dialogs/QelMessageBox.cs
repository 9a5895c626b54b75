namespace Client;

/// <summary>
/// Tells the player something, or asks, over a dimmed screen that takes no presses meanwhile. There is one box: showing another message
/// replaces what it says. Enter agrees, Escape does not.
/// </summary>
public sealed class QelMessageBox : Component
{
    const string Agree = "Đồng ý", Refuse = "Hủy";
    const double Surprise = 0.8;   // seconds in which a press of a pointer that rests is still meant for what the box has covered
    const float Tremor = 8;        // pixels that a resting pointer moves at most

    static QelMessageBox? _instance;

    UiNode _canvasRt = null!, _blocker = null!, _boxRt = null!;
    TextBlock _titleText = null!, _bodyText = null!;
    Button _okBtn = null!, _cancelBtn = null!;
    Action? _onOk, _onCancel;
    bool _hasKeys;
    int _shownInFrame, _answeredInFrame = -1;
    double _shownAt;
    Vector2 _pointerThen;

    /// <summary>The one box; made when first asked for.</summary>
    public static QelMessageBox Instance => _instance ? _instance : new Node("QelMessageBox").Add<QelMessageBox>();

    /// <summary>Keys belong to the box. Stays true to the end of the frame of the answer: its Enter must not press anything behind the box.</summary>
    public bool IsOpen => _boxRt.IsActive || _answeredInFrame == Clock.Frame;

    protected override void Created()
    {
        if (!IsTheOnly(ref _instance)) return;
        Build();
        Hide();
    }

    void Build()
    {
        var catalog = QelDatabase.Instance.Catalog;
        _canvasRt = QelScreenScaler.CreateFullCanvas("QelMessageBoxCanvas", 900, Node);
        _blocker = UiNode.Fill(_canvasRt, "Blocker");
        _blocker.Add<Image>().Color = new(0, 0, 0, 0.55f);

        _boxRt = QelScreenScaler.CreateCenteredPanel(_canvasRt, "MsgBox", 380, 200);
        var ground = _boxRt.Add<Image>();
        ground.Wear(catalog.GetUiSprite("interface/outer/warning_delete.ddj"));
        if (ground.Sprite == null) ground.Color = new(0.11f, 0.09f, 0.07f, 0.96f);
        _titleText = QelUiFactory.CreateCrispQelText3x(_boxRt, "Title", 16, 12, 348, 28, "Thông báo", 15, TextAlign.MiddleCentre,
            new(1, 0.85f, 0.45f), bold: true);
        _bodyText = QelUiFactory.CreateCrispQelText3x(_boxRt, "Body", 22, 48, 336, 86, "", 13, TextAlign.MiddleCentre, Color.White);

        var look = catalog.GetUiSprite("interface/ifcommon/com_button.ddj") ?? catalog.GetUiSprite("interface/outer/button.ddj");
        _okBtn = QelUiFactory.CreateCrispQelButton3x(_boxRt, "OkBtn", 80, 144, 96, 36, look, Agree, () => Answer(_onOk), 13, bold: true);
        _cancelBtn = QelUiFactory.CreateCrispQelButton3x(_boxRt, "CancelBtn", 204, 144, 96, 36, look, Refuse, () => Answer(_onCancel), 13,
            bold: true);
        _okBtn.IsOnce = _cancelBtn.IsOnce = true;   // the next message may stand there already
    }

    /// <summary>Tells something. Titles and messages are given in Vietnamese.</summary>
    public void ShowAlert(string title, string message, Action? onOk = null)
    {
        QelAudioManager.Instance.PlayUiError();
        Show(title, message, onOk, null, isQuestion: false);
    }

    /// <summary>Asks something.</summary>
    public void ShowConfirm(string title, string message, Action? onConfirm, Action? onCancel = null)
    {
        QelAudioManager.Instance.PlayUiOpen();
        Show(title, message, onConfirm, onCancel, isQuestion: true);
    }

    /// <summary>A choice with words of its own. Keys don't answer: a press too many must not decide.</summary>
    public void ShowChoice(string title, string message, string yes, string no, Action<bool> onAnswer)
    {
        QelAudioManager.Instance.PlayUiOpen();
        Show(title, message, () => onAnswer(true), () => onAnswer(false), isQuestion: true, yes, no);
    }

    void Show(string title, string message, Action? onOk, Action? onCancel, bool isQuestion, string yes = Agree, string no = Refuse)
    {
        (_titleText.Text, _bodyText.Text) = (title, message);
        (((TextBlock)_okBtn.Label!).Text, ((TextBlock)_cancelBtn.Label!).Text, _hasKeys) = (yes, no, yes == Agree);
        (_onOk, _onCancel, _shownInFrame) = (onOk, onCancel, Clock.Frame);
        (_shownAt, _pointerThen) = (Clock.UnscaledNow, Input.MousePosition);
        _cancelBtn.Node.SetActive(isQuestion);
        _okBtn.Rect.PlaceTopLeft(isQuestion ? 80 : 142, 144, 96, 36);
        _blocker.SetActive(true);
        _boxRt.SetActive(true);
        QelLocalization.MarkUiDirty();
    }

    public void Hide()
    {
        _blocker.SetActive(false);
        _boxRt.SetActive(false);
    }

    void Answer(Action? answer)
    {
        if (Clock.UnscaledNow - _shownAt >= Surprise || Vector2.Distance(Input.MousePosition, _pointerThen) > Tremor) Close(answer);
    }

    /// <summary>Hides first: the answer may open the box again.</summary>
    void Close(Action? answer)
    {
        Hide();
        _answeredInFrame = Clock.Frame;
        answer?.Invoke();
    }

    protected override void Tick()
    {
        if (!_boxRt.IsActive || !_hasKeys || Clock.Frame == _shownInFrame || UiFocus.InTextField) return;
        if (Input.WasEnterPressed && Input.QuickEnters < 2) Close(_onOk);
        else if (Input.WasPressed(Key.Escape)) Close(_cancelBtn.Node.IsActive ? _onCancel : _onOk);
    }
}
