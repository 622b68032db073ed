/*
 * Shows rewards for connected time, one slot per row of the table. A touch on any claimable slot
 * makes Claim request all due steps at once, and ShowRewardCompleted then stamps the same steps
 * one after another.
 */
namespace ZV.UI;

/// <summary>Rewards for time played; one touch claims all that are due.</summary>
public sealed class WigTime : WigEvents
{
    private const float StampInterval = 0.3f;
    private List<EventSlot> _slot_list = [];

    public override void Refresh(bool initTab)
    {
        foreach (var slot in _slot_list)
        {
            var row = Design.GetData_ConnectedTimeReward(slot.Index);
            slot.SetShown(row is not null);
            if (row is null)
                continue;

            // Null means the step is not reached yet: the slot is neither stamped nor claimable.
            var reached = Me.EventContainer.GetTimeData(row.Index);
            slot.SetReward(row.RewardType, row.RewardParam, row.RewardAmount, reached is { Rewarded: true });
            slot.SetTime(TextInfo.ConnectedTimeReward.Desc.Of(row.Index));
            slot.SetCurrent(reached is { Rewarded: false }, _ => Claim());
        }
    }

    public void ShowRewardCompleted(List<int> indexList)
    {
        // Filtering before Index makes turn count the claimed slots alone. For slots 2 and 4 the
        // flashes start at 0 and 0.3 seconds.
        foreach (var (turn, slot) in _slot_list.Where(slot => indexList.Contains(slot.Index)).Index())
        {
            // Ends every claimed slot's current state at once, so one still waiting for its flash
            // cannot send a new claim.
            slot.SetCurrent(false, null);
            // The slot may be destroyed during the wait; OrNull then skips it.
            CallLater(turn * StampInterval, () => slot.OrNull()?.ShowRewardCompleted());
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, slot) in _slot_list.Index())
        {
            slot.Index = i + 1;
            slot.SetSpriteBack(slot == _slot_list[^1] ? "box_back_2" : "box_back_1");
            slot.SetFXName("FX_UI_Daily_Card_Flare", "FX_UI_Daily_Card", "FX_UI_Daily_Card_02");
        }
    }

    private void Claim()
    {
        List<int> due =
        [
            .. Me.EventContainer.GetConnectedTimeDataList().Where(step => !step.Rewarded).Select(step => step.Index),
        ];
        Logic.Events.ReqReceiveConnectedTimeReward(due, AfterClaim(() => ShowRewardCompleted(due)));
    }
}
