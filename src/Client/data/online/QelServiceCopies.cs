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
