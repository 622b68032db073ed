namespace ZV.Event;

/// <summary>Moves every living boss on to its next phase.</summary>
public sealed class Action_BossPhaseIncrease : Action
{
    protected override void _Execute(Message? message)
    {
        foreach (var monster in LiveMonsters())
        {
            if (Monster.IsAnyBoss(monster.Kind))
                monster.getAI()?.increasePhase();
        }
    }
}
