/*
 * Runs the player's academy: founding and dissolving it, and taking in, training, expelling and
 * graduating apprentices. The academy's name is kept in the saved character, the apprentices in
 * _apprentices. Actions finish through AcademyChanged, which reports and redraws, or through
 * AcademyGrew, which also saves, plays a sound and refreshes the open windows.
 */
namespace Client;

// Founding the academy, and the way of an apprentice through it.
public sealed partial class QelMenuFeatureWindowsUI
{
    static readonly string[] ApprenticeNames = ["TiểuSưĐệ", "HọcĐồ_VN", "TânBinh_EU", "LữKháchTrẻ", "KiếmSĩNhỏ"];

    string _appliedTo = "";

    void ApplyTo(string master)
    {
        // The assignment sits inside the second message, so the first application is remembered as
        // it is announced, and later ones are refused with that master's name.
        if (_appliedTo.Length > 0) Tell($"Bạn đã gửi đơn cho Sư phụ [{_appliedTo}] rồi, mỗi người chỉ một đơn.");
        else Tell($"Đã gửi đơn xin gia nhập Học viện của Sư phụ [{_appliedTo = master}]! Đây là nhân vật của trò chơi, sẽ không có hồi âm.");
    }

    /// <summary>
    /// Does not save; a caller that changed the saved character does so first, as DissolveAcademy
    /// does.
    /// </summary>
    void AcademyChanged(string message)
    {
        Tell(message);
        RefreshAcademy();
    }

    void AcademyGrew(string message)
    {
        QelSaveProfileStore.Save();
        QelAudioManager.Instance.PlayLevelUp();
        Tell(message);
        _owner.RefreshOpenWindows();
        RefreshAcademy();
    }

    /// <summary>
    /// Gold is taken once both conditions hold; having exactly the price is enough and leaves 0. An
    /// empty name falls back to AcademyNameOf.
    /// </summary>
    void FoundAcademy(QelSavedCharacter ch, string name)
    {
        if (ch.level < 60) Tell("Cần đạt Cấp 60 trở lên để lập Học viện!");
        else if (ch.gold < AcademyPrice) Tell("Cần 100,000 Vàng để lập Học viện!");
        else
        {
            ch.gold -= AcademyPrice;
            ch.academyName = name.Length > 0 ? name : AcademyNameOf(ch);
            AcademyGrew($"Đã thành lập Học viện [{PlayerText.Name(ch.academyName)}]!");
        }
    }

    void DissolveAcademy(QelSavedCharacter ch)
    {
        ch.academyName = "";
        _apprentices.Clear();
        QelSaveProfileStore.Save();
        AcademyChanged("Đã giải tán Học viện.");
    }

    void InviteApprentice()
    {
        if (_apprentices.Count >= MostApprentices)
        {
            Tell("Học viện đã đủ tối đa 5/5 Đệ tử!");
            return;
        }
        _apprentices.Add(new() { name = $"{ApprenticeNames[Rng.Range(0, ApprenticeNames.Length)]}_{Rng.Range(10, 99)}", level = Rng.Range(15, 33),
            expAccum = 15_000 });
        AcademyChanged("Đã thu nhận Đệ tử mới vào Học viện!");
    }

    void Train(AcademyApprentice apprentice)
    {
        // Level 15 becomes 23, then 31, with GraduationLevel as the ceiling. Experience still
        // grows at the ceiling.
        apprentice.level = Math.Min(apprentice.level + 8, GraduationLevel);
        apprentice.expAccum += 25_000;
        AcademyChanged($"Đã huấn luyện [{apprentice.name}] lên Lv.{apprentice.level}/{GraduationLevel}!");
    }

    void Expel(AcademyApprentice apprentice)
    {
        if (_apprentices.Remove(apprentice)) AcademyChanged($"Đã trục xuất [{apprentice.name}] khỏi Học viện.");
    }

    void Graduate(AcademyApprentice apprentice)
    {
        // Server and character name are part of the key, so each character on this machine has its
        // own daily graduation.
        string graduation = $"graduation_{World.Stats.CharData.serverName}_{World.Stats.CharData.characterName}";
        if (OnceADay.IsDone(graduation))
        {
            Tell("Mỗi ngày chỉ một Đệ tử được tốt nghiệp. Hãy quay lại vào ngày mai!");
            return;
        }
        // Removal comes before the day is marked and the rewards given, so an apprentice already
        // gone uses up no day and a second click pays nothing.
        if (!_apprentices.Remove(apprentice)) return;
        OnceADay.Do(graduation);
        World.Stats.AddHonor(60);
        World.Stats.AddRewards(150_000, 1_200, 0);
        AcademyGrew($"Đệ tử [{apprentice.name}] tốt nghiệp! Nhận +60 Điểm Danh Dự & +150,000 KN!");
    }
}
