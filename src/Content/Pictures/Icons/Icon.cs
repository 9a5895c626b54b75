namespace Artwork;

/// <summary>What an icon stands on.</summary>
enum Back
{
    Tile,   // tinted ground with a metal lip: items, commands
    Square,   // a painting that fills a square: passive skills
    Round,   // a painting cut as a disc: active skills
    Bare,   // nothing: emblems, digits
    Glyph,   // nothing, and all parts turn into flat white
}

/// <summary>A drawing in a square of 100 units and what it stands on. Sizes are in pixels.</summary>
sealed record Icon(string Names, Back Back, uint Ground, Action<Art> Draw)
{
    public int Size { get; init; } = 64;
    public int Wide { get; init; }   // 0 = square
    public int Degree { get; init; }
    public uint Aura { get; init; }
    public bool IsChosen { get; init; }   // in a broad golden frame
    public float Rim { get; init; } = 0.55f;   // light along the upper left edge
    public string Like { get; init; } = "";   // the picture that it may resemble
    public string Group { get; init; } = "signs";   // the contact sheet that shows it

    public static Icon Tile(string names, uint ground, Action<Art> draw) => new(names, Back.Tile, ground, draw);
    public static Icon Bare(string names, Action<Art> draw) => new(names, Back.Bare, 0, draw);

    public string Name => Notation.Read(Names).First().Name;

    public Row Row
    {
        get
        {
            int perUnit = Back == Back.Glyph ? 1 : Craft.PerUnit;
            return new(Names, (Wide == 0 ? Size : Wide) / (float)perUnit, Size / (float)perUnit, 0, _ => Finish.Draw(this))
            { PerUnit = perUnit, Icon = this };
        }
    }
}
