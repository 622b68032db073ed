using Shared;
using ZV.UI;

namespace ZV;

/// <summary>
/// Limited-time store offers: shows the triggered ones in turn, and moves each through its states once a second.
/// </summary>
public sealed partial class BMPopupManager : Singleton<BMPopupManager>
{
    private const float CYCLE_TIME = 1;

    private readonly List<BMPopupData> _bmPopupDataList = [];
    private readonly Queue<int> _reservedBMPopupIndexList = new();
    private BMPopup? _bmPopup;
    private WinBMPopupList? _winBmPopupList;
    private int? _showingIndex;
    private Ticker _interval;
    private int _bmPopupTimer;
    private bool _stopTimer;

    /// <summary>Made on first use.</summary>
    public static new BMPopupManager Instance
    {
        get
        {
            _createSingleton();
            return Singleton<BMPopupManager>.Instance;
        }
    }

    private WinBMPopupList? OpenList => _winBmPopupList.OrNull() is { } list && list.IsActive() ? list : null;

    public void InitBMPopupData(Action? callback) => Logic.BMPopups.Req_BMPopupDataByStorage(callback);

    public void UpdatePopupData(List<BMPopupData> newBMPopupDatas, bool init)
    {
        foreach (var offer in newBMPopupDatas)
        {
            if (Find(offer.bmPopupGroupData.index) is { } known)
                _bmPopupDataList[_bmPopupDataList.IndexOf(known)] = offer;
            else
                _bmPopupDataList.Add(offer);
        }
    }

    public void UpdatePopupGroupData(List<BMPopupGroupData> entries) =>
        entries.ForEach(entry => Find(entry.index)?.bmPopupGroupData = entry);

    public void UpdatePopupStorageData(BMPopupStorage storage) => Find(storage.index)?.bmPopupStorage = storage;

    /// <summary>The running offers, newest first.</summary>
    public List<BMPopupData> GetBMpopupDatasInList() =>
        [
            .. _bmPopupDataList
                .Where(offer => offer.currentState == PopupState.InList && IsInStock(offer))
                .OrderByDescending(offer => offer.bmPopupStorage.lastUpdateUnixTime),
        ];

    public void SetBMPopupList(WinBMPopupList window) => _winBmPopupList = window;

    public void StopPopupTimer(bool stop) => _stopTimer = stop;

    public void Update()
    {
        if (_interval.Ticks(Time.Delta, CYCLE_TIME))
        {
            _UpdatePopupTimer();
            _UpdatePopupListTimer();
            _bmPopupDataList.ForEach(_UpdateBMPopupData);
        }
        Logic.RefreshUI.SetBMPopupListButtonState?.Invoke(
            _bmPopupDataList.Exists(static offer => offer.currentState == PopupState.InList)
        );
    }

    public void SetClosedBMPopupData(BMPopupData closedBmPopupData)
    {
        if (Find(closedBmPopupData.bmPopupGroupData.index) is { } offer)
        {
            offer.currentState = PopupState.InList;
            OpenList?.RefreshUI(offer);
        }
        MakeWayForNext();
        Logic.RefreshUI.BMPopupListBadge?.Invoke(BadgeState.Always);
    }

    /// <summary>Offers of the same goods share the new purchase count.</summary>
    public void SetBuyClosedBMPopupData(int bmPopupGroupIndex, ShopGoods newShopGoodsData)
    {
        if (Find(bmPopupGroupIndex) is { } bought)
            (bought.bmPopupStorage.lastPurchaseUnixTime, bought.currentState) = (Utility.UnixNow, PopupState.CoolTime);
        foreach (var offer in _bmPopupDataList.Where(offer => offer.shopGoods.Index == newShopGoodsData.Index))
            offer.shopGoods = newShopGoodsData;
        MakeWayForNext();
    }

    private static bool IsInStock(BMPopupData offer) =>
        offer.shopGoods.BuyLimitUserCount < offer.shopGoods.BuyLimitValue1;

    private BMPopupData? Find(int? index) => _bmPopupDataList.Find(offer => offer.bmPopupGroupData.index == index);

    private void _UpdatePopupTimer()
    {
        if (Find(_showingIndex) is { } shown)
        {
            if (!_stopTimer)
                _bmPopupTimer++;
            // The view is gone when the map has changed under it.
            if (_bmPopup != null && _bmPopupTimer < SharedConstants.BMPOPUP_DISABLE_TIME)
            {
                _bmPopup.UpdateTimer(Logic.BMPopups.SecondsLeft(shown));
                return;
            }

            _bmPopup.OrNull()?.Close(setClossedBMPopupData: true, closePopupList: false);
            if (_showingIndex is not null)
                SetClosedBMPopupData(shown);
        }

        while (_showingIndex is null && _reservedBMPopupIndexList.TryDequeue(out var index))
            _ShowBMPopup(index);
    }

    private void _ShowBMPopup(int index)
    {
        if (Find(index) is not { } offer)
        {
            Logger.error("초기화되지 않은 BM 팝업 데이터가 들어왔다 - index : {0}", index);
            return;
        }

        _bmPopup = WorldScreen.CreateOnTop<BMPopup>(Constants.DEPTH_BMPOPUP);
        (_showingIndex, offer.currentState) = (index, PopupState.Showing);
        _bmPopup?.Init(offer, false);
    }

    private void _UpdatePopupListTimer()
    {
        if (OpenList is { } list && Find(list.GetSelectedBMPopupDataIndex()) is { } selected)
            list.SetBMPopupLeftTime(Logic.BMPopups.SecondsLeft(selected));
    }

    private void _UpdateBMPopupData(BMPopupData offer)
    {
        var due = Logic.BMPopups.CurrentBMPopupState(offer);
        if (offer.bmPopupStorage.lastUpdateUnixTime == 0 || due == PopupState.InList)
            return;

        switch (offer.currentState)
        {
            case PopupState.InList:
                offer.currentState = due;
                _CloseBMPopupUI(offer, recordAsClosed: false);
                OpenList?.RefreshUI(offer);
                break;
            case PopupState.CoolTime:
                offer.currentState = due;
                break;
            case PopupState.Showing:
                _CloseBMPopupUI(offer, recordAsClosed: true);
                break;
        }
    }

    private void _CloseBMPopupUI(BMPopupData offer, bool recordAsClosed)
    {
        if (_bmPopup != null && _bmPopup.GetActivatePopupData()?.bmPopupGroupData.index == offer.bmPopupGroupData.index)
            _bmPopup.Close(recordAsClosed, false);
    }

    private void MakeWayForNext() =>
        (_showingIndex, _bmPopupTimer, _stopTimer, _interval) = (null, 0, false, Ticker.Due);
}
