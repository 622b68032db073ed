namespace ZV;

/// <summary>The doors of the loaded map, by name.</summary>
public sealed class DoorManager : Singleton<DoorManager>
{
    private readonly OrderedDictionary<string, Door> _doorTable = [];

    public void AddDoor(Door door) => _doorTable.TryAdd(door.GetDoorName(), door);

    public void Init(SceneObject mapRoot)
    {
        // A reconnection empties the table but keeps the scene, whose doors are not created again.
        Scenes.FindAll<Door>().ForEach(AddDoor);
        foreach (var door in _doorTable.Values)
            door.Init(mapRoot);
    }

    public void update(float elapsed_time)
    {
        foreach (var door in _doorTable.Values)
            door.update(elapsed_time);
    }

    public Door? GetDoor(string? doorName) => _doorTable.GetValueOrDefault(doorName ?? "");

    public T? GetDoor<T>(string? doorName)
        where T : Door => GetDoor(doorName) as T;

    /// <summary>The doors of exactly that kind.</summary>
    public List<T> GetDoorList<T>()
        where T : Door => [.. _doorTable.Values.Where(door => door.GetType() == typeof(T)).Cast<T>()];

    public void ClearAll() => _doorTable.Clear();
}
