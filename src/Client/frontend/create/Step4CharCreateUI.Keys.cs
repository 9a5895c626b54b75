namespace Client;

// The same choices by keys: up and down go through the rows, left and right change the one whose name is lit.
public sealed partial class Step4CharCreateUI
{
    static readonly Color Unlit = new(0.98f, 0.96f, 0.9f), Lit = new(1, 0.82f, 0.3f);

    readonly List<(TextBlock Name, Action<int> Change)> _rows = [];
    TextBlock? _litRow;   // none until the first arrow: who uses the mouse needs no light

    void HandleKeys()
    {
        if (_flow.IsTransitioning) return;
        if (_wCreateModal.IsActive) FrontEnd.PressByKeys(_wCreateBtn, _wCancelBtn);
        else if (UiFocus.InTextField || QelMessageBox.Instance.IsOpen) return;
        else if (Input.WasPressed(Key.Tab)) _nameInput.FocusLine();
        else if (FrontEnd.ArrowStep(Key.UpArrow, Key.DownArrow) is var down and not 0) LightNext(down);
        else if (FrontEnd.ArrowStep(Key.LeftArrow, Key.RightArrow) is var right and not 0)
            _rows.Find(row => row.Name == _litRow).Change?.Invoke(right);
        else FrontEnd.PressByKeys(_confirmBtn, _backBtn);
    }

    /// <summary>In the order in which they stand, which is not the same for both races.</summary>
    void LightNext(int step)
    {
        var names = _rows.Select(row => row.Name).OrderByDescending(name => name.Rect.ToScreen(default).Y).ToList();
        int next = names.IndexOf(_litRow!) + step;
        Light(names[Math.Clamp(next, 0, names.Count - 1)]);
        QelAudioManager.Instance.PlayUiClick();
    }

    void Light(TextBlock? row)
    {
        if (_litRow) _litRow.Color = Unlit;
        _litRow = row;
        if (row) row.Color = Lit;
    }
}
