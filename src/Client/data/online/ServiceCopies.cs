namespace Client;

/// <summary>
/// Whose a hero is, and fingerprints of the copies of him that an online service may hold: by them the next login tells progress that never reached
/// the service from what was played elsewhere. A hero belongs to an account, and as soon as a service has confirmed a copy of him also to that
/// service. All this stays on this machine, until a login finds no hero of that name; a deleted one's copies are known until then.
/// </summary>
public sealed class QelServiceCopies
{
    const int MostConfirmed = 16, MostUnanswered = 64;

    public string characterName = "";

    /// <summary>The name of the account, or the one that was typed at the login. Empty = whoever plays here next.</summary>
    public string account = "";

    /// <summary>The service that the copies are at, as <see cref="QelOnlineClient.AddressOf"/> tells it. Empty = the next one.</summary>
    public string address = "";

    /// <summary>Known to have been there, the newest last.</summary>
    public List<string> confirmed = [];

    /// <summary>
    /// They may be there, and may also arrive late, after newer ones: sent without an answer, or left by a deleted hero of this name.
    /// </summary>
    public List<string> unanswered = [];

    /// <summary>The service has said that it has the hero.</summary>
    public bool AreKept => confirmed.Count > 0;

    public bool AreAtOther(string service) => address.Length > 0 && service.Length > 0 && address != service;

    /// <summary>What one service holds says nothing at another.</summary>
    public QelServiceCopies BelongTo(string owner, string service)
    {
        if (AreAtOther(service))
        {
            confirmed.Clear();
            unanswered.Clear();
        }
        account = owner;
        if (service.Length > 0) address = service;
        return this;
    }

    /// <summary>
    /// On its way. An outage may begin with a copy that arrives and an answer that does not: of a long one the first are kept and the last.
    /// </summary>
    public void Send(string copy)
    {
        if (unanswered.Count >= MostUnanswered) unanswered.RemoveAt(MostUnanswered / 2);
        unanswered.Add(copy);
    }

    public void Refuse(string copy) => unanswered.Remove(copy);

    public void Confirm(string copy)
    {
        unanswered.RemoveAll(sent => sent == copy);
        unanswered.RemoveRange(0, Math.Max(unanswered.Count - MostConfirmed, 0));
        confirmed.Remove(copy);
        if (confirmed.Count >= MostConfirmed) confirmed.RemoveAt(0);
        confirmed.Add(copy);
    }

    /// <summary>The service's copy has replaced the hero: if it gives back an older one later, that is meant.</summary>
    public void Replace(string copy)
    {
        confirmed.Clear();
        Confirm(copy);
    }

    /// <summary>The hero is gone. Who gets his name next is not at the service yet, but must not be taken for him.</summary>
    public void Bequeath()
    {
        unanswered.AddRange(confirmed);
        confirmed.Clear();
    }

    public bool Know(QelSavedCharacter copy) => HeroFingerprint.AllOf(copy).Any(one => confirmed.Contains(one) || unanswered.Contains(one));

    /// <summary>The service has the hero just as he is.</summary>
    public bool AreUpToDate(QelSavedCharacter hero) => confirmed is [.., var newest] && HeroFingerprint.AllOf(hero).Contains(newest);
}

/// <summary>An account that a service has let in, and the name that was typed for it: some take a mail address as well.</summary>
public sealed class QelServiceLogin
{
    public string account = "", typed = "";

    public bool Has(string name) => name.Length > 0 && (account.Is(name) || typed.Is(name));
}

/// <summary>
/// Decides who is played after a login. Other accounts' heroes and those of other services wait meanwhile (<see cref="WaitingHeroes"/>). Of the rest
/// the service's copies replace the local ones; but where it gives back only what this machine once sent, the local hero is the newer one and stays.
/// </summary>
static class ServiceCopies
{
    /// <summary>
    /// Whether who logs in with this name finds the hero, also while the service is away. Without any service he finds those of all.
    /// </summary>
    public static bool AreHis(QelSaveAccountStore store, QelServiceCopies copies, string login, string service) =>
        (copies.account.Length == 0 || copies.account.Is(login) || store.serviceLogins.Exists(one => one.Has(login) && one.Has(copies.account)))
        && !(copies.AreKept && copies.AreAtOther(service));

    /// <summary>The balance of whose account a service has ever let in lies there, also while it is away.</summary>
    public static bool PaysAtService(QelSaveAccountStore store, QelSavedCharacter hero) =>
        Find(store, hero.characterName) is { } known && (known.AreKept || store.serviceLogins.Exists(one => one.Has(known.account)));

    static QelServiceCopies? Find(QelSaveAccountStore store, string name) => store.serviceCopies.Find(known => known.characterName.Is(name));

    /// <summary>What is known of the hero of that name who plays here now.</summary>
    public static QelServiceCopies Of(QelSaveAccountStore store, string name)
    {
        if (Find(store, name) is { } known) return known;
        store.serviceCopies.Add(known = new() { characterName = name });
        return known;
    }

    public static bool AreUpToDate(QelSaveAccountStore store, QelSavedCharacter hero) => Find(store, hero.characterName)?.AreUpToDate(hero) == true;

    /// <summary>The characters to go on with after a login.</summary>
    /// <param name="store">What is known here of the account's characters.</param>
    /// <param name="fromService">What the service has sent.</param>
    public static List<QelSavedCharacter> Merge(QelSaveAccountStore store, List<QelSavedCharacter> fromService)
    {
        var merged = fromService.ConvertAll(theirs => Find(store, theirs.characterName)?.Know(theirs) == true
            ? Find(store.characters, theirs.characterName) ?? theirs : theirs);
        bool isForgotten = fromService.Count == 0;   // the whole account
        merged.AddRange(store.characters.FindAll(ours =>
            (isForgotten || !Of(store, ours.characterName).AreKept) && Find(fromService, ours.characterName) == null));
        return merged;
    }

    /// <summary>The characters that go although the service has none like them.</summary>
    public static List<QelSavedCharacter> Dropped(QelSaveAccountStore store, List<QelSavedCharacter> merged, List<QelSavedCharacter> fromService) =>
        store.characters.FindAll(ours => !merged.Contains(ours) &&
            (Find(fromService, ours.characterName) is not { } theirs || HeroFingerprint.Of(theirs) != HeroFingerprint.Of(ours)));

    static QelSavedCharacter? Find(List<QelSavedCharacter> characters, string name) =>
        characters.Find(c => c.characterName.Is(name));

    /// <summary>Others may be called as those who have been deleted.</summary>
    public static void FreeNames(QelSaveAccountStore store)
    {
        foreach (var known in store.serviceCopies.FindAll(known => Find(store.characters, known.characterName) == null))
        {
            known.Bequeath();
            if (known.unanswered.Count == 0) store.serviceCopies.Remove(known);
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
            if (known.account.Length == 0) known.account = known.AreKept ? store.serviceAccount : store.lastLoginId;
        }
    }
}
