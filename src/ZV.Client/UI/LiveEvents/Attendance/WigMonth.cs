/*
 * Shows up to 28 check-in rewards and lets the player claim the next one. OnCreate builds the
 * slots, numbered from 1, and Refresh fills them from the attendance record; a claim sends the
 * request and then stamps its slot.
 */
namespace ZV.UI;

/// <summary>A calendar of check-in rewards.</summary>
public sealed class WigMonth : WigEvents
{
    private const int ATTEND_MAX_COUNT = 28;
    private EventSlot _prefab_slot = null!;
    private Grid _grid = null!;

    [Runtime]
    private List<EventSlot> _slots = [];

    public int SlotCount() => _slots.Count;

    public override void Refresh(bool initTab)
    {
        var record = Me.EventContainer.GetAttendData(Type) ?? new();
        foreach (var slot in _slots)
        {
            var reward = Logic.Events.AttendanceReward(Type, slot.Index);
            // Days for which the event has no reward are hidden, so a shorter calendar uses the
            // same 28 slots.
            slot.SetShown(reward is not null);
            if (reward is not var (type, param, amount))
                continue;

            slot.SetReward(type, param, amount, slot.Index <= record.AttendCount);
            // With AttendCount 5, days 1 to 5 are stamped and day 6 is claimable if AttendAble is
            // set; otherwise no day is.
            slot.SetCurrent(
                record.AttendAble && slot.Index == record.AttendCount + 1,
                _ => Logic.Events.ReqReceiveEventAttendReward(Type, AfterClaim(() => slot.ShowRewardCompleted()))
            );
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _slots = _grid.Fill(
            _prefab_slot,
            Enumerable.Range(1, ATTEND_MAX_COUNT),
            (slot, day) =>
            {
                (slot.SceneObject.Name, slot.Index) = ($"month_slot_{day - 1}", day);
                slot.SetTime($"{day}");
                slot.SetHighlight(day % Utility.DaysPerWeek == 0);
                slot.SetFXName("FX_UI_Daily", "FX_UI_Daily_02", "FX_UI_Daily_03");
            }
        );
    }
}
