namespace Client;

/// <summary>What each hero that was played has given to the three associations since the game was started.</summary>
sealed class Donations
{
    const int Gift = 100_000, Honour = 5;

    readonly Dictionary<string, long[]> _given = [];

    public long[] Of(QelSavedCharacter hero) =>
        _given.TryGetValue(hero.characterName, out var given) ? given : _given[hero.characterName] = new long[3];

    /// <summary>False when the hero has too little gold.</summary>
    public bool Give(QelPlayerStats giver, int association)
    {
        if (!giver.CharData.Purse.Pay(Gift)) return false;
        Of(giver.CharData)[association] += Gift;
        giver.AddHonor(Honour);
        QelSaveProfileStore.Save();
        return true;
    }
}
