namespace ZV.Engine;

/// <summary>A load that ends at the start of the next frame.</summary>
public sealed class AssetOperation<T> : Operation
    where T : class
{
    internal AssetOperation(Func<T?> load)
    {
        MainThread.Post(() => Result = load());
        MainThread.Post(Complete);
    }

    /// <summary>Null until the load is done, and after a miss.</summary>
    public T? Result { get; private set; }
}
