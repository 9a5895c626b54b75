namespace Client;

// Outside the towns somebody waits for those who wear a suit: thieves for traders, hunters for thieves, bandits for hunters.
public sealed partial class QelJobTradeSystem
{
    const int MostWanted = 500;
    const string RaidSeen = "CẢNH BÁO HỘ TỐNG! Phát hiện toán Đạo Tặc đang cướp hàng ngoài thành — Hãy tiêu diệt để nhận tiền thưởng Bảo Tiêu!";

    readonly RoadDanger _danger = new();
    double _nextCartDistWarnAt, _nextThiefTownWarnAt, _nextWantedDecayAt;
    bool _wasInSafeZone = true;

    /// <summary>Whoever arrives is left alone for a while.</summary>
    void BeginEncounters()
    {
        _danger.Begin(Clock.Now);
        _wasInSafeZone = true;
        _nextWantedDecayAt = Clock.Now + 60;
        ClearJobAuraVfx();
    }

    void TickEncounters()
    {
        if (Member is not { } ch || !_wm.IsWorldActive || _wm.IsTeleporting || _wm.Stats.IsDead) return;
        TickSpecialGoodsSchedule();
        ForgetCrimes(ch);
        bool isSafe = _wm.IsInSafeZoneNow;
        UpdateJobAuraVfx(ch, isSafe);
        SendHomeFromTown();
        if (isSafe)
        {
            WarnThief(ch);
            _danger.Rest(Clock.Now);
            _wasInSafeZone = true;
            return;
        }
        int suit = GetEquippedJobSuitType(ch);
        if (_wasInSafeZone) LeaveTown(ch, suit);
        WarnOfLostAnimal();
        _danger.Walk(suit, _wm.PlayerGo.Position);
        int stars = StarsAtStake(ch, suit);
        if (_danger.Comes(Clock.Now, suit, stars) && !AreStillThere(suit)) BeginPendingJobWave(suit, stars, suit == JobHunter ? RaidSeen : "");
    }

    void ForgetCrimes(QelSavedCharacter ch)
    {
        if (ch.jobWantedPoints <= 0 || Clock.Now < _nextWantedDecayAt) return;
        _nextWantedDecayAt = Clock.Now + 60;
        if (--ch.jobWantedPoints > 0) return;
        Announce("Điểm Truy nã đã giảm về 0 — Bạn đã thoát khỏi danh sách Truy nã Bảo Tiêu!", "state");
        _wm.Hud.RequestStateIconsRefresh();
    }

    /// <summary>Nobody fights in the streets; escorts may come along.</summary>
    void SendHomeFromTown()
    {
        var all = _wm.ActiveMobs;
        for (int i = all.Count - 1; i >= 0; i--)
        {
            if (!all[i] || all[i].IsDead || all[i].JobNpcRole is JobRole.None or JobRole.Escort
                || !QelWorldDatabase.IsInsideSafeZone(_wm.CurrentCity, all[i].Node.Position)) continue;
            Destroy(all[i].Node);
            all.RemoveAt(i);
        }
    }

    void WarnThief(QelSavedCharacter ch)
    {
        if (Clock.Now < _nextThiefTownWarnAt || _wm.CurrentCity.id == Towns.ThiefDen || !IsWearingJobSuit(ch, JobThief)
            || GetTotalCargoUnits(ch, true) == 0) return;
        _nextThiefTownWarnAt = Clock.Now + 15;
        Announce("Trong vai Đạo tặc, bạn không được phép giao dịch hàng cướp tại thành thường! Hãy dùng Cuộn về Sào Huyệt để về Làng Đạo Tặc!",
            "warning");
    }

    void LeaveTown(QelSavedCharacter ch, int suit)
    {
        _wasInSafeZone = false;
        _danger.SetOut(Clock.Now);
        if (suit == JobTrader && StarsOf(ch) >= 2)
            Warn("Đã rời Khu vực An Toàn! Đạo Tặc có thể phục kích sau 30 giây — hãy cảnh giác!");
    }

    void Warn(string text) => _wm.Hud.ShowSystemFeed(text, "warn", logToChat: true);

    void WarnOfLostAnimal()
    {
        var pets = _wm.CompanionCtrl;
        if (!pets.HasTransportPet || Clock.Now < _nextCartDistWarnAt
            || Vector3.Distance(pets.TransportWorldPos, _wm.PlayerGo.Position) <= 280) return;
        _nextCartDistWarnAt = Clock.Now + 12;
        Warn("Một nhân vật không thể cách xa quá thú vận chuyển 30 m! Hãy quay lại gần thú thồ hàng.");
    }

    /// <summary>Those who came before.</summary>
    bool AreStillThere(int suit) =>
        CountActiveJobMobs(suit switch { JobTrader => JobRole.Ambusher, JobThief => JobRole.Guard, _ => JobRole.Bandit }) > 0;

    /// <summary>What draws them: bought goods, stolen ones or crimes, or a hunter's name.</summary>
    static int StarsAtStake(QelSavedCharacter ch, int suit) => suit switch
    {
        JobTrader => StarsOf(ch),
        JobThief => GetTotalCargoUnits(ch, true) is > 0 and var stolen ? Math.Clamp(GetTradeStarRating(stolen), 1, 5)
            : ch.jobWantedPoints >= 50 ? 3 : 1,
        JobHunter => Math.Clamp(ch.hunterLevel, 1, 5),
        _ => 0,
    };
}
