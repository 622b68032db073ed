namespace ZV;

/// <summary>A component of an object kept in the <see cref="TimeoutPool"/>.</summary>
public interface IPoolObject
{
    string PoolKey { get; set; }

    void Activate();

    void Recycle();
}
