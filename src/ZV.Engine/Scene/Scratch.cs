namespace ZV.Engine;

/// <summary>A list on loan for the length of a <c>using</c>, so that nested walks allocate nothing.</summary>
public readonly ref struct Scratch<T>
{
    [ThreadStatic]
    private static Stack<List<T>>? _free;

    public List<T> Items { get; }

    public static Scratch<T> Rent() => new((_free ??= new()).TryPop(out var items) ? items : []);

    public void Dispose()
    {
        Items.Clear();
        _free!.Push(Items);
    }

    private Scratch(List<T> items) => Items = items;
}
