/*
 * Builds the round quick slots of the HUD, pages through them and keeps icons, counts and
 * cooldowns up to date. The same buttons serve each page: SlotAt adds the page's offset to a
 * button's index, and the entry is looked up in the character's saved quickSlots. Page changes go
 * through SetQuickPage, which ends in RefreshQuickBar and redraws the lot. Between such redraws
 * TickCooldowns and RecountItems touch just the parts that change by themselves. BuildQuickSlots
 * has to fill _quickBtns before a slot can be used or drawn.
 */
namespace Client;

// Twelve slots of three pages: two rows of skills, and a row of items above them. A tap uses what lies there, a right click takes it out.
public sealed partial class QelWorldHudUI
{
    const int Pages = QuickSlotRows.Pages;

    static readonly Color CountColor = new(1, 0.96f, 0.74f), NoneLeft = new(1, 0.45f, 0.42f), Dimmed = new(0.45f, 0.45f, 0.45f, 0.65f);

    /// <summary>A slot, and what of it changes while something cools down.</summary>
    sealed record QuickSlot(RoundSlot Look, Graphic Plus, Image Cd, UiNode CdHand, TextBlock CdText);

    readonly List<QuickSlot> _quickBtns = [];
    int _quickPage;
    double _cdUiPollAt;
    /// <summary>
    /// Wheel movement that has not yet made up a whole notch, carried over to the next call.
    /// </summary>
    float _wheelLeft;
    TextBlock _pageCycleText = null!;

    public int CurrentQuickPage => _quickPage;

    int SlotAt(int visualIdx) => visualIdx + QelWorldManager.QuickSlotsPerPage * _quickPage;

    void BuildQuickSlots(UiNode parent)
    {
        for (int i = 0; i < QelWorldManager.QuickSlotsPerPage; i++)
        {
            int row = i / QelWorldManager.QuickSlotsPerRow, column = i % QelWorldManager.QuickSlotsPerRow;
            // Each row stands 54 higher and 14 further right than the one below: row 0, column 0
            // is at (-362, 46), and row 1, column 1 at (-294, 100).
            _quickBtns.Add(BuildQuickSlot(parent, i, new(-362 + 14 * row + 54 * column, 46 + 54 * row)));
        }
    }

    QuickSlot BuildQuickSlot(UiNode parent, int number, Vector2 at)
    {
        // Filled by the callback that is given to RoundSlot. The constructor has to run it before
        // it returns, or the record built at the end would hold null and SyncSlotVisual would fail
        // on it.
        Graphic plus = null!;
        bool isForSkill = !QelWorldManager.IsQuickSlotItemRow(number);
        var look = new RoundSlot(parent, $"MobSlot_{number}", at, 50, isForSkill, node =>
        {
            if (MobileHudSp("ic_plus") is { } sign) plus = AddQelSprite(Centred(node, "Plus", new(28)), sign, Color.White, false);
            else (plus = CentredText(node, "Plus", default, new(50), 17, new(0.95f, 0.96f, 0.98f, 0.85f), 0)).Rect.FillParent();
        });
        // The dark sector starts with a fill of 0, so nothing is covered until a cooldown is
        // applied.
        var dark = AddQelSprite(UiNode.Fill(look.Mask, "Cd"), GetPureCircleMaskSprite(), new(0, 0, 0, 0.72f), false);
        (dark.Kind, dark.Fill) = (ImageKind.FilledRound, 0);
        var hand = UiNode.Hang(look.Mask, "CdHand", new(0.5f), default, new(1.6f, 25), new(0.5f, 0));
        AddQelSprite(hand, null, Color.White, false).Color = new(1, 0.94f, 0.62f, 0.92f);
        hand.SetActive(false);
        var key = look.Text("KeyTag", 9, TextAlign.UpperCentre, new(1, 0.94f, 0.72f, 0.82f), 1);
        key.Text = QelKeybindStore.FormatKeyLabel(QelPlayerController.QuickSlotKeys[number]);
        key.Rect.SetOffsets(default, new(0, -3));
        var text = look.Text("CdText", 15, TextAlign.MiddleCentre, new(1, 0.97f, 0.8f), 1.1f);

        // The handlers keep the button's index, not the saved slot. SlotAt runs when they fire, so
        // they follow the page that is shown then.
        AddClick(look.Node, () => UseSlot(number));
        look.Node.Add<QelPointerRightClick>().OnRightClick = () =>
        {
            if (World) World.ClearQuickSlot(SlotAt(number));
        };
        var handler = look.Node.Add<QelQuickSlotHandler>();
        handler.Initialize(this, number, look.Ground, look.Icon);
        _quickSlotHandlers.Add(handler);
        ExplainSlot(look.Node, () => FindQuickSlotEntry(CharData, SlotAt(number)), () => QelWorldManager.EmptySlot(number));
        return new(look, plus, dark, hand, text);
    }

