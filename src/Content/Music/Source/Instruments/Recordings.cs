namespace Music;

/// <summary>The recorded instruments and the recorded voice that everything is made from, found by file name below one folder.</summary>
static class Recordings
{
    public static string Folder = Environment.GetEnvironmentVariable("RECORDINGS") ?? "Recordings";

    static readonly Lazy<SoundFont> _instruments = new(() => new(Find("MuseScore_General_Full.sf2"))),
        _effects = new(() => new(Find("FluidR3_GS.sf2")));

    static readonly Lazy<Speech> _voice = new(() => new(Find("kallpc16k.group")));

    public static SoundFont Instruments => _instruments.Value;
    public static SoundFont Effects => _effects.Value;
    public static Speech Voice => _voice.Value;

    public static string Find(string file) =>
        (Directory.Exists(Folder) ? Directory.EnumerateFiles(Folder, file, SearchOption.AllDirectories).FirstOrDefault() : null)
        ?? throw new FileNotFoundException($"{file} isn't below {Path.GetFullPath(Folder)}; name its folder with RECORDINGS.");
}
