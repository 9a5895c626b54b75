namespace Client.Tests;

public sealed class SlotTests(Adventure adventure) : HudTest(adventure)
{
    [Theory]
    [InlineData(1200, "20p")]
    [InlineData(599.2, "10:00")]
    [InlineData(61, "1:01")]
    [InlineData(10.2, "11")]
    [InlineData(9.94, "10.0")]
    [InlineData(0.04, "0.1")]
    [InlineData(0, "")]
    public void ACooldownSaysHowLong(float seconds, string expected) => Assert.Equal(expected, Cooldown.FormatQuickSlotCd(seconds).Text);

    [Fact]
    public void SlotsTakeWhatBelongsThereAndADragIsNoTap()
    {
        var potion = Pockets.Item("ETC_HP_POTION_01");
        var skill = QelWorldDatabase.Instance.Skills.First(s => s.icon.Length > 0);
        Hero.quickSlots.Clear();
        World.AssignQuickSlot(8, "item", potion.id);
        World.AssignQuickSlot(0, "skill", skill.id);
        int left = Own(potion.id, 5);

        Robot.Drag("MobSlot_8", "MobSlot_1");   // an item among the skills
        Assert.Equal(potion.id, QelWorldHudUI.FindQuickSlotEntry(Hero, 8)!.refId);
        Robot.Drag("MobSlot_8", "MobSlot_10");
        Robot.Drag("MobSlot_0", "MobSlot_5");
        Assert.Equal((null, potion.id), (QelWorldHudUI.FindQuickSlotEntry(Hero, 8), QelWorldHudUI.FindQuickSlotEntry(Hero, 10)!.refId));
        Assert.Equal((null, skill.id), (QelWorldHudUI.FindQuickSlotEntry(Hero, 0), QelWorldHudUI.FindQuickSlotEntry(Hero, 5)!.refId));
        Robot.Drag("MobSlot_10", "VirtualJoystick");   // nowhere
        Assert.Equal(left, QelWorldHudUI.CountInventoryItemTotal(Hero, potion.id));

        Hero.hp = 1;
        Robot.Click("MobSlot_10");
        Assert.Equal(left - 1, QelWorldHudUI.CountInventoryItemTotal(Hero, potion.id));
        Robot.Click("MobSlot_10", MouseButton.Right);
        Assert.Null(QelWorldHudUI.FindQuickSlotEntry(Hero, 10));
    }

    [Fact]
    public void TheWheelTurnsPagesForWhoChoseSo()
    {
        float boom = World.WorldCam.TargetBoom;
        World.WorldCam.WheelControlsQuickSlot = true;
        var free = new Vector2(Screen.Width / 2, Screen.Height * 0.6f);
        Robot.Wheel(free, -0.5f).Wheel(free, -0.5f).Wheel(free, -1);
        Assert.Equal((2, boom), (Hud.CurrentQuickPage, World.WorldCam.TargetBoom));
        World.WorldCam.WheelControlsQuickSlot = false;
        Robot.Wheel(free, -1);
        Assert.Equal(2, Hud.CurrentQuickPage);
        Hud.SetQuickPage(0);
    }

    [Fact]
    public void TheBarComesOverABagThatCoversIt()
    {
        int potion = Pockets.Item("ETC_HP_POTION_01").id;
        Hero.inventory.Clear();
        Own(potion, 5);
        Hero.quickSlots.Clear();
        Screen.Set(1280, 720, 300);
        Hud.ToggleWindow("inv");
        Seconds(0.2);
        var slot = Find("MobSlot_8");
        var (from, to) = (UiRobot.CentreOf(Robot.Find("Win_Inventory/…/BagSlot_0")),
            UiRobot.CentreOf(slot));
        Assert.False(IsOnTop());
        Robot.MoveTo(from).Press(from).MoveTo(to);
        Assert.True(IsOnTop());
        Robot.Release(to);
        Seconds(0.1);
        Assert.Equal((potion, false), (QelWorldHudUI.FindQuickSlotEntry(Hero, 8)!.refId, IsOnTop()));
        Hud.CloseAllModals();

        bool IsOnTop() => UiEvents.TopAt(to)!.IsWithin(slot);
    }

    [Fact]
    public void TheWeaponKeysTakeAWeaponOutOfTheBagAndNoSkill()
    {
        int sword = Pockets.Item("CH_SWORD_02_A").id, skill = QelWorldDatabase.Instance.Skills.First(s => s.icon.Length > 0).id;
        Hero.inventory.Clear();
        Own(sword, 1);
        Hero.quickSlots.Clear();
        Hero.weaponQuickSlots = [0, 0, 0, 0];
        World.AssignQuickSlot(0, "skill", skill);
        Robot.Drag("MobSlot_0", "WeaponSlot_F2");
        Assert.Equal((0, skill), (Hero.weaponQuickSlots[1], QelWorldHudUI.FindQuickSlotEntry(Hero, 0)!.refId));

        Hud.ToggleWindow("inv");
        Seconds(0.2);
        Robot.Drag("Win_Inventory/…/BagSlot_0", "WeaponSlot_F2");
        Assert.Equal([0, sword, 0, 0], Hero.weaponQuickSlots);
        Robot.Drag("Win_Inventory/…/Eq_weapon", "WeaponSlot_F1");   // the one in his hand
        Assert.Equal([Hero.weaponId, sword, 0, 0], Hero.weaponQuickSlots);
        Hud.CloseAllModals();
    }

    [Fact]
    public void TheOpenBagShowsWhatIsInItNow()
    {
        const string Bag = "Win_Inventory/…/";
        Hero.inventory.Clear();
        Hud.ToggleWindow("inv");
        Own(Hero.weaponId, 1);
        Own(Pockets.Item("ETC_HP_POTION_01").id, 5);
        Hud.NotifyEquipmentChanged();
        (Hero.inventory[^1].count, Hero.inventory[^2].optLevel) = (7, 3);
        Hud.NotifyEquipmentChanged();
        Seconds(0.1);
        Assert.Equal(("+3", "7"), (Robot.TextOf(Bag + "BagSlot_0/Opt"), Robot.TextOf(Bag + "BagSlot_1/Qty")));

        Robot.Click(Bag + "BagSlot_0", MouseButton.Right);   // changes places with the weapon of the same kind that is worn
        Seconds(0.1);
        Assert.Equal("+3", Robot.TextOf(Bag + "Eq_weapon/Opt"));
        Assert.Null(Robot.TryFind(Bag + "BagSlot_0/Opt"));
        World.UseOrEquipInventoryIndex(Hero.inventory.FindIndex(entry => entry.itemId == Hero.weaponId));
        Hud.CloseAllModals();
    }

    int Own(int itemId, int count)
    {
        Hero.inventory.RemoveAll(entry => entry.itemId == itemId);
        Hero.inventory.Add(new() { itemId = itemId, count = count });
        return count;
    }
}
