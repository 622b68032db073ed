/*
 * Sends every message of each generated protocol through a Loopback and checks that it arrives
 * unchanged and that damaged bytes do no harm. The proxy, stub and ids are found by reflection, so
 * a new message is covered once the counts in the test data are raised. For each id, SendRandom
 * fills the parameters, Bind hooks a recording handler to the stub, and Damage then feeds cut and
 * altered copies to ReceiveDamaged.
 */
using System.Linq.Expressions;
using System.Reflection;
using System.Text.Json;
using ZV.Rmi;

namespace ZV.Protocol.Tests;

public sealed class EveryMessageTests
{
    private const int Mutations = 20;
    private const int Truncations = 40;
    /// <summary>
    /// The records keep their data in public fields, which the serializer would otherwise leave
    /// out, and differences would go unseen.
    /// </summary>
    private static readonly JsonSerializerOptions _json = new() { IncludeFields = true };

    [Theory]
    [InlineData("GameC2S", 26001, 401)]
    [InlineData("GameS2C", 27001, 626)]
    [InlineData("ChatC2S", 11001, 17)]
    [InlineData("ChatS2C", 12001, 12)]
    [InlineData("ConnectionQueueC2S", 43001, 5)]
    [InlineData("ConnectionQueueS2C", 44001, 6)]
    [InlineData("GameP2P", 28001, 1)]
    [InlineData("ChatP2P", 13001, 2)]
    public void ArrivesAsSentAndSurvivesDamage(string protocol, int firstId, int count)
    {
        Type Generated(string name) => typeof(Shared.Marshaler).Assembly.GetType($"{protocol}.{name}")!;
        var proxy = (RmiProxy)Activator.CreateInstance(Generated("Proxy"))!;
        var stub = (RmiStub)Activator.CreateInstance(Generated("Stub"))!;
        var link = new Loopback(proxy, stub);
        // A fixed seed per protocol makes a failure repeatable.
        var random = new Random(firstId);
        Assert.Equal(Enumerable.Range(firstId, count), stub.GetRmiIDList.Select(id => (int)id));
        Assert.Same(stub.GetRmiIDList, proxy.GetRmiIDList());

        foreach (var id in Generated("Common").GetFields().Where(field => field.IsLiteral))
        {
            var arguments = SendRandom(proxy, id.Name, new(random));
            Assert.Equal((int)id.GetValue(null)!, BitConverter.ToUInt16(link.Sent));

            // Unbound first: were the message to reach another's handler, which is bound by now, this would not count.
            var unhandled = link.Unhandled;
            link.Receive(link.Sent);
            Assert.Equal(unhandled + 1, link.Unhandled);

            object[] received = [];
            Bind(stub, id.Name, values => received = values);
            link.Receive(link.Sent);
            Assert.Equal(HostId.Server, received[0]);
            // The sender and the call context come first in a handler's parameters, so the
            // message's own values start at index 2.
            Assert.Equal(JsonSerializer.Serialize(arguments, _json), JsonSerializer.Serialize(received[2..], _json));

            foreach (var damaged in Damage(link.Sent, random))
                ReceiveDamaged(link, damaged);
        }
    }

    private static object[] SendRandom(RmiProxy proxy, string name, RandomValues values)
    {
        // A message may have overloads for one receiver and for several; the one that takes a
        // single HostId is meant.
        var send = proxy
            .GetType()
            .GetMember(name)
            .Cast<MethodInfo>()
            .Single(method => method.GetParameters()[0].ParameterType == typeof(HostId));
        object[] arguments = [.. send.GetParameters()[2..].Select(parameter => values.Make(parameter.ParameterType))];
        Assert.Equal(true, send.Invoke(proxy, [HostId.Server, CallContext.FastEncrypted, .. arguments]));
        return arguments;
    }

    /// <summary>
    /// Each handler field has its own delegate type, so a fitting lambda is compiled: for (HostId,
    /// CallContext, int) it puts the three values into an object[], passes that to receive and
    /// returns true.
    /// </summary>
    private static void Bind(RmiStub stub, string name, Action<object[]> receive)
    {
        var field = stub.GetType().GetField(name)!;
        var parameters = field
            .FieldType.GetMethod("Invoke")!
            .GetParameters()
            .Select(p => Expression.Parameter(p.ParameterType))
            .ToArray();
        // Value types need an explicit conversion to be boxed, as expression trees don't add one.
        var boxed = Expression.NewArrayInit(
            typeof(object),
            parameters.Select(p => Expression.Convert(p, typeof(object)))
        );
        var body = Expression.Block(Expression.Invoke(Expression.Constant(receive), boxed), Expression.Constant(true));
        field.SetValue(stub, Expression.Lambda(field.FieldType, body, parameters).Compile());
    }

    private static IEnumerable<byte[]> Damage(byte[] bytes, Random random)
    {
        // Gives at most 40 shortened copies: 100 bytes are cut in steps of 3, and fewer than 40
        // bytes at every length. The full length is left out.
        for (var length = 0; length < bytes.Length; length += 1 + bytes.Length / Truncations)
            yield return bytes[..length];
        for (var i = 0; i < Mutations && bytes.Length > sizeof(ushort); i++)
        {
            var mutated = bytes.ToArray();
            // The id in the first two bytes is kept, so the altered message still reaches its own
            // handler and reader.
            var start = random.Next(sizeof(ushort), bytes.Length);
            random.NextBytes(mutated.AsSpan(start, Math.Min(4, bytes.Length - start)));
            yield return mutated;
        }
    }

    private static void ReceiveDamaged(Loopback link, byte[] bytes)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        var failure = Record.Exception(() => link.Receive(bytes));
        Assert.True(failure is null or InvalidDataException, failure?.ToString());
        // Keeps a damaged count from reserving memory for items that never came. The counter is
        // per thread, so tests running in parallel don't disturb it.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 256 * 1024);
    }
}
