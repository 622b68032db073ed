namespace ZV.Network;

/// <summary>How often limited offers were taken in offline play, each until its limit is renewed.</summary>
internal sealed class PurchaseLimits
{
    private readonly Dictionary<int, (int Count, DateTime End)> _taken = [];

    public IEnumerable<int> Offers => _taken.Keys.Where(offer => CountOf(offer) > 0);

    public int CountOf(int offer) =>
        _taken.TryGetValue(offer, out var taken) && Time.UtcNow < taken.End ? taken.Count : 0;

    public void Take(int offer, int limitType, int times = 1) =>
        _taken[offer] = (
            CountOf(offer) + times,
            SaleRules.SecondsToReset(limitType) is { } seconds ? Time.UtcNow.AddSeconds(seconds) : DateTime.MaxValue
        );
}
