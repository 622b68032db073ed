namespace ZV.UI;

/// <summary>The lesser and the greater awakening reward, with how many of each are waiting.</summary>
public sealed class WigHallOfHeroReward : Widget
{
    private List<Label> _labelRewards = [];
    private List<Label> _labelCounts = [];
    private List<BadgeItem> _BadgeItems = [];
    private List<SceneObject> _objButtons = [];

    public void UpdateUI(int rewardLowAmount, int rewardHighAmount)
    {
        foreach (var (i, amount) in new[] { rewardLowAmount, rewardHighAmount }.Index())
        {
            _labelCounts[i].Text = Formats.Grouped(amount);
            _objButtons[i].SetUsable(amount >= 1, ButtonFace.Accent, why: T_REFUSED_NOTHING_TO_TAKE);
            _BadgeItems[i].SetBadge(awaits: amount >= 1);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objButtons[0].OnTap(() => Logic.HallOfHero.ReqReceiveAwakenReward(1, 0));
        _objButtons[1].OnTap(() => Logic.HallOfHero.ReqReceiveAwakenReward(0, 1));
        foreach (
            var (label, itemID) in _labelRewards.Zip([
                SharedConstants.AWAKEN_REWARD_LOW_ITEM,
                SharedConstants.AWAKEN_REWARD_HIGH_ITEM,
            ])
        )
        {
            if (Design.GetData_Item(itemID) is null)
                Logger.error("각성 레벨 보상이 없는 아이템이다 : {0}", itemID);
            else
                label.Text = Names.Item(itemID);
        }
    }
}
