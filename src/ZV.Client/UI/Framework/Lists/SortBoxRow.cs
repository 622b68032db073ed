namespace ZV.UI;

/// <summary>One choice of a sort box.</summary>
/// <param name="reverses">Choosing it again turns the order round.</param>
public abstract class SortBoxRow<T>(bool reverses) : Behaviour
    where T : struct, Enum
{
    private Label _sortName = null!;
    private Sprite? _mark = null;
    private bool _isNow;
    private T _type;
    private int _order = 1;
    private Action<T, int>? _sortTypeCallback;

    public void Init(T type, int order, string name) => (_type, _order, _sortName.Text) = (type, order, name);

    public T GetItemSortType() => _type;

    public void SetCallback(Action<T, int>? callback) => _sortTypeCallback = callback;

    public void OnOff(bool on)
    {
        _isNow = on;
        _mark?.Enabled = on;
    }

    protected override void OnCreate() =>
        SceneObject.OnTap(() =>
        {
            if (reverses && _isNow)
                _order = -_order;
            _sortTypeCallback?.Invoke(_type, _order);
        });
}
