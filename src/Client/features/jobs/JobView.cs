namespace Client;

/// <summary>How the player stands in the trade jobs at this moment.</summary>
readonly record struct JobView(QelSavedCharacter Ch, int CityId, string CityName, bool IsSafe)
{
    public static JobView Of(QelSavedCharacter ch, QelWorldManager world)
    {
        var city = world.CurrentCity;
        return new(ch, city?.id ?? 1, city?.name ?? "Trường An",
            city != null && world.PlayerCtrl && QelWorldDatabase.IsInsideSafeZone(city, world.PlayerCtrl.Node.Position));
    }

    public int BoughtUnits => QelJobTradeSystem.GetTotalCargoUnits(Ch, false);
    public int StolenUnits => QelJobTradeSystem.GetTotalCargoUnits(Ch, true);
    public int Capacity => QelJobTradeSystem.GetTransportCargoCapacity(Ch);
    public int Stars => QelJobTradeSystem.GetTradeStarRating(BoughtUnits);
}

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
