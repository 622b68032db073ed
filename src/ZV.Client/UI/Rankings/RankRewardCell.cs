/*
 * Gives reward rows their common drawing: a place or a range of places, and what it earns. A
 * currency uses an icon and an amount, an item uses a slot and a name. Both protected reward
 * methods hide these four nodes before anything is shown, so a reused row keeps nothing of its
 * last record.
 */
namespace ZV.UI;

/// <summary>A place in a ranking, or a range of places, with a currency or an item that it earns.</summary>
public abstract class RankRewardCell<T> : RecordCell<T>
    where T : IReuseCellData
{
    protected const int SPRITE_RANK_MAX = 3;

    private Sprite _rankIcon = null!;
    private Label _rankLabel = null!;
    private Picture _currencyIcon = null!;
    private Label _currencyValue = null!;
    private ItemSlot _itemSlot = null!;
    private Label _itemName = null!;

    /// <param name="medal">1 to 3 show a medal in place of the text.</param>
    protected void ShowPlace(int medal, string text) => _rankIcon.ShowPlace(_rankLabel, medal, text);

    /// <summary>
    /// 2 to 2 is drawn as place 2; 4 to 10 passes medal 0 and the text "4 - 10".
    /// </summary>
    protected void ShowPlaces(int first, int last)
    {
        if (first == last)
            ShowPlace(first, $"{first}");
        else
            ShowPlace(0, $"{first} - {last}");
    }

    /// <summary>
    /// One currency and one item can stand together, since they use different nodes; a second
    /// reward of the same sort replaces the first. An id without a row is logged and the rest are
    /// still shown.
    /// </summary>
    protected void ShowRewards(params int[] rewardIDs)
    {
        HideRewards();
        foreach (var id in rewardIDs)
        {
            if (Design.GetData_RewardGroupInfo(id) is { } row)
                Show((CostType)row.RewardType, row.RewardParam, row.RewardMax);
            else
                Logger.error("A ranking's reward has no row: {0}", id);
        }
    }

    protected void ShowReward(CostType type, int param, int amount)
    {
        HideRewards();
        Show(type, param, amount);
    }

    private void HideRewards()
    {
        foreach (var part in (Component[])[_currencyIcon, _currencyValue, _itemSlot, _itemName])
            part.SetShown(false);
    }

    private void Show(CostType type, int param, int amount)
    {
        if (type == CostType.CT_Item && Design.GetData_Item(param) is not null)
        {
            _itemSlot.SetShown(true);
            _itemSlot.ShowReward(type, param);
            _itemName.Show(Names.Item(param));
        }
        else if (type != CostType.CT_Item && CurrencyContainer.GetCostTypeInfo(type, param) is { } currency)
        {
            // Items are excluded from this branch, so one without design data ends in the error
            // below.
            _currencyIcon.ShowOrHide(currency.Icon);
            _currencyValue.Show(Formats.Grouped(amount));
        }
        else
        {
            Logger.error("A ranking's reward cannot be shown: {0} {1}", type, param);
        }
    }
}
