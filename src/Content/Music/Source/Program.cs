/*
 * Runs the commands of the music tool: the first argument picks a branch of the switch, and the
 * later ones without a dash become words, which mostly name sounds or tunes. Sounds go from Table
 * through Make to wave files in out/, where look finds them again. Tunes go from a score's Write
 * through Works.Mixed and Works.Ogg to an ogg file, while read, roll and solo work straight from
 * the score. An unknown command, or a check that doesn't come back with 0, ends with exit code 1.
 */
using Music;
using Music.Sounds;
using SkiaSharp;

// Everything goes to out/. RECORDINGS names the folder with the recorded instruments and voice.
const string Help = """
    check  [list …]                      makes all sounds and measures them; lists are .txt files or anything that names "x.wav"
    sounds [name …]                      makes the sounds
    look   <name …>                      large pictures of finished sounds
    tunes  [name …] [-v]                 makes the music; -v prints the balance
    read                                 what a strict teacher says about the scores
    roll   [name …]                      the scores as piano rolls
    solo   <name> <player,…> <from s> <to s>
    used, tune, compare                  tuning of the recorded instruments
    """;

// Options are dropped so that they aren't taken for names; the tunes branch looks for -v in args
// itself.
var words = args.Skip(1).Where(a => a[0] != '-').ToArray();
// No words selects the whole list, and a name that matches nothing is passed over silently. Scores
// aren't written here, as Write runs in the branch that needs it.
var tunes = Works.Tunes.Where(t => words.Length == 0 || words.Contains(t.File)).ToArray();
Directory.CreateDirectory("out");

switch (args.FirstOrDefault())
{
    case "sounds":
        Make(words);
        break;
    case "check":
        // The words are lists for Check.Run here and not sound names, so Make gets an empty array
        // and renders the whole table first.
        Make([]);
        return Check.Run("out", words, "out/sounds.png") == 0 ? 0 : 1;
    case "look":
        Picture.Grid("out/look.png", Math.Min(4, words.Length), [.. words.Select(name =>
        {
            // Reads a finished file, so the sound must have been made beforehand.
            var (rate, x) = Wave.Read($"out/{name}.wav");
            Console.WriteLine($"{name,-26} {string.Join(" ", Tuning.Thirds(x[0], rate).Select(v => $"{v,3:0}"))}");
            return Picture.Sheet($"{name} {x[0].Length / (double)rate:0.00}", x, rate, 480, 330, 60, 14000, size: 1024);
        })]);
        break;
    case "tunes":
        {
            var sheets = new List<SKBitmap>();
            Console.WriteLine(Report.Head);
            foreach (var (file, write) in tunes)
            {
                var clock = System.Diagnostics.Stopwatch.StartNew();
                var bytes = Works.Ogg(Works.Mixed(write(), args.Contains("-v") ? Console.WriteLine : null));
                // Taken before ffmpeg decodes the file, so the time covers writing, mixing and
                // encoding.
                double seconds = clock.Elapsed.TotalSeconds;
                string wave = $"out/{file}.wav", ogg = $"out/{file}.ogg";
                File.WriteAllBytes(ogg, bytes);
                // Measured is what players hear, so the encoded file is read back.
                Wave.Tool("ffmpeg", "-y", "-v", "error", "-i", ogg, "-c:a", "pcm_s16le", "-bitexact", wave);
                var (rate, back) = Wave.Read(wave);
                File.Delete(wave);
                Console.WriteLine(Report.Line(file, back, rate, bytes.Length, seconds));
                sheets.Add(Picture.Sheet($"{file}  {back[0].Length / (double)rate:0.0} s", back, rate, 1100, 330));
            }
            Picture.Grid("out/tunes.png", Math.Min(2, sheets.Count), sheets);
            break;
        }
    case "read":
        foreach (var song in tunes.Select(t => t.Write()))
        {
            Console.WriteLine(
                $"== {song.Name}: {song.Length:0.0} s, {song.Parts.Sum(p => p.Notes.Count)} notes, notes a second: {Critic.Density(song)}");
            foreach (var line in Critic.Read(song)) Console.WriteLine("  " + line);
        }
        break;
    case "roll":
        Picture.Grid("out/roll.png", 1, [.. tunes.Select(t => Picture.Roll(t.Write(), 1500, 330))]);
        break;
    case "solo":
        {
            var song = Works.Tunes.First(t => t.File == words[0]).Write();
            // Seconds become sample positions: 2 and 4.5 cut from 2 * Rate to 4.5 * Rate. The
            // range must lie inside the rendered song, or the slices below throw.
            int from = (int)(double.Parse(words[2]) * Sampler.Rate), to = (int)(double.Parse(words[3]) * Sampler.Rate);
            Picture.Grid("out/solo.png", 1, [.. words[1].Split(',').Select(name =>
        {
            // A new Performer starts from the song's seed again, so one player's picture doesn't
            // depend on who else is asked for.
            var ring = new Performer(song, Recordings.Instruments).Render(song.Parts.First(p => p.Player.Name == name));
            // Levelled over the whole part before the cut, so a quiet passage stays quiet in the
            // picture.
            Mixer.Normalise(ring, -18);
            return Picture.Sheet($"{song.Name} {name}", [ring.L[from..to], ring.R[from..to]], Sampler.Rate, 1500, 420, 100, 6000, size: 4096);
        })]);
            break;
        }
    case "tune":
        Tuning.Report(Recordings.Instruments);
        break;
    case "compare":
        Tuning.Compare(Recordings.Instruments);
        break;
    case "used":
        Tuning.Used(Recordings.Instruments, Works.Tunes.Select(t => t.Write()));
        break;
    default:
        Console.WriteLine(Help);
        return 1;
}
return 0;

static void Make(string[] names)
{
    var wanted = Table.All.Where(s => names.Length == 0 || names.Contains(s.Name)).ToArray();
    // Four renders run side by side, each writing a file named after its sound, so names in the
    // table must differ.
    Parallel.ForEach(wanted, new ParallelOptions { MaxDegreeOfParallelism = 4 },
        s => File.WriteAllBytes($"out/{s.Name}.wav", Wave.Bytes(32000, s.Render())));
    Console.WriteLine($"{wanted.Length} sounds");
}
