using ZV.Rmi;

namespace ZV.Network;

/// <summary>A sender overrides the steps of the set-up that concern it.</summary>
public abstract class Sender : ISender
{
    public virtual void init(RmiProxy? proxy, IsConnected connected_callback, LoggingCallback logging_callback) { }

    public virtual void init(object? service, IsConnected connected_callback, LoggingCallback logging_callback) { }

    public virtual void setReceiver(IReceiver receiver) { }

    public void setTimeoutCallback(Action<int, Action?> callback) { }
}
