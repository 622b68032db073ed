/*
 * Runs the chat client against a small HTTP and WebSocket service inside the test process. The
 * constructor picks a port, starts the service and points the client at it; Serve then answers
 * from _answers and keeps request bodies in _received. Connect drives a whole connection attempt,
 * from health check through registration to the socket, and Await steps frames until a condition
 * holds. Serve runs on pool threads while the test runs its own, so the two tables are concurrent.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using Shared;
using ZV.WebSocketMessage;

namespace ZV.Tests;

public sealed class WebSocketChatTests : SocialTest
{
    private readonly HttpListener _service = new();
    /// <summary>
    /// Keys are the method and path. A call without an entry is answered with 404, so removing one
    /// simulates a failing endpoint.
    /// </summary>
    private readonly ConcurrentDictionary<string, string> _answers = new() { ["GET /_healthcheck"] = "" };
    /// <summary>
    /// Holds the last body for each call; a repeated call overwrites the earlier one.
    /// </summary>
    private readonly ConcurrentDictionary<string, string> _received = [];
    /// <summary>
    /// Set by Serve after the handshake, so tests wait until it is not null before they send
    /// through it.
    /// </summary>
    private WebSocket? _socket;

    public WebSocketChatTests()
    {
        // Port 0 lets the system choose a free port. The probe is disposed at the end of this
        // block, so the listener can take that port.
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            (ChatManager.serverIP, ChatManager.serverPort) = ("127.0.0.1", ((IPEndPoint)probe.LocalEndpoint).Port);
        }
        _service.Prefixes.Add($"http://127.0.0.1:{ChatManager.serverPort}/");
        _service.Start();
        // Started after the listener, which must be running before it can accept requests. The
        // loop has no exit of its own and ends when Dispose closes the listener and the pending
        // wait fails.
        _ = Task.Run(Serve);

        (Main.PlayWithoutServer, Config.EnableWebSocketChatSever, Config.WebSocketChatAuthToken) = (false, 1, "key");
        Me.ConnectedHeroIdx = HeroIdx;
        WebSocketMessenger._createSingleton();
        WebSocketMessenger.Instance.Init();
        // Every test runs after two Init calls, so repeating Init must leave the messenger
        // working.
        WebSocketMessenger.Instance.Init();
        // The prefix goes before hero indexes and channel names: hero 77 registers as 377, and a
        // sender 3123 is read as hero 123.
        WebSocketMessenger.RegionPrefix = "3";
    }

    public override void Dispose()
    {
        // The client is torn down first, while the service it may still talk to is open.
        base.Dispose();
        _service.Close();
    }

    [Fact]
    public void EveryChatMessageOfAFrameIsLookedAt()
    {
        var socket = new SceneObject("Socket");
        var handler = socket.AddComponent<MessageHandler>();
        socket.AddComponent<MessageReceiver>();

        // Three deliveries arrive before a frame runs, with a binary one in between. Both texts
        // must be handled in order, not just the latest; their unknown types show up as two
        // errors.
        handler.OnData([], """{"message_type":"First"}""", false);
        handler.OnData([1, 2], null, true);
        handler.OnData([], """{"message_type":"Second"}""", false);
        Host.Step(2);

        Assert.Collection(
            TakeErrors(),
            first => Assert.Contains("First", first),
            second => Assert.Contains("Second", second)
        );
    }

    [Fact]
    public async Task ANewHeroIsRegisteredAndHearsHistoryAndLiveLines()
    {
        _answers["POST /api/client"] = """{"id":"377","token":"t0k","channels":["3guild","3party"]}""";
        _answers["GET /api/channel/3guild"] = """{"name":"3guild","type":"Guild"}""";
        _answers["GET /api/channel/3party"] = """{"name":"3party","type":"Party"}""";
        _answers["PUT /api/client/377/unsubscribe"] = "";
        // The first history entry cannot be parsed and must be skipped without losing the one
        // after it.
        _answers["POST /api/history"] = Json.Serialize(
            new ChannelHistoryResponse(["not json", Message("old", ChannelType.Guild)], "3guild", 0, 100)
        );

        Assert.True(Connect());
        Await(() => Lines(ChatMsgType.GUILD).Count > 0 && _socket is not null);
        Assert.Equal("""{"ID":"377","Token":"","channels":[]}""", _received["POST /api/client"]);
        // Both channels are offered at registration, but the party channel is given up and only
        // the guild's history is requested.
        Assert.Equal("""{"channels":["3party"]}""", _received["PUT /api/client/377/unsubscribe"]);
        Assert.Equal("""{"channel":"3guild","start":0,"stop":100}""", _received["POST /api/history"]);

        var longLine = new string('x', 10000);
        // The broken frame must not end the reading loop, and the line of 10000 characters must
        // arrive whole even when it is received in pieces.
        foreach (var frame in new[] { "{", Message(longLine, ChannelType.Field) })
            await _socket!.SendAsync(
                Encoding.UTF8.GetBytes(frame),
                WebSocketMessageType.Text,
                true,
                CancellationToken.None
            );
        Await(() => Lines(ChatMsgType.FIELD).Count > 0);
        Assert.Equal(["old", longLine], Lines(ChatMsgType.ALL));
        Assert.Equal(123, Chat.GetListChatDataInfo(ChatMsgType.FIELD)![0].refHeroIdx);

        // When the server closes its side, the client has to notice and disable the chat.
        await _socket!.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None);
        Await(() => !Chat.IsEnableChat());
    }

    /// <summary>
    /// A null answer removes the entry and yields a 404. The other cases register with unusable
    /// data: an array instead of an object, or a token for which Serve knows no socket path.
    /// </summary>
    [Theory]
    [InlineData("GET /_healthcheck", null)]
    [InlineData("POST /api/client", null)]
    [InlineData("POST /api/client", "[]")]
    [InlineData("POST /api/client", """{"token":"wrong","channels":null}""")]
    public void EveryFailureIsReportedToTheMapLoad(string call, string? answer)
    {
        if (answer is null)
            _answers.Remove(call, out _);
        else
            _answers[call] = answer;
        Assert.False(Connect());
    }

    private static string Message(string text, ChannelType channel) =>
        new WebsocketMessage().SetAndToJson(
            "3123",
            "Bran",
            "",
            "",
            "",
            $"T:0|L:en|C:-1|M:{text}",
            ChatType.Normal,
            channel,
            1
        );

    private bool Connect()
    {
        // Null means no result yet, which keeps a reported failure apart from a callback that
        // never came.
        bool? connected = null;
        // Set beforehand to show that the wait for guild history ends whether the connection
        // succeeds or fails.
        Chat.IsGuildChatHistoryWatting = true;
        Chat.TryConnectServer(result => connected = result);
        Await(() => connected is not null);
        Assert.False(Chat.IsGuildChatHistoryWatting);
        return connected!.Value;
    }

    // The socket runs on real threads, so each frame leaves them a moment.
    private void Await(Func<bool> condition) =>
        Assert.True(
            Host.RunUntil(
                () =>
                {
                    Thread.Sleep(1);
                    return condition();
                },
                300
            )
        );

    private async Task Serve()
    {
        while (true)
        {
            var exchange = await _service.GetContextAsync();
            var call = $"{exchange.Request.HttpMethod} {exchange.Request.RawUrl}";
            // The path contains the id and token from the registration answer. The exchange now
            // belongs to the socket, so the loop skips the normal response.
            if (call == "GET /ws/377/t0k")
            {
                _socket = (await exchange.AcceptWebSocketAsync(null)).WebSocket;
                continue;
            }

            // The body is stored before the reply goes out, so it is there once the client acts on
            // the answer.
            _received[call] = await new StreamReader(exchange.Request.InputStream).ReadToEndAsync();
            // A wrong or missing key is treated like an unknown call and gets a 404.
            var answer = exchange.Request.Headers["X-AUTH-TOKEN"] == "key" ? _answers.GetValueOrDefault(call) : null;
            exchange.Response.StatusCode = answer is null ? 404 : 200;
            exchange.Response.Close(Encoding.UTF8.GetBytes(answer ?? ""), true);
        }
    }
}
