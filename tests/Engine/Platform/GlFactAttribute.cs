using SDL;
using static SDL.SDL3;

namespace Engine.Tests;

/// <summary>A test that draws. On Linux it opens its windows nowhere. It is left out, saying so, where there is no driver for that.</summary>
sealed unsafe class GlFactAttribute : FactAttribute
{
    static readonly Lazy<string?> Missing = new(Try);

    public GlFactAttribute() => Skip = Missing.Value;

    static string? Try()
    {
        if (OperatingSystem.IsLinux()) SDL_setenv_unsafe("SDL_VIDEO_DRIVER", "offscreen", 1);   // hints are forgotten with each window
        bool works = SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        var window = works ? SDL_CreateWindow("", 64, 64, SDL_WindowFlags.SDL_WINDOW_OPENGL) : null;
        var context = window != null ? SDL_GL_CreateContext(window) : null;
        string? why = context == null ? "There is no GL driver: " + SDL_GetError() : null;
        if (context != null) SDL_GL_DestroyContext(context);
        if (window != null) SDL_DestroyWindow(window);
        SDL_Quit();
        return why;
    }
}
