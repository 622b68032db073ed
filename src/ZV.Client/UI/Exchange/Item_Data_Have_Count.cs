namespace ZV.UI;

/// <summary>An item's row, and how many of it the player owns.</summary>
public sealed class Item_Data_Have_Count
{
    public Data_Item Data { get; set; } = null!;
    public int Have_Count { get; set; }
}
