namespace Engine;

/// <summary>
/// The two folders of the program: one it may write to, and the read-only one that came with it. A host that was not told otherwise writes
/// to a folder of its own that goes with it, so tests leave nothing behind.
/// </summary>
public static class DataFiles
{
    sealed class State : IDisposable
    {
        public string? Folder, PackageFolder, Passing;
        public FileStream? Lock;

        public void Dispose()
        {
            Lock?.Dispose();
            if (Passing == null) return;
            try { Directory.Delete(Passing, true); }
            catch (Exception e) when (e.IsFileTrouble()) { }
        }
    }

    static State S => HostState<State>.Value;

    /// <summary>Where the program may write. Exists when first asked for.</summary>
    public static string Folder => S.Folder ??= S.Passing = Directory.CreateTempSubdirectory("data-").FullName;

    /// <summary>What came with the program. Nothing is ever written there.</summary>
    public static string PackageFolder => S.PackageFolder ??= Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Takes these folders from now on; a data folder that is missing is made.</summary>
    public static void Use(string folder, string? packageFolder = null)
    {
        S.Folder = Directory.CreateDirectory(folder).FullName;
        if (packageFolder != null) S.PackageFolder = Path.GetFullPath(packageFolder);
    }

    /// <summary>The data folder that the system has for a program of this name.</summary>
    public static string SystemFolder(string program)
    {
        string all = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        return Path.Combine(all.Length > 0 ? all : AppContext.BaseDirectory, program);
    }

    /// <summary>
    /// Keeps other running copies of the program out of the data folder, until this one ends. False when another one has it; a folder that
    /// cannot be written to is nobody's.
    /// </summary>
    public static bool TryLock()
    {
        if (S.Lock != null) return true;
        string path = Path.Combine(Folder, ".lock");
        try
        {
            S.Lock = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (Exception e) when (e.IsFileTrouble())
        {
            return !IsHeld(path);
        }
    }

    static bool IsHeld(string path)
    {
        try
        {
            if (File.Exists(path)) File.OpenRead(path).Dispose();
            return false;
        }
        catch (IOException)
        {
            return true;
        }
        catch (UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>
    /// The full path of something below a folder, for names that come from outside. False for an empty name and for one that leads out.
    /// </summary>
    public static bool TryPathIn(string folder, string name, out string path)
    {
        path = "";
        string relative = name.Replace('\\', '/').TrimStart('/');
        if (relative.Length == 0 || relative.Contains('\0')) return false;
        string root = Path.GetFullPath(folder);
        if (!Path.EndsInDirectorySeparator(root)) root += Path.DirectorySeparatorChar;
        string full = Path.GetFullPath(relative, root);
        if (full.Length <= root.Length || !full.StartsWith(root, StringComparison.Ordinal)) return false;
        path = full;
        return true;
    }

    /// <summary>
    /// Replaces a file whole: a reader, or the next start after a crash, finds the old content or the new one. Errors reach the caller
    /// and leave the old file.
    /// </summary>
    /// <param name="path">The file to replace.</param>
    /// <param name="write">Writes the new content.</param>
    /// <param name="spare">Where the old file stays from now on; null when nobody will want it.</param>
    public static void WriteAtomic(string path, Action<Stream> write, string? spare = null)
    {
        string temporary = path + ".tmp";
        var file = new FileStream(temporary, FileMode.Create, FileAccess.ReadWrite, FileShare.None, 1 << 16);   // another writer's stays whole
        try
        {
            using (file)
            {
                write(file);
                file.Flush(flushToDisk: true);
            }
            if (spare != null && File.Exists(path)) File.Replace(temporary, path, spare);
            else File.Move(temporary, path, overwrite: true);
        }
        catch
        {
            TryDelete(temporary);
            throw;
        }
    }

    public static void WriteAtomic(string path, ReadOnlyMemory<byte> content, string? spare = null) =>
        WriteAtomic(path, file => file.Write(content.Span), spare);

    public static void WriteAtomic(string path, string text) => WriteAtomic(path, System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>The disk is full, a file is in use or rights are missing: nothing that the program did wrong.</summary>
    public static bool IsFileTrouble(this Exception e) => e is IOException or UnauthorizedAccessException;

    /// <summary>Replaces a file that the program can do without. What went wrong stands in the log.</summary>
    public static void TryWrite(string path, ReadOnlyMemory<byte> content)
    {
        try { WriteAtomic(path, content); }
        catch (Exception e) when (e.IsFileTrouble()) { Log.WarnOnce("write " + path, $"{Path.GetFileName(path)} cannot be written: {e.Message}"); }
    }

    public static void TryWrite(string path, string text) => TryWrite(path, System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>Deletes a file if it is there and nobody keeps it.</summary>
    public static void TryDelete(string path)
    {
        try { File.Delete(path); }
        catch (Exception e) when (e.IsFileTrouble()) { }
    }
}
