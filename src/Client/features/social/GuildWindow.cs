/*
 * Shows either the founding page or, once the character has a guild name, a header with three
 * tabs: people, management, and allies and enemies. RefreshGuild chooses between them and rebuilds
 * all of Content from the saved character and from MenuFeatures.Guild, which holds members, allies
 * and enemies. Founding and raising both end in GuildGrew; smaller changes redraw the guild window
 * alone. The management tab is the other half of this class and rewrites the title kept in
 * _guildTitle.
 */
namespace Client;

/// <summary>The guild: founding one, its people, its growth, and its friends and foes.</summary>
sealed partial class GuildWindow : FeatureWindow
{
    /// <summary>
    /// Shown beside the recruiting button, so that nobody takes the members for other players.
    /// </summary>
    const string WhoJoins = "Thành viên là nhân vật của trò chơi. Người chơi khác không thể gia nhập.";

    int _guildTab;   // 0 members, 1 management, 2 allies and enemies

    public void RefreshGuild()
    {
        if (CharData is not { } ch) return;
        Clear(Content);
        // The name decides whether there is a guild; Disband therefore needs no more than to empty
        // it. This page returns before the tabs, and _guildTab keeps its value for the next guild.
        if (string.IsNullOrWhiteSpace(ch.guildName))
        {
            DrawFounding(ch);
            return;
        }
        // Looked up once for each build and handed to the drawing methods. After the guild rises
        // these values are out of date, hence the full redraw in GuildGrew.
        var level = GuildLevel.Of(ch.guildLevel);
        // Kept so that a donation can change the points in the title without a rebuild.
        _guildTitle = DrawGuildHeader("interface/underbar/ub_new_icon_guild.png", GuildTitle(ch, level),
            $"Bang chủ: <b>{PlayerText.Name(ch.characterName)}</b> (Cấp {ch.level})   •   Thưởng EXP Bang: "
            + $"<color=#88ff99>+{level.ExpBonusPct}%</color>\n"
            + $"<color=#d0d8e0>Thông báo: {PlayerText.Name(ch.guildNotice)}</color>");
        Tab(0, 2, 174, $"Thành viên ({MenuFeatures.Guild.People})");
        Tab(1, 180, 190, "Quản lý & Nâng cấp Bang");
        Tab(2, 374, 194, "Liên minh & Đối địch");
        if (_guildTab == 0) DrawGuildPeople(ch);
        else if (_guildTab == 1) DrawGuildDesk(ch, level);
        else DrawGuildRelations(ch);

        void Tab(int tab, float x, float width, string label) =>
            MakeTabBtn(Content, "GTab" + tab, new(x, -108), new(width, 25), label, _guildTab == tab, () =>
        {
            _guildTab = tab;
            RefreshGuild();
        });
    }

    /// <summary>
    /// Also called after each donation, so it must give the whole title. People counts the leader:
    /// four members read as 5/15 at level 1.
    /// </summary>
    string GuildTitle(QelSavedCharacter ch, GuildLevel level) =>
        $"<color=#ffd866><b>Bang: {PlayerText.Name(ch.guildName)}</b></color>   •   Cấp <color=#88ff99><b>{ch.guildLevel}/5</b></color>   •   "
        + $"GP: <color=#78e8ff><b>{ch.guildPoints:N0}</b></color>   •   Thành viên: <b>{MenuFeatures.Guild.People}/{level.MostMembers}</b>";

    /// <summary>
    /// Serves both pages. It gives back the title block, which RefreshGuild keeps and the founding
    /// page has no use for.
    /// </summary>
    TextBlock DrawGuildHeader(string emblem, string title, string about)
    {
        var header = Band(Content, "Hdr", -2, 102, new(0.08f, 0.09f, 0.11f, 0.96f), new(0.55f, 0.48f, 0.26f, 0.85f),
            "interface/guild/gil_windo01.png");
        // The given emblem is a fallback, shown when the first picture cannot be found.
        Icon(header, "Emblem", new(14, -40), new(46, 46), UiSp("interface/guild/gil_arena_dragon_team.png") ?? UiSp(emblem));
        var head = Words(header, "T", new(12, -5), new(548, 22), title, Color.White, 11);
        head.BestFit = (8, 11);
        Words(header, "About", new(70, -38), new(490, 54), about, new(0.92f, 0.93f, 0.95f), 10, TextAlign.UpperLeft).BestFit = (8, 10);
        return head;
    }

