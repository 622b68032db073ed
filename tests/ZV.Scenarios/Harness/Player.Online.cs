using System.Diagnostics;
using System.Runtime.CompilerServices;
using ZV.Network;
using ZV.TestServer;

namespace ZV.Scenarios;

// Play over real sockets. The clock stands still while anything is on its way, so a busy machine changes nothing.
public sealed partial class Player
{
    private static readonly TimeSpan _networkPatience = TimeSpan.FromMinutes(2);

    private readonly LoopbackOnly? _network;
    private Servers? _server;

    private bool IsUnpacking =>
        State == GameState.Type.Prepare && Scenes.Find<AssetBundleDownloader_Rel>() is { DownloadFileList.Count: > 0 };

    /// <summary>Starts a test server and gives the game its settings. Call it before the game starts.</summary>
    public Servers GoOnline()
    {
        _server = new();
        _server.Game.Date = () => Host.UtcNow;
        _network!.Port = _server.Web.Port;
        Resources.Mount([_server.SettingsFolder, .. new HostOptions().ContentFolders]);
        LaunchOptions.Online = true;
        return _server;
    }

    /// <summary>
    /// From the logos through the patch, the title and the lobby, with a hero that is past the intro.
    /// </summary>
    public Servers StartOnlineInField(_ID_Hero hero = _ID_Hero.H_Warrior)
    {
        var servers = GoOnline();
        servers.Accounts.AddHero(hero, "Rowan").Quest = GameServer.Offer("QM_Sporelings");
        StartAtLogos();
        ClickText("Confirm");
        SignIn();
        EnterWorld();
        return servers;
    }

    /// <summary>From the title screen to the lobby.</summary>
    public void SignIn()
    {
        Click("touchToStart");
        WaitForLobby();
    }

    /// <summary>
    /// Waits no faster than the wall clock, for what the server's clock times or a web socket brings.
    /// </summary>
    public void WaitAtPace(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        WaitUntil(
            () =>
            {
                Doze();
                return condition();
            },
            (float)_networkPatience.TotalSeconds,
            what
        );

    private static bool IsLevel(Servers servers) =>
        !HttpRequest.AnyInFlight
        && (
            !Interface.containsKey<IGame>()
            || (
                servers.Game.Host.IsLevelWith(((Game)Interface.client<IGame>()).Connection!)
                && servers.Chat.Host.IsLevelWith(((Chat)Interface.client<IChat>()).Connection!)
            )
        );

    private void Doze() => Thread.Sleep(TimeSpan.FromSeconds(Host.FrameTime));

    private void AwaitNetwork()
    {
        if (_server is null)
            return;

        var started = Stopwatch.GetTimestamp();
        // Asked before the pump, and the pump finds nothing: only then is no answer still to come.
        while (!IsLevel(_server) | _server.Pump())
        {
            if (Stopwatch.GetElapsedTime(started) > _networkPatience)
                throw new TimeoutException("The client and the test server never came level.");

            Thread.Sleep(1);
        }

        // These two run on threads of their own.
        if (
            WebSocketMessenger.Instance.OrNull()?.SceneObject.GetComponent<ChatSocket>() is { IsOpening: true }
            || IsUnpacking
        )
            Doze();
    }
}
