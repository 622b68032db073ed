using System.Reflection;
using Shared;
using ZV.Network;
using ZV.Rmi;

namespace ZV.Tests;

public sealed class GameSenderTests : SessionTest
{
    [Fact]
    public void ARequestWaitsForItsAnswerAloneAndItsCallbackMayAskAgain()
    {
        List<long> asked = [];
        List<string> heard = [];
        Requests.Req_ReceiveMail = (remote, context, mail) =>
        {
            asked.Add(mail);
            return Answers.Res_ReceiveMail(remote, context);
        };

        Sender.ReqReceiveMail(1, () => heard.Add("while down"));
        Assert.Empty(ResponseLock.GetWaitingRmiList());

        Connect();
        Sender.ReqReceiveMail(2, () => Sender.ReqReceiveMail(4, () => heard.Add("again")));
        Sender.ReqReceiveMail(3, () => heard.Add("while locked"));
        Await(() => heard.Count > 0);

        Assert.Equal([2, 4], asked);
        Assert.Equal(["again"], heard);
        Assert.Null(GameReceiver.ResReceiveMailCallback);
    }

    [Fact]
    public void EveryRequestThatTakesALockSendsOneMessageUntilItIsAnswered()
    {
        var wire = new CountingEndpoint();
        var proxy = new GameC2S.Proxy();
        wire.Attach(proxy);
        var sender = new GameSender();
        sender.init(proxy, () => true, Game.logging);

        var sent = typeof(IGameSender)
            .GetMethods()
            .Where(method => method.Name is not ("changeMode" or "ReqSellItem"))
            .ToLookup(
                request =>
                {
                    ResponseLock.UnlockAll();
                    wire.Sent = 0;
                    var arguments = request.GetParameters().Select(Blank).ToArray();
                    request.Invoke(sender, arguments);
                    request.Invoke(sender, arguments);
                    return (wire.Sent, Locks: ResponseLock.GetWaitingRmiList().Count);
                },
                request => request.Name
            );

        string[] silent =
        [
            "TEST_SendRespawnRaidBoss",
            "TEST_SendDeactivateRaidBoss",
            "ReqPeddlerShopInfo",
            "ReqPurchasePeddlerShopGoods",
        ];
        Assert.Equal(silent, sent[(0, 0)]);
        // These may be sent again at once. A request that loses its lock joins them.
        Assert.Equal(49, sent[(2, 0)].Count());
        Assert.Empty(sent.Where(group => group.Key is not ((0, 0) or (1, 1) or (2, 0))).SelectMany(names => names));
    }

    [Fact]
    public void AMessageThatCannotBeWrittenLeavesNoLock()
    {
        Connect();
        Assert.ThrowsAny<Exception>(() => Sender.ReqPurchasShopGoods(null!, 0, null));
        Sender.ReqSellItem(404, 1, 0);

        TakeError("404");
        Assert.Empty(ResponseLock.GetWaitingRmiList());
    }

    [Fact]
    public void ALostShopAnswerDoesNotShiftLaterOnes()
    {
        List<string> heard = [];
        Requests.Req_GetShopGoodsList = (remote, context, tabs) =>
            tabs is [2] && Answers.Res_GetShopGoodsList(remote, context, default, [], []);
        Connect();

        Sender.ReqGetShopGoodsList([1], (_, _, _) => heard.Add("lost"));
        ResponseLock.UnlockAll();
        Sender.ReqGetShopGoodsList([2], (_, _, _) => heard.Add("second"));
        Await(() => heard.Count > 0);

        Assert.Equal(["second"], heard);
    }

