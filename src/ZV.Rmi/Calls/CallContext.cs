namespace ZV.Rmi;

/// <summary>
/// How a call is to travel, or how it arrived. A connection meets every wish: it is ordered and secure.
/// </summary>
public readonly record struct CallContext(
    EncryptionMode Encryption = EncryptionMode.None,
    HostId Sender = HostId.None,
    object? HostTag = null,
    bool IsRelayed = false,
    bool IsCompressed = false
)
{
    public static CallContext FastEncrypted => new(EncryptionMode.Fast);

    public static CallContext SecureEncrypted => new(EncryptionMode.Secure);
}
