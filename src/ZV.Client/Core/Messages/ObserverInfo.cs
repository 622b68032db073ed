namespace ZV;

public delegate void Observer<in T>(object? sender, T msg);

public delegate bool ObserverFilter<in T>(object? sender, T msg);

/// <summary>One subscription to the <see cref="MessageCenter"/>.</summary>
public sealed class ObserverInfo(Delegate observer, bool isOnce, Delegate? filter)
{
    public Delegate Observer { get; } = observer;
    public bool IsOnce { get; } = isOnce;
    public Delegate? Filter { get; } = filter;

    /// <returns>False when the filter turned the message away.</returns>
    internal bool Invoke<T>(object? sender, T msg)
    {
        if (Filter is ObserverFilter<T> accepts && !accepts(sender, msg))
            return false;

        ((Observer<T>)Observer)(sender, msg);
        return true;
    }
}
