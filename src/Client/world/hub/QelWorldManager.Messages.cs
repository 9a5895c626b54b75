namespace Client;

// What the player is told. Rules speak through here, whatever they are about.
public sealed partial class QelWorldManager
{
    /// <summary>Says something to the player, in the chat too. Where no world runs, nobody hears it.</summary>
    internal static void Tell(string text)
    {
        if (ActiveHud is var hud && hud) hud.ShowToast(text, logToChat: true);
    }

    void Toast(string text) => Hud.ShowToast(text, logToChat: true);

    /// <summary>Says why not.</summary>
    internal bool Decline(string reason)
    {
        Toast(reason);
        return false;
    }

    /// <summary>The same, with the sound of a mistake.</summary>
    internal bool Refuse(string reason)
    {
        QelAudioManager.Instance.PlayUiError();
        Toast(reason);
        return false;
    }

    internal void Banner(string text, string kind, bool logToChat = true) => Hud.ShowNoticeBanner(text, kind, logToChat);

    internal void SystemLog(string line, string color) => Hud.AppendSystemLog(line, color);

    internal void RefreshOpenWindows() => Hud.RefreshOpenWindowsIfAny();
}
