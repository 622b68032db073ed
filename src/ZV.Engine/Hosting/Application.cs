namespace ZV.Engine;

/// <summary>The running program, as the game sees it.</summary>
public static class Application
{
    public const string Version = "1.1.00";

    public static event Action? LowMemory;

    public static bool IsMobile => false;

    /// <summary>The folder of the player's files.</summary>
    public static string DataFolder => Host.Current.DataFolder;

    /// <summary>The folder of the files that ship with the program: the content's last layer.</summary>
    public static string PackageFolder =>
        Host.Current.Options.ContentFolders.LastOrDefault() ?? AppContext.BaseDirectory;

    /// <summary>Frames a second that the host should not exceed; 0 or less sets no limit.</summary>
    public static int TargetFrameRate { get; set; }

    /// <summary>Whether the window should fill the screen.</summary>
    public static bool FullScreen { get; set; }

    public static bool QuitRequested { get; private set; }

    /// <summary>Runs when the player closes the window. True keeps it open, as the game has a question first.</summary>
    public static Func<bool>? Closing { get; set; }

    public static string Clipboard
    {
        get => Host.Current.Clipboard;
        set => Host.Current.Clipboard = value;
    }

    /// <summary>Asks the host to end after this frame.</summary>
    public static void Quit() => QuitRequested = true;

    /// <summary>For the host, when the player closes the window.</summary>
    public static void Close()
    {
        if (Closing?.Invoke() != true)
            Quit();
    }

    /// <summary>Addresses come from servers, so only web pages are opened. False when no browser shows it.</summary>
    public static bool OpenUrl(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
            return Host.Current.OpenUrl(address);

        Log.Warning($"'{url}' is not a web address.");
        return false;
    }

    /// <summary>
    /// Gives the gaps that loading leaves in the heap back to the system. A loading screen should hide the pause.
    /// </summary>
    public static void CompactMemory()
    {
        if (!Host.Current.Options.SharesProcess)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    /// <summary>For the host, when the system runs short of memory.</summary>
    public static void ReportLowMemory() => Guard.Run(LowMemory);

    internal static void Reset() =>
        (LowMemory, Closing, TargetFrameRate, FullScreen, QuitRequested) = (null, null, 0, false, false);
}
