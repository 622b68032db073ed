using System.Text;
using Org.BouncyCastle.Crypto;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Paddings;
using Org.BouncyCastle.Crypto.Parameters;

namespace ZV.Network;

/// <summary>
/// The cipher of the downloaded configuration documents: Rijndael with 256-bit blocks, as Base64 text.
/// </summary>
public static class AesHelper
{
    private const int BlockBits = 256;

    private static byte[] AES_Key => Convert.FromBase64String(ServiceAddresses.Current.DocumentKey);

    private static byte[] AES_IV => Convert.FromBase64String(ServiceAddresses.Current.DocumentIV);

    /// <returns>The plain text, or an empty one with the reason in <paramref name="deptError"/>.</returns>
    public static string Decrypt(string Input, out string deptError)
    {
        try
        {
            deptError = "";
            return Encoding.UTF8.GetString(Run(encrypting: false, Convert.FromBase64String(Input)));
        }
        catch (Exception exception) when (exception is FormatException or ArgumentException or CryptoException)
        {
            deptError = exception.Message;
            Logger.error("{0}", deptError);
            return "";
        }
    }

    public static string Encrypt(string Input) =>
        Convert.ToBase64String(Run(encrypting: true, Encoding.UTF8.GetBytes(Input)));

    private static byte[] Run(bool encrypting, byte[] input)
    {
        var cipher = new PaddedBufferedBlockCipher(
            new CbcBlockCipher(new RijndaelEngine(BlockBits)),
            new Pkcs7Padding()
        );
        cipher.Init(encrypting, new ParametersWithIV(new KeyParameter(AES_Key), AES_IV));
        return cipher.DoFinal(input);
    }
}
