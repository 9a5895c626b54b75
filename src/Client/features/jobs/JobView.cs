namespace Client;

/// <summary>How the player stands in the trade jobs at this moment.</summary>
readonly record struct JobView(QelSavedCharacter Ch, int CityId, string CityName, bool IsSafe)
{
    public static JobView Of(QelSavedCharacter ch, QelWorldManager world)
    {
        var city = world.CurrentCity;
        return new(ch, city?.id ?? 1, city?.name ?? "Trường An",
            city != null && QelWorldDatabase.IsInsideSafeZone(city, world.PlayerCtrl.Node.Position));
    }

    public int BoughtUnits => QelJobTradeSystem.GetTotalCargoUnits(Ch, false);
    public int StolenUnits => QelJobTradeSystem.GetTotalCargoUnits(Ch, true);
    public int Capacity => QelJobTradeSystem.GetTransportCargoCapacity(Ch);
    public int Stars => QelJobTradeSystem.GetTradeStarRating(BoughtUnits);
}
