namespace Artwork;

/// <summary>Figures and words that jump up from a blow: gold for what the player deals, red for what he suffers.</summary>
static class Hits
{
    static readonly (string Who, Material Stuff)[] Counts =
    [
        ("_player", new(0x8a2c04, 0xffb820, 0xfffce0) { Gloss = 0.5f, Fall = 0.7f }),
        ("_enemy", new(0x4a0008, 0xf02c28, 0xffd8c0) { Gloss = 0.5f, Fall = 0.7f }),
        ("", new(0x3a4a6a, 0xc8d8f0, 0xffffff) { Gloss = 0.5f, Fall = 0.7f })
    ];

    static Icon Words(string name, string text, Material stuff)
    {
        var path = Text.Outline(text, 78);
        return new(name, Back.Bare, 0, a => a.Stroke(path, 0x140404, 11, 0.95f).Solid(path, stuff, Edge.Round, 7, 0))
        {
            Size = 56, Wide = (int)MathF.Ceiling((path.Bounds.Width + 14) * 0.56f)
        };
    }

    /// <summary>One a language, by the end of the pictures' names. Writings that the letters don't know get plain words from the game.</summary>
    static readonly (string End, string Critical, string Block, string Miss, string Resist)[] Writings =
    [
        ("", "CHÍ MẠNG", "ĐỠ", "TRƯỢT", "KHÁNG"), ("_en", "CRITICAL", "BLOCK", "MISS", "RESIST"), ("_de", "KRITISCH", "BLOCK", "DANEBEN", "RESIST"),
        ("_tr", "KRİTİK", "BLOK", "ISKA", "DİRENÇ"),
    ];

    public static IEnumerable<Icon> All()
    {
        foreach (var (who, stuff) in Counts)
            for (int n = 0; n < 10; n++) yield return Words($"hitcount/hitcount{who}_{n}", n.ToString(), stuff) with { Wide = 40 };
        var plain = Counts[2].Stuff;
        foreach (var (end, critical, block, miss, resist) in Writings)
        {
            foreach (var (who, stuff) in Counts[..2])
            {
                yield return Words($"hitcount/critical{who}{end}", critical + "!", stuff);
                yield return Words($"hitcount/blocking{who}{end}", block, stuff);
                yield return Words($"hitcount/miss{who}{end}", miss, stuff);
            }
            yield return Words($"hitcount/critical{end}", critical, plain);
            yield return Words($"hitcount/resist{end}", resist, plain);
            yield return Words($"hitcount/resist_shadow{end}", resist, new(0x08040c, 0x1c1424, 0x40304c) { Gloss = 0.1f });
        }
    }
}
