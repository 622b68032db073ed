namespace ZV.Event;

/// <summary>Takes the names off a tag's monsters.</summary>
public sealed class Action_DettachNameTag : NamedAction
{
    protected override void _Execute(Message? message)
    {
        foreach (var monster in LiveMonsters(_name))
            Ui?.UnitLabelManager?.DeleteLabel(monster.UnitTagIdx);
    }
}