    void UseSlot(int visualIdx)
    {
        if (World && _quickBtns[visualIdx].Look.Node.IsActive) World.UseQuickSlot(SlotAt(visualIdx));
    }

    public void SetQuickPage(int page)
    {
        // Wraps in both directions, since % keeps the sign in C#. With three pages, -1 becomes (-1
        // + 3) % 3 = 2, and 3 becomes 0.
        _quickPage = (page % Pages + Pages) % Pages;
        _pageCycleText.Text = $"{_quickPage + 1}";
        RefreshQuickBar();
    }

    /// <summary>By the key. In a fight empty pages are passed over.</summary>
    public void TurnQuickPage()
    {
        int next = _quickPage + 1;
        // The bound stops the search after one full round, at the present page. From page 0 of
        // three with both others empty, next runs 1, 2, 3, and 3 wraps to page 0 again.
        if (World.Combat is var combat && combat && combat.IsFighting) while (next < _quickPage + Pages && IsEmptyPage(next % Pages)) next++;
        SetQuickPage(next);
    }

    /// <summary>
    /// Without a character the result is null, which is not true, so the page counts as empty.
    /// </summary>
    bool IsEmptyPage(int page) => CharData?.quickSlots.Exists(entry => entry.slot / QelWorldManager.QuickSlotsPerPage == page) != true;

    /// <summary>For who chose in the options that the wheel is for the slots. A touchpad tells parts of a notch.</summary>
    void TurnPagesByWheel()
    {
        if (!World.WorldCam || !World.WorldCam.WheelControlsQuickSlot) return;
        // Leaving before the wheel is added keeps scrolling over other UI from piling up and
        // turning pages later.
        if (UiEvents.IsPointerOverUi && !IsScreenPointOverQuickBar(Input.MousePosition)) return;
        _wheelLeft += Input.Wheel;
        // The cast cuts towards zero, so both directions behave alike. Three moves of 0.4 make
        // 1.2: one notch is used and 0.2 stays. A positive notch goes back a page.
        int notches = (int)_wheelLeft;
        if (notches == 0) return;
        _wheelLeft -= notches;
        SetQuickPage(_quickPage - notches);
    }

    /// <summary>After any change of what lies in the slots or in the bag.</summary>
    public void RefreshQuickBar()
    {
        if (CharData is not { } character) return;
        RefreshMainAttackWeaponIcon(character);
        for (int i = 0; i < _quickBtns.Count; i++) SyncSlotVisual(character, i);
        RefreshWeaponSlots(character);
    }

    void SyncSlotVisual(QelSavedCharacter character, int visualIdx)
    {
        var slot = _quickBtns[visualIdx];
        var entry = FindQuickSlotEntry(character, SlotAt(visualIdx));
        slot.Plus.IsEnabled = entry == null;
        var item = entry != null && !IsSkill(entry) ? QelWorldDatabase.Instance.GetItem(entry.refId) : null;
        string? icon = entry == null ? null : IsSkill(entry) ? QelWorldDatabase.Instance.GetSkill(entry.refId)?.icon : item?.icon;
        // Show comes before the count because it sets the icon to white; ShowHowMany may then dim
        // it.
        slot.Look.Show(IconOf(icon), Color.White);
        if (entry == null || IsSkill(entry)) slot.Look.ShowCount(null);
        else ShowHowMany(character, slot.Look, item, entry.refId);
        UpdateSlotCd(entry, slot);
    }

