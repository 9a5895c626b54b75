namespace Client.Tests;

/// <summary>Somebody clicks about and hits keys at random, thousands of times. Others find what nobody has thought of; he finds it first.</summary>
public sealed class ClumsyStory(Adventure adventure) : Story, IClassFixture<Adventure>
{
    const int Moves = 6000;

    readonly Random _hand = new(7);
    readonly Queue<string> _lastMoves = [];

    protected override Adventure Adventure => adventure;

    [Fact]
    public void NothingThatAHandCanDoLeadsToAnError()
    {
        SystemCalls.Open = _ => true;
        Hero.Gold = Hero.sp = 10_000_000;
        foreach (var kind in QelWorldDatabase.Instance.Items.GroupBy(item => item.slot)) World.AddInventoryItem(kind.First().id, 2);
        var hero = Hero;
        var write = Log.Write;
        Log.Write = line => Ask(!line.StartsWith("error"), $"{line}\nafter {string.Join(", ", _lastMoves)}");
        try
        {
            for (int i = 0; i < Moves; i++) Move();
        }
        finally
        {
            Log.Write = write;
        }
        Ask(hero.gold >= 0 && hero.sp >= 0 && hero.inventory.TrueForAll(entry => entry.count > 0), "The hero owes something");
        End();
    }

    void Move()
    {
        int kind = _hand.Next(20);
        Vector2 from = SomePixel(), to = SomePixel();
        if (kind < 12 && SomeButton() is { } button)
        {
            Note(button.Parent!.Name + "/" + button.Name);
            Robot.Click(UiRobot.CentreOf(button), kind == 0 ? MouseButton.Right : MouseButton.Left);
        }
        else if (kind < 16)
        {
            var key = (Key)_hand.Next((int)Key.Space, (int)Key.F12 + 1);
            Note(key.ToString());
            Robot.Keys(key);
        }
        else if (kind < 18)
        {
            Note($"click {from}");
            Robot.Click(from);
        }
        else
        {
            Note($"pull {from} to {to}");
            Robot.Drag(from, to);
        }
        adventure.Host.Frame(0.04);
    }

    void Note(string move)
    {
        _lastMoves.Enqueue(move);
        if (_lastMoves.Count > 8) _lastMoves.Dequeue();
    }

    Vector2 SomePixel() => new(_hand.Next(Screen.Width), _hand.Next(Screen.Height));

    UiNode? SomeButton()
    {
        List<Button> buttons = [];
        foreach (var node in Scene.Roots) node.Collect(buttons);
        return buttons.Count > 0 ? buttons[_hand.Next(buttons.Count)].Rect : null;
    }
}
