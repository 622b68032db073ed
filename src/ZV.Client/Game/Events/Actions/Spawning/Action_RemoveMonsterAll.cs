namespace ZV.Event;

/// <summary>Takes every monster out of the world.</summary>
public sealed class Action_RemoveMonsterAll : Action
{
    protected override void _Execute(Message? message)
    {
        foreach (var monster in UnitManager.Instance.Monsters)
            UnitManager.Instance.disappear(monster.getHandle());
    }
}
