namespace Client;

// All caravans cross the desert, so there everybody meets: hunters on patrol help whom thieves fall upon, the guards of a robbed caravan fight beside
// a hunter, and a thief finds caravans without calling for one.
public sealed partial class QelJobTradeSystem
{
    const int MostHelpers = 2;

    int _desertMeetings;

    /// <summary>Every second encounter in the desert, and none elsewhere.</summary>
    bool MeetsOthersOnRoad() => _wm.CurrentCity?.id == Towns.Desert && _desertMeetings++ % 2 == 0;

    void BringHelp(int job, int stars)
    {
        string name = job == JobTrader ? "[Bảo Tiêu Hộ Tống]" : "[Bảo Tiêu Hộ Vệ Thương Đoàn]";
        int came = 0;
        for (int i = 0; i < MostHelpers; i++) came += Spawn(JobRole.Escort, name, 1, false, stars, EasternEscorts[i]);
        if (came > 0)
            Announce(job == JobTrader ? "Toán Bảo Tiêu tuần tra sa mạc đã tới giúp thương đoàn của bạn!"
                : "Bảo Tiêu của thương đoàn bị cướp chiến đấu cùng bạn!", "job");
    }
}
