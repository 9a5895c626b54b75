namespace Client;

/// <summary>The sieges that heroes want to fight in. What was paid for stays: this machine remembers it, as it does with the taxes.</summary>
static class SiegeEntries
{
    static string KeyOf(QelSavedCharacter hero, QelFortressDef fortress) => $"qel_siege_{hero.serverName}_{hero.characterName}_{fortress.id}";

    public static bool Has(QelSavedCharacter hero, QelFortressDef fortress) => Preferences.Has(KeyOf(hero, fortress));

    /// <summary>False, and nothing is paid, when he has entered already or has too little gold.</summary>
    public static bool Enter(QelSavedCharacter hero, QelFortressDef fortress, long fee)
    {
        if (Has(hero, fortress) || !hero.Purse.Pay(fee)) return false;
        Preferences.Set(KeyOf(hero, fortress), 1);
        Preferences.Save();
        QelSaveProfileStore.Save();
        return true;
    }

    /// <summary>The fee is lost. False when he had not entered.</summary>
    public static bool Leave(QelSavedCharacter hero, QelFortressDef fortress)
    {
        if (!Has(hero, fortress)) return false;
        Preferences.Delete(KeyOf(hero, fortress));
        Preferences.Save();
        return true;
    }
}
