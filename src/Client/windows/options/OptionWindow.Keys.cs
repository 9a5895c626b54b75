using static Client.QelWorldWindowsUI;

namespace Client;

// Keys: what the mouse wheel does, and a list in which a press on a line waits for its new key.
sealed partial class OptionWindow
{
    int _optSelectedKeyIdx = -1;
    string _optRebindKeyId = "";

    void ShowKeyOptions(UiNode panel)
    {
        var mouse = Panel(panel, "MouseBox", new(12, -12), new(652, 70), OptionPictures + "opt_inner_box");
        DrawTz4RadioWidget("RadW1", -12, "Cuộn chuột [Thay đổi góc nhìn], Chuột phải [Xoay góc nhìn / Dùng phím tắt]", false);
        DrawTz4RadioWidget("RadW2", -38, "Cuộn chuột [Dùng phím tắt], Chuột phải [Thay đổi góc nhìn]", true);

        MakeTabBtn(panel, "KeySub", new(12, -90), new(232, 26), "Phím tắt tùy chỉnh (Nhấp để đổi)", true, () => { },
            OptionPictures + "opt_video_tab_long01_on.png", "", 10);
        MakeOptionMidBtn(panel, "BtnResetKeys", new(514, -91), new(150, 24), "Đặt lại phím mặc định", () =>
        {
            _optRebindKeyId = "";
            QelKeybindStore.ResetDefaults();
            _owner.UpdateLocalizedWindowTitles();
            Tell("Đã khôi phục toàn bộ Phím tắt về mặc định Vantorra!");
            RebuildOptions();
        });
        var frame = Panel(panel, "KeyFrame", new(12, -116), new(652, 256), InnerFrame);
        MakeScrollList(frame, new(8, -8), new(636, 240), out var list, new(304, 28), addScrollbar: true, out _);
        var grid = list.Need<Grid>();
        (grid.Columns, grid.Spacing) = (2, new(8, 5));
        for (int i = 0; i < QelKeybindStore.Entries.Length; i++) AddKey(list, i);

        void DrawTz4RadioWidget(string name, float y, string label, bool wheelUsesSlots) =>
            DrawTz4Radio(mouse, name, new(16, y), 620, label, _optDraft.wheelQuickSlot == wheelUsesSlots, () =>
            {
                _optDraft.wheelQuickSlot = wheelUsesSlots;
                RebuildOptions();
            }, isLarge: true);
    }

    void AddKey(UiNode list, int index)
    {
        var entry = QelKeybindStore.Entries[index];
        bool waits = _optRebindKeyId == entry.id, isChosen = _optSelectedKeyIdx == index;
        var cell = Box(list, "KeySlot_" + entry.id, default, new(304, 28),
            waits ? new(1, 0.92f, 0.56f) : isChosen ? new(1, 0.96f, 0.8f) : Color.White);
        cell.Need<Image>().Wear(UiSp(OptionPictures + "opt_key_big.png"));
        if (waits || isChosen)
            AddQelSprite(UiNode.TopLeft(cell, "Hi", 5, 4, 62, 20), UiSp(OptionPictures + "opt_key_select.png"), Color.White, false);
        Words(cell, "K", new(5, -4), new(62, 20),
            waits ? QelLocalization.T("opt_presskey", "Nhấn phím...") : QelKeybindStore.FormatKeyLabel(QelKeybindStore.GetKey(entry.id)),
            waits ? new(0.45f, 1, 0.65f) : new(1, 0.9f, 0.58f), waits ? 9 : 10, TextAlign.MiddleCentre, bold: true);
        Words(cell, "D", new(78, -4), new(218, 20), entry.descVi, new(0.92f, 0.93f, 0.9f));
        Press(cell, () =>
        {
            (_optSelectedKeyIdx, _optRebindKeyId) = (index, waits ? "" : entry.id);
            RebuildOptions();
        });
    }

    /// <summary>Hot keys sleep one frame longer than the wait: its last key must not open or close anything.</summary>
    void AwaitKey()
    {
        if (!IsOpen) _optRebindKeyId = "";
        IsRebindingKey = _optRebindKeyId.Length > 0;
        if (!IsRebindingKey) return;
        if (Input.WasPressed(Key.Escape))
        {
            _optRebindKeyId = "";
            RebuildOptions();
            return;
        }
        foreach (var key in Input.PressedKeys)
        {
            if (!CanBind(key)) continue;
            QelKeybindStore.SetKey(_optRebindKeyId, key);
            _optRebindKeyId = "";
            QelAudioManager.Instance.PlayUiClick();
            _owner.UpdateLocalizedWindowTitles();
            Tell($"Đã gán phím [{QelKeybindStore.FormatKeyLabel(key)}] thành công!");
            RebuildOptions();
            break;
        }
    }

    static bool CanBind(Key key) => key is not (Key.None or Key.Enter or Key.NumpadEnter or Key.LeftShift or Key.RightShift or Key.LeftAlt
        or Key.RightAlt or Key.LeftCtrl or Key.RightCtrl or Key.LeftMeta or Key.RightMeta);
}
