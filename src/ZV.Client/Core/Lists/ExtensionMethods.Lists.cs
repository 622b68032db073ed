namespace ZV;

// What LINQ lacks or does differently. Every sequence made here is a new list; nothing is deferred.
public static partial class ExtensionMethods
{
    public static T? Random<T>(this IReadOnlyList<T> list) =>
        list.Count == 0 ? default : list[Rng.Range(0, list.Count)];

    /// <summary>Reorders the list in place.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var i = 0; i < list.Count; i++)
            list.Swap(i, Rng.Range(0, list.Count));
    }

    public static List<T> Shuffled<T>(this IEnumerable<T> entries)
    {
        List<T> copy = [.. entries];
        copy.Shuffle();
        return copy;
    }

    public static void Swap<T>(this IList<T> list, int source, int dest) =>
        (list[source], list[dest]) = (list[dest], list[source]);

    public static void From<T>(this List<T> thisList, IEnumerable<T> list) => thisList.AddRange(list);

    public static void Replace<T>(this List<T> thisList, IEnumerable<T> list)
    {
        // The new content may be drawn from the list itself.
        T[] items = [.. list];
        thisList.Clear();
        thisList.AddRange(items);
    }

    /// <summary>
    /// Sorts in place and keeps equal entries in their order, so that lists do not shuffle on screen.
    /// </summary>
    public static void SortBy<T, TKey>(this List<T> list, Func<T, TKey> key) => list.Replace(list.OrderBy(key));

    public static void SortByDescending<T, TKey>(this List<T> list, Func<T, TKey> key) =>
        list.Replace(list.OrderByDescending(key));

    public static bool RemoveOne<T>(this List<T> thisList, Predicate<T> match)
    {
        var index = thisList.FindIndex(match);
        if (index >= 0)
            thisList.RemoveAt(index);
        return index >= 0;
    }

    /// <summary>The first match. Without one, a new entry is made and added.</summary>
    public static T GetOrAdd<T>(this List<T> list, Predicate<T> match, Func<T> create)
        where T : class
    {
        if (list.Find(match) is { } found)
            return found;

        var made = create();
        list.Add(made);
        return made;
    }

    /// <summary>The selector's results, without the nulls.</summary>
    public static List<TResult> ListSelector<TSource, TResult>(
        this IEnumerable<TSource> source,
        Func<TSource, TResult?> selector
    )
        where TResult : class => [.. source.Select(selector).OfType<TResult>()];

    public static List<T> DistinctFieldSelector<TSource, T>(
        this IEnumerable<TSource> source,
        Func<TSource, T> selector
    ) => [.. source.Select(selector).Distinct()];

    /// <summary>Like Except, but duplicates within the first sequence stay.</summary>
    public static List<TSource> Without<TSource>(this IEnumerable<TSource> first, IEnumerable<TSource> second) =>
        [.. first.Where(element => !second.Contains(element))];

    /// <summary>A sorted copy. On a list, its own Sort is chosen instead and sorts in place.</summary>
    public static List<TSource> Sort<TSource>(this IEnumerable<TSource> source, Comparison<TSource> comparison) =>
        [.. source.Order(Comparer<TSource>.Create(comparison))];

    /// <summary>The first element that is not null, or the default.</summary>
    public static TSource? GetFirst<TSource>(this IEnumerable<TSource> source) =>
        source.FirstOrDefault(element => element is not null);

    public static TSource? Find<TSource>(this IEnumerable<TSource> source, Func<TSource, bool> predicate) =>
        source.FirstOrDefault(predicate);
}
