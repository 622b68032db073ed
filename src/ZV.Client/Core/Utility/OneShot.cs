namespace ZV;

/// <summary>Callbacks that run once. Each is cleared before it runs, so that it can leave a successor.</summary>
internal static class OneShot
{
    public static void Run(ref Action? callback) => Interlocked.Exchange(ref callback, null)?.Invoke();

    public static void Run<T>(ref Action<T>? callback, T argument) =>
        Interlocked.Exchange(ref callback, null)?.Invoke(argument);

    public static void Run<T1, T2>(ref Action<T1, T2>? callback, T1 first, T2 second) =>
        Interlocked.Exchange(ref callback, null)?.Invoke(first, second);
}
