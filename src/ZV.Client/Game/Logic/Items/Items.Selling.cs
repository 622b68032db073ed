using Shared;
using ZV.UI;

namespace ZV.Logic;

public static partial class Items
{
    /// <summary>What a sale of many items has still to send.</summary>
    private static List<long> _remainItemList = [];
    private static int _soldCount;

    public static void RequestSellItem(long sell_item_idx, int sell_item_stack, byte npc_zparam_id)
    {
        var item = Bag.GetItemByIdx(sell_item_idx);
        XRLLog.Item(item, XRL_ACTION_ITEM_SELL, -sell_item_stack);
        if (item is null)
            return;

        if (item.MaxStackCount == 1)
        {
            RequestMultiSellItem([sell_item_idx], npc_zparam_id);
            return;
        }
        Prompts.BeginWait();
        _soldCount = 0;
        Server.ReqSellItem(sell_item_idx, sell_item_stack, npc_zparam_id);
    }

    /// <summary>Sells in parts; the gold and the windows follow the last one.</summary>
    public static void RequestMultiSellItem(List<long> sell_item_idx_list, byte npc_zparam_id)
    {
        if (sell_item_idx_list.Count == 0)
            return;

        _soldCount = 0;
        SellNextPart(sell_item_idx_list, npc_zparam_id);
    }

    public static void ReceiveMultiSellItem(int totalGold, List<ItemData> delete_item_idxs)
    {
        var isLastPart = _remainItemList.Count == 0;
        ReceiveSellItem(totalGold, delete_item_idxs, refreshUI: isLastPart);
        if (!isLastPart)
            SellNextPart(_remainItemList, 0);
    }

    public static void ReceiveSellItem(int totalGold, List<ItemData> update_item_list, bool refreshUI = true)
    {
        Prompts.EndWait();
        ApplySpent(update_item_list);
        _soldCount += update_item_list.Count;
        if (!refreshUI)
            return;

        var gain = totalGold - Holdings.Gold;
        SetCurrency(CurrencyType.Gold, totalGold, XRL_ACTION_ITEM_SELL);
        DetailPopups.CloseAll();
        switch (WorldScreen.TopWindow)
        {
            case WinBag bag:
                bag.CompleteSellMessageBox(gain, _soldCount);
                bag.ClearItemSell();
                break;
            case WinRelic relics:
                relics.CompleteSellMessageBox(gain, _soldCount);
                break;
            case WinJewellery jewels:
                jewels.CompleteSellMessageBox(gain, _soldCount);
                break;
        }
        _soldCount = 0;
    }

    private static void SellNextPart(List<long> itemIdxs, byte npc)
    {
        Prompts.BeginWait();
        ItemHelper.DevideItemListForRequest(itemIdxs, out var part, out _remainItemList);
        Server.ReqMultiSellItem(part, npc);
    }
}
