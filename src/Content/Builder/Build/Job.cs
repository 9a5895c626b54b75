using Atlas;
using Engine;

namespace Content;

/// <summary>
/// A part of the content that is made by itself. The result is kept until the code changes that makes it, or a value that this holds: it must
/// be the same each time.
/// </summary>
/// <param name="Seconds">How long one core needs, roughly: the longest jobs begin first.</param>
/// <param name="Make">The files with the bundle in which each of them belongs.</param>
sealed record Job(string Name, int Seconds, Func<Earlier, IEnumerable<(string Bundle, BundleFile File)>> Make)
{
    /// <summary>The bundle of files that only other jobs read.</summary>
    public const string Kept = "kept";

    /// <summary>Bundles whose pictures these files use.</summary>
    public string[] Needs { get; init; } = [];

    /// <summary>Files and folders below src that are read.</summary>
    public string[] Sources { get; init; } = [];

    /// <summary>The land of which it is made. Jobs of the same one follow each other, then it is forgotten.</summary>
    public Cluster? Land { get; init; }

    /// <summary>The memory that it needs while it runs, roughly.</summary>
    public int Megabytes { get => Land == null ? field : 900; init; } = 100;

    /// <summary>Jobs whose results are read.</summary>
    public Job[] After { get; init; } = [];
}

/// <summary>What the jobs have kept for this one.</summary>
sealed class Earlier(IEnumerable<FinishedJob> jobs)
{
    public byte[] Read(string path) =>
        jobs.SelectMany(job => job.FilesOf(Job.Kept).Where(f => f.Path == path).Select(f => job.Unpack(f.Entry))).First();

    /// <summary>The pictures that they have made for the game.</summary>
    public IEnumerable<Texture> Pictures() =>
        from job in jobs
        from bundle in job.Bundles
        from file in job.FilesOf(bundle)
        where file.Path.EndsWith(".png")
        select PictureFile.Read(Path.GetFileNameWithoutExtension(file.Path), job.Unpack(file.Entry));
}
