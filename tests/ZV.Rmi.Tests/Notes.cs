namespace ZV.Rmi.Tests;

/// <summary>A protocol of one message, which carries a text.</summary>
internal static class Notes
{
    public const MessageId Id = (MessageId)1000;

    public sealed class Proxy : RmiProxy
    {
        public override MessageId[] GetRmiIDList() => [Id];

        public bool Note(HostId remote, string text, MessageId id = Id, int padding = 0)
        {
            var message = NewMessage(id);
            message.Write(text);
            WireMarshaler.Write(message, new long[padding / sizeof(long)]);
            return Send([remote], default, message, "", id);
        }
    }

    public sealed class Stub(Action<string> receive, MessageId id = Id) : RmiStub
    {
        public override MessageId[] GetRmiIDList => [id];

        protected override bool Dispatch(MessageId id, Message message, CallContext context)
        {
            receive(message.ReadString());
            return true;
        }
    }
}
