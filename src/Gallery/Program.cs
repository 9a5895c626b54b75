using System.Diagnostics;
using Gallery;

// gallery [exhibit] [--do STEP,2.5,STEP] [--shot FILE] [--size 1280x720] [--frames 30] [--language DE] [--check]
// A number among the steps is a pause in seconds, of some frames at least. The picture is taken some frames after the last step; "shot" among the steps takes one more.
// A step may also be a movement of the hand: see Hand.
// Page Up and Page Down lead through all exhibits; without a name the first one is shown, and --check asks all of them.
string? Option(string name) => Array.IndexOf(args, name) is >= 0 and var at && at + 1 < args.Length ? args[at + 1] : null;

var exhibits = typeof(Exhibit).Assembly.GetTypes().Where(t => !t.IsAbstract && t.IsSubclassOf(typeof(Exhibit))).OrderBy(t => t.Name).ToArray();
string wanted = args.Length > 0 && !args[0].StartsWith('-') ? args[0] : "";
int at = Math.Max(Array.FindIndex(exhibits, t => t.Name.Contains(wanted, StringComparison.OrdinalIgnoreCase)), 0);
if (args.Contains("--list"))
{
    foreach (var type in exhibits) Console.WriteLine(type.Name);
    return 0;
}
if (wanted.Length == 0 && args.Contains("--check")) return CheckRun.AskAll(exhibits.Select(t => t.Name), Option("--size") ?? "640x360") == 0 ? 0 : 1;

var size = Option("--size")?.Split('x').Select(int.Parse).ToArray();
using var host = Host.Windowed("Gallery", size: size == null ? (1280, 720) : (size[0], size[1]));
Client.QelModelMetadata.AddToNewModels();
if (Option("--language") is { } code) Client.QelLocalization.SetLanguage(Array.FindIndex(Client.QelLocalization.Languages, known => known.code == code), persist: false);
string? shot = Option("--shot");
int frames = int.Parse(Option("--frames") ?? "30"), faults = 0;
var steps = new Queue<string>(Option("--do")?.Split(',') ?? []);
var hand = new Hand(host);
double resumes = 0, opened = 0, asksSince = 0, askedNow = 0;
int line = 0, resumesAt = 0, due = 10, taken = 0;
var shown = (Exhibit)Activator.CreateInstance(exhibits[at])!;
opened = Clock.Live;
shown.Open(withButtons: shot == null);
Loop.On(Phase.Tick, () =>
{
    if (Input.WasPressed(Key.PageDown)) Turn(1);
    if (Input.WasPressed(Key.PageUp)) Turn(-1);
});
if (args.Contains("--check"))
{
    Loop.On(Phase.End, CheckNext);
    Log.Write += told =>
    {
        if (told.StartsWith("error: ", StringComparison.Ordinal)) Tell(false, told);
    };
}
else Loop.On(Phase.End, DoNext);
host.Run();
return faults == 0 ? 0 : 1;

// The game's world starts once in a process: the next exhibit gets a new one.
void Turn(int step)
{
    Process.Start(Environment.ProcessPath!, [exhibits[(at + step + exhibits.Length) % exhibits.Length].Name]);
    App.Quit();
}

void DoNext()
{
    if (!shown.IsReady || Clock.Live < resumes || Clock.Frame < resumesAt || Screenshot.IsWaiting || hand.IsBusy) return;
    if (steps.TryDequeue(out string? step))
    {
        if (step == "shot") Screenshot.Save(Path.ChangeExtension(shot!, $"{++taken}.png"));
        else if (double.TryParse(step, out double pause)) (resumes, resumesAt) = (Clock.Live + pause, Clock.Frame + 6);
        else if (shown.Lines.FirstOrDefault(l => l.Name == step).Do is { } act) act();
        else if (!hand.Do(step)) Console.WriteLine($"no step \"{step}\"; there are: {string.Join(", ", shown.Lines.Select(l => l.Name))}");
    }
    else if (shot != null && frames-- == 0) Screenshot.Save(shot);
    else if (shot != null && frames < -1 && !Screenshot.IsWaiting) App.Quit();
}

// What takes its time may: a question that is answered with no is asked again for a minute, and on a busy machine until the game has lived half a minute.
void CheckNext()
{
    if (Clock.Frame < due) return;
    if (!shown.IsReady && Clock.Live < opened + 120) return;
    due = Clock.Frame + 10;
    if (line == shown.Lines.Count)
    {
        App.Quit();
        return;
    }
    var (name, step, ask) = shown.Lines[line];
    if (ask == null) due = Clock.Frame + 2;
    step?.Invoke();
    bool isFine = ask == null || ask();
    if (asksSince == 0) (asksSince, askedNow) = (Clock.Live, Clock.Now);
    if (!isFine && (Clock.Live < asksSince + 60 || Clock.Now < askedNow + 30)) return;
    (line, asksSince) = (line + 1, 0);
    if (ask != null) Tell(isFine, name);
}

void Tell(bool isFine, string what)
{
    if (!isFine) Interlocked.Increment(ref faults);
    Console.WriteLine($"{(isFine ? "ok  " : "FAIL")} {shown.Name}: {what}");
}
