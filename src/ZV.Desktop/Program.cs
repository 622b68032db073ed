using ZV.Engine;

namespace ZV.Desktop;

/// <summary>Opens the window and plays the game in it.</summary>
internal static class Program
{
    private static int Main(string[] args)
    {
        if (args is ["--help" or "-h"])
        {
            Console.WriteLine(CommandLine.Usage);
            return 0;
        }
        try
        {
            Play(CommandLine.Parse(args));
            return 0;
        }
        catch (StartupException error)
        {
            Console.Error.WriteLine(error.Message);
            return 1;
        }
    }

    private static void Play(CommandLine options)
    {
        Log.ConsoleLevel = LogSeverity.Warning;
        (LaunchOptions.Online, LaunchOptions.ReadyHeroes) = (options.Online, options.ReadyHeroes);
        LaunchOptions.Launcher = options.Launcher ?? [];
        using var window = new GameWindow(options.Host.Width, options.Host.Height, options.Mode);
        using var host = new DesktopHost(options.Host, window);
        Scenes.Load(Scenes.BootScene);
        if (Scenes.Current.Name != Scenes.BootScene)
            throw new StartupException(
                $"No game can be started from {string.Join(" and ", options.Host.ContentFolders)}."
            );
        host.Run();
    }
}
