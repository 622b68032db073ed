/*
 * Shows the icon of a goal's reward and its completion mark. SetInfo stores the reward's type and
 * parameter, and the tap handler, attached once, reads them at the moment of the tap, so a reused
 * slot opens the view of the reward it shows now.
 */
namespace ZV.UI;

/// <summary>The reward of a shopping goal.</summary>
public sealed class EventRewardSlot : Component
{
    private Picture _texture_icon = null!;
    private SceneObject _obj_complete = null!;
    private int _param;
    private int _rewardType;

    public void SetInfo(int param, int reward_type, string icon_name)
    {
        (_param, _rewardType) = (param, reward_type);
        _texture_icon.ShowIcon(icon_name);
    }

    public void SetCompleted(bool completed) => _obj_complete.SetActive(completed);

    public int GetRewardParam() => _param;

    protected override void OnCreate() =>
        SceneObject.OnTap(
            () =>
                ItemHelper.ShowSimpleView(
                    CurrencyContainer.ConvertToCurrencyType((CostType)_rewardType, _param),
                    _param,
                    1
                ),
            offset: false
        );
}
