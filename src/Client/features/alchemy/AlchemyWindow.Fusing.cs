/*
 * Runs a workshop action from the press to its result. A button starts the action at once or
 * through Ask, which stores a question that DrawAlchemyQuestion shows and whose confirmation leads
 * to BeginAlchemyFuse. Tick then burns the shared _fuse frame by frame, and
 * ExecuteAlchemyActionNow does the work when Burn returns true. Until then no item is touched
 * here, so a cancel costs nothing. The outcome stays in _alchLastOutcome and _alchLastResult for
 * later drawings, until ForgetOutcome or the next action.
 */
namespace Client;

// Everything in the workshop runs alike: a question where something may be lost, a bar that fills, the act, and its flash.
sealed partial class AlchemyWindow
{
    sealed record AlchemyQuestion(AlchemyAction Action, string Title, string Body);

    readonly AlchemyFuse _fuse = new();
    /// <summary>
    /// Not null while an answer is awaited; LayOnBench takes nothing from the bag during that time.
    /// </summary>
    AlchemyQuestion? _alchQuestion;
    /// <summary>
    /// 1 after a success, -1 after a failure, 0 when the action was not carried out. DrawFuseBar
    /// keeps the bar full while it is above 0.
    /// </summary>
    int _alchLastOutcome;
    string _alchLastResult = "";

    /// <param name="isPossible">Else it is pale, as without an item, and a press says why.</param>
    void DrawFuseButton(string label, bool hasItem, Action start, bool isPossible = true)
    {
        // Reads as (hasItem && isPossible) || running, so the cancel button stays lit even if the
        // slot has been emptied.
        bool isLit = hasItem && isPossible || _fuse.IsRunning;
        var button = MakeTz4Btn(_alchPanel, "BtnAlchFuse", new(124, -294), new(114, 26), _fuse.IsRunning ? "Hủy bỏ" : label, () =>
        {
            // Looked up at the press, not at the drawing. With an item but isPossible false, start
            // is still called, so start has to give the reason itself.
            if (_fuse.IsRunning)
            {
                _fuse.Stop();
                TellCancelled();
            }
            else if (hasItem) start();
            else
            {
                // With nothing to work on, the press opens the list that fills the missing slot.
                bool isTablet = _bench.Tab == AlchemyTab.Manufacture;
                Tell(isTablet ? "Hãy chọn một Tấm Lót từ Hành trang!"
                    : "Hãy chọn một trang bị từ Hành trang để đặt vào ô Giả kim!");
                _alchPicker = isTablet ? AlchemyPicker.Tablet : AlchemyPicker.Gear;
                RefreshAlchemy();
            }
        }, spritePath: Common + (isLit ? "com_mid_button02.png" : "com_button_disable.png"));
        button.IsOnce = true;
        button.Label!.Color = isLit ? new(0.96f, 0.95f, 0.92f) : new(0.76f, 0.76f, 0.74f);
    }

    /// <summary>
    /// The flag isRunning sets the label, but the press asks the fuse itself: while anything burns,
    /// a press on any of these buttons stops it instead of starting act.
    /// </summary>
    void WideButton(string name, Vector2 pos, float width, string label, bool isRunning, Action act) =>
        MakeTz4Btn(_alchPanel, name, pos, new(width, 26), isRunning ? "Hủy bỏ" : label, () =>
        {
            if (_fuse.IsRunning) Choose(_fuse.Stop);
            else act();
        }, fontSize: 10, spritePath: Common + "com_mid_button02.png").IsOnce = true;

    /// <summary>
    /// Tells and redraws, no more; the fuse has to be stopped before this is called.
    /// </summary>
    void TellCancelled()
    {
        Tell("Quá trình luyện kim đã bị hủy bỏ.");
        RefreshAlchemy();
    }

    void Ask(AlchemyAction action, string title, string body) => Choose(() => _alchQuestion = new(action, title, body));

    void DrawAlchemyQuestion()
    {
        // Needs a question to be set. The action is copied to a local, so the confirm press still
        // has it after the question is cleared.
        var (action, title, body) = _alchQuestion!;
        var dialog = Dialog(Content, "ConfirmDim", "ConfirmDlg", new(342, 178), new(0.82f, 0.68f, 0.3f, 0.96f), darkness: 0.64f);
        Stone(dialog, "CTile", 0, new(1, 1, 1, 0.92f), UiSp(Common + "bg_tile/com_bg_tile_e.png"));
        var header = Band(dialog, "CHdr", 0, 26, new(0.12f, 0.11f, 0.09f, 0.96f));
        Words(header, "T", new(10, 0), new(322, 26), title, new(1, 0.92f, 0.58f), 10, TextAlign.MiddleCentre, bold: true);
        // The first entry of UsedFor is the piece at stake, so that list must not be empty and its
        // order matters.
        ShowAtStake(dialog, _bench.UsedFor(action)[0]);
        Words(dialog, "Body", new(72, -34), new(256, 92), body, new(0.93f, 0.92f, 0.88f)).LineSpacing = 1.22f;
        MakeTz4Btn(dialog, "BtnConfOk", new(50, -138), new(110, 26), "Xác nhận", () =>
        {
            // Cleared before the fuse begins, because BeginAlchemyFuse redraws and the question
            // must be gone by then.
            _alchQuestion = null;
            BeginAlchemyFuse(action);
        }, new(1, 0.94f, 0.64f), 10);
        MakeTz4Btn(dialog, "BtnConfCancel", new(182, -138), new(110, 26), "Hủy bỏ", () => Choose(() => _alchQuestion = null), fontSize: 10);
    }

