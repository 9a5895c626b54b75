namespace Client;

// What the trades pay. An hour of trade earns at most three times as much as an hour's hunt at the same level: the bench's `Balance` measures it.
// What the goods cost stands in their catalog, the fees of gates and ships in that of the cities.
public sealed partial class QelJobTradeSystem
{
    /// <summary>
    /// The share of the market's rate that duties leave as gain, by how many towns the goods came. Each on the way wants some: the farthest is worth
    /// a fifth more than the next one.
    /// </summary>
    static readonly float[] GainKept = [0, 0.206f, 0.145f, 0.107f, 0.0825f];

    const float SpecialSaleFactor = 1.35f;

    /// <summary>
    /// The inn in the desert pays and asks what the town on the far side would, and nobody there takes duties: who leads his goods through the sand
    /// on foot sells twice, and better: the way is longer, and its gates are dear.
    /// </summary>
    const float DesertBonus = 1.45f;

    /// <summary>Of a load that nobody paid for.</summary>
    const int StolenPrice = 2;

    // Experience in the trades. A delivery teaches a trader some 70,000: he is paid for what arrives, not for whom he fights on the way. Hunters and
    // thieves rise as fast as he does.
    const int ThiefLesson = 1000;   // for each star of the goods that he came for
    const int BanditLesson = 325, GuardLesson = 175, CaravanLesson = 400;   // for each level of the hero

    // Gold for each level of the hero
    const int ThiefBounty = 1;   // for each star of the goods that he came for
    const int BanditBounty = 10;
    const int EscortWage = 10, LeastWage = 200;

    // Gold for the deeds of a hunter, once a week
    const int PerThief = 100, PerRank = 2500, PerContribution = 1;

    /// <summary>What bought goods bring in a town, as a multiple of what they cost.</summary>
    public static float RateAt(int originCityId, int cityId, int stars, int jobLevel, float demand = 1)
    {
        if (originCityId != cityId && (originCityId == Towns.Desert || cityId == Towns.Desert))
        {
            int town = originCityId == Towns.Desert ? cityId : originCityId, farSide = GetCityRouteIndex(town) < 2 ? Towns.Hotan : Towns.Donwhang;
            return 1 + DesertBonus * (RateAt(town, farSide, stars, jobLevel, demand) - 1);
        }
        float rate = demand * GetRouteProfitMultiplier(originCityId, cityId, stars, jobLevel, isStolen: false);
        int towns = TownsBetween(originCityId, cityId);
        return towns == 0 ? rate : 1 + GainKept[towns] * rate;
    }

    /// <summary>With the special prices while they last.</summary>
    public float RateNow(int originCityId, int cityId, int stars, int jobLevel) =>
        RateAt(originCityId, cityId, stars, jobLevel, originCityId != cityId && IsSpecialSaleActive ? SpecialSaleFactor : 1);
}
