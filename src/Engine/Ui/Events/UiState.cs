namespace Engine;

/// <summary>
/// What a player would miss when a window is built anew: how far lists are scrolled, and typed text with its caret and the keyboard. Kept by the
/// path of each node below the root, so stable names carry it over.
/// </summary>
public sealed class UiState
{
    readonly List<(string Path, float Offset)> _lists = [];
    readonly List<(string Path, InputField.Typed What)> _fields = [];

    /// <param name="alsoTyped">Off for a rebuild by the window's own buttons: what was typed is meant to go then.</param>
    public static UiState Save(UiNode root, bool alsoTyped = true)
    {
        var state = new UiState();
        var lists = new List<ScrollView>();
        root.Collect(lists);
        foreach (var list in lists) if (list.Offset > 0) state._lists.Add((UiPath.Of(list.Node, root), list.Offset));
        if (!alsoTyped) return state;
        var fields = new List<InputField>();
        root.Collect(fields);
        foreach (var field in fields) if (field.Remember() is { } typed) state._fields.Add((UiPath.Of(field.Node, root), typed));
        return state;
    }

    public void Restore(UiNode root)
    {
        foreach (var (path, offset) in _lists)
            if (UiPath.Find(root, path)?.Get<ScrollView>() is { } list) list.RestoreOffset(offset);
        foreach (var (path, what) in _fields)
            if (UiPath.Find(root, path)?.Get<InputField>() is { } field) field.Recall(what);
    }
}
