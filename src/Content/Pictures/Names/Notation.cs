namespace Artwork;

/// <summary>
/// The short way to write names. `folder/:` counts for all that follow it, {a,b} and {1..5} expand, ° adds three states, # stands for the eight
/// pieces of a frame.
/// </summary>
static class Notation
{
    static readonly string[] Pieces = ["mid_up", "mid_down", "left_side", "right_side", "left_up", "right_up", "left_down", "right_down"];

    public readonly record struct Word(string Name, State State, string Part);

    public static IEnumerable<Word> Read(string names)
    {
        string folder = "";
        foreach (string word in names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            if (word.EndsWith("/:")) folder = word[..^1];
            else foreach (string name in Expand(word)) foreach (var w in Variants(folder + name)) yield return w with { Name = Place(w.Name) };
    }

    /// <summary>Part is the last word of a name: it tells a button of Europe from one of China, and "on" from "off".</summary>
    static IEnumerable<Word> Variants(string name)
    {
        if (name.EndsWith('#')) return Pieces.Select(p => new Word(name[..^1] + p, State.Normal, p));
        string plain = name.TrimEnd('°');
        var words = plain.Split('_');
        string last = words[^1] is "up" or "down" && words.Length > 1 ? words[^2] + "_" + words[^1] : words[^1];
        var normal = new Word(plain, State.Normal, last);
        return name.EndsWith('°') ? [
            normal, new(plain + "_focus", State.Focus, last), new(plain + "_press", State.Press, last), new(plain + "_disable", State.Disable, last)
        ] : [normal];
    }

    static IEnumerable<string> Expand(string word)
    {
        int from = word.IndexOf('{'), to = word.IndexOf('}');
        if (from < 0) return [word];
        string inside = word[(from + 1)..to];
        var range = inside.Split("..");
        var choices = range.Length == 2 ? Enumerable.Range(int.Parse(range[0]), int.Parse(range[1]) - int.Parse(range[0]) + 1)
            .Select(i => i.ToString(new string('0', range[0].Length))) : inside.Split(',');
        return choices.SelectMany(c => Expand(word[..from] + c + word[(to + 1)..]));
    }

    /// <summary>Application pictures begin with @; icons stand beside the interface.</summary>
    static string Place(string name) => name switch
    {
        _ when name.StartsWith("@MobileHud/") => name[1..],
        ['@', .. var rest] => "QEL/" + rest,
        _ when name.StartsWith("icon/") || name.StartsWith("vfx/") => name,
        _ when name.StartsWith("item/") => "icon/" + name,
        _ => "interface/" + name,
    };
}
