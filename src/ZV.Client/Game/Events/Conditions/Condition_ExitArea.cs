namespace ZV.Event;

/// <summary>A unit leaves an area.</summary>
public sealed class Condition_ExitArea : AreaCondition<Message_ExitArea>;
