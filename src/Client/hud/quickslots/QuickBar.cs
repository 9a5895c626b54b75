namespace Client;

/// <summary>
/// Twelve slots of three pages: two rows of skills, and a row of items above them. A tap uses what lies there, a right click takes it out. With them
/// the slots for weapons, and the button that turns the page.
/// </summary>
sealed partial class QuickBar
{
    const int Pages = QuickSlotRows.Pages;

    static readonly Color CountColor = new(1, 0.96f, 0.74f), NoneLeft = new(1, 0.45f, 0.42f), Dimmed = new(0.45f, 0.45f, 0.45f, 0.65f),
        Unknown = new(0.55f, 0.7f, 1, 0.8f);

    /// <summary>A slot, and what of it changes while something cools down.</summary>
    sealed record QuickSlot(RoundSlot Look, Graphic Plus, Image Cd, UiNode CdHand, TextBlock CdText);

    readonly List<QuickSlot> _slots = [];
    QelWorldHudUI _hud = null!;
    UiNode _rightHand = null!, _layer = null!;
    TextBlock _pageText = null!;
    double _cooldownsAt;
    float _wheelLeft;

    /// <summary>From 0 on.</summary>
    public int Page { get; private set; }

    QelWorldManager World => _hud.World;

    int SlotAt(int visualIdx) => visualIdx + QelWorldManager.QuickSlotsPerPage * Page;

    /// <param name="hud">What it belongs to.</param>
    /// <param name="rightHand">Everything for the right thumb lies here; it comes before the windows while something is dragged out of them.</param>
    public void Build(QelWorldHudUI hud, UiNode rightHand)
    {
        (_hud, _rightHand, _layer) = (hud, rightHand, (UiNode)rightHand.Parent!);
        for (int i = 0; i < QelWorldManager.QuickSlotsPerPage; i++)
        {
            int row = i / QelWorldManager.QuickSlotsPerRow, column = i % QelWorldManager.QuickSlotsPerRow;
            _slots.Add(BuildSlot(rightHand, i, new(-362 + 14 * row + 54 * column, 46 + 54 * row)));
        }
        BuildWeaponSlots(rightHand);
        var page = RoundButton(rightHand, "BtnPageCycle", "slot_plain", "ic_cycle_ring", new(-142, 46), 50, 42, () => ShowPage(Page + 1));
        _pageText = CentredText(page.Rect, "PageNum", default, new(26), 15, Color.White, 1.35f);
        _pageText.Text = "1";
        BuildAttackButton(rightHand);
    }

    QuickSlot BuildSlot(UiNode parent, int number, Vector2 at)
    {
        Graphic plus = null!;
        bool isForSkill = !QelWorldManager.IsQuickSlotItemRow(number);
        var look = new RoundSlot(parent, $"MobSlot_{number}", at, 50, isForSkill, node =>
        {
            if (MobileHudSp("ic_plus") is { } sign) plus = AddQelSprite(Centred(node, "Plus", new(28)), sign, Color.White, false);
            else (plus = CentredText(node, "Plus", default, new(50), 17, new(0.95f, 0.96f, 0.98f, 0.85f), 0)).Rect.FillParent();
        });
        var dark = AddQelSprite(UiNode.Fill(look.Mask, "Cd"), GetPureCircleMaskSprite(), new(0, 0, 0, 0.72f), false);
        (dark.Kind, dark.Fill) = (ImageKind.FilledRound, 0);
        var hand = UiNode.Hang(look.Mask, "CdHand", new(0.5f), default, new(1.6f, 25), new(0.5f, 0));
        AddQelSprite(hand, null, Color.White, false).Color = new(1, 0.94f, 0.62f, 0.92f);
        hand.SetActive(false);
        var key = look.Text("KeyTag", 9, TextAlign.UpperCentre, new(1, 0.94f, 0.72f, 0.82f), 1);
        key.Text = QelKeybindStore.FormatKeyLabel(QelPlayerController.QuickSlotKeys[number]);
        key.Rect.SetOffsets(default, new(0, -3));
        var text = look.Text("CdText", 15, TextAlign.MiddleCentre, new(1, 0.97f, 0.8f), 1.1f);

        AddClick(look.Node, () => UseSlot(number));
        look.Node.Add<QelPointerRightClick>().OnRightClick = () => World.ClearQuickSlot(SlotAt(number));
        var handler = look.Node.Add<QelQuickSlotHandler>();
        handler.Initialize(_hud, number, look.Ground, look.Icon);
        _places.Add(handler);
        return new(look, plus, dark, hand, text);
    }

    void UseSlot(int visualIdx)
    {
        if (_slots[visualIdx].Look.Node.IsActive) World.UseQuickSlot(SlotAt(visualIdx));
    }

