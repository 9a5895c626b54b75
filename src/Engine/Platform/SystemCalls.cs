using System.Reflection;
using System.Runtime.InteropServices;
using SDL;

namespace Engine;

/// <summary>What the program asks of the system around it.</summary>
public static partial class SystemCalls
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
        try
        {
            SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, text, SDL3.SDL_GL_GetCurrentWindow());
        }
        catch (DllNotFoundException) when (OperatingSystem.IsWindows())   // started without the files beside it
        {
            MessageBox(0, text, title, 0);
        }
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint window, string text, string title, uint kind);

    /// <summary>The system's family in one small word.</summary>
    public static string Platform => OperatingSystem.IsWindows() ? "windows" : OperatingSystem.IsMacOS() ? "macos" : "linux";

    /// <summary>The program's version as players read it.</summary>
    public static string Version =>
        Assembly.GetEntryAssembly()?.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion.Split('+')[0] ?? "0";
}
