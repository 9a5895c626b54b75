namespace Client;

/// <summary>The patch server's list: all files of one version.</summary>
public sealed class QelPatchManifest
{
    public string platform = "";
    public string patchVersion = "";

    /// <summary>The oldest program that may use these files; empty for any.</summary>
    public string minClientVersion = "";
    public string clientDownloadUrl = "";
    public string releaseNotes = "";
    public long totalBytes;

    /// <summary>Null in an answer that is no list at all.</summary>
    public List<QelPatchFileEntry>? files;
}

public sealed class QelPatchFileEntry
{
    /// <summary>Below the platform's folder on the server and below the target folder here.</summary>
    public string path = "";

    /// <summary>"data" for the folder of patched data; all else are bundles.</summary>
    public string category = "";

    /// <summary>Not checked when below 1.</summary>
    public long size;

    /// <summary>Not checked when empty.</summary>
    public string sha256 = "";
}

/// <summary>What this machine has got from the patch server, as the list described it then.</summary>
public sealed class QelLocalPatchState
{
    public string patchVersion = "";
    public List<QelPatchFileEntry> verifiedFiles = [];
}