    public void ShowPage(int page)
    {
        Page = (page % Pages + Pages) % Pages;
        _pageText.Text = $"{Page + 1}";
        Refresh();
    }

    /// <summary>For who chose in the options that the wheel is for the slots. A touchpad tells parts of a notch.</summary>
    public void TurnPagesByWheel()
    {
        if (!World.WorldCam || !World.WorldCam.WheelControlsQuickSlot) return;
        if (UiEvents.IsPointerOverUi && !Covers(Input.MousePosition)) return;
        _wheelLeft += Input.Wheel;
        int notches = (int)_wheelLeft;
        if (notches == 0) return;
        _wheelLeft -= notches;
        ShowPage(Page - notches);
    }

    /// <summary>After any change of what lies in the slots or in the bag.</summary>
    public void Refresh()
    {
        if (_hud.CharData is not { } character) return;
        RefreshMainAttackWeaponIcon();
        for (int i = 0; i < _slots.Count; i++) SyncSlotVisual(character, i);
        RefreshWeaponSlots(character);
    }

    void SyncSlotVisual(QelSavedCharacter character, int visualIdx)
    {
        var slot = _slots[visualIdx];
        var entry = EntryAt(character, SlotAt(visualIdx));
        slot.Plus.IsEnabled = entry == null;
        var item = entry != null && !IsSkill(entry) ? QelWorldDatabase.Instance.GetItem(entry.refId) : null;
        string? icon = entry == null ? null : IsSkill(entry) ? QelWorldDatabase.Instance.GetSkill(entry.refId)?.icon : item?.icon;
        slot.Look.Show(IconOf(icon), Color.White);
        if (entry != null && IsSkill(entry) && slot.Look.Icon.Sprite == null) slot.Look.Icon.Color = Unknown;
        if (entry == null || IsSkill(entry)) slot.Look.ShowCount(null);
        else ShowHowMany(character, slot.Look, item, entry.refId);
        UpdateSlotCd(entry, slot);
    }

    static void ShowHowMany(QelSavedCharacter character, RoundSlot look, QelGameItemDef? item, int itemId)
    {
        int count = CountOf(character, itemId);
        if (look.Icon.Sprite != null) look.Icon.Color = count < 1 ? Dimmed : Color.White;
        look.Count.Color = count < 1 ? NoneLeft : CountColor;
        look.ShowCount(item != null && (item.maxStack > 1 || count > 1) ? count : null);
    }

    static bool IsSkill(QelQuickSlotEntry entry) => entry.kind == "skill";

    /// <summary>How many of an item are in the bag.</summary>
    public static int CountOf(QelSavedCharacter? ch, int itemId)
    {
        int count = 0;
        if (ch != null && itemId > 0) foreach (var entry in ch.inventory) if (entry.itemId == itemId) count += entry.count;
        return count;
    }

    public static QelQuickSlotEntry? EntryAt(QelSavedCharacter? ch, int slotIdx)
    {
        if (ch == null) return null;
        foreach (var entry in ch.quickSlots) if (entry.slot == slotIdx) return entry;
        return null;
    }

    public void TickCooldowns(QelSavedCharacter character)
    {
        if (!IsDue(ref _cooldownsAt, 0.05)) return;
        for (int i = 0; i < _slots.Count; i++) UpdateSlotCd(EntryAt(character, SlotAt(i)), _slots[i]);
        _hud.Windows.UpdateInvCooldowns();
    }

    void UpdateSlotCd(QelQuickSlotEntry? entry, QuickSlot slot)
    {
        float left = 0, total = 0;
        bool isOn = entry != null && (IsSkill(entry)
            ? World.Combat.TryGetSkillCooldown(QelWorldDatabase.Instance.GetSkill(entry.refId), out left, out total)
            : World.TryGetItemCooldown(QelWorldDatabase.Instance.GetItem(entry.refId), out left, out total));
        Cooldown.ApplyCooldownVisual(isOn, left, total, slot.Cd, slot.CdHand, slot.CdText);
    }

    /// <summary>The same look for an item in a window, which brings its own mask, hand and text.</summary>
    public void ShowItemCooldown(QelGameItemDef? item, Image? cdMask, UiNode? cdHand, TextBlock? cdText)
    {
        if (!cdMask) return;
        float left = 0, total = 0;
        bool isOn = item != null && World && World.TryGetItemCooldown(item, out left, out total);
        Cooldown.ApplyCooldownVisual(isOn, left, total, cdMask, cdHand, cdText);
    }

    /// <summary>Items come and go without anybody telling.</summary>
    public void RecountItems(QelSavedCharacter character)
    {
        for (int i = 0; i < _slots.Count; i++)
            if (EntryAt(character, SlotAt(i)) is { } entry && !IsSkill(entry))
                ShowHowMany(character, _slots[i].Look, QelWorldDatabase.Instance.GetItem(entry.refId), entry.refId);
    }
}
