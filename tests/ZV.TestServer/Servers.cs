using System.Security.Cryptography.X509Certificates;
using System.Text.Json;

namespace ZV.TestServer;

/// <summary>
/// Everything that the client talks to, on the loopback address, for one player. Nothing is answered except inside
/// <see cref="Pump"/>, so a test can script it from its own thread.
/// </summary>
public sealed class Servers : IDisposable
{
    /// <summary>Where the sample's regions have their login service.</summary>
    public const int SampleWebPort = 30100;

    private readonly X509Certificate2 _certificate = Certificates.CreateForLoopback();

    /// <param name="webPort">Any free one unless it is given. The game and chat servers always take free ones.</param>
    public Servers(int webPort = 0)
    {
        Web = new(webPort);
        Game = new(_certificate);
        Chat = new(_certificate);
        WebChat = new(Web);
        Content = new(Web);
        Accounts = new(this);
        WriteSettings();
    }

    public WebServer Web { get; }
    public AccountService Accounts { get; }
    public ContentService Content { get; }
    public GameServer Game { get; }
    public ChatServer Chat { get; }
    public WebChatService WebChat { get; }

    /// <summary>A layer of content that points the client here. It goes before the game's own.</summary>
    public string SettingsFolder { get; } = Directory.CreateTempSubdirectory("zv-server-").FullName;

    /// <returns>Whether anything had arrived.</returns>
    public bool Pump() => Web.Pump() | Game.Pump() | Chat.Pump();

    public void Dispose()
    {
        Web.Dispose();
        WebChat.Dispose();
        Game.Dispose();
        Chat.Dispose();
        _certificate.Dispose();
        Directory.Delete(SettingsFolder, recursive: true);
    }

    private void WriteSettings()
    {
        var settings = new
        {
            BundleDomain = Web.Address + ContentService.Folder,
            PublicAddressPage = Web.Address + ContentService.PublicAddressPage,
            ServerCertificate = _certificate.ExportCertificatePem(),
            DocumentKey = Convert.ToBase64String(Content.DocumentKey),
            DocumentIV = Convert.ToBase64String(Content.DocumentIV),
            Regions = new[] { AccountService.Region },
            MaintenancePage = Web.Address + "status",
        };
        File.WriteAllText($"{SettingsFolder}/service_addresses.json", JsonSerializer.Serialize(settings));
        File.WriteAllText(
            $"{SettingsFolder}/maintenance_server_info_front.txt",
            Web.Address + ContentService.MaintenanceDocument
        );
    }
}
