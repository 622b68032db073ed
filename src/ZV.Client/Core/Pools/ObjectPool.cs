namespace ZV;

/// <summary>
/// Keeps generated objects by key. Prepared objects may arrive later, through <see cref="AsyncLoadComplete"/>.
/// </summary>
public sealed class ObjectPool<Key, Path, PoolValue>(ObjectPool<Key, Path, PoolValue>.GenerateAction generateFunc)
    where Key : notnull
{
    private readonly Dictionary<Key, Path> _keyPathDic = [];
    private readonly Dictionary<Key, Stack<PoolValue>> _pairPool = [];
    private GenerateAction? _generateFunc = generateFunc;

    /// <param name="prepare">The generator hands the object to the pool itself; its result is ignored.</param>
    public delegate PoolValue? GenerateAction(Key key, string path, bool prepare);

    public void Allocate(Key key, Path path, int count)
    {
        _keyPathDic.TryAdd(key, path);
        for (var i = 0; i < count; i++)
            _generateFunc?.Invoke(key, $"{path}", true);
    }

    public void AsyncLoadComplete(Key key, PoolValue value) => Push(key, _keyPathDic.GetValueOrDefault(key), value);

    public void Push(Key key, Path? path, PoolValue value)
    {
        if (!_pairPool.TryGetValue(key, out var stack))
            _pairPool[key] = stack = new();
        stack.Push(value);
    }

    /// <summary>A pooled object, a fresh one when the key has run out, nothing for a key that never had one.</summary>
    public PoolValue? Pop(Key key)
    {
        if (!_pairPool.TryGetValue(key, out var stack))
            return default;
        if (stack.TryPop(out var value))
            return value;

        return _generateFunc is null ? default : _generateFunc(key, $"{_keyPathDic.GetValueOrDefault(key)}", false);
    }

    public void Clear()
    {
        _keyPathDic.Clear();
        _pairPool.Clear();
        _generateFunc = null;
    }

    public bool ExistKey(Key key) => _pairPool.ContainsKey(key);

    public int GetRemainObjectCount(Key key) => _pairPool.GetValueOrDefault(key)?.Count ?? 0;
}
