/*
 * Holds the frame of the option window: tabs, the buttons below, and the passage of settings
 * between draft, engine and storage. Opening copies _optApplied into _optDraft, the tabs edit that
 * draft, and Keep turns it into the applied state and stores it, while cancelling hands the old
 * state to the engine again. Each change redraws everything: RebuildOptions asks the owner to
 * refresh, and RefreshOptionWindow clears the content and draws the chosen tab anew. What must
 * outlive a redraw, such as the tab or the open list, is therefore kept in fields.
 */
using static Client.QelWorldWindowsUI;

namespace Client;

/// <summary>The option window. Choices change a copy; only sound is heard at once. The buttons below keep the copy or drop it.</summary>
sealed partial class OptionWindow : WorldWindow
{
    internal const string OptionPictures = "interface/option/";

    static readonly string[] OptOnOffLabels = ["Tắt", "Bật"];

    int _optMainTab;
    bool _choosesSize;   // perhaps the one that was chosen before, for a window drawn to another since

    public override string KeyName => "option";

    /// <summary>What was changed and not kept is gone.</summary>
    public override void Opening()
    {
        // A clone, so that edits do not touch the applied state that cancelling returns to.
        _optDraft = _optApplied.Clone();
        // The language is taken from where it is in force, as the applied state may hold another
        // one.
        _optDraft.langId = QelLocalization.CurrentLanguageId;
        _choosesSize = false;
        StopChoosing();
    }

    /// <summary>No list is open and no key awaited.</summary>
    void StopChoosing() => (_optOpenDropdown, _optRebindKeyId) = ("", "");

    public override void Tick() => AwaitKey();

    /// <summary>
    /// An open list counts as the question: true means that one was closed, false that there was
    /// nothing to drop.
    /// </summary>
    public override bool DropQuestion() => CloseOptionList();

    public override void Refresh() => RefreshOptionWindow();

    void RefreshOptionWindow()
    {
        Clear(Content);
        // Refers to a field that has just been cleared away. The tab drawn below sets it again if
        // its list is still open.
        _popup = null;
        string[] tabs = [QelLocalization.T("opt_tab_video", "Đồ họa"), QelLocalization.T("opt_tab_audio", "Âm thanh"),
            QelLocalization.T("opt_tab_keys", "Phím tắt"), QelLocalization.T("opt_tab_game", "Cài đặt")];
        MakeOptTabBtns(Content, "OptMainTab_", tabs, new(18, -4), 125, new(120, 24), "opt_long_tab", 11, _optMainTab, tab =>
        {
            _optMainTab = tab;
            StopChoosing();
        });
        var panel = Panel(Content, "OptMainPanel", new(0, -28), new(676, 386), InnerFrame);
        // The cases follow the order of the labels in tabs; a tab added to one has to be added to
        // the other.
        switch (_optMainTab)
        {
            case 0: ShowVideoOptions(panel); break;
            case 1: ShowSoundOptions(panel); break;
            case 2: ShowKeyOptions(panel); break;
            default: ShowGameOptions(panel); break;
        }
        MakeOptionMidBtn(Content, "BtnOptDefault", new(82, -422), new(112, 24), QelLocalization.T("btn_default", "Mặc định"), RestoreDefaults);
        MakeOptionMidBtn(Content, "BtnOptConfirm", new(214, -422), new(112, 24), QelLocalization.T("btn_confirm", "Xác nhận"), () =>
        {
            Keep("Đã lưu và áp dụng toàn bộ Tùy chọn!");
            Close();
        });
        MakeOptionMidBtn(Content, "BtnOptCancel", new(345, -422), new(112, 24), QelLocalization.T("btn_cancel", "Hủy bỏ"), () =>
        {
            ApplyOptionStateToEngine(_optApplied, applyDisplayMode: false);   // also takes back what was heard at once
            Close();
        });
        MakeOptionMidBtn(Content, "BtnOptApply", new(476, -422), new(112, 24), QelLocalization.T("btn_apply", "Áp dụng"), () =>
        {
            Keep("Đã áp dụng cấu hình Tùy chọn!");
            RebuildOptions();
        });
        // Comes last, because the drawing of the tab fills _popup and the list has to lie over the
        // tab's controls.
        ShowPopup(panel);
    }

