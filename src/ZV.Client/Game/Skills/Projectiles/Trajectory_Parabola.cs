/*
 * Moves a point along a fixed aim and adds a height computed from the time in flight. The heading
 * is worked out afterwards from the step really taken, so the body tips over with the arc.
 */
namespace ZV;

/// <summary>A straight line with a ballistic arc on top. It falls on until something ends it.</summary>
public sealed class Trajectory_Parabola(TrajectoryData_Parabola data) : Trajectory(data)
{
    public const float GRAVITY = 9.81f;

    private Vector3 _onLine;
    private Vector3 _flying_direction;
    private float _gravity_t;

    public override void start(Vector3 start, Vector3 start_direction, Vector3 target_pos, SceneObject? target_go)
    {
        _current = _onLine = start;
        _flying_direction = Aim(start, start_direction, target_go);
    }

    protected override void Advance(float dist, float elapsed_time)
    {
        _onLine += _flying_direction * dist;
        _gravity_t += elapsed_time;
        // Power 7 at 45 degrees gives an upward speed of about 4.95, so the arc peaks near 1.25
        // after half a second and is back on the line after about one.
        var height = (data.power * MathF.Sin(data.angle * Maths.DegToRad) - GRAVITY / 2 * _gravity_t) * _gravity_t;
        var position = _onLine + UpFrom(_flying_direction) * height;
        _direction = (position - _current).Normalized;
        _current = position;
    }
}
