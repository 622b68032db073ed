using System.Reflection;
using ZV.Network;

namespace ZV.Tests;

/// <summary>A server that only takes notes; the test answers by hand.</summary>
public class RecordingServer : DispatchProxy
{
    public List<Request> Requests { get; } = [];

    /// <summary>Puts one in the place of that sender.</summary>
    public static RecordingServer Register<T>()
        where T : class, ISender
    {
        var sender = Create<T, RecordingServer>();
        Interface.register<T>(sender);
        return (RecordingServer)(object)sender;
    }

    /// <summary>Calls back the last request of that name.</summary>
    public void Answer(string request, params object?[] values) =>
        Requests
            .FindLast(sent => sent.Name == request)!
            .Arguments.OfType<Delegate>()
            .Last(callback => callback.GetType().GetMethod("Invoke")!.GetParameters().Length == values.Length)
            .DynamicInvoke(values);

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        Requests.Add(new(method!.Name, arguments ?? []));
        return null;
    }

    public sealed record Request(string Name, object?[] Arguments);
}
