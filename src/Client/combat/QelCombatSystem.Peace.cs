namespace Client;

// When the player may not fight, and how that is said.
public sealed partial class QelCombatSystem
{
    double _explainAgainAt;

    static bool IsPeace(QelWorldManager wm) => wm.IsReviveUntouchable || wm.IsJobSuitActivationLocked || wm.IsInSafeZoneNow;

    static string WhyPeace(QelWorldManager wm) =>
        wm.IsReviveUntouchable
            ? "Bất khả xâm phạm - Không thể tấn công hoặc bị tấn công trong 5 giây! "
                + $"(Còn {MathF.Ceiling(wm.ReviveUntouchableRemaining)} giây)"
        : wm.IsJobSuitActivationLocked
            ? "Không thể tấn công trong 10 giây kể từ lúc mang trang bị nghề nghiệp vào! "
                + $"(Còn {MathF.Ceiling(wm.JobSuitActivationLockRemaining)} giây)"
        : "Không thể tấn công trong khu vực an toàn!";

    /// <summary>A target that stays chosen asks for the next attack in every frame: the answer is said only now and then.</summary>
    void ExplainPeace(QelWorldManager wm)
    {
        if (Clock.Now < _explainAgainAt) return;
        _explainAgainAt = Clock.Now + 3;
        Tell(wm, WhyPeace(wm));
    }
}
