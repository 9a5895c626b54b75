namespace Client;

/// <summary>Guild, level and name over another player's head, and for a while what it says.</summary>
sealed class RemotePlate
{
    const float HeadHeight = 22.5f, Nearest = 0.5f, Farthest = 650;
    const double BubbleSeconds = 5.5;
    const int LongestText = 48, LongestName = 24;

    readonly UiNode _plate, _bubble;
    readonly TextBlock _name, _words;
    double _bubbleHideAt;

    public RemotePlate(QelRemotePlayerState state, UiNode layer)
    {
        _plate = new("NP_Remote_" + state.characterName, layer) { Size = new(220, 38) };
        _name = AddText(_plate, "Name", 24, Color.White, new(440, 76));
        _name.Align = TextAlign.LowerCentre;
        FormatNameplateLabel(state);
        _bubble = new("ChatBubble", _plate) { Size = new(210, 30), AnchoredPosition = new(0, 34) };
        var back = _bubble.Add<Image>();
        (back.Color, back.TakesHits) = (new(0.06f, 0.07f, 0.1f, 0.88f), false);
        _words = AddText(_bubble, "Txt", 22, new(1, 0.96f, 0.82f), new(396, 52));
        (_words.Wraps, _words.BestFit) = (true, (15, 22));
        _bubble.SetActive(false);
    }

    /// <summary>Laid out at twice its size.</summary>
    static TextBlock AddText(UiNode parent, string name, float size, Color color, Vector2 room)
    {
        var text = new UiNode(name, parent) { Size = room, Scale = new(0.5f) }.Add<TextBlock>();
        QelUiFactory.ApplyAuthenticOverheadTextStyle(text, size, color);
        text.Node.Add<QelSkipLocalizationTag>();
        return text;
    }

    public void FormatNameplateLabel(QelRemotePlayerState state)
    {
        string guild = string.IsNullOrWhiteSpace(state.guildName) ? "" : PlayerText.Clean($"<{Cut(state.guildName, LongestName)}>");
        if (guild.Length > 0) guild = $"<color=#ffcf68>{guild}</color>\n";
        _name.Text = $"{guild}<color=#8be9ff>[Lv.{Math.Max(state.level, 1)}]</color> " +
            $"<color=#ffffff><b>{PlayerText.Clean(Cut(state.characterName, LongestName))}</b></color>";
    }

    public void ShowRemoteChatBubble(string text)
    {
        if (string.IsNullOrWhiteSpace(text)) return;
        PlayerText.Show(_words, Cut(text, LongestText));
        _bubble.SetActive(true);
        _bubbleHideAt = Clock.UnscaledNow + BubbleSeconds;
    }

    static string Cut(string text, int longest) =>
        text.Length <= longest ? text : text[..(char.IsHighSurrogate(text[longest - 1]) ? longest - 1 : longest)] + "...";

    public void UpdateNameplateScreenPos(Node body, Camera? camera, double now)
    {
        if (_bubble.IsActiveSelf && _bubbleHideAt <= now) _bubble.SetActive(false);
        if (!camera) return;
        var at = camera!.WorldToScreen(body.Position + new Vector3(0, HeadHeight, 0));
        bool isShown = at.Z is > Nearest and < Farthest
            && at.X > -100 && at.X < camera.PixelWidth + 100 && at.Y > -60 && at.Y < camera.PixelHeight + 60;
        Show(isShown);
        if (isShown) _plate.ScreenPosition = new(at.X, at.Y);
    }

    public void Show(bool isShown)
    {
        if (_plate.IsActiveSelf != isShown) _plate.SetActive(isShown);
    }

    public void Leave() => EngineObject.Destroy(_plate);
}
