namespace ZV.AI;

/// <summary>A scripted boss that patrols and finds its own targets.</summary>
public sealed class RaidBoss(Property property) : Object(property, Property.ControlType.Self)
{
    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (Property.TargetUnit.Living() is null)
        {
            changeState(HighState.Type.Patrol);
            return;
        }

        Property.update(elapsed_time);
        if (PullLeash(elapsed_time))
            return;

        _bossUpdate(elapsed_time);
        UpdateRelocation(elapsed_time);
    }

    public override void message(Message msg_data) { }

    /// <summary>Steps on twice: raid scripts list two skills for each phase, of which the second is cast.</summary>
    public override void increasePhase()
    {
        base.increasePhase();
        PhaseEffect?.Increase();
    }

    protected override void _setup()
    {
        Add(new HighState_Spawn(), new LowState_Animation());
        Add(new HighState_Patrol(), new LowState_Idle(), new LowState_Move());
        BeginAsBoss();
    }
}
