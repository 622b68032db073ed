namespace ZV.Engine;

/// <summary>
/// Gives the engine its content, storage and clock. Creating one starts a fresh engine, of which there is one at a
/// time; the subclass then feeds <see cref="Input"/> and calls <see cref="Frame.Run"/> until a quit is requested.
/// </summary>
public abstract class Host : IDisposable
{
    /// <summary>
    /// How long a web connection is kept for the next request. Servers close idle ones, and a post that meets the
    /// closing is lost.
    /// </summary>
    public static readonly TimeSpan LongestIdle = TimeSpan.FromSeconds(2);

    protected Host(HostOptions options)
    {
        Running?.Dispose();
        Frame.Reset();
        Application.Reset();
        Options = options;
        DataFolder = options.DataFolder is { } folder
            ? CreatePrivate(folder).FullName
            : Directory.CreateTempSubdirectory("zv-").FullName;
        Running = this;

        Resources.Mount(options.ContentFolders);
        Preferences.Load();
        Rng.Seed(options.Seed);
        Screen.Resize(options.Width, options.Height);
    }

    public static Host Current => Running ?? throw new InvalidOperationException("No host is running.");

    public HostOptions Options { get; }

    public string DataFolder { get; }

    public virtual DateTime UtcNow => DateTime.UtcNow;

    /// <summary>A clock that runs on inside a frame and that setting the date does not move.</summary>
    public virtual TimeSpan Uptime => System.Diagnostics.Stopwatch.GetElapsedTime(0);

    /// <summary>
    /// How long a frame may wait for a movie's next picture. By default the old one stays on instead.
    /// </summary>
    internal virtual TimeSpan Patience => TimeSpan.Zero;

    public virtual string Clipboard { get; set; } = "";

    internal static Host? Running { get; private set; }

    internal HttpClient Http => field ??= CreateHttpClient(followsRedirects: true);

    /// <summary>What is posted may hold a key, so it reaches no other address than the one it is meant for.</summary>
    internal HttpClient PostingHttp => field ??= CreateHttpClient(followsRedirects: false);

    /// <summary>Shows a web page, given an http or https address. False when nothing here can.</summary>
    public virtual bool OpenUrl(Uri url) => false;

    /// <summary>Tells the behaviours that the program ends, then destroys them.</summary>
    public virtual void Dispose()
    {
        if (Running != this)
            return;

        Frame.Quit();
        Frame.Reset();
        Running = null;
        Http.Dispose();
        PostingHttp.Dispose();
        if (Options.DataFolder is null && Directory.Exists(DataFolder))
            Directory.Delete(DataFolder, recursive: true);
    }

    /// <summary>
    /// The player's files hold the key to the account. On Windows, the user's own folders are private as they are.
    /// </summary>
    private static DirectoryInfo CreatePrivate(string folder) =>
        OperatingSystem.IsWindows()
            ? Directory.CreateDirectory(folder)
            : Directory.CreateDirectory(
                folder,
                UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute
            );

    private HttpClient CreateHttpClient(bool followsRedirects) =>
        new(
            Options.HttpHandler
                ?? new SocketsHttpHandler
                {
                    AllowAutoRedirect = followsRedirects,
                    PooledConnectionIdleTimeout = LongestIdle,
                },
            disposeHandler: Options.HttpHandler is null
        )
        {
            Timeout = Timeout.InfiniteTimeSpan,
        };
}
