using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Content;

/// <summary>The source code of this checkout. Its fingerprints tell whether something must be made again.</summary>
sealed class SourceTree(string src)
{
    readonly ConcurrentDictionary<string, string> _known = [];

    /// <summary>The tree from which the program was built: the nearest folder above it that has "src/Content".</summary>
    public static SourceTree Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "src", "Content"))) return new(Path.Combine(folder.FullName, "src"));
        throw new DirectoryNotFoundException("The content builder belongs into its source tree.");
    }

    public string HashOf(Job job) => Hash(job.Sources.Select(HashOf).Prepend(job.Name));

    public static string Hash(IEnumerable<string> parts) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', parts))))[..32];

    string HashOf(string source) => _known.GetOrAdd(source, _ =>
    {
        string path = Path.Combine(src, source);
        IEnumerable<string> files = File.Exists(path) ? [path] : Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories);
        files = files.Where(IsSource).Order(StringComparer.Ordinal);
        return Hash(files.Select(f => $"{Path.GetRelativePath(src, f)} {Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(f)))}"));
    });

    /// <summary>Neither what the compiler leaves behind nor what is there for readers.</summary>
    static bool IsSource(string file)
    {
        string[] steps = file.Split(Path.DirectorySeparatorChar);
        return !steps.Contains("obj") && !steps.Contains("bin") && !steps.Contains("pictures") && !file.EndsWith(".md");
    }
}
