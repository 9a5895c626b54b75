namespace Client;

/// <summary>
/// Makes the texts, buttons and fields of every screen. Places count from the parent's top-left corner, x to the right and y downward, unless a
/// widget fills its parent. Texts are given in Vietnamese and appear in the player's language.
/// </summary>
public static partial class QelUiFactory
{
    /// <summary>
    /// The letters of all texts, bold ones included. Null where the program came without any: the system's then serve.
    /// </summary>
    public static Font? DefaultFont
    {
        get
        {
            var font = Resources.Load<Font>("QEL/Fonts/Qel_Vietnamese");
            if (!font) font = QelDatabase.Instance.Catalog.defaultFont;
            if (!font) font = QelDatabase.Instance.Catalog.englishFont;
            if (font && !font.Bold) font.Bold = BoldFont;
            return font;
        }
    }

    static Font? BoldFont => Resources.Load<Font>("QEL/Fonts/Qel_Vietnamese_Bold");
}
