/*
 * Obeys the server: a target change is stored, a state change takes hold at once, and other
 * messages go to the current high state, which acts on them. Each update runs the state table and
 * then reserves Corpse if the unit has died. Derived kinds choose a ring and may replace _setup,
 * reusing AddCommonStates.
 */
namespace ZV.AI;

/// <summary>A monster that decides nothing: it acts on the server's messages, and only dies by itself.</summary>
public abstract class ServerDriven : Object
{
    /// <summary>
    /// The base constructor has already run _setup when the ring is set, so _setup must not depend
    /// on it.
    /// </summary>
    protected ServerDriven(Property property, Property.EncircleType ring)
        : base(property, Property.ControlType.Server) => property.ThisEncircleType = ring;

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (Owner.isCorpse())
            DropTargetAndChangeTo(HighState.Type.Corpse);
    }

    /// <summary>
    /// While there is no current state, messages other than target and state changes are dropped.
    /// </summary>
    public override void message(Message msg_data)
    {
        if (msg_data is Message_TargetChanged target)
            _targetChanged(target.TargetUnit);
        else if (msg_data is Message_StateChanged state)
            changeStateImmediately(state.StateType);
        else
            currentState()?.message(msg_data);
    }

    protected override void _setup()
    {
        AddCommonStates();
        Add(new HighState_Engage_Remote(), new LowState_Idle(), new LowState_Move(), new LowState_Attack());
        changeState(HighState.Type.Patrol, force: true);
    }

    protected void AddCommonStates()
    {
        Add(new HighState_Nothing(), new LowState_Idle());
        Add(new HighState_Patrol_Remote(), new LowState_Idle(), new LowState_Move());
        Add(new HighState_Escape_Remote(), new LowState_Idle(), new LowState_Move());
        Add(new HighState_Corpse());
    }
}

/// <summary>The server's melee monster.</summary>
public sealed class Melee_Remote(Property property) : ServerDriven(property, Property.EncircleType.Melee);

/// <summary>The server's ranged monster.</summary>
public sealed class Range_Remote(Property property) : ServerDriven(property, Property.EncircleType.Range);
