namespace Client.Tests;

public class BotHuntTests(Adventure adventure) : IClassFixture<Adventure>
{
    [Fact]
    public void TheBotLeavesTheTownsEdgeForAMonster()
    {
        var (world, hero) = (adventure.World, adventure.Hero);
        var player = world.PlayerCtrl!;
        world.TeleportToNearestMobCluster(selectNearest: false, showToast: false);
        adventure.Seconds(1);
        Assert.False(world.IsInSafeZoneNow);
        player.ClearTarget();
        player.ToggleCombatAssist();
        for (int i = 0; i < 40 && !player.SelectedMonster; i++) adventure.Seconds(0.5);
        Assert.True(player.SelectedMonster);
        var monster = player.SelectedMonster!;
        float before = QelPlayerController.HorizontalDist(monster.Node.Position, player.Node.Position);
        adventure.Seconds(4);
        Assert.True(monster.IsDead || QelPlayerController.HorizontalDist(monster.Node.Position, player.Node.Position) < MathF.Max(30, before));
        player.ToggleCombatAssist();
        Assert.False(player.HasActiveDestination);

        hero.hp = 0;
        world.HandlePlayerDeath();
        hero.autoHuntResurrectMode = 2;
        player.SetCombatAssistActive(true);
        adventure.Seconds(4);
        Assert.False(world.Stats!.IsDead);
        player.SetCombatAssistActive(false);
    }
}
