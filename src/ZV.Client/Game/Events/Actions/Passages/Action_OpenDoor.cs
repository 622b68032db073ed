namespace ZV.Event;

/// <summary>Opens a door that is closed.</summary>
public sealed class Action_OpenDoor : NamedAction
{
    protected override void _Execute(Message? message)
    {
        if (DoorManager.Instance.GetDoor(_name) is { } door && !door.IsOpenDoor())
            door.Open();
    }
}
