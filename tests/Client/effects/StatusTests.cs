namespace Client.Tests;

public sealed class StatusTests : IDisposable
{
    readonly CatalogWorld _catalogs = new(("skill_efp_catalog", """
        {"efps":[{"path":"battle/status_bad_burn.efp","emitters":[{"kind":"plate","emitCount":1,"life":1}]},
                 {"path":"battle/status_bad_icing_off.efp","emitters":[{"kind":"plate","emitCount":1,"life":1}]}]}
        """));
    Node _body = new("Body");

    public void Dispose()
    {
        QelWorldWindowsUI.OptEffectMode = 0;
        _catalogs.Dispose();
    }

    string[] Shown
    {
        get
        {
            List<string> names = [];
            foreach (var child in _body.Children) if (child) names.Add(child.Name[10..]);
            return [.. names];
        }
    }

    static void Seconds(double duration) => Host.Current!.Seconds(duration);

    void Ail(string status, float seconds = 5) => QelEfpRuntime.AttachPlayerStatusVfx(_body, status, seconds);

    [Fact]
    public void ABodyShowsTheThreeNewestStatuses()
    {
        foreach (string status in new[] { " Burn ", "stun", "knockdown", "slow", "poison" }) Ail(status);
        Assert.Equal(["stun", "slow", "poison"], Shown);
        QelEfpRuntime.RemovePlayerStatusVfx(_body, "SLOW");
        Assert.Equal(["stun", "poison"], Shown);
        Seconds(5.1);
        Assert.Empty(Shown);
    }

    /// <summary>A known effect, a disc where the effect is missing, and nothing at all for who wants no effects.</summary>
    [Theory]
    [InlineData("burn", 0, "Efp_status_bad_burn")]
    [InlineData("poison", 0, "StatusDisc")]
    [InlineData("burn", 2, null)]
    [InlineData("poison", 1, null)]
    public void TheOptionRefusesTheStandInToo(string status, int option, string? shown)
    {
        QelWorldWindowsUI.OptEffectMode = option;
        Ail(status);
        var visual = _body.Find("StatusVfx_" + status)!;
        Assert.Equal(shown, visual.ChildCount > 0 ? visual.Children[0].Name : null);
    }

    [Fact]
    public void IceBreaksWhenItsTimeIsOver()
    {
        var world = BareWorld.With(new());
        (var hero, _body) = (world.Stats, world.PlayerGo);
        hero.ApplyBadStatus("freeze", 4);
        hero.ApplyBadStatus("freeze", 1);
        Seconds(3);
        Assert.Equal(["freeze"], Shown);   // frozen again for less: the first time still counts
        Seconds(1.1);
        Assert.Empty(Shown);
        Assert.Contains("Efp_status_bad_icing_off", Names());
        Ail("freeze", 1);
        Seconds(0.5);
        EngineObject.Destroy(_body);
        Seconds(2);
        Assert.Empty(Names());   // who is gone leaves nothing behind

        static List<string> Names()
        {
            List<string> names = [];
            foreach (var node in Scene.Roots) if (node && node.IsActive) names.Add(node.Name);
            return names.FindAll(name => name.StartsWith("Efp_", StringComparison.Ordinal));
        }
    }

    [Fact]
    public void TheEffectOfAStatusServesTheNextOneLikeIt()
    {
        Ail("burn");
        var first = Playing();
        Ail("burn");
        Assert.Same(first, Playing());
        Seconds(5.1);
        Ail("burn");
        Assert.Same(first, Playing());

        QelEfpGraphInstance Playing() => _body.Find("StatusVfx_burn")!.GetInChildren<QelEfpGraphInstance>()!;
    }

    /// <summary>Height and size on a giant, on somebody small, and on a player.</summary>
    [Theory]
    [InlineData("stun", 31.5, 1.818, 31.5, 1.0145)]
    [InlineData("stun", 17.5, 1.5, 17.5, 0.9)]
    [InlineData("slow", 17.5, 1, 6.5, 0.76)]
    [InlineData("freeze", 17.5, 1, 0, 0.92)]
    public void EffectsFitTheBody(string status, float top, float size, float height, float scale)
    {
        var fit = StatusLook.Of(status).Fit(top, size);
        Assert.Equal((height, scale), (fit.Height, fit.Scale),
            (a, b) => MathF.Abs(a.Item1 - b.Item1) < 0.01f && MathF.Abs(a.Item2 - b.Item2) < 0.001f);
    }
}
