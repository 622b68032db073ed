using Category = ZParam3.ZParamData_Ziv.DropDown_Category;

namespace ZV.UI;

/// <summary>A list's filter, and the order that goes with it.</summary>
public sealed record ClassSortType(Category Type, int Order)
{
    public Category Type { get; set; } = Type;
    public int Order { get; set; } = Order;
}

/// <summary>A drop-down that filters a list by realm or by class.</summary>
public sealed class ClassSorting : SortBox<Category>
{
    private const int _onceHeight = 36;
    private const int BoxPadding = 4;

    private Sprite _moveMark = null!;
    private Sprite? SortBoxBackGround = null;

    public void SetCurrentSort(Category category)
    {
        ShowCurrent(category);
        Close();
    }

    /// <summary>Keeps only the first rows, or restores them all.</summary>
    public void ChangeBoxLayOut(int visibleCount, bool restore)
    {
        var count = restore ? _sortList.Count : visibleCount;
        _sortList.Select(row => row.SceneObject).ShowFirst(count);
        SortBoxBackGround?.Height = count * _onceHeight + BoxPadding;
    }

    protected override string NameOf(Category category) =>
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

    protected override void SetOpen(bool open)
    {
        base.SetOpen(open);
        _moveMark.Flip = open ? Flip.None : Flip.Vertical;
    }
}
