using System.Diagnostics;

namespace Client.Tests;

/// <summary>A long way through the game. It notes what is wrong and goes on, so that one run tells more than the first fault.</summary>
public abstract class Story
{
    const int MostFaults = 5;   // each may have been waited for, and what one has broken would fail in all that follows

    readonly List<string> _faults = [];

    protected abstract Adventure Adventure { get; }
    protected QelWorldManager World => Adventure.World;
    protected QelSavedCharacter Hero => Adventure.Hero;
    protected UiRobot Robot => Adventure.Robot;
    protected QelWorldHudUI Hud => World.Hud;

    protected void Ask(bool isFine, string fault)
    {
        if (!isFine) _faults.Add(fault);
    }

    protected void End() => Assert.True(_faults.Count == 0, string.Join('\n', _faults));

    /// <summary>Seconds of the game. Models and sounds are read in the background: they get a few real ones too, on a busy machine.</summary>
    protected bool Within(double seconds, Func<bool> happens)
    {
        if (_faults.Count >= MostFaults) End();
        var sinceStart = Stopwatch.StartNew();
        for (double t = 0; t < seconds || sinceStart.Elapsed.TotalSeconds < 20; t += 0.1)
        {
            if (happens()) return true;
            Adventure.Seconds(0.1);
            Thread.Sleep(1);
        }
        return happens();
    }

    /// <summary>Since the last question.</summary>
    protected static bool IsHeard()
    {
        bool isHeard = Mixer.Current.Played.Exists(sound => sound.IsOneShot);
        Mixer.Current.Played.Clear();
        return isHeard;
    }

    /// <summary>Where the way is free, after <see cref="GoOutAlone"/>.</summary>
    protected Vector3 Ahead { get; private set; }

    protected void GoOutAlone()
    {
        World.TeleportToNearestMobCluster(selectNearest: false, showToast: false);
        Adventure.Seconds(6);   // nobody is hurt right after an arrival

        // Those whose models are still being read would come into the middle of a fight.
        World.Packs.UpdateMonsterPackStreaming(World.PlayerGo.Position, force: true, maxNewPacks: int.MaxValue);
        foreach (var other in World.ActiveMobs) other.Node.SetActive(false);
        var ways = Enumerable.Range(0, 16).Select(i => Vector3.Transform(Vector3.UnitZ, Angles.Yaw(i * 22.5f)));
        Ahead = ways.MaxBy(way => World.ResolveSafeDashPath(World.PlayerGo.Position, way, 100, out _, out float far, isMonster: false) ? far : 0);
    }

    protected void Remove(QelMonsterAI monster) => Adventure.Remove(monster);

    /// <summary>As a click on them does, from wherever the hero stands.</summary>
    protected bool GoAndTalk(string who)
    {
        Hud.CloseAllModals();
        World.PlayerCtrl.InteractWithNpcOrGate(World.ActiveNpcs.Find(npc => npc.NpcDef.code == who));
        return Within(300, () => Robot.TryFind("Win_NpcTalk"));
    }

    /// <summary>What one can ask them.</summary>
    protected List<UiNode> Links()
    {
        List<UiNode> links = [];
        foreach (var node in Robot.Find("Win_NpcTalk/…/TalkLink").Parent!.Children) if (node.Name == "TalkLink") links.Add((UiNode)node);
        return links;
    }

    protected static string Label(UiNode link) => link.GetInChildren<TextBlock>()!.Text;

    /// <summary>Turns the wheel until it can be seen.</summary>
    protected void Click(UiNode node)
    {
        Adventure.Host.Frame(0.03);   // gives what has just opened its place
        var view = node.GetInParents<ScrollView>();
        for (int i = 0; i < 20 && view && !view.Rect.Covers(UiRobot.CentreOf(node)); i++) Robot.Wheel(UiRobot.CentreOf(view.Rect), -1);
        Robot.Click(UiRobot.CentreOf(node));
    }

    protected void Click(string path) => Click(Robot.Find(path));

    protected static bool IsOnJourney => QelGameFlowManager.Instance!.IsTransitioning;

    protected void Arrive()
    {
        Adventure.Arrive();
        Adventure.Seconds(2);   // who stands far away comes later
    }
}
