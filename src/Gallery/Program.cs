using System.Diagnostics;
using Gallery;

const string Usage = "gallery [exhibit] [--do STEP,2.5,STEP] [--shot FILE] [--size 1280x720] [--frames 30] [--language DE] [--check] [--list]";

// What --do, --shot and --frames mean stands at Script. Page Up and Page Down lead through all exhibits; without a name the first one is shown,
// and --check asks all of them.
string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var at && at + 1 < args.Length ? args[at + 1] : null;

var exhibits = typeof(Exhibit).Assembly.GetTypes().Where(t => !t.IsAbstract && t.IsSubclassOf(typeof(Exhibit))).OrderBy(t => t.Name).ToArray();
string wanted = args.Length > 0 && !args[0].StartsWith('-') ? args[0] : "";
int at = Math.Max(Array.FindIndex(exhibits, t => t.Name.Contains(wanted, StringComparison.OrdinalIgnoreCase)), 0);
bool asks = args.Contains("--check");
bool helps = args.Contains("--help");
if (helps) Console.WriteLine(Usage + "\n");
if (helps || args.Contains("--list"))
{
    foreach (var type in exhibits) Console.WriteLine(type.Name);
    return 0;
}
if (wanted.Length == 0 && asks) return CheckRun.AskAll(exhibits.Select(t => t.Name), Option("--size") ?? "640x360") == 0 ? 0 : 1;

var size = Option("--size")?.Split('x').Select(int.Parse).ToArray();
using var host = Host.Windowed("Gallery", size: size == null ? (1280, 720) : (size[0], size[1]));
Client.QelModelMetadata.AddToNewModels();
if (Option("--language") is { } code)
    Client.QelLocalization.SetLanguage(Array.FindIndex(Client.QelLocalization.Languages, known => known.code == code), persist: false);
string? shot = Option("--shot");
var shown = (Exhibit)Activator.CreateInstance(exhibits[at])!;
var questions = new Questions(shown);
shown.Open(withButtons: shot == null);
Loop.On(Phase.Tick, () =>
{
    if (Input.WasPressed(Key.PageDown)) Turn(1);
    if (Input.WasPressed(Key.PageUp)) Turn(-1);
});
if (asks) questions.Begin();
else Loop.On(Phase.End, new Script(shown, new Hand(host), Option("--do")?.Split(',') ?? [], shot, int.Parse(Option("--frames") ?? "30")).Next);
host.Run();
return questions.Faults == 0 ? 0 : 1;

// The game's world starts once in a process: the next exhibit gets a new one.
void Turn(int step)
{
    Process.Start(Environment.ProcessPath!, [exhibits[(at + step + exhibits.Length) % exhibits.Length].Name]);
    App.Quit();
}
