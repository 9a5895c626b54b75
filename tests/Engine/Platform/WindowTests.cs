/*
 * Plays the player towards a real window and looks at what comes back. Send puts SDL events into
 * SDL's own queue, so nothing shows in Input until host.Frame has run. The picture is then checked
 * by decoding a saved screenshot, and a queued quit event lets host.Run return.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Tests;

[Trait("Category", "Window")]
public sealed class WindowTests
{
    [GlFact]
    public void AWindowHearsThePlayerAndShowsItsPicture()
    {
        using var host = Host.Windowed("Test", size: (800, 450));
        Send(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, scancode = SDL_Scancode.SDL_SCANCODE_W, down = true } });
        Send(new() { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, y = 2, mouse_x = 10, mouse_y = 20 } });
        Send(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 3, down = true, x = 10, y = 20 } });
        // SDL gives a finger's place as a share of the window, with y from the top: 0.25 × 800 =
        // 200, and 450 − 0.2 × 450 = 360. The id needs more than 32 bits, yet the touch must
        // appear as number 0.
        Send(new() { tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_DOWN, fingerID = (SDL_FingerID)70000000000, x = 0.25f, y = 0.2f } });
        host.Frame();
        Assert.True(Input.IsHeld(Key.W) && Input.WasPressed(MouseButton.Right));
        Assert.Equal(2, Input.Wheel);
        Assert.Contains(Input.Events, e => e.Kind == InputKind.ButtonDown && e.Position == new Vector2(10, 430));
        Assert.Equal((0, new Vector2(200, 360)), (Input.Touches[0].Id, Input.Touches[0].Position));

        var page = new UiNode("Page");
        page.Add<Canvas>();
        UiNode.TopLeft(page, "Corner", 0, 0, 100, 100).Add<Image>().Color = new(1, 0.5f, 0);
        string file = Path.Combine(DataFiles.Folder, "picture.png");
        // Asked for before the frame, read after it: the frame in between draws the new page.
        Screenshot.Save(file);
        host.Frame();
        using var picture = SKBitmap.Decode(file);
        Assert.Equal((800, 450), (picture.Width, picture.Height));
        Assert.Equal([new(255, 128, 0), SKColors.Black], new[] { picture.GetPixel(5, 5), picture.GetPixel(5, 445) });

        Send(new() { quit = new() { type = SDL_EventType.SDL_EVENT_QUIT } });
        host.Run();   // ends, having saved
    }

    static unsafe void Send(SDL_Event e) => SDL_PushEvent(&e);
}
