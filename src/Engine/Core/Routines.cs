namespace Engine;

/// <summary>
/// Sequences that go on over several frames (coroutines). The first step runs inside <see cref="Start(Component, IEnumerator{Wait})"/>, later ones
/// one a frame. A routine ends by itself, when stopped, when its owner is destroyed, or when the owner's node or a parent of it is deactivated;
/// disabling only the component ends nothing. However it ends, each finally block runs exactly once, innermost first.
/// </summary>
public static class Routines
{
    sealed class State
    {
        public readonly List<Handle> Running = [];
        public readonly List<Handle> Abandoned = [];
    }

    static State S => HostState<State>.Value;

    public static Handle Start(Component owner, IEnumerator<Wait> sequence) => Start(owner.Node, owner, sequence);

    public static Handle Start(Node owner, IEnumerator<Wait> sequence) => Start(owner, null, sequence);

    static Handle Start(Node node, Component? owner, IEnumerator<Wait> sequence)
    {
        var handle = new Handle { Host = node, Owner = owner };
        if (!node || !node.IsActive || (owner is not null && !owner))
        {
            sequence.Dispose();
            return handle;
        }
        handle.IsRunning = true;
        handle.Chain.Add(sequence);
        S.Running.Add(handle);
        node.RoutineCount++;
        Advance(handle);
        return handle;
    }

    internal static void Stop(Handle handle)
    {
        if (!handle.IsRunning) return;
        handle.IsRunning = false;
        if (!handle.Stepping) DisposeChain(handle);
    }

    /// <summary>The node was deactivated: its routines end now.</summary>
    internal static void StopAll(Node node)
    {
        if (node.RoutineCount == 0) return;
        var running = S.Running;
        for (int i = 0; i < running.Count; i++)
            if (ReferenceEquals(running[i].Host, node)) Stop(running[i]);
    }

    /// <summary>The owner is gone: no further step. The finally blocks follow at the end of the frame.</summary>
    internal static void Abandon(Node node, Component? owner)
    {
        if (node.RoutineCount == 0) return;
        var s = S;
        foreach (var handle in s.Running)
        {
            if (!handle.IsRunning || !ReferenceEquals(handle.Host, node)) continue;
            if (owner is not null && !ReferenceEquals(handle.Owner, owner)) continue;
            handle.IsRunning = false;
            s.Abandoned.Add(handle);
        }
    }

    internal static void DisposeAbandoned(Node node, Component? owner)
    {
        var abandoned = S.Abandoned;
        for (int i = 0; i < abandoned.Count; i++)
        {
            var handle = abandoned[i];
            if (!ReferenceEquals(handle.Host, node) || (owner is not null && !ReferenceEquals(handle.Owner, owner))) continue;
            abandoned.RemoveAt(i--);
            if (!handle.Stepping) DisposeChain(handle);
        }
    }

    internal static void Step()
    {
        StepAll(endOfFrame: false);
        var running = S.Running;
        int kept = 0;
        for (int i = 0; i < running.Count; i++)
        {
            var handle = running[i];
            if (handle.IsRunning) running[kept++] = handle;
            else handle.Host.RoutineCount--;
        }
        running.RemoveRange(kept, running.Count - kept);
    }

    internal static void StepEndOfFrame() => StepAll(endOfFrame: true);

    static void StepAll(bool endOfFrame)
    {
        var running = S.Running;
        double now = Clock.Now, real = Clock.UnscaledNow;
        int frame = Clock.Frame;
        int waitingForOthers = 0;
        for (int i = 0; i < running.Count; i++)
        {
            var handle = running[i];
            if (!handle.IsRunning || handle.Stepping) continue;
            if (handle.WaitsFor is Wait.Kind.Handle or Wait.Kind.Operation) waitingForOthers++;
            if (IsDue(handle, endOfFrame, frame, now, real)) Advance(handle);
        }
        // Who waits for a routine goes on in the frame in which that one ends, wherever it stands in the list.
        while (waitingForOthers > 0)
        {
            bool anyWoke = false;
            for (int i = 0; i < running.Count; i++)
            {
                var handle = running[i];
                if (!handle.IsRunning || handle.Stepping || handle.WaitsFor != Wait.Kind.Handle || !IsOver(handle.Subject)) continue;
                anyWoke = true;
                Advance(handle);
            }
            if (!anyWoke) return;
        }
    }

    static bool IsDue(Handle handle, bool endOfFrame, int frame, double now, double real) => handle.WaitsFor switch
    {
        Wait.Kind.EndOfFrame => endOfFrame,
        Wait.Kind.Handle or Wait.Kind.Operation => IsOver(handle.Subject),
        _ when endOfFrame || frame < handle.NotBefore => false,
        Wait.Kind.Game => now >= handle.Due,
        Wait.Kind.Real => real >= handle.Due,
        _ => true,
    };

    static bool IsOver(object? subject) => subject switch
    {
        Handle other => !other.IsRunning,
        Operation operation => operation.IsDone,
        _ => true,
    };

    /// <summary>Runs up to the next wait that is not over yet.</summary>
    static void Advance(Handle handle)
    {
        handle.Stepping = true;
        try
        {
            while (handle.IsRunning && handle.Chain.Count > 0)
            {
                var innermost = handle.Chain[^1];
                if (!innermost.MoveNext())
                {
                    handle.Chain.RemoveAt(handle.Chain.Count - 1);
                    innermost.Dispose();
                    continue;
                }
                if (handle.IsRunning && Begin(handle, innermost.Current)) return;
            }
        }
        catch (Exception e)
        {
            handle.Error = e;
            Log.Caught(e, $"routine {handle.Chain[^1].GetType().Name.Split('>')[0].TrimStart('<')}");
        }
        finally
        {
            handle.Stepping = false;
            if (handle.Error != null || !handle.IsRunning || handle.Chain.Count == 0)
            {
                handle.IsRunning = false;
                DisposeChain(handle);
            }
        }
    }

    /// <summary>Notes what to wait for; false when that is over already or is a sequence to run now.</summary>
    static bool Begin(Handle handle, in Wait wait)
    {
        handle.WaitsFor = wait.What;
        handle.Subject = wait.Subject;
        handle.NotBefore = Clock.Frame + 1;
        switch (wait.What)
        {
            case Wait.Kind.Nested:
                handle.Chain.Add((IEnumerator<Wait>)wait.Subject!);
                return false;
            case Wait.Kind.Game:
                handle.Due = Clock.Now + wait.Amount;
                return true;
            case Wait.Kind.Real:
                handle.Due = Clock.UnscaledNow + wait.Amount;
                return true;
            case Wait.Kind.Handle or Wait.Kind.Operation:
                return !IsOver(wait.Subject);
            default:
                return true;
        }
    }

    static void DisposeChain(Handle handle)
    {
        while (handle.Chain.Count > 0)
        {
            var innermost = handle.Chain[^1];
            handle.Chain.RemoveAt(handle.Chain.Count - 1);
            try
            {
                innermost.Dispose();
            }
            catch (Exception e)
            {
                handle.Error ??= e;
                Log.Caught(e, "end of a routine");
            }
        }
    }
}
