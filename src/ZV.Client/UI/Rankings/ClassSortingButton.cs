namespace ZV.UI;

/// <summary>A row of the class drop-down.</summary>
public sealed class ClassSortingButton() : SortBoxRow<DropDown_Category>(reverses: false);
