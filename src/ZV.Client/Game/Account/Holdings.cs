namespace ZV;

/// <summary>What the player can pay with.</summary>
internal static class Holdings
{
    public static int Gold => Account.Instance.getCurrency(CurrencyType.Gold);

    public static int CountOf(int itemID) => Account.Instance.ItemContainer.GetItemTotalCount(itemID);

    /// <summary>Whether the bag holds all of these; needs of the same item add up.</summary>
    public static bool Covers(IEnumerable<(int ItemID, int Count)> needs) =>
        needs.GroupBy(need => need.ItemID, need => (long)need.Count).All(item => CountOf(item.Key) >= item.Sum());
}
