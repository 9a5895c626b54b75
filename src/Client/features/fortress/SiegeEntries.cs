namespace Client;

/// <summary>The sieges that heroes played here want to fight in, until the game is closed.</summary>
sealed class SiegeEntries
{
    readonly HashSet<(string Hero, int Fortress)> _entries = [];

    public bool Has(QelSavedCharacter hero, QelFortressDef fortress) => _entries.Contains((hero.characterName, fortress.id));

    /// <summary>False, and nothing is paid, when he has entered already or has too little gold.</summary>
    public bool Enter(QelSavedCharacter hero, QelFortressDef fortress, long fee)
    {
        if (Has(hero, fortress)) return false;
        if (!hero.Purse.Pay(fee)) return false;
        _entries.Add((hero.characterName, fortress.id));
        QelSaveProfileStore.Save();
        return true;
    }

    /// <summary>The fee is lost. False when he had not entered.</summary>
    public bool Leave(QelSavedCharacter hero, QelFortressDef fortress) => _entries.Remove((hero.characterName, fortress.id));
}
