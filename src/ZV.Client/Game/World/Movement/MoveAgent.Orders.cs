namespace ZV;

// Where the unit is told to go, and its steps on the way.
public sealed partial class MoveAgent
{
    private const float ArrivalDistance = 0.1f;

    private readonly List<PathPoint> _path_data = [];
    private readonly NavigationPath _calculatedPath = new();
    private State _state;
    private UnitRef _target_unit = UnitRef.Null;
    private Vector3 _target_direction;
    private bool _target_direction_has_dist;
    private float _target_direction_dist;
    private float _current_dist;
    private float _total_dist;

    public State getState() => _state;

    public bool moveTo(Vector3 position)
    {
        if (!IsOnMesh)
            return false;

        DropAnimationMove();
        if (!Utility.closestPointOnNavi(position, MeshReach, out var destination))
            return false;

        _navi_agent.IsStopped = false;
        if (!_navi_agent.SetDestination(destination))
            return false;

        (_state, _target_unit) = (State.MovingToPosition, UnitRef.Null);
        return true;
    }

    /// <summary>Heads straight for a unit until the two touch.</summary>
    public bool moveTo(UnitRef target)
    {
        if (!IsOnMesh)
            return false;

        DropAnimationMove();
        (_state, _target_unit) = (State.MovingToTarget, target);
        return true;
    }

    /// <param name="dist">0 to walk on until told otherwise.</param>
    public bool moveToDir(Vector3 direction, float dist = 0)
    {
        if (!IsOnMesh || direction.IsNear(Vector3.Zero))
            return false;

        DropAnimationMove();
        _navi_agent.ResetPath();
        (_state, _target_direction) = (State.MovingToDir, direction);
        (_target_direction_has_dist, _target_direction_dist) = (dist > 0, dist);
        return true;
    }

    /// <summary>Follows the corners of a path by direct steps, giving way to nobody.</summary>
    public bool moveFrom(NavigationPath path)
    {
        if (!IsOnMesh)
            return false;

        DropAnimationMove();
        var corners = path.Corners;
        if (corners.Length < 2)
            return false;

        _path_data.Clear();
        for (var i = 1; i < corners.Length; i++)
            _path_data.Add(new(corners[i - 1], corners[i]));
        (_current_dist, _total_dist) = (0, Utility.calculatePathLength(path));
        (_state, _target_unit) = (State.MovingFromPathData, UnitRef.Null);
        return true;
    }

    /// <returns>Good until the agent's next calculation.</returns>
    public NavigationPath? calculatePath(Vector3 position) =>
        IsOnMesh && _navi_agent.CalculatePath(position, _calculatedPath) ? _calculatedPath : null;

    public void stop()
    {
        if (_navi_agent == null)
            return;

        DropAnimationMove();
        _stopAlways();
        _state = State.Staying;
    }

    public void update(float elapsed_time)
    {
        if (!IsOnMesh)
            return;

        var stride = _navi_agent.Speed * elapsed_time;
        switch (_state)
        {
            case State.MovingToPosition when _navi_agent.RemainingDistance <= ArrivalDistance:
                stop();
                break;
            case State.MovingToTarget:
                StepToTarget(stride);
                break;
            case State.MovingToDir:
                StepInDirection(stride);
                break;
            case State.MovingByAniData:
                StepByAnimation(stride);
                break;
            case State.MovingFromPathData:
                StepAlongPath(stride);
                break;
        }
        StepJump(elapsed_time);
    }

    private void StepToTarget(float stride)
    {
        if (_target_unit.InWorld() is not { } target)
        {
            _state = State.Staying;
            return;
        }

        var (from, goal) = (getPosition(), target.getPosition());
        var direction = (goal - from).Flat.Normalized;
        var touching = _radius + target.getRadius();
        moveAlways(direction * stride);
        if (Vector3.Distance(from + direction * stride, goal) > touching)
            return;

        (_state, _target_unit) = (State.Staying, UnitRef.Null);
        _warpAlways(goal - direction * touching);
    }

    private void StepInDirection(float stride)
    {
        if (_target_direction_has_dist && (_target_direction_dist -= stride) < 0)
        {
            _state = State.Staying;
            stride += _target_direction_dist;
        }
        moveAlways(_target_direction * stride);
    }

    private void StepAlongPath(float stride)
    {
        if (_jump)
        {
            _state = State.MovingByAniData;
            return;
        }

        var from = _current_dist;
        _current_dist += stride;
        if (_current_dist < _total_dist)
        {
            // A stride bends with the path: turning before the corner would run into the wall and stick there.
            var covered = 0f;
            foreach (var segment in _path_data)
            {
                var share = Math.Min(_current_dist, covered + segment.Dist) - Math.Max(from, covered);
                if (share > 0)
                    moveAlways(segment.Direction.Flat * share);
                covered += segment.Dist;
            }
            return;
        }

        _state = State.Staying;
        WarpOntoMesh(_path_data[^1].End);
    }

    /// <summary>One straight stretch of a path.</summary>
    private readonly record struct PathPoint(Vector3 Start, Vector3 End)
    {
        public Vector3 Direction { get; } = (End - Start).Normalized;
        public float Dist { get; } = Vector3.Distance(Start, End);
    }
}