    void RebuildOptions() => _owner.RefreshWindow(KeyName);

    /// <summary>
    /// The draft stays in use after applying, so the applied state gets a clone of its own. Further
    /// edits then remain undecided until the next time.
    /// </summary>
    void Keep(string message)
    {
        // -1 is no index of a resolution, so the size shown last counts as forgotten, even if the
        // player picked the same one again. This has to happen before the state is applied below.
        if (_choosesSize) _shownResolution = -1;
        (_optApplied, _choosesSize) = (_optDraft.Clone(), false);
        StopChoosing();
        ApplyOptionStateToEngine(_optApplied, applyDisplayMode: true);
        PersistOptionState(_optApplied);
        Tell(message);
    }

    /// <summary>Nobody wants to search for this window's buttons in a language that he cannot read: it stays.</summary>
    void RestoreDefaults()
    {
        // Replaces the draft only; _optApplied remains, so the picture and sound settings from
        // before are still there to cancel back to. The quality is the one suggested by
        // GraphicsQuality instead of the field's fixed default.
        _optDraft = new()
        {
            langId = QelLocalization.CurrentLanguageId, graphicQuality = GraphicsQuality.Suggested,
        };
        StopChoosing();
        QelKeybindStore.ResetDefaults();
        ApplyOptionStateToEngine(_optDraft, applyDisplayMode: false);
        Tell("Đã khôi phục toàn bộ Tùy chọn về mặc định (bấm Áp dụng hoặc Xác nhận để lưu)!");
        RebuildOptions();
    }

    void MakeOptTabBtns(UiNode parent, string name, string[] labels, Vector2 first, float step, Vector2 size, string picture,
        float fontSize, int active, Action<int> choose)
    {
        for (int i = 0; i < labels.Length; i++)
        {
            // A copy for the callback: all closures share the loop variable, which equals
            // labels.Length once the loop is over.
            int tab = i;
            MakeTabBtn(parent, name + i, first + new Vector2(i * step, 0), size, labels[i], i == active, () =>
            {
                // The choice is stored before the rebuild, which reads it to mark the active tab
                // and to draw its page.
                choose(tab);
                RebuildOptions();
            }, $"{OptionPictures}{picture}_on.png", $"{OptionPictures}{picture}_off.png", fontSize);
        }
    }

    /// <summary>A tiled ground with a frame.</summary>
    internal static UiNode Panel(UiNode parent, string name, Vector2 pos, Vector2 size, string frame)
    {
        var panel = Box(parent, name, pos, size, new(0.08f, 0.085f, 0.095f, 0.98f));
        // The second tile stands in when the first has no picture.
        Tile(panel, UiSp(Tiles + "com_bg_tile_b.png") ?? UiSp(Tiles + "com_bg_tile_a.png"), Color.White);
        AddEdgeFrame(panel, frame, 7);
        return panel;
    }

    internal static Button MakeOptionMidBtn(UiNode parent, string name, Vector2 pos, Vector2 size, string label, Action onClick) =>
        MakeTz4Btn(parent, name, pos, size, label, onClick, null, 10, "interface/ifcommon/com_mid_button02.png");

    /// <summary>The ground of one line, with what it is about.</summary>
    static UiNode OptionLine(UiNode parent, string name, Vector2 pos, Vector2 size, string picture, string label, float labelWidth)
    {
        var line = Box(parent, name, pos, size, new(0.1f, 0.11f, 0.12f, 0.96f));
        // Without the picture the dark ground stays. With it the colour becomes white, which
        // leaves the picture untinted.
        if (UiSp(OptionPictures + picture) is { } sprite)
        {
            line.Need<Image>().Wear(sprite);
            line.Need<Image>().Color = Color.White;
        }
        Words(line, "Label", new(12, -2), new(labelWidth, size.Y - 4), label, new(0.94f, 0.92f, 0.84f));
        return line;
    }

    void DrawTz4CheckWidget(UiNode parent, string name, Vector2 pos, float width, string label, bool isOn, Action press) =>
        DrawTz4Check(parent, name, pos, width, label, isOn, () =>
        {
            // Closes an open list along with the press, or the rebuild would draw it again over
            // the changed box.
            _optOpenDropdown = "";
            press();
            RebuildOptions();
        }, isLarge: true);
}
