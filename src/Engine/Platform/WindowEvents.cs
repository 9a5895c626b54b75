using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Events of the system as <see cref="InputEvent"/>s and calls to <see cref="App"/> and <see cref="Screen"/>.</summary>
sealed unsafe class WindowEvents(SDL_Window* window, Action<int, int> resized)
{
    readonly SDL_Window* _window = window;
    readonly Dictionary<long, int> _fingers = [];

    public void Read()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e)) Handle(e);
    }

    public void ReadScreen()
    {
        int width, height;
        SDL_Rect safe;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        float density = SDL_GetWindowPixelDensity(_window), dpi = 96 * SDL_GetWindowDisplayScale(_window);
        var area = SDL_GetWindowSafeArea(_window, &safe)
            ? new Vector4(safe.x * density, height - (safe.y + safe.h) * density, safe.w * density, safe.h * density)
            : default;
        Screen.Set(width, height, dpi > 0 ? dpi : 96, area);
    }

    void Handle(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                App.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_SAFE_AREA_CHANGED
                or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                ReadScreen();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                resized(e.window.data1, e.window.data2);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                App.SetPaused(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:   // not every system tells both
                App.SetPaused(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                App.SetFocused(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                App.SetFocused(false);
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !e.adevice.recording:
                Mixer.Current.OpenDevice();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                if (KeyMap.Of(e.key.scancode) is not Key.None and var key)
                    Input.Report(new(!e.key.down ? InputKind.KeyUp : e.key.repeat ? InputKind.KeyRepeat : InputKind.KeyDown, key,
                        Text: LetterOf(e.key)));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.Report(new(InputKind.Text, Text: e.text.GetText() ?? ""));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING when SDL_TextInputActive(_window):
                Input.Report(new(InputKind.Composing, Text: e.edit.GetText() ?? ""));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.Report(new(InputKind.PointerMove, Position: At(e.motion.x, e.motion.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                if (ButtonOf(e.button.button) is { } button)
                    Input.Report(new(e.button.down ? InputKind.ButtonDown : InputKind.ButtonUp, Button: button,
                        Position: At(e.button.x, e.button.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.Report(new(InputKind.Wheel, Position: At(e.wheel.mouse_x, e.wheel.mouse_y), Amount: e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                Report(InputKind.TouchBegan, e.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Report(InputKind.TouchMoved, e.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                Report(InputKind.TouchEnded, e.tfinger);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Report(InputKind.TouchCancelled, e.tfinger);
                break;
        }
    }

    /// <summary>
    /// The system sends text only once a field is open. A click may open one in the same slow frame in which its first letters are typed: for
    /// those each key tells its own.
    /// </summary>
    string LetterOf(in SDL_KeyboardEvent key)
    {
        if (!key.down || SDL_TextInputActive(_window) || (key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0) return "";
        uint letter = (uint)SDL_GetKeyFromScancode(key.scancode, key.mod, false);
        return letter is < ' ' or 127 or > 0xFFFF ? "" : ((char)letter).ToString();
    }

    /// <summary>Window units from the top left to pixels from the lower left.</summary>
    Vector2 At(float x, float y) => new Vector2(x, 0) * SDL_GetWindowPixelDensity(_window)
        + new Vector2(0, Screen.Height - y * SDL_GetWindowPixelDensity(_window));

    static MouseButton? ButtonOf(byte button) => button switch
    {
        1 => MouseButton.Left,
        2 => MouseButton.Middle,
        3 => MouseButton.Right,
        _ => null,
    };

    /// <summary>The system's long finger numbers become small ones.</summary>
    void Report(InputKind kind, in SDL_TouchFingerEvent finger)
    {
        long id = (long)finger.fingerID;
        if (!_fingers.TryGetValue(id, out int number))
        {
            while (_fingers.ContainsValue(number)) number++;
            _fingers[id] = number;
        }
        if (kind is InputKind.TouchEnded or InputKind.TouchCancelled) _fingers.Remove(id);
        Input.Report(new(kind, Finger: number, Position: new(finger.x * Screen.Width, (1 - finger.y) * Screen.Height)));
    }
}
