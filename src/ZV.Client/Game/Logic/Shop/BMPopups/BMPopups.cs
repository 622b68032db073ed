using Shared;

namespace ZV.Logic;

/// <summary>The requests behind store offers; <see cref="BMPopupManager"/> keeps and shows them.</summary>
public static class BMPopups
{
    /// <summary>
    /// Calls back also when the server refuses: the world's load waits for it, and can do without offers.
    /// </summary>
    public static void Req_BMPopupDataByStorage(Action? callback) =>
        Server.Req_BMPopupDataByStorage(
            (message, entries, storages) =>
            {
                if (message != BMPopupMessage.BMPOPUP_SUCCESS)
                    Logger.error("BM 팝업 데이터를 정상적으로 전달받지 못했다 - {0}", message);
                if (message != BMPopupMessage.BMPOPUP_SUCCESS || entries.Count == 0)
                {
                    callback?.Invoke();
                    return;
                }

                Server.ReqGetShopGoodsListByIndex(
                    [.. entries.Select(GoodsIndexOf).Distinct()],
                    (result, goods) =>
                    {
                        if (result == Error_Shop.SUCCESS)
                            BMPopupManager.Instance?.UpdatePopupData(
                                [.. entries.Select(entry => Join(entry, storages, goods)).OfType<BMPopupData>()],
                                true
                            );
                        else
                            Logger.error("BM 팝업 상품 데이터를 정상적으로 전달받지 못했다. - {0}", result);
                        callback?.Invoke();
                    }
                );
            }
        );

    /// <summary>Reports the offers about to open; the callback gets those that the server confirmed.</summary>
    public static void ReqBMPopupOpen(List<BMPopupData> checkBMPopupDatas, Action<List<int>>? callback)
    {
        var entries = checkBMPopupDatas.ConvertAll(offer => offer.bmPopupGroupData);
        Server.Req_BMPopupOpen(
            entries.ConvertAll(entry => entry.index),
            entries.ConvertAll(GoodsIndexOf),
            (message, storages, goods) =>
            {
                if (message != BMPopupMessage.BMPOPUP_SUCCESS)
                    return;

                var opened = entries.Select(entry => Join(entry, storages, goods)).OfType<BMPopupData>().ToList();
                opened.ForEach(offer => offer.currentState = PopupState.Ready);
                BMPopupManager.Instance?.UpdatePopupData(opened, false);
                callback?.Invoke(opened.ConvertAll(offer => offer.bmPopupGroupData.index));
            }
        );
    }

    public static void SendBMPopupData(List<BMPopupGroupData> bmPopupGroupDatas) =>
        BMPopupManager.Instance?.UpdatePopupGroupData(bmPopupGroupDatas);

    public static void SendBMPopupStorageData(BMPopupStorage bmPopupStorageData) =>
        BMPopupManager.Instance?.UpdatePopupStorageData(bmPopupStorageData);

    /// <summary>Seconds since then; zero for never.</summary>
    public static int GetBMPopupElapsedTime(int lastUnixTime) => lastUnixTime == 0 ? 0 : Utility.UnixNow - lastUnixTime;

    public static int SecondsLeft(BMPopupData offer) =>
        RunOf(offer) - GetBMPopupElapsedTime(offer.bmPopupStorage.lastUpdateUnixTime);

    /// <summary>An opened offer runs for its time and then rests; a purchase starts the rest at once.</summary>
    public static PopupState CurrentBMPopupState(BMPopupData offer)
    {
        var (times, rest) = (offer.bmPopupStorage, offer.bmPopupGroupData.coolTime * Constants.MINUTE_TO_SECOND);
        if (times.lastUpdateUnixTime == 0)
            return PopupState.Ready;

        var run = RunOf(offer);
        var (sinceOpened, sinceBought) = (
            GetBMPopupElapsedTime(times.lastUpdateUnixTime),
            GetBMPopupElapsedTime(times.lastPurchaseUnixTime)
        );
        if (times.lastPurchaseUnixTime != 0 && sinceBought < sinceOpened + run)
            return sinceBought <= rest ? PopupState.CoolTime : PopupState.Ready;

        return sinceOpened <= run ? PopupState.InList
            : sinceOpened <= run + rest ? PopupState.CoolTime
            : PopupState.Ready;
    }

    /// <summary>The seconds that it is on offer.</summary>
    private static int RunOf(BMPopupData offer) => offer.bmPopupGroupData.maintain * Constants.MINUTE_TO_SECOND;

    private static int GoodsIndexOf(BMPopupGroupData entry) =>
        Design.GetData_BMPopup(entry.popupID)?.IAPGoodsIndex_Android ?? 0;

    private static BMPopupData? Join(BMPopupGroupData entry, List<BMPopupStorage> storages, List<ShopGoods> goodsList)
    {
        if (goodsList.Find(goods => goods.Index == GoodsIndexOf(entry)) is not { } sold)
            return null;

        BMPopupData offer = new()
        {
            bmPopupGroupData = entry,
            bmPopupStorage = storages.Find(storage => storage.index == entry.index) ?? new() { index = entry.index },
            shopGoods = sold,
        };
        offer.currentState = CurrentBMPopupState(offer);
        return offer;
    }
}
