/*
 * Shows the companions that are out and lets the player pick one or flip its main behaviour.
 * RefreshCosHud is the full pass: it collects the items from the character, repairs the selection,
 * binds the cards and then paints their states. ShowCompanionStates is the light pass, which
 * TickCompanions repeats twice a second for values that drift, such as health and cargo. Clicks
 * come in through OpenCompanion and FlipCompanion, and both end in a full refresh.
 * BuildCosStatusHud must have run before any of these.
 */
namespace Client;

// Pets, mount and transport animal that are out: a card each, side by side below the ways to the windows.
public sealed partial class QelWorldHudUI
{
    /// <summary>
    /// Matches the four item ids that RefreshCosHud reads. A fifth id would need a higher number
    /// here, or its companion would get no card.
    /// </summary>
    const int MostCompanions = 4;

    readonly CompanionCard[] _companionCards = new CompanionCard[MostCompanions];
    readonly List<QelGameItemDef> _companions = new(MostCompanions);
    UiNode _cosHudRoot = null!;
    double _cosHudPollAt;

    /// <summary>Item of the companion that the player picked last; 0 = none.</summary>
    public int SelectedCosHudItemId { get; private set; }

    void BuildCosStatusHud()
    {
        _cosHudRoot = UiNode.Hang(_hudRoot, "CosStatusHud", Vector2.One, new(-172, -72), new(96, 64));
        _cosHudRoot.Add<Canvas>();
        var body = CreateChildRect(_cosHudRoot, "ScaleWrap", 0, 0, 120, 80);
        body.Scale = new(0.82f);
        // The lambdas look up CharData and the card's item when called, so the cards need no
        // rebuilding when character or companion changes.
        for (int i = 0; i < MostCompanions; i++)
            _companionCards[i] = new(this, body, i, OpenCompanion, FlipCompanion,
                card => (PlayerText.Name(QelCompanionController.GetPetDisplayName(CharData, card.Item)), CompanionTexts.About(CharData, card.Item!)),
                card => CompanionTexts.Switch(card.Kind, IsSwitchedOn(card.Kind)));
        _cosHudRoot.SetActive(false);
    }

    public void SelectCosHudItem(int itemId)
    {
        // Only a wish: the refresh replaces an id that belongs to no companion that is out.
        SelectedCosHudItemId = itemId;
        RefreshCosHud();
    }

    /// <summary>After a companion came or went, or was told to behave differently.</summary>
    public void RefreshCosHud()
    {
        _companions.Clear();
        if (CharData is { } owner)
        {
            // Must come before the ids are read, as it may still move them to their slots.
            QelCompanionController.EnsureCosSlotsMigrated(owner);
            // This order is the order of the cards. Ids of 0 and unknown items are skipped and an
            // item found twice is listed once, so the cards close up: with only a mount out, it
            // takes place 0.
            foreach (int id in (ReadOnlySpan<int>)[owner.activeAttackPetItemId, owner.activeGrabPetItemId, owner.activeMountItemId,
                owner.activeTransportItemId])
                if (id > 0 && QelWorldDatabase.Instance.GetItem(id) is { } item && !_companions.Contains(item)) _companions.Add(item);
        }
        _cosHudRoot.SetActive(_companions.Count > 0);
        // If the chosen companion has gone, the first one left takes over, or 0 when none is out.
        // This has to precede the binding below, which marks the chosen card.
        if (!_companions.Exists(item => item.id == SelectedCosHudItemId)) SelectedCosHudItemId = _companions.Count > 0 ? _companions[0].id : 0;
        for (int i = 0; i < MostCompanions; i++)
        {
            var item = i < _companions.Count ? _companions[i] : null;
            // A free card never counts as chosen: its null id equals no number, not even 0.
            _companionCards[i].Bind(item, item == null ? null : CompanionIcon(item), item?.id == SelectedCosHudItemId);
        }
        // The size grows with the number of cards: two give (108 + 14) * 0.84 = 102.48 in width,
        // while the height stays fixed.
        _cosHudRoot.ExtraSize = new((_companions.Count * 54 + 14) * 0.84f, 89.04f);
        ShowCompanionStates();
    }

