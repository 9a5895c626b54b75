namespace Client;

// A login brings the account's heroes on this machine and at the service together: first all questions, then everything at once.
public sealed partial class QelOnlineClient
{
    /// <summary>The service's hero of a name and the one here.</summary>
    sealed record Namesakes(QelSavedCharacter? Theirs, QelHeroHere? Ours)
    {
        public string Name => Theirs?.characterName ?? Ours!.Name;
        public WhoGoesOn Then { get; set; } = LoginTable.Of(Theirs, Ours);

        /// <summary>Against whom the player has decided.</summary>
        public QelSavedCharacter? Declined { get; set; }
    }

    /// <summary>A login waits for the answer.</summary>
    public LoginQuestion? Question { get; private set; }

    IEnumerator<Wait> Ask(LoginQuestion question)
    {
        Question = question;
        while (question.Answer == null) yield return Wait.Frame;
        Question = null;
    }

    /// <param name="login">Remembers what he has denied.</param>
    /// <param name="about">By which it is known again.</param>
    IEnumerator<Wait> AskOnce(QelServiceLogin login, string about, LoginQuestion question)
    {
        if (login.denied.Contains(about)) question.Answer = false;
        if (question.Answer != null) yield break;
        yield return Wait.For(Ask(question));
        if (question.Answer == true) yield break;
        login.denied.Add(about);
        if (!HeroNews.Contains(KeptAside)) HeroNews.Enqueue(KeptAside);   // one box for all whom he has just denied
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

        var here = WaitingHeroes.All(store)[..store.characters.Count];
        List<Namesakes> met = answer.characters.ConvertAll(theirs => new Namesakes(theirs, here.Find(one => one.Name.Is(theirs.characterName))));
        met.RemoveAll(both => both is { Ours: null, Theirs.IsOver: true });
        met.AddRange([.. here.Except(met.Select(both => both.Ours)).Select(one => new Namesakes(null, one))]);
        foreach (var both in met.Where(both => both.Then == WhoGoesOn.WhomThePlayerChooses))
        {
            var question = OneOfTwo(both.Ours!.Whole, both.Theirs!);
            yield return Wait.For(Ask(question));
            (both.Then, both.Declined) = question.Answer == true ? (WhoGoesOn.Ours, both.Theirs) : (WhoGoesOn.Theirs, both.Ours.Whole);
        }
        List<QelSavedCharacter> declined = [.. met.Select(both => both.Declined).OfType<QelSavedCharacter>()];
        if (declined.Count > 0)
        {
            if (QelSaveProfileStore.KeepCopy(new() { lastLoginId = answer.username, characters = declined }, "login") is not { } file)
            {
                onDone?.Invoke(false, "Không còn chỗ để giữ bản sao nhân vật trên máy này. Hãy giải phóng ổ đĩa rồi đăng nhập lại.");
                yield break;
            }
            TellOfDeclined(declined, file);
        }
        Join(store, met);
        Enter(store, answer, service);
        store.lastPassword = Secrets.Protect(password);
        QelSaveProfileStore.SaveLocalOnly();
        onDone?.Invoke(true, Words(answer.message));
    }

    /// <summary>Whoever made heroes alone could do so under any name, and a service may let only another one in.</summary>
    IEnumerator<Wait> AskWhoseTheyAre(QelSaveAccountStore store, QelServiceLogin login)
    {
        var alone = WaitingHeroes.All(store).Where(one => one.copies is { AreSent: false, account: { Length: > 0 } account }
            && !store.serviceLogins.Exists(known => known.Has(account)));
        foreach (var made in alone.GroupBy(one => one.copies.account).ToList())
        {
            var question = WhoseAreThey(made);
            yield return Wait.For(AskOnce(login, made.Key, question));
            if (question.Answer == true) foreach (var one in made) one.copies.account = login.account;
        }
    }

    /// <summary>
    /// A service that moves takes its players along. Where it gives back a copy that is known from another address, both are one; else the player
    /// tells. Heroes of the first level are alike everywhere.
    /// </summary>
    IEnumerator<Wait> FollowService(QelSaveAccountStore store, QelServiceLogin login, string service, List<QelSavedCharacter> fromService)
    {
        var his = WaitingHeroes.All(store).Where(one => ServiceCopies.AreHis(store, one.copies, login.account, ""));
        foreach (var left in his.Where(one => one.copies.AreAtOther(service)).GroupBy(one => one.copies.address).ToList())
        {
            var question = HasItMoved(left);
            if (fromService.Exists(theirs => theirs.level > 1 && left.Any(one => one.copies.Know(theirs)))) question.Answer = true;
            string both = string.Join(" = ", new[] { left.Key, service }.Order(StringComparer.Ordinal));
            if (fromService.Count == 0) login.denied.Remove(both);   // who finds nobody may have been mistaken
            yield return Wait.For(AskOnce(login, both, question));
            if (question.Answer == false) continue;
            foreach (var one in left) one.copies.address = service;
            foreach (var order in store.purchases) if (order.IsOf(login.account, left.Key)) order.address = service;
        }
    }

    /// <summary>Each goes on as it was decided.</summary>
    static void Join(QelSaveAccountStore store, List<Namesakes> met)
    {
        List<QelSavedCharacter> joined = [];
        foreach (var both in met)
        {
            var (theirs, ours) = both;
            if (both.Then == WhoGoesOn.Both) WaitingHeroes.GiveFreeName(ours!, met.Select(one => one.Name));
            if (both.Then != WhoGoesOn.Theirs) joined.Add(ours!.character);
            if (both.Then != WhoGoesOn.Ours)
            {
                var copies = ServiceCopies.Of(store, theirs!.characterName);
                copies.Replace(HeroFingerprint.Of(theirs));
                if (both.Declined != null) copies.others.Add(HeroFingerprint.Of(both.Declined));
                joined.Add(theirs);
            }
            else if (theirs == null) ours!.copies.Lose();
            else
            {
                bool isCalledBack = !theirs.IsPendingDelete && ours!.copies.MayHave(ours.Whole) && both.Declined == null;
                if (isCalledBack) ours!.character.deleteCompleteUtcTicks = 0;
                ours!.copies.Confirm(HeroFingerprint.Of(theirs));
            }
        }
        store.characters = joined;
        store.serviceCopies.RemoveAll(known => !joined.Exists(hero => hero.characterName.Is(known.characterName)));
    }

    /// <summary>The service gets those who go on here, and what was paid comes to those whom it has sent.</summary>
    void Enter(QelSaveAccountStore store, QelAuthResponseDto answer, string service)
    {
        (AuthToken, IsLocalMode, Username, ServiceAddress) = (answer.token, false, answer.username, service);
        (store.lastLoginId, store.selectedServer) = (Username, ServiceServer);
        (OrimBalance, OnlineCount) = (Math.Max(answer.orimBalance, 0), Math.Max(answer.onlineCount, 1));
        foreach (var hero in store.characters.Except(answer.characters)) if (ServiceCopies.AreUpToDate(store, hero)) DoubtGoodsOf(hero);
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
}
