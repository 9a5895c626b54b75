namespace GameData;

/// <summary>
/// Where the shipped game finds its servers and pages: whoever runs some writes them here. The command line goes before it, and without any
/// address the game is played alone.
/// </summary>
sealed record Addresses
{
    /// <summary>Asks the patch server, where one is named, for newer content at each start.</summary>
    public bool enabled = true;

    /// <summary>Lets players in when the online service cannot be reached.</summary>
    public bool allowOfflineFallback = true;
    public string patchBaseUrl = "", gameServerApiUrl = "", homePageUrl = "", fanpageUrl = "";
}
