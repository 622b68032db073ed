using ZV.Rmi;

namespace Shared;

/// <summary>Writes and reads everything that the messages of the game and chat protocols carry.</summary>
public abstract class Marshaler : WireMarshaler;
