/*
 * Names the realm and class filters for a drop-down, and trims its box to the first rows when only
 * some filters apply. The row list and the opening come from the base SortBox; this class adds the
 * captions, the height of the background and the arrow mark.
 */
namespace ZV.UI;

/// <summary>A list's filter, and the order that goes with it.</summary>
public sealed record ClassSortType(DropDown_Category Type, int Order)
{
    public DropDown_Category Type { get; set; } = Type;
    public int Order { get; set; } = Order;
}

/// <summary>A drop-down that filters a list by realm or by class.</summary>
public sealed class ClassSorting : SortBox<DropDown_Category>
{
    private const int _onceHeight = 36;
    private const int BoxPadding = 4;

    private Sprite _moveMark = null!;
    private Sprite? SortBoxBackGround = null;

    public void SetCurrentSort(DropDown_Category category)
    {
        ShowCurrent(category);
        Close();
    }

    /// <summary>Keeps only the first rows, or restores them all.</summary>
    public void ChangeBoxLayOut(int visibleCount, bool restore)
    {
        var count = restore ? _sortList.Count : visibleCount;
        _sortList.Select(row => row.SceneObject).ShowFirst(count);
        // The height follows the same count as the visible rows: 3 rows give 3 * 36 + 4 = 112. A
        // layout without a background skips this.
        SortBoxBackGround?.Height = count * _onceHeight + BoxPadding;
    }

    protected override string NameOf(DropDown_Category category) =>
        category switch
        {
            DropDown_Category.RDC_ALL => T_SORT_ALL_CLASSES.Text(),
            DropDown_Category.RDC_AEGIS => T_COMMON_ALLIANCE_VEVOR.Text(),
            DropDown_Category.RDC_BIDENT => T_COMMON_ALLIANCE_DEDARA.Text(),
            DropDown_Category.RDC_WARRIOR => T_COMMON_WARRIOR.Text(),
            DropDown_Category.RDC_ASSASSIN => T_COMMON_ASSASSIN.Text(),
            DropDown_Category.RDC_MAGE => T_COMMON_MAGE.Text(),
            DropDown_Category.RDC_GUNSLINGER => T_COMMON_GUNSLINGER.Text(),
            _ => "Loading",
        };

    protected override void SetOpen(bool open)
    {
        base.SetOpen(open);
        // The mark is upright while the list is open and flipped while it is closed.
        _moveMark.Flip = open ? Flip.None : Flip.Vertical;
    }
}
