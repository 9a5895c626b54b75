namespace Content;

/// <summary>
/// A part of the content that is made by itself. The result is kept until one of the sources changes: it must be the same each time.
/// </summary>
/// <param name="Seconds">How long one core needs, roughly: the longest jobs begin first.</param>
/// <param name="Sources">All that decides what comes out: folders and files below src.</param>
/// <param name="Make">The files with the bundle in which each of them belongs.</param>
sealed record Job(string Name, int Seconds, string[] Sources, Func<IEnumerable<(string Bundle, BundleFile File)>> Make)
{
    /// <summary>Bundles whose pictures these files use.</summary>
    public string[] Needs { get; init; } = [];

    /// <summary>Folders among the sources from which a job takes single things: only files whose types are named count.</summary>
    public string[] Shelves { get; init; } = [];

    /// <summary>Types on the shelves that its sources don't name.</summary>
    public IEnumerable<string> Uses { get; init; } = [];
}
