namespace Client;

/// <summary>What the regions of the fortresses pay to a leader of a guild. The vaults are full again every morning.</summary>
static class FortressTaxes
{
    static readonly long[] OfADay = [1_250_000, 980_000, 420_000];

    static string Collecting(int region) => $"taxes_{region}";

    public static long In(int region) => OnceADay.IsDone(Collecting(region)) ? 0 : OfADay[region];

    /// <summary>Empty when he may.</summary>
    public static string WhyNotCollect(QelSavedCharacter hero, int region) =>
        string.IsNullOrWhiteSpace(hero.guildName) ? "Chỉ Bang chủ mới được thu thuế Pháo đài: hãy lập Bang hội của bạn!"
        : In(region) < 1 ? "Ngân khố thuế hiện đang trống." : "";

    /// <returns>How much it was.</returns>
    public static long Collect(QelSavedCharacter hero, int region)
    {
        if (WhyNotCollect(hero, region).Length > 0) return 0;
        long gold = In(region);
        OnceADay.Do(Collecting(region));
        hero.Purse.Give(gold);
        QelSaveProfileStore.Save();
        return gold;
    }
}
