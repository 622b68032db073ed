namespace ZV.Event;

/// <summary>Stops the whole script, the rest of this event too.</summary>
public sealed class Action_StopEventSystem : Action
{
    protected override void _Execute(Message? message) => Register.Instance.StopEventSystem();
}
