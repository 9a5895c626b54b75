/*
 * Checks when routines go on, how they end and that their finally blocks run. Sequence is the
 * common test routine: it logs each step with the frame number and can wait for an inner routine,
 * and Told returns the log and empties it. Starting a routine runs it up to its first yield at
 * once; later steps come from the frames of the headless host. The expected strings therefore fix
 * both the order and the frame of each step.
 */
namespace Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    readonly Host _host = Host.Headless();
    readonly Node _node = new("owner");
    readonly List<string> _log = [];

    /// <summary>
    /// An empty component, there so that a routine can belong to a component instead of a node.
    /// </summary>
    sealed class Owner : Component;

    public void Dispose() => _host.Dispose();

    string Told()
    {
        string all = string.Join(" ", _log);
        _log.Clear();
        return all;
    }

    IEnumerator<Wait> Sequence(string name, int steps, IEnumerator<Wait>? inner = null)
    {
        try
        {
            for (int i = 1; i <= steps; i++)
            {
                _log.Add($"{name}{i}@{Clock.Frame}");
                yield return Wait.Frame;
            }
            if (inner != null) yield return Wait.For(inner);
            _log.Add($"{name}.@{Clock.Frame}");
        }
        finally
        {
            // Logged on a normal end, on an error and when the routine is stopped early, provided
            // that its body had begun.
            _log.Add($"~{name}");
        }
    }

    [Fact]
    public void ParentsGoOnInTheFrameInWhichTheirPartEnds()
    {
        Routines.Start(_node, Sequence("a", 1, Sequence("b", 1)));
        Assert.Equal("a1@0", Told());
        _host.Frames(4);
        // In frame 1 the loop of a ends and b takes its first step at once. In frame 2 b ends, and
        // a goes on in the same frame without losing one.
        Assert.Equal("b1@1 b.@2 ~b a.@2 ~a", Told());
    }

    [Fact]
    public void WaitingForAnotherRoutineLeavesItRunning()
    {
        IEnumerator<Wait> Waiter(Handle other)
        {
            yield return Wait.For(other);
            _log.Add($"woke@{Clock.Frame}");
        }

        var last = new Node("started later");
        Handle? inner = null;
        IEnumerator<Wait> First()
        {
            yield return Wait.Frame;
            // The variable is read in frame 1, after the line below has set it. First was started
            // before x, and it still has to wake in frame 2, where x ends.
            yield return Wait.For(inner!);
            _log.Add($"first@{Clock.Frame}");
        }

        Routines.Start(_node, First());
        inner = Routines.Start(last, Sequence("x", 2));
        var stopped = Routines.Start(_node, Waiter(inner));
        // Stopping the one who waits must not stop the routine it waits for, and "woke" must not
        // appear.
        stopped.Stop();
        Assert.True(inner.IsRunning);
        _host.Frames(3);
        Assert.Equal("x1@0 x2@1 x.@2 ~x first@2", Told());
    }

    [Fact]
    public void TimedPassesAtThirtyFramesASecond()
    {
        IEnumerator<Wait> Cast()
        {
            float t = 0;
            yield return Wait.Frame;
            while (t < 0.05f)
            {
                t += Clock.Delta;
                _log.Add($"pass@{Clock.Frame}");
                yield return Wait.Frame;
            }
            _log.Add($"end@{Clock.Frame}");
        }

        IEnumerator<Wait> Timed()
        {
            yield return Wait.Seconds(0.05);
            _log.Add($"timed@{Clock.Frame}");
        }

        Routines.Start(_node, Cast());
        Routines.Start(_node, Timed());
        // Time reaches 0.033 in frame 1 and 0.067 in frame 2, so both the loop and the wait of
        // 0.05 seconds are through in frame 2. The loop notices it one frame later, because it
        // yields before testing again.
        _host.Frames(4, 1 / 30.0);
        Assert.Equal("pass@1 pass@2 timed@2 end@3", Told());
    }

    /// <summary>Every way to end: each finally block runs exactly once, innermost first.</summary>
    [Theory]
    [InlineData("stop", "~b ~a |")]
    [InlineData("deactivate", "~b ~a |")]
    [InlineData("deactivate parent", "~b ~a |")]
    [InlineData("destroy node", "| ~b ~a")]
    [InlineData("destroy owner", "| ~b ~a")]
    [InlineData("disable owner", "|")]
    public void EveryEndRunsTheFinallyBlocks(string how, string expected)
    {
        var parent = new Node("above");
        _node.SetParent(parent);
        var owner = _node.Add<Owner>();
        var handle = Routines.Start(owner, Sequence("a", 0, Sequence("b", 99)));
        _log.Clear();
        switch (how)
        {
            case "stop": handle.Stop(); break;
            case "deactivate": _node.SetActive(false); break;
            case "deactivate parent": parent.SetActive(false); break;
            case "destroy node": EngineObject.Destroy(_node); break;
            case "destroy owner": EngineObject.Destroy(owner); break;
            case "disable owner": owner.IsEnabled = false; break;
        }
        _log.Add("|");
        // After a destruction the handle already reports the end here, although the finally blocks
        // run in the next frame.
        Assert.Equal(how == "disable owner", handle.IsRunning);
        _host.Frame();
        // Drops the steps of b, which begin with "b", and keeps "~b", so the text shows just the
        // endings.
        _log.RemoveAll(l => l.StartsWith('b'));
        Assert.Equal(expected, Told());
        handle.Stop();
        // The second stop must add nothing. A routine whose owner was merely disabled is still
        // alive until the first one and runs its finally blocks then.
        handle.Stop();
        Assert.Equal(how == "disable owner" ? "~b ~a" : "", Told());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARoutineEndedFromItsOwnStepFinishesThatStepFirst(bool byDeactivating)
    {
        Handle? me = null;
        IEnumerator<Wait> Hit()
        {
            try
            {
                // Needed so that Start has returned and set the handle before the routine uses it.
                yield return Wait.Frame;
                if (byDeactivating) _node.SetActive(false);
                else me!.Stop();
                _log.Add("goes on");
                // The end asked for above takes effect at this yield: the finally block runs and
                // "never" is not reached.
                yield return Wait.Frame;
                _log.Add("never");
            }
            finally
            {
                _log.Add("end");
            }
        }

        me = Routines.Start(_node, Hit());
        _host.Frames(3);
        Assert.Equal("goes on end", Told());
    }

    [Fact]
    public void AnErrorEndsTheWholeChainButNotWhoWaitsForTheHandle()
    {
        IEnumerator<Wait> Fails()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("on purpose");
        }

        Handle? child = null;
        IEnumerator<Wait> Careful()
        {
            // The error rises from Fails through Sequence, which logs "~a" but not its normal end.
            // The waiting routine is not part of that chain; it wakes and reads the error from the
            // handle.
            child = Routines.Start(_node, Sequence("a", 0, Fails()));
            yield return Wait.For(child);
            _log.Add($"error: {child.Error!.Message}");
        }

        var before = Log.Write;
        var lines = new List<string>();
        Log.Write = lines.Add;
        Routines.Start(_node, Careful());
        _host.Frames(2);
        Log.Write = before;
        Assert.Single(lines);
        Assert.Equal("~a error: on purpose", Told());
    }

    [Fact]
    public void NothingStartsOnAnInactiveNode()
    {
        _node.SetActive(false);
        Assert.False(Routines.Start(_node, Sequence("a", 1)).IsRunning);
        // Not even "~a" is logged, because the body was never entered.
        Assert.Equal("", Told());
    }

    [Fact]
    public void EndOfFrameComesAfterDrawing()
    {
        IEnumerator<Wait> Shot()
        {
            yield return Wait.EndOfFrame;
            _log.Add("shot");
        }

        Loop.On(Phase.Draw, () => _log.Add("drawn"));
        Routines.Start(_node, Shot());
        _host.Frame();
        Assert.Equal("drawn shot", Told());
    }
}
