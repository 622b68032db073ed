namespace ZV.Event;

/// <summary>Closes a door that is open.</summary>
public sealed class Action_CloseDoor : NamedAction
{
    protected override void _Execute(Message? message)
    {
        if (DoorManager.Instance.GetDoor(_name) is { } door && door.IsOpenDoor())
            door.Close();
    }
}
