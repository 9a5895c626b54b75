/*
 * Builds a small stat table under the player frame, together with the button that opens and shuts
 * it. BuildStatPanel has to run first, since it creates the texts that the other methods write to,
 * and it leaves the panel hidden. ToggleStatPanel flips the panel, moves the quick party list out
 * of its way and asks for a refresh. RefreshPmiCInfoDropdown then reads World.Stats and fills the
 * values, colouring them for bonuses and for berserk.
 */
namespace Client;

// The most important numbers of the character, below the frame while the player wants them.
public sealed partial class QelWorldHudUI
{
    const float RightOfStatPanel = 219;

    enum RageTint { None, Attack, Defence }

    static readonly Color PanelLabel = new(0.937f, 0.855f, 0.643f), Raised = new(0.55f, 0.92f, 1);

    /// <summary>
    /// The index of a row here is also its index in _pmiCInfoValues and decides its height in the
    /// panel, so a new row needs no other list. Tint says which berserk bonus can colour the value.
    /// </summary>
    static readonly (string Key, string Label, RageTint Tint, Func<QelPlayerStats, string> Value)[] PanelRows =
    [
        ("PhyAtk", "Vật công", RageTint.Attack, stats => $"{stats.PhyAtkMin}~{stats.PhyAtkMax}"),
        ("PhyDef", "Vật thủ", RageTint.Defence, stats => $"{stats.PhyDef}"),
        ("MagAtk", "Phép công", RageTint.Attack, stats => $"{stats.MagAtkMin}~{stats.MagAtkMax}"),
        ("MagDef", "Phép thủ", RageTint.Defence, stats => $"{stats.MagDef}"),
        ("PhyBal", "CB Vật lý", RageTint.None, stats => $"{stats.PhyBalance:0}%"),
        ("MagBal", "CB Phép", RageTint.None, stats => $"{stats.MagBalance:0}%"),
        ("Hit", "Chính xác", RageTint.None, stats => $"{stats.HitRate}"),
        ("Parry", "Né tránh", RageTint.None, stats => $"{stats.ParryRate}"),
    ];

    readonly TextBlock[] _pmiCInfoValues = new TextBlock[PanelRows.Length];
    UiNode _pmiCInfoPanel = null!;
    TextBlock _pmiCInfoStr = null!, _pmiCInfoInt = null!;

    void BuildStatPanel(UiNode frame)
    {
        var opener = PmiPicture(frame, "BtnCInfo", "pmi_button", 41, 56, 20, 20, takesHits: true).Rect;
        ApplyPmiOrigButtonStates(AddClick(opener, ToggleStatPanel), "pmi_button");
        opener.Add<QelHudSimpleTooltip>().Configure(this, () => "Bảng chỉ số nhanh (PMI)", () => "Nhấp để mở rộng hoặc thu gọn bảng chỉ số nhanh "
            + $"ngay dưới thanh HP/MP (nhấp ảnh chân dung hoặc phím {QelKeybindStore.LabelOf("char")} để mở cửa sổ Nhân vật).");

        var panel = _pmiCInfoPanel = CreateChildRect(frame, "PmiCInfoDropdown", 72, 57, 135, 189);
        panel.Add<Image>().Color = new(0.06f, 0.068f, 0.088f, 0.9f);
        AddGoldBorder(panel, new(0.56f, 0.49f, 0.3f, 0.88f));
        Text("LblStr", 8, 8, 24, true, bold: true).Text = "STR";
        Text("LblInt", 71, 8, 24, true, bold: true).Text = "INT";
        (_pmiCInfoStr, _pmiCInfoInt) = (Text("ValStr", 30, 8, 31, false), Text("ValInt", 95, 8, 32, false));
        for (int i = 0; i < PanelRows.Length; i++)
        {
            // Rows are 20 apart from 28 down: the eighth starts at 28 + 20 * 7 = 168, inside the
            // panel's 189. A ninth would start at 188, so the panel has to grow with the table.
            Text("Lbl_" + PanelRows[i].Key, 8, 28 + 20 * i, 58, true).Text = PanelRows[i].Label;
            _pmiCInfoValues[i] = Text("Val_" + PanelRows[i].Key, 64, 28 + 20 * i, 63, false);
        }
        panel.SetActive(false);

        TextBlock Text(string name, float x, float y, float width, bool isLabel, bool bold = false)
        {
            var (align, color) = isLabel ? (TextAlign.MiddleLeft, PanelLabel) : (TextAlign.MiddleRight, Color.White);
            var text = PmiText(panel, name, x, y, width, 13, 9, align, color, bold);
            (text.Wraps, text.BestFit) = (false, (12, 18));
            return text;
        }
    }

    void ToggleStatPanel()
    {
        bool isOpen = !_pmiCInfoPanel.IsActiveSelf;
        _pmiCInfoPanel.SetActive(isOpen);
        // Only X changes, so whatever height the party list has been given is kept.
        _quickPartyRoot.AnchoredPosition = _quickPartyRoot.AnchoredPosition with { X = isOpen ? RightOfStatPanel : PartyLeft };
        // This must follow SetActive, because the refresh returns at once while the panel is
        // inactive. After closing it therefore does nothing.
        RefreshPmiCInfoDropdown();
        QelLocalization.MarkUiDirty();
    }

    void RefreshPmiCInfoDropdown()
    {
        if (!_pmiCInfoPanel.IsActiveSelf) return;
        var stats = World.Stats;
        (_pmiCInfoStr.Text, _pmiCInfoStr.Color) = ($"{stats.TotalStr}", stats.BonusStr >= 1 ? Raised : Color.White);
        (_pmiCInfoInt.Text, _pmiCInfoInt.Color) = ($"{stats.TotalInt}", stats.BonusInt >= 1 ? Raised : Color.White);
        // Pale blue needs a HwanLevel above 0 and no active berserk link; otherwise the tint is
        // orange. It is used just for rows that isRaging picks below.
        var rage = stats.HwanLevel > 0 && !stats.IsBerserkLinkActive ? new Color(0.45f, 0.92f, 1) : new(1, 0.58f, 0.42f);
        for (int i = 0; i < PanelRows.Length; i++)
        {
            var (_, _, tint, value) = PanelRows[i];
            // && binds tighter than ||: attack rows are tinted throughout berserk, defence rows
            // only if BerserkDefBonusPct is above 0, and rows with None stay white.
            bool isRaging = stats.IsBerserkActive && (tint == RageTint.Attack || tint == RageTint.Defence && stats.BerserkDefBonusPct > 0);
            (_pmiCInfoValues[i].Text, _pmiCInfoValues[i].Color) = (value(stats), isRaging ? rage : Color.White);
        }
    }
}
