using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>Getting back experience lost beyond the level cap, for a price or for watching an advert.</summary>
internal static class RestoreExp
{
    public static void Load(Action? callback) =>
        Server.Req_RestoreBeyondExpList(
            (error, entries, adverts) =>
            {
                if (error == ErrorResult.SUCCESS)
                    StoreRestoreLists(entries, adverts);
                else
                    Logger.error("초월 경험치 복구 데이터를 서버로부터 받는데 실패했습니다. ErrorCode : {0}", error);
                callback?.Invoke();
            }
        );

    public static void Buy(RestoreBeyondExpCostType costType, Action? callback)
    {
        if (FirstRestorableEntry() is not { } entry)
            return;

        Server.Req_RestoreBeyondExp(
            entry.tableIndex,
            costType,
            Prompts.Awaiting<ErrorResult, List<ItemData>, List<CostData>>(
                (error, items, costs) =>
                {
                    if (error != ErrorResult.SUCCESS)
                    {
                        Logger.error("초월 경험치 복구에 실패했습니다. ErrorCode : {0}", error);
                        callback?.Invoke();
                        return;
                    }

                    Items.updateCurrency(costs, XRL_ACTION_ITEM_USE, 0);
                    Items.ReceiveItemList(items);
                    ShowRestoredThenRefresh(callback);
                }
            )
        );
    }

    public static void WatchAdvert(Action? callback)
    {
        if (FirstRestorableEntry() is not { } entry)
            return;
        if (Me.RestoreBeyondExpAdvertiseDataList is not [var advert, ..])
        {
            AdReward.ShowError(AdvertiseMessage.AD_FAILED_NOT_EXIST_ADTYPE);
            callback?.Invoke();
            return;
        }

        AdReward.Watch(
            advert,
            eAdType.ExpRecovery,
            skipText: null,
            serialKey => _RestoreExpByAdvertise(advert, serialKey, entry.tableIndex, callback),
            callback
        );
    }

    private static void StoreRestoreLists(List<RestoreBeyondExpData>? entries, List<AdvertiseData>? adverts)
    {
        if (entries is not null)
        {
            Me.CurrentHeroRestoreBeyondExpDataList = entries;
            RefreshUI.SetBeyondExpButtonState?.Invoke(entries.Count > 0);
        }
        Me.RestoreBeyondExpAdvertiseDataList = adverts ?? Me.RestoreBeyondExpAdvertiseDataList;
    }

    private static void _RestoreExpByAdvertise(
        AdvertiseData advert,
        int serialKey,
        long tableIndex,
        Action? completedCallback
    ) =>
        AdReward.Req_EndRestoreBeyondExpAdvertise(
            advert,
            serialKey,
            tableIndex,
            RestoreBeyondExpCostType.Advertise,
            (message, updated) =>
            {
                Prompts.EndWait();
                if (message != AdvertiseMessage.AD_SUCCESS)
                {
                    AdReward.ShowError(message);
                    completedCallback?.Invoke();
                    return;
                }

                if (Me.RestoreBeyondExpAdvertiseDataList.Count > 0)
                    Me.RestoreBeyondExpAdvertiseDataList[0] = updated;
                ShowRestoredThenRefresh(completedCallback);
            }
        );

    private static RestoreBeyondExpData? FirstRestorableEntry()
    {
        if (Me.CurrentHeroRestoreBeyondExpDataList is [var first, ..])
            return first;

        Logger.error("복구할 경험치가 없는데 복구 요청을 했다!!!");
        return null;
    }

    private static void ShowRestoredThenRefresh(Action? callback) =>
        Prompts
            .Notice(T_WINDOW_BEYONDEXP_RESTORE_COMPLETE)
            ?.SetCallbackCloseFinished(() =>
                Load(() =>
                {
                    if (Me.CurrentHeroRestoreBeyondExpDataList.Count == 0)
                        RefreshUI.SetBeyondExpButtonState?.Invoke(false);
                    callback?.Invoke();
                })
            );
}
