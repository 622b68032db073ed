/*
 * Places and turns the unit, through a MoveAgent if it has one and otherwise directly on the root.
 * An agent's position is the one that counts, and UpdateMovement copies it to the root. Without an
 * agent, aniMove keeps its data here: LateUpdateMovement works out an offset and the next
 * UpdateMovement adds it. Turning is split in a similar way, with setDirection setting a target
 * and _updateRotate bringing _direction round to it.
 */
namespace ZV;

// Place, facing and animation-driven movement.
public partial class Unit
{
    protected MoveAgent? _move_agent;
    protected Vector3 _direction = Constants.MODEL_FORWARD;
    protected Vector3 _target_direction = Vector3.Forward;

    private float _rotate_speed = Config.UnitDefaultRotateSpeed;
    private bool _rotate = true;
    private bool _isWaiting;
    private AniMoveData? _current_move_data;
    private float _elapsedAniMoveTime;
    /// <summary>
    /// Carries the offset from a late update to the next update. SetOwnMove zeroes it, so a new
    /// move does not begin with a step of the last one.
    /// </summary>
    private Vector3 _relatiValue;

    /// <summary>A move-speed stat that a special movement has put aside.</summary>
    public int TempSpeed { get; set; }

    /// <summary>Heroes and monsters in the world have one; previews, NPCs and traps do not.</summary>
    public MoveAgent? getMoveAgent() => _move_agent;

    public void setMoveAgent(MoveAgent agent)
    {
        // Done before the field changes, while getPosition still answers from the old source, so
        // that the new agent takes over where the unit stands.
        agent.warp(getPosition());
        _move_agent = agent;
        agent.SetRadius(_description.Radius);
    }

    public virtual Vector3 getPosition() => _move_agent?.getPosition() ?? _root_transform.Position;

    public Vector3 getPosition2D() => getPosition().Flat;

    public void setPosition(Vector3 position, bool immediatlyUpdate = false)
    {
        _move_agent?.warp(position);
        // With an agent the root otherwise catches up only in the next UpdateMovement.
        if (immediatlyUpdate || _move_agent is null)
            _setPosition(position);
    }

    public void _setPosition(Vector3 position) => _root_transform.Position = position;

    public Vector3 getFlyingPosition() => _root_transform.Position;

    /// <summary>
    /// Moves the root alone. If there is an agent, its next update puts the root back at the
    /// agent's position.
    /// </summary>
    public void setFlyingPosition(Vector3 position) => _setPosition(position);

    public Vector3 getDirection() => _direction;

    public Vector3 getTargetDirection() => _target_direction;

    public Vector3 getRight() => Vector3.Cross(Vector3.Up, _direction);

    /// <summary>Faces the horizontal part of the direction; one without any changes nothing.</summary>
    public void setDirection(Vector3 direction, bool immediate = false)
    {
        var facing = direction.Flat.Normalized;
        // The negated test also turns away NaN, which a plain "<= 0" would let through.
        if (!(facing.LengthSquared() > 0))
            return;

        _target_direction = facing;
        if (immediate)
            Face(facing);
    }

    public void setRotateSpeed(float speed) => _rotate_speed = speed;

    public void turnOffRotate() => _rotate = false;

    public void turnOnRotate() => _rotate = true;

    public Vector3 rotateOffset(Vector3 offset) => getRotation() * offset;

    public Quaternion getRotation() => _root_transform.Rotation;

    public void setRotation(Quaternion rotation) => _root_transform.Rotation = rotation;

    public void setLocalRotation(Quaternion rotation) => _root_transform.LocalRotation = rotation;

    public void setChild(SceneObject child, bool world_position_stays) =>
        child.Transform.SetParent(_root_transform, world_position_stays);

    public void setParent(SceneObject? parent, bool world_position_stays) =>
        _root.OrNull()?.Transform.SetParent(parent.OrNull()?.Transform, world_position_stays);

    public bool IsWaiting() => _isWaiting;

    /// <summary>
    /// Waiting stops the agent and forces the idle state. Passing true only clears the flag and
    /// starts no movement.
    /// </summary>
    public void MoveOrWait(bool isMove)
    {
        _isWaiting = !isMove;
        if (isMove)
            return;

        _move_agent?.stop();
        setState(UnitState.Type.Idle, force: true);
    }

    public void aniMove(string data_name, float speed, bool with_collision)
    {
        // An unknown name is ignored, and a move already under way goes on.
        if (AniMoveDataHolder.Instance.get(data_name) is { } data)
            aniMove(data, speed, with_collision);
    }

    public void aniMove(AniMoveData move_data, float speed, bool with_collision)
    {
        if (_move_agent is null)
            SetOwnMove(move_data);
        else
            _move_agent.moveAniData(move_data, with_collision);
        move_data.reset();
        // Starts along the target facing, not the present one. For a move kept here,
        // UpdateMovement then supplies the present facing on each update.
        move_data.start(speed, _target_direction);
    }

    public void clearAniMove()
    {
        _move_agent?.stop();
        // Has to come before SetOwnMove, which drops the reference.
        _current_move_data?.reset();
        SetOwnMove(null);
    }

    private void SetOwnMove(AniMoveData? data)
    {
        _current_move_data = data;
        _elapsedAniMoveTime = 0;
        _relatiValue = Vector3.Zero;
    }

    private void Face(Vector3 direction)
    {
        _direction = direction;
        _root_transform.Rotation = Quaternion.LookRotation(direction);
    }

    private void _updateRotate(float elapsed_time)
    {
        // A speed of zero or less means turning at once, not standing still.
        if (_rotate_speed <= 0)
        {
            Face(_target_direction);
            return;
        }
        if (_direction == _target_direction)
            return;

        // Turning about the vertical keeps a unit upright through an about-face.
        var remaining = Vector3.SignedAngle(_direction, _target_direction, Vector3.Up);
        // Speed 360 over 0.1 seconds gives a step of 36. With an angle of -90 left the unit turns
        // by -36; with 20 left it takes the target itself, so it cannot overshoot.
        var step = _rotate_speed * elapsed_time;
        Face(
            Math.Abs(remaining) <= step
                ? _target_direction
                : (Quaternion.AngleAxis(MathF.CopySign(step, remaining), Vector3.Up) * _direction).Normalized
        );
    }

    private void UpdateMovement(float elapsed)
    {
        if (_move_agent is { } agent)
        {
            agent.update(elapsed);
            agent.setAniMoveDirection(_direction);
            // Read after the agent's update, so that the root shows this frame's position and not
            // the last one's.
            _setPosition(agent.getPosition());
        }
        if (_current_move_data is not { } move)
            return;

        move.setDirection(_direction);
        // Zero if no late update has run since aniMove. The finish check comes afterwards, so the
        // last offset is applied before clearAniMove discards it.
        _setPosition(getPosition() + _relatiValue);
        if (move.isFinished())
            clearAniMove();
    }

    private void LateUpdateMovement(float elapsed)
    {
        _move_agent?.lateUpdate(elapsed);
        if (_current_move_data is not { } move)
            return;

        // Takes the time before this frame and the frame's length, so the clock moves on only
        // afterwards: 0.2 and 0.1 go in, then it reads 0.3.
        _relatiValue = move.CalcRelative(_elapsedAniMoveTime, elapsed, _direction);
        _elapsedAniMoveTime += elapsed;
    }
}
