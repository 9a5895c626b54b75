/*
 * Sends the hero on a long walk, lets something happen on the way, and checks whether the same
 * destination is active afterwards. The adventure and its world are shared by the tests of the
 * class, so each test sets off anew, hides the monsters, and has them brought back by Dispose. The
 * theory covers one interruption per row; the fact covers loot lying about while he stands by the
 * caravan.
 */
namespace Client.Tests;

/// <summary>What may come between on a long way, and whether the hero goes on afterwards.</summary>
public sealed class LongWayTests(Adventure adventure) : IClassFixture<Adventure>, IDisposable
{
    readonly QelWorldManager _world = adventure.World;

    public void Dispose() => adventure.BringBackMonsters();

    [Theory]
    [InlineData("horse", true)]
    [InlineData("ambush", true)]
    [InlineData("robbers", true)]   // round his camel, not yet at him
    [InlineData("blow", true)]   // that throws him down, while he only wants to get away
    [InlineData("hunt", false)]   // of somebody who did nothing to him
    [InlineData("scroll", false)]
    public void TheHeroGoesOnUnlessHeFoundSomethingBetter(string between, bool goesOn)
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var (player, hero) = (_world.PlayerCtrl, adventure.Hero);
        (hero.level, hero.hp) = (Math.Max(hero.level, 20), hero.maxHp);
        player.SetMoveDestination(QelWorldDatabase.GetCityStarterSpawn(_world.CurrentCity));
        // Read back from the player, so that later comparisons use the destination as he keeps it.
        var goal = player.ActiveFinalDestination;
        adventure.Seconds(0.5);
        Assert.True(player.HasActiveDestination);
        if (between == "horse")
        {
            _world.ActivateReviveUntouchable(1, isResurrection: false);   // as if he had never fought
            Assert.True(_world.ToggleSummonPetOrMount(Pockets.Item("COS_C_HORSE1")));
        }
        else if (between == "robbers") player.StandByCaravan();
        else if (between == "scroll")
        {
            // Put in front, because the next call uses whatever lies at index 0.
            hero.inventory.Insert(0, new() { itemId = QelWorldDatabase.Instance.Items.First(item => item.subType == "return").id, count = 1 });
            _world.UseOrEquipInventoryIndex(0);
        }
        else
        {
            var fox = adventure.PutMonster(1101, new(12, 0, 0));
            // In the hunt the fox is never provoked, so the fight is the hero's own choice and
            // ends his journey.
            if (between != "hunt") fox.NotifyAggroOnly(player.Node);
            if (between == "blow") _world.Stats.ApplyBadStatus("knockdown", 1.5f);
            else
            {
                player.SelectMonster(fox);
                player.TargetNearestAndAttack(60, null);
                adventure.Seconds(1.5);
                fox.TakeDamage(int.MaxValue, isCrit: false, player.Node);
            }
        }
        // Except after the blow, the walk must have stopped here. Otherwise the last check could
        // not tell going on again from never having halted.
        Assert.True(between == "blow" || !player.HasActiveDestination);
        if (between == "scroll") _world.CancelReturnCast("");
        adventure.Seconds(5);
        Assert.Equal(goesOn, player.HasActiveDestination && player.ActiveFinalDestination == goal);
        // The world is shared, so he must not start the next case on horseback.
        if (between == "horse") _world.GetOffMount();
    }

    [Fact]
    public void WhatRobbersLeftBehindIsTakenAlong()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var player = _world.PlayerCtrl;
        player.SetMoveDestination(QelWorldDatabase.GetCityStarterSpawn(_world.CurrentCity));
        var goal = player.ActiveFinalDestination;
        player.StandByCaravan();
        var booty = Enumerable.Range(1, 3).Select(i =>
            QelWorldLootDrop.SpawnGoldDrop(null, player.Node.Position + new Vector3(0, 0, 25 * i), 5)!).ToArray();
        _world.ActiveLootDrops.AddRange(booty);
        adventure.Seconds(12);
        // A drop that is already destroyed counts as taken, and must be tested first.
        Assert.All(booty, drop => Assert.True(!drop || drop.IsPickedUp));
        Assert.Equal(goal, player.ActiveFinalDestination);
    }
}
