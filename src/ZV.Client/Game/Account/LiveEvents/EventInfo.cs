namespace ZV;

/// <summary>Names a running event; the id is 0 for kinds of which there is only one.</summary>
public sealed record EventInfo(EventType EventType, int EventID = 0);
