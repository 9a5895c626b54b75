using Studio;
using World;

namespace Content.Tests;

public sealed class UnseenTests
{
    [Fact]
    public void OnlyWhatNobodyCanSeeIsLeftOut()
    {
        var house = new Part("house_bldg");
        house.Walls(Stuff.Stone, default, new(20), 0, 40, Vector3.One, Vector3.One, new(0, 0), new(0, 20), new(19.9f, 30));
        int shell = house.Triangles;
        house.Block(Stuff.Wood, new(0, 5, 0), Vector3.One, 0, new(3, 0, 3), new(3, 3, 3));   // in the closed room
        house.Block(Stuff.Gold, new(40, 5, 0), Vector3.One, 0, new(3, 0, 3), new(3, 3, 3));   // beside the house
        int chest = house[Stuff.Gold].Indices.Count / 3;
        house.Make();
        Workshop.Cast(house);

        Unseen.Drop(house, stands: true);

        Assert.Empty(house[Stuff.Wood].Indices);
        Assert.Equal(shell, house[Stuff.Stone].Indices.Count / 3);
        Assert.Equal(chest, house[Stuff.Gold].Indices.Count / 3);
    }
}
