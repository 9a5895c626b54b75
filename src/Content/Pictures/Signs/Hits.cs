namespace Artwork;

/// <summary>Figures and words that jump up from a blow: gold for what the player suffers, red for what the foe does.</summary>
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

    public static IEnumerable<Icon> All()
    {
        foreach (var (who, stuff) in Counts)
        {
            for (int n = 0; n < 10; n++) yield return Words($"hitcount/hitcount{who}_{n}", n.ToString(), stuff) with { Wide = 40 };
            if (who == "") continue;
            yield return Words("hitcount/critical" + who, "CHÍ MẠNG!", stuff);
            yield return Words("hitcount/blocking" + who, "ĐỠ", stuff);
            yield return Words("hitcount/miss" + who, "TRƯỢT", stuff);
        }
        yield return Words("hitcount/critical", "CHÍ MẠNG", Counts[2].Stuff);
        yield return Words("hitcount/resist", "KHÁNG", Counts[2].Stuff);
        yield return Words("hitcount/resist_shadow", "KHÁNG", new(0x08040c, 0x1c1424, 0x40304c) { Gloss = 0.1f });
    }
}
