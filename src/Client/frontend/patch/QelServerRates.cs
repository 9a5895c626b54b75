namespace Client;

/// <summary>The rates as the patch server's file and the world socket bring them. A missing key means its default, not the rate before.</summary>
public sealed class QelServerRatesDto
{
    public float expRate = 1;
    public float spRate = 1;
    public float goldDropRate = 1;
    public float goldAmountRate = QelServerRates.DefaultGoldAmount;
    public float equipDropRate = 1;
    public float sealDropRate = 1;
    public float potionDropRate = 1;
    public float alchemyDropRate = 1;
    public float elixirDropRate = 1;
    public float stoneDropRate = 1;
    public string eventBanner = "";
}

/// <summary>
/// Multipliers that the server's operators set for everybody. Rewards and drops read them at the moment of each kill. The last set that
/// arrived counts, wherever it came from.
/// </summary>
public static class QelServerRates
{
    public const float DefaultGoldAmount = 0.55f;
    const float Least = 0.05f, Most = 50;

    sealed class State
    {
        public QelServerRatesDto Rates = new();
        public bool LoadedFromVps;
        public Action? Updated;
    }

    static State S => HostState<State>.Value;

    public static float ExpRate => S.Rates.expRate;
    public static float SpRate => S.Rates.spRate;
    public static float GoldDropRate => S.Rates.goldDropRate;
    public static float GoldAmountRate => S.Rates.goldAmountRate;
    public static float EquipDropRate => S.Rates.equipDropRate;
    public static float SealDropRate => S.Rates.sealDropRate;
    public static float PotionDropRate => S.Rates.potionDropRate;
    public static float AlchemyDropRate => S.Rates.alchemyDropRate;
    public static float ElixirDropRate => S.Rates.elixirDropRate;
    public static float StoneDropRate => S.Rates.stoneDropRate;
    public static string EventBanner => S.Rates.eventBanner;

    /// <summary>Whether any set has come over the network since the start.</summary>
    public static bool LoadedFromVps => S.LoadedFromVps;

    public static event Action? OnRatesUpdated { add => S.Updated += value; remove => S.Updated -= value; }

    public static float ClampRate(float rate, float fallback) =>
        float.IsFinite(rate) && rate > 0 ? Math.Clamp(rate, Least, Most) : fallback;

    public static void ApplyDto(QelServerRatesDto? sent, bool fromVps)
    {
        if (sent == null) return;
        S.Rates = new()
        {
            expRate = ClampRate(sent.expRate, 1),
            spRate = ClampRate(sent.spRate, 1),
            goldDropRate = ClampRate(sent.goldDropRate, 1),
            goldAmountRate = ClampRate(sent.goldAmountRate, DefaultGoldAmount),
            equipDropRate = ClampRate(sent.equipDropRate, 1),
            sealDropRate = ClampRate(sent.sealDropRate, 1),
            potionDropRate = ClampRate(sent.potionDropRate, 1),
            alchemyDropRate = ClampRate(sent.alchemyDropRate, 1),
            elixirDropRate = ClampRate(sent.elixirDropRate, 1),
            stoneDropRate = ClampRate(sent.stoneDropRate, 1),
            eventBanner = sent.eventBanner.Trim(),
        };
        S.LoadedFromVps = fromVps;
        S.Updated?.Invoke();
    }

    /// <summary>Asks one server for its rate file. Whatever goes wrong, the rates stay as they were.</summary>
    public static IEnumerator<Wait> FetchFromVpsCoroutine(string patchBaseUrl, int timeoutSec)
    {
        if (QelPatchUpdater.IsPlaceholderOrEmptyUrl(patchBaseUrl)) yield break;
        long now = new DateTimeOffset(Clock.UtcNow, TimeSpan.Zero).ToUnixTimeSeconds();
        using var request = Http.Get($"{patchBaseUrl.TrimEnd('/')}/server_rates.json?t={now}", Math.Clamp(timeoutSec, 4, 20),
            ("Cache-Control", "no-cache"));
        yield return Wait.For(request);
        if (!request.IsOk) yield break;
        QelServerRatesDto? rates;
        try
        {
            rates = FieldJson.Read<QelServerRatesDto>(request.Text);
        }
        catch (System.Text.Json.JsonException e)
        {
            Log.Warn("[QelServerRates] Failed parsing server_rates.json: " + e.Message);
            yield break;
        }
        if (rates == null) yield break;
        ApplyDto(rates, true);
        Log.Info($"[QelServerRates] Synced from VPS: EXP={ExpRate:F2}x SP={SpRate:F2}x GoldDrop={GoldDropRate:F2}x " +
            $"EquipDrop={EquipDropRate:F2}x SealDrop={SealDropRate:F2}x Elixir={ElixirDropRate:F2}x");
    }

    /// <summary>Fetches from the service's address, and from the patch server while no set has ever come.</summary>
    public static IEnumerator<Wait> FetchFromEither(QelPatchConfig config, int timeoutSec)
    {
        string api = QelPatchUpdater.ResolveEffectiveGameApiUrl(config);
        yield return Wait.For(FetchFromVpsCoroutine(api, timeoutSec));
        if (LoadedFromVps) yield break;
        string patch = QelPatchUpdater.ResolveEffectiveBaseUrl(config);
        if (!patch.Is(api)) yield return Wait.For(FetchFromVpsCoroutine(patch, timeoutSec));
    }
}
