namespace ZV.Rmi;

/// <summary>What a frame carries.</summary>
internal enum FrameKind : byte
{
    /// <summary>The client's first frame: its protocol version.</summary>
    Hello = 1,

    /// <summary>The server takes the client: its host id, the server's clock, then free reply bytes.</summary>
    Welcome = 2,
    WrongVersion = 3,

    /// <summary>One message of a protocol.</summary>
    Call = 4,
    UserMessage = 5,

    /// <summary>The client's clock.</summary>
    Ping = 6,

    /// <summary>The clock of the ping, then the server's.</summary>
    Pong = 7,

    /// <summary>The last frame of an end that closes on purpose.</summary>
    Goodbye = 8,
}
