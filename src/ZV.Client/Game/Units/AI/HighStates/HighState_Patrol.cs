/*
 * Alternates between idling and walking to random points around the start position, and on a
 * separate timer looks for a target while hostile. A target found is stored before Engage is
 * reserved, and that update starts no walk.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV.AI;

/// <summary>A monster strolls about its post and, if aggressive or provoked, looks for a hero.</summary>
public sealed class HighState_Patrol() : HighState(Type.Patrol)
{
    private const float PatrolDelaySpread = 0.3f;

    private float _searching_timer;
    private float _patrol_timer;

    public override void enter(Type prev_state)
    {
        // The timers are drawn only when this is the first state; later visits carry on with what
        // was left.
        if (prev_state == Type.None)
        {
            _searching_timer = Property.Vary(Property.SearchingDelay);
            _patrol_timer = Property.Vary(Property.PatrolDelay, PatrolDelaySpread);
        }
        Property.TargetUnit = null;
        // On its way to a target that has fallen, it would glide on.
        Agent?.stop();
        changeState(LowState.Type.Idle, force: true);
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        var hostile = Owner.IsFighting || Property.Propensity == Propensity.AGGRESSIVE;
        if (hostile && (_searching_timer -= elapsed_time) <= 0)
        {
            _searching_timer = Property.Vary(Property.SearchingDelay);
            if (FindTarget() is { } target)
            {
                Property.TargetUnit = target;
                ReserveNext(Type.Engage);
                return;
            }
        }

        // The patrol timer runs only while idle, so time spent walking does not count towards the
        // next walk.
        if (Step != LowState.Type.Idle || (_patrol_timer -= elapsed_time) > 0)
            return;

        // Restarted before the walk is tried, so a failed search for a point waits a full delay.
        _patrol_timer = Property.Vary(Property.PatrolDelay, PatrolDelaySpread);
        _startPatrol();
    }

    private UnitRef? FindTarget()
    {
        // A main target that is still valid comes before any search, even for an NPC of our side.
        if (Ref.check(Owner.getMainTargetUnit()))
            return Owner.getMainTargetUnit();

        return MonsterRow?.IsNpc == 1 && Monster.IsOurNPC(Property.Owner)
            ? null
            : FindNearest(unit => unit.getType() == UnitType.Hero);
    }

    private void _startPatrol()
    {
        if (IsAbnormal || !Utility.randomPosOnNavi(Property.StartPos, Property.PatrolDist, out var point))
            return;

        Property.ReservedData_Move = new() { MovePoint = point };
        changeState(LowState.Type.Move);
    }
}
