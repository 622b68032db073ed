/*
 * Moves to the reserved point in one of three ways: at the unit's own pace, by a warp if the time
 * is under 1 ms, or at a speed worked out from path length and time. Update keeps the unit facing
 * its target or its direction of travel, and reserves Idle when it stays.
 */
namespace ZV.AI;

/// <summary>A monster goes to a point, at its own pace or so as to arrive when the server does.</summary>
public sealed class LowState_Move() : LowState(Type.Move)
{
    private Vector3 _last_pos;

    private ReserveData_Move Order => Property.ReservedData_Move;
    private float Pace => Owner.IsFighting ? Owner.getMoveSpeed() : Property.WalkSpeed;

    public override void enter(Type prev_state)
    {
        Owner.setState(UnitState.Type.Move);
        if (!Order.NeedCalcMovingSpeed)
        {
            Agent?.setSpeed(Pace);
            Agent?.moveTo(Order.MovePoint);
        }
        else if (Order.TimeMS < 1)
        {
            Agent?.warp(Order.MovePoint);
        }
        else
        {
            StartTimedMove();
        }

        // Only a preceding move leaves a recent _last_pos; after other steps it would be out of
        // date.
        if (prev_state == Type.Move)
            Owner.setDirection(Owner.getPosition() - _last_pos);
        _last_pos = Owner.getPosition();
    }

    public override void update(float elapsed_time)
    {
        if (IsStaying)
        {
            ReserveNext(Type.Idle);
            return;
        }

        // The pace is read again because the unit may start or stop fighting on the way; a timed
        // move keeps its computed speed.
        if (!Order.NeedCalcMovingSpeed)
            Agent?.setSpeed(Pace);
        Owner.setDirection(
            Order.AlwaysRotateToTarget && TargetUnit is { } target ? OffsetTo(target) : Owner.getPosition() - _last_pos
        );
        _last_pos = Owner.getPosition();
    }

    public override void leave() => Owner.resetGlobalAniSpeed();

    private void StartTimedMove()
    {
        if (
            Agent?.calculatePath(Order.MovePoint) is not { } path
            || Utility.calculatePathLength(path) is not (> 0 and var length)
        )
            return;

        // A path of 6 in 2000 ms gives speed 3; with a stride of 1.5, animations run at 2. A
        // stride of 0 is skipped, as it would divide by zero.
        var speed = length / Utility.Seconds(Order.TimeMS);
        Agent.setSpeed(speed);
        Agent.moveFrom(path);
        if ((Owner.IsFighting ? Owner.getBaseMoveSpeed() : Property.WalkSpeed) is > 0 and var stride)
            Owner.setGlobalAniSpeed(speed / stride);
    }
}
