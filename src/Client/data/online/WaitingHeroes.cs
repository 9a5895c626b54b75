namespace Client;

/// <summary>A hero whose account doesn't play on this machine now, or plays at another service.</summary>
public sealed class QelWaitingHero
{
    public QelSavedCharacter character = new();
    public QelServiceCopies copies = new();
}

/// <summary>Several accounts play on one machine, and one account at several services: each finds its own heroes as it left them.</summary>
static class WaitingHeroes
{
    const int MostAtService = 8;

    /// <summary>Only heroes of who logs in stay in the list, with the service or without it, and those who waited for him come back.</summary>
    /// <returns>Those who have made room.</returns>
    public static List<QelWaitingHero> MakeRoom(QelSaveAccountStore store, string login, string service)
    {
        ServiceCopies.NameAccounts(store);
        var here = store.characters.ConvertAll(hero => new QelWaitingHero { character = hero, copies = ServiceCopies.Of(store, hero.characterName) });
        var his = here.Concat(store.waiting).Where(one => ServiceCopies.AreHis(store, one.copies, login, service))
            .OrderByDescending(one => one.copies.AreKept)   // of two with one name the other was made while another service was used
            .DistinctBy(one => one.character.characterName, StringComparer.OrdinalIgnoreCase).ToList();
        var leaving = here.FindAll(one => !his.Contains(one));
        store.characters = his.ConvertAll(one => one.character);
        store.waiting.RemoveAll(his.Contains);
        store.waiting.AddRange(leaving);
        store.serviceCopies.RemoveAll(known => here.Concat(his).Any(one => one.character.characterName.Is(known.characterName)));
        store.serviceCopies.AddRange(his.Select(one => one.copies));
        return leaving;
    }

    /// <summary>
    /// Whom the service has just as he is waits only for the day on which it is away. Of those a few stay: each save writes them all.
    /// </summary>
    public static void SendHome(QelSaveAccountStore store)
    {
        foreach (var one in store.waiting.FindAll(one => one.copies.AreUpToDate(one.character)).SkipLast(MostAtService)) store.waiting.Remove(one);
    }
}
