using static Client.QelWorldWindowsUI;

namespace Client;

/// <summary>The character in numbers. Built once; only its texts and bars change.</summary>
sealed partial class CharacterWindow : WorldWindow
{
    const string CharacterPictures = "interface/character/";

    static readonly Color PlainGround = new(0.08f, 0.07f, 0.06f, 0.96f), Caption = new(0.88f, 0.88f, 0.82f), Gold = new(0.96f, 0.88f, 0.52f);

    Image _charRaceEmblemImg = null!;
    TextBlock _charCurExpText = null!, _charNextExpText = null!, _charStatPtsValText = null!, _charHonorPtsText = null!, _charStrValText = null!,
        _charIntValText = null!, _charHpText = null!, _charMpText = null!, _charLeftStatsText = null!, _charRightStatsText = null!,
        _charFooterInfoText = null!;
    Image _charHpFill = null!, _charMpFill = null!;

    public override string KeyName => "char";

    public override void Refresh() => RefreshCharacter();

    protected override void Entered() => BuildCharacterBody();

    void BuildCharacterBody()
    {
        var exp = Band("ExpHeader", 0, 40, PlainGround, Tiles + "com_bg_tile_d.png", tiled: true);
        var emblem = UiNode.Hang(exp, "RaceEmblem", new(0, 0.5f), new(8, 0), new(26));
        _charRaceEmblemImg = AddQelSprite(emblem, UiSp("interface/ifcommon/com_kindred_china.png"), Color.White, raycast: true);
        _charRaceEmblemImg.KeepsAspect = true;
        emblem.Add<QelHudSimpleTooltip>().Configure(_hud, () => Races.IsEuropean(CharData?.race) ? "Chủng tộc: Châu Âu" : "Chủng tộc: Trung Hoa",
            () => "Biểu tượng chủng tộc chính thức Con Đường Lam Vũ.");
        Label(exp, "LblCurExp", 40, -10, 68, "KN hiện tại", Caption);
        _charCurExpText = Value(exp, "ValCurExp", 108, -10, 90, 10, Color.White);
        Label(exp, "LblNextExp", 204, -10, 68, "KN cấp kế", Caption);
        _charNextExpText = Value(exp, "ValNextExp", 274, -10, 110, 10, Color.White);
        Band("Div1", 40, 12, new(0.18f, 0.14f, 0.09f), CharacterPictures + "chr_window_mid_mid01.png");

        var mid = Band("MidStatPanel", 52, 200, PlainGround, Tiles + "com_bg_tile_b.png", tiled: true);
        Label(mid, "LblStatPt", 10, -6, 92, "Điểm tiềm năng", Gold);
        _charStatPtsValText = Value(mid, "ValStatPt", 104, -6, 60, 11, new(1, 0.94f, 0.42f));
        Label(mid, "LblHonor", 200, -6, 94, "Điểm danh dự", Gold);
        _charHonorPtsText = Value(mid, "ValHonor", 298, -6, 72, 11, Color.White);
        (_charStrValText, _charHpFill, _charHpText) = StatRow(mid, "StrHpRow", 28, "Str", "Sức mạnh", "Hp", "Sinh lực", "hp", new(0.96f, 0.9f, 0.65f),
            true);
        (_charIntValText, _charMpFill, _charMpText) = StatRow(mid, "IntMpRow", 60, "Int", "Trí tuệ", "Mp", "Nội lực", "mp", new(0.68f, 0.88f, 1),
            false);
        _charLeftStatsText = Numbers(mid, "LeftCol", 12, "Công Vật lý\nThủ Vật lý\nChính xác\nCân bằng VL");
        _charRightStatsText = Numbers(mid, "RightCol", 200, "Công Phép\nThủ Phép\nNé tránh\nCân bằng Phép");

        Band("Div2", 252, 12, new(0.18f, 0.14f, 0.09f), CharacterPictures + "chr_window_mid_mid02.png");
        BuildJobPanel(Band("JobPanel", 264, 70, PlainGround, Tiles + "com_bg_tile_b.png", tiled: true));
        var footer = Band("FooterBox", 334, 34, new(0.1f, 0.08f, 0.06f, 0.96f), CharacterPictures + "chr_window_mid_down.png");
        AddQelSprite(UiNode.TopLeftUp(footer, "WantedIcon", 10, -8, 18, 18), UiSp("interface/targetwindow/tw_job_wanted_rank.png"),
            Color.White, raycast: false);
        _charFooterInfoText = MakeSharpText(footer, "FooterTxt", new(34, -6), new(342, 22), 10, TextAlign.MiddleLeft, new(1, 0.9f, 0.58f));
    }

