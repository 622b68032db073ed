namespace ZV;

/// <summary>Owns the world's projectiles.</summary>
public sealed class ProjectileLauncher : Singleton<ProjectileLauncher>
{
    private readonly OrderedDictionary<int, Projectile> _projectiles = [];
    private readonly List<int> _reserved_remove_handles = [];
    private int _nextHandle;

    /// <param name="first_check_point">
    /// Where the first sweep starts, so that a target nearer than the muzzle is hit; zero for the start.
    /// </param>
    /// <param name="ignore_unit">Who launches it.</param>
    /// <returns>Null when there is nothing to show.</returns>
    public Projectile? launch(
        string name,
        Vector3 first_check_point,
        Vector3 start,
        Vector3 start_direction,
        Vector3 target_pos,
        SceneObject? target_go,
        UnitRef? target_unit,
        UnitRef ignore_unit,
        FactionRelationType ignoreRelationType,
        Projectile.CollisionCallback? collision_callback,
        eFxLodLevel forceLODLevel = eFxLodLevel.None
    )
    {
        if (ProjectileContainer.Instance?.GetProjectileData(name, ignore_unit, forceLODLevel) is not { } data)
            return null;

        data.SceneObject.SetActive(true);
        var projectile = new Projectile(_nextHandle++) { Destroyed = destroy, Collided = collision_callback };
        projectile.launch(
            data,
            first_check_point,
            start,
            start_direction,
            target_pos,
            target_go,
            target_unit,
            ignore_unit,
            ignoreRelationType
        );
        _projectiles.Add(projectile.Handle, projectile);
        return projectile;
    }

    public void update(float elapsed_time)
    {
        foreach (var handle in _reserved_remove_handles)
            _projectiles.Remove(handle);
        _reserved_remove_handles.Clear();

        // A hit can launch further projectiles, or clear them all.
        for (int i = 0, count = _projectiles.Count; i < Math.Min(count, _projectiles.Count); i++)
            _projectiles.GetAt(i).Value.update(elapsed_time);
    }

    public void clear()
    {
        foreach (var projectile in _projectiles.Values)
            projectile.destroyImmediate();
        _projectiles.Clear();
        _reserved_remove_handles.Clear();
    }

    public void destroy(Projectile projectile) => destroy(projectile.Handle);

    public void destroy(int handle) => _reserved_remove_handles.Add(handle);
}