    void DrawFounding(QelSavedCharacter ch)
    {
        DrawGuildHeader(Common + "com_guildmark_a.png",
            "<b>Thành lập Bang Hội (Chuẩn Vantorra TZ4)</b>  •  Yêu cầu: <color=#82dcff>Cấp 20+</color>  "
                + $"•  Phí: <color=#88ff99>{Guild.FoundingPrice:N0} Vàng</color>",
            "• Yêu cầu nhân vật đạt <b>Cấp 20 trở lên</b>, <b>không mặc trang phục Nghề nghiệp</b> và có <b>500,000 Vàng</b>.\n"
            + "• Lập Bang mở khóa Nâng cấp Bang (Cấp 1 → 5), Kho Bang (tới 120 ô), Liên Minh (8 Bang) & Công Thành Chiến!");
        var input = MakeInput(Content, "GuildInp", new(6, -112), new(364, 30), "Nhập tên Bang hội mới...",
            QelLocalization.TranslateUiText("Thiên Hạ Đệ Nhất"), limit: 24);   // it stands over his head, for all to see
        // The name is trimmed on the press, so one made of spaces arrives empty and Guild.Found
        // refuses it.
        MakeTz4Btn(Content, "BtnCreateGuild", new(376, -112), new(188, 30), "Lập Bang (500,000 Vàng)", () => Found(ch, Trimmed(input)),
            new(1, 0.92f, 0.65f), 10);
        var perks = Band(Content, "Perks", -152, 272, new(0.05f, 0.055f, 0.068f, 0.96f));
        AddInnerFrame(perks);
        // Written by hand, so it must be changed together with GuildLevel. Each line names the
        // price of reaching that level, which GuildLevel keeps under the level before: level 5
        // costs 378,000 GP and 3,000,000 + 6,000,000 * 3 = 21,000,000 gold, both from level 4.
        Words(perks, "T", new(14, -12), new(540, 250), "<color=#ffd866><b>Bảng Cấp Bậc & Đặc Quyền Bang Hội:</b></color>\n\n"
            + "• <b>Bang Cấp 1 (Lập Bang — 500,000 Vàng):</b> Tối đa <b>15</b> thành viên • Chat Bang & Thông báo.\n"
            + "• <b>Bang Cấp 2 (5,400 GP + 3,000,000 V):</b> Tối đa <b>20</b> thành viên • <b>Kho Bang 30 ô</b> • Lập <b>Liên Minh (8 Bang)</b>.\n"
            + "• <b>Bang Cấp 3 (50,400 GP + 9,000,000 V):</b> Tối đa <b>25</b> thành viên • <b>Kho Bang 60 ô</b> • Đặt <b>Danh Hiệu Bang</b>.\n"
            + "• <b>Bang Cấp 4 (135,000 GP + 15,000,000 V):</b> Tối đa <b>35</b> thành viên • <b>Kho Bang 90 ô</b> "
            + "• <b>Biểu tượng Bang</b> & <b>Lính Đánh Thuê</b>.\n"
            + "• <b>Bang Cấp 5 (378,000 GP + 21,000,000 V):</b> Tối đa <b>50</b> thành viên • <b>Kho Bang 120 ô</b> • <b>Biểu tượng Liên Minh</b> & "
            + "<b>Lãnh Chúa Pháo Đài</b>.\n\n"
            + $"<color=#82dcff>Trạng thái: Nhân vật Cấp <b>{ch.level}</b> • Đang có <b>{ch.gold:N0} Vàng</b> • SP: <b>{ch.sp:N0}</b>.</color>",
            new(0.92f, 0.93f, 0.95f), 10, TextAlign.UpperLeft);
    }

    void Found(QelSavedCharacter ch, string name)
    {
        // Guild.Found tests level, job suit and name before it takes the gold, so a refusal costs
        // nothing. It is told without a redraw, and the typed name stays.
        if (Guild.Found(ch, name) is { Length: > 0 } why) Tell(why);
        else GuildGrew($"Chúc mừng! Đã thành lập Bang hội [{PlayerText.Name(name)}] (Cấp 1)!");
    }

    /// <summary>
    /// Common ending of founding and raising, called after the character has been changed. It saves
    /// first, then passes on his looks, which carry the guild's name, and refreshes the other
    /// windows, since gold was paid.
    /// </summary>
    void GuildGrew(string message)
    {
        QelSaveProfileStore.Save();
        World.TellLooks();
        QelAudioManager.Instance.PlayLevelUp();
        Tell(message);
        _owner.RefreshOpenWindows();
        RefreshGuild();
    }

