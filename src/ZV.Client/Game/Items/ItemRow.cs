/*
 * Gives typed views of a design row's category numbers by plain casts, so a number without a named
 * member passes through unchecked.
 */
namespace ZV;

/// <summary>An item's design row, read with its enumerations.</summary>
public static class ItemRow
{
    extension(Data_Item row)
    {
        public ItemMainCategory Main => (ItemMainCategory)row.MainCategory;
        public ItemMiddleCategory Middle => (ItemMiddleCategory)row.MiddleCategory;
        public ItemSubCategory Sub => (ItemSubCategory)row.SubCategory;
        public bool IsJewel => row.Middle == IC_Middle_jewellery;
    }
}
