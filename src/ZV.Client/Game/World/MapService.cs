namespace ZV;

/// <summary>
/// A service of the loaded map: made with the world, emptied between maps, and dropped with the world.
/// </summary>
internal sealed record MapService(Action Create, Action Clear, Action Destroy)
{
    public static MapService Of<T>(Action<T>? clear = null)
        where T : Singleton<T> =>
        new(
            () => Singleton<T>._createSingleton(),
            () =>
            {
                if (Singleton<T>.Exists)
                    clear?.Invoke(Singleton<T>.Instance);
            },
            Singleton<T>._destroySingleton
        );
}
