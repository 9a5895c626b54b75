namespace Client;

/// <summary>What the program says before the game has begun and after it has ended. It waits until the player has read it.</summary>
static class OuterMessage
{
    /// <summary>Without a window. The box that comes with Linux knows the letters of few languages: English must do there.</summary>
    public static void ShowAlone(string title, string english, string vietnamese) =>
        SystemCalls.ShowMessage(title, OperatingSystem.IsLinux() ? english : $"{english}\n\n{vietnamese}");

    public static void Show(string title, string text)
    {
        if (App.IsPaused)   // nobody looks into a minimised window
        {
            SystemCalls.ShowMessage(title, text);
            return;
        }
        Log.Error(text);
        bool isEnding = App.QuitAsked;
        QelMessageBox.Instance.ShowAlert(title, text);
        for (; QelMessageBox.Instance.IsOpen && App.QuitAsked == isEnding; Thread.Sleep(10)) Host.Current!.Frame(0.01);
    }
}
