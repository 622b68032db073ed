/*
 * Chooses the high state for an ordinary monster, while the states do the moving and attacking.
 * Each update checks for death or waiting, then for a missing target, one removed from targeting,
 * and the leash; relocation comes last. Messages can set a target or state directly. Melee and
 * Range differ only in the ring they pass, which decides the tickets in EncirclingState and the
 * skills in HighState_Engage.
 */
namespace ZV.AI;

/// <summary>
/// An ordinary monster that the client drives: it patrols, fights what it finds and goes home when lured away.
/// </summary>
public abstract class Fighter : Object
{
    protected Fighter(Property property, Property.EncircleType ring)
        : base(property, Property.ControlType.Self)
    {
        property.ThisEncircleType = ring;
        // Varied so that monsters created together need not relocate together.
        RelocateTimer = Property.Vary(property.RefreshLocateDelay);
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        Property.update(elapsed_time);
        if (Owner.isCorpse() || Owner.IsWaiting())
        {
            DropTargetAndChangeTo(Owner.isCorpse() ? HighState.Type.Corpse : HighState.Type.Nothing);
            return;
        }

        Property.TimeAfterActivated += elapsed_time;
        if (Property.TargetUnit.Living() is not { } target)
            changeState(HighState.Type.Patrol);
        else if (target.isRemovedTargeting())
            GoHome();
        else if (!PullLeash(elapsed_time))
            UpdateRelocation(elapsed_time);
    }

    public override void message(Message msg_data)
    {
        if (msg_data is Message_TargetChanged target)
            _targetChanged(target.TargetUnit);
        else if (msg_data is Message_StateChanged state)
            changeStateImmediately(state.StateType);
        else if (msg_data is Message_Hit hit)
            TurnOnAttacker(hit);
    }

    protected override void _setup()
    {
        // Each high state gets low states of its own, because _addState ties a low state's
        // callback to a single high state.
        Add(new HighState_Patrol(), new LowState_Idle(), new LowState_Move());
        Add(new HighState_Engage(), new LowState_Idle(), new LowState_Move(), new LowState_Attack());
        Add(new HighState_Corpse());
        Add(new HighState_Escape(), new LowState_Move());
        Add(new HighState_Nothing(), new LowState_Idle());
        changeState(HighState.Type.Patrol, force: true);
    }

    private void GoHome()
    {
        // With a PatrolDist of 5, a monster 4 from its spawn simply patrols, while one 6 away
        // walks back first.
        if (Vector3.Distance(Owner.getPosition(), Property.SpawnedPosition) <= Property.PatrolDist)
            DropTargetAndChangeTo(HighState.Type.Patrol);
        else
            changeState(HighState.Type.Escape);
    }
}

/// <summary>Closes in and uses its normal skills.</summary>
public sealed class Melee(Property property) : Fighter(property, Property.EncircleType.Melee);

/// <summary>Keeps to the far ring and uses its range skills.</summary>
public sealed class Range(Property property) : Fighter(property, Property.EncircleType.Range);
