/*
 * Forwards collection browsing to NotBuilt, from whole categories down to a single slot.
 */
namespace ZV.UI;

public class WinCollectionDetail : WindowBase
{
    public void Refresh() => NotBuilt.Call();

    public void OpenCategory(
        ZParam3.ZParamData_Ziv.CollectionType type,
        ZParam3.ZParamData_Ziv.SubCategoryType subCategory,
        int itemID
    ) => NotBuilt.Call();

    /// <summary>
    /// Has the same signature as ChangeTabManually, so the compiler will not catch a call to the
    /// wrong one.
    /// </summary>
    public void ChangeSubCategory(ZParam3.ZParamData_Ziv.SubCategoryType subCategory) => NotBuilt.Call();

    public void ChangeTabManually(ZParam3.ZParamData_Ziv.SubCategoryType subCategory) => NotBuilt.Call();

    public void MoveSlot(CollectionProgressInfo entry) => NotBuilt.Call();
}
