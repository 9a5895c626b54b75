namespace Client;

// Work makes members better, and hunters are paid every week.
public sealed partial class QelJobTradeSystem
{
    static readonly long[] UsualExp = [70875, 2388750, 8793750, 38745000, 91665000, 240187500, int.MaxValue];

    /// <summary>Experience that completes a level of any guild.</summary>
    public static long GetJobExpRequired(int jobLv)
    {
        int level = Math.Clamp(jobLv, 1, HighestJobLevel);
        return QelWorldDatabase.Instance.GetLevelEntry(level) is { jobExpTrader: > 0 } row ? row.jobExpTrader : UsualExp[level - 1];
    }

    public void AddJobExp(int jobType, long gain)
    {
        if (Member is not { } ch || gain <= 0) return;
        switch (jobType)
        {
            case JobTrader: Add(ref ch.traderLevel, ref ch.traderExp, "thương nhân"); break;
            case JobThief: Add(ref ch.thiefLevel, ref ch.thiefExp, "đạo tặc"); break;
            case JobHunter: Add(ref ch.hunterLevel, ref ch.hunterExp, "bảo tiêu"); break;
            default: return;
        }
        QelSaveProfileStore.Save();
        _wm.Hud.RefreshOpenWindowsIfAny();

        void Add(ref int level, ref long exp, string guild)
        {
            int before = level = Math.Clamp(level, 1, HighestJobLevel);
            for (exp += gain; level < HighestJobLevel && exp >= GetJobExpRequired(level); level++) exp -= GetJobExpRequired(level);
            if (level == before) return;
            QelVfxPlayer.SpawnLevelUpPillar(_wm.PlayerGo, 1);
            QelAudioManager.Instance.PlayLevelUp();
            Announce($"Cấp độ {guild} tăng lên cấp [{GetJobTitleVi(jobType, level, ch.race)}] (Cấp {level})!", "job");
        }
    }

    public bool TryClaimHunterWeeklyReward(out string msg)
    {
        msg = "";
        if (Member is not { } ch) return false;
        int week = GetCurrentWeeklyKey();
        msg = ch.jobType != JobHunter ? "Chỉ thành viên Hiệp hội Bảo tiêu mới có thể nhận phần thưởng hoạt động tuần!"
            : ch.jobWeeklyRewardClaimedWeek == week
                ? $"Bạn đã nhận phần thưởng tuần này! Kỳ kết toán tiếp theo sau {FormatDurationVi(GetTimeUntilNextWeeklyReset())}." : "";
        if (msg.Length > 0) return false;
        long reward = ch.jobThievesKilled * 15000L + Math.Max(1, ch.hunterLevel) * 25000L + ch.jobWeeklyContributionPts * 50;
        ch.Purse.Give(reward);
        ch.jobWeeklyRewardClaimedWeek = week;
        QelSaveProfileStore.Save();
        QelAudioManager.Instance.PlayLevelUp();
        Toast(msg = $"Đã nhận thưởng hoạt động Bảo tiêu tuần này: +{reward:N0} Vàng!");
        return true;
    }
}
