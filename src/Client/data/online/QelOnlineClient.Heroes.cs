namespace Client;

// A login brings the account's heroes on this machine and at the service together: first all questions, then everything at once.
public sealed partial class QelOnlineClient
{
    /// <summary>A login waits for the answer.</summary>
    public LoginQuestion? Question { get; private set; }

    IEnumerator<Wait> Ask(LoginQuestion question)
    {
        Question = question;
        while (question.Answer == null) yield return Wait.Frame;
        Question = null;
    }

    IEnumerator<Wait> TakeOverAccount(QelAuthResponseDto answer, string typed, string password, string service, Action<bool, string>? onDone)
    {
        LeaveAccount();   // nothing is delivered or sent while the player is asked
        var store = QelSaveProfileStore.Store;
        var login = store.serviceLogins.Find(one => one.account.Is(answer.username) && one.typed.Is(typed));
        if (login == null) store.serviceLogins.Add(login = new() { account = answer.username, typed = typed });
        yield return Wait.For(AskWhoseTheyAre(store, login));
        yield return Wait.For(FollowService(store, login, service, answer.characters));
        WaitingHeroes.MakeRoom(store, answer.username, service);
        QelSaveProfileStore.PurgeExpiredDeletes(store);

        List<(QelSavedCharacter Theirs, QelSavedCharacter? Ours, WhoGoesOn Then)> met = [];
        List<QelSavedCharacter> declined = [];
        foreach (var theirs in answer.characters)
        {
            var ours = store.characters.Find(one => one.characterName.Is(theirs.characterName));
            if (ours == null && theirs.IsOver) continue;
            var then = ours == null ? WhoGoesOn.Theirs : LoginTable.Of(theirs, ours, ServiceCopies.Of(store, ours.characterName));
            if (then == WhoGoesOn.WhomThePlayerChooses)
            {
                var question = OneOfTwo(ours!, theirs);
                yield return Wait.For(Ask(question));
                then = question.Answer == true ? WhoGoesOn.Ours : WhoGoesOn.Theirs;
                declined.Add(question.Answer == true ? theirs : ours!);
            }
            met.Add((theirs, ours, then));
        }
        if (declined.Count > 0)
        {
            if (QelSaveProfileStore.KeepCopy(new() { lastLoginId = answer.username, characters = declined }, "login") is not { } file)
            {
                onDone?.Invoke(false, "Không còn chỗ để giữ bản sao nhân vật trên máy này. Hãy giải phóng ổ đĩa rồi đăng nhập lại.");
                yield break;
            }
            TellOfDeclined(declined, file);
        }
        Join(store, met, declined);
        Enter(store, answer, service);
        store.lastPassword = Secrets.Protect(password);
        QelSaveProfileStore.SaveLocalOnly();
        onDone?.Invoke(true, Words(answer.message));
    }

    /// <summary>Whoever made heroes alone could do so under any name, and a service may let only another one in.</summary>
    IEnumerator<Wait> AskWhoseTheyAre(QelSaveAccountStore store, QelServiceLogin login)
    {
        var alone = WaitingHeroes.All(store).Where(one => !one.copies.AreSent && one.copies.account is { Length: > 0 } name
            && !login.denied.Exists(name.Is) && !store.serviceLogins.Exists(known => known.Has(name)));
        foreach (var made in alone.GroupBy(one => one.copies.account, StringComparer.OrdinalIgnoreCase).ToList())
        {
            var question = WhoseAreThey(made.Key, made.Select(one => one.character));
            yield return Wait.For(Ask(question));
            if (question.Answer == false) login.denied.Add(made.Key);
            else foreach (var one in made) one.copies.account = login.account;
        }
    }

    /// <summary>
    /// A service that moves takes its players along. Where it gives back a copy that is known from another address, both are one; else the player is
    /// asked once. Heroes of the first level are alike everywhere.
    /// </summary>
    IEnumerator<Wait> FollowService(QelSaveAccountStore store, QelServiceLogin login, string service, List<QelSavedCharacter> fromService)
    {
        var his = WaitingHeroes.All(store).Where(one => ServiceCopies.AreHis(store, one.copies, login.account, ""));
        foreach (var left in his.Where(one => one.copies.AreAtOther(service)).GroupBy(one => one.copies.address).ToList())
        {
            string both = string.Join(" = ", new[] { left.Key, service }.Order(StringComparer.Ordinal));
            if (!fromService.Exists(theirs => theirs.level > 1 && left.Any(one => one.copies.Know(theirs))))
            {
                if (login.denied.Contains(both)) continue;
                var question = HasItMoved(left.Key, left.Select(one => one.character));
                yield return Wait.For(Ask(question));
                if (question.Answer == false)
                {
                    login.denied.Add(both);
                    continue;
                }
            }
            foreach (var one in left) one.copies.address = service;
            foreach (var order in store.purchases) if (order.IsOf(login.account, left.Key)) order.address = service;
        }
    }

