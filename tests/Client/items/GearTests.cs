/*
 * Moves gear between the bag and the body of a hero and checks what is worn, what comes back and
 * what is refused. Most tests put pieces into the bag through _pockets, act through World by bag
 * index, key or item id, and then read the ids on Hero, the equip meta and the bag. The id in a
 * slot tells only the kind of piece; plus, options and stones are kept beside it and have to
 * survive both ways. xUnit builds the class anew for each case, so no case sees the bag of
 * another.
 */
namespace Client.Tests;

public sealed class GearTests : IDisposable
{
    const string OneHand = "CH_SWORD_01_A", TwoHands = "CH_SPEAR_01_A", Shield = "CH_SHIELD_01_A";

    readonly Pockets _pockets = new();

    QelWorldManager World => _pockets.World;
    QelSavedCharacter Hero => _pockets.Hero;

    public void Dispose() => _pockets.Dispose();

    static int Id(string code) => Pockets.Item(code).id;

    /// <summary>
    /// With sword and shield worn and no free place, only the spear's own place opens up while two
    /// pieces come off, so the swap is refused. One free place makes two, and it goes through. With
    /// a sword or a shield alone, the place of the spear is enough.
    /// </summary>
    [Theory]
    [InlineData(OneHand, true, 0, false)]   // sword and shield come off: no room for the second
    [InlineData(OneHand, true, 1, true)]
    [InlineData("", true, 0, true)]   // the shield takes the weapon's place
    [InlineData(OneHand, false, 0, true)]
    public void ATwoHandedWeaponNeedsRoomForAllThatComesOff(string held, bool hasShield, int free, bool isWorn)
    {
        Hero.weaponId = held.Length > 0 ? Id(held) : 0;
        Hero.shieldId = hasShield ? Id(Shield) : 0;
        // Put in before the bag is filled, or there would be no place for it. The +5 has to turn
        // up in the equip meta later.
        int spear = _pockets.Put(TwoHands, optLevel: 5);
        _pockets.Fill(free);
        // Kept as one text, so that a swap refused halfway would show as a difference.
        string before = _pockets.Written;
        World.UseOrEquipInventoryIndex(spear);
        Assert.Equal(isWorn, Hero.weaponId == Id(TwoHands));
        if (isWorn)
        {
            Assert.Equal((0, 5), (Hero.shieldId, QelWorldManager.GetEquipMeta(Hero, "weapon")!.optLevel));
            Assert.Equal(hasShield ? 1 : 0, _pockets.Count(Shield));
        }
        else
        {
            Assert.Equal(before, _pockets.Written);
            Assert.Contains("Hành trang đã đầy, không thể tháo trang bị!", _pockets.Told);
        }
    }

    /// <summary>
    /// The swap back to the sword works because the first swap laid it in the bag. The shield is
    /// not put on again with it, and a kind that the bag does not hold gives false.
    /// </summary>
    [Fact]
    public void AShieldThatATwoHandedWeaponSentAwayStaysInTheBag()
    {
        (Hero.weaponId, Hero.shieldId) = (Id(OneHand), Id(Shield));
        _pockets.Put(TwoHands);
        Assert.True(World.TryAutoSwapWeapon(Id(TwoHands), silent: true));
        Assert.Equal((Id(TwoHands), 0, 1), (Hero.weaponId, Hero.shieldId, _pockets.Count(Shield)));
        Assert.True(World.TryAutoSwapWeapon(Id(OneHand), silent: true));
        Assert.Equal((Id(OneHand), 0, 1), (Hero.weaponId, Hero.shieldId, _pockets.Count(Shield)));
        Assert.False(World.TryAutoSwapWeapon(Id("CH_SWORD_02_A"), silent: true));
    }

    /// <summary>
    /// Bot, key and quick slot know only an item id, so the game has to choose among several pieces
    /// of that kind.
    /// </summary>
    [Theory]
    [InlineData("bot")]
    [InlineData("key")]
    [InlineData("quick slot")]
    public void WhoNamesOnlyTheKindGetsItsBestPieceAndKeepsIt(string by)
    {
        foreach (int plus in new[] { 0, 7, 7, 7, 3 }) _pockets.Put(OneHand, optLevel: plus);
        // The three +7 swords lie at 1, 2 and 3. The middle one gets an option, so taking simply
        // the first or the last of the highest plus would fail.
        var best = Hero.inventory[2];
        best.magicOpts.Add(new() { statKey = "str", value = 2 });
        World.AssignQuickSlot(8, "item", Id(OneHand));
        World.AssignWeaponQuickSlot(0, Id(OneHand));
        Take();
        Assert.DoesNotContain(best, Hero.inventory);
        // A better sword turns up after the choice. Naming the kind again must leave the worn +7
        // on, or each press of the key could change the weapon.
        _pockets.Put(OneHand, optLevel: 9);
        Take();
        Assert.Equal((Id(OneHand), 7), (Hero.weaponId, QelWorldManager.GetEquipMeta(Hero, "weapon")!.optLevel));

        void Take()
        {
            // Also true on the second call, when the kind is already in hand: that counts as
            // success.
            if (by == "bot") Assert.True(World.TryAutoSwapWeapon(Id(OneHand), silent: true));
            else if (by == "key") World.UseWeaponQuickSlot(0);
            else World.UseQuickSlot(8);
        }
    }

