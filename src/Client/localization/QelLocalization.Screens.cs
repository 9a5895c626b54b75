namespace Client;

// Texts on the screen. Each keeps its Vietnamese source beside it, so that it can be shown in any language later.
public static partial class QelLocalization
{
    /// <summary>Texts on the screen were made or changed: they are translated before this frame is drawn.</summary>
    public static void MarkUiDirty()
    {
        if (Now.Language != SourceLanguage) Now.UiDirtyFrame = Clock.Frame;
    }

    internal static bool IsUiDirty => Now.UiDirtyFrame == Clock.Frame;

    /// <summary>Texts that were written since the last frame, on whichever canvas that keeps its texts in the player's language.</summary>
    internal static void TranslateWritten()
    {
        var written = Now.Written;
        int count = written.Count;
        for (int i = 0; i < count; i++)
            if (written[i] is var text && text && text.Node.GetInParents<QelAutoLocalizeWatcher>())
                ApplyToHierarchy(text.Node, includeInactive: true);
        written.Clear();   // with those that were written here
    }

    /// <summary>
    /// Shows all texts on this node and below in the current language. Left alone are texts under a <see cref="QelSkipLocalizationTag"/> and
    /// what players type.
    /// </summary>
    public static void ApplyToHierarchy(Node? root, bool includeInactive)
    {
        if (!root || (!includeInactive && !root.IsActive) || root.GetInParents<QelSkipLocalizationTag>() != null) return;
        var field = root.GetInParents<InputField>();
        Translate(root, includeInactive, field ? field.Text : null, Now.Language);
    }

    static void Translate(Node node, bool alsoInactive, TextBlock? typed, int langId)
    {
        TextBlock? text = null;
        QelLocalizedTextTag? tag = null;
        for (int i = 0; i < node.ComponentCount; i++)
        {
            switch (node.ComponentAt(i))
            {
                case QelSkipLocalizationTag: return;
                case TextBlock found: text = found; break;
                case QelLocalizedTextTag found: tag = found; break;
                case InputField field: typed = field.Text; break;
            }
        }
        if (text && text != typed) Translate(text, tag, langId);
        foreach (var child in node.Children) if (child.IsActiveSelf || alsoInactive) Translate(child, alsoInactive, typed, langId);
    }

    static void Translate(TextBlock text, QelLocalizedTextTag? tag, int langId)
    {
        string shown = text.Text;
        if (tag)
        {
            if (shown == tag.lastApplied && langId == tag.lastLangId) return;
            if (shown != tag.lastApplied) tag.originalVi = shown;   // its owner has written something new
        }
        else
        {
            if (langId == SourceLanguage || shown.Length == 0) return;
            tag = text.Node.Add<QelLocalizedTextTag>();
            tag.originalVi = shown;
        }
        string source = tag.originalVi;
        (tag.lastApplied, tag.lastLangId) = (IsOfNoLanguage(source, langId) ? WithGrammar(source, langId) : TranslateUiText(source), langId);
        text.Text = tag.lastApplied;
    }

    /// <summary>Numbers, names and the like: they would fill up the memory for translations.</summary>
    static bool IsOfNoLanguage(string text, int langId) =>
        langId != SourceLanguage && !HasTranslatableViText(text) && Phrase(text.AsSpan().Trim(), langId) == null;
}
