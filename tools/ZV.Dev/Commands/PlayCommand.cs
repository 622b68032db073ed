/*
 * Finds the scenario that the first argument names and lets Play run it in a Player, whose hooks
 * decide what is seen. With --watch, Show paces and draws the frames; with --shots, the camera
 * hook saves pictures; with neither there is no window and no waiting. The exit code is 0 after a
 * finished run or --list, 1 after an InvalidOperationException and 2 without a known scenario.
 */
using System.Diagnostics;
using ZV.Desktop;
using ZV.Engine;
using ZV.Scenarios;

namespace ZV.Dev;

/// <summary>Plays a scenario: unseen, in a window at the game's pace, or taking its pictures.</summary>
internal sealed class PlayCommand : ICommand
{
    public string Name => "play";

    public string Usage => "NAME [--watch] [--shots DIR] [--size WxH]; or --list";

    public int Run(string[] args)
    {
        if (Scenario.All.FirstOrDefault(each => each.Name == args.FirstOrDefault()) is { } scenario)
            return Play(scenario, new ShotOptions(args), args.Contains("--watch"));

        if (args is [var name, ..] && !name.StartsWith('-'))
            Console.Error.WriteLine($"There is no scenario '{name}'. These are known:");
        Console.WriteLine(string.Join('\n', Scenario.All.Select(each => each.Name)));
        return args is ["--list"] ? 0 : 2;
    }

    private static int Play(Scenario scenario, ShotOptions options, bool watch)
    {
        var folder = options.Text("shots");
        var (width, height) = CommandLine.ParseSize(options.Text("size") ?? "1280x720");
        // Null unless watching or taking pictures. The hooks below are set under those same
        // conditions, so they can rely on it.
        using var window =
            watch || folder is not null
                ? new GameWindow(width, height, watch ? WindowMode.Windowed : WindowMode.Hidden)
                : null;
        var clock = Stopwatch.StartNew();
        var shots = 0;
        using var player = new Player(new HostOptions { Width = width, Height = height })
        {
            FrameEnded = watch ? Show : null,
            Camera = folder is null
                ? null
                : name => window!.SavePicture(Path.Combine(folder, $"{++shots:00}-{name}.png")),
        };

        try
        {
            scenario.Run(player);
            Console.WriteLine($"{scenario.Name}: {Time.Real:0} s of play in {clock.Elapsed.TotalSeconds:0.0} s");
            return 0;
        }
        catch (InvalidOperationException failure)
        {
            Console.Error.WriteLine($"{failure.Message}\n{failure.InnerException?.StackTrace}");
            return 1;
        }
        finally
        {
            // Printed after a failure as well, even one that the catch lets through.
            foreach (var path in player.MissingAssets)
                Console.Error.WriteLine($"missing: {path}");
        }

        // A frame that is late is not drawn, so that a slow machine keeps the pace.
        void Show()
        {
            // With 2.00 s played after 1.98 s on the clock, this waits 20 ms; after 2.05 s it is
            // negative and the frame is late.
            var ahead = TimeSpan.FromSeconds(Time.Real) - clock.Elapsed;
            if (ahead > TimeSpan.Zero)
                Thread.Sleep(ahead);
            // Every tenth frame is drawn even when late, so the window still changes on a machine
            // that stays behind.
            if (ahead > TimeSpan.Zero || Time.FrameCount % 10 == 0)
                window!.Draw();
        }
    }
}
