namespace Client.Tests;

public sealed class FriendTests(Adventure adventure) : HudTest(adventure)
{
    PartyRoom Join(int others)
    {
        var room = new PartyRoom { leader = "Bạn 0" };
        room.members.Add(new() { name = Hero.characterName });
        for (int i = 0; i < others; i++)
            room.members.Add(new() { name = $"Bạn {i}", race = 1, style = FightingStyle.Cleric, level = 42, isNear = true });
        Hud.MenuFeatures.Join(room);
        Seconds(0.1);
        return room;
    }

    [Theory]
    [InlineData(0, 130, 46)]
    [InlineData(4, 130, 228)]
    [InlineData(5, 254, 228)]
    public void ThePartyStandsInTwoColumns(int others, float width, float height)
    {
        Join(others);
        Assert.Equal(new(width, height), Find("QuickPartyHud").Size);
        Assert.Equal(others == 0, IsSeen("SoloHint"));
        if (others == 5) Assert.Equal(new(127, -22), Find("QpSlot_4").AnchoredPosition);
        Robot.Click("QuickPartyHud/…/BtnCollapse");
        Assert.Equal(20, Find("QuickPartyHud").Height);
        Robot.Click("QuickPartyHud/…/BtnCollapse");
        Hud.MenuFeatures.Join(null);
    }

    [Fact]
    public void TheLeadersFlagComesAndGoesWithTheParty()
    {
        Join(1).leader = Hero.characterName;
        Hud.RefreshQuickPartyHud();
        Assert.True(IsSeen("PartyLeaderMark"));
        Hud.MenuFeatures.Join(null);
        Assert.False(IsSeen("PartyLeaderMark"));
    }

    [Fact]
    public void TheLastBuffStandsForAllThatFollow()
    {
        Join(1);
        var cell = Find("QpSlot_0").FindDeep("B_4")!;
        Assert.True(cell.Find("MoreDots")!.IsActive && !cell.Find("Ic")!.IsActive);
        Hud.MenuFeatures.Join(null);
    }

    [Fact]
    public void MembersShareAHelpfulSpellForAsLongAsItLasts()
    {
        const string Icon = "icon/skill/china/fire_shield_a";
        Join(1);
        var first = Find("QpSlot_0").FindDeep("B_0")!.Find("Ic")!.Need<Image>();
        var before = first.Sprite;
        var spell = new QelActiveBuff { skillId = -1, name = "Hộ thể", icon = Icon, remainingSec = 60, totalSec = 60 };
        Stats.ActiveBuffs.Insert(0, spell);
        Seconds(1.5f);
        Assert.Equal(HudKit.UiSp(Icon + ".png"), first.Sprite);
        Stats.ActiveBuffs.Remove(spell);
        Seconds(1.5f);
        Assert.Equal(before, first.Sprite);
        Hud.MenuFeatures.Join(null);
    }

    [Fact]
    public void WhoIsChosenGoesAndAnotherTakesItsPlace()
    {
        int Of(Predicate<QelGameItemDef> kind) => Array.Find(QelWorldDatabase.Instance.Items, kind)!.id;
        (Hero.activeAttackPetItemId, Hero.activeGrabPetItemId) = (Of(item => item.subType == "attack_pet"), Of(item => item.subType == "grab_pet"));
        Hud.SelectCosHudItem(Hero.activeGrabPetItemId);
        Assert.Equal(Hero.activeGrabPetItemId, Hud.SelectedCosHudItemId);
        Hero.activeGrabPetItemId = 0;
        Hud.RefreshCosHud();
        Assert.Equal(Hero.activeAttackPetItemId, Hud.SelectedCosHudItemId);
        bool fights = Hero.petCombatEnabled;
        Robot.Click("CosStatusHud/…/CosHudTog_0");
        Assert.NotEqual(fights, Hero.petCombatEnabled);
        Hero.activeAttackPetItemId = 0;
        Hud.RefreshCosHud();
        Assert.Equal((0, false), (Hud.SelectedCosHudItemId, IsSeen("CosStatusHud")));
    }
}
