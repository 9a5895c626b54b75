using SDL;
using static SDL.SDL3;
using static SDL.SDL_Scancode;

namespace Engine;

/// <summary>The platform's keys, by their place on the board, as ours.</summary>
static class KeyMap
{
    static readonly Dictionary<SDL_Scancode, Key> Others = new()
    {
        [SDL_SCANCODE_SPACE] = Key.Space, [SDL_SCANCODE_RETURN] = Key.Enter, [SDL_SCANCODE_TAB] = Key.Tab, [SDL_SCANCODE_GRAVE] = Key.Backquote,
        [SDL_SCANCODE_APOSTROPHE] = Key.Quote, [SDL_SCANCODE_SEMICOLON] = Key.Semicolon, [SDL_SCANCODE_COMMA] = Key.Comma,
        [SDL_SCANCODE_PERIOD] = Key.Period, [SDL_SCANCODE_SLASH] = Key.Slash, [SDL_SCANCODE_BACKSLASH] = Key.Backslash,
        [SDL_SCANCODE_LEFTBRACKET] = Key.LeftBracket, [SDL_SCANCODE_RIGHTBRACKET] = Key.RightBracket, [SDL_SCANCODE_MINUS] = Key.Minus,
        [SDL_SCANCODE_EQUALS] = Key.Equals, [SDL_SCANCODE_LSHIFT] = Key.LeftShift, [SDL_SCANCODE_RSHIFT] = Key.RightShift,
        [SDL_SCANCODE_LALT] = Key.LeftAlt, [SDL_SCANCODE_RALT] = Key.RightAlt, [SDL_SCANCODE_LCTRL] = Key.LeftCtrl,
        [SDL_SCANCODE_RCTRL] = Key.RightCtrl, [SDL_SCANCODE_LGUI] = Key.LeftMeta, [SDL_SCANCODE_RGUI] = Key.RightMeta,
        [SDL_SCANCODE_APPLICATION] = Key.ContextMenu, [SDL_SCANCODE_ESCAPE] = Key.Escape, [SDL_SCANCODE_LEFT] = Key.LeftArrow,
        [SDL_SCANCODE_RIGHT] = Key.RightArrow, [SDL_SCANCODE_UP] = Key.UpArrow, [SDL_SCANCODE_DOWN] = Key.DownArrow,
        [SDL_SCANCODE_BACKSPACE] = Key.Backspace, [SDL_SCANCODE_PAGEDOWN] = Key.PageDown, [SDL_SCANCODE_PAGEUP] = Key.PageUp,
        [SDL_SCANCODE_HOME] = Key.Home, [SDL_SCANCODE_END] = Key.End, [SDL_SCANCODE_INSERT] = Key.Insert, [SDL_SCANCODE_DELETE] = Key.Delete,
        [SDL_SCANCODE_CAPSLOCK] = Key.CapsLock, [SDL_SCANCODE_NUMLOCKCLEAR] = Key.NumLock, [SDL_SCANCODE_PRINTSCREEN] = Key.PrintScreen,
        [SDL_SCANCODE_SCROLLLOCK] = Key.ScrollLock, [SDL_SCANCODE_PAUSE] = Key.Pause, [SDL_SCANCODE_KP_ENTER] = Key.NumpadEnter,
        [SDL_SCANCODE_KP_DIVIDE] = Key.NumpadDivide, [SDL_SCANCODE_KP_MULTIPLY] = Key.NumpadMultiply, [SDL_SCANCODE_KP_PLUS] = Key.NumpadPlus,
        [SDL_SCANCODE_KP_MINUS] = Key.NumpadMinus, [SDL_SCANCODE_KP_PERIOD] = Key.NumpadPeriod, [SDL_SCANCODE_KP_EQUALS] = Key.NumpadEquals,
        [SDL_SCANCODE_KP_0] = Key.Numpad0,
    };

    /// <summary><see cref="Key.None"/> for a key that the game has no number for.</summary>
    public static Key Of(SDL_Scancode code) => code switch
    {
        >= SDL_SCANCODE_A and <= SDL_SCANCODE_Z => Key.A + (code - SDL_SCANCODE_A),
        >= SDL_SCANCODE_1 and <= SDL_SCANCODE_0 => Key.Digit1 + (code - SDL_SCANCODE_1),
        >= SDL_SCANCODE_F1 and <= SDL_SCANCODE_F12 => Key.F1 + (code - SDL_SCANCODE_F1),
        >= SDL_SCANCODE_KP_1 and <= SDL_SCANCODE_KP_9 => Key.Numpad1 + (code - SDL_SCANCODE_KP_1),
        _ => Others.GetValueOrDefault(code),
    };

    static readonly Dictionary<Key, SDL_Scancode> Codes =
        Enum.GetValues<SDL_Scancode>().Distinct().Where(code => Of(code) != Key.None).ToDictionary(Of);

    /// <summary>What the key writes in the chosen layout; '\0' for one that writes nothing.</summary>
    public static char SignOn(Key key)
    {
        if (!Codes.TryGetValue(key, out var code)) return '\0';
        uint sign = (uint)SDL_GetKeyFromScancode(code, SDL_Keymod.SDL_KMOD_NONE, true);
        return sign is > ' ' and <= char.MaxValue and not 127 ? (char)sign : '\0';
    }
}
