namespace ZV;

/// <summary>What the game was asked to do when it was started.</summary>
public static class LaunchOptions
{
    /// <summary>Play against real servers instead of the built-in offline ones.</summary>
    public static bool Online { get; set; }

    /// <summary>The offline account comes with finished heroes.</summary>
    public static bool ReadyHeroes { get; set; }

    /// <summary>The words of a launcher's command line, which <see cref="PCSettings"/> reads.</summary>
    public static IReadOnlyList<string> Launcher { get; set; } = [];
}
