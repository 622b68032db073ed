/*
 * Holds a projectile's position and heading and moves them on by time. start sets the flight up,
 * then each calculate call turns speed into a distance and hands it to the subclass's Advance,
 * which writes _current and, where the heading changes, _direction. Projectile reads both
 * afterwards to pose its copy and sweep the step.
 */
namespace ZV;

/// <summary>The motion of one projectile.</summary>
public abstract class Trajectory(TrajectoryData data)
{
    protected Vector3 _current;
    protected Vector3 _direction;
    protected float _elapsed_time;

    public enum Type
    {
        Direct,
        Parabola,
        Homming,
    }

    public Vector3 getPosition() => _current;

    public Vector3 getDirection() => _direction;

    public abstract void start(Vector3 start, Vector3 start_direction, Vector3 target_pos, SceneObject? target_go);

    public void calculate(float elapsed_time)
    {
        // The time grows even at speed 0, while the position stays put because Advance is skipped.
        _elapsed_time += elapsed_time;
        if (!Maths.Approximately(data.speed, 0))
            Advance(data.speed * elapsed_time, elapsed_time);
    }

    public virtual void finish() => throw new NotSupportedException();

    /// <summary>
    /// Only a trajectory that overrides this can be redirected; a call on the others throws.
    /// </summary>
    public virtual void changeTarget(Vector3 pos) => throw new NotSupportedException();

    public virtual void changeTarget(SceneObject? target_go) => throw new NotSupportedException();

    /// <summary>Straight at the target as it stands now, unless it is behind.</summary>
    protected static Vector3 Aim(Vector3 start, Vector3 direction, SceneObject? target)
    {
        if (target == null)
            return direction;

        var toTarget = (target.Transform.Position - start).Normalized;
        // A negative dot product means more than 90 degrees off. Facing +Z, a target at (3, 0, 4)
        // from the start gives 0.8 and is aimed at; one at (3, 0, -4) gives -0.8 and leaves the
        // direction alone.
        return Vector3.Dot(direction, toTarget) < 0 ? direction : toTarget;
    }

    /// <summary>
    /// Level flight gives world up. Straight up or down, the cross product is zero and there is no
    /// up to lift along.
    /// </summary>
    protected static Vector3 UpFrom(Vector3 direction) =>
        Vector3.Cross(Vector3.Cross(direction, Vector3.Up), direction).Normalized;

    protected abstract void Advance(float dist, float elapsed_time);
}
