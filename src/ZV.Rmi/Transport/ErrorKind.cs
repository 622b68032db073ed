namespace ZV.Rmi;

/// <summary>How an attempt to connect went, or why a connection ended. The numbers travel and must stay.</summary>
public enum ErrorKind : uint
{
    Success = 0,
    TcpConnectFailure = 1,

    /// <summary>The server said goodbye: the client is expelled and should not reconnect.</summary>
    ClosedByServer = 2,
    ClosedLocally = 3,
    TimeOut = 4,
    RecoveryFailed = 5,

    /// <summary>The socket broke without a goodbye.</summary>
    ConnectionLost = 6,
    ClosedByClient = 7,
    VersionMismatch = 8,

    /// <summary>The TLS handshake failed, usually over the server's certificate.</summary>
    SecurityFailure = 9,
    BadFrame = 10,
}
