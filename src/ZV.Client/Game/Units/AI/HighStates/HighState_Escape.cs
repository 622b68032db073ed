namespace ZV.AI;

/// <summary>A monster gives up the chase and goes back to where it spawned.</summary>
public sealed class HighState_Escape() : HighState(Type.Escape)
{
    public override void enter(Type prev_state)
    {
        Property.ReservedData_Move = new() { MovePoint = Property.SpawnedPosition };
        changeState(LowState.Type.Move, force: true);
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (!IsStaying)
            return;

        Owner.setBattleStance(BattleStance.Normal);
        ReserveNext(Type.Patrol);
    }

    public override void leave() => ResumePost();
}