    [Fact]
    public void OneOfSeveralIsWornAndItsDetailsComeBack()
    {
        int rings = _pockets.Put("CH_RING_01_A", 4, optLevel: 3);
        Hero.inventory[rings].magicOpts.Add(new() { statKey = "str", value = 2 });
        // The first two uses fill both ring slots and leave two of the four. The third trades a
        // worn ring for one from the bag, so two are left again.
        for (int i = 0; i < 3; i++) World.UseOrEquipInventoryIndex(0);
        Assert.Equal((Id("CH_RING_01_A"), Id("CH_RING_01_A"), 2), (Hero.ring1ItemId, Hero.ring2ItemId, _pockets.Count("CH_RING_01_A")));
        // Changes the worn ring only. If it shared its options with the rings in the bag, those
        // would read 9 as well, and not 2, 2, 9 further down.
        QelWorldManager.GetEquipMeta(Hero, "RING1")!.magicOpts[0].value = 9;
        Assert.True(World.UnequipSlot("ring1"));
        // The slot is empty by now, so there is nothing to take off.
        Assert.False(World.UnequipSlot("ring1"));
        Assert.Equal([2, 2, 9], Hero.inventory.Select(entry => entry.magicOpts[0].value));
        // With a full bag the ring has nowhere to go and must stay on the finger.
        _pockets.Fill();
        Assert.False(World.UnequipSlot("ring2"));
        Assert.NotEqual(0, Hero.ring2ItemId);
    }

    [Fact]
    public void StonesStayInTheHolesOfAPieceThatIsTakenOff()
    {
        // The stone sits in hole 1 while hole 0 is empty, so its position has to survive too, not
        // just its value.
        var sword = Hero.inventory[_pockets.Put(OneHand)];
        (sword.socketSlotCount, sword.socketStones) = (2, [new() { slotIndex = 1, statKey = "sock_hr", value = 20 }]);
        World.UseOrEquipInventoryIndex(0);
        Assert.True(World.UnequipSlot(EquipSlot.Weapon));
        var back = Assert.Single(Hero.inventory);
        // The stones are written out as text because a tuple would compare the lists by reference
        // and not by what they hold.
        Assert.Equal((2, "1: sock_hr 20"),
            (back.socketSlotCount, string.Join(", ", back.socketStones.Select(stone => $"{stone.slotIndex}: {stone.statKey} {stone.value}"))));
    }

    [Fact]
    public void TwoRingsProtectTwice()
    {
        _pockets.Put("CH_RING_01_A", 2);
        World.UseOrEquipInventoryIndex(0);
        var (blows, spells) = (World.Stats.EquipPhyAbsorb, World.Stats.EquipMagAbsorb);
        // Without this, rings that protect from nothing would pass below, as twice 0 is 0.
        Assert.True(blows + spells > 0);
        World.UseOrEquipInventoryIndex(0);
        Assert.Equal((2 * blows, 2 * spells), (World.Stats.EquipPhyAbsorb, World.Stats.EquipMagAbsorb));
    }

