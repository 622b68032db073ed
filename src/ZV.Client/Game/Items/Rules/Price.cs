namespace ZV;

/// <summary>What a piece of work costs. A window shows it, a request is checked by it, and the offline server takes it.</summary>
public sealed record Price(int Gold, params (int ItemID, int Count)[] Materials)
{
    /// <summary>The materials, then the gold under its currency's id.</summary>
    public IEnumerable<(int ID, int Amount)> Lines => Materials.Append(((int)CurrencyType.Gold, Gold));

    public bool IsAffordable => Holdings.Gold >= Gold && Holdings.Covers(Materials);
}
