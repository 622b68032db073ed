/*
 * Lists what each rank earns in the great battle. The lines are built when the popup is created,
 * from the MVP reward rows of this battle sorted by rank. Closing resets the scroll position, so
 * the list does not reopen halfway down.
 */
namespace ZV.UI;

/// <summary>How points are scored in the great battle, and what the best players earn.</summary>
public sealed class WigHeadBattleScoreInfoPopup : Popup
{
    private WigHeadBattleMVPRewardListItem _rewardListItem = null!;
    private SceneObject _btnClose = null!;
    private Grid _rewardGrid = null!;
    private ScrollView _scrollview = null!;

    public override void Close()
    {
        _scrollview.ResetPosition();
        base.Close();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnClose.OnTap(Close);
        _rewardGrid.Fill(
            _rewardListItem,
            Design
                .GetAllData_RVRMVPReward()
                .Values.Where(row => row.RVRReward == (int)_ID_RVRReward.RVR_Reward_GreatBattle)
                .OrderBy(row => row.Rank),
            (line, reward) =>
            {
                line.SetRank(reward.Rank);
                // A null item stands for coins. The second entry follows only when the row's item
                // is found.
                line.SetReward(null, reward.RewardCoin);
                if (Design.GetData_Item(reward.RewardItemID) is { } item)
                    line.SetReward(item, reward.RewardItemAmount);
                line.Reposition();
            }
        );
    }
}