    static void ShowHowMany(QelSavedCharacter character, RoundSlot look, QelGameItemDef? item, int itemId)
    {
        int count = CountInventoryItemTotal(character, itemId);
        // An item that has run out keeps its slot and icon, but dimmed, so the player sees what
        // belongs there.
        if (look.Icon.Sprite != null) look.Icon.Color = count < 1 ? Dimmed : Color.White;
        look.Count.Color = count < 1 ? NoneLeft : CountColor;
        // A lone item that does not stack gets no number. With a maxStack of 1, a count of 1 or 0
        // is hidden and 2 is shown; a stackable item shows even 0.
        look.ShowCount(item != null && (item.maxStack > 1 || count > 1) ? count : null);
    }

    static bool IsSkill(QelQuickSlotEntry entry) => entry.kind == "skill";

    public static int CountInventoryItemTotal(QelSavedCharacter? ch, int itemId)
    {
        int count = 0;
        // Adds up the stacks in the bag, so 20 and 5 of one id give 25. A null character or an id
        // of 0 or below gives 0.
        if (ch != null && itemId > 0) foreach (var entry in ch.inventory) if (entry.itemId == itemId) count += entry.count;
        return count;
    }

    public static QelQuickSlotEntry? FindQuickSlotEntry(QelSavedCharacter? ch, int slotIdx)
    {
        if (ch == null) return null;
        // The index is first translated by HomeOf against the saved slots, so callers pass the
        // plain result of SlotAt. If several entries share a slot, the first wins.
        slotIdx = QuickSlotRows.HomeOf(ch.quickSlots, slotIdx);
        foreach (var entry in ch.quickSlots) if (entry.slot == slotIdx) return entry;
        return null;
    }

    void TickCooldowns(QelSavedCharacter character)
    {
        if (!IsDue(ref _cdUiPollAt, 0.05)) return;
        // Reads the entries afresh for the page in view, so a cooldown follows its entry and not
        // the button.
        for (int i = 0; i < _quickBtns.Count; i++) UpdateSlotCd(FindQuickSlotEntry(character, SlotAt(i)), _quickBtns[i]);
        Windows.UpdateInvCooldowns();
    }

    void UpdateSlotCd(QelQuickSlotEntry? entry, QuickSlot slot)
    {
        // These need starting values, since an empty slot or a missing world skips both lookups.
        // The slot is then drawn as not cooling down, which also clears what an earlier entry
        // left.
        float left = 0, total = 0;
        bool isOn = entry != null && World && (IsSkill(entry)
            ? World.Combat && World.Combat.TryGetSkillCooldown(QelWorldDatabase.Instance.GetSkill(entry.refId), out left, out total)
            : World.TryGetItemCooldown(QelWorldDatabase.Instance.GetItem(entry.refId), out left, out total));
        Cooldown.ApplyCooldownVisual(isOn, left, total, slot.Cd, slot.CdHand, slot.CdText);
    }

    /// <summary>The same look for an item in a window, which brings its own mask, hand and text.</summary>
    public void UpdateItemCooldownVisual(QelGameItemDef? item, Image? cdMask, UiNode? cdHand, TextBlock? cdText)
    {
        // The mask is required, while hand and text may be missing, as ApplyCooldownVisual checks
        // those two itself.
        if (!cdMask) return;
        float left = 0, total = 0;
        bool isOn = item != null && World && World.TryGetItemCooldown(item, out left, out total);
        Cooldown.ApplyCooldownVisual(isOn, left, total, cdMask, cdHand, cdText);
    }

    /// <summary>Items come and go without anybody telling.</summary>
    void RecountItems(QelSavedCharacter character)
    {
        // Updates just number and dimming of item slots. Icons and plus signs stay as the last
        // SyncSlotVisual left them.
        for (int i = 0; i < _quickBtns.Count; i++)
            if (FindQuickSlotEntry(character, SlotAt(i)) is { } entry && !IsSkill(entry))
                ShowHowMany(character, _quickBtns[i].Look, QelWorldDatabase.Instance.GetItem(entry.refId), entry.refId);
    }
}
