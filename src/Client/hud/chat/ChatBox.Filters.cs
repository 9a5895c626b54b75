/*
 * Lets the player switch off five kinds of messages, through a popup with one switch row for each.
 * Filters, _filters and _switches share one index, so a row, its state and its widgets belong
 * together by position. A click flips the state, SyncChatFilterSprites repaints the switches, and
 * RebuildChatLogDisplay asks IsShown again for each line kept. Lines are hidden and not dropped,
 * so they come back with their switch.
 */
namespace Client;

// Which messages of the game the player wants to read.
sealed partial class ChatBox
{
    /// <summary>
    /// A Category must be spelled as in ChatEntry and ChatChannel, because IsShown compares them.
    /// One that is not listed here, such as "none", cannot be switched off. Lines of the Global
    /// channel carry "system" and go with that switch.
    /// </summary>
    static readonly (string Category, string Label, string Icon, Color Color)[] Filters =
    [
        ("gain", "Nhận đồ & KN", "chat_ic_loot", new(1, 0.88f, 0.42f)),
        ("battle", "Chiến đấu", "chat_ic_battle", new(1, 0.56f, 0.42f)),
        ("status", "Trạng thái", "chat_ic_status", new(0.86f, 0.62f, 1)),
        ("party", "Tổ đội", "chat_ic_party", new(0.45f, 0.88f, 1)),
        ("system", "Hệ thống game", "chat_ic_system", new(0.56f, 0.98f, 0.72f)),
    ];

    /// <summary>
    /// One for each entry of Filters; with fewer, SyncChatFilterSprites would read past the end.
    /// </summary>
    readonly bool[] _filters = [true, true, true, true, true];
    readonly (Image Track, UiNode Thumb, TextBlock State)[] _switches = new (Image, UiNode, TextBlock)[Filters.Length];
    UiNode _filterList = null!;

    void BuildFilters(UiNode root)
    {
        var popup = _filterList = UiNode.Hang(root, "ChatFilterPopup_Modern", Vector2.One, new(-4, 6), new(210, 168), new(1, 0));
        popup.Add<Canvas>();
        FrontEnd.Show(popup, MobileHudSlicedSp("chat_popup_glass", 12), new(0.05f, 0.06f, 0.085f, 0.92f));
        Text(CreateChildRect(popup, "Title", 8, 8, 194, 18), "Bộ lọc tin hệ thống", 10, new(1, 0.92f, 0.62f), TextAlign.MiddleCentre, bold: true);
        for (int i = 0; i < Filters.Length; i++)
        {
            // The handler below needs a number of its own: all rows would share i, which stands at
            // 5 once the loop is done.
            var (number, filter) = (i, Filters[i]);
            var row = Across(popup, $"FRow_{i}", 1, -32 - 26 * i, 23, 7);
            row.Add<Image>().Color = new(1, 1, 1, 0.045f);
            AddQelSprite(UiNode.Hang(row, "Ic", new(0, 0.5f), new(6, 0), new(13)), MobileHudSp(filter.Icon), filter.Color, false);
            Text(UiNode.Fill(row, "Lbl", 24, 0, 56, 0), filter.Label, 10, new(0.94f, 0.96f, 0.98f), TextAlign.MiddleLeft);
            var track = UiNode.Hang(row, $"Sw_{i}", new(1, 0.5f), new(-4, 0), new(48, 18));
            var thumb = UiNode.Hang(track, "Thumb", new(0, 0.5f), default, new(14), new(0.5f));
            AddQelSprite(thumb, MobileHudSp("chat_sw_thumb") ?? GetSoftCircleSprite(), Color.White, false);
            _switches[i] = (AddQelSprite(track, null, Color.White, false), thumb,
                Text(UiNode.Fill(track, "StateTxt", 7, 0, 7, 0), "", 9, Color.White, TextAlign.MiddleLeft, bold: true));
            AddClick(row, () =>
            {
                _filters[number] = !_filters[number];
                SyncChatFilterSprites();
                RebuildChatLogDisplay();
            });
        }
        SyncChatFilterSprites();
        popup.SetActive(false);
    }

    void SyncChatFilterSprites()
    {
        for (int i = 0; i < _switches.Length; i++)
        {
            var (isOn, (track, thumb, state)) = (_filters[i], _switches[i]);
            FrontEnd.Show(track.Rect, MobileHudSlicedSp(isOn ? "chat_sw_track_on" : "chat_sw_track_off", 9),
                isOn ? new(0.14f, 0.76f, 0.42f) : new(0.22f, 0.25f, 0.31f, 0.95f), takesHits: false);
            // The thumb is 14 wide and placed by its centre: at 39 it covers 32 to 46 of the 48
            // wide track, at 9 it covers 2 to 16. The word is aligned to the side left free.
            thumb.AnchoredPosition = new(isOn ? 39 : 9, 0);
            state.Text = isOn ? "Bật" : "Tắt";
            state.Align = isOn ? TextAlign.MiddleLeft : TextAlign.MiddleRight;
            state.Color = isOn ? Color.White : new(0.76f, 0.8f, 0.86f, 0.92f);
        }
    }
}
