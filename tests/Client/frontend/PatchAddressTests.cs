namespace Client.Tests;

public sealed class PatchAddressTests : IDisposable
{
    readonly Host _host = Host.Headless();
    public void Dispose() => _host.Dispose();

    /// <summary>Command line, typed address, configured patch and service addresses; then what each question gives.</summary>
    [Theory]
    [InlineData("", "", "https://p.vn/", "https://a.vn/qel/", "https://p.vn", "https://a.vn/qel")]
    [InlineData("", " HTTPS://typed.vn/ \n", "https://p.vn", "", "HTTPS://typed.vn", "HTTPS://typed.vn")]
    [InlineData("", "typed.vn", "https://p.vn", "https://patch.your-server.com", "https://p.vn", "https://p.vn")]
    [InlineData("-PATCHURL http://c.vn// x", "http://typed.vn", "https://p.vn", "https://a.vn", "http://c.vn", "http://c.vn")]
    [InlineData("-apiUrl 127.0.0.1:5080", "", "https://p.vn", "", "https://p.vn", "http://127.0.0.1:5080")]
    [InlineData("-apiurl  -apiurl http://c.vn -patchUrl", "", "https://p.vn", "", "https://p.vn", "http://c.vn")]
    public void FirstSourceCounts(string arguments, string typed, string patch, string api, string expectedPatch, string expectedApi)
    {
        QelPatchUpdater.Arguments = arguments.Split(' ');
        if (typed.Length > 0) File.WriteAllText(QelPatchUpdater.OverrideUrlFilePath, typed);
        var config = new QelPatchConfig { patchBaseUrl = patch, gameServerApiUrl = api };
        Assert.Equal(expectedPatch, QelPatchUpdater.ResolveEffectiveBaseUrl(config));
        Assert.Equal(expectedApi, QelPatchUpdater.ResolveEffectiveGameApiUrl(config));
    }

    /// <summary>Without changing a file: the command line alone leads the shipped game to a patch server.</summary>
    [Fact]
    public void TheShippedGameCanBePatched()
    {
        string shipped = GameData.Catalogs.All().Single(file => file.Item1 == "patch_config").Item2;
        QelPatchUpdater.ConfigText = () => shipped;
        var config = QelPatchUpdater.LoadConfig();
        Assert.True(config.enabled);
        Assert.True(QelPatchUpdater.IsPlaceholderOrEmptyUrl(QelPatchUpdater.ResolveEffectiveBaseUrl(config)));   // and asks nobody else
    }

    [Theory]
    [InlineData(null, false)]
    [InlineData("{", false)]
    [InlineData("\uFEFF{} ", true)]
    public void ABrokenConfigurationNeverAsksAServer(string? text, bool isEnabled)
    {
        QelPatchUpdater.ConfigText = () => text;
        Assert.Equal(isEnabled, QelPatchUpdater.LoadConfig().enabled);
        Assert.True(QelPatchUpdater.LoadConfig().allowOfflineFallback);
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(0, 1)]
    [InlineData(-3, 1)]
    [InlineData(float.NaN, 1)]
    [InlineData(0.01, 0.05)]
    [InlineData(1000, 50)]
    public void RatesStayWithinReason(float sent, float used)
    {
        QelServerRates.ApplyDto(new() { expRate = sent }, true);
        Assert.Equal((used, 0.55f), (QelServerRates.ExpRate, QelServerRates.GoldAmountRate));
    }
}
