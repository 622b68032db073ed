using Shared;
using ZV.UI;

namespace ZV.Logic;

public static partial class Items
{
    private static Action? _callbackRequestGetTimeSlotDatas;
    private static Action? _callbackRequestExtandTimeSlot;
    private static int _openingRelicSlot;

    private static WinRelic? RelicWindow => WorldScreen.TopWindow as WinRelic;

    public static void RequestGetTimeSlotDatas(Action? action)
    {
        Prompts.BeginWait();
        _callbackRequestGetTimeSlotDatas = action;
        Server.ReqGetTimeSlotDatas();
    }

    public static void ResGetTimeSlotDatas(List<TimeSlotData> slotDatas)
    {
        Prompts.EndWait();
        Bag.AddRelicRegisterSlots(slotDatas);
        OneShot.Run(ref _callbackRequestGetTimeSlotDatas);
    }

    /// <summary>Registers a relic in the first free slot; the caller has made sure that there is one.</summary>
    public static void RequestSetTimeInItmeSlot(long itemIdx)
    {
        Prompts.BeginWait();
        Server.ReqSetTimeInTimeSlot((byte)Bag.GetFirstEmptyRelicRegisterIndexForServer(), itemIdx);
    }

    public static void ResSetTimeInItemSlot(TimeSlotData slot, List<ItemData> itemDatas)
    {
        Prompts.EndWait();
        Bag.UpdateRelicRegisterSlot(slot);
        ApplySpent(itemDatas);
        RelicWindow?.RefreshInvenInfos();
    }

    public static void RequestExtandTimeSlot(Action? action)
    {
        Prompts.BeginWait();
        _callbackRequestExtandTimeSlot = action;
        Server.ReqExtandTimeSlot();
    }

    public static void ResExtandTimeSlot(TimeSlotData addSlot, List<CostData> costDatas)
    {
        Prompts.EndWait();
        OneShot.Run(ref _callbackRequestExtandTimeSlot);
        Bag.UpdateRelicRegisterSlot(addSlot);
        updateCurrency(costDatas, XRL_ACTION_RELIC_SLOT_EXPANSION);
        RelicWindow?.RefreshInvenInfos();
    }

    /// <param name="slotIDx">Counted from 0.</param>
    /// <param name="useDia">Pays to open the relic before its time.</param>
    public static void RequestOpenTimeSlot(int slotIDx, bool useDia)
    {
        Prompts.BeginWait();
        _openingRelicSlot = slotIDx;
        Server.ReqOpenTimeSlot((byte)(slotIDx + 1), useDia);
    }

    public static void ResOpenTimeSlot(List<ItemData> itemDatas, List<CostData> costDatas)
    {
        Prompts.EndWait();
        Bag.RemoveOpenRelic(_openingRelicSlot);
        if (RelicWindow is { } window)
            window.ShowRelicResult(itemDatas, costDatas);
        else
            ApplyOpened(itemDatas, costDatas);
        RefreshRelicBadge();
        RefreshBagBadge();
    }

    /// <returns>What came on top of what was held.</returns>
    public static List<CostSet> ApplyRelicReward(List<ItemData> items, List<CostData> costs)
    {
        var gains = ConvertToCostSetForUIResult(items, costs);
        updateCurrency(costs, XRL_ACTION_RELIC_IMMEDIATE_OPEN);
        ReceiveItemList(items);
        return gains;
    }

    public static void RefreshRelicBadge() =>
        WorldScreen.Menu?.SetBadge(
            WinID.Relic,
            BadgeState.Of(
                awaits: Bag.relicRegisterSlots.Exists(slot => slot is { ItemZParamID: > 0, RemainTime: <= 0 })
            )
        );
}
