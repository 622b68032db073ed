/*
 * Shows the one reward for time away and claims it. Refresh reads the earned index and the
 * received flag, sets the slot up and picks the text; a claim ends in ShowRewardCompleted, which
 * changes the text once the stamp is on.
 */
namespace ZV.UI;

/// <summary>The reward for having been away.</summary>
public sealed class WigOffline : WigEvents
{
    private EventSlot _slot = null!;
    private Label _label = null!;

    public override void Refresh(bool initTab)
    {
        var isEarned = Me.EventContainer.OfflineRewardIndex != 0;
        var isReceived = isEarned && Me.EventContainer.IsReceiveOfflineReward;
        // Index 0 means that nothing is earned; row 1 is then shown as a preview that cannot be
        // claimed.
        _slot.Index = isEarned ? Me.EventContainer.OfflineRewardIndex : 1;
        if (Design.GetData_EventOffline(_slot.Index) is not { } row)
            return;

        _slot.SetFXName("FX_UI_RestReward", "FX_UI_RestReward_Loop");
        _slot.SetReward(row.RewardType, row.RewardParam, row.RewardAmount, isReceived);
        _slot.SetCurrent(
            isEarned && !isReceived,
            index => Logic.Events.ReqReceiveEventOfflineReward(index, AfterClaim(ShowRewardCompleted))
        );
        SetLabel(isReceived, _slot.Index);
    }

    public void SetLabel(bool complete, int index)
    {
        _label.Text = (complete ? T_WINDOW_EVENT_OFFLINE_REWARD_RECEIVE : T_WINDOW_EVENT_OFFLINE_REWARD).Text(index);
        // Must come after SetReward, which turns the amount on again.
        _slot.ActiveAmount(!complete);
    }

    public void ShowRewardCompleted() => _slot.ShowRewardCompleted(() => SetLabel(true, _slot.Index));
}
