namespace ZV.Engine;

/// <summary>What a host starts the engine with.</summary>
public sealed record HostOptions
{
    /// <summary>The content's layers, the winning one first.</summary>
    public IReadOnlyList<string> ContentFolders { get; init; } = DefaultContent();

    /// <summary>Where the player's files go. Without one, a temporary folder that goes with the host.</summary>
    public string? DataFolder { get; init; }

    public int Width { get; init; } = 1280;

    public int Height { get; init; } = 720;

    public int Seed { get; init; }

    /// <summary>Other games run in this process, which a long garbage collection would hold up.</summary>
    public bool SharesProcess { get; init; }

    /// <summary>Answers web requests in place of the network.</summary>
    public HttpMessageHandler? HttpHandler { get; init; }

    /// <summary>The player's own folder on this system.</summary>
    public static string UserDataFolder =>
        Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            "ZV"
        );

    /// <summary>
    /// The written and the compiled content beside the program, or else of the checkout that it was built in.
    /// </summary>
    private static string[] DefaultContent()
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (root is not null && !Directory.Exists(Path.Combine(root.FullName, "build", "content")))
            root = root.Parent;
        var folder = root?.FullName ?? AppContext.BaseDirectory;
        return [Path.Combine(folder, "content"), Path.Combine(folder, "build", "content")];
    }
}
