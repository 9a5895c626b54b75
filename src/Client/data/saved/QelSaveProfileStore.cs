namespace Client;

/// <summary>
/// The one owner of the profile file. It hands the same object to everybody and writes it whenever the game says so: <see cref="Save"/>
/// costs the caller one text and no waiting; <see cref="SaveImmediate"/> returns when the file is on the disk, for moments after which the
/// process may be gone. The file always holds a whole profile, the old one or the new.
/// </summary>
public static partial class QelSaveProfileStore
{
    public const int DeleteDelayMinutes = 10080;
    public const string CannotSave = "Không thể lưu tiến trình! Hãy giải phóng ổ đĩa và kiểm tra quyền ghi thư mục dữ liệu.";
    const string FileName = "qel_profiles.json";

    sealed class State : IDisposable
    {
        public QelSaveAccountStore? Cache;
        public string? Path;

        /// <summary>The file on the disk could be neither read nor put aside: it must not be replaced by what little is known.</summary>
        public bool MayNotWrite;
        public string LoadTrouble = "";
        public bool MustSave;
        public Action<QelSavedCharacter>? Sync;
        public readonly ProfileWriter Writer = new();

        public State() => _ = DataFiles.Folder;   // what was there first goes last: no write outlives its folder
        public void Dispose() => Writer.Finish();
    }

    static State S => HostState<State>.Value;

    /// <summary>Takes a changed character for the online service. The online client sets this.</summary>
    public static Action<QelSavedCharacter>? Sync
    {
        get => S.Sync;
        set => S.Sync = value;
    }

    internal static ProfileWriter Writer => S.Writer;

    public static string SavePath => S.Path ??= Path.Combine(DataFiles.Folder, FileName);

    public static QelSaveAccountStore Store => S.Cache ??= Load();

    /// <summary>The last write did not reach the disk: there is no room, or the folder may not be written to.</summary>
    public static bool IsFailing => S.MayNotWrite || S.Writer.HasFailed;

    /// <summary>
    /// Keeps a copy beside the file before characters go for good: the one just written and the last two before, for each event. The name of its
    /// file, or null when there is no room.
    /// </summary>
    public static string? KeepCopy(QelSaveAccountStore store, string before)
    {
        string kind = $"{FileName}.before-{before}-", name = kind + Clock.UtcNow.ToString("yyyyMMdd-HHmmss");
        try
        {
            using var text = FieldJson.Write(store);
            DataFiles.WriteAtomic(Path.Combine(DataFiles.Folder, name), text.Bytes);
            var others = Directory.GetFiles(DataFiles.Folder, kind + "*").Where(file => Path.GetFileName(file) != name);
            foreach (string old in others.OrderDescending(StringComparer.Ordinal).Skip(2)) File.Delete(old);
            return name;
        }
        catch (Exception e) when (e.IsFileTrouble())
        {
            Log.Warn("QelSaveProfileStore save warning: " + e.Message);
            return null;
        }
    }

    /// <summary>Writes in the background. A burst of calls during one write leads to one more write, of the newest text.</summary>
    public static void SaveLocalOnly()
    {
        if (Text("save") is { } text) S.Writer.Queue(SavePath, text);
    }

    public static void Save()
    {
        S.MustSave = false;
        SaveLocalOnly();
        QueueCloudSyncActiveCharacter();
    }

    /// <summary>
    /// Saves after a change to a character that is perhaps not the one being played, and syncs that one. Not so one whose account has been left:
    /// goods that were paid for can arrive late.
    /// </summary>
    public static void Save(QelSavedCharacter changed)
    {
        SaveLocalOnly();
        if (Store.characters.Contains(changed)) S.Sync?.Invoke(changed);
    }

    /// <summary>At the beginning of the next frame, unless somebody saves earlier: the deed that is being done is written whole.</summary>
    public static void SaveSoon()
    {
        if (S.MustSave) return;
        S.MustSave = true;
        Loop.Post(() =>
        {
            if (S.MustSave) Save();
        });
    }

    public static void SaveImmediate()
    {
        S.MustSave = false;
        if (Text("immediate save") is { } text)
        {
            try { S.Writer.WriteNow(SavePath, text); }
            catch (Exception e) { Log.Warn("QelSaveProfileStore immediate save warning: " + e.Message); }
        }
        QueueCloudSyncActiveCharacter();
    }

    /// <summary>The character in the world, else the last of the list. The world still knows its hero when another account has logged in.</summary>
    public static QelSavedCharacter? ActiveCharacter =>
        S.Cache is not { characters: [.., var last] } store ? null
        : QelWorldManager.Hero is { } hero && store.characters.Contains(hero) ? hero
        : last;

    public static void QueueCloudSyncActiveCharacter()
    {
        if (S.Sync != null && ActiveCharacter is { } character) S.Sync(character);
    }

    static JsonText? Text(string what)
    {
        try
        {
            var store = Store;
            return S.MayNotWrite ? null : FieldJson.Write(store);
        }
        catch (Exception e)
        {
            Log.Warn($"QelSaveProfileStore {what} warning: {e.Message}");
            return null;
        }
    }
}
