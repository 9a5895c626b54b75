using System.Runtime.CompilerServices;

namespace Engine;

public enum TextAlign : byte
{
    UpperLeft, UpperCentre, UpperRight,
    MiddleLeft, MiddleCentre, MiddleRight,
    LowerLeft, LowerCentre, LowerRight,
}

/// <summary>
/// Text in its node's rectangle. Understands &lt;b&gt;, &lt;i&gt; and &lt;color=…&gt;; any other or unclosed tag shows as typed. It wraps at
/// the rectangle's width, in slightly smaller letters if a word is wider than that, and leaves out lines that do not fit, though never the first.
/// </summary>
public sealed partial class TextBlock : Graphic
{
    string _text = "";
    Font? _font;
    float _size = 14, _lineSpacing = 1;
    TextAlign _align;
    bool _isBold, _isItalic, _hasTags = true, _wraps = true, _runsOver;
    (float Min, float Max) _bestFit;

    public string Text
    {
        get => _text;
        set
        {
            value ??= "";
            if (value == _text) return;
            Lay(ref _text, value);
            HostState<Readers>.Value.Written?.Invoke(this);
        }
    }

    /// <summary>Tells of each text block that gets other words, so that they can be said in another language before they are drawn.</summary>
    public static event Action<TextBlock>? Written
    {
        add => HostState<Readers>.Value.Written += value;
        remove => HostState<Readers>.Value.Written -= value;
    }

    sealed class Readers
    {
        public Action<TextBlock>? Written;
    }

    /// <summary>The same for a text such as $"{count} of {all}" that is written often and seldom changes: only then it leaves garbage.</summary>
    public void Write(ref DefaultInterpolatedStringHandler text)
    {
        if (!text.Text.SequenceEqual(_text)) Text = text.Text.ToString();
        text.Clear();
    }

    /// <summary>Null = the engine's own choice of the system's fonts.</summary>
    public Font? Font
    {
        get => _font;
        set => Lay(ref _font, value);
    }

    public float FontSize
    {
        get => _size;
        set => Lay(ref _size, value);
    }

    public TextAlign Align
    {
        get => _align;
        set => Set(ref _align, value);
    }

    public bool IsBold
    {
        get => _isBold;
        set => Lay(ref _isBold, value);
    }

    public bool IsItalic
    {
        get => _isItalic;
        set => Lay(ref _isItalic, value);
    }

    /// <summary>Off: tags show as typed.</summary>
    public bool HasTags
    {
        get => _hasTags;
        set => Lay(ref _hasTags, value);
    }

    /// <summary>Off: lines run on beyond the rectangle.</summary>
    public bool Wraps
    {
        get => _wraps;
        set => Lay(ref _wraps, value);
    }

    /// <summary>On: lines below the rectangle are shown too.</summary>
    public bool RunsOver
    {
        get => _runsOver;
        set => Lay(ref _runsOver, value);
    }

    /// <summary>1 = the font's own.</summary>
    public float LineSpacing
    {
        get => _lineSpacing;
        set => Lay(ref _lineSpacing, value);
    }

    /// <summary>The largest whole size in this range at which everything fits replaces the font size; a Max of 0 switches it off.</summary>
    public (float Min, float Max) BestFit
    {
        get => _bestFit;
        set => Lay(ref _bestFit, value);
    }

    /// <summary>Sets what the glyphs or lines depend on.</summary>
    void Lay<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        ReadAgain();
    }

    internal void ReadAgain()
    {
        _shaped = null;
        ArrangeAgain();
        Peers?.Forget();
        Rect.WantsOtherSize();
    }

    internal void ArrangeAgain()
    {
        _cutFor = default;
        Changed();
    }
}
