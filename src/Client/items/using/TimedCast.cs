namespace Client;

/// <summary>What takes the hero some seconds, in a light of its own: he reads a scroll, or calls a companion. The HUD has a bar for it.</summary>
abstract class TimedCast(QelWorldManager world)
{
    protected readonly QelWorldManager World = world;
    Node? _light;

    public bool IsRunning { get; private set; }
    public string Name { get; private set; } = "";
    public float Remaining { get; private set; }
    public float Duration { get; private set; }
    public float Elapsed => IsRunning ? MathF.Max(Duration - Remaining, 0) : 0;

    protected static void Tell(string text) => QelWorldManager.Tell(text);
    protected bool Decline(string reason) => World.Decline(reason);

    protected void Begin(string name, float seconds, Node? light) =>
        (IsRunning, Name, Remaining, Duration, _light) = (true, name, seconds, seconds, light);

    /// <summary>Follows the hero.</summary>
    protected Node? Light(string effect, Color tint, float seconds, float size = 1)
    {
        var hero = World.PlayerGo;
        return QelEfpRuntime.SpawnPhaseEfpHandle($"system/{effect}.efp", hero.Position, hero.Rotation, tint, seconds, hero, size,
            loopUntilExpiry: true);
    }

    public void Tick()
    {
        if (IsRunning && (Remaining -= Clock.Delta) <= 0) Complete();
    }

    /// <summary>The time is over. Ends it.</summary>
    protected abstract void Complete();

    /// <param name="reason">What the hero is told; empty = nothing is said.</param>
    public void Cancel(string reason)
    {
        if (!IsRunning) return;
        End();
        if (reason.Length > 0) Tell(reason);
    }

    protected void End()
    {
        EngineObject.Destroy(_light);
        (IsRunning, Remaining, Name) = (false, 0, "");
    }
}
