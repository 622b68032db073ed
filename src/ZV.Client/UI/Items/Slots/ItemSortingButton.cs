namespace ZV.UI;

/// <summary>One choice of a sort box. Choosing it again turns the order round.</summary>
public sealed class ItemSortingButton : Behaviour
{
    private Label _sortName = null!;
    private bool _isNow;
    private ItemSortType _type = ItemSortType.Basic;
    private int _order = 1;
    private Action<ItemSortType, int>? _sortTypeCallback;

    public void Init(ItemSortType type, int order, string name, bool current) =>
        (_type, _order, _sortName.Text, _isNow) = (type, order, name, current);

    public void OFF() => _isNow = false;

    public ItemSortType GetItemSortType() => _type;

    public void SetCallback(Action<ItemSortType, int>? callback) => _sortTypeCallback = callback;

    protected override void OnCreate() =>
        SceneObject.OnTap(() =>
        {
            (_order, _isNow) = (_isNow ? -_order : _order, true);
            _sortTypeCallback?.Invoke(_type, _order);
        });
}
