/*
 * Taps through the class sort box and checks the rows it shows and the category it hands to its
 * callback.
 */
using ZV.UI;

namespace ZV.Tests;

public sealed class ClassSortingTests : UITest
{
    [Fact]
    public void TheSortBoxReportsARowAndCanBeShortened()
    {
        var box = ShowLayout<ClassSorting>("Component/ClassSorting");
        DropDown_Category? chosen = null;
        box.Init(Enum.GetValues<DropDown_Category>(), DropDown_Category.RDC_ALL, 1);
        box.SetCallback((category, _) => chosen = category);
        box.ChangeBoxLayOut(3, restore: false);

        Tap("currentSort");
        // The first text is the current choice, the other three the shortened list; rows count
        // from zero, so sortList2 is Zivaradi.
        Assert.Equal(["All Classes", "All Classes", "Verere", "Zivaradi"], Texts(box));
        Tap("sortList2");
        Assert.Equal(DropDown_Category.RDC_BIDENT, chosen);
        Assert.Equal(["Zivaradi"], Texts(box));
    }
}
