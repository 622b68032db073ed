using System.Text;
using Microsoft.CodeAnalysis;

namespace ZV.Generators.Requests;

/// <summary>
/// Writes the receiver's callback slots, the plain answer handlers that nobody wrote by hand, and the binding.
/// </summary>
internal sealed class ReceiverWriter(INamedTypeSymbol receiver, Dictionary<string, string> handlerNames)
{
    // A stub's handler field takes the sender and the call's context before the message's arguments.
    private const int TransportParameters = 2;

    private readonly StringBuilder _members = new();
    private readonly StringBuilder _bindings = new();

    public string Write(INamedTypeSymbol stub, List<Request> requests)
    {
        foreach (var request in requests.Where(r => r.CallbackType is not null && receiver.GetMembers(r.Slot).IsEmpty))
            _members.AppendLine($"    public static {request.CallbackType} {request.Slot};");

        var plain = requests.Where(request => request.PlainHandler is not null).ToLookup(request => request.Answer);
        foreach (var field in stub.GetMembers().OfType<IFieldSymbol>())
        {
            if (field.Type is INamedTypeSymbol { DelegateInvokeMethod: { } call })
                AddMessage(
                    field.Name,
                    [.. call.Parameters.Skip(TransportParameters)],
                    plain[field.Name].FirstOrDefault()
                );
        }

        return $$"""
            public partial class GameReceiver
            {
            {{_members}}
                private void Bind(GameS2C.Stub stub)
                {
            {{_bindings}}    }
            }

            """;
    }

    private void AddMessage(string message, IParameterSymbol[] parameters, Request? plain)
    {
        var written = FindHandler(message);
        if ((written?.Name ?? plain?.PlainHandler) is not { } handler)
            return;

        var names = parameters.Select(parameter => $"@{parameter.Name}").ToList();
        if (written is null)
            AddPlainHandler(plain!, parameters, string.Join(", ", names));

        var call = $"{handler}({string.Join(", ", names)})";
        var body = written is { ReturnsVoid: false } ? call : $"{{ {call}; return true; }}";
        _bindings.AppendLine($"        stub.{message} = ({string.Join(", ", ["_", "_", .. names])}) => {body};");
    }

    private void AddPlainHandler(Request request, IParameterSymbol[] parameters, string arguments)
    {
        var declared = parameters.Select(p =>
            $"{p.Type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat)} @{p.Name}"
        );
        var callback = (request.Has("kept"), request.Has("tested")) switch
        {
            (true, true) => $"{request.Slot}?.Invoke",
            (true, false) => $"Slots.Peek({request.Slot})",
            (false, true) => $"Slots.TryTake(ref {request.Slot})?.Invoke",
            (false, false) => $"Slots.Take(ref {request.Slot})",
        };
        _members.AppendLine(
            $"    public void {request.PlainHandler}({string.Join(", ", declared)}) "
                + $"{{ ResponseLock.Unlock(GameS2C.Common.{request.Answer}); {callback}({arguments}); }}"
        );
    }

    private IMethodSymbol? FindHandler(string message)
    {
        string[] names = handlerNames.TryGetValue(message, out var name)
            ? [name]
            : [message, message.Remove(message.IndexOf('_'), 1)];
        return names.SelectMany(candidate => receiver.GetMembers(candidate)).OfType<IMethodSymbol>().FirstOrDefault();
    }
}
