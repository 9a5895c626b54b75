namespace Client;

// The suits of the trades have rules of their own: who wears one can be robbed and hunted.
public sealed partial class QelWorldManager
{
    internal static readonly TimeSpan JobSuitPenalty = TimeSpan.FromMinutes(10);

    bool MayWearJobSuit(QelSavedCharacter character, QelGameItemDef suit)
    {
        if (character.level < JobLevel) return Decline("Phải có cấp độ từ 20 trở lên mới được phép hành nghề!");
        if (!IsInSafeZoneNow) return Decline("Chỉ có thể mang đồ nghề khi ở trong thành!");
        if (character.activeMountItemId > 0) return Decline("Không thể mang đồ nghề khi đang sử dụng thú di chuyển!");
        if (PlayerCtrl && PlayerCtrl!.IsMurderModeActive) return Decline("Không thể mang đồ nghề khi ở trong tình trạng sát nhân!");
        if (PlayerCtrl && PlayerCtrl!.IsInPersonalStall) return Decline("Không thể mở gian hàng hoặc mặc đồ nghề khi đang bán hàng!");
        if (PlayerCtrl && PlayerCtrl!.IsFreePvpActive) return Decline("Không thể tham gia nghề nghiệp khi đang đeo khăn chiến đấu tự do!");
        int job = QelJobTradeSystem.GetSuitJobType(suit);
        if (character.jobWantedPoints > 0 && job != Thief) return Decline("Chỉ có thể làm Đạo tặc vì bạn đang trong tình trạng bị truy nã!");
        if (QelJobTradeSystem.IsInOppositeJobPenalty(character, job, out var left))
            return Decline("Không thể đeo trang bị nghề nghiệp khác trong 10 phút kể từ lúc tháo ra! "
                + $"(Còn {QelJobTradeSystem.FormatDurationVi(left)})");
        if (character.jobType > 0 && job > 0 && character.jobType != job)
            return Decline($"Trang phục này thuộc nghề {QelJobTradeSystem.GetJobNameVi(job)} "
                + $"(bạn đang là {QelJobTradeSystem.GetJobNameVi(character.jobType)})!");
        return true;
    }

    /// <summary>The first suit also decides the trade.</summary>
    void CelebrateJobSuit(QelSavedCharacter character, QelGameItemDef suit)
    {
        int job = QelJobTradeSystem.GetSuitJobType(suit);
        if (character.jobType == 0 && job > 0)
        {
            character.jobType = job;
            if (string.IsNullOrWhiteSpace(character.jobAlias)) character.jobAlias = QelJobTradeSystem.FirstAlias(character, job);
        }
        _jobSuitEquippedAt = Clock.Now;
        var (effect, tint) = job switch
        {
            Hunter => ("hunt_shield", new Color(0.38f, 0.62f, 1)),
            Thief => ("thief_shield", new(0.74f, 0.36f, 1)),
            _ => ("safemode", new(0.28f, 0.78f, 1)),
        };
        SpawnConsumableCharacterVfx($"system/system_trade_{effect}.efp", tint, 2.2f, attachPelvis: true);
        RefreshStateIcons();
        Toast($"Đã mặc {suit.name}! Bí danh: [{character.jobAlias}] (Chờ kích hoạt 10 giây trước khi tấn công/tháo đồ).");
    }

    /// <summary>When it may, the ten minutes begin in which no other trade is open.</summary>
    bool MayTakeOffJobSuit(QelSavedCharacter character)
    {
        if (character.activeTransportItemId > 0) return Decline("Bạn không thể tháo bỏ trang phục nghề nghiệp khi đang triệu tập thú thồ hàng!");
        if (JobSuitActivationLockRemaining is > 0 and var fresh)
            return Decline($"Không thể cởi trang bị nghề nghiệp trong vòng 10 giây kể từ lúc đeo vào! (Còn {WholeSeconds(fresh)} giây)");
        if (CombatLockRemaining > 0.05f)
            return Decline($"Bạn chỉ có thể bỏ trang bị nghề nghiệp sau 20 giây kể từ trận chiến cuối cùng! (Còn {WholeSeconds(CombatLockRemaining)} giây)");
        character.lastDetachedJobType = QelJobTradeSystem.GetEquippedJobSuitType(character);
        character.jobPenaltyEndUtcTicks = (Clock.UtcNow + JobSuitPenalty).Ticks;
        RefreshStateIcons();
        return true;
    }

    static int WholeSeconds(float seconds) => Math.Max((int)MathF.Ceiling(seconds), 1);
}
