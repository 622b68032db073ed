/*
 * Opens a dungeon selection and hides the entries whose content is not on offer. After the base
 * class has opened the window, each mode item is looked up in a table from item type to content,
 * and the grid is laid out again. Closing refreshes the dungeon manager's badge.
 */
using static ZV.UI.ModeItem;

namespace ZV.UI;

/// <summary>The dungeons and towers.</summary>
public sealed class WinDungeonSelectAdventure() : WinDungeonSelect(ID, UpdateType.None), IWindow
{
    /// <summary>
    /// A type without an entry here is left as it is, whatever ContentsGate says.
    /// </summary>
    private static readonly Dictionary<ModeItemType, ContentName> _switches = new()
    {
        [ModeItemType.Infinity_Tower] = ContentName.CN_InfinityTower,
        [ModeItemType.GuildDungeon] = ContentName.CN_GuildDungeon,
        [ModeItemType.Ordeal_Cave] = ContentName.CN_OrdealCave,
        [ModeItemType.Golem_Ruin] = ContentName.CN_Daily,
        [ModeItemType.Gob_GoldMine] = ContentName.CN_GoldMine,
        [ModeItemType.Challenge_Tower] = ContentName.CN_ChallengeTower,
        [ModeItemType.Elite_Dungeon] = ContentName.CN_Elite,
    };

    private Grid _grid = null!;

    public static WinID ID => WinID.DungeonSelectAdventure;

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        _SetHideModeItemButton();
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        Me.DungeonManager.RefreshBadge();
    }

    private void _SetHideModeItemButton()
    {
        foreach (var item in GetModeItems())
        {
            if (_switches.TryGetValue(item.Type, out var content) && !ContentsGate.IsOffered(content))
                item.SetShown(false);
        }
        // Comes after the loop, once it is settled which items are hidden.
        _grid.Reposition();
    }
}
