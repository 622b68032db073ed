/*
 * Gives senders their two steps: NewMessage starts a message with its id, and Send passes the
 * filled message to the endpoint. RmiEndpoint.Attach has to come first, since both steps throw
 * without an endpoint.
 */
namespace ZV.Rmi;

/// <summary>The base of the generated senders, which turn calls into messages.</summary>
public abstract class RmiProxy
{
    private RmiEndpoint? _endpoint;

    /// <summary>Whether <see cref="OnSend"/> is called.</summary>
    public bool NotifiesSends { get; set; } = true;

    public int IdCount => GetRmiIDList().Length;

    private RmiEndpoint Endpoint => _endpoint ?? throw new InvalidOperationException("The proxy is not attached.");

    public abstract MessageId[] GetRmiIDList();

    internal void AttachTo(RmiEndpoint endpoint) => _endpoint = endpoint;

    protected virtual void OnSend(ReadOnlySpan<HostId> remotes, MessageId id, string name) { }

    protected Message NewMessage(MessageId id)
    {
        // The mode is copied before anything is written, so a later change on the endpoint does
        // not affect this message.
        var message = new Message { SimplePacketMode = Endpoint.SimplePacketMode };
        message.WriteId(id);
        return message;
    }

    protected virtual bool Send(
        ReadOnlySpan<HostId> remotes,
        CallContext context,
        Message message,
        string name,
        MessageId id
    )
    {
        if (NotifiesSends)
            OnSend(remotes, id, name);
        return Endpoint.Send(remotes, context, message);
    }
}
