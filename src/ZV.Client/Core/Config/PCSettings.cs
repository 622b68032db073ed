namespace ZV;

/// <summary>
/// The settings of a launcher's command line: width, height, full screen, lobby, (unused), account and log folder.
/// </summary>
public sealed class PCSettings : Behaviour
{
    public int ScreenWidth { get; private set; }
    public int ScreenHeight { get; private set; }
    public bool FullScreen { get; private set; }
    public string LobbyIP { get; private set; } = "";
    public string LoginAccount { get; private set; } = "";
    public string LoggerPath { get; private set; } = "";

    /// <summary>The command line held settings, and they win over the resolution option.</summary>
    public bool KeepsSettings { get; private set; }

    public bool Init()
    {
        if (
            LaunchOptions.Launcher is not [var width, var height, var full, var lobby, _, var account, ..] arguments
            || !int.TryParse(width, out var screenWidth)
            || !int.TryParse(height, out var screenHeight)
            || !bool.TryParse(full, out var fullScreen)
        )
            return false;

        (ScreenWidth, ScreenHeight, FullScreen) = (screenWidth, screenHeight, fullScreen);
        (LobbyIP, LoginAccount) = (lobby, account);
        LoggerPath = arguments is [_, _, _, _, _, _, var path] ? path : "";
        KeepsSettings = true;
        return true;
    }

    public string GetLobbyIP() => LobbyIP;

    public string GetAccount() => LoginAccount;

    protected override void OnStart()
    {
        if (KeepsSettings)
            Application.FullScreen = FullScreen;
    }
}
