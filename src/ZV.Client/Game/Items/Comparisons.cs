namespace ZV;

/// <summary>Builds sort orders out of keys. An order of 1 puts the smaller key first, -1 the larger.</summary>
internal static class Comparisons
{
    public static Comparison<T> By<T, TKey>(Func<T, TKey> key, int order) =>
        (a, b) => Math.Sign(Comparer<TKey>.Default.Compare(key(a), key(b))) * order;

    /// <summary>Works each key out once; good for one sort only.</summary>
    public static Comparison<T> ByCostly<T, TKey>(Func<T, TKey> key, int order)
        where T : notnull
    {
        Dictionary<T, TKey> known = [];
        return By((T entry) => known.TryGetValue(entry, out var value) ? value : known[entry] = key(entry), order);
    }

    /// <summary>Each comparison breaks the ties of the one before it.</summary>
    public static Comparison<T> Chain<T>(params Comparison<T>[] comparisons) =>
        (a, b) =>
        {
            foreach (var comparison in comparisons)
            {
                if (comparison(a, b) is var result and not 0)
                    return result;
            }
            return 0;
        };
}
