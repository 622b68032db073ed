namespace ZV;

/// <summary>
/// The hero has gained a level, or (<see cref="IsInit"/>) a map has loaded with the hero at this level.
/// </summary>
public sealed class Message_HeroLevelUp : Message
{
    public int HeroLevel;
    public bool IsInit;
}

/// <summary>The main quest has changed its state.</summary>
public sealed class Message_MainQuestChanged : Message
{
    public required SimpleQuestInfo SimpleQuestInfo;
}

/// <summary>A side quest has changed its state.</summary>
public sealed class Message_SubQuestChanged : Message
{
    public required SimpleQuestInfo SimpleQuestInfo;
}

/// <summary>The hero has got off the flight that a quest asked for.</summary>
public sealed class Message_CityFlight_Quest : Message
{
    public int QuestZParamID;
}

/// <summary>A better item is being offered to the player.</summary>
public sealed class Message_RecommandItem : Message
{
    public required Item item;
}
