/*
 * Pins down when components get their callbacks and when destroyed objects really go. Teller
 * components write each callback into the shared list Calls; a test changes nodes, runs frames on
 * the headless host and compares the text from Told, which also empties the list. Objects count as
 * null right after Destroy, but the remaining callbacks come later, at the end of the next frame
 * that runs. The smaller components provoke special cases: an early late tick, destruction during
 * creation and an exception in a tick.
 */
namespace Engine.Tests;

/// <summary>In which order objects come to life, tick and go.</summary>
public sealed class LifeTests : IDisposable
{
    /// <summary>
    /// Static, so that the nested components can reach it without a reference to the test; the
    /// constructor therefore has to empty it before each test.
    /// </summary>
    static readonly List<string> Calls = [];
    readonly Host _host = Host.Headless();

    public LifeTests() => Calls.Clear();

    public void Dispose() => _host.Dispose();

    class Teller : Component
    {
        public Action<Teller>? WhenEnabled;
        protected override void Created() => Calls.Add(Name + " created");
        protected override void Enabled()
        {
            Calls.Add(Name + " enabled");
            // Invoked after the line is logged, so whatever the action causes appears behind
            // "enabled".
            WhenEnabled?.Invoke(this);
        }

        protected internal override void Started() => Calls.Add(Name + " started");
        protected internal override void Tick() => Calls.Add(Name + " tick");
        protected internal override void LateTick() => Calls.Add(Name + " late");
        protected override void Disabled() => Calls.Add(Name + " disabled");
        protected override void Destroyed() => Calls.Add(Name + " destroyed");
    }

    sealed class Early : Teller
    {
        /// <summary>
        /// A lower number comes first: "first" is made after "a" and still has its late tick before
        /// it, while the order of Tick stays that of creation.
        /// </summary>
        protected internal override int LateOrder => -100;
    }

    sealed class Suicide : Component
    {
        public bool Finished;
        protected override void Created()
        {
            // Created has to run on to its end after this, which Finished proves, and Enabled must
            // not follow.
            Destroy(Node);
            Finished = true;
        }

        protected override void Enabled() => Calls.Add("enabled after its end");
    }

    sealed class Broken : Component
    {
        protected internal override void Tick() => throw new InvalidOperationException("broken on purpose");
    }

    static string Told()
    {
        string all = string.Join(", ", Calls);
        Calls.Clear();
        return all;
    }

    [Fact]
    public void CallbacksComeInOrder()
    {
        var node = new Node("a");
        var teller = node.Add<Teller>();
        new Node("first").Add<Early>();
        Assert.Equal("a created, a enabled, first created, first enabled", Told());
        _host.Frame();
        // Started waits for the first frame, and all of them come before the first tick.
        Assert.Equal("a started, first started, a tick, first tick, first late, a late", Told());
        node.SetActive(false);
        // Hiding a hidden node must not report "disabled" a second time.
        node.SetActive(false);
        teller.IsEnabled = false;
        // The node is active again but the component is switched off, so "enabled" has to wait for
        // IsEnabled below.
        node.SetActive(true);
        Assert.Equal("a disabled", Told());
        teller.IsEnabled = true;
        EngineObject.Destroy(node);
        // References compare equal to null at once, although "disabled" and "destroyed" are still
        // to come.
        Assert.True(node == null && teller == null && !teller);
        Assert.Equal("a enabled", Told());
        _host.Frame();
        // The destroyed node gets no tick in this frame, and its last callbacks come after the
        // late ticks of the others.
        Assert.Equal("first tick, first late, a disabled, a destroyed", Told());
        Assert.Equal(1, Scene.Roots.Count);
    }

    [Fact]
    public void InactiveNodesWaitForTheirFirstActivation()
    {
        var parent = new Node("parent");
        parent.SetActive(false);
        var child = new Node("child", parent);
        child.Add<Teller>();
        _host.Frame();
        // Even Created is held back while a parent is inactive.
        Assert.Empty(Calls);
        parent.SetActive(true);
        Assert.Equal("child created, child enabled", Told());
    }

    [Fact]
    public void ObjectsMayHideOrDestroyThemselvesInTheirOwnCallbacks()
    {
        var node = new Node("brief");
        var brief = node.Add<Suicide>();
        Assert.True(brief.Finished);
        Assert.True(node == null);

        var parent = new Node("parent");
        parent.SetActive(false);
        var shy = new Node("shy", parent).Add<Teller>();
        // Shy hides itself while its parent is still waking the children; that must not keep its
        // sibling from being woken.
        shy.WhenEnabled = me => me.Node.SetActive(false);
        var next = new Node("next", parent).Add<Teller>();
        parent.SetActive(true);
        Assert.Equal("shy created, shy enabled, shy disabled, next created, next enabled", Told());
        Assert.False(shy.IsRunning);
        Assert.True(next.IsRunning);
    }

    [Fact]
    public void MadeHiddenAndDestroyedWithinOneFrameLeavesNothingBehind()
    {
        var node = new Node("fly");
        node.Add<Teller>();
        node.SetActive(false);
        EngineObject.Destroy(node);
        _host.Frame();
        // There is no "started", because no frame ran while the node was active, and "disabled" is
        // not repeated on destruction.
        Assert.Equal("fly created, fly enabled, fly disabled, fly destroyed", Told());
    }

    /// <summary>The driver would keep what nobody destroys.</summary>
    [Fact]
    public void AMeshGoesWithTheRendererThatOwnsIt()
    {
        var (own, shared) = (new Mesh("own"), new Mesh("shared"));
        var node = new Node("grass");
        (node.Add<MeshRenderer>().Mesh, node.Add<MeshRenderer>().Mesh) = (own, shared);
        // Need returns the renderer that was added first, the one with the mesh "own".
        node.Need<MeshRenderer>().OwnsMesh = true;
        EngineObject.Destroy(node);
        _host.Frame();
        Assert.Equal((true, false), (own == null, shared == null));
    }

    [Fact]
    public void WhatIsPutBelowADestroyedNodeGoesWithIt()
    {
        var window = new Node("window");
        EngineObject.Destroy(window);
        // The row is added after the order to destroy the window but before it is carried out, so
        // it lives through one full frame and goes at its end.
        var row = new Node("row", window).Add<Teller>();
        _host.Frame();
        Assert.Equal("row created, row enabled, row started, row tick, row late, row disabled, row destroyed", Told());
        _host.Frame();
        Assert.Empty(Calls);
        Assert.True(row == null);
    }

    [Fact]
    public void AnErrorInOneCallbackIsLoggedOnceAndTheRestGoesOn()
    {
        var lines = new List<string>();
        var before = Log.Write;
        Log.Write = lines.Add;
        try
        {
            new Node("broken").Add<Broken>();
            new Node("fine").Add<Teller>();
            // The tick throws in a frame that is run three times, yet one line is logged and the
            // other component ticks all three times.
            _host.Frames(3);
        }
        finally
        {
            // The log writer is static, so it has to be put back even when the test fails.
            Log.Write = before;
        }
        Assert.Contains("Broken.Tick", Assert.Single(lines));
        Assert.Equal(3, Calls.Count(c => c == "fine tick"));
    }

    [Fact]
    public void LaterDestructionFollowsGameTime()
    {
        var node = new Node("late");
        EngineObject.Destroy(node, 0.1f);
        // Five frames add up to 5 nanoseconds less than 0.1 seconds, so the node is still there;
        // the two frames after that carry the time well past the limit.
        _host.Frames(5, 0.02 - 1e-9);
        Assert.True(node);
        _host.Frames(2, 0.02);
        Assert.True(node == null);
    }
}
