/*
 * Keeps a foldable list of the player's companions, with a header and a hint for when nobody else
 * is there. BuildQuickPartyHud must run before the rest, as it fills the fields they use.
 * RefreshQuickPartyHud deals the members out to the cards anew, while TickParty, between
 * refreshes, advances the party's data and repaints the cards already bound. Presses return
 * through ChooseMember and CallMember, which act on what the card holds at that moment.
 */
namespace Client;

// Those who hunt with the player, below the player's own frame.
public sealed partial class QelWorldHudUI
{
    /// <summary>
    /// The player's own entry is skipped, so seven cards serve a party of eight. The second column
    /// takes the last three.
    /// </summary>
    const int PartyCards = 7, CardsInColumn = 4;
    const float QuickPartySlotScale = 0.84f, QuickPartySlotStrideCompact = 38.5f, QuickPartySlotStrideWithBuffs = 50, QuickPartyColStepX = 124,
        QuickPartyHdrW = 124, PartyLeft = 6;

    readonly PartyCard[] _quickPartySlots = new PartyCard[PartyCards];
    UiNode _quickPartyRoot = null!, _quickPartySoloHintGo = null!;
    Image _quickPartyModeImg = null!;
    TextBlock _quickPartyHdrText = null!, _quickPartySoloHint = null!, _quickPartyCollapseTxt = null!;
    bool _quickPartyCollapsed;
    /// <summary>
    /// When each poll is next due; IsDue receives them by reference, so the two rhythms run
    /// independently.
    /// </summary>
    double _partyProxPollAt, _partyVitalPollAt;

    void BuildQuickPartyHud()
    {
        var root = _quickPartyRoot = CreateChildRect(_hudRoot, "QuickPartyHud", PartyLeft, 85, 130, 240);
        // Places and sizes inside the list are given before this scaling: a card 122 wide appears
        // about 102 wide.
        root.Scale = new(QuickPartySlotScale);
        root.Add<Canvas>();
        root.Add<Image>().Color = Color.Clear;
        BuildPartyHeader(CreateChildRect(root, "QpHeader", 2, 0, QuickPartyHdrW, 19));

        _quickPartySoloHintGo = CreateChildRect(root, "SoloHint", 2, 21, QuickPartyHdrW, 22);
        _quickPartySoloHintGo.Add<Image>().Color = new(0.055f, 0.068f, 0.088f, 0.84f);
        AddGoldBorder(_quickPartySoloHintGo, new(0.42f, 0.44f, 0.36f, 0.78f));
        AddClick(_quickPartySoloHintGo, () => ToggleWindow("party"));
        _quickPartySoloHint = MakeSharpText(_quickPartySoloHintGo, "Txt", new(4, -2), new(116, 18), 8, TextAlign.MiddleCentre, new(0.76f, 0.92f, 1));
        // The cards are made once and rebound later, so their handlers must not hold on to a
        // member. A free card answers the tooltip with two empty strings.
        for (int i = 0; i < PartyCards; i++)
            _quickPartySlots[i] = new(this, root, i, ChooseMember, _ => ToggleWindow("party"), CallMember, card => card.Member is { } member
                ? (PartyTexts.Title(member, IsLeader(member)), PartyTexts.About(member))
                : ("", ""));
        root.SetActive(false);
    }

    void BuildPartyHeader(UiNode header)
    {
        header.Add<Image>().Color = new(0.06f, 0.07f, 0.09f, 0.86f);
        AddGoldBorder(header, new(0.56f, 0.5f, 0.3f, 0.86f));
        AddQelSprite(CreateChildRect(header, "BtnLock", 2, 2, 15, 15), UiSp("interface/ifcommon/quickparty_move_lock.png"), Color.White, false);
        _quickPartyModeImg = AddQelSprite(CreateChildRect(header, "ModeIcon", 19, 3, 12, 12), UiSp("interface/party/pt_association.png"),
            Color.White, false);
        var open = CreateChildRect(header, "BtnOpenParty", 32, 0, 72, 19);
        open.Add<Image>().Color = Color.Clear;
        AddClick(open, () => ToggleWindow("party"));
        _quickPartyHdrText = MakeSharpText(open, "Label", new(2, -1), new(70, 17), 9, TextAlign.MiddleLeft, new(1, 0.93f, 0.58f), bold: true);
        (_quickPartyHdrText.Wraps, _quickPartyHdrText.BestFit) = (false, (12, 18));
        var fold = CreateChildRect(header, "BtnCollapse", 107, 2, 15, 15);
        fold.Add<Image>().Color = new(0.14f, 0.16f, 0.2f, 0.9f);
        AddClick(fold, () =>
        {
            // Folding changes which cards are bound as well as the arrow, hence the full refresh.
            _quickPartyCollapsed = !_quickPartyCollapsed;
            RefreshQuickPartyHud();
        });
        _quickPartyCollapseTxt = MakeSharpText(fold, "Arrow", new(0, -1), new(15, 13), 8, TextAlign.MiddleCentre,
            new(0.92f, 0.94f, 0.98f), bold: true);
    }

    /// <summary>
    /// Members are matched by name here, as they are for the chosen one and for the player's own
    /// entry.
    /// </summary>
    bool IsLeader(QelPartyMemberInfo member) => member.name == MenuFeatures.ActivePartyLeader;

