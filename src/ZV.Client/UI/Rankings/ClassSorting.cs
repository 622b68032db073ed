using Category = ZParam3.ZParamData_Ziv.DropDown_Category;

namespace ZV.UI;

/// <summary>A list's filter, and the order that goes with it.</summary>
public sealed record ClassSortType(Category Type, int Order)
{
    public Category Type { get; set; } = Type;
    public int Order { get; set; } = Order;
}

/// <summary>A drop-down that filters a list by realm or by class.</summary>
public sealed class ClassSorting : Component
{
    private const int _onceHeight = 36;
    private const int BoxPadding = 4;

    private SceneObject _backshield = null!;
    private SceneObject _currentSort = null!;
    private SceneObject _buttonGroup = null!;
    private Sprite _moveMark = null!;
    private Sprite? SortBoxBackGround = null;
    private List<ClassSortingButton> _sortList = [];
    private Action<Category, int>? _sortTypeCallback;

    public void Init(IReadOnlyList<Category> categories, Category current, int order)
    {
        foreach (var (index, row) in _sortList.Index())
            row.SetShown(index < categories.Count);
        foreach (var (row, category) in _sortList.Zip(categories))
            row.Init(category, category == current ? order : 1, NameOf(category), category == current);
        SetCurrentSort(current);
    }

    public void SetCurrentSort(Category category, int order = 1)
    {
        _currentSort.GetComponentInChildren<Label>(includeInactive: true)?.Text = NameOf(category);
        _sortList.ForEach(row => row.OnOff(row.GetItemSortType() == category));
        Close();
    }

    public void SetCallback(Action<Category, int>? callback) => _sortTypeCallback = callback;

    /// <summary>Keeps only the first rows, or restores them all.</summary>
    public void ChangeBoxLayOut(int visibleCount, bool restore)
    {
        var count = restore ? _sortList.Count : visibleCount;
        foreach (var (index, row) in _sortList.Index())
            row.SetShown(index < count);
        SortBoxBackGround?.Height = count * _onceHeight + BoxPadding;
    }

    public void Close() => SetOpen(false);

    protected override void OnCreate()
    {
        Close();
        _backshield.OnTap(Close, sound: false);
        _currentSort.OnTap(() => SetOpen(!_buttonGroup.ActiveSelf));
        _sortList.ForEach(row => row.SetCallback(OnChosen));
    }

    private static string NameOf(Category category) =>
        category switch
        {
            Category.RDC_ALL => T_SORT_ALL_CLASSES.Text(),
            Category.RDC_AEGIS => T_COMMON_ALLIANCE_VEVOR.Text(),
            Category.RDC_BIDENT => T_COMMON_ALLIANCE_DEDARA.Text(),
            Category.RDC_WARRIOR => T_COMMON_WARRIOR.Text(),
            Category.RDC_ASSASSIN => T_COMMON_ASSASSIN.Text(),
            Category.RDC_MAGE => T_COMMON_MAGE.Text(),
            Category.RDC_GUNSLINGER => T_COMMON_GUNSLINGER.Text(),
            _ => "Loading",
        };

    private void SetOpen(bool open)
    {
        _backshield.SetActive(open);
        _buttonGroup.SetActive(open);
        _moveMark.Flip = open ? Flip.None : Flip.Vertical;
    }

    private void OnChosen(Category category, int order)
    {
        SetCurrentSort(category, order);
        _sortTypeCallback?.Invoke(category, order);
    }
}
