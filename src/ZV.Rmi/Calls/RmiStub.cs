using System.Globalization;
using System.Numerics;

namespace ZV.Rmi;

/// <summary>The base of the generated receivers, which turn messages into calls of their handler fields.</summary>
public abstract class RmiStub
{
    public Action<CallSummary> AfterRmiInvocation = static _ => { };
    public Action<CallSummary> BeforeRmiInvocation = static _ => { };

    private RmiEndpoint? _endpoint;

    /// <summary>Whether <see cref="OnCall"/> is called.</summary>
    public bool NotifiesCalls { get; set; }

    /// <summary>Whether the two invocation hooks are called.</summary>
    public bool IsProfiling { get; set; }

    public abstract MessageId[] GetRmiIDList { get; }

    public int IdCount => GetRmiIDList.Length;

    private RmiEndpoint Endpoint => _endpoint ?? throw new InvalidOperationException("The stub is not attached.");

    /// <summary>Decodes the message and calls its handler; a message of another protocol is left unread.</summary>
    /// <returns>Whether the message is one of this stub's, whatever its handler answered.</returns>
    public bool ProcessReceivedMessage(ReceivedMessage received, object? hostTag)
    {
        var (message, sender, encryption, isRelayed, isCompressed) = received;
        if (sender == HostId.None)
            OnUnknownSender(sender);

        var start = message.Position;
        if (
            message.TryReadId(out var id)
            && Dispatch(id, message, new(encryption, sender, hostTag, isRelayed, isCompressed))
        )
            return true;

        message.Position = start;
        return false;
    }

    internal void AttachTo(RmiEndpoint endpoint) => _endpoint = endpoint;

    protected abstract bool Dispatch(MessageId id, Message message, CallContext context);

    protected virtual void OnCall(MessageId id, string name, string parameters) { }

    protected virtual void OnUnknownSender(HostId sender) =>
        _endpoint?.Warning?.Invoke(new(ErrorKind.BadFrame, $"A message arrived from the unknown host {(int)sender}."));

    /// <summary>Runs between decoding and the handler. The arguments are boxed only while calls are notified.</summary>
    protected Call BeginCall(MessageId id, string name, Message message, CallContext context, object[]? arguments)
    {
        Endpoint.OnMessageRead(message, name);
        if (arguments is not null)
            OnCall(id, name, string.Concat(arguments.Select(argument => Describe(argument) + ",")));

        var summary = new CallSummary(id, name, context.Sender, context.HostTag);
        if (IsProfiling)
            BeforeRmiInvocation(summary);
        return new(summary, Endpoint.Milliseconds);
    }

    protected void EndCall(Call call, bool handled)
    {
        if (!handled)
            Endpoint.OnNotImplemented(call.Summary.Name);
        if (IsProfiling)
            AfterRmiInvocation(call.Summary with { ElapsedMilliseconds = Endpoint.Milliseconds - call.StartTime });
    }

    private static string? Describe(object argument) =>
        argument is Vector3 v
            ? FormattableString.Invariant($"({v.X:F1}, {v.Y:F1}, {v.Z:F1})")
            : Convert.ToString(argument, CultureInfo.InvariantCulture);

    /// <summary>A handler's call that is under way.</summary>
    protected readonly record struct Call(CallSummary Summary, long StartTime);
}