    /// <summary>After any change of the party, of who is chosen in it, or of the options about it.</summary>
    public void RefreshQuickPartyHud()
    {
        var party = MenuFeatures;
        // Comes before the early return, so that the mark on the player's own frame is also
        // updated when the party has ended.
        ShowLeaderMark();
        _quickPartyRoot.SetActive(party.HasActiveParty);
        if (!party.HasActiveParty) return;
        // Called before the cards are painted, so they show what it leaves in the members. It gets
        // 0 here, where TickParty passes its interval of 0.25.
        party.UpdatePartyMemberProximity(0);
        _quickPartyHdrText.Text = $"Tổ đội ({party.ActivePartyMembers.Count}/{party.ActivePartyMaxMembers})";
        _quickPartyModeImg.Sprite = UiSp($"interface/party/pt_{(party.ActivePartyExpShare ? "association" : "eachone")}.png");
        _quickPartyCollapseTxt.Text = _quickPartyCollapsed ? "▼" : "▲";
        QelLocalization.MarkUiDirty();

        float step = QelWorldWindowsUI.OptShowPartyBuffs ? QuickPartySlotStrideWithBuffs : QuickPartySlotStrideCompact;
        // Counts the cards handed out and is also the next free place. Folded, it stays 0, so the
        // loop below frees every card; companions beyond the seventh are not shown.
        int used = 0;
        foreach (var member in party.ActivePartyMembers)
            if (!_quickPartyCollapsed && used < PartyCards && member.name != CharData?.characterName) ShowMember(member, used++, step);
        for (int i = used; i < PartyCards; i++) _quickPartySlots[i].Bind(null, false, null);
        _quickPartySoloHint.Text = $"Chờ đồng đội... ({QelKeybindStore.LabelOf("party")})";
        _quickPartySoloHintGo.SetActive(used == 0 && !_quickPartyCollapsed);
        // The area follows the cards. Six companions with buffs need two columns, 254 wide and 4 ×
        // 50 + 28 = 228 high; two without buffs need 130 by 105.
        _quickPartyRoot.ExtraSize = new(used > CardsInColumn ? 130 + QuickPartyColStepX : 130,
            _quickPartyCollapsed ? 20 : used == 0 ? 46 : step * Math.Min(used, CardsInColumn) + 28);
    }

    void ShowMember(QelPartyMemberInfo member, int place, float step)
    {
        var card = _quickPartySlots[place];
        // Integer division gives the column and the remainder the row: place 5 is column 1, row 1,
        // so x is 127 and y is 22 plus one step.
        card.Node.PlaceTopLeft(3 + place / CardsInColumn * QuickPartyColStepX, 22 + place % CardsInColumn * step, 122, 50);
        card.Bind(member, member.name == MenuFeatures.SelectedQuickPartyMember, QelMenuFeatureWindowsUI.GetPartyMemberPortrait(member, CharData));
        card.ApplyQuickPartySlotProximityVisuals(IsLeader(member));
        ShowBuffs(card, member);
    }

    void ShowBuffs(PartyCard card, QelPartyMemberInfo member)
    {
        bool showBuffs = QelWorldWindowsUI.OptShowPartyBuffs;
        card.Buffs.Node.SetActive(showBuffs);
        if (showBuffs) card.Buffs.PopulateQuickPartyMemberBuffIcons(member, World.Stats.ActiveBuffs);
    }

    void ChooseMember(PartyCard card)
    {
        // The member is kept in a local, because the refresh below may bind this card to somebody
        // else before the toast is written.
        if (card.Member is not { } member) return;
        QelAudioManager.Instance.PlayUiClick();
        // Must precede the refresh, which reads the selection to light the right card.
        MenuFeatures.SelectQuickPartyMember(member.name);
        RefreshQuickPartyHud();
        ShowToast(PartyTexts.Chosen(member), logToChat: false);
    }

    void CallMember(PartyCard card)
    {
        // The pattern also fails for a free card, which then opens the window. The gathering call
        // is not told which card was pressed.
        if (card.Member is { isNear: false }) MenuFeatures.GatherPartyMembersNearPlayer();
        else ToggleWindow("party");
    }

    void TickParty()
    {
        // While the list is hidden, this method advances nothing. Folding leaves the root active,
        // so the data still moves on with no card bound.
        if (!_quickPartyRoot.IsActiveSelf) return;
        // Both are asked on every tick, so one being due never holds back the other; if they fall
        // together, the cards are repainted once.
        bool hasMoved = IsDue(ref _partyProxPollAt, 0.25), hasChanged = IsDue(ref _partyVitalPollAt, 1.4);
        if (hasMoved) MenuFeatures.UpdatePartyMemberProximity(0.25f);
        if (hasChanged) MenuFeatures.TickSimulatedPartyVitals();
        if (hasMoved || hasChanged) UpdateQuickPartyVitalsOnly();
        if (!hasChanged) return;
        foreach (var card in _quickPartySlots) if (card.Member is { } member) ShowBuffs(card, member);   // some have ended
    }

    void UpdateQuickPartyVitalsOnly()
    {
        foreach (var card in _quickPartySlots) if (card.Member is { } member) card.ApplyQuickPartySlotProximityVisuals(IsLeader(member));
    }
}
