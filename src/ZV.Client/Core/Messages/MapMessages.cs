namespace ZV;

/// <summary>A unit has crossed the border of a trigger area.</summary>
public abstract class Message_TriggerArea(bool isEnter) : Message
{
    public string AreaObjName = "";
    public UnitRef TriggerUnit = UnitRef.Null;
    public bool IsEnter = isEnter;
}

public sealed class Message_EnterArea() : Message_TriggerArea(true);

public sealed class Message_ExitArea() : Message_TriggerArea(false);

/// <summary>A talk box or cut scene of a map script has finished.</summary>
public sealed class Message_CheckCallback : Message
{
    public Event.ActionType ActionType;
    public string CallbackName = "";
}

/// <summary>A variable of the map script has changed.</summary>
public sealed class Message_CompareVariable : Message
{
    public string Key = "";
    public int Value;
}

/// <summary>The guild's level is known or has changed.</summary>
public sealed class Message_CheckGuildLevel : Message
{
    public int GuildLevel;
    public int StageStep;
    public bool ShowOpenMessage;
}

/// <summary>Never posted: tells a pooled flight path which route it is.</summary>
public sealed class Message_CityFlight : Message
{
    public int route;
}

public sealed class Message_DungeonTimeOver : Message;

public sealed class Message_HeroLoadCompleted : Message;

public sealed class Message_HideLoading : Message;

public sealed class Message_LoadCompleted : Message;

public sealed class Message_ModeStart : Message;

public sealed class Message_ModeEnd : Message;

public sealed class Message_StartPlay : Message;
