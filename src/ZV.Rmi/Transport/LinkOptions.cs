namespace ZV.Rmi;

/// <summary>The timing of a connection.</summary>
public sealed record LinkOptions
{
    /// <summary>
    /// How often the client asks for the server's clock, which also shows both ends that the link lives.
    /// </summary>
    public TimeSpan KeepAliveInterval { get; init; } = TimeSpan.FromSeconds(2);

    /// <summary>How long connecting may take, and how long the peer may stay silent.</summary>
    public TimeSpan Timeout { get; init; } = TimeSpan.FromSeconds(15);

    public TimeProvider Time { get; init; } = TimeProvider.System;
}
