namespace Client;

// What fights on the road bring and cost.
public sealed partial class QelJobTradeSystem
{
    const int UsualGood = 2147;

    /// <summary>A guard, thief or trader was killed.</summary>
    public void OnJobMobKilled(QelMonsterAI monster)
    {
        if (monster.JobNpcRole == JobRole.None || Member is not { } ch) return;
        long level = Math.Max(20, ch.level);
        switch (monster.JobNpcRole)
        {
            case JobRole.Ambusher: DefendGoods(ch, monster, level * Math.Max(1, monster.JobStarTier)); break;
            case JobRole.Bandit: CatchBandit(ch, monster, level); break;
            case JobRole.Guard or JobRole.Trader: Rob(ch, monster, level); break;
        }
        QelSaveProfileStore.Save();
    }

    void DefendGoods(QelSavedCharacter ch, QelMonsterAI thief, long worth)
    {
        ch.jobThievesKilled++;
        ch.Purse.Give(worth * 650);
        AddJobExp(JobTrader, worth * 950);
        Toast($"[Bảo vệ hàng] Hạ gục {thief.Def.name}! +{worth * 650:N0} Vàng • +{worth * 950:N0} EXP Thương Nhân");
    }

    void CatchBandit(QelSavedCharacter ch, QelMonsterAI bandit, long level)
    {
        ch.jobThievesKilled++;
        ch.Purse.Give(level * 1450);
        _wm.Stats.AddHonor(5);
        ch.jobWeeklyContributionPts += 25;
        AddJobExp(JobHunter, level * 2600);
        Toast($"Được thưởng [{level * 1450:N0}] Vàng vì bạn đã bắt được kẻ bị truy nã ({bandit.Def.name}) "
            + $"• +{level * 2600:N0} EXP Bảo Tiêu • +25 Cống hiến!");
        if (ActiveMissionThievesRemaining == 0)
            Announce($"HỘ TỐNG HOÀN TẤT! Bảo Tiêu [{PlayerText.Name(ch.jobAlias)}] đã quét sạch toán Đạo Tặc ngoài {_wm.CurrentCity?.name}!", "job");
    }

    void Rob(QelSavedCharacter ch, QelMonsterAI victim, long level)
    {
        bool isTrader = victim.JobNpcRole == JobRole.Trader;
        int city = _wm.CurrentCity?.id ?? 1, units = Math.Clamp(GetTransportCargoCapacity(ch) - GetTotalCargoUnits(ch), 0, isTrader ? 220 : 90);
        var goods = GetCitySpecialtyGoods(city);
        var good = goods.Count > 0 ? goods[Rng.Range(0, goods.Count)] : QelWorldDatabase.Instance.GetItem(UsualGood);
        int id = good?.id ?? UsualGood;
        if (isTrader && good != null)
            _wm.SpawnTradeCargoDropOnGround(victim.Node.Position, good, 80, city, good.price < 1 ? UsualPrice : good.price, isStolen: true);
        if (units > 0)
        {
            if (ch.tradeCargo.Find(line => line.itemId == id && line.isStolen) is { } known) known.count += units;
            else ch.tradeCargo.Add(new() { itemId = id, originCityId = city, count = units, unitBuyPrice = UsualPrice, isStolen = true });
        }
        ch.jobWantedPoints = Math.Min(ch.jobWantedPoints + (isTrader ? 25 : 10), MostWanted);
        long exp = level * (isTrader ? 3200 : 1400);
        if (isTrader) ch.jobCaravansRobbed++;
        AddJobExp(JobThief, exp);
        _wm.Hud.RequestStateIconsRefresh();
        Toast($"[Cướp Hàng] Cướp được +{units} kiện Đặc Sản (+{exp:N0} EXP Đạo Tặc, Truy nã {ch.jobWantedPoints})! Mang về Làng Đạo Tặc tiêu thụ!");
        if (isTrader)
            Announce($"CƯỚP THƯƠNG ĐOÀN! Đạo Tặc [{PlayerText.Name(ch.jobAlias)}] đã đánh chiếm xe hàng tại {_wm.CurrentCity?.name}!", "ambush");
    }

    /// <summary>Much cargo draws eyes: part of it lies on the ground when its owner falls.</summary>
    public void OnPlayerDiedWithCargo()
    {
        if (Member is not { } ch || GetTradeStarRating(GetTotalCargoUnits(ch)) is var stars && stars < 2) return;
        int lost = 0;
        for (int i = ch.tradeCargo.Count - 1; i >= 0; i--)
        {
            var line = ch.tradeCargo[i];
            int drop = Math.Max(1, Scalar.Round(0.4f * line.count));
            if (QelWorldDatabase.Instance.GetItem(line.itemId) is { } good && _wm.PlayerGo)
                _wm.SpawnTradeCargoDropOnGround(_wm.PlayerGo.Position, good, drop, line.originCityId, line.unitBuyPrice, line.isStolen);
            lost += drop;
            if ((line.count -= drop) <= 0) ch.tradeCargo.RemoveAt(i);
        }
        QelSaveProfileStore.Save();
        Announce($"THƯƠNG ĐOÀN BỊ TỔN THẤT! Rơi {lost:N0} kiện hàng buôn ra đất do tử trận trên đường {FormatStars(stars)}!", "warning");
    }
}
