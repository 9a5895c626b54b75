/*
 * Adds the conditions for putting on and taking off a trade suit. EquipFromBag asks MayWearJobSuit
 * after the general rules and reaches CelebrateJobSuit once the suit is on; UnequipSlot asks
 * MayTakeOffJobSuit. The last two also change the saved character, so they belong only where the
 * change really goes ahead.
 */
namespace Client;

// The suits of the trades have rules of their own: who wears one can be robbed and hunted.
public sealed partial class QelWorldManager
{
    internal static readonly TimeSpan JobSuitPenalty = TimeSpan.FromMinutes(10);

    bool MayWearJobSuit(QelSavedCharacter character, QelGameItemDef suit)
    {
        if (character.level < QelJobTradeSystem.LeastLevel) return Decline("Phải có cấp độ từ 20 trở lên mới được phép hành nghề!");
        int job = QelJobTradeSystem.GetSuitJobType(suit);
        string objection = QelJobTradeSystem.ObjectionToSuit(this, character, job, "Không thể mở gian hàng hoặc mặc đồ nghề khi đang bán hàng!");
        if (objection.Length > 0) return Decline(objection);
        // A hero without a trade (0) may put on any suit, and a suit without one fits everybody.
        // Only two different trades clash.
        if (character.jobType > 0 && job > 0 && character.jobType != job)
            return Decline($"Trang phục này thuộc nghề {QelJobTradeSystem.GetJobNameVi(job)} "
                + $"(bạn đang là {QelJobTradeSystem.GetJobNameVi(character.jobType)})!");
        return true;
    }

    /// <summary>The first suit also decides the trade.</summary>
    void CelebrateJobSuit(QelSavedCharacter character, QelGameItemDef suit)
    {
        int job = QelJobTradeSystem.GetSuitJobType(suit);
        // A trade that is already set is never overwritten here, and the alias is taken only along
        // with the first one.
        if (character.jobType == 0 && job > 0)
        {
            character.jobType = job;
            QelJobTradeSystem.TakeFirstAlias(character, job);
        }
        // Stamped each time a suit goes on, not only the first, before the message that announces
        // the 10 second wait.
        _jobSuitEquippedAt = Clock.Now;
        var (effect, tint) = job switch
        {
            QelJobTradeSystem.JobHunter => ("hunt_shield", new Color(0.38f, 0.62f, 1)),
            QelJobTradeSystem.JobThief => ("thief_shield", new(0.74f, 0.36f, 1)),
            _ => ("safemode", new(0.28f, 0.78f, 1)),
        };
        SpawnConsumableCharacterVfx($"system/system_trade_{effect}.efp", tint, 2.2f, attachPelvis: true);
        RefreshStateIcons();
        Toast($"Đã mặc {suit.name}! Bí danh: [{PlayerText.Name(character.jobAlias)}] (Chờ kích hoạt 10 giây trước khi tấn công/tháo đồ).");
    }

    internal string SuitStaysWhileNew =>
        $"Không thể cởi trang bị nghề nghiệp trong vòng 10 giây kể từ lúc đeo vào! (Còn {WholeSeconds(JobSuitActivationLockRemaining)} giây)";

    internal string SuitStaysAfterFight =>
        $"Bạn chỉ có thể bỏ trang bị nghề nghiệp sau 20 giây kể từ trận chiến cuối cùng! (Còn {WholeSeconds(CombatLockRemaining)} giây)";

    /// <summary>When it may, the ten minutes begin in which no other trade is open.</summary>
    bool MayTakeOffJobSuit(QelSavedCharacter character)
    {
        // The refusals come first, so a failed attempt leaves the noted trade and the penalty
        // untouched.
        if (character.activeTransportItemId > 0) return Decline("Bạn không thể tháo bỏ trang phục nghề nghiệp khi đang triệu tập thú thồ hàng!");
        if (JobSuitActivationLockRemaining > 0) return Decline(SuitStaysWhileNew);
        if (CombatLockRemaining > 0.05f) return Decline(SuitStaysAfterFight);
        // Read while the suit is still worn; after TakeOff the slot would no longer tell the
        // trade.
        character.lastDetachedJobType = QelJobTradeSystem.GetEquippedJobSuitType(character);
        // Kept as UTC ticks of the end, not as a remaining time, so it needs no counting down.
        character.jobPenaltyEndUtcTicks = (Clock.UtcNow + JobSuitPenalty).Ticks;
        RefreshStateIcons();
        return true;
    }

    /// <summary>
    /// Rounds up and never shows 0: 3.2 becomes 4, and 0.06 becomes 1.
    /// </summary>
    internal static int WholeSeconds(float seconds) => Math.Max((int)MathF.Ceiling(seconds), 1);
}
