/*
 * Prepares the client's downloads once, in the constructor, and serves them from fixed paths.
 * PackPatch builds a zip in memory from a bundle and its manifest, and the version document lists
 * that zip with its length and SHA-256 hash. The maintenance document is encrypted with a random
 * key and IV, which Servers writes into the client's settings so that it can be read there.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Paddings;
using Org.BouncyCastle.Crypto.Parameters;
using ZV.Engine;

namespace ZV.TestServer;

/// <summary>
/// What the client downloads as it starts: its public address, the maintenance document and one patch.
/// </summary>
public sealed class ContentService
{
    public const string Folder = "content";
    public const string PublicAddressPage = "address";
    public const string MaintenanceDocument = "maintenance_address.info";

    /// <summary>A text that only the patch brings.</summary>
    public const string PatchedAsset = "notes/patch";
    public const string PatchedText = "Sporelings are a little less hungry.";

    private const string Platform = "Android";
    private const int ClientBuild = 110;
    /// <summary>
    /// Used for both key and block, so the key and the IV are 32 bytes each. AES has 128-bit blocks
    /// only, hence the Rijndael engine.
    /// </summary>
    private const int BlockBits = 256;

    public ContentService(WebServer web)
    {
        // Packed once, because the length and hash in the version document must describe the very
        // bytes that are served.
        var patch = PackPatch();
        var hash = Convert.ToHexString(SHA256.HashData(patch));
        web.Serve($"{Folder}/Shipping/VersionInfo_{Platform}.Info", $"1,-1\n1,patch.zip,-1,{patch.Length},1,{hash}\n");
        web.Serve($"{Folder}/Shipping/Test/Major_1/Complete/{Platform}/patch.zip", patch);
        web.Serve($"{Folder}/Shipping/Test/ZParamVer.Info", "1");
        web.Serve(PublicAddressPage, "<body>Current IP Address: 127.0.0.1</body>");
        web.Serve(
            MaintenanceDocument,
            Encrypt(
                $$"""
                { "Info_1": { "version": "{{Application.Version}}", "build": {{ClientBuild}},
                  "maintenance_server": "test", "MaintenanceServerInfo": { "test": "{{web.Address}}" } } }
                """
            )
        );
    }

    /// <summary>
    /// Initializers run before the constructor's body, so the key and IV are ready when it calls
    /// Encrypt.
    /// </summary>
    public byte[] DocumentKey { get; } = RandomNumberGenerator.GetBytes(BlockBits / 8);
    public byte[] DocumentIV { get; } = RandomNumberGenerator.GetBytes(BlockBits / 8);

    private static byte[] PackPatch()
    {
        var notes = Bundle.Pack(new AssetFile($"{PatchedAsset}.txt", () => Encoding.UTF8.GetBytes(PatchedText)));
        // The manifest is built from the same packed bytes that go into the zip, so the two agree.
        var manifest = new BundleManifest();
        manifest.Add(PatchedAsset, notes);

        var packed = new MemoryStream();
        // The zip writes its directory when it is disposed, so this block must end before the
        // bytes are taken.
        using (var zip = new ZipArchive(packed, ZipArchiveMode.Create))
        {
            Add(Platform, Bundle.Pack(manifest.ToFile()));
            Add(PatchedAsset, notes);
            // A patched client expects the movies' folder, even when there are none.
            Add("movies/none", []);

            void Add(string path, byte[] bytes)
            {
                // A zip in Create mode allows one open entry at a time, so each is closed before
                // the next begins.
                using var entry = zip.CreateEntry(path).Open();
                entry.Write(bytes);
            }
        }

        return packed.ToArray();
    }

    private string Encrypt(string document)
    {
        // Padding fills the last block: a document of 40 bytes becomes 64 before it is turned into
        // Base64.
        var cipher = new PaddedBufferedBlockCipher(new CbcBlockCipher(new RijndaelEngine(BlockBits)));
        cipher.Init(forEncryption: true, new ParametersWithIV(new KeyParameter(DocumentKey), DocumentIV));
        return Convert.ToBase64String(cipher.DoFinal(Encoding.UTF8.GetBytes(document)));
    }
}
