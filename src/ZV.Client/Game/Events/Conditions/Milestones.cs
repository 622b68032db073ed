namespace ZV.Event;

/// <summary>Fires at the first message of one kind.</summary>
public abstract class MilestoneCondition<T> : Condition
    where T : Message
{
    public override void PostCreated() =>
        MessageCenter.Instance.Add<T>((_, message) => _ExecuteAction(message, once: false), once: true);
}

/// <summary>The map is ready to be played.</summary>
public sealed class Condition_LoadCompleted : MilestoneCondition<Message_LoadCompleted>;

/// <summary>The player's model has loaded.</summary>
public sealed class Condition_HeroLoadCompleted : MilestoneCondition<Message_HeroLoadCompleted>;

/// <summary>The loading screen goes.</summary>
public sealed class Condition_HideLoading : MilestoneCondition<Message_HideLoading>;

/// <summary>A match begins.</summary>
public sealed class Condition_ModeStart : MilestoneCondition<Message_ModeStart>;

/// <summary>The player leaves a mode early.</summary>
public sealed class Condition_ModeEnd : MilestoneCondition<Message_ModeEnd>;

/// <summary>The dungeon's time has run out.</summary>
public sealed class Condition_DungeonTimeOver : MilestoneCondition<Message_DungeonTimeOver>;
