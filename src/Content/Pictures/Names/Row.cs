namespace Artwork;

/// <summary>What a drawing is asked for: its size in units, the state, and the last word of the name.</summary>
readonly record struct Cell(float W, float H, State State, string Part);

/// <summary>One look and the names that wear it. Size and border in units.</summary>
sealed record Row(string Names, float W, float H, float Border, Func<Cell, SKBitmap> Draw)
{
    public bool Each { get; init; }   // the last word of a name changes the look
    public int PerUnit { get; init; } = Craft.PerUnit;   // pixels
    public bool Slow { get; init; }   // a scene or a photograph: left out of quick sheets
    public Icon? Icon { get; init; }   // what it was made from, for the checks of icons
}
