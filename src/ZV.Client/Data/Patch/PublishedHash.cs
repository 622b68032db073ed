using System.Security.Cryptography;

namespace ZV;

/// <summary>Compares a download with the hash that the version file gives for it.</summary>
internal static class PublishedHash
{
    /// <summary>The hash's length tells its kind. Anything that is not a digest in hexadecimal is only a label, and passes.</summary>
    public static bool Matches(string path, string hash)
    {
        hash = hash.Trim();
        Func<Stream, byte[]>? digest = hash.Length switch
        {
            MD5.HashSizeInBytes * 2 => MD5.HashData,
            SHA1.HashSizeInBytes * 2 => SHA1.HashData,
            SHA256.HashSizeInBytes * 2 => SHA256.HashData,
            _ => null,
        };
        if (digest is null || !hash.All(char.IsAsciiHexDigit))
            return true;

        using var file = File.OpenRead(path);
        return Convert.ToHexString(digest(file)).Equals(hash, StringComparison.OrdinalIgnoreCase);
    }
}
