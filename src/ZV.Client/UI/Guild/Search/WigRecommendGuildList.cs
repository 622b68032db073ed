/*
 * Passes clicks, searches and refreshes from its two children up to the owner, and carries redraws
 * and the selection down to the list view.
 */
namespace ZV.UI;

/// <summary>The search bar and the list of guilds under it.</summary>
public sealed class WigRecommendGuildList : Widget
{
    private WigRecommendGuildSearch _wigRecommendGuildSearch = null!;
    private WigRecommendGuildListView _wigRecommendGuildListView = null!;

    public Action<SceneObject>? OnClickListItem { get; set; }
    public Action? OnRefreshList { get; set; }
    public Action<string>? OnSearchGuild { get; set; }

    public void Init() => RefreshList(recreate: true, delay: false);

    public void Leave()
    {
        _wigRecommendGuildSearch.Leave();
        _wigRecommendGuildListView.Leave();
    }

    /// <summary>
    /// With recreate the cells are rebuilt from the container, without it the existing ones are
    /// redrawn. The delay concerns the search button alone.
    /// </summary>
    public void RefreshList(bool recreate, bool delay)
    {
        _wigRecommendGuildListView.Refresh(recreate);
        if (delay)
            _wigRecommendGuildSearch.SetSearchDelay();
    }

    public void SelctItem(SceneObject selectItem) => _wigRecommendGuildListView.SelectItem(selectItem);

    protected override void OnCreate()
    {
        base.OnCreate();
        // These lambdas read the callbacks at the moment of the click, so the owner may assign
        // them after this widget is created.
        _wigRecommendGuildSearch.OnClickSearch = keyword => OnSearchGuild?.Invoke(keyword);
        _wigRecommendGuildSearch.OnClickRefresh = () => OnRefreshList?.Invoke();
        _wigRecommendGuildListView.OnClickListItem = cell => OnClickListItem?.Invoke(cell);
    }
}