    /// <summary>A strip across the window.</summary>
    UiNode Band(string name, float top, float height, Color plain, string picture, bool tiled = false)
    {
        var band = Across(Content, name, top, height);
        Dress(band, plain, picture);
        if (tiled) band.Need<Image>().Kind = ImageKind.Tiled;
        return band;
    }

    static void Label(UiNode parent, string name, float x, float y, float width, string words, Color color) =>
        MakeSharpText(parent, name, new(x, y), new(width, 18), 10, TextAlign.MiddleLeft, color).Text = words;

    static TextBlock Value(UiNode parent, string name, float x, float y, float width, float fontSize, Color color) =>
        MakeSharpText(parent, name, new(x, y), new(width, 18), fontSize, TextAlign.MiddleLeft, color, bold: true);

    /// <summary>Names at the left, their values in a column of their own.</summary>
    static TextBlock Numbers(UiNode parent, string name, float x, string names)
    {
        var labels = MakeSharpText(parent, name + "Names", new(x, -96), new(88, 100), 11, TextAlign.UpperLeft, new(0.85f, 0.82f, 0.75f));
        var values = MakeSharpText(parent, name, new(x + 90, -96), new(96, 100), 11, TextAlign.UpperLeft, new(0.95f, 0.93f, 0.88f));
        labels.Text = names;
        labels.LineSpacing = values.LineSpacing = 1.5f;   // four lines share the height
        values.Wraps = false;
        return values;
    }

    /// <summary>A stat with its button, and the bar that it fills.</summary>
    (TextBlock Value, Image Fill, TextBlock Amount) StatRow(UiNode mid, string name, float top, string stat, string statLabel, string bar,
        string barLabel, string picture, Color color, bool isStr)
    {
        var row = new UiNode(name, mid);
        row.SetAnchors(new(0, 1), Vector2.One);
        row.SetOffsets(new(6, -top - 28), new(-6, -top));
        Dress(row, new(0.1f, 0.09f, 0.08f, 0.96f), CharacterPictures + "chr_stat_window.png");
        row.Add<QelHudSimpleTooltip>().Configure(_hud, () => statLabel, () => isStr ? "Tăng Sinh lực, Công Vật lý và Thủ Vật lý."
            : "Tăng Nội lực, Công Phép và Thủ Phép.");
        Label(row, "Lbl" + stat, 6, -5, 54, statLabel, color);
        MakeQelPlusBtn(row, new(62, -5), new(18), () => Allocate(isStr));
        var value = MakeSharpText(row, "Val" + stat, new(82, -4), new(34, 20), 11, TextAlign.MiddleCentre, Color.White, bold: true);
        Label(row, "Lbl" + bar, 120, -5, 46, barLabel, color);
        var fill = UiNode.TopLeftUp(row, $"Chr{bar}Fill", 170, -7, 194, 14).Add<Image>();
        (fill.Sprite, fill.Kind) = (UiSp($"{CharacterPictures}chr_{picture}.png") ?? UiSp($"interface/playerminiinfo/pmi_{picture}.png"),
            ImageKind.FilledFromLeft);
        if (fill.Sprite == null) fill.Color = isStr ? new(0.84f, 0.16f, 0.16f) : new(0.16f, 0.42f, 0.88f);
        return (value, fill, MakeSharpText(row, bar + "Val", new(170, -4), new(194, 20), 10, TextAlign.MiddleCentre, Color.White, bold: true));
    }

    void Allocate(bool isStr)
    {
        if (World.Stats.AllocateStat(isStr)) RefreshCharacter();
        else Tell("Không còn Điểm tiềm năng!");
    }

