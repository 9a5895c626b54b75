namespace Client;

/// <summary>A hero whose account is not the one that plays on this machine now.</summary>
public sealed class QelWaitingHero
{
    public QelSavedCharacter character = new();
    public QelServiceCopies copies = new();
}

/// <summary>Several accounts play on one machine: each finds its own heroes as it left them.</summary>
static class WaitingHeroes
{
    const int MostAtService = 8;

    /// <summary>Only heroes of the account that has logged in stay in the list, with a service or without one.</summary>
    /// <returns>Those who have made room.</returns>
    public static List<QelWaitingHero> MakeRoom(QelSaveAccountStore store, Predicate<string> isHis)
    {
        List<QelWaitingHero> leaving = [];
        foreach (var hero in store.characters)
        {
            string owner = ServiceCopies.OwnerOf(store, hero);
            if (isHis(owner)) continue;
            var copies = ServiceCopies.Of(store, hero.characterName, owner);
            copies.account = owner;
            leaving.Add(new() { character = hero, copies = copies });
        }
        store.characters.RemoveAll(hero => leaving.Exists(one => one.character == hero));
        store.serviceCopies.RemoveAll(copies => leaving.Exists(one => one.copies == copies));
        store.waiting.AddRange(leaving);
        BringBack(store, isHis);
        return leaving;
    }

    static void BringBack(QelSaveAccountStore store, Predicate<string> isHis)
    {
        foreach (var one in store.waiting.FindAll(one => isHis(one.copies.account)))
        {
            if (store.characters.Exists(hero => hero.characterName.Is(one.character.characterName))) continue;
            store.characters.Add(one.character);
            store.serviceCopies.RemoveAll(copies => copies.characterName.Is(one.copies.characterName));
            store.serviceCopies.Add(one.copies);
            store.waiting.Remove(one);
        }
    }

    /// <summary>
    /// Whom the service has just as he is waits only for the day on which it is away. Of those a few stay: each save writes them all.
    /// </summary>
    public static void SendHome(QelSaveAccountStore store)
    {
        foreach (var one in store.waiting.FindAll(one => one.copies.IsUpToDate(one.character)).SkipLast(MostAtService)) store.waiting.Remove(one);
    }
}
