/*
 * Fills the left list with the Verere team and the right with the Zivaradi team when the loading
 * screen is shown with arena data; with other data only the base screen is shown.
 */
using Shared;

namespace ZV.UI;

/// <summary>Lists both teams while the arena loads. Only the player's side shows its battle power.</summary>
public sealed class ArenaLoading : LoadingScreenController
{
    private List<ArenaLoadingItem> _leftLoadingItemList = [];
    private List<ArenaLoadingItem> _rightLoadingItemList = [];
    private Grid _leftGrid = null!;
    private Grid _rightGrid = null!;

    public override void Show(LoadingScreenData? data)
    {
        base.Show(data);
        if (data is not ArenaLoadingData teams)
            return;

        // Only the left team is searched, so the right side shows its battle power whenever the
        // player's hero isn't on the left.
        var isVerere = teams.TeamData_Verere.Exists(hero => IsMyHero(hero.HIDX));
        Fill(_leftGrid, _leftLoadingItemList, teams.TeamData_Verere, isVerere);
        Fill(_rightGrid, _rightLoadingItemList, teams.TeamData_Zivaradi, !isVerere);
    }

    private static void Fill(Grid grid, List<ArenaLoadingItem> rows, List<HeroSimpleData2> team, bool showBattlePower)
    {
        rows.Fill(team, (row, hero) => row.SetPlayerInfo(hero, showBattlePower));
        grid.Reposition();
    }
}
