using System.Security.Cryptography;
using System.Text;

namespace Content;

/// <summary>The source code of this checkout. Its fingerprints tell whether something must be made again.</summary>
sealed class SourceTree(string src)
{
    readonly Dictionary<string, SourceFile> _known = [];

    /// <summary>The tree from which the program was built: the nearest folder above it that has "src/Content".</summary>
    public static SourceTree Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "src", "Content"))) return new(Path.Combine(folder.FullName, "src"));
        throw new DirectoryNotFoundException("The content builder belongs into its source tree.");
    }

    public string HashOf(Job job)
    {
        var shelves = job.Shelves.SelectMany(FilesOf).ToArray();
        var always = job.Sources.Select(source => FilesOf(source).Except(shelves).ToArray()).ToArray();
        var prints = always.Select(HashOf).Prepend(job.Name);
        return Hash(shelves.Length == 0 ? prints : prints.Append(HashOf(Named(shelves, always.SelectMany(files => files), job.Uses))));
    }

    /// <summary>Those on the shelves that are named by the job, by its other sources, or by one of themselves that is.</summary>
    static IEnumerable<SourceFile> Named(IEnumerable<SourceFile> shelves, IEnumerable<SourceFile> sources, IEnumerable<string> uses)
    {
        var words = sources.SelectMany(file => file.Words).Concat(uses).ToHashSet();
        List<SourceFile> left = [.. shelves], named = [];
        while (left.Find(file => file.IsNamedBy(words)) is { } next)
        {
            left.Remove(next);
            named.Add(next);
            words.UnionWith(next.Words);
        }
        return named.OrderBy(file => file.Name, StringComparer.Ordinal);
    }

    public static string Hash(IEnumerable<string> parts) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', parts))))[..32];

    static string HashOf(IEnumerable<SourceFile> files) => Hash(files.Select(file => $"{file.Name} {file.Print}"));

    IEnumerable<SourceFile> FilesOf(string source)
    {
        string path = Path.Combine(src, source);
        IEnumerable<string> files = File.Exists(path) ? [path] : Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories);
        return files.Where(IsSource).Order(StringComparer.Ordinal).Select(FileAt);
    }

    SourceFile FileAt(string path) => _known.TryGetValue(path, out var known) ? known : _known[path] = new(Path.GetRelativePath(src, path), path);

    /// <summary>Neither what the compiler leaves behind nor what is there for readers.</summary>
    static bool IsSource(string file)
    {
        string[] steps = file.Split(Path.DirectorySeparatorChar);
        return !steps.Contains("obj") && !steps.Contains("bin") && !steps.Contains("pictures") && !file.EndsWith(".md");
    }
}
