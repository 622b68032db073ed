namespace ZV.Rmi;

/// <summary>What a profiling hook is told of a call; no time has elapsed before the handler runs.</summary>
public readonly record struct CallSummary(
    MessageId Id,
    string Name,
    HostId Sender,
    object? HostTag,
    long ElapsedMilliseconds = 0
);
