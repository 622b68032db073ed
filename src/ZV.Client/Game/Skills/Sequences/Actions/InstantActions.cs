/*
 * Holds the actions that do their work in Begin and need no update. They act through the running
 * Sequence, the caster or the slot tables, and Action_FinishFX and Action_StopShake reach what an
 * earlier action registered in the sequence under the same ID. SlotUpdate is the common base of
 * the two actions that rebuild slots from the stored sequence data, so that later actions see new
 * points and heroes.
 */
namespace ZV.Skill;

/// <summary>Fires an effect at a slot.</summary>
public sealed class Action_SkillEffect(UnitRef actor_unit, ActionData_SkillEffect data)
    : ActionObject<ActionData_SkillEffect>(actor_unit, data)
{
    protected override void Begin(Unit actor, Positions positions, Targets targets) =>
        Sequence.startEffect(
            (_ID_SkillEffect)_data.SkillEffectID,
            targets.getTarget(_data.PositionID),
            positions.getPosition(_data.PositionID)
        );
}

/// <summary>Ends an earlier action's effect.</summary>
public sealed class Action_FinishFX(UnitRef actor_unit, ActionData_FinishFX data)
    : ActionObject<ActionData_FinishFX>(actor_unit, data)
{
    /// <summary>
    /// Does nothing if no effect is registered under the ID, for instance because it was stopped
    /// before.
    /// </summary>
    protected override void Begin(Unit actor, Positions positions, Targets targets) =>
        Sequence.stopAndRemoveManagedFX(_data.ID);
}

/// <summary>Stops an earlier action's shake.</summary>
public sealed class Action_StopShake(UnitRef actor_unit, ActionData_StopShake data)
    : ActionObject<ActionData_StopShake>(actor_unit, data)
{
    protected override void Begin(Unit actor, Positions positions, Targets targets) =>
        Sequence.stopAndRemoveManagedShake(_data.ID);
}

/// <summary>Only marks a time.</summary>
public sealed class Action_ActionEnd(UnitRef actor_unit, ActionData_ActionEnd data)
    : ActionObject<ActionData_ActionEnd>(actor_unit, data)
{
    /// <summary>
    /// The sequence still runs on to its RunningTime; this action does not end it.
    /// </summary>
    protected override void Begin(Unit actor, Positions positions, Targets targets) { }
}

/// <summary>Turns the monster on the hero in a slot.</summary>
public sealed class Action_ChangeTarget(UnitRef actor_unit, ActionData_ChangeTarget data)
    : ActionObject<ActionData_ChangeTarget>(actor_unit, data)
{
    protected override void Begin(Unit actor, Positions positions, Targets targets)
    {
        var target = targets.getTarget(_data.TargetID);
        // An empty slot gives UnitRef.Null, and the check then leaves the monster's current target
        // alone.
        if (Ref.check(target))
            actor.getSynchronizer()?.receive(Network.Synchronizer.DataType.Monster_TargetChanged, target);
    }
}

/// <summary>Sets whether others give way to the caster.</summary>
public sealed class Action_Collision(UnitRef actor_unit, ActionData_Collision data)
    : ActionObject<ActionData_Collision>(actor_unit, data)
{
    /// <summary>
    /// Any flag but 0 gives the caster high priority, and 0 gives it low.
    /// </summary>
    protected override void Begin(Unit actor, Positions positions, Targets targets) =>
        Sequence.collisionFlag(_data.Flag != 0);

    protected override void End(bool force)
    {
        if (force)
            Sequence.restoreCollisionFlag();
    }
}

/// <summary>Gives the caster the right of way that it had before the skill.</summary>
public sealed class Action_RestoreCollision(UnitRef actor_unit, ActionData_RestoreCollision data)
    : ActionObject<ActionData_RestoreCollision>(actor_unit, data)
{
    protected override void Begin(Unit actor, Positions positions, Targets targets) => Sequence.restoreCollisionFlag();
}

/// <summary>Fills slots afresh, unless it is the server that does so.</summary>
public abstract class SlotUpdate<T>(UnitRef actor_unit, T data) : ActionObject<T>(actor_unit, data)
    where T : ActionData
{
    protected sealed override void Begin(Unit actor, Positions positions, Targets targets)
    {
        // The server's choices arrive through receivedSyncData of the sequence, and a local
        // rebuild would overwrite them.
        if (Sequence.GetEffectProcessType() == Object.EffectProcessType.Server)
            return;

        // Looked up again by skill ID, so data put in by changeData since the cast began is used
        // here.
        if (ActionDataContainer.Instance.GetActionSequenceData(Sequence.getID()) is { } entry)
            Rebuild(entry, positions, targets);
        else
            Logger.error(
                "싱글모드에서 {1} 액션이 실행 되었는데 ActionDataContainer에 SkillID : {0} 로 등록된 시퀀스데이터가 null이다",
                Sequence.getID(),
                Type
            );
    }

    protected abstract void Rebuild(ActionSequenceData entry, Positions positions, Targets targets);
}

public sealed class Action_UpdatePositions(UnitRef actor_unit, ActionData_UpdatePositions data)
    : SlotUpdate<ActionData_UpdatePositions>(actor_unit, data)
{
    /// <summary>
    /// Offsets are taken from where the caster stands and faces now. Target slots keep their
    /// heroes.
    /// </summary>
    protected override void Rebuild(ActionSequenceData entry, Positions positions, Targets targets) =>
        positions.BuildPosition(entry.Positions);
}

public sealed class Action_UpdateTargets(UnitRef actor_unit, ActionData_UpdateTargets data)
    : SlotUpdate<ActionData_UpdateTargets>(actor_unit, data)
{
    /// <summary>
    /// Chooses heroes afresh around the caster's present place. Position slots stay as they are, so
    /// a sequence that needs both renewed must hold both actions.
    /// </summary>
    protected override void Rebuild(ActionSequenceData entry, Positions positions, Targets targets) =>
        targets.BuildTarget(entry.Targets);
}
