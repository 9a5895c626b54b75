namespace Client.Tests;

/// <summary>What the game ships, as it was made for the client of this checkout.</summary>
static class RealContent
{
    public static void Use()
    {
        string[] steps = Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory).Split(Path.DirectorySeparatorChar);
        int tests = Array.LastIndexOf(steps, "tests");   // tests/Client/bin/Debug/… has its client in src/Client/bin/Debug/…
        string folder = string.Join(Path.DirectorySeparatorChar, [.. steps[..tests], "src", "Client", .. steps[(tests + 2)..], "content"]);
        DataFiles.Use(DataFiles.Folder, folder);
    }
}
