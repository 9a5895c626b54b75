/*
 * Builds emitter definitions in code, plays them through QelEfpGraphInstance and checks lifetime,
 * fading, key sampling, picture frames, clone counts and placement. Light makes a plain emitter
 * that a test alters, Play starts it on a node of its own, and Seen reads where its quads are.
 * Many positions are read straight after Init, before a frame has run, so Init itself must already
 * lay out the quads. Where time matters the host is stepped by hand, and the steps are chosen to
 * fall just before and just after the moment in question.
 */
namespace Client.Tests;

/// <summary>How a playing effect behaves, with definitions made for the question.</summary>
public sealed class EffectInstanceTests : IDisposable
{
    readonly Host _host = Host.Headless();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// One billboard of size 1 that lives for a second; the change runs last and so can override
    /// all of this.
    /// </summary>
    static QelEfpEmitterDef Light(Action<QelEfpEmitterDef>? change = null)
    {
        var em = new QelEfpEmitterDef { kind = "plate", billboard = true, emitCount = 1, life = 1, scaleKeys = [new() { x = 1, y = 1, z = 1 }] };
        change?.Invoke(em);
        return em;
    }

    static QelEfpGraphInstance Play(float seconds, bool loop, string path, params QelEfpEmitterDef[] emitters)
    {
        var effect = new Node("Efp_test").Add<QelEfpGraphInstance>();
        effect.Init(new() { path = path, emitters = emitters }, Color.White, seconds, loop);
        return effect;
    }

    /// <summary>
    /// A quad's centre is relative to its sheet's shift, so the two are added before positions are
    /// compared.
    /// </summary>
    static List<Vector3> Seen(QelEfpGraphInstance effect)
    {
        var sheets = new List<EffectQuads>();
        effect.Node.Collect(sheets);
        return [.. sheets.SelectMany(sheet => sheet.Quads.ToArray().Select(quad => quad.Centre + sheet.Shift))];
    }

    [Fact]
    public void ChanceIsTheSameEverywhere()
    {
        // Fixed values, because a change to the hash would alter whatever is drawn by chance from
        // it.
        Assert.Equal(0.7311994f, QelEfpGraphInstance.Hash01(0), 6);
        Assert.Equal(0.7457617f, QelEfpGraphInstance.Hash01(1), 6);
    }

    /// <summary>
    /// With nothing asked, delay and life decide: 0.2 + 9 is cut to 5, though the WATER path may
    /// run to 8.2, and a life of 0.3 still gives 0.6. A time that is asked for wins over the life,
    /// also in a loop. A loop with no time asked goes on, which the end of 99 stands for.
    /// </summary>
    [Theory]
    [InlineData(0, false, "a", 0.2f, 9, 5)]   // cut
    [InlineData(0, false, "WATER_resurrection_effect_a", 0.2f, 9, 8.2f)]
    [InlineData(0, false, "a", 0, 0.3f, 0.6f)]
    [InlineData(2, false, "a", 0, 9, 2)]
    [InlineData(3, true, "a", 0, 1, 3)]
    [InlineData(0, true, "a", 0, 1, 99)]   // never
    public void ItEndsByItselfAndTakesItsNodeWithIt(float asked, bool loop, string path, float delay, float life, float end)
    {
        var node = Play(asked, loop, path, Light(em => (em.delay, em.life) = (delay, life))).Node;
        // Looks 0.1 s before the end and 0.1 s after it: for an end of 5, at 4.9 and 5.1. The
        // limit of 12 keeps the endless case short.
        _host.Seconds(MathF.Min(end, 12) - 0.1f, 0.05);
        Assert.True(node);
        _host.Seconds(0.2f, 0.05);
        Assert.Equal(end > 12, (bool)node);
    }

    [Fact]
    public void ItFadesBeforeItsEndAndOnlyOnce()
    {
        var effect = Play(2, false, "a", Light());
        effect.SetFadeMs(3000, 500);
        Assert.Equal(0.5f, effect.ComputeGlobalFadeAlpha(0.75f), 3);   // in over 1.5 s at most
        // A quarter of a second is left of the 0.5 s fade out, hence half.
        Assert.Equal(0.5f, effect.ComputeGlobalFadeAlpha(1.75f), 3);

        effect = Play(0, true, "a", Light());
        _host.Frame(0.04);
        effect.BeginFadeOut(0.4f);
        _host.Frames(5, 0.04);
        // The second call must not restart the fade. After nine frames 0.36 s of the 0.4 have gone
        // and the effect is alive, after eleven 0.44 s and it is gone; with the 9 s taken up it
        // would still be there.
        effect.BeginFadeOut(9);
        _host.Frames(4, 0.04);
        Assert.True(effect);
        _host.Frames(2, 0.04);
        Assert.False(effect);
    }

