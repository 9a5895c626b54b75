/*
 * Builds the player's frame and keeps it up to date in two ways. RefreshStatsBar writes what
 * depends on the character after a change and decides which warnings are switched on;
 * AnimatePlayerFrame then moves those that are on and passes the stats to AnimateBerserk.
 * BuildPlayerMiniInfo has to run before either, since it creates the pictures and texts they write
 * to. ShowFace sits apart within the refresh: it does its picture lookups only when another
 * character object arrives.
 */
namespace Client;

// The player at a glance, in the upper left corner: face, name, level, health and mana. Places count downward from the frame's corner.
public sealed partial class QelWorldHudUI
{
    /// <summary>
    /// A share of the maximum from 0 to 1; exactly 0.3 does not warn.
    /// </summary>
    const float LowShare = 0.3f;   // of health or mana: the frame warns

    static readonly Color LevelColor = new(1, 0.851f, 0.325f);

    TextBlock _pmiNameText = null!, _pmiLvText = null!, _pmiHpText = null!, _pmiMpText = null!;
    Image _pmiPortrait = null!, _pmiRaceMark = null!, _pmiPartyLeaderMark = null!, _pmiLowHpWarnGlow = null!;
    Image _pmiHpFill = null!, _pmiMpFill = null!, _pmiHpCautionImg = null!, _pmiMpCautionImg = null!;
    Button _pmiPlusBtn = null!;
    /// <summary>
    /// The character object whose face is on display, compared by reference in ShowFace.
    /// </summary>
    QelSavedCharacter? _pmiShown;
    Sprite[] _pmiHpCautionFrames = [], _pmiMpCautionFrames = [];

    void BuildPlayerMiniInfo()
    {
        var root = CreateChildRect(_hudRoot, "PlayerMiniInfo", 6, 4, 220, 76);
        root.Add<Canvas>();
        // An invisible picture over the full 220 by 76, there to take pointer hits where the
        // visible pictures, mostly deaf to them, do not.
        AddQelSprite(root, null, Color.Clear, raycast: true).Color = Color.Clear;
        // Created here although it is faded by the berserk code, which expects this and the face
        // glow to exist when it paints or animates.
        _pmiHwanFrameGlow = PmiPicture(root, "HwanFrameGlow", "pmi_jahwan_glow", -4, -3, 220, 80);
        var frame = PmiPicture(root, "PmiFrame", "pmi_window", 0, 0, 220, 76).Rect;

        var mask = PmiPicture(frame, "PortraitMask", "pmi_face", 15, 7, 48, 48).Rect;
        mask.Add<Mask>().BySprite = true;
        var face = CreateChildRect(mask, "Portrait", 0, 0, 48, 48);
        _pmiPortrait = AddQelSprite(face, UiSp("interface/character/char_ch_man1.png"), Color.White, raycast: true);
        _pmiPortrait.KeepsAspect = true;
        AddClick(face, () => ToggleWindow("char"));
        _pmiLowHpWarnGlow = PmiPicture(mask, "LowHpWarnGlow", "pmi_face_warning", 0, 0, 48, 48);
        _pmiZerkFaceGlow = PmiPicture(mask, "ZerkFaceGlow", "pmi_jahwan_face", 0, 0, 48, 48);
        BuildBerserkOrbs(frame);

        _pmiPartyLeaderMark = PmiPicture(frame, "PartyLeaderMark", "com_pt_leader", 53, 12, 12, 12);
        BuildRaceMark(frame);
        // Best fit counts in the doubled size that PmiText uses: 14 to 22 there corresponds to 7
        // to 11 here.
        _pmiNameText = PmiText(frame, "Name", 71, 3, 82, 16, 11, TextAlign.MiddleLeft, Color.White, bold: true);
        (_pmiNameText.Wraps, _pmiNameText.BestFit) = (false, (14, 22));
        _pmiNameText.Node.Add<QelSkipLocalizationTag>();
        _pmiLvText = PmiText(frame, "Level", 163, 5, 42, 15, 10, TextAlign.MiddleRight, LevelColor, bold: true);
        (_pmiHpFill, _pmiHpCautionImg, _pmiHpText) = BuildPmiBar(frame, "Hp", 25, new(0.85f, 0.14f, 0.14f), out _pmiHpCautionFrames);
        (_pmiMpFill, _pmiMpCautionImg, _pmiMpText) = BuildPmiBar(frame, "Mp", 41, new(0.14f, 0.42f, 0.9f), out _pmiMpCautionFrames);

        var plus = PmiPicture(frame, "StatPlusBtn", "com_plus_button", 150, 3, 16, 16, takesHits: true);
        _pmiPlusBtn = AddClick(plus.Rect, () => ToggleWindow("char"));
        BuildStatPanel(frame);
        // All of these depend on state not read yet, so they start hidden until a refresh or the
        // berserk animation shows them.
        foreach (var hidden in new Graphic[] { _pmiHwanFrameGlow, _pmiLowHpWarnGlow, _pmiZerkFaceGlow, _pmiPartyLeaderMark, plus })
            hidden.Node.SetActive(false);
    }

