/*
 * Builds the four weapon slots and the attack button, and keeps both in step with what the
 * character wears. A slot reads its item id from the character's weaponQuickSlots, and taps, right
 * clicks and drops are passed to the world to change it. RefreshWeaponSlots redraws the slots from
 * that saved state, while RefreshMainAttackWeaponIcon redraws the button when the weapon id
 * differs from the last one drawn.
 */
namespace Client;

// Four slots above the others, F1 to F4, each with a weapon or shield that a tap puts into the hand; and the large button that strikes with it.
sealed partial class QuickBar
{
    static readonly Color Worn = new(1, 0.88f, 0.32f, 0.95f);

    sealed record WeaponSlot(RoundSlot Look, Image ActiveRing, TextBlock KeyTag);

    readonly List<WeaponSlot> _weaponSlots = [];
    Image _weapon = null!;
    /// <summary>
    /// The weapon id last drawn. It starts as null, so the first refresh draws the icon even for id
    /// 0.
    /// </summary>
    int? _weaponId;

    void BuildWeaponSlots(UiNode parent)
    {
        for (int i = 0; i < 4; i++)
        {
            // The click handlers need a copy of their own: a for loop has one i for all rounds,
            // and it would be 4 by the time of a click.
            int number = i;
            Image ring = null!;
            var look = new RoundSlot(parent, $"WeaponSlot_F{i + 1}", new(-320 + 52 * i, 206), 46, ringed: true,
                node => ring = AddQelSprite(Centred(node, "ActiveRing", new(51)), MobileHudSp("slot_ringed"), Color.Clear, false));
            // The same colour that the handler is constructed with as its normal one.
            look.Ground.Color = QelWeaponQuickSlotHandler.NormalBg;
            var key = look.Text("KeyTag", 11, TextAlign.MiddleCentre, new(1, 0.94f, 0.72f, 0.82f), 0.9f);
            (key.Text, key.IsBold) = ($"F{i + 1}", false);
            AddClick(look.Node, () => World.UseWeaponQuickSlot(number));
            look.Node.Add<QelPointerRightClick>().OnRightClick = () =>
            {
                QelAudioManager.Instance.PlayUiClick();
                World.ClearWeaponQuickSlot(number);
            };
            var handler = look.Node.Add<QelWeaponQuickSlotHandler>();
            handler.Initialize(_hud, number, look.Ground);
            // Joining _places is what makes the slot light up during drags and take drops.
            _places.Add(handler);
            _weaponSlots.Add(new(look, ring, key));
        }
    }

    void RefreshWeaponSlots(QelSavedCharacter character)
    {
        QelWorldManager.EnsureWeaponQuickSlots(character);
        for (int i = 0; i < _weaponSlots.Count; i++)
        {
            var slot = _weaponSlots[i];
            // A saved array that is too short reads as 0, which is drawn as an empty slot.
            int id = i < character.weaponQuickSlots.Length ? character.weaponQuickSlots[i] : 0;
            var item = id > 0 ? QelWorldDatabase.Instance.GetItem(id) : null;
            bool isWorn = item?.slot == "weapon" && id == character.weaponId || item?.slot == "shield" && id == character.shieldId;
            // The worn piece is added to those in the bag: one worn and none carried gives 1, so
            // the icon is not dimmed.
            int count = CountOf(character, id) + (isWorn ? 1 : 0);
            slot.Look.Show(IconOf(item?.icon), count < 1 ? Dimmed : Color.White);
            slot.Look.ShowCount(item != null && (item.maxStack > 1 || count > 1) ? count : null);
            slot.ActiveRing.Color = isWorn ? Worn : Color.Clear;
            slot.KeyTag.IsEnabled = item == null;
        }
    }

    void BuildAttackButton(UiNode parent) => _weapon = RoundButton(parent, "BtnMainAttack", "slot_ringed", "wep_blade", new(-58, 60), 96, 62,
        () => _hud.Order(player => player.TargetNearestAndAttack(300, null)));

    /// <summary>On the button that strikes with it.</summary>
    public void RefreshMainAttackWeaponIcon()
    {
        var character = _hud.CharData;
        int id = character?.weaponId ?? 0;
        if (id == _weaponId) return;
        _weaponId = id;
        string name = WeaponSigns.Of(character);
        // Falls back from the weapon's own sign to the blade, then to the general attack icon. If
        // none loads, the image turns clear.
        var icon = MobileHudSp(name) ?? MobileHudSp("wep_blade") ?? UiSp("icon/action/icon_cha_auto_attack.png");
        (_weapon.Sprite, _weapon.Color) = (icon, icon != null ? Color.White : Color.Clear);
        _weapon.Rect.Size = new(name switch { "wep_fist" => 42, "wep_harp" => 44, _ => 48 });
    }
}
