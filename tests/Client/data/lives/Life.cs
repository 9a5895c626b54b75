namespace Client.Tests.Lives;

/// <summary>
/// A player with two machines and one account, whose heroes are made, played and deleted in an order that only the seed knows. The client is the
/// real one; here stands what the player did and what he may expect for it.
/// </summary>
sealed class Life
{
    const int Steps = 40, MostFrames = 100_000;
    static readonly string[] Machines = ["desk", "laptop"], Names = ["Mai", "Hoa", "Thu", "Lan"];

    /// <summary>Known again under any name by his looks: no two have the same.</summary>
    sealed class Hero
    {
        public string Name = "";
        public (int Level, long Exp) Best;

        /// <summary>Each by its time, which goes with the copies: who is called back on one machine may have been deleted on the other.</summary>
        public readonly HashSet<long> Deletions = [];

        /// <summary>Another one was chosen: nobody misses him before he is played again.</summary>
        public bool IsGivenUp;

        /// <summary>The player has said that he isn't his.</summary>
        public bool IsDenied;
    }

    sealed class KilledException : Exception;

    readonly Random _dice;
    readonly PretendService _service;
    readonly string _folder;
    readonly List<Hero> _heroes = [];
    readonly List<string> _story = [];
    DateTime _now = new(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc);
    Host? _program;
    int _machine, _frames;
    bool _isWise;   // answers as somebody who wants to lose nothing, and no program is killed any more
    bool _hasDenied;   // that heroes are his: he never again plays under another name

    public string Story => string.Join('\n', _story);

    /// <summary>Whom the player misses at the end, with the experience that he had; empty when all is well.</summary>
    public string Loss { get; }

    public Life(int seed, string folder)
    {
        (_dice, _folder) = (new(seed), folder);
        _service = new(_dice, _story.Add);
        try
        {
            for (int i = 0; i < Steps; i++)
            {
                try { Step(); }
                catch (KilledException)
                {
                    Tell("the program is killed");
                    EndProgram();
                }
            }
            Loss = Reckon();
        }
        finally
        {
            EndProgram();
        }
    }

    static List<QelSavedCharacter> Here => QelSaveProfileStore.Store.characters;

    static (int, long) Experience(QelSavedCharacter hero) => (hero.level, hero.exp);

    Hero Of(QelSavedCharacter hero) => _heroes[hero.charRefId];

    /// <summary>The player has him like this, and wants to find him so again.</summary>
    void Expect(QelSavedCharacter hero)
    {
        var expected = Of(hero);
        if (expected.IsGivenUp || Experience(hero).CompareTo(expected.Best) > 0) expected.Best = Experience(hero);
        expected.IsGivenUp = false;
        if (hero.IsPendingDelete) expected.Deletions.Add(hero.deleteCompleteUtcTicks);
    }

    void Tell(string what) => _story.Add($"{Machines[_machine]}: {what}");

    bool Happens(int percent) => _dice.Next(100) < percent;

    void Step()
    {
        if (Happens(25)) _service.Suffer();
        else if (Happens(3)) _service.GiveAway(Names[_dice.Next(Names.Length)]);
        else if (_program == null && Happens(10))
        {
            _now = _now.AddDays(8);
            _story.Add("more than a week passes");
        }
        else if (_program == null) StartProgram(_dice.Next(2));
        else if (Happens(15)) Quit();
        else if (Happens(10)) LogIn();
        else if (Here.Count == 0 || Here.Count < 4 && Happens(15)) Create();
        else if (Here[_dice.Next(Here.Count)] is var hero && (hero.IsPendingDelete || Happens(10))) DeleteOrCallBack(hero);
        else Play(hero);
    }

    void StartProgram(int machine)
    {
        _machine = machine;
        _program = Host.Headless();
        ((ManualTime)Clock.Source).Utc = _now;
        DataFiles.Use(Path.Combine(_folder, Machines[machine]));
        Http.Network = _service.Answer;
        QelPatchUpdater.ConfigText = () => $$"""{"enabled":false,"gameServerApiUrl":"{{_service.Address}}","allowOfflineFallback":true}""";
        LogIn();
    }

    void EndProgram()
    {
        if (_program == null) return;
        _now = Clock.UtcNow;
        _program.Dispose();
        _program = null;
    }

