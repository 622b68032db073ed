using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// Looks into every window of the menu and each of its tabs: whatever is grey there must answer a touch.
/// </summary>
public sealed class GrayButtons : Scenario
{
    private const float FrameSeconds = 0.1f;

    /// <summary>A window's title, which is a button only where there is a way back.</summary>
    private const string Title = "objBackButton";

    private readonly SortedSet<string> _silent = [];

    protected override void Play(Player player)
    {
        player.StartInField();
        player.WaitUntil(() => player.CanClick("buttonMainMenu"));
        player.Host.FrameTime = FrameSeconds;
        var tiles = WorldScreen
            .Menu!.GetComponentsInChildren<MenuFeature>(includeInactive: true)
            .Where(tile => tile.Window != WinID.NONE)
            .Select(tile => tile.Name)
            .ToList();
        foreach (var tile in tiles)
        {
            player.OpenFromMenu(tile);
            Dismiss(player);
            Inspect(tile);
            foreach (var tab in Scenes.FindAll<TouchBox>().Where(box => IsOtherTab(box.SceneObject)))
            {
                if (tab == null || Player.InReach(tab) is not { } place)
                    continue;

                player.ClickAt(place);
                player.Wait(0.5f);
                Dismiss(player);
                Inspect($"{tile}, {tab.Name}");
            }
        }
        Assert.Empty(_silent);
    }

    private static void Dismiss(Player player)
    {
        while (MessageBoxManager.IsAnyOpen)
            player.GoBack();
    }

    private static bool IsOtherTab(SceneObject node) => node.GetComponent<Toggle>() is { Group: not 0, Value: false };

    // A button that is switched off without a reason has no touch box, so that the touch goes to what lies below.
    private void Inspect(string where)
    {
        var boxes = Scenes
            .FindAll<ButtonHandler>()
            .Where(button => button is { IsEnabled: false, Name: not Title })
            .Select(button => button.GetComponent<TouchBox>())
            .OfType<TouchBox>()
            .Where(box => !box.Enabled)
            .ToList();
        boxes.ForEach(box => box.Enabled = true);
        var reached = boxes.FindAll(box => Player.InReach(box) is not null);
        boxes.ForEach(box => box.Enabled = false);
        _silent.UnionWith(reached.Select(box => $"{where}: {box.Name}"));
    }
}
