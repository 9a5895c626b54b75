using System.Reflection;
using SDL;

namespace Engine;

/// <summary>What the program asks of the system around it.</summary>
public static class SystemCalls
{
    sealed class State
    {
        public Func<string, bool> Open = address => SDL3.SDL_OpenURL(address);
    }

    static State S => HostState<State>.Value;

    /// <summary>
    /// Shows an address in the system's browser. Only whole http and https addresses are opened: files and programs never are. False when it
    /// was not opened.
    /// </summary>
    public static bool OpenAddress(string? address)
    {
        if (!Uri.TryCreate(address?.Trim(), UriKind.Absolute, out var uri)) return false;
        return (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps) && uri.Host.Length > 0 && S.Open(uri.AbsoluteUri);
    }

    /// <summary>Takes the place of the browser, for tests.</summary>
    public static Func<string, bool> Open
    {
        set => S.Open = value;
    }

    /// <summary>A box of the system itself, for the time when the program has no screen of its own. It lies over the window, if any.</summary>
    public static unsafe void ShowMessage(string title, string text)
    {
        Log.Error(text);
        SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, text, SDL3.SDL_GL_GetCurrentWindow());
    }

    /// <summary>The program's version as players read it.</summary>
    public static string Version =>
        Assembly.GetEntryAssembly()?.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+')[0] ?? "0";
}
