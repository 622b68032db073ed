/*
 * Moves the caster through its MoveAgent, or warps it when the time is below 1 ms. For a timed
 * move, Begin sets the speed and a low collide priority. update ends the action once the agent is
 * Staying, and End stops the agent and gives back the priority.
 */
namespace ZV.Skill;

/// <summary>Takes the caster to a slot in a given time.</summary>
public sealed class Action_CasterMove(UnitRef actor_unit, ActionData_CasterMove data)
    : ActionObject<ActionData_CasterMove>(actor_unit, data)
{
    private MoveAgent.CollidePriority _origin_collide_priority;
    /// <summary>
    /// Null unless a timed move is under way, so update and End do nothing after a warp.
    /// </summary>
    private MoveAgent? _moving;

    public override void update(float elapsed_time)
    {
        if (_moving?.getState() == MoveAgent.State.Staying)
            finishProc(false);
    }

    protected override void Begin(Unit actor, Positions positions, Targets targets)
    {
        if (actor.getMoveAgent() is not { } agent)
            return;

        var point = positions.getPosition(_data.PositionID);
        var way = point - actor.getPosition();
        if (_data.RotateToPosition == 1 && way != Vector3.Zero)
            actor.setRotation(Quaternion.LookRotation(way));
        if (_data.TimeMS < 1)
        {
            agent.warp(point);
            return;
        }

        _moving = agent;
        _origin_collide_priority = agent.getCollidePriorityType();
        agent.moveTo(point);
        // A way of 6 units in 1500 ms gives a speed of 4 units per second.
        agent.setSpeed(way.Length() / Utility.Seconds(_data.TimeMS));
        agent.collidePriority(MoveAgent.CollidePriority.Low);
    }

    protected override void End(bool force)
    {
        _moving?.stop();
        _moving?.collidePriority(_origin_collide_priority);
        _moving = null;
    }
}
