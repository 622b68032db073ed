namespace ZV;

/// <summary>Sorting in place that keeps equal entries in their order, so that lists do not shuffle on screen.</summary>
internal static class ListOrder
{
    public static void SortBy<T, TKey>(this List<T> list, Func<T, TKey> key) => list.Replace(list.OrderBy(key));

    public static void SortByDescending<T, TKey>(this List<T> list, Func<T, TKey> key) =>
        list.Replace(list.OrderByDescending(key));
}