    /// <summary>With the stones in it, and all the rest under the pointer: two pieces of one name may differ much.</summary>
    void ShowAtStake(UiNode dialog, QelInvItemEntry? piece)
    {
        // Without a piece or a known item the dialog keeps its text and just lacks the picture.
        if (piece == null || ItemOf(piece) is not { } item) return;
        var box = Pic(dialog, "CIconBox", new(14, -48), new(48, 48), "interface/messagebox/msgbox_itemwindow.png");
        Icon(box, "Ic", new(7, -7), new(34, 34), QelWorldWindowsUI.IconOf(item));
        QelWorldWindowsUI.AddAmount(box, 1, piece.optLevel);
        DescribeEntry(box, CharData, piece, item);
        // Stones lie edge to edge, 16 wide: three run from 14 to 62, as wide as the box above and
        // short of the text at 72.
        for (int i = 0; i < piece.socketStones.Count; i++)
            Icon(dialog, $"Stone_{i}", new(14 + 16 * i, -100), new(16, 16),
                QelWorldWindowsUI.IconOf(QelWorldDatabase.Instance.GetItem(piece.socketStones[i].stoneItemId)));
    }

    void BeginAlchemyFuse(AlchemyAction action)
    {
        ForgetOutcome();
        // The fuse is given the things the action will use, so that Tick can stop it when one of
        // them is gone.
        _fuse.Begin(action, _bench.UsedFor(action));
        QelAudioManager.Instance.PlayAlchemyUse();
        RefreshAlchemy();
    }

    /// <summary>A window that is hidden stops what it was doing.</summary>
    public override void Tick()
    {
        // Stops without a message, and leaves before the pictures are moved.
        if (!Window.IsActive)
        {
            _fuse.Stop();
            return;
        }
        TickAlchemyPictures();
        // Presence is tested before burning, so the action does not run in the very frame in which
        // something it needs has left. While burning, the bar alone is updated and nothing is
        // rebuilt.
        if (_fuse.StopWithout(IsHere)) TellCancelled();
        else if (_fuse.Burn(Clock.UnscaledDelta)) ExecuteAlchemyActionNow();
        else if (_fuse.IsRunning && _alchProgressFill) _alchProgressFill.Fill = _fuse.Share;
    }

    static string ColorOf(AlchemyAction action) => action switch
    {
        AlchemyAction.Dismantle => "#c8a8ff",
        AlchemyAction.InsertStone => "#d89eff",
        AlchemyAction.RemoveStone => "#ffd278",
        _ => "#70ff94",
    };

    void ExecuteAlchemyActionNow()
    {
        var action = _fuse.Action;
        // Looked up before Run and Clean, since both work on the bench this is read from.
        var worn = ItemOf(_bench.WornFor(action)?.Entry);
        var result = World.Work(alchemist => _bench.Run(alchemist, action));
        if (worn != null) World.ShowGear(worn);
        // Done before the result is examined, so the bench is tidied after a refusal too.
        _bench.Clean(CharData, action);
        // Not done differs from failed: a refusal sets outcome 0 and plays no flash, while a
        // failed attempt goes on below with -1.
        if (!result.IsDone)
        {
            string color = action == AlchemyAction.RemoveStone ? "#ff7b73" : "#ffd278";
            (_alchLastOutcome, _alchLastResult) = (0, $"<color={color}>{result.Message}</color>");
            Tell(result.Message);
            RefreshAlchemy();
            return;
        }
        // Taking a stone out is a success that looks like a loss.
        bool shines = result.Succeeded && action != AlchemyAction.RemoveStone;
        _alchLastOutcome = result.Succeeded ? 1 : -1;
        _alchLastResult = $"<color={(result.Succeeded ? ColorOf(action) : "#ff7b73")}><b>{result.Message}</b></color>";
        // Relies on the order of the enum: MakeHole and everything declared after it get the
        // socket flash.
        TriggerAlchemyOutcomeVfx(shines, isSocket: action >= AlchemyAction.MakeHole);
        Tell(result.Message);
        _owner.RefreshOpenWindows();
        RefreshAlchemy();
    }
}
