using System.Runtime.InteropServices;
using Engine;

namespace Content;

/// <summary>
/// Finished work of all checkouts: jobs, one archive each, and the bundles that were put together out of them. Bundles are linked into the
/// game's folders, so that ten checkouts need the room of one. What was used longest ago goes first when there is too much.
/// </summary>
sealed partial class JobCache(string folder)
{
    const long Room = 3_000_000_000;

    /// <summary>Stands between the bundle and the path of an entry.</summary>
    const char Mark = ':';

    /// <summary>The folder that the system has for what can be made again.</summary>
    public static JobCache OfUser()
    {
        string? caches = Environment.GetEnvironmentVariable("XDG_CACHE_HOME");
        if (string.IsNullOrEmpty(caches))
            caches = OperatingSystem.IsLinux() ? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache")
                : Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData);
        return new(Path.Combine(caches, "orvane-content"));
    }

    public bool HasJob(string key) => File.Exists(PathOf(key));

    /// <summary>Does a job that has not been done yet. When another builder is at it already, this one waits for it.</summary>
    public void Do(Job job, string key, Earlier earlier) => Make(key, job.Name, archive =>
    {
        var packed = job.Make(earlier).AsParallel().AsOrdered()
            .Select(f => (f.Bundle + Mark + f.File.Path,
                Entry: PackedEntry.Pack(f.File.Bytes, f.Bundle == Job.Kept ? Packing.Stored : Packing.Fast)));
        foreach (var (path, entry) in packed) archive.Add(path, entry);
    });

    /// <summary>The files of a finished job, by bundle.</summary>
    public FinishedJob Open(string key)
    {
        File.SetLastWriteTimeUtc(PathOf(key), DateTime.UtcNow);
        return new(Archive.Open(PathOf(key)), Mark);
    }

    /// <summary>Puts a bundle of this version where the game looks for it, writing it first when no checkout has needed it before.</summary>
    public void Place(string bundle, string version, string where, Action<ArchiveWriter> write)
    {
        string key = $"{bundle}-{version}";
        Make(key, version, write);
        File.SetLastWriteTimeUtc(PathOf(key), DateTime.UtcNow);
        File.Delete(where);
        if (!TryLink(PathOf(key), where)) File.Copy(PathOf(key), where);
    }

    void Make(string key, string version, Action<ArchiveWriter> write)
    {
        Directory.CreateDirectory(folder);
        using var turn = TakeTurn(key);
        if (!File.Exists(PathOf(key))) ArchiveWriter.Write(PathOf(key), version, write);
    }

    FileStream TakeTurn(string key)
    {
        while (true)
        {
            try
            {
                return new(PathOf(key) + ".turn", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
            }
            catch (IOException)
            {
                Thread.Sleep(100);
            }
        }
    }

    /// <summary>
    /// What was used within the last hour stays: another builder may be about to open it. Its turn and unfinished files vanish at any moment.
    /// </summary>
    public void MakeRoom()
    {
        long sum = 0;
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles().OrderByDescending(f => f.LastWriteTimeUtc))
        {
            if (!file.Exists) continue;
            sum += file.Length;
            if (sum > Room && file.LastWriteTimeUtc < DateTime.UtcNow.AddHours(-1)) file.Delete();
        }
    }

    string PathOf(string key) => Path.Combine(folder, key);

    /// <summary>A second name for the same file. False where the file system cannot, or for folders on different disks.</summary>
    static bool TryLink(string from, string to) => OperatingSystem.IsWindows() ? CreateHardLink(to, from, 0) : Link(from, to) == 0;

    [LibraryImport("libc", EntryPoint = "link", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Link(string from, string to);

    [LibraryImport("kernel32", EntryPoint = "CreateHardLinkW", StringMarshalling = StringMarshalling.Utf16)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool CreateHardLink(string to, string from, nint free);
}
