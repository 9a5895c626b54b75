namespace Engine;

/// <summary>Single lines for whoever looks after the program; players never see them. Safe from every thread.</summary>
public static class Log
{
    static readonly HashSet<string> Told = [];

    /// <summary>Tests listen here; the windowed program writes to the console, and to a file once it has one.</summary>
    public static Action<string> Write = ToConsole;

    /// <summary>A game whose terminal was closed, or whose log has filled the disk, goes on without one.</summary>
    static void ToConsole(string line)
    {
        try { Console.Error.WriteLine(line); }
        catch (Exception e) when (e.IsFileTrouble()) { }
    }

    /// <summary>From now on also into "log.txt" in this folder, which is made when it is missing.</summary>
    public static void KeepIn(string folder)
    {
        if (LogFile.TryOpen(folder) is not { } file) return;
        Write += ToFile;
        // the console hears anyway
        AppDomain.CurrentDomain.UnhandledException += (_, e) => ToFile($"error: the program breaks off: {e.ExceptionObject}");

        void ToFile(string line)
        {
            try { file.WriteLine($"{Clock.LocalNow:HH:mm:ss} {line}"); }
            catch (IOException) { }
        }
    }

    public static void Info(string line) => Write(line);
    public static void Warn(string line) => Write("warning: " + line);
    public static void Error(string line) => Write("error: " + line);

    /// <summary>Says this only the first time that the key is met.</summary>
    public static void WarnOnce(string key, string line)
    {
        lock (Told) if (!Told.Add(key)) return;
        Warn(line);
    }

    /// <summary>An exception out of game code: one line for each kind and place, with its stack the first time.</summary>
    public static void Caught(Exception error, string place)
    {
        lock (Told) if (!Told.Add(place + error.GetType().Name)) return;
        Error($"{place}: {error}");
    }

    internal static void Clear()
    {
        lock (Told) Told.Clear();
    }
}
