namespace Client.Tests;

/// <summary>A character whose numbers are worked out, in a world without a city. No blow misses and nothing is resisted by luck.</summary>
sealed class PlayerBench : IDisposable
{
    readonly CatalogWorld _catalogs;

    public QelWorldManager World { get; }
    public QelPlayerStats Stats => World.Stats;
    public QelSavedCharacter Hero => Stats.CharData;

    public PlayerBench(string items = "", string skills = "", QelSavedCharacter? hero = null)
    {
        _catalogs = new(("items_shops_catalog", $$"""{"items":[{{items}}]}"""), ("skills_catalog", $$"""{"skills":[{{skills}}]}"""));
        Rng.Source = () => 0.99;
        World = BareWorld.With(hero ?? new());
    }

    public PlayerBench With(QelActiveBuff buff)
    {
        if (buff.remainingSec == 0) buff.remainingSec = buff.totalSec = 60;
        Stats.ActiveBuffs.Add(buff);
        Stats.Recalculate();
        return this;
    }

    public void Seconds(double duration)
    {
        for (double now = 0; now < duration - 0.001; now += 0.05) Host.Current!.Frame(0.05);
    }

    public void Dispose() => _catalogs.Dispose();
}
