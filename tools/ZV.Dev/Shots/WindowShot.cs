/*
 * Starts the game in the field with a ready-made player, fills the item container and opens the
 * window whose id was given. Waits separate these steps, and errors collected on the way are
 * printed without failing the shot.
 */
using ZV.Engine;
using ZV.Network;
using ZV.Scenarios;
using ZV.UI;
using static ZV.InPlay;

namespace ZV.Dev;

/// <summary>
/// A window of the running game, by its id, as a ready-made hero finds it: through the main menu if it is there.
/// </summary>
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
        // The items are handed out before the window opens, so that it has something to list.
        GiveSomeOfEachKind();
        player.Wait(5);
        Guard.Run(() => Open(id));
        player.Wait(options.Number("time") ?? 2);
        foreach (var error in player.TakeErrors())
            Console.Error.WriteLine($"{name}: {error}");
        return true;
    }

    private static void Open(WinID id)
    {
        // The main menu gets the first try; if it declines, the window is opened directly, and an
        // id without a window does nothing.
        if (!WorldScreen.Menu!.TryOpenMainMenu(id, 0))
            WorldScreen.Main!.GetWindow(id)?.Open(WinID.NONE);
    }

    private static void GiveSomeOfEachKind()
    {
        const int SomeOfEach = 2;
        // Rows for other heroes are dropped, then each middle category gives up to two items.
        var kinds = Design
            .data_Item.Values.Where(row => row.EquipHero is 0 or (int)_ID_Hero.H_Warrior)
            .GroupBy(row => row.MiddleCategory);
        foreach (var row in kinds.SelectMany(kind => kind.Take(SomeOfEach)))
            Me.ItemContainer.UpdateItem(GameSender_Internal._createItem(row));
    }
}
