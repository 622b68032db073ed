namespace ZV.Rmi;

/// <summary>A message, positioned at its id, and how it arrived.</summary>
public readonly record struct ReceivedMessage(
    Message Message,
    HostId Sender,
    EncryptionMode Encryption = EncryptionMode.None,
    bool IsRelayed = false,
    bool IsCompressed = false
);
