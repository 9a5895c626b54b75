using System.Runtime.CompilerServices;

namespace Client.Tests;

/// <summary>The program as it is written, for rules that only a reader could check.</summary>
static class ClientCode
{
    static readonly string Folder = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(ThisFile())!, "../../src/Client"));

    static string ThisFile([CallerFilePath] string path = "") => path;

    public static string Of(string place) => Path.Combine(Folder, place);

    public static IEnumerable<(string Name, string Code)> Files() =>
        from file in Directory.EnumerateFiles(Folder, "*.cs", SearchOption.AllDirectories)
        let name = Path.GetRelativePath(Folder, file)
        where !name.StartsWith("obj", StringComparison.Ordinal)
        select (name, File.ReadAllText(file));
}
