using Client;

const string Name = "Orvane";

Host started;
try
{
    started = Host.Windowed(Name, DataFiles.SystemFolder(Name));
}
catch (Exception e)
{
    SystemCalls.ShowMessage(Name,
        $"The game cannot start. Check that its data folder may be written to, and the graphics driver.\n\n{e.Message}\n\n" +
        "Trò chơi không khởi động được. Hãy kiểm tra quyền ghi thư mục dữ liệu và trình điều khiển đồ họa.");
    return 1;
}
using var host = started;
if (!DataFiles.TryLock())
{
    // Two of them would overwrite each other's characters. The empty window goes first: it could hide the message.
    string advice = QelLocalization.TranslateUiText("Trò chơi đang chạy rồi: hãy chuyển sang cửa sổ của nó.");
    host.Dispose();
    SystemCalls.ShowMessage(Name, advice);
    return 1;
}
GameStart.IsDevelopment = args.Contains("--dev");
GameStart.Prepare();
new Node("GameFlow").Add<QelGameFlowManager>();
host.Run();
return 0;
