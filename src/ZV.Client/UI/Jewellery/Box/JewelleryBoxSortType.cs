namespace ZV.UI;

/// <summary>The orders of the jewellery box's board.</summary>
public enum JewelleryBoxSortType
{
    None,
    Baisc,
    Shape,
    Stat,
}
