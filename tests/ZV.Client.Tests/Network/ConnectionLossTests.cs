using System.Net;
using System.Net.Sockets;
using Shared;
using ZV.Network;
using static ZV.Network.DisconnectedPostProcessing;

namespace ZV.Tests;

public sealed class ConnectionLossTests : SessionTest
{
    private readonly FakeWorld _world = new();
    private readonly Cable _cable;
    private int _resumeRequests;

    public ConnectionLossTests()
    {
        SessionWorld.Current = _world;
        _cable = new Cable(Game.Port);
        Game.Port = _cable.Port;
        Requests.Send_ReConnectionRequest = (_, _, _) => ++_resumeRequests > 0;
    }

    public override void Dispose()
    {
        _cable.Dispose();
        base.Dispose();
    }

    [Fact]
    public void TheHeartbeatLeavesAtOnceAndThenEveryThreeSeconds()
    {
        List<ulong> pings = [];
        Requests.Send_Ping = (_, _, date) =>
        {
            pings.Add(date);
            return true;
        };
        Connect();
        Host.Run(7);
        Await(() => pings.Count == 3);

        Assert.InRange(pings[2] - pings[0], 5980ul, 6020ul);
    }

    [Fact]
    public void AnAnswerThatTakesThirtyFiveSecondsIsGivenUpOnce()
    {
        Connect();
        Sender.ReqReceiveMail(1, null);
        Disconnection.StartWaitPacketTimer();
        Host.Run(30);
        Disconnection.StartWaitPacketTimer();
        Host.Run(34.5f);
        Assert.Empty(Boxes);

        Host.Run(40);
        AssertBox(T_MESSAGE_BOX_RESPONSE_PACKET_TIMEOUT, Escape_CurrentState);
        Assert.Empty(ResponseLock.GetWaitingRmiList());
    }

    [Fact]
    public void ARefusedConnectionIsReportedButAnAbandonedAttemptIsNot()
    {
        List<bool> results = [];
        _cable.Dispose();
        Game.connect(Game.IP, Game.Port, results.Add);
        Game.disconnect();
        Game.connect(Game.IP, Game.Port, results.Add);
        Await(() => results.Count > 0);

        Assert.Equal([false], results);
        AssertBox(T_MESSAGE_BOX_CONNECT_FAIL, Go_TitleState);
    }

    [Theory]
    [InlineData(ClientExpelReason.DuplicateLogin, T_DUPLILOGIN_POPUP_DESC1, Go_TitleState)]
    [InlineData(ClientExpelReason.HeroBan, T_DESC_HERO_BAN_EXIT, Go_CharacterState)]
    [InlineData((ClientExpelReason)99, T_MESSAGE_BOX_DISCONNECT_FROM_REMOTE, Go_TitleState)]
    public void AnExpelledPlayerIsToldWhyAndNotReconnected(
        ClientExpelReason reason,
        _ID_TextTable text,
        DisconnectedPostProcessing followUp
    )
    {
        Connect();
        Answers.Send_ExpelErrorCode(Player, default, reason, "bye");
        Server.Expel(Player);
        Await(() => Boxes.Count > 0);

        AssertBox(text, followUp);
        TakeError("Send_ExpelErrorCode");
        Assert.Equal((false, ClientExpelReason.None), (Game.IsTryReconnecting(), Setting.ExpelCode));
    }

    [Fact]
    public void ALossOutsideTheWorldLeadsToTheTitle()
    {
        _world.IsLoaded = false;
        Connect();
        _cable.Cut();
        Await(() => Boxes.Count > 0);

        AssertBox(T_MESSAGE_BOX_WORLD_CONNECT_FAIL, Go_TitleState);
    }

    [Fact]
    public void TheSessionResumesFiveSecondsAfterEveryLoss()
    {
        Connect();
        for (var loss = 1; loss <= 2; loss++)
        {
            Lose();
            Host.Run(4.9f);
            Assert.Single(_world.Messages);
            Host.Run(0.2f);
            Await(() => _resumeRequests == loss);
            Answers.Send_ServerLoadComplete(Player, default, HeroNumber(loss), Guid.Empty);
            Await(Game.isConnected);

            Assert.Equal((loss, false, false), (MyHeroData.HIDX, _world.IsFrozen, Game.IsTryReconnecting()));
        }
        Assert.Empty(Boxes);
    }

