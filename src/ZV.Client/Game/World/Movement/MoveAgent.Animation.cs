/*
 * Moves a unit by the root motion of an animation. moveAniData enters the state, lateUpdate
 * samples each frame's displacement into _relativeValue, and StepByAnimation applies it, returning
 * to Staying when the data has finished. With collision, IsBlocked may cancel a step; without it,
 * StepUpToRaidBoss may replace one.
 */
namespace ZV;

public sealed partial class MoveAgent
{
    private const float ProbeHeight = 0.5f;

    private static readonly int _heroLayer = Layers.Find("Hero");
    private static readonly int _enemyLayer = Layers.Find("Enemy");
    /// <summary>
    /// For owners outside the Enemy layer; those on it use the next mask, which has Hero in place
    /// of Enemy.
    /// </summary>
    private static readonly int COLLISION_LAYERS = Layers.Mask("Enemy", "Monster", "DynamicOccludee", "CullingUnit");
    private static readonly int COLLISION_LAYERS_ENEMY = Layers.Mask(
        "Hero",
        "Monster",
        "DynamicOccludee",
        "CullingUnit"
    );

    private AniMoveData? _cur_ani_data;
    private bool _ani_move_with_collision;
    private float _elapsedMoveDataTime;
    private Vector3 _relativeValue;
    private Vector3 _aniMoveDir;

    public void setAniMoveDirection(Vector3 direction) => _aniMoveDir = direction;

    /// <summary>
    /// Moves as an animation's root does; with collision, heroes and the unit's target block the way.
    /// </summary>
    public void moveAniData(AniMoveData data, bool with_collision)
    {
        if (_navi_agent == null)
            return;

        (_state, _cur_ani_data, _ani_move_with_collision) = (State.MovingByAniData, data, with_collision);
        (_elapsedMoveDataTime, _relativeValue) = (0, Vector3.Zero);
    }

    public void lateUpdate(float deltaTime)
    {
        if (_state != State.MovingByAniData)
            return;

        // Samples from the time before this frame, so two frames of 0.02 ask for (0, 0.02) and
        // then (0.02, 0.02).
        if (_cur_ani_data is not null)
            _relativeValue = _cur_ani_data.CalcRelative(_elapsedMoveDataTime, deltaTime, _aniMoveDir);
        _elapsedMoveDataTime += deltaTime;
    }

    private static Unit? UnitOf(CastHit hit) => hit.Collider.GetComponent<UnitColliderData>()?.OwnerUnit.InWorld();

    /// <summary>
    /// Leaves _state as it is, so the caller has to choose the next one.
    /// </summary>
    private void DropAnimationMove()
    {
        _cur_ani_data?.reset();
        (_cur_ani_data, _elapsedMoveDataTime) = (null, 0);
    }

    private void StepByAnimation(float stride)
    {
        // A jump from a path goes in the direction of the path's last stretch.
        if (_jump && _path_data.Count > 0)
            _relativeValue = _path_data[^1].Direction.Flat * stride;

        if (_owner.InWorld() is { } owner)
        {
            var probe = new Ray(getPosition() + Vector3.Up * ProbeHeight, owner.getTargetDirection());
            // The radius is added so that the unit's edge counts and not its centre: a step of 0.3
            // with a radius of 0.5 looks 0.8 ahead.
            var reach = _relativeValue.Length() + _radius;
            if (!_ani_move_with_collision)
                moveAlways(StepUpToRaidBoss(probe, reach));
            else if (!IsBlocked(owner, probe, reach))
                moveAlways(_relativeValue);
        }

        // Checked after moving, so the step made on the finishing frame still counts.
        if (_cur_ani_data?.isFinished() == true)
            (_state, _cur_ani_data, _elapsedMoveDataTime) = (State.Staying, null, 0);
    }

    // A ray ignores the collider that it starts in, so it is cast from the front, the middle and the back.
    private bool IsBlocked(Unit owner, Ray probe, float reach)
    {
        var mask = _owner_layer == _enemyLayer ? COLLISION_LAYERS_ENEMY : COLLISION_LAYERS;
        var target = owner.getMainTargetUnit().InWorld();
        foreach (var ahead in (ReadOnlySpan<float>)[_radius, 0, -_radius])
        {
            foreach (
                var hit in Collisions.RaycastAll(probe.Origin + probe.Direction * ahead, probe.Direction, reach, mask)
            )
            {
                // Colliders without a unit in the world, the owner itself and bystanders other
                // than heroes do not block.
                if (UnitOf(hit) is { } unit && unit != owner && (unit == target || unit is Hero))
                    return true;
            }
        }
        return false;
    }

    // A hero passes through everything but a raid boss.
    private Vector3 StepUpToRaidBoss(Ray probe, float reach)
    {
        var (origin, direction) = (probe.Origin, probe.Direction);
        // A hit from the middle at 0.7 with a radius of 0.5 leaves a step of 0.2, and one nearer
        // than the radius gives a negative step, which backs away. The replaced step follows the
        // probe's direction, not the animation's.
        return
            _owner_layer == _heroLayer
            && (
                Collisions.Raycast(origin + direction * _radius, direction, out var hit, reach, COLLISION_LAYERS)
                || Collisions.Raycast(origin, direction, out hit, reach, COLLISION_LAYERS)
            )
            && UnitOf(hit) is Monster monster
            && monster.Kind == MonsterType.MONSTER_RAID_BOSS
            ? direction * (hit.Distance - _radius)
            : _relativeValue;
    }
}
