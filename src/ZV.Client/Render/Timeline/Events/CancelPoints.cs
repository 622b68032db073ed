namespace ZV;

/// <summary>From here moving may break the skill off.</summary>
public sealed class EnableMovePoint : Timeline.Event;

/// <summary>From here a dodge may break the skill off.</summary>
public sealed class DodgeStartPoint : Timeline.Event;

/// <summary>From here a dodge may no longer break the skill off.</summary>
public sealed class DodgeEndPoint : Timeline.Event;