    /// <summary>A small plus with a larger place to press.</summary>
    static void MakeQelPlusBtn(UiNode parent, Vector2 place, Vector2 size, Action press)
    {
        var shown = Vector2.Max(size, new(22));
        var grown = (shown - size) / 2;
        var picture = UiNode.TopLeftUp(parent, "PlusBtn", place.X - grown.X, place.Y + grown.Y, shown.X, shown.Y);
        var image = AddQelSprite(picture, UiSp("interface/ifcommon/com_plus_button.png") ?? UiSp(CharacterPictures + "chr_stat_on.png"),
            Color.White, raycast: false);
        var hit = UiNode.TopLeftUp(parent, "PlusBtnHit", place.X - 7, place.Y + 5, 34, 28);
        hit.Add<Image>().Color = new(0, 0, 0, 0.001f);
        var button = hit.Add<Button>();
        button.Target = image;
        OnPress(button, press);
    }

    public void RefreshIfOpen()
    {
        if (IsOpen) RefreshCharacter();
    }

    void RefreshCharacter()
    {
        if (CharData is not { } ch) return;
        var stats = World.Stats;
        if (UiSp(Races.IsEuropean(ch.race) ? "interface/ifcommon/com_kindred_europe.png" : "interface/ifcommon/com_kindred_china.png") is { } emblem)
            _charRaceEmblemImg.Sprite = emblem;
        (_charCurExpText.Text, _charNextExpText.Text) = ($"{ch.exp:N0}", $"{ch.maxExp:N0}");
        (_charStatPtsValText.Text, _charHonorPtsText.Text) = ($"{ch.statPoints}", $"{ch.honorPoints:N0}");
        ShowStat(_charStrValText, stats.TotalStr, stats.BonusStr);
        ShowStat(_charIntValText, stats.TotalInt, stats.BonusInt);
        ShowBar(_charHpFill, _charHpText, ch.hp, ch.maxHp);
        ShowBar(_charMpFill, _charMpText, ch.mp, ch.maxMp);
        ShowFightNumbers(stats);
        ShowJobs(ch);
        _charFooterInfoText.Text = FooterOf(ch, stats);
        Translate(Content);   // a plus and rage write these lines many times between two looks of the watcher
    }

    static void ShowStat(TextBlock text, int total, int bonus) =>
        (text.Text, text.Color) = ($"{total}", bonus > 0 ? new(0.55f, 0.92f, 1) : Color.White);

    static void ShowBar(Image fill, TextBlock text, float now, float most)
    {
        fill.Fill = now / MathF.Max(most, 1);
        text.Text = $"{MathF.Round(now):0} / {MathF.Round(most):0}";
    }

    void ShowFightNumbers(QelPlayerStats stats)
    {
        // Rage adds its share to a line: smaller letters, on the same lines.
        int size = stats.IsBerserkActive ? 18 : 22;   // sharp texts are laid out at twice their size
        foreach (var numbers in new[] { _charLeftStatsText, _charRightStatsText }) (numbers.FontSize, numbers.LineSpacing) = (size, 33f / size);
        string color = RageColor(stats);
        string Attack(int min, int max) =>
            stats.IsBerserkActive ? $"<color={color}>{min} ~ {max} (+{stats.BerserkDmgBonusPct}%)</color>" : $"{min} ~ {max}";
        string Defence(int value) =>
            stats.IsBerserkActive && stats.BerserkDefBonusPct > 0 ? $"<color={color}>{value} (+{stats.BerserkDefBonusPct}%)</color>" : $"{value}";

        _charLeftStatsText.Text = $"{Attack(stats.PhyAtkMin, stats.PhyAtkMax)}\n{Defence(stats.PhyDef)}\n{stats.HitRate}\n{stats.PhyBalance:0}%";
        _charRightStatsText.Text = $"{Attack(stats.MagAtkMin, stats.MagAtkMax)}\n{Defence(stats.MagDef)}\n{stats.ParryRate}\n{stats.MagBalance:0}%";
    }

    static string RageColor(QelPlayerStats stats) => stats.HwanLevel < 1 || stats.IsBerserkLinkActive ? "#ff8c66" : "#66e8ff";
}
