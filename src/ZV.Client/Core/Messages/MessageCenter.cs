namespace ZV;

/// <summary>
/// The world's message bus. Posts are queued, and reach the observers of exactly their type at the next update.
/// </summary>
public sealed class MessageCenter : Singleton<MessageCenter>
{
    private readonly Dictionary<Type, List<ObserverInfo>> _observers = [];
    private readonly Dictionary<ObserverInfo, Type> _remove_info = [];
    private readonly Queue<Action> _reserved_post_massage = new();

    public void Post<T>(object? sender, T msg) => _reserved_post_massage.Enqueue(() => Deliver(sender, msg));

    public ObserverInfo? Add<T>(Observer<T>? observer, ObserverFilter<T>? filter = null, bool once = false)
    {
        if (observer is null)
        {
            Logger.error("옵저버가 null이라니!!, {0}", this);
            return null;
        }

        var info = new ObserverInfo(observer, once, filter);
        GetObservers<T>().Add(info);
        return info;
    }

    /// <summary>Silences the observer at once; it leaves its list in the late step.</summary>
    public bool Remove<T>(Observer<T> obs)
    {
        var found = false;
        foreach (var info in GetObservers<T>())
        {
            if (!info.Observer.Equals(obs))
                continue;

            _remove_info.TryAdd(info, typeof(T));
            found = true;
        }
        return found;
    }

    public void update(float elapsed_time)
    {
        while (_reserved_post_massage.TryDequeue(out var deliver))
            deliver();
    }

    public void lateUpdate(float elapsed_time)
    {
        foreach (var (info, type) in _remove_info)
            _observers.GetValueOrDefault(type)?.Remove(info);
        _remove_info.Clear();
    }

    public void ClearAll()
    {
        _observers.Clear();
        _remove_info.Clear();
        _reserved_post_massage.Clear();
    }

    private List<ObserverInfo> GetObservers<T>()
    {
        if (!_observers.TryGetValue(typeof(T), out var list))
            _observers[typeof(T)] = list = [];
        return list;
    }

    private void Deliver<T>(object? sender, T msg)
    {
        var list = GetObservers<T>();

        // Whoever subscribes during this delivery is not part of it.
        for (int i = 0, count = list.Count; i < count; i++)
        {
            var info = list[i];
            if (!_remove_info.ContainsKey(info) && info.Invoke(sender, msg) && info.IsOnce)
                _remove_info.TryAdd(info, typeof(T));
        }
    }
}
