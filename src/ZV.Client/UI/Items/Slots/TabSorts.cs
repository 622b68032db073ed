namespace ZV.UI;

/// <summary>
/// The sort choice of each tab of a list. Closing a window resets the types and keeps the directions.
/// </summary>
internal sealed class TabSorts<TTab>(ItemSortType initial = ItemSortType.Basic)
    where TTab : struct, Enum
{
    private readonly Dictionary<TTab, SortType> _choices = Enum.GetValues<TTab>()
        .ToDictionary(tab => tab, _ => new SortType(initial, 1));

    public SortType this[TTab tab] => _choices[tab];

    public void Choose(TTab tab, ItemSortType type, int order) => _choices[tab] = new(type, order);

    public void Offer(ItemSorting box, TTab tab, List<ItemSortType> types) =>
        box.Init(types, this[tab].Type, this[tab].Order);

    public List<Item> Sort(TTab tab, List<Item> items, bool newFirst, bool breakCount)
    {
        Holdings.Bag.GetSortBySortType(this[tab].Type, this[tab].Order > 0, ref items, newFirst, true, breakCount);
        return items;
    }

    public void ResetTypes()
    {
        foreach (var choice in _choices.Values)
            choice.Type = initial;
    }
}
