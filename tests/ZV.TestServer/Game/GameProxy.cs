namespace ZV.TestServer;

/// <summary>The game server's messages, and any bytes in their place.</summary>
public sealed class GameProxy : GameS2C.Proxy
{
    /// <param name="arguments">Whatever is missing at their end, the client reads as zero.</param>
    public bool SendRaw(HostId client, MessageId id, ReadOnlySpan<byte> arguments = default)
    {
        var message = NewMessage(id);
        foreach (var value in arguments)
            message.Write(value);
        return Send([client], CallContext.FastEncrypted, message, "", id);
    }
}
