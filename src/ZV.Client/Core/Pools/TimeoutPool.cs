/*
 * Stores deactivated scene objects in one queue per string key, so that they can be reused instead
 * of built again. PrePush registers a key and must come before Recycle for it; Pop hands out the
 * front object or builds one when the queue is empty. Each key has a countdown that use restarts,
 * and a routine begun in OnStart trims keys whose countdown has run out.
 */
using System.Collections;

namespace ZV;

/// <summary>Keeps inactive objects by key, and destroys them one by one while their key stays idle.</summary>
public sealed class TimeoutPool : SingletonMB<TimeoutPool>, IFormattable
{
    public const float DEFAULT_LIFE_TIME = 10;
    public const float INTERVAL_UPDATE_TIME = 1;

    private readonly Dictionary<string, Entry> _dic_pool = [];

    /// <summary>Prepares objects. A key keeps the factory, parameter and idle time that it was first given.</summary>
    public void PrePush(
        string key,
        Func<string, Message?, SceneObject?> factory,
        Message? game_param,
        int size,
        float lifetime = DEFAULT_LIFE_TIME
    )
    {
        if (!_dic_pool.TryGetValue(key, out var entry))
            _dic_pool[key] = entry = new Entry(() => factory(key, game_param), lifetime);

        // Stops at the first object that cannot be made; the key stays registered, so a later Pop
        // tries the factory again.
        for (var i = 0; i < size && entry.Create() is { } created; i++)
            Recycle(key, created);
    }

    /// <summary>Null for a key that was never prepared, or whose factory fails.</summary>
    public SceneObject? Pop(string key, Transform? pop_parent) => Take(key, pop_parent ?? Transform);

    /// <summary>
    /// Passes a null parent on as it is, where the untyped overload puts the pool's own transform
    /// in its place.
    /// </summary>
    public T? Pop<T>(string key, Transform? pop_parent)
        where T : class => Take(key, pop_parent)?.GetComponent<T>();

    public void Recycle(string key, SceneObject go)
    {
        // Throws KeyNotFoundException for a key that PrePush has not registered.
        var entry = _dic_pool[key];
        entry.Objects.Enqueue(go);
        go.SetActive(false);
        go.Transform.Parent = Transform;
        entry.Reset();
    }

    public string ToString(string? format, IFormatProvider? formatProvider = null) =>
        "CN".Equals(format, StringComparison.OrdinalIgnoreCase)
            ? $"현재 풀에 들어있는 오브젝트 갯수 : {_dic_pool.Values.Sum(entry => entry.Objects.Count)}"
            : "";

    protected override void OnStart() => StartRoutine(Sweep());

    private SceneObject? Take(string key, Transform? parent)
    {
        if (!_dic_pool.TryGetValue(key, out var entry))
            return null;

        var taken = entry.Objects.TryDequeue(out var pooled) ? pooled : entry.Create();
        if (taken == null)
            return null;

        taken.SetActive(true);
        taken.Transform.Parent = parent;
        // Runs last, when the object is already active and under its new parent.
        taken.GetComponent<IPoolObject>()?.Activate();
        entry.Reset();
        return taken;
    }

    private IEnumerator Sweep()
    {
        while (true)
        {
            foreach (var entry in _dic_pool.Values)
            {
                // With a lifetime of 10, the tenth pass after the last use reaches 0 and destroys
                // one object; the reset gives the next one ten more passes. On an empty queue the
                // value just sinks below zero until the key is used.
                entry.CurTime -= INTERVAL_UPDATE_TIME;
                if (entry.CurTime > 0 || !entry.Objects.TryDequeue(out var idle))
                    continue;

                idle.Destroy();
                entry.Reset();
            }
            yield return YieldHelper.WaitForSeconds(INTERVAL_UPDATE_TIME);
        }
    }

    private sealed class Entry(Func<SceneObject?> factory, float timeOut)
    {
        public Queue<SceneObject> Objects { get; } = new();

        public float CurTime { get; set; }

        public void Reset() => CurTime = timeOut;

        public SceneObject? Create()
        {
            SceneObject? created = null;
            // The local stays null if the factory throws, which callers read as failure.
            Guard.Run(() => created = factory());
            return created.OrNull();
        }
    }
}
