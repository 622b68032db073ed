/*
 * Checks how a generated stub picks out its messages, calls its hooks and handlers, and how little
 * it allocates. Messages come either through a Loopback or straight into ProcessReceivedMessage,
 * which lets a test choose the sender, the tag and the relayed flag. WatchedStub writes its
 * overrides into the same log as the hooks, so a single list shows their order.
 */
using Shared;
using ZV.Rmi;
using static ZV.Protocol.Tests.Loopback;

namespace ZV.Protocol.Tests;

public sealed class StubTests
{
    private readonly GameC2S.Proxy _proxy = new();
    private readonly WatchedStub _stub = new();
    private readonly Loopback _link;

    public StubTests() => _link = new(_proxy, _stub);

    /// <summary>
    /// Ids are little-endian: 9165 is 26001, the first of GameC2S, while 9065 and 2267 are 26000
    /// and 26402, just outside its range. A refused message is left at position 0 for another stub.
    /// In the last case the int after the 03 is cut short, so reading stops at 3, yet the message
    /// counts as taken.
    /// </summary>
    [Theory]
    [InlineData("", false, 0)]
    [InlineData("91", false, 0)]
    [InlineData("9065", false, 0)]
    [InlineData("2267", false, 0)]
    [InlineData("9165 FFFF", true, 2)]
    [InlineData("9665 03 ED03", true, 3)]
    public void TakesOnlyItsOwnIdsAndToleratesAnyLength(string hex, bool isTaken, int position)
    {
        var message = new Message(Hex(hex));
        Assert.Equal(isTaken, _stub.ProcessReceivedMessage(new(message, HostId.Server), null));
        Assert.Equal(position, message.Position);
    }

    [Fact]
    public void HooksRunAroundTheHandlerOnlyWhenSwitchedOn()
    {
        _stub.BeforeRmiInvocation = call => _stub.Log.Add($"before {(int)call.Id} {call.HostTag}");
        _stub.AfterRmiInvocation = call => _stub.Log.Add($"after {call.Sender}");
        _stub.Send_CityFlightFinished = (_, context, _, _) =>
        {
            _stub.Log.Add($"handler {context.HostTag} {context.IsRelayed}");
            return true;
        };
        _proxy.Send_CityFlightFinished(HostId.Server, default, 3, new(1, 2.5f, -3));

        // The first delivery runs with the hooks assigned but switched off and must log the
        // handler alone; the second has them on.
        _link.Receive(_link.Sent);
        (_stub.NotifiesCalls, _stub.IsProfiling) = (true, true);
        _stub.ProcessReceivedMessage(new(new(_link.Sent), HostId.None, IsRelayed: true), "tag");

        Assert.Equal(
            [
                "handler  False",
                "unknown sender",
                "call 3,(1.0, 2.5, -3.0),",
                "before 26107 tag",
                "handler tag True",
                "after None",
            ],
            _stub.Log
        );
    }

    [Fact]
    public void DecodingAMoveAllocatesOnlyItsRecord()
    {
        var proxy = new GameS2C.Proxy();
        SyncMove? move = null;
        var stub = new GameS2C.Stub
        {
            Sync_HeroSyncData_Move = (_, _, _, received) =>
            {
                move = received;
                return true;
            },
        };
        var link = new Loopback(proxy, stub);
        proxy.Sync_HeroSyncData_Move(HostId.Server, default, 5, new() { X = 1 });
        var message = new Message(link.Sent);

        var decoding = Allocation(() =>
        {
            // The same message is decoded twice by Allocation, so it has to be rewound each time.
            message.Position = 0;
            stub.ProcessReceivedMessage(new(message, HostId.Server), null);
        });

        Assert.Equal(1, move?.X);
        // A single new SyncMove sets the measure. The lambda overwrites move, so the check of X
        // has to come before.
        Assert.Equal(Allocation(() => move = new()), decoding);
    }

    /// <summary>
    /// The first run absorbs one-off costs such as compilation and lazy initialization; only the
    /// second is measured.
    /// </summary>
    private static long Allocation(Action action)
    {
        action();
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    private sealed class WatchedStub : GameC2S.Stub
    {
        public List<string> Log { get; } = [];

        protected override void OnCall(MessageId id, string name, string parameters) => Log.Add($"call {parameters}");

        protected override void OnUnknownSender(HostId sender) => Log.Add("unknown sender");
    }
}
