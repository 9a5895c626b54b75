using System.Runtime.CompilerServices;

namespace Client;

// A row of small signs in the lower left corner: experience, connection, frame rate and the time of day outside the game.
public sealed partial class QelWorldHudUI
{
    const double FpsWindow = 0.5;
    const float FpsSmoothing = 0.35f;

    /// <summary>A sign with a text beside it.</summary>
    sealed class TelemetryCell(Image icon, TextBlock text, Sprite[] icons)
    {
        public void Show(ref DefaultInterpolatedStringHandler words, int sign)
        {
            text.Write(ref words);
            icon.Sprite = icons[sign];
        }
    }

    TelemetryCell _telExp = null!, _telPing = null!, _telFps = null!, _telClock = null!;
    int _simPingMs = 24, _curFps = 60, _fpsFrameCount;
    double _fpsAccum, _bottomTelemetryAccum;
    float _smoothedFps = 60;

    void BuildTelemetryRow(UiNode layer)
    {
        var row = UiNode.Hang(layer, "BottomLeftTelemetryRow", default, new(8, 8), new(368, 20));
        row.Add<Canvas>();
        row.Add<QelSkipLocalizationTag>();
        var ground = row.Add<Image>();
        (ground.Color, ground.TakesHits) = (new(0.03f, 0.04f, 0.055f, 0.44f), false);
        var inside = row.Add<Row>();
        inside.Padding = new(6, 6, 1, 1);
        inside.Spacing = 10;
        inside.Align = TextAlign.MiddleLeft;
        _telExp = Cell("TelExp", 74, TelemetryIcons.Exp(), new(1, 0.96f, 0.68f));
        _telPing = Cell("TelPing", 44, TelemetryIcons.Ping(), new(0.5f, 1, 0.65f));
        _telFps = Cell("TelFps", 48, TelemetryIcons.Fps(), new(0.62f, 0.92f, 1));
        _telClock = Cell("TelClock", 58, TelemetryIcons.Clock(), new(1, 0.93f, 0.68f));

        TelemetryCell Cell(string name, float width, Sprite[] icons, Color color)
        {
            var cell = new UiNode(name, row) { Size = new(width + 18, 18) };
            var icon = AddQelSprite(UiNode.Hang(cell, "Ic", new(0, 0.5f), default, new(15)), icons[0], Color.White, false);
            var text = Label.Put(UiNode.Hang(cell, "Txt", new(0, 0.5f), new(18, 0), new(width, 14)).Finer(2), "",
                new(20, color, TextAlign.MiddleLeft) { IsBold = true, ShrinksTo = 13, Wraps = false, Outline = Black(0.96f, 1.1f) });
            return new(icon, text, icons);
        }
    }

    /// <summary>Once in a frame: counts frames, and shows all figures anew every second.</summary>
    void TickTelemetry()
    {
        _fpsFrameCount++;
        _fpsAccum += Clock.UnscaledDelta;
        _bottomTelemetryAccum += Clock.UnscaledDelta;
        if (_fpsAccum >= FpsWindow)
        {
            float fps = Math.Clamp((float)(_fpsFrameCount / _fpsAccum), 1, 240);
            _smoothedFps += (fps - _smoothedFps) * FpsSmoothing;
            _curFps = Math.Clamp(Scalar.Round(_smoothedFps), 1, 240);
            (_fpsFrameCount, _fpsAccum) = (0, 0);
        }
        if (_bottomTelemetryAccum < 1) return;
        _bottomTelemetryAccum = 0;
        _simPingMs = 21 + Rng.Range(-4, 9);   // nobody measures it: packets have no answers to time
        RefreshBottomBarTelemetry();
    }

    public void RefreshBottomBarTelemetry()
    {
        if (QelOnlineClient.Exists && QelOnlineClient.Instance.IsWebSocketConnected)
        {
            var (color, sign) = PingLook(_simPingMs);
            _telPing.Show($"<color={color}>{_simPingMs}ms</color>", sign);
        }
        else _telPing.Show($"<color=#ff6e6e>—</color>", 0);

        var (fpsColor, fpsSign) = _curFps >= 50 ? ("#7eeeff", 2) : _curFps >= 30 ? ("#ffd966", 1) : ("#ff6e6e", 0);
        _telFps.Show($"<color={fpsColor}>{_curFps} FPS</color>", fpsSign);
        var now = Clock.LocalNow;
        var (clockColor, phase) = ClockLook(now.Hour);
        _telClock.Show($"<color={clockColor}>{now:HH:mm:ss}</color>", phase);
    }

    internal static (string Color, int Sign) PingLook(int ms) => ms switch
    {
        < 55 => ("#6eff9c", 3),
        < 110 => ("#ffd966", 2),
        < 160 => ("#ffa240", 1),
        _ => ("#ff6e6e", 0),
    };

    internal static (string Color, int Phase) ClockLook(int hour) => hour switch
    {
        < 5 or > 18 => ("#b8dcff", 3),
        < 11 => ("#ffe79c", 0),
        < 17 => ("#ffe79c", 1),
        _ => ("#ffb07a", 2),
    };
}
