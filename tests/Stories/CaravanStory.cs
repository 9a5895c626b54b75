namespace Client.Tests;

/// <summary>A trader's first journey: into the guild, goods onto the camel, through the gate, and home with a profit.</summary>
public sealed class CaravanStory : Story, IDisposable
{
    readonly Adventure _adventure = new(QelRace.China, level: 20);

    protected override Adventure Adventure => _adventure;

    public void Dispose() => _adventure.Dispose();

    void Choose(string who, string word)
    {
        Assert.True(GoAndTalk(who), who);
        Click(Links().Last(link => Label(link).Contains(word)));
    }

    void Use(string code)
    {
        int place = Hero.inventory.FindIndex(entry => QelWorldDatabase.Instance.GetItem(entry.itemId)!.code.Contains(code));
        Assert.True(place >= 0, code);
        World.UseOrEquipInventoryIndex(place);
        _adventure.Seconds(6);   // calling an animal takes its time
    }

    [Fact]
    public void SilkBoughtAtHomeIsSoldInTheNextTown()
    {
        Choose("NPC_CH_JOB_DESIGNER", "Gia nhập");
        Click("Win_NpcTalk/…/BtnJobOk");
        Use("_TRADER_");
        Use("ITEM_COS_T_");
        Assert.True(World.CompanionCtrl.HasTransportPet);
        long gold = Hero.gold;

        Choose("NPC_CH_SPECIAL", "▸");
        Click("Win_NPC/…/GDR_STORE_SLOT_4");
        Robot.Type("480");
        string promised = Robot.TextOf("Win_NPC/…/B_SELL/V");
        Click("Win_NPC/…/GDR_SPECIALTY_DEAL_BTN_OK");
        Assert.True(Hero.gold < gold && QelJobTradeSystem.Is1StarSafeTrader(Hero));   // too little for thieves

        Assert.False(World.TeleportToCity(Towns.Donwhang) || World.TeleportToNearestMobCluster(selectNearest: true, showToast: true)
            || World.TeleportToUniqueBoss(20, showToast: true));
        Choose("GATE_JANGAN", "Đôn Hoàng");
        Arrive();
        Assert.True(World.CompanionCtrl.HasTransportPet);
        Assert.True(World.IsInSafeZoneNow);
        Choose("NPC_CH_2_SPECIAL", "▸");
        World.CompanionCtrl.Carrier!.Position += new Vector3(400, 0, 0);   // he takes it all the same
        long before = Hero.gold;
        Click("Win_NPC/…/BtnSpecialtySellAll");
        Assert.Empty(Hero.tradeCargo);
        Assert.Equal(promised, $"{Hero.gold - before:N0} Vàng");
        Assert.True(Hero.gold > gold, $"{gold} became {Hero.gold}");
    }
}
