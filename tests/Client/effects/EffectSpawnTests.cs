/*
 * Plays effects of the loaded catalog through the static spawn calls and looks at the nodes that
 * appear among the scene's roots. Host and catalog are made once and shared by all tests here, so
 * the clock runs on from one to the next. The spawn calls also read static settings: the player's
 * effect mode and the current layer, camera and tracker. Dispose therefore resets these and
 * empties the scene after each case, as the tests count roots and expect to start with none.
 */
namespace Client.Tests;

/// <summary>Effects of the real catalog, put into an empty world.</summary>
public sealed class EffectSpawnTests : IClassFixture<EffectSpawnTests.Catalog>, IDisposable
{
    /// <summary>
    /// One path on each side of the player's choice: mode 1 keeps the cut and drops the heal, mode
    /// 0 shows both and mode 2 neither.
    /// </summary>
    const string Cut = "HitEffect/Hit_1_Cut_Critical.efp", Heal = "skill/own_heal_green.efp";

    readonly Catalog _catalog;

    public sealed class Catalog : IDisposable
    {
        /// <summary>
        /// The initializer runs before the constructor's body, so the host is there when the
        /// content is loaded.
        /// </summary>
        public Host Host { get; } = Host.Headless();
        public Catalog() => RealContent.Use();
        public void Dispose() => Host.Dispose();
    }

    public EffectSpawnTests(Catalog catalog) => _catalog = catalog;

    public void Dispose()
    {
        // Static values outlive the test object and would reach the next case. Roots are destroyed
        // at once and from the front until none is left, which works because DestroyNow takes a
        // node out of the list immediately.
        QelWorldWindowsUI.OptEffectMode = 0;
        QelEfpRuntime.CurrentSpawnLayer = -1;
        QelEfpRuntime.CurrentSpawnCamera = null;
        QelEfpRuntime.CurrentSpawnTracker = null;
        while (Scene.Roots.Count > 0) EngineObject.DestroyNow(Scene.Roots[0]);
    }

    static Node? Spawn(string path) => QelEfpRuntime.SpawnPhaseEfpHandle(path, Vector3.Zero, Quaternion.Identity, Color.White);

    [Theory]
    [InlineData(0, true, true)]
    [InlineData(1, true, false)]
    [InlineData(2, false, false)]
    public void ThePlayerChoosesWhatToSeeButNotInThePreview(int mode, bool seesCut, bool seesHeal)
    {
        QelWorldWindowsUI.OptEffectMode = mode;
        Assert.Equal((seesCut, seesHeal), ((bool)Spawn(Cut), (bool)Spawn(Heal)));
        // An unknown path gives no node, whatever the mode.
        Assert.False(Spawn("skill/nothing.efp"));

        var camera = new Node("preview").Add<Camera>();
        List<Node> gathered = [];
        // Layer, camera and tracker are read while spawning, so they must be set before the call.
        // With them set the heal appears even in mode 2, which would hide it in the world.
        QelEfpRuntime.CurrentSpawnLayer = 30;
        QelEfpRuntime.CurrentSpawnCamera = camera;
        QelEfpRuntime.CurrentSpawnTracker = gathered;
        var heal = Spawn(Heal)!;
        Assert.Equal("Efp_own_heal_green", heal.Name);
        Assert.Equal([heal], gathered);
        Assert.Same(camera, heal.Need<QelEfpGraphInstance>().overrideCamera);
        var parts = new List<Renderer>();
        // Parts that are switched off are checked too: once switched on in another layer, they
        // would show outside the preview.
        heal.Collect(parts, alsoInactive: true);
        Assert.All(parts, part => Assert.Equal(30, part.Node.Layer));
    }

    /// <summary>Where the effect is missing light stands in; not where the player does not want to see it.</summary>
    [Theory]
    [InlineData(0, "skill/nothing.efp", true)]
    [InlineData(1, "hiteffect/nothing.efp", true)]
    [InlineData(1, Heal, false)]
    [InlineData(2, Cut, false)]
    public void ABlowWithoutItsEffectShowsNoMoreThanIsWanted(int mode, string effect, bool isSeen)
    {
        QelWorldWindowsUI.OptEffectMode = mode;
        QelVfxPlayer.SpawnSkillImpactVfx(new() { hitEfp = effect }, Vector3.Zero, isAoe: false);
        Assert.Equal(isSeen, Scene.Roots.Count > 0);
        // The impact may have left roots of its own, so the streak is measured against a new
        // count.
        int before = Scene.Roots.Count;
        QelEfpRuntime.SpawnSlashStreak(effect, Vector3.Zero, Color.White, 0, 0.4f);
        Assert.Equal(isSeen, Scene.Roots.Count > before);
    }

    [Fact]
    public void EveryDefinitionPlaysAndEnds()
    {
        List<string> told = [];
        var before = Log.Write;
        // Warnings and errors are collected in place of the usual log while all effects play. The
        // old writer is put back before the assertion, so that a failure there cannot leave the
        // log redirected.
        Log.Write = line =>
        {
            if (line.StartsWith("warning: ", StringComparison.Ordinal) || line.StartsWith("error: ", StringComparison.Ordinal)) told.Add(line);
        };
        foreach (var effect in QelWorldDatabase.Instance.Efps)
        {
            Assert.True(Spawn(effect.path));
            // Each effect also plays a second way, under a host node and looping until its one
            // second is over.
            QelEfpRuntime.SpawnPhaseEfp(effect.path, Vector3.Zero, Quaternion.Identity, Color.White, 1, new("host"), loopUntilExpiry: true);
        }
        _catalog.Host.Seconds(5.1, 0.05);
        Log.Write = before;
        Assert.Empty(told);
        // The host nodes may remain; what must be gone is any effect at or under a root.
        foreach (var node in Scene.Roots) Assert.Null(node.GetInChildren<QelEfpGraphInstance>());
    }

