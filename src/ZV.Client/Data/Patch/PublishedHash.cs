using System.Security.Cryptography;

namespace ZV;

/// <summary>Compares a download with the hash that the version file gives for it.</summary>
internal static class PublishedHash
{
    /// <param name="kind">MD5, SHA1 or SHA256. Empty, the hash is only a label, and passes.</param>
    public static bool Matches(string path, string hash, string kind)
    {
        if (kind.Length == 0)
            return true;

        using var file = File.OpenRead(path);
        var digest = CryptographicOperations.HashData(new HashAlgorithmName(kind), file);
        return Convert.ToHexString(digest).Equals(hash.Trim(), StringComparison.OrdinalIgnoreCase);
    }
}
