/*
 * Orders the shop's tabs and, in the premium shop, shows them in two steps: a list of groups, then
 * the tabs of the group tapped. BuildTabs sorts _tabIDs and notes where the tabs with nothing left
 * begin; IsDisabled judges by that position, so the two must change together. OpenGroup fills the
 * header and the group's tabs, and the header's callback leads back to the groups. _openGroup is
 * null while no group is open.
 */
using Shared;

namespace ZV.UI;

// Tabs with nothing left to buy go last. The premium shop folds its tabs into groups.
public sealed partial class WinShop
{
    private SceneObject _tabObject_Group = null!;
    private SceneObject _tabObject_GroupTabList = null!;
    private UIReuseGrid _reuseGridTabList_GroupList = null!;
    private UIReuseGrid _reuseGridTabList_GroupTabList = null!;
    private ShopTabGroupSlot _groupHeader = null!;
    private int _disableTabStartIndex;
    private int _selectedTabInGroupIndex;
    private ShopTabGroupCellData? _openGroup;

    public bool IsGroupTabSelected => _selectedTabInGroupIndex > 0;

    public static bool IsNormalGoodsBuyEnable(ShopGoodsInfo info) => SaleRules.IsOffered(info);

    public static bool IsBuyAllGoodsBuyEnable(ShopGoodsInfo info) =>
        SaleRules.SecondsToReset(info.ShopGoods.BuyLimitType) is not <= 0 && !SaleRules.IsSoldOut(info.ShopGoods);

    public override bool SelectedTabSlot(int selectedTabIndex, int seletedTabID)
    {
        if (!base.SelectedTabSlot(selectedTabIndex, seletedTabID))
            return false;

        // Inside a group the index counts within that group's list, so the mark has to be set
        // there too.
        if (_openGroup is not null)
        {
            _selectedTabInGroupIndex = selectedTabIndex;
            MarkSelected(_reuseGridTabList_GroupTabList);
        }
        return true;
    }

    /// <summary>
    /// An ID that is not in the list gives -1 and so counts as enabled.
    /// </summary>
    protected override bool IsDisabled(int tabID) => _tabIDs.IndexOf(tabID) >= _disableTabStartIndex;

    protected override void BuildTabs()
    {
        var sorts = Design.GetData_ShopBase(CurrentShopID) is { IsTabSort: not 0 };
        // Both halves keep their former order. If tabs 11, 12 and 13 are sorted and 12 has nothing
        // left, they become 11, 13, 12 with a start index of 2. Without sorting, the start index
        // equals the count and no tab of the shop is disabled.
        var tabs = _tabIDs.ToLookup(tabID => !sorts || HasSomethingLeft(tabID));
        _tabIDs = [.. tabs[true], .. tabs[false]];
        _disableTabStartIndex = tabs[true].Count();

        var isGrouped = CurrentShopID == (int)_ID_ShopBase.ShopBase_Premuim_1 && _tabIDs.Count > 0;
        (_openGroup, _selectedTabInGroupIndex) = (null, 0);
        _tabObject_Group.SetActive(isGrouped);
        _tabObject_GroupTabList.SetActive(false);
        if (!isGrouped)
        {
            base.BuildTabs();
            return;
        }

        _tabObject.SetActive(false);
        _reuseGridTabList_GroupList.SetItems(
            Design
                .GetAllData_ShopTabGroup()
                .Values.Select(row => new ShopTabGroupCellData
                {
                    tabGroupID = row.GroupID,
                    belongID =
                    [
                        .. row
                            .BelongID.Split(',', StringSplitOptions.RemoveEmptyEntries)
                            .Select(Utility.IntParse)
                            .Where(_tabIDs.Contains),
                    ],
                    onClickCallback = OpenGroup,
                })
        );
    }

    private static bool HasSomethingLeft(int tabID)
    {
        var goods = GoodsOf(tabID);
        // Package and mission tabs are judged by their first goods row, so they need at least one.
        // A mission tab stays in front until the rewards of its missions are received, not just
        // until they are completed.
        return (ShopTabType?)Design.GetData_ShopTab(tabID)?.TabType switch
        {
            ShopTabType.STT_NoneType => goods.Exists(IsNormalGoodsBuyEnable),
            ShopTabType.STT_BuyAll => IsBuyAllGoodsBuyEnable(goods[0]),
            ShopTabType.STT_Mission or ShopTabType.STT_Mission_Payback => Me
                .ShopDataContainer.GetZparamDataShopMissions(goods[0].GroupIndex)
                .Exists(row => Me.ShopDataContainer.GetShopMissionsData(row.Index)?.State != AchievementState.Received),
            _ => true,
        };
    }

    private void OpenGroup(ShopTabGroupCellData group)
    {
        // This sets _openGroup, which SelectedTabSlot needs below to mark the tab in the group's
        // list.
        ShowGroup(group);
        _groupHeader.UpdateData(
            new ShopTabGroupCellData
            {
                tabGroupID = group.tabGroupID,
                Selected = true,
                onClickCallback = _ => ShowGroup(null),
            }
        );
        // False sorts before true and the sort is stable, so disabled tabs go last and the rest
        // keep their order.
        List<int> tabs = [.. group.belongID.OrderBy(IsDisabled)];
        _selectedTabInGroupIndex = 0;
        FillTabs(_reuseGridTabList_GroupTabList, tabs);
        if (tabs is [var first, ..])
            SelectedTabSlot(0, first);
    }

    private void ShowGroup(ShopTabGroupCellData? group)
    {
        _openGroup = group;
        _tabObject_Group.ShowInsteadOf(_tabObject_GroupTabList, group is null);
    }
}
