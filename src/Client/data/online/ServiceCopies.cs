namespace Client;

/// <summary>What is known of each hero who plays here now, and whose he is.</summary>
static class ServiceCopies
{
    /// <summary>
    /// Whether who logs in with this name finds the hero, also while the service is away. Without any service he finds those of all.
    /// </summary>
    public static bool AreHis(QelSaveAccountStore store, QelServiceCopies copies, string login, string service) =>
        (copies.account.Length == 0 || copies.account.Is(login) || store.serviceLogins.Exists(one => one.Has(login) && one.Has(copies.account)))
        && !copies.AreAtOther(service);

    /// <summary>The balance of whose account a service has ever let in lies there, also while it is away.</summary>
    public static bool PaysAtService(QelSaveAccountStore store, QelSavedCharacter hero) =>
        Find(store, hero.characterName) is { } known && (known.AreSent || store.serviceLogins.Exists(one => one.Has(known.account)));

    static QelServiceCopies? Find(QelSaveAccountStore store, string name) => store.serviceCopies.Find(known => known.characterName.Is(name));

    /// <summary>What is known of the hero of that name who plays here now.</summary>
    public static QelServiceCopies Of(QelSaveAccountStore store, string name)
    {
        if (Find(store, name) is { } known) return known;
        store.serviceCopies.Add(known = new() { characterName = name });
        return known;
    }

    public static bool AreUpToDate(QelSaveAccountStore store, QelSavedCharacter hero) => Find(store, hero.characterName)?.AreUpToDate(hero) == true;

    /// <summary>Others may be called as those who have been deleted.</summary>
    public static void FreeNames(QelSaveAccountStore store)
    {
        foreach (var known in store.serviceCopies.FindAll(known => !store.characters.Exists(hero => hero.characterName.Is(known.characterName))))
        {
            known.Bequeath();
            known.setAside = new();
            if (known.others.Count == 0) store.serviceCopies.Remove(known);
        }
    }

    /// <summary>Files of earlier versions name an account only where several have played, and of those that a service has let in the last.</summary>
    public static void NameAccounts(QelSaveAccountStore store)
    {
        FreeNames(store);
        if (store.serviceAccount.Length > 0 && store.serviceLogins.Count == 0) store.serviceLogins.Add(new() { account = store.serviceAccount });
        foreach (var hero in store.characters)
        {
            var known = Of(store, hero.characterName);
            if (known.account.Length == 0) known.account = known.AreSent ? store.serviceAccount : store.lastLoginId;
        }
    }
}
