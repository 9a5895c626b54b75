namespace Client;

/// <summary>
/// Whom a line of chat is for. The place in <see cref="All"/> is the number that the online service carries, and for the first five also the tab.
/// </summary>
/// <param name="Prefix">Typed before a message, it chooses the channel for that one; '\0' = none.</param>
/// <param name="Pill">Beside the field to type in.</param>
/// <param name="Name">In the list to choose from.</param>
/// <param name="Icon">A picture of the chat.</param>
/// <param name="Color">Of its signs.</param>
/// <param name="LineColor">Of its lines.</param>
/// <param name="Label">Before its lines; empty for those that begin with the speaker.</param>
/// <param name="Tab">Where its lines are shown besides the first tab.</param>
/// <param name="Category">What a filter must let through; see <see cref="ChatEntry.Category"/>.</param>
/// <param name="IsSent">Goes to the online service.</param>
sealed record ChatChannel(char Prefix, string Pill, string Name, string Icon, Color Color, string LineColor, string Label,
    string Tab, string Category, bool IsSent)
{
    public const int General = 0, Party = 1, Guild = 2, Union = 3, Academy = 4, Whisper = 5, Global = 6;

    public static readonly ChatChannel[] All =
    [
        new('\0', "Chung ▾", "Chung (Cận)", "chat_ic_all", Color.White, "#ffffff", "", "all", "none", true),
        new('#', "#Tổ đội", "# Tổ đội", "chat_ic_party", new(0.45f, 0.86f, 1), "#72d4ff", "[Tổ đội]", "party", "party", false),
        new('@', "@Bang", "@ Bang hội", "chat_ic_guild", new(1, 0.74f, 0.32f), "#ffba4d", "[Bang hội]", "guild", "none", true),
        new('%', "%L.Minh", "% Liên minh", "chat_ic_union", new(0.86f, 0.58f, 1), "#98f582", "[Liên minh]", "union", "none", false),
        new('&', "&H.Viện", "& Học viện", "chat_ic_academy", new(0.47f, 0.96f, 0.74f), "#78f0d8", "[Học viện]", "academy", "none", false),
        new('$', "$Thầm", "$ Thì thầm", "chat_ic_whisper", new(1, 0.56f, 0.86f), "#ff88d8", "", "all", "none", true),
        new('!', "!T.Cầu", "! Toàn cầu", "chat_ic_global", new(1, 0.9f, 0.38f), "#ffe65a", "[Toàn cầu]", "all", "system", true),
    ];

    /// <summary>The channel that a text asks for with its first letter, and the rest of it.</summary>
    public static (int Channel, string Text) Read(string text, int usual)
    {
        char first = Narrow(text[0]);
        for (int i = 1; i < All.Length; i++) if (first == All[i].Prefix) return (i, text[1..].TrimStart());
        return (usual, text);
    }

    /// <summary>Eastern input methods write signs wide.</summary>
    static char Narrow(char sign) => sign is >= '！' and <= '～' ? (char)(sign - '！' + '!') : sign;

    /// <summary>Where the listener's name ends in a whisper; -1 when nothing follows it.</summary>
    public static int EndOfListener(string text) => text.AsSpan().IndexOfAny(' ', '\u3000');

    /// <summary>The line as it is shown. Name and text are as players wrote them.</summary>
    public string Line(string name, string text) => Label.Length == 0
        ? $"<color={LineColor}><b>{Shown(name)}:</b> {Shown(text)}</color>"
        : $"<color={LineColor}>{QelLocalization.TranslateUiText(Label)} {Shown(name)}: {Shown(text)}</color>";

    /// <summary>Foreign clients may send more than ours lets anybody type.</summary>
    public static string Shown(string words) => PlayerText.Clean(PlayerText.Cut(words, 120));
}
