using System.Runtime.InteropServices;
using SDL;

namespace Engine;

/// <summary>
/// Windows tells every window that the session ends, and ends the program as soon as that was heard: it is saved while Windows waits. Other
/// systems send a signal, on which the loop ends as usual.
/// </summary>
static unsafe partial class SessionEnd
{
    const int ProcedurePlace = -4;
    const uint EndSession = 0x16;

    static nint _usual;

    public static void Watch(SDL_Window* window)
    {
        nint handle = SDL3.SDL_GetPointerProperty(SDL3.SDL_GetWindowProperties(window), SDL3.SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);
        _usual = SetWindowLongPtr(handle, ProcedurePlace, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&Hear);
    }

    /// <summary>Comes while the window's events are read, at the beginning of a frame.</summary>
    [UnmanagedCallersOnly]
    static nint Hear(nint window, uint message, nint isEnding, nint why)
    {
        if (message == EndSession && isEnding != 0)
        {
            Log.Info("The session ends.");
            App.Quit();
            Host.SaveForGood();
        }
        return CallWindowProc(_usual, window, message, isEnding, why);
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLongPtr(nint window, int place, nint value);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint CallWindowProc(nint procedure, nint window, uint message, nint first, nint second);
}