    /// <summary>Each goes on as it was decided. Whom the service doesn't have stays.</summary>
    /// <param name="store">Gets the list to go on with.</param>
    /// <param name="met">Whom the service has, and who is called so here.</param>
    /// <param name="declined">Against whom the player has decided.</param>
    static void Join(QelSaveAccountStore store, List<(QelSavedCharacter Theirs, QelSavedCharacter? Ours, WhoGoesOn Then)> met,
        List<QelSavedCharacter> declined)
    {
        List<QelSavedCharacter> joined = [], missing = [.. store.characters];
        foreach (var (theirs, ours, then) in met)
        {
            if (then == WhoGoesOn.Both) GiveFreeName(store, ours!, met.ConvertAll(one => one.Theirs.characterName));
            else missing.Remove(ours!);
            var copies = ServiceCopies.Of(store, theirs.characterName);
            if (then == WhoGoesOn.Ours)
            {
                bool isCalledBack = !theirs.IsPendingDelete && copies.MayHave(ours!) && !declined.Contains(theirs);
                if (isCalledBack) ours!.deleteCompleteUtcTicks = 0;
                copies.Confirm(HeroFingerprint.Of(theirs));
            }
            else
            {
                copies.Replace(HeroFingerprint.Of(theirs));
                if (declined.Contains(ours!)) copies.others.Add(HeroFingerprint.Of(ours!));
            }
            joined.Add(then == WhoGoesOn.Ours ? ours! : theirs);
        }
        foreach (var hero in missing) ServiceCopies.Of(store, hero.characterName).Lose();
        store.characters = [.. joined, .. missing];
        store.serviceCopies.RemoveAll(known => !store.characters.Exists(hero => hero.characterName.Is(known.characterName)));
    }

    /// <summary>The service gets those who go on here, and what was paid comes to those whom it has sent.</summary>
    void Enter(QelSaveAccountStore store, QelAuthResponseDto answer, string service)
    {
        (AuthToken, IsLocalMode, Username, ServiceAddress) = (answer.token, false, answer.username, service);
        (store.lastLoginId, store.selectedServer) = (Username, ServiceServer);
        (OrimBalance, OnlineCount) = (Math.Max(answer.orimBalance, 0), Math.Max(answer.onlineCount, 1));
        SettlePurchases(answer.orimBalance);
        bool hasForgotten = answer.characters.Count == 0 && store.serviceCopies.Exists(copies => copies.AreSent);   // or is mistaken
        foreach (var hero in store.characters)
        {
            hero.orimBalance = OrimBalance;
            var copies = ServiceCopies.Of(store, hero.characterName).BelongTo(Username, service);
            copies.isHeldBack = hasForgotten && !copies.isHeldBack;
            if (answer.characters.Contains(hero)) DeliverAgainTo(hero);
            else QueueCloudSync(hero);
        }
        WaitingHeroes.SendHome(store);
        QelSaveProfileStore.PurgeExpiredDeletes(store);
        if (store.serviceCopies.Exists(copies => copies.isHeldBack)) TellOfHeldBack();
        ShowStrongest(store);
        Log.Info($"[QelOnlineClient] Authenticated '{Username}' on {ForLog(service)} " +
            $"(chars={answer.characters.Count}, orim={OrimBalance}, online={OnlineCount})");
    }

    static void GiveFreeName(QelSaveAccountStore store, QelSavedCharacter hero, List<string> taken)
    {
        ServiceCopies.Of(store, hero.characterName).isRenamed = true;
        QelSaveProfileStore.Rename(hero, CreateRules.FreeNameLike(hero.characterName,
            name => taken.Exists(name.Is) || WaitingHeroes.All(store).Exists(one => one.character.characterName.Is(name))));
    }
}
