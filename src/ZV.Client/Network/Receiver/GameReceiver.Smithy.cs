using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Res_ItemRandomOptionSelectChange(
        ItemOptionChangeMessage message,
        List<ItemData> items,
        List<CostData> costs,
        ItemOptionData changedOption
    )
    {
        ResponseLock.Unlock(Common.Res_ItemRandomOptionSelectChange);
        Logic.Items.Res_ItemRandomOptionSelectChange(message, items, costs, changedOption);
    }

    public void ResPromotionItem(List<ItemData> itemDatas, List<CostData> costDatas)
    {
        ResponseLock.Unlock(Common.Res_PromotionItem);
        Logic.Items.ReceiveItemPromotion(itemDatas, costDatas);
    }

    public void ResBreakItemlimit(bool result, List<ItemData> itemDatas, List<CostData> costDatas)
    {
        ResponseLock.Unlock(Common.Res_BreakItemlimit);
        Logic.Items.ResBreakItemlimit(result, itemDatas, costDatas);
    }

    public void ResSuccessionItem(List<ItemData> itemDatas, List<CostData> costDatas)
    {
        ResponseLock.Unlock(Common.Res_SuccessionItem);
        Logic.Items.ReceiveSuccessionItem(itemDatas, costDatas);
    }

    public void Res_SuccessionExtraItem(List<ItemData> itemDatas, List<CostData> costDatas)
    {
        ResponseLock.Unlock(Common.Res_SuccessionExtraItem);
        Logic.Items.ReceiveSuccessionItem(itemDatas, costDatas);
    }

    public void Res_GrowthItem(GrowthItemMessage message, List<ItemData> itemDatas, List<CostData> costDatas)
    {
        ResponseLock.Unlock(Common.Res_GrowthItem);
        Logic.Items.Res_GrowthItem(message, itemDatas, costDatas);
    }

    public void Res_ItemRandomOptionAllChange(
        ItemOptionChangeMessage message,
        List<ItemData> items,
        List<CostData> costDatas
    )
    {
        ResponseLock.Unlock(Common.Res_ItemRandomOptionAllChange);
        Logic.Items.Res_ItemRandomOptionAllChange(message, items, costDatas);
    }
}
