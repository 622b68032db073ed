namespace ZV.AI;

/// <summary>The server's boss, which also makes an entrance, changes phase and withdraws.</summary>
public sealed class RaidBoss_Remote(Property property) : ServerDriven(property, Property.EncircleType.Melee)
{
    public override void message(Message msg_data)
    {
        if (msg_data is Message_StateChanged state)
            Property.SpawnElapsedTimeFromServer = state.ElapsedTime;
        base.message(msg_data);
    }

    protected override void _setup()
    {
        AddCommonStates();
        Add(new HighState_Spawn(), new LowState_Animation(), new LowState_Idle());
        Add(
            new HighState_Activate_Remote(),
            new LowState_Idle(),
            new LowState_Move(),
            new LowState_Attack(),
            new LowState_Animation()
        );
        Add(new HighState_Deactivate_Remote(), new LowState_Animation());
        changeState(HighState.Type.Nothing, force: true);

        // Its skills read the script's data; the conditions are the server's to run.
        Event.Register.parse(Property.AIFile, this);
    }
}
