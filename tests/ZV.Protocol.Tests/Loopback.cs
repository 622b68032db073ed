using ZV.Rmi;

namespace ZV.Protocol.Tests;

/// <summary>An endpoint without a network: it keeps what was last sent and delivers what it is given.</summary>
internal sealed class Loopback : RmiEndpoint
{
    public Loopback(RmiProxy proxy, RmiStub stub)
    {
        Attach(proxy);
        Attach(stub);
    }

    public byte[] Sent { get; private set; } = [];

    public int Unhandled { get; private set; }

    public static byte[] Hex(string text) => Convert.FromHexString(text.Replace(" ", ""));

    public void Receive(byte[] bytes) => Deliver(HostId.Server, bytes);

    protected override bool Send(ReadOnlySpan<HostId> remotes, CallContext context, Message message)
    {
        Sent = message.Bytes.ToArray();
        return true;
    }

    protected override void OnNotImplemented(string name) => Unhandled++;
}