    [Fact]
    public void KeysWithEqualTimesAndDarkKeysOfBrightEmittersAreShown()
    {
        QelEfpScaleKey[] steps = [new() { t = 0, x = 1 }, new() { t = 0.5f, x = 1 }, new() { t = 0.5f, x = 3 }, new() { t = 1, x = 5 }];
        // Times outside the keys take the nearest end. At 0.5, where two keys meet, the earlier
        // one counts, and 0.75 is halfway from 3 to 5. The pair with no time between them must not
        // lead to a division by zero.
        Assert.Equal([1f, 1, 4, 5], new[] { -1, 0.5f, 0.75f, 2 }.Select(u => QelEfpGraphInstance.SampleScale(steps, u).X));
        QelEfpColorKey[] dark = [new() { t = 0 }, new() { t = 1 }];
        // Keys that would leave a bright emitter unseen are replaced by a rise and fall: nothing
        // at 0.1 and 0.9 of the life, 0.45 in the middle.
        Assert.Equal([0, 0.45f, 0], new[] { 0.1f, 0.5f, 0.9f }.Select(u => QelEfpGraphInstance.SampleColor(dark, u, Color.White, 0.65f, true).A));
        Assert.Equal(0.15f * 0.65f, QelEfpGraphInstance.SampleColor([], 1, Color.White, 0.65f, true).A, 5);
    }

    /// <summary>
    /// X and Y are the size of one cell, Z and W its corner, with rows counted from the top and W
    /// from the bottom. First case: 0.35 s at 10 a second is frame 3, the last of the upper row, so
    /// 3/4 and 1/2. Second: half the life is frame 4 of 9, the middle cell, although 24 a second
    /// would give another. Third: 0.1 s at 15 a second is frame 1.
    /// </summary>
    [Theory]
    [InlineData(4, 2, 10, 0.35f, 0.75f, 0.5f)]
    [InlineData(3, 3, 24, 0.5f, 1 / 3f, 1 / 3f)]   // one pass over the life
    [InlineData(2, 1, 0, 0.1f, 0.5f, 0)]   // 15 a second
    public void PicturesOfManyFramesRun(int columns, int rows, float fps, float age, float x, float y)
    {
        var part = QelEfpGraphInstance.PartOfPicture(new() { uvCols = columns, uvRows = rows, uvFps = fps }, age, age);
        Assert.Equal((1f / columns, 1f / rows), (part.X, part.Y));
        Assert.Equal(x, part.Z, 5);
        Assert.Equal(y, part.W, 5);
    }

    /// <summary>
    /// An ordinary path keeps what it asks for up to 14. Some paths set their own number for an
    /// emitter at a certain index, and the name must match in full: item_returnscroll_use keeps its
    /// 5.
    /// </summary>
    [Theory]
    [InlineData("a", 0, 30, 14)]
    [InlineData("a", 0, 5, 5)]
    [InlineData("system_levelup", 3, 2, 32)]
    [InlineData("item_returnscroll", 0, 5, 18)]
    [InlineData("item_returnscroll_use", 0, 5, 5)]
    [InlineData("wizard_light_shock_b", 4, 1, 42)]   // six times seven
    public void EmittersGetTheirClones(string path, int emitter, int asked, int expected)
    {
        // The emitters before the one in question emit nothing. They are there to give it the
        // right index, since special treatment goes by path and index together.
        QelEfpEmitterDef[] emitters = [.. Enumerable.Range(0, emitter + 1).Select(i => Light(em => em.emitCount = i == emitter ? asked : 0))];
        Assert.Equal(expected, Seen(Play(0, true, path, emitters)).Count);
    }

    [Fact]
    public void ClonesOfALoopAreSpreadOverTheCycle()
    {
        var stream = Light(em => (em.emitCount, em.life, em.vel) = (4, 2, new() { x = 1 }));
        // Four clones over a life of 2 s are born 0.5 s apart, and at speed 1 their places equal
        // their ages. The loop thus starts in full flow, before any frame.
        Assert.Equal([0, 0.5f, 1, 1.5f], Seen(Play(0, true, "a", stream)).Select(p => p.X));
    }

