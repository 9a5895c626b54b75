namespace Client;

// Reading the file, and what becomes of one that cannot be read.
public static partial class QelSaveProfileStore
{
    /// <summary>The file as it was before its last write. It steps in for a damaged or missing one.</summary>
    static string SparePath => SavePath + ProfileWriter.SpareEnding;

    /// <summary>What the player must know about a damaged file, in Vietnamese; empty when all was well.</summary>
    public static string LoadTrouble => S.LoadTrouble;

    /// <summary>Reads the file. Without any this gives an empty store; one that cannot be read is put aside first.</summary>
    public static QelSaveAccountStore Load()
    {
        bool isDamaged = false;
        var store = Read(SavePath, ref isDamaged);
        if (store != null) return store;
        if (isDamaged) PutAside();
        store = Read(SparePath, ref isDamaged);
        if (isDamaged)
            S.LoadTrouble = store != null
                ? "Tệp nhân vật bị hỏng. Trò chơi dùng bản lưu ngay trước đó: hãy kiểm tra nhân vật của bạn."
                : "Không đọc được tệp nhân vật. Tệp hỏng vẫn được giữ trong thư mục dữ liệu: hãy thay bằng bản sao tốt hoặc tạo nhân vật mới.";
        return store ?? new();
    }

    /// <summary>Null for a missing file and for a damaged one.</summary>
    static QelSaveAccountStore? Read(string path, ref bool isDamaged)
    {
        try
        {
            if (!File.Exists(path)) return null;
            byte[] text = File.ReadAllBytes(path);
            if (text.AsSpan().IndexOf("\"characters\""u8) < 0)
                throw new InvalidDataException("It is no profile.");   // any other JSON would read as an empty one
            var store = FieldJson.Read<QelSaveAccountStore>(text)!;
            store.lastPassword = Secrets.Renew(store.lastPassword);
            foreach (var character in store.characters.Concat(store.waiting.Select(one => one.character)))
                QelWorldManager.EnsureWeaponQuickSlots(character);
            PurgeExpiredDeletes(store);
            return store;
        }
        catch (Exception e)
        {
            isDamaged = true;
            Log.Warn("QelSaveProfileStore load fallback: " + e.Message);
            return null;
        }
    }

    static void PutAside()
    {
        try
        {
            File.Move(SavePath, $"{SavePath}.bad-{Clock.UtcNow:yyyyMMdd-HHmmss}", overwrite: true);
        }
        catch (Exception e)
        {
            S.MayNotWrite = true;
            Log.Warn($"The profile can be neither read nor put aside; nothing will be saved: {e.Message}");
        }
    }
}
