/*
 * Sets up the entrance states and, while there is a living target, updates Property before the
 * boss logic and relocation; without one, only the base update runs.
 */
namespace ZV.AI;

/// <summary>A dungeon's scripted boss. It waits where it spawned until the map's script activates it.</summary>
public sealed class Boss(Property property) : Object(property, Property.ControlType.Self)
{
    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (Property.TargetUnit.Living() is null)
            return;

        Property.update(elapsed_time);
        if (Owner.IsWaiting())
        {
            DropTargetAndChangeTo(HighState.Type.Nothing);
            return;
        }
        _bossUpdate(elapsed_time);
        UpdateRelocation(elapsed_time);
    }

    public override void message(Message msg_data)
    {
        // A hit is only announced here, whereas a Fighter also turns on its attacker.
        if (msg_data is Message_Hit hit)
            AnnounceHit(hit);
    }

    protected override void _setup()
    {
        Add(new HighState_Spawn(), new LowState_Idle(), new LowState_Animation());
        BeginAsBoss();
    }
}
