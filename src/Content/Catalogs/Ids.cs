namespace GameData;

/// <summary>Ids are for ever, and each belongs to one thing.</summary>
static class Ids
{
    /// <summary>The rows by their ids. Who takes one that is taken hears whose it is, and which is free.</summary>
    public static Dictionary<int, T> Of<T>(IReadOnlyCollection<T> rows, Func<T, int> id, Func<T, string> code)
    {
        var known = new Dictionary<int, T>(rows.Count);
        foreach (var row in rows)
            if (!known.TryAdd(id(row), row))
                throw new InvalidOperationException(
                    $"{code(row)} has the id {id(row)} of {code(known[id(row)])}; the next free one is {FreeAfter(id(row))}");
        return known;

        int FreeAfter(int taken)
        {
            var all = rows.Select(id).ToHashSet();
            while (all.Contains(taken)) taken++;
            return taken;
        }
    }
}
