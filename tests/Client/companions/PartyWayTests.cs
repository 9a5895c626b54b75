/*
 * Walks the hero away from two party friends, one near and one set far off, and checks that only
 * the near one comes along. The fixture's adventure supplies the world, so the hero has to be led
 * out and the monsters hidden before the party is formed.
 */
namespace Client.Tests;

/// <summary>Friends on the way, in a world where nobody has fought yet.</summary>
public sealed class PartyWayTests(Adventure adventure) : IClassFixture<Adventure>
{
    [Fact]
    public void WhoStandsNearComesAlongInTheHerosFootsteps()
    {
        adventure.GoOut();
        adventure.HideMonsters();
        var (me, features) = (adventure.World.PlayerGo, adventure.World.Hud.MenuFeatures);
        var room = new PartyRoom();
        // The hero joins first, so the friends are members 1 and 2.
        foreach (string name in new[] { adventure.Hero.characterName, "An", "Bình" }) room.members.Add(new() { name = name, level = adventure.Hero.level });
        features.Join(room);
        features.GatherPartyMembersNearPlayer();
        adventure.Seconds(6);   // until all stand round him
        var (near, far) = (room.members[1], room.members[2]);
        (far.patrolHomePos, far.isNear) = (far.patrolHomePos + new Vector3(300, 0, 0), false);
        // A hundred steps of 3 are 300 in ten seconds, with his height taken from the ground at
        // each.
        for (int i = 0; i < 100; i++)
        {
            var next = me.Position + new Vector3(0, 0, 3);
            me.Position = next with { Y = QelWorldManager.SampleTerrainY(next, next.Y, terrainOnly: true) };
            adventure.Seconds(0.1);
        }
        adventure.Seconds(4);
        Assert.InRange(FlatWay.Distance(near.patrolHomePos, me.Position), 10, 70);
        // Left 300 to the side, he ends about 424 away, the root of 300² + 300². Had he followed,
        // he would be within 70.
        Assert.InRange(FlatWay.Distance(far.patrolHomePos, me.Position), 250, 1000);
    }
}
