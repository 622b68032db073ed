/*
 * Runs its own chain of steps in _detail_state: a jump to a rush point, then turn, rush and stop
 * for each leg, then a lap of the arena. Step waits for an animation, a movement or a turning time
 * before it moves on, and Begin changes step and animation together. TurnToNextLeg chooses the
 * next direction and SetOff starts the run. _rush_count decides when the legs give way to the lap.
 */
namespace ZV.Skill;

/// <summary>Jumps to a rush point, charges along a five-pointed star, and runs a lap round the arena.</summary>
public sealed class SKILL_IronJaw_MultiRush(UnitRef caster, CastingInfo casting_info, Property property)
    : TramplingSkill(caster, casting_info, property)
{
    private const float ROTATE_SPEED = 300;
    private const float RUSH_SPEED = 60;
    private const float RUSH_ANI_SPEED = 1.5f;
    private const float ROTATE_ANI_SPEED = 4.5f;
    private const float LapDegreesPerSecond = 360;
    /// <summary>
    /// With five points and a start at 0 the order is 0, 2, 4, 1, 3 and back to 0, which draws the
    /// star.
    /// </summary>
    private const int StarStride = 2;
    private const string JUMP_START_ANI = "Jump_Start";
    private const string JUMP_END_ANI = "Jump_End";
    private const string RUSH_START_ANI = "Rush_Start";
    private const string RUSH_LOOP_ANI = "Rush_Loop";
    private const string RUSH_END_ANI = "Rush_End";
    private const string RIGHT_ROTATE_ANI = Constants.MONSTER_IDLE_RIGHT_ROTATE_ANI_NAME;

    private readonly List<Vector3> _points = BossRoom.RushPoints;
    private Vector3 _center;
    private int _index;
    private Vector3 _move_dir;
    private float _dist;
    private Vector3 _center_to;
    private Vector3 _old_pos;
    /// <summary>
    /// Length of the lap still to run, beginning at the full circumference: 3.14 * 30, or about 94.
    /// </summary>
    private float _remain_dist = MathF.PI * MAP_SIZE;
    private float _angle;
    private float _rotate_time;
    private int _rush_count;
    private DetailState _detail_state;

    private enum DetailState
    {
        None,
        JumpStart,
        JumpEnd,
        Turning,
        RushStart,
        RushLoop,
        RushEnd,
        AroundRushStart,
        AroundRushLoop,
        AroundRushEnd,
    }

    public override void startInstant()
    {
        // A negative index means there is no point to go to, and the skill ends before anything
        // plays.
        _index = BossRoom.AwayFrom(_points, TargetPosition);
        if (_index < 0)
        {
            forceFinish();
            return;
        }

        // Without a known centre the lap circles the place where the skill began.
        _center = BossRoom.Center ?? Position;
        _calcMovePoint();
        Begin(DetailState.JumpStart, JUMP_START_ANI);
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        switch (_detail_state)
        {
            case DetailState.JumpStart when IsAniFinished:
                Exclude(UnitExcludeKey.SKILL_IronJaw_MultiRush);
                Begin(DetailState.JumpEnd, JUMP_END_ANI);
                Run(_move_dir * _dist, _dist / SKILL_IronJaw_MoveTo.MOVE_TIME);
                unit.setDirection(_move_dir);
                break;
            case DetailState.JumpEnd when !IsMoving:
                Include();
                RestoreSpeed();
                TurnToNextLeg(unit);
                break;
            // The guard itself counts the time down, and runs only while this step is current.
            case DetailState.Turning when (_rotate_time -= elapsed_time) <= 0:
                unit.setRotateSpeed(Config.MonsterRotateSpeed);
                // Uses the same count as TurnToNextLeg, so the kind of run matches the direction
                // already chosen.
                Begin(
                    _rush_count < _points.Count ? DetailState.RushStart : DetailState.AroundRushStart,
                    RUSH_START_ANI
                );
                break;
            case DetailState.RushStart when IsAniFinished:
                SetOff(unit, DetailState.RushLoop, _dist);
                break;
            case DetailState.RushLoop:
                Trample(elapsed_time);
                if (!IsMoving)
                    Begin(DetailState.RushEnd, RUSH_END_ANI);
                break;
            case DetailState.RushEnd when IsAniFinished:
                // Raised before TurnToNextLeg, which compares it with the number of points. With
                // five points the fifth rush ends where the jump landed, and the count of 5 then
                // selects the lap.
                _rush_count++;
                TurnToNextLeg(unit);
                break;
            // The lap's first step is measured from the current position, so _old_pos has to be
            // set before RunLap is called.
            case DetailState.AroundRushStart when IsAniFinished:
                (_check_interval, _old_pos) = (default, Position);
                SetOff(unit, DetailState.AroundRushLoop, 0);
                break;
            case DetailState.AroundRushLoop:
                Trample(elapsed_time);
                RunLap(unit, elapsed_time);
                break;
            case DetailState.AroundRushEnd when IsAniFinished:
                forceFinish();
                break;
        }
    }

    /// <summary>
    /// Restores the turning speed even if the skill ends in the middle of a turn.
    /// </summary>
    protected override void OnFinished(Unit unit) => unit.setRotateSpeed(Config.MonsterRotateSpeed);

    private void Begin(DetailState step, string ani, bool loop = false, float speed = 1)
    {
        _detail_state = step;
        Play(ani, loop, speed);
    }

    private void _calcMovePoint()
    {
        var way = _points[_index] - Position;
        (_move_dir, _dist) = (way.Normalized, way.Length());
        // Advanced after the path is computed, so _index names the point for the next call.
        _index = (_index + StarStride) % _points.Count;
    }

    private void TurnToNextLeg(Unit unit)
    {
        var previous = _move_dir;
        if (_rush_count < _points.Count)
        {
            _calcMovePoint();
        }
        else
        {
            // The cross product with Up is horizontal and at right angles to the line to the
            // centre, so the boss faces along the circle.
            _center_to = (_center - Position).Normalized;
            _move_dir = Vector3.Cross(_center_to, Vector3.Up);
        }

        // The turn gets just the time its angle needs: 150 degrees at 300 per second is 0.5
        // seconds.
        _rotate_time = Utility.degree(previous, _move_dir) / ROTATE_SPEED;
        unit.setRotateSpeed(ROTATE_SPEED);
        unit.setDirection(_move_dir);
        Begin(DetailState.Turning, RIGHT_ROTATE_ANI, loop: true, ROTATE_ANI_SPEED);
    }

    private void SetOff(Unit unit, DetailState step, float dist)
    {
        // Forgets who was hit on the run before, so each leg and the lap can hit the same unit
        // again.
        _except_unit_handle.Clear();
        SetSpeed(RUSH_SPEED);
        Agent?.moveToDir(_move_dir, dist);
        unit.setDirection(_move_dir);
        Begin(step, RUSH_LOOP_ANI, loop: true, RUSH_ANI_SPEED);
    }

    private void RunLap(Unit unit, float elapsed)
    {
        // A zero _center_to means the boss stands on the centre and has no starting direction for
        // a circle.
        if (_remain_dist <= 0 || _center_to == Vector3.Zero)
        {
            Agent?.stop();
            Begin(DetailState.AroundRushEnd, RUSH_END_ANI);
            return;
        }

        _angle += elapsed * LapDegreesPerSecond;
        // Turns the line from the centre to the starting place by the angle so far and scales it
        // to the radius of 15. The boss is put on the circle directly, and at 360 degrees per
        // second a lap takes about one second.
        var point = _center + (Quaternion.Euler(0, _angle, 0) * -_center_to).Normalized * MAP_SIZE / 2;
        var step = point - _old_pos;
        _old_pos = point;
        _remain_dist -= step.Length();
        Agent?.warp(point);
        unit.setDirection(step);
    }
}
