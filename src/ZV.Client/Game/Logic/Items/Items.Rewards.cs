using ZV.UI;

namespace ZV.Logic;

// How a reward shows in a slot.
public static partial class Items
{
    private const int DefaultDepth = -1;

    /// <summary>Fills a slot with a reward and lets a touch open its popup.</summary>
    public static void SetReward(
        ItemSlot destSlot,
        CostType costType,
        int rewardParam,
        int amount,
        bool firstreward = false,
        int fieldRaidDepth = DefaultDepth
    )
    {
        var currency = CurrencyContainer.ConvertToCurrencyType(costType, rewardParam);
        if (costType == CostType.CT_Item && Design.GetData_Item(rewardParam) is { } row)
            destSlot.SetInfo(row, amount, 0, 0, false);
        else if (costType != CostType.CT_Item && Enum.IsDefined(currency))
            destSlot.SetInfo(currency, amount);
        else
            return;

        var depth = fieldRaidDepth == DefaultDepth ? Constants.DEPTH_ITEM_TOOLTIP : fieldRaidDepth;
        destSlot.SetCallbackWhenTouch(_ => ItemHelper.ShowSimpleView(currency, rewardParam, amount, depth: depth));
    }

    public static void SetReward_OnlyIcon(ItemSlot destSlot, CostType costType, int rewardParam, int amount)
    {
        if (costType != CostType.CT_Item)
        {
            if (
                CurrencyContainer.ConvertToCurrencyType(costType, rewardParam) is var currency
                && Enum.IsDefined(currency)
            )
                destSlot.SetInfo(currency, amount);
        }
        else if (Design.GetData_Item(rewardParam) is { } row)
        {
            destSlot.SetIcon(row.IconName, false);
            destSlot.SetGrade(row.Grade, 0);
        }
    }
}