    [Fact]
    public void ThreeFailedTriesEndTheReconnection()
    {
        Connect();
        Lose();
        _cable.Dispose();
        Await(() =>
        {
            Host.FrameTime = 0.05f;
            return !Game.IsTryReconnecting();
        });

        Assert.Equal(T_SYSTEM_MESSAGE_RECONNECT_SERVER.Text(3), _world.Messages.Last());
        AssertBox(T_MB_MESSAGE_FAIL_RECONNECT_TO_SERVER, Go_TitleState);
    }

    [Fact]
    public void AFreshJoinAfterAFailedReconnectionMayReconnectAgain()
    {
        Connect();
        Lose();
        Host.Run(5.1f);
        Await(() => _resumeRequests == 1);
        _cable.Cut();
        Await(() => !Game.IsTryReconnecting());

        Connect();
        Lose();
    }

    [Theory]
    [InlineData("silence", T_MESSAGE_BOX_RESPONSE_PACKET_TIMEOUT)]
    [InlineData("second loss", T_MB_MESSAGE_FAIL_RECONNECT_TO_SERVER)]
    [InlineData("expel", T_MB_MESSAGE_FAIL_RECONNECT_TO_SERVER)]
    public void AResumeRequestThatIsNotAnsweredEndsAtTheTitle(string outcome, _ID_TextTable text)
    {
        Connect();
        Lose();
        Host.Run(5.1f);
        Await(() => _resumeRequests == 1);

        if (outcome == "silence")
            Host.Run(35.1f);
        else if (outcome == "expel")
            Server.Expel(Player);
        else
            _cable.Cut();
        Await(() => !Game.IsTryReconnecting());

        AssertBox(text, Go_TitleState);
        Assert.False(Game.isConnected());
    }

    [Theory]
    [InlineData(false, true, null)]
    [InlineData(false, false, T_MB_MESSAGE_FAIL_RECONNECT_TO_SERVER)]
    [InlineData(true, true, T_MESSAGE_BOX_CANT_RECONNECTION_WHILE_LOADING)]
    public void ATryBeyondTheMaximumLogsInAgainWhereTheZoneAllowsIt(
        bool wasLoading,
        bool isOpenZone,
        _ID_TextTable? failure
    )
    {
        Config.MaxReconnectionTryCount = 0;
        (_world.IsLoading, _world.IsOpenZone) = (wasLoading, isOpenZone);
        Connect();
        Lose();
        Host.Run(5.1f);
        Await(() => !Game.IsTryReconnecting());

        Assert.Equal((failure is null, failure is not null), (Game.isConnected(), _world.IsFrozen));
        if (failure is { } text)
            AssertBox(text, Go_TitleState);
    }

    private static HeroData HeroNumber(int index) => new() { HIDX = index, HeroShapeData = new() };

    private void Lose()
    {
        _world.Messages.Clear();
        _cable.Cut();
        Await(Game.IsTryReconnecting);
    }

    private sealed class FakeWorld : SessionWorld
    {
        public bool IsLoaded = true;
        public bool IsLoading;
        public bool IsOpenZone;
        public bool IsFrozen;

        public List<string> Messages { get; } = [];

        public override bool Exists => IsLoaded;
        public override bool WasLoading => IsLoading;
        public override bool AllowsRelogin => IsOpenZone;

        public override void Announce(string message) => Messages.Add(message);

        public override void Freeze() => IsFrozen = true;

        public override void Resume() => IsFrozen = false;

        public override void Relogin(Network_Reconnector reconnector) => IsFrozen = false;
    }

    /// <summary>Relays connections to the server, and can break them without a goodbye.</summary>
    private sealed class Cable : IDisposable
    {
        private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
        private readonly System.Collections.Concurrent.ConcurrentQueue<TcpClient> _ends = [];

        public Cable(int serverPort)
        {
            _listener.Start();
            Port = ((IPEndPoint)_listener.LocalEndpoint).Port;
            _ = Task.Run(() => Relay(serverPort));
        }

        public int Port { get; }

        public void Cut()
        {
            while (_ends.TryDequeue(out var end))
                end.Dispose();
        }

        public void Dispose()
        {
            _listener.Dispose();
            Cut();
        }

        private async Task Relay(int serverPort)
        {
            while (true)
            {
                var (near, far) = (await _listener.AcceptTcpClientAsync(), new TcpClient("127.0.0.1", serverPort));
                _ends.Enqueue(near);
                _ends.Enqueue(far);
                _ = near.GetStream().CopyToAsync(far.GetStream());
                _ = far.GetStream().CopyToAsync(near.GetStream());
            }
        }
    }
}
