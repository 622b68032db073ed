/*
 * Looks up the traps of its tag at each run and deactivates them one by one.
 */
namespace ZV.Event;

/// <summary>Disarms a tag's traps.</summary>
public sealed class Action_DeactivateTrap : NamedAction
{
    protected override void _Execute(Message? message) =>
        TrapManager.Instance.FindTraps(_name).ForEach(TrapManager.Instance.DeactivateTrap);
}
