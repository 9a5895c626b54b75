namespace Client;

// Whom the player has chosen, at the top: a monster with its rank and what ails it, or a person. A press on the frame attacks or talks.
public sealed partial class QelWorldHudUI
{
    const float TargetWidth = 247.8f, TargetHeight = 53.55f, MonsterHeight = 81.9f;

    /// <summary>A dull inlay of the frame stands where monsters have their health: nobody fights with people.</summary>
    static readonly Color Peaceful = new(0.3f, 0.2f, 0.16f, 0.9f);

    Group _targetGroup = null!;
    UiNode _targetWin = null!, _targetFrameRt = null!, _targetSpecialRowGo = null!, _targetGradeWrap = null!, _targetDebuffRt = null!;
    Image _targetFrameImg = null!, _targetGemImg = null!, _targetGradeIconImg = null!, _targetHpFill = null!;
    TextBlock _targetNameText = null!, _targetLevelText = null!, _targetSubText = null!, _targetHpText = null!;
    int _targetHpPct = -1;   // as it is written

    void BuildTargetWindow()
    {
        _targetWin = UiNode.Hang(_hudRoot, "TargetWindow", new(0.5f, 1), new(0, -8), new(TargetWidth, TargetHeight));
        _targetWin.Add<Canvas>();
        _targetGroup = _targetWin.Add<Group>();
        var frame = _targetFrameRt = CreateChildRect(_targetWin, "TwFrame", 0, 0, TargetWidth, TargetHeight);
        _targetFrameImg = AddQelSprite(frame, TargetSp("tw_common_2009", "tw_type1"), Color.White, raycast: true);
        AddClick(frame, OnTargetActionClick).Tints = ButtonTints.None;
        _targetGemImg = AddQelSprite(CreateChildRect(frame, "Gem", 7.56f, 4.83f, 21.42f, 21.42f), null, Color.White, false);
        _targetGemImg.Color = Color.White;
        _targetNameText = TargetText(CreateChildRect(frame, "Name", 35.7f, 6.3f, 182.7f, 19.95f), 22, TextAlign.MiddleCentre);

        var close = CreateChildRect(frame, "Close", 226.275f, 9.03f, 16.8f, 16.8f);
        AddQelSprite(close, UiSp("interface/ifcommon/com_windowclose.png"), Color.White, raycast: true);
        QelUiFactory.ApplyButtonSpriteState(AddClick(close, () => Order(player => player.ClearTarget())), "interface/ifcommon/com_windowclose.ddj");
        _targetHpFill = AddQelSprite(CreateChildRect(frame, "TargetHp", 14.7f, 38.85f, 218.4f, 4.2f), TargetSp("tw_hp_208", "tw_hp"), Color.White,
            false);
        _targetHpFill.Kind = ImageKind.FilledFromLeft;
        BuildTargetRank(frame);

        _targetDebuffRt = CreateChildRect(_targetWin, "TargetDebuffs", 8.4f, MonsterHeight + 2.1f, 231, 26);
        var row = _targetDebuffRt.Add<Row>();
        (row.Spacing, row.Align) = (3, TextAlign.MiddleLeft);
        for (int i = 0; i < _targetDebuffs.Length; i++) _targetDebuffs[i] = new(this, _targetDebuffRt);
        _targetWin.SetActive(false);
    }

    void BuildTargetRank(UiNode frame)
    {
        var special = _targetSpecialRowGo = CreateChildRect(frame, "SpecialMobRow", 6.3f, 52.5f, 235.2f, 25.2f);
        _targetLevelText = TargetText(CreateChildRect(special, "MobLevel", 34, 4.2f, 48.3f, 16.8f), 20, TextAlign.MiddleLeft);
        _targetHpText = TargetText(CreateChildRect(special, "MobHealth", 174, 4.2f, 42, 16.8f), 20, TextAlign.MiddleRight);
        _targetHpText.Node.Add<QelSkipLocalizationTag>();
        var centre = Centred(special, "GradeCenterRow", new(168, 18.9f), new(18.9f, -0.525f));
        var row = centre.Add<Row>();
        (row.Spacing, row.Align) = (4.2f, TextAlign.MiddleCentre);
        _targetGradeIconImg = AddQelSprite(new("GradeIcon", centre) { Size = new(16.8f) }, null, Color.White, false);
        _targetGradeIconImg.KeepsAspect = true;
        _targetGradeIconImg.Color = Color.White;
        _targetGradeWrap = new("GradeTextWrap", centre) { Size = new(92.4f, 16.8f) };
        _targetSubText = TargetText(_targetGradeWrap, 21, TextAlign.MiddleCentre);
        _targetSubText.Node.Add<QelSkipLocalizationTag>();
    }

