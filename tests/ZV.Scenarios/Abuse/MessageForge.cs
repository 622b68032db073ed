using System.Reflection;
using ZV.Rmi;

namespace ZV.Scenarios;

/// <summary>Writes the game server's messages as bytes, and sends them nowhere.</summary>
internal sealed class MessageForge : GameS2C.Proxy
{
    private static readonly Dictionary<MessageId, MethodInfo> _writers = typeof(GameS2C.Proxy)
        .GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
        .Where(method => method.GetParameters() is [{ } first, ..] && first.ParameterType == typeof(HostId))
        .ToDictionary(method => (MessageId)typeof(GameS2C.Common).GetField(method.Name)!.GetValue(null)!);

    private byte[] _written = [];

    public MessageForge() => new RmiClient().Attach(this);

    public static string NameOf(MessageId id) => _writers[id].Name;

    /// <returns>The arguments, without the id before them.</returns>
    public byte[] Write(MessageId id, HostileValues values)
    {
        var writer = _writers[id];
        var arguments = writer
            .GetParameters()[2..]
            .Select(each => values.Make(each.ParameterType, each.Name!, writer.Name));
        writer.Invoke(this, [HostId.Server, CallContext.FastEncrypted, .. arguments]);
        return _written;
    }

    protected override bool Send(
        ReadOnlySpan<HostId> remotes,
        CallContext context,
        Rmi.Message message,
        string name,
        MessageId id
    )
    {
        _written = message.Bytes[sizeof(ushort)..].ToArray();
        return true;
    }
}
