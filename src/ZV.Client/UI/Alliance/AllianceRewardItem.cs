/*
 * Shows a class with its description and fills a fixed set of icon and amount pairs from the
 * class's reward group. Draw picks and orders the rewards, and Show fills or blanks one pair.
 */
namespace ZV.UI;

/// <summary>A class of the realm, and the currencies that it earns.</summary>
public sealed class AllianceRewardItem : RecordCell<AllianceRewardCellData>
{
    private Picture levelIcon = null!;
    private Label levelName = null!;
    private Label desc = null!;
    private List<Picture> _rewardIcon = [];
    private List<Label> _rewardLabel = [];

    protected override void Draw(AllianceRewardCellData line)
    {
        RealmStanding.ShowClass(Design.GetData_AllianceClasses(line.ClassZParamID), levelIcon, levelName);
        desc.Text = line.Desc;
        var rewards = RewardRows
            .Of(line.RewardGroupInfo)
            .Where(row => row.RewardDisplay == 1)
            .OrderBy(row => row.Index)
            .ToList();
        // The number of icons sets the limit. With three icons and two rewards the third pair gets
        // null and is blanked, while a fourth reward would not be shown. Both lists must be
        // equally long.
        for (var i = 0; i < _rewardIcon.Count; i++)
            Show(_rewardIcon[i], _rewardLabel[i], rewards.ElementAtOrDefault(i));
    }

    private static void Show(Picture icon, Label amount, Data_RewardGroupInfo? reward)
    {
        (icon.Enabled, amount.Text) = (false, "");
        if (reward is null)
            return;
        // A reward that is no currency is logged, and its pair stays blank from the reset above.
        if (CurrencyContainer.GetCostTypeInfo((CostType)reward.RewardType, reward.RewardParam) is { } currency)
        {
            icon.ShowIcon(currency.Icon);
            icon.Enabled = true;
            amount.Text = Formats.Grouped(reward.RewardMax);
        }
        else
        {
            Logger.error("AllianceRewardItem, 설정한 보상이 재화가 아니다, {0}", (CostType)reward.RewardType);
        }
    }
}
