using Client;

const string Name = "Orvane";

Host started;
try
{
    started = Host.Windowed(Name, DataFiles.SystemFolder(Name));
}
catch (Exception e)
{
    SystemCalls.ShowMessage(Name, "Trò chơi không khởi động được. Hãy kiểm tra quyền ghi thư mục dữ liệu và trình điều khiển đồ họa.\n" +
        $"The game cannot start. Check that its data folder may be written to, and the graphics driver.\n\n{e.Message}");
    return 1;
}
using var host = started;
if (!DataFiles.TryLock())
{
    // Two of them would overwrite each other's characters. The empty window goes first: it could hide the message.
    host.Dispose();
    SystemCalls.ShowMessage(Name, "Trò chơi đang chạy rồi: hãy chuyển sang cửa sổ của nó.\nThe game is running already: switch to its window.");
    return 1;
}
GameStart.IsDevelopment = args.Contains("--dev");
GameStart.Prepare();
new Node("GameFlow").Add<QelGameFlowManager>();
host.Run();
return 0;
