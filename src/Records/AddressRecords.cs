namespace Records;

/// <summary>What the shipped configuration says about the servers.</summary>
public record QelPatchConfig
{
    /// <summary>The patch run at the start may ask the patch server.</summary>
    public bool enabled = true;
    public string patchBaseUrl = "";
    public string gameServerApiUrl = "";
    public bool allowOfflineFallback = true;
    public int connectTimeoutSec = 12;
    public int maxRetriesPerFile = 3;
    public string clientDownloadUrlAndroid = "";
    public string clientDownloadUrlWindows = "";
    public string clientDownloadUrlIos = "";

    /// <summary>The game's public home page, and the page of its fans.</summary>
    public string homePageUrl = "", fanpageUrl = "";

    /// <summary>Shows players who type one what a patch server's address looks like.</summary>
    public string examplePatchUrl = "https://patch.example.com";
}
