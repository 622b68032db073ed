/*
 * Rains projectiles on the spot where the target stood at the start. Each of three custom points
 * fills one slot of _falls; once all are named, Step runs Storm until the configured duration is
 * over and then finishes the instant phase. Slot 0 is dropped on the spot itself, while the others
 * are shot down from random points above it.
 */
namespace ZV.Skill;

/// <summary>
/// A storm of shards on the place where the target stood. Three timeline points name its projectiles.
/// </summary>
public sealed class SKILL_GobMedic_Blizzard(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private const float ShowerSeconds = 2;

    /// <summary>The damaging shard, and the two showers that are only for show.</summary>
    private readonly (string? Name, float Interval, Ticker Timer)[] _falls = new (string?, float, Ticker)[3];
    private float _duration_timer;
    private bool _isStart;
    private Vector3 _startTargetPos;

    public override void startInstant()
    {
        base.startInstant();
        _startTargetPos = TargetPosition;
    }

    public override void customPoint(SkillCustomPoint point)
    {
        // Slot 0 takes its interval from the skill's row, the others from the timeline point. An
        // index outside 0 to 2 changes nothing.
        if (point.Index >= 0 && point.Index < _falls.Length)
            _falls[point.Index] = (
                point.StringParam_1,
                point.Index == 0 ? Row.CustomParam_2.Unscaled() : point.Param_1,
                Ticker.Due
            );
        // Worked out anew at each point, so the slots may be filled in any order.
        _isStart = _falls.All(fall => !string.IsNullOrEmpty(fall.Name));
    }

    public override bool collisionProjectile(CollisionData collision_data)
    {
        if (!base.collisionProjectile(collision_data))
            return false;

        // Effect 1 needs a living target that is still within the radius of the first spot; a
        // missing target fails the comparison with false.
        if (Pinned?.isCorpse() == false && Vector3.Distance(TargetPosition, _startTargetPos) <= ScopeRadius)
            startEffect(1);
        return true;
    }

    protected override void Step(Unit unit, float elapsed_time)
    {
        // The clock stands still until the storm starts, because the addition is skipped while
        // _isStart is false.
        if (_isStart && (_duration_timer += elapsed_time) < Row.CustomParam_1.Unscaled())
        {
            Storm(elapsed_time);
        }
        else if (_isStart)
        {
            _isStart = false;
            finishInstant();
        }

        // Frees the caster from its pose once the animation is over, while the storm goes on.
        if (unit.isAnimationFinished() && unit.getStateType() == UnitState.Type.Skill)
            unit.setState(UnitState.Type.Idle);
    }

    private Vector3 _GetRandomCircle(Vector3 center, float height)
    {
        var offset = Rng.InsideUnitCircle * ScopeRadius;
        return center + new Vector3(offset.X, height, offset.Y);
    }

    private void Storm(float elapsed)
    {
        for (var i = 0; i < _falls.Length; i++)
        {
            // The ref reaches the tuple in the array itself rather than a copy of it.
            ref var fall = ref _falls[i];
            if (fall.Name is not { } name || !fall.Timer.Ticks(elapsed, fall.Interval))
                continue;

            if (i == 0)
                Drop(name, _startTargetPos);
            else
                Shoot(
                    name,
                    _GetRandomCircle(_startTargetPos, DropHeight),
                    Vector3.Down,
                    _startTargetPos + Vector3.Down * DropHeight,
                    null
                )?.MAX_LIFE_TIME = ShowerSeconds;
        }
    }
}