    [Fact]
    public void TheBagArrivesInSlicesAndAnAnswerThatNobodyAwaitsIsLogged()
    {
        List<int> slices = [];
        var isComplete = false;
        Connect();
        Sender.ReqItemListInInventory((_, slice, _, _) => slices.Add(slice), () => isComplete = true);

        Answers.Res_ReceiveMail(Player, default);
        Answers.Send_ItemListInInventorySlice(Player, default, [], 0, 1, 2);
        Answers.Send_ItemListInInventorySlice(Player, default, [], 1, 1, 2);
        Answers.Res_ItemListInInventory(Player, default, []);
        Await(() => isComplete);

        Assert.Equal([0, 1, -1], slices);
        TakeError("ResReceiveMailCallback");
    }

    [Fact]
    public void MovesCarryTheTimeKeyWhichCountsOnFromTheServersAndWraps()
    {
        (uint Key, ulong Date)? stamp = null;
        Requests.Sync_HeroSyncData_Move = (_, _, key, date, _, _) =>
        {
            stamp = (key, date);
            return true;
        };
        Connect();

        TimeKey.reset(uint.MaxValue - 99, TimeKey.Delta - 500, 0);
        Host.FrameTime = 1;
        Host.Step();
        var now = TimeKey.Delta;
        Sender.Sync_HeroSyncData_Move(7, new());
        Await(() => stamp is not null);

        Assert.InRange(stamp!.Value.Key, 399u, 400u);
        Assert.Equal(now, stamp.Value.Date);
    }

    [Fact]
    public void PacingLocksRunOutOrWaitToBeReleased()
    {
        var checker = new PacketChecker();
        checker.Lock(PacketCheckType.Mail, 1);
        checker.Lock(PacketCheckType.Mail, 3);
        checker.ForceLock(PacketCheckType.SyncArena);
        checker.update(2);
        Assert.Equal(1, checker.GetRemainTime(PacketCheckType.Mail));

        checker.update(100);
        Assert.Equal((false, true), (checker.IsLock(PacketCheckType.Mail), checker.IsLock(PacketCheckType.SyncArena)));
        checker.UnLock(PacketCheckType.SyncArena);
        Assert.False(checker.IsLock(PacketCheckType.SyncArena));
    }

    [Fact]
    public void ChatLinesShareOneLockAndALostChatConnectionIsRetriedQuietly()
    {
        using var server = new RmiHost(Setting.ChatProtocolVersion, Certificate);
        var (requests, answers) = (new ChatC2S.Stub(), new ChatS2C.Proxy());
        requests.Req_Join = (remote, context, _, hero) =>
            answers.Res_Join(remote, context, ErrorResult.SUCCESS, new() { GuildChatLogMaxCount = hero.AreaID });
        server.Attach(requests);
        server.Attach(answers);
        EachFrame(_ => server.Pump());
        var (chat, sender, zone) = (Interface.client<IChat>(), Interface.sender<IChatSender>(), 0);

        chat.connect(
            "127.0.0.1",
            server.Listen(),
            _ => sender.ReqJoin(1, 2, 3, "Ada", 1, 4, 5, 66, 0, (_, config) => zone = config.GuildChatLogMaxCount)
        );
        Await(() => zone == 66);
        Action<string> first = _ => { };
        sender.ReqArea(1, 66, "hello", first);
        sender.ReqParty(1, 4, "dropped", _ => { });
        Assert.Same(first, ChatReceiver.ResSendChatcallback);

        chat.IsLogin = true;
        server.Expel(server.Clients[0]);
        Await(() => !chat.isConnected());
        Assert.False(chat.IsLogin);
        Assert.Empty(Boxes);
    }

    private static object? Blank(ParameterInfo parameter) =>
        parameter.ParameterType == typeof(string) ? ""
        : parameter.ParameterType.IsSubclassOf(typeof(Delegate)) ? null
        : Activator.CreateInstance(parameter.ParameterType);

    private sealed class CountingEndpoint : RmiEndpoint
    {
        public int Sent { get; set; }

        protected override bool Send(ReadOnlySpan<HostId> remotes, CallContext context, Rmi.Message message) =>
            ++Sent > 0;
    }
}
