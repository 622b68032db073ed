namespace ZV.Skill;

/// <summary>Hauls a hero to a slot, at the speed at which the caster would get there in the given time.</summary>
public sealed class Action_TargetMove(UnitRef actor_unit, ActionData_TargetMove data)
    : ActionObject<ActionData_TargetMove>(actor_unit, data)
{
    /// <summary>Remembered, because the slot may be filled anew while the hero is still held.</summary>
    private UnitRef _held = UnitRef.Null;

    public override void update(float elapsed_time)
    {
        if (_held.InWorld()?.getMoveAgent()?.getState() == MoveAgent.State.Staying)
            finishProc(false);
    }

    protected override void Begin(Unit actor, Positions positions, Targets targets)
    {
        var target = targets.getTarget(_data.TargetID);
        if (target.InWorld()?.getMoveAgent() is not { } agent)
            return;

        var point = positions.getPosition(_data.PositionID);
        if (_data.TimeMS < 1)
        {
            agent.warp(point);
            return;
        }

        _held = target;
        Logic.Combat.startedMez(target);
        agent.moveTo(point);
        agent.setSpeed(Vector3.Distance(actor.getPosition(), point) / Utility.Seconds(_data.TimeMS));
    }

    protected override void End(bool force)
    {
        if (_held.InWorld() is not { } target)
            return;

        Logic.Combat.finishedMez(_held);
        target.getMoveAgent()?.stop();
        _held = UnitRef.Null;
    }
}
