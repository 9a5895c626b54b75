using System.Collections.Concurrent;

namespace Artwork;

/// <summary>All pictures of the game by name. Nothing is drawn before its bitmap is asked for; the same code always gives the same bytes.</summary>
public static class Pictures
{
    /// <summary>What is drawn and shipped together: a new icon makes only its own group anew.</summary>
    public static readonly PictureGroup[] Groups =
    [
        new("windows", () => [.. WindowRows.All, .. ControlRows.All, .. HudRows.All, .. FrontRows.All]),
        new("scenes", () => SceneRows.All),
        new("portraits", () => PortraitRows.All),
        new("jewels", () => Icons("worn", Worn.All())),
        new("armour", () => Icons("worn", Armour.All()).Select(row => row with { Slow = true })),
        new("goods", () => Icons("goods", Potions.All(), Goods.All(), MallGoods.All(), RoadWares.All(), Alchemy.All(), Booths.All())),
        new("remains", () => Icons("goods", Remains.All())),
        new("costumes", () => Icons("goods", Costumes.All())),
        new("companions", () => Icons("goods", Creatures.All()).Concat(Creatures.Portraits().Select(icon => icon.Row))
            .Select(row => row with { Slow = true })),
        new("skills", () => Icons("skills", Skills.All())),
        new("signs", () => Icons("signs", Signs.All())),
    ];

    static readonly Lazy<Picture[]> Drawn = new(() => [.. Groups.SelectMany(group => group.Draw())]);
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

    static IEnumerable<Row> Icons(string group, params IEnumerable<Icon>[] icons) => icons.SelectMany(i => i).Select(i => (i with
    {
        Group = group
    }).Row);

    internal static IEnumerable<Picture> Named(Row row)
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

/// <summary>Pictures of one kind.</summary>
public sealed class PictureGroup
{
    readonly Func<IEnumerable<Row>> _rows;

    internal PictureGroup(string name, Func<IEnumerable<Row>> rows) => (Name, _rows) = (name, rows);

    public string Name { get; }

    /// <summary>Each is drawn when its bitmap is first asked for.</summary>
    public Picture[] Draw() => [.. _rows().SelectMany(Pictures.Named)];
}
