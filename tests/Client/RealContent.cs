namespace Client.Tests;

/// <summary>What the game ships, as it was made for the client of this checkout.</summary>
static class RealContent
{
    public static void Use()
    {
        string folder = Path.Combine(AppContext.BaseDirectory.Replace(Path.Combine("tests", "Client"), Path.Combine("src", "Client")), "content");
        DataFiles.Use(DataFiles.Folder, folder);
    }
}
