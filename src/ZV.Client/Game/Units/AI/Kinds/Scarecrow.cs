namespace ZV.AI;

/// <summary>Stands still, and only takes note of who hits it.</summary>
public sealed class Scarecrow(Property property) : Object(property, Property.ControlType.None)
{
    public override void message(Message msg_data)
    {
        if (msg_data is Message_Hit hit)
            TurnOnAttacker(hit);
    }

    protected override void _setup()
    {
        Add(new HighState_Nothing(), new LowState_Idle());
        changeState(HighState.Type.Nothing, force: true);
    }
}
