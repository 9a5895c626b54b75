namespace Client.Tests;

public sealed class PeopleTests(Adventure adventure) : IClassFixture<Adventure>
{
    /// <summary>Names hang at three heights, the highest above the body that a click finds.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void AClickOnANameIsForWhoBearsIt(int id)
    {
        var (world, hero) = (adventure.World, adventure.World.PlayerCtrl);
        world.Hud.CloseAllModals();
        var eye = QelGameFlowManager.GetCachedMainCamera()!;
        var ahead = Vector3.Normalize(eye.Node.Forward with { Y = 0 });
        var person = new Node("Somebody") { Position = hero.Node.Position + ahead * 60 }.Add<QelNpcInteractable>();
        person.InitNpc(new() { objId = id, code = "NPC_TEST", name = "General Store" }, world.WorldNameplateLayer);
        world.ActiveNpcs.Add(person);
        adventure.Seconds(0.3);
        var name = eye.WorldToScreen(person.Node.Position + new Vector3(0, 21.5f + 1.6f * id, 0));
        adventure.Robot.Click(new Vector2(name.X, name.Y));
        Assert.Same(person, hero.SelectedNpc);
        world.ActiveNpcs.Remove(person);
        EngineObject.Destroy(person.Node);
    }
}
