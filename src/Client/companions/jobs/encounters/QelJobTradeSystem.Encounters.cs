namespace Client;

// Outside the towns somebody waits for those who wear a suit: thieves for traders, hunters for thieves, bandits for hunters. The farther one walks,
// the sooner they come.
public sealed partial class QelJobTradeSystem
{
    const int MostWanted = 500;
    const double Grace = 30, Breath = 45;

    double _nextAmbushCheckAt, _nextHunterCounterAt, _nextHunterRaidEventAt, _safeExitGraceUntil;
    double _nextCartDistWarnAt, _nextThiefTownWarnAt, _nextWantedDecayAt;
    bool _wasInSafeZone = true;
    Vector3? _lastTradeTrackPos;

    /// <summary>Walked since the last encounter, by the suit worn.</summary>
    readonly float[] _travelDistAccum = new float[4];

    /// <summary>Whoever arrives is left alone for a while.</summary>
    void BeginEncounters()
    {
        RestEncounters();
        (_nextAmbushCheckAt, _nextHunterCounterAt, _nextHunterRaidEventAt) = (Clock.Now + Grace, Clock.Now + 35, Clock.Now + 55);
        _nextWantedDecayAt = Clock.Now + 60;
        ClearJobAuraVfx();
    }

    void RestEncounters()
    {
        _wasInSafeZone = true;
        _safeExitGraceUntil = Clock.Now + Grace;
        _nextAmbushCheckAt = Math.Max(_nextAmbushCheckAt, _safeExitGraceUntil);
        _nextHunterCounterAt = Math.Max(_nextHunterCounterAt, _safeExitGraceUntil);
        _nextHunterRaidEventAt = Math.Max(_nextHunterRaidEventAt, _safeExitGraceUntil + 5);
        _lastTradeTrackPos = null;
        Array.Clear(_travelDistAccum);
    }

    void TickEncounters()
    {
        if (Member is not { } ch || !_wm.IsWorldActive || _wm.IsTeleporting || !_wm.PlayerCtrl || _wm.Stats.IsDead) return;
        ForgetCrimes(ch);
        bool isSafe = _wm.IsInSafeZoneNow;
        UpdateJobAuraVfx(ch, isSafe);
        SendHomeFromTown();
        if (isSafe)
        {
            WarnThief(ch);
            RestEncounters();
            return;
        }
        int suit = GetEquippedJobSuitType(ch);
        if (_wasInSafeZone) LeaveTown(ch, suit);
        if (_escortsToCome > 0) MeetEscorts(ch);
        WarnOfLostGoods(ch);
        CountSteps(suit);
        if (IsMet(suit)) _safeExitGraceUntil = Clock.Now + Breath;   // after the fight the road is quiet for a while
        if (Clock.Now < _safeExitGraceUntil) return;
        switch (suit)
        {
            case JobTrader: AwaitThieves(ch); break;
            case JobThief: AwaitHunters(ch); break;
            case JobHunter: AwaitBandits(ch); break;
        }
    }

    void ForgetCrimes(QelSavedCharacter ch)
    {
        if (ch.jobWantedPoints <= 0 || Clock.Now < _nextWantedDecayAt) return;
        _nextWantedDecayAt = Clock.Now + 60;
        if (--ch.jobWantedPoints > 0) return;
        Announce("Điểm Truy nã đã giảm về 0 — Bạn đã thoát khỏi danh sách Truy nã Bảo Tiêu!", "state");
        if (_wm.Hud) _wm.Hud.RequestStateIconsRefresh();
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
        _safeExitGraceUntil = Clock.Now + Grace;
        if (suit == JobTrader && GetTradeStarRating(GetTotalCargoUnits(ch, false)) >= 2)
            Warn("Đã rời Khu vực An Toàn! Đạo Tặc có thể phục kích sau 30 giây — hãy cảnh giác!");
    }

    void Warn(string text)
    {
        if (_wm.Hud) _wm.Hud.ShowSystemFeed(text, "warn", logToChat: true);
    }

    /// <summary>An animal without a load catches up by itself.</summary>
    void WarnOfLostGoods(QelSavedCharacter ch)
    {
        var pets = _wm.CompanionCtrl;
        if (!pets || !pets.HasTransportPet || Clock.Now < _nextCartDistWarnAt || GetTotalCargoUnits(ch) == 0
            || Vector3.Distance(pets.TransportWorldPos, _wm.PlayerGo.Position) <= 280) return;
        _nextCartDistWarnAt = Clock.Now + 12;
        Warn("Một nhân vật không thể cách xa quá thú vận chuyển 30 m! Hãy quay lại gần thú thồ hàng.");
    }

    void CountSteps(int suit)
    {
        var here = _wm.PlayerGo.Position;
        if (_lastTradeTrackPos is { } last)
        {
            float step = FlatWay.Distance(here, last);
            if (step <= 0.5f) return;   // small steps add up until they count
            if (step < 120) _travelDistAccum[suit] += step;
        }
        _lastTradeTrackPos = here;
    }

    /// <summary>Whether the next encounter is due: in time, or by a long way up to so much earlier.</summary>
    bool IsDue(ref double next, int suit, float distance, double early, double pause)
    {
        if (Clock.Now < next && (_travelDistAccum[suit] < distance || Clock.Now < next - early)) return false;
        (_travelDistAccum[suit], next) = (0, Clock.Now + pause);
        return true;
    }

    bool IsMet(int suit) => suit switch
    {
        JobTrader => CountActiveJobMobs(JobRole.Ambusher) > 0,
        JobThief => ActiveMissionCaravanRemaining > 0,
        JobHunter => ActiveMissionThievesRemaining > 0,
        _ => false,
    };

    void AwaitThieves(QelSavedCharacter ch)
    {
        int stars = GetTradeStarRating(GetTotalCargoUnits(ch, false));
        if (stars < 2) return;
        var (distance, pause) = stars switch { 2 => (550, 75), 3 => (460, 60), 4 => (380, 48), _ => (320, 38) };
        if (IsDue(ref _nextAmbushCheckAt, JobTrader, distance, 0.65 * pause, pause))
            BeginPendingJobWave(JobTrader, stars, "");
    }

    void AwaitHunters(QelSavedCharacter ch)
    {
        int stolen = GetTotalCargoUnits(ch, true);
        int threat = stolen > 0 ? Math.Clamp(GetTradeStarRating(stolen), 1, 5) : ch.jobWantedPoints >= 50 ? 3 : 1;
        var (distance, pause) = threat switch { <= 3 => (560, 65), 4 => (440, 50), _ => (360, 42) };
        if (IsDue(ref _nextHunterCounterAt, JobThief, distance, 0.55 * pause, pause))
            BeginPendingJobWave(JobThief, threat, "");
    }

    void AwaitBandits(QelSavedCharacter ch)
    {
        if (IsDue(ref _nextHunterRaidEventAt, JobHunter, 520, 35, 72))
            BeginPendingJobWave(JobHunter, Math.Clamp(ch.hunterLevel, 1, 5),
                "CẢNH BÁO HỘ TỐNG! Phát hiện toán Đạo Tặc đang cướp hàng ngoài thành — Hãy tiêu diệt để nhận tiền thưởng Bảo Tiêu!");
    }
}
