/*
 * Recycles clones of one switched-off template, held either in a queue of spares or in a list of
 * those in flight. Take moves an object to the list and switches it on; once it is off again,
 * Update returns it to the queue, or destroys it if the queue is full. The delete methods only
 * switch objects off and leave the list alone, so a callback may call them during LateUpdate.
 */
namespace ZV;

/// <summary>The drop objects of one kind: those in flight, and some kept for the next throw.</summary>
internal sealed class DropObjectPool
{
    private const int DEFAULT_POOL = 10;

    private readonly Queue<DropObject> _free = [];
    private readonly List<DropObject> _inFlight = [];
    private readonly DropObjectManager.PoolObjectType _kind;
    private readonly DropObject? _template;

    public DropObjectPool(DropObjectManager.PoolObjectType kind, string templateName, Transform root)
    {
        _kind = kind;
        _template = ResourceManager.Instance.Load<DropObject>(Constants.DROPOBJECT_PATH, templateName);
        _template?.SceneObject.SetActive(false);
        _template?.Transform.SetParent(root, false);
        // Create gives null without a template, which ends the loop after one logged error.
        while (_free.Count < DEFAULT_POOL && Create() is { } spare)
            _free.Enqueue(spare);
    }

    public DropObject? Take()
    {
        // An empty queue does not limit throws: a new clone is made, and Update trims the surplus
        // later.
        if ((_free.TryDequeue(out var spare) ? spare : Create()) is not { } drop)
            return null;

        drop.SceneObject.SetActive(true);
        _inFlight.Add(drop);
        return drop;
    }

    /// <summary>Takes back the objects whose show has ended.</summary>
    public void Update()
    {
        // Going backwards, RemoveAt shifts only objects that have been checked already.
        for (var i = _inFlight.Count - 1; i >= 0; i--)
        {
            var drop = _inFlight[i];
            if (drop.SceneObject.ActiveSelf)
                continue;

            _inFlight.RemoveAt(i);
            // If 12 objects end together while the queue is empty, 10 are kept and 2 destroyed.
            if (_free.Count < DEFAULT_POOL)
                _free.Enqueue(drop);
            else
                drop.SceneObject.Destroy();
        }
    }

    public void LateUpdate(float elapsed_time)
    {
        // An index loop stays valid when a callback adds to the list through Take; a foreach would
        // throw.
        for (var i = 0; i < _inFlight.Count; i++)
            _inFlight[i].lateUpdate(elapsed_time);
    }

    public void DeleteByTargetHeroIdx(int targetHeroIdx)
    {
        foreach (var drop in _inFlight.Where(drop => drop.TargetIdx == targetHeroIdx))
            drop.DeleteDropObject();
    }

    public void DeleteByHandle(int handle) =>
        _inFlight.FirstOrDefault(drop => drop.Handle == handle)?.DeleteDropObject();

    public void Destroy()
    {
        // DeleteDropObject is virtual, so subclasses get their own ending before the objects are
        // destroyed.
        _inFlight.ForEach(drop => drop.OrNull()?.DeleteDropObject());
        foreach (var drop in _free.Concat(_inFlight).Append(_template))
            drop?.SceneObject.Destroy();
        _free.Clear();
        _inFlight.Clear();
    }

    private DropObject? Create()
    {
        var drop = _template?.Instantiate(_template.Transform.Parent);
        if (drop is null)
            Logger.error("아이템드롭 오브젝트를 찾을 수 없다. Type : {0}", _kind);
        drop?.Name = "DropObject";
        return drop;
    }
}
