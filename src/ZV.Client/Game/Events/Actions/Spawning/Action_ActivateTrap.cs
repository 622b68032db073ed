namespace ZV.Event;

/// <summary>Arms a tag's traps against the player.</summary>
public sealed class Action_ActivateTrap : NamedAction
{
    protected override void _Execute(Message? message) =>
        TrapManager.Instance.FindTraps(_name).ForEach(trap => TrapManager.Instance.ActivateTrap(trap, MyHeroRef));
}
