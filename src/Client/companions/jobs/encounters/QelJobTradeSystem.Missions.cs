namespace Client;

// Encounters that the player calls: bandits to hunt, a caravan to rob, guards to hire. Where nobody finds a place nothing is taken.
public sealed partial class QelJobTradeSystem
{
    const string NoRoom = "Xung quanh không có chỗ trống an toàn. Hãy đến nơi thoáng hơn rồi thử lại!";

    static readonly int[] EasternEscorts = [3, 2, 1, 4], WesternEscorts = [1, 4, 0, 7];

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

    public bool TryHireAlliedHunterEscort(out string msg)
    {
        msg = "";
        if (Member is not { } ch || !_wm.IsWorldActive) return false;
        int cargo = GetTradeStarRating(GetTotalCargoUnits(ch, false)), stars = Math.Max(1, cargo), wanted = Math.Clamp(cargo - 1, 1, 4);
        int missing = wanted - CountActiveJobMobs(JobRole.Escort);
        long fee = Math.Max(5000, (long)ch.level * Math.Max(1, missing) * 400);
        msg = GetEquippedJobSuitType(ch) is not (JobTrader or JobHunter)
                ? "Chỉ Thương Nhân hoặc Bảo Tiêu đang mặc Trang phục Nghề mới có thể gọi Bảo Tiêu NPC Hộ Tống!"
            : _wm.IsInSafeZoneNow ? "Hãy ra khỏi khu an toàn ngoài cổng thành để triệu hồi Bảo Tiêu NPC Hộ Tống!"
            : missing <= 0 ? $"Đã có đủ {wanted} Bảo Tiêu NPC đang hộ tống thương đoàn ({stars}★)!"
            : ch.gold < fee ? $"Không đủ Vàng thuê Bảo Tiêu Hộ Tống (Cần {fee:N0} Vàng)!" : "";
        if (msg.Length > 0) return false;
        int[] archetypes = QelWorldManager.IsWesternCity(_wm.CurrentCity) ? WesternEscorts : EasternEscorts;
        int came = 0;
        for (int i = 0; i < missing; i++)
            came += Spawn(JobRole.Escort, i == 0 ? "[Đội Trưởng Hộ Tống]" : "[Bảo Tiêu Hộ Tống]",
                i == 0 ? 2 : 1, i == 0 && cargo >= 4, stars, archetypes[i % 4]);
        msg = NoRoom;
        if (came == 0) return false;
        ch.gold -= fee;
        QelSaveProfileStore.Save();
        var player = _wm.PlayerGo;
        QelEfpRuntime.SpawnPhaseEfp("system/system_trade_hunt_shield.efp", player.Position + new Vector3(0, 8, 0), player.Rotation,
            new(0.38f, 0.68f, 1), 2.2f, player);
        QelEfpRuntime.SpawnPhaseEfp("system/system_apear.efp", player.Position + new Vector3(0, 2, 0), player.Rotation,
            new(0.95f, 0.96f, 0.56f), 1.5f);
        QelAudioManager.Instance.PlayLevelUp();
        Announce(msg = $"Đã điều động {came} NPC Bảo Tiêu Hộ Tống (-{fee:N0} Vàng) bảo vệ thương đoàn {stars}★ trong 5 phút!", "job");
        return true;
    }
}
