/*
 * Draws a ranking's place and its reward for the cells derived from it. A subclass calls ShowPlace
 * for the medal or text and ShowRewards with the reward ids, each of which TryShow turns into
 * either the currency parts or the item parts.
 */
namespace ZV.UI;

/// <summary>A place in a ranking, with a currency or an item that it earns.</summary>
public abstract class GuildRewardCell<T> : RecordCell<T>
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

    protected void ShowRewards(params int[] rewardIDs)
    {
        // A cell is drawn again for other rows, so the parts of the former reward are hidden
        // first.
        foreach (var part in (Component[])[_currencyIcon, _currencyValue, _itemSlot, _itemName])
            part.SetShown(false);
        // There is one place for a currency and one for an item, so of two rewards of the same
        // kind the later one stays.
        foreach (var id in rewardIDs)
        {
            if (Design.GetData_RewardGroupInfo(id) is not { } reward || !TryShow(reward))
                Logger.error("A guild ranking's reward cannot be shown: {0}", id);
        }
    }

    private bool TryShow(Data_RewardGroupInfo reward)
    {
        var type = (CostType)reward.RewardType;
        if (type != CostType.CT_Item)
        {
            _currencyIcon.ShowOrHide(CurrencyContainer.GetCostTypeInfo(type, reward.RewardParam)?.Icon);
            _currencyValue.Show(Formats.Grouped(reward.RewardMax));
            // A currency without a visible icon counts as not shown, which makes ShowRewards log
            // its id.
            return _currencyIcon.IsShown();
        }
        if (Design.GetData_Item(reward.RewardParam) is null)
            return false;

        _itemSlot.SetShown(true);
        _itemSlot.ShowReward(reward);
        _itemName.Show(Names.Item(reward.RewardParam));
        return true;
    }
}
