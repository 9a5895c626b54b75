namespace Client;

// The messages, as others speak to them.
public sealed partial class QelWorldHudUI
{
    internal readonly Messages Messages = new();

    /// <summary>Tells the player something, given in Vietnamese. The words decide whether it is a banner or a line.</summary>
    public void ShowToast(string? msg, bool logToChat) => Messages.Tell(msg, logToChat);

    public void ShowNoticeBanner(string? msg, string? kind, bool logToChat) => Messages.Announce(msg, kind, logToChat);

    public void ShowSystemFeed(string? msg, string kind, bool logToChat) => Messages.ShowLine(msg, kind, logToChat);

    public void ShowRegionViewBanner(string regionName, string regionExplain, string levelHint) =>
        Messages.NameRegion(regionName, regionExplain, levelHint);
}
