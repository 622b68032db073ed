namespace ZV.UI;

/// <summary>A count with buttons for less and more, and in most layouts for the least and the most.</summary>
public class WigCounter : Widget
{
    private SceneObject _btnMinus = null!;
    private SceneObject _btnPlus = null!;
    private SceneObject? _btnMin = null;
    private SceneObject? _btnMax = null;
    private Label? _lblValue = null;

    private int _cur_count = 1;
    private int _min_count = 1;
    private int _max_count = 5;
    private Action<int>? _callback_count_change;

    /// <summary>How far one touch goes.</summary>
    public int Step { get; set; } = 1;

    /// <summary>What the buttons say once they go no further.</summary>
    public _ID_TextTable WhyNoLess { get; set; } = T_REFUSED_NO_FURTHER;
    public _ID_TextTable WhyNoMore { get; set; } = T_REFUSED_NO_FURTHER;

    /// <summary>Where the button for the most leads.</summary>
    protected virtual int MaxCount => _max_count;

    public void Input_Data(int min_count, int max_count, Action<int>? callback_count_change)
    {
        SetOnClickBtnCallback(callback_count_change);
        Set_MinMax(min_count, max_count, _cur_count);
    }

    public void SetOnClickBtnCallback(Action<int>? callback) => _callback_count_change = callback;

    /// <summary>Where the bounds cross, the maximum wins.</summary>
    public void Set_MinMax(int min, int max, int cur_count)
    {
        (_min_count, _max_count) = (min, max);
        Choose(cur_count);
    }

    /// <summary>Either way the counter rests at zero, greyed, until it is given bounds again.</summary>
    public void UpdateEnable(bool is_enable) => Set_MinMax(0, 0, 0);

    public int GetCount() => _cur_count;

    /// <summary>Keeps to the bounds, and tells the owner.</summary>
    public void Choose(int count)
    {
        SetCount(Math.Min(Math.Max(count, _min_count), _max_count));
        _callback_count_change?.Invoke(_cur_count);
    }

    /// <summary>Only shows a count, as one that another control has chosen.</summary>
    public void SetCount(int count)
    {
        _cur_count = count;
        _lblValue?.Text = $"{count}";
        _btnMinus.SetUsable(count > _min_count, why: WhyNoLess);
        _btnMin?.SetUsable(count > _min_count, why: WhyNoLess);
        _btnPlus.SetUsable(count < _max_count, why: WhyNoMore);
        _btnMax?.SetUsable(count < _max_count || count != MaxCount, why: WhyNoMore);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnMinus.OnTap(() => Choose(_cur_count - Step));
        _btnPlus.OnTap(() => Choose(_cur_count + Step));
        _btnMin?.OnTap(() => Choose(_min_count));
        _btnMax?.OnTap(() => Choose(MaxCount));
    }
}
