using Client;

const string Name = "Orvane";

using var host = Host.Windowed(Name, DataFiles.SystemFolder(Name));
if (!DataFiles.TryLock())
{
    SystemCalls.ShowMessage(Name, "Trò chơi đang chạy rồi.\nThe game is running already.");   // two of them would overwrite each other's characters
    return 1;
}
GameStart.IsDevelopment = args.Contains("--dev");
GameStart.Prepare();
new Node("GameFlow").Add<QelGameFlowManager>();
host.Run();
return 0;
