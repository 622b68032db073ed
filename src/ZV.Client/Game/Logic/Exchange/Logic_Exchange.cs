using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>The four kinds of trade of the exchange window.</summary>
public static class Logic_Exchange
{
    private static WinExchange? Window => WorldScreen.Window<WinExchange>();

    public static void OpenExchangeWindow() => Window?.Open(WinID.NONE, recvEscape: true, 0, useEmptyEscape: false);

    /// <summary>Opens the window on what the item can be traded for.</summary>
    public static void OpenViaToolTip(Item item)
    {
        if (Window is not { } window)
            return;

        window.TabCategory = (int)item.SubCategory;
        WigExchangeEtc.TargetZParam = item.ZParamID;
        OpenExchangeWindow();
        window.FindWidgetInChildren<WigExchangeEtc>()?.InitHaveItemArea(true);
    }

    public static void Req_ExtraExchangePurchaseInfo(Action<List<ExtraExchangeHistory>> callback) =>
        Server.Req_ExtraExchangePurchaseInfo(history => callback(history));

    public static void Req_ExtraExchangedItem(
        int changeIndex,
        int exchangeCount,
        Action<Error_Exchange, List<ExtraExchangeHistory>>? callback
    ) =>
        Server.Req_ExtraExchangedItem(
            changeIndex,
            exchangeCount,
            Prompts.Awaiting<Error_Exchange, List<ItemData>, List<CostData>, List<ExtraExchangeHistory>>(
                (result, items, costs, history) =>
                {
                    if (ApplyOrExplain(result, items, costs))
                        callback?.Invoke(result, history);
                }
            )
        );

    public static void RequestExchangedPieceItem(int consumePiece, int targetPiece, int exchangeCnt, Action? callback)
    {
        var widget = Shield<WigExchangeEtc>();
        Server.Req_ExchangedPieceItem(
            consumePiece,
            targetPiece,
            exchangeCnt,
            Prompts.Awaiting<Error_Exchange, List<ItemData>, List<CostData>>(
                (result, items, costs) =>
                {
                    if (ApplyOrExplain(result, items, costs))
                        callback?.Invoke();
                    else
                        widget?.UnLockWidget();
                    WigExchangeEtc.MaterialItem = null;
                    widget?.InitHaveItemArea(true);
                }
            )
        );
    }

    public static void ReqExchangedPlusItem(long itemIdx, Action<Item?>? callback)
    {
        var wasPlus = Holdings.Bag.GetItemByIdx(itemIdx)?.SubGrade == (int)ESG_Plus;
        var widget = Shield<WigExchangeEquipAndImmortalDB>();
        Server.Req_ExchangedPlusItem(
            itemIdx,
            Prompts.Awaiting<Error_Extra, List<ItemData>, List<CostData>>(
                (result, items, costs) =>
                {
                    if (result != Error_Extra.SUCCESS)
                    {
                        Fail(widget, "신화장비교환소 이용중 에러 발생 : {0}", result);
                    }
                    else if (
                        ApplyAndFindNew(items, costs, widget, "신화 교환 결과에서 새로운 아이템이 없다!!!") is { } item
                    )
                    {
                        if (!wasPlus && item is { IsEquipment: true, SubGrade: (int)ESG_Plus })
                            Boast.About(item, BoastOrigin.PlusExchange);
                        callback?.Invoke(item);
                    }
                }
            )
        );
    }

    public static void ReqDragonBloodSynthesis(List<long> itemIdxList, Action<Item?>? callback)
    {
        var widget = Shield<WigExchangeEquipAndImmortalDB>();
        Server.Req_DragonBlood_Synthesis(
            itemIdxList,
            Prompts.Awaiting<Error_DragonBlood, List<ItemData>, List<CostData>, List<ItemData>>(
                (result, items, costs, made) =>
                {
                    if (result != Error_DragonBlood.SUCCESS)
                    {
                        Fail(widget, "불멸 용혈 교환소 이용중 에러 발생 : {0}", result);
                    }
                    else if (
                        ApplyAndFindNew(
                            items,
                            costs,
                            widget,
                            "용혈 합성에서는 중복된 ItemIdx가 오면 안됨 : 물약처럼 StackCount 가 있는것은 IDX 가 중첩될 수 있음"
                        ) is
                        { } item
                    )
                    {
                        Items.updateItems(made);
                        callback?.Invoke(item);
                    }
                }
            )
        );
    }

    private static int _GetNewItem(List<ItemData> items) => items.FindIndex(Holdings.Bag.IsNewItem);

    /// <summary>Blocks the window until the answer has been shown.</summary>
    private static T? Shield<T>()
        where T : Widget
    {
        var widget = WorldScreen.Widget<T>();
        widget?.GetComponentInParent<WinExchange>()?.SetShield(true);
        return widget;
    }

    private static void Apply(List<ItemData> items, List<CostData> costs)
    {
        Items.updateCurrency(costs, XRL_ACTION_ITEM_EXCHANGED);
        Items.updateItems(items);
    }

    private static bool ApplyOrExplain(Error_Exchange result, List<ItemData> items, List<CostData> costs)
    {
        if (RefusalText(result) is { } refusal)
            Prompts.Notice(refusal);
        else if (result == Error_Exchange.SUCCESS)
            Apply(items, costs);
        return result == Error_Exchange.SUCCESS;
    }

    private static _ID_TextTable? RefusalText(Error_Exchange result) =>
        result switch
        {
            Error_Exchange.FAILED_LACK_COST_USE_CONTENTS => T_WINDOW_BAG_SLOT_CHARGE_FAIL,
            Error_Exchange.FAILED_ITEM_STORAGE_SHORTAGE => T_MB_MESSAGE_FULLINVENTORY,
            Error_Exchange.FAILED_ITEM_EXCHANGE_COUNT => T_MB_MASSAGE_EXCHANGE_ETC_LIMIT_OVER,
            Error_Exchange.FAILED_ETC => T_MB_MESSAGE_FRIEND_UNKNOWNERROR,
            _ => null,
        };

    private static Item? ApplyAndFindNew(
        List<ItemData> items,
        List<CostData> costs,
        WigExchangeEquipAndImmortalDB? widget,
        string noneError
    )
    {
        var position = _GetNewItem(items);
        Apply(items, costs);
        if (position >= 0 && Holdings.Bag.GetItemByIdx(items[position].ItemIdx) is { } item)
            return item;

        Fail(widget, noneError);
        return null;
    }

    private static void Fail(WigExchangeEquipAndImmortalDB? widget, string format, params object[] arguments)
    {
        Logger.error(format, arguments);
        widget?.UnregisterItem(false, 0);
        widget?.UnLockWidget();
    }
}
