namespace Client;

// Encounters that the player calls: bandits to hunt, a caravan to rob. Where nobody finds a place nothing is taken.
public sealed partial class QelJobTradeSystem
{
    const string NoRoom = "Xung quanh không có chỗ trống an toàn. Hãy đến nơi thoáng hơn rồi thử lại!";

    double _nextMissionCooldownAt;

    bool IsMemberAtWork(QelSavedCharacter ch, int job) => ch.jobType == job && IsWearingJobSuit(ch, job);
    int SecondsToNextMission => (int)MathF.Ceiling((float)Math.Max(_nextMissionCooldownAt - Clock.Now, 0));

    public bool TryStartHunterPatrol(out string msg)
    {
        msg = "";
        if (Member is not { } ch || !_wm.IsWorldActive) return false;
        msg = !IsMemberAtWork(ch, JobHunter) ? "Hãy gia nhập Bảo Tiêu và mặc Trang phục Bảo Tiêu trước!"
            : _wm.IsInSafeZoneNow ? "Hãy ra khỏi khu an toàn ngoài cổng thành để tuần tra truy quét Đạo Tặc!"
            : SecondsToNextMission > 0 ? $"Vui lòng chờ {SecondsToNextMission} giây trước đợt tuần tra tiếp theo!" : "";
        if (msg.Length > 0) return false;
        int came = SpawnBandits(Raid with { Least = 4 });
        msg = NoRoom;
        if (came == 0) return false;
        _nextMissionCooldownAt = Clock.Now + 20;
        Alarm(msg = $"Phát hiện {came} NPC Đạo Tặc đang cướp hàng ngoài thành! Hãy tiêu diệt chúng để nhận thưởng Bảo Tiêu!", "job");
        return true;
    }

    public bool TryStartThiefAmbush(out string msg)
    {
        msg = "";
        if (Member is not { } ch || !_wm.IsWorldActive) return false;
        msg = !IsMemberAtWork(ch, JobThief) ? "Hãy gia nhập Đạo Tặc và mặc Trang phục Đạo Tặc trước!"
            : _wm.IsInSafeZoneNow ? "Hãy ra khỏi khu an toàn ngoài cổng thành để phục kích Thương Đoàn!"
            : SecondsToNextMission > 0 ? $"Vui lòng chờ {SecondsToNextMission} giây trước đợt phục kích tiếp theo!" : "";
        if (msg.Length > 0) return false;
        int first = Rng.Range(0, 10), came = Spawn(JobRole.Trader, "[Thương Nhân Hộ Tống Xe Hàng]", 0, true, 3, 0);
        for (int k = 0; k < 3; k++)
            came += Spawn(JobRole.Guard, k == 0 ? "[Đội Trưởng Bảo Tiêu Hộ Vệ]" : "[Bảo Tiêu Hộ Vệ Thương Đoàn]",
                k == 0 ? 1 : 0, k == 0, 3, (first + 3 * k) % 10);
        msg = NoRoom;
        if (came == 0) return false;
        _nextMissionCooldownAt = Clock.Now + 22;
        Alarm(msg = "Phát hiện Thương Đoàn Đặc Sản đi ngang qua cùng 3 NPC Bảo Tiêu! Hạ gục chúng để cướp hàng về Chợ Đen!", "warning");
        return true;
    }
}
