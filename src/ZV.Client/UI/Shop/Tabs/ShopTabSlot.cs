/*
 * Draws one tab button of a shop from its cell data and keeps the badge on it current. Draw looks
 * up the tab's row and stores it, and both badge paths depend on that row: RefreshBadge serves
 * mission tabs, while update polls the badge of the others. A tap is passed to the enclosing
 * ShopWindow, which does the selecting.
 */
using Shared;

namespace ZV.UI;

/// <summary>One tab of a shop.</summary>
public sealed class ShopTabSlot() : RecordCell<WinShop.ShopTabSlotCellData>(UpdateType.Update)
{
    private Picture _tabImage = null!;
    private SceneObject _selectedObject = null!;
    private SceneObject _lockObject = null!;
    private Label _enableTitle = null!;
    private Label _disableTitle = null!;
    private BadgeItem _badge = null!;
    private Data_ShopTab? _currentDataShopTab;

    private bool HasMissions =>
        (ShopTabType?)_currentDataShopTab?.TabType is ShopTabType.STT_Mission or ShopTabType.STT_Mission_Payback;

    public void RefreshBadge()
    {
        if (!HasMissions)
            return;

        // The mission group comes from the first goods row found on this tab; with no such row,
        // group 0 is asked for.
        var group = Design
            .GetAllData_InAppPurchaseGoods()
            .Values.FirstOrDefault(row => row.TabIndex == _currentCellData?.tabID)
            ?.GroupIndex;
        _badge.SetBadge(
            awaits: Me.ShopDataContainer.GetZparamDataShopMissions(group ?? 0)
                .Exists(row => Me.ShopDataContainer.GetShopMissionsData(row.Index)?.State == AchievementState.Completed)
        );
    }

    public override void update(float elapsed_time)
    {
        // Mission tabs are left out, or this would overwrite the badge that RefreshBadge set.
        if (_currentDataShopTab is { } tab && !HasMissions)
            _badge.SetBadge(SaleTexts.BadgeOfTabs(tab.Index));
    }

    protected override void Draw(WinShop.ShopTabSlotCellData record)
    {
        _currentDataShopTab = Design.GetData_ShopTab(record.tabID);
        if (_currentDataShopTab is not { } tab)
            return;

        var name = Names.ShopTab(tab.Index);
        _enableTitle.Show(record.isDisable ? null : name);
        _disableTitle.Show(record.isDisable ? name : null);
        _lockObject.SetActive(SaleRules.LockOf(tab) is not null);
        _tabImage.ShowIcon(tab.Image);
        _tabImage.Gray = record.isDisable;
        _selectedObject.SetActive(record.Selected);
        // HasMissions lets one of these two calls through, so a reused cell doesn't wait for the
        // next update to lose its former tab's badge.
        update(0);
        RefreshBadge();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(Select, offset: false);
    }

    private void Select()
    {
        if (_currentCellData is { Selected: false } record)
            GetComponentInParent<ShopWindow>()?.SelectedTabSlot(record.Index, record.tabID);
    }
}
