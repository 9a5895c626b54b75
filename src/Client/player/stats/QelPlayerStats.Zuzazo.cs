namespace Client;

// The spirit that is worn can take its owner over for ten minutes.
public sealed partial class QelPlayerStats
{
    const float AwakeSeconds = 600, CooldownSeconds = 1800;

    public bool IsZuzazoAwakened { get; private set; }
    public float ZuzazoRemainingSec { get; private set; }

    /// <summary>Shown, and respected by the Auto Bot; the player may awaken the spirit again at any time.</summary>
    public float ZuzazoCooldownSec { get; private set; }

    internal static string NoSpirit => $"Hãy trang bị Linh Hồn Ác Quỷ (Zuzazo) trong túi Avatar ({QelKeybindStore.LabelOf("inv")}) trước!";

    /// <param name="message">Says to the player what came of it; may be empty.</param>
    public bool TryToggleZuzazoAwakening(out bool activated, out string message)
    {
        (activated, message) = (false, "");
        if (CharData is not { } character || IsDead) return false;
        if (character.avatarSpiritId < 1)
        {
            message = NoSpirit;
            return false;
        }
        if (IsZuzazoAwakened)
        {
            ForceCancelZuzazoAwakening();
            message = "Đã tắt trạng thái Ác Quỷ Giáng Thế (vẫn giữ +15% HP/MP bị động).";
            return true;
        }
        (IsZuzazoAwakened, ZuzazoRemainingSec, ZuzazoCooldownSec, activated) = (true, AwakeSeconds, CooldownSeconds, true);
        Recalculate();
        Roar(character, 0.94f);
        message = "ÁC QUỶ GIÁNG THẾ (Zuzazo)! +20% Sát thương • +10% Tốc độ (10 phút)!";
        return true;
    }

    public void ResetZuzazoCooldown() => ZuzazoCooldownSec = 0;

    public void ForceCancelZuzazoAwakening()
    {
        if (!IsZuzazoAwakened) return;
        (IsZuzazoAwakened, ZuzazoRemainingSec) = (false, 0);
        Recalculate();
    }

    /// <returns>Whether it has just ended.</returns>
    bool TickZuzazo(QelSavedCharacter character)
    {
        ZuzazoCooldownSec = MathF.Max(0, ZuzazoCooldownSec - Clock.Delta);
        if (!IsZuzazoAwakened) return false;
        ZuzazoRemainingSec -= Clock.Delta;
        if (ZuzazoRemainingSec > 0 && character.avatarSpiritId > 0) return false;
        (IsZuzazoAwakened, ZuzazoRemainingSec) = (false, 0);
        QelAudioManager.Instance.PlayBerserkEnd();
        RefreshClothes();
        Toast("Hiệu ứng Ác Quỷ Giáng Thế (Zuzazo) đã kết thúc!");
        return true;
    }
}