    Sprite? CompanionIcon(QelGameItemDef item)
    {
        // Only the portrait of an attack pet is looked up by its real level; the others pass 1.
        int level = QelCompanionController.KindOf(item) == CompanionKind.AttackPet ? QelCompanionController.GetEffectiveAttackPetLevel(CharData) : 1;
        // Falls back to the item's own icon when there is no portrait picture.
        return UiSp(QelCompanionController.ResolveCosPortraitIconPath(item, level)) ?? IconOf(item.icon);
    }

    void ShowCompanionStates()
    {
        if (CharData is not { } owner) return;
        var companions = World.CompanionCtrl;
        foreach (var card in _companionCards)
        {
            if (card.Item is not { } item) continue;
            var (hp, most) = card.Kind switch
            {
                CompanionKind.AttackPet => (companions.AttackPetCurrentHp, companions.AttackPetMaxHp),
                CompanionKind.Transport => (companions.TransportCurrentHp, companions.TransportMaxHp),
                _ => (0, 0),
            };
            // A grab pet has no health bar. A mount arrives with a maximum of 0 and so gets a full
            // one, as does any other kind whose maximum is still 0, which also avoids dividing by
            // it.
            card.ShowBars(card.Kind == CompanionKind.GrabPet ? null : most > 0 ? Share(hp, most) : 1, card.Kind switch
            {
                CompanionKind.AttackPet => Share(owner.petHgp, 1000),
                CompanionKind.Transport => Share(QelJobTradeSystem.GetTotalCargoUnits(owner), QelJobTradeSystem.GetTransportItemCapacity(item.code)),
                _ => null,
            });
            card.ShowSwitch(IsSwitchedOn(card.Kind));
        }
    }

    /// <summary>
    /// Three kinds read a flag saved with the character; the mount asks the world whether the
    /// player is riding. Without a character it is false.
    /// </summary>
    bool IsSwitchedOn(CompanionKind kind) => CharData is { } owner && kind switch
    {
        CompanionKind.AttackPet => owner.petCombatEnabled,
        CompanionKind.GrabPet => owner.petAutoGrabEnabled,
        CompanionKind.Transport => owner.transportFollowEnabled,
        _ => World.CompanionCtrl.IsMounted,
    };

    void OpenCompanion(CompanionCard card, int tab)
    {
        QelAudioManager.Instance.PlayUiClick();
        int id = card.Item!.id;   // the card may get another
        SelectCosHudItem(id);
        MenuFeatures.OpenPetWindowTab(tab, id);
    }

    void FlipCompanion(CompanionCard card)
    {
        QelAudioManager.Instance.PlayUiClick();
        if (CharData is not { } owner) return;
        // The two pet flags are flipped, saved and announced here. Transport and mount are handed
        // to the world instead, so nothing is saved or told for them in this method.
        switch (card.Kind)
        {
            case CompanionKind.AttackPet:
                owner.petCombatEnabled = !owner.petCombatEnabled;
                Tell(owner.petCombatEnabled ? "Thú chiến đấu: Đã BẬT tự động chiến đấu!" : "Thú chiến đấu: Đã TẮT chiến đấu (theo chủ)!");
                break;
            case CompanionKind.GrabPet:
                owner.petAutoGrabEnabled = !owner.petAutoGrabEnabled;
                Tell(owner.petAutoGrabEnabled ? "Thú nhặt đồ: Đã BẬT tự động nhặt đồ!" : "Thú nhặt đồ: Đã TẮT tự động nhặt đồ!");
                break;
            case CompanionKind.Transport:
                World.CompanionCtrl.ToggleTransportFollow();
                break;
            default:
                World.ToggleSummonPetOrMount(card.Item);
                break;
        }
        // A full refresh rather than a repaint, because flipping a mount can take its card away.
        RefreshCosHud();
        MenuFeatures.RefreshOpenWindows();

        void Tell(string text)
        {
            QelSaveProfileStore.Save();
            ShowToast(text, logToChat: true);
        }
    }

    void TickCompanions()
    {
        // Polls only while a card is out, and repaints states only: a companion that comes or goes
        // needs RefreshCosHud.
        if (_cosHudRoot.IsActiveSelf && IsDue(ref _cosHudPollAt, 0.5)) ShowCompanionStates();
    }
}
