namespace ZV.Event;

/// <summary>Hands control to the player, as soon as the map has loaded.</summary>
public sealed class Action_StartPlay : OneTimeAction
{
    protected override void _Execute(Message? message)
    {
        if (Here is { LoadCompleted: true } world)
            world.StartPlay();
        else
            MessageCenter.Instance.Add<Message_StartPlay>((_, _) => Here?.StartPlay(), once: true);
    }
}
