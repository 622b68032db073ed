using ZV.Rmi;

namespace ZV.Network;

/// <summary>Turns a server's messages into calls.</summary>
public interface IReceiver
{
    /// <param name="stub">Null offline, where the sender calls the handlers itself.</param>
    void init(RmiStub? stub, LoggingCallback logging_callback, LoggingCallback logging_error_callback);
    void setSender(ISender sender);
}
