namespace ZV.UI;

/// <summary>One order of an item list.</summary>
public sealed class ItemSortingButton() : SortBoxRow<ItemSortType>(reverses: true);
