namespace ZV.Event;

/// <summary>Brings the blacked-out world back.</summary>
public sealed class Action_HideBackground : Action
{
    protected override void _Execute(Message? message) => Ui?.HideBlackShield();
}
