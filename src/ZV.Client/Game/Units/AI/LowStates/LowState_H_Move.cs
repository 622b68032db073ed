/*
 * Runs to the reserved point, facing that point rather than the path's direction, and reserves
 * Idle once the unit is staying.
 */
namespace ZV.AI;

/// <summary>A hero in a deathmatch runs to a point.</summary>
public sealed class LowState_H_Move() : LowState(Type.HMove)
{
    public override void enter(Type prev_state)
    {
        Owner.setState(UnitState.Type.Move);
        Agent?.setSpeed(Owner.getMoveSpeed());
        Agent?.moveTo(Property.ReservedData_Move.MovePoint);
    }

    public override void update(float elapsed_time)
    {
        if (IsStaying)
            ReserveNext(Type.Idle);
        else
            Owner.setDirection(Property.ReservedData_Move.MovePoint - Owner.getPosition());
    }
}
