namespace Client;

// Lines that begin with "/" and do something in place of being said.
public sealed partial class QelWorldHudUI
{
    const string CallsMonsters = "/testmob";

    /// <summary>A new command is one row here; the help names it by itself.</summary>
    (string Word, Action Do)[] ChatCommands =>
    [
        ("/sit", () => Order(player => player.ToggleSit())),
        ("/stall", () => ToggleWindow("stall")),
        ("/dismount", Dismount),
        (CallsMonsters, CallMonsters),
        ("/clear", ClearChat),
    ];

    /// <summary>False for a text that only looks like a command.</summary>
    bool TryCommand(string text)
    {
        const string Notice = "/notice ";
        if (text.Begins(Notice))
        {
            ShowNoticeBanner(ChatChannel.Shown(text[Notice.Length..].Trim()), "system", logToChat: true);
            return true;
        }
        if (text.Is("/help"))
        {
            var words = ChatCommands.Select(command => command.Word).Where(word => word != CallsMonsters || MayCallMonsters);
            AnswerInChat("system", "<color=#ffe87a>[Trợ giúp] Kênh: #Tổ đội • @Bang • %Liên minh • &Học viện • $Tên Thầm • !Toàn cầu • Lệnh: "
                + $"{string.Join(' ', words)}</color>");
            return true;
        }
        if (text.Is("/quaitest")) text = CallsMonsters;
        if (text.Is("/dismount") && CharData is not { activeMountItemId: > 0 }) return false;
        int known = Array.FindIndex(ChatCommands, command => text.Is(command.Word));
        if (known >= 0) ChatCommands[known].Do();
        return known >= 0;
    }

    void Dismount()
    {
        if (QelWorldDatabase.Instance.GetItem(CharData.activeMountItemId) is { } mount) World.ToggleSummonPetOrMount(mount);
    }

    /// <summary>Their rewards are kept: not where the service keeps them.</summary>
    bool MayCallMonsters => World && !(QelOnlineClient.Exists && !QelOnlineClient.Instance.IsLocalMode);

    void CallMonsters()
    {
        if (!MayCallMonsters) AnswerInChat("system", "<color=#ff9a8c>Lệnh này chỉ dùng được khi chơi một mình.</color>");
        else if (World.SpawnTestGradeShowcase() is { Length: > 0 } label)
            AnswerInChat("system", $"<color=#a5e0ce>[Test Quái] Đã triệu hồi đủ 6 cấp bậc [{label}] ngay phía trước: Quái thường • Thủ lĩnh "
                + "• Khổng lồ • Quái nhóm • Thủ lĩnh nhóm • Khổng lồ nhóm.</color>");
    }
}