    [Fact]
    public void AWeaponInACrowdShinesAsBrightWithHalfTheStreaks()
    {
        // Both colour keys have the same alpha, so the summed light does not change with age and
        // can be compared across frames.
        var sheen = Light(em => (em.vbillboard, em.emitCount, em.colorKeys) = (true, 8, [new() { a = 0.1f }, new() { t = 1, a = 0.1f }]));
        var effect = Play(0, true, "system_raretype", sheen);
        var (count, light) = Shown();
        effect.ThinOut();
        _host.Frames(8, 0.01);
        // Half the quads with the same summed alpha means that each shines twice as strongly on
        // average.
        Assert.Equal((count / 2, light), Shown());

        (int Count, float Light) Shown()
        {
            var quads = effect.Node.GetInChildren<EffectQuads>()!.Quads.ToArray();
            return (quads.Length, MathF.Round(quads.Sum(quad => quad.Color.A), 3));
        }
    }

    [Fact]
    public void WhatIsLeftBehindStaysWhereItWasBorn()
    {
        var effect = new Node("Efp_test", new Node("mover")).Add<QelEfpGraphInstance>();
        var smoke = Light(em => (em.emitCount, em.life, em.emitLife, em.linkMode) = (2, 1, 1, 1));
        effect.Init(new() { path = "a", emitters = [smoke] }, Color.White, 0, loop: true);
        for (int i = 0; i < 10; i++)
        {
            // The node moves 10 before each frame of 0.05 s. Time passes 0.36 s in the eighth
            // frame, when the node is at 70, so the second puff is born there.
            effect.Node.Position = new(i * 10, 0, 0);
            _host.Frame(0.05);
        }
        effect.Node.Position = new(500, 0, 0);
        // These frames bring the time to 0.9 s, still within the life of 1, so both puffs must be
        // seen and neither may have gone along to 500.
        _host.Frames(8, 0.05);
        Assert.Equal([0f, 70], Seen(effect).Select(p => p.X));   // the second was born after 0.36 s
    }

    /// <summary>
    /// An emitter at height 3 is lifted to 70 or 7.2 when path and index both fit; the other two
    /// cases show that it otherwise stays at 3.
    /// </summary>
    [Theory]
    [InlineData("system_levelup", 12, 0, 70, 0)]
    [InlineData("other", 12, 0, 3, 0)]
    [InlineData("item_returnscroll", 6, 0, 7.2f, 0)]
    [InlineData("skill_cast_foot_debuff_02b", 3, 0, 3, 0)]
    public void FamiliesMoveOnlyTheirOwnEmitters(string path, int emitter, float x, float y, float z)
    {
        var high = Light(em => em.pos = new() { y = 3 });
        QelEfpEmitterDef[] emitters = [.. Enumerable.Range(0, emitter + 1).Select(i => i == emitter ? high : Light(em => em.emitCount = 0))];
        Assert.Equal(new(x, y, z), Seen(Play(0, false, path, emitters))[0]);
    }

    /// <summary>Also below a hit, whose middle is a man's chest. Beside a drop the floor that is there counts.</summary>
    [Theory]
    [InlineData(20, 0, 200, 0.3f)]
    [InlineData(-12, 15, 200, 9)]
    [InlineData(0, 0, 3, 0.3f)]
    [InlineData(18, 0, 3, 9)]
    public void AFlatSignLiesAlongTheGround(float pitch, float roll, float reach, float height)
    {
        var ground = new Node("Region_0_0") { Rotation = Angles.Euler(pitch, 0, roll) }.Add<Collider>();
        ground.Size = new(reach, 0.1f, 200);
        var effect = new Node("Efp_test") { Position = new(0, height, 0) }.Add<QelEfpGraphInstance>();
        // The offset cancels the height of the node, so the sign lies at 0.3 in the world whether
        // the effect starts at the floor or at 9.
        var sign = Light(em => (em.billboard, em.rotX, em.pos, em.scaleKeys) =
            (false, 90, new() { y = 0.3f - height }, [new() { x = 20, y = 20, z = 1 }]));
        effect.Init(new() { path = "a", emitters = [sign] }, Color.White, 1, loop: false);
        var quad = effect.Node.GetInChildren<EffectQuads>()!.Quads[0];
        var up = Vector3.Transform(Vector3.UnitY, ground.Node.Rotation);
        // Right and Up are half sides of 10, so a corner is 10² + 10² = 200 away, squared.
        // Checking both diagonals shows that tilting has not skewed the square.
        foreach (var corner in new[] { quad.Right + quad.Up, quad.Right - quad.Up, -quad.Right - quad.Up })
        {
            Assert.Equal(200, corner.LengthSquared(), 1f);
            // The ground passes through the origin, so this product is the corner's height over
            // it. It must stay between 0 and 0.6, also where a floor 3 wide ends far inside the
            // sign.
            Assert.Equal(0.3f, Vector3.Dot(quad.Centre + corner, up), 0.3f);
        }
    }
}
