/*
 * Lays out seven daily slots in two grids and holds them as one list in day order. OnCreate builds
 * them, and the public methods pass titles, the claimable day and the finished claim on to them,
 * finding a slot by its Index, which is the day from 1 to 7.
 */
namespace ZV.UI;

/// <summary>A week of rewards, four above three.</summary>
public sealed class WigWeekly : WigEvents
{
    private const int UpperDays = 4;
    private EventSlot _prefab_slot = null!;
    private Grid _grid_up = null!;
    private Grid _grid_down = null!;
    private Label _title = null!;
    private Label _desc = null!;

    [Runtime]
    private List<EventSlot> _slots = [];

    public void SetInfo(string title, string desc) => (_title.Text, _desc.Text) = (title, desc);

    /// <summary>
    /// An index that matches no day leaves no slot claimable. The callback goes to all slots, but
    /// EventSlot drops it for those that are not current.
    /// </summary>
    public void SetCurrent(int index, Action<int>? callback) =>
        _slots.ForEach(slot => slot.SetCurrent(slot.Index == index, callback));

    public void ShowRewardCompleted(int index) => _slots.Find(slot => slot.Index == index)?.ShowRewardCompleted();

    protected override void OnCreate()
    {
        base.OnCreate();
        _slots = [.. CreateDays(_grid_up, 1, UpperDays), .. CreateDays(_grid_down, UpperDays + 1, Utility.DaysPerWeek)];
    }

    /// <summary>
    /// Both ends are included: 5 to 7 gives 7 - 5 + 1 = 3 slots. Names count from 0 while Index
    /// counts from 1, so day 5 is weekly_slot_4.
    /// </summary>
    private List<EventSlot> CreateDays(Grid grid, int first, int last) =>
        grid.Fill(
            _prefab_slot,
            Enumerable.Range(first, last - first + 1),
            (slot, day) =>
            {
                (slot.SceneObject.Name, slot.Index) = ($"weekly_slot_{day - 1}", day);
                slot.SetTime($"{day}");
                slot.SetSpriteBack(day == Utility.DaysPerWeek ? "box_back_2" : "box_back_1");
            }
        );
}
