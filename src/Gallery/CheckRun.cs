using System.Diagnostics;

namespace Gallery;

/// <summary>
/// Asks the questions of all exhibits. Each has a process of its own, some side by side: the game's world starts once in a process, and an
/// exhibit that hangs or crashes takes no other with it.
/// </summary>
static class CheckRun
{
    const int SideBySide = 3;
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    /// <summary>Writes each answer as it comes, and returns how many were wrong.</summary>
    public static int AskAll(IEnumerable<string> exhibits, string size)
    {
        int wrong = 0;
        Parallel.ForEach(exhibits, new() { MaxDegreeOfParallelism = SideBySide }, exhibit =>
        {
            string[] answers = Ask(exhibit, size);
            lock (Console.Out)
            {
                foreach (string answer in answers) Console.WriteLine(answer);
            }
            Interlocked.Add(ref wrong, answers.Count(answer => answer.StartsWith("FAIL", StringComparison.Ordinal)));
        });
        return wrong;
    }

    static string[] Ask(string exhibit, string size)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [exhibit, "--check", "--size", size])
        {
            RedirectStandardOutput = true,
            Environment = { ["LP_NUM_THREADS"] = "2" }   // the software driver of machines without a graphics card
        })!;
        var output = process.StandardOutput.ReadToEndAsync();
        bool isInTime = process.WaitForExit(Patience);
        if (!isInTime) process.Kill(entireProcessTree: true);
        var answers = output.Result.Split('\n')
            .Where(line => line.StartsWith("ok ", StringComparison.Ordinal) || line.StartsWith("FAIL", StringComparison.Ordinal)).ToList();
        if (!isInTime) answers.Add($"FAIL {exhibit}: does not end");
        else if (process.ExitCode != 0 && !answers.Exists(answer => answer.StartsWith("FAIL", StringComparison.Ordinal)))
            answers.Add($"FAIL {exhibit}: ended with {process.ExitCode}");
        return [.. answers];
    }
}
