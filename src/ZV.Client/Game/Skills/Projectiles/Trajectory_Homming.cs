/*
 * Steers toward a scene object or a fixed point, whichever was set last. Each Advance refreshes
 * the target position, turns the heading, and then moves along the new heading.
 */
namespace ZV;

/// <summary>Turns toward its target by a bounded angle each frame.</summary>
public sealed class Trajectory_Homming(TrajectoryData_Homming data) : Trajectory(data)
{
    private Vector3 _target_position;
    private SceneObject? _target_go;

    public override void start(Vector3 start, Vector3 start_direction, Vector3 target_pos, SceneObject? target_go)
    {
        _current = start;
        _direction = start_direction;
        _target_position = target_pos;
        _target_go = target_go;
    }

    public override void finish() { }

    /// <summary>
    /// The object has to be dropped, or the next Advance would overwrite the point with its
    /// position.
    /// </summary>
    public override void changeTarget(Vector3 pos) => (_target_position, _target_go) = (pos, null);

    /// <summary>
    /// Null leaves the last known position as the target.
    /// </summary>
    public override void changeTarget(SceneObject? target_go) => _target_go = target_go;

    protected override void Advance(float dist, float elapsed_time)
    {
        // A target that has vanished is sought where it was last seen.
        if (_target_go != null)
            _target_position = _target_go.Transform.Position;

        var toTarget = (_target_position - _current).Normalized;
        var axis = Vector3.Cross(_direction, toTarget).Normalized;
        // A heading that lies along the line to the target gives no axis to turn about, so it
        // stays as it is.
        if (axis != Vector3.Zero)
        {
            // With a maxAngle of 5, a target 30 degrees off turns it by 5, and one 3 degrees off
            // by 3, so it does not overshoot.
            var turn = Math.Min(data.maxAngle, Utility.degree(_direction, toTarget));
            _direction = Quaternion.AngleAxis(turn, axis) * _direction;
        }
        _current += _direction * dist;
    }
}
