using System.Text;

namespace Engine;

/// <summary>
/// The log as a file that a player can send: a window has no terminal. That of the start before stays beside it, as who tells of trouble has
/// often started again.
/// </summary>
static class LogFile
{
    public const string Name = "log.txt", NameBefore = "log-before.txt";

    /// <summary>Null where nothing can be written, or another running copy of the program has the file.</summary>
    public static TextWriter? TryOpen(string folder)
    {
        FileStream? file = null;
        try
        {
            Directory.CreateDirectory(folder);
            // On Linux nothing but .NET minds, and it would let two of its programs write where others may read.
            var share = OperatingSystem.IsWindows() ? FileShare.Read : FileShare.None;
            // Without a buffer: closing the file would write again what found no room on a full disk, and fail again.
            file = new(Path.Combine(folder, Name), FileMode.OpenOrCreate, FileAccess.ReadWrite, share, bufferSize: 0);
            using (var before = File.Create(Path.Combine(folder, NameBefore))) file.CopyTo(before);
            file.SetLength(0);
            // With its mark at the beginning, every editor shows all languages.
            return TextWriter.Synchronized(new StreamWriter(file, new UTF8Encoding(true)) { AutoFlush = true });
        }
        catch (Exception e) when (e.IsFileTrouble())
        {
            file?.Dispose();
            return null;
        }
    }
}
