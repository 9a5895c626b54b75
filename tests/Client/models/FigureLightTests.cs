namespace Client.Tests;

/// <summary>Light about a person out of the real catalogs: rage, an awakened spirit, fine weapons.</summary>
public sealed class FigureLightTests : IDisposable
{
    const int SpiritItem = 8707;

    readonly Host _host = Host.Headless();
    readonly QelCharacterAssembler _figure;

    public FigureLightTests()
    {
        RealContent.Use();
        QelModelMetadata.AddToNewModels();
        _figure = new Node("Figure").Add<QelCharacterAssembler>();
        _figure.ApplyCharacter(0, QelRace.China, QelGender.Male, 2, 0, 0, 2, 2);
    }

    public void Dispose()
    {
        QelWorldWindowsUI.OptEffectMode = 0;
        _host.Dispose();
    }

    /// <summary>How many effects play whose names have this word.</summary>
    static int Count(string word)
    {
        List<QelEfpGraphInstance> all = [];
        foreach (var root in Scene.Roots) root.Collect(all, alsoInactive: true);
        return all.Count(effect => effect.Name.Contains(word));
    }

    [Fact]
    public void RageBurnsOnceAndGoesOut()
    {
        for (int i = 0; i < 3; i++) _figure.SyncBerserkVisuals(true, 1, false);
        Assert.Equal((7, 1, 0), (Count("hwan2_keep"), Count("hwan2_motion"), Count("link")));
        _figure.SyncBerserkVisuals(true, 2, true);
        Assert.Equal((0, 7, 1), (Count("hwan2_keep"), Count("hwan2link_keep"), Count("hwan2link_get")));
        _figure.SyncBerserkVisuals(false, 0, false);
        Assert.Equal((0, 1), (Count("keep"), Count("hwan2link_disappear")));
        _host.Seconds(2, 0.05);
        Assert.Equal(0, Count("hwan"));
    }

    [Fact]
    public void ASpiritThrowsUpDustOnlyWhileItRuns()
    {
        _figure.SyncZuzazoRunVfx(true);
        Assert.Equal(0, Count("dust"));
        _figure.ApplyAvatarVisuals(0, 0, 0, SpiritItem, 0, zuzazoAwakened: true, previewStudio: false);
        for (int i = 0; i < 2; i++) _figure.SyncZuzazoRunVfx(true);
        Assert.Equal((1, 1, 1), (Count("dust01"), Count("dust02"), Count("keep03")));
        _figure.SyncZuzazoRunVfx(false);
        Assert.Equal((2, 0, 0), (Count("dust01"), Count("dust02"), Count("keep03")));
        _figure.ApplyAvatarVisuals(0, 0, 0, 0, 0, false, false);
        Assert.Equal(0, Count("keep") + Count("body01"));
    }

    [Fact]
    public void NobodyFliesWithWingsThatASuitHides()
    {
        static int Item(string code) => QelWorldDatabase.Instance.Items.First(item => item.code.Contains(code)).id;
        _figure.ApplyAvatarVisuals(0, Item("ANGEL_WING"), 0, 0, 0, false, false);
        Assert.True(_figure.HasAnimatedAvatarWings);
        _figure.ApplyJobSuitVisual(Item("_TRADER_"), false);
        Assert.False(_figure.HasAnimatedAvatarWings);
    }

    [Theory]
    [InlineData(0, 7, 0, 0)]
    [InlineData(0, 8, 0, 1)]
    [InlineData(2, 0, 1, 0)]
    [InlineData(3, 12, 1, 1)]
    public void FineWeaponsShineAndNothingTakesThePlaceOfEffectsThatNobodyWants(int seal, int plus, int seals, int enchantments)
    {
        int weapon = QelWorldDatabase.Instance.Items.First(item => item.sealTier == seal && item.bsr.Contains("china/weapon/sword_04")).id;
        _figure.ApplyWeaponAndShield(QelGender.Male, weapon, 0, plus, 0);
        Assert.Equal((seals, enchantments), (Count("raretype"), Count("enchant")));
        QelWorldWindowsUI.OptEffectMode = 2;
        _figure.ApplyWeaponAndShield(QelGender.Male, weapon, 0, plus, 0);
        Assert.Equal(0, Count("raretype") + Count("enchant"));
        Assert.Null(_figure.Node.GetInChildren<QelEquipGlowRig>(alsoInactive: true));
    }
}
