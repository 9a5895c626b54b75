namespace Engine;

/// <summary>Whose habits Han letters follow: some look different from country to country.</summary>
public enum HanStyle : byte { Simplified, Traditional, Japanese, Korean }

/// <summary>A typeface with everything that stands in for characters it lacks. One of the system's fonts serves where none is given.</summary>
public sealed class Font : EngineObject
{
    readonly byte[] _file;
    FontFace? _face;

    /// <summary>From the bytes of a font file. It is read when the first text needs it; a broken file shows as the system's font.</summary>
    public Font(string name, byte[] file)
    {
        Name = name;
        _file = file;
    }

    /// <summary>The same typeface drawn bold. Without one, bold text is made up from the normal letters.</summary>
    public Font? Bold { get; set; }

    /// <summary>For all letters that come from the system's fonts. Texts that are shown change with it.</summary>
    public static HanStyle HanStyle
    {
        get => SystemFonts.Style;
        set
        {
            if (SystemFonts.Style == value) return;
            SystemFonts.Style = value;
            ShapedText.ForgetAll();
            Canvases.ReadTextsAgain();
        }
    }

    /// <summary>Whether it has every character itself, without the help of other fonts.</summary>
    public bool HasAll(string text)
    {
        foreach (var character in text.EnumerateRunes()) if (!Face.Has(character.Value)) return false;
        return true;
    }

    internal FontFace Face => _face ??= FontFace.FromBytes(Name, _file) ?? SystemFonts.Default;

    internal static FontFace FaceOf(Font? font) => font ? font.Face : SystemFonts.Default;
}
