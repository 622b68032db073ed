namespace ZV.UI;

/// <summary>A week of rewards, four above three.</summary>
public sealed class WigWeekly : WigEvents
{
    private const int UpperDays = 4;
    private SceneObject _prefab_slot = null!;
    private Grid _grid_up = null!;
    private Grid _grid_down = null!;
    private Label _title = null!;
    private Label _desc = null!;

    [Runtime]
    private readonly List<EventSlot> _slots = [];

    public void SetInfo(string title, string desc) => (_title.Text, _desc.Text) = (title, desc);

    public void SetCurrent(int index, Action<int>? callback) =>
        _slots.ForEach(slot => slot.SetCurrent(slot.Index == index, callback));

    public void ShowRewardCompleted(int index) => _slots.Find(slot => slot.Index == index)?.ShowRewardCompleted();

    protected override void OnCreate()
    {
        base.OnCreate();
        for (var day = 1; day <= Utility.DaysPerWeek; day++)
        {
            var slot = _prefab_slot.CopyAs<EventSlot>((day <= UpperDays ? _grid_up : _grid_down).Transform);
            (slot.SceneObject.Name, slot.Index) = ($"weekly_slot_{day - 1}", day);
            slot.SetTime($"{day}");
            slot.SetSpriteBack(day == Utility.DaysPerWeek ? "box_back_2" : "box_back_1");
            _slots.Add(slot);
        }
        _grid_up.Reposition();
        _grid_down.Reposition();
    }
}
