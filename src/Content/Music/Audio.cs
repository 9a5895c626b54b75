namespace Music;

/// <summary>A finished file under the name by which the game asks for it: `.wav` for sounds, `.ogg` for tunes.</summary>
public sealed record AudioFile(string Name, string Path)
{
    public bool IsTune => Name.EndsWith(".ogg", StringComparison.Ordinal);
    public byte[] Bytes() => File.ReadAllBytes(Path);
}

/// <summary>All sounds and tunes, in the order of their names.</summary>
public static class Audio
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Music");

    public static IEnumerable<AudioFile> All() => Directory.EnumerateFiles(Folder).Where(f => Path.GetExtension(f) is ".wav" or ".ogg")
        .Select(f => new AudioFile(Path.GetFileName(f), f)).OrderBy(f => f.Name, StringComparer.Ordinal);
}
