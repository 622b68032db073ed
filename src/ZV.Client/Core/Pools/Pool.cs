namespace ZV;

/// <summary>Keeps inactive objects for reuse, and hands out the one that has rested longest.</summary>
public sealed class Pool<T>(Func<T?> createItemAction)
    where T : Component
{
    private readonly Queue<T> freeItems = [];
    private int _limitSize;

    public Pool(Func<T?> createItemAction, int initSize)
        : this(createItemAction)
    {
        for (var i = 0; i < initSize; i++)
        {
            if (createItemAction() is { } item)
                FlagFreeItem(item);
        }
    }

    /// <summary>The most items that may rest; below 1 there is no limit.</summary>
    public void SetLimitSize(int size) => _limitSize = size;

    public void FlagFreeItem(T item)
    {
        item.SceneObject.SetActive(false);
        if (_limitSize < 1 || freeItems.Count < _limitSize)
            freeItems.Enqueue(item);
        else
            item.SceneObject.Destroy();
    }

    public T GetFreeItem()
    {
        var item = freeItems.TryDequeue(out var rested) ? rested : createItemAction()!;
        item.SceneObject.SetActive(true);
        return item;
    }

    public T[] ToArray() => [.. freeItems];

    /// <summary>Forgets the resting items without destroying them.</summary>
    public void Clear() => freeItems.Clear();
}
