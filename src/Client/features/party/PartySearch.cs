/*
 * Holds the board's filter and tests a single room against it.
 */
namespace Client;

/// <summary>What the hero looks for on the matching board.</summary>
sealed class PartySearch
{
    public const string AnyPurpose = "Tất cả";
    public const int HighestLevel = 100;

    public string Name = "", Purpose = AnyPurpose;
    public int MinLevel = 1, MaxLevel = HighestLevel;

    /// <summary>
    /// Level ranges need only overlap: a search for 30 to 40 finds a room for 35 to 55. The name
    /// may match leader, title or city, as written or translated.
    /// </summary>
    public bool Finds(PartyRoom room) => (Purpose == AnyPurpose || room.purpose == Purpose)
        && (Says(room.leader) || Says(room.title) || Says(room.city?.name ?? "")) && room.maxLv >= MinLevel && MaxLevel >= room.minLv;

    bool Says(string text) => text.IsFoundBy(Name) || QelLocalization.TranslateUiText(text).IsFoundBy(Name);
}
