/*
 * A sender is set up through one of two init overloads, by message proxy or by web service object.
 */
using ZV.Rmi;

namespace ZV.Network;

/// <summary>Turns requests into messages or web calls.</summary>
public interface ISender
{
    void init(RmiProxy? proxy, IsConnected connected_callback, LoggingCallback logging_callback);
    void init(object? service, IsConnected connected_callback, LoggingCallback logging_callback);
    void setReceiver(IReceiver receiver);
    void setTimeoutCallback(Action<int, Action?> callback);
}