    /// <summary>An effect that has played out serves the next blow like it: nothing of its past may show.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatPlaysAgainLooksAsItDidFirst(bool isShot)
    {
        var (first, before) = PlayAll();
        // A shot's effect is let go with its trail still fading, a different way to end, and one
        // that could leave other traces behind.
        if (isShot) foreach (var effect in first) effect.DetachForTrailFade(0.2f);
        // 9.6 s, time for the first round to play out so that its instances are free again.
        _catalog.Host.Frames(96, 0.1);
        var (second, after) = PlayAll();
        // Without this the comparison of looks would prove nothing, since new instances would look
        // right as well. More than nine in ten must be the very same objects.
        Assert.True(first.Intersect(second).Count() > first.Count * 0.9);
        Assert.Equal(before, after);

        (List<QelEfpGraphInstance>, List<string>) PlayAll()
        {
            var carriers = QelWorldDatabase.Instance.Efps.Select(effect =>
            {
                // The place and the scale of 2 are deliberately not neutral, so that a transform
                // left over from the first round would show up in the look.
                var carrier = new Node("carrier") { Position = new(3, 4, 5), LocalScale = new(2) };
                QelEfpRuntime.SpawnPhaseEfp(effect.path, new(1, 2, 3), Quaternion.Identity, Color.White, 1, carrier, loopUntilExpiry: isShot);
                return carrier;
            }).ToList();
            // Both rounds are looked at after the same 0.4 s, as the look depends on age.
            _catalog.Host.Frames(8, 0.05);
            var playing = carriers.Select(carrier => carrier.GetInChildren<QelEfpGraphInstance>()!).ToList();
            return (playing, playing.ConvertAll(LookOf));
        }
    }

    /// <summary>
    /// Writes an effect's visible parts as text, rounded to two decimals, so tiny float differences
    /// seldom count and a failure shows which part differs. Quads give their geometry and colour,
    /// other renderers their name, place, scale and material colour.
    /// </summary>
    static string LookOf(QelEfpGraphInstance effect)
    {
        List<Renderer> parts = [];
        effect.Node.Collect(parts);
        return effect.Node.Name + string.Concat(parts.Select(part => part is EffectQuads sheet
            ? string.Concat(sheet.Quads.ToArray().Select(quad => $"\n{quad.Centre:0.00} {quad.Right:0.00} {quad.Up:0.00} {quad.Color.Vector:0.00}"))
            : $"\n{part.Node.Name} {part.Node.Position:0.00} {part.Node.WorldScale:0.00} {part.Material!.Color.Vector:0.00}"));
    }

    [Fact]
    public void AMarkerFadesWithoutItsSharedMaterial()
    {
        var shared = QelDatabase.Instance.Catalog.selectionRingMat!;
        var before = shared.Color;
        QelVfxPlayer.SpawnMoveIndicator(Vector3.Zero);
        QelVfxPlayer.SpawnMoveIndicator(Vector3.One);
        Assert.Equal(2, Scene.Roots.Count);
        // Late enough for the fade to be under way, which must change the marker's own copy of the
        // material and not the shared one. By 0.65 s both markers are gone.
        _catalog.Host.Seconds(0.4, 0.05);
        Assert.Equal(before, shared.Color);
        Assert.NotSame(shared, Scene.Roots[0].GetInChildren<MeshRenderer>()!.Material);
        _catalog.Host.Seconds(0.25, 0.05);
        Assert.Equal(0, Scene.Roots.Count);
    }

    [Fact]
    public void ARibbonFollowsItsClipAndClosesWhereItBegan()
    {
        var effect = new Node("Efp_ring").Add<QelEfpGraphInstance>();
        effect.Init(new() { emitters = [new() { kind = "linkpipe", emitCount = 1, life = 1, orbitBan = "loop" }] }, Color.White, 0, loop: true);
        _catalog.Host.Frames(4, 0.05);
        var line = effect.Node.GetInChildren<LineRenderer>()!;
        Assert.Equal(25, line.PointCount);
        for (int i = 0; i < line.PointCount; i++) Assert.Equal(7, line[i].Length(), 0.2f);
        // The chord over 0.62 of a circle of radius 7 is 14 · sin(111.6°), about 13. A closed ring
        // would give almost 0.
        Assert.True(Vector3.Distance(line[0], line[24]) > 5);   // 0.62 of the circle
        Assert.True(line.Bounds.Size.Y > 0.5f);   // it is wide enough to be seen
        List<float> angles = [];
        effect.AppendLiveOrbitAnglesDeg(0, angles);
        // Four frames make 0.2 s of a turn that takes 1.4 s, about 51 degrees. Both sides are
        // wrapped so that equal directions compare as equal.
        Assert.Equal(Angles.Wrap(360 * 0.2f / 1.4f), Angles.Wrap(angles.Single()), 1f);
    }
}
