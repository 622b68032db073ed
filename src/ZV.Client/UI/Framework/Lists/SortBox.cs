namespace ZV.UI;

/// <summary>A drop-down of sorts or filters. It reports a choice, and its owner does the sorting.</summary>
public abstract class SortBox<T> : Behaviour, IEscapeKeyListener
    where T : struct, Enum
{
    protected List<SortBoxRow<T>> _sortList = [];
    private SceneObject _backshield = null!;
    private SceneObject _currentSort = null!;
    private Label _currentLabel = null!;
    private SceneObject _buttonGroup = null!;
    private Action<T, int>? _sortTypeCallback;
    private EscapeListenerInfo? _escapeInfo;

    public void Init(IReadOnlyList<T> offered, T current, int order)
    {
        _sortList.Fill(offered, (row, type) => row.Init(type, type.Equals(current) ? order : 1, NameOf(type)));
        ShowCurrent(current);
    }

    public void Close() => SetOpen(false);

    public void OnTouchEscapeKey() => Close();

    public void SetCallback(Action<T, int>? callback) => _sortTypeCallback = callback;

    protected abstract string NameOf(T type);

    protected void ShowCurrent(T type)
    {
        _currentLabel.Text = NameOf(type);
        _sortList.ForEach(row => row.OnOff(row.GetItemSortType().Equals(type)));
    }

    protected virtual void SetOpen(bool open)
    {
        _backshield.SetActive(open);
        _buttonGroup.SetActive(open);
        BackKey.Hold(ref _escapeInfo, this, open);
    }

    protected override void OnCreate()
    {
        Close();
        _backshield.OnTap(Close, offset: false, sound: false);
        _currentSort.OnTap(() => SetOpen(!_buttonGroup.ActiveSelf));
        _sortList.ForEach(row => row.SetCallback(Choose));
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Close();
    }

    private void Choose(T type, int order)
    {
        ShowCurrent(type);
        Close();
        _sortTypeCallback?.Invoke(type, order);
    }
}
