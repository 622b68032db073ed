using System.Security.Cryptography;
using System.Text;

namespace ZV.Network;

/// <summary>Encrypts UTF-16 text with AES, in chained blocks.</summary>
public sealed class Aes(byte[] key, byte[] iv)
{
    private const int RandomKeyBytes = 16;

    public Aes()
        : this(RandomNumberGenerator.GetBytes(RandomKeyBytes), RandomNumberGenerator.GetBytes(RandomKeyBytes)) { }

    public Aes(string base64Key, string base64IV)
        : this(Convert.FromBase64String(base64Key), Convert.FromBase64String(base64IV)) { }

    public string GetKey() => Convert.ToBase64String(key);

    public string GetIV() => Convert.ToBase64String(iv);

    public string Decrypt(byte[] bytes)
    {
        using var cipher = CreateCipher();
        return Encoding.Unicode.GetString(cipher.DecryptCbc(bytes, iv));
    }

    public string DecryptFromBase64String(string text) => Decrypt(Convert.FromBase64String(text));

    public byte[] EncryptToByte(string text)
    {
        using var cipher = CreateCipher();
        return cipher.EncryptCbc(Encoding.Unicode.GetBytes(text), iv);
    }

    public string EncryptToBase64String(string text) => Convert.ToBase64String(EncryptToByte(text));

    private SymmetricAlgorithm CreateCipher()
    {
        var cipher = System.Security.Cryptography.Aes.Create();
        cipher.Key = key;
        return cipher;
    }
}
