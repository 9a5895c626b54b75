namespace Client;

// How much is carried, how it is rated, and where it comes from.
public sealed partial class QelJobTradeSystem
{
    const int SmallestCart = 510, BareHands = 400, UsualAnimal = 1760;

    /// <summary>The most units for each number of stars.</summary>
    static readonly int[] MaxTradeScale = [0, 510, 918, 1428, 2142, 2856];

    static readonly (string Word, int Units)[] Capacities =
    [
        ("BUFFALO", 4200), ("RHINOCEROS", 4200), ("ELEPHANT", 4200), ("COW3", 5400), ("COW2", 4680), ("BEHEMOTH", 4680), ("DHORSE3", 4040),
        ("COW1", 3960), ("LIZARD", 3520), ("DHORSE2", 3520), ("CAMEL3", 3240), ("DHORSE1", 2960), ("CAMEL2", 2480), ("HORSE3", 2400),
        ("CAMEL1", 1760), ("HORSE2", 1880), ("HORSE1", 1320), ("DONKEY", 1280),
    ];

    public static int GetTradeStarRating(int totalUnits)
    {
        for (int stars = 0; stars < 5; stars++) if (totalUnits <= MaxTradeScale[stars]) return stars;
        return 5;
    }

    /// <summary>Of what he bought: stolen goods draw other people.</summary>
    static int StarsOf(QelSavedCharacter? ch) => GetTradeStarRating(GetTotalCargoUnits(ch, stolenFilter: false));

    public static int MostUnitsOf(int stars) => MaxTradeScale[stars];

    public static string FormatStars(int stars) => stars < 1 ? "0★" : new('★', Math.Min(stars, 5));

    /// <param name="stolenFilter">Only stolen or only bought goods; null for all.</param>
    public static int GetTotalCargoUnits(QelSavedCharacter? ch, bool? stolenFilter = null)
    {
        int sum = 0;
        foreach (var line in ch?.tradeCargo ?? []) if (line.count > 0 && (stolenFilter ?? line.isStolen) == line.isStolen) sum += line.count;
        return sum;
    }

    public static int GetTransportItemCapacity(string code)
    {
        foreach (var (word, units) in Capacities) if (code.Has(word)) return units;
        return UsualAnimal;
    }

    public static int GetTransportItemSlots(string code) => Math.Max(16, GetTransportItemCapacity(code) / 40);

    /// <summary>Of the animal that is out, else of the best one in the bag.</summary>
    public static int GetTransportCargoCapacity(QelSavedCharacter? ch)
    {
        if (ch == null) return BareHands;
        var world = QelWorldDatabase.Instance;
        if (ch.activeTransportItemId >= 1)
            return world.GetItem(ch.activeTransportItemId) is { } animal ? GetTransportItemCapacity(animal.code) : SmallestCart;
        int best = 0;
        foreach (var entry in ch.inventory)
            if (world.GetItem(entry.itemId) is { } item && item.code.Begins("ITEM_COS_T_"))
                best = Math.Max(best, GetTransportItemCapacity(item.code));
        return best > 0 ? best : SmallestCart;
    }

    /// <summary>A trader or thief at work, with an animal that has room on its back.</summary>
    public static bool CanLoadMore(QelSavedCharacter ch) => ch.activeTransportItemId > 0
        && GetEquippedJobSuitType(ch) is JobTrader or JobThief && GetTotalCargoUnits(ch) < GetTransportCargoCapacity(ch);

    /// <summary>Thieves do not bother with so little.</summary>
    public static bool Is1StarSafeTrader(QelSavedCharacter? ch) =>
        IsWearingJobSuit(ch, JobTrader) && StarsOf(ch) == 1;
}
