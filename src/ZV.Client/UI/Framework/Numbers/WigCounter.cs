namespace ZV.UI;

/// <summary>A count with buttons for less, more, least and most.</summary>
public sealed class WigCounter : Widget
{
    private SceneObject _btnMinus = null!;
    private SceneObject _btnPlus = null!;
    private SceneObject _btnMin = null!;
    private SceneObject _btnMax = null!;
    private Label _lblValue = null!;

    private int _cur_count = 1;
    private int _min_count = 1;
    private int _max_count = 5;
    private Action<int>? _callback_count_change;

    public void Input_Data(int min_count, int max_count, Action<int>? callback_count_change)
    {
        _callback_count_change = callback_count_change;
        Set_MinMax(min_count, max_count, _cur_count);
    }

    public void Set_MinMax(int min, int max, int cur_count)
    {
        (_min_count, _max_count) = (min, max);
        SetCount(cur_count);
    }

    /// <summary>Either way the counter rests at zero, greyed, until it is given bounds again.</summary>
    public void UpdateEnable(bool is_enable) => Set_MinMax(0, 0, 0);

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnMinus.OnTap(() => SetCount(_cur_count - 1));
        _btnPlus.OnTap(() => SetCount(_cur_count + 1));
        _btnMin.OnTap(() => SetCount(_min_count));
        _btnMax.OnTap(() => SetCount(_max_count));
    }

    private static void Enable(bool enabled, params SceneObject[] buttons) =>
        Array.ForEach(buttons, button => button.SetSteps(enabled));

    // Where the bounds cross, the maximum wins.
    private void SetCount(int count)
    {
        _cur_count = Math.Min(Math.Max(count, _min_count), _max_count);
        Enable(_cur_count > _min_count, _btnMinus, _btnMin);
        Enable(_cur_count < _max_count, _btnPlus, _btnMax);
        _callback_count_change?.Invoke(_cur_count);
        _lblValue.Text = $"{_cur_count}";
    }
}
