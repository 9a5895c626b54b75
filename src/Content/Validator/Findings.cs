namespace Validator;

/// <summary>Compares what the catalogs name with what the libraries make.</summary>
public sealed class Findings(Made[] made, Named[] named)
{
    readonly ILookup<(Kind, string), Made> _byName = made.ToLookup(m => (m.Kind, Key(m.Kind, m.Name)));

    /// <summary>Catalogs write names with or without folder and ending, in any case, as the game reads them.</summary>
    static string Key(Kind kind, string name) => (kind switch
    {
        Kind.Picture => Artwork.NameCheck.Looked(name)?.Name ?? name,
        Kind.Model or Kind.Effect or Kind.Cluster => name,
        _ => Path.GetFileNameWithoutExtension(name),
    }).ToLowerInvariant();

    /// <summary>Named by a catalog, made by nobody. Two letters off is most likely the same thing.</summary>
    public IEnumerable<string> Missing() =>
        from n in named
        where !_byName.Contains((n.Kind, Key(n.Kind, n.Name)))
        group n by (n.Kind, n.Name) into same
        let near =
            made.Where(m => m.Kind == same.Key.Kind && Steps(m.Name, Key(same.Key.Kind, same.Key.Name)) <= 2).Select(m => m.Name).FirstOrDefault()
        select $"{same.Key.Kind} {same.Key.Name}: nobody makes it, {same.Select(n => n.Where).Distinct().Count()} name it ({same.First().Where})"
        + (near == null ? "" : $"; is it {near}?");

    public IEnumerable<string> Twice() => _byName.Where(g => g.Count() > 1)
        .Select(g => $"{g.Key.Item1} {g.First().Name}: made {g.Count()} times, by {string.Join(" and ", g.Select(m => m.Library).Distinct())}");

    /// <summary>The same letters and digits, written in another way.</summary>
    public IEnumerable<string> Spelling() => made.Select(m => (m.Kind, m.Name)).Concat(named.Select(n => (n.Kind, Name: Key(n.Kind, n.Name))))
        .DistinctBy(n => (n.Kind, Key(n.Kind, n.Name)))
        .GroupBy(n => (n.Kind, new string([.. n.Name.ToLowerInvariant().Where(c => char.IsAsciiLetterOrDigit(c) || c == '/')])))
        .Where(g => g.Count() > 1).Select(g => $"{g.Key.Kind}: {string.Join(" or ", g.Select(n => n.Name))}?");

    /// <summary>Made, but in no catalog. The game asks for many of these itself.</summary>
    public IEnumerable<Made> Unnamed()
    {
        var wanted = named.Select(n => (n.Kind, Key(n.Kind, n.Name)))
            .Concat(Artwork.NameCheck.Wanted().Select(n => (Kind.Picture, Key(Kind.Picture, n)))).ToHashSet();
        return made.Where(m => !wanted.Contains((m.Kind, Key(m.Kind, m.Name))));
    }

    /// <summary>Letters to change, add or drop on the way from one name to the other.</summary>
    static int Steps(string a, string b)
    {
        if (Math.Abs(a.Length - b.Length) > 2) return 3;
        int[] row = [.. Enumerable.Range(0, b.Length + 1)];
        for (int i = 1; i <= a.Length; i++)
        {
            int corner = row[0];
            row[0] = i;
            for (int j = 1; j <= b.Length; j++)
                (corner, row[j]) = (row[j], Math.Min(Math.Min(row[j], row[j - 1]) + 1, corner + (a[i - 1] == b[j - 1] ? 0 : 1)));
        }
        return row[^1];
    }
}
