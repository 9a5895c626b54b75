namespace Client;

/// <summary>A hero with progress that the service has not got, while another account plays on this machine.</summary>
public sealed class QelWaitingHero
{
    public QelSavedCharacter character = new();
    public QelServiceCopies copies = new();
}

/// <summary>Several accounts play on one machine: each finds its own heroes, and what the service has not got of the others waits for them.</summary>
static class WaitingHeroes
{
    /// <summary>Only heroes of the account that has logged in stay in the list.</summary>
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

    /// <summary>They stand first: the screen where a hero is chosen has room for few.</summary>
    public static void BringBack(QelSaveAccountStore store, Predicate<string> isHis)
    {
        int place = 0;
        foreach (var one in store.waiting.FindAll(one => isHis(one.copies.account)))
        {
            if (store.characters.Exists(hero => hero.characterName.Is(one.character.characterName))) continue;
            store.characters.Insert(place++, one.character);
            store.serviceCopies.RemoveAll(copies => copies.characterName.Is(one.copies.characterName));
            store.serviceCopies.Add(one.copies);
            store.waiting.Remove(one);
        }
    }

    /// <summary>Their account gets them from the service.</summary>
    public static bool NeedNotWait(QelWaitingHero one) => one.copies.IsUpToDate(one.character);
}
