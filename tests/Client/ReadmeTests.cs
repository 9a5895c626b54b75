using System.Text.RegularExpressions;

namespace Client.Tests;

public partial class ReadmeTests
{
    /// <summary>A newcomer searches for what they name.</summary>
    [Fact, Trait("Category", "Forgotten")]
    public void EveryNameInTheReadmesExists()
    {
        string root = Path.GetFullPath(ClientCode.Of("../.."));
        string[] code = [.. new[] { "src", "bench", "tests" }.SelectMany(folder =>
            Directory.EnumerateFiles(Path.Combine(root, folder), "*.cs", SearchOption.AllDirectories))];
        var known = code.SelectMany(file => Word().Matches(File.ReadAllText(file))).Select(word => word.Value)
            .Concat(code.SelectMany(file => Path.GetFileName(file).Split('.'))).ToHashSet();   // also the topic of one file of a large class
        Assert.Empty(
            from readme in Directory.EnumerateFiles(Path.Combine(root, "src"), "README.md", SearchOption.AllDirectories)
                .Append(Path.Combine(root, "README.md"))
            from name in Name().Matches(File.ReadAllText(readme)).Select(match => match.Groups[1].Value).Distinct()
            where !known.Contains(name)
            select $"{Path.GetRelativePath(root, readme)}: {name}");
    }

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    /// <summary>Of two words at least, as types and methods are called.</summary>
    [GeneratedRegex(@"`([A-Z]\w*[a-z0-9][A-Z]\w*)[`(]")]
    private static partial Regex Name();
}
