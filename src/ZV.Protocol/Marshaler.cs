using ZV.Rmi;

namespace Shared;

/// <summary>Writes and reads everything that the messages of the game and chat protocols carry.</summary>
public abstract class Marshaler : WireMarshaler
{
    public static void ReadName(Message message, out string name) => name = PlayerText.Literal(message.ReadString());
}
