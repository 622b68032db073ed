namespace ZV.Rmi;

/// <summary>
/// The number that opens a message, 16 bits on the wire; each protocol's <c>Common</c> names its own.
/// </summary>
public enum MessageId
{
    None = 0,
}
