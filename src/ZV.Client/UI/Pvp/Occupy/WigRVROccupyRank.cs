/*
 * Keeps a fixed set of rows for each realm and refills them on each refresh. Init must run first,
 * since it creates the rows; before that, a refresh reaches only the leader's row.
 */
using Shared;

namespace ZV.UI;

/// <summary>The members and the leader of each realm.</summary>
public sealed class WigRVROccupyRank : Widget
{
    private Grid _grid_verere = null!;
    private Grid _grid_zivaradi = null!;
    private RVROccupyRankItem _prefabRankItem = null!;
    private RVROccupyRankItem _verereLeaderItem = null!;
    private RVROccupyRankItem _zivaradiLeaderItem = null!;

    [Runtime]
    private List<RVROccupyRankItem> _verereRankItemList = [];

    [Runtime]
    private List<RVROccupyRankItem> _zivaradiRankItemList = [];

    public void Init(int max_entry_number)
    {
        _verereRankItemList = CreateRows(_grid_verere, max_entry_number);
        _zivaradiRankItemList = CreateRows(_grid_zivaradi, max_entry_number);
        // The template is hidden once both grids have been filled from it.
        _prefabRankItem.SetShown(false);
    }

    public void RefreshVerere(List<OccupyHeroResult> dataList, Action<long, string>? touch_callback) =>
        Fill(_verereRankItemList, _verereLeaderItem, dataList, touch_callback);

    public void RefreshZivaradi(List<OccupyHeroResult> dataList, Action<long, string>? touch_callback) =>
        Fill(_zivaradiRankItemList, _zivaradiLeaderItem, dataList, touch_callback);

    private static void Fill(
        List<RVROccupyRankItem> rows,
        RVROccupyRankItem leaderRow,
        List<OccupyHeroResult> members,
        Action<long, string>? touched
    )
    {
        // Rows are matched by position. With 20 rows and 18 members, the last two rows get null
        // and lose their touch callback; with 22 members, the last two have no row.
        foreach (var (index, row) in rows.Index())
            Show(row, members.ElementAtOrDefault(index));
        // The leader is shown here in addition to the place in the list; without one, the row is
        // given null.
        Show(leaderRow, members.Find(member => member.bLeader));

        void Show(RVROccupyRankItem row, OccupyHeroResult? member)
        {
            row.SetData(member);
            row.SetTouchCallback(member is null ? null : touched);
        }
    }

    private List<RVROccupyRankItem> CreateRows(Grid grid, int count) =>
        grid.Fill(_prefabRankItem, Enumerable.Range(0, count), (row, i) => row.SceneObject.Name = $"Item_{i}");
}
