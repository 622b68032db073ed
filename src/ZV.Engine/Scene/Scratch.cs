namespace ZV.Engine;

/// <summary>A list on loan for the length of a <c>using</c>, so that nested walks allocate nothing.</summary>
public readonly ref struct Scratch<T>
{
    [ThreadStatic]
    private static Stack<List<T>>? s_free;

    private Scratch(List<T> items) => Items = items;

    public List<T> Items { get; }

    public static Scratch<T> Rent() => new((s_free ??= new()).TryPop(out var items) ? items : []);

    public void Dispose()
    {
        Items.Clear();
        s_free!.Push(Items);
    }
}
