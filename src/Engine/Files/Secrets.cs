using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>
/// Keeps a short text so that only this user on this machine can read it back: with the protection of the system where there is one, else
/// with a random key in a file that only its owner may open.
/// </summary>
public static class Secrets
{
    const string BySystem = "protected:1:", ByKey = "protected:2:";
    const int NonceSize = 12, TagSize = 16, KeySize = 32;

    /// <summary>A text to store; empty when the system lets nothing be kept safely, so that nothing is ever stored in clear.</summary>
    public static string Protect(string text)
    {
        if (text.Length == 0) return "";
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        try
        {
            if (OperatingSystem.IsWindows())
                return BySystem + Convert.ToBase64String(ProtectedData.Protect(bytes, null, DataProtectionScope.CurrentUser));

            byte[] all = new byte[NonceSize + TagSize + bytes.Length];
            RandomNumberGenerator.Fill(all.AsSpan(0, NonceSize));
            using var aes = new AesGcm(Key(create: true), TagSize);
            aes.Encrypt(all.AsSpan(0, NonceSize), bytes, all.AsSpan(NonceSize + TagSize), all.AsSpan(NonceSize, TagSize));
            return ByKey + Convert.ToBase64String(all);
        }
        catch (Exception e) when (IsExpected(e))
        {
            Log.Warn($"A secret is not kept: {e.Message}");
            return "";
        }
    }

    /// <summary>A stored text as it may be stored again: protected now if it never was.</summary>
    public static string Renew(string stored) => IsProtected(stored) ? stored : Protect(stored);

    static bool IsProtected(string stored) =>
        stored.StartsWith(BySystem, StringComparison.Ordinal) || stored.StartsWith(ByKey, StringComparison.Ordinal);

    /// <summary>
    /// The text behind a stored one; empty when it was protected elsewhere. What was never protected comes back as it is.
    /// </summary>
    public static string Reveal(string stored)
    {
        try
        {
            if (stored.StartsWith(BySystem, StringComparison.Ordinal))
            {
                if (!OperatingSystem.IsWindows()) return "";
                byte[] bytes = Convert.FromBase64String(stored[BySystem.Length..]);
                return Encoding.UTF8.GetString(ProtectedData.Unprotect(bytes, null, DataProtectionScope.CurrentUser));
            }
            if (!stored.StartsWith(ByKey, StringComparison.Ordinal)) return stored;

            byte[] all = Convert.FromBase64String(stored[ByKey.Length..]);
            if (all.Length < NonceSize + TagSize) return "";
            byte[] text = new byte[all.Length - NonceSize - TagSize];
            using var aes = new AesGcm(Key(create: false), TagSize);
            aes.Decrypt(all.AsSpan(0, NonceSize), all.AsSpan(NonceSize + TagSize), all.AsSpan(NonceSize, TagSize), text);
            return Encoding.UTF8.GetString(text);
        }
        catch (Exception e) when (IsExpected(e))
        {
            return "";
        }
    }

    static bool IsExpected(Exception e) => e.IsFileTrouble() || e is CryptographicException or FormatException;

    static byte[] Key(bool create)
    {
        string path = Path.Combine(DataFiles.Folder, ".key");
        if (File.Exists(path) && new FileInfo(path).Length == KeySize) return File.ReadAllBytes(path);
        if (!create) throw new CryptographicException("There is no key.");

        byte[] key = RandomNumberGenerator.GetBytes(KeySize);
        File.Delete(path);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var file = new FileStream(path, options);
        file.Write(key);
        return key;
    }
}
