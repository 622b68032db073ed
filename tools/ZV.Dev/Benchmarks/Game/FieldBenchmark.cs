using System.Diagnostics;
using ZV.Desktop;
using ZV.Engine;
using ZV.Scenarios;

namespace ZV.Dev;

/// <summary>The real game in a window, from the start of the process to standing in the village.</summary>
internal sealed class FieldBenchmark : IBenchmark
{
    private const int Frames = 150;

    public string Name => "field";

    public IEnumerable<Measurement> Run()
    {
        // A scenario's own work, which no player waits for.
        var freshening = Timing.Milliseconds(Player.FreshenStatics);
        var options = new HostOptions();
        using var window = new GameWindow(options.Width, options.Height, WindowMode.Windowed);
        using var player = new Player(options);

        // The clock is stepped, so the logos take no time and only the work counts.
        player.StartAtTitle(readyHeroes: true);
        window.Draw();
        var toTitle = DateTime.Now - Process.GetCurrentProcess().StartTime;
        player.Click("touchToStart");
        player.WaitForLobby();
        player.ChooseClass(_ID_Hero.H_Warrior);
        window.Draw();
        var toField = Timing.Milliseconds(() =>
        {
            player.EnterWorld();
            window.Draw();
        });

        Quality.VSyncCount = 0;
        Timing.Frames(Frames, Frame);
        var field = Timing.Frames(Frames, Frame);
        var resident = Environment.WorkingSet;
        foreach (var camera in Scenes.FindAll<Camera>())
            camera.Enabled = false;
        var empty = Timing.Frames(Frames, window.Draw);
        return
        [
            new("process start to title", toTitle.TotalSeconds - freshening / 1000, "s", 2),
            new("lobby to field", toField / 1000, "s", 3),
            new($"median frame on {Device.GraphicsName}", field.Median, "ms", 1000.0 / 30),
            new("against an empty frame", field.Median / empty.Median, "times"),
            new("resident memory", resident / 1e6, "MB", 580),
        ];

        void Frame()
        {
            player.Step();
            window.Draw();
        }
    }
}
