namespace GameData;

/// <summary>
/// Where the shipped game finds its servers and pages: whoever runs some writes them here. The command line goes before it, and without any
/// address the game is played alone.
/// </summary>
static class Addresses
{
    public static readonly QelPatchConfig Shipped = new()
    {
        patchBaseUrl = "",   // asked for newer content at each start
        gameServerApiUrl = "",   // the online service
        allowOfflineFallback = true,   // lets players in when it cannot be reached
        homePageUrl = "",
        fanpageUrl = "",
    };
}
