namespace ZV.UI;

/// <summary>An entry in a list of item categories.</summary>
public class ItemCategoryData : IReuseCellData;

/// <summary>The item category that an entry of a cheat list stands for.</summary>
public sealed class ItemCategoryData_Cheat_Info : ItemCategoryData
{
    public ItemMainCategory P_ItemMainCategory { get; set; }
    public ItemMiddleCategory P_ItemMiddleCategory { get; set; }
    public ItemSubCategory P_ItemSubCategory { get; set; }
}
