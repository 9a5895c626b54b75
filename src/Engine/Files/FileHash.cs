using System.Security.Cryptography;

namespace Engine;

/// <summary>The fingerprint by which a file is known to be whole.</summary>
public static class FileHash
{
    /// <summary>SHA-256 in small hexadecimal letters. Reads the whole file: call it on a worker.</summary>
    public static string ComputeSha256Hex(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, 1 << 17, FileOptions.SequentialScan);
        return Convert.ToHexStringLower(SHA256.HashData(file));
    }
}
