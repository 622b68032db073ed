/*
 * Turns the container's recommended guilds into grid cells and marks the selected one. The
 * selected index lives in Me.GuildContainer, so it outlasts a rebuild of the grid.
 */
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>The guilds on offer.</summary>
public sealed class WigRecommendGuildListView : Widget
{
    private UIReuseGrid _grid = null!;

    public Action<SceneObject>? OnClickListItem { get; set; }

    public void Leave() => _ClearGrid();

    public void Refresh(bool recreate)
    {
        if (recreate)
            _RefreshList();
        else
            _grid.UpdateAllCellData(true);
    }

    /// <summary>
    /// Each cell is compared with the shared index, which must already be set; one pass thus clears
    /// the old marker and sets the new one.
    /// </summary>
    public void SelectItem(SceneObject selectItem)
    {
        foreach (var cell in _grid.CellListData.OfType<WigRecommendGuildListItem>())
            cell.Select(cell.GetGuildIdx() == Me.GuildContainer.SelectedRecommendGuildIdx);
    }

    private void _ClearGrid() => _grid.ClearItem(_grid.MaxCellData > 0);

    /// <summary>
    /// The click callback is copied into each cell's data, so it has to be assigned before the grid
    /// is filled.
    /// </summary>
    private void _RefreshList() =>
        _grid.SetItems(
            Me.GuildContainer.GetRecommendGuildList()
                .Select(guild => new RecommendGuildItemData
                {
                    GuildIdx = guild.GIDX,
                    SymbolName = EmblemImage(guild.EmblemSymbol),
                    SymbolBackName = EmblemImage(guild.EmblemBackground),
                    OnClickListItem = OnClickListItem,
                })
        );
}
