namespace Client;

// Lines that begin with "/" and do something in place of being said.
sealed partial class ChatBox
{
    const string CallsMonsters = "/testmob";

    /// <summary>A new command is one row here; the help names it by itself.</summary>
    (string Word, Action Do)[] Commands =>
    [
        ("/sit", () => _hud.Order(player => player.ToggleSit())),
        ("/stall", () => _hud.ToggleWindow("stall")),
        ("/dismount", Dismount),
        (CallsMonsters, CallMonsters),
        ("/clear", Clear),
    ];

    /// <summary>False for a text that only looks like a command.</summary>
    bool TryCommand(string text)
    {
        const string Notice = "/notice ";
        if (text.Begins(Notice))
        {
            _hud.ShowNoticeBanner(ChatChannel.Shown(text[Notice.Length..].Trim()), "system", logToChat: true);
            return true;
        }
        if (text.Is("/help"))
        {
            var words = Commands.Select(command => command.Word).Where(word => word != CallsMonsters || MayCallMonsters);
            Add("all", "system", "<color=#ffe87a>[Trợ giúp] Kênh: #Tổ đội • @Bang • %Liên minh • &Học viện • $Tên Thầm • !Toàn cầu • Lệnh: "
                + $"{string.Join(' ', words)}</color>", isPlayerChat: false);
            return true;
        }
        if (text.Is("/quaitest")) text = CallsMonsters;
        if (text.Is("/dismount") && _hud.CharData is not { activeMountItemId: > 0 }) return false;
        int known = Array.FindIndex(Commands, command => text.Is(command.Word));
        if (known >= 0) Commands[known].Do();
        return known >= 0;
    }

    void Dismount()
    {
        if (QelWorldDatabase.Instance.GetItem(_hud.CharData.activeMountItemId) is { } mount) _hud.World.ToggleSummonPetOrMount(mount);
    }

    /// <summary>Their rewards are kept: not where the service keeps them.</summary>
    bool MayCallMonsters => !QelOnlineClient.Exists || QelOnlineClient.Instance.IsLocalMode;

    void CallMonsters()
    {
        if (!MayCallMonsters) Answer("<color=#ff9a8c>Lệnh này chỉ dùng được khi chơi một mình.</color>");
        else if (_hud.World.SpawnTestGradeShowcase() is { Length: > 0 } label)
            Add("all", "system", $"<color=#a5e0ce>[Test Quái] Đã triệu hồi đủ 6 cấp bậc [{label}] ngay phía trước: Quái thường • Thủ lĩnh "
                + "• Khổng lồ • Quái nhóm • Thủ lĩnh nhóm • Khổng lồ nhóm.</color>", isPlayerChat: false);
    }
}
