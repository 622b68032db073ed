using System.Diagnostics.CodeAnalysis;

namespace ZV;

/// <summary>Moves one unit over the navigation mesh. The unit steps it and reads its position back.</summary>
public sealed partial class MoveAgent(float radius, int ownerLayer)
{
    /// <summary>How far beside the mesh a destination may lie.</summary>
    private const float MeshReach = 10;
    private const float InstantAcceleration = 1_000_000;
    private const int HighestAvoidancePriority = 48;

    private readonly float _radius = radius;
    private readonly int _owner_layer = ownerLayer;
    private UnitRef _owner = UnitRef.Null;
    private NavigationAgent? _navi_agent;
    private Vector3 _last_position;
    private AvoidanceQuality _obstacle_avoidance_type;
    private CollidePriority _collide_priority_type = CollidePriority.Low;
    private SpecialMove? _special_move;

    public enum State
    {
        Staying,
        MovingToPosition,
        MovingToTarget,
        MovingToDir,
        MovingByAniData,
        MovingFromPathData,
    }

    /// <summary>An agent gives way to those of its own or a higher priority.</summary>
    public enum CollidePriority
    {
        High,
        Mid,
        Low,
    }

    private NavigationAgent? Agent => _navi_agent.OrNull();

    [MemberNotNullWhen(true, nameof(_navi_agent))]
    private bool IsOnMesh => _navi_agent != null && _navi_agent.IsOnMesh;

    public void init(SceneObject? root, UnitRef owner)
    {
        _owner = owner;
        var unit = owner.InWorld();
        var holder = new SceneObject($"MoveAgent_{unit?.Name}", root?.Transform);
        holder.Transform.Position = _last_position = unit?.getPosition() ?? Vector3.Zero;

        _navi_agent = holder.AddComponent<NavigationAgent>();
        _navi_agent.Radius = _radius;
        _navi_agent.UpdateRotation = false;
        _navi_agent.Acceleration = InstantAcceleration;
    }

    public void clear()
    {
        _last_position = getPosition();
        Agent?.SceneObject.Destroy();
        (_navi_agent, _owner) = (null, UnitRef.Null);
    }

    public void setSpeed(float speed) => Agent?.Speed = speed;

    public void SetRadius(float radius) => Agent?.Radius = radius;

    public float GetHeight() => Agent?.Height ?? 0;

    public Vector3 getDesiredVelocity() => Agent?.DesiredVelocity ?? Vector3.Zero;

    public NavigationAgent? getRawAgent() => Agent;

    public void SetPath(NavigationPath path) => Agent?.SetPath(path);

    public CollidePriority getCollidePriorityType() => _collide_priority_type;

    public void collidePriority(CollidePriority priority)
    {
        if (Agent is not { } agent)
            return;

        _collide_priority_type = priority;
        agent.AvoidancePriority = HighestAvoidancePriority + (int)priority;
    }

    public void obstacleAvoidType(AvoidanceQuality quality)
    {
        if (Agent is not { } agent)
            return;

        _obstacle_avoidance_type = quality;
        agent.Avoidance = quality;
    }

    public bool setAreaMask(string area_name) =>
        Navigation.GetAreaFromName(area_name) is >= 0 and var area && setAreaMask(1 << area);

    public bool setAreaMask(int areaMask)
    {
        if (_navi_agent == null || areaMask == -1)
            return false;

        _navi_agent.AreaMask = areaMask;
        return true;
    }

    public bool isEnabled() => Agent?.Enabled == true;

    public void enable()
    {
        Agent?.Enabled = true;
        obstacleAvoidType(_obstacle_avoidance_type);
        collidePriority(_collide_priority_type);
    }

    public void disable()
    {
        _last_position = Agent?.Transform.Position ?? _last_position;
        Agent?.Enabled = false;
    }

    public SpecialMove? getSpecialMove() => _special_move;

    public void attachSpecialMove(SpecialMove.Type type, UnitRef owner, float move_dist, float move_speed) =>
        _special_move =
            type == SpecialMove.Type.Teleport
                ? new SpecialMove_Teleport(owner, move_dist, move_speed)
                : new SpecialMove_Ani(owner, move_dist, move_speed);

    /// <summary>Where the unit is to be shown: above the mesh while it jumps.</summary>
    public Vector3 getPosition() =>
        _navi_agent == null ? _last_position
        : _jump ? _navi_agent.Transform.Position with { Y = _jump_y }
        : _navi_agent.Transform.Position;

    public void SetPosition(Vector3 position) => Agent?.Transform.Position = position;

    public void warp(Vector3 position)
    {
        if (_navi_agent == null || !Utility.isValidPointOnNavi(position, MeshReach))
            return;

        WarpOntoMesh(position);
        _last_position = position;
    }

    /// <summary>Moves at once, even when the agent is switched off.</summary>
    public bool moveAlways(Vector3 offset)
    {
        if (IsOnMesh)
            _navi_agent.Move(offset);
        else if (Agent is { Enabled: false } agent)
            agent.Transform.Position += offset;
        else
            return false;
        return true;
    }

    public void _stopAlways()
    {
        if (!IsOnMesh)
        {
            SetPosition(_last_position);
            return;
        }

        _navi_agent.ResetPath();
        _navi_agent.IsStopped = true;
    }

    public void _warpAlways(Vector3 position)
    {
        if (isEnabled())
            WarpOntoMesh(position);
        else
            SetPosition(position);
    }

    // The engine's own reach is shorter than ours.
    private void WarpOntoMesh(Vector3 position)
    {
        if (Utility.closestPointOnNavi(position, MeshReach, out var nearest) && Agent?.Warp(position) == false)
            Agent.Warp(nearest);
    }
}
