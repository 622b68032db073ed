/*
 * Joins a list of guilds to a details panel through callbacks wired once in OnCreate. Both
 * children read the choice from Me.GuildContainer.SelectedRecommendGuildIdx, so that index is
 * written before they are refreshed. Requests go out through Logic.Guild and their callbacks
 * repaint: ShowFirst after a new list, Redraw after an application is sent or withdrawn.
 */
namespace ZV.UI;

/// <summary>The tab in which a player without a guild looks for one.</summary>
public sealed class WigRecommendGuild : GuildPage
{
    public const string ICON_PATH_ZEDAZU = "ETC/Item_zedazu_1";
    public const string ICON_PATH_RIREVAZA = "ETC/Item_rirevaza_1";

    private WigRecommendGuildInfo _wigRecommendGuildInfo = null!;
    private WigRecommendGuildList _wigRecommendGuildList = null!;
    private SceneObject _notExistsGuild = null!;

    public override void Init()
    {
        this.SetShown(true);
        // Both views stay hidden until the answer arrives, since only then is it known which one
        // applies.
        ShowViews(list: false, empty: false);
        Logic.Guild.ReqGetRecommendGuildList(() =>
        {
            var any = Me.GuildContainer.GetRecommendGuildList().Count > 0;
            // The panel must be shown before ShowFirst refreshes it, because its join button is
            // not drawn while the panel is inactive.
            ShowViews(any, !any);
            ShowFirst();
        });
    }

    public override void Leave()
    {
        Me.GuildContainer.SelectedRecommendGuildIdx = 0;
        _wigRecommendGuildList.Leave();
        ShowViews(list: false, empty: false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _wigRecommendGuildList.OnClickListItem = cell =>
        {
            _wigRecommendGuildList.SelctItem(cell);
            _wigRecommendGuildInfo.Refresh();
        };
        _wigRecommendGuildList.OnRefreshList = () => Logic.Guild.ReqGetRecommendGuildList(ShowFirst);
        // A search without a hit goes through ShowFirst alone, so the search bar stays on screen
        // for another try.
        _wigRecommendGuildList.OnSearchGuild = keyword => Logic.Guild.ReqSearchGuild(keyword, ShowFirst);
        _wigRecommendGuildInfo.OnClickJoin = () => Logic.Guild.ReqJoinToGuild(Redraw);
        _wigRecommendGuildInfo.OnClickJoinCancel = () => Logic.Guild.ReqCancelGuildApply(Redraw);
        _notExistsGuild
            .GetComponentInChildren<Picture>(includeInactive: true)
            ?.ShowCrest(Me.CurrentAlliance, Realms.Crest.Card);
    }

    private void ShowViews(bool list, bool empty)
    {
        _notExistsGuild.SetActive(empty);
        _wigRecommendGuildInfo.SetShown(list);
        _wigRecommendGuildList.SetShown(list);
    }

    private void ShowFirst()
    {
        Me.GuildContainer.SelectedRecommendGuildIdx =
            Me.GuildContainer.GetRecommendGuildList().FirstOrDefault()?.GIDX ?? 0;
        _wigRecommendGuildInfo.Refresh();
        _wigRecommendGuildList.RefreshList(recreate: true, delay: false);
    }

    /// <summary>
    /// The list keeps its cells and its selection here, as an application changes a guild's state
    /// and not which guilds are listed.
    /// </summary>
    private void Redraw()
    {
        _wigRecommendGuildInfo.Refresh();
        _wigRecommendGuildList.RefreshList(recreate: false, delay: false);
    }
}
