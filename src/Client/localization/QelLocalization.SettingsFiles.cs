using System.Buffers.Binary;

namespace Client;

// Two small files beside the preferences, for programs that know only these. A file that cannot be read or written is passed over.
public static partial class QelLocalization
{
    const int LanguageByte = 13;

    static ReadOnlySpan<byte> Magic => "QLC"u8;

    public static string SettingsDir
    {
        get
        {
            try
            {
                return Directory.CreateDirectory(Path.Combine(DataFiles.Folder, "setting")).FullName;
            }
            catch (Exception e) when (e.IsFileTrouble())
            {
                return DataFiles.Folder;
            }
        }
    }

    static string OrimCfgPath => Path.Combine(SettingsDir, "orimcfg.dat");

    /// <summary>Screen, language and quality in 23 bytes.</summary>
    public static void WriteOrimCfgDat(int width, int height, bool fullScreen, int langId, int graphicQuality)
    {
        byte[] file = new byte[23];
        Magic.CopyTo(file);
        file[3] = 1;   // version
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(4), Math.Clamp(width, 800, 7680));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(8), Math.Clamp(height, 600, 4320));
        file[12] = (byte)(fullScreen ? 1 : 0);
        file[LanguageByte] = (byte)Math.Clamp(langId, 0, Languages.Length - 1);
        file[14] = (byte)Math.Clamp(graphicQuality, 0, 3);
        file[15] = 13;   // end of the fields; the rest is free
        DataFiles.TryWrite(OrimCfgPath, file);
    }

    /// <summary>The language that the file names.</summary>
    public static bool TryReadLanguageFromOrimCfg(out int langId)
    {
        langId = SourceLanguage;
        try
        {
            byte[] file = File.Exists(OrimCfgPath) ? File.ReadAllBytes(OrimCfgPath) : [];
            if (file.Length < 16 || !file.AsSpan().StartsWith(Magic) || file[LanguageByte] >= Languages.Length) return false;
            langId = file[LanguageByte];
            return true;
        }
        catch (Exception e) when (e.IsFileTrouble())
        {
            return false;
        }
    }

    /// <summary>All options, one byte each.</summary>
    public static void WriteQelOptionSetDat(byte[]? payload)
    {
        if (payload == null) return;
        byte[] file = new byte[8 + payload.Length];
        BinaryPrimitives.WriteInt32LittleEndian(file, 13);   // what kind of file this is
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(4), payload.Length);
        payload.CopyTo(file, 8);
        DataFiles.TryWrite(Path.Combine(SettingsDir, "QLOptionSet.dat"), file);
    }
}
