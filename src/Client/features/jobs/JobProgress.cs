namespace Client;

/// <summary>How far somebody came in one of the jobs.</summary>
readonly record struct JobProgress(int Level, long Exp)
{
    public static JobProgress Of(QelSavedCharacter ch, int job)
    {
        var (level, exp) = job switch
        {
            QelJobTradeSystem.JobTrader => (ch.traderLevel, ch.traderExp),
            QelJobTradeSystem.JobThief => (ch.thiefLevel, ch.thiefExp),
            QelJobTradeSystem.JobHunter => (ch.hunterLevel, ch.hunterExp),
            _ => (1, 0L),
        };
        return new(Math.Max(1, level), exp);
    }

    public bool IsLast => Level >= QelJobTradeSystem.HighestJobLevel;
    public long Needed => QelJobTradeSystem.GetJobExpRequired(Level);
    public float Share => IsLast ? 1 : Math.Clamp((float)((double)Exp / Math.Max(1, Needed)), 0, 1);
    public int Percent => (int)(Share * 100);
}
