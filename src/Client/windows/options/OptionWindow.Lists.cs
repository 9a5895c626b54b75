/*
 * Draws the closed drop-down fields and, for the one whose key is in _optOpenDropdown, the list of
 * its choices. DrawOptComboBox runs while the window is rebuilt and only notes the open field in
 * _popup; ShowPopup draws the list afterwards, once what it has to cover exists. A press changes
 * the key or the value and then rebuilds, so the key is what carries an open list from one drawing
 * to the next.
 */
namespace Client;

// Lists of the option window that open at a press. The open one lies over everything else and closes at a press beside it.
sealed partial class OptionWindow
{
    const float ChoiceHeight = 20;

    readonly record struct Popup(UiNode Field, string[] Choices, int Chosen, Action<int> Pick, bool OpensUpward);

    Popup? _popup;
    string _optOpenDropdown = "";

    void DrawOptComboBox(UiNode parent, string key, Vector2 pos, float width, string[] choices, int chosen, Action<int> pick,
        bool opensUpward = false)
    {
        // Needs at least one choice: with none the upper bound is -1 and Math.Clamp throws. An
        // index out of range shows the nearest label, while the caller's value stays as it is.
        chosen = Math.Clamp(chosen, 0, choices.Length - 1);
        var field = Box(parent, "CB_" + key, pos, new(width, 20), Color.White);
        AddBlackSquarePanel(field, darkFill: true);
        Words(field, "V", new(6, 0), new(width - 22, 20), choices[chosen], new(0.96f, 0.94f, 0.86f));
        var arrow = UiNode.TopLeft(field, "Arr", width - 18, 2, 16, 16);
        AddQelSprite(arrow, UiSp("interface/ifcommon/com_qst_downarrow_button.png"), Color.White, raycast: false).KeepsAspect = true;
        Press(field, () =>
        {
            _optOpenDropdown = _optOpenDropdown == key ? "" : key;
            RebuildOptions();
        });
        if (_optOpenDropdown == key) _popup = new(field, choices, chosen, pick, opensUpward);
    }

    /// <summary>False when none is open.</summary>
    bool CloseOptionList()
    {
        if (_optOpenDropdown.Length == 0) return false;
        _optOpenDropdown = "";
        RebuildOptions();
        return true;
    }

    void ShowPopup(UiNode panel)
    {
        if (_popup is not var (field, choices, chosen, pick, opensUpward)) return;
        var behind = UiNode.Fill(panel, "OptDDBackdrop");
        behind.Add<Image>().Color = new(0, 0, 0, 0.01f);
        behind.Add<Button>().Clicked += () => CloseOptionList();

        // Four choices give 4 * 20 + 2 = 82: the extra 2 leave one unit of border above and below
        // the rows.
        float height = choices.Length * ChoiceHeight + 2, width = field.Width;
        // The field's lower left corner, taken through screen coordinates because the field may
        // lie deeper than the panel, then measured from the panel's upper left corner.
        var place = panel.FromScreen(field.ToScreen(new(field.LocalRect.Min.X, field.LocalRect.Min.Y)));
        var corner = new Vector2(place.X - panel.LocalRect.Min.X, place.Y - panel.LocalRect.Max.Y);
        if (opensUpward) corner.Y += height + field.Height;
        var list = Box(panel, "OptDDPop", corner, new(width, height), new(0.045f, 0.052f, 0.068f, 0.99f));
        AddGoldBorder(list, new(0.66f, 0.58f, 0.34f, 0.96f));
        for (int i = 0; i < choices.Length; i++)
        {
            int choice = i;
            var row = Box(list, "O_" + i, new(1, -1 - ChoiceHeight * i), new(width - 2, ChoiceHeight),
                i == chosen ? new(0.2f, 0.34f, 0.52f, 0.98f) : new(0.055f, 0.064f, 0.082f, 0.96f));
            var text = MakeText(row, "T", new(6, 0), new(width - 12, ChoiceHeight), 10, TextAlign.MiddleLeft, Color.White, i == chosen);
            text.Text = choices[i];
            var button = row.Add<Button>();
            button.Tints = ButtonTints.Default with { Highlighted = new(1.6f, 1.5f, 1.35f) };
            OnPress(button, () =>
            {
                // Cleared before the rebuild, which would otherwise open the list again.
                _optOpenDropdown = "";
                pick(choice);
                RebuildOptions();
            });
        }
    }
}
