namespace ZV.UI;

/// <summary>An entry of the collection book, with the item it asks for.</summary>
public sealed class ScrollviewData_Collection_Info : ScrollViewData
{
    public Data_CollectionInfo? P_Data_CollectionInfo { get; init; }
    public Data_Item? P_Data_Item { get; init; }
}
