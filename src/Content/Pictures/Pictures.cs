using System.Collections.Concurrent;

namespace Artwork;

/// <summary>All pictures of the game by name. Nothing is drawn before its bitmap is asked for; the same code always gives the same bytes.</summary>
public static class Pictures
{
    static readonly Lazy<Picture[]> Drawn = new(() => [.. Rows().SelectMany(Named)]);
    static readonly Lazy<Dictionary<string, Picture>> ByName = new(() => Drawn.Value.ToDictionary(p => p.Name, StringComparer.OrdinalIgnoreCase));

    public static IReadOnlyList<Picture> All() => Drawn.Value;
    public static Picture? Find(string name) => ByName.Value.GetValueOrDefault(name);

    /// <summary>Draws whatever is wanted on several threads, the slow ones first.</summary>
    public static void Draw(IEnumerable<Picture> wanted, int threads = 4)
    {
        var order = wanted.DistinctBy(p => p.Look).OrderByDescending(p => p.Row.Slow).ThenByDescending(p => p.Width * p.Height);
        Parallel.ForEach(Partitioner.Create(order, EnumerablePartitionerOptions.NoBuffering),
            new ParallelOptions { MaxDegreeOfParallelism = threads }, p => _ = p.Bitmap);
    }

    static IEnumerable<Row> Rows() =>
    [
        .. WindowRows.All, .. ControlRows.All, .. HudRows.All, .. FrontRows.All, .. SceneRows.All, .. PortraitRows.All,
        .. Icons("worn", Worn.All()), .. Icons("worn", Armour.All()).Select(row => row with { Slow = true }),
        .. Icons("goods", Potions.All(), Goods.All(), MallGoods.All(), RoadWares.All(), Alchemy.All(), Costumes.All()),
        .. Icons("goods", Creatures.All()).Select(row => row with { Slow = true }),
        .. Icons("skills", Skills.All()), .. Icons("signs", Signs.All()),
    ];

    static IEnumerable<Row> Icons(string group, params IEnumerable<Icon>[] icons) => icons.SelectMany(i => i).Select(i => (i with
    {
        Group = group
    }).Row);

    static IEnumerable<Picture> Named(Row row)
    {
        var looks = new Dictionary<(State, string), Lazy<SKBitmap>>();
        foreach (var word in Notation.Read(row.Names))
        {
            var key = (word.State, row.Each ? word.Part : "");
            if (!looks.TryGetValue(key, out var look)) looks[key] = look = new(() => row.Draw(new(row.W, row.H, word.State, word.Part)));
            yield return new(word.Name, row, look);
        }
    }
}
