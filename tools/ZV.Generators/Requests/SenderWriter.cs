namespace ZV.Generators.Requests;

/// <summary>Writes the game sender's contract, its live requests and the base class that drops them all.</summary>
internal static class SenderWriter
{
    public static string Write(List<Request> requests)
    {
        static string Each(IEnumerable<Request> requests, Func<Request, string> text) =>
            string.Join("\n", requests.Select(request => $"    {text(request)}"));

        return $$"""
            public partial interface IGameSender
            {
            {{Each(requests, request => $"{request.Signature};")}}
            }

            public partial class SilentGameSender
            {
            {{Each(requests, request => $"public virtual {request.Signature} {{ }}")}}
            }

            public partial class GameSender
            {
            {{Each(requests.Where(request => !request.Has("custom")), Method)}}
            }

            """;
    }

    private static string Method(Request request)
    {
        var context = request.Has("secure") ? "CallContext.SecureEncrypted" : "CallContext.FastEncrypted";
        var park = request.CallbackType is null ? "" : $"GameReceiver.{request.Slot} = callback; ";
        var send =
            $"{park}_c2s.{request.Message}({string.Join(", ", ["HostId.Server", context, .. request.Arguments])});";
        var body =
            request.Answer is { } answer ? $"Request(GameS2C.Common.{answer}, () => {{ {send} }});"
            : request.Has("connected") ? $"if (_connected()) {{ {send} }}"
            : send;
        return $"public {request.Signature} {{ {body} }}";
    }
}
