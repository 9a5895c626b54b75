namespace Client.Tests;

/// <summary>Works the windows of a running world as its player does, for a hero of some standing.</summary>
public abstract class WindowTest : IClassFixture<Adventure>
{
    readonly Adventure _adventure;

    protected WindowTest(Adventure adventure)
    {
        _adventure = adventure;
        Hud.CloseAllModals();
        (Hero.level, Hero.Gold) = (42, 10_000_000);
        Hero.inventory.Clear();
    }

    protected QelWorldManager World => _adventure.World;
    protected QelSavedCharacter Hero => _adventure.Hero;
    protected QelWorldHudUI Hud => World.Hud;
    protected UiRobot Robot => _adventure.Robot;

    protected void Seconds(double duration) => _adventure.Seconds(duration);

    protected QelMonsterAI PutMonster(QelMobDef kind, Vector3 aside, int grade) => _adventure.PutMonster(kind, aside, grade);
    protected void Remove(QelMonsterAI monster) => _adventure.Remove(monster);

    protected void Open(string key)
    {
        Hud.ToggleWindow(key);
        Seconds(0.1);
    }

    /// <summary>Also what lies below the edge of a window that scrolls.</summary>
    protected void Push(string path)
    {
        Robot.Find(path).Need<Button>().Press();
        Seconds(0.1);
    }

    protected void Write(string path, string text) => Robot.Find(path).Need<InputField>().Value = text;

    protected QelInvItemEntry Put(string code, int count = 1, int place = -1)
    {
        var entry = new QelInvItemEntry { itemId = Pockets.Item(code).id, count = count };
        Hero.inventory.Insert(place < 0 ? Hero.inventory.Count : place, entry);
        return entry;
    }

    protected void FillBag()
    {
        while (Hero.inventory.Count < QelWorldManager.GetEffectiveMaxInventorySlots(Hero)) Put("CH_SWORD_01_A");
    }
}