    (Image Fill, Image Caution, TextBlock Value) BuildPmiBar(UiNode frame, string name, float y, Color otherwise, out Sprite[] caution)
    {
        // The name yields the picture keys: "Hp" gives "pmi_hp" for the bar and
        // "pmi_hp_cha_effect_caution" for its warning sheet.
        string key = "pmi_" + name.ToLowerInvariant();
        var fill = PmiPicture(frame, name + "Bar", key, 79, y, 124, 12);
        fill.Kind = ImageKind.FilledFromLeft;
        // The plain colour stands in only when the bar's picture is missing; otherwise it would
        // tint the picture.
        if (fill.Sprite == null) fill.Color = otherwise;
        // An empty array instead of null, because ShowFrame reads its length without a null check.
        caution = PmiOrigSheet(key + "_cha_effect_caution", 4, 2, 8) ?? [];
        // Reaches 4 beyond the bar on each side: 132 by 20 around 124 by 12.
        var warning = AddQelSprite(CreateChildRect(frame, name + "CautionFx", 75, y - 4, 132, 20), caution.FirstOrDefault(), new(1, 1, 1, 0.8f),
            false);
        warning.Material = QelWorldWindowsUI.GetUiAdditiveMaterial();
        warning.Node.SetActive(false);
        return (fill, warning, PmiText(frame, name + "Val", 79, y, 124, 12, 9, TextAlign.MiddleCentre, Color.White));
    }

    void BuildRaceMark(UiNode frame)
    {
        _pmiRaceMark = PmiPicture(frame, "RaceMark", "com_kindred_china", 53, 41, 24, 24, takesHits: true);
        _pmiRaceMark.KeepsAspect = true;
        // The texts are functions, so the tooltip follows the current character though it is
        // configured once, with the Chinese mark as its first picture.
        _pmiRaceMark.Node.Add<QelHudSimpleTooltip>().Configure(this,
            () => IsEuropean ? "Chủng tộc: Châu Âu" : "Chủng tộc: Trung Hoa",
            () => IsEuropean ? "Chiến Binh • Pháp Sư • Đạo Chích • Thuật Sĩ • Nhạc Công • Mục Sư"
                : "Phi Thiên • Hắc Sát • Phá Thiên • Băng • Lôi • Hỏa • Nội Công");
    }

    bool IsEuropean => Races.IsEuropean(CharData?.race);

    static Image PmiPicture(UiNode parent, string name, string picture, float x, float y, float w, float h, bool takesHits = false) =>
        AddQelSprite(CreateChildRect(parent, name, x, y, w, h), PmiSp(picture), Color.White, takesHits);

    /// <summary>
    /// The node is made twice as fine and the letters twice as large, so the text keeps its
    /// intended size but is drawn in more detail. Sizes set on the result later must be doubled
    /// too.
    /// </summary>
    static TextBlock PmiText(UiNode parent, string name, float x, float y, float w, float h, float size, TextAlign align, Color color,
        bool bold = false) =>
        Label.Put(CreateChildRect(parent, name, x, y, w, h).Finer(2), "",
            new(2 * size, color, align) { IsBold = bold, RunsOver = true, Outline = Black(0.82f, 0.95f), Shadow = Black(0.78f, 0.8f, 1.4f) });

    /// <summary>After any change of the character: the frame, the buffs beside it and the bars along the lower edge.</summary>
    public void RefreshPlayerMiniInfo() => RefreshStatsBar();