    /// <summary>The program may be killed between any two frames.</summary>
    void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            if (++_frames > MostFrames) throw new TimeoutException($"Something never ends:\n{Story}");
            if (!_isWise && _dice.Next(300) == 0) throw new KilledException();
            _program!.Frame(0.3);
        }
    }

    /// <summary>As the login screen does it. Alone any name will do.</summary>
    void LogIn()
    {
        string name = _service.IsAway && !_hasDenied && Happens(20) ? "otto" : PretendService.Account;
        bool? isIn = null;
        QelOnlineClient.Instance.LoginAsync(name, "secret", (ok, _) => isIn = ok);
        while (isIn == null)
        {
            if (QelOnlineClient.Instance.Question is { Answer: null } question) Answer(question);
            Frames(1);
        }
        if (isIn == false)
        {
            Tell($"{name} isn't let in");
            EndProgram();
            return;
        }
        QelSaveProfileStore.Store.lastLoginId = name;
        QelSaveProfileStore.SaveLocalOnly();
        var heroes = QelSaveProfileStore.GetServerCharacters("");
        Tell($"{name} plays {(QelOnlineClient.Instance.IsAuthenticated ? "online" : "alone")} and has {string.Join(", ", heroes.Select(Describe))}");
        Pause();
    }

    void Answer(LoginQuestion question)
    {
        if (question is not { Ours: { } ours, Theirs: { } theirs })
        {
            question.Answer = _isWise || Happens(70);
            Tell($"{(question.Answer == true ? "yes" : "no")} to: {question.Words}");
            if (question.Answer == true) return;
            _hasDenied = true;
            foreach (var hero in Here.Concat(QelSaveProfileStore.Store.waiting.Select(one => one.character)))
                Of(hero).IsDenied |= question.Words.Contains(PlayerText.Name(hero.characterName));
            return;
        }
        question.Answer = _isWise ? Experience(ours).CompareTo(Experience(theirs)) >= 0 : Happens(50);
        var (chosen, other) = question.Answer == true ? (ours, theirs) : (theirs, ours);
        Tell($"chooses {Describe(chosen)} {(question.Answer == true ? "here" : "there")}, not {Describe(other)}");
        if (Of(other) != Of(chosen) || Experience(chosen).CompareTo(Experience(other)) < 0) Of(other).IsGivenUp = true;
        Of(other).Deletions.Remove(other.deleteCompleteUtcTicks);
        Expect(chosen);
    }

    static string Describe(QelSavedCharacter hero) =>
        $"{hero.characterName}#{hero.charRefId} {hero.level}.{hero.exp}{(hero.IsPendingDelete ? " (leaves)" : "")}";

    /// <summary>Long enough for all that waits to be sent, or not. The screen with the heroes asks for other names.</summary>
    void Pause()
    {
        Frames(_dice.Next(30));
        foreach (var hero in Here)
        {
            if (QelOnlineClient.Instance.TakeObjectionTo(hero) == null || Happens(20)) continue;
            string name = Enumerable.Range(2, 99).Select(i => hero.characterName + i).First(name => CreateRules.ObjectionTo(name) == null);
            Tell($"{hero.characterName} is called {name}");
            Of(hero).Name = name;
            QelSaveProfileStore.Rename(hero, name);
            QelOnlineClient.Instance.SendPendingSyncs();
            Frames(2);
        }
    }

    void Create()
    {
        string name = Names[_dice.Next(Names.Length)];
        if (CreateRules.ObjectionTo(name) != null) return;
        var hero = new QelSavedCharacter { characterName = name, charRefId = _heroes.Count };
        _heroes.Add(new() { Name = name, IsGivenUp = true });   // before he is sent: the service may have him although the program is killed
        bool? isTaken = null;
        QelOnlineClient.Instance.SyncCharacterImmediate(hero, (ok, _) => isTaken = ok);
        while (isTaken == null) Frames(1);
        if (isTaken == false) return;
        QelSaveProfileStore.AddCharacter(hero);
        Expect(hero);
        Tell($"{Describe(hero)} is made");
        Pause();
    }

    void Play(QelSavedCharacter hero)
    {
        for (int i = _dice.Next(1, 4); i > 0; i--)
        {
            if (Happens(40)) (hero.level, hero.exp) = (hero.level + 1, 0);
            else if (Happens(70)) hero.exp++;
            hero.sp++;
            QelSaveProfileStore.Save(hero);
            Expect(hero);
            Tell($"{Describe(hero)} plays");
            Pause();
        }
    }

    void DeleteOrCallBack(QelSavedCharacter hero)
    {
        Of(hero).Deletions.Remove(hero.deleteCompleteUtcTicks);
        if (hero.IsPendingDelete) QelSaveProfileStore.RestoreCharacter(hero);
        else QelSaveProfileStore.RequestDelete(hero);
        Expect(hero);
        Tell($"{Describe(hero)} is {(hero.IsPendingDelete ? "deleted" : "called back")}");
        Pause();
    }

    /// <summary>As the program does it at its end.</summary>
    void Quit()
    {
        QelSaveProfileStore.SaveImmediate();
        QelOnlineClient.Instance.SendPendingSyncs();
        for (int i = 0; i < 10 && !QelOnlineClient.Instance.IsSynced; i++) Frames(1);
        Tell("the player quits");
        EndProgram();
    }

    /// <summary>All is well at last, and the player looks for his heroes on both machines.</summary>
    string Reckon()
    {
        EndProgram();
        (_isWise, _service.IsAway, _service.IsLineBad) = (true, false, false);
        _story.Add("all is well at last");
        var found = new List<QelSavedCharacter>();
        for (int i = 0; i < 6; i++)   // what one machine sends may lead to a question on the other
        {
            StartProgram(i % 2);
            Frames(30);
            if (i >= 4) found.AddRange(Here.Where(hero => !hero.IsPendingDelete));
            Quit();
        }
        var missed = _heroes.Where(hero => !hero.IsGivenUp && !hero.IsDenied && hero.Deletions.Count == 0
            && !found.Exists(one => Of(one) == hero && Experience(one).CompareTo(hero.Best) >= 0));
        return string.Join(", ", missed.Select(hero => $"{hero.Name}#{_heroes.IndexOf(hero)} {hero.Best.Level}.{hero.Best.Exp}"));
    }
}
