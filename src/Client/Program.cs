/*
 * Starts the game and turns each foreseen failure into a message and exit code 1. The log is
 * opened in the data folder first, then come the resource check, the window and the lock that
 * keeps a second copy out. Only after these is the game flow node made and the host run; when Run
 * returns, the exit code is 0.
 */
using System.Runtime.InteropServices;
using Client;

const string Name = "Orvane";

string folder = DataFiles.SystemFolder(Name);
Log.KeepIn(folder);
Log.Info($"{Name} {SystemCalls.Version}, {RuntimeInformation.OSDescription}, {Clock.LocalNow:yyyy-MM-dd}");
if (!Resources.AreThere)
{
    // Whoever starts it inside the archive that he was given runs the program alone.
    OuterMessage.ShowAlone(Name, "The game's files are missing. Unpack the whole folder, then start the game from there.",
        "Không tìm thấy dữ liệu của trò chơi. Hãy giải nén toàn bộ thư mục rồi chạy trò chơi từ đó.");
    return 1;
}
// Declared outside the try so that only the opening of the window is guarded; exceptions from the
// later steps are not caught here.
Host started;
try
{
    started = Host.Windowed(Name, folder);
}
catch (Exception e)
{
    OuterMessage.ShowAlone(Name, $"The game cannot start. Check that its data folder may be written to, and the graphics driver.\n\n{e.Message}",
        "Trò chơi không khởi động được. Hãy kiểm tra quyền ghi thư mục dữ liệu và trình điều khiển đồ họa.");
    return 1;
}
// From here on every way out disposes the host, the refusal of a second copy included.
using var host = started;
if (!DataFiles.TryLock())
{
    GameStart.Prepare();   // two of them would overwrite each other's characters
    OuterMessage.Show(Name, QelLocalization.TranslateUiText("Trò chơi đang chạy rồi: hãy chuyển sang cửa sổ của nó."));
    return 1;
}
if (!OperatingSystem.IsWindows()) host.Window!.SetIcon(typeof(GameStart).Assembly.GetManifestResourceStream("icon.ico")!);
Log.Info(host.Window!.Driver);
GameStart.IsDevelopment = args.Contains("--dev");
GameStart.Prepare();
new Node("GameFlow").Add<QelGameFlowManager>();
host.Run();
return 0;