    void RefreshStatsBar()
    {
        // With no character, nothing is touched, and the frame keeps what it last showed.
        if (CharData is not { } character) return;
        var stats = World.Stats;
        ShowFace(character);
        ShowLeaderMark();

        float hp = Share(character.hp, character.maxHp), mp = Share(character.mp, character.maxMp);
        // The dead have no health left but get no warning, so all three signs also test for death.
        _pmiLowHpWarnGlow.Node.SetActive(hp < LowShare && !stats.IsDead);
        _pmiHpCautionImg.Node.SetActive(hp < LowShare && !stats.IsDead);
        _pmiMpCautionImg.Node.SetActive(mp < LowShare && !stats.IsDead);
        (_pmiHpFill.Fill, _pmiMpFill.Fill) = (hp, mp);
        PlayerText.Show(_pmiNameText, character.characterName);
        _pmiLvText.Write($"{QelLocalization.LevelMark}{character.level}");
        // Rounded for display only, while the bars use the exact share; health of 0.4 therefore
        // reads 0.
        _pmiHpText.Write($"{MathF.Round(character.hp):0} / {MathF.Round(character.maxHp):0}");
        _pmiMpText.Write($"{MathF.Round(character.mp):0} / {MathF.Round(character.maxMp):0}");
        _pmiPlusBtn.Node.SetActive(character.statPoints > 0);

        // Safe to call in mid-berserk, because ShowRestingOrbs returns before it touches the orbs.
        ShowRestingOrbs(stats);
        RefreshPmiCInfoDropdown();
        RefreshExperience(character);
        RefreshBottomBarTelemetry();
        RefreshMailboxHudBadge();
        RefreshBuffStrip();
    }

    /// <summary>
    /// Called from the party refresh as well, since leadership can change while the character does
    /// not.
    /// </summary>
    void ShowLeaderMark()
    {
        string leader = MenuFeatures.ActivePartyLeader;
        // The length test keeps the mark off when there is no leader, even if the character's name
        // were empty too.
        _pmiPartyLeaderMark.Node.SetActive(leader.Length > 0 && leader == CharData?.characterName);
    }

    /// <summary>A face and a people are for life.</summary>
    void ShowFace(QelSavedCharacter character)
    {
        // Only a different object gets past this. Changing race or gender inside the same object
        // would not repaint the face.
        if (ReferenceEquals(character, _pmiShown)) return;
        _pmiShown = character;
        // Here and in the lookups below, a picture that is not found leaves the previous one in
        // place.
        if (GetCharacterPortraitSprite(character) is { } face) _pmiPortrait.Sprite = face;
        // Builds the ending of the picture's name: "_eu_woman" for a European woman, "_woman" for
        // another woman, nothing for a man who is not European.
        string who = (IsEuropean ? "_eu" : "") + (Races.IsWoman(character.gender) ? "_woman" : "");
        if (UiSp($"interface/underbar/{CharacterIcon}{who}.png") is { } shortcut) _characterShortcut.Sprite = shortcut;
        Windows.ShowFace(who);
        if (PmiSp(IsEuropean ? "com_kindred_europe" : "com_kindred_china") is { } race) _pmiRaceMark.Sprite = race;
    }

    void AnimatePlayerFrame(QelPlayerStats stats)
    {
        // Unscaled time, so the warnings do not depend on the game's time scale.
        double now = Clock.UnscaledNow;
        // The sine is brought to 0 to 1 and then to an alpha between 0.28 and 0.72, with one pulse
        // taking just under a second.
        if (_pmiLowHpWarnGlow.Node.IsActiveSelf)
            _pmiLowHpWarnGlow.Color = new(1, 1, 1, (float)(Math.Sin(now * 6.5) * 0.5 + 0.5) * 0.44f + 0.28f);
        // Ten frames a second. The number starts again at 1000, which keeps it small before the
        // conversion to int.
        ShowFrame(_pmiHpCautionImg, _pmiHpCautionFrames, (int)(now * 10 % 1000));
        ShowFrame(_pmiMpCautionImg, _pmiMpCautionFrames, (int)(now * 10 % 1000));
        AnimateBerserk(stats);
    }

    static void ShowFrame(Image image, Sprite[] frames, int number)
    {
        // The length test must come first, as the remainder by zero would throw. Numbers past the
        // end wrap: 13 in a sheet of 8 shows frame 5.
        if (frames.Length > 0 && image.Node.IsActiveSelf) image.Sprite = frames[number % frames.Length];
    }

    /// <summary>Only a face that moves could show it, and this one is painted.</summary>
    public void TriggerPortraitHurt(float seconds) { }
}
