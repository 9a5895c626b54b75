/*
 * Draws the label over another player's head and the chat bubble that hangs on it. RemoteAvatar
 * owns the plate: it reformats the text when a whole record or a new level comes, calls
 * UpdateNameplateScreenPos after the camera has moved, and calls Leave when the avatar goes. The
 * bubble is a child of the plate, so hiding or destroying the plate takes the bubble with it.
 */
namespace Client;

/// <summary>Guild, level and name over another player's head, and for a while what it says.</summary>
sealed class RemotePlate
{
    const float Nearest = 0.5f, Farthest = 650;
    const float BubbleSeconds = 5.5f;
    const int LongestText = 48, LongestName = 24;

    readonly UiNode _plate;
    readonly TextBlock _name;
    readonly ChatBubble _bubble;

    public RemotePlate(QelRemotePlayerState state, UiNode layer)
    {
        _plate = new("NP_Remote_" + state.characterName, layer) { Size = new(220, 38) };
        _name = OverheadPlate.CreateSharpPlateText(_plate, "Name", new(440, 76), 24, Color.White);
        _name.Align = TextAlign.LowerCentre;
        FormatNameplateLabel(state);
        _bubble = new(_plate, lower: 16);
    }

    public void FormatNameplateLabel(QelRemotePlayerState state)
    {
        // The name is cut and cleaned before the colour tags are put round it, so neither step can
        // touch the tags. A blank guild gives no line at all.
        string guild = string.IsNullOrWhiteSpace(state.guildName) ? "" : PlayerText.Clean($"<{Cut(state.guildName)}>");
        if (guild.Length > 0) guild = $"<color=#ffcf68>{guild}</color>\n";
        _name.Text = $"{guild}<color=#8be9ff>[{QelLocalization.LevelMark}{Math.Max(state.level, 1)}]</color> " +
            $"<color=#ffffff><b>{PlayerText.Clean(Cut(state.characterName))}</b></color>";
    }

    static string Cut(string name) => PlayerText.Cut(name, LongestName, "...");

    public void ShowRemoteChatBubble(string text)
    {
        if (string.IsNullOrWhiteSpace(text)) return;
        _bubble.Say(PlayerText.Cut(text.Trim(), LongestText, "..."), BubbleSeconds);
        _plate.MoveToFront();   // no name covers what is said
    }

    /// <param name="place">In the world.</param>
    /// <param name="camera">That of the world.</param>
    public void UpdateNameplateScreenPos(Vector3 place, Camera? camera)
    {
        // Comes before the camera check, so that a bubble also runs out while there is no camera.
        _bubble.HideWhenOver();
        if (!camera) return;
        var at = camera.WorldToScreen(place);
        // The margins keep a plate whose middle has just left the picture: at a width of 1920, x =
        // 2000 is still shown, 2020 is not.
        bool isShown = at.Z is > Nearest and < Farthest
            && at.X > -100 && at.X < camera.PixelWidth + 100 && at.Y > -60 && at.Y < camera.PixelHeight + 60;
        Show(isShown);
        if (!isShown) return;
        // Only the name is switched by the option; the plate stays active, so chat bubbles appear
        // even with names turned off.
        _name.Node.SetActive(QelWorldWindowsUI.OptShowOtherNames);
        OverheadPlate.MoveTo(_plate, OverheadPlate.WholePixel(at));
    }

    public void Show(bool isShown) => _plate.SetActive(isShown);

    public void Leave() => EngineObject.Destroy(_plate);
}
