/*
 * Checks where the engine meets the platform: input events gathered into frames, the log, the
 * numbers of keys, and the opening of web addresses. The tests are independent of each other; what
 * they share is a headless host, whose Frame call makes reported input visible.
 */
namespace Engine.Tests;

public sealed class PlatformTests : IDisposable
{
    readonly Host _host = Host.Headless();
    public void Dispose() => _host.Dispose();

    [Fact]
    public void PressAndReleaseWithinOneFrameBothCount()
    {
        // Down and up both arrive before the first Frame. That frame must show the key as pressed
        // and released but not held, while shift still counts for it, so that a quick shift and X
        // is not lost. The second Frame clears it all.
        Input.Report(new(InputKind.KeyDown, Key.LeftShift));
        Input.Report(new(InputKind.KeyDown, Key.X));
        Input.Report(new(InputKind.KeyUp, Key.X));
        Input.Report(new(InputKind.KeyUp, Key.LeftShift));
        Input.Report(new(InputKind.ButtonDown, Position: new(5, 6)));
        Input.Report(new(InputKind.ButtonUp, Position: new(7, 6)));
        _host.Frame();
        Assert.True(Input.WasPressed(Key.X) && Input.WasReleased(Key.X) && !Input.IsHeld(Key.X));
        Assert.True(Input.WasPressed(MouseButton.Left) && !Input.IsHeld(MouseButton.Left));
        Assert.Equal([Key.LeftShift, Key.X], Input.PressedKeys);
        Assert.True(Input.IsShiftHeld);
        _host.Frame();
        Assert.False(Input.WasPressed(Key.X) || Input.WasPressed(MouseButton.Left) || Input.IsShiftHeld);
    }

    sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? line) => throw new IOException("Input/output error");
    }

    [Fact]
    public void ALogThatCannotBeWrittenStopsNothing()
    {
        // Console.Error belongs to the whole process, so it is put back even if the log throws.
        // The test passes when the IOException does not come out of Log.Info.
        var before = Console.Error;
        Console.SetError(new ClosedTerminal());
        try { Log.Info("a line"); }
        finally { Console.SetError(before); }
    }

    /// <summary>These numbers stand in players' preferences.</summary>
    [Theory]
    [InlineData(SDL.SDL_Scancode.SDL_SCANCODE_A, 15)]
    [InlineData(SDL.SDL_Scancode.SDL_SCANCODE_Z, 40)]
    [InlineData(SDL.SDL_Scancode.SDL_SCANCODE_1, 41)]
    [InlineData(SDL.SDL_Scancode.SDL_SCANCODE_0, 50)]
    [InlineData(SDL.SDL_Scancode.SDL_SCANCODE_RGUI, 58)]
    [InlineData(SDL.SDL_Scancode.SDL_SCANCODE_BACKSPACE, 65)]
    [InlineData(SDL.SDL_Scancode.SDL_SCANCODE_DELETE, 71)]
    [InlineData(SDL.SDL_Scancode.SDL_SCANCODE_KP_ENTER, 77)]
    [InlineData(SDL.SDL_Scancode.SDL_SCANCODE_F12, 105)]
    public void KeyNumbers(SDL.SDL_Scancode code, int number) => Assert.Equal(number, (int)KeyMap.Of(code));

    [Theory]
    [InlineData("https://orvane.vn/nạp", true)]
    [InlineData("HTTP://127.0.0.1:80", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/reboot", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("orvane.vn", false)]
    [InlineData("https://", false)]
    [InlineData(null, false)]
    public void OnlyWebAddressesAreOpened(string? address, bool isOpened)
    {
        string? opened = null;
        // The replacement records the address and opens nothing. It reports success, so a false
        // result can only come from OpenAddress itself, and a refused address must not get as far
        // as this call.
        SystemCalls.Open = a =>
        {
            opened = a;
            return true;
        };
        Assert.Equal(isOpened, SystemCalls.OpenAddress(address));
        Assert.Equal(isOpened, opened != null);
    }
}
