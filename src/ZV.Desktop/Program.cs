using SDL;
using ZV.Engine;

namespace ZV.Desktop;

/// <summary>Opens the window and plays the game in it.</summary>
internal static class Program
{
    private static int Main(string[] args)
    {
        if (args is ["--help" or "-h"])
        {
            Tell(CommandLine.Usage, SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION);
            return 0;
        }
        try
        {
            Play(CommandLine.Parse(args));
            return 0;
        }
        catch (StartupException error)
        {
            Tell(error.Message, SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR);
            return 1;
        }
    }

    /// <summary>Speaks in the terminal, or in a box when there is none, as after a double click.</summary>
    private static unsafe void Tell(string text, SDL_MessageBoxFlags kind)
    {
        (kind == SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR ? Console.Error : Console.Out).WriteLine(text);
        if (Environment.GetEnvironmentVariable("TERM") is null)
            SDL3.SDL_ShowSimpleMessageBox(kind, "ZV", text, null);
    }

    private static void Play(CommandLine options)
    {
        Log.ConsoleLevel = LogSeverity.Warning;
        (LaunchOptions.Online, LaunchOptions.ReadyHeroes) = (options.Online, options.ReadyHeroes);
        LaunchOptions.Launcher = options.Launcher ?? [];
        using var window = new GameWindow(options.Host.Width, options.Host.Height, options.Mode);
        using var host = CreateHost(options.Host, window);
        var isBroken = false;
        Scenes.Failed += _ =>
        {
            // Later on the game itself says what is missing.
            if (Scenes.Current.Name is "" or Scenes.BootScene)
            {
                isBroken = true;
                Application.Quit();
            }
        };
        Scenes.Load(Scenes.BootScene);
        host.Run();
        if (isBroken)
            throw new StartupException(
                $"No game can be started from {string.Join(" and ", options.Host.ContentFolders)}."
            );
    }

    private static DesktopHost CreateHost(HostOptions options, GameWindow window)
    {
        try
        {
            return new(options, window);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new StartupException($"There is no place for the player's files: {error.Message}");
        }
    }
}
