namespace ZV.Rmi;

/// <summary>
/// What client and host share: attached proxies and stubs, and events. An event holds one handler, which assigning
/// replaces, and is raised only inside the pump.
/// </summary>
public abstract class RmiEndpoint(TimeProvider? time = null)
{
    /// <summary>Lower ids are kept for the transport.</summary>
    public const int FirstUserId = 100;

    private readonly Dictionary<MessageId, RmiProxy> _proxies = [];
    private readonly Dictionary<MessageId, RmiStub> _stubs = [];
    private readonly long _created = (time ?? TimeProvider.System).GetTimestamp();

    /// <summary>The peer broke the framing, or a message was too long to send.</summary>
    public Action<ErrorInfo>? Error { get; set; }

    /// <summary>Something arrived that was skipped.</summary>
    public Action<ErrorInfo>? Warning { get; set; }

    public Action<ErrorInfo>? Information { get; set; }

    /// <summary>Decoding or a handler threw; the pump goes on with the next message.</summary>
    public Action<HostId, Exception>? ExceptionCaught { get; set; }

    /// <summary>No attached stub knows the message.</summary>
    public Action<MessageId>? NoHandlerFound { get; set; }

    /// <summary>Bytes arrived that belong to no protocol.</summary>
    public Action<HostId, CallContext, byte[]>? UserMessageReceived { get; set; }

    /// <summary>Whether counts travel as plain 64-bit numbers; both ends must agree.</summary>
    public bool SimplePacketMode { get; set; }

    /// <summary>The time since this endpoint was made.</summary>
    public long Milliseconds => (long)Time.GetElapsedTime(_created).TotalMilliseconds;

    internal TimeProvider Time { get; } = time ?? TimeProvider.System;

    /// <exception cref="ArgumentException">An id is reserved, or belongs to another proxy.</exception>
    public void Attach(RmiProxy proxy)
    {
        Claim(_proxies, proxy.GetRmiIDList(), proxy);
        proxy.AttachTo(this);
    }

    /// <exception cref="ArgumentException">An id is reserved, or belongs to another stub.</exception>
    public void Attach(RmiStub stub)
    {
        Claim(_stubs, stub.GetRmiIDList, stub);
        stub.AttachTo(this);
    }

    /// <summary>Queues a message, from any thread.</summary>
    /// <returns>Whether it was taken for every one of the hosts.</returns>
    protected internal abstract bool Send(ReadOnlySpan<HostId> remotes, CallContext context, Message message);

    /// <summary>
    /// A stub has read a message's arguments. Bytes left over are allowed, so that messages can grow.
    /// </summary>
    protected internal virtual void OnMessageRead(Message message, string name) { }

    /// <summary>A handler answered false, as unbound ones do. That is no fault.</summary>
    protected internal virtual void OnNotImplemented(string name) { }

    /// <summary>Hands the bytes of one message to the stub that owns its id.</summary>
    protected void Deliver(HostId sender, byte[] bytes)
    {
        var message = new Message(bytes) { SimplePacketMode = SimplePacketMode };
        message.TryReadId(out var id);
        message.Position = 0;
        if (_stubs.TryGetValue(id, out var stub))
            stub.ProcessReceivedMessage(new(message, sender, EncryptionMode.Secure), null);
        else
            NoHandlerFound?.Invoke(id);
    }

    private protected void Deliver(HostId sender, Frame frame)
    {
        switch (frame.Kind)
        {
            case FrameKind.Call:
                Deliver(sender, frame.Body);
                break;
            case FrameKind.UserMessage:
                UserMessageReceived?.Invoke(sender, new(EncryptionMode.Secure, sender), frame.Body);
                break;
            default:
                Warning?.Invoke(new(ErrorKind.BadFrame, $"Skipped an unexpected frame of kind {frame.Kind}."));
                break;
        }
    }

    /// <summary>
    /// Runs the events that are waiting now; later ones wait, so that a flood cannot hold up a frame.
    /// </summary>
    private protected void Drain(EventQueue events)
    {
        for (var left = events.Count; left > 0 && events.TryTake(out var sender, out var raise); left--)
        {
            try
            {
                raise();
            }
            catch (Exception exception)
            {
                ExceptionCaught?.Invoke(sender, exception);
            }
        }
    }

    private protected bool FitsFrame(ReadOnlySpan<byte> body, EventQueue events)
    {
        if (body.Length <= Frame.MaxBodySize)
            return true;

        PostError(
            events,
            HostId.None,
            new(ErrorKind.BadFrame, $"A message of {body.Length} bytes is too long to send.")
        );
        return false;
    }

    private protected void PostError(EventQueue events, HostId sender, ErrorInfo error) =>
        events.Post(sender, () => Error?.Invoke(error));

    private static void Claim<T>(Dictionary<MessageId, T> owners, MessageId[] ids, T owner)
    {
        foreach (var id in ids)
        {
            if ((int)id < FirstUserId || owners.ContainsKey(id))
                throw new ArgumentException($"The message id {(int)id} is reserved or taken.", nameof(owner));
        }
        foreach (var id in ids)
            owners[id] = owner;
    }
}
