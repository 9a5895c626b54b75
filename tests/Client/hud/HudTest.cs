namespace Client.Tests;

/// <summary>One running world for all tests of the HUD.</summary>
[CollectionDefinition("HUD")]
public sealed class HudWorld : ICollectionFixture<Adventure>;

/// <summary>Looks at the HUD and works it as a player does, by mouse and with fingers.</summary>
[Collection("HUD")]
public abstract class HudTest
{
    readonly Adventure _adventure;

    protected HudTest(Adventure adventure)
    {
        _adventure = adventure;
        Screen.Set(2400, 1080, 400);
        Hud.CloseAllModals();
        Hud.HideHoverTooltip();
        Hud.HideDeathReviveModal();
        World.PlayerCtrl.CancelMovement();
        World.PlayerCtrl.ClearTarget();
        Seconds(0.1);
    }

    protected QelWorldManager World => _adventure.World;
    protected QelSavedCharacter Hero => _adventure.Hero;
    protected QelPlayerStats Stats => World.Stats;
    protected QelWorldHudUI Hud => World.Hud;
    protected UiRobot Robot => _adventure.Robot;

    protected void Seconds(double duration) => _adventure.Seconds(duration);

    /// <summary>With its body: before, it has no name.</summary>
    protected QelMonsterAI PutMonster(QelMobDef kind, Vector3 aside, int grade = QelMonsterGrade.Normal)
    {
        var monster = _adventure.PutMonster(kind, aside, grade);
        _adventure.Host.Until(() => Bodies.AreThere(monster.Node), 0.001);
        return monster;
    }

    protected void Remove(QelMonsterAI monster) => _adventure.Remove(monster);

    /// <summary>As from the list of heroes.</summary>
    protected void EnterAgain()
    {
        QelGameFlowManager.Instance!.GoToLoadingToWorld(Hero);
        _adventure.Host.Until(() => !World.IsWorldActive, 0.03);
        _adventure.Host.Until(() => World.IsWorldActive && !World.IsTeleporting, 0.03);
        Seconds(0.5);
    }

    protected void Touch(InputKind kind, int finger, Vector2 at)
    {
        Input.Report(new(kind, Finger: finger, Position: at));
        _adventure.Host.Frame(0.03);
    }

    protected UiNode Find(string name) => (UiNode)(Hud.HudRoot.Find(name) ?? Hud.HudRoot.FindDeep(name) ?? Hud.NameplateLayer.FindDeep(name))!;
    protected bool IsSeen(string name) => Find(name).IsActive;

    protected void UntilGone(string name)
    {
        for (double seconds = 0; IsSeen(name); seconds += 0.5)
        {
            Assert.True(seconds < 120, name + " stays for ever");
            Seconds(0.5);
        }
    }
}
