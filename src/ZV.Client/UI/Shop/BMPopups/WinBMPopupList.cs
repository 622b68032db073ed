namespace ZV.UI;

/// <summary>The offers whose time is still running, a tab for each.</summary>
public sealed class WinBMPopupList() : WindowBase(ID), IWindow
{
    private UIReuseGrid _reuseGridTabList = null!;
    private BMPopup _bmPopup = null!;
    private int _selectedTabIndex = -1;

    public static WinID ID => WinID.BMPopupList;

    private BMPopupData? SelectedOffer =>
        (_reuseGridTabList.GetCellData(_selectedTabIndex) as BMPopupTabCellData)?.bmPopupdata;

    protected override bool DimsScreen => true;

    public bool IsOpen() => IsActive();

    public int GetSelectedBMPopupDataIndex() => SelectedOffer?.bmPopupGroupData.index ?? -1;

    public void SetBMPopupLeftTime(int leftTime) => _bmPopup.UpdateTimer(leftTime);

    public void RefreshUI(BMPopupData changedBMPopupData)
    {
        if (!IsOpen())
            return;

        var wasShown = GetSelectedBMPopupDataIndex() == changedBMPopupData.bmPopupGroupData.index;
        _CreateTabs();
        if (!wasShown)
            return;

        _ShowBmPopup();
        _bmPopup.CloseMessageBox();
    }

    public void SelectedTab(int selectedTabIndex)
    {
        if (selectedTabIndex == _selectedTabIndex)
            return;

        _selectedTabIndex = selectedTabIndex;
        _reuseGridTabList.Select(_reuseGridTabList.GetCellData(selectedTabIndex));
        _ShowBmPopup();
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        _selectedTabIndex = -1;
        _CreateTabs();
        _ShowBmPopup();
    }

    public override void OnCloseWindow()
    {
        _bmPopup.Close(setClossedBMPopupData: false, closePopupList: false);
        base.OnCloseWindow();
        _selectedTabIndex = -1;
        Logic.RefreshUI.BMPopupListBadge?.Invoke(BadgeState.Hide);
    }

    private void _CreateTabs()
    {
        var offers = BMPopupManager.Instance.GetBMpopupDatasInList();
        if (offers.Count == 0)
        {
            Close();
            return;
        }

        // The selection stays with its offer, or falls to the one before it.
        var selected = GetSelectedBMPopupDataIndex();
        var position = offers.FindIndex(offer => offer.bmPopupGroupData.index == selected);
        _selectedTabIndex = position >= 0 ? position : Math.Clamp(_selectedTabIndex - 1, 0, offers.Count - 1);
        _reuseGridTabList.SetItems(
            offers.Select((offer, i) => new BMPopupTabCellData(offer) { Selected = i == _selectedTabIndex })
        );
    }

    private void _ShowBmPopup()
    {
        if (SelectedOffer is { } offer)
            _bmPopup.Init(offer, true);
    }

    public sealed class BMPopupTabCellData(BMPopupData offer) : IReuseCellData
    {
        public readonly BMPopupData bmPopupdata = offer;
    }
}
