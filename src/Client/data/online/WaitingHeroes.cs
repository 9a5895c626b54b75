namespace Client;

/// <summary>A hero on this machine, and what is known of him. Whose account doesn't play now, or plays at another service, waits like this.</summary>
public sealed class QelHeroHere
{
    public QelSavedCharacter character = new();
    public QelServiceCopies copies = new();

    public string Name => character.characterName;

    /// <summary>As the service gets him.</summary>
    internal QelSavedCharacter Whole => copies.setAside.With(character);
}

/// <summary>Several accounts play on one machine, and one account at several services: each finds its own heroes as it left them.</summary>
static class WaitingHeroes
{
    /// <summary>The objection to a name that the game itself has given. By these words it is known again, also in older files.</summary>
    public const string NamedByTheGame = "Bạn đã có nhân vật khác mang tên cũ của người này. Bạn có muốn chọn tên hay hơn không?";

    const int MostAtService = 40;

    /// <summary>Everybody on this machine, first those who don't wait.</summary>
    public static List<QelHeroHere> All(QelSaveAccountStore store)
    {
        ServiceCopies.NameAccounts(store);
        return [.. store.characters.Select(hero => new QelHeroHere { character = hero, copies = ServiceCopies.Of(store, hero.characterName) }),
            .. store.waiting];
    }

    /// <summary>Only heroes of who logs in stay in the list, with the service or without it, and those who waited for him come back.</summary>
    public static void MakeRoom(QelSaveAccountStore store, string login, string service)
    {
        var all = All(store);
        List<QelHeroHere> his = [];
        foreach (var one in all.Where(one => ServiceCopies.AreHis(store, one.copies, login, service)).OrderByDescending(one => one.copies.AreSent))
        {
            var namesake = his.Find(other => other.Name.Is(one.Name));
            if (namesake != null && one.copies.AreSent && one.copies.address != namesake.copies.address) continue;   // each comes with his service
            if (namesake != null) GiveFreeName(one, all.Select(other => other.Name));
            his.Add(one);
        }
        store.waiting = [.. store.waiting.Except(his), .. all.Except(store.waiting).Except(his)];
        store.characters = his.ConvertAll(one => one.character);
        store.serviceCopies.RemoveAll(known => all.Exists(one => one.copies == known) || his.Exists(one => one.Name.Is(known.characterName)));
        store.serviceCopies.AddRange(his.Select(one => one.copies));
    }

    /// <summary>Somebody else has his name. "Konrad2" will do until the player has chosen a better one.</summary>
    public static void GiveFreeName(QelHeroHere hero, IEnumerable<string> taken)
    {
        string[] names = [.. taken];
        QelSaveProfileStore.Rename(hero.character, hero.copies, CreateRules.FreeNameLike(hero.Name, name => names.Any(name.Is)));
        hero.copies.Bequeath();
        hero.copies.objection = NamedByTheGame;
    }

    /// <summary>
    /// Whom the service has just as he is waits only for the day on which it is away. Of those only so many stay: each save writes them all.
    /// </summary>
    public static void SendHome(QelSaveAccountStore store)
    {
        foreach (var one in store.waiting.FindAll(one => one.copies.AreUpToDate(one.character)).SkipLast(MostAtService)) store.waiting.Remove(one);
    }
}
