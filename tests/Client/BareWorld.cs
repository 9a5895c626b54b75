namespace Client.Tests;

/// <summary>A world with its HUD, as the program makes it, but without a city.</summary>
static class BareWorld
{
    public static QelWorldManager Create()
    {
        var world = new Node("World").Add<QelWorldManager>();
        world.Hud = QelWorldHudUI.Create();
        return world;
    }

    public static QelWorldManager With(QelSavedCharacter hero)
    {
        var world = Create();
        var figure = world.BuildAvatar(hero);
        world.PlayerCtrl.Initialize(figure, world.Stats, world.Combat);
        return world;
    }
}
