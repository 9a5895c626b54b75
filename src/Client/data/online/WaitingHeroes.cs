namespace Client;

/// <summary>A hero whose account doesn't play on this machine now, or plays at another service.</summary>
public sealed class QelWaitingHero
{
    public QelSavedCharacter character = new();
    public QelServiceCopies copies = new();

    public bool Is(string name) => character.characterName.Is(name);

    /// <summary>Somebody else has his name. The service has nobody of the new one.</summary>
    public void GetFreeName(Func<string, bool> isTaken)
    {
        character.characterName = copies.characterName = CreateRules.FreeNameLike(character.characterName, isTaken);
        copies.Bequeath();
        copies.isRenamed = true;
    }
}

/// <summary>Several accounts play on one machine, and one account at several services: each finds its own heroes as it left them.</summary>
static class WaitingHeroes
{
    const int MostAtService = 8;

    /// <summary>Everybody on this machine, waiting or not.</summary>
    public static List<QelWaitingHero> All(QelSaveAccountStore store)
    {
        ServiceCopies.NameAccounts(store);
        return [.. store.characters.Select(hero => new QelWaitingHero { character = hero, copies = ServiceCopies.Of(store, hero.characterName) }),
            .. store.waiting];
    }

    /// <summary>Only heroes of who logs in stay in the list, with the service or without it, and those who waited for him come back.</summary>
    public static void MakeRoom(QelSaveAccountStore store, string login, string service)
    {
        var all = All(store);
        List<QelWaitingHero> his = [];
        foreach (var one in all.Where(one => ServiceCopies.AreHis(store, one.copies, login, service)).OrderByDescending(one => one.copies.AreSent))
        {
            var namesake = his.Find(other => other.Is(one.character.characterName));
            if (namesake != null && one.copies.AreSent && one.copies.address != namesake.copies.address) continue;   // each comes with his service
            if (namesake != null) one.GetFreeName(name => all.Exists(other => other.Is(name)));
            his.Add(one);
        }
        var leaving = all.Except(store.waiting).Except(his);
        store.waiting = [.. store.waiting.Except(his), .. leaving];
        store.characters = his.ConvertAll(one => one.character);
        store.serviceCopies.RemoveAll(known => all.Exists(one => one.copies == known) || his.Exists(one => one.Is(known.characterName)));
        store.serviceCopies.AddRange(his.Select(one => one.copies));
    }

    /// <summary>
    /// Whom the service has just as he is waits only for the day on which it is away. Of those a few stay: each save writes them all.
    /// </summary>
    public static void SendHome(QelSaveAccountStore store)
    {
        foreach (var one in store.waiting.FindAll(one => one.copies.AreUpToDate(one.character)).SkipLast(MostAtService)) store.waiting.Remove(one);
    }
}