    /// <summary>Over the whole room, at half scale; what is too long gets smaller.</summary>
    static TextBlock TargetText(UiNode room, float size, TextAlign align)
    {
        var node = new UiNode("Txt", room) { Scale = new(0.5f) };
        node.SetAnchors(new(-0.5f), new(1.5f));
        node.SetOffsets(default, default);
        var text = node.Add<TextBlock>();
        QelUiFactory.ApplyAuthenticOverheadTextStyle(text, size, Color.White);
        (text.Align, text.BestFit) = (align, (13, size));
        return text;
    }

    static Sprite? TargetSp(string key, string otherwise) =>
        QelUiFactory.GetTargetWindowSprite(key) ?? UiSp($"interface/targetwindow/{otherwise}.png");

    public void RefreshTargetWindow()
    {
        if (!Controller) return;
        var (monster, npc) = (Controller.SelectedMonster, Controller.SelectedNpc);
        bool isMonster = monster;
        _targetWin.SetActive(isMonster || npc);
        if (!_targetWin.IsActiveSelf) return;
        float height = isMonster ? MonsterHeight : TargetHeight;
        _targetWin.ExtraSize = _targetFrameRt.ExtraSize = new(TargetWidth, height);
        _targetSpecialRowGo.SetActive(isMonster);
        _targetFrameImg.Sprite = isMonster ? TargetSp("tw_special_2009", "tw_type2") : TargetSp("tw_common_2009", "tw_type1");
        (_targetHpFill.Sprite, _targetHpFill.Color) = isMonster ? (TargetSp("tw_hp_208", "tw_hp"), Color.White) : (null, Peaceful);
        RefreshTargetDebuffs(isMonster ? monster : null);
        if (isMonster) ShowMonster(monster!);
        else
        {
            (_targetNameText.Text, _targetNameText.Color) = (npc!.NpcDef.name, Color.White);
            _targetHpFill.Fill = 1;
            _targetGemImg.Sprite = TargetSp("tw_gem_npc", "tw_gem_npc");
        }
    }

    void ShowMonster(QelMonsterAI monster)
    {
        int level = monster.Def.level, own = CharData?.level ?? 1;
        string gem = QelUiFactory.GetMonsterGemKey(level, own);
        _targetGemImg.Sprite = TargetSp(gem, gem);
        (_targetNameText.Text, _targetNameText.Color) = (monster.Def.name, QelUiFactory.GetMonsterLevelColor(level, own));
        _targetLevelText.Text = QelLocalization.LevelMark + level;
        _targetGradeIconImg.Sprite = RankIcon(monster);
        _targetSubText.Text = QelLocalization.TranslateUiText(monster.TargetGradeLabelVi);
        _targetGradeWrap.Size = new(Math.Clamp(_targetSubText.PreferredWidth * 0.5f + 4, 42, 157.5f), 16.8f);
        ShowHealth(monster);
    }

    /// <summary>Who still lives has 1 % at least.</summary>
    void ShowHealth(QelMonsterAI monster)
    {
        float share = _targetHpFill.Fill = Share(monster.CurrentHp, monster.EffectiveMaxHp);
        int percent = (int)MathF.Ceiling(100 * share);
        if (percent == _targetHpPct) return;
        _targetHpPct = percent;
        _targetHpText.Text = $"{percent}%";
    }

    static Sprite? RankIcon(QelMonsterAI monster) => monster.JobSign ?? QelUiFactory.GetMobGradeIcon("mob_icon_" + (
        monster.IsUniqueBoss ? "unique"
        : monster.IsGiant || monster.IsPartyGiant ? "giant"
        : monster.IsChampion || monster.IsPartyChampion ? "champion"
        : monster.IsElite ? "elite"
        : monster.IsSubBoss ? "titan"
        : "normal"));

    void OnTargetActionClick()
    {
        if (!Controller) return;
        var player = Controller;
        if (!player.SelectedMonster) player.InteractWithNpcOrGate(player.SelectedNpc);
        else if (World.Combat) World.Combat.TryNormalAttack(player.SelectedMonster);
    }

    /// <summary>A monster that is shown, with the second row of the frame.</summary>
    QelMonsterAI? ShownMonster => _targetWin.IsActiveSelf && Controller ? Controller.SelectedMonster : null;

    void FollowTarget()
    {
        bool hasNews = _toastGo.IsActiveSelf || _sysFeedSlots[0].go.IsActiveSelf;
        bool isCovered = QelMobileWindowFitter.FreeAbove < TargetHeight || hasNews && NoticeTop < TargetHeight;
        (_targetGroup.Alpha, _targetGroup.BlocksHits) = (isCovered ? 0 : 1, !isCovered);   // half of it above a window, or under news, says nothing
        var monster = ShownMonster;
        if (!monster) return;
        ShowHealth(monster);
        if (monster.IsDead) Controller!.ClearTarget();
    }
}
