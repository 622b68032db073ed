/*
 * Shows a reward's name and icon and counts its amount up. SetReward must come first, since it
 * gives the counter its target; then the owner sets the speed, starts the count and completes it.
 * A tap on the icon describes the reward.
 */
namespace ZV.UI;

/// <summary>One reward in the result of a match in the arena.</summary>
public sealed class ArenaResultRewardInfo : Behaviour
{
    private Label _rewardName = null!;
    private AutoIncreaseNumber _rewardAmount = null!;
    private Picture _textureRewardIcon = null!;
    /// <summary>
    /// One object is reused: SetReward changes its id, and the tap handler reads it at the time of
    /// the tap.
    /// </summary>
    private readonly Shared.ItemData _newItemData = new() { ItemStack = 1 };

    public void SetReward(string name, int amount, string textureName, int rewardParam)
    {
        (_rewardName.Text, _newItemData.ZParamID) = (name, rewardParam);
        _rewardAmount.SetData(amount, PvpLook.CountSeconds);
        _textureRewardIcon.ShowIcon(textureName);
    }

    public void SetRewardNumberIncreasSpeed(float seconds) => _rewardAmount.SetSpeed(seconds);

    public void IncreaseRewardNumber() => _rewardAmount.Increase();

    public void SetComplete() => _rewardAmount.SetComplete();

    protected override void OnCreate() =>
        _textureRewardIcon.SceneObject.OnTap(
            () => PvpLook.Describe(_newItemData, GetComponentInParent<Panel>()!),
            offset: false
        );
}