    void DrawGuildPeople(QelSavedCharacter ch)
    {
        _owner.CreateSharedScrollList(Content, new(2, -138), new(566, 258), out var list, addScrollbar: true);
        // The leader gets a row of his own because Members leaves him out. His contribution is
        // shown as the guild's points.
        _owner.CreateSharedRowAction(list, Contact(true), $"★ {PlayerText.Name(ch.characterName)}  <color=#ffd866>[Bang Chủ]</color>",
            $"Cấp {ch.level} • {Races.NameOf(ch.race)} • Đóng góp: {ch.guildPoints:N0} GP • <color=#88ff99>Đang trực tuyến</color>", "Pháo đài",
            OpenFortress, highlight: true);
        // The buttons here tell of a greeting and change nothing; each keeps the member of its own
        // row.
        foreach (var member in MenuFeatures.Guild.Members)
            _owner.CreateSharedRowAction(list, Contact(member.IsOnline), $"{member.Name}  <color=#82dcff>[{member.Role}]</color>",
                $"Cấp {member.Level} • Đóng góp: {member.Contribution:N0} GP "
                    + $"• {(member.IsOnline ? "<color=#88ff99>Trực tuyến</color>" : "<color=#90949c>Ngoại tuyến</color>")}", "Nhắn tin",
                () => Tell($"Đã gửi lời nhắn Bang hội tới [{member.Name}]!"));
        MakeTz4Btn(Content, "BtnRecruitG", new(2, -402), new(186, 30), "Chiêu mộ Thành viên", () => Recruit(ch),
            new(0.78f, 1, 0.84f), 10);
        Words(Content, "WhoJoins", new(194, -402), new(180, 30), WhoJoins, Soft, 9, TextAlign.MiddleCentre).BestFit = (7, 9);
        MakeTz4Btn(Content, "BtnOpenFort", new(380, -402), new(186, 30), "Công Thành Chiến Pháo Đài", OpenFortress, new(1, 0.9f, 0.62f), 10);

        // Falls back to the general guild icon when the picture for the online state is not found.
        static Sprite? Contact(bool isOnline) => UiSp(isOnline ? "interface/guild/gil_contact_on.png" : "interface/guild/gil_contact_off.png")
            ?? UiSp("interface/underbar/ub_new_icon_guild.png");
        void OpenFortress() => SetOpen("fortress", true);
    }

    void Recruit(QelSavedCharacter ch)
    {
        // Recruit gives null when the guild is full. The leader counts too: at level 1, five
        // people can grow by ten recruits to 15, and the next one is refused until the guild
        // rises.
        Tell(MenuFeatures.Guild.Recruit(ch) is { } recruit ? $"[{recruit.Name}] đã gia nhập Bang hội [{PlayerText.Name(ch.guildName)}]!"
            : "Bang hội đã đủ thành viên! Hãy nâng cấp Bang.");
        // Redraws in either case; after a success the list, the tab label and the title must show
        // the new number.
        RefreshWindow("guild");
    }

    /// <summary>
    /// Allies can be looked at, while an enemy can also be struck from the list by making peace.
    /// </summary>
    void DrawGuildRelations(QelSavedCharacter ch)
    {
        _owner.CreateSharedScrollList(Content, new(2, -138), new(566, 294), out var list, addScrollbar: true);
        foreach (string ally in MenuFeatures.Guild.Allies)
            _owner.CreateSharedRowAction(list, UiSp("interface/guild/gil_blue_flag.png"), "[Liên Minh] " + ally,
                "Trạng thái: Đồng minh chiến lược Công Thành Chiến Pháo Đài", "Xem",
                () => Tell($"Bang [{ally}] đang trong Liên Minh cùng [{PlayerText.Name(ch.guildName)}]."), highlight: true);
        foreach (string enemy in MenuFeatures.Guild.Enemies)
            _owner.CreateSharedRowAction(list, UiSp("interface/guild/gil_arena_tiger_team.png"), "[Đối Địch] " + enemy,
                "Trạng thái: Tuyên chiến Bang hội — Giao tranh tự do ngoài thành!", "Hòa giải", () =>
            {
                // Happens on the press, after the loop has ended; changing the list while it is
                // being walked would throw. The redraw then removes the row.
                MenuFeatures.Guild.Enemies.Remove(enemy);
                Tell($"Đã chấm dứt chiến tranh với Bang [{enemy}].");
                RefreshGuild();
            });
    }
}
