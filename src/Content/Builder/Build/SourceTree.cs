using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Content;

/// <summary>The source code of this checkout. Its fingerprints tell whether something must be made again.</summary>
sealed class SourceTree(string src)
{
    /// <summary>What turns the files of a job into its archive.</summary>
    static readonly Delegate[] Packing = [PackedEntry.Pack, ArchiveWriter.Write];

    readonly ConcurrentDictionary<Job, string> _known = [];

    /// <summary>The tree from which the program was built: the nearest folder above it that has "src/Content".</summary>
    public static SourceTree Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "src", "Content"))) return new(Path.Combine(folder.FullName, "src"));
        throw new DirectoryNotFoundException("The content builder belongs into its source tree.");
    }

    public string HashOf(Job job) => _known.GetOrAdd(job, _ =>
        Hash([job.Name, WorkPrint.Of(job.Make, Packing), .. job.Sources.SelectMany(FilesOf).Select(PrintOf), .. job.After.Select(HashOf)]));

    public static string Hash(IEnumerable<string> parts) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', parts))))[..32];

    string PrintOf(string file) => $"{Path.GetRelativePath(src, file)} {Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(file)))}";

    IEnumerable<string> FilesOf(string source)
    {
        string path = Path.Combine(src, source);
        return File.Exists(path) ? [path] : Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal);
    }
}
