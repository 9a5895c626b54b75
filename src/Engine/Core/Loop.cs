using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// The steps of a frame. Modules hook into them; nothing else decides what runs when.
/// </summary>
public enum Phase
{
    /// <summary>Events of the system become the input snapshot; finished background work is handed over.</summary>
    Input,
    /// <summary>UI events with their callbacks, before anything looks at texts or drags.</summary>
    UiEvents,
    Start,
    Tick,
    Routines,
    /// <summary>Clip players advance and write the bones.</summary>
    Animation,
    LateTick,
    Layout,
    Draw,
    /// <summary>End-of-frame routines, then real destruction.</summary>
    End,
}

public static class Loop
{
    sealed class State
    {
        public readonly List<(int Order, Action Run)>[] Hooks = new List<(int, Action)>[(int)Phase.End + 1];
        public readonly ConcurrentQueue<Action> Posted = new();

        public State()
        {
            for (int i = 0; i < Hooks.Length; i++) Hooks[i] = [];
        }
    }

    static readonly string[] PhaseNames = Enum.GetNames<Phase>();

    static State S => HostState<State>.Value;

    /// <summary>Runs this in every frame from now on; in one phase from low order to high, and after the engine's own part of it.</summary>
    public static void On(Phase phase, Action action, int order = 0)
    {
        var hooks = S.Hooks[(int)phase];
        int at = hooks.Count;
        while (at > 0 && hooks[at - 1].Order > order) at--;
        hooks.Insert(at, (order, action));
    }

    /// <summary>From any thread: runs this on the main thread at the beginning of the next frame.</summary>
    public static void Post(Action action) => S.Posted.Enqueue(action);

    /// <summary>For what ends work in the background: when its host has gone meanwhile, the next one must not hear of it.</summary>
    /// <param name="action">What ends it.</param>
    /// <param name="host">The number of the host that began it.</param>
    internal static void Post(Action action, int host)
    {
        if (host == Host.Number) Post(action);
    }

    internal static void RunFrame(double seconds)
    {
        var s = S;
        Clock.Advance(seconds);
        RunHooks(s, Phase.Input);
        for (int n = s.Posted.Count; n > 0 && s.Posted.TryDequeue(out var action); n--) Guard(action, "posted work");
        RunHooks(s, Phase.UiEvents);
        Ticker.Start();
        RunHooks(s, Phase.Start);
        Ticker.Tick();
        RunHooks(s, Phase.Tick);
        HostState<EngineObject.Graveyard>.Value.Due(Clock.Now);
        Routines.Step();
        RunHooks(s, Phase.Routines);
        RunHooks(s, Phase.Animation);
        Ticker.Start();   // a component made in this frame is placed before it is drawn
        Ticker.LateTick();
        RunHooks(s, Phase.LateTick);
        RunHooks(s, Phase.Layout);
        if (!App.IsPaused) RunHooks(s, Phase.Draw);   // a minimised game goes on undrawn
        Routines.StepEndOfFrame();
        RunHooks(s, Phase.End);
        HostState<EngineObject.Graveyard>.Value.Empty();
    }

    static void RunHooks(State s, Phase phase)
    {
        var hooks = s.Hooks[(int)phase];
        for (int i = 0; i < hooks.Count; i++) Guard(hooks[i].Run, PhaseNames[(int)phase]);
    }

    static void Guard(Action action, string place)
    {
        try { action(); }
        catch (Exception e) { Log.Caught(e, $"{place}, {action.Method.DeclaringType?.Name}.{action.Method.Name}"); }
    }
}
