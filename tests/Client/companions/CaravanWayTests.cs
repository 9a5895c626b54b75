/*
 * Leads a hero with a loaded camel over a stone bridge in the real world and watches the animal
 * frame by frame. The hero is set down 60 before the bridge and walks to 60 behind it, while the
 * test records his footprints. The camel may not leap, must keep to the height of his path while
 * on the bridge, and has to be across at the end.
 */
namespace Client.Tests;

/// <summary>A loaded camel goes where its master goes.</summary>
public sealed class CaravanWayTests
{
    /// <summary>It stood in the river, caught on the first step, and then leapt to him.</summary>
    [Fact]
    public void ItWalksOverTheBridgeBehindHim()
    {
        using var adventure = new Adventure(QelRace.China, 30, Towns.Hotan);
        var (world, me, hero) = (adventure.World, adventure.World.PlayerGo, adventure.Hero);
        var bridge = QelGameFlowManager.Instance!.ActiveMapRoot!.FindDeep("stone_bridge_1", StringComparison.Ordinal)!.Get<Collider>()!.Bounds;
        world.TeleportToPositionInCurrentCity(bridge.Centre with { X = bridge.Min.X - 60 }, 0, "");
        hero.activeTransportItemId = QelWorldDatabase.Instance.GetItemByCode("ITEM_COS_T_CAMEL1")!.id;
        hero.tradeCargo = [new() { itemId = QelWorldDatabase.Instance.GetItemByCode("ITEM_ETC_TRADE_CH_01")!.id,
            originCityId = Towns.Jangan, count = 500 }];
        adventure.HideMonsters();
        // Gives the camel time to appear; it is asked for only afterwards.
        adventure.Seconds(2);
        var camel = world.CompanionCtrl.Carrier!;
        var goal = bridge.Centre with { X = bridge.Max.X + 60 };
        world.PlayerCtrl.SetMoveDestination(goal);
        // Starting with his present place, the list is never empty when the nearest print is
        // sought.
        List<Vector3> way = [me.Position];
        for (int i = 0; i < 400; i++)
        {
            var before = camel.Position;
            adventure.Host.Frame(0.04);
            way.Add(me.Position);
            // Less than 4 in a frame of 0.04 seconds, that is below 100 a second.
            Assert.True(Vector3.Distance(before, camel.Position) < 4, $"it leapt from {before} to {camel.Position}");
            // A distance of zero means that the camel is within the bridge's bounds. Its height is
            // compared with the print nearest on the flat, not with where he is now, since he
            // walks ahead.
            if (bridge.SquaredDistance(camel.Position) == 0)
                Assert.Equal(way.MinBy(print => FlatWay.Distance(print, camel.Position)).Y, camel.Position.Y, 5f);
        }
        Assert.True(FlatWay.Distance(me.Position, goal) < 10 && camel.Position.X > bridge.Max.X);
    }
}