    // race, mastery with its level, what is worn, what is to be worn, part of the refusal or nothing
    [Theory]
    [InlineData(0, 0, 0, "", "CH_M_HEAVY_01_HA_A", "")]
    [InlineData(0, 0, 0, "", "CH_W_HEAVY_01_HA_A", "nhân vật Nữ")]
    [InlineData(0, 0, 0, "", "EU_SWORD_01_A", "không thể mặc trang bị Châu Âu")]
    [InlineData(0, 0, 0, "", "CH_SWORD_02_A", "Yêu cầu Cấp độ 8")]
    [InlineData(0, 0, 0, "", "ETC_TRADE_EU_01", "")]   // goods of a town are for every trader
    [InlineData(0, 0, 0, "CH_M_HEAVY_01_BA_A", "CH_M_CLOTHES_01_HA_A", "Giáp Nặng và Đạo Bào")]
    [InlineData(0, 0, 0, "CH_M_HEAVY_01_BA_A", "CH_M_CLOTHES_01_BA_A", "")]
    [InlineData(0, 0, 0, "CH_M_HEAVY_01_BA_A", "CH_M_LIGHT_01_HA_A", "")]
    [InlineData(0, 0, 0, TwoHands, Shield, "vũ khí hai tay")]
    [InlineData(1, 513, 1, "", "EU_M_HEAVY_01_HA_A", "")]
    [InlineData(1, 513, 0, "", "EU_M_HEAVY_01_HA_A", "yêu cầu Tuyệt kỹ Chiến Binh Cấp 1")]
    [InlineData(1, 518, 1, "EU_M_CLOTHES_01_BA_A", "EU_M_LIGHT_01_HA_A", "Giáp Vải (Pháp Bào) cùng")]
    [InlineData(1, 513, 1, "EU_DAGGER_01_A", "EU_M_HEAVY_01_HA_A", "cần Giáp Nhẹ (Đạo Chích)")]
    [InlineData(1, 513, 1, "EU_M_HEAVY_01_BA_A", "EU_DAGGER_01_A", "khi đang mặc Giáp Nặng")]
    [InlineData(1, 513, 1, "EU_M_HEAVY_01_BA_A", "AVATAR_M_PLAIN_DRESS", "")]
    public void GearHasItsRules(int race, int mastery, int masteryLevel, string worn, string wanted, string refusal)
    {
        // A character of its own, so that race and mastery come from the row alone. The same
        // European heavy piece is allowed with mastery 513 at level 1 and refused at level 0.
        var ch = new QelSavedCharacter { race = race, masteries = [new() { masteryId = mastery, level = masteryLevel }] };
        // IdAt returns a reference to the id of the slot, so the assignment puts the piece on
        // without any check of the rules.
        if (worn.Length > 0) WornItems.IdAt(ch, Pockets.Item(worn).slot) = Id(worn);
        Assert.Equal(refusal.Length == 0, QelWorldManager.ValidateEquipCompatibility(ch, Pockets.Item(wanted), out string reason));
        // An empty refusal is contained in any text, so this line only tells something about the
        // refused rows.
        Assert.Contains(refusal, reason);
        // The tooltip has to agree with the check: red appears when the piece is refused, and only
        // then.
        Assert.Equal(refusal.Length > 0, QelWorldWindowsUI.BuildItemTooltipBody(ch, Pockets.Item(wanted), false).Contains(ItemDescription.Red));
    }

    /// <summary>
    /// A sign of null means that no comparison may appear: nothing is worn, or a weapon of another
    /// kind. The minus is the typographic one, not a hyphen.
    /// </summary>
    [Theory]
    [InlineData("CH_BOW_01_A", "CH_BOW_02_A", 0, "+", "")]
    [InlineData("CH_BOW_02_A", "CH_BOW_01_A", 0, "−", "")]
    [InlineData("CH_BOW_01_A", "CH_BOW_01_A", 12, "−", " (+12)")]   // what was worked into the old one counts
    [InlineData("", "CH_BOW_02_A", 0, null, "")]
    [InlineData("CH_BOW_01_A", "EU_DAGGER_01_A", 0, null, "")]
    public void GearTellsHowMuchBetterItIsThanTheWorn(string worn, string wanted, int plus, string? sign, string suffix)
    {
        if (worn.Length > 0) Hero.weaponId = Id(worn);
        QelWorldManager.StoreEquipMeta(Hero, "weapon", new() { optLevel = plus });
        string text = QelWorldWindowsUI.BuildItemTooltipBody(Hero, Pockets.Item(wanted), false);
        // Only the line of physical damage is searched for the sign, since other lines may have
        // differences of their own. First throws if the line is missing.
        string attack = text.Split('\n').First(line => line.StartsWith("Sát thương vật lý", StringComparison.Ordinal));
        Assert.Equal(sign != null, text.Contains($"so với {(worn.Length > 0 ? Pockets.Item(worn).name : "")}{suffix} đang dùng"));
        // The backslash keeps the regex from reading the plus as a quantifier.
        if (sign != null) Assert.Matches($"<b>\\{sign}[0-9]+</b>", attack);
        else Assert.DoesNotContain("<b>", attack);
    }

    [Fact]
    public void TheWeaponKeysSayOnlyWhatHasHappened()
    {
        // Starts with two entries although there are four keys. Assigning index 2 has to lengthen
        // the list and leave 0 for the key without a weapon.
        Hero.weaponQuickSlots = [1, 2];
        World.AssignWeaponQuickSlot(2, Id("CH_RING_01_A"));
        World.AssignWeaponQuickSlot(2, Id("CH_SWORD_02_A"));
        Assert.Equal([1, 2, Id("CH_SWORD_02_A"), 0], Hero.weaponQuickSlots);
        _pockets.Put("CH_SWORD_02_A");
        // The sword asks for level 8, so this press must not claim a switch. After the level is
        // raised the same press works, and index 2 is told as F3.
        World.UseWeaponQuickSlot(2);
        Assert.DoesNotContain("Đã chuyển nhanh", _pockets.Told);
        Hero.level = 8;
        World.UseWeaponQuickSlot(2);
        Assert.Contains("[F3] Đã chuyển nhanh sang", _pockets.Told);
        Assert.Equal(Id("CH_SWORD_02_A"), Hero.weaponId);
    }
}
