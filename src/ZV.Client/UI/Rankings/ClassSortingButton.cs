using Category = ZParam3.ZParamData_Ziv.DropDown_Category;

namespace ZV.UI;

/// <summary>A row of the class drop-down.</summary>
public sealed class ClassSortingButton() : SortBoxRow<Category>(reverses: false);
