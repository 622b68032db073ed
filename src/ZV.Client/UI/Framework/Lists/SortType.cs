namespace ZV.UI;

/// <summary>What an item list is sorted by, and which way.</summary>
public sealed class SortType(ItemSortType type, int order)
{
    public ItemSortType Type = type;
    public int Order = order;
}
