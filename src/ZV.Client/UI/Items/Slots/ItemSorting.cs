namespace ZV.UI;

/// <summary>The sort box of an item list. It reports a choice, and the owner does the sorting.</summary>
public sealed class ItemSorting : Behaviour
{
    public Action<ItemSortType, int>? sortTypeCallback;
    private SceneObject _backshield = null!;
    private SceneObject _currentSort = null!;
    private Label _currentLabel = null!;
    private SceneObject _buttonGroup = null!;
    private List<ItemSortingButton> _sortList = [];

    public void Init(List<ItemSortType> offered, ItemSortType current, int order)
    {
        foreach (var (i, button) in _sortList.Index())
        {
            button.SetShown(i < offered.Count);
            if (i < offered.Count)
                button.Init(offered[i], offered[i] == current ? order : 1, NameOf(offered[i]), offered[i] == current);
        }

        _currentLabel.Text = NameOf(current);
    }

    public void Close() => SetOpen(false);

    public void SetCallback(Action<ItemSortType, int>? callback) => sortTypeCallback = callback;

    protected override void OnCreate()
    {
        Close();
        _backshield.OnTap(Close, offset: false, sound: false);
        _currentSort.OnTap(() => SetOpen(!_buttonGroup.ActiveSelf));
        _sortList.ForEach(button => button.SetCallback(Choose));
    }

    private static string NameOf(ItemSortType type) => TextOf(type) is { } text ? text.Text() : "모르는 타입";

    private static _ID_TextTable? TextOf(ItemSortType type) =>
        type switch
        {
            ItemSortType.Grade => T_WINDOW_BAG_SORT_GRADE,
            ItemSortType.Name => T_WINDOW_BAG_SORT_NAME,
            ItemSortType.Stat => T_WINDOW_BAG_SORT_BATTLEPOWER,
            ItemSortType.Set => T_WINDOW_BAG_SORT_SET,
            ItemSortType.Basic => T_WINDOW_BAG_SORT_BASIC,
            ItemSortType.Jewelry => T_WINDOW_BAG_SORT_Jewelry,
            ItemSortType.Weapon => T_WINDOW_BAG_SORT_EQUIP_WEA,
            ItemSortType.Armor => T_WINDOW_BAG_SORT_EQUIP_ARM,
            ItemSortType.OptionCount => T_WINDOW_TALISMAN_SORT_OPTION_COUNT,
            ItemSortType.TalismanSize => T_WINDOW_TALISMAN_SORT_SIZE,
            _ => null,
        };

    private void SetOpen(bool open)
    {
        _backshield.SetActive(open);
        _buttonGroup.SetActive(open);
    }

    private void Choose(ItemSortType type, int order)
    {
        _currentLabel.Text = NameOf(type);
        _sortList.FindAll(button => button.GetItemSortType() != type).ForEach(button => button.OFF());
        Close();
        sortTypeCallback?.Invoke(type, order);
    }
}
