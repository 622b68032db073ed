using System.Reflection;

namespace ZV.TestServer;

/// <summary>
/// Takes the client's messages. A request without a handler gets a blank answer: success, and empty lists.
/// </summary>
public sealed class GameStub(GameProxy proxy) : GameC2S.Stub
{
    private static readonly GameC2S.Stub _unbound = new();
    private static readonly Dictionary<MessageId, string> _names = typeof(GameC2S.Common)
        .GetFields()
        .Where(field => field.IsLiteral)
        .ToDictionary(field => (MessageId)field.GetValue(null)!, field => field.Name);

    /// <summary>Every message so far, in order.</summary>
    public List<MessageId> Heard { get; } = [];

    /// <summary>The messages that are heard and then ignored.</summary>
    public HashSet<MessageId> Withheld { get; } = [];

    protected override bool Dispatch(MessageId id, Message message, CallContext context)
    {
        Heard.Add(id);
        if (Withheld.Contains(id))
            return true;

        var handler = typeof(GameC2S.Stub).GetField(_names[id])!;
        if (Equals(handler.GetValue(this), handler.GetValue(_unbound)) && AnswerTo(_names[id]) is { } answer)
            proxy.SendRaw(context.Sender, (MessageId)answer.GetValue(null)!);
        return base.Dispatch(id, message, context);
    }

    private static FieldInfo? AnswerTo(string name) =>
        name.StartsWith("Req") ? typeof(GameS2C.Common).GetField($"Res{name["Req".Length..]}") : null;
}
