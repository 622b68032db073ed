using ZV.Engine;
using ZV.Scenarios;
using ZV.UI;

namespace ZV.Dev;

/// <summary>A window of the running game, by its id, as a ready-made hero finds it: through the main menu if it is there.</summary>
internal sealed class WindowShot : IShotKind
{
    public string Name => "window";

    public IEnumerable<string> List() =>
        Enum.GetValues<WinID>().Except([WinID.NONE, WinID.MAX]).Select(id => id.ToString());

    public bool Stage(HeadlessHost host, string name, ShotOptions options)
    {
        if (!Enum.TryParse(name, out WinID id))
            return false;

        var player = new Player(host);
        player.StartInField();
        player.Wait(5);
        if (!WorldScreen.Menu!.TryOpenMainMenu(id, 0))
            WorldScreen.Main!.GetWindow(id)?.Open(WinID.NONE);
        player.Wait(options.Number("time") ?? 2);
        foreach (var error in player.TakeErrors())
            Console.Error.WriteLine($"{name}: {error}");
        return true;
    }
}
