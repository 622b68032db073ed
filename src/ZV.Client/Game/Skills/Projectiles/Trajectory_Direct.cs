/*
 * Moves a point along a fixed heading and places the projectile beside it by a curve-driven
 * offset. The heading is chosen once in start, so a target that moves later is not followed.
 */
namespace ZV;

/// <summary>A straight line, with an offset along the flight's own up.</summary>
public sealed class Trajectory_Direct(TrajectoryData_Direct data) : Trajectory(data)
{
    /// <summary>
    /// The point without its offset, kept apart so that offsets do not add up from step to step.
    /// </summary>
    private Vector3 _onLine;

    public override void start(Vector3 start, Vector3 start_direction, Vector3 target_pos, SceneObject? target_go)
    {
        _current = _onLine = start;
        _direction = Aim(start, start_direction, target_go);
    }

    protected override void Advance(float dist, float elapsed_time)
    {
        // With offsetY 2 and a curve time of 4, one second in reads the curve at 0.25; a value of
        // 0.5 there lifts by 1. Without a curve time it is read at 1 throughout.
        var t = data.offsetYCurveTime > 0 ? _elapsed_time / data.offsetYCurveTime : 1;
        var lift = data.offsetYCurve.Keys.Count > 0 ? data.offsetYCurve.Evaluate(t) : 1;
        _onLine += _direction * dist;
        _current = _onLine + UpFrom(_direction) * (data.offsetY * lift);
    }
}
