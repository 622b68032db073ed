using ZV.Rmi;

namespace ZV.Network;

/// <summary>A sender of messages, which lets one request of a kind wait for its answer at a time.</summary>
public abstract class MessageSender<TProxy> : Sender
    where TProxy : RmiProxy
{
    protected const HostId Server = HostId.Server;

    protected TProxy _c2s = null!;
    protected IsConnected _connected = static () => false;

    protected static CallContext Reliable => CallContext.FastEncrypted;

    public override void init(RmiProxy? proxy, IsConnected connected_callback, LoggingCallback logging_callback) =>
        (_c2s, _connected) = ((TProxy)proxy!, connected_callback);

    /// <summary>
    /// Drops the request, without a word, while the connection is down or the answer is already awaited.
    /// </summary>
    protected void Request(MessageId answer, Action send)
    {
        if (!IsRequestEnableCondition(answer))
            return;

        try
        {
            send();
        }
        catch
        {
            // Nothing was sent, so no answer will ever release the lock.
            ResponseLock.Unlock(answer);
            throw;
        }
    }

    private bool IsRequestEnableCondition(MessageId lockRmiId) => _connected() && !ResponseLock.Lock(lockRmiId);
}
