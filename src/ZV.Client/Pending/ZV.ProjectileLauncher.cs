/*
 * Singleton that launches projectiles and takes the frame time for updating them.
 */
namespace ZV;

public class ProjectileLauncher : Singleton<ProjectileLauncher>
{
    public void update(float elapsed_time) => NotBuilt.Call();

    public void clear() => NotBuilt.Call();

    /// <summary>
    /// May return null, so check before use. target_go is optional, while target_unit and
    /// ignore_unit are not; collision_callback receives each collision's data and answers with a
    /// bool.
    /// </summary>
    public Projectile? launch(
        string name,
        Vector3 first_check_point,
        Vector3 start,
        Vector3 start_direction,
        Vector3 target_pos,
        SceneObject? target_go,
        UnitRef target_unit,
        UnitRef ignore_unit,
        ZParamData_Ziv.FactionRelationType ignoreRelationType,
        Func<CollisionData, bool> collision_callback,
        eFxLodLevel forceLODLevel
    ) => NotBuilt.Value<Projectile?>();
}
